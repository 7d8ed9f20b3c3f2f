using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>What the player is about to put on sale, or to give another price.</summary>
public sealed class BazaarSellItem(ObjectCategory objectCategory, int objectId, int num, int unitPrice = 0) : BazaarGoods(objectCategory, objectId, num, unitPrice)
{
    /// <summary>Of the listing, if it is on sale already.</summary>
    public long Id { get; init; }

    public long UserAccessoryId { get; init; }

    private static BazaarContextInfo Context => ApplicationContext.Current.BazaarContextInfo!;

    public static BazaarSellItem CreateAccessoryItem(Accessory accessory) => new(ObjectCategory.Accessory, accessory.AccessoryId, 1)
    {
        UserAccessoryId = accessory.UserAccessoryId,
        Detail = new(accessory, AccessoryDetailType.BazaarItem),
    };

    public static BazaarSellItem CreateMaterialItem(int materialId, int num, int unitPrice = 0) => new(ObjectCategory.AccessoryMaterial, materialId, num, unitPrice);

    public static BazaarSellItem CreateTicketItem(int ticketId, int num) => new(ObjectCategory.QuestTicket, ticketId, num);

    public static int CalcProceed(int price) => BazaarPrices.Proceeds(price, Context.SalesFee);

    /// <summary>Gives how many listings the player then has.</summary>
    public IObservable<int> PutItem(bool isRecommendPut) => Call(
        () => Service.PutAccessoryAsync(UserAccessoryId, UnitPrice).Do(_ => User.AccessoryList.Remove([UserAccessoryId])).Select(static reply => reply.OnReleaseItemNum),
        () => Service.PutMaterialAsync(ObjectId, Num, UnitPrice, isRecommendPut).Do(_ => User.AccessoryMaterialList.Reduce(ObjectId, Num)).Select(static reply => reply.OnReleaseItemNum),
        () => Service.PutTicketAsync(ObjectId, Num, UnitPrice).Do(_ => User.UserQuestTickets.Add(ObjectId, -Num)).Select(static reply => reply.OnReleaseItemNum))
        .Do(AfterPutItem);

    /// <summary>Gives false, and costs nothing, if the listing is gone.</summary>
    public IObservable<bool> ChangePrice() => Call(
        () => Service.ChangeAccessoryPriceAsync(Id, UnitPrice).Select(static reply => reply is not null),
        () => Service.ChangeMaterialPriceAsync(Id, UnitPrice).Select(static reply => reply is not null),
        () => Service.ChangeTicketPriceAsync(Id, UnitPrice).Select(static reply => reply is not null))
        .Do(static isChanged =>
        {
            if (isChanged)
            {
                ReducePutFee();
            }
        });

    private static void AfterPutItem(int onReleaseItemNum)
    {
        Context.OnReleaseItemNum = onReleaseItemNum;
        ReducePutFee();
    }

    private static void ReducePutFee() => User.UserStatusInfo.Gil.Value -= Context.PutFee;
}
