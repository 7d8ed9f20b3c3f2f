namespace Engine;

/// <summary>Operators that the standard library lacks.</summary>
public static class StreamOperators
{
    extension(Observable)
    {
        /// <summary>One empty value, then the end: the result of work that has nothing to deliver.</summary>
        public static IObservable<Unit> ReturnUnit() => Observable.Return(Unit.Default);

        /// <summary>Waits for all streams to end and gives the last value of each. No streams end at once.</summary>
        public static IObservable<T[]> WhenAll<T>(IEnumerable<IObservable<T>> sources) => Observable.Defer(() =>
        {
            var streams = sources.ToArray();
            var last = new T[streams.Length];
            return streams.Select((stream, index) => stream.Do(value => last[index] = value))
                .Merge()
                .IgnoreElements()
                .Select(static _ => Array.Empty<T>())
                .Concat(Observable.Return(last));
        });

        /// <inheritdoc cref="WhenAll{T}(IEnumerable{IObservable{T}})"/>
        public static IObservable<T[]> WhenAll<T>(params IObservable<T>[] sources) => Observable.WhenAll(sources.AsEnumerable());

        /// <summary>Waits for all streams to end, then gives one empty value.</summary>
        public static IObservable<Unit> WhenAll(IEnumerable<IObservable<Unit>> sources) => Observable.WhenAll<Unit>(sources).ToUnit();

        /// <inheritdoc cref="WhenAll(IEnumerable{IObservable{Unit}})"/>
        public static IObservable<Unit> WhenAll(params IObservable<Unit>[] sources) => Observable.WhenAll(sources.AsEnumerable());
    }

    extension<T>(IObservable<T> source)
    {
        public IObservable<Unit> ToUnit() => source.Select(static _ => Unit.Default);

        /// <summary>Pairs each value with the one before it.</summary>
        public IObservable<(T Previous, T Current)> Pairwise() =>
            source.Scan((Previous: default(T)!, Current: default(T)!), static (pair, value) => (pair.Current, value)).Skip(1);

        /// <summary>
        /// Runs the action once at the end: after the subscriber has heard of the completion or error, when the subscription
        /// is disposed, or when subscribing fails.
        /// </summary>
        public IObservable<T> Ensure(Action action) => Observable.Create<T>(observer =>
        {
            var end = Disposable.Create(action);
            try
            {
                var subscription = source.Subscribe(
                    observer.OnNext,
                    error =>
                    {
                        using (end)
                        {
                            observer.OnError(error);
                        }
                    },
                    () =>
                    {
                        using (end)
                        {
                            observer.OnCompleted();
                        }
                    });
                return StableCompositeDisposable.Create(subscription, end);
            }
            catch
            {
                end.Dispose();
                throw;
            }
        });

        /// <summary>Counts as work <see cref="InFlight"/> from the subscription to the end.</summary>
        public IObservable<T> TrackInFlight() => Observable.Defer(() => source.Ensure(InFlight.Track().Dispose));

        /// <summary>Runs the action when the subscription is disposed before the stream has ended.</summary>
        public IObservable<T> DoOnCancel(Action action) => Observable.Defer(() =>
        {
            var hasEnded = false;
            return source.Do(static _ => { }, _ => hasEnded = true, () => hasEnded = true).Ensure(() =>
            {
                if (!hasEnded)
                {
                    action();
                }
            });
        });

        /// <summary>Runs the action when the stream ends, fails or is given up without having given a value.</summary>
        public IObservable<T> EnsureIfEmpty(Action action) => Observable.Defer(() =>
        {
            var isEmpty = true;
            return source.Do(_ => isEmpty = false).Ensure(() =>
            {
                if (isEmpty)
                {
                    action();
                }
            });
        });

        /// <summary>Gives a result each time both streams have a new value, from the latest of each.</summary>
        public IObservable<TResult> ZipLatest<TOther, TResult>(IObservable<TOther> other, Func<T, TOther, TResult> select) =>
            Observable.Defer(() =>
            {
                var (left, right) = (0, 0);
                return source.Select(value => (value, turn: ++left))
                    .CombineLatest(other.Select(value => (value, turn: ++right)))
                    .Scan((Left: 0, Right: 0, Pair: default((T, TOther)), IsNew: false), static (last, next) =>
                        next.First.turn > last.Left && next.Second.turn > last.Right
                            ? (next.First.turn, next.Second.turn, (next.First.value, next.Second.value), true)
                            : last with { IsNew = false })
                    .Where(static state => state.IsNew)
                    .Select(state => select(state.Pair.Item1, state.Pair.Item2));
            });
    }
}
