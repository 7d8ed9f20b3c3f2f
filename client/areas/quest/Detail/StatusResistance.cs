using Solvane.Quorin.Data.Skill;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Quest.Scripts.Detail;

/// <summary>A kind of status effect, by its icon and name, and how well it works on a boss.</summary>
public sealed class StatusResistance(int categoryId, SupportSkillEffectiveParameter parameter = SupportSkillEffectiveParameter.None)
{
    public LazyObservable<Sprite?> StatusIcon { get; } = QuestSprites.Lazily(QuestDetail.GetStatusEffectIcon(categoryId));

    public string StatusName => StatusEffectCategoryMasterCache.ByCategoryId.GetValueOrDefault(categoryId)?.Name ?? "";

    /// <summary>What its mildest form does.</summary>
    public string Description => StatusEffectMasterCache.ByCategoryId[categoryId].FirstOrDefault()?.Description ?? "";

    public SupportSkillEffectiveParameter Parameter => parameter;

    public string ParameterMarkText => QuestDetail.GetResistanceParameterText(parameter);

    /// <summary>The ailments that can be resisted, in the order of all lists.</summary>
    public static IEnumerable<int> Diseases => Targets(StatusEffectFlags.Ailment, DeckDiseaseStatusEffectCategoryIdExtensions.Priority);

    public static IEnumerable<int> Debuffs => Targets(StatusEffectFlags.StatusDebuff, StatusDebuffStatusEffectCategoryIdExtensions.Priority);

    private static IEnumerable<int> Targets(StatusEffectFlags kind, IReadOnlyDictionary<int, int> priority) =>
        from category in StatusEffectCategoryMasterCache.ResistTargets
        where category.StatusEffectFlags.HasFlag(kind)
        orderby priority.GetValueOrDefault(category.StatusEffectCategoryId, int.MaxValue)
        select category.StatusEffectCategoryId;
}
