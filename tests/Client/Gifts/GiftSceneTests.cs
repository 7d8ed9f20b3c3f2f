using Client.Tests.Data;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Share.Enums;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;
using Talmet.Core;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Gifts;

public sealed class GiftSceneTests : HubSceneTest
{
    public GiftSceneTests() => Server.Answer("GetPagedUserGifts", Page(Gift(1), Gift(2)));

    [Fact]
    public void An_opened_gift_is_shown_and_leaves_the_box()
    {
        Begin();
        Finish(Service.NavigateAsync(new GiftBoxSceneArgs()));
        Play(0.5f);
        var box = (GiftBoxScene)Service.CurrentScene.Value!;
        Assert.Equal(2, Rows(box).Length);
        Server.Answer("OpenGift", new GiftOpenResultResponse { OpenedObjects = [Gil(5)], PagedUserGifts = Page(Gift(2)), AllGiftHistorys = [Gift(1)] });

        Rows(box)[0].RecieveButton.OnClick.Invoke();
        StepUntil(static () => Service.CurrentScene.Value is GiftBoxRecieveItemListScene);
        Play(0.5f);

        Assert.Equal("5金幣", ((GiftBoxRecieveItemListScene)Service.CurrentScene.Value!).SingleItemName.Text);
        Assert.Single(Rows(box));

        box.ViewChangeButton.OnClick.Invoke();
        Play(0.2f);
        Assert.Equal(Visibility.Collapsed, Rows(box)[0].RecieveButton.GetComponent<UIElement>()!.Visibility.Value);
    }

    /// <summary>What came out, how many gifts found no room, and what the player is told.</summary>
    [Theory]
    [InlineData(1, 0, "領取完成", "1金幣", 0, "")]
    [InlineData(2, 3, "領取完成", "", 1, "有3件")]
    [InlineData(0, 1, "領取失敗", "金幣", 0, "持有數")]
    public void The_player_sees_what_came_out_and_what_found_no_room(int opened, int left, string title, string name, int rows, string warning)
    {
        Server.Answer("OpenGift", new GiftOpenResultResponse
        {
            OpenedObjects = [.. Enumerable.Repeat(Gil(1), opened)],
            MaxHasNumOverCount = left,
            PagedUserGifts = Page(),
            AllGiftHistorys = [],
        });
        var box = new GiftBox();
        Finish(box.OpenGift(Gift(1)));
        Begin();
        Finish(Service.NavigateAsync(new GiftBoxRecieveItemListSceneArgs(box), keepCurrentScene: true));
        var popup = (GiftBoxRecieveItemListScene)Service.CurrentScene.Value!;

        Assert.Equal((title, name), (popup.HeaderTitle.Text, popup.SingleItemName.Text));
        Assert.Equal(rows, popup.RecieveList.GetComponentsInChildren<GiftBoxRecieveItemPresenter>().Length);
        Assert.StartsWith(warning, popup.WarningLimitOverText.Visibility.Value == Visibility.Visible ? popup.WarningLimitOverText.Text : "");
    }

    [Theory]
    [InlineData(59, false, "59分鐘前")]
    [InlineData(90, false, "1小時前")]
    [InlineData(47 * 60, false, "1天前")]
    [InlineData(47 * 60, true, "0分鐘前")]
    public void A_gift_tells_how_long_ago_it_came_or_was_opened(int minutes, bool isOpen, string text)
    {
        var gift = Gift(1);
        (gift.RecieveDate, gift.OpenDate) = (SystemClock.Now.AddMinutes(-minutes), isOpen ? SystemClock.Now : null);
        Assert.Equal(text, new SceneObject().AddComponent<GiftBoxItemPresenter>().GetRecieveDateText(gift));
        Begin();
    }

    private static GiftBoxItemPresenter[] Rows(GiftBoxScene box) => box.BoxItemListPresenter.GetComponentsInChildren<GiftBoxItemPresenter>();

    private static GiftPagedListResponse Page(params GiftResponse[] gifts) =>
        new() { PagedUserGifts = gifts, TotalGiftCount = gifts.Length, TotalPageCount = 1, CurrentPage = 1 };

    private static GiftResponse Gift(long id) => new() { UserGiftId = id, Object = Gil(300), RecieveDate = SystemClock.Now };

    private static SolvaneObjectResponse Gil(int num) => new() { ObjectCategory = ObjectCategory.Gil, Num = num };
}
