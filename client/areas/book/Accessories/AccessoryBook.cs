using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;

/// <summary>The entries that the book of accessories lists just now, and the rewards that wait in them.</summary>
/// <param name="getAll">Gives the entries that filters are tried out on too.</param>
public sealed class AccessoryBook(IReadOnlyReactiveCollection<AccessoryBookUnit> accessoryBookUnits, Func<IEnumerable<AccessoryBookUnit>> getAll) : DisposableLogicBase
{
    public IReadOnlyReactiveCollection<AccessoryBookUnit> AccessoryBookUnits => accessoryBookUnits;

    public ReactiveProperty<int> RemainingRewardNum { get; } = new(0);

    /// <summary>An entry for each recipe that is out, the rarest first.</summary>
    public static AccessoryBookUnit[] GetAccessoryBookUnits() =>
    [
        .. AccessoryRecipeMasterCache.All.Select(static recipe => new AccessoryBookUnit(recipe.RecipeId))
            .Where(static unit => unit.IsRelease())
            .OrderByDescending(static unit => unit.Master.Rank)
            .ThenBy(static unit => unit.Master.BookId),
    ];

    public void Refresh()
    {
        foreach (var unit in getAll())
        {
            unit.RefreshReward();
        }

        RemainingRewardNum.Value = accessoryBookUnits.Sum(static unit => unit.RemainingRewardNum);
    }

    public IObservable<Unit> ReceiveRewardMulti() => BookRewards.AskAsync(getAll().Sum(static unit => unit.RemainingRewardNum))
        .SelectMany(isOk => isOk ? ApplicationContext.Current.User.UserAccessoryBook.ReceiveRewardMulti().SelectMany(ShowReceived) : Observable.ReturnUnit());

    private IObservable<Unit> ShowReceived(UserAccessoryBookResponse[] records)
    {
        Refresh();
        return BookRewards.ShowAsync(
            [.. records.SelectMany(static record => AccessoryMasterCache.ByAccessoryId[record.AccessoryId].BookRewardMasters ?? []).Select(static row => SolvaneObjectBase.Create(row.ItemRaw))]);
    }
}
