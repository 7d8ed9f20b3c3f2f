namespace Talmet.Quorin;

/// <summary>Keeps released objects and hands them out again, the latest first.</summary>
public class ObjectPool<T>(Action<T>? actionOnGet, Action<T>? actionOnRelease)
    where T : new()
{
    private readonly Stack<T> free = new();

    /// <summary>How many objects the pool has created.</summary>
    public int countAll { get; private set; }

    public int countActive => countAll - countInactive;

    public int countInactive => free.Count;

    public T Get()
    {
        if (!free.TryPop(out var element))
        {
            element = new();
            countAll++;
        }

        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        if (free.TryPeek(out var last) && ReferenceEquals(last, element))
        {
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }

        actionOnRelease?.Invoke(element);
        free.Push(element);
    }
}
