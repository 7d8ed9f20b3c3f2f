using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Gather;

[MessagePackObject]
public class DrawResultResponse
{
    [Key(0)]
    public int CriticalNum { get; set; }

    /// <summary>Normal or rare draw.</summary>
    [Key(1)]
    public GatherDrawType DrawType { get; set; }

    /// <summary>The draw was critical.</summary>
    [Key(2)]
    public bool IsCritical { get; set; }

    [Key(3)]
    public SolvaneObjectResponse DrawnItem { get; set; } = null!;

    [Key(4)]
    public AccessoryMaterialResponse Material { get; set; } = null!;

    /// <summary>The pre-gathering icon of the draw.</summary>
    [Key(5)]
    public int PreIconId { get; set; }

    /// <summary>The drawn object is new to the player.</summary>
    [Key(6)]
    public bool IsNew { get; set; }

    /// <summary>The stocked item that this draw gathered.</summary>
    [Key(7)]
    public long StockId { get; set; }
}

/// <summary>The candidates to visit.</summary>
[MessagePackObject]
public class ExpeditionSelectResponse
{
    /// <summary>A length of time that the target selection screen shows as hours and minutes.</summary>
    [Key(0)]
    public TimeSpan HealTimeSpan { get; set; }

    /// <summary>The candidates.</summary>
    [Key(1)]
    public ExpeditionTargetResponse[] ExpeditionTargetResponse { get; set; } = null!;
}

/// <summary>One expedition, the visit of one player to another player's town.</summary>
[MessagePackObject]
public class ExpeditionStatusResponse
{
    [Key(0)]
    public long Id { get; set; }

    /// <summary>Departure.</summary>
    [Key(1)]
    public DateTime DepatureDate { get; set; }

    /// <summary>Experience of the expedition.</summary>
    [Key(2)]
    public int Exp { get; set; }

    /// <summary>When the expedition returns home.</summary>
    [Key(3)]
    public DateTime ReturnDate { get; set; }

    /// <summary>The date shown for the visit in the visit history.</summary>
    [Key(4)]
    public DateTime SelectableDate { get; set; }

    /// <summary>The place chosen for the visitor's help, as a GatherId value.</summary>
    [Key(5)]
    public int SelectGatherId { get; set; }

    [Key(6)]
    public ExpeditionStatus Status { get; set; }

    /// <summary>The player visited.</summary>
    [Key(7)]
    public UserResponse TargetUser { get; set; } = null!;

    /// <summary>The experience figure shown in the visit history's detail.</summary>
    [Key(8)]
    public int TargetUserExp { get; set; }

    /// <summary>A user id.</summary>
    [Key(9)]
    public uint Uid { get; set; }

    /// <summary>The message the visitor left.</summary>
    [Key(10)]
    public string Message { get; set; } = null!;

    /// <summary>The visiting player.</summary>
    [Key(11)]
    public UserResponse VisitorUser { get; set; } = null!;

    /// <summary>A crystal received on the return.</summary>
    [Key(12)]
    public SolvaneObjectResponse ReceivedCrystal { get; set; } = null!;

    /// <summary>The experience change of the place given by SelectGatherId.</summary>
    [Key(13)]
    public GatherExpResultResponse ExpResult { get; set; } = null!;
}

/// <summary>One candidate to visit.</summary>
[MessagePackObject]
public class ExpeditionTargetResponse
{
    /// <summary>The candidate player.</summary>
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>The candidate's places.</summary>
    [Key(1)]
    public Dictionary<GatherId, GatherPlaceResponse> GatherResponses { get; set; } = null!;

    /// <summary>The candidate shows the experience-up tag.</summary>
    [Key(2)]
    public bool IsExpUp { get; set; }

    [Key(3)]
    public bool IsGuildMember { get; set; }

    /// <summary>A member of a guild of the player's guild union.</summary>
    [Key(4)]
    public bool IsAssociationMember { get; set; }

    [Key(5)]
    public bool IsFriend { get; set; }
}
