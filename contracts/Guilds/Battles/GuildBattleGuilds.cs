using Solvane.Share.Responses.Guild;

namespace Solvane.Share.Responses.GuildBattle;

[MessagePackObject]
public class GuildBattleEventResponse
{
    [Key(0)]
    public int EventId { get; set; }

    /// <summary>Normal, Ranking or Ragnarok.</summary>
    [Key(1)]
    public GuildBattleEventType EventType { get; set; }

    /// <summary>Display name of the event.</summary>
    [Key(2)]
    public string Name { get; set; } = null!;

    /// <summary>Start of the event.</summary>
    [Key(3)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the event.</summary>
    [Key(4)]
    public DateTime ToDate { get; set; }

    /// <summary>Start of the entry period, or no value.</summary>
    [Key(5)]
    public DateTimeNullable EntryFromDate { get; set; }

    /// <summary>End of the entry period, or no value.</summary>
    [Key(6)]
    public DateTimeNullable EntryToDate { get; set; }

    /// <summary>The own guild's ranking event state.</summary>
    [Key(7)]
    public GuildBattleRankingEventResponse GuildBattleRankingEvent { get; set; } = null!;
}

/// <summary>One row of the event ranking near the own guild.</summary>
[MessagePackObject]
public class GuildBattleRankingAroundRankResponse
{
    /// <summary>Rank of the guild in the event.</summary>
    [Key(0)]
    public int Rank { get; set; }

    [Key(1)]
    public int WinPoint { get; set; }

    [Key(2)]
    public long TotalGp { get; set; }

    [Key(3)]
    public GuildResponse Guild { get; set; } = null!;
}

/// <summary>The own guild's state in a ranking event.</summary>
[MessagePackObject]
public class GuildBattleRankingEventResponse
{
    /// <summary>Id of the guild's entry.</summary>
    [Key(0)]
    public int EntryId { get; set; }

    /// <summary>Class the guild entered.</summary>
    [Key(1)]
    public GuildBattleEventClassType EntryClass { get; set; }

    /// <summary>The guild's rank.</summary>
    [Key(2)]
    public int Rank { get; set; }

    /// <summary>The guild's win points.</summary>
    [Key(3)]
    public int WinPoint { get; set; }

    /// <summary>The guild's total GP.</summary>
    [Key(4)]
    public long TotalGp { get; set; }

    /// <summary>Id of the guild's ranking group.</summary>
    [Key(5)]
    public int GroupId { get; set; }

    [Key(6)]
    public GuildBattleEventClassResponse[] EventClasses { get; set; } = null!;

    /// <summary>The guild's ranking group.</summary>
    [Key(7)]
    public GuildBattleRankingGroupResponse Group { get; set; } = null!;

    /// <summary>Ranking rows around the guild.</summary>
    [Key(8)]
    public GuildBattleRankingAroundRankResponse[] AroundRanking { get; set; } = null!;

    /// <summary>Header images of the event.</summary>
    [Key(9)]
    public GuildBattleRankingEventHeaderAssetResponse HeaderAssetSources { get; set; } = null!;

    [Key(10)]
    public int EntryCount { get; set; }
}
