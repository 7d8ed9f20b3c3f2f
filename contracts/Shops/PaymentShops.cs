using Solvane.Share.Enums.Error;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Shop;

/// <summary>The texts and images of a limited shop or pack.</summary>
[MessagePackObject]
public class LimitedPaymentShopDescResponse
{
    /// <summary>Payment shop kind described.</summary>
    [Key(0)]
    public int PaymentShopType { get; set; }

    [Key(1)]
    public string Title { get; set; } = null!;

    [Key(2)]
    public string Description { get; set; } = null!;

    [Key(3)]
    public string Notice { get; set; } = null!;

    [Key(4)]
    public string Headline { get; set; } = null!;

    /// <summary>First item-info image.</summary>
    [Key(5)]
    public QuorinAssetSourceResponseNullable ItemInfoImagePath1 { get; set; }

    /// <summary>Second item-info image.</summary>
    [Key(6)]
    public QuorinAssetSourceResponseNullable ItemInfoImagePath2 { get; set; }

    /// <summary>Third item-info image.</summary>
    [Key(7)]
    public QuorinAssetSourceResponseNullable ItemInfoImagePath3 { get; set; }

    /// <summary>Fourth item-info image.</summary>
    [Key(8)]
    public QuorinAssetSourceResponseNullable ItemInfoImagePath4 { get; set; }

    /// <summary>Fifth item-info image.</summary>
    [Key(9)]
    public QuorinAssetSourceResponseNullable ItemInfoImagePath5 { get; set; }

    [Key(10)]
    public QuorinAssetSourceResponseNullable TitleImageAsset { get; set; }
}

/// <summary>The state of one limited shop.</summary>
[MessagePackObject]
public class LimitedPaymentShopOpenResponse
{
    /// <summary>Which limited shop.</summary>
    [Key(0)]
    public int PaymentShopType { get; set; }

    /// <summary>The shop is open now.</summary>
    [Key(1)]
    public bool IsOpen { get; set; }

    /// <summary>Everything in it is sold out.</summary>
    [Key(2)]
    public bool IsSellout { get; set; }

    [Key(3)]
    public LimitedPaymentShopDescResponse Desc { get; set; } = null!;

    /// <summary>The player has already looked at it.</summary>
    [Key(4)]
    public bool IsAlreadyRead { get; set; }
}

/// <summary>A product entry of a dummy store, with the fields a platform store reports for a product.</summary>
[MessagePackObject]
public class PaymentDummyStoreItemResponse
{
    /// <summary>Product id.</summary>
    [Key(0)]
    public string ID { get; set; } = null!;

    /// <summary>Product name.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Product description.</summary>
    [Key(2)]
    public string Description { get; set; } = null!;

    [Key(3)]
    public decimal Price { get; set; }

    /// <summary>Price text for display.</summary>
    [Key(4)]
    public string FormattedPrice { get; set; } = null!;
}

[MessagePackObject]
public class PaymentErrorMessageResponse
{
    [Key(0)]
    public ShopErrorCode Code { get; set; }
}

/// <summary>A banner of a limited shop, a master table row.</summary>
[MessagePackObject]
public class PaymentShopBannerMasterResponse
{
    [Key(0)]
    public int BannerTypeId { get; set; }

    [Key(1)]
    public DateTime? StartDate { get; set; }

    [Key(2)]
    public DateTime? EndDate { get; set; }

    /// <summary>Image of the home screen's button for the shop.</summary>
    [Key(3)]
    public QuorinAssetSourceResponseNullable HomeImageAsset { get; set; }

    /// <summary>Image of the shop top's button for the shop.</summary>
    [Key(4)]
    public QuorinAssetSourceResponseNullable ShopImageAsset { get; set; }
}

/// <summary>The master row of a payment product.</summary>
[MessagePackObject]
public class PaymentShopItemMasterResponse
{
    /// <summary>Product id of the game.</summary>
    [Key(0)]
    public int PaymentShopItemId { get; set; }

    [Key(1)]
    public string GooglePlayProductId { get; set; } = null!;

    /// <summary>Product id at the iOS App Store.</summary>
    [Key(2)]
    public string ItunesProductId { get; set; } = null!;

    /// <summary>Product id at the Amazon Appstore.</summary>
    [Key(3)]
    public string AmazonProductId { get; set; } = null!;

    [Key(4)]
    public QuorinAssetSourceResponseNullable IconAsset { get; set; }

    /// <summary>Sort key.</summary>
    [Key(5)]
    public int DisplayOrder { get; set; }

    /// <summary>Banner image of the pack.</summary>
    [Key(6)]
    public QuorinAssetSourceResponseNullable BannerAsset { get; set; }

    /// <summary>First item-info image.</summary>
    [Key(7)]
    public QuorinAssetSourceResponseNullable InfoImageAsset1 { get; set; }

    /// <summary>Second item-info image.</summary>
    [Key(8)]
    public QuorinAssetSourceResponseNullable InfoImageAsset2 { get; set; }

