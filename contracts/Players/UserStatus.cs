using Solvane.Share.Logics;

namespace Solvane.Share.Responses.User;

[MessagePackObject]
public class DebugUserApBoostCountResponse
{
    [Key(0)]
    public int TotalBoostCount { get; set; }

    /// <summary>AP boosts over the limit.</summary>
    [Key(1)]
    public int OverBoostCount { get; set; }

    /// <summary>Limit of AP boosts.</summary>
    [Key(2)]
    public int MaxBoostCount { get; set; }

    [Key(3)]
    public DateTime LastUpdate { get; set; }
}

/// <summary>One value per element.</summary>
[MessagePackObject]
public class ElementValueResponse : IElementValue
{
    [Key(0)]
    public int Fire { get; set; }

    [Key(1)]
    public int Water { get; set; }

    [Key(2)]
    public int Thunder { get; set; }

    [Key(3)]
    public int Light { get; set; }

    [Key(4)]
    public int Dark { get; set; }

    /// <summary>No element.</summary>
    [Key(5)]
    public int Plain { get; set; }
}

[MessagePackObject]
public class GamePointResponse
{
    [Key(0)]
    public int JobPoint { get; set; }

    [Key(1)]
    public long Gil { get; set; }

    [Key(2)]
    public long Medal { get; set; }

    /// <summary>Friend points.</summary>
    [Key(3)]
    public long FrindPoint { get; set; }

    [Key(4)]
    public long GoisuPoint { get; set; }
}

/// <summary>The jewel balance.</summary>
[MessagePackObject]
public class JewelResponse
{
    /// <summary>Jewels bought.</summary>
    [Key(0)]
    public int PayJewel { get; set; }

    /// <summary>Jewels received free.</summary>
    [Key(1)]
    public int FreeJewel { get; set; }
}

[MessagePackObject]
public class PowerResponse : IPower
{
    [Key(0)]
    public int Attack { get; set; }

    [Key(1)]
    public int Dexterity { get; set; }

    [Key(2)]
    public int Recovery { get; set; }

    [Key(3)]
    public int MaxHp { get; set; }
}

/// <summary>Resistances to status effects.</summary>
[MessagePackObject]
public class StatusEffectResistResponse : IStatusEffectResist
{
    /// <summary>Status-effect category id → resistance.</summary>
    [Key(0)]
    public Dictionary<int, int> Resists { get; set; } = [];
}

/// <summary>A battle status.</summary>
[MessagePackObject]
public class StatusResponse : IStatus
{
    [Key(0)]
    public int Attack { get; set; }

    [Key(1)]
    public int Dexterity { get; set; }

    [Key(2)]
    public int Recovery { get; set; }

    [Key(3)]
    public int MaxHp { get; set; }

    [Key(4)]
    public int MaxMp { get; set; }

    [Key(5)]
    public int MaxTp { get; set; }

    /// <summary>Resistance to each element.</summary>
    [Key(6)]
    public ElementValueResponse ElementResist { get; set; } = new();

    /// <summary>Resistance to each status-effect category.</summary>
    [Key(7)]
    public StatusEffectResistResponse StatusEffectResist { get; set; } = new();

    IElementValue? IStatus.ElementResist => ElementResist;

    IStatusEffectResist? IStatus.StatusEffectResist => StatusEffectResist;
}

/// <summary>The AP boost counter.</summary>
[MessagePackObject]
public class UserApBoostCountResponse
{
    /// <summary>AP boosts held.</summary>
    [Key(0)]
    public int BoostCount { get; set; }

    /// <summary>Limit of AP boosts held.</summary>
    [Key(1)]
    public int MaxBoostCount { get; set; }

    /// <summary>Time of the counter's last update.</summary>
    [Key(2)]
    public DateTime LastUpdate { get; set; }

    /// <summary>AP boosts that may still be used within the limit.</summary>
    [Key(3)]
    public int CanUseBoostCountForLimit { get; set; }
}

/// <summary>Stamina.</summary>
[MessagePackObject]
public class UserApResponse
{
    /// <summary>Stamina points at LastUpdate.</summary>
    [Key(0)]
    public int Ap { get; set; }

    /// <summary>Time at which Ap held.</summary>
    [Key(1)]
    public DateTime LastUpdate { get; set; }
}

/// <summary>One row of the player level table.</summary>
[MessagePackObject]
public class UserLevelMasterResponse
{
    [Key(0)]
    public int Level { get; set; }

    /// <summary>Total experience at which this level begins.</summary>
    [Key(1)]
    public long TotalExp { get; set; }

    /// <summary>Stamina maximum at this level.</summary>
    [Key(2)]
    public int MaxAP { get; set; }

    [Key(3)]
    public int JobPoint { get; set; }
}
