using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server;

/// <summary>The three reels that reveal an accessory's extra skills. Each skill stands on its reel as often as the others, which is how likely it was.</summary>
internal sealed class Reels(GameTables game, AccessoryTables tables)
{
    private const int Cells = 10;

    private readonly Dictionary<int, SupportSkillTypeMasterResponse> types = game.Master.SupportSkillTypeMasterResponse.ToDictionary(static type => type.SupportSkillTypeId);

    /// <summary>The reels as they would read at some quality, stopping at these skills. A slot that the accessory lacks has an empty reel.</summary>
    public List<AccessoryEffectReelElementResponse[]> Of(RecipeRow recipe, AccessoryQuality quality, int[] extras) =>
    [
        .. Enumerable.Range(0, AccessoryTables.MostExtraSlots).Select(slot => Reel(tables.KindOf(recipe, quality).ExtraSlots.ElementAtOrDefault(slot), extras.ElementAtOrDefault(slot))),
    ];

    private AccessoryEffectReelElementResponse[] Reel(AccessorySupportSkillResponse[]? skills, int number) =>
        [.. Enumerable.Range(0, Cells).Select(cell => Cell(skills?[cell % skills.Length].Master, isSelected: cell == Math.Max(number - 1, 0)))];

    private AccessoryEffectReelElementResponse Cell(SupportSkillMasterResponse? skill, bool isSelected) => new()
    {
        SupportSkillId = skill?.SupportSkillId ?? 0,
        EffectName = skill is null ? "" : types[skill.SupportSkillType].ShortName,
        EffectRate = skill is null ? "" : SupportSkillExtensions.FormatRate(types[skill.SupportSkillType].RateType, skill.Rate),
        IsSelected = isSelected,
    };
}