    /// <summary>Third item-info image.</summary>
    [Key(9)]
    public QuorinAssetSourceResponseNullable InfoImageAsset3 { get; set; }

    /// <summary>Fourth item-info image.</summary>
    [Key(10)]
    public QuorinAssetSourceResponseNullable InfoImageAsset4 { get; set; }

    /// <summary>Fifth item-info image.</summary>
    [Key(11)]
    public QuorinAssetSourceResponseNullable InfoImageAsset5 { get; set; }

    /// <summary>Product name.</summary>
    [Key(12)]
    public string DisplayName { get; set; } = null!;

    /// <summary>Title of the pack in the pack list.</summary>
    [Key(13)]
    public string ListTitle { get; set; } = null!;

    [Key(14)]
    public string DetailTitle { get; set; } = null!;

    [Key(15)]
    public string DetailDescription { get; set; } = null!;

    [Key(16)]
    public string DetailNotice { get; set; } = null!;

    /// <summary>Start of sale.</summary>
    [Key(17)]
    public DateTime SellStartDay { get; set; }

    /// <summary>End of sale.</summary>
    [Key(18)]
    public DateTime SellEndDay { get; set; }

    [Key(19)]
    public int BasePrice { get; set; }

    /// <summary>Id of the set of goods the product delivers.</summary>
    [Key(20)]
    public int PaymentItemSetId { get; set; }

    /// <summary>Payment shop kind the pack belongs to.</summary>
    [Key(21)]
    public int PaymentShopType { get; set; }

    /// <summary>Purchase limit count.</summary>
    [Key(22)]
    public int LimitedCount { get; set; }

    /// <summary>Kind of purchase limit.</summary>
    [Key(23)]
    public int LimitedType { get; set; }
}

/// <summary>One store product of a payment shop.</summary>
[MessagePackObject]
public class PaymentShopItemResponse
{
    /// <summary>Product id of the game.</summary>
    [Key(0)]
    public int PaymentShopItemId { get; set; }

    [Key(1)]
    public string GooglePlayProductId { get; set; } = null!;

    /// <summary>Product id at the iOS App Store.</summary>
    [Key(2)]
    public string ItunesProductId { get; set; } = null!;

    [Key(3)]
    public ShpoItemDisplayCategory DisplayCategory { get; set; }

    /// <summary>Product name shown in the list, the limited shop and the purchase result.</summary>
    [Key(4)]
    public string DisplayName { get; set; } = null!;

    [Key(5)]
    public string DisplayIconSpriteId { get; set; } = null!;

    /// <summary>Start of sale.</summary>
    [Key(6)]
    public DateTime SellStartDay { get; set; }

    /// <summary>End of sale.</summary>
    [Key(7)]
    public DateTime SellEndDay { get; set; }

    [Key(8)]
    public int BasePrice { get; set; }

    /// <summary>Number of purchases allowed.</summary>
    [Key(9)]
    public int? MaxAvailablePayCount { get; set; }

    /// <summary>Purchases counted so far.</summary>
    [Key(10)]
    public int CurrentAvailablePayCount { get; set; }

    /// <summary>Show the product as new.</summary>
    [Key(11)]
    public bool IsNewView { get; set; }

    [Key(12)]
    public QuorinAssetSourceResponse IconAsset { get; set; } = null!;

    /// <summary>Sort key.</summary>
    [Key(13)]
    public int DisplayOrder { get; set; }

    /// <summary>Product id at the Amazon Appstore.</summary>
    [Key(14)]
    public string AmazonProductId { get; set; } = null!;
}

/// <summary>A payment shop's product list.</summary>
[MessagePackObject]
public class PaymentShopResponse
{
    /// <summary>The store products on offer.</summary>
    [Key(0)]
    public PaymentShopItemResponse[] ShopItems { get; set; } = null!;

    /// <summary>Amount the player may still pay this month under the limit of the age range.</summary>
    [Key(1)]
    public int? RemainPayLimit { get; set; }
}

/// <summary>The result of a purchase transaction.</summary>
[MessagePackObject]
public class PaymentShopResultResponse
{
    /// <summary>The payment shop after the transaction.</summary>
    [Key(0)]
    public PaymentShopResponse AfterShop { get; set; } = null!;

    /// <summary>Paid jewel balance after the purchase.</summary>
    [Key(1)]
    public int AfterPayJewel { get; set; }

    /// <summary>Free jewel balance after the purchase.</summary>
    [Key(2)]
    public int AfterFreeJewel { get; set; }

    /// <summary>Outcome of the receipt validation.</summary>
    [Key(3)]
    public PaymentResultStatus ResultStatus { get; set; }

    /// <summary>Why the server refused the receipt.</summary>
    [Key(4)]
    public PaymentTransactionFaileReason FaileReason { get; set; }

    /// <summary>Server message.</summary>
    [Key(5)]
    public string Message { get; set; } = null!;

    /// <summary>Player data delta, applied to the player model after a purchase.</summary>
    [Key(6)]
    public SolvaneUserDataResponse ReplaceUserData { get; set; } = null!;
}
