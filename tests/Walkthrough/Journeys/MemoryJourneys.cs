using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.News.Scripts;

namespace Walkthrough;

/// <summary>Pictures take most of the game's memory, so whoever comes home must have let go of those of the other screens.</summary>
internal sealed class MemoryJourneys : Journeys
{
    /// <summary>Pictures share textures, which aren't always filled alike.</summary>
    private const int Megabytes = 12;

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

    [Journey]
    public void A_second_round_through_the_game_adds_no_pictures()
    {
        var first = GoAround();
        var second = GoAround();
        Diary.Note($"{first} MB of textures, then {second} MB");
        Assert.InRange(second, 1, first + Megabytes);
    }

    /// <returns>The megabytes of textures at home afterwards.</returns>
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

        // What somebody has asked for since the last cleaning stays until the next.
        for (var times = 0; times < 3; times++)
        {
            MemoryCleaning.Clean(MemoryCleaningMethod.AllParanoid);
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Watch("home");
        }

        return Rendering.TextureBytes >> 20;
    }
}
