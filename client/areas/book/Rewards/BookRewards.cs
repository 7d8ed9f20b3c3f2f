using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Book.Scripts;

/// <summary>The rewards of a book, taken many at a time. The server hands over the earliest, whatever the list on the screen leaves out.</summary>
public static class BookRewards
{
    public const int MaxRewardReceiveNum = GameRules.MostBookRewards;

    /// <param name="waiting">How many wait in the whole book.</param>
    public static IObservable<bool> AskAsync(int waiting) => NavigationService.Current.ShowOkCancelPopUpAsync(
        waiting > MaxRewardReceiveNum ? "領取報酬" : "領取所有報酬", $"可領取的圖鑑報酬\n從舊到新\n{Math.Min(MaxRewardReceiveNum, waiting)}件確定要\n領取嗎？");

    public static IObservable<Unit> ShowAsync(ISolvaneObject[] rewards) => rewards is []
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(new BookRewardReceiveMultipleSceneArgs(rewards), keepCurrentScene: true);
}
