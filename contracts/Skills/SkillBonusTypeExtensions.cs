/*
 * Turns a SkillBonusType and its values into display text, and maps the status bonuses to the
 * status values they change. GetValueString handles the skill rate bonuses itself and sends the
 * remaining types through ToPassiveStatusCategories, whose array length decides the format. That
 * array is also the base of the two other status queries, so a new status bonus needs an entry
 * there.
 */
using System.Globalization;
using Solvane.Share.Logics;

namespace Solvane.Share.Enums;

/// <summary>What a bonus of a command skill says, and which status values it raises or trades.</summary>
public static class SkillBonusTypeExtensions
{
    /// <summary>
    /// Arms are tried in order. The IsDefined guard drops unused numbers such as 107 to the last
    /// arm, where they throw. There the None case must stand before the single-item case, which
    /// would otherwise match it and print a value. Trades print both values with their own sign, so
    /// 100 and -50 give "+100,-50".
    /// </summary>
    public static string GetValueString(this SkillBonusType bonusType, int value1, int value2, int value3) => bonusType switch
    {
        >= SkillBonusType.Power and <= SkillBonusType.SuccessRate when Enum.IsDefined(bonusType) => Text($"+{value1 / 100.0}%"),
        SkillBonusType.AttackCount => Text($"+{value1}～{value2}回"),
        SkillBonusType.MpCostReduction or SkillBonusType.TpCostReduction => Text($"-{value1}"),
        SkillBonusType.CtReduction or SkillBonusType.InitialCtReduction or SkillBonusType.WaitTimeReduction => Text($"-{value1}秒"),
        SkillBonusType.GrantedEffectLevelUp => Text($"+{value1}"),
        SkillBonusType.GrantedEffectCountUp => Text($"+{value1}回"),
        SkillBonusType.GrantedEffectDurationUp => Text($"+{value1 / 1000.0:0.##}秒"),
        SkillBonusType.EffectAdded => "",
        _ => bonusType.ToPassiveStatusCategories() switch
        {
            [StatusCategory.None] => throw new ArgumentOutOfRangeException(nameof(bonusType), bonusType, null),
            [_] => Text($"+{value1}"),
            _ => $"{Signed(value1)},{Signed(value2)}",
        },
    };

    /// <summary>The raised status value where the bonus lowers none.</summary>
    public static StatusCategory ToPassiveStatusCategory(this SkillBonusType type) =>
        type.ToPassiveStatusCategories() is [var only] ? only : StatusCategory.None;

    /// <summary>The raised status value, then the lowered one if any.</summary>
    public static StatusCategory[] ToPassiveStatusCategories(this SkillBonusType type) => type switch
    {
        SkillBonusType.AttackUp => [StatusCategory.Attack],
        SkillBonusType.DexterityUp => [StatusCategory.Dexterity],
        SkillBonusType.RecoveryUp => [StatusCategory.Recovery],
        SkillBonusType.HpUp => [StatusCategory.Hp],
        SkillBonusType.AttackUpDexterityDown => [StatusCategory.Attack, StatusCategory.Dexterity],
        SkillBonusType.AttackUpRecoveryDown => [StatusCategory.Attack, StatusCategory.Recovery],
        SkillBonusType.AttackUpHpDown => [StatusCategory.Attack, StatusCategory.Hp],
        SkillBonusType.DexterityUpAttackDown => [StatusCategory.Dexterity, StatusCategory.Attack],
        SkillBonusType.DexterityUpRecoveryDown => [StatusCategory.Dexterity, StatusCategory.Recovery],
        SkillBonusType.DexterityUpHpDown => [StatusCategory.Dexterity, StatusCategory.Hp],
        SkillBonusType.RecoveryUpAttackDown => [StatusCategory.Recovery, StatusCategory.Attack],
        SkillBonusType.RecoveryUpDexterityDown => [StatusCategory.Recovery, StatusCategory.Dexterity],
        SkillBonusType.RecoveryUpHpDown => [StatusCategory.Recovery, StatusCategory.Hp],
        SkillBonusType.HpUpAttackDown => [StatusCategory.Hp, StatusCategory.Attack],
        SkillBonusType.HpUpDexterityDown => [StatusCategory.Hp, StatusCategory.Dexterity],
        SkillBonusType.HpUpRecoveryDown => [StatusCategory.Hp, StatusCategory.Recovery],
        _ => [StatusCategory.None],
    };

    /// <summary>
    /// True for single raises and for trades alike. ToPassiveStatusCategory returns None for a
    /// trade, so comparing its result with None is no substitute for this check.
    /// </summary>
    public static bool IsPassiveStatusCategory(this SkillBonusType type) => type.ToPassiveStatusCategories() is not [StatusCategory.None];

    /// <summary>
    /// Zero counts as positive and becomes "+0"; a negative number brings its own minus.
    /// </summary>
    private static string Signed(int value) => Text($"{(value >= 0 ? "+" : "")}{value}");

    /// <summary>
    /// Taking a FormattableString delays formatting until the culture is fixed, so 2.5 keeps its
    /// decimal point on a machine whose locale uses a comma.
    /// </summary>
    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
