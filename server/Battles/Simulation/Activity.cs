using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;

namespace Solvane.Server.Battles;

/// <summary>The numbers and banners that appear over a member.</summary>
internal static class Activity
{
    public static MemberActivityResponse Hit(Member member, params BattleActivityResponse[] activities) =>
        new() { MemberId = member.Id, IsHit = true, Activities = activities };

    public static MemberActivityResponse Miss(Member member) => new() { MemberId = member.Id, Activities = [Of(BattleActivityType.Miss)] };

    /// <summary>Nothing happened, and nothing says so.</summary>
    public static MemberActivityResponse Nothing(Member member) => new() { MemberId = member.Id, Activities = [] };

    public static BattleActivityResponse Of(BattleActivityType type, int value = 0, string? text = null) => new() { Type = type, Value1 = value, Param = text! };

    public static BattleActivityResponse Damage(Member target, int amount, NumberPresentationType look = NumberPresentationType.DamageNormal) => Number(
        BattleActivityType.DamageHp,
        amount,
        look,
        target is BattlePlayer ? BattleNumbers.DamageTaken : look == NumberPresentationType.DamageStrong ? BattleNumbers.WeaknessDamage : BattleNumbers.Damage);

    public static BattleActivityResponse HpHeal(int amount, Member healer)
    {
        var activity = Number(BattleActivityType.HealHp, amount, NumberPresentationType.Heal, BattleNumbers.HpHeal);
        activity.Value2 = healer.Id;
        return activity;
    }

    public static BattleActivityResponse MpDamage(int amount) => Number(BattleActivityType.DamageMp, amount, NumberPresentationType.DamageNormal, BattleNumbers.MpDamage);

    public static BattleActivityResponse MpHeal(int amount) => Number(BattleActivityType.HealMp, amount, NumberPresentationType.Heal, BattleNumbers.MpHeal);

    public static BattleActivityResponse TpHeal(int amount) => Number(BattleActivityType.HealTp, amount, NumberPresentationType.HealTp, BattleNumbers.TpHeal);

    private static BattleActivityResponse Number(BattleActivityType type, int amount, NumberPresentationType look, int digits) =>
        new() { Type = type, Value1 = amount, NumberPresentationType = look, NumberAssetId = digits, ActionCount = 1 };
}
