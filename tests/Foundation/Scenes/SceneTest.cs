/*
 * Gives the scene tests a small game to play in: pages written as content, a service that reveals
 * its state, and helpers that advance the loop. A test writes special pages first, then calls
 * Begin, which loads Start and waits for it, and only then navigates. Page reports its steps to
 * one static list, so their order across pages can be compared. The service, that list, the
 * Preparing hook and the content root are static, so tests that ran at the same time would disturb
 * each other.
 */
using Talmet.Quorin.Scene;

namespace Foundation.Tests.Scenes;

/// <summary>A small game of pages that are written in the test, that starts with the first one, "Start".</summary>
public abstract class SceneTest : IDisposable
{
    private readonly ContentFiles files = new();
    /// <summary>
    /// Read before the constructor replaces the root, so Dispose can put it back.
    /// </summary>
    private readonly string formerRoot = Resources.ContentRoot;

    protected SceneTest()
    {
        Resources.ContentRoot = files.Folder.Root;
        Page.Service = new();
        // Clears a hook that an earlier test may have left behind.
        Page.Preparing = null;
        Write("Start", "<Page/>");
    }

    protected static TestNavigation Service => Page.Service;

    /// <summary>
    /// Null until the first scene has started.
    /// </summary>
    protected static Page? Current => Service.CurrentScene.Value as Page;

    /// <summary>The pages that can be seen.</summary>
    protected static string Visible => string.Join(' ', SceneManager.FindAll<Page>().Select(page => page.SceneName).Order());

    protected static string Heard
    {
        get
        {
            // Reading takes the steps away, so the next reading starts with what happens
            // afterwards.
            var heard = string.Join(' ', Page.Heard);
            Page.Heard.Clear();
            return heard;
        }
    }

    public void Dispose()
    {
        // Works on a copy, because unloading changes the list of scenes.
        foreach (var scene in SceneManager.Scenes.ToArray())
        {
            SceneManager.Unload(scene.Name);
        }

        // Captured components live outside the scenes that brought them, so unloading those would
        // leave them to the next test.
        EngineObject.DestroyImmediate(SceneManager.FindObject("CapturedComponentsPool"));
        Resources.ContentRoot = formerRoot;
        files.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Write(string name, string content) => files.Write($"resources/Scenes/{name}", $"<Scene>{content}</Scene>");

    /// <summary>Starts the game, when all its scenes are written.</summary>
    /// <param name="pages">Names of further, plain pages.</param>
    protected void Begin(params ReadOnlySpan<string> pages)
    {
        foreach (var page in pages)
        {
            Write(page, "<Page/>");
        }

        // Has to come before the load, so that Start knows it opens the application.
        TalmetSceneBase.ExpectApplicationStart();
        var load = SceneManager.LoadAsync("Start");
        // The load alone is not enough: the application start takes another frame before there is
        // a current scene.
        StepUntil(() => load.IsOver && Current is not null);
        // A step without elapsed time lets the last ready calls run before the list is cleared.
        Loop.Step(0);
        Page.Heard.Clear();
    }

    protected static Args To(string name) => new(name);

    /// <summary>Plays until the navigation is over and its scenes are ready.</summary>
    protected static Recording<T> Finish<T>(IObservable<T> navigation)
    {
        var isOver = false;
        // Ensure also fires on failure, so a navigation that fails ends the wait too.
        var heard = navigation.Ensure(() => isOver = true).Record();
        StepUntil(() => isOver);
        Loop.Step(0);
        return heard;
    }

    /// <summary>
    /// Turns a navigation that never ends into a failed test instead of a hanging one.
    /// </summary>
    protected static void StepUntil(Func<bool> condition) => Assert.True(Player.Play(condition), "It takes too long.");
}

public sealed class Args(string name) : SceneArgsBase(name);

/// <summary>Writes down what happens to it, and takes as many frames for each step as it is told. While it is hidden it neither enters nor leaves.</summary>
public sealed class Page : TalmetSceneBase
{
    public static List<string> Heard { get; } = [];

    public static TestNavigation Service { get; set; } = new();

    /// <summary>
    /// Set by the attribute of that name in the page's content; 0 finishes each step at once.
    /// </summary>
    [Stored]
    public int Frames { get; set; }

    [Stored]
    public string Requires { get; set; } = "";

    /// <summary>Runs before the page is first shown.</summary>
    public static Func<Page, IObservable<Unit>>? Preparing { get; set; }

    /// <summary>
    /// Names are separated by spaces, and empty entries are dropped, so a page that names none
    /// requires none.
    /// </summary>
    public override IEnumerable<SceneArgsBase> RequiredScenes =>
        Requires.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static name => new Args(name));

    public override void Initialize(Unit argument)
    {
    }

    public override IObservable<Unit> OnCompletedLoadLevel() => Step("load");

    public override IObservable<Unit> OnPreloadScene() => Step("preload");

    public override IObservable<Unit> OnUnloadScene() => Step("unload");

    /// <summary>
    /// A hook takes the place of the whole step: "prepare" is then not reported and Frames does not
    /// apply. A hook that returns null falls back to the normal step.
    /// </summary>
    public override IObservable<Unit> PrepareAsync() => Preparing?.Invoke(this) ?? Step("prepare");

    public override IObservable<Unit> AdaptAsync(NavigationOptions options) => Step("adapt");

    public override IObservable<Unit> OnEnter(NavigationOptions options) => Step("enter");

    public override IObservable<Unit> OnStay(NavigationOptions options) => Step("stay");

    public override IObservable<Unit> OnPopupClosedAsync() => Step("free");

    public override IObservable<Unit> OnLeave(NavigationOptions options) => Step("leave");

    public override void OnReady(NavigationOptions options) => Heard.Add($"{SceneName}.ready");

    protected override IObservable<Unit> OnApplicationStart() => Observable.NextFrame();

    /// <summary>
    /// Hands out the service that the test already holds, which is why it must exist before Begin.
    /// </summary>
    protected override INavigationService CreateNavigationService() => Service;

    private IObservable<Unit> Step(string what)
    {
        // Written when the step is called, even if nobody subscribes to the result.
        Heard.Add($"{SceneName}.{what}");
        return Frames == 0 ? Observable.ReturnUnit()
            : what is "enter" or "leave" ? Observable.EveryEndOfFrame().Where(_ => IsActive).Skip(Frames - 1).Take(1).ToUnit()
            : Observable.TimerFrames(Frames);
    }
}

/// <summary>Shows its inner state.</summary>
public sealed class TestNavigation : NavigationService
{
    public List<NavigationOptions> Options { get; } = [];

    public IEnumerable<string> Managed => Scenes.Keys.Order();

    /// <summary>
    /// Keeps the order of the service, unlike Managed, which is sorted by name.
    /// </summary>
    public IEnumerable<string> Shown => CurrentScenes.Select(static entry => entry.Scene.SceneName);

    /// <summary>
    /// Null as long as no event system has been captured.
    /// </summary>
    public EventSystem? Input => CapturedComponents.GetValueOrDefault(typeof(EventSystem)) as EventSystem;

    protected override IObservable<Unit> OnBeforeNavigate(StackableSceneState state, NavigationOptions options)
    {
        Options.Add(options);
        return base.OnBeforeNavigate(state, options);
    }
}
