/*
 * Holds the tables that surround a quest: common data, advice, waves, enemies, computer players,
 * tickets, roles, drops, missions and music. Each class pairs a MasterTable with the views that
 * suit its key: Unique where one row is expected per key, Groups where rows share it, and a
 * TableIndex where callers know only the first parts of the key. The tables mostly stand alone,
 * but the raw battle and reference rows are also the source of the richer objects in
 * QuestMasterCache.
 */
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>What quests of every kind have in common: name, group, first reward.</summary>
public static class RawQuestMasterCache
{
    /// <summary>
    /// The id alone does not name a quest: the same QuestId at two difficulties makes two rows, so
    /// the difficulty belongs in the key.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty), QuestMasterResponse> Table =
        new(nameof(RawQuestMasterCache), data => data.QuestMasterRawResponse, quest => (quest.QuestId, quest.Difficulty));

    public static IReadOnlyList<QuestMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), QuestMasterResponse> ByQuestIdAndDifficulty => Table.Unique;
}

/// <summary>Advice and warnings for quests that have any.</summary>
public static class QuestDetailMasterCache
{
    internal static readonly MasterTable<(int, QuestDifficulty), QuestDetailMasterResponse> Table =
        new(nameof(QuestDetailMasterCache), data => data.QuestDetailMasterResponses, detail => (detail.QuestId, detail.Difficulty));

    /// <summary>
    /// Quests without advice have no entry, so use TryGetValue or GetValueOrDefault; the indexer of
    /// a dictionary throws on a missing key.
    /// </summary>
    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), QuestDetailMasterResponse> ByQuestIdAndDifficulty => Table.Unique;
}

public static class QuestWaveMasterCache
{
    /// <summary>
    /// The key names the quest, not the wave, so the waves of a quest share it and are read through
    /// Groups.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty), QuestWaveMasterResponse> Table =
        new(nameof(QuestWaveMasterCache), data => data.QuestWaveMasterResponses, wave => (wave.QuestId, wave.Difficulty));

    public static IReadOnlyList<QuestWaveMasterResponse> All => Table.All;

    public static ILookup<(int QuestId, QuestDifficulty Difficulty), QuestWaveMasterResponse> ByQuestIdAndDifficulty => Table.Groups;
}

public static class QuestWaveEnemyMasterCache
{
    /// <summary>
    /// Even with WaveId the key is not unique, since a wave can have several enemies; hence Groups
    /// and not Unique.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty, int), QuestWaveEnemyMasterResponse> Table =
        new(nameof(QuestWaveEnemyMasterCache), data => data.QuestWaveEnemyMasterResponses, enemy => (enemy.QuestId, enemy.Difficulty, enemy.WaveId));

    /// <summary>
    /// Drops WaveId from the key. A quest with two enemies in wave 1 and one in wave 2 has groups
    /// of two and one in Table, but a single group of three here.
    /// </summary>
    private static readonly TableIndex<(int, QuestDifficulty), QuestWaveEnemyMasterResponse> byQuest = Table.By(enemy => (enemy.QuestId, enemy.Difficulty));

    public static ILookup<(int QuestId, QuestDifficulty Difficulty, int WaveId), QuestWaveEnemyMasterResponse> ByQuestIdAndDifficultyAndWaveId => Table.Groups;

    /// <summary>Wave after wave.</summary>
    public static ILookup<(int QuestId, QuestDifficulty Difficulty), QuestWaveEnemyMasterResponse> ByQuestIdAndDifficulty => byQuest.Groups;
}

public static class EnemySupportSkillMasterCache
{
    /// <summary>
    /// An enemy can have several rows, told apart by their level ranges, so EnemyId alone is a
    /// shared key.
    /// </summary>
    internal static readonly MasterTable<int, EnemySupportSkillMasterResponse> Table =
        new(nameof(EnemySupportSkillMasterCache), data => data.EnemySupportSkillMasterResponses, skill => skill.EnemyId);

    public static ILookup<int, EnemySupportSkillMasterResponse> ByEnemyId => Table.Groups;

    /// <summary>
    /// Both ends of the range count: a skill from level 10 to 20 is returned for 10 and for 20, but
    /// not for 21. Where ranges overlap, the result holds several skills. The filter runs when the
    /// result is enumerated, and again each time that happens.
    /// </summary>
    public static IEnumerable<EnemySupportSkillMasterResponse> ByEnemyIdAndLevel(int enemyId, int level) =>
        ByEnemyId[enemyId].Where(skill => skill.LevelFrom <= level && level <= skill.LevelTo);
}

public static class QuestCpuPlayerMasterCache
{
    /// <summary>
    /// A player is named by its set and its own id together, so the same CpuPlayerId may occur in
    /// different sets.
    /// </summary>
    internal static readonly MasterTable<(int, int), QuestCpuPlayerMasterResponse> Table =
        new(nameof(QuestCpuPlayerMasterCache), data => data.QuestCpuPlayerMasterResponses, player => (player.CpuPlayerSetId, player.CpuPlayerId));

    /// <summary>
    /// Leaves out the player id, so that a caller who knows only the set gets its whole line-up.
    /// </summary>
    private static readonly TableIndex<int, QuestCpuPlayerMasterResponse> bySet = Table.By(player => player.CpuPlayerSetId);

    public static IReadOnlyDictionary<(int CpuPlayerSetId, int CpuPlayerId), QuestCpuPlayerMasterResponse> ByCpuPlayerSetIdAndCpuPlayerId => Table.Unique;

