namespace Solvane.Quorin.Core.Enums;

/// <summary>Values through which a button switches, one after the other.</summary>
internal readonly struct Cycle<T>(params T[] values)
    where T : struct, Enum
{
    /// <summary>The value that follows; the first one after any that isn't part of the cycle.</summary>
    public T After(T value) => values[(Array.IndexOf(values, value) + 1) % values.Length];
}
