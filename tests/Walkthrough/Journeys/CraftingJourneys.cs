using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Presenters.Roulette;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts.Roulette;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Terms;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Server;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Crafting, and the crafters.</summary>
internal sealed class CraftingJourneys : WorkshopJourneys
{
    [Journey(Traveller.Beginner)]
    public void A_first_accessory_is_crafted_and_crafted_again()
    {
        EnterWorkshop();
        Tap("craft");
        See("AccessoryRecipeList");
        Tap("switch");
        Look("effects");
        Tap(Row(HatRecipe).FavoritePresenter);
        Until(() => User.AccessoryRecipeList.ByKey[HatRecipe].IsFavorite);
        Tap(Row(HatRecipe).Luck);
        See("AccessoryDetailLuckBonus");
        Escape();
        Reach("AccessoryRecipeList");
        Tap("sort");
        See("AccessoryRecipeSortSetting");
        Tap("craftable");
        Tap("submit");
        Reach("AccessoryRecipeList");
        Assert.Equal(HatRecipe, All<AccessoryRecipeElementPresenter>()[0].Model.AccessoryRecipe.RecipeId);
        Hold(Row(HatRecipe).Heading.Picture);
        See("AccessoryCommonInfoPopup");
        Tap("submit");
        See("AccessoryRecipeConfirm");

        var count = User.AccessoryList.All.Count;
        Tap("submit");
        Until(() => Eyes.Scene is AccessoryRecipeResultScene && Eyes.IsCalm);
        Film("workbench", 6, 0.35f);
        Until(() => The<AccessoryCraftRoulettePresenter>().Phase.Value == RoulettePhase.End);
        Watch("reels", 0.4f);
        Watch("bonus", 2.2f);
        Until(() => Offers("再次生產"));
        See("AccessoryRecipeResult");
        Assert.Equal(count + 1, User.AccessoryList.All.Count);

        Tap("再次生產");
        SitThroughShow("AccessoryRecipeResult", "再次生產");
        Assert.Equal(count + 2, User.AccessoryList.All.Count);
        Tap("submit");
        See("AccessoryRecipeList");
        Assert.False(User.AccessoryRecipeList.ByKey[HatRecipe].IsNew);
        AssertStockIsTheServers();
        Escape();
        Reach("CrafterTop");
    }

    [Journey(Traveller.Beginner)]
    public void A_beginner_outgrows_the_first_crafter_and_chooses_another()
    {
        Arrange(static player => player.Workshop.Exp[CraftCategory.Initial] = 1100);
        Open(new CrafterTopSceneArgs());
        See("AccessoryRecipeUnlockReadPopup");
        Tap("ok");
        Reach("CrafterTop");
        Open(new AccessoryRecipeConfirmSceneArgs(HatRecipe));
        Reach("AccessoryRecipeConfirm");
        Tap("submit");
        Until(() => Offers("skip"));
        Tap("skip");
        See("CrafterChangeFirstPopUp");
        Tap("ok");
        See("CrafterChangeSelect");
        Tap("house", 1);
        See("CrafterChangeConfirm");
        Tap("submit");
        Read("換成");
        See("CrafterChangeConfirm");
        Refuse("AddUnlockReadRecipeIds", static () => Tap("submit"));
        Reach("AccessoryRecipeUnlockReadPopup");
        Tap("ok");
        See("CrafterTop");
        Assert.NotEqual(CraftCategory.Initial, User.CrafterList.CurrentCrafter.CraftCategory);
        Read("工匠Lv");

        Tap("detail");
        See("CrafterDetail");
        Tap(All<CrafterSkillPresenter>()[0]);
        See("CrafterSkillDetailPopUp");
        Escape();
        Reach("CrafterDetail");
        Tap("change");
        See("CrafterChangeSelect");
        Tap("submit");
        See("CrafterShopLink");
    }

    [Journey]
    public void A_book_pays_for_a_change_of_crafters()
    {
        Give(Reward.Item(10000, 2));
        foreach (var craft in (CraftCategory[])[CraftCategory.Alchemy, CraftCategory.Craftwork])
        {
            Open(new CrafterChangeSelectSceneArgs());
            Reach("CrafterChangeSelect");
            Tap(All<ChangeCrafterElementPresenter>().First(row => row.Name.Text == User.CrafterList.Crafters[craft].Name).Submit);
            See("CrafterChangeConfirm");
            TapInVain("submit", "ChangeCrafter", "CrafterChangeConfirm");
            Tap("submit");
            Reach("AccessoryRecipeUnlockReadPopup");
            Tap("ok");
            See("CrafterTop");
            Assert.Equal(craft, User.CrafterList.CurrentCrafter.CraftCategory);
            Open(new MenuSceneArgs());
            Reach("Menu");
            Await(NavigationService.Current.NavigateBackAsync());
            Reach("CrafterTop");
            Assert.False(Shows(Term.Accessory.CrafterChangeFinished.GetTerm()));
        }

        AssertStockIsTheServers();
    }

