using System.Text;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Logics.Shop;

namespace Solvane.Quorin.Core;

/// <summary>Takes the place of a platform's billing. It knows every product, takes no money, and answers a frame later at the earliest.</summary>
public static class StandInBilling
{
    /// <summary>Only the game's own server honours its receipts.</summary>
    public static bool IsAvailable => AppConfig.HasStandInStore;

    private static string OwnedPath => Path.Combine(Application.PersistentFolder, "StandInStore.txt");

    /// <summary>What is bought and not yet consumed.</summary>
    private static StandInReceipt[] Owned
    {
        get => File.Exists(OwnedPath) ? [.. File.ReadAllLines(OwnedPath).Select(StandInReceipt.Read).OfType<StandInReceipt>()] : [];
        set => AtomicFile.Write(OwnedPath, Encoding.UTF8.GetBytes(string.Join('\n', value.Select(static unit => unit.ToJson()))));
    }

    private static string Buyer => $"{ApplicationContext.Current.Uid}";

    /// <summary>None if the store is closed.</summary>
    public static IObservable<PlatformStoreItem[]?> QueryInventory(string[] productIds) =>
        Observable.NextFrame().Select(_ => IsAvailable ? Array.ConvertAll(productIds, static id => new PlatformStoreItem(id, id, "", 0, "免費")) : null);

    /// <summary>None if the player declines. Whoever still owns the product isn't asked: they get its receipt once more.</summary>
    public static IObservable<StandInReceipt?> PurchaseProduct(string productId) => Observable.NextFrame().SelectMany(_ =>
        !IsAvailable ? Observable.Return<StandInReceipt?>(null)
        : Array.Find(Owned, unit => IsOwn(unit, productId)) is { } owned ? Observable.Return<StandInReceipt?>(owned)
        : NavigationService.Current.PopupAsync<bool>(new OkCancelPopUpSceneArgs
        {
            Title = "模擬商店",
            Body = "這裡是代替付費商店的模擬商店，\n<color=#C2303F>不會收取任何費用</color>，\n也不需要任何個人或付款資料。\n\n要免費領取這項商品嗎？",
            OkButtonText = "免費領取",
            CancelButtonText = "取消",
        }).Select(agrees => agrees ? Sell(productId) : null));

    /// <summary>False if there is nothing to consume.</summary>
    public static IObservable<bool> ConsumeProduct(string productId) => Observable.NextFrame().Select(_ =>
    {
        var (before, rest) = (Owned, Array.FindAll(Owned, unit => !IsOwn(unit, productId)));
        Owned = rest;
        return rest.Length < before.Length;
    });

    private static bool IsOwn(StandInReceipt unit, string productId) => (unit.ProductId, unit.DeveloperPayload) == (productId, Buyer);

    private static StandInReceipt Sell(string productId)
    {
        var unit = new StandInReceipt($"{Guid.NewGuid():N}", productId, Buyer);
        Owned = [.. Owned, unit];
        return unit;
    }
}
