using Solvane.Quorin.Data.Item;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Item.Scripts;

/// <summary>Things to list, from wherever its subclass gets them.</summary>
public abstract class SolvaneObjectList
{
    public ReactiveCollection<SolvaneObjectResponse> Results { get; } = [];

    public virtual IObservable<SolvaneObjectResponse[]?> GetSolvaneObjectList() => Observable.Return<SolvaneObjectResponse[]?>([]);

    public IObservable<Unit> FetchAsync() => GetSolvaneObjectList().Do(entries => Results.ReplaceAll(entries ?? [])).ToUnit();
}

/// <summary>The items that the player can use now.</summary>
public sealed class ItemList : SolvaneObjectList
{
    public override IObservable<SolvaneObjectResponse[]?> GetSolvaneObjectList() => Observable.Return<SolvaneObjectResponse[]?>(
    [
        .. from item in ApplicationContext.Current.User.UserItems.GetEnableItems()
           let master = ItemMasterCache.ByItemId[item.ItemId]
           orderby master.OrderNum
           select new SolvaneObjectResponse
           {
               ObjectCategory = ObjectCategory.ConsumableItem,
               ObjectId = item.ItemId,
               Num = item.Num,
               Name = master.Name,
               Description = master.Desc,
               Icon = master.Icon,
           },
    ]);
}
