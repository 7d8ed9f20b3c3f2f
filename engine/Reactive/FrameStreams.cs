using System.Reactive.Concurrency;

namespace Engine;

/// <summary>Streams that follow the frame loop, offered as members of <see cref="Observable"/>.</summary>
public static class FrameStreams
{
    /// <summary>By how much of itself a step may come early, since no frame is exactly as long as another.</summary>
    private const double Leeway = 0.25;

    extension(Observable)
    {
        /// <summary>Ticks every frame after the components' updates, and counts its ticks.</summary>
        public static IObservable<long> EveryUpdate() => Every(FramePhase.Update);

        /// <summary>
        /// Ticks every <see cref="Time.FixedDeltaTime"/>, and counts its ticks: once a frame at the game's own pace, every other
        /// frame while the window draws twice as many.
        /// </summary>
        public static IObservable<long> EveryStep() => Observable.Create<long>(static observer =>
        {
            var (start, ticks) = (double.NaN, 0L);
            return Loop.Add(FramePhase.Update, () =>
            {
                start = double.IsNaN(start) ? Time.Now : start;
                for (var due = ((Time.Now - start) / Time.FixedDeltaTime) + Leeway; ticks <= due;)
                {
                    observer.OnNext(ticks++);
                }
            });
        });

        /// <summary>Ticks every frame after the components' late updates.</summary>
        public static IObservable<long> EveryLateUpdate() => Every(FramePhase.LateUpdate);

        /// <summary>Ticks every frame after drawing.</summary>
        public static IObservable<long> EveryEndOfFrame() => Every(FramePhase.End);

        /// <summary>Gives one value in the next frame.</summary>
        public static IObservable<Unit> NextFrame() => Observable.TimerFrames(1);

        /// <summary>Gives one value at once, or in a later frame if this one has had enough to do.</summary>
        public static IObservable<Unit> WhenThereIsTime() => Observable.Create<Unit>(static observer =>
        {
            FrameBudget.TakeTurn(() =>
            {
                observer.OnNext(Unit.Default);
                observer.OnCompleted();
            });
            return Disposable.Empty;
        });

        /// <summary>Takes the steps in their order, each when there is time, and gives one value after the last.</summary>
        public static IObservable<Unit> InTurn(params IEnumerable<Action> steps) =>
            steps.Aggregate(Observable.ReturnUnit(), static (former, step) => former.SelectMany(static _ => Observable.WhenThereIsTime()).Do(_ => step()));

        /// <summary>Has another thread do the work, and gives its result at the start of a frame.</summary>
        public static IObservable<T> OnAnotherThread<T>(Func<T> work) =>
            Observable.Using(InFlight.Track, _ => Observable.Start(work, TaskPoolScheduler.Default).ObserveOn(MainThread.EarlyScheduler));

        /// <inheritdoc cref="OnAnotherThread{T}(Func{T})"/>
        public static IObservable<Unit> OnAnotherThread(Action work) => Observable.OnAnotherThread(() =>
        {
            work();
            return Unit.Default;
        });

        /// <summary>Gives one value after so many frames.</summary>
        public static IObservable<Unit> TimerFrames(int frames) =>
            Observable.Timer(TimeSpan.FromTicks(frames), MainThread.FrameScheduler).ToUnit();

        /// <summary>Gives one value after so many steps of <see cref="EveryStep"/>.</summary>
        public static IObservable<Unit> TimerSteps(int steps) => steps <= 0 ? Observable.ReturnUnit() : Observable.EveryStep().ElementAt(steps - 1).ToUnit();

        /// <summary>Reads a value now and once a frame, and gives the first reading and each change.</summary>
        public static IObservable<T> EveryChange<T>(Func<T> read) =>
            Observable.Defer(() => Every(FramePhase.Update).Select(_ => read()).StartWith(read()).DistinctUntilChanged());

        /// <summary>Tells when the game goes to the background (true) and when it comes back (false).</summary>
        public static IObservable<bool> ApplicationPause() => Observable.Create<bool>(static observer =>
        {
            Loop.PauseChanged.Add(observer.OnNext);
            return () => Loop.PauseChanged.Remove(observer.OnNext);
        });

        /// <summary>Gives one value when the program ends.</summary>
        public static IObservable<Unit> ApplicationQuit() => Observable.Create<Unit>(static observer =>
        {
            Application.Quitting += Tell;
            return () => Application.Quitting -= Tell;

            void Tell()
            {
                observer.OnNext(Unit.Default);
                observer.OnCompleted();
            }
        });
    }

    private static IObservable<long> Every(FramePhase phase) => Observable.Create<long>(observer =>
    {
        var ticks = 0L;
        return Loop.Add(phase, () => observer.OnNext(ticks++));
    });
}
