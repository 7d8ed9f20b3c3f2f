/*
 * Moves a player's clear count for a quest forward and hands out the reward steps that count
 * reaches. Hear runs on each clear: it looks up the one-time and the looping list now in force,
 * advances one of them, and Award puts the matching prizes on the clear itself. The counts live in
 * the player's ClearCounts section, keyed by reward id, and both Fill methods report them from
 * there, so login and battle result show the same state.
 */
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>What clearing a quest many times brings: first the list that is given once, and after it the list that starts over at its end.</summary>
internal sealed class ClearCountRewards(GameTables tables, Calendar calendar) : IHears<QuestCleared>, IFills<InitialUserDataResponse>, IFills<BattleResultResponse>
{
    public void Hear(QuestCleared cleared)
    {
        var (counts, quest, now) = (cleared.Player.Section<ClearCounts>(), cleared.Quest.Key, calendar.Now);
        // Of several lists that have begun, the one that began last counts. Counts are kept by
        // list id, so a newer list starts from zero.
        var once = tables.Master.QuestClearOnetimeRewardMasterResponses
            .Where(row => new QuestKey(row.QuestId, row.Difficulty) == quest && row.FromDateTime < now)
            .MaxBy(static row => row.FromDateTime);
        var loop = tables.Master.QuestClearLoopRewardMasterResponses
            .Where(row => new QuestKey(row.QuestId, row.Difficulty) == quest && row.FromDateTime <= now && now <= row.ToDateTime)
            .MaxBy(static row => row.FromDateTime);
        // With a list of length 10, a stored 9 awards step 10 and stores 10. The next clear finds
        // 10 < 10 false and falls through to the loop, so one clear never advances both.
        if (once is not null && counts.Onetime.GetValueOrDefault(once.QuestClearOnetimeRewardId) is var clears && clears < LengthOf(once.QuestClearRewardItemId))
        {
            counts.Onetime[once.QuestClearOnetimeRewardId] = Award(cleared, once.QuestClearRewardItemId, clears + 1);
        }
        else if (loop is not null)
        {
            var reached = Award(cleared, loop.QuestClearRewardItemId, counts.Loop.GetValueOrDefault(loop.QuestClearLoopRewardId) + 1);
            // The remainder starts the list over: at length 5, a stored 4 reaches 5, pays step 5
            // and stores 0, so the next clear pays step 1.
            counts.Loop[loop.QuestClearLoopRewardId] = reached % LengthOf(loop.QuestClearRewardItemId);
        }
    }

    public void Fill(Player player, InitialUserDataResponse record) =>
        (record.UserQuestClearOnetimeRewardStatusResponses, record.UserQuestClearLoopRewardStatusResponses) = (OnetimeOf(player), LoopOf(player));

    public void Fill(Player player, BattleResultResponse record) =>
        (record.UserQuestClearOnetimeRewardStatusResponses, record.UserQuestClearLoopRewardStatusResponses) = (OnetimeOf(player), LoopOf(player));

    private static UserQuestClearLoopRewardStatusResponse[] LoopOf(Player player) =>
        [.. player.Section<ClearCounts>().Loop.Select(static count => new UserQuestClearLoopRewardStatusResponse { QuestClearLoopRewardId = count.Key, ClearNum = count.Value })];

    /// <summary>
    /// The join leaves out counts whose list the tables no longer have, since their length could
    /// not be told.
    /// </summary>
    private UserQuestClearOnetimeRewardStatusResponse[] OnetimeOf(Player player) =>
    [
        .. from count in player.Section<ClearCounts>().Onetime
           join row in tables.Master.QuestClearOnetimeRewardMasterResponses on count.Key equals row.QuestClearOnetimeRewardId
           select new UserQuestClearOnetimeRewardStatusResponse
           {
               QuestClearOnetimeRewardId = count.Key,
               ClearNum = count.Value,
               IsAllCleared = count.Value >= LengthOf(row.QuestClearRewardItemId),
           },
    ];

    private IEnumerable<QuestClearRewardItemMasterResponse> StepsOf(int listId) =>
        tables.Master.QuestClearRewardItemMasterResponses.Where(step => step.QuestClearRewardItemId == listId);

    /// <summary>
    /// The highest step number, not the number of steps, as a list may skip clears that bring
    /// nothing. A list without steps makes Max throw.
    /// </summary>
    private int LengthOf(int listId) => StepsOf(listId).Max(static step => step.ClearNum);

    private int Award(QuestCleared cleared, int listId, int clears)
    {
        cleared.Prizes.AddRange(
            from step in StepsOf(listId)
            where step.ClearNum == clears
            select new Prize(new(step.ObjectCategory, step.ObjectId, step.ObjectNum), QuestBattleRewardCategory.QuestClearReward));
        return clears;
    }

    /// <summary>By the ids of the rewards.</summary>
    private sealed class ClearCounts
    {
        public Dictionary<int, int> Onetime { get; set; } = [];

        public Dictionary<int, int> Loop { get; set; } = [];
    }
}
