using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Concierge;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The way to the summoning, and whether there is a festival.</summary>
public sealed class HomeGacha
{
    private readonly ReactiveProperty<GachaFestivalResponse?> festivalResponse = new();

    /// <summary>None before the first refresh.</summary>
    public IReadOnlyReactiveProperty<GachaFestivalResponse?> GachaFestival => festivalResponse;

    public IObservable<Unit> ResetAsync(NavigationOptions options) => options.IsReturn
        ? Observable.ReturnUnit()
        : new SolvaneClient().Gacha.GetGachaFestivalInfoAsync().Do(reply => festivalResponse.Value = reply).ToUnit();

    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new GachaTopSceneArgs());
}

/// <summary>The gifts that wait.</summary>
public sealed class HomeGift
{
    private readonly GiftBox giftBox = new();

    public ReactiveProperty<int> UnopenedCount { get; } = new(0);

    public IObservable<Unit> ResetAsync(NavigationOptions options) =>
        giftBox.GetCurrentList(1).Do(_ => UnopenedCount.Value = giftBox.PagedGiftsResponse!.TotalGiftCount);

    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new GiftBoxSceneArgs());
}

/// <summary>What the player has sold on the market.</summary>
public sealed class HomeBazaar
{
    public IReadOnlyReactiveProperty<int> ViewCount => ApplicationContext.Current.BazaarSoldCount;

    public IObservable<Unit> ResetAsync(NavigationOptions options) => options.IsReturn
        ? Observable.ReturnUnit()
        : new SolvaneClient().Bazaar.GetCountNoticeAsync().Do(static reply => ApplicationContext.Current.BazaarSoldCount.Value = reply.SelledCount).ToUnit();

    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new BazaarTopSceneArgs());
}

/// <summary>The ranking battle of the colosseum, while there is one.</summary>
public sealed class HomeColosseum
{
    public ReactiveProperty<ColosseumRankingBattleHomeInfoResponse?> DailyBattleInfo { get; } = new();

    public IObservable<Unit> ResetAsync(NavigationOptions options) => options.IsReturn
        ? Observable.ReturnUnit()
        : new SolvaneClient().Colosseum.GetHomeInfoAsync().Do(reply => DailyBattleInfo.Value = reply).ToUnit();

    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new Colosseum.Scenes.ColosseumTopSceneArgs());
}

/// <summary>What the concierge thinks the player could do next.</summary>
public sealed class HomeConcierge
{
    private readonly ReactiveProperty<IConciergeRecommendActionResponse> recommendAction = new(new ConciergeRecommendActionResponse());

    public IReadOnlyReactiveProperty<IConciergeRecommendActionResponse> RecommendAction => recommendAction;

    /// <summary>Whether the server knows that the player liked it.</summary>
    public bool IsRecommendActionAccepted { get; private set; }

    public IObservable<Unit> ResetAsync(NavigationOptions options)
    {
        IsRecommendActionAccepted = false;
        recommendAction.Value = new ConciergeRecommendActionResponse();
        return ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true }
            ? new SolvaneClient().Concierge.GetRecommendActionAsync().Do(reply => recommendAction.Value = reply ?? recommendAction.Value).ToUnit()
            : Observable.ReturnUnit();
    }

    /// <summary>Goes there, and tells the server the first time.</summary>
    public IObservable<Unit> AcceptRecommendActionAsync()
    {
        var action = recommendAction.Value;
        if (action.Action == ConciergeRecommendAction.None)
        {
            return Observable.ReturnUnit();
        }

        if (IsRecommendActionAccepted)
        {
            return ConciergeNavigation.NavigateAsync(action);
        }

        IsRecommendActionAccepted = true;
        return new SolvaneClient().Concierge.LogRecommendActionAcceptanceAsync(action.Action, action.SuggestionId)
            .SelectMany(_ => ConciergeNavigation.NavigateAsync(action));
    }
}

/// <summary>News that the player hasn't read.</summary>
public sealed class HomeNews
{
    public ReactiveProperty<bool> HasUnreceivedMovie { get; } = new(false);

    public IObservable<Unit> ResetAsync(NavigationOptions options) => options.IsReturn
        ? Observable.ReturnUnit()
        : NewsModel.GetUnreadCountAsync().Do(reply =>
        {
            ApplicationContext.Current.NewsUnreadCount.Value = reply.Count;
            HasUnreceivedMovie.Value = reply.ReceivableMovieReward;
        }).ToUnit();

    public IObservable<Unit> NavigateAsync() => NewsModel.Open(canShareToTalk: true, NewsViewType.Normal);
}

/// <summary>The way to the films among the news.</summary>
public sealed class HomeMovie
{
    public IObservable<Unit> ResetAsync(NavigationOptions options) => Observable.ReturnUnit();

    public IObservable<Unit> NavigateAsync() => NewsModel.Open(canShareToTalk: true, NewsViewType.Movie);
}
