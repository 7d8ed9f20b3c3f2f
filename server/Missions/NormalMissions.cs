using Solvane.Share.Responses.Mission;

namespace Solvane.Server;

/// <summary>Groups of missions that are done step by step, and open each other.</summary>
internal sealed class NormalMissions(MissionTables tables, Deeds deeds, Possessions possessions)
{
    private const int ScheduleId = 1;

    public NormalMissionResponse[] Current(Player player) =>
        [.. tables.NormalMission.Where(row => !player.Missions.Paid.Contains(row.Id) && (row.AfterId == 0 || player.Missions.Paid.Contains(row.AfterId))).Select(row => Of(player, row))];

    public NormalMissionResponse[] Opened(Player player) => [.. tables.NormalMission.Where(row => player.Missions.Paid.Contains(row.Id)).Select(row => Of(player, row))];

    public NormalMissionRewardResultResponse Pay(Player player, int scheduleId, int groupId, int order)
    {
        var before = Current(player);
        var mission = Array.Find(before, mission => (mission.MissionScheduleId, mission.MissionGroupId, mission.MissionOrder) == (scheduleId, groupId, order));
        if (mission is not { Status: MissionStatus.Achieved })
        {
            throw Refusal.Because("這個任務還沒完成，或是報酬已經領過了。");
        }

        player.Missions.Paid.Add(mission.MissionId);
        var receipt = possessions.Give(player, mission.MissionReward);
        return new()
        {
            SolvaneUserData = possessions.Of(player),
            OpenedObjects = receipt.Objects,
            CharacterGetResults = [.. receipt.Characters],
            ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds],
            MaxHasNumOverCount = receipt.Overflow.Count,
            NewNormalMissionResponses = [.. Current(player).ExceptBy(before.Select(static old => old.MissionId), static next => next.MissionId)],
            IsLastMissionOrder = !tables.NormalMission.Any(row => row.Group == groupId && row.Step > order),
        };
    }

    private NormalMissionResponse Of(Player player, NormalMissionRow row)
    {
        var (log, count) = (player.Missions, Math.Min(row.Target, deeds.Count(player, row.Deed)));
        var (isPaid, isDone) = (log.Paid.Contains(row.Id), count == row.Target);
        return new()
        {
            MissionScheduleId = ScheduleId,
            MissionGroupId = row.Group,
            GroupDispOrder = row.Group,
            GroupName = row.Name,
            MissionOrder = row.Step,
            MissionId = row.Id,
            MissionConditionDesc = row.Desc,
            DisplayProgress = true,
            CurrentAccumulationValue = count,
            AchievementAccumulationValue = row.Target,
            ConductingWire = row.Wire,
            MissionReward = row.Reward.ToRecord(),
            Notified = isDone || row.Step > 1 || row.AfterId == 0 || log.Announced.Contains(row.Id),
            Visited = isPaid || log.Seen.Contains(row.Id),
            Status = isPaid ? MissionStatus.Opened : isDone ? MissionStatus.Achieved : MissionStatus.NotAchieved,
        };
    }
}
