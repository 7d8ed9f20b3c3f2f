/*
 * Gives the shop contracts their sets of age ranges, currencies, outcomes and display states.
 * MessagePack by default writes an enum value as its number, so both ends must agree on the
 * numbers here, and renumbering a member changes what existing data means. A field that nobody
 * sets holds 0, which some of these enums name and others do not.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// GetMonthlyPayLimit allows 5,000 for Under16 and 20,000 for Between16And19. An unset age is 0 and
/// so gets the strictest limit.
/// </summary>
public enum AgeRange
{
    Under16 = 0,
    Between16And19 = 1,
    Over20 = 2,
}

public enum DefaultShopIds
{
    GilShop = 1,
    MedalShop = 2,
    GoisuShop = 3,
    AvatarShop = 4,
}

public enum ExchangeResultType
{
    Purchased = 0,
    PurchaseFailed = 100,
    OutOfPeriod = 101,
    PurchaseLimit = 102,
    NotEnoughExchangeMaterial = 103,
    PossessionLimit = 104,
}

public enum PaymentPackCategory
{
    LimitedTime = 100,
}

public enum PaymentResultStatus
{
    Finished = 0,
    ResendReceipt = 1,
    Error = 2,
}

/// <summary>
/// 0 is a reason too, so only ResultStatus tells whether there was a failure.
/// </summary>
public enum PaymentTransactionFaileReason
{
    AppleServiceNotAvailable = 0,
    StatusUnknown = 1,
    ReceiptDataBroken = 2,
    ReceiptDataNotfound = 3,
    InAppDataNotFound = 4,
    InAppDataEmpty = 5,
    SignatureVerifyError = 6,
    OrderIdNotfound = 7,
    AppleiTunesStoreNotResponse = 8,
    LimitedItemOverBought = 9,
    AmazonInternalServerError = 10,
    InvalidTransaction = 11,
    InvalidPlatformUserId = 12,
    InvalidKey = 13,
}

public enum ShopItemTabCategory
{
    Unspecified = 0,
    Item = 1,
    Character = 2,
    AccessoryMaterial = 3,
    Sale = 99,
}

public enum ShopPaymentResultType
{
    Purchased = 0,
    PurchaseFailed = 100,
    OutOfPeriod = 101,
    PurchaseLimit = 102,
    NotEnoughMoney = 103,
    PossessionLimit = 104,
}

/// <summary>
/// No member is 0, so ToObjectCategory throws for an unset value.
/// </summary>
public enum ShopPaymentType
{
    [Label("金幣")]
    Gil = 1,

    [Label("稀有勳章")]
    Medal = 2,

    [Label("好友P")]
    GachaPoint = 3,

    [Label("轉蛋券")]
    GachaTicket = 4,

    [Label("好棒棒P")]
    GoisuPoint = 5,

    [Label("魔寶石")]
    Jewel = 9,

    [Label("有償魔寶石")]
    PaidJewel = 99,
}

public enum ShopRestockType
{
    None = 0,
    UpdatePrice = 1,
    Reset = 2,
}

public enum ShpoItemDisplayCategory
{
    Normal = 0,
    Sale = 1,
    LimitedTime = 2,
}
