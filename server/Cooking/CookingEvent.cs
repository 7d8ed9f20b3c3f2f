namespace Solvane.Server;

/// <summary>Knows whether a player fights in a tournament of the guilds, and can't cook meanwhile.</summary>
internal interface IKnowsTournaments : IHook
{
    bool IsInTournament(uint uid);
}

/// <param name="After">The last guild that has been paid. A few are in each turn, however many there are.</param>
internal sealed record CloseKitchen(int Season, long After = 0) : IErrand;

/// <summary>A guild's pot is used for the first time in an event.</summary>
internal sealed record PotLit(Guild Guild, CookingPot Pot);

/// <summary>The weekly event in which guilds cook: when it is, who may stand at which pot, and what everybody has done in it.</summary>
internal sealed class CookingEvent(CookingTables tables, Guilds guilds, Unions unions, Store store, Calendar calendar, Agenda agenda, Hooks hooks)
{
    private const string EventKind = "Cooking";

    /// <summary>The most materials of a resident in a whole event.</summary>
    private const int ResidentPoints = 160;

    /// <summary>What a whole guild of residents serves in an event without anybody watching.</summary>
    private const int QuietDishes = 12;

    private const int PointsPerDish = 95;

    /// <summary>The present event, or the last one while there is none.</summary>
    public Occasion Span => calendar.Latest(EventKind, 1);

    public bool IsOpen => calendar.On(EventKind, 1) is not null;

    /// <summary>How much of the event is over, from 0 to 1.</summary>
    private double Progress => Math.Clamp((calendar.Now - Span.From) / (Span.To - Span.From), 0, 1);

    public CookingEventStatus StatusFor(Player player, long guildId) => !IsOpen ? CookingEventStatus.OutOfEventPeriod
        : guilds.Of(player.Uid) is not { } own ? CookingEventStatus.NotInGuild
        : hooks.Of<IKnowsTournaments>().Any(area => area.IsInTournament(player.Uid)) ? CookingEventStatus.DuringGuildBattle
        : !AlliesOf(own).Contains(guildId) ? CookingEventStatus.UnionInfoUpdating
        : CookingEventStatus.Running;

    /// <summary>The guild and those in union with it, itself first.</summary>
    public long[] AlliesOf(Guild guild) => [guild.Id, .. unions.Of(guild.Id)?.GuildIds.Where(id => id != guild.Id) ?? []];

    /// <summary>Takes the guilds at whose pots the player may stand, their own first.</summary>
    public Guild[] TablesOf(Player player) => guilds.Of(player.Uid) is { } own ? [.. AlliesOf(own).Select(guilds.Get)] : [];

    /// <summary>The guild has to be taken.</summary>
    public CookingPot PotOf(Guild guild)
    {
        if (guild.Section<CookingPot>() is { } pot && pot.Season == Span.Number)
        {
            return pot;
        }

        var fresh = new CookingPot { Season = Span.Number, Residents = ResidentsOf(guild) };
        guild.Sections.Set(fresh);
        fresh.Told = PointsOf(guild);
        if (IsOpen)
        {
            agenda.NoLaterThan(Span.To, new CloseKitchen(fresh.Season));
        }

        hooks.Tell(new PotLit(guild, fresh));
        return fresh;
    }

    public int LevelOf(CookingPot pot) => Math.Min(tables.CookingRule.MostLevel, 1 + (pot.Dishes / tables.CookingRule.DishesPerLevel));

    public CookingPotType TypeAt(int level) => (CookingPotType)Math.Min((int)CookingPotType.Gold, 1 + ((level - 1) / tables.CookingRule.LevelsPerPot));

    public int JewelsAt(int level) => level - (((int)TypeAt(level) - 1) * tables.CookingRule.LevelsPerPot);

    /// <summary>What the eater wishes for next.</summary>
    public CookingFoodRow OrderOf(Guild guild) => Dice.For($"CookingOrder{PotOf(guild).Season}.{PotOf(guild).Dishes}", guild.Id).Pick(tables.CookingFood);

    /// <summary>How many dishes a guild's residents have served in an event without anybody watching.</summary>
    public int QuietDishesOf(Guild guild, int season) =>
        (int)((season == Span.Number ? Progress : 1) * QuietDishes * (guild.Section<CookingPot>() is { Residents: { } cooks } pot && pot.Season == season ? cooks : ResidentsOf(guild)) / Guild.MostMembers);

    /// <summary>The guild may only be read. Its residents have cooked all along, whether or not anybody has used the pot.</summary>
    public int PointsOf(Guild guild, int season) =>
        (guild.Section<CookingPot>().Season == season ? guild.Section<CookingPot>().Points : 0) + (QuietDishesOf(guild, season) * PointsPerDish);

    public int PointsOf(Guild guild) => PointsOf(guild, Span.Number);

    public int UnionPointsOf(Guild guild) => AlliesOf(guild).Sum(id => PointsOf(guilds.Peek(id)!));

    /// <summary>The player has to be taken.</summary>
    public CookingEffort EffortOf(Player player)
    {
        if (player.Section<CookingEffort>().Season != Span.Number)
        {
            player.Sections.Set(new CookingEffort { Season = Span.Number });
        }

        var effort = player.Section<CookingEffort>();
        if (effort.Day != calendar.Today)
        {
            (effort.Day, effort.Goals) = (calendar.Today, []);
        }

        return effort;
    }

    /// <summary>The player may only be read. Residents have cooked all along.</summary>
    public int PointsOf(Player player)
    {
        var effort = player.Section<CookingEffort>();
        var own = effort.Season == Span.Number ? effort.Points : 0;
        return player.IsResident ? own + (int)(Progress * Dice.For($"Cooking{Span.Number}", player.Uid).Next(ResidentPoints)) : own;
    }

    /// <summary>Nobody has to cook for allies that their guild doesn't have.</summary>
    public CookingMissionRow[] MissionsToday(Player player)
    {
        var hasAllies = guilds.Of(player.Uid) is { } own && unions.Of(own.Id) is not null;
        return
        [
            .. tables.CookingMission.Where(row => hasAllies || row.Goal != CookingGoal.PutInForAllies)
                .GroupBy(static row => row.Rank).Select(alike => alike.ElementAt(calendar.Today.DayNumber % alike.Count())),
        ];
    }

    /// <summary>What the player is to be told at a pot.</summary>
    public CookingNews NewsOf(Player player, long guildId)
    {
        var news = EffortOf(player).News;
        return news.TryGetValue(guildId, out var known) ? known : news[guildId] = new();
    }

    public long NextNewsId() => store.NextId<CookingNews>();

    private static int ResidentsOf(Guild guild) => guild.Uids.Count(static uid => uid < Players.UidBase);
}
