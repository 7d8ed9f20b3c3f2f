using Solvane.Share.Logics;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>What has become of the player's listings since their last visit. Making one brings their possessions up to date.</summary>
public sealed class BazaarTop : DisposableLogicBase
{
    public BazaarTop(BazaarTopResponse response)
    {
        (SelledItemNum, ProceedsAmount, ClosedItemNum) = (response.SelledItemNum, response.ProceedsAmount, response.ClosedItemNum);
        ApplicationContext.Current.BazaarContextInfo = BazaarContextInfo = new(response);
        AllSoldItems = BazaarHistoryListItemBase.ListOf(response.AccessorySoldHisotries, response.MaterialSoldHisotries, response.TicketSoldHisotries);
        ApplicationContext.Current.BazaarSoldCount.Value = 0;
        AvailableCouponNum = response.CouponAvailableInfo is { } held ? Coupons.Take(held).Sum(static coupon => coupon.Num) : 0;

        var user = ApplicationContext.Current.User;
        user.UserStatusInfo.Gil.Value = Math.Min(user.UserStatusInfo.Gil.Value + ProceedsAmount, Purse.MostGil);
        Replace(response.Accessories, user.AccessoryList.ReplaceAllByResponse);
        Replace(response.AccessoryMaterials, user.AccessoryMaterialList.ReplaceAllByResponse);
        Replace(response.UserQuestTickets, user.UserQuestTickets.RegisterCache);

        static void Replace<T>(T[]? sent, Action<T[]> replace)
        {
            if (sent is not null)
            {
                replace(sent);
            }
        }
    }

    public BazaarHistoryListItemBase[] AllSoldItems { get; }

    public int SelledItemNum { get; }

    public long ProceedsAmount { get; }

    public int ClosedItemNum { get; }

    public int AvailableCouponNum { get; }

    public BazaarContextInfo BazaarContextInfo { get; }

    public static IObservable<BazaarTop> CreateCurrent() => new SolvaneClient().Bazaar.TopAsync().Select(static reply => new BazaarTop(reply));
}
