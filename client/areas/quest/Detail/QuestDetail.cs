using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Data.Skill;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Asset;

namespace Solvane.Quorin.Areas.Quest.Scripts.Detail;

/// <summary>All that the player may want to know of a battle before it.</summary>
public sealed class QuestDetail
{
    public const int PoisonStatusEffectCategoryId = 40070;

    public BattleQuestHeader Header { get; } = new();

    public ReactiveCollection<ISolvaneObject> Drops { get; } = [];

    public Boss Boss { get; } = new();

    public ReactiveCollection<MissionElement> Missions { get; } = [];

    public ReactiveProperty<string> BossDesc { get; } = new("");

    public ReactiveCollection<StatusResistance> DiseaseResistances { get; } = [];

    public ReactiveCollection<StatusResistance> StatusDebuffResistances { get; } = [];

    /// <summary>What the enemies inflict.</summary>
    public ReactiveCollection<StatusResistance> WarningIcons { get; } = [];

    public static string GetResistanceParameterText(SupportSkillEffectiveParameter parameter) => parameter switch
    {
        SupportSkillEffectiveParameter.Effective => Term.Quest.ParameterEffective.GetTerm(),
        SupportSkillEffectiveParameter.Normal => Term.Quest.ParameterNormal.GetTerm(),
        SupportSkillEffectiveParameter.Mitigation => Term.Quest.ParameterMitigation.GetTerm(),
        SupportSkillEffectiveParameter.Half => Term.Quest.ParameterHalf.GetTerm(),
        SupportSkillEffectiveParameter.NotEffective => Term.Quest.ParameterNotEffective.GetTerm(),
        SupportSkillEffectiveParameter.DontAffect => Term.Quest.ParameterDontAffect.GetTerm(),
        _ => "",
    };

    /// <summary>That of the category's first effect, if it has one.</summary>
    public static QuorinAssetSourceResponse? GetStatusEffectIcon(int skillEffectCategoryId) =>
        StatusEffectMasterCache.ByCategoryId[skillEffectCategoryId].MinBy(static effect => effect.StatusEffectId)?.IconAssetId is { } iconId
            ? StatusEffectIconAssetMasterCache.ByIconIdAndNum.GetValueOrDefault((iconId, 0))?.IconAsset
            : null;

    public static IObservable<Unit> ShowResistanceIconDescription() => NavigationService.Current.ShowPopupAsync(new ResistanceIconDescriptionPopupSceneArgs());

    /// <summary>Gives one value when the boss's picture is there.</summary>
    public IObservable<Unit> ResetAsync(IBattleQuestMasterResponse quest, bool isApFree, bool isFromEventQuestList)
    {
        Header.Reset(quest, isApFree, isFromEventQuestList);
        BossDesc.Value = quest.AdviceText ?? "";
        Drops.Refill(quest.DropItems.Select(static drop => SolvaneObjectBase.Create(drop.SolvaneObject)));
        Missions.Refill(QuestMissionMasterCache.ByQuestIdAndDifficulty[(quest.QuestId, quest.Difficulty)].Select(static mission => new MissionElement(mission, null)));
        DiseaseResistances.Refill(Resistances(StatusResistance.Diseases.Where(static id => id != PoisonStatusEffectCategoryId)));
        StatusDebuffResistances.Refill(Resistances(StatusResistance.Debuffs));
        WarningIcons.Refill((quest.WarningStatusCategoryIds ?? []).Select(static id => new StatusResistance(id)));
        return Boss.ResetAsync(quest);

        IEnumerable<StatusResistance> Resistances(IEnumerable<int> categoryIds) => quest.StatusResistances is not { } known ? [] : categoryIds.Select(id =>
            new StatusResistance(id, Array.Find(known, resistance => resistance.StatusEffectCatgoryId == id)?.Parameter ?? SupportSkillEffectiveParameter.Normal));
    }
}
