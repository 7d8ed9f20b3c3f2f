namespace Engine;

/// <summary>How a mask number is compared with the one that a pixel holds. The numbers are those that materials store.</summary>
public enum StencilComparison
{
    Never = 1,
    Less = 2,
    Equal = 3,
    LessOrEqual = 4,
    Greater = 5,
    NotEqual = 6,
    GreaterOrEqual = 7,
    Always = 8,
}

/// <summary>What happens to a pixel's mask number when something is drawn there.</summary>
public enum StencilOperation
{
    Keep = 0,
    Zero = 1,
    Replace = 2,
    Increment = 3,
    Decrement = 4,
}

/// <summary>
/// What a mask writes, or what masked things compare with. The default doesn't look at masks.
/// A mask marks only pixels where its picture is opaque enough to be seen.
/// </summary>
public readonly record struct Stencil(
    int Reference,
    StencilComparison Comparison,
    StencilOperation Operation = StencilOperation.Keep,
    byte ReadMask = 255,
    byte WriteMask = 255)
{
    /// <summary>Marks pixels without showing anything.</summary>
    public bool IsHidden { get; init; }

    public bool IsActive => Comparison != 0;

    /// <summary>
    /// The same with the masks around it, which keep to bits of their own. One comparison serves both:
    /// a material that asks for anything but equality is only cut by the masks.
    /// </summary>
    internal Stencil Inside(in Stencil masks)
    {
        if (!IsActive || !masks.IsActive || masks.Operation != StencilOperation.Keep)
        {
            return masks.IsActive ? masks : this;
        }

        var free = (byte)~masks.ReadMask;
        var compared = Comparison == StencilComparison.Equal ? (byte)(ReadMask & free) : (byte)0;
        return masks with
        {
            Reference = masks.Reference | (Reference & free),
            ReadMask = (byte)(masks.ReadMask | compared),
            Operation = Operation,
            WriteMask = (byte)(WriteMask & free),
            IsHidden = IsHidden,
        };
    }
}
