namespace Solvane.Quorin.Features.UI.Loadings;

/// <summary>When a navigation hides the display that it showed.</summary>
public enum HideNavigationLoadingTiming
{
    /// <summary>When all scenes are loaded; the navigation waits for it.</summary>
    BeforeTransition,

    /// <summary>When the new scenes take their places.</summary>
    AfterOperate,

    /// <summary>When they have entered; the navigation waits for it.</summary>
    AfterTransition,

    /// <summary>Whoever made the display hides it.</summary>
    Manual,
}

/// <summary>Shows that the game is busy. Displays of one kind share one picture.</summary>
public abstract class LoadingDisplay : IDisposable
{
    /// <summary>In which a cover comes, also if the server is asked before.</summary>
    private const int FramesToCover = 3;

    /// <summary>A slow machine still draws the scenery when all else is there. Nobody waits longer than this for it.</summary>
    private const double LongestWaitForPictures = 3;

    private static readonly Dictionary<string, SceneObject> Loaded = [];
    private static SceneObject? pool;

    /// <summary>Whether a display of any kind is on the screen.</summary>
    public static bool IsAnySeen => Loaded.Values.Any(static display => display is { IsAlive: true, ActiveSelf: true });

    public HideNavigationLoadingTiming HideNavigationLoadingTiming { get; set; }

    /// <summary>A small sign that only comes when it takes longer than a second.</summary>
    /// <param name="immediately">It comes at once.</param>
    public static LoadingDisplay GetDefault(bool immediately) => new SimplifiedLoadingDisplay
    {
        Delay = TimeSpan.FromSeconds(immediately ? 0 : 1),
        MinimumActiveTime = TimeSpan.FromSeconds(1),
    };

    /// <summary>A cover over the whole screen.</summary>
    public static LoadingDisplay GetSceneChange() => new SceneChangeLoadingDisplay();

    public static LoadingDisplay GetEmpty() => new EmptyLoadingDisplay();

    /// <summary>Whoever takes a veil away on the way to a cover asks for this, or the screen would flash up between the two.</summary>
    public static IDisposable KeepPictureUntilCover() => Rendering.KeepPicture(FramesToCover);

    /// <summary>Ends when the pictures below a cover are there. They are asked for when they are first drawn.</summary>
    public static IObservable<Unit> WaitForPicturesAsync() => Observable.NextFrame()
        .SelectMany(static _ => Observable.EveryUpdate().Where(static _ => Rendering.PicturesInFlight == 0).Merge(Observable.Timer(LongestWaitForPictures)).Take(1).ToUnit());

    public abstract IObservable<Unit> Show();

    public abstract IObservable<Unit> Hide();

    /// <summary>Shows itself for as long as something takes.</summary>
    public IObservable<T> During<T>(Func<IObservable<T>> work) => Show().SelectMany(_ => work()).Ensure(() => Hide().Subscribe());

    public virtual void Dispose() => GC.SuppressFinalize(this);

    /// <summary>The one copy of a template, made when it is first needed and kept from then on.</summary>
    protected static SceneObject Load(string resourcePath)
    {
        if (Loaded.TryGetValue(resourcePath, out var known) && known.IsAlive)
        {
            return known;
        }

        if (pool.Alive() is null)
        {
            pool = new SceneObject("LoadingDisplayObjects");
            SceneManager.KeepAlive(pool);
        }

        var template = Resources.Load<SceneObject>(resourcePath) ?? throw new FileNotFoundException($"The template '{resourcePath}' is missing.");
        var display = template.Copy(pool!.Transform);
        CommonCamera.Instance.ApplyCameraToScene(
            display.ChildrenAndSelf().Select(static part => part.GetComponent<Canvas>()).OfType<Canvas>(), false);
        return Loaded[resourcePath] = display;
    }
}

/// <summary>Shows nothing.</summary>
public class EmptyLoadingDisplay : LoadingDisplay
{
    public override IObservable<Unit> Show() => Observable.ReturnUnit();

    public override IObservable<Unit> Hide() => Observable.ReturnUnit();
}
