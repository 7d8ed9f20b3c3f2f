using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.GuildBattle;

/// <summary>One class of a ranking event, with the guild rank it requires.</summary>
[MessagePackObject]
public class GuildBattleEventClassResponse
{
    [Key(0)]
    public GuildBattleEventClassType Class { get; set; }

    /// <summary>Guild rank required to enter this class.</summary>
    [Key(1)]
    public GuildRank RequireGuildRank { get; set; }

    /// <summary>Banner image of the class.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse BannerAssetSource { get; set; } = null!;
}

/// <summary>One reward row of a ranking event.</summary>
[MessagePackObject]
public class GuildBattleEventRewardDetailResponse
{
    /// <summary>Class the row applies to.</summary>
    [Key(0)]
    public GuildBattleEventClassType ClassType { get; set; }

    /// <summary>The requirement of the row.</summary>
    [Key(1)]
    public int RequireNum { get; set; }

    /// <summary>Order of the row within its group.</summary>
    [Key(2)]
    public int Seq { get; set; }

    [Key(3)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;

    /// <summary>The reward is given to the user.</summary>
    [Key(4)]
    public bool ForUser { get; set; }
}

/// <summary>The rewards of one ranking event.</summary>
[MessagePackObject]
public class GuildBattleEventRewardResponse
{
    [Key(0)]
    public GuildBattleEventRewardDetailResponse[] EntryRewardsByClassType { get; set; } = null!;

    /// <summary>Rewards by guild ranking, for all classes.</summary>
    [Key(1)]
    public GuildBattleEventRewardDetailResponse[] RankingGuildRewardsByClassType { get; set; } = null!;
}

/// <summary>The header images of a ranking event for its three phases.</summary>
[MessagePackObject]
public class GuildBattleRankingEventHeaderAssetResponse
{
    /// <summary>Header during the entry period.</summary>
    [Key(0)]
    public QuorinAssetSourceResponse EntryAssetSource { get; set; } = null!;

    /// <summary>Header while the event runs.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse OpenAssetSource { get; set; } = null!;

    /// <summary>Header after the event closed.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse CloseAssetSource { get; set; } = null!;
}

/// <summary>A ranking group of a ranking event.</summary>
[MessagePackObject]
public class GuildBattleRankingGroupResponse
{
    [Key(0)]
    public int GroupId { get; set; }

    [Key(1)]
    public GuildBattleEventClassType ClassType { get; set; }

    /// <summary>Display name of the group.</summary>
    [Key(2)]
    public string Name { get; set; } = null!;

    /// <summary>Id of the entry the group belongs to.</summary>
    [Key(3)]
    public int Entryid { get; set; }
}
