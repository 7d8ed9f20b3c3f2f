using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Spectacle;

[MessagePackObject]
public class SpectacleChildMasterResponse
{
    /// <summary>The character whose figure carries it.</summary>
    [Key(0)]
    public int ParentCharacterId { get; set; }

    /// <summary>The object's asset.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;

    /// <summary>Bone of the figure that the object follows.</summary>
    [Key(2)]
    public string FollowBoneName { get; set; } = null!;

    /// <summary>Kind of object.</summary>
    [Key(3)]
    public SpectacleChildType ChildType { get; set; }

    /// <summary>How long it lives.</summary>
    [Key(4)]
    public SpectacleLifeType LifeType { get; set; }

    /// <summary>The figure animations during which it is shown.</summary>
    [Key(5)]
    public SpectacleAnimationType TargetAnimationType { get; set; }

    /// <summary>Drawing order relative to the figure.</summary>
    [Key(6)]
    public int DepthOrder { get; set; }

    /// <summary>The object is mirrored.</summary>
    [Key(7)]
    public bool IsReversal { get; set; }
}

/// <summary>The spectacle figure of a character.</summary>
[MessagePackObject]
public class SpectacleMasterResponse
{
    [Key(0)]
    public int CharacterId { get; set; }

    /// <summary>The figure asset.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;

    /// <summary>Scale of the figure.</summary>
    [Key(2)]
    public int Scale { get; set; }

    /// <summary>Horizontal position of the figure's root.</summary>
    [Key(3)]
    public int RootX { get; set; }

    /// <summary>Vertical position of the figure's root.</summary>
    [Key(4)]
    public int RootY { get; set; }

    /// <summary>The character's element.</summary>
    [Key(5)]
    public Elements Element { get; set; }

    /// <summary>When the figure is mirrored.</summary>
    [Key(6)]
    public SpectacleSummonReversalType ReversalType { get; set; }

    /// <summary>Objects attached to the figure.</summary>
    [Key(7)]
    public SpectacleChildMasterResponse[] Children { get; set; } = null!;
}
