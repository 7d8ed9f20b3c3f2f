using Solvane.Share.Responses.Mission;

namespace Solvane.Server;

/// <summary>The missions of the day and of the week. Each pays into the gift box the moment it is done.</summary>
internal sealed class LimitedMissions(MissionTables tables, Deeds deeds, GiftBoxes gifts, CharacterRecords characters, Calendar calendar) : IHears<DeedDone>
{
    public void Hear(DeedDone happening)
    {
        var player = happening.Player;
        foreach (var row in tables.LimitedMission.Where(row => row.Deed == happening.Deed && !player.IsResident && !IsPaid(player, row) && CountOf(player, row) == row.Target))
        {
            player.Missions.LimitedPaid[row.Id] = BeginningOf(row);
            gifts.Send(player, $"完成「{row.Name}」的報酬", row.Reward);
            deeds.Report(player, IsDaily(row) ? Deed.AchieveDailyMission : Deed.AchieveWeeklyMission);
        }
    }

    public LimitedMissionResponse[] Of(Player player) =>
    [
        .. tables.LimitedMission.Where(row => IsPaid(player, row) || CanBeDone(player, row)).Select(row => new LimitedMissionResponse
        {
            LimitedMissionType = row.Type,
            FromDate = BeginningOf(row).ToDateTime(default),
            ToDate = BeginningOf(row).AddDays(IsDaily(row) ? 1 : 7).ToDateTime(default),
            MissionGroupId = row.Id,
            GroupDispOrder = row.Id,
            GroupName = row.Name,
            MissionOrder = 1,
            MissionId = row.Id,
            MissionConditionDesc = row.Desc,
            DisplayProgress = true,
            CurrentAccumulationValue = CountOf(player, row),
            AchievementAccumulationValue = row.Target,
            ConductingWire = row.Wire,
            MissionReward = row.Reward.ToRecord(),
            Status = IsPaid(player, row) ? MissionStatus.Opened : MissionStatus.NotAchieved,
            Visited = IsPaid(player, row) || player.Missions.LimitedSeen >= BeginningOf(row),
            IsImportant = row.IsImportant,
        }),
    ];

    /// <summary>Nobody can grow beyond the highest level.</summary>
    private bool CanBeDone(Player player, LimitedMissionRow row) => row.Deed != Deed.GrowCharacter
        || player.Characters.Exists(character => characters.IsKnown(character) && character.Exp < characters.MaxExpOf(character));

    private static bool IsDaily(LimitedMissionRow row) => row.Type == LimitedMissionType.Daily;

    private DateOnly BeginningOf(LimitedMissionRow row) => IsDaily(row) ? calendar.Today : calendar.Monday;

    private bool IsPaid(Player player, LimitedMissionRow row) => player.Missions.LimitedPaid.GetValueOrDefault(row.Id) >= BeginningOf(row);

    private long CountOf(Player player, LimitedMissionRow row) => Math.Min(row.Target, deeds.Count(player, row.Deed, IsDaily(row) ? DeedSpan.Today : DeedSpan.ThisWeek));
}
