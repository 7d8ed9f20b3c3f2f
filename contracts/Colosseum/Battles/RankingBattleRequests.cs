using Solvane.Share.Logics;

namespace Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle.RankingBattle;

/// <summary>Creates a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattleRoomCreateRequest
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

/// <summary>Delete or leave a friend or a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattleRoomDeleteRequest
{
    [Key(0)]
    public string RoomId { get; set; } = null!;
}

/// <summary>Join a friend or a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattleRoomJoinRequest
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
public class RankingBattleRoomLeaveRequest
{
    [Key(0)]
    public string RoomId { get; set; } = null!;
}
