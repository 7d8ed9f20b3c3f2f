using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Anything the engine can destroy: scene objects, components and assets.
/// A destroyed one equals <c>null</c>, though references to it live on and keep their hash.
/// </summary>
public abstract class EngineObject
{
    private static int lastId;

    private CompositeDisposable? belongings;

    /// <summary>Unique in this run.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    /// <summary>False from the moment the object is destroyed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Disposed when the object is destroyed.</summary>
    internal CompositeDisposable Belongings
    {
        get
        {
            belongings ??= [];
            if (!IsAlive)
            {
                belongings.Dispose();
            }

            return belongings;
        }
    }

    public static bool operator ==(EngineObject? left, EngineObject? right) =>
        ReferenceEquals(left, right) || (IsNone(left) && IsNone(right));

    public static bool operator !=(EngineObject? left, EngineObject? right) => !(left == right);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other) || (!IsAlive && other is null);

    public sealed override int GetHashCode() => InstanceId;

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>
    /// Destroys a scene object with all below it, a component or an asset at the end of the frame.
    /// Until then it exists as before.
    /// </summary>
    public static void Destroy(EngineObject? target)
    {
        if (target != null)
        {
            Loop.Doom(target);
        }
    }

    public static void DestroyImmediate(EngineObject? target) => target?.DestroyNow();

    internal virtual void DestroyNow() => MarkDestroyed();

    /// <summary>Marks the object as gone and lets it release what it holds.</summary>
    internal void MarkDestroyed()
    {
        if (!IsAlive)
        {
            return;
        }

        IsAlive = false;
        Release();
        if (belongings is not null)
        {
            DisposeBelongings();
        }
    }

    /// <summary>Frees what the garbage collector doesn't know, such as memory of the graphics card.</summary>
    protected virtual void Release()
    {
    }

    /// <summary>Whoever listens to the end of an object may fail, without keeping the others from hearing of it.</summary>
    private void DisposeBelongings()
    {
        foreach (var belonging in belongings!)
        {
            try
            {
                belongings.Remove(belonging);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, this);
            }
        }

        belongings.Dispose();
    }

    private static bool IsNone([NotNullWhen(false)] EngineObject? value) => value is null || !value.IsAlive;
}

public static class EngineObjectExtensions
{
    /// <summary>The object itself while it lives, otherwise null, so that <c>?.</c> and <c>??</c> respect destruction.</summary>
    public static T? Alive<T>(this T? value)
        where T : EngineObject => value is { IsAlive: true } ? value : null;
}
