using System.Reactive.Linq;
using Solvane.Quorin.Features.Spectacle.Theater;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Characters on the stage that screens share.</summary>
internal static class Theater
{
    private static readonly int[] Characters = [1010, 1060, 1020, 1030, 1040, 1050, 1070, 1080];

    [Show("Theater/Appeal", 0.1f, 0.5f, 1, 1.6f, 2.4f, 2.53f, 2.65f, 3)]
    private static void Appeal()
    {
        var theater = OpenTheater();
        After(0.3f, () => theater.CurrentCharacter!.AppealAsync().Subscribe());
        After(2.4f, () => theater.SwapCharacterAsync(Characters[1]).Subscribe());
    }

    /// <summary>Each with an effect of its own.</summary>
    [Show("Theater/Everybody", 0.9f, 3.9f, 6.9f, 9.9f, 12.9f, 15.9f, 18.9f, 21.9f)]
    private static void Everybody()
    {
        var theater = OpenTheater();
        for (var i = 0; i < Characters.Length; i++)
        {
            var id = Characters[i];
            After(3 * i, () =>
            {
                theater.ReplaceCharacter(id);
                theater.CurrentCharacter!.AppealAsync().Subscribe();
            });
        }
    }

    [Show("Theater/Summon", 0.2f, 0.4f, 0.7f, 1, 1.3f)]
    private static void Summon() => OpenTheater().CurrentCharacter!.SummonAsync(true).Subscribe();

    private static SpectacleTheater OpenTheater()
    {
        GameData.Load();
        OpenWorld(5).Depth = -1;
        var screen = new SceneObject("screen");
        screen.SetActive(false);
        screen.AddComponent<SpectacleScreen>().CharacterCorrect = new(0, -1.5f, 0);
        screen.SetActive(true);
        var theater = SpectacleTheater.Current;
        var isReady = false;
        theater.RegisterCharactersAsync(Characters, withEffect: true, isLocked: false).Subscribe(_ => isReady = true);
        Player.Play(() => isReady);
        theater.ReplaceCharacter(Characters[0]);
        return theater;
    }
}
