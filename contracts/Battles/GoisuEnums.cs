/*
 * Names the goisu judgements, the grades they can earn and the ways they are evaluated. GoisuId
 * ties the judgement and skill bonus records together, while GoisuGrade selects a grade bonus.
 * Most ids carry a Label with display text; the two that bracket the guild battle range do not.
 */
namespace Solvane.Share.Enums;

public enum GoisuEvaluationType
{
    AllTargets = 0,
    MaxOfTargets = 1,
    CommandSkillUseCount = 2,
    ThresholdBySpecificCommand = 3,
    ThresholdReached = 4,
    SumOfTargets = 5,
    WhileSpecificCommandActive = 6,
}

/// <summary>
/// Ordered from worst to best, so grades compare numerically. Zero is Good, not Bad, so a grade
/// that was never set reads as Good.
/// </summary>
public enum GoisuGrade
{
    Bad = -1,
    Good = 0,
    Great = 1,
    Excellent = 2,
    Perfect = 3,
}

/// <summary>
/// No member is 0, so a default GoisuId matches no judgement.
/// </summary>
public enum GoisuId
{
    [Label("差強人意挑釁")]
    ClutchProvoke = 1,

    [Label("優秀挑釁")]
    NiceProvoke = 2,

    [Label("優秀之魂")]
    NiceSoul = 3,

    [Label("裏復活")]
    SecretRevive = 4,

    [Label("優秀復活")]
    NiceRevive = 5,

    [Label("差強人意回復")]
    ClutchHeal = 6,

    [Label("優秀回復")]
    NiceHeal = 7,

    [Label("優秀加護")]
    NiceBlessing = 8,

    [Label("差強人意破壞屏障")]
    ClutchBarrierBreak = 9,

    [Label("優秀破壞屏障")]
    NiceBarrierBreak = 10,

    [Label("優秀魔力汲取")]
    NiceManaDrain = 11,

    [Label("必殺暈眩")]
    SpecialStun = 12,

    [Label("優秀暈眩")]
    NiceStun = 13,

    [Label("優秀亂舞")]
    NiceFlurry = 14,

    [Label("優秀無雙")]
    NiceRampage = 15,

    [Label("裏全體淨化")]
    SecretCleanse = 16,

    [Label("優秀全體淨化")]
    NiceCleanse = 17,

    [Label("差強人意防護罩")]
    ClutchBarrier = 18,

    [Label("優秀防護罩")]
    NiceBarrier = 19,

    [Label("差強人意增益更新")]
    ClutchBuffRenewal = 20,

    [Label("增益反轉")]
    BuffReversal = 21,

    [Label("差強人意減益更新")]
    ClutchDebuffRenewal = 22,

    [Label("減益反轉")]
    DebuffReversal = 23,

    [Label("全體殺")]
    Overkill = 24,

    [Label("夥伴掃蕩")]
    MinionSweep = 25,

    [Label("復活成功")]
    ResurrectionSuccess = 26,

    [Label("差強人意協助1")]
    ClutchAssist1 = 27,

    [Label("差強人意協助2")]
    ClutchAssist2 = 28,

    [Label("弱点屬性擊殺")]
    WeaknessFinish = 29,

    [Label("配合威力提升")]
    ProperCharge = 30,

    [Label("必殺忍耐")]
    SpecialEndured = 31,

    [Label("必殺睡眠")]
    SpecialSleep = 32,

    [Label("必殺之舞")]
    SpecialDance = 33,

    [Label("復活藥大臣")]
    RevivalPotionMaster = 34,

    [Label("優秀增益")]
    NiceBuff = 35,

    [Label("優秀減益")]
    NiceDebuff = 36,

    [Label("優秀異常狀態")]
    NiceAilment = 37,

    [Label("差強人意撃破")]
    ClutchDefeat = 38,

    /// <summary>
    /// Lower bound of the guild battle ids and not a judgement itself, hence no Label. Ids strictly
    /// between this and GuildBattleEnd are guild battle judgements: NiceShout (1012) lies inside,
    /// ClutchDefeat (38) outside.
    /// </summary>
    GuildBattleStart = 1000,

    [Label("豪勇挑釁大成功")]
    HeroicProvokeGreatSuccess = 1001,

    [Label("烈風暈眩大成功")]
    GaleStunGreatSuccess = 1002,

    [Label("神之手大成功")]
    GodHandGreatSuccess = 1003,

    [Label("魔導士勇智大成功")]
    MagicBrainGreatSuccess = 1004,

    [Label("大逆轉")]
    GreatComeback = 1005,

    [Label("超傷害")]
    SuperDamage = 1006,

    [Label("全員無雙")]
    AllRampage = 1007,

    [Label("王牌殺手")]
    AceKiller = 1008,

    [Label("狂舞")]
    DancingAll = 1009,

    [Label("團體殺")]
    TeamKill = 1010,

    [Label("連續殺")]
    ChainKill = 1011,

    [Label("優秀大聲")]
    NiceShout = 1012,

    /// <summary>
    /// Exclusive upper bound, one above NiceShout. A new guild battle judgement has to stay below
    /// it, so this value must move up when the range grows.
    /// </summary>
    GuildBattleEnd = 1013,
}
