using Client.Tests.Shared;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Components.Guild;
using Solvane.Share.Enums;

namespace Client.Tests.Battle;

public sealed class GuildBattleEffectTests : WidgetTest
{
    [Theory]
    [InlineData(1.5f, 1, 5)]
    [InlineData(1.25f, 1, 2)]
    [InlineData(2.3f, 2, 3)]
    [InlineData(9.99f, 9, 9)]
    [InlineData(10, 0, 0)]
    [InlineData(-0.5f, 0, 0)]
    public void A_damage_rate_is_cut_off_after_its_first_decimal(float rate, int one, int tenth)
    {
        var digits = string.Join(", ", Enumerable.Range(0, 10).Select(static digit => $"Guild/BattleWords#red-{digit}"));
        var effect = Add<DamageUpEffect>($"""
            <DamageUpEffect OnePlace="#one" FirstDecimalPlace="#tenth" NumberSprites="{digits}"><SpriteRenderer name="one"/><SpriteRenderer name="tenth"/></DamageUpEffect>
            """);

        effect.SetNumber(rate);

        Assert.Equal((effect.NumberSprites[one], effect.NumberSprites[tenth]), (effect.OnePlace.Sprite, effect.FirstDecimalPlace.Sprite));
    }

    [Theory]
    [InlineData(7, "7")]
    [InlineData(45, "45")]
    [InlineData(1234, "123")]
    public void Healed_TP_is_written_from_the_left_in_three_digits_at_most(int tp, string shown)
    {
        var digits = Add<BattleImageNumber>($"""<BattleImageNumber NumberSprites="{string.Join(", ", Enumerable.Range(0, 10).Select(static digit => $"Guild/BattleWords#tp-{digit}"))}"/>""");
        var effect = Add<ClimaxHealTpEffect>("""
            <ClimaxHealTpEffect First="#a" Second="#b" Third="#c" SituationImage="#d" WinSituationImage="Guild/BattleWords#ahead" LoseSituationImage="Guild/BattleWords#rise">
              <SpriteRenderer name="a"/><SpriteRenderer name="b"/><SpriteRenderer name="c"/><SpriteRenderer name="d"/>
            </ClimaxHealTpEffect>
            """);

        effect.Show(tp, GuildBattleSituationState.Close, digits);

        Assert.Equal(shown, string.Concat(new[] { effect.First, effect.Second, effect.Third }.Select(place => place.Sprite is null ? "" : $"{Array.IndexOf(digits.NumberSprites, place.Sprite)}")));
        Assert.Equal(effect.LoseSituationImage, effect.SituationImage.Sprite);
    }
}
