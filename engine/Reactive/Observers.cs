namespace Engine;

/// <summary>
/// The observers of one stream. None cost nothing and one costs no list.
/// A running notification goes to those who were there when it began, and what one of them throws reaches the sender.
/// </summary>
public struct Observers<T>
{
    private IObserver<T>? slot;

    public readonly bool IsAny => slot is not null;

    public void Add(IObserver<T> observer) => slot = slot switch
    {
        null => observer,
        Several several => new Several([.. several.Items, observer]),
        _ => new Several([slot, observer]),
    };

    public void Remove(IObserver<T> observer) => slot = (slot as Several)?.Without(observer);

    /// <summary>Empties the list; the former observers can still be told of the end.</summary>
    public IObserver<T>? Take()
    {
        var taken = slot;
        slot = null;
        return taken;
    }

    public readonly void OnNext(T value) => slot?.OnNext(value);

    private sealed class Several(IObserver<T>[] items) : IObserver<T>
    {
        public IObserver<T>[] Items => items;

        public IObserver<T> Without(IObserver<T> observer)
        {
            var index = Array.IndexOf(items, observer);
            if (index < 0)
            {
                return this;
            }

            return items.Length == 2 ? items[1 - index] : new Several([.. items[..index], .. items[(index + 1)..]]);
        }

        public void OnNext(T value)
        {
            foreach (var item in items)
            {
                item.OnNext(value);
            }
        }

        public void OnError(Exception error)
        {
            foreach (var item in items)
            {
                item.OnError(error);
            }
        }

        public void OnCompleted()
        {
            foreach (var item in items)
            {
                item.OnCompleted();
            }
        }
    }
}
