using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Colosseum;

/// <summary>The look of one kind of reward box.</summary>
[MessagePackObject]
public class ColosseumBattleRewardBoxIconMasterResponse
{
    /// <summary>The kind of box described.</summary>
    [Key(0)]
    public ColosseumBattleRewardBoxType BoxType { get; set; }

    /// <summary>Name shown over the box's content list on the reward screen.</summary>
    [Key(1)]
    public string BoxName { get; set; } = null!;

    [Key(2)]
    public QuorinAssetSourceResponse BoxCloseIcon { get; set; } = null!;

    /// <summary>Icon of the opened box on the result screen.</summary>
    [Key(3)]
    public QuorinAssetSourceResponse BoxOpenIcon { get; set; } = null!;
}

/// <summary>One possible content of a reward box at a rank.</summary>
[MessagePackObject]
public class ColosseumBattleRewardMasterResponse
{
    /// <summary>The rank whose boxes hold this content.</summary>
    [Key(0)]
    public int Rank { get; set; }

    [Key(1)]
    public ColosseumBattleRewardBoxType BoxType { get; set; }

    /// <summary>The content.</summary>
    [Key(2)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Display order within the box's list, ascending.</summary>
    [Key(3)]
    public int DispOrder { get; set; }
}

/// <summary>The reward for repeated defeats at a rank.</summary>
[MessagePackObject]
public class ColosseumLoseRewardMasterResponse
{
    /// <summary>The rank the row applies to.</summary>
    [Key(0)]
    public int Rank { get; set; }

    /// <summary>Number of defeats per reward.</summary>
    [Key(1)]
    public int RequireCount { get; set; }

    [Key(2)]
    public SolvaneObjectResponse Reward { get; set; } = null!;
}

/// <summary>One reward of a tier of ranking places.</summary>
[MessagePackObject]
public class ColosseumRankingRewardMasterResponse
{
    /// <summary>The last place of the tier.</summary>
    [Key(0)]
    public int RequireRanking { get; set; }

    [Key(1)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Display order among the rows of the same tier, ascending.</summary>
    [Key(2)]
    public int DispOrder { get; set; }
}

[MessagePackObject]
public class ColosseumRankMasterResponse
{
    /// <summary>Key of the rank.</summary>
    [Key(0)]
    public int Rank { get; set; }

    /// <summary>Display name of the rank.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>The point total from which this rank is held.</summary>
    [Key(2)]
    public int RequirePoint { get; set; }

    [Key(3)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>One season reward of a rank.</summary>
[MessagePackObject]
public class ColosseumRankRewardMasterResponse
{
    /// <summary>The rank the reward belongs to.</summary>
    [Key(0)]
    public int Rank { get; set; }

    [Key(1)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Display order among the rows of the same rank, ascending.</summary>
    [Key(2)]
    public int DispOrder { get; set; }
}

/// <summary>One reward for reaching a rank for the first time.</summary>
[MessagePackObject]
public class ColosseumRankUpRewardMasterResponse
{
    /// <summary>The rank whose first reaching grants the reward.</summary>
    [Key(0)]
    public int Rank { get; set; }

    [Key(1)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Display order among the rows of the same rank, ascending.</summary>
    [Key(2)]
    public int DispOrder { get; set; }
}

/// <summary>The winning-streak reward of the season.</summary>
[MessagePackObject]
public class ColosseumWinningRewardMasterResponse
{
    [Key(0)]
    public int BeforeLosingNum { get; set; }

    /// <summary>Second argument of the same text.</summary>
    [Key(1)]
    public int RequireWinning { get; set; }

    [Key(2)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>How many times the reward can be received.</summary>
    [Key(3)]
    public int RewardMaxCount { get; set; }
}
