namespace Solvane.Quorin.Features.Reactive;

/// <summary>How many changes a <see cref="LazyCopyReadOnlyReactiveCollection{T}"/> takes over in a frame. None means no limit.</summary>
public sealed class CollectionCopyOptions
{
    /// <summary>Changes of any kind in the frame in which the copy is made.</summary>
    public int? InitialOperations { get; set; } = 30;

    public int? TotalOperationsPerFrame { get; set; }

    public int? AddOperationsPerFrame { get; set; } = 10;

    public int? MoveOperationsPerFrame { get; set; }

    public int? RemoveOperationsPerFrame { get; set; }

    public int? ReplaceOperationsPerFrame { get; set; } = 10;

    public int? ResetOperationsPerFrame { get; set; } = 1;
}
