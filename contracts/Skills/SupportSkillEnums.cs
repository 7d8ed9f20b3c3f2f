namespace Solvane.Share.Enums;

public enum SupportSkillEffectiveParameter
{
    None = 0,
    Effective = 1,
    Normal = 2,
    Mitigation = 3,
    Half = 4,
    NotEffective = 5,
    DontAffect = 6,
}

public enum SupportSkillFeatureType
{
    DamageDealtUp = 101,
    DamageTakenDown = 102,
    HealingDealtUp = 103,
    MpCostDown = 104,
    TpCostDown = 105,
    HealingReceivedUp = 106,
    DeathEvasion = 107,
    BuffGrant = 108,
    DamageAndHealingDealtUp = 109,
    HpRecovery = 113,
    MpRecovery = 114,
    TpRecovery = 115,
    DebuffRemoval = 116,
    BuffDurationUp = 122,
    DebuffSuccessRateUp = 123,
    LowMpCostPowerUp = 124,
    HighMpCostPowerUp = 125,
    PowerUpVsAilingTarget = 126,
    TpGainOnDamage = 127,
    TpGainOnStun = 128,
    CommandSkillBonusBySpSkillParams = 201,
    CommandSkillFeatureCondition = 202,
    CommandSkillBonusByStackedRate = 203,
    StatusUp = 401,
    StatusDown = 402,
    DebuffResistancePassive = 403,
    DamageDealtUpPassive = 404,
    HealingDealtUpPassive = 405,
    StatusEffectPowerUpPassive = 406,
    ReviveHealingUpPassive = 407,
    MpDrainUpPassive = 408,
    DropRateUpPassive = 409,
    HealingReceivedUpPassive = 410,
    DebuffSuccessRateUpPassive = 411,
    ChanceDebuffNullify = 500,
}

public enum SupportSkillFireTiming
{
    AlwaysStatusUp = 1,
    AlwaysInBattle = 2,
    BattleStart = 11,
    WaveStart = 12,
    BeforeCommandSkill = 21,
    AfterCommandSkill = 22,
    BeforeSkillFeature = 23,
    AfterSkillFeature = 24,
    BeforeSkillFeatureCount = 31,
    AfterSkillFeatureCount = 32,
    BeforeReceivingSkillFeature = 41,
    AfterReceivingSkillFeature = 42,
}

public enum SupportSkillRateCalculateType
{
    Normal = 1,
    AccessorySubSlot = 2,
}

public enum SupportSkillRateType
{
    FireRate = 1,
    Value = 2,
    DisableStatusEffect = 3,
    SkillRate = 4,
}
