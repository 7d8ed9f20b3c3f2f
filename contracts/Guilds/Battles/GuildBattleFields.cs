using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.GuildBattle;

/// <summary>The player's guild battle deck per role and the current role and job.</summary>
[MessagePackObject]
public class GuildBattleDeckIndexResponse
{
    /// <summary>Deck used in the role Fighter.</summary>
    [Key(0)]
    public int FighterDeckId { get; set; }

    /// <summary>Deck used in the role Healer.</summary>
    [Key(1)]
    public int HealerDeckId { get; set; }

    /// <summary>Deck used in the role Sorcerer.</summary>
    [Key(2)]
    public int SorcererDeckId { get; set; }

    /// <summary>Deck used in the role Hunter.</summary>
    [Key(3)]
    public int HunterDeckId { get; set; }

    /// <summary>The role the player has chosen for guild battles.</summary>
    [Key(4)]
    public RoleType CurrentRoleType { get; set; }

    /// <summary>The job the player has set.</summary>
    [Key(5)]
    public int CurrentJobId { get; set; }
}

/// <summary>Where the player's running battle takes place.</summary>
[MessagePackObject]
public class GuildBattleGuildEndPointResponse
{
    /// <summary>Address and port of the battle server.</summary>
    [Key(0)]
    public PhotonEndPointInfo EndPoint { get; set; } = null!;

    /// <summary>Id of the battle field to join.</summary>
    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>Login stamp granted on this entry.</summary>
    [Key(2)]
    public GuildBattleStampResultResponse StampResult { get; set; } = null!;
}

/// <summary>One line of job points granted by a guild battle.</summary>
[MessagePackObject]
public class GuildBattleJobPRewardResponse
{
    /// <summary>Label of the line.</summary>
    [Key(0)]
    public string Name { get; set; } = null!;

    /// <summary>Job points granted by the line.</summary>
    [Key(1)]
    public int JobP { get; set; }
}

/// <summary>A guild's wins and losses over its last ten guild battles.</summary>
[MessagePackObject]
public class GuildBattleLast10Response
{
    /// <summary>Battles won.</summary>
    [Key(0)]
    public int WinNum { get; set; }

    /// <summary>Battles lost.</summary>
    [Key(1)]
    public int LoseNum { get; set; }
}

/// <summary>The deck that one member of a guild used in its last guild battle.</summary>
[MessagePackObject]
public class GuildBattleLastDeckResponse
{
    [Key(1)]
    public DeckJobResponse CurrentDeck { get; set; } = null!;

    [Key(2)]
    public UserResponse UserResponse { get; set; } = null!;

    /// <summary>The battle field the member was placed on.</summary>
    [Key(3)]
    public GuildBattleFieldType Field { get; set; }
}

/// <summary>The state of a guild battle matching of the own guild.</summary>
[MessagePackObject]
public class GuildBattleMatchingResponse
{
    /// <summary>The own guild's side of the match.</summary>
    [Key(0)]
    public MatchGuildBattleGuildResponse BattleGuild { get; set; } = null!;

    [Key(1)]
    public GuildBattleTypeMasterResponse BattleType { get; set; } = null!;

    /// <summary>End time of the battle.</summary>
    [Key(2)]
    public DateTime? CloseTime { get; set; }

    /// <summary>The own guild.</summary>
    [Key(3)]
    public GuildResponse Guild { get; set; } = null!;

    /// <summary>Stage of the matching and of the battle.</summary>
    [Key(4)]
    public GuildBattleMatchingStatus MatchingStatus { get; set; }

    [Key(5)]
    public MatchGuildBattleMasterResponse MatchMaster { get; set; } = null!;

    /// <summary>The own guild's members in the battle.</summary>
    [Key(6)]
    public GuildBattleUserResponse[] OwnUsers { get; set; } = null!;

    [Key(7)]
    public DateTime? ReadyTime { get; set; }

    /// <summary>The requesting player's own command-skill rows.</summary>
    [Key(8)]
    public GuildBattleCommandSkillRankingResponse[] SelfSkillRanking { get; set; } = null!;

    [Key(9)]
    public GuildBattleCommandSkillRankingResponse[] SkillRanking { get; set; } = null!;

    [Key(10)]
    public DateTime? StartTime { get; set; }

    /// <summary>The opponent's side of the match.</summary>
    [Key(11)]
    public MatchGuildBattleGuildResponse TargetBattleGuild { get; set; } = null!;

    /// <summary>The opponent guild.</summary>
    [Key(12)]
    public GuildResponse TargetGuild { get; set; } = null!;

    /// <summary>The opponent's members in the battle.</summary>
    [Key(13)]
    public GuildBattleUserResponse[] TargetUsers { get; set; } = null!;

    /// <summary>The time sections of the battle in order, each with its length in minutes.</summary>
    [Key(14)]
    public GuildBattleTimeMasterResponse[] TimeMaster { get; set; } = null!;

    /// <summary>The weekly schedule row of the battle.</summary>
    [Key(15)]
    public GuildBattleWeeklyMasterResponse WeeklyMaster { get; set; } = null!;

    /// <summary>The own guild's last-ten record.</summary>
    [Key(16)]
    public GuildBattleLast10Response OwnLast10 { get; set; } = null!;

    /// <summary>The opponent's last-ten record.</summary>
    [Key(17)]
    public GuildBattleLast10Response TargetLast10 { get; set; } = null!;

    [Key(18)]
    public GuildBattleTournamentResponse TournamentInfo { get; set; } = null!;
}

/// <summary>What happened on the battle fields since the player last looked.</summary>
[MessagePackObject]
public class GuildBattleMoveFieldCountResponse
{
    /// <summary>Number of moves since the player's last access.</summary>
    [Key(0)]
    public int Count { get; set; }

    /// <summary>The player's own position was moved.</summary>
    [Key(1)]
    public bool IsMoveOwnPosition { get; set; }

    /// <summary>The matching state now.</summary>
    [Key(2)]
    public GuildBattleMatchingResponse Matching { get; set; } = null!;
}

/// <summary>The answer to a move between battle fields.</summary>
[MessagePackObject]
public class GuildBattleMoveFieldResponse
{
    /// <summary>The matching state after the move.</summary>
    [Key(0)]
    public GuildBattleMatchingResponse Matching { get; set; } = null!;

    /// <summary>What the move did.</summary>
    [Key(1)]
    public ReserveFieldResultType Result { get; set; }
}

/// <summary>The answer to a field reservation.</summary>
[MessagePackObject]
public class GuildBattleReservedFieldResponse
{
    /// <summary>The own guild after the reservation.</summary>
    [Key(0)]
    public GuildResponse Guild { get; set; } = null!;

    /// <summary>What the reservation did.</summary>
    [Key(1)]
    public ReserveFieldResultType Result { get; set; }
}
