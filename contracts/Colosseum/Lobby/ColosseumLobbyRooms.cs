using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Share.HubResponses.Colosseum;

/// <summary>A friend-battle room.</summary>
[MessagePackObject]
public class ColosseumBattleLobbyRoomResponse
{
    /// <summary>The room code.</summary>
    [Key(0)]
    public string RoomId { get; set; } = null!;

    /// <summary>The player who created the room.</summary>
    [Key(1)]
    public ColosseumLobbyPlayerMemberResponse HostPlayer { get; set; } = null!;

    /// <summary>The friend who joined.</summary>
    [Key(2)]
    public ColosseumLobbyPlayerMemberResponse TargetPlayer { get; set; } = null!;

    /// <summary>The power cap that the host chose when creating the room.</summary>
    [Key(3)]
    public ColosseumPowerLimit PowerLimit { get; set; }

    /// <summary>Uid of the friend who joined; none while the host waits.</summary>
    [IgnoreMember]
    public uint? TargetUid => TargetPlayer?.Uid;
}

[MessagePackObject]
public class ColosseumLobbyBattleCreateResponse
{
    [Key(0)]
    public string BattleFieldId { get; set; } = null!;

    [Key(1)]
    public PhotonEndPointInfo BattleEndPoint { get; set; } = null!;
}

/// <summary>Reply of IColosseumFriendBattleLobby.CreateRoomAsync.</summary>
[MessagePackObject]
public class ColosseumLobbyCreateResponse
{
    /// <summary>Success or the reason for the failure.</summary>
    [Key(0)]
    public LobbyCreateResult ResultCode { get; set; }

    /// <summary>The new room.</summary>
    [Key(1)]
    public ColosseumBattleLobbyRoomResponse Room { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumLobbyJoinResponse
{
    /// <summary>Success or the reason for the failure.</summary>
    [Key(0)]
    public LobbyJoinResult ResultCode { get; set; }

    [Key(1)]
    public ColosseumBattleLobbyRoomResponse Room { get; set; } = null!;
}

[MessagePackObject]
public class ColosseumLobbyMatchOrCreateResponse
{
    [Key(0)]
    public ColosseumLobbyMatchOrCreateResult ResultCode { get; set; }

    [Key(1)]
    public ColosseumBattleLobbyRoomResponse Room { get; set; } = null!;

    [Key(2)]
    public uint PollingInterval { get; set; }
}