    [Journey]
    public void A_book_that_is_bought_on_the_way_counts_at_once()
    {
        const int BookOffer = 106;
        Arrange(player =>
        {
            player.Workshop.Craft = CraftCategory.Sewing;
            Server.Get<Possessions>().Take(player, Reward.Item(BazaarConstants.CrafterChangeBookId, (int)Server.Get<Possessions>().Count(player, ObjectCategory.ConsumableItem, BazaarConstants.CrafterChangeBookId)));
        });
        Open(new CrafterChangeSelectSceneArgs());
        Reach("CrafterChangeSelect");
        Tap(All<ChangeCrafterElementPresenter>().First(static row => row.Name.Text != User.CrafterList.CurrentCrafter.Name).House);
        Reach("CrafterChangeConfirm");
        Tap("submit");
        Reach("CrafterShopLink");
        Tap("submit");
        Reach("ShopList");
        Await(new SolvaneClient().Shop.BuyItemAsync((int)DefaultShopIds.GilShop, BookOffer, 1));
        Escape();
        Reach("CrafterChangeConfirm");
        Tap("submit");
        Read("持有數 1");
        See("CrafterChangeConfirm");
        Tap("submit");
        Reach("CrafterTop");
    }

    [Journey]
    public void A_rare_recipe_warns_of_luck_and_takes_a_chosen_accessory()
    {
        const int Mail = 206;
        Give(Piece(2091, 3), Material(1028, 4), Material(1027, 2), Material(1011, 10), Material(1015, 4));
        Open(new AccessoryRecipeListSceneArgs(AccessoryCategory.Body));
        See("AccessoryRecipeList");
        Tap(Row(Mail).CanCreateSubmit);
        See("TotalLuckCraftAccessoryConfirmPopup");
        Tap("submit");
        See("AccessoryRecipeConfirm");
        Assert.False(The<AccessoryRecipeConfirmScene>().Submit.Interactable);

        Tap("choose");
        Reach("AccessoryRecipeMaterialSelect");
        var chosen = All<AccessoryThumbnailPresenter>()[1];
        var id = chosen.Model.UserAccessoryId;
        Tap(chosen);
        Look();
        Tap("submit");
        See("AccessoryRecipeConfirm");
        Tap("submit");
        See("AccessoryRecipeConfirmPopup");
        Tap("submit");
        SitThroughShow("AccessoryRecipeResult", "再次生產");
        Assert.DoesNotContain(id, User.AccessoryList.ByKey.Keys);

        Tap("再次生產");
        Reach("AccessoryRecipeConfirm");
        Until(static () => SolvaneAudioPlayer.GetCategoryVolume(Category.Bgm) == SolvaneAudioPlayer.GetCategoryDefaultVolume(Category.Bgm));
        Tap("auto");
        Until(() => The<AccessoryRecipeConfirmScene>().Submit.Interactable);
        AssertStockIsTheServers();
    }

    [Journey(Traveller.Beginner)]
    public void A_full_box_and_missing_materials_stop_a_craft()
    {
        Arrange(static player => (player.AccessoryBox.Size, player.Workshop.Exp[CraftCategory.Initial]) = (player.Accessories.Count, 800));
        Open(new AccessoryRecipeConfirmSceneArgs(12));
        See("AccessoryRecipeConfirm");
        Read("材料不足");
        Open(new AccessoryRecipeConfirmSceneArgs(HatRecipe));
        Reach("AccessoryRecipeConfirm");
        Tap("submit");
        See("AccessoryRecipeOverload");
        Tap("dissolve");
        Reach("AccessoryDissolution");
        AssertStockIsTheServers();
    }

    [Journey(Traveller.Beginner)]
    public void The_lessons_lead_through_a_craft_and_a_mix()
    {
        var count = User.AccessoryList.All.Count;
        OnServer(static player => player.Section<AccessoryLessonState>().Crafting = AccessoryTutorialStatus.None);
        ApplicationContext.Current.Tutorial!.AccessoryTutorialStatus = AccessoryTutorialStatus.None;
        Open(new CrafterTopSceneArgs());
        Hear("這裡是生產所");
        Obey("先來做一件");
        Obey("這次就來做");
        Hear("這裡可以看到需要的材料");
        Hear("材料齊全了");
        Obey(null);
        Until(static () => Eyes.Scene is AccessoryRecipeResultScene && Offers("submit"));
        Tap(MiddleOf(The<AccessoryRecipeResultScene>().OK));
        Hear("飾品做好了");
        Hear("多生產幾次");
        Reach("AccessoryRecipeResult");
        Tap("submit");

        Obey("相同的飾品可以合成");
        Hear("合成能提升");
        Hear("幸運越高");
        Obey("先選擇想要提升");
        Obey("接著選擇");
        Obey("點一下這件飾品");
        Obey("下面可以看到");
        Obey(null);
        Hear("飾品的幸運提升了");
        Hear("幸運達到一定數值");
        Reach("AccessoryMixMaterialSelectResult");
        Assert.Equal(count, User.AccessoryList.All.Count);
    }

    private void Hear(string words)
    {
        Read(words, longest: 30);
        Watch("lesson", 1.5f);
        Until(() =>
        {
            TapAnywhere();
            return !Shows(words);
        });
    }

    private void Obey(string? words)
    {
        Until(() => (words is null ? !Shows("材料齊全了") && !Shows("下面可以看到") : Shows(words)) && All<TutorialNavigator>().Any(static guide => guide.CurrentStep?.HasHookedButtons == true));
        Watch("lesson", 1.5f);
        Tap(All<TutorialNavigator>().First(static guide => guide.IsStepVisible).CurrentStep!.GetComponentInChildren<SwapContainerElement>()!.TargetElement!);
        Wait(0.5f);
    }
}
