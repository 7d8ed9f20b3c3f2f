using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Shop;

/// <summary>The result of buying one accessory storage extension with jewels.</summary>
[MessagePackObject]
public class ShopAccessoryExtendResultResponse
{
    /// <summary>The player's new accessory possession limit.</summary>
    [Key(0)]
    public int AccessoryMaxHasNum { get; set; }

    /// <summary>Paid jewel balance after the charge.</summary>
    [Key(1)]
    public int PayJewel { get; set; }

    /// <summary>Free jewel balance after the charge.</summary>
    [Key(2)]
    public int FreeJewel { get; set; }

    /// <summary>True when the jewels did not suffice.</summary>
    [Key(3)]
    public bool IsJewelDeficiency { get; set; }
}

/// <summary>The result of buying stamina items with jewels.</summary>
[MessagePackObject]
public class ShopBuyStaminaByGemResponse
{
    /// <summary>The player's item stock entries after the purchase.</summary>
    [Key(0)]
    public UserItemResponse[] UserItems { get; set; } = null!;

    /// <summary>Paid jewel balance after the charge.</summary>
    [Key(1)]
    public int PayJewel { get; set; }

    /// <summary>Free jewel balance after the charge.</summary>
    [Key(2)]
    public int FreeJewel { get; set; }

    /// <summary>True when the jewels did not suffice.</summary>
    [Key(3)]
    public bool IsJewelDeficiency { get; set; }
}

/// <summary>One offer of an item shop.</summary>
[MessagePackObject]
public class ShopItemResponse
{
    [Key(0)]
    public int ItemId { get; set; }

    /// <summary>Description text of the offer.</summary>
    [Key(1)]
    public string Desc { get; set; } = null!;

    /// <summary>Display order within the shop.</summary>
    [Key(2)]
    public int Order { get; set; }

    /// <summary>The goods delivered per purchase.</summary>
    [Key(3)]
    public SolvaneObjectResponse Object { get; set; } = null!;

    /// <summary>Price of one purchase in the shop's currency.</summary>
    [Key(4)]
    public int Price { get; set; }

    /// <summary>Price before a reduction.</summary>
    [Key(5)]
    public int? BeforPrice { get; set; }

    /// <summary>End of the offer.</summary>
    [Key(6)]
    public DateTime? ToDate { get; set; }

    /// <summary>Purchases still allowed.</summary>
    [Key(7)]
    public int? CanBuyNum { get; set; }

    /// <summary>The offer is on sale.</summary>
    [Key(8)]
    public bool IsSaleItem { get; set; }

    /// <summary>The offer is new.</summary>
    [Key(9)]
    public bool IsNew { get; set; }

    /// <summary>Restock state.</summary>
    [Key(10)]
    public ShopRestockType IsRestock { get; set; }

    /// <summary>Tab of the shop list that shows the offer.</summary>
    [Key(11)]
    public ShopItemTabCategory TabCategory { get; set; }

    /// <summary>Player level needed to buy.</summary>
    [Key(12)]
    public int? RequiredLevel { get; set; }

    /// <summary>Marks an offer for beginners or returning players.</summary>
    [Key(13)]
    public bool IsBeginnerOrComeBack { get; set; }

    /// <summary>In a shop whose PaymentType is PaidJewel, the offer may also be paid with free jewels.</summary>
    [Key(14)]
    public bool CanFreeJewel { get; set; }
}

/// <summary>One item shop with its goods.</summary>
[MessagePackObject]
public class ShopResponse
{
    [Key(0)]
    public int ShopId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Currency the shop takes.</summary>
    [Key(2)]
    public ShopPaymentType PaymentType { get; set; }

    /// <summary>The goods on offer.</summary>
    [Key(3)]
    public ShopItemResponse[] Items { get; set; } = null!;

    [Key(4)]
    public DateTime? OpenDate { get; set; }
}

/// <summary>The result of one item purchase.</summary>
[MessagePackObject]
public class ShopResultResponse : IGotItemsResponse
{
    [Key(0)]
    public ShopPaymentResultType Result { get; set; }

    /// <summary>The goods the purchase delivered.</summary>
    [Key(1)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Currency charged.</summary>
    [Key(2)]
    public ShopPaymentType PaymentType { get; set; }

    /// <summary>Amount charged.</summary>
    [Key(3)]
    public int TotalPrice { get; set; }

    /// <summary>The shop's offers after the purchase.</summary>
    [Key(4)]
    public ShopItemResponse[] Items { get; set; } = null!;

    /// <summary>Player data delta to apply to the player model.</summary>
    [Key(5)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>Accessory recipe ids released by the purchase.</summary>
    [Key(6)]
    public int[] ReleasedRecipeIds { get; set; } = null!;

    /// <summary>Number of delivered objects that went over the possession limit.</summary>
    [Key(7)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>Characters obtained by the purchase, for the character-get presentation.</summary>
    [Key(8)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;
}

/// <summary>The badge state of one item shop.</summary>
[MessagePackObject]
public class ShopStatusResponse
{
    [Key(0)]
    public int ShopId { get; set; }

    /// <summary>The shop has an offer on sale.</summary>
    [Key(1)]
    public bool IsSaleItem { get; set; }

    /// <summary>The shop has a new offer.</summary>
    [Key(2)]
    public bool IsNew { get; set; }

    /// <summary>The shop has restocked offers.</summary>
    [Key(3)]
    public bool IsRestock { get; set; }

    /// <summary>The restocked offers, listed by the restock popup.</summary>
    [Key(4)]
    public ShopItemResponse[] RestockItems { get; set; } = null!;

    [Key(5)]
    public bool IsOpen { get; set; }
}
