using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;
using static Solvane.Share.Enums.FriendRequestResultType;

namespace Solvane.Server;

/// <summary>Friendships, the requests that lead to them, and blocking. The players who act have to be taken.</summary>
internal sealed class Friends(Players players, Ranks ranks, Possessions possessions, TalkRooms rooms, Talk talk, UserCards cards, Outbox outbox, Deeds deeds, Hooks hooks)
    : IFills<FooterBadgeStatusResponse>, IFills<InitialUserDataResponse>
{
    public const int MostRequests = 100;
    public const int MostBlocked = 50;
    private const int MostRemembered = 100;

    /// <summary>Whether either has blocked the other.</summary>
    public static bool AreEstranged(Player one, Player other) => one.Circle.Blocked.Contains(other.Uid) || other.Circle.Blocked.Contains(one.Uid);

    /// <summary>Notes a friendship, without asking and without telling anybody.</summary>
    public static void Link(Player one, Player other) => OnBothSides(one, other, static (circle, uid) =>
    {
        Forget(circle, uid);
        circle.Former.Remove(uid);
        circle.Friends.Remove(uid);
        circle.Friends.Add(uid);
    });

    /// <summary>Notes a request, without telling anybody.</summary>
    public static void File(Player from, Player to)
    {
        from.Circle.Asked.Add(to.Uid);
        to.Circle.AskedBy.Add(from.Uid);
    }

    /// <summary>What keeps a player from asking another; <see cref="Unprocessed"/> if nothing does.</summary>
    public static FriendRequestResultType Obstacle(Player from, Player to) =>
        from.Uid == to.Uid ? TargetIsSelf
        : AreEstranged(from, to) ? Blacklisted
        : from.Circle.Friends.Contains(to.Uid) ? AlreadyFriends
        : from.Circle.Asked.Contains(to.Uid) ? AlreadyRequested
        : Unprocessed;

    /// <summary>Friends or guild mates.</summary>
    public bool AreClose(Player player, uint other) => (cards.RelationOf(player, other) & (PlayerRelationshipFlags.Friend | PlayerRelationshipFlags.GuildMember)) != 0;

    /// <summary>Two who ask each other become friends.</summary>
    public FriendRequestResultType Request(Player from, uint uid)
    {
        var to = players.Get(uid);
        if (from.Circle.AskedBy.Contains(uid))
        {
            return Approve(from, uid);
        }

        var refusal = Obstacle(from, to) is not Unprocessed and var obstacle ? obstacle
            : LackOfRoom(from, to) is { } lack ? lack
            : from.Circle.Asked.Count >= MostRequests ? RequesterRequestLimit
            : Unprocessed;
        if (refusal != Unprocessed)
        {
            return refusal;
        }

        if (to.Circle.AskedBy is { Count: >= MostRequests } waiting)
        {
            // Strangers can't keep friends out. Those who have played wait longest.
            DropRequest(to, waiting.Find(asker => ranks.IsNewcomer(players.Peek(asker)!)) is > 0 and var newcomer ? newcomer : waiting[0], Rejected);
        }

        File(from, to);
        outbox.Post(uid, cards.Of(to, from), ChatStreams.FriendRequests);
        hooks.Tell(new FriendRequested(from, to));
        return RequestSent;
    }

    public FriendRequestResultType Approve(Player player, uint uid)
    {
        var asker = players.Get(uid);
        if (!player.Circle.AskedBy.Contains(uid))
        {
            return player.Circle.Friends.Contains(uid) ? AlreadyFriends : NoRequest;
        }

        if (LackOfRoom(player, asker) is { } lack)
        {
            return lack;
        }

        // Those who make up are no new friends.
        if (!player.Circle.Former.Contains(uid))
        {
            deeds.Report(player, Deed.MakeFriend);
            deeds.Report(asker, Deed.MakeFriend);
        }

        Link(player, asker);
        talk.Post(ChatRoomId.Peer(player.Uid, uid), player, new PlainMessage($"{player.Name}同意了好友申請，你們成為好友了！", ChatMessageType.Information));
        Announce(player, uid);
        return Befriended;
    }

    public FriendRequestResultType Reject(Player player, uint uid) => player.Circle.AskedBy.Contains(uid) ? DropRequest(player, uid, Rejected) : NoRequest;

    /// <summary>A request that the other has rejected is as good as withdrawn.</summary>
    public FriendRequestResultType Withdraw(Player player, uint uid) =>
        player.Circle.Asked.Contains(uid) ? DropRequest(player, uid, Withdrawn) : player.Circle.Friends.Contains(uid) ? AlreadyApproved : Withdrawn;

    public FriendRequestResultType BreakUp(Player player, uint uid)
    {
        if (!player.Circle.Friends.Contains(uid))
        {
            return NotFriends;
        }

        OnBothSides(player, players.Get(uid), static (circle, other) =>
        {
            circle.Friends.Remove(other);
            circle.Meters.Remove(other);
            circle.Former = [other, .. circle.Former.Take(MostRemembered - 1)];
        });
        Announce(player, uid);
        return Unfriended;
    }

    /// <summary>Ends the requests between the two. A friend can't be blocked. Tells whether the other is blocked now.</summary>
    public bool Block(Player player, uint uid)
    {
        var circle = player.Circle;
        if (uid != player.Uid && !circle.Friends.Contains(uid) && !circle.Blocked.Contains(uid) && circle.Blocked.Count < MostBlocked)
        {
            OnBothSides(player, players.Get(uid), Forget);
            circle.Blocked.Add(uid);
        }

        return circle.Blocked.Contains(uid);
    }

    /// <summary>Counts whom the player owes an answer.</summary>
    public void Fill(Player player, FooterBadgeStatusResponse record) => record.TalkNotificationCount = player.Circle.AskedBy.Count;

    public void Fill(Player player, InitialUserDataResponse record) => record.UserBlackListIds = [.. player.Circle.Blocked];

    private static void OnBothSides(Player one, Player other, Action<FriendCircle, uint> change)
    {
        change(one.Circle, other.Uid);
        change(other.Circle, one.Uid);
    }

    private static void Forget(FriendCircle circle, uint uid)
    {
        circle.Asked.Remove(uid);
        circle.AskedBy.Remove(uid);
    }

    private FriendRequestResultType DropRequest(Player player, uint uid, FriendRequestResultType outcome)
    {
        OnBothSides(player, players.Get(uid), Forget);
        return outcome;
    }

    private FriendRequestResultType? LackOfRoom(Player own, Player other) => IsFull(own) ? OwnFriendLimit : IsFull(other) ? TargetFriendLimit : null;

    /// <summary>Residents get to know every newcomer.</summary>
    private bool IsFull(Player player) => !player.IsResident && player.Circle.Friends.Count >= GameRules.FriendPlaces + possessions.Count(player, ObjectCategory.FriendSlot);

    /// <summary>The one who acts learns from the reply, the other from a change of their room.</summary>
    private void Announce(Player player, uint other) => rooms.Announce(rooms.Peek(ChatRoomId.Peer(player.Uid, other))!, other);
}
