using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The friend requests that are still open, as the server last told them.</summary>
public sealed class FriendRequestApprove
{
    private readonly ReactiveProperty<UserInfoListItemResponse[]> approvalPendingUsers = new([]);
    private readonly ReactiveProperty<UserInfoListItemResponse[]> requestingUsers = new([]);

    /// <summary>Those who wait for the player's answer.</summary>
    public IReadOnlyReactiveProperty<UserInfoListItemResponse[]> ApprovalPendingUsers => approvalPendingUsers;

    /// <summary>Those whose answer the player waits for.</summary>
    public IReadOnlyReactiveProperty<UserInfoListItemResponse[]> RequestingUsers => requestingUsers;

    /// <summary>Yields as soon as the server can be asked.</summary>
    public IObservable<Unit> OnConnectObservable() => ChatContext.Instance.WhenConnected();

    public IObservable<Unit> UpdateRequests() => new SolvaneClient().Chat.GetAllFriendRequestsAsync()
        .Do(reply => (approvalPendingUsers.Value, requestingUsers.Value) = (reply.ApprovalPendingUsers, reply.RequestingUsers))
        .ToUnit();
}
