/*
 * Numbers the states and kinds used by chat messages, rooms, pings, invitations and friend
 * requests. MessagePack writes enums as numbers by default, so changing a value changes what the
 * other side reads. A new ChatMessageType also needs a row in ChatMessageKind, or CreateBody
 * throws for it.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// Bits that combine: Hidden with Temporary is 5.
/// </summary>
[Flags]
public enum ChatMessageFlags
{
    None = 0,
    Hidden = 1,
    Vanished = 2,
    Temporary = 4,
}

/// <summary>
/// Zero is not a member, so a type left unset has no ChatMessageKind.
/// </summary>
public enum ChatMessageType
{
    Text = 1,
    Stamp = 2,
    Present = 3,
    EmphaticText = 4,
    QuestSet = 5,
    RoomInvited = 6,
    RoomLeft = 7,
    RoomIconChanged = 8,
    RoomNameChanged = 9,
    Note = 10,
    NotFriend = 11,
    LobbyInvitation = 12,
    ShareNews = 13,
    LobbyStoryPlaying = 14,
    FriendBattleInvitation = 15,
    /// <summary>
    /// Bodies of both bot types start with the bot's id: "3,Hello" is bot 3 saying Hello.
    /// </summary>
    BotText = 18,
    BotStamp = 19,
    InformationWithoutTimestamp = 98,
    Information = 99,
}

public enum ChatNotificationTargetType
{
    AllUser = 0,
    Friend = 1,
    Favorite = 2,
}

public enum ChatPingType
{
    MessageWriting = 1,
    MessageNotWriting = 2,
}

[Flags]
public enum ChatRoomFlags
{
    None = 0,
    HiddenInLists = 1,
}

public enum ChatRoomType
{
    Group = 1,
    Guild = 2,
    Peer = 3,
    GuildBattle = 4,
    GuildUnion = 5,
    CookingEvent = 6,
}

public enum FriendAllRequestResultType
{
    Unprocessed = 0,
    Befriended = 100,
    PartlyBefriended = 110,
    Rejected = 120,
    PartlyRejected = 130,
    OwnFriendLimit = 140,
    AllFailed = 200,
}

public enum FriendApproveType
{
    NoRequest = 0,
    AwaitingApproval = 1,
    Requesting = 2,
    AlreadyFriends = 3,
}

public enum FriendRequestResultType
{
    Unprocessed = 0,
    RequestSent = 10,
    Befriended = 11,
    Unfriended = 12,
    Rejected = 13,
    Withdrawn = 14,
    AlreadyRequested = 30,
    AlreadyFriends = 31,
    NotFriends = 32,
    TargetIsSelf = 33,
    NoRequest = 34,
    TargetFriendLimit = 35,
    OwnFriendLimit = 36,
    Blacklisted = 37,
    RequesterRequestLimit = 38,
    ApproverRequestLimit = 39,
    AlreadyApproved = 40,
}

public enum InviteResult
{
    /// <summary>
    /// Zero, so a result left unset reads as Invited.
    /// </summary>
    Invited = 0,
    AutoJoin = 1,
}

public enum SendMessageErrorType
{
    None = 0,
    NotExistGuild = 11,
    NotExistUnion = 12,
    FailUpdatingByNotFound = 21,
    FailUpdatingByInvalidMessageType = 22,
    Other = 99,
}
