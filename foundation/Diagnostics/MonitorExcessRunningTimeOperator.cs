namespace Talmet.Quorin.Diagnostics;

/// <summary>Marks the steps of navigation whose running time may be watched.</summary>
public static class MonitorExcessRunningTimeOperator
{
    public static TimeSpan DefaultDueTime { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>Answers the stream itself: nothing is watched in the finished game.</summary>
    public static IObservable<T> MonitorExcessRunningTime<T>(this IObservable<T> source, string label, TimeSpan? dueTime = null) => source;

    /// <summary>
    /// Passes a stream on, calls one action if it takes longer than the due time, and another when it completes,
    /// with whether it gave a value.
    /// </summary>
    public sealed class MonitorExcessRunningTimeObservable<T>(
        IObservable<T> source, Action onTimeExceeded, Action<bool> onCompleted, TimeSpan dueTime) : IObservable<T>
    {
        private readonly IObservable<T> watched = Observable.Create<T>(observer =>
        {
            var hasValue = false;
            var timer = Observable.Timer(dueTime, MainThread.UnscaledScheduler).Subscribe(_ => onTimeExceeded());
            var subscription = source.Do(_ => hasValue = true, () =>
            {
                timer.Dispose();
                onCompleted(hasValue);
            }).Subscribe(observer);
            return StableCompositeDisposable.Create(timer, subscription);
        });

        public IDisposable Subscribe(IObserver<T> observer) => watched.Subscribe(observer);
    }
}
