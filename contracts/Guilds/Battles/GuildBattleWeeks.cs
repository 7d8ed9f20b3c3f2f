using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.GuildBattle;

/// <summary>One time section of a guild battle.</summary>
[MessagePackObject]
public class GuildBattleTimeMasterResponse
{
    /// <summary>Length of the section in minutes.</summary>
    [Key(0)]
    public int SectionMinutes { get; set; }

    /// <summary>Battle or Interlude.</summary>
    [Key(1)]
    public GuildBattleSectionType SectionType { get; set; }

    /// <summary>The half of the battle.</summary>
    [Key(2)]
    public GuildBattleSegment SegmentType { get; set; }

    /// <summary>Number of the section in the running order.</summary>
    [Key(3)]
    public int Seq { get; set; }
}

/// <summary>The rewards for one final tournament rank.</summary>
[MessagePackObject]
public class GuildBattleTornamentRewardResponse
{
    /// <summary>The final rank in the tournament to which the rewards belong.</summary>
    [Key(0)]
    public int RequireRank { get; set; }

    [Key(1)]
    public GuildBattleRewardResponse[] Rewards { get; set; } = null!;
}

/// <summary>One pairing of two guilds in the tournament bracket.</summary>
[MessagePackObject]
public class GuildBattleTournamentPairResponse
{
    /// <summary>Number of the pairing within the bracket.</summary>
    [Key(0)]
    public int RivalId { get; set; }

    /// <summary>Guild id of the left guild.</summary>
    [Key(1)]
    public long Left { get; set; }

    /// <summary>Guild id of the right guild.</summary>
    [Key(2)]
    public long Right { get; set; }

    [Key(3)]
    public GuildBattleResultType LeftGuildResult { get; set; }
}

/// <summary>The bracket of an eight-guild tournament with two sides.</summary>
[MessagePackObject]
public class GuildBattleTournamentResponse
{
    /// <summary>The winners' side.</summary>
    [Key(0)]
    public GuildBattleTournamentPairResponse[][] WinSide { get; set; } = null!;

    /// <summary>The losers' side.</summary>
    [Key(1)]
    public GuildBattleTournamentPairResponse[][] LoseSide { get; set; } = null!;

    [Key(2)]
    public GuildBattleTournamnetGuildResponse[] Guilds { get; set; } = null!;

    /// <summary>The rank of the player's guild in the tournament.</summary>
    [Key(3)]
    public Int32Nullable OwnRank { get; set; }

    /// <summary>The rewards for OwnRank.</summary>
    [Key(4)]
    public GuildBattleTornamentRewardResponse RankReward { get; set; } = null!;

    /// <summary>Whether the player's guild is on the winners' side.</summary>
    [Key(5)]
    public bool IsOwnGuildWinSide { get; set; }
}

/// <summary>One guild of the tournament.</summary>
[MessagePackObject]
public class GuildBattleTournamnetGuildResponse
{
    /// <summary>The guild's id, as used in Left and Right of the pairs.</summary>
    [Key(0)]
    public long GuildId { get; set; }

    /// <summary>The guild's name.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;
}

/// <summary>The kind of a guild battle with its display name.</summary>
[MessagePackObject]
public class GuildBattleTypeMasterResponse
{
    [Key(0)]
    public GuildBattleType BattleType { get; set; }

    /// <summary>Display name of the kind.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;
}

/// <summary>One member of a guild in a match, with the battle record, deck, power and player record.</summary>
[MessagePackObject]
public class GuildBattleUserResponse
{
    /// <summary>The member's record in the match.</summary>
    [Key(0)]
    public MatchGuildBattleUserResponse BattleUser { get; set; } = null!;

    /// <summary>The member's current guild battle deck.</summary>
    [Key(1)]
    public DeckResponse CurrentDeck { get; set; } = null!;

    [Key(2)]
    public PowerResponse CurrentPower { get; set; } = null!;

    /// <summary>The member's power after synchronisation.</summary>
    [Key(3)]
    public PowerResponse SyncPower { get; set; } = null!;

    [Key(4)]
    public RoleType CurrentRole { get; set; }

    /// <summary>The member's player record.</summary>
    [Key(5)]
    public UserResponse User { get; set; } = null!;
}

/// <summary>One guild battle week.</summary>
[MessagePackObject]
public class GuildBattleWeeklyMasterResponse
{
    /// <summary>The kind of week.</summary>
    [Key(0)]
    public GuildBattleEventType EventType { get; set; }

    /// <summary>First battle day of the week.</summary>
    [Key(1)]
    public DateTime FromBattleDate { get; set; }

    /// <summary>Last battle day of the week.</summary>
    [Key(2)]
    public DateTime ToBattleDate { get; set; }

    /// <summary>Number of the week.</summary>
    [Key(3)]
    public int WeeklyNo { get; set; }
}

/// <summary>The guild's record in the current week.</summary>
[MessagePackObject]
public class GuildBattleWeeklyResponse
{
    /// <summary>Battles won this week.</summary>
    [Key(0)]
    public int WinNum { get; set; }

    /// <summary>Battles lost this week.</summary>
    [Key(1)]
    public int LoseNum { get; set; }

    /// <summary>Battles remaining this week.</summary>
    [Key(2)]
    public int RemainNum { get; set; }
}
