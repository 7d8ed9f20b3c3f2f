using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Lobby;

namespace Solvane.Share.HubResponses.Lobby;

/// <summary>The reply of ILobbyHub.ChangeQuestAsync.</summary>
[MessagePackObject]
public class LobbyRoomChangeQuestResponse
{
    /// <summary>Success or the reason for the failure.</summary>
    [Key(0)]
    public LobbyChangeQuestResult ResultCode { get; set; }

    [Key(1)]
    public uint[] InvalidRoleLimitationUids { get; set; } = null!;

    [Key(2)]
    public uint[] QuestLockedMemberUids { get; set; } = null!;
}

/// <summary>The reply of ILobbyHub.CreateRoomAsync.</summary>
[MessagePackObject]
public class LobbyRoomCreateResponse
{
    /// <summary>Success or the reason for the failure.</summary>
    [Key(0)]
    public LobbyCreateResult ResultCode { get; set; }

    /// <summary>The new room.</summary>
    [Key(1)]
    public LobbyRoomResponse Room { get; set; } = null!;

    [Key(2)]
    public LobbyNameCheckResult NameCheckResult { get; set; }
}

/// <summary>The reply of ILobbyHub.JoinRoomAsync.</summary>
[MessagePackObject]
public class LobbyRoomJoinResponse
{
    /// <summary>Success or the reason for the failure.</summary>
    [Key(0)]
    public LobbyJoinResult ResultCode { get; set; }

    [Key(1)]
    public LobbyRoomResponse Room { get; set; } = null!;
}

/// <summary>The reply of ILobbyHub.ModifyRoomInfoAsync.</summary>
[MessagePackObject]
public class LobbyRoomModifyingResponse
{
    /// <summary>Success or the reason for the failure.</summary>
    [Key(0)]
    public LobbyModifyingResult ResultCode { get; set; }

    [Key(1)]
    public LobbyNameCheckResult NameCheckResult { get; set; }
}

/// <summary>One change of a room.</summary>
[MessagePackObject]
public class LobbyRoomNotification
{
    /// <summary>The room concerned.</summary>
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public RoomOperation Operation { get; set; }

    /// <summary>The user who caused the change, when the server names one.</summary>
    [Key(2)]
    public uint? OperatorUid { get; set; }

    /// <summary>The room's state after the change.</summary>
    [Key(3)]
    public LobbyRoomResponse Room { get; set; } = null!;

    [Key(4)]
    public string BattleFieldId { get; set; } = null!;

    [Key(5)]
    public PhotonEndPointInfo EndPoint { get; set; } = null!;
}

/// <summary>One labelled group of rooms in the room list.</summary>
[MessagePackObject]
public class LobbyRoomNotificationGroup
{
    /// <summary>Text of the group's left label.</summary>
    [Key(0)]
    public string LabelText { get; set; } = null!;

    /// <summary>Text of the group's dividing information.</summary>
    [Key(1)]
    public string DividingInfoText { get; set; } = null!;

    /// <summary>The rooms of the group, in list order.</summary>
    [Key(2)]
    public LobbyRoomResponse[] Rooms { get; set; } = null!;

    /// <summary>Text of the group's right label.</summary>
    [Key(3)]
    public string LabelRightText { get; set; } = null!;
}

/// <summary>The element of the two room list streams of ILobbySelectionHub.</summary>
[MessagePackObject]
public class LobbyRoomNotificationGroupListResponse
{
    /// <summary>The room list, grouped.</summary>
    [Key(0)]
    public LobbyRoomNotificationGroup[] NotificationGroupList { get; set; } = null!;

    /// <summary>A change of one listed room.</summary>
    [Key(1)]
    public LobbyRoomNotification Notification { get; set; } = null!;
}

[MessagePackObject]
public class LobbyRoomResponse
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    /// <summary>The name that the host gave the room.</summary>
    [Key(1)]
    public string RoomName { get; set; } = null!;

    /// <summary>The room's quest.</summary>
    [Key(2)]
    public int QuestId { get; set; }

    /// <summary>The quest's difficulty.</summary>
    [Key(3)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(4)]
    public string RoomPassword { get; set; } = null!;

    /// <summary>The players and CPU members.</summary>
    [Key(5)]
    public LobbyMembersResponse Members { get; set; } = null!;

    /// <summary>User id of the host.</summary>
    [Key(6)]
    public uint HostUid { get; set; }

    /// <summary>In a matching result.</summary>
    [Key(7)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    /// <summary>Role flags that may still join.</summary>
    [Key(8)]
    public CharacterRoleTypes[] JoinableRoles { get; set; } = null!;

    /// <summary>User ids that the host has kicked.</summary>
    [Key(9)]
    public uint[] KickedUsers { get; set; } = null!;

    [Key(10)]
    public ChatRoomId ChatRoomId { get; set; }

    [Key(11)]
    public bool CreateByChatRoom { get; set; }
}

[MessagePackObject]
public class LobbyRoomsOrNotificationResponse
{
    [Key(0)]
    public LobbyRoomResponse[] Rooms { get; set; } = null!;

    [Key(1)]
    public LobbyRoomNotification Notification { get; set; } = null!;
}
