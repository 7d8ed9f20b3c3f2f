using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

internal sealed record EndRankingEvent(long GuildId, int EventId) : IErrand;

/// <summary>A guild's part in the ranking events. It goes with the guild.</summary>
internal sealed class RankingEntry
{
    public int EventId { get; set; }

    public GuildBattleEventClassType Class { get; set; }

    /// <summary>The time of the day whose battles count.</summary>
    public int EntryId { get; set; }

    public int WinPoint { get; set; }

    public int Wins { get; set; }

    public int Losses { get; set; }

    public long TotalGp { get; set; }

    /// <summary>How many tournaments have counted.</summary>
    public int Count { get; set; }

    /// <summary>The days whose battles are in it.</summary>
    public List<DateOnly> Days { get; set; } = [];

    /// <summary>The latest first.</summary>
    public List<GuildEventBattleResponse> Past { get; set; } = [];
}

/// <summary>
/// The week's ranking of guilds by their battles at a time that they have chosen. Residents' guilds take part without fighting: what
/// they have reached by now follows from the date.
/// </summary>
internal sealed class RankingEvents(
    RankingEventTables tables, Guilds guilds, Lazy<GuildRecords> records, Players players, GiftBoxes gifts, Agenda agenda, Calendar calendar)
    : IFillsGuild, IHears<GuildFought>, IHears<GuildEntriesChanged>, IRuns<EndRankingEvent>
{
    public const string Kind = "GuildRankingEvent";

    private const int KeptResults = 10;

    /// <summary>A guild sees so many places above its own, and as many below.</summary>
    private const int Neighbours = 10;

    /// <summary>Guilds choose their class on the first day.</summary>
    private static readonly TimeSpan entryTime = 1.Days();

    /// <summary>Clients take the end of a time as a part of it.</summary>
    private static readonly TimeSpan moment = 1.Seconds();

    private Occasion Current => calendar.Latest(Kind, 1);

    private bool IsOn => calendar.Now < Current.To;

    private bool IsEntryOpen => calendar.Now < Current.From + entryTime;

    public void Fill(Guild guild, GuildResponse record)
    {
        if (IsOn)
        {
            record.GuildBattleEvent = Of(guild);
        }
        else
        {
            record.LastGuildBattleEvent = Of(guild);
        }

        record.GuildBattleHistory.EventBattleResponses = [.. guild.Section<RankingEntry>().Past];
    }

    public GuildBattleEventResponse Of(Guild guild)
    {
        var (week, entry) = (Current, EntryOf(guild) is { Class: GuildBattleEventClassType.None } none ? none : StandingOf(guild));
        var ranking = entry.Class == GuildBattleEventClassType.None || IsEntryOpen ? [] : RankingOf(entry.Class);
        var place = PlaceOf(guild, ranking);
        return new()
        {
            EventId = week.Number,
            EventType = GuildBattleEventType.Ranking,
            Name = tables.RankingEventRule.Name,
            EntryFromDate = At(week.From),
            EntryToDate = At(week.From + entryTime - moment),
            FromDate = week.From + entryTime,
            ToDate = week.To - moment,
            GuildBattleRankingEvent = new()
            {
                EntryId = entry.EntryId,
                EntryClass = entry.Class,
                Rank = place,
                WinPoint = entry.WinPoint,
                TotalGp = entry.TotalGp,
                EntryCount = entry.Count,
                GroupId = ranking.Length > 0 ? (int)entry.Class : 0,
                Group = ranking.Length > 0 ? new() { GroupId = (int)entry.Class, ClassType = entry.Class, Entryid = entry.EntryId, Name = $"{(char)('A' + (int)entry.Class - 1)}" } : null!,
                EventClasses = tables.RankingEventClass,
                AroundRanking = [.. ranking.Index().Where(row => Math.Abs(row.Index + 1 - place) <= Neighbours).Select(row => new GuildBattleRankingAroundRankResponse
                {
                    Rank = row.Index + 1,
                    WinPoint = row.Item.Entry.WinPoint,
                    TotalGp = row.Item.Entry.TotalGp,
                    Guild = records.Value.CardOf(row.Item.Guild),
                })],
                HeaderAssetSources = new()
                {
                    EntryAssetSource = tables.RankingEventRule.EntryHeader,
                    OpenAssetSource = tables.RankingEventRule.OpenHeader,
                    CloseAssetSource = tables.RankingEventRule.CloseHeader,
                },
            },
        };
    }

    public GuildBattleEventRewardResponse Rewards() => new()
    {
        EntryRewardsByClassType = [.. tables.RankingEventReward.Where(static row => !row.IsForPlace)],
        RankingGuildRewardsByClassType = [.. tables.RankingEventReward.Where(static row => row.IsForPlace)],
    };

    /// <summary>Enters a guild, or changes its entry while that is possible.</summary>
    public void Enter(Guild guild, GuildBattleEventClassType type, int entryId)
    {
        Refusal.Unless(IsOn, "活動已經結束了。");
        var row = Array.Find(tables.RankingEventClass, row => row.Class == type) ?? throw Refusal.Invalid();
        Refusal.Unless(guild.Rank >= row.RequireGuildRank, $"公會階級要在{row.RequireGuildRank}級以上。");
        Refusal.Unless(entryId != 0 && (guild.Entry1 == entryId || guild.Entry2 == entryId), "公會沒有報名這個時段的公會戰。");
        Refusal.Unless(IsEntryOpen || EntryOf(guild).Class == GuildBattleEventClassType.None, "報名期間已經結束，無法變更。");
        Begin(guild, type, entryId);
    }

    /// <summary>A guild that a resident leads goes on from where it has stood without people. What they have been told of past days stays so.</summary>
    public void EnterAsResident(Guild guild)
    {
        var isEntered = EntryOf(guild).Class != GuildBattleEventClassType.None;
        if (IsOn || isEntered)
        {
            var (past, entry) = (StandingOf(guild), isEntered ? guild.Section<RankingEntry>() : Begin(guild, ClassOf(guild), guild.Entry1));
            (entry.WinPoint, entry.Wins, entry.Losses, entry.TotalGp, entry.Days) = (past.WinPoint, past.Wins, past.Losses, past.TotalGp, past.Days);
        }
    }

    /// <summary>What a guild has reached this week, to read only.</summary>
    public RankingEntry StandingOf(Guild guild) => guilds.IsLedByResident(guild) ? Guess(guild) : EntryOf(guild);

    /// <summary>A guild's wins and losses this week. Residents have fought on the days on which nobody has come to them, too.</summary>
    public (int Wins, int Losses) WeekOf(Guild guild)
    {
        var career = guild.Section<GuildCareer>();
        var fought = career.Week >= calendar.Monday ? (career.WeekWins, career.WeekLosses) : default;
        return guilds.IsLedByResident(guild) && StandingOf(guild) is var standing && (standing.Wins, standing.Losses).CompareTo(fought) > 0 ? (standing.Wins, standing.Losses) : fought;
    }

    /// <summary>Whoever gives up the time gives up the event, unless it is over. Residents fight for it whenever people first come on a day.</summary>
    public void Hear(GuildEntriesChanged happening)
    {
        var guild = happening.Guild;
        var entry = guild.Section<RankingEntry>();
        if (IsOn && entry.EntryId != 0 && entry.EntryId != guild.Entry1 && entry.EntryId != guild.Entry2 && !guilds.IsLedByResident(guild))
        {
            GiveUp(entry);
        }
    }

    public void Hear(GuildFought happening)
    {
        var (guild, tournament, duel) = happening;
        var (entry, day) = (guild.Section<RankingEntry>(), DateOnly.FromDateTime(tournament.Start));
        if (entry.EventId != Current.Number || !IsOn || tournament.Start < Current.From + entryTime)
        {
            return;
        }

        if (!entry.Days.Contains(day) && guilds.IsLedByResident(guild))
        {
            entry.EntryId = tournament.EntryId;
        }

        if (entry.EntryId != tournament.EntryId)
        {
            return;
        }

        if (!entry.Days.Contains(day))
        {
            entry.Days.Add(day);
        }

        var isWon = duel.Winner == guild.Id;
        (entry.Wins, entry.Losses) = isWon ? (entry.Wins + 1, entry.Losses) : (entry.Wins, entry.Losses + 1);
        (entry.WinPoint, entry.TotalGp) = (entry.WinPoint + (isWon ? tables.RankingEventRule.WinPoint : 0), entry.TotalGp + duel.SideOf(guild.Id).Gp);
        if (tournament.IsOver)
        {
            entry.Count++;
            Pay(guild, "參加次數", RewardsOf(entry.Class, isForPlace: false).Where(row => row.RequireNum == entry.Count));
        }
    }

    public void Run(EndRankingEvent errand)
    {
        if (guilds.Peek(errand.GuildId) is null || guilds.Get(errand.GuildId) is not { } guild || guild.Section<RankingEntry>() is not { Class: not GuildBattleEventClassType.None } entry
            || entry.EventId != errand.EventId)
        {
            return;
        }

        var (place, standing, week) = (PlaceOf(guild, RankingOf(entry.Class)), StandingOf(guild), Current);
        var bands = RewardsOf(entry.Class, isForPlace: true).GroupBy(static row => row.RequireNum).OrderBy(static rows => rows.Key).ToArray();
        Pay(guild, $"第{place}名", bands.FirstOrDefault(band => place <= band.Key, bands[^1]));
        entry.Past =
        [
            new()
            {
                DateFrom = week.From,
                DateTo = week.To - moment,
                EventName = tables.RankingEventRule.Name,
                LeagueName = entry.Class == GuildBattleEventClassType.High ? "上級" : "中級",
                Rank = place,
                WinNum = standing.Wins,
                LoseNum = standing.Losses,
                GP = standing.TotalGp,
            },
            .. entry.Past.Take(KeptResults - 1),
        ];
    }

    private static DateTimeNullable At(DateTime time) => new((long)(time - DateTime.UnixEpoch).TotalMilliseconds, true);

    /// <summary>Whoever enters the same event again goes on counting tournaments, since each number of them is paid once.</summary>
    private static void GiveUp(RankingEntry entry) =>
        (entry.Class, entry.EntryId, entry.WinPoint, entry.Wins, entry.Losses, entry.TotalGp, entry.Days) = (GuildBattleEventClassType.None, 0, 0, 0, 0, 0, []);

    private static int PlaceOf(Guild guild, (Guild Guild, RankingEntry Entry)[] ranking) => Array.FindIndex(ranking, row => row.Guild.Id == guild.Id) + 1;

    /// <summary>To read only; empty for a guild that hasn't entered this time.</summary>
    private RankingEntry EntryOf(Guild guild) => guild.Section<RankingEntry>() is var entry && entry.EventId == Current.Number ? entry : new();

    private RankingEntry Begin(Guild guild, GuildBattleEventClassType type, int entryId)
    {
        var entry = guild.Section<RankingEntry>();
        if (entry.EventId != Current.Number)
        {
            GiveUp(entry);
            entry.Count = 0;
        }

        (entry.EventId, entry.Class, entry.EntryId) = (Current.Number, type, entryId);
        agenda.NoLaterThan(Current.To, new EndRankingEvent(guild.Id, Current.Number));
        return entry;
    }

    private GuildBattleEventClassType ClassOf(Guild guild) =>
        tables.RankingEventClass.Where(row => guild.Rank >= row.RequireGuildRank).MaxBy(static row => row.RequireGuildRank)!.Class;

    private IEnumerable<RankingEventRewardRow> RewardsOf(GuildBattleEventClassType type, bool isForPlace) =>
        tables.RankingEventReward.Where(row => row.ClassType == type && row.IsForPlace == isForPlace).OrderBy(static row => row.Seq);

    private void Pay(Guild guild, string reason, IEnumerable<RankingEventRewardRow> rows)
    {
        Reward[] rewards = [.. rows.Select(static row => Reward.Of(row.SolvaneObject))];
        foreach (var member in guilds.PeopleOf(guild, calendar.Now - 7.Days()))
        {
            gifts.Send(players.Get(member.Uid), $"{tables.RankingEventRule.Name}「{reason}」的報酬", rewards);
        }
    }

    /// <summary>The guilds of a class, the best first.</summary>
    private (Guild Guild, RankingEntry Entry)[] RankingOf(GuildBattleEventClassType type) =>
    [
        .. guilds.All.Select(guild => (Guild: guild, Entry: StandingOf(guild)))
            .Where(row => row.Entry.Class == type)
            .OrderByDescending(static row => row.Entry.WinPoint).ThenByDescending(static row => row.Entry.TotalGp).ThenBy(static row => row.Guild.Id),
    ];

    /// <summary>
    /// What a resident guild has reached by now: a tournament on each day that people have left to it, with the luck that it usually
    /// has. Until people come, it takes part in the highest class that it may. The day's first tournament counts, whenever it is.
    /// </summary>
    private RankingEntry Guess(Guild guild)
    {
        var (known, until) = (EntryOf(guild), calendar.Now < Current.To ? calendar.Now : Current.To);
        var entry = new RankingEntry
        {
            Class = known.Class != GuildBattleEventClassType.None ? known.Class : ClassOf(guild),
            EntryId = IsOn && !known.Days.Contains(calendar.Today) ? guild.Entry1 : known.EntryId,
            Wins = known.Wins,
            Losses = known.Losses,
            TotalGp = known.TotalGp,
            Count = known.Count,
            Days = [.. known.Days],
        };

        // People can still fight on the present day. A new guild hasn't fought more this week than in all.
        var wait = guilds.PeopleOf(guild).Any() ? 24.Hours() : 12.Hours();
        for (var day = Current.From + entryTime; day + wait <= until && entry.Wins + entry.Losses + Tournament.BattleCount <= guild.Wins + guild.Losses; day += 1.Days())
        {
            if (entry.Days.Contains(DateOnly.FromDateTime(day)))
            {
                continue;
            }

            entry.Days.Add(DateOnly.FromDateTime(day));
            var random = Dice.For(Kind, (guild.Id * 1_000_000) + DateOnly.FromDateTime(day).DayNumber);
            for (var battle = 0; battle < Tournament.BattleCount; battle++)
            {
                var isWon = random.Chance((guild.Wins + 1.0) / (guild.Wins + guild.Losses + 2));
                (entry.Wins, entry.Losses) = isWon ? (entry.Wins + 1, entry.Losses) : (entry.Wins, entry.Losses + 1);
                entry.TotalGp += (long)(tables.RankingEventRule.ResidentGp * (1 + ((int)guild.Rank / 10)) * (0.8 + (random.NextDouble() * 0.4)));
            }
        }

        entry.WinPoint = entry.Wins * tables.RankingEventRule.WinPoint;
        return entry;
    }
}

internal sealed class RankingEventAnswers(Session session, Guilds guilds, RankingEvents events) : IAnswers<IGuildBattle>
{
    public GuildBattleEventResponse EntryRankingEventAsync(GuildBattleEventClassType entryClass, int entryId)
    {
        var guild = guilds.Managed(session.Player);
        events.Enter(guild, entryClass, entryId);
        return events.Of(guild);
    }

    /// <summary>All events bring the same.</summary>
    public GuildBattleEventRewardResponse GetEventRewardsAsync(int eventId) => events.Rewards();
}
