namespace Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle.FriendBattle;

/// <summary>Delete or leave a friend or a ranking battle room.</summary>
[MessagePackObject]
public class FriendBattleRoomDeleteRequest
{
    [Key(0)]
    public string RoomId { get; set; } = null!;
}

/// <summary>Join a friend or a ranking battle room.</summary>
[MessagePackObject]
public class FriendBattleRoomJoinRequest
{
    [Key(0)]
    public RoleType Role { get; set; }

    [Key(1)]
    public int JobId { get; set; }

    [Key(2)]
    public int DeckId { get; set; }

    [Key(3)]
    public string RoomId { get; set; } = null!;

    [Key(4)]
    public int CurrentDeckPower { get; set; }
}

/// <summary>Delete or leave a friend or a ranking battle room.</summary>
[MessagePackObject]
public class FriendBattleRoomLeaveRequest
{
    [Key(0)]
    public string RoomId { get; set; } = null!;
}
