namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A popup that closes with an answer, or as cancelled by its other button and the back key.</summary>
public abstract class QuestionPopupSceneBase<T> : SolvanePopupSceneBase<T>
{
    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>None in a popup that only tells something; the back key then means OK.</summary>
    [Stored]
    public Button? CancelButton { get; set; }

    public override IObservable<Unit> PrepareAsync() => OpenAsync().SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => stayVisible || options.HasFlag(NavigationOptions.NavigateBack)
        ? base.AdaptAsync(stayVisible, options)
        : OpenAsync().SelectMany(_ => base.AdaptAsync(stayVisible, options));

    protected static IObservable<Unit> Answer(T value) => SolvanePopupResult.NavigateAsSuccessAsync(value);

    /// <summary>Takes the arguments, each time the popup is opened. The first time is before it is initialised.</summary>
    protected virtual IObservable<Unit> OpenAsync() => Observable.ReturnUnit();

    protected abstract IObservable<Unit> Confirm();

    protected virtual IObservable<Unit> Cancel() => SolvanePopupResult.NavigateAsCancelAsync<T>();

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CancelButton ?? OkButton, CancelButton is null ? Confirm : Cancel);
        if (CancelButton is not null)
        {
            BindClick(OkButton, Confirm);
        }
    }
}
