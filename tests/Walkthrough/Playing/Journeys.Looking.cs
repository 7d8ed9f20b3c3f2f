using Solvane.Quorin.Features.UI.Loadings;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>Waits for a scene that takes taps, without a closer look at it.</summary>
    protected static void Reach(string scene, float longest = 30)
    {
        if (!Eyes.See(scene, longest))
        {
            throw new TimeoutException($"{scene} didn't come; the player sees {Eyes.Describe()}.");
        }

        Diary.Note(scene);
    }

    /// <summary>Whether these words are part of a text that is drawn.</summary>
    protected static bool Shows(string words) => ShownTexts().Any(text => Proofreader.WordsOf(text).Contains(words, StringComparison.Ordinal));

    /// <summary>Waits for these words.</summary>
    protected static void Read(string words, float longest = 10) => Until(() => Shows(words), longest, $"a text with '{words}'");

    /// <summary>The active components of a class in all scenes, in the order of reading.</summary>
    protected static T[] All<T>()
        where T : Component => [.. InReadingOrder(SceneManager.FindAll<T>(), static part => part.SceneObject)];

    /// <summary>The first active component of a class, those of the scene on top before others.</summary>
    protected static T The<T>()
        where T : class => Eyes.Scene?.GetComponentInChildren<T>() ?? SceneManager.FindFirst<T>()
            ?? throw new InvalidOperationException($"{Eyes.Describe()} has no active {typeof(T).Name}.");

    /// <summary>Waits for a scene that takes taps, proofreads it and saves its picture.</summary>
    protected void See(string scene, float longest = 30)
    {
        Reach(scene, longest);
        Look();
    }

    /// <summary>From now on nothing is drawn but the picture of a failure.</summary>
    protected void CloseEyes() => game.CloseEyes();

    /// <summary>Proofreads the screen as it is now, and saves its picture.</summary>
    /// <param name="state">Follows the scene's name in that of the picture.</param>
    protected void Look(string? state = null)
    {
        game.SavePicture(PictureName(state));
        var mistakes = ReadProofs();
        if (mistakes.Length > 0)
        {
            // What only slid past was none.
            Wait(0.5f);
            game.Draw();
            mistakes = [.. mistakes.Intersect(ReadProofs())];
        }

        foreach (var mistake in mistakes)
        {
            game.Diary.Fail($"Proofreader: {mistake}");
        }
    }

    /// <summary>Saves a picture of a scene that leads on by itself or takes no taps.</summary>
    protected void Pass(string scene, float longest = 30)
    {
        Until(() => Eyes.Scene?.SceneName == scene && !SceneChangeLoadingDisplay.IsVisible, longest, $"the scene {scene}");
        game.SavePicture(scene);
    }

    /// <summary>Saves a picture of something in motion, after a while.</summary>
    protected void Watch(string state, float seconds = 0)
    {
        Wait(seconds);
        game.SavePicture(PictureName(state));
    }

    /// <summary>Saves consecutive moments side by side.</summary>
    protected void Film(string state, int pictures = 5, float pause = 0.15f) => game.SavePicture(PictureName(state), pictures, pause);

    private string[] ReadProofs() => [.. Proofreader.Read(Eyes.IsCalm ? Eyes.Scene?.SceneObject : null, game.Seen)];

    private static string PictureName(string? state) => string.Join('-', new[] { Eyes.Scene?.SceneName, state }.OfType<string>());

    private static IEnumerable<Text> ShownTexts() => Places.ShownGraphics().OfType<Text>();

    private static IOrderedEnumerable<T> InReadingOrder<T>(IEnumerable<T> things, Func<T, SceneObject> objectOf) =>
        things.OrderByDescending(thing => MathF.Round(Places.Of(objectOf(thing)).Center.Y / 8)).ThenBy(thing => Places.Of(objectOf(thing)).Center.X);
}
