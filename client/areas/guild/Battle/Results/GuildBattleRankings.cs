using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>A row of a ranking over both guilds.</summary>
/// <param name="Ranking">The row's number.</param>
/// <param name="GuildRanking">The place among those of the same guild. Equal values share it.</param>
/// <param name="CommandSkill">What the value was earned with, if the ranking is one of skills.</param>
public sealed record GuildBattleRankingRow(
    GuildBattleUserResponse Model, long Value, bool IsEnemy, int Ranking, int GuildRanking, GuildBattleCommandSkillRankingResponse? CommandSkill = null);

/// <summary>The best of a battle. Of equals, members of the player's guild come first.</summary>
public static class GuildBattleRankings
{
    private const int Rows = 10;

    public static GuildBattleRankingRow[] ByGp(GuildBattleResultResponse battle) => OfMembers(battle, static member => member.BattleUser.RawGp);

    public static GuildBattleRankingRow[] ByKills(GuildBattleResultResponse battle) => OfMembers(battle, static member => member.BattleUser.KillCount);

    /// <summary>A member has a row for each of their skills. Skills that earned nothing take part.</summary>
    public static GuildBattleRankingRow[] BySkills(GuildBattleResultResponse battle)
    {
        var members = battle.OwnUsers.Concat(battle.TargetUsers).DistinctBy(static member => member.User.Uid).ToDictionary(static member => member.User.Uid);
        var uses = battle.SkillRanking.Where(skill => members.ContainsKey(skill.Uid))
            .Select(skill => new GuildBattleRankingRow(members[skill.Uid], skill.Gp, members[skill.Uid].BattleUser.GuildId != battle.BattleGuild.GuildId, 0, 0, skill));
        return Rank(uses);
    }

    private static GuildBattleRankingRow[] OfMembers(GuildBattleResultResponse battle, Func<GuildBattleUserResponse, long> valueOf) => Rank(
        battle.OwnUsers.Select(member => new GuildBattleRankingRow(member, valueOf(member), IsEnemy: false, 0, 0))
            .Concat(battle.TargetUsers.Select(member => new GuildBattleRankingRow(member, valueOf(member), IsEnemy: true, 0, 0)))
            .Where(static row => row.Value > 0));

    private static GuildBattleRankingRow[] Rank(IEnumerable<GuildBattleRankingRow> rows) =>
    [
        .. rows.GroupBy(static row => row.IsEnemy)
            .OrderBy(static guild => guild.Key)
            .SelectMany(static guild => guild.OrderByDescending(static row => row.Value).RankWith(static row => row.Value, static (row, rank) => row with { GuildRanking = rank }))
            .OrderByDescending(static row => row.Value)
            .Take(Rows)
            .Select(static (row, index) => row with { Ranking = index + 1 }),
    ];
}
