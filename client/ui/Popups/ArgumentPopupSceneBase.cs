namespace Solvane.Quorin.Core.Scene;

/// <summary>A popup that shows what its arguments say.</summary>
public abstract class ArgumentPopupSceneBase<TArgs> : SolvanePopupSceneBase
    where TArgs : PopupSceneArgsBase
{
    protected TArgs Args => (TArgs)RawArg!;

    protected static IObservable<Unit> CloseAsync(object? result = null) => NavigationService.Current.NavigateBackAsync(result).ToUnit();

    protected sealed override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Fill(Args);
        }
        else
        {
            OnReturn();
        }
    }

    protected abstract void Fill(TArgs args);

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>The player is back from something that the popup led to.</summary>
    protected virtual void OnReturn()
    {
    }
}
