namespace Solvane.Quorin.Core.Scene;

/// <summary>A popup that shows what its arguments say. It stays loaded, and is filled anew whenever it is opened with others.</summary>
public abstract class ArgumentPopupSceneBase<TArgs> : SolvanePopupSceneBase
    where TArgs : PopupSceneArgsBase
{
    private TArgs? shown;

    protected TArgs Args => (TArgs)RawArg!;

    protected override Action[] InitializeSteps => [InitializeCore, Refill];

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        if (shown == Args)
        {
            OnReturn();
        }
        else if (shown is not null)
        {
            Refill();
        }

        return base.AdaptAsync(stayVisible, options);
    }

    protected static IObservable<Unit> CloseAsync(object? result = null) => NavigationService.Current.NavigateBackAsync(result).ToUnit();

    protected abstract void Fill(TArgs args);

    /// <summary>The player is back from something that the popup led to.</summary>
    protected virtual void OnReturn()
    {
    }

    private void Refill() => Fill(shown = Args);
}
