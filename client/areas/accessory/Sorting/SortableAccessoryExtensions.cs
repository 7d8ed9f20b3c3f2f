/*
 * Sorts accessories for different lists through one small interface. Each public order first
 * splits the items into groups, then lets Finish sort within them by the chosen type and the book
 * id. Finish answers null for a type it doesn't know, and the caller then returns its source as it
 * came.
 */
namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>What sorting and filtering need to know of an accessory in a list.</summary>
public interface ISortableAccessory
{
    AccessoryMaster Master { get; }

    bool IsFiltered { get; }

    bool IsRemoveButton { get; }

    /// <summary>In the deck being edited.</summary>
    bool IsEquipedInDeck { get; }

    DateTime GetDateTime { get; }

    /// <summary>
    /// Null while unlocked. Only whether there is a value matters here, not the time.
    /// </summary>
    DateTime? LockedDateTime { get; }

    int Luck { get; }
}

/// <summary>The orders of the lists of accessories. What is greyed comes last in each; without a sort type they leave the order alone.</summary>
public static class SortableAccessoryExtensions
{
    /// <summary>
    /// False sorts before true, which puts the greyed items last.
    /// </summary>
    public static IEnumerable<T> GetSorted<T>(this IEnumerable<T> sources, AccessorySortType sortType)
        where T : ISortableAccessory => Finish(sources.OrderBy(static item => item.IsFiltered), sortType) ?? sources;

    /// <summary>
    /// Tuples compare from left to right: unlocked (false, false) comes first, then locked (false,
    /// true), then whatever is greyed.
    /// </summary>
    public static IEnumerable<T> GetSortedWithLock<T>(this IEnumerable<T> sources, AccessorySortType sortType)
        where T : ISortableAccessory =>
        Finish(sources.OrderBy(static item => (item.IsFiltered, item.LockedDateTime.HasValue)), sortType) ?? sources;

    public static IEnumerable<T> GetSortedWithFashionable<T>(this IEnumerable<T> sources, AccessorySortType sortType)
        where T : ISortableAccessory =>
        Finish(sources.OrderBy(static item => (item.IsFiltered, item.Master.IsFashionable)), sortType) ?? sources;

    /// <summary>
    /// The negated parts come first when true, so the remove button leads the list, and accessories
    /// in the deck lead their group. Quality and date are added after Finish and so only decide
    /// between items with the same book id.
    /// </summary>
    public static IEnumerable<T> GetSortedForDeckSelect<T>(this IEnumerable<T> sources, AccessorySortType sortType)
        where T : ISortableAccessory =>
        Finish(sources.OrderBy(static item => (!item.IsRemoveButton, item.IsFiltered, item.Master.IsFashionable, !item.IsEquipedInDeck)), sortType)
            ?.ThenByDescending(static item => (item.Master.Quality, item.GetDateTime)) ?? sources;

    /// <summary>Whether the filter hides it.</summary>
    public static bool IsViewLockFilter(this ISortableAccessory accessory, bool lockOnly) => lockOnly && accessory.LockedDateTime is null;

    /// <summary>
    /// Only adds keys behind the groups, so no item leaves its group. Of two with equal rank and
    /// book ids 12 and 7, 7 comes first.
    /// </summary>
    private static IOrderedEnumerable<T>? Finish<T>(IOrderedEnumerable<T> groups, AccessorySortType sortType)
        where T : ISortableAccessory => (sortType switch
        {
            AccessorySortType.Rarity => groups.ThenByDescending(static item => item.Master.Rank),
            AccessorySortType.Quality => groups.ThenByDescending(static item => item.Master.Quality),
            AccessorySortType.Luck => groups.ThenByDescending(static item => item.Luck),
            AccessorySortType.AcquiredOrder => groups.ThenByDescending(static item => item.GetDateTime),
            _ => null,
        })?.ThenBy(static item => item.Master.BookId);
}
