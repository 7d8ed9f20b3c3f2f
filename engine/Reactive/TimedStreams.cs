using System.Reactive.Concurrency;

namespace Engine;

/// <summary>
/// Time in streams. Game code measures it in seconds of the engine's clock or in frames, with the operators here, and
/// everything then happens on the main thread. The library's own operators take any time span together with
/// <see cref="MainThread.Scheduler"/>. Without a scheduler they would tick by the computer's clock on other threads,
/// so the build refuses them (BannedSymbols.txt).
/// </summary>
public static class TimedStreams
{
    extension(Observable)
    {
        /// <summary>Gives one value after so many seconds.</summary>
        public static IObservable<long> Timer(double seconds, bool ignoreTimeScale = false) =>
            Observable.Timer(TimeSpan.FromSeconds(seconds), Clock(ignoreTimeScale));

        /// <summary>Counts on each time so many seconds have passed, at most once a frame.</summary>
        public static IObservable<long> Interval(double seconds, bool ignoreTimeScale = false) =>
            Observable.Interval(TimeSpan.FromSeconds(seconds), Clock(ignoreTimeScale));
    }

    extension<T>(IObservable<T> source)
    {
        /// <summary>Passes everything on so many seconds later.</summary>
        public IObservable<T> Delay(double seconds, bool ignoreTimeScale = false) =>
            source.Delay(TimeSpan.FromSeconds(seconds), Clock(ignoreTimeScale));

        public IObservable<T> DelayFrames(int frames) => source.Delay(TimeSpan.FromTicks(frames), MainThread.FrameScheduler);

        /// <summary>Passes a value on once it has been the last one for so many seconds.</summary>
        public IObservable<T> Throttle(double seconds, bool ignoreTimeScale = false) =>
            source.Throttle(TimeSpan.FromSeconds(seconds), Clock(ignoreTimeScale));

        /// <summary>Passes a value on once it has been the last one for so many frames.</summary>
        public IObservable<T> ThrottleFrames(int frames) => source.Throttle(TimeSpan.FromTicks(frames), MainThread.FrameScheduler);

        /// <summary>Passes a value on and drops those that follow within so many seconds.</summary>
        public IObservable<T> ThrottleFirst(double seconds, bool ignoreTimeScale = false) => Observable.Defer(() =>
        {
            var clock = Clock(ignoreTimeScale);
            var open = DateTimeOffset.MinValue;
            return source.Where(_ =>
            {
                if (clock.Now < open)
                {
                    return false;
                }

                open = clock.Now.AddSeconds(seconds);
                return true;
            });
        });

        /// <summary>Fails with a <see cref="TimeoutException"/> when so many seconds pass without a value or the end.</summary>
        public IObservable<T> Timeout(double seconds, bool ignoreTimeScale = false) =>
            source.Timeout(TimeSpan.FromSeconds(seconds), Clock(ignoreTimeScale));

        /// <summary>Passes everything on in a later step of the main thread, whatever thread it comes from.</summary>
        public IObservable<T> ObserveOnMainThread() => source.ObserveOn(MainThread.Scheduler);
    }

    private static IScheduler Clock(bool ignoreTimeScale) => ignoreTimeScale ? MainThread.UnscaledScheduler : MainThread.Scheduler;
}
