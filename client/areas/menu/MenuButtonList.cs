/*
 * Holds what the menu's badges show and the routes its buttons take. UpdateBadgeInfo spreads one
 * status reply from the server over the reactive properties, and their subscribers redraw
 * themselves. The routes go back from the menu first and open their target after that, nearly all
 * through Open, while the news goes through NewsModel.
 */
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Share.Responses.InternalService;
using Solvane.Share.Responses.Mission;

namespace Solvane.Quorin.Areas.Shared.Scripts;

/// <summary>Where the menu leads, and what waits there.</summary>
public class MenuButtonList
{
    /// <summary>
    /// Zero until the first status reply, which keeps a badge bound before that hidden.
    /// </summary>
    public ReactiveProperty<int> gift { get; } = new();

    public ReactiveProperty<int> mission { get; } = new();

    /// <summary>
    /// Null before the first reply, and again whenever a reply carries no mission.
    /// </summary>
    public ReactiveProperty<HomeMissionResponse?> missionResponse { get; } = new();

    public ReactiveProperty<int> bazaar { get; } = new();

    public ReactiveProperty<int> book { get; } = new();

    /// <summary>
    /// Subscribers must allow for null, which it holds until the first reply.
    /// </summary>
    public ReactiveProperty<VRTheaterDeeplinkResponse?> vrtheaterdeeplinkResponse { get; } = new();

    public IObservable<Unit> UpdateBadgeInfo() => new SolvaneClient().Menu.GetCurrentStatusAsync()
        .Do(status =>
        {
            // The properties are set one after another and notify at once, so a subscriber to gift
            // runs while book still has its old value. If the request fails, none of this runs and
            // the former values stay.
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

    /// <summary>
    /// The news is opened by NewsModel and not by scene arguments, so it can't use Open, but it
    /// keeps the same order: back first, then onward.
    /// </summary>
    public IObservable<Unit> NavigateNews() => NavigateBack().SelectMany(static _ => NewsModel.Open(canShareToTalk: true, NewsViewType.Normal));

    public IObservable<Unit> NavigateGift() => Open(new GiftBoxSceneArgs());

    public IObservable<Unit> NavigateJob() => Open(new JobTreeSceneArgs());

    /// <summary>
    /// The uid is read at the call, so the profile is that of the player then signed in.
    /// </summary>
    public IObservable<Unit> NavigateMyStatus() => Open(new UserProfileSceneArgs(ApplicationContext.Current.Uid));

    public IObservable<Unit> NavigateHelp() => Open(new HelpTopSceneArgs());

    public IObservable<Unit> NavigateFriend() => Open(new MenuFriendSceneArgs());

    public IObservable<Unit> NavigateShop() => Open(new ShopTopSceneArgs());

    public IObservable<Unit> NavigateBazaar() => Open(new BazaarTopSceneArgs());

    public IObservable<Unit> NavigateBook() => Open(new BookTopSceneArgs());

    public IObservable<Unit> NavigateMission() => Open(new MissionSceneArgs());

    public IObservable<Unit> NavigateOther() => Open(new MenuOtherSceneArgs());

    public IObservable<Unit> NavigateScenarioStoryList() => Open(new ScenarioStoryListSceneArgs());

    /// <summary>
    /// The target's arguments are already built when this is called, but the navigation starts only
    /// once NavigateBack has given its result. That result isn't examined, so the target opens
    /// whether or not there was a screen to go back to.
    /// </summary>
    private IObservable<Unit> Open(SceneArgsBase scene) => NavigateBack().SelectMany(_ => NavigationService.Current.NavigateAsync(scene));
}
