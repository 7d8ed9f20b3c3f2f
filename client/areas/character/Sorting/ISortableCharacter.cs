/*
 * Defines the values by which characters are compared, and sorts and filters sequences of them.
 * Both public sorts go through Sort and differ only in the key that settles the last ties. The
 * filter tests compare bit flags and are what CharacterSortSetting builds on.
 */
namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>What lists of characters are ordered and filtered by.</summary>
public interface ISortableCharacter
{
    int CharacterId { get; }

    CharacterRoleTypes RoleTypes { get; }

    /// <summary>That of the command skill.</summary>
    Elements Elements { get; }

    CharacterRank Rank { get; }

    int Level { get; }

    /// <summary>
    /// A float, unlike Level, so skill levels can differ by a fraction and still sort apart.
    /// </summary>
    float SkillLevel { get; }

    int TotalPower { get; }

    int Hp { get; }

    int Attack { get; }

    int Recovery { get; }

    int Dexterity { get; }

    DateTime GotLatest { get; }

    CommandSkillCategory SkillCategory { get; }

    int SkillWait { get; }

    int SkillCost { get; }

    /// <summary>The number of a <see cref="CharacterThumbnailShadowType"/>.</summary>
    int ShadowType { get; }

    /// <summary>
    /// The last tie breaker in GetSortedByBook, where GetSorted uses CharacterId.
    /// </summary>
    int BookId { get; }

    /// <summary>
    /// Types that don't implement this count as unable to evolve. It matters only for the Evolution
    /// order.
    /// </summary>
    bool CanEvolution => false;
}

public static class SortableCharacterExtensions
{
    /// <summary>Equals are ordered by rank, then by id.</summary>
    public static IEnumerable<T> GetSorted<T>(this IEnumerable<T> source, CharacterSortType key)
        where T : ISortableCharacter => Sort(source, key, static item => item.CharacterId);

    /// <summary>Equals are ordered by rank, then by their number in the book.</summary>
    public static IEnumerable<T> GetSortedByBook<T>(this IEnumerable<T> source, CharacterSortType key)
        where T : ISortableCharacter => Sort(source, key, static item => item.BookId);

    /// <summary>
    /// One shared bit is enough, so an item with two roles passes when either is chosen. Null, an
    /// item without roles and an empty filter all give false.
    /// </summary>
    public static bool IsViewRole(this ISortableCharacter? source, CharacterRoleTypes viewRoles) => source is not null && (source.RoleTypes & viewRoles) != 0;

    public static bool IsViewElement(this ISortableCharacter? source, Elements viewElements) => source is not null && (source.Elements & viewElements) != 0;

    private static IEnumerable<T> Sort<T>(IEnumerable<T> source, CharacterSortType key, Func<T, int> lastKey)
        where T : ISortableCharacter
    {
        // This isn't an iterator method, so null throws at the call. The sorting itself is
        // deferred by LINQ until the result is enumerated.
        if (source is null)
        {
            throw new ArgumentNullException(null, "source is null");
        }

        // Values run from high to low, except SkillCategory and Evolution, which ascend. For
        // Evolution the tuple compares ShadowType first; CanEvolution is negated because false
        // sorts before true, which puts those who can evolve ahead among equal shadow types.
        var ordered = key switch
        {
            CharacterSortType.None or CharacterSortType.Rarerity => source.OrderByDescending(static item => item.Rank),
            CharacterSortType.GotLatest => source.OrderByDescending(static item => item.GotLatest),
            CharacterSortType.Level => source.OrderByDescending(static item => item.Level),
            CharacterSortType.TotalPower => source.OrderByDescending(static item => item.TotalPower),
            CharacterSortType.HP => source.OrderByDescending(static item => item.Hp),
            CharacterSortType.Attack => source.OrderByDescending(static item => item.Attack),
            CharacterSortType.Dexterity => source.OrderByDescending(static item => item.Dexterity),
            CharacterSortType.Heal => source.OrderByDescending(static item => item.Recovery),
            CharacterSortType.SkillLevel => source.OrderByDescending(static item => item.SkillLevel),
            CharacterSortType.SkillCategory => source.OrderBy(static item => item.SkillCategory),
            CharacterSortType.SkillWait => source.OrderByDescending(static item => item.SkillWait),
            CharacterSortType.SkillCost => source.OrderByDescending(static item => item.SkillCost),
            CharacterSortType.Evolution => source.OrderBy(static item => (item.ShadowType, !item.CanEvolution)),
            _ => null,
        };
        // Two items of equal Level and Rank with ids 7 and 3 come out as 3, 7, so the result
        // doesn't hang on the source's order. A key without an arm above leaves ordered null, and
        // the source is returned as it came.
        return ordered?.ThenByDescending(static item => item.Rank).ThenBy(lastKey) ?? source;
    }
}
