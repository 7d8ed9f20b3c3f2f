using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Shop;

[MessagePackObject]
public class PassportRewardMasterResponse
{
    [Key(0)]
    public int PassportId { get; set; }

    /// <summary>Number of the reward within the passport.</summary>
    [Key(1)]
    public int No { get; set; }

    [Key(2)]
    public string Description { get; set; } = null!;

    /// <summary>Message that goes with the reward.</summary>
    [Key(3)]
    public string GiftMessage { get; set; } = null!;

    [Key(4)]
    public ObjectCategory ObjectCategory { get; set; }

    [Key(5)]
    public int ObjectId { get; set; }

    [Key(6)]
    public int Num { get; set; }
}

[MessagePackObject]
public class PaymentPackInfoResponse
{
    /// <summary>The pack's product master row.</summary>
    [Key(0)]
    public PaymentShopItemMasterResponse Master { get; set; } = null!;

    /// <summary>The pack's texts and images.</summary>
    [Key(1)]
    public LimitedPaymentShopDescResponse DescMaster { get; set; } = null!;

    /// <summary>The player has looked at the pack.</summary>
    [Key(2)]
    public bool IsAlreadyRead { get; set; }

    /// <summary>Purchases still allowed.</summary>
    [Key(3)]
    public Int32Nullable BuyableCount { get; set; }

    /// <summary>End of sale.</summary>
    [Key(4)]
    public DateTime? SellEndDate { get; set; }
}

/// <summary>One page of the payment pack list.</summary>
[MessagePackObject]
public class PaymentPackInfoTopResponse
{
    /// <summary>The packs of the page.</summary>
    [Key(0)]
    public PaymentPackInfoResponse[] PaymentPackInfoResponses { get; set; } = null!;

    /// <summary>Page of this reply.</summary>
    [Key(1)]
    public int CurrentPage { get; set; }

    [Key(2)]
    public int TotalPageCount { get; set; }

    [Key(3)]
    public SolvaneUserDataResponse SolvaneUserDataResponse { get; set; } = null!;

    /// <summary>Payment shop kinds shown on this page.</summary>
    [Key(4)]
    public int[] CurrentPageTargetShopTypeIds { get; set; } = null!;
}

[MessagePackObject]
public class PaymentPackRewardResponse
{
    /// <summary>The pack concerned.</summary>
    [Key(0)]
    public PaymentPackInfoResponse PaymentPackInfoResponse { get; set; } = null!;

    /// <summary>The passport reward concerned.</summary>
    [Key(1)]
    public PassportRewardMasterResponse PassportRewardMasterResponse { get; set; } = null!;

    [Key(2)]
    public SolvaneUserDataResponse SolvaneUserDataResponse { get; set; } = null!;
}
