using System.Reactive.Linq;
using Solvane.Quorin.Features.Spectacle.Theater;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Characters on the stage that screens share.</summary>
internal static class Theater
{
    private static readonly int[] Characters = [.. Enumerable.Range(101, 24).Select(static group => group * 10)];

    [Show("Theater/Appeal", 0.1f, 0.5f, 1, 1.6f, 2.4f, 2.53f, 2.65f, 3)]
    private static void Appeal()
    {
        var theater = OpenTheater();
        After(0.3f, () => theater.CurrentCharacter!.AppealAsync().Subscribe());
        After(2.4f, () => theater.SwapCharacterAsync(Characters[1]).Subscribe());
    }

    /// <summary>Each with an effect of its own.</summary>
    [Show("Theater/Everybody1", 0.9f, 3.9f, 6.9f, 9.9f, 12.9f, 15.9f, 18.9f, 21.9f)]
    private static void Everybody1() => ShowAll(Characters[..8]);

    [Show("Theater/Everybody2", 0.9f, 3.9f, 6.9f, 9.9f, 12.9f, 15.9f, 18.9f, 21.9f)]
    private static void Everybody2() => ShowAll(Characters[8..16]);

    [Show("Theater/Everybody3", 0.9f, 3.9f, 6.9f, 9.9f, 12.9f, 15.9f, 18.9f, 21.9f)]
    private static void Everybody3() => ShowAll(Characters[16..]);

    /// <summary>Those who have evolved.</summary>
    [Show("Theater/Evolved1", 0.9f, 3.9f, 6.9f, 9.9f, 12.9f, 15.9f, 18.9f, 21.9f)]
    private static void Evolved1() => ShowAll([.. Characters[..8].Select(static id => id + 1)]);

    [Show("Theater/Evolved2", 0.9f, 3.9f, 6.9f, 9.9f, 12.9f, 15.9f, 18.9f, 21.9f)]
    private static void Evolved2() => ShowAll([.. Characters[8..16].Select(static id => id + 1)]);

    [Show("Theater/Summon", 0.2f, 0.4f, 0.7f, 1, 1.3f)]
    private static void Summon() => OpenTheater().CurrentCharacter!.SummonAsync(true).Subscribe();

    private static void ShowAll(int[] characters)
    {
        var theater = OpenTheater(characters);
        for (var i = 0; i < characters.Length; i++)
        {
            var id = characters[i];
            After(3 * i, () =>
            {
                theater.ReplaceCharacter(id);
                theater.CurrentCharacter!.AppealAsync().Subscribe();
            });
        }
    }

    private static SpectacleTheater OpenTheater(params int[] characters)
    {
        characters = characters is [] ? Characters[..2] : characters;
        GameData.Load();
        OpenWorld(5).Depth = -1;
        var screen = new SceneObject("screen");
        screen.SetActive(false);
        screen.AddComponent<SpectacleScreen>().CharacterCorrect = new(0, -1.5f, 0);
        screen.SetActive(true);
        var theater = SpectacleTheater.Current;
        var isReady = false;
        theater.RegisterCharactersAsync(characters, withEffect: true, isLocked: false).Subscribe(_ => isReady = true);
        Player.Play(() => isReady);
        theater.ReplaceCharacter(characters[0]);
        return theater;
    }
}
