/*
 * Adds a lock filter and a sort type to the filter that lists of accessories share. Filter passes
 * the whole setting on, so that all its criteria can be tested together.
 */
namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How the player wants a list of their accessories filtered and sorted.</summary>
public sealed class AccessorySortSettingResult : AccessoryFilterBase<AccessoryThumbnail>
{
    public bool LockOnly { get; init; }

    public AccessorySortType AccessorySortType { get; init; } = AccessorySortType.Rarity;

    /// <summary>
    /// The base knows nothing of locks, so LockOnly has to be added here to count as filtering.
    /// </summary>
    public override bool IsFiltering => base.IsFiltering || LockOnly;

    public override string SortText => Describe(AccessorySortType.ToTermText(), AccessorySortType is AccessorySortType.None or AccessorySortType.AcquiredOrder);

    public static AccessorySortSettingResult DefaultSetting() => new();

    public override AccessoryThumbnail[] Filter(AccessoryCategory filterCategory) => AccessoryThumbnail.GetWithoutHidden(TargetList, this, filterCategory);
}
