namespace Solvane.Quorin.Features.Cache;

/// <summary>
/// Objects of one kind that are made once and lent out again and again. The free object that has waited longest goes first.
/// </summary>
/// <param name="factory">Makes one new object.</param>
public abstract class ObjectPoolEntry<TKey, TValue>(TKey key, int initialPoolSize, Func<TKey, IObservable<TValue>> factory) : IDisposable
{
    private static readonly Logger logger = new("ObjectPoolEntry");

    private bool isDisposed;

    public TKey Key { get; } = key;

    /// <summary>How many objects the pool means to have. Without extension no more are made.</summary>
    public int PoolSize { get; private set; } = initialPoolSize;

    /// <summary>How many objects stay when one comes back.</summary>
    public int MaxPoolSize { get; set; } = int.MaxValue;

    public bool CanAutoExtendPool { get; set; } = true;

    public bool HasLeasedObject => BlankObjects.Count < Pool.Count;

    /// <summary>All objects, lent or free.</summary>
    protected List<PooledObject<TValue>> Pool { get; } = [];

    protected Queue<PooledObject<TValue>> BlankObjects { get; } = new();

    /// <summary>Lends a free object, or a new one once it is made. Fails when there is none and no more may be made.</summary>
    public IObservable<PooledObject<TValue>> GetPooledObject()
    {
        while (BlankObjects.TryDequeue(out var blank))
        {
            if (IsValidPooledObject(blank))
            {
                Lease(blank);
                return Observable.Return(blank);
            }

            Pool.Remove(blank);
        }

        return CanAutoExtendPool || Pool.Count < PoolSize
            ? CreateAsync().Do(Lease)
            : throw new InvalidOperationException($"プールの上限です。Key:{Key}");
    }

    /// <summary>Makes objects ahead of use, until the pool has so many, with a pause after each few. It ends early if one can't be made.</summary>
    /// <param name="maxPreloadCountPerFrame">The pause comes once a frame has made more than this.</param>
    /// <param name="intervalFrame">Frames to leave out between two frames that make some.</param>
    public IObservable<Unit> Preload(int preloadCount, int maxPreloadCountPerFrame, int intervalFrame)
    {
        PoolSize = Math.Max(PoolSize, preloadCount);
        return Observable.FromRoutine(() => PreloadCore(preloadCount, maxPreloadCountPerFrame, intervalFrame));
    }

    /// <summary>Lowers the pool's size and destroys free objects above it. Lent ones stay.</summary>
    public void ReducePoolSize(int decrement)
    {
        PoolSize = Math.Clamp(PoolSize - decrement, 0, MaxPoolSize);
        Trim(PoolSize);
    }

    public void Dispose()
    {
        if (!isDisposed)
        {
            isDisposed = true;
            DisposeCore();
            Pool.ForEach(entry => DisposeObject(entry.Value));
            Pool.Clear();
            BlankObjects.Clear();
        }

        GC.SuppressFinalize(this);
    }

    /// <summary>Puts a new object into the state in which it waits.</summary>
    protected abstract void OnAfterCreate(TValue pooledObject);

    /// <summary>Whether a free object can still be used.</summary>
    protected abstract bool IsValidPooledObject(PooledObject<TValue> pooledObject);

    protected virtual void OnPooledObjectLeased(TValue pooledObject)
    {
    }

    protected virtual void OnPooledObjectReturned(TValue pooledObject)
    {
    }

    protected virtual void DisposeObject(TValue pooledObject)
    {
    }

    protected virtual void DisposeCore()
    {
    }

    private IObservable<PooledObject<TValue>> CreateAsync() => factory(Key).Select(value =>
    {
        var pooledObject = new PooledObject<TValue>(value, ReturnPooledObject);
        Pool.Add(pooledObject);
        PoolSize = Math.Max(PoolSize, Pool.Count);
        OnAfterCreate(value);
        return pooledObject;
    });

    private void Lease(PooledObject<TValue> pooledObject)
    {
        pooledObject.Lease();
        OnPooledObjectLeased(pooledObject.Value);
    }

    private void ReturnPooledObject(PooledObject<TValue> pooledObject)
    {
        if (isDisposed)
        {
            // Those that were lent at the end are gone already; later ones go now.
            if (Pool.Remove(pooledObject))
            {
                DisposeObject(pooledObject.Value);
            }

            return;
        }

        BlankObjects.Enqueue(pooledObject);
        OnPooledObjectReturned(pooledObject.Value);
        Trim(MaxPoolSize);
    }

    private void Trim(int size)
    {
        while (Pool.Count > size && BlankObjects.TryDequeue(out var blank))
        {
            Pool.Remove(blank);
            DisposeObject(blank.Value);
        }
    }

    private System.Collections.IEnumerator PreloadCore(int preloadCount, int maxPreloadCountPerFrame, int intervalFrame)
    {
        var madeInFrame = 0;
        while (Pool.Count < preloadCount && !isDisposed)
        {
            var creation = CreateAsync().Catch((Exception error) =>
            {
                logger.Exception(error);
                return Observable.Empty<PooledObject<TValue>>();
            }).ToWait();
            yield return creation;
            if (!creation.HasResult)
            {
                yield break;
            }

            if (isDisposed)
            {
                ReturnPooledObject(creation.Result);
                yield break;
            }

            BlankObjects.Enqueue(creation.Result);
            if (madeInFrame++ < maxPreloadCountPerFrame)
            {
                continue;
            }

            madeInFrame = 0;
            for (var frame = 0; frame <= intervalFrame; frame++)
            {
                yield return null;
            }
        }
    }
}

/// <summary>One object of a pool, to be given back after use.</summary>
public sealed class PooledObject<TValue>(TValue value, Action<PooledObject<TValue>> returnToPoolAction)
{
    public TValue Value { get; } = value;

    public bool InUse { get; private set; }

    public void Lease() => InUse = true;

    /// <summary>Does nothing unless the object is in use.</summary>
    public void ReturnToPool()
    {
        if (InUse)
        {
            InUse = false;
            returnToPoolAction(this);
        }
    }
}
