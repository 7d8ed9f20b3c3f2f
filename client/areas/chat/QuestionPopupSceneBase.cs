namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A popup that closes with an answer, or as cancelled by its other button and the back key.</summary>
public abstract class QuestionPopupSceneBase<T> : SolvanePopupSceneBase<T>
{
    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>None in a popup that only tells something; the back key then means OK.</summary>
    [Stored]
    public Button? CancelButton { get; set; }

    protected static IObservable<Unit> Answer(T value) => SolvanePopupResult.NavigateAsSuccessAsync(value);

    protected sealed override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Open();
        }
    }

    /// <summary>Takes the arguments, each time the popup is opened. What lies below another popup stays as it is.</summary>
    protected virtual void Open()
    {
    }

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
