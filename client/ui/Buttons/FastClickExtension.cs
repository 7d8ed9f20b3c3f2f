namespace Solvane.Quorin.Features.UI;

public static class FastClickExtension
{
    /// <summary>A click like any other.</summary>
    public static IDisposable SubscribeFastClick(this Button target, IReactiveProperty<bool> canExecute, Func<IObservable<Unit>> asyncAction) =>
        target.SubscribeClick(canExecute, asyncAction);
}
