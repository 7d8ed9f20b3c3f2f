using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Shared.Enums;

namespace Solvane.Share.Responses.Colosseum;

/// <summary>The current season.</summary>
[MessagePackObject]
public class ColosseumRankingBattleEventResponse
{
    [Key(0)]
    public int EventId { get; set; }

    /// <summary>Start of the season.</summary>
    [Key(1)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the season, included.</summary>
    [Key(2)]
    public DateTime ToDate { get; set; }
}

/// <summary>The state of the colosseum button on the home screen.</summary>
[MessagePackObject]
public class ColosseumRankingBattleHomeInfoResponse
{
    [Key(0)]
    public string EventName { get; set; } = null!;

    [Key(1)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the season.</summary>
    [Key(2)]
    public DateTime ToDate { get; set; }

    /// <summary>Number of daily-reward marks.</summary>
    [Key(3)]
    public int DailyRewardMaxCount { get; set; }

    /// <summary>How many of the marks, counted from the first, show as obtained.</summary>
    [Key(4)]
    public int DailyRewardGetCount { get; set; }

    /// <summary>Whether matching is open now.</summary>
    [Key(5)]
    public bool IsMatchingTime { get; set; }
}

/// <summary>One daily matching window.</summary>
[MessagePackObject]
public class ColosseumRankingBattleMatchingScheduleTimeReponse
{
    [Key(0)]
    public int ScheduleId { get; set; }

    /// <summary>Start of the window, as a time of day.</summary>
    [Key(1)]
    public TimeSpan FromTime { get; set; }

    /// <summary>End of the window, as a time of day, included.</summary>
    [Key(3)]
    public TimeSpan ToTime { get; set; }
}

/// <summary>The closing of a season for the player.</summary>
[MessagePackObject]
public class ColosseumRankingBattlePointResetAndRewardGetResultResponse
{
    /// <summary>Name of the closed season.</summary>
    [Key(0)]
    public string EventName { get; set; } = null!;

    /// <summary>Whether rewards were granted.</summary>
    [Key(1)]
    public bool IsRewardGet { get; set; }

    /// <summary>Rank held at the close, a key of the rank table.</summary>
    [Key(2)]
    public int FixRank { get; set; }

    /// <summary>The point total after the reset.</summary>
    [Key(3)]
    public int FixPoint { get; set; }

    /// <summary>Final place.</summary>
    [Key(4)]
    public int FixRanking { get; set; }

    /// <summary>The season rewards granted for FixRank.</summary>
    [Key(5)]
    public SolvaneObjectResponse[] RankRewards { get; set; } = null!;

    /// <summary>The ranking rewards granted for FixRanking.</summary>
    [Key(6)]
    public SolvaneObjectResponse[] RankingRewards { get; set; } = null!;
}

/// <summary>The price of one purchase of an extra battle.</summary>
[MessagePackObject]
public class ColosseumRankingBattleRemainBattleNumShopInfoReponse
{
    /// <summary>Which purchase of the day the row prices.</summary>
    [Key(0)]
    public int BuyNum { get; set; }

    /// <summary>Price in gil.</summary>
    [Key(1)]
    public int RequireGil { get; set; }
}

[MessagePackObject]
public class ColosseumRankingBattleResponse
{
    /// <summary>The player's counters for the day.</summary>
    [Key(0)]
    public ColosseumRankingBattleUserResponse User { get; set; } = null!;

    /// <summary>The current season.</summary>
    [Key(1)]
    public ColosseumRankingBattleEventResponse Event { get; set; } = null!;

    /// <summary>Whether the player may enter ranking battles.</summary>
    [Key(2)]
    public bool CanJoinRankingBattle { get; set; }

    /// <summary>Whether the player has finished the preliminary battles that unlock the ranking battle.</summary>
    [Key(3)]
    public bool IsRankingBattleTutorialEnd { get; set; }

    /// <summary>Text that explains the condition for joining.</summary>
    [Key(4)]
    public string JoinConditionDesc { get; set; } = null!;

    /// <summary>The daily windows in which matching is open.</summary>
    [Key(5)]
    public ColosseumRankingBattleMatchingScheduleTimeReponse[] MatchingScheduleTimes { get; set; } = null!;

    [Key(6)]
    public ColosseumRankUpRewardMasterResponse[] RankUpRewards { get; set; } = null!;

    [Key(7)]
    public ColosseumRankingRewardMasterResponse[] RankingRewards { get; set; } = null!;

    [Key(8)]
    public ColosseumRankRewardMasterResponse[] RankRewards { get; set; } = null!;

    [Key(9)]
    public ColosseumWinningRewardMasterResponse WinningReward { get; set; } = null!;

    [Key(10)]
    public ColosseumBattleRewardMasterResponse[] BattleRewards { get; set; } = null!;

    /// <summary>Price list of extra battles, one row per purchase of the day.</summary>
    [Key(11)]
    public ColosseumRankingBattleRemainBattleNumShopInfoReponse[] RemainBattleNumShopInfos { get; set; } = null!;

    /// <summary>Preliminary wins that unlock the ranking battle.</summary>
    [Key(12)]
    public int RequireTutorialBattleNum { get; set; }

    /// <summary>Battles in the season that the season and ranking rewards require.</summary>
    [Key(13)]
    public int RequireRewardConditionBattleNum { get; set; }

