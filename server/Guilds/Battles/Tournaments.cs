using Solvane.Share.Logics;

namespace Solvane.Server;

internal sealed record EndGuildBattle(long TournamentId, int BattleNo) : IErrand;

/// <summary>Keeps how a tournament's battles stand, while people fight in them.</summary>
internal sealed record KeepGuildStands(long TournamentId) : IRound;

internal sealed record EndGuildWeek(long GuildId) : IErrand;

/// <summary>Draws for the next guild whose time has come. Each draw has a turn of its own, however many guilds there are.</summary>
internal sealed record DrawTournament : IRound;

/// <summary>A guild with people in it has fought. The battle is decided, and the guild taken.</summary>
internal sealed record GuildFought(Guild Guild, Tournament Tournament, GuildDuel Duel);

/// <summary>The last battle of a tournament is decided and paid for.</summary>
internal sealed record TournamentFought(Tournament Tournament);

/// <summary>
/// Draws the tournaments, lets their battles end and places the members. Only guilds to which people come begin one, and residents'
/// guilds fill it up: where nobody plays, nothing happens.
/// </summary>
internal sealed class Tournaments(
    Store store, Guilds guilds, Unions unions, Players players, Ranks ranks, Profiles profiles, GuildBattleForecast forecast, GuildBattleRewards rewards, RankingEvents events, GameTables tables, TalkRooms rooms,
    Agenda agenda, Calendar calendar, Hooks hooks, Random random)
    : IHabit, IRuns<EndGuildBattle>, IRuns<KeepGuildStands>, IRuns<EndGuildWeek>, IRuns<DrawTournament>, IHears<GuildEntriesChanged>, IHears<GuildBreaksUp>, IHears<GuildDismisses>, IKnowsTournaments
{
    /// <summary>So many of a guild's tournaments can be looked up.</summary>
    private const int Kept = 4;

    /// <summary>Guilds of about the same power meet first, but not always the same ones.</summary>
    private const double Jitter = 0.4;

    /// <summary>Guilds that the server has found waiting late are drawn as long as the first battle lasts for a while.</summary>
    private static readonly TimeSpan latestDraw = 2.Minutes();

    /// <summary>A battle's fields may end it sooner by so much, though the clocks agree.</summary>
    private static readonly TimeSpan tolerance = 1.Seconds();

    /// <summary>So much of a battle is lost at most when the server ends.</summary>
    private static readonly TimeSpan keptEvery = 5.Seconds();

    private static readonly ChatRoomIdType[] roomTypes = [.. Enum.GetValues<ChatRoomIdType>().Where(static type => type is >= ChatRoomIdType.GuildBattleFieldAll and <= ChatRoomIdType.GuildBattleFieldD)];

    /// <summary>Until the next draw.</summary>
    public TimeSpan Pause
    {
        get
        {
            var drawn = calendar.Now + Tournament.DrawnBefore;
            return calendar.Between(GuildTables.BattleKind, drawn, drawn + 1.Days()).First(next => next.From > drawn).From - drawn;
        }
    }

    private IGuildFields? Fields => hooks.Of<IGuildFields>().FirstOrDefault();

    /// <summary>The tournament that a guild is in now, to read only.</summary>
    public Tournament? Of(long guildId) => All(guildId).FirstOrDefault(tournament => !tournament.IsOver && tournament.Opening - calendar.Now <= Tournament.DrawnBefore + 1.Minutes());

    /// <summary>Those that a guild has been in, the latest first, to read only.</summary>
    public IEnumerable<Tournament> All(long guildId) => store.With<Tournament>(guildId).Reverse();

    /// <summary>The battle that a guild has fought last.</summary>
    public (Tournament Tournament, GuildDuel Duel)? LastOf(long guildId) => DecidedOf(guildId).Select(static battle => ((Tournament, GuildDuel)?)battle).FirstOrDefault();

    /// <summary>A guild's battles, the latest first.</summary>
    public IEnumerable<(Tournament Tournament, GuildDuel Duel)> DecidedOf(long guildId) =>
        All(guildId).SelectMany(tournament => tournament.DuelsOf(guildId).Where(static duel => duel.IsDecided).Reverse().Select(duel => (tournament, duel)));

    /// <summary>When a guild fights next, if it has entered for any time of the day.</summary>
    public DateTime? NextStartOf(Guild guild) => NextStarts(start => Enters(guild, start)).Select(static start => (DateTime?)start).FirstOrDefault();

    /// <summary>The next time for which a guild can still enter.</summary>
    public DateTime NextStart => NextStarts(static _ => true).First();

    /// <summary>Whether people come to a guild. Those who stay away for some days still find what it has done.</summary>
    public bool IsAttended(Guild guild) => guilds.PeopleOf(guild).Any();

    /// <summary>Whether a guild fights a tournament for its people. Residents to whom none of them comes fight for themselves.</summary>
    public bool IsForPeople(Guild guild, Tournament tournament) =>
        !guilds.IsLedByResident(guild) || tournament.Of(guild.Id)!.Fighters.Exists(fighter => tournament.Visitors.Contains(fighter.Uid));

    /// <summary>Whether somebody has come to a battle of a tournament that goes on, and still belongs to a guild for which they fight there.</summary>
    public bool IsInTournament(uint uid) => guilds.Of(uid) is { } guild && Of(guild.Id) is { } current && current.Visitors.Contains(uid) && current.Of(guild.Id)!.FighterOf(uid) is not null;

    public void Act() => agenda.NoLaterThan(TimeSpan.Zero, new DrawTournament());

    public void Run(DrawTournament errand)
    {
        var starts = StartsToDraw();
        if (guilds.All.FirstOrDefault(guild => DueOf(guild, starts) is not null) is { } first && Draw(first, DueOf(first, starts)!.Value))
        {
            agenda.In(TimeSpan.Zero, errand);
        }
    }

    /// <summary>Gives a guild its opponents if it has entered for the time that is next.</summary>
    public void DrawIfDue(Guild guild)
    {
        if (DueOf(guild, StartsToDraw()) is { } start)
        {
            Draw(guild, start);
        }
    }

    /// <summary>A guild that has its opponents keeps to its time.</summary>
    public void Hear(GuildEntriesChanged happening)
    {
        Refusal.Unless(Of(happening.Guild.Id) is null, "對手已經決定，無法變更報名。");
        DrawIfDue(happening.Guild);
    }

    public void Hear(GuildBreaksUp happening) => Refusal.Unless(Of(happening.Guild.Id) is null, "公會戰的對手已經決定，\n結束之前無法解散公會。");

    /// <summary>Whoever fights for the guild is also paid by it.</summary>
    public void Hear(GuildDismisses happening) => Refusal.Unless(
        Of(happening.Guild.Id)?.Of(happening.Guild.Id)!.FighterOf(happening.Uid) is null, "公會戰的對手已經決定，\n結束之前無法移除參賽的成員。");

    public void Run(EndGuildBattle errand)
    {
        if (store.Find<Tournament>(errand.TournamentId) is not { } tournament || tournament.Decided != errand.BattleNo - 1)
        {
            return;
        }

        GuildDuel[] duels = [.. tournament.Duels.Where(duel => duel.BattleNo == errand.BattleNo)];
        Decide(tournament, duels);
        if (tournament.Opening + Tournament.EndOf(errand.BattleNo) - calendar.Now is var early && early > tolerance)
        {
            tournament.SetBack += early;
        }

        if (!tournament.IsOver)
        {
            Announce(tournament, Bracket.Next(tournament.Duels));
        }

        Pay(tournament, duels);
        if (tournament.IsOver)
        {
            hooks.Tell(new TournamentFought(tournament));
        }
    }

    public void Run(KeepGuildStands errand)
    {
        if (store.Find<Tournament>(errand.TournamentId) is not { } tournament)
        {
            return;
        }

        foreach (var duel in tournament.Duels.Where(static duel => duel is { IsEntered: true, IsDecided: false }))
        {
            if (Fields?.StandOf(FixtureOf(tournament, duel)) is { } stand)
            {
                duel.Stand = stand;
                agenda.NoLaterThan(keptEvery, errand);
            }
        }
    }

    /// <summary>The week's wins decide over the guild's rank.</summary>
    public void Run(EndGuildWeek errand)
    {
        if (guilds.Peek(errand.GuildId) is null)
        {
            return;
        }

        var guild = guilds.Get(errand.GuildId);
        var (career, rank) = (guild.Section<GuildCareer>(), tables.Of<GuildTables>().GuildRank.Single(row => row.GuildRankId == guild.Rank));

        // Errands of earlier versions run when the next week has just begun.
        var wins = Math.Max(career.WeekWins, events.WeekOf(guild).Wins);
        var next = wins >= rank.RequireRankUpWinNum && rank.NextRankId is { } higher ? higher
            : wins < rank.RequireStayWinNum && rank.BeforeRankId is { } lower ? lower
            : guild.Rank;
        if (next != guild.Rank)
        {
            guilds.Post(guild, next > guild.Rank ? $"公會升到了{next}級！" : $"公會降到了{next}級。", isGood: next > guild.Rank);
            guild.Rank = next;
        }

        career.BestRank = (GuildRank)Math.Max((int)career.BestRank, (int)guild.Rank);
    }

    /// <summary>The id of the field on which a member is to fight now; none while there is nothing to join.</summary>
    public string? Enter(Guild guild, uint uid, out bool isFirstTime)
    {
        isFirstTime = false;
        if (Of(guild.Id) is not { } current || Fields is not { } fields || current.Of(guild.Id)!.FighterOf(uid) is null)
        {
            return null;
        }

        var (status, number) = current.PhaseAt(calendar.Now);
        if (!status.IsFieldCreatable())
        {
            return null;
        }

        var tournament = store.Take(current);
        var duel = tournament.DuelsOf(guild.Id).Single(duel => duel.BattleNo == number);
        if (!IsForPeople(guild, tournament))
        {
            // The first to come may be late. What residents have fought by then was for them, too.
            foreach (var earlier in tournament.DuelsOf(guild.Id).Where(static duel => duel.IsDecided))
            {
                Settle(guild, tournament, earlier);
            }
        }

        isFirstTime = tournament.Visitors.Add(uid);
        if (!duel.IsEntered)
        {
            duel.IsEntered = true;
            foreach (var fighter in new[] { duel.Left, duel.Right }.SelectMany(id => tournament.Of(id)!.Fighters))
            {
                var deck = players.Peek(fighter.Uid)!.GuildBattleDeck;
                (fighter.Role, fighter.DeckId) = (deck.Role, deck.Id);
                players.Show(fighter.Uid);
            }
        }

        agenda.NoLaterThan(keptEvery, new KeepGuildStands(tournament.Id));
        return fields.Enter(FixtureOf(tournament, duel), uid);
    }

    /// <summary>How a battle stands that is being fought on fields.</summary>
    public GuildScore? ScoreOf(Tournament tournament, GuildDuel duel) => duel.IsEntered && !duel.IsDecided ? Fields?.ScoreOf(FixtureOf(tournament, duel)) : null;

    /// <summary>The moves since a member has looked last, and where they stand now.</summary>
    public (int Moves, GuildBattleFieldType Field, PlayerPosition Position) Look(Guild guild, uint uid)
    {
        if (Of(guild.Id) is not { } current || current.Of(guild.Id)!.FighterOf(uid) is null)
        {
            return (0, GuildBattleFieldType.None, PlayerPosition.Any);
        }

        var contender = store.Take(current).Of(guild.Id)!;
        var fighter = contender.FighterOf(uid)!;
        var moves = contender.Moves - fighter.SeenMoves;
        fighter.SeenMoves = contender.Moves;
        return (moves, fighter.Field, fighter.Position);
    }

    /// <summary>Gives a member another place. Whoever has it gets theirs.</summary>
    public void Move(Guild guild, uint uid, GuildBattleFieldType field, PlayerPosition position)
    {
        var current = Of(guild.Id) ?? throw Refusal.Because("公會戰已經結束了。");
        var (status, number) = current.PhaseAt(calendar.Now);
        var tournament = store.Take(current);
        var (contender, duel) = (tournament.Of(guild.Id)!, tournament.DuelsOf(guild.Id).Last());
        var fighter = contender.FighterOf(uid) ?? throw Refusal.Because("這位成員沒有參加這次的公會戰。");
        Refusal.Unless(status != GuildBattleMatchingStatus.TounamentBattleCommit && duel is { IsEntered: false } && status != GuildBattleMatchingStatus.Opening, "戰鬥已經開始，無法變更戰場。");
        Refusal.Unless((int)field >= 1 && (int)field <= FieldCountOf(tournament, duel) && position is >= PlayerPosition.One and <= PlayerPosition.Four);
        if (contender.Fighters.Find(other => (other.Field, other.Position) == (field, position)) is { } occupant)
        {
            (occupant.Field, occupant.Position) = (fighter.Field, fighter.Position);
        }

        (fighter.Field, fighter.Position) = (field, position);
        contender.Moves++;
    }

    /// <summary>The fields that both guilds of a battle use: as many as the larger one needs.</summary>
    public static int FieldCountOf(Tournament tournament, GuildDuel duel) => Math.Max(FieldsFor(tournament.Of(duel.Left)!), FieldsFor(tournament.Of(duel.Right)!));

    public GuildFixture FixtureOf(Tournament tournament, GuildDuel duel)
    {
        var (left, right) = (tournament.Of(duel.Left)!, tournament.Of(duel.Right)!);
        return new(
            (int)tournament.Id, duel.BattleNo, duel.RivalId, tournament.Opening + Tournament.StartOf(duel.BattleNo), tournament.Opening + Tournament.EndOf(duel.BattleNo),
            [SideOf(left, right), SideOf(right, left)], duel.Stand);
    }

    private static int FieldsFor(Contender guild) =>
        Math.Max(1, (guild.Fighters.Count + GuildBattleConstants.GuildBattlePlayerNumByField - 1) / GuildBattleConstants.GuildBattlePlayerNumByField);

    private DateTime[] StartsToDraw()
    {
        var now = calendar.Now;
        return
        [
            .. calendar.Between(GuildTables.BattleKind, now - latestDraw, now + Tournament.DrawnBefore + TimeSpan.FromTicks(1))
                .Select(static next => next.From).Where(start => start >= now - latestDraw),
        ];
    }

    /// <summary>The first of these times for which a guild of people has entered, unless it has its opponents.</summary>
    private DateTime? DueOf(Guild guild, DateTime[] starts) => Array.Find(starts, start => Enters(guild, start)) is var due && due != default
        && IsAttended(guild) && Of(guild.Id) is null && !All(guild.Id).Any(tournament => tournament.Start == due)
            ? due
            : null;

    private static bool Enters(Guild guild, DateTime start) => GuildTables.EntryIdAt(start.TimeOfDay) is var entry && (guild.Entry1 == entry || guild.Entry2 == entry);

    /// <summary>Leaves those who have a place within the fields where they are. The others fill up, the strongest first.</summary>
    private void Place(Contender guild, int fields)
    {
        var taken = new HashSet<(GuildBattleFieldType, PlayerPosition)>();
        foreach (var fighter in guild.Fighters.Where(fighter => fighter.Position == PlayerPosition.Any || (int)fighter.Field > fields || !taken.Add((fighter.Field, fighter.Position))))
        {
            (fighter.Field, fighter.Position) = (GuildBattleFieldType.None, PlayerPosition.Any);
        }

        var free = GuildBattleConstants.AllFieldTypes
            .SelectMany(static field => PlayerPositionExtentions.OrderdPlayerPositions().Select(position => (Field: field, Position: position)))
            .Where(place => !taken.Contains(place));
        foreach (var (fighter, place) in guild.Fighters.Where(static fighter => fighter.Position == PlayerPosition.Any).OrderByDescending(fighter => forecast.PowerOf(players.Peek(fighter.Uid)!)).ToArray().Zip(free))
        {
            (fighter.Field, fighter.Position) = place;
        }
    }

    private IEnumerable<DateTime> NextStarts(Func<DateTime, bool> isWanted)
    {
        var closed = calendar.Now + Tournament.ClosedBefore;
        return calendar.Between(GuildTables.BattleKind, closed, closed + 1.Days()).Select(static next => next.From).Where(start => start > closed && isWanted(start));
    }

    private void Decide(Tournament tournament, GuildDuel[] duels)
    {
        foreach (var duel in duels)
        {
            var battle = FixtureOf(tournament, duel);
            var isWatched = Array.Exists(battle.Sides, static side => side.HasPeople);
            duel.Sides = forecast.Decide(battle, Fields?.Close(battle) ?? duel.Stand?.Score, isWatched);
            duel.Stand = null;
        }

        foreach (var fighter in tournament.Guilds.SelectMany(static guild => guild.Fighters).Where(fighter => tournament.Visitors.Contains(fighter.Uid)))
        {
            var (place, player) = (PlaceOf(fighter), players.Peek(fighter.Uid)!);
            fighter.Deck = profiles.DeckOf(player, player.GetDeck(place.Role, place.DeckId));
        }
    }

    /// <summary>What residents fight for themselves goes into their guild's record and brings nothing.</summary>
    private void Pay(Tournament tournament, GuildDuel[] duels)
    {
        foreach (var duel in duels)
        {
            foreach (var guild in new[] { duel.Left, duel.Right }.Where(id => guilds.Peek(id) is not null).Select(guilds.Get))
            {
                rewards.Count(guild, duel);
                if (IsForPeople(guild, tournament))
                {
                    Settle(guild, tournament, duel);
                }
            }
        }
    }

    private void Settle(Guild guild, Tournament tournament, GuildDuel duel)
    {
        rewards.Settle(guild, duel, tournament);
        agenda.NoLaterThan(calendar.Monday.AddDays(7).ToDateTime(default) - 1.Seconds(), new EndGuildWeek(guild.Id));
        hooks.Tell(new GuildFought(guild, tournament, duel));
        if (tournament.PlaceOf(guild.Id) is { } place)
        {
            rewards.SettlePlace(guild, place, tournament);
        }
    }

    /// <summary>False if there aren't enough guilds.</summary>
    private bool Draw(Guild first, DateTime start)
    {
        var entered = !IsKnown(first) ? []
            : guilds.All.Where(guild => guild.Id != first.Id && Enters(guild, start) && IsKnown(guild) && Of(guild.Id) is null).Take(Tournament.GuildCount - 1).ToArray();

        // Where nobody looks on, a residents' guild can be in several tournaments, so that there are enough of them for everybody.
        var fillers = entered.Length == Tournament.GuildCount - 1 ? []
            : guilds.All.Where(guild => guild.Id != first.Id && guilds.IsLedByResident(guild) && (Of(guild.Id) is null || !IsAttended(guild))).Except(entered).ToArray();
        random.Shuffle(fillers);
        Guild[] drawn = [first, .. entered.Concat(fillers.OrderBy(guild => Of(guild.Id) is not null).ThenBy(IsAttended)).Take(Tournament.GuildCount - 1)];
        if (drawn.Length < Tournament.GuildCount)
        {
            return false;
        }

        Forget(drawn);
        var tournament = store.Add(new Tournament { Id = store.NextId<Tournament>(), Start = start, Guilds = Enlist(drawn, start) });
        var byPower = tournament.Guilds.OrderByDescending(guild => guild.Power * (1 + (random.NextDouble() * Jitter)));
        Announce(tournament, Bracket.First(PartAllies([.. byPower.Select(static guild => guild.GuildId)])));
        return true;
    }

    /// <summary>Neighbours meet. Allies change rivals with a pair from outside their union, which there always is: it has no more than half of the guilds.</summary>
    private long[] PartAllies(long[] guilds)
    {
        int[] rivals = [.. Enumerable.Range(0, guilds.Length / 2).Select(static pair => (2 * pair) + 1)];
        foreach (var rival in rivals.Where(rival => AreAllied(guilds[rival - 1], guilds[rival])))
        {
            var other = Array.Find(rivals, other => !AreAllied(guilds[rival - 1], guilds[other]) && !AreAllied(guilds[other - 1], guilds[rival]));
            (guilds[rival], guilds[other]) = (guilds[other], guilds[rival]);
        }

        return guilds;

        bool AreAllied(long one, long other) => unions.Of(one)?.GuildIds.Contains(other) == true;
    }

    /// <summary>Whether somebody in the guild has played for a while. Others only meet residents, so that nobody founds guilds to win against them.</summary>
    private bool IsKnown(Guild guild) => guilds.PeopleOf(guild).Any(player => !ranks.IsNewcomer(player));

    /// <summary>Residents send no more members than the largest guild of people has, and those who are closest to its power.</summary>
    private List<Contender> Enlist(Guild[] guilds, DateTime start)
    {
        var contenders = guilds.Select(guild => Enlist(guild, start)).ToList();
        var largest = contenders.Where(static guild => guild.HasPeople).MaxBy(static guild => guild.Fighters.Count)!;
        foreach (var guild in contenders.Where(static guild => !guild.HasPeople))
        {
            guild.Fighters = [.. guild.Fighters.OrderBy(fighter => Math.Abs(fighter.Power - largest.MeanPower)).Take(largest.Fighters.Count)];
        }

        return contenders;
    }

    private Contender Enlist(Guild guild, DateTime start)
    {
        // Who has no wish of their own for the second time wants to stand where they always do.
        var isSecond = guild.Entry1 != GuildTables.EntryIdAt(start.TimeOfDay) && Enters(guild, start);

        // Residents whose people have all stayed away fight among themselves.
        var isAttended = IsAttended(guild);
        GuildFighter[] fighters =
        [
            .. guild.Members.Where(member => isAttended || member.Uid < Players.UidBase).Select(member => (Member: member, HasSecond: isSecond && member.Position2 != PlayerPosition.Any)).Select(wish => new GuildFighter
            {
                Uid = wish.Member.Uid,
                Power = forecast.BestPowerOf(players.Peek(wish.Member.Uid)!),
                Field = wish.HasSecond ? wish.Member.Field2 : wish.Member.Field,
                Position = wish.HasSecond ? wish.Member.Position2 : wish.Member.Position,
            }),
        ];
        return new() { GuildId = guild.Id, Name = guild.Name, Fighters = [.. fighters] };
    }

    /// <summary>The next battle's pairs take their places, and its rooms open.</summary>
    private void Announce(Tournament tournament, IEnumerable<GuildDuel> duels)
    {
        tournament.Duels.AddRange(duels);
        var number = tournament.Duels[^1].BattleNo;
        foreach (var guild in tournament.Guilds)
        {
            var fields = FieldCountOf(tournament, tournament.DuelsOf(guild.GuildId).Last());
            guild.Fighters.ForEach(static fighter => fighter.Role = RoleType.None);
            Place(guild, fields);
            if (guilds.Peek(guild.GuildId) is { HasPeople: true })
            {
                Adapt(guild);
                guild.Fighters.ForEach(fighter => players.Show(fighter.Uid));
                foreach (var type in roomTypes[..(fields + 1)])
                {
                    rooms.SetMembers(ChatRoomId.GuildBattle(guild.GuildId, (int)tournament.Id, number, type), guild.Fighters.Select(static fighter => fighter.Uid), guild.Name);
                }
            }
        }

        agenda.In(tournament.Opening + Tournament.EndOf(number) - calendar.Now, new EndGuildBattle(tournament.Id, number));
    }

    /// <summary>Where a field lacks a role, those who allow it take it on.</summary>
    private void Adapt(Contender guild)
    {
        foreach (var field in guild.Fighters.GroupBy(static fighter => fighter.Field))
        {
            foreach (var role in GuildBattleConstants.PriorityOrderedRoleTypes)
            {
                var roles = field.Select(fighter => players.Peek(fighter.Uid)!.GuildBattleRole).ToArray();
                var spare = field.FirstOrDefault(fighter => players.Peek(fighter.Uid)! is var player
                    && player.Section<GuildSoldier>().IsFlexible && roles.Count(other => other == player.GuildBattleRole) > 1);
                if (!roles.Contains(role) && spare is not null)
                {
                    players.Get(spare.Uid).Section<GuildSoldier>().Role = role;
                }
            }
        }
    }

    /// <summary>
    /// New players are no match for residents, so people are lifted, and so is whoever follows them in a guild of their own. Against other
    /// people they are a match for their rivals, so that nobody founds guilds to win against them.
    /// </summary>
    private GuildSide SideOf(Contender guild, Contender rival)
    {
        var least = !guild.HasPeople ? 0
            : rival.HasPeople ? (int)rival.Fighters.Average(fighter => forecast.PowerOf(PlaceOf(fighter)))
            : rival.MeanPower * tables.Of<GuildBattleTables>().GuildBattleRule.SyncPercent / 100;
        var isLedByResident = guilds.Peek(guild.GuildId) is { } known && guilds.IsLedByResident(known);
        return new(guild.GuildId, guild.Name, [.. guild.Fighters.Select(fighter => PlaceOf(fighter) with { LeastPower = isLedByResident && fighter.Uid < Players.UidBase ? 0 : least })]);
    }

    private GuildPlace PlaceOf(GuildFighter fighter)
    {
        if (fighter.Role != RoleType.None)
        {
            return new(fighter.Uid, fighter.Field, fighter.Position, fighter.Role, fighter.DeckId);
        }

        var deck = players.Peek(fighter.Uid)!.GuildBattleDeck;
        return new(fighter.Uid, fighter.Field, fighter.Position, deck.Role, deck.Id);
    }

    /// <summary>Takes away what none of these or other people's guilds can look up any more, and the rooms of their last battles and of those forgotten.</summary>
    private void Forget(Guild[] drawn)
    {
        foreach (var old in drawn.SelectMany(guild => All(guild.Id).Where(static tournament => tournament.IsOver)).Distinct().Where(old => !old.Guilds.Exists(guild => Remembers(guild.GuildId, old))).ToArray())
        {
            store.Remove(old);
        }

        var served = store.All<TalkRoom>().Where(static room => room is { Type: ChatRoomType.GuildBattle, RoomId.MatchId: > 0 })
            .Where(room => store.Peek<Tournament>(room.RoomId.MatchId) is not { } tournament || (tournament.IsOver && Array.Exists(drawn, guild => guild.Id == room.RoomId.X)));
        foreach (var room in served)
        {
            rooms.Close(room.RoomId);
        }

        bool Remembers(long guildId, Tournament old) => guilds.Peek(guildId) is { HasPeople: true } && All(guildId).Take(Kept).Contains(old);
    }
}
