using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Logics;
using Solvane.Shared.Enums;
using Solvane.Shared.Responses.Battle.Colosseum.PlayerBattle.FriendBattle;

namespace Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle.FriendBattle;

/// <summary>The result of deleting a friend or a ranking battle room.</summary>
[MessagePackObject]
public class FrienBattleRoomDeleteResponse
{
    [Key(0)]
    public LobbyDeleteResult ResultCode { get; set; }
}

/// <summary>The room and the battle field of a created friend or ranking battle.</summary>
[MessagePackObject]
public class FriendBattleCreateResponse
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public string BattleFieldId { get; set; } = null!;
}

/// <summary>One player of a friend battle room.</summary>
[MessagePackObject]
public class FriendBattlePlayerMemberResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public PlayerPosition Position { get; set; }

    [Key(2)]
    public RoleType RoleType { get; set; }

    [Key(3)]
    public int JobId { get; set; }

    [Key(4)]
    public int DeckId { get; set; }

    [Key(5)]
    public int CurrentDeckPower { get; set; }

    [Key(6)]
    public ColosseumPlayerBattlePlayerStatus State { get; set; }
}

/// <summary>The result of creating a friend battle room.</summary>
[MessagePackObject]
public class FriendBattleRoomCreateResponse
{
    [Key(0)]
    public LobbyCreateResult ResultCode { get; set; }

    [Key(1)]
    public FriendBattleRoomResponse Room { get; set; } = null!;
}

/// <summary>The result of joining a friend battle room.</summary>
[MessagePackObject]
public class FriendBattleRoomJoinResponse
{
    [Key(0)]
    public LobbyJoinResult ResultCode { get; set; }

    [Key(1)]
    public FriendBattleRoomResponse Room { get; set; } = null!;
}

/// <summary>The result of leaving a friend or a ranking battle room.</summary>
[MessagePackObject]
public class FriendBattleRoomLeaveResponse
{
    [Key(0)]
    public LobbyLeaveResult ResultCode { get; set; }
}

[MessagePackObject]
public class FriendBattleRoomResponse
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public string RoomName { get; set; } = null!;

    [Key(2)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    [Key(3)]
    public uint HostUid { get; set; }

    [Key(4)]
    public int HostTotalPower { get; set; }

    [Key(5)]
    public FriendBattleMembersResponse Members { get; set; } = null!;

    [Key(6)]
    public ChatRoomId ChatRoomId { get; set; }
}
