using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Share.Responses.InternalService;
using Solvane.Share.Responses.Mission;

namespace Solvane.Quorin.Areas.Shared.Scripts;

/// <summary>Where the menu leads, and what waits there.</summary>
public class MenuButtonList
{
    public ReactiveProperty<int> gift { get; } = new();

    public ReactiveProperty<int> mission { get; } = new();

    public ReactiveProperty<HomeMissionResponse?> missionResponse { get; } = new();

    public ReactiveProperty<int> bazaar { get; } = new();

    public ReactiveProperty<int> book { get; } = new();

    public ReactiveProperty<VRTheaterDeeplinkResponse?> vrtheaterdeeplinkResponse { get; } = new();

    public IObservable<Unit> UpdateBadgeInfo() => new SolvaneClient().Menu.GetCurrentStatusAsync()
        .Do(status =>
        {
            gift.Value = status.GiftCount;
            mission.Value = status.MissionCount;
            bazaar.Value = status.BazaarCount;
            book.Value = status.BookCount;
            missionResponse.Value = status.Mission;
            vrtheaterdeeplinkResponse.Value = status.VRTheaterDeeplink;
        })
        .ToUnit();

    /// <summary>Closes the menu, if there is a screen below it.</summary>
    public IObservable<Unit> NavigateBack() => NavigationService.Current.NavigateBackAsync(DialogResult.OK).ToUnit();

    public IObservable<Unit> NavigateNews() => NavigateBack().SelectMany(static _ => NewsModel.Open(canShareToTalk: true, NewsViewType.Normal));

    public IObservable<Unit> NavigateGift() => NavigateBack().SelectMany(static _ => NavigationService.Current.NavigateAsync(new GiftBoxSceneArgs()));

    public IObservable<Unit> NavigateJob() => NavigationService.Current.NavigateAsync(new JobTreeSceneArgs());

    public IObservable<Unit> NavigateMyStatus() => NavigateToUnbuilt("個人資料");

    /// <summary>Straight to how to play, as long as there is nothing else to help with.</summary>
    public IObservable<Unit> NavigateHelp() => NavigateBack().SelectMany(static _ => NavigationService.Current.NavigateAsync(new HelpHowToPlaySceneArgs()));

    public IObservable<Unit> NavigateFriend() => NavigateBack().SelectMany(static _ => NavigationService.Current.NavigateAsync(new FriendListSceneArgs()));

    public IObservable<Unit> NavigateShop() => NavigateToUnbuilt("商店");

    public IObservable<Unit> NavigateBazaar() => NavigateToUnbuilt("市集");

    public IObservable<Unit> NavigateBook() => NavigationService.Current.NavigateAsync(new BookTopSceneArgs());

    public IObservable<Unit> NavigateMission() => NavigateToUnbuilt("任務");

    public IObservable<Unit> NavigateOther() => NavigateBack().SelectMany(static _ => NavigationService.Current.NavigateAsync(new MenuOtherSceneArgs()));

    public IObservable<Unit> NavigateScenarioStoryList() => NavigateBack().SelectMany(static _ => NavigationService.Current.NavigateAsync(new ScenarioStoryListSceneArgs()));

    private IObservable<Unit> NavigateToUnbuilt(string name) => NavigateBack().SelectMany(_ => NewsNavigation.NavigateToUnbuilt(name));
}
