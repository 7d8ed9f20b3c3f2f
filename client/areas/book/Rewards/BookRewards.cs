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
        "一次領取", $"要從最早的開始，\n領取{Math.Min(MaxRewardReceiveNum, waiting)}件圖鑑報酬嗎？\n※一次最多{MaxRewardReceiveNum}件");

    public static IObservable<Unit> ShowAsync(ISolvaneObject[] rewards) => rewards is []
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(new BookRewardReceiveMultipleSceneArgs(rewards), keepCurrentScene: true);
}
