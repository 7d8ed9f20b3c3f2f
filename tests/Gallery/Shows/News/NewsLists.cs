using System.Reactive.Linq;
using Client.Tests.Data;
using Gallery.Shows.Shared;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.News;
using Talmet.Quorin.Scene;

namespace Gallery.Shows.News;

/// <summary>The notice board with as many news as there may be.</summary>
internal static class NewsLists
{
    [Show("News/List", 2.2f, 6.45f, 7.5f)]
    private static void Today() => Open([.. GameTables.Load(Path.Combine(Resources.ContentRoot, "master")).Server.News.Select(static news => new NewsInfoResponse { Master = news })]);

    [Show("News/Few", 2.2f)]
    private static void None() => Open([]);

    [Show("News/Many", 2.2f)]
    private static void Many() => Open([.. Enumerable.Range(0, 20).Select(static number => new NewsInfoResponse
    {
        IsAlreadyRead = number > 1,
        GotReward = number % 2 == 0,
        Master = new()
        {
            NewsId = number,
            Headline = number == 0 ? Widgets.LongText : Widgets.LongName,
            NewsCategory = (NewsCategory)(number * 100),
            NewsRewardItemSetId = number % 3,
            BeginPublish = new(2026, 3, 14),
        },
    })]);

    [Show("News/Reward", 2.2f)]
    private static void Reward() => Widgets.Ask(new NewsGotRewardPopupSceneArgs(new() { ObjectCategory = ObjectCategory.Jewel, Num = 50 }));

    private static void Open(NewsInfoResponse[] news)
    {
        var server = new FakeServer();
        server.Answer("GetNewsPage", new NewsInfoTopResponse
        {
            NewsInfoResponses = news,
            PickupNewsInfoResponses = [.. news.Where(static item => item.Master.Pickup)],
            CurrentPage = 1,
            TotalPageCount = news.Length > 10 ? 12 : 1,
        });
        server.Answer("SetNewsAlreadyRead", System.Reactive.Unit.Default);
        Observable.Timer(1.2).Subscribe(static _ => NavigationService.Current.NavigateAsync(new NewsSceneArgs(), keepCurrentScene: true).Subscribe()).AddTo(Walk.Start());
    }
}
