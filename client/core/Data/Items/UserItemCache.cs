using Solvane.Share.Responses.Item;
using Talmet.Core;

namespace Solvane.Quorin.Data.Item;

/// <summary>The player's items.</summary>
public sealed class UserItemCache(IEnumerable<UserItemResponse>? initialData) : SolvaneObjectUserDataCacheBase<UserItemResponse, int>(initialData)
{
    public void RegisterCache(UserItemResponse[] sources) => ReplaceAll(sources);

    public int GetHasNum(int itemId) => ByKey.GetValueOrDefault(itemId)?.Num ?? 0;

    /// <summary>Those that can be used now.</summary>
    public IReadOnlyCollection<UserItemResponse> GetEnableItems()
    {
        var now = SystemClock.Now;
        return [.. All.Where(item => IsEnabled(item, ItemMasterCache.ByItemId[item.ItemId], now))];
    }

    /// <summary>The table says from when on an item can be used, the player's own record until when.</summary>
    private static bool IsEnabled(UserItemResponse item, ItemMasterResponse master, DateTime now) =>
        !(now < master.UseFromDate) && !(item.UseToDate.ToNullable() < now) && (item.Num > 0 || !master.IsZeroHide);
}
