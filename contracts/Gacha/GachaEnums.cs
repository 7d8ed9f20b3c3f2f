/*
 * Defines the gacha's enums: rank groups, the parts of the draw effect, pickup ribbons, tabs and
 * draw outcomes. Several of them are property types of the MessagePack responses, and MessagePack
 * by default writes an enum as its number, so existing values must keep their numbers. Term and
 * Label attributes tie some members to a text key or a string.
 */
namespace Solvane.Share.Enums;

public enum GachaDrawDetailRankGroup
{
    [Term(Term.Gacha.ItemName)]
    Item = 1,

    [Term(Term.Gacha.NormalCharacterName)]
    NormalCharacter = 2,

    [Term(Term.Gacha.RareCharacterName)]
    RareCharacter = 3,

    [Term(Term.Gacha.SRareCharacterName)]
    SRareCharacter = 4,

    [Term(Term.Gacha.SSRareCharacterName)]
    SSRareCharacter = 5,
}

/// <summary>
/// Numbering starts at 1, so an unset value of 0 is not None and matches no member.
/// </summary>
public enum GachaEffectDetailType
{
    None = 1,
    SE = 101,
    Voice = 102,
    SlowMotionCutIn = 201,
    AssistCharacter1Enter = 301,
    AssistCharacter2Enter = 302,
    AssistCharacter3Enter = 303,
    AssistCharacter4Enter = 304,
    AssistCharacter1Exit = 401,
    AssistCharacter2Exit = 402,
    AssistCharacter3Exit = 403,
    AssistCharacter4Exit = 404,
    Vibration = 501,
    ScreenGlassBreakMovie = 601,
    SlowMotionMovie = 602,
    GateOverwriteMovie = 603,
    GateEffect1 = 701,
}

/// <summary>
/// ToGateColorName returns these identifiers as text.
/// </summary>
public enum GachaEffectGateRank
{
    Bronze = 100,
    Silver = 200,
    Gold = 300,
    Purple = 400,
}

public enum GachaEffectGateStepType
{
    DoorOpen = 1,
    FirstChange = 2,
    SecondChange = 3,
    FinalChange = 4,
    SuddenChange = 5,
}

/// <summary>
/// From OnDoorChange to Loop6 the value is the loop count times 100 plus 100, a formula that
/// ConvertGachaEffectLoopEffectTime relies on.
/// </summary>
public enum GachaEffectLoopEffectTime
{
    OnDoorChange = 100,
    Loop1 = 200,
    Loop2 = 300,
    Loop3 = 400,
    Loop4 = 500,
    Loop5 = 600,
    Loop6 = 700,
    SlowMotionOmen = 1000,
    SlowMotion = 1100,
    JustBeforeDoorChange = 10000,
}

public enum GachaEffectPushButtonType
{
    [Label("PushButton01")]
    Normal = 1,

    [Label("PushButton02")]
    Rare = 100,

    [Label("PushButton03")]
    SuperHot = 200,
}

public enum GachaEffectUnderViewObjectType
{
    [Label("")]
    None = 1,

    [Label("UnderViewObject_Spriggans01")]
    SingleSpri = 100,

    [Label("UnderViewObject_Spriggans02")]
    TripleSpri = 200,

    [Label("UnderViewObject_Spriggans03")]
    SpriSwarm = 300,

    [Label("UnderViewObject_Spriggans04")]
    GiantSpri = 400,
}

public enum GachaPickupCharacterRibbonType
{
    None = 0,
    FestivalOnly = 1,
    RateUp = 2,
}

/// <summary>
/// Names a single tab. The numbers are powers of two and must equal those of GachaPlaces, because
/// ToGachaPlaces casts between the two without a lookup.
/// </summary>
public enum GachaPlace : long
{
    None = 0,
    FighterTab = 1,
    SorcererTab = 2,
    HunterTab = 4,
    HealerTab = 8,
    FriendTab = 16,
}

[Flags]
public enum GachaPlaces : long
{
    FighterTab = 1,
    SorcererTab = 2,
    HunterTab = 4,
    HealerTab = 8,
    FriendTab = 16,
    /// <summary>
    /// This is the largest long, with each bit but the sign bit set, so it also covers tabs added
    /// later at higher bits.
    /// </summary>
    All = 9223372036854775807,
}

public enum GachaResultStatus
{
    Ok = 0,
    NotOpened = 1,
    CostShortage = 2,
    NoMoreDrawables = 3,
}
