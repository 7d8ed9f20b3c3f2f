namespace Solvane.Quorin.Features.UI;

public static class FastClickExtension
{
    /// <inheritdoc cref="ObservableExtensions.SubscribeClick(Button, IReactiveProperty{bool}, Func{IObservable{Unit}})"/>
    public static IDisposable SubscribeFastClick(this Button target, IReactiveProperty<bool> canExecute, Func<IObservable<Unit>> asyncAction) =>
        target.SubscribeClick(canExecute, asyncAction);
}
