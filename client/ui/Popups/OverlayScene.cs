namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>A cover over an animation that the player may cut short.</summary>
/// <param name="approveInputTask">From its first value on a tap closes the cover.</param>
/// <param name="autoCloseTask">Its end closes the cover.</param>
public class OverlaySceneArgs(IObservable<Unit> approveInputTask, IObservable<Unit> autoCloseTask) : SceneArgsBase(SceneNames.Overlay)
{
    public IObservable<Unit> ApproveInputTask { get; } = approveInputTask;

    public IObservable<Unit> AutoCloseTask { get; } = autoCloseTask;

    public Color Color { get; set; } = new(0, 0, 0, 0.5f);

    public Sprite? Image { get; set; }
}

/// <summary>
/// Keeps taps away from an animation. It answers <see cref="DialogResult.OK"/> at its end,
/// <see cref="DialogResult.Cancel"/> when the player taps before.
/// </summary>
public class OverlayScene : SolvaneSceneBase
{
    private readonly SerialDisposable approval = new();
    private CancellableAutoClosePopup? model;

    [Stored]
    public Image OverlayImage { get; set; } = null!;

    [Stored]
    public Button OverlayButton { get; set; } = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    private OverlaySceneArgs Args => (OverlaySceneArgs)RawArg!;

    public override IObservable<Unit> OnEnter(NavigationOptions options) => base.OnEnter(options).Do(_ =>
    {
        CanUserInput.Value = false;
        approval.Disposable = Args.ApproveInputTask.Subscribe(_ => CanUserInput.Value = true);
    });

    public override IObservable<Unit> OnLeave(NavigationOptions options) =>
        base.OnLeave(options).Do(_ => approval.Disposable = null);

    protected override void InitializeCore()
    {
        approval.AddTo(LifetimeDisposables);
        BindClick(OverlayButton, () =>
        {
            model!.Cancel();
            return Observable.ReturnUnit();
        });
    }

    protected override void Fill(Arrival arrival)
    {
        (OverlayImage.Color, OverlayImage.Sprite) = (Args.Color, Args.Image);
        if (model is null)
        {
            model = new CancellableAutoClosePopup(Args.AutoCloseTask).AddTo(LifetimeDisposables);
        }
        else
        {
            model.ReplaceAutoCloseTask(Args.AutoCloseTask);
        }
    }
}

/// <summary>Closes the present scene by itself when something has ended, or before that when it is cancelled.</summary>
public sealed class CancellableAutoClosePopup : DisposableLogicBase
{
    private readonly Subject<Unit> cancellation = new();
    private readonly SerialDisposable closing = new();

    public CancellableAutoClosePopup(IObservable<Unit> autoCloseTask)
    {
        closing.AddTo(LifetimeDisposables);
        RegisterCloseTask(autoCloseTask);
    }

    public void RegisterCloseTask(IObservable<Unit> autoCloseTask) => closing.Disposable = autoCloseTask
        .OrNothing()
        .DefaultIfEmpty()
        .TakeLast(1)
        .Select(static _ => DialogResult.OK)
        .Amb(cancellation.Select(static _ => DialogResult.Cancel))
        .Take(1)
        .Subscribe(static result => NavigationService.Current.NavigateBackAsync(result).Subscribe());

    public void ReplaceAutoCloseTask(IObservable<Unit> autoCloseTask) => RegisterCloseTask(autoCloseTask);

    public void Cancel() => cancellation.OnNext(Unit.Default);
}
