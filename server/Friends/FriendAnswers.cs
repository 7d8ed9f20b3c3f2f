using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal sealed class FriendAnswers(Session session, Friends friends, UserCards cards, ChatOverview overview, Players players, PlayerRecords users, Calendar calendar, Random random)
    : IAnswers<IChat>
{
    private const int Recommended = 10;
    private const int HistoryPage = 20;

    private Player Player => session.Player;

    public UserInfoListItemResponse[] GetRecommendedUsersAsync()
    {
        var others = players.All.Where(other => Friends.Obstacle(Player, other) == FriendRequestResultType.Unprocessed && !Player.Circle.AskedBy.Contains(other.Uid)).ToArray();
        random.Shuffle(others);
        return cards.Of(Player, users.InOrder(others).Take(Recommended).Select(static other => other.Uid));
    }

    public FriendSearchResponse FriendSearchByIdExecuteAsync(uint targetUid) => players.Peek(targetUid) is { } found
        ? new() { UserInfo = cards.Of(Player, found), RequestStatus = Friends.Obstacle(Player, found), SearchDate = calendar.Now }
        : new() { SearchDate = calendar.Now };

    public AllFriendRequestResponse GetAllFriendRequestsAsync() =>
        new() { ApprovalPendingUsers = cards.Of(Player, Player.Circle.AskedBy), RequestingUsers = cards.Of(Player, Player.Circle.Asked) };

    public SendFriendRequestResponse SendFriendRequestAsync(uint targetUid) => Tell(friends.Request(Player, targetUid));

    public SendFriendRequestResponse ApproveRequestAsync(uint requestUid) => Tell(friends.Approve(Player, requestUid));

    public SendFriendRequestResponse RejectRequestAsync(uint requestUid) => Tell(friends.Reject(Player, requestUid));

    public SendFriendRequestResponse CancelRequestAsync(uint targetUid) => Tell(friends.Withdraw(Player, targetUid));

    public SendFriendRequestResponse BreakUpFriendAsync(uint targetUid) => Tell(friends.BreakUp(Player, targetUid));

    /// <summary>Approves the oldest first, as far as there is room.</summary>
    public FriendApproveAllResponse ApproveAllRequestAsync()
    {
        var results = Array.ConvertAll([.. Player.Circle.AskedBy], uid => friends.Approve(Player, uid));
        var befriended = results.Count(static result => result == FriendRequestResultType.Befriended);
        return new()
        {
            FriendAllRequestResultType = results.Contains(FriendRequestResultType.OwnFriendLimit) ? FriendAllRequestResultType.OwnFriendLimit
                : befriended == results.Length ? FriendAllRequestResultType.Befriended
                : befriended > 0 ? FriendAllRequestResultType.PartlyBefriended
                : FriendAllRequestResultType.AllFailed,
            ChatInfo = overview.Of(Player),
        };
    }

    public FriendAllRequestResultType RejectAllRequestAsync()
    {
        Array.ForEach([.. Player.Circle.AskedBy], uid => friends.Reject(Player, uid));
        return FriendAllRequestResultType.Rejected;
    }

    public BreakupFriendsResponse BreakUpFriendsAsync(bool doesDeleteFavorites)
    {
        var favorites = Player.Section<TalkChoices>().Favorites;
        uint[] uids = [.. Player.Circle.Friends.Where(uid => doesDeleteFavorites || !favorites.Contains(ChatRoomId.Peer(Player.Uid, uid)))];
        Array.ForEach(uids, uid => friends.BreakUp(Player, uid));
        return new() { BreakupTargetUserIds = uids };
    }

    public FriendHistoryResponse GetFriendHistoryAsync(int currentPage)
    {
        var page = Player.Circle.Former.Page(currentPage, HistoryPage);
        return new() { CurrentPage = page.Number, TotalPageCount = page.PageCount, OldFriends = cards.Of(Player, page.Items), ApplicatedUids = [.. Player.Circle.Asked] };
    }

    public FriendMeterResponse GetFriendMeterAsync(uint friendUid) => UserCards.MeterOf(Player, friendUid);

    private SendFriendRequestResponse Tell(FriendRequestResultType result) => new() { Result = result, ChatInfo = overview.Of(Player), Requests = GetAllFriendRequestsAsync() };
}
