/*
 * Keeps the set of training battles that a player has won and derives the rest from it: which
 * battles are cleared, which groups are complete and which rewards are due. Settle is the one
 * method that adds to the set. The others read it to build the groups' records and to set the flag
 * on the home record.
 */
using Solvane.Share.Responses.PanelMission;
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Server;

/// <summary>Which training battles a player has won, and what that has brought.</summary>
internal sealed class TrainingHall(TrainingTables tables, Possessions possessions, Deeds deeds) : IFills<HomePanelMissionResponse>
{
    public TrainingBattleGroupResponse[] GroupsFor(Player player) => Array.ConvertAll(tables.TrainingBattleGroup, group => ToRecord(player, group));

    public TrainingBattleGroupResponse? FindGroup(Player player, int groupId) =>
        Array.Find(tables.TrainingBattleGroup, group => group.TrainingBattleGroupId == groupId) is { } group ? ToRecord(player, group) : null;

    public void Fill(Player player, HomePanelMissionResponse record) => record.IsTrainingBattleComplete = Array.TrueForAll(tables.TrainingBattleGroup, group => IsComplete(player, group));

    /// <summary>Stores how a battle has ended. Each reward is paid for the first win only.</summary>
    public TrainingBattleResultResponse Settle(Player player, int trainingBattleId, bool isWon)
    {
        // Single throws if the battle, or below its group, isn't in the tables.
        var battle = tables.TrainingBattle.Single(battle => battle.TrainingBattleId == trainingBattleId);
        var group = tables.TrainingBattleGroup.Single(group => group.TrainingBattleGroupId == battle.TrainingBattleGroupId);
        // Add returns false for a battle that was won before, so a repeated win is no first clear.
        // The && keeps a lost battle out of the set.
        var isFirstClear = isWon && WonBy(player).Add(trainingBattleId);
        // Must follow Add, so that this battle counts: in a group of three with two won, winning
        // the third completes it.
        var isFirstComplete = isFirstClear && IsComplete(player, group);
        if (isWon)
        {
            // Repeated wins are reported too, although they bring no reward.
            deeds.Report(player, Deed.ClearTraining);
        }

        if (isFirstClear)
        {
            possessions.Give(player, [battle.ClearReward, .. isFirstComplete ? (Reward[])[group.CompleteReward] : []]);
        }

        // The possessions are read after Give, so the answer already contains the rewards.
        return new()
        {
            TrainingBattle = battle,
            TrainingBattleGroup = group,
            IsClear = isWon,
            IsFirstClear = isFirstClear,
            IsFirstComplete = isFirstComplete,
            SolvaneUserDataResponse = possessions.Of(player),
        };
    }

    private static HashSet<int> WonBy(Player player) => player.Section<TrainingState>().Won;

    /// <summary>
    /// A group without battles counts as complete, because TrueForAll is true for an empty array.
    /// </summary>
    private bool IsComplete(Player player, TrainingBattleGroupMasterResponse group) =>
        Array.TrueForAll(BattlesOf(group), battle => WonBy(player).Contains(battle.TrainingBattleId));

    private TrainingBattleMasterResponse[] BattlesOf(TrainingBattleGroupMasterResponse group) =>
        Array.FindAll(tables.TrainingBattle, battle => battle.TrainingBattleGroupId == group.TrainingBattleGroupId);

    private TrainingBattleGroupResponse ToRecord(Player player, TrainingBattleGroupMasterResponse group) => new()
    {
        TrainingBattleGroupId = group.TrainingBattleGroupId,
        Master = group,
        TrainingBattleResponses = Array.ConvertAll(BattlesOf(group), battle => new TrainingBattleResponse
        {
            TrainingBattleId = battle.TrainingBattleId,
            Master = battle,
            IsClear = WonBy(player).Contains(battle.TrainingBattleId),
        }),
        IsComplete = IsComplete(player, group),
    };

    private sealed class TrainingState
    {
        public HashSet<int> Won { get; set; } = [];
    }
}
