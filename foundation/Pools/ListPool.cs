namespace Talmet.Quorin;

/// <summary>Lists to borrow for one piece of work. They come back empty.</summary>
public static class ListPool<T>
{
    private static readonly ObjectPool<List<T>> Lists = new(null, static list => list.Clear());

    public static List<T> Get() => Lists.Get();

    public static void Release(List<T> toRelease) => Lists.Release(toRelease);
}

public static class ListPool
{
    public static void Release<T>(List<T> toRelease) => ListPool<T>.Release(toRelease);
}
