using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A player as another sees them. Areas add their parts by filling a card or a profile of the one who is seen.</summary>
internal sealed class UserCards(PlayerRecords records, Players players, TalkRooms rooms, Hooks hooks)
{
    public static FriendMeterResponse MeterOf(Player player, uint other)
    {
        var meter = player.Circle.Meters.GetValueOrDefault(other) ?? new();
        return new() { Uid = player.Uid, FriendUid = other, FriendMeterId = ((long)player.Uid << 32) | other, Meter = meter.Points, MaxCount = meter.Completions };
    }

    public PlayerRelationshipFlags RelationOf(Player player, uint other) => RelationsOf(player)(other);

    /// <summary>For lists: the player's mates are looked up once.</summary>
    public Func<uint, PlayerRelationshipFlags> RelationsOf(Player player)
    {
        var (friends, guild, union) = (player.Circle.Friends.ToHashSet(), rooms.MatesOf(player.Uid, ChatRoomType.Guild).ToHashSet(), rooms.MatesOf(player.Uid, ChatRoomType.GuildUnion).ToHashSet());
        return other => (friends.Contains(other) ? PlayerRelationshipFlags.Friend : 0)
            | (guild.Contains(other) ? PlayerRelationshipFlags.GuildMember : 0)
            | (union.Contains(other) ? PlayerRelationshipFlags.GuildUnion : 0);
    }

    public UserInfoListItemResponse Of(Player viewer, Player other) => Describe(viewer, other, RelationOf(viewer, other.Uid), new UserInfoListItemResponse());

    /// <summary>Those whom there are, in the order given.</summary>
    public UserInfoListItemResponse[] Of(Player viewer, IEnumerable<uint> uids)
    {
        var relations = RelationsOf(viewer);
        return [.. uids.Select(players.Peek).OfType<Player>().Select(other => Describe(viewer, other, relations(other.Uid), new UserInfoListItemResponse()))];
    }

    public FriendResponse FriendOf(Player viewer, Player friend) =>
        new() { Uid = viewer.Uid, FriendUid = friend.Uid, FriendName = friend.Name, FriendMeter = MeterOf(viewer, friend.Uid), UserInfoListItem = Of(viewer, friend) };

    public UserProfileResponse ProfileOf(Player viewer, Player other)
    {
        var (circle, profile) = (viewer.Circle, Describe(viewer, other, RelationOf(viewer, other.Uid), new UserProfileResponse()));
        profile.FriendApproveType = circle.Friends.Contains(other.Uid) ? FriendApproveType.AlreadyFriends
            : circle.Asked.Contains(other.Uid) ? FriendApproveType.Requesting
            : circle.AskedBy.Contains(other.Uid) ? FriendApproveType.AwaitingApproval
            : FriendApproveType.NoRequest;
        if (profile.FriendApproveType == FriendApproveType.AlreadyFriends)
        {
            profile.Friend = FriendOf(viewer, other);
        }

        return hooks.Fill(other, profile);
    }

    private T Describe<T>(Player viewer, Player other, PlayerRelationshipFlags relation, T card)
        where T : UserInfoListItemResponse
    {
        (card.User, card.GuildName) = (records.User(other), "");
        (card.PlayerRelationshipFlags, card.RequestUserIsBlacklisted) = (relation, other.Circle.Blocked.Contains(viewer.Uid));
        if (card.PlayerRelationshipFlags != PlayerRelationshipFlags.None)
        {
            card.FriendMeter = MeterOf(viewer, other.Uid);
        }

        hooks.Fill<UserInfoListItemResponse>(other, card);
        return card;
    }
}

internal sealed class OtherUsers(Session session, UserCards cards, Friends friends, Players players) : IAnswers<IUser>
{
    public UserInfoListItemResponse[] GetUserDataListByUidsAsync(uint[] uids, bool withBlackListInfo) => cards.Of(session.Player, uids.Distinct().Take(TalkGroups.MostMembers));

    public UserProfileResponse GetUserProfileByUidAsync(uint uid, bool viewGatheringInfo) => cards.ProfileOf(session.Player, players.Get(uid));

    public GeneralBooleanResponse AddBlackListAsync(uint targetUid) => new() { Value = friends.Block(session.Player, targetUid) };

    public GeneralBooleanResponse DeleteBlackListAsync(uint targetUid) => new() { Value = session.Player.Circle.Blocked.Remove(targetUid) };

    /// <summary>Only the two whom it concerns may ask.</summary>
    public GeneralBooleanResponse IsBlackListedAsync(uint uid, uint blackListUid)
    {
        Refusal.Unless(uid == session.Uid || blackListUid == session.Uid);
        return new() { Value = players.Get(uid).Circle.Blocked.Contains(blackListUid) };
    }
}
