using Solvane.Share.Responses.Coupon;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>What pays for an accessory on the market. Only the market tells how many the player has, so the list of items learns it from here.</summary>
public static class Coupons
{
    private static readonly int[] ids = [20010, 20020, 20030, 20040, 20050, 20060];

    public static IObservable<SolvaneObjectResponse[]> FetchAsync() => new SolvaneClient().Coupon.GetCouponAvailableInfoAsync().Select(Take);

    public static SolvaneObjectResponse[] Take(CouponAvailableInfoResponse reply)
    {
        var (held, items) = (reply.AvailableCoupons ?? [], ApplicationContext.Current.User.UserItems);
        Array.ForEach(ids, items.Remove);
        items.ReplaceOrAdd(Array.ConvertAll(held, static coupon => new UserItemResponse { ItemId = coupon.ObjectId, Num = coupon.Num }));
        return held;
    }
}
