using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.News.Scripts;

namespace Walkthrough;

/// <summary>Pictures take most of the game's memory, so whoever leaves a screen must have let go of those that it showed.</summary>
internal sealed class MemoryJourneys : Journeys
{
    /// <summary>Pictures share textures, which aren't always filled alike.</summary>
    private const int Megabytes = 8;

    private const int MostExtraRounds = 8;

    private static readonly (NewsNavigationType Name, string Scene)[] places =
    [
        (NewsNavigationType.GachaTop, "GachaTop"),
        (NewsNavigationType.DeckTop, "DeckEdit"),
        (NewsNavigationType.JobGrow, "JobBoard"),
        (NewsNavigationType.MyTown, "MyTownTop"),
        (NewsNavigationType.BazaarTop, "BazaarTop"),
        (NewsNavigationType.AvatarSetting, "AvatarEdit"),
        (NewsNavigationType.CharacterBook, "CharacterBook"),
        (NewsNavigationType.AccessoryBook, "AccessoryBook"),
    ];

    [Journey(IsAlone = true)]
    public void Another_round_through_the_game_adds_no_pictures()
    {
        // The first brings what stays.
        GoAround();
        var former = GoAround();

        // What is never let go adds to each round. That the same few pictures happen to lie on more textures passes.
        var latter = GoAround();
        for (var more = 0; more < MostExtraRounds && latter > former + Megabytes; more++)
        {
            latter = GoAround();
        }

        Diary.Note($"{former} MB of textures, then {latter} MB");
        Assert.InRange(latter, 1, former + Megabytes);
    }

    /// <returns>The megabytes of textures in the menu afterwards.</returns>
    private long GoAround()
    {
        foreach (var (name, scene) in places)
        {
            Destinations.Of(name)().Subscribe();
            Reach(scene);
            Watch("visit");
            Finger.Tap(CampCommonScene.Instance!.Footer, "home");
            Reach("HomeMain");
        }

        // At home somebody else stands each time.
        TapFooter("menu");
        Reach("Menu");

        // What somebody has asked for since the last cleaning stays until the next.
        for (var times = 0; times < 3; times++)
        {
            MemoryCleaning.Clean(MemoryCleaningMethod.AllParanoid);
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Watch("menu");
        }

        return Rendering.TextureBytes >> 20;
    }
}
