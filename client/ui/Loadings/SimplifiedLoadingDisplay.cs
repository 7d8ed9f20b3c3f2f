namespace Solvane.Quorin.Features.UI.Loadings;

/// <summary>A small sign that appears after a while, and then stays long enough to be seen.</summary>
public class SimplifiedLoadingDisplay : LoadingDisplay
{
    private const string ResourcePath = "Prefabs/Loadings/SimplifiedLoadingDisplay";

    private IDisposable? running;

    /// <summary>Ends when the sign has been there long enough; none while it is hidden.</summary>
    private AsyncSubject<Unit>? seen;

    /// <summary>Whether any such sign is on the screen.</summary>
    public static bool IsVisible { get; private set; }

    public TimeSpan Delay { get; set; }

    public TimeSpan MinimumActiveTime { get; set; }

    public override IObservable<Unit> Show()
    {
        if (running is null)
        {
            seen = null;
            running = Observable.Timer(Delay, MainThread.Scheduler)
                .Do(_ =>
                {
                    SetVisible(true);
                    seen = new();
                })
                .Delay(MinimumActiveTime, MainThread.Scheduler)
                .Subscribe(_ =>
                {
                    seen!.OnNext(Unit.Default);
                    seen.OnCompleted();
                });
        }

        return Observable.ReturnUnit();
    }

    public override IObservable<Unit> Hide()
    {
        if (running is not null && seen is not null)
        {
            return seen.Do(_ => Dispose());
        }

        running?.Dispose();
        running = null;
        return Observable.ReturnUnit();
    }

    /// <summary>Whoever waits for the sign to have been seen goes on.</summary>
    public override void Dispose()
    {
        running?.Dispose();
        SetVisible(false);
        seen?.OnNext(Unit.Default);
        seen?.OnCompleted();
        (running, seen) = (null, null);
        base.Dispose();
    }

    private static void SetVisible(bool isVisible)
    {
        IsVisible = isVisible;
        Load(ResourcePath).SetActive(isVisible);
    }
}

/// <summary>The sign itself.</summary>
public class SimplifiedLoadingDisplayView : ScriptComponent
{
    [Stored]
    public SceneObject? LoadingIndicator { get; set; }

    [Stored]
    public Canvas Canvas { get; set; } = null!;

    protected override void OnAwake() => Canvas.WorldCamera = CommonCamera.Instance.OverlapCamera;
}
