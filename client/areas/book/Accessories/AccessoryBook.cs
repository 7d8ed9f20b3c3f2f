using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;

/// <summary>The entries that the book of accessories lists just now, and the rewards that wait in them.</summary>
/// <param name="getAll">Gives the entries that filters are tried out on too.</param>
public sealed class AccessoryBook(IReadOnlyReactiveCollection<AccessoryBookUnit> accessoryBookUnits, Func<IEnumerable<AccessoryBookUnit>> getAll) : DisposableLogicBase
{
    public const int MaxRewardReceiveNum = GameRules.MostBookRewards;

    public IReadOnlyReactiveCollection<AccessoryBookUnit> AccessoryBookUnits => accessoryBookUnits;

    public ReactiveProperty<int> RemainingRewardNum { get; } = new(0);

    /// <summary>How many the server hands over at once, whatever the list leaves out.</summary>
    private int NextRewardNum => Math.Min(MaxRewardReceiveNum, getAll().Sum(static unit => unit.RemainingRewardNum));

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

    public IObservable<Unit> ReceiveRewardMulti() => NavigationService.Current
        .ShowOkCancelPopUpAsync("一次領取", $"要從最早的開始，\n領取{NextRewardNum}件圖鑑報酬嗎？\n※一次最多{MaxRewardReceiveNum}件")
        .SelectMany(isSure => isSure ? ApplicationContext.Current.User.UserAccessoryBook.ReceiveRewardMulti().SelectMany(ShowReceived) : Observable.ReturnUnit());

    private IObservable<Unit> ShowReceived(UserAccessoryBookResponse[] records)
    {
        Refresh();
        ISolvaneObject[] rewards =
            [.. records.SelectMany(static record => AccessoryMasterCache.ByAccessoryId[record.AccessoryId].BookRewardMasters ?? []).Select(static row => SolvaneObjectBase.Create(row.ItemRaw))];
        return rewards.Length == 0 ? Observable.ReturnUnit() : NavigationService.Current.NavigateAsync(new BookRewardReceiveMultipleSceneArgs(rewards), keepCurrentScene: true);
    }
}
