using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Guild battles as the members of a guild see them.</summary>
internal sealed class GuildBattleRecords(
    GameTables game, GuildBattleTables tables, Tournaments tournaments, GuildBattleForecast forecast, GuildBattleRewards rewards, Guilds guilds, Lazy<GuildRecords> guildRecords, RankingEvents events,
    Players players, PlayerRecords users, DeckRecords decks, Calendar calendar)
    : IFills<UserResponse>, IFillsGuild
{
    private static readonly GuildBattleTypeMasterResponse battleType = new() { BattleType = GuildBattleType.Normal, Name = "公會戰" };

    public GuildBattleWeeklyMasterResponse Week => new()
    {
        EventType = GuildBattleEventType.Normal,
        FromBattleDate = calendar.Monday.ToDateTime(default),
        ToBattleDate = calendar.Monday.AddDays(6).ToDateTime(default),
        WeeklyNo = calendar.Monday.DayNumber / 7,
    };

    public void Fill(Player player, UserResponse record) => record.PermittedGuildBattleAutoChangeRole = player.Section<GuildSoldier>().IsFlexible;

    public void Fill(Guild guild, GuildResponse record)
    {
        var (career, battles) = (guild.Section<GuildCareer>(), record.GuildBattleHistory.BattleResponse);
        battles.MaxRank = (GuildRank)Math.Max((int)career.BestRank, (int)guild.Rank);
        var (wins, losses) = events.WeekOf(guild);
        (battles.WeeklyInfo.WinNum, battles.WeeklyInfo.LoseNum) = (wins, losses);
        battles.UserRankings = [RankingOf("總GP", "GP", static member => member.Gp), RankingOf("擊倒數", "次", static member => member.Kills)];
        battles.SkillRankings = [.. career.Skills.Where(use => guild.Has(use.Uid)).Select(Of)];

        // One battle stands for a tournament. By one without a result clients know that the guild has opponents. They stop announcing the
        // guild's times once they count two with one, so those fought at other times stay out.
        var current = tournaments.Of(guild.Id);
        battles.TodaysPastMatch =
        [
            .. tournaments.All(guild.Id).Where(tournament => tournament == current || (tournament.IsOver && tournament.Start.Date == calendar.Now.Date && IsChosen(tournament.EntryId)))
                .Select(tournament => SideOf(tournament, tournament.DuelsOf(guild.Id).Last(), guild.Id)),
        ];

        bool IsChosen(int entry) => entry == guild.Entry1 || entry == guild.Entry2;

        GuildBattleUserRankingListResponse RankingOf(string name, string suffix, Func<MemberCareer, long> valueOf)
        {
            var members = career.Members.Where(member => guild.Has(member.Key) && valueOf(member.Value) > 0).OrderByDescending(member => valueOf(member.Value)).Take(GuildCareer.RecentBattles).ToArray();
            return new()
            {
                RankName = name,
                ValueSuffix = suffix,
                Users = [.. members.Select(member => new GuildBattleUserRankingResponse
                {
                    Uid = member.Key,
                    Value = valueOf(member.Value),
                    Rank = 1 + members.Count(other => valueOf(other.Value) > valueOf(member.Value)),
                })],
            };
        }
    }

    /// <summary>The battle that the guild is in, or how long it has to wait for one.</summary>
    public GuildBattleMatchingResponse MatchingOf(Guild guild)
    {
        if (tournaments.Of(guild.Id) is { } tournament)
        {
            var (status, number) = tournament.PhaseAt(calendar.Now);
            return MatchingOf(guild, tournament, tournament.DuelsOf(guild.Id).Single(duel => duel.BattleNo == number), status);
        }

        var start = tournaments.NextStartOf(guild);
        return new()
        {
            MatchingStatus = start is null ? GuildBattleMatchingStatus.NoEntry : GuildBattleMatchingStatus.WaitingMatching,
            BattleType = battleType,
            Guild = guildRecords.Value.WithMembers(guild),
            ReadyTime = start - Tournament.DrawnBefore,
            StartTime = start,
            CloseTime = start + Tournament.Duration,
            OwnUsers = [],
            TargetUsers = [],
            SelfSkillRanking = [],
            SkillRanking = [],
            TimeMaster = Tournament.Sections,
            WeeklyMaster = Week,
            OwnLast10 = RecentOf(guild.Id),
        };
    }

    /// <summary>None before the first battle is over.</summary>
    public GuildBattleMatchingResponse? LastMatchingOf(Guild guild) =>
        tournaments.LastOf(guild.Id) is var (tournament, duel) ? MatchingOf(guild, tournament, duel, GuildBattleMatchingStatus.WaitingMatching) : null;

    public GuildBattleResultResponse ResultOf(Guild guild, uint viewer, Tournament tournament, GuildDuel duel)
    {
        var match = MatchingOf(guild, tournament, duel, GuildBattleMatchingStatus.TounamentBattleCommit);
        var own = Array.Find(duel.SideOf(guild.Id).Users, user => user.Uid == viewer);
        return new()
        {
            BattleGuild = match.BattleGuild,
            TargetBattleGuild = match.TargetBattleGuild,
            BattleType = match.BattleType,
            MatchMaster = match.MatchMaster,
            OwnUsers = match.OwnUsers,
            TargetUsers = match.TargetUsers,
            ReadyTime = match.ReadyTime,
            StartTime = match.StartTime,
            CloseTime = match.CloseTime,
            TimeMaster = match.TimeMaster,
            WeeklyMaster = match.WeeklyMaster,
            OwnLast10 = match.OwnLast10,
            TargetLast10 = match.TargetLast10,
            SelfSkillRanking = [.. duel.SideOf(guild.Id).Skills.Where(use => use.Uid == viewer).OrderByDescending(static use => use.Gp).Select(Of)],
            SkillRanking = match.SkillRanking,
            JobPRewards = own is not null && tournament.Visitors.Contains(viewer) ? rewards.JobPointsFor(duel.Winner == guild.Id, own.KillCount) : [],
            TournamentResponse = match.TournamentInfo,
        };
    }

    public GuildBattleResultSummaryResponse[] HistoryOf(Guild guild) =>
    [
        .. tournaments.DecidedOf(guild.Id).Take(GuildCareer.RecentBattles).Select(battle => new GuildBattleResultSummaryResponse
        {
            MatchMaster = MasterOf(battle.Tournament),
            MatchTime = battle.Tournament.Start + Tournament.StartOf(battle.Duel.BattleNo),
            BattleGuild = SideOf(battle.Tournament, battle.Duel, guild.Id),
            TargetBattleGuild = SideOf(battle.Tournament, battle.Duel, battle.Duel.RivalOf(guild.Id)),
        }),
    ];

    public GuildBattleWeeklyResponse WeeklyResultsOf(Guild guild)
    {
        var (wins, losses) = events.WeekOf(guild);
        return new() { WinNum = wins, LoseNum = losses, RemainNum = tables.GuildBattleRule.WeeklyBattles - wins - losses };
    }

    private static MatchGuildBattleMasterResponse MasterOf(Tournament tournament) =>
        new() { BattleDate = tournament.Start.Date, BattleType = GuildBattleType.Normal, EntryId = tournament.EntryId, MatchId = (int)tournament.Id };

    private GuildBattleMatchingResponse MatchingOf(Guild guild, Tournament tournament, GuildDuel duel, GuildBattleMatchingStatus status)
    {
        var (rival, score) = (duel.RivalOf(guild.Id), tournaments.ScoreOf(tournament, duel));
        return new()
        {
            MatchingStatus = status,
            BattleType = battleType,
            Guild = guildRecords.Value.WithMembers(guild),
            TargetGuild = guilds.Peek(rival) is { } known ? guildRecords.Value.CardOf(known) : new() { GuildId = rival, Name = tournament.Of(rival)!.Name, Users = [] },
            BattleGuild = SideOf(tournament, duel, guild.Id, score),
            TargetBattleGuild = SideOf(tournament, duel, rival, score),
            OwnUsers = UsersOf(tournament, duel, guild.Id, score),
            TargetUsers = UsersOf(tournament, duel, rival, score),
            MatchMaster = MasterOf(tournament),
            ReadyTime = tournament.Opening - Tournament.ClosedBefore,

            // Clients find the battle among the sections, which they count from the tournament's start.
            StartTime = tournament.Opening,
            CloseTime = tournament.End,
            TimeMaster = Tournament.Sections,
            WeeklyMaster = Week,
            OwnLast10 = RecentOf(guild.Id),
            TargetLast10 = RecentOf(rival),
            SelfSkillRanking = [],
            SkillRanking = duel.IsDecided ? [.. duel.Sides.SelectMany(static side => side.Skills).Select(Of)] : [],
            TournamentInfo = Of(guild, tournament),
        };
    }

    private GuildBattleTournamentResponse Of(Guild guild, Tournament tournament) => new()
    {
        WinSide = Bracket.RoundsOf(tournament.Duels, isWinSide: true),
        LoseSide = Bracket.RoundsOf(tournament.Duels, isWinSide: false),
        Guilds = [.. tournament.Guilds.Select(static entrant => new GuildBattleTournamnetGuildResponse { GuildId = entrant.GuildId, Name = entrant.Name })],
        IsOwnGuildWinSide = Bracket.IsWinSide(tournament.DuelsOf(guild.Id).Last()),
        OwnRank = tournament.PlaceOf(guild.Id) is { } place ? new(place, true) : default,
        RankReward = tournament.PlaceOf(guild.Id) is { } reached && tournaments.IsForPeople(guild, tournament) ? new() { RequireRank = reached, Rewards = rewards.ForPlace(guild, reached) } : null!,
    };

    private MatchGuildBattleGuildResponse SideOf(Tournament tournament, GuildDuel duel, long guildId, GuildScore? score = null)
    {
        var (contender, recent) = (tournament.Of(guildId)!, RecentOf(guildId));
        long[] points = duel.IsDecided ? duel.SideOf(guildId).FieldGp : score?.FieldGp[guildId] ?? new long[GuildBattleConstants.AllFieldTypes.Length];
        return new()
        {
            GuildId = guildId,
            GuildName = contender.Name,
            TargetGuildId = duel.RivalOf(guildId),
            MatchId = (int)tournament.Id,
            TournamentId = (int)tournament.Id,
            TournamentBattleNo = duel.BattleNo,
            RivalId = duel.RivalId,
            MatchingPower = contender.Power,
            FieldGp = points,
            Gp = points.Sum(),
            LatestWinNum = recent.WinNum,
            LatestLoseNum = recent.LoseNum,
            UseFieldNum = Tournaments.FieldCountOf(tournament, duel),
            Result = duel.ResultOf(guildId),
        };
    }

    private GuildBattleUserResponse[] UsersOf(Tournament tournament, GuildDuel duel, long guildId, GuildScore? score)
    {
        if (duel.IsDecided)
        {
            return [.. duel.SideOf(guildId).Users.Select(user => Of(user, players.Peek(user.Uid)!.GuildBattleDeck, tournament.Of(guildId)!.FighterOf(user.Uid)?.Deck?.Deck))];
        }

        var battle = tournaments.FixtureOf(tournament, duel);
        return
        [
            .. battle.Sides.Single(side => side.GuildId == guildId).Places.Select(place => Of(
                forecast.RecordOf(battle, guildId, place, score is null ? new(place.Uid, 0, 0, [], []) : GuildBattleForecast.DeedOf(place, score)),
                players.Peek(place.Uid)!.GetDeck(place.Role, place.DeckId))),
        ];
    }

    /// <param name="user">The member in the battle.</param>
    /// <param name="chosen">The deck with which they fight now.</param>
    /// <param name="fought">The one with which they have fought, as it was then.</param>
    private GuildBattleUserResponse Of(MatchGuildBattleUserResponse user, Deck chosen, DeckResponse? fought = null)
    {
        var player = players.Peek(user.Uid)!;
        var (deck, power) = (fought ?? decks.Of(player, chosen), decks.PowerOf(player, chosen));
        var lift = (int)(user.MatchingPower * 10_000L / Math.Max(1, user.TotalPower));
        var shown = new DeckResponse
        {
            RoleType = deck.RoleType,
            DeckId = deck.DeckId,
            JobId = user.JobId,
            Name = deck.Name,
            Characters = deck.Characters,
            Accessories = deck.Accessories,
        };
        return new() { BattleUser = user, CurrentRole = user.CurrentRole, CurrentDeck = shown, CurrentPower = power.ToRecord(), SyncPower = power.ToRecord(lift), User = users.User(player) };
    }

    private GuildBattleCommandSkillRankingResponse Of(SkillUse use)
    {
        var skill = game.SkillOf(use.SkillId);
        skill.SourceCharacterId = use.CharacterId;
        return new() { Uid = use.Uid, Gp = use.Gp, CommandSkill = skill };
    }

    private GuildBattleLast10Response RecentOf(long guildId)
    {
        var recent = guilds.Peek(guildId) is { } guild ? GuildCareer.RecentOf(guild) : [];
        return new() { WinNum = recent.Count(static isWon => isWon), LoseNum = recent.Count(static isWon => !isWon) };
    }
}
