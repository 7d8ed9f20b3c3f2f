using Solvane.Share;

namespace Solvane.Quorin.Features.Audio;

/// <summary>What the player sets a volume for. Each kind is stopped as a whole.</summary>
public enum SoundType
{
    Bgm = 0,
    Voice = 1,

    /// <summary>Effects and jingles.</summary>
    Se = 2,
}

/// <summary>The volumes that multiply for each kind of sound.</summary>
public enum MasterType
{
    /// <summary>The player's setting.</summary>
    Default = 0,

    /// <summary>What the machine asks for.</summary>
    System = 1,
}

/// <summary>The volumes that multiply for each category.</summary>
public enum VolumeType
{
    Default = 0,

    /// <summary>Down while jingles play.</summary>
    Jingle = 1,

    /// <summary>Down while voices play that want to be heard.</summary>
    Voice = 2,
}

/// <summary>The parts of the mix. The label is the name that cue sheets use.</summary>
public enum Category
{
    [Label("Bgm")]
    Bgm = 0,

    [Label("Jingle")]
    Jingle = 1,

    [Label("SE")]
    SE = 2,

    [Label("SE_Battle")]
    BattleSE = 3,

    [Label("SE_Character")]
    CharacterSE = 4,

    [Label("SE_Scenario")]
    ScenarioSE = 5,

    [Label("Voice")]
    Voice = 6,

    [Label("Voice_Battle")]
    BattleVoice = 7,

    [Label("Voice_Scenario")]
    ScenarioVoice = 8,

    [Label("Voice_Character")]
    CharacterVoice = 9,
}

/// <summary>A colour for the whole mix. The label is the snapshot's name; an empty one leaves the sound plain.</summary>
public enum EffectType
{
    [Label("")]
    Default = 0,

    [Label("Summon")]
    Summon = 1,
}
