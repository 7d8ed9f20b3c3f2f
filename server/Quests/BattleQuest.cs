using Solvane.Share.Logics;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The rows of all tables that make one quest that is fought.</summary>
internal sealed class BattleQuest(QuestEntry entry, BattleQuestMasterRawResponse terms, InitialMasterDataResponse master)
{
    public const int Places = 4;

    public QuestKey Key => entry.Key;

    public QuestEntry Entry => entry;

    public BattleQuestMasterRawResponse Terms => terms;

    public QuestGroupMasterResponse Group => field ??= master.QuestGroupMasterResponses.First(group => group.QuestGroupId == entry.GroupId);

    public QuestBattleBgmSetMasterResponse Music => field ??= master.QuestBattleBgmSetMasterResponses.First(set => set.QuestBattleBgmSetId == terms.QuestBattleBgmSetId);

    public QuestWaveMasterResponse[] Waves => field ??= [.. master.QuestWaveMasterResponses.Where(row => Is(row.QuestId, row.Difficulty)).OrderBy(static row => row.WaveId)];

    public QuestWaveEnemyMasterResponse[] Enemies => field ??= [.. master.QuestWaveEnemyMasterResponses.Where(row => Is(row.QuestId, row.Difficulty))];

    public QuestStageDropItemResponse[] Drops => field ??= master.QuestStageDropMasterResponses.First(row => Is(row.QuestId, row.Difficulty)).Items;

    public QuestCpuPlayerMasterResponse[] Mercenaries => field ??= [.. master.QuestCpuPlayerMasterResponses.Where(row => row.CpuPlayerSetId == terms.CpuPlayerSetId)];

    /// <summary>Sets of tickets, any one of which pays for an entry.</summary>
    public Reward[][] Tickets => field ??=
    [
        .. master.QuestRequireItemMasterResponses.Where(row => Is(row.QuestId, row.Difficulty))
            .GroupBy(static row => row.TicketGroup, static row => new Reward(ObjectCategory.QuestTicket, row.TicketId, row.Num), static (_, tickets) => tickets.ToArray()),
    ];

    public bool HasUnlimitedContinues => terms.MaxContinueCount < 0;

    private QuestRoleLimitationMasterResponse Roles => field ??= master.QuestRoleLimitationMasterResponses.First(row => row.RoleLimitationId == terms.RoleLimitationId);

    public bool Has(BattleQuestFlags flag) => (terms.BattleQuestFlags & flag) != 0;

    /// <summary>Whether others can come into its running battles by a way.</summary>
    public bool IsListed(QuestStartType way) => Has(BattleQuestFlags.CanDelayedJoin) && way switch
    {
        QuestStartType.FromFriendJoining => !Has(BattleQuestFlags.CannotFriendMatching),
        QuestStartType.FromRandomMatching => Has(BattleQuestFlags.CanRecommendedMatching),
        _ => true,
    };

    /// <summary>The chest that a client has shown falling for one of the quest's drops. All other rewards are golden.</summary>
    public QuestBattleRewardBoxType BoxOf(Reward reward) => Array.Find(Drops, drop => Reward.Of(drop.SolvaneObject) == reward) is { } drop
        ? RewardBoxes.Of(reward.Category, drop.Rank)
        : QuestBattleRewardBoxType.GoldChest;

    /// <param name="place">From 0.</param>
    /// <param name="role">Of who would stand there.</param>
    public bool Allows(int place, RoleType role) =>
        (place switch { 0 => Roles.Slot1, 1 => Roles.Slot2, 2 => Roles.Slot3, 3 => Roles.Slot4, _ => null }) is { } slot && role switch
        {
            RoleType.Fighter => slot.Fighter,
            RoleType.Sorcerer => slot.Sorcerer,
            RoleType.Hunter => slot.Hunter,
            RoleType.Healer => slot.Healer,
            _ => false,
        };

    /// <summary>Draws from the quest's drops. Each rank comes a third as often as the one below.</summary>
    public Reward[] Roll(Random random, int count) => Drops.Length == 0 || Has(BattleQuestFlags.NoDropsAndBonuses)
        ? []
        : [.. Enumerable.Range(0, count).Select(_ => Reward.Of(random.Pick(Drops, static item => item.Rank switch { <= 100 => 27, <= 200 => 9, <= 300 => 3, _ => 1 }).SolvaneObject))];

    private bool Is(int questId, QuestDifficulty difficulty) => new QuestKey(questId, difficulty) == Key;
}
