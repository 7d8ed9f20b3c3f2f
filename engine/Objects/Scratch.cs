namespace Engine;

/// <summary>A list that is borrowed for one piece of work, so that the work allocates nothing.</summary>
internal sealed class Scratch<T> : IDisposable
{
    [ThreadStatic]
    private static Stack<Scratch<T>>? free;

    public List<T> Items { get; } = [];

    public static Scratch<T> Rent() => free is { Count: > 0 } ? free.Pop() : new Scratch<T>();

    public void Dispose()
    {
        Items.Clear();
        (free ??= []).Push(this);
    }
}
