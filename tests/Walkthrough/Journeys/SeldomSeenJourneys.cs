using System.Reactive;
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Camp.Presenters;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Share.Responses.SolvaneObject;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Screens that only rare luck, a long press or a fresh device brings.</summary>
internal sealed class SeldomSeenJourneys : Journeys
{
    [Journey]
    public void Popups_that_need_rare_luck_can_be_read_and_closed()
    {
        SolvaneObjectResponse[] rewards = [new() { ObjectCategory = ObjectCategory.Gil, Num = 500 }, new() { ObjectCategory = ObjectCategory.Jewel, Num = 5 }];
        Glance(new GachaCharacterLevelExcessRewardPopupSceneArgs(rewards));
        Glance(new GachaCharacterSkillLevelExcessRewardPopupSceneArgs(rewards));
        Glance(new ImportantlyExecutePopupSceneArgs("裝備中的飾品", "裝備此飾品的\n牌組已存在\n\n要從裝備中解除\n作為合成素材使用嗎？\n\n※相對地，將裝備合成後的飾品", "解除", null));
        Glance(new ShopBuyStaminaByGemSceneArgs());
    }

    [Journey]
    public void A_long_press_on_the_footer_offers_short_cuts()
    {
        OpenShortcuts("town");
        Escape();
        Reach("HomeMain");
        Follow("home", "Mission", "GachaTop", "EventQuestSelection", "QuestAreaMap");
        Follow("cardJob", "DeckEdit", "EquipGrowMenu", "EquipListMenu");
        Follow("town", "CrafterTop", "BazaarTop", "ShopTop");

        void OpenShortcuts(string button)
        {
            HoldFooter(button);
            See("CampFooterContextMenu");
            Wait(0.6f);
        }

        void Follow(string button, params string[] scenes)
        {
            for (var i = 0; i < scenes.Length; i++)
            {
                OpenShortcuts(button);
                Tap(Eyes.Scene!.GetComponentsInChildren<CampFooterContextMenuPresenter>()[i]);
                Reach(scenes[i]);
                TapFooter("home");
                Reach("HomeMain");
            }
        }
    }

    [Journey]
    public void The_rules_of_the_game_are_read()
    {
        Open(new HelpHowToPlaySceneArgs());
        See("HelpHowToPlay");
        Tap("第一次出門");
        Read("主畫面看得到什麼");
        Look("open");
        Assert.False(Shows("更新遊戲"), "That is for old versions.");
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void Holding_the_back_arrow_leads_one_screen_back()
    {
        Open(new HelpHowToPlaySceneArgs());
        Reach("HelpHowToPlay");
        Open(new GiftBoxSceneArgs());
        Reach("GiftBox");
        Hold("back", seconds: 2);
        Reach("HelpHowToPlay");
        Wait(1);
        Reach("HelpHowToPlay");
    }

    [Journey]
    public void An_animation_is_covered_until_it_ends()
    {
        NavigationService.Current.NavigateAsync(new OverlaySceneArgs(Observable.Never<Unit>(), Observable.Timer(2).ToUnit()), keepCurrentScene: true).Subscribe();
        Pass("Overlay");
        Reach("HomeMain");
    }

    [Journey]
    public void The_schedule_is_shown_while_files_are_fetched()
    {
        NavigationService.Current.ForceNavigateAsync(new AssetBundleLoadingSceneArgs()).Subscribe();
        Until(static () => Eyes.Scene?.SceneName == "AssetBundleLoading");
    }

    private void Glance(SceneArgsBase popup)
    {
        Open(popup);
        See(popup.SceneName);
        Escape();
        Reach("HomeMain");
    }
}
