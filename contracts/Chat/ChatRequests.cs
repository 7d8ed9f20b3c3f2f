using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Share.HubRequests.Chat;

/// <summary>A chat invitation addressed to one user.</summary>
[MessagePackObject]
public class ChatInvitationNotificationRequest
{
    /// <summary>User id of the invited user.</summary>
    [Key(0)]
    public uint RecipientUid { get; set; }

    /// <summary>The inviting user.</summary>
    [Key(1)]
    public UserInfoListItemResponse RequestedUser { get; set; } = null!;
}

/// <summary>One chat message addressed to a list of users.</summary>
[MessagePackObject]
public class ChatMessageDeliveryRequest
{
    [Key(0)]
    public ChatMessageResponse Message { get; set; } = null!;

    /// <summary>User ids of the recipients.</summary>
    [Key(1)]
    public uint[] RecipientUids { get; set; } = null!;
}

/// <summary>The new state of a chat room with the names of its members.</summary>
[MessagePackObject]
public class ChatRoomUpdateRequest
{
    /// <summary>The room's state.</summary>
    [Key(0)]
    public ChatRoomStatusResponse Status { get; set; } = null!;

    /// <summary>Member user id to member name.</summary>
    [Key(1)]
    public Dictionary<uint, string> Members { get; set; } = null!;
}

/// <summary>A friend request addressed to one user.</summary>
[MessagePackObject]
public class FriendRequestNotificationRequest
{
    /// <summary>User id of the user asked.</summary>
    [Key(0)]
    public uint RecipientUid { get; set; }

    [Key(1)]
    public UserInfoListItemResponse RequestedUser { get; set; } = null!;
}