    public static ILookup<int, QuestCpuPlayerMasterResponse> ByCpuPlayerSetId => bySet.Groups;
}

/// <summary>The tickets that quests take.</summary>
public static class QuestRequireItemMasterCache
{
    /// <summary>
    /// TicketId is part of the key because one quest can take more than one kind of ticket.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty, int), QuestRequireItemMasterResponse> Table =
        new(nameof(QuestRequireItemMasterCache), data => data.QuestRequireItemMasterResponses, item => (item.QuestId, item.Difficulty, item.TicketId));

    /// <summary>
    /// Answers what a quest takes when the tickets are not known beforehand.
    /// </summary>
    private static readonly TableIndex<(int, QuestDifficulty), QuestRequireItemMasterResponse> byQuest = Table.By(item => (item.QuestId, item.Difficulty));

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty, int TicketId), QuestRequireItemMasterResponse> ByQuestIdAndDifficultyAndTicketId => Table.Unique;

    public static ILookup<(int QuestId, QuestDifficulty Difficulty), QuestRequireItemMasterResponse> ByQuestIdAndDifficulty => byQuest.Groups;
}

/// <summary>Which roles may stand at the positions of a party.</summary>
public static class QuestRoleLimitationMasterCache
{
    internal static readonly MasterTable<int, QuestRoleLimitationMasterResponse> Table =
        new(nameof(QuestRoleLimitationMasterCache), data => data.QuestRoleLimitationMasterResponses, limitation => limitation.RoleLimitationId);

    public static IReadOnlyDictionary<int, QuestRoleLimitationMasterResponse> ByRoleLimitationId => Table.Unique;
}

/// <summary>The rows of battle quests as the server has them; screens read <see cref="QuestMasterCache"/>.</summary>
public static class BattleQuestMasterCache
{
    /// <summary>
    /// Keeps the rows unwrapped. ReferenceQuestMasterResponse looks here for the battle quest with
    /// its own id and difficulty to take over PowerBoostFlags and EventQuestDifficulty, and uses
    /// None and null when there is no such row.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty), BattleQuestMasterRawResponse> Table =
        new(nameof(BattleQuestMasterCache), data => data.BattleQuestMasterRawResponse, quest => (quest.QuestId, quest.Difficulty));

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), BattleQuestMasterRawResponse> ByQuestIdAndDifficulty => Table.Unique;
}

/// <summary>The rows of reference quests as the server has them; screens read <see cref="QuestMasterCache"/>.</summary>
public static class ReferenceQuestMasterCache
{
    /// <summary>
    /// Reads the same rows as QuestMasterCache.ReferenceTable, which wraps them in
    /// ReferenceQuestMasterResponse.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty), ReferenceQuestMasterRawResponse> Table =
        new(nameof(ReferenceQuestMasterCache), data => data.ReferenceQuestMasterRawResponses, quest => (quest.QuestId, quest.Difficulty));

    public static IReadOnlyList<ReferenceQuestMasterRawResponse> All => Table.All;

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), ReferenceQuestMasterRawResponse> ByQuestIdAndDifficulty => Table.Unique;
}

public static class QuestStageDropMasterCache
{
    /// <summary>
    /// Unlike waves, drops are read through Unique, so one row is expected for a quest at a
    /// difficulty.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty), QuestStageDropMasterResponse> Table =
        new(nameof(QuestStageDropMasterCache), data => data.QuestStageDropMasterResponses, drop => (drop.QuestId, drop.Difficulty));

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), QuestStageDropMasterResponse> ByQuestIdAndDifficulty => Table.Unique;
}

public static class QuestMissionMasterCache
{
    /// <summary>
    /// The last part of the key is the mission's Order.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty, int), QuestMissionMasterResponse> Table =
        new(nameof(QuestMissionMasterCache), data => data.QuestMissionMasterResponses, mission => (mission.QuestId, mission.Difficulty, mission.Order));

    private static readonly TableIndex<(int, QuestDifficulty), QuestMissionMasterResponse> byQuest = Table.By(mission => (mission.QuestId, mission.Difficulty));

    /// <summary>
    /// SlotNo is only a label for the tuple element; the value compared is Order, so that is what
    /// callers must pass.
    /// </summary>
    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty, int SlotNo), QuestMissionMasterResponse> ByQuestIdAndDifficultyAndSlotNo => Table.Unique;

    /// <summary>
    /// Takes the missions of a quest from the shorter key in byQuest, for callers that want them
    /// all and not one slot.
    /// </summary>
    public static ILookup<(int QuestId, QuestDifficulty Difficulty), QuestMissionMasterResponse> ByQuestIdAndDifficulty => byQuest.Groups;
}

public static class QuestTicketMasterCache
{
    internal static readonly MasterTable<int, QuestTicketMasterResponse> Table =
        new(nameof(QuestTicketMasterCache), data => data.QuestTicketMasterResponses, ticket => ticket.TicketId);

    public static IReadOnlyDictionary<int, QuestTicketMasterResponse> ByTicketId => Table.Unique;
}

/// <summary>The music of each part of a quest battle.</summary>
public static class QuestBattleBgmSetMasterCache
{
    internal static readonly MasterTable<int, QuestBattleBgmSetMasterResponse> Table =
        new(nameof(QuestBattleBgmSetMasterCache), data => data.QuestBattleBgmSetMasterResponses, set => set.QuestBattleBgmSetId);

    public static IReadOnlyDictionary<int, QuestBattleBgmSetMasterResponse> ByQuestBattleBgmSetId => Table.Unique;
}
