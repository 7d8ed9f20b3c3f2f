/*
 * Holds the tables for characters, ranks, command skills and grow materials, with level caps
 * worked out from the rank rows. Character and skill rows are wrapped in CharacterMaster and
 * CommandSkillMaster by the tables' selectors, while ranks and materials are served as they came.
 * Characters can be found by their own id, by group and evolution stage, or by group alone.
 * CharacterMaster reads its caps from CharacterRankMasterCache, so the rank table is needed as
 * soon as a cap is asked for.
 */
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Data.Character;

using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>Every character at every stage of its evolution.</summary>
public static class CharacterMasterCache
{
    internal static readonly MasterTable<int, CharacterMaster> Table =
        new(nameof(CharacterMasterCache), data => data.CharacterMasterResponse.Select(row => new CharacterMaster(row)), character => character.CharacterId);

    /// <summary>
    /// Served as a unique index, so a group should have one character per stage.
    /// </summary>
    private static readonly TableIndex<(int, int), CharacterMaster> byStage = Table.By(character => (character.CharacterGroupId, character.EvolutionCount));
    /// <summary>
    /// Chained onto byStage, so the order of these fields matters: static fields are initialised
    /// from top to bottom.
    /// </summary>
    private static readonly TableIndex<int, CharacterMaster> byGroup = byStage.By(character => character.CharacterGroupId);
    /// <summary>
    /// Each group once, in ascending order: characters of groups 3, 1 and 3 give 1, 3.
    /// </summary>
    private static readonly TableDigest<int[]> groupIds = Table.Digest(characters => characters.Select(character => character.CharacterGroupId).Distinct().Order().ToArray());

    public static IReadOnlyList<CharacterMaster> All => Table.All;

    public static IReadOnlyDictionary<int, CharacterMaster> ByCharacterId => Table.Unique;

    public static int[] CharacterGroupIds => groupIds.Value;

    public static IReadOnlyDictionary<(int CharacterGroupId, int EvolutionCount), CharacterMaster> ByCharacterGroupIdAndEvolutionCount => byStage.Unique;

    /// <summary>Stage after stage.</summary>
    public static ILookup<int, CharacterMaster> ByCharacterGroupId => byGroup.Groups;
}

/// <summary>How far the characters of a rank can grow.</summary>
public static class CharacterRankMasterCache
{
    internal static readonly MasterTable<CharacterRank, CharacterRankMasterResponse> Table =
        new(nameof(CharacterRankMasterCache), data => data.CharacterRankMasterResponse, rank => rank.Rank);

    public static IReadOnlyList<CharacterRankMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<CharacterRank, CharacterRankMasterResponse> ByRank => Table.Unique;

    /// <summary>
    /// With a MaxLevel of 50 and a BreakGrowLevel of 5, two evolutions give 50 + 2 * 5 = 60.
    /// CharacterMaster.CurrentMaxLevel repeats the formula for its own stage, so change both
    /// together.
    /// </summary>
    public static int GetMaxLevel(CharacterRank rank, int evolutionCount) => ByRank[rank].MaxLevel + (evolutionCount * ByRank[rank].BreakGrowLevel);

    /// <summary>
    /// In ten-thousandths; CharacterMaster.MaxSkillLevel divides by 10000.
    /// </summary>
    public static int GetMaxRawSkillLevel(CharacterRank rank) => ByRank[rank].MaxRawSkillLevel;
}

public static class CommandSkillMasterCache
{
    internal static readonly MasterTable<int, CommandSkillMaster> Table =
        new(nameof(CommandSkillMasterCache), data => data.CommandSkillMasterResponse.Select(row => new CommandSkillMaster(row)), skill => skill.CommandSkillId);

    public static IReadOnlyList<CommandSkillMaster> All => Table.All;

    public static IReadOnlyDictionary<int, CommandSkillMaster> ByCommandSkillId => Table.Unique;
}

public static class GrowMaterialMasterCache
{
    internal static readonly MasterTable<int, GrowMaterialMasterResponse> Table =
        new(nameof(GrowMaterialMasterCache), data => data.GrowMaterialMasterResponses, material => material.MaterialId);

    public static IReadOnlyList<GrowMaterialMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, GrowMaterialMasterResponse> ByMaterialId => Table.Unique;
}
