namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The game's message box.</summary>
public class OkCancelPopUpScene : SolvanePopupSceneBase
{
    private readonly SerialDisposable cancellation = new();

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public TextElement OkButtonText { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public TextElement CancelButtonText { get; set; } = null!;

    private OkCancelPopUpSceneArgs Args => (OkCancelPopUpSceneArgs)RawArg!;

    private bool CanCancel => !string.IsNullOrEmpty(Args.CancelButtonText);

    /// <summary>A message may come while a lesson lets the player do nothing else, and can be answered all the same.</summary>
    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        OnNavigation.Subscribe(isOnItsWay => TakesInputAlways = Args.IsOverlap && !isOnItsWay).AddTo(ActiveTimeDisposables);
    }

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        cancellation.Disposable = Disposable.Empty;
        return base.OnLeave(options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Answer(!CanCancel);

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        cancellation.AddTo(LifetimeDisposables);
        OkButton.SubscribeClick(SceneShared.CanUserInput, static () => Answer(true)).AddTo(LifetimeDisposables);
        CancelButton.SubscribeClick(SceneShared.CanUserInput, static () => Answer(false)).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        (Title.Text, Body.Text) = (Args.Title ?? "", Args.Body ?? "");
        ShowButton(OkButton, OkButtonText, Args.OkButtonText);
        ShowButton(CancelButton, CancelButtonText, Args.CancelButtonText);

        // The answer to the last question may still be on its way, if the server is lost for ever.
        SceneShared.CanUserInput.Value = true;
        cancellation.Disposable = Args.CancelObservable?.Take(1).Subscribe(static _ => Answer(false)) ?? Disposable.Empty;
    }

    private static IObservable<Unit> Answer(bool isOk) => NavigationService.Current.NavigateBackAsync(isOk).ToUnit();

    private static void ShowButton(Button button, TextElement label, string? text)
    {
        label.Text = text ?? "";
        button.Show(!string.IsNullOrEmpty(text));
    }
}

/// <summary>The same in red.</summary>
public class OkCancelPopUpRedScene : OkCancelPopUpScene;
