using Solvane.Share.Responses.Deck;

namespace Solvane.Share.Responses.GuildBattle;

/// <summary>The full account of one match as seen from the player's guild.</summary>
[MessagePackObject]
public class GuildBattleResultResponse
{
    /// <summary>The player's guild in this match.</summary>
    [Key(0)]
    public MatchGuildBattleGuildResponse BattleGuild { get; set; } = null!;

    [Key(1)]
    public GuildBattleTypeMasterResponse BattleType { get; set; } = null!;

    /// <summary>End of the match.</summary>
    [Key(2)]
    public DateTime? CloseTime { get; set; }

    [Key(3)]
    public MatchGuildBattleMasterResponse MatchMaster { get; set; } = null!;

    /// <summary>The members of the player's guild in the match, each with their battle record.</summary>
    [Key(4)]
    public GuildBattleUserResponse[] OwnUsers { get; set; } = null!;

    /// <summary>Ready time of the match.</summary>
    [Key(5)]
    public DateTime? ReadyTime { get; set; }

    /// <summary>The command-skill ranking entries of the player.</summary>
    [Key(6)]
    public GuildBattleCommandSkillRankingResponse[] SelfSkillRanking { get; set; } = null!;

    /// <summary>The command-skill ranking of the match.</summary>
    [Key(7)]
    public GuildBattleCommandSkillRankingResponse[] SkillRanking { get; set; } = null!;

    [Key(8)]
    public DateTime? StartTime { get; set; }

    /// <summary>The rival guild in this match.</summary>
    [Key(9)]
    public MatchGuildBattleGuildResponse TargetBattleGuild { get; set; } = null!;

    /// <summary>The members of the rival guild in the match.</summary>
    [Key(10)]
    public GuildBattleUserResponse[] TargetUsers { get; set; } = null!;

    [Key(11)]
    public GuildBattleTimeMasterResponse[] TimeMaster { get; set; } = null!;

    /// <summary>The battle week to which the match belongs.</summary>
    [Key(12)]
    public GuildBattleWeeklyMasterResponse WeeklyMaster { get; set; } = null!;

    /// <summary>Wins and losses of the player's guild over its last ten battles.</summary>
    [Key(13)]
    public GuildBattleLast10Response OwnLast10 { get; set; } = null!;

    /// <summary>The same for the rival guild.</summary>
    [Key(14)]
    public GuildBattleLast10Response TargetLast10 { get; set; } = null!;

    /// <summary>Job points earned in the match, one entry per name.</summary>
    [Key(15)]
    public GuildBattleJobPRewardResponse[] JobPRewards { get; set; } = null!;

    /// <summary>The tournament bracket that the match belongs to.</summary>
    [Key(16)]
    public GuildBattleTournamentResponse TournamentResponse { get; set; } = null!;
}

/// <summary>One line of a guild's match history.</summary>
[MessagePackObject]
public class GuildBattleResultSummaryResponse
{
    [Key(0)]
    public MatchGuildBattleMasterResponse MatchMaster { get; set; } = null!;

    /// <summary>When the match took place.</summary>
    [Key(1)]
    public DateTime MatchTime { get; set; }

    /// <summary>The player's guild in the match.</summary>
    [Key(2)]
    public MatchGuildBattleGuildResponse BattleGuild { get; set; } = null!;

    /// <summary>The rival guild in the match.</summary>
    [Key(3)]
    public MatchGuildBattleGuildResponse TargetBattleGuild { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleRewardListResponse
{
    [Key(0)]
    public GuildBattleRewardResponse[] GuildRewards { get; set; } = null!;

    [Key(1)]
    public GuildBattleRewardResponse[] PersonalEntryRewards { get; set; } = null!;

    /// <summary>Personal rewards by the number of fields won.</summary>
    [Key(2)]
    public GuildBattleFieldWinPersonalRewardMasterResponse[] PersonalFieldWinRewards { get; set; } = null!;

    /// <summary>Personal rewards for a won battle.</summary>
    [Key(3)]
    public GuildBattleRewardResponse[] PersonalWinRewards { get; set; } = null!;

    [Key(4)]
    public GuildBattleRewardResponse[] UnionRewards { get; set; } = null!;

    /// <summary>Personal rewards by the type of field won.</summary>
    [Key(5)]
    public GuildBattleFieldTypeWinPersonalRewardMasterResponse[] PersonalFieldTypeWinRewards { get; set; } = null!;

    /// <summary>Rewards by final tournament rank.</summary>
    [Key(6)]
    public GuildBattleTornamentRewardResponse[] TornamentRankRewards { get; set; } = null!;
}

/// <summary>Everything the guild battle top screen needs in one reply.</summary>
[MessagePackObject]
public class GuildBattleTopResponse
{
    /// <summary>The guild's current match and its state.</summary>
    [Key(0)]
    public GuildBattleMatchingResponse Matching { get; set; } = null!;

    /// <summary>The guild's previous match.</summary>
    [Key(1)]
    public GuildBattleMatchingResponse LastMatching { get; set; } = null!;

    [Key(2)]
    public DeckResponse CurrentGuildBattleDeck { get; set; } = null!;

    [Key(3)]
    public GuildBattleWeeklyMasterResponse CurrentWeek { get; set; } = null!;

    /// <summary>The player's guild battle login stamp card.</summary>
    [Key(4)]
    public GuildBattleLoginStampResponse StampInfo { get; set; } = null!;

    /// <summary>The reward tables of the guild battle.</summary>
    [Key(5)]
    public GuildBattleRewardListResponse GuildBattleReward { get; set; } = null!;

    /// <summary>The guild's wins, losses and remaining battles this week.</summary>
    [Key(6)]
    public GuildBattleWeeklyResponse WeeklyResults { get; set; } = null!;

    /// <summary>Address of the guild battle movie.</summary>
    [Key(7)]
    public string GuildBattleMovieUrl { get; set; } = null!;
}
