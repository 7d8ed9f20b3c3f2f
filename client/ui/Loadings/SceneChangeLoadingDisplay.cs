namespace Solvane.Quorin.Features.UI.Loadings;

/// <summary>A cover over the whole screen while the player goes to another part of the game.</summary>
public class SceneChangeLoadingDisplay : LoadingDisplay
{
    private const string ResourcePath = "Prefabs/Loadings/SceneChangeLoadingDisplay";

    /// <summary>Who moved the cover last. There is only one for all.</summary>
    private static SceneChangeLoadingDisplay? mover;

    private IDisposable? fade;
    private AsyncSubject<Unit>? faded;

    public SceneChangeLoadingDisplay() => HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterOperate;

    /// <summary>Whether any such cover is on the screen.</summary>
    public static bool IsVisible { get; private set; }

    /// <summary>The display that keeps the cover up; none while there is no cover or it fades out. One that is to go still hides everything at first.</summary>
    public static SceneChangeLoadingDisplay? Present => IsVisible && (View.IsShow || View.IsDense) ? mover : null;

    /// <summary>Tells when the latest fade is over.</summary>
    public IObservable<Unit>? OnShowOrHideCompleted => faded;

    private static SceneChangeLoadingDisplayView View => Load(ResourcePath).GetComponent<SceneChangeLoadingDisplayView>()!;

    /// <summary>Gives its value when the cover hides everything.</summary>
    public override IObservable<Unit> Show()
    {
        var view = View;
        if (view.IsShow)
        {
            // It stays for whoever asked last, and so does its fade.
            (fade, faded, mover) = (mover?.fade, mover?.faded, this);
            return Observable.ReturnUnit();
        }

        EndFade();
        view.SceneObject.SetActive(true);
        IsVisible = true;
        return Begin(view.ShowAsync());
    }

    public override IObservable<Unit> Hide()
    {
        if (IsVisible && View is { IsShow: true } view)
        {
            EndFade();
            FreeMemory();
            Begin(view.HideAsync().Ensure(() =>
            {
                IsVisible = false;
                view.SceneObject.SetActive(false);
            }));
        }

        return Observable.ReturnUnit();
    }

    public override void Dispose()
    {
        fade?.Dispose();
        fade = null;
        faded?.OnCompleted();
        base.Dispose();
    }

    private static void FreeMemory()
    {
        if (ApplicationContext.Current.FeatureFlag[FeatureFlags.AggressiveMemoryCleanup])
        {
            MemoryCleaning.Clean(MemoryCleaningMethod.HeavyGC);
        }

        MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
    }

    private AsyncSubject<Unit> Begin(IObservable<Unit> movement)
    {
        var end = faded = new();
        fade = movement.Subscribe(end);
        return end;
    }

    private void EndFade()
    {
        mover?.fade?.Dispose();
        mover?.faded?.OnNext(Unit.Default);
        mover?.faded?.OnCompleted();
        mover = this;
    }
}
