using Solvane.Quorin.Areas.Camp.Presenters;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Chat;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Hub;

public sealed class FooterWidgetTests : HubWidgetTest
{
    private static CampNotificationManager Notices => CampNotificationManager.Current;

    private static string Notice => Frame.Footer.Notification.GetComponent<UIElement>()!.Visibility.Value == Visibility.Visible
        ? Frame.Footer.Notification.GetComponentInChildren<FooterNotificationGenericContentPresenter>()!.Label.Text
        : "";

    public override void Dispose()
    {
        Notices.DismissAll();
        base.Dispose();
    }

    [Theory]
    [InlineData(0, "0", Visibility.Collapsed)]
    [InlineData(99, "99", Visibility.Visible)]
    [InlineData(5000, "99+", Visibility.Visible)]
    public void A_badge_shows_its_number_a_moment_later(int count, string text, Visibility visibility)
    {
        var badge = Frame.Footer.TownButton.Badge;
        Footer.Instance.TownButton.Badge.Value = BadgeValue.DoubleExclamationMark;
        Play(0.5f);
        Footer.Instance.TownButton.Badge.Value = count;
        Loop.Step(1 / 30f);
        Assert.Equal(("!!", Visibility.Visible), (badge.Value.Text, badge.Badge.Visibility.Value));
        Play(0.5f);
        Assert.Equal((text, visibility), (badge.Value.Text, badge.Badge.Visibility.Value));
    }

    [Fact]
    public void What_changes_on_the_way_shows_on_arrival()
    {
        var badge = Frame.Footer.TownButton.Badge;
        SolvaneSceneBase.OnNavigation.Value = true;
        Footer.Instance.TownButton.Badge.Value = 3;
        Footer.Instance.TownButton.Badge.Value = 4;
        Play(0.5f);
        Assert.Equal("0", badge.Value.Text);
        SolvaneSceneBase.OnNavigation.Value = false;
        Assert.Equal("4", badge.Value.Text);
    }

    [Fact]
    public void A_shortcut_closes_the_menu_and_leads_there()
    {
        var menu = OpenMenu();
        Assert.Equal(["生產所", "市集", "商店"], menu.MenuItemsPresenter.GetComponentsInChildren<CampFooterContextMenuPresenter>().Select(static item => item.Label.Text));

        var isAsked = false;
        Server.Answer("Top", () =>
        {
            isAsked = true;
            return new TaskCompletionSource<BazaarTopResponse>().Task;
        });

        Play(0.6f);
        menu.MenuItemsPresenter.GetComponentsInChildren<CampFooterContextMenuPresenter>()[1].Button.OnClick.Invoke();
        StepUntil(() => isAsked);
        Assert.IsNotType<CampFooterContextMenuScene>(Service.CurrentScene.Value);
    }

    [Fact]
    public void A_touch_beside_the_menu_closes_it_but_not_the_one_that_opened_it()
    {
        OpenMenu();
        Input.Tap(new(600, 800));
        Play(0.3f);
        Assert.IsType<CampFooterContextMenuScene>(Service.CurrentScene.Value);
        Play(0.4f);
        Input.Tap(new(600, 800));
        StepUntil(static () => Service.CurrentScene.Value is HubPage);
    }

    [Fact]
    public void Notices_show_one_after_the_other()
    {
        Notices.ShowToast(NotificationSubCategory.Generic, "茶\n好了");
        Notices.ShowToast(NotificationSubCategory.Generic, "燈亮了");
        StepUntil(static () => Notice == "茶好了");
        Play(3.5f);
        Assert.Equal("茶好了", Notice);
        StepUntil(static () => Notice == "燈亮了");
        Play(6);
        Assert.Equal(("", 0), (Notice, Notices.PendingNotificationCount));
    }

    [Fact]
    public void A_message_shows_its_room_and_sender_but_not_all_of_a_long_text()
    {
        var room = ChatRoomId.Guild(3);
        var message = new ChatMessageEntry(new ChatMessageResponse
        {
            Uid = 7, UserName = "阿燁", Type = ChatMessageType.Text, ChatRoomIdX = room.X, ChatRoomIdY = room.Y, ChatRoomIdType = room.ChatRoomIdType,
            MessageBody = new TextMessageBodyResponse { Text = "茶\n" + new string('好', 60) },
        });
        Notices.ShowToast(NotificationSubCategory.TalkMessageReceived, message.GetText(), message, room);
        StepUntil(static () => Frame.Footer.Notification.GetComponentInChildren<FooterNotificationTalkMessageContentPresenter>() is not null);
        Assert.Equal($"[公會聊天] 阿燁：茶{new string('好', 39)}...", Frame.Footer.Notification.GetComponentInChildren<FooterNotificationTalkMessageContentPresenter>()!.Content.Text);
    }

    [Fact]
    public void A_popup_holds_the_remaining_notices_back()
    {
        Notices.ShowToast(NotificationSubCategory.Generic, "一");
        Notices.ShowToast(NotificationSubCategory.Generic, "二");
        StepUntil(static () => Notice == "一");
        Notices.AcquirePendingRequest();
        Play(6);
        Assert.Equal(("", 1), (Notice, Notices.PendingNotificationCount));
        Notices.ReleasePendingRequest();
        StepUntil(static () => Notice == "二");
    }

    [Fact]
    public void Hints_come_stand_and_scroll_away_again_and_again()
    {
        var line = Frame.Footer.Hint!.Target;
        Footer.Instance.Hints.Value = ["一", "二"];
        StepUntil(() => IsShown("一"));
        var start = line.Transform.LocalPosition.X;
        StepUntil(() => line.Transform.LocalPosition.X < start - 5);
        StepUntil(() => IsShown("二"));
        StepUntil(() => IsShown("一"));
        Footer.Instance.Hints.Value = [];
        StepUntil(() => IsShown(""));

        bool IsShown(string hint) => line.Text == hint && line.Visibility.Value == Visibility.Visible;
    }

    private static CampFooterContextMenuScene OpenMenu()
    {
        Footer.Instance.TownButton.InvokeContextMenu().Subscribe();
        StepUntil(static () => Service.CurrentScene.Value is CampFooterContextMenuScene && !SolvaneSceneBase.OnNavigation.Value);
        return (CampFooterContextMenuScene)Service.CurrentScene.Value!;
    }
}
