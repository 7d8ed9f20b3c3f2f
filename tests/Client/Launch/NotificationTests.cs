using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Enums;

namespace Client.Tests.Launch;

public sealed class NotificationTests : IDisposable
{
    private readonly CampNotificationManager manager = CampNotificationManager.Current;

    public NotificationTests()
    {
        TermCache.Instance.Load();
        manager.DismissAll();
    }

    public void Dispose()
    {
        manager.DismissAll();
        manager.IsFooterReady.Value = false;
    }

    [Fact]
    public void Many_of_a_kind_become_one_and_go_together()
    {
        manager.ShowToast(NotificationSubCategory.GuildInvitationReceived, "guild 1");
        manager.ShowToast(NotificationSubCategory.FriendRequestReceived, "friend");
        Assert.Equal(["friend", "guild 1"], manager.GetPendingNotifications().Select(toast => toast.Content));

        manager.ShowToast(NotificationSubCategory.GuildInvitationReceived, "guild 2");
        var toasts = manager.GetPendingNotifications();
        Assert.Equal(2, toasts.Length);
        toasts[1].Dismiss();
        Assert.Equal(1, manager.PendingNotificationCount);
        Player.Play(0.1f);
        Assert.Single(manager.Notifications);
    }

    [Fact]
    public void Notices_wait_for_a_footer_and_for_whoever_holds_them_back()
    {
        Assert.True(manager.IsPending.Value);
        manager.IsFooterReady.Value = true;
        Assert.False(manager.IsPending.Value);

        manager.AcquirePendingRequest();
        manager.AcquirePendingRequest();
        manager.ReleasePendingRequest();
        Assert.True(manager.IsPending.Value);
        manager.ReleasePendingRequest();
        manager.ReleasePendingRequest();
        manager.AcquirePendingRequest();
        manager.ReleasePendingRequest();
        Assert.False(manager.IsPending.Value);
    }
}
