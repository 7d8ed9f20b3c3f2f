using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Colosseum;

[MessagePackObject]
public class ColosseumBoxRewardResultResponse
{
    [Key(0)]
    public ColosseumBattleRewardBoxType BoxType { get; set; }

    [Key(1)]
    public SolvaneObjectResponse RewardItem { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumDailyBattleResponse
{
    [Key(0)]
    public int DailyBattleId { get; set; }

    /// <summary>The player's daily-battle wins so far.</summary>
    [Key(1)]
    public int WinCount { get; set; }

    /// <summary>The reward steps, listed in array order.</summary>
    [Key(2)]
    public ColosseumDailyBattleRewardMasterResponse[] Rewards { get; set; } = null!;

    [Key(3)]
    public string Name { get; set; } = null!;

    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>The daily battle's banner.</summary>
    [Key(5)]
    public QuorinAssetSourceResponse Banner { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumDailyBattleResultResponse
{
    /// <summary>The player's daily-battle wins after this battle.</summary>
    [Key(0)]
    public int WinNum { get; set; }

    [Key(1)]
    public SolvaneObjectResponse RewardItem { get; set; } = null!;
}

/// <summary>One reward step of the daily battle, an entry of Rewards of ColosseumDailyBattleResponse.</summary>
[MessagePackObject]
public class ColosseumDailyBattleRewardMasterResponse
{
    /// <summary>The daily wins that earn this step.</summary>
    [Key(0)]
    public int RequireWinNum { get; set; }

    /// <summary>The step's reward.</summary>
    [Key(1)]
    public SolvaneObjectResponse Reward { get; set; } = null!;
}

/// <summary>One of the player's recent colosseum battles.</summary>
[MessagePackObject]
public class ColosseumRecentBattleHistoryResponse
{
    /// <summary>Sequence number of the battle.</summary>
    [Key(0)]
    public int Seq { get; set; }

    /// <summary>When the battle took place.</summary>
    [Key(1)]
    public DateTime BattleDate { get; set; }

    /// <summary>Victory shows the win mark.</summary>
    [Key(2)]
    public ColosseumBattleResultType BattleResult { get; set; }

    /// <summary>The points the battle brought.</summary>
    [Key(3)]
    public int GetPoint { get; set; }

    /// <summary>The opponent's user id.</summary>
    [Key(4)]
    public uint TargetUid { get; set; }

    /// <summary>The opponent's name.</summary>
    [Key(5)]
    public string TargetName { get; set; } = null!;

    /// <summary>The opponent's guild name.</summary>
    [Key(6)]
    public string TargetGuildName { get; set; } = null!;

    /// <summary>The opponent's colosseum power.</summary>
    [Key(7)]
    public int TargetAveragePower { get; set; }

    /// <summary>The role the opponent played.</summary>
    [Key(8)]
    public RoleType TargetRoleType { get; set; }

    /// <summary>The job of the opponent's player character.</summary>
    [Key(9)]
    public int TargetJobId { get; set; }

    /// <summary>The opponent's avatar.</summary>
    [Key(10)]
    public AvatarInfoResponse TargetAvatarInfo { get; set; } = null!;

    /// <summary>The opponent's characters by slot number.</summary>
    [Key(11)]
    public Dictionary<int, CharacterResponse> TargetDeckCharacters { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumResultRewardResponse : IGotItemsResponse
{
    /// <summary>The characters that the battle gave.</summary>
    [Key(0)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;

    /// <summary>The player's data after the rewards.</summary>
    [Key(1)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>Read with OpenedObjects by the character-get screen.</summary>
    [Key(2)]
    public int MaxHasNumOverCount { get; set; }

    [Key(3)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Ids of accessory recipes that the rewards unlocked.</summary>
    [Key(4)]
    public int[] ReleasedRecipeIds { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumResultSpecialPopupInfoResponse
{
    /// <summary>The popup's title.</summary>
    [Key(0)]
    public string Title { get; set; } = null!;

    /// <summary>The popup's text.</summary>
    [Key(1)]
    public string Body { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumTutorialBattleResultResponse
{
    /// <summary>The player's colosseum record after the battle.</summary>
    [Key(0)]
    public ColosseumUserResponse User { get; set; } = null!;

    /// <summary>Outcome of the battle.</summary>
    [Key(1)]
    public ColosseumBattleResultType BattleResult { get; set; }

    [Key(2)]
    public int BeforePoint { get; set; }

    [Key(3)]
    public int AfterPoint { get; set; }

    [Key(4)]
    public int BeforeRank { get; set; }

    [Key(5)]
    public int AfterRank { get; set; }

    /// <summary>The items that the battle gave.</summary>
    [Key(6)]
    public ColosseumResultRewardResponse ResultReward { get; set; } = null!;

    /// <summary>The ranks whose rank-up reward this battle granted.</summary>
    [Key(7)]
    public int[] RankUpRewardTargetRanks { get; set; } = null!;

    /// <summary>The battle's goisu results.</summary>
    [Key(8)]
    public GoisuResultResponse[] GoisuResultResponses { get; set; } = null!;
}
