using Assets.Scripts.Areas.Shared.Scripts;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Home;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The banners of events that are on.</summary>
public sealed class HomeEventBanner
{
    public ReactiveCollection<HomeEventBannerElement> Banners { get; } = [];

    public IObservable<Unit> ResetAsync(NavigationOptions options)
    {
        Banners.Clear();
        return EventQuestSelection.CheckIsNotReleasedMultiPlay() ? Observable.ReturnUnit() : EventAndTicketQuestGroupCache.FetchAsync(false).Do(_ => Banners.ReplaceAll(
            [
                .. EventAndTicketQuestGroupCache.EventQuestAll
                    .Where(static quest => quest.Master.HomeEventBanner is not null)
                    .Select(static quest => new HomeEventBannerElement(quest)),
            ]));
    }
}

public sealed class HomeEventBannerElement(EventQuest eventQuest)
{
    public LazyObservable<Sprite?> Image { get; } = LazyObservable.Create(() => HomeParts.LoadPicture(eventQuest.Master.HomeEventBanner));

    /// <summary>Opens the event's quests.</summary>
    public IObservable<Unit> ClickAsync() => NavigationService.Current.NavigateAsync(new EventQuestDifficultySelectionSceneArgs(eventQuest.Master));
}

/// <summary>Banners that the server shows for events of its own kind.</summary>
public sealed class HomeEventClosedBanner
{
    public ReactiveCollection<HomeEventClosedBannerElement> Banners { get; } = [];

    public IObservable<Unit> ResetAsync(NavigationOptions options)
    {
        Banners.Clear();
        return new SolvaneClient().Home.GetEventBannerResponsesAsync()
            .Do(reply => Banners.ReplaceAll(Array.ConvertAll(reply, static banner => new HomeEventClosedBannerElement(banner))))
            .ToUnit();
    }
}

public sealed class HomeEventClosedBannerElement(EventBannerResponse data)
{
    public EventBannerResponse Response => data;

    public LazyObservable<Sprite?> Image { get; } = LazyObservable.Create(() => HomeParts.LoadPicture(data.Banner));

    /// <summary>Opens the event's page, if it has one.</summary>
    public IObservable<Unit> ClickAsync() => Response.NavigationType == EventNavigationType.WebView
        ? NavigationService.Current.ShowPopupAsync(
            new CommonWebViewPopupSceneArgs(Response.StatusPopupTitle, Response.StatusPopupSubTitle, PageAddress, NewsCategory.Event))
        : Observable.ReturnUnit();

    private Uri PageAddress => new($"{ApplicationContext.Current.EntryPointConfig?.ApiEndPoint ?? AppConfig.ApiEndPoint}{Response.NavigationOption}");
}

/// <summary>The server's banners for one place on a screen.</summary>
public sealed class HomeSimpleBanner : DisposableLogicBase
{
    private readonly BannersPlaceModel model;

    public HomeSimpleBanner(string sceneName) => model = new BannersPlaceModel(sceneName).AddTo(LifetimeDisposables);

    public ReactiveCollection<BannerPlaceData> Banners { get; } = [];

    public IObservable<Unit> ResetAsync(NavigationOptions options)
    {
        Banners.Clear();
        return model.UpdateBannersPlaceDataAsync().Do(_ => Banners.ReplaceAll(model.BannerPlaceDatas.Value!));
    }
}
