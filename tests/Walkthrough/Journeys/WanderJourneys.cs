using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>A player who wants to know where everything leads, and comes back each time.</summary>
internal sealed class WanderJourneys : Journeys
{
    [Journey]
    public void Every_entry_of_the_menu_leads_somewhere_and_back() => Wander(
        static () => new MenuSceneArgs(), static () => new MenuOtherSceneArgs(), static () => new MenuFriendSceneArgs(), static () => new HelpTopSceneArgs());

    [Journey]
    public void Every_entry_of_the_party_menus_leads_somewhere_and_back() => Wander(
        static () => new EquipMenuTopSceneArgs(), static () => new EquipGrowMenuSceneArgs(), static () => new EquipListMenuSceneArgs(), static () => new EquipItemListMenuSceneArgs());

    [Journey]
    public void The_party_menus_send_a_beginner_to_the_workshop()
    {
        ApplicationContext.Current.Tutorial!.AccessoryTutorialStatus = AccessoryTutorialStatus.None;
        foreach (var menu in new SceneArgsBase[] { new EquipGrowMenuSceneArgs(), new EquipListMenuSceneArgs() })
        {
            Open(menu);
            See(menu.SceneName);
            Read("先去生產所");
            Escape();
            Reach("HomeMain");
        }
    }

    [Journey]
    public void Every_button_of_the_profile_leads_somewhere_and_back() => Wander(
        static () => new UserProfileSceneArgs(ApplicationContext.Current.Uid), static () => new UserProfileSceneArgs(9001), static () => new MissionSceneArgs(), static () => new GiftBoxSceneArgs());

    [Journey]
    public void A_swipe_along_the_footer_closes_what_is_read_before_it_leads_back()
    {
        Open(new MenuOtherSceneArgs());
        Reach("MenuOther");
        NavigationService.Current.ShowMessagePopUpAsync("公告", "燈會延到明天。").Subscribe();
        Reach("OkCancelPopUp");
        SwipeBack();
        Reach("MenuOther");
        Wait(2);
        Reach("MenuOther");
        SwipeBack();
        Reach("HomeMain");
    }

    private static void SwipeBack() => Drag(new(60, 20), new(600, 20));

    /// <summary>Takes every way out of each menu, twice.</summary>
    private void Wander(params Func<SceneArgsBase>[] menus)
    {
        SeeOutside();
        var seen = new HashSet<string>();
        foreach (var menu in menus.Concat(menus))
        {
            TakeEveryWay(() => GoTo(menu()), place =>
            {
                if (seen.Add(place))
                {
                    Look();
                }
            });
        }
    }

    private static void GoTo(SceneArgsBase menu)
    {
        switch (menu.SceneName)
        {
            case "Menu":
                TapFooter("menu");
                break;
            case "EquipMenuTop":
                TapFooter("cardJob");
                break;
            default:
                Open(menu);
                break;
        }

        Reach(menu.SceneName);
    }
}
