using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>A player who wants to know where everything leads, and comes back each time.</summary>
internal sealed class WanderJourneys : Journeys
{
    /// <summary>These end the game or begin it anew.</summary>
    private static readonly string[] WaysOut = ["toTitle", "title"];

    [Journey]
    public void Every_entry_of_the_menu_leads_somewhere_and_back() => Wander(
        static () => new MenuSceneArgs(), static () => new MenuOtherSceneArgs(), static () => new MenuFriendSceneArgs(), static () => new HelpTopSceneArgs());

    [Journey]
    public void Every_entry_of_the_party_menus_leads_somewhere_and_back() => Wander(
        static () => new EquipMenuTopSceneArgs(), static () => new EquipGrowMenuSceneArgs(), static () => new EquipListMenuSceneArgs(), static () => new EquipItemListMenuSceneArgs());

    [Journey]
    public void Every_button_of_the_profile_leads_somewhere_and_back() => Wander(
        static () => new UserProfileSceneArgs(ApplicationContext.Current.Uid), static () => new UserProfileSceneArgs(9001), static () => new MissionSceneArgs(), static () => new GiftBoxSceneArgs());

    /// <summary>Takes every way out of each menu, twice. The way back is the game's own, or the footer where a place has none.</summary>
    private void Wander(params Func<SceneArgsBase>[] menus)
    {
        SeeOutside();
        var seen = new HashSet<string>();
        foreach (var menu in menus.Concat(menus))
        {
            var name = menu().SceneName;
            GoTo(menu);
            var entries = Buttons().Select(static button => Places.NameOf(button.SceneObject)).Except(WaysOut).ToArray();
            foreach (var entry in entries)
            {
                if (Buttons().FirstOrDefault(button => Places.NameOf(button.SceneObject) == entry) is not { } button)
                {
                    continue;
                }

                Diary.Note($"{name}: {entry}");
                Tap(button);
                if (seen.Add(Rest()))
                {
                    Look();
                }

                for (var tries = 0; tries < 5 && Eyes.Scene?.SceneName != name; tries++)
                {
                    Escape();
                    Rest();
                }

                if (Eyes.Scene?.SceneName != name)
                {
                    GoTo(menu);
                }
            }
        }
    }

    private static Button[] Buttons() => [.. Eyes.Scene!.GetComponentsInChildren<Button>().Where(static button => button.Interactable && Places.WholeScreen.Contains(Places.Of(button.SceneObject).Center))];

    private static string Rest()
    {
        Until(static () => Eyes.IsCalm, 30, "the end of a way");
        return Eyes.Scene!.SceneName;
    }

    private static void GoTo(Func<SceneArgsBase> menu)
    {
        if (Eyes.Scene?.SceneName != "HomeMain")
        {
            TapFooter("home");
            Reach("HomeMain");
        }

        var name = menu().SceneName;
        switch (name)
        {
            case "Menu":
                TapFooter("menu");
                break;
            case "EquipMenuTop":
                TapFooter("cardJob");
                break;
            default:
                Open(menu());
                break;
        }

        Reach(name);
    }
}
