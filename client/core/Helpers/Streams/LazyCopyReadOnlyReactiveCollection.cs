/*
 * Each change the source reports becomes a waiting action in one queue, and Execute applies these
 * to an inner copy until the frame's budget is spent. Readers and observers see that copy, so they
 * may lag behind the source. Execute runs after each change and on each update, and its first run
 * in a new frame refills the budget. The actions must be applied in the order they came, since
 * their indexes hold only for the state the copy has by then.
 */
using System.Collections;

namespace Solvane.Quorin.Features.Reactive;

/// <summary>
/// Follows another collection, but takes over only so many changes in a frame, so that views built from it don't all
/// appear at once.
/// </summary>
public sealed class LazyCopyReadOnlyReactiveCollection<T> : IReadOnlyReactiveCollection<T>, IDisposable
{
    private readonly ReactiveCollection<T> copy = [];
    private readonly Queue<(Kind Kind, Action Apply)> operations = new();
    private readonly CompositeDisposable subscriptions = [];
    private readonly ReactiveProperty<bool> hasOperations = new(false);
    /// <summary>
    /// What is left of each limit, indexed by Kind, with the total under Any. Null means no limit:
    /// it stays null when decremented and never equals 0.
    /// </summary>
    private readonly int?[] left = new int?[Enum.GetValues<Kind>().Length];
    private int frame = Time.FrameCount;

    public LazyCopyReadOnlyReactiveCollection(IReadOnlyReactiveCollection<T> source, CollectionCopyOptions? options = null)
    {
        Options = options ?? new();
        // Holds for the rest of this frame, because frame already has its number and Execute loads
        // the other limits only in a new one.
        left[(int)Kind.Any] = Options.InitialOperations;
        foreach (var (index, item) in source.Index())
        {
            // With 10 items and 3 initial operations, 3 are there after the constructor and 7
            // wait.
            operations.Enqueue((Kind.Add, () => copy.Insert(index, item)));
        }

        Follow(source.ObserveReset(), Kind.Reset, _ => copy.Clear());
        Follow(source.ObserveAdd(), Kind.Add, change => copy.Insert(change.Index, change.Value));
        Follow(source.ObserveRemove(), Kind.Remove, change => copy.RemoveAt(change.Index));
        Follow(source.ObserveReplace(), Kind.Replace, change => copy[change.Index] = change.NewValue);
        Follow(source.ObserveMove(), Kind.Move, change => copy.Move(change.OldIndex, change.NewIndex));
        Observable.EveryUpdate().Subscribe(_ => Execute()).AddTo(subscriptions);
        Execute();
    }

    private enum Kind
    {
        /// <summary>
        /// The order of the members is that of the limits in Execute, so a new kind needs its limit
        /// at the same place.
        /// </summary>
        Any,
        Add,
        Move,
        Remove,
        Replace,
        Reset,
    }

    public CollectionCopyOptions Options { get; }

    /// <summary>Whether changes still wait.</summary>
    public IReadOnlyReactiveProperty<bool> HasOperations => hasOperations;

    public int Count => copy.Count;

    public T this[int index] => copy[index];

    public IObservable<CollectionAddEvent<T>> ObserveAdd() => copy.ObserveAdd();

    public IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false) => copy.ObserveCountChanged(notifyCurrentCount);

    public IObservable<CollectionMoveEvent<T>> ObserveMove() => copy.ObserveMove();

    public IObservable<CollectionRemoveEvent<T>> ObserveRemove() => copy.ObserveRemove();

    public IObservable<CollectionReplaceEvent<T>> ObserveReplace() => copy.ObserveReplace();

    public IObservable<Unit> ObserveReset() => copy.ObserveReset();

    public IEnumerator<T> GetEnumerator() => copy.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Stays as it is from now on.</summary>
    public void Dispose() => subscriptions.Dispose();

    private void Follow<TChange>(IObservable<TChange> changes, Kind kind, Action<TChange> apply) => changes.Subscribe(change =>
    {
        operations.Enqueue((kind, () => apply(change)));
        Execute();
    }).AddTo(subscriptions);

    private void Execute()
    {
        if (frame != Time.FrameCount)
        {
            frame = Time.FrameCount;
            int?[] limits =
            [
                Options.TotalOperationsPerFrame, Options.AddOperationsPerFrame, Options.MoveOperationsPerFrame,
                Options.RemoveOperationsPerFrame, Options.ReplaceOperationsPerFrame, Options.ResetOperationsPerFrame,
            ];
            limits.CopyTo(left, 0);
        }

        // A frame ends with the first limit that is reached, whatever kind comes next.
        while (!left.Contains(0) && operations.TryDequeue(out var operation))
        {
            // Both are spent before Apply, because an observer of the copy may change the source
            // and so run Execute again inside it. With a total of 5 and 2 additions allowed, two
            // additions leave 3 and 0, and a removal behind them waits too.
            left[(int)operation.Kind]--;
            left[(int)Kind.Any]--;
            operation.Apply();
        }

        hasOperations.Value = operations.Count > 0;
    }
}
