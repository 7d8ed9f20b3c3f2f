using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Gacha;

[MessagePackObject]
public class GachaEffectDetailResponse
{
    [Key(0)]
    public GachaEffectDetailType EffectDetailType { get; set; }

    /// <summary>Parameter of the detail.</summary>
    [Key(1)]
    public string EffectValue1 { get; set; } = null!;

    [Key(2)]
    public QuorinAssetSourceResponse AssetSource { get; set; } = null!;

    /// <summary>Movie played by the cut-in and movie kinds.</summary>
    [Key(3)]
    public string MovieName { get; set; } = null!;

    /// <summary>Sound effect number or voice number.</summary>
    [Key(4)]
    public int SoundId { get; set; }
}

[MessagePackObject]
public class GachaEffectGateStepResponse
{
    [Key(0)]
    public GachaEffectGateStepType GateStepType { get; set; }

    /// <summary>Gate colour of the step.</summary>
    [Key(1)]
    public GachaEffectGateRank GateRank { get; set; }

    /// <summary>Number of waiting loops after the step's change.</summary>
    [Key(2)]
    public int LoopCount { get; set; }

    /// <summary>The step's effect details, grouped by moment.</summary>
    [Key(3)]
    public GachaEffectGroupResponse[] EffectGroups { get; set; } = null!;
}

/// <summary>The effect details of one moment of a step.</summary>
[MessagePackObject]
public class GachaEffectGroupResponse
{
    /// <summary>The moment at which the details play.</summary>
    [Key(0)]
    public GachaEffectLoopEffectTime EffectTime { get; set; }

    [Key(1)]
    public GachaEffectDetailResponse[] EffectDetails { get; set; } = null!;
}

/// <summary>The draw effect.</summary>
[MessagePackObject]
public class GachaEffectResponse
{
    /// <summary>Gate colour when the effect starts.</summary>
    [Key(0)]
    public GachaEffectGateRank InitialGateRank { get; set; }

    /// <summary>The steps of the gate, at most one per GachaEffectGateStepType.</summary>
    [Key(1)]
    public GachaEffectGateStepResponse[] GateSteps { get; set; } = null!;

    /// <summary>The assets of the waiting scene before the gate opens.</summary>
    [Key(2)]
    public GachaEffectWaitPatternResponse WaitEffect { get; set; } = null!;

    [Key(3)]
    public int GachaEffectPatternGroupId { get; set; }

    [Key(4)]
    public int GachaEffectPatternId { get; set; }
}

/// <summary>The assets of the waiting scene.</summary>
[MessagePackObject]
public class GachaEffectWaitPatternResponse
{
    /// <summary>Camera of the scene.</summary>
    [Key(0)]
    public QuorinAssetSourceResponse CameraAssetSource { get; set; } = null!;

    [Key(1)]
    public QuorinAssetSourceResponse BackgroundTextureAssetSource { get; set; } = null!;

    /// <summary>Object shown above the gate.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse TopViewObjectAssetSource { get; set; } = null!;

    /// <summary>Object shown below the gate.</summary>
    [Key(3)]
    public QuorinAssetSourceResponse UnderViewObjectAssetSource { get; set; } = null!;

    [Key(4)]
    public QuorinAssetSourceResponse MagicSquareAssetSource { get; set; } = null!;

    /// <summary>The button the player presses.</summary>
    [Key(5)]
    public QuorinAssetSourceResponse PushButtonAssetSource { get; set; } = null!;

    /// <summary>The didezu figure.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse DidezuAssetSource { get; set; } = null!;

    /// <summary>The didezu figure's texture.</summary>
    [Key(7)]
    public QuorinAssetSourceResponse DidezuTextureAssetSource { get; set; } = null!;

    /// <summary>The didezu figure's alpha texture.</summary>
    [Key(8)]
    public QuorinAssetSourceResponse DidezuAlphaTextureAssetSource { get; set; } = null!;
}
