using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Enums;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Client.Tests.Data;

public sealed class GiftTests : LoadedGame
{
    private readonly GiftBox box;

    public GiftTests()
    {
        Server.Answer("GetPagedUserGifts", Page(Gift(1, 300), Gift(2, 200)));
        box = new();
    }

    [Fact]
    public void Opened_gifts_reach_the_player_and_the_history()
    {
        box.GetCurrentList(1).Await();
        Server.Answer("BulkOpenGift", new GiftOpenResultResponse
        {
            OpenedObjects = [Gil(300), Gil(200), new() { ObjectCategory = ObjectCategory.Jewel, Num = 5 }],
            MaxHasNumOverCount = 1,
            PagedUserGifts = Page(Gift(3, 1)),
            AllGiftHistorys = [Gift(1, 300), Gift(2, 200)],
            SolvaneUserData = new() { Jewels = new() { FreeJewel = 777 } },
        });

        box.OpenGiftMulti().Await();

        Assert.Equal(777, User.UserJewel.TotalJewel.Value);
        Assert.Equal([1, 2], box.GiftLogs.Select(gift => gift.UserGiftId));
        Assert.Equal(3, Assert.Single(box.CurrentPageGifts).UserGiftId);
        Assert.Equal((3, null, null, 1), (box.RecieveItems.Count, box.RecieveItemSingle, box.LastSelectItem, box.LastMaxHasNumOverCount));
        Assert.DoesNotContain(CampNotificationManager.Current.Notifications, static notice => notice.SubCategory == NotificationSubCategory.Generic);
        Assert.Equal([(ObjectCategory.Jewel, 5L), (ObjectCategory.Gil, 500L)], GiftBoxRecieveItem.CreateGiftBoxReceiveItem(box.RecieveItems).Select(row => (row.Category, row.Num)));
    }

    [Fact]
    public void A_single_thing_is_shown_by_itself()
    {
        box.GetCurrentList(1).Await();
        Server.Answer("OpenGift", new GiftOpenResultResponse { OpenedObjects = [Gil(300)], PagedUserGifts = Page(), AllGiftHistorys = [] });

        box.OpenGift(box.CurrentPageGifts[0]).Await();

        Assert.Empty(box.RecieveItems);
        Assert.IsType<GilObject>(box.RecieveItemSingle);
        Assert.Equal(300, box.LastSelectItem!.Num);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(30, 1, 30)]
    [InlineData(31, 2, 1)]
    [InlineData(45, 2, 15)]
    [InlineData(60, 2, 30)]
    public void The_history_has_pages_of_thirty(int gifts, int pages, int onTheLast)
    {
        User.UserGiftHistorys.ReplaceAll([.. Enumerable.Range(1, gifts).Select(id => Gift(id, 1))]);
        box.ChangeViewType();

        box.MovePage(5).Await();

        Assert.Equal((pages, pages), (box.TotalPageCount, box.CurrentPage));
        Assert.Equal(onTheLast, box.CurrentPageGifts.Count);
        Assert.Empty(Server.Calls);
    }

    private static GiftPagedListResponse Page(params GiftResponse[] gifts) =>
        new() { PagedUserGifts = gifts, TotalGiftCount = gifts.Length, TotalPageCount = 1, CurrentPage = 1 };

    private static GiftResponse Gift(long id, int gil) => new() { UserGiftId = id, Object = Gil(gil) };

    private static SolvaneObjectResponse Gil(int num) => new() { ObjectCategory = ObjectCategory.Gil, Num = num };
}
