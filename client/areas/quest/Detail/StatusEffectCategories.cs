/*
 * Decides which status effects quests show as resistances, and in what order. The enum values are
 * category ids and their labels are ranks, which StatusEffectPriorities.Read turns into one
 * Priority dictionary per enum. The extension methods use its keys as a filter, and the comparers
 * use its values for sorting.
 */
using Solvane.Share;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Core.Enums;

/// <summary>Ailments whose resistance quests show. The label is the place in the list.</summary>
public enum DeckDiseaseStatusEffectCategoryId
{
    [Label("2")]
    Confusion = 40010,

    [Label("3")]
    Paralysis = 40020,

    [Label("6")]
    Sleep = 40030,

    [Label("4")]
    Darkness = 40040,

    [Label("5")]
    Curse = 40050,

    [Label("7")]
    Dance = 40060,

    [Label("1")]
    Poison = 40070,
}

/// <summary>Weakenings whose resistance quests show. The label is the place in the list.</summary>
public enum StatusDebuffStatusEffectCategoryId
{
    [Label("1")]
    AttackDown = 20010,

    [Label("2")]
    DexterityRecoveryDown = 20030,

    [Label("3")]
    WaitSpeedDown = 20070,

    [Label("5")]
    ResistanceDiseaseDown = 30051,

    [Label("4")]
    MpHealingSpeedDown = 30090,

    [Label("6")]
    DamagedUpRate = 30120,
}

public static class DeckDiseaseStatusEffectCategoryIdExtensions
{
    /// <summary>
    /// Maps a category id to its rank, for example 40070 (Poison) to 1 and 40010 (Confusion) to 2.
    /// </summary>
    public static readonly IReadOnlyDictionary<int, int> Priority = StatusEffectPriorities.Read<DeckDiseaseStatusEffectCategoryId>();

    public static bool IsDisplayDisease(this QuestEnemyStatusResistanceResponse response) => Priority.ContainsKey(response.StatusEffectCatgoryId);
}

public static class StatusDebuffStatusEffectCategoryIdExtensions
{
    public static readonly IReadOnlyDictionary<int, int> Priority = StatusEffectPriorities.Read<StatusDebuffStatusEffectCategoryId>();

    public static bool IsDisplayStatusDebuff(this QuestEnemyStatusResistanceResponse response) => Priority.ContainsKey(response.StatusEffectCatgoryId);
}

/// <summary>Puts the first in the list last, for lists in descending order.</summary>
public sealed class DeckDiseaseStatusEffectCategoryIdComparer : IComparer<int>
{
    /// <summary>
    /// Compare(40070, 40010) gives 2 - 1 = 1, so Poison counts as greater and leads a descending
    /// list. An id outside the enum throws here, so filter with IsDisplayDisease first.
    /// </summary>
    public int Compare(int x, int y) => DeckDiseaseStatusEffectCategoryIdExtensions.Priority[y] - DeckDiseaseStatusEffectCategoryIdExtensions.Priority[x];
}

/// <inheritdoc cref="DeckDiseaseStatusEffectCategoryIdComparer"/>
public sealed class StatusDebuffStatusEffectCategoryIdComparer : IComparer<int>
{
    public int Compare(int x, int y) => StatusDebuffStatusEffectCategoryIdExtensions.Priority[y] - StatusDebuffStatusEffectCategoryIdExtensions.Priority[x];
}

internal static class StatusEffectPriorities
{
    /// <summary>
    /// Each member needs a label that parses as a whole number. A missing or wordy one would throw
    /// while the Priority field is set up, and so break every use of that class.
    /// </summary>
    public static Dictionary<int, int> Read<T>()
        where T : struct, Enum => Enum.GetValues<T>().ToDictionary(static value => value.AsInt(), static value => int.Parse(value.ToLabelName()));
}
