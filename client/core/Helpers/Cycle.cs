namespace Solvane.Quorin.Core.Enums;

/// <summary>Values through which a button switches, one after the other.</summary>
internal readonly struct Cycle<T>(params T[] values)
    where T : struct, Enum
{
    /// <summary>The value that follows; the first one after any that isn't part of the cycle.</summary>
    public T After(T value) => values[(Array.IndexOf(values, value) + 1) % values.Length];

    /// <summary>The value that follows. Fails for any that isn't part of the cycle.</summary>
    /// <param name="name">What the error calls the value.</param>
    public T AfterMember(T value, string name) =>
        values.Contains(value) ? After(value) : throw new NotSupportedException($"サポート対象外の{name}:{value}");
}
