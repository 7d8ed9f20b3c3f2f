using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Coupon;

/// <summary>The coupons the player can use.</summary>
[MessagePackObject]
public class CouponAvailableInfoResponse
{
    /// <summary>The usable coupons, each an item with its count.</summary>
    [Key(0)]
    public SolvaneObjectResponse[] AvailableCoupons { get; set; } = null!;
}

/// <summary>The accessories a coupon can buy.</summary>
[MessagePackObject]
public class CouponSearchBuyableAccessoryRecipeIdsResultResponse
{
    [Key(0)]
    public int[] BuyableAccessoryRecipeIds { get; set; } = null!;
}
