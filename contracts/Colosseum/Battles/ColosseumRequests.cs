using Solvane.Shared.Enums;

namespace Solvane.Share.HubRequests.Battle.Colosseum;

/// <summary>Argument of IColosseumEnemyBattleFieldService.JoinAsync, together with the battle field id.</summary>
[MessagePackObject]
public class ColosseumEnemyBattleJoinRequest
{
    /// <summary>The joining player's own user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The player's stored auto-battle choice for colosseum battles.</summary>
    [Key(1)]
    public bool IsAuto { get; set; }

    /// <summary>The battle starter's debug flag.</summary>
    [Key(2)]
    public bool IsDebugBattle { get; set; }
}

[MessagePackObject]
public class ColosseumPlayerBattleCpuPlayerRequest
{
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public RoleType RoleType { get; set; }

    [Key(2)]
    public int DeckId { get; set; }
}

/// <summary>The second argument of IColosseumPlayerBattleFieldHub.JoinAsync.</summary>
[MessagePackObject]
public class ColosseumPlayerBattleJoinRequest
{
    /// <summary>The local user's id, from the application context.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The player's stored auto-battle choice for colosseum battles.</summary>
    [Key(1)]
    public bool IsAuto { get; set; }

    [Key(2)]
    public ColosseumPlayerBattleFieldType BattleFieldType { get; set; }

    [Key(3)]
    public bool IsShadowPlayer { get; set; }
}
