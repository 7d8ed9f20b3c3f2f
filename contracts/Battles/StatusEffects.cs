namespace Solvane.Share.HubResponses.Battle;

[Union(0, typeof(StatusEffectFeatureResponse))]
[Union(1, typeof(DamageLinkBuffFeatureResponse))]
public interface IStatusEffectFeatureResponse
{
    StatusEffectFeatureType FeatureType { get; }
}

/// <summary>The damage-link child feature.</summary>
[MessagePackObject]
public class DamageLinkBuffFeatureResponse : StatusEffectFeatureResponse
{
    /// <summary>Battle member id of the member that carries the parent effect.</summary>
    [Key(1)]
    public int LinkParentMember { get; set; }

    /// <summary>History id of the parent effect on that member.</summary>
    [Key(2)]
    public int LinkParentStatusEffectHistoryId { get; set; }
}

[MessagePackObject]
public class StatusEffectFeatureResponse : IStatusEffectFeatureResponse
{
    [Key(0)]
    public StatusEffectFeatureType FeatureType { get; set; }
}

/// <summary>The flash state of one effect's icon.</summary>
[MessagePackObject]
public class StatusEffectFlashStatusResponse
{
    /// <summary>Battle member id of the member that carries the effect.</summary>
    [Key(0)]
    public int BattleMemberId { get; set; }

    [Key(1)]
    public int HistoryId { get; set; }

    [Key(2)]
    public bool IsFlash { get; set; }
}

/// <summary>One status effect attached to a member.</summary>
[MessagePackObject]
public class StatusEffectResponse
{
    /// <summary>History id of the attachment.</summary>
    [Key(0)]
    public int HistoryId { get; set; }

    /// <summary>Status effect master id.</summary>
    [Key(1)]
    public int StatusEffectId { get; set; }

    [Key(2)]
    public IStatusEffectFeatureResponse[] Features { get; set; } = null!;

    /// <summary>Remaining count of a count-based effect.</summary>
    [Key(3)]
    public int? RemainCount { get; set; }

    /// <summary>Flash state of the effect's icon when the effect is first listed.</summary>
    [Key(4)]
    public bool IsFlash { get; set; }

    /// <summary>Remaining time in milliseconds.</summary>
    [Key(5)]
    public int? RemainMilliseconds { get; set; }
}
