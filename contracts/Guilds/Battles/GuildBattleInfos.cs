using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Share.Responses.Guild;

/// <summary>The guild's record in the current guild battle week.</summary>
[MessagePackObject]
public class CurrentWeeklyGuildBattleResponse
{
    /// <summary>Start of the week.</summary>
    [Key(0)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the week.</summary>
    [Key(1)]
    public DateTime ToDate { get; set; }

    /// <summary>The guild's rank in this week.</summary>
    [Key(2)]
    public GuildRank Rank { get; set; }

    /// <summary>Matches won this week.</summary>
    [Key(3)]
    public int WinNum { get; set; }

    /// <summary>Matches lost this week.</summary>
    [Key(4)]
    public int LoseNum { get; set; }
}

/// <summary>The guild battle summary of a guild.</summary>
[MessagePackObject]
public class GuildBattleHistoryResponse
{
    /// <summary>The guild battle record.</summary>
    [Key(0)]
    public GuildBattleResponse BattleResponse { get; set; } = null!;

    /// <summary>The guild's results in past guild battle events.</summary>
    [Key(1)]
    public GuildEventBattleResponse[] EventBattleResponses { get; set; } = null!;
}

/// <summary>The guild's overall guild battle record.</summary>
[MessagePackObject]
public class GuildBattleResponse
{
    /// <summary>Guild battles won.</summary>
    [Key(0)]
    public int WinNum { get; set; }

    /// <summary>The best rank the guild has reached.</summary>
    [Key(1)]
    public GuildRank MaxRank { get; set; }

    /// <summary>The current week.</summary>
    [Key(2)]
    public CurrentWeeklyGuildBattleResponse WeeklyInfo { get; set; } = null!;

    /// <summary>Rankings of the members, one list per kind of ranking.</summary>
    [Key(3)]
    public GuildBattleUserRankingListResponse[] UserRankings { get; set; } = null!;

    /// <summary>The command skills that earned the most GP.</summary>
    [Key(4)]
    public GuildBattleCommandSkillRankingResponse[] SkillRankings { get; set; } = null!;

    /// <summary>The guild's sides of today's finished matches.</summary>
    [Key(5)]
    public MatchGuildBattleGuildResponse[] TodaysPastMatch { get; set; } = null!;
}

/// <summary>One ranking of the guild's members.</summary>
[MessagePackObject]
public class GuildBattleUserRankingListResponse
{
    [Key(0)]
    public string RankName { get; set; } = null!;

    /// <summary>Text written directly after each row's Value when the row is shown.</summary>
    [Key(1)]
    public string ValueSuffix { get; set; } = null!;

    [Key(2)]
    public GuildBattleUserRankingResponse[] Users { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleUserRankingResponse
{
    /// <summary>User id of the member.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>Place in the ranking.</summary>
    [Key(1)]
    public int Rank { get; set; }

    [Key(2)]
    public long Value { get; set; }
}

/// <summary>The guild's result in one past guild battle event.</summary>
[MessagePackObject]
public class GuildEventBattleResponse
{
    /// <summary>Start of the event.</summary>
    [Key(0)]
    public DateTime DateFrom { get; set; }

    /// <summary>End of the event.</summary>
    [Key(1)]
    public DateTime DateTo { get; set; }

    [Key(2)]
    public string EventName { get; set; } = null!;

    /// <summary>Name of the league the guild fought in.</summary>
    [Key(3)]
    public string LeagueName { get; set; } = null!;

    /// <summary>The guild's final place.</summary>
    [Key(4)]
    public int Rank { get; set; }

    /// <summary>Matches won.</summary>
    [Key(5)]
    public int WinNum { get; set; }

    /// <summary>Matches lost.</summary>
    [Key(6)]
    public int LoseNum { get; set; }

    /// <summary>GP the guild earned.</summary>
    [Key(7)]
    public long GP { get; set; }
}

/// <summary>One member's guild battle field reservations.</summary>
[MessagePackObject]
public class GuildUserReservedFieldResponse
{
    /// <summary>User id of the member.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>The field the member has reserved.</summary>
    [Key(2)]
    public GuildBattleFieldType ReservedFieldType { get; set; }

    /// <summary>The field of the second reservation.</summary>
    [Key(3)]
    public GuildBattleFieldType ReservedFieldType2 { get; set; }

    [Key(4)]
    public PlayerPosition ReservedFieldPos { get; set; }

    /// <summary>The position of the second reservation.</summary>
    [Key(5)]
    public PlayerPosition ReservedFieldPos2 { get; set; }
}
