using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.ServerShare.HubRequests.Battle.Colosseum.PlayerBattle;

[MessagePackObject]
public class ColosseumPlayerBattleCpuPlayerSideRequest
{
    /// <summary>User id of the player whose computer-operated copy is the opponent.</summary>
    [Key(0)]
    public uint Uid { get; set; }
}

[MessagePackObject]
public class ColosseumPlayerBattleParametersRequest
{
    [Key(0)]
    public int RightSidePositionPatternId { get; set; }

    [Key(1)]
    public int LeftSidePositionPatternId { get; set; }
}

[MessagePackObject]
public class ColosseumPlayerBattlePlayerSideRequest
{
    [Key(0)]
    public ColosseumPlayerBattleJoinRequest Player { get; set; } = null!;

    [Key(1)]
    public ColosseumPlayerBattleCpuPlayerRequest[] CpuPlayers { get; set; } = null!;
}

/// <summary>The argument of IColosseumPlayerBattleFieldHub.CreateVsCpuBattleFieldAsync.</summary>
[MessagePackObject]
public class ColosseumVsCpuPlayerBattleFieldCreateRequest : IColosseumPlayerBattleFieldCreateRequest
{
    [Key(0)]
    public ColosseumPlayerBattleFieldType ColosseumPlayerBattleFieldType { get; set; }

    /// <summary>The local player's join data.</summary>
    [Key(1)]
    public ColosseumPlayerBattleJoinRequest PlayerJoinRequest { get; set; } = null!;

    /// <summary>The opposing side.</summary>
    [Key(2)]
    public ColosseumPlayerBattleCpuPlayerSideRequest CpuPlayerJoinRequest { get; set; } = null!;

    /// <summary>Time limit of a debug battle as a duration, copied from the starter.</summary>
    [Key(3)]
    public long? DebugLimitTime { get; set; }

    /// <summary>Debug battle flag, copied from the starter.</summary>
    [Key(4)]
    public bool IsDebugBattle { get; set; }
}

/// <summary>The argument of IColosseumPlayerBattleFieldHub.CreateVsPlayerBattleFieldAsync.</summary>
[MessagePackObject]
public class ColosseumVsPlayerBattleFieldCreateRequest : IColosseumPlayerBattleFieldCreateRequest
{
    [Key(0)]
    public ColosseumPlayerBattleFieldType ColosseumPlayerBattleFieldType { get; set; }

    [Key(1)]
    public uint HostUid { get; set; }

    [Key(2)]
    public ColosseumPlayerBattleJoinRequest[] JoinRequest { get; set; } = null!;

    [Key(3)]
    public long? DebugLimitTime { get; set; }

    [Key(4)]
    public ColosseumPowerLimit PowerLimit { get; set; }

    [Key(5)]
    public bool IsDebugBattle { get; set; }
}
