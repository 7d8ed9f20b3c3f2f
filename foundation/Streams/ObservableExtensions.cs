using Talmet.Quorin.Components.UI;

namespace Talmet.Quorin.Extensions;

/// <summary>
/// Lets inputs start asynchronous actions under a common guard: while one action runs, the guard is false and
/// every input that shares it is dropped.
/// </summary>
public static class ObservableExtensions
{
    /// <summary>Disposing the result ends a running action and frees the guard.</summary>
    public static IDisposable SubscribeWithCondition<T>(
        this IObservable<T> source, IReactiveProperty<bool> canExecute, Func<T, IObservable<Unit>> asyncAction)
    {
        var running = new SerialDisposable();

        // A subscription by SubscribeSafe survives an action that throws.
        var inputs = source.SubscribeSafe(Observer.Create<T>(input =>
        {
            if (canExecute.Value)
            {
                // An earlier action may still run, if others have freed the guard. Its end frees it, too.
                running.Disposable = Disposable.Empty;
                canExecute.Value = false;
                running.Disposable = Start(input).Ensure(() => canExecute.Value = true).Subscribe();
            }
        }));
        return StableCompositeDisposable.Create(running, inputs);

        IObservable<Unit> Start(T input)
        {
            try
            {
                return asyncAction(input) ?? throw new InvalidOperationException("戻り値がnullなのはダメです。ReturnUnitを返してください。");
            }
            catch
            {
                canExecute.Value = true;
                throw;
            }
        }
    }

    /// <summary>A double-click counts as one, or its other half would undo what the first has done, or do it again.</summary>
    public static IDisposable SubscribeClick(this Button source, IReactiveProperty<bool> canExecute, Func<IObservable<Unit>> asyncAction) =>
        source.OnClickAsObservable().Where(_ => canExecute.Value).WithoutDoubles().SubscribeWithCondition(canExecute, _ => asyncAction());

    /// <summary>For steps, as from page to page or from line to line, where each of several quick clicks counts.</summary>
    public static IDisposable SubscribeEachClick(this Button source, IReactiveProperty<bool> canExecute, Func<IObservable<Unit>> asyncAction) =>
        source.OnClickAsObservable().SubscribeWithCondition(canExecute, _ => asyncAction());

    /// <summary>Leaves out the other halves of double-clicks.</summary>
    public static IObservable<T> WithoutDoubles<T>(this IObservable<T> clicks) => Observable.Defer(() =>
    {
        var run = new ClickRun();
        return clicks.Where(_ => !run.TakeOtherHalf());
    });

    /// <summary>A click that leaves nothing to wait for.</summary>
    public static IDisposable SubscribeTap(this Button source, IReactiveProperty<bool> canExecute, Action action) =>
        source.SubscribeClick(canExecute, () => Observable.ReturnUnit().Do(_ => action()));

    /// <inheritdoc cref="SubscribeEachClick"/>
    public static IDisposable SubscribeEachTap(this Button source, IReactiveProperty<bool> canExecute, Action action) =>
        source.SubscribeEachClick(canExecute, () => Observable.ReturnUnit().Do(_ => action()));

    /// <summary>Clicks, but for long presses where those mean something of their own.</summary>
    public static IDisposable SubscribeClick(
        this ObservableLongPointerDownTrigger source, IReactiveProperty<bool> canExecute, Func<IObservable<Unit>> asyncAction) =>
        source.OnPointerClickAsObservable().Where(_ => canExecute.Value).WithoutDoubles().SubscribeWithCondition(canExecute, _ => asyncAction());

    /// <summary>For places where a tap and a long press mean the same.</summary>
    public static IDisposable SubscribeClickOrLongPointerDown(
        this ObservableLongPointerDownTrigger source, IReactiveProperty<bool> canExecute, Func<IObservable<Unit>> asyncAction) =>
        StableCompositeDisposable.Create(source.SubscribeClick(canExecute, asyncAction), source.SubscribeLongPointerDown(canExecute, asyncAction));

    /// <summary>Each value of the action makes the trigger forget a press that began meanwhile.</summary>
    public static IDisposable SubscribeLongPointerDown(
        this ObservableLongPointerDownTrigger source, IReactiveProperty<bool> canExecute, Func<IObservable<Unit>> asyncAction) =>
        source.OnLongPointerDownAsObservable().SubscribeWithCondition(canExecute, _ => asyncAction()?.Do(_ => source.ResetState())!);
}
