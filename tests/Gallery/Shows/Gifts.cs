using System.Reactive.Linq;
using Client.Tests.Data;
using Gallery.Shows.Shared;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;
using Talmet.Core;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>Gift boxes with nothing, one thing and many things in them.</summary>
internal static class Gifts
{
    private static readonly SolvaneObjectResponse Gil = new() { ObjectCategory = ObjectCategory.Gil, Num = 3000 };

    [Show("Gifts/Box", 2.4f, 4.4f, 6.4f)]
    private static void Box()
    {
        var server = GameData.StartPlayer();
        GiftResponse[][] boxes = [[Gift(1, Gil, Widgets.LongText)], [], [.. Enumerable.Range(0, 20).Select(static i => Gift(i, new() { ObjectCategory = (ObjectCategory)(i % 2 == 0 ? 101 : 501), ObjectId = 1, Num = 1 + (i * 999) }, "登入獎勵"))]];
        var stage = Walk.Start();
        for (var i = 0; i < boxes.Length; i++)
        {
            var page = Page(boxes[i]);
            Observable.Timer(1 + (i * 2)).Subscribe(_ => server.Answer("GetPagedUserGifts", page)).AddTo(stage);
            Observable.Timer(1.2 + (i * 2)).Subscribe(static _ => NavigationService.Current.NavigateAsync(new GiftBoxSceneArgs()).Subscribe()).AddTo(stage);
            Observable.Timer(2.6 + (i * 2)).Subscribe(static _ => NavigationService.Current.NavigateBackAsync().Subscribe()).AddTo(stage);
        }
    }

    [Show("Gifts/Received", 2.4f, 4.4f, 6.4f, 8.4f)]
    private static void Received()
    {
        GameData.StartPlayer();
        SolvaneObjectResponse[] many = [Gil, .. new[] { (202, 0), (203, 0), (401, 1010), (501, 1), (501, 2), (101, 0) }.Select(static thing => new SolvaneObjectResponse { ObjectCategory = (ObjectCategory)thing.Item1, ObjectId = thing.Item2, Num = 12 })];
        var boxes = new[] { Open([Gil], 0), Open(many, 0), Open(many[..2], 3), Open([], 1) };
        GameData.StartPlayer().Answer<BannerResponse[]>("GetBannerResponsesBySceneName", [new() { ImageBytes = File.ReadAllBytes(Path.Combine(Resources.ContentRoot, "resources/Banners/Daily.svg")) }]);
        Widgets.Ask([.. boxes.Select(static box => new GiftBoxRecieveItemListSceneArgs(box))]);
    }

    /// <summary>A box from which things were just taken.</summary>
    private static GiftBox Open(SolvaneObjectResponse[] things, int left)
    {
        var server = GameData.StartPlayer();
        server.Answer("OpenGift", new GiftOpenResultResponse { OpenedObjects = [.. things], MaxHasNumOverCount = left, PagedUserGifts = Page(), AllGiftHistorys = [] });
        var box = new GiftBox();
        var isOpen = false;
        box.OpenGift(Gift(1, Gil, "")).Subscribe(_ => isOpen = true);
        Player.Play(() => isOpen);
        return box;
    }

    private static GiftPagedListResponse Page(params GiftResponse[] gifts) =>
        new() { PagedUserGifts = gifts, TotalGiftCount = gifts.Length, TotalPageCount = 1 + (gifts.Length / 10), CurrentPage = 1 };

    private static GiftResponse Gift(int number, SolvaneObjectResponse thing, string message) =>
        new() { UserGiftId = number, Object = thing, Message = message, RecieveDate = SystemClock.Now.AddMinutes(-40 * number * number) };
}
