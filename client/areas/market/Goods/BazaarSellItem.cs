using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>What the player is about to put on sale, or to give another price.</summary>
public sealed class BazaarSellItem(ObjectCategory objectCategory, int objectId, int num, int unitPrice = 0) : BazaarGoods(objectCategory, objectId, num, unitPrice)
{
    /// <summary>Of the listing, if it is on sale already.</summary>
    public long Id { get; init; }

    public long UserAccessoryId { get; init; }

    private static BazaarContextInfo Context => ApplicationContext.Current.BazaarContextInfo!;

    public static int CalcProceed(int price) => BazaarPrices.Proceeds(price, Context.SalesFee);

    /// <summary>Gives how many listings the player then has.</summary>
    public IObservable<int> PutItem(bool isRecommendPut) => Call(
        () => Service.PutAccessoryAsync(UserAccessoryId, UnitPrice).Do(_ => User.AccessoryList.Remove([UserAccessoryId])).Select(static reply => reply.OnReleaseItemNum),
        () => Service.PutMaterialAsync(ObjectId, Num, UnitPrice, isRecommendPut).Do(_ => User.AccessoryMaterialList.Reduce(ObjectId, Num)).Select(static reply => reply.OnReleaseItemNum),
        () => Service.PutTicketAsync(ObjectId, Num, UnitPrice).Select(static reply => reply.OnReleaseItemNum))
        .Do(static count =>
        {
            Context.OnReleaseItemNum = count;
            User.UserStatusInfo.Gil.Value -= Context.PutFee;
        });

    /// <summary>Gives false, and costs nothing, if the listing is gone.</summary>
    public IObservable<bool> ChangePrice() => Call(
        () => Service.ChangeAccessoryPriceAsync(Id, UnitPrice).Select(static reply => reply is not null),
        () => Service.ChangeMaterialPriceAsync(Id, UnitPrice).Select(static reply => reply is not null),
        () => Service.ChangeTicketPriceAsync(Id, UnitPrice).Select(static reply => reply is not null))
        .Do(static isChanged => User.UserStatusInfo.Gil.Value -= isChanged ? Context.PutFee : 0);
}
