using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Logics;
using Solvane.Shared.Enums;

namespace Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle.RankingBattle;

/// <summary>The room and the battle field of a created friend or ranking battle.</summary>
[MessagePackObject]
public class RankingBattleCreateResponse
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public string BattleFieldId { get; set; } = null!;
}

[MessagePackObject]
public class RankingBattleMembersResponse
{
    [Key(0)]
    public RankingBattlePlayerMemberResponse[] Players { get; set; } = null!;
}

/// <summary>One player of a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattlePlayerMemberResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public int Rank { get; set; }

    [Key(2)]
    public int Grade { get; set; }

    [Key(3)]
    public PlayerPosition Position { get; set; }

    [Key(4)]
    public RoleType RoleType { get; set; }

    [Key(5)]
    public int JobId { get; set; }

    [Key(6)]
    public int DeckId { get; set; }

    [Key(7)]
    public int CurrentDeckPower { get; set; }

    [Key(8)]
    public ColosseumPlayerBattlePlayerStatus State { get; set; }
}

/// <summary>The result of creating a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattleRoomCreateResponse
{
    [Key(0)]
    public LobbyCreateResult ResultCode { get; set; }

    [Key(1)]
    public RankingBattleRoomResponse Room { get; set; } = null!;
}

/// <summary>The result of deleting a friend or a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattleRoomDeleteResponse
{
    [Key(0)]
    public LobbyDeleteResult ResultCode { get; set; }
}

/// <summary>The result of joining a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattleRoomJoinResponse
{
    [Key(0)]
    public LobbyJoinResult ResultCode { get; set; }

    [Key(1)]
    public RankingBattleRoomResponse Room { get; set; } = null!;
}

/// <summary>The result of leaving a friend or a ranking battle room.</summary>
[MessagePackObject]
public class RankingBattleRoomLeaveResponse
{
    [Key(0)]
    public LobbyLeaveResult ResultCode { get; set; }
}

[MessagePackObject]
public class RankingBattleRoomResponse
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public string RoomName { get; set; } = null!;

    [Key(2)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    [Key(3)]
    public CharacterRoleTypes[] JoinableRoles { get; set; } = null!;

    [Key(4)]
    public uint HostUid { get; set; }

    [Key(5)]
    public int HostTotalPower { get; set; }

    [Key(6)]
    public RankingBattleMembersResponse Members { get; set; } = null!;

    [Key(7)]
    public ChatRoomId ChatRoomId { get; set; }
}
