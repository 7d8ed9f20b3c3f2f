using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;
using Solvane.Share.Logics;
using Solvane.Shared.Enums;

namespace Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle;

/// <summary>The item of the stream OnWaitingForClientSync and the argument of SyncAsync.</summary>
[MessagePackObject]
public class ColosseumPlayerBattleSyncRequest
{
    /// <summary>The step.</summary>
    [Key(0)]
    public ColosseumPlayerBattleSyncType SyncType { get; set; }

    /// <summary>For Ending, the user id of the winner.</summary>
    [Key(1)]
    public long SyncId { get; set; }

    /// <summary>Sent by the server with Ending when the battle ended by time-out or by a player leaving.</summary>
    [Key(2)]
    public ColosseumPlayerBattleIrregularResultResponse IrregularResult { get; set; } = null!;
}

/// <summary>Creates a friend battle room.</summary>
[MessagePackObject]
public class FriendBattleRoomCreateRequest
{
    [Key(0)]
    public RoleType Role { get; set; }

    [Key(1)]
    public int JobId { get; set; }

    [Key(2)]
    public int DeckId { get; set; }

    [Key(3)]
    public string RoomName { get; set; } = null!;

    [Key(4)]
    public string RoomId { get; set; } = null!;

    [Key(5)]
    public int CurrentDeckPower { get; set; }

    [Key(6)]
    public ChatRoomId ChatRoomId { get; set; }
}
