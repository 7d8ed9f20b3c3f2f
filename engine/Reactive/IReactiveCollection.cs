namespace Engine;

/// <summary>A list that publishes its changes after they are made. Each stream completes when the list is disposed.</summary>
public interface IReadOnlyReactiveCollection<T> : IReadOnlyList<T>
{
    IObservable<CollectionAddEvent<T>> ObserveAdd();

    /// <summary>The count after each change of it, and if asked the present count first.</summary>
    IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false);

    IObservable<CollectionMoveEvent<T>> ObserveMove();

    IObservable<CollectionRemoveEvent<T>> ObserveRemove();

    IObservable<CollectionReplaceEvent<T>> ObserveReplace();

    /// <summary>Told when the whole content goes at once.</summary>
    IObservable<Unit> ObserveReset();
}

public interface IReactiveCollection<T> : IList<T>, IReadOnlyReactiveCollection<T>
{
    new int Count { get; }

    new T this[int index] { get; set; }

    void Move(int oldIndex, int newIndex);
}
