using Client.Tests.Data;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Terms;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Scene;

namespace Client.Tests.Navigation;

/// <summary>The game's own content with a few test scenes, started with "Start".</summary>
public abstract class GameSceneTest : IDisposable
{
    private readonly string formerRoot = Resources.ContentRoot;
    private readonly string root = Directory.CreateTempSubdirectory("game").FullName;
    private bool hasBegun;

    protected GameSceneTest()
    {
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        Directory.CreateDirectory(Path.Combine(root, "resources", "Scenes"));
        Resources.ContentRoot = root;
        Resources.Folder.Others = [new(Path.Combine(formerRoot, "resources"))];
        TermCache.Instance.Load();
        Page.MayLeave = static _ => Observable.Return(true);
        Page.BeforeStart = Observable.NextFrame;
        Write("Start", "");
    }

    private protected FakeServer Server { get; } = new();

    protected static SolvaneNavigationService Service => SolvaneNavigationService.Current!;

    protected static string Visible =>
        string.Join(' ', SceneManager.FindAll<SolvaneSceneBase>().Select(scene => scene.SceneName).Where(name => name != "Background").Order());

    public virtual void Dispose()
    {
        if (hasBegun)
        {
            // Open popups end what they hold.
            Finish(Service.ForceNavigateAsync(new Args("Start")));
            StepUntil(static () => !SceneChangeLoadingDisplay.IsVisible);
        }

        Input.Reset();
        EngineObject.DestroyImmediate(SceneManager.FindObject("CapturedComponentsPool"));
        EngineObject.DestroyImmediate(SceneManager.FindObject("LoadingDisplayObjects"));
        Array.ForEach([.. SceneManager.Scenes], static scene => SceneManager.Unload(scene.Name));

        // A scene that an earlier test didn't wait for may have brought another one.
        SceneManager.FindAll<EventSystem>().ForEach(static left => EngineObject.DestroyImmediate(left.SceneObject));
        Server.Dispose();
        Resources.ContentRoot = formerRoot;
        Directory.Delete(root, true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Writes a scene with a page. It takes the place of the game's own one of that name.</summary>
    /// <param name="attributes">Further settings of the page.</param>
    /// <param name="kind">The class of the scene.</param>
    /// <param name="more">What else the scene holds.</param>
    protected void Write(string name, string attributes, string kind = nameof(Page), string more = "") => File.WriteAllText(
        Path.Combine(root, "resources", "Scenes", name + ".xml"),
        $"<Scene><{kind} {attributes}><Canvas with='UISystem, GraphicRaycaster'><Panel/></Canvas>{more}</{kind}></Scene>");

    protected void Begin(params ReadOnlySpan<string> pages)
    {
        foreach (var page in pages)
        {
            Write(page, "");
        }

        TalmetSceneBase.EndApplication();
        var former = NavigationService.Current;
        var load = SceneManager.LoadAsync("Start");
        StepUntil(() => load.IsOver);
        Assert.Null(load.Error);
        StepUntil(() => NavigationService.Current != former && Service.CurrentScene.Value is not null);
        StepUntil(static () => !SolvaneSceneBase.OnNavigation.Value);
        hasBegun = true;
    }

    /// <summary>Two scenes that are asked for at once come in the order in which they are loaded. This one comes first.</summary>
    protected static void Preload(string page) => Finish(Service.PreloadAsync([new Args(page)]));

    protected static List<T> Finish<T>(IObservable<T> navigation)
    {
        var (isOver, heard) = (false, new List<T>());
        navigation.Subscribe(heard.Add, () => isOver = true);
        StepUntil(() => isOver);
        return heard;
    }

    protected static void StepUntil(Func<bool> condition) => Assert.True(Player.Play(condition), "It takes too long.");

    protected static void Play(float seconds)
    {
        var end = Time.Now + seconds - 0.001;
        StepUntil(() => Time.Now >= end);
    }
}

public sealed class Args(string name) : SolvaneSceneArgsBase(name);

public sealed class Page : SolvaneSceneBase
{
    /// <summary>Whether the player may leave.</summary>
    public static Func<bool, IObservable<bool>> MayLeave { get; set; } = static _ => Observable.Return(true);

    /// <summary>What the game waits for before it shows its first scene.</summary>
    public static Func<IObservable<Unit>> BeforeStart { get; set; } = Observable.NextFrame;

    public int Initialized { get; private set; }

    [Stored]
    public bool UnloadsItself { get; set; }

    [Stored]
    public bool HasOwnCameras { get; set; }

    /// <summary>What the last navigation did with the scene.</summary>
    public SceneNavigationType Latest { get; private set; }

    /// <summary>How the scene last came.</summary>
    public NavigationOptions Options { get; private set; }

    public override bool AutoUnload => UnloadsItself;

    public override bool UseCommonCamera => !HasOwnCameras;

    public override IEnumerable<SceneArgsBase> RequiredScenes => HasOwnCameras ? [] : base.RequiredScenes;

    public new IReactiveProperty<bool> CanUserInput => base.CanUserInput;

    public override IObservable<bool> Leaving(bool keepCurrentScene) => MayLeave(keepCurrentScene);

    public override IObservable<Unit> OnAfterOperateStack(SceneNavigationType navigationType, NavigationOptions navigationOptions)
    {
        (Latest, Options) = (navigationType, navigationOptions);
        return base.OnAfterOperateStack(navigationType, navigationOptions);
    }

    protected override void InitializeCore() => Initialized++;

    protected override IObservable<Unit> OnApplicationStart() => BeforeStart();
}

/// <summary>Waits for a server that is gone.</summary>
public sealed class EndlessPage : SolvaneSceneBase
{
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.Never<Unit>();

    protected override void InitializeCore()
    {
    }
}

/// <summary>Fails on its first step back.</summary>
public sealed class StumblingPage : SolvaneSceneBase
{
    public static int Steps { get; set; }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => ++Steps == 1 ? throw new InvalidOperationException("It stumbles.") : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
    }
}

public sealed class PicturePage : SolvanePageSceneBase
{
    protected override void InitializeCore()
    {
    }
}

/// <summary>Its entry lasts until it is told to end.</summary>
public sealed class Porch : SolvaneSceneBase
{
    public AsyncSubject<Unit> Entry { get; } = new();

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ => Entry);

    protected override void InitializeCore()
    {
    }
}
