using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

/// <summary>Writes a battle into the records of its guilds, and pays their people. A battle is settled once.</summary>
internal sealed class GuildBattleRewards(
    GuildBattleTables tables, Guilds guilds, Unions unions, Players players, Possessions possessions, GiftBoxes gifts, Deeds deeds, RankingEvents events, Calendar calendar)
{
    private const int BestSkills = 10;

    private GuildBattleRuleRow Rule => tables.GuildBattleRule;

    /// <summary>What clients list, for all ranks.</summary>
    public GuildBattleRewardListResponse ToRecord() => new()
    {
        GuildRewards = Of(GuildBattleRewardKind.Guild),
        PersonalEntryRewards = Of(GuildBattleRewardKind.Entry),
        PersonalWinRewards = Of(GuildBattleRewardKind.Win),
        UnionRewards = Of(GuildBattleRewardKind.Union),
        PersonalFieldWinRewards = [.. ByNumber(GuildBattleRewardKind.FieldWin).Select(static rows => new GuildBattleFieldWinPersonalRewardMasterResponse { FieldWinNum = rows.Key, Rewards = [.. rows] })],
        PersonalFieldTypeWinRewards =
        [
            .. ByNumber(GuildBattleRewardKind.FieldType)
                .Select(static rows => new GuildBattleFieldTypeWinPersonalRewardMasterResponse { FieldType = (GuildBattleFieldType)rows.Key, Rewards = [.. rows] }),
        ],
        TornamentRankRewards = [.. ByNumber(GuildBattleRewardKind.Place).Select(static rows => new GuildBattleTornamentRewardResponse { RequireRank = rows.Key, Rewards = [.. rows] })],
    };

    /// <summary>What a place brings a guild.</summary>
    public GuildBattleRewardResponse[] ForPlace(Guild guild, int place) => [.. RowsFor(guild, GuildBattleRewardKind.Place, place)];

    /// <summary>The job points of somebody who has come to a battle, by what they were for.</summary>
    public GuildBattleJobPRewardResponse[] JobPointsFor(bool isWon, int kills) =>
    [
        .. new GuildBattleJobPRewardResponse[]
        {
            new() { Name = "參加公會戰", JobP = Rule.EntryJobPoint },
            new() { Name = "公會獲勝", JobP = isWon ? Rule.WinJobPoint : 0 },
            new() { Name = $"擊倒{kills}次", JobP = Math.Min(kills * Rule.KillJobPoint, Rule.MostKillJobPoint) },
        }.Where(static line => line.JobP > 0),
    ];

    /// <param name="guild">The guild, taken.</param>
    /// <param name="duel">The battle, decided.</param>
    /// <param name="tournament">Of which it is a part. Who has joined the guild since its draw gets nothing.</param>
    public void Settle(Guild guild, GuildDuel duel, Tournament tournament)
    {
        var (isWon, own, rival) = (duel.Winner == guild.Id, duel.SideOf(guild.Id), duel.SideOf(duel.RivalOf(guild.Id)));
        CountInWeek(guild, isWon);
        foreach (var player in PeopleOf(guild, tournament))
        {
            if (isWon)
            {
                Send(player, "公會戰的公會報酬", RowsFor(guild, GuildBattleRewardKind.Guild));
            }

            if (tournament.Visitors.Contains(player.Uid) && Array.Find(own.Users, user => user.Uid == player.Uid) is { } user)
            {
                Pay(guild, player, user, isWon, [.. own.FieldGp.Zip(rival.FieldGp, static (one, other) => one > other)]);
            }
        }

        if (isWon && unions.Of(guild.Id) is { } union)
        {
            unions.AddPoints(guild.Id, Rule.UnionPoint);
            foreach (var player in unions.GuildsOf(union).Where(ally => ally.Id != guild.Id).SelectMany(PeopleOf))
            {
                Send(player, $"聯盟夥伴「{guild.Name}」的公會戰報酬", RowsFor(guild, GuildBattleRewardKind.Union));
            }
        }
    }

    public void SettlePlace(Guild guild, int place, Tournament tournament)
    {
        guilds.Post(guild, $"公會在錦標賽獲得了第{place}名！");
        foreach (var player in PeopleOf(guild, tournament))
        {
            Send(player, $"公會戰錦標賽第{place}名的報酬", RowsFor(guild, GuildBattleRewardKind.Place, place));
        }
    }

    /// <summary>Writes a battle into the guild's record.</summary>
    public void Count(Guild guild, GuildDuel duel)
    {
        var (isWon, own, career) = (duel.Winner == guild.Id, duel.SideOf(guild.Id), guild.Section<GuildCareer>());
        career.Recent = [isWon, .. GuildCareer.RecentOf(guild).Take(GuildCareer.RecentBattles - 1)];
        (guild.Wins, guild.Losses) = isWon ? (guild.Wins + 1, guild.Losses) : (guild.Wins, guild.Losses + 1);
        foreach (var user in own.Users)
        {
            var former = career.Members.GetValueOrDefault(user.Uid, new(0, 0));
            career.Members[user.Uid] = new(former.Gp + user.RawGp, former.Kills + user.KillCount);
        }

        career.Skills = [.. career.Skills.Concat(own.Skills).OrderByDescending(static use => use.Gp).Take(BestSkills)];
    }

    private void CountInWeek(Guild guild, bool isWon)
    {
        var (career, (wins, losses)) = (guild.Section<GuildCareer>(), events.WeekOf(guild));
        var counted = wins + losses < Rule.WeeklyBattles ? 1 : 0;
        career.Week = calendar.Monday;
        (career.WeekWins, career.WeekLosses) = isWon ? (wins + counted, losses) : (wins, losses + counted);
    }

    private IEnumerable<Player> PeopleOf(Guild guild) => guilds.PeopleOf(guild).Select(player => players.Get(player.Uid));

    private IEnumerable<Player> PeopleOf(Guild guild, Tournament tournament) => PeopleOf(guild).Where(player => tournament.Of(guild.Id)!.FighterOf(player.Uid) is not null);

    private void Send(Player player, string message, IEnumerable<GuildBattleRewardRow> rows) =>
        gifts.Send(player, message, rows.Select(static row => Reward.Of(row.SolvaneObject)));

    private void Pay(Guild guild, Player player, MatchGuildBattleUserResponse user, bool isWon, bool[] wonFields)
    {
        var points = JobPointsFor(isWon, user.KillCount).Sum(static line => line.JobP);
        user.RewardJobP = points;
        possessions.Give(player, new(ObjectCategory.JobPoint, 0, points), new(ObjectCategory.GoisuPoint, 0, (int)user.GoisuP));
        Send(player, "公會戰的參加報酬", RowsFor(guild, GuildBattleRewardKind.Entry));
        deeds.Report(player, Deed.FightGuildBattle);
        if (isWon)
        {
            Send(player, "公會戰的勝利報酬", RowsFor(guild, GuildBattleRewardKind.Win));
            deeds.Report(player, Deed.WinGuildBattle);
        }

        Send(player, "公會戰的戰場報酬", RowsFor(guild, GuildBattleRewardKind.FieldWin, wonFields.Count(static isWon => isWon)));
        if (wonFields[(int)user.CurrentFieldType - 1])
        {
            Send(player, "公會戰的戰場報酬", RowsFor(guild, GuildBattleRewardKind.FieldType, (int)user.CurrentFieldType));
        }
    }

    /// <summary>Those of the guild's rank, for the most members that it reaches.</summary>
    private IEnumerable<GuildBattleRewardRow> RowsFor(Guild guild, GuildBattleRewardKind kind, int number = 0) => tables.GuildBattleReward
        .Where(row => row.Kind == kind && row.Number == number && row.GuildRank == guild.Rank && (int)row.RequireMemberNum <= guild.Members.Count)
        .GroupBy(static row => row.RequireMemberNum)
        .MaxBy(static rows => rows.Key)?
        .OrderBy(static row => row.Seq) ?? Enumerable.Empty<GuildBattleRewardRow>();

    private GuildBattleRewardResponse[] Of(GuildBattleRewardKind kind) => [.. tables.GuildBattleReward.Where(row => row.Kind == kind)];

    private IEnumerable<IGrouping<int, GuildBattleRewardRow>> ByNumber(GuildBattleRewardKind kind) =>
        tables.GuildBattleReward.Where(row => row.Kind == kind).GroupBy(static row => row.Number);
}
