using Solvane.Share.Responses.Coupon;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>What pays for an accessory on the market. Only the market tells how many the player has, so the list of items learns it from here.</summary>
public static class Coupons
{
    private static readonly OfPlayer<SolvaneObjectResponse[]> latest = new(static () => []);

    public static IObservable<SolvaneObjectResponse[]> FetchAsync() => new SolvaneClient().Coupon.GetCouponAvailableInfoAsync().Select(Take);

    public static SolvaneObjectResponse[] Take(CouponAvailableInfoResponse reply)
    {
        var (held, items) = (reply.AvailableCoupons ?? [], ApplicationContext.Current.User.UserItems);
        Array.ForEach(latest.Value, coupon => items.Remove(coupon.ObjectId));
        items.ReplaceOrAdd(Array.ConvertAll(held, static coupon => new UserItemResponse { ItemId = coupon.ObjectId, Num = coupon.Num }));
        return latest.Value = held;
    }
}
