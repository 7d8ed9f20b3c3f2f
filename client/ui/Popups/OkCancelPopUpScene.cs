namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The game's message box.</summary>
public class OkCancelPopUpScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<OkCancelPopUpSceneArgs> question = new();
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

    private bool CanCancel => !string.IsNullOrEmpty(question.Value.CancelButtonText);

    public override IObservable<Unit> PrepareAsync()
    {
        cancellation.AddTo(LifetimeDisposables);
        Ask();
        return base.PrepareAsync();
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        Ask();
        return base.AdaptAsync(stayVisible, options);
    }

    /// <summary>A message may come while a lesson lets the player do nothing else, and can be answered all the same.</summary>
    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        OnNavigation.Subscribe(isOnItsWay => TakesInputAlways = question.Value.IsOverlap && !isOnItsWay).AddTo(ActiveTimeDisposables);
    }

    public override IObservable<Unit> OnLeave(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            cancellation.Disposable = Disposable.Empty;
        }

        return base.OnLeave(stayVisible, options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Answer(!CanCancel);

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        question.Select(static question => question.Title ?? "").SubscribeToText(Title).AddTo(LifetimeDisposables);
        question.Select(static question => question.Body ?? "").SubscribeToText(Body).AddTo(LifetimeDisposables);
        Bind(OkButton, OkButtonText, static question => question.OkButtonText, true);
        Bind(CancelButton, CancelButtonText, static question => question.CancelButtonText, false);
    }

    private static IObservable<Unit> Answer(bool isOk) => NavigationService.Current.NavigateBackAsync(isOk).ToUnit();

    private void Ask()
    {
        question.Value = (OkCancelPopUpSceneArgs)RawArg!;

        // The answer to the last question may still be on its way, if the server is lost for ever.
        SceneShared.CanUserInput.Value = true;
        cancellation.Disposable = question.Value.CancelObservable?.Take(1).Subscribe(static _ => Answer(false)) ?? Disposable.Empty;
    }

    private void Bind(Button button, TextElement label, Func<OkCancelPopUpSceneArgs, string?> select, bool isOk)
    {
        var text = question.Select(question => select(question) ?? "");
        text.SubscribeToText(label).AddTo(LifetimeDisposables);
        text.Select(static text => text.Length > 0)
            .SubscribeToShow(button)
            .AddTo(LifetimeDisposables);
        button.SubscribeClick(SceneShared.CanUserInput, () => Answer(isOk)).AddTo(LifetimeDisposables);
    }
}

/// <summary>The same in red.</summary>
public class OkCancelPopUpRedScene : OkCancelPopUpScene;
