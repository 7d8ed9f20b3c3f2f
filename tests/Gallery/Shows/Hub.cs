using System.Reactive.Linq;
using Client.Tests.Data;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;
using Talmet.Core;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>What happens around the hub screens: notices, growing power, shortcuts, buttons that open.</summary>
internal static class Hub
{
    [Show("Hub/Frame", 2.4f, 3.6f, 4.4f, 5.4f, 7, 8.4f)]
    private static void Frame()
    {
        GameData.Load();
        SystemClock.SetServerTime(new(2026, 3, 14, 20, 0, 0), Time.RealtimeSinceStartup);
        ApplicationContext.Current.Tutorial = new(SampleGame.User.UserTutorialResponse);
        ApplicationContext.Current.User.Initial(SampleGame.User);
        var server = new FakeServer();
        server.Answer("GetCurrentFooterBadgeStatuses", new FooterBadgeStatusResponse { MasterDataHashCode = "", HasMyTownNotification = true, GuildInvitedRequestNum = 3 });
        server.Answer("GetPagedUserGifts", new GiftPagedListResponse { PagedUserGifts = [], CurrentPage = 1 });
        var stage = Walk.Start();
        (float Moment, Action Act)[] steps =
        [
            (0.5f, static () => NavigationService.Current.NavigateAsync(new GiftBoxSceneArgs()).Subscribe()),
            (1.4f, static () => NavigationService.Current.NavigateAsync(new UnbuiltAreaSceneArgs("小鎮") { TopLevelScene = CampTopLevelScene.Town }).Subscribe()),
            (1.6f, static () => Footer.Instance.GuildButton.IsLocked.Value = true),
            (2.5f, static () => CampNotificationManager.Current.ShowToast(NotificationSubCategory.GuildInvitationReceived, "〈守燈人茶會〉邀請你加入公會！")),
            (2.8f, static () => ApplicationContext.Current.User.TotalPowor.Value += 480),
            (4, static () => Footer.Instance.GuildButton.UnlockAsync().Subscribe()),
            (4.6f, static () => Footer.Instance.HomeButton.InvokeContextMenu().Subscribe()),
            (5.6f, static () => NavigationService.Current.NavigateBackAsync(true).Subscribe()),
            (6.2f, static () => Footer.Instance.TownButton.InvokeContextMenu().Subscribe()),
            (7.2f, static () => NavigationService.Current.NavigateBackAsync(true).Subscribe()),
            (7.6f, static () => Say("今晚八點打公會戰，記得帶上火屬性的隊伍喔！")),
        ];
        Array.ForEach(steps, step => Observable.Timer(step.Moment).Subscribe(_ => step.Act()).AddTo(stage));
    }

    private static void Say(string words)
    {
        var message = new ChatMessageEntry(new ChatMessageResponse
        {
            ChatRoomIdX = 5,
            ChatRoomIdType = ChatRoomIdType.Guild,
            Uid = 8,
            UserName = "阿燁",
            Created = SystemClock.Now,
            Type = ChatMessageType.Text,
            MessageBody = new TextMessageBodyResponse { Text = words },
        });
        CampNotificationManager.Current.ShowToast(NotificationSubCategory.TalkMessageReceived, message.GetText(), message, message.RoomId);
    }
}
