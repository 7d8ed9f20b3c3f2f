/*
 * Serves the master rows of items, shop sets and shop banners. Each cache class holds one
 * MasterTable, which is told how to pick its rows out of the loaded data and how to key them, and
 * the public members only read from that table. Items can also be looked up by effect type, and
 * banners by type and current time.
 */
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Shop;
using Talmet.Core;

namespace Solvane.Quorin.Data.Item;

public static class ItemMasterCache
{
    internal static readonly MasterTable<int, ItemMasterResponse> Table =
        new(nameof(ItemMasterCache), data => data.ItemMasterResponses, item => item.ItemId);

    /// <summary>
    /// Has to stand below Table: static fields are initialized in the order they are written, and
    /// Table.By needs the table to exist.
    /// </summary>
    private static readonly TableIndex<ItemEffectType, ItemMasterResponse> byEffect = Table.By(item => item.EffectType);

    public static IReadOnlyList<ItemMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, ItemMasterResponse> ByItemId => Table.Unique;

    public static ILookup<ItemEffectType, ItemMasterResponse> ByItemEffectType => byEffect.Groups;
}

/// <summary>Several objects that shops sell as one.</summary>
public static class SetMasterCache
{
    internal static readonly MasterTable<int, SetMasterResponse> Table =
        new(nameof(SetMasterCache), data => data.ShopSetMasterResponses, set => set.SetId);

    public static IReadOnlyDictionary<int, SetMasterResponse> BySetId => Table.Unique;
}

/// <summary>Banners of those shops that are open for a time.</summary>
public static class PaymentShopBannerMasterCache
{
    internal static readonly MasterTable<int, PaymentShopBannerMasterResponse> Table =
        new(nameof(PaymentShopBannerMasterCache), data => data.PaymentShopBannerMasterResponses, banner => banner.BannerTypeId);

    public static IReadOnlyList<PaymentShopBannerMasterResponse> All => Table.All;

    public static PaymentShopBannerMasterResponse? GetCurrentByBannerId(PaymentShopBannerType bannerType)
    {
        var now = SystemClock.Now;
        // The start counts and the end doesn't, so if one banner ends at 12:00 and the next starts
        // at 12:00, only the second matches at 12:00. Of several running banners the first in the
        // group wins; null means that none is running.
        return Table.Groups[(int)bannerType].FirstOrDefault(banner => banner.StartDate <= now && now < banner.EndDate);
    }
}
