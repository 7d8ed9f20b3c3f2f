using Solvane.Share.Responses.Mission;

namespace Solvane.Server;

/// <summary>Missions to which the deeds of all members of a union count. They pay the union in points, and with a gift every member who has been here within a week.</summary>
internal sealed class UnionMissions(MissionTables tables, GameTables master, Guilds guilds, Unions unions, UnionRecords records, Players players, Ranks ranks, GiftBoxes gifts, Calendar calendar)
    : IHears<DeedDone>
{
    public void Hear(DeedDone happening)
    {
        foreach (var row in tables.UnionMission.Where(row => row.Deed == happening.Deed && !ranks.IsNewcomer(happening.Player)))
        {
            if (UnionOf(happening.Player) is { } union && CountOf(union, row) < row.Target)
            {
                Advance(unions.Get(union.Id), row, happening.Amount);
            }
        }
    }

    public GuildUnionMissionResponse[] Of(Player player) => UnionOf(player) is not { } union ? [] :
    [
        .. tables.UnionMission.Select(row => new GuildUnionMissionResponse
        {
            GuildUnionMissionId = row.Id,
            TermCategory = row.Term,
            Name = row.Name,
            Desc = row.Desc,
            Point = row.Point,
            CurrentAccumulationValue = CountOf(union, row),
            AchievementAccumulationValue = row.Target,
            Status = CountOf(union, row) < row.Target ? GuildUnionMissionStatus.NotAchieved
                : IsUnpaid(player, row) ? GuildUnionMissionStatus.Achieved
                : GuildUnionMissionStatus.Received,
            Visited = player.Missions.UnionSeen >= BeginningOf(row),
            ConductingWire = row.Wire,
            RewardDrawGroupName = row.RewardName,
            FromDate = BeginningOf(row).ToDateTime(default),
            ToDate = EndOf(row),
            RemainingTime = EndOf(row) - calendar.Now,
        }),
    ];

    public GuildUnionInfoResponse? InfoOf(Player player)
    {
        if (UnionOf(player) is not { } union)
        {
            return null;
        }

        var rank = records.RankOf(union);
        var next = master.Master.GuildUnionRankMasterResponse.FirstOrDefault(row => row.Rank == rank.Rank + 1) ?? rank;
        return new() { Rank = rank.Rank, GuildUnionRankAsset = rank.Icon, CurrentPointValue = union.Points, NextRankRequirePont = next.RequirePoint };
    }

    private Union? UnionOf(Player player) => guilds.Of(player.Uid) is { } guild ? unions.Of(guild.Id) : null;

    private void Advance(Union union, UnionMissionRow row, long amount)
    {
        var count = Math.Min(row.Target, CountOf(union, row) + amount);
        union.Section<UnionEfforts>().ByMission[row.Id] = new(BeginningOf(row), count);
        if (count == row.Target)
        {
            unions.AddPoints(union.GuildIds.First(), row.Point);
            var members = unions.GuildsOf(union).SelectMany(guild => guilds.PeopleOf(guild, calendar.Now - 7.Days()));
            foreach (var member in members.Select(member => players.Get(member.Uid)).Where(member => IsUnpaid(member, row)))
            {
                member.Missions.UnionPaid[row.Id] = BeginningOf(row);
                gifts.Send(member, $"聯盟完成「{row.Name}」的報酬", row.Reward);
            }
        }
    }

    /// <summary>A union that was dissolved and formed anew begins its missions anew, but its members are paid once.</summary>
    private bool IsUnpaid(Player player, UnionMissionRow row) => player.Missions.UnionPaid.GetValueOrDefault(row.Id) < BeginningOf(row);

    private long CountOf(Union union, UnionMissionRow row) =>
        union.Section<UnionEfforts>().ByMission.GetValueOrDefault(row.Id) is { } effort && effort.Since >= BeginningOf(row) ? effort.Count : 0;

    /// <summary>Day 0 was a Monday, so weeks begin on one.</summary>
    private DateOnly BeginningOf(UnionMissionRow row) => calendar.Today.AddDays(-(calendar.Today.DayNumber % (int)row.Term));

    private DateTime EndOf(UnionMissionRow row) => BeginningOf(row).AddDays((int)row.Term).ToDateTime(default);

    private sealed class UnionEfforts
    {
        public Dictionary<int, Effort> ByMission { get; } = [];
    }

    private sealed record Effort(DateOnly Since, long Count);
}
