using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Quest;

/// <summary>One quest ticket that a quest at a difficulty requires to start.</summary>
[MessagePackObject]
public class QuestRequireItemMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public int TicketGroup { get; set; }

    [Key(3)]
    public int TicketId { get; set; }

    /// <summary>Number of tickets required.</summary>
    [Key(4)]
    public int Num { get; set; }

    public override string ToString() =>
        $"QuestId : {QuestId}|Difficulty : {Difficulty}|TicketGroup : {TicketGroup}|TicketId : {TicketId}|Num : {Num}|";
}

/// <summary>One possible drop of a quest stage.</summary>
[MessagePackObject]
public class QuestStageDropItemResponse : IEquatable<QuestStageDropItemResponse>, IHasRankObject, IShopSellPrice
{
    [Key(0)]
    public int SerializedRank { get; set; }

    /// <summary>Shop sell price of the drop.</summary>
    [Key(1)]
    public int SerializedPrice { get; set; }

    /// <summary>The dropped object.</summary>
    [Key(2)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;

    [IgnoreMember]
    public int Rank => SerializedRank;

    /// <summary>Two drops are equal when they name the same object, whatever its count.</summary>
    public bool Equals(QuestStageDropItemResponse? other) =>
        SolvaneObject is { } mine && other?.SolvaneObject is { } theirs
        && mine.ObjectCategory == theirs.ObjectCategory && mine.ObjectId == theirs.ObjectId;

    public override bool Equals(object? obj) => Equals(obj as QuestStageDropItemResponse);

    public override int GetHashCode() => HashCode.Combine(SolvaneObject?.ObjectCategory, SolvaneObject?.ObjectId);
}

/// <summary>The drop list of a quest at a difficulty.</summary>
[MessagePackObject]
public class QuestStageDropMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The possible drops.</summary>
    [Key(2)]
    public QuestStageDropItemResponse[] Items { get; set; } = null!;
}

[MessagePackObject]
public class QuestTicketMasterResponse : IIconResource
{
    [Key(0)]
    public int TicketId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    /// <summary>Sort order in ticket lists.</summary>
    [Key(3)]
    public int Order { get; set; }

    /// <summary>The ticket can be sold at the bazaar.</summary>
    [Key(4)]
    public bool CanDeal { get; set; }

    /// <summary>The ticket is given back when the quest fails.</summary>
    [Key(5)]
    public bool IsReturnOnFail { get; set; }

    [Key(6)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>A ticket stack as the servers describe it.</summary>
[MessagePackObject]
public class QuestTicketResponse
{
    [Key(0)]
    public int TicketId { get; set; }

    /// <summary>Owning user id.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    [Key(2)]
    public int Num { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>The ticket can be sold at the bazaar.</summary>
    [Key(5)]
    public bool CanDeal { get; set; }
}
