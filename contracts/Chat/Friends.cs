using Solvane.Share.Logics;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Chat;

/// <summary>The player's pending friend requests.</summary>
[MessagePackObject]
public class AllFriendRequestResponse
{
    /// <summary>Users whose requests to the player await the player's approval.</summary>
    [Key(0)]
    public UserInfoListItemResponse[] ApprovalPendingUsers { get; set; } = null!;

    /// <summary>Users to whom the player has sent a request that is still open.</summary>
    [Key(1)]
    public UserInfoListItemResponse[] RequestingUsers { get; set; } = null!;
}

/// <summary>Result of the bulk break-up.</summary>
[MessagePackObject]
public class BreakupFriendsResponse
{
    /// <summary>User ids of the friends whose friendship the operation dissolved.</summary>
    [Key(0)]
    public uint[] BreakupTargetUserIds { get; set; } = null!;
}

/// <summary>The player's whole chat state.</summary>
[MessagePackObject]
public class ChatInfoResponse
{
    [Key(0)]
    public FriendResponse[] Friends { get; set; } = null!;

    /// <summary>Rooms the player has hidden from the room lists.</summary>
    [Key(1)]
    public ChatRoomId[] HiddenRoomIds { get; set; } = null!;

    /// <summary>Rooms the player has marked as favourites.</summary>
    [Key(2)]
    public ChatRoomId[] FaroviteRoomIds { get; set; } = null!;

    [Key(3)]
    public ChatRoomStatusResponse[] Rooms { get; set; } = null!;

    [Key(4)]
    public ChatRoomStatusResponse[] InvitedGroupRooms { get; set; } = null!;
}

/// <summary>Result of approving every pending request.</summary>
[MessagePackObject]
public class FriendApproveAllResponse
{
    [Key(0)]
    public FriendAllRequestResultType FriendAllRequestResultType { get; set; }

    /// <summary>The player's chat state after the operation.</summary>
    [Key(1)]
    public ChatInfoResponse ChatInfo { get; set; } = null!;
}

/// <summary>One page of the player's former friends.</summary>
[MessagePackObject]
public class FriendHistoryResponse
{
    /// <summary>The page returned.</summary>
    [Key(0)]
    public int CurrentPage { get; set; }

    [Key(1)]
    public int TotalPageCount { get; set; }

    /// <summary>Former friends on this page.</summary>
    [Key(2)]
    public UserInfoListItemResponse[] OldFriends { get; set; } = null!;

    /// <summary>User ids among them that the history screen marks as already applied to.</summary>
    [Key(3)]
    public uint[] ApplicatedUids { get; set; } = null!;
}

/// <summary>Master row of the friend meter's pace.</summary>
[MessagePackObject]
public class FriendMeterCompletionMasterResponse
{
    /// <summary>The row applies from this number of completed meters on.</summary>
    [Key(0)]
    public int CompletedTimesFrom { get; set; }

    /// <summary>Meter points gained per quest played together.</summary>
    [Key(1)]
    public int PointsPerQuest { get; set; }

    /// <summary>Points that complete the meter.</summary>
    [Key(2)]
    public int NeedPointsForCompletion { get; set; }
}

/// <summary>The friend meter between the player and one friend.</summary>
[MessagePackObject]
public class FriendMeterResponse
{
    /// <summary>The player's user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The friend's user id.</summary>
    [Key(1)]
    public uint FriendUid { get; set; }

    [Key(2)]
    public long FriendMeterId { get; set; }

    /// <summary>Points on the meter now.</summary>
    [Key(3)]
    public int Meter { get; set; }

    /// <summary>Number of times the meter has been completed.</summary>
    [Key(4)]
    public int MaxCount { get; set; }
}

[MessagePackObject]
public class FriendMeterRewardMasterResponse
{
    /// <summary>Reward set the row belongs to.</summary>
    [Key(0)]
    public int SelectId { get; set; }

    /// <summary>From when the reward set is in force.</summary>
    [Key(1)]
    public DateTime FromDate { get; set; }

    /// <summary>Position of the row's reward within its set, from 1.</summary>
    [Key(2)]
    public int MaxCount { get; set; }

    [Key(3)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;
}

/// <summary>A friend meter with its values before a change.</summary>
[MessagePackObject]
public class FriendMeterTransitionResponse : FriendMeterResponse
{
    /// <summary>Points before the change.</summary>
    [Key(10)]
    public int MeterBefore { get; set; }

    /// <summary>Completions before the change.</summary>
    [Key(11)]
    public int MaxCountBefore { get; set; }

    /// <summary>The meter has already gained all of today's points.</summary>
    [Key(12)]
    public bool HasCompletedTodaysPoints { get; set; }
}

[MessagePackObject]
public class FriendResponse
{
    /// <summary>The player's user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The friend's user id.</summary>
    [Key(1)]
    public uint FriendUid { get; set; }

    [Key(2)]
    public string FriendName { get; set; } = null!;

    /// <summary>The friend meter between the two.</summary>
    [Key(3)]
    public FriendMeterResponse FriendMeter { get; set; } = null!;

    [Key(4)]
    public UserInfoListItemResponse UserInfoListItem { get; set; } = null!;
}

/// <summary>Result of looking a user up by id.</summary>
[MessagePackObject]
public class FriendSearchResponse
{
    /// <summary>The user found.</summary>
    [Key(0)]
    public UserInfoListItemResponse UserInfo { get; set; } = null!;

    [Key(1)]
    public LocationResponse Location { get; set; } = null!;

    /// <summary>State of a friend request from the player to the user.</summary>
    [Key(2)]
    public FriendRequestResultType RequestStatus { get; set; }

    [Key(3)]
    public DateTime SearchDate { get; set; }
}

/// <summary>A user's friend list.</summary>
[MessagePackObject]
public class FriendTopResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The user's friends.</summary>
    [Key(1)]
    public FriendResponse[] FriendResponses { get; set; } = null!;
}

/// <summary>A point on the earth.</summary>
[MessagePackObject]
public class LocationResponse
{
    [Key(0)]
    public double Latitude { get; set; }

    [Key(1)]
    public double Longitude { get; set; }

    public override string ToString() => FormattableString.Invariant($"{Latitude:G15}, {Longitude:G15}");
}

/// <summary>Result of one friend request operation.</summary>
[MessagePackObject]
public class SendFriendRequestResponse
{
    [Key(0)]
    public FriendRequestResultType Result { get; set; }

    /// <summary>The player's chat state after the operation.</summary>
    [Key(1)]
    public ChatInfoResponse ChatInfo { get; set; } = null!;

    /// <summary>The pending requests after the operation.</summary>
    [Key(2)]
    public AllFriendRequestResponse Requests { get; set; } = null!;
}
