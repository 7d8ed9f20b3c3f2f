/*
 * Lists the bonuses a command skill can carry and the skill rates they act on. SkillBonusType
 * names the bonus, its TargetSkillRateTypes attributes tie it to one or two SkillRateType members,
 * and SkillBonusTargetValue can say which of the bonus's values feeds which rate. EffectAdded and
 * the status bonuses from 501 to 632 have no such attribute; SkillBonusTypeExtensions maps the
 * latter to status values instead. GetValueString there also tests a numeric range, so the numbers
 * matter as well as the names.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// Zero-based position of a bonus value: Value1 is 0, not 1. It is needed where one bonus feeds
/// different values to different rates.
/// </summary>
public enum SkillBonusTargetValue
{
    Value1 = 0,
    Value2 = 1,
    Value3 = 2,
}

/// <summary>
/// Numbers from 100 to 106 and 110 to 116 return with 1000 added as FlatAdd and with 2000 added as
/// FlatMultiply: PowerAttack is 101, 1101 and 2101. A new member in these blocks should keep that
/// spacing.
/// </summary>
public enum SkillBonusType
{
    /// <summary>
    /// From here to SuccessRate, value1 counts hundredths of a percent, so 250 is shown as "+2.5%".
    /// GetValueString picks these members by range, so a new one numbered between 100 and 120 gets
    /// percent text automatically.
    /// </summary>
    [Label("威力増加"), TargetSkillRateTypes(SkillRateType.Potency)]
    Power = 100,

    [Label("威力(攻)増加"), TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    PowerAttack = 101,

    [Label("威力(巧)増加"), TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerDexterity = 102,

    [Label("威力(回)増加"), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerRecovery = 103,

    /// <summary>
    /// SkillRateType has no member for a pair, so a paired bonus repeats the attribute, once per
    /// rate it raises.
    /// </summary>
    [Label("威力(攻・巧)増加")]
    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerAttackDexterity = 104,

    [Label("威力(攻・回)増加")]
    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerAttackRecovery = 105,

    [Label("威力(巧・回)増加")]
    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerDexterityRecovery = 106,

    [Label("効力増加"), TargetSkillRateTypes(SkillRateType.Efficacy)]
    Efficacy = 110,

    [Label("効力(攻)増加"), TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    EfficacyAttack = 111,

    [Label("効力(巧)増加"), TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyDexterity = 112,

    [Label("効力(回)増加"), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyRecovery = 113,

    [Label("効力(攻・巧)増加")]
    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyAttackDexterity = 114,

    [Label("効力(攻・回)増加")]
    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyAttackRecovery = 115,

    [Label("効力(巧・回)増加")]
    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyDexterityRecovery = 116,

    /// <summary>
    /// The two drain rates continue the efficacy numbers but have no FlatAdd or FlatMultiply
    /// counterpart.
    /// </summary>
    [Label("HP吸収率増加"), TargetSkillRateTypes(SkillRateType.HpDrainRate)]
    HpDrainRate = 117,

    [Label("MP吸収率増加"), TargetSkillRateTypes(SkillRateType.MpDrainRate)]
    MpDrainRate = 118,

    [Label("成功率増加"), TargetSkillRateTypes(SkillRateType.SuccessRate)]
    SuccessRate = 120,

    /// <summary>
    /// The one bonus that names target values: value1 raises the lower end of the hit count and
    /// value2 the upper end. Values 1 and 2 are shown as "+1～2回".
    /// </summary>
    [Label("命中回數増加")]
    [TargetSkillRateTypes(SkillRateType.HitCount_From, SkillBonusTargetValue.Value1)]
    [TargetSkillRateTypes(SkillRateType.HitCount_To, SkillBonusTargetValue.Value2)]
    AttackCount = 130,

    [Label("消費MP軽減"), TargetSkillRateTypes(SkillRateType.Cost)]
    MpCostReduction = 140,

    /// <summary>
    /// Shares the Cost rate with MpCostReduction, and GetValueString gives both the same text, so
    /// only the bonus type tells MP from TP.
    /// </summary>
    [Label("消費TP軽減"), TargetSkillRateTypes(SkillRateType.Cost)]
    TpCostReduction = 141,

    /// <summary>
    /// value1 is the size of the cut in seconds, stored without a sign; GetValueString puts the
    /// minus in front, so 5 becomes "-5秒". The same goes for InitialCtReduction and
    /// WaitTimeReduction.
    /// </summary>
    [Label("CT軽減"), TargetSkillRateTypes(SkillRateType.CT)]
    CtReduction = 150,

    [Label("初期CT軽減"), TargetSkillRateTypes(SkillRateType.InitialCt)]
    InitialCtReduction = 160,

    [Label("Wait軽減"), TargetSkillRateTypes(SkillRateType.WaitTime)]
    WaitTimeReduction = 170,

    [Label("効果段階増加"), TargetSkillRateTypes(SkillRateType.GrantedEffectLevel)]
    GrantedEffectLevelUp = 220,

    [Label("効果数増加"), TargetSkillRateTypes(SkillRateType.GrantedEffectCount)]
    GrantedEffectCountUp = 250,

    /// <summary>
    /// value1 is in milliseconds here, unlike the seconds of the CT and wait bonuses: 1500 is shown
    /// as "+1.5秒".
    /// </summary>
    [Label("効果時間延長"), TargetSkillRateTypes(SkillRateType.GrantedEffectDuration)]
    GrantedEffectDurationUp = 280,

    /// <summary>
    /// Has no numeric value to show, so GetValueString returns an empty string for it instead of
    /// throwing.
    /// </summary>
    [Label("効果追加")]
    EffectAdded = 300,

    /// <summary>
    /// 501 to 504 raise a single status value by value1 and lower none.
    /// </summary>
    [Label("攻撃值")]
    AttackUp = 501,

    [Label("靈巧值")]
    DexterityUp = 502,

    [Label("回復值")]
    RecoveryUp = 503,

    [Label("HP值")]
    HpUp = 504,

    /// <summary>
    /// In the trades from 601 to 632 the tens digit gives the raised status and the last digit the
    /// lowered one, with 0 attack, 1 dexterity, 2 recovery and 3 HP. So 613 raises dexterity and
    /// lowers HP, while 600, 611, 622 and 633 are left out because a status would trade with
    /// itself.
    /// </summary>
    [Label("攻撃上升、靈巧下降")]
    AttackUpDexterityDown = 601,

    [Label("攻撃上升、回復下降")]
    AttackUpRecoveryDown = 602,

    [Label("攻撃上升、HP下降")]
    AttackUpHpDown = 603,

    [Label("靈巧上升、攻撃下降")]
    DexterityUpAttackDown = 610,

    [Label("靈巧上升、回復下降")]
    DexterityUpRecoveryDown = 612,

    [Label("靈巧上升、HP下降")]
    DexterityUpHpDown = 613,

    [Label("回復上升、攻撃下降")]
    RecoveryUpAttackDown = 620,

    [Label("回復上升、靈巧下降")]
    RecoveryUpDexterityDown = 621,

    [Label("回復上升、HP下降")]
    RecoveryUpHpDown = 623,

    [Label("HP上升、攻撃下降")]
    HpUpAttackDown = 630,

    [Label("HP上升、靈巧下降")]
    HpUpDexterityDown = 631,

    [Label("HP上升、回復下降")]
    HpUpRecoveryDown = 632,

    /// <summary>
    /// The FlatAdd and FlatMultiply members carry no Label, and GetValueString throws
    /// ArgumentOutOfRangeException for them, so callers must not ask it for their text.
    /// </summary>
    [TargetSkillRateTypes(SkillRateType.Potency)]
    PowerFlatAdd = 1100,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    PowerAttackFlatAdd = 1101,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerDexterityFlatAdd = 1102,

    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerRecoveryFlatAdd = 1103,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerAttackDexterityFlatAdd = 1104,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerAttackRecoveryFlatAdd = 1105,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerDexterityRecoveryFlatAdd = 1106,

    [TargetSkillRateTypes(SkillRateType.Efficacy)]
    EfficacyFlatAdd = 1110,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    EfficacyAttackFlatAdd = 1111,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyDexterityFlatAdd = 1112,

    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyRecoveryFlatAdd = 1113,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyAttackDexterityFlatAdd = 1114,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyAttackRecoveryFlatAdd = 1115,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyDexterityRecoveryFlatAdd = 1116,

    [TargetSkillRateTypes(SkillRateType.Potency)]
    PowerFlatMultiply = 2100,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    PowerAttackFlatMultiply = 2101,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerDexterityFlatMultiply = 2102,

    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerRecoveryFlatMultiply = 2103,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerAttackDexterityFlatMultiply = 2104,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerAttackRecoveryFlatMultiply = 2105,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerDexterityRecoveryFlatMultiply = 2106,

    [TargetSkillRateTypes(SkillRateType.Efficacy)]
    EfficacyFlatMultiply = 2110,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    EfficacyAttackFlatMultiply = 2111,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyDexterityFlatMultiply = 2112,

    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyRecoveryFlatMultiply = 2113,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyAttackDexterityFlatMultiply = 2114,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyAttackRecoveryFlatMultiply = 2115,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyDexterityRecoveryFlatMultiply = 2116,
}

/// <summary>
/// Numbers match the SkillBonusType member that targets the rate, as with Potency and Power at 100.
/// HitCount_To has no such twin, and TpCostReduction at 141 points to Cost at 140, so find a rate
/// through the attributes and not by casting the number.
/// </summary>
public enum SkillRateType
{
    Potency = 100,
    PotencyAttack = 101,
    PotencyDexterity = 102,
    PotencyRecovery = 103,
    Efficacy = 110,
    EfficacyAttack = 111,
    EfficacyDexterity = 112,
    EfficacyRecovery = 113,
    HpDrainRate = 117,
    MpDrainRate = 118,
    SuccessRate = 120,
    HitCount_From = 130,
    HitCount_To = 131,
    Cost = 140,
    CT = 150,
    InitialCt = 160,
    WaitTime = 170,
    GrantedEffectLevel = 220,
    GrantedEffectCount = 250,
    GrantedEffectDuration = 280,
}
