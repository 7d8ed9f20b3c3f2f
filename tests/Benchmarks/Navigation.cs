/*
 * Measures the change between two generated screens that differ only in their names and texts.
 * Begin writes both as files into a temporary folder, makes that folder the content root and
 * starts the first; GoToOther then goes back and forth, stepping the loop until the navigation
 * reports its end. The two benchmarks differ in one thing: GoToNewScreen unloads the scenes after
 * each change, GoToKnownScreen keeps them.
 */
using System.Reactive;
using System.Reactive.Linq;
using System.Text;
using Talmet.Quorin.Scene;

namespace Benchmarks;

/// <summary>Two screens of 300 objects, half of them pictures, half texts, from the request to the first picture of the other screen.</summary>
internal static class Navigation
{
    [Benchmark("Scenes: to a screen of 300 objects, loaded from its file")]
    private static Action GoToNewScreen()
    {
        var service = Begin();
        return () =>
        {
            GoToOther(service);
            // Makes the next run load its screen from the file again. The call itself is within
            // the measured time.
            service.UnloadAllAsync().Subscribe();
        };
    }

    [Benchmark("Scenes: to a screen of 300 objects that was shown before")]
    private static Action GoToKnownScreen()
    {
        var service = Begin();
        return () => GoToOther(service);
    }

    private static INavigationService Begin()
    {
        Surface.OpenOffscreen();
        var root = Directory.CreateTempSubdirectory("benchmark").FullName;
        var scenes = Directory.CreateDirectory(Path.Combine(root, "resources", "Scenes")).FullName;
        File.WriteAllText(Path.Combine(scenes, "First.xml"), Screen("先"));
        File.WriteAllText(Path.Combine(scenes, "Second.xml"), Screen("後"));
        // The files have to be in place and the root set before LoadAsync asks for the scene by
        // its name.
        Resources.ContentRoot = root;

        TalmetSceneBase.ExpectApplicationStart();
        // Goes through a copy of the collection, since unloading while enumerating the collection
        // itself could break the loop.
        Array.ForEach([.. SceneManager.Scenes], static scene => SceneManager.Unload(scene.Name));
        SceneManager.LoadAsync("First");
        StepUntil(static () => NavigationService.Current?.CurrentScene.Value is not null);
        return NavigationService.Current;
    }

    private static void GoToOther(INavigationService service)
    {
        // The target depends on the scene that is shown, so runs alternate by themselves and never
        // ask for the current screen.
        var name = service.CurrentScene.Value!.SceneName == "First" ? "Second" : "First";
        var isShown = false;
        service.NavigateAsync(new Args(name), SceneStackOperation.None).Subscribe(_ => isShown = true);
        StepUntil(() => isShown);
    }

    private static void StepUntil(Func<bool> condition)
    {
        // Checks before it steps, so a condition that already holds costs no frame. It returns
        // only when the condition holds.
        while (!condition())
        {
            Loop.Step(1 / 60f);
        }
    }

    private static string Screen(string word)
    {
        var text = new StringBuilder("<Scene><PlainScreen><Canvas>");
        // 149 pictures and 149 texts make 298 elements, and the canvas and PlainScreen bring them
        // to 300.
        for (var i = 0; i < 149; i++)
        {
            var place = $"RectTransform.sizeDelta='120, 40' RectTransform.anchoredPosition='{(i % 5 * 125) - 250}, {(i / 5 * 36) - 520}'";
            text.Append($"<Image Color='#FFF6E3' {place}/><Text text='{word}{i}' FontSize='18' Color='#43203F' {place}/>");
        }

        return text.Append("</Canvas></PlainScreen></Scene>").ToString();
    }

    private sealed class Args(string name) : SceneArgsBase(name);
}

/// <summary>
/// Has no work of its own, so that the time goes to loading and changing scenes. The text that
/// Screen writes has an element of this name, so the two must change together.
/// </summary>
internal sealed class PlainScreen : TalmetSceneBase
{
    public override void Initialize(Unit argument)
    {
    }

    protected override IObservable<Unit> OnApplicationStart() => Observable.NextFrame();
}