    [Key(14)]
    public int FreeCostBattleMaxNum { get; set; }

    /// <summary>Cap on the battles-left count that the main panel shows once no free battle is left.</summary>
    [Key(15)]
    public int DailyBattleMaxNum { get; set; }

    [Key(16)]
    public ColosseumBattleRewardBoxIconMasterResponse[] BattleRewardBoxIcons { get; set; } = null!;

    /// <summary>The daily battle on offer.</summary>
    [Key(17)]
    public ColosseumDailyBattleResponse DailyBattleInfo { get; set; } = null!;

    [Key(18)]
    public ColosseumLoseRewardMasterResponse[] LoseRewards { get; set; } = null!;
}

/// <summary>The result of the player's last ranking-type battle.</summary>
[MessagePackObject]
public class ColosseumRankingBattleResultResponse
{
    [Key(0)]
    public ColosseumPlayerBattleFieldType BattleFieldType { get; set; }

    /// <summary>The player's colosseum record after the battle.</summary>
    [Key(1)]
    public ColosseumUserResponse User { get; set; } = null!;

    /// <summary>Outcome of the battle.</summary>
    [Key(2)]
    public ColosseumBattleResultType BattleResult { get; set; }

    [Key(3)]
    public int BeforePoint { get; set; }

    [Key(4)]
    public int AfterPoint { get; set; }

    /// <summary>Rank before the battle, a key of the rank table.</summary>
    [Key(5)]
    public int BeforeRank { get; set; }

    [Key(6)]
    public int AfterRank { get; set; }

    /// <summary>The items the battle gave.</summary>
    [Key(7)]
    public ColosseumResultRewardResponse ResultReward { get; set; } = null!;

    /// <summary>The ranks whose rank-up rewards this battle granted.</summary>
    [Key(8)]
    public int[] RankUpRewardTargetRanks { get; set; } = null!;

    /// <summary>The reward box the battle won.</summary>
    [Key(9)]
    public ColosseumBoxRewardResultResponse BoxReward { get; set; } = null!;

    /// <summary>The winning-streak reward this battle granted.</summary>
    [Key(10)]
    public SolvaneObjectResponse WinningStreakNumReward { get; set; } = null!;

    /// <summary>The player's current winning streak.</summary>
    [Key(11)]
    public int WinningStreakNum { get; set; }

    /// <summary>The daily battle's outcome.</summary>
    [Key(12)]
    public ColosseumDailyBattleResultResponse DailyBattleResult { get; set; } = null!;

    [Key(13)]
    public GoisuResultResponse[] GoisuResultResponses { get; set; } = null!;

    /// <summary>Popups shown before all others, one per element, in order.</summary>
    [Key(14)]
    public ColosseumResultSpecialPopupInfoResponse[] SpecialPopupInfos { get; set; } = null!;

    /// <summary>The lose reward this battle granted.</summary>
    [Key(15)]
    public SolvaneObjectResponse LoseReward { get; set; } = null!;
}

/// <summary>The player's ranking-battle counters.</summary>
[MessagePackObject]
public class ColosseumRankingBattleUserResponse
{
    /// <summary>The player's place in the current ranking.</summary>
    [Key(1)]
    public int Ranking { get; set; }

    [Key(2)]
    public int DailyBattleNum { get; set; }

    /// <summary>Battles left today.</summary>
    [Key(3)]
    public int RemainDailyBattleNum { get; set; }

    /// <summary>Purchases of extra battles made today.</summary>
    [Key(4)]
    public int DailyRemainBattleShopBuyNum { get; set; }

    /// <summary>Purchases still allowed today.</summary>
    [Key(5)]
    public int RemainDailyShopBuyNum { get; set; }

    /// <summary>How many times the player has received the winning-streak reward.</summary>
    [Key(6)]
    public int GetedWinningRewardCount { get; set; }
}

/// <summary>One entry of the ranking list.</summary>
[MessagePackObject]
public class ColosseumRankingUserResponse
{
    /// <summary>The entry's user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Role shown with the name.</summary>
    [Key(2)]
    public RoleType RoleType { get; set; }

    /// <summary>Job for the avatar icon.</summary>
    [Key(3)]
    public int JobId { get; set; }

    /// <summary>Avatar look for the icon.</summary>
    [Key(4)]
    public AvatarInfoResponse AvatarInfo { get; set; } = null!;

    /// <summary>Place.</summary>
    [Key(5)]
    public int Ranking { get; set; }

    /// <summary>The entry's points.</summary>
    [Key(6)]
    public int Point { get; set; }

    /// <summary>The entry's colosseum parameter.</summary>
    [Key(7)]
    public int AverageParameter { get; set; }
}

/// <summary>The player's colosseum data.</summary>
[MessagePackObject]
public class ColosseumResponse
{
    /// <summary>The player's colosseum record.</summary>
    [Key(0)]
    public ColosseumUserResponse User { get; set; } = null!;

    /// <summary>The player's colosseum deck.</summary>
    [Key(1)]
    public ColosseumDeckResponse Deck { get; set; } = null!;

    /// <summary>The ranking battle's data, below.</summary>
    [Key(2)]
    public ColosseumRankingBattleResponse RankingBattle { get; set; } = null!;

    /// <summary>The colosseum's special effects.</summary>
    [Key(3)]
    public ColosseumSpecialEffectResponse[] SpecialEffects { get; set; } = null!;
}
