namespace Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;

[Union(0, typeof(DamageUpFrontEffectResponse))]
[Union(1, typeof(ExtraTimeFrontEffectResponse))]
[Union(2, typeof(RemainTimeFrontEffectResponse))]
public interface IBattleFrontEffectResponse
{
    int Priority { get; }
}

[MessagePackObject]
public class BattleFrontEffectResponse : IBattleFrontEffectResponse
{
    /// <summary>Order of presentation within one frame.</summary>
    [Key(0)]
    public int Priority { get; set; }
}

[MessagePackObject]
public class ColosseumPlayerBattleIrregularResultResponse
{
    /// <summary>For a battle decided at the time-out.</summary>
    [Key(0)]
    public Dictionary<uint, ColosseumPlayerBattleSideTimeoutResultResponse> TimeoutResultByUid { get; set; } = null!;

    /// <summary>The user id of the player who left the battle.</summary>
    [Key(1)]
    public uint? RetireUid { get; set; }
}

/// <summary>A value of the map above.</summary>
[MessagePackObject]
public class ColosseumPlayerBattleSideTimeoutResultResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>Members of the other side this side defeated.</summary>
    [Key(1)]
    public int KillCount { get; set; }

    /// <summary>Members of this side still standing at the time-out.</summary>
    [Key(2)]
    public int AliveMemberCount { get; set; }

    /// <summary>Total HP of this side's members at the time-out.</summary>
    [Key(3)]
    public int TotalHp { get; set; }

    [Key(5)]
    public bool IsWin { get; set; }
}

/// <summary>The colosseum-specific state of one battle member.</summary>
[MessagePackObject]
public class ColosseumPlayerParameterResponse
{
    /// <summary>Battle member id.</summary>
    [Key(0)]
    public int MemberId { get; set; }

    [Key(1)]
    public long? RemainResurrectionTimeout { get; set; }

    /// <summary>The strategy by which the member acts when not operated by its player.</summary>
    [Key(2)]
    public AutoOperationStrategyType AutoOperationStrategyType { get; set; }

    /// <summary>True for the member that its side's player currently operates.</summary>
    [Key(3)]
    public bool IsPlayer { get; set; }
}

/// <summary>The counters of one side.</summary>
[MessagePackObject]
public class ColosseumPlayerSideParameterResponse
{
    /// <summary>The side's player.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>Resurrections the side has left.</summary>
    [Key(1)]
    public int RemainResurrectionCount { get; set; }

    /// <summary>Members of the other side this side has defeated.</summary>
    [Key(2)]
    public int TotalKillCount { get; set; }
}

[MessagePackObject]
public class DamageUpFrontEffectResponse : BattleFrontEffectResponse
{
    [Key(1)]
    public float DamageUpRate { get; set; }
}

[MessagePackObject]
public class ExtraTimeFrontEffectResponse : BattleFrontEffectResponse
{
    [Key(1)]
    public int ExtraTimeSeconds { get; set; }
}

[MessagePackObject]
public class RemainTimeFrontEffectResponse : BattleFrontEffectResponse
{
    [Key(1)]
    public int RemainTimeSeconds { get; set; }
}
