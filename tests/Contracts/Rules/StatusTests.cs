using Solvane.Share.Enums;
using Solvane.Share.Logics;

namespace Contracts.Tests.Rules;

public class StatusTests
{
    [Theory]
    [InlineData(100, 50, 30, 1019, 230)]
    [InlineData(0, 0, 0, 19, 0)]
    [InlineData(0, 0, 0, 20, 1)]
    [InlineData(0, 0, 0, -39, -1)]
    public void Total_power_counts_twenty_hp_as_one(int attack, int dexterity, int recovery, int maxHp, int expected) =>
        Assert.Equal(expected, Power.Create(attack, dexterity, recovery, maxHp).TotalPower());

    [Fact]
    public void Rates_scale_each_value_of_a_power_on_its_own()
    {
        var scaled = Power.Create(1000, 1000, 1000, 1000).Mul(Power.Create(10000, 15000, 3333, 0));
        Assert.Equal(Power.Create(1000, 1500, 333, 0), scaled, PowerComparer.Inctance);
    }

    [Fact]
    public void Sums_are_equal_to_what_they_add_up_to()
    {
        Assert.True(Array.Empty<IPower>().Sum().IsZero());
        Assert.Equal(Power.Create(4, 6, 8, 10), new[] { Power.Create(1, 2, 3, 4), Power.Create(3, 4, 5, 6) }.Sum(), PowerComparer.Inctance);

        var status = new IStatus[] { new StableStatus(StatusCategory.Attack, 10), new StableStatus(StatusCategory.FireResist, 5) }.Sum();
        Assert.Equal((10, 5), (status.Attack, status.ElementResist!.Fire));
    }

    [Fact]
    public void A_bonus_answers_for_its_own_category_only()
    {
        var fire = new StableStatus(StatusCategory.FireResist, 30);
        Assert.Equal((0, 30, 0), (fire.Attack, fire.ElementResist.Fire, fire.ElementResist.Water));

        var resist = new StableStatus(StatusCategory.StatusEffectResist, 7, 250);
        Assert.Equal(250, resist.StatusEffectResist.Resists![7]);
        Assert.Equal(0, StatusExtensions.TotalPower(resist));
    }

    [Fact]
    public void Zero_is_neutral_and_only_a_status_without_resists_is_zero()
    {
        var status = Status.Create(Power.Create(1, 2, 3, 4));
        Assert.Same(status, Status.Zero.Add(status));
        Assert.Same(status, status.Add(Power.Zero));
        Assert.True(Status.Zero.IsZero());
        Assert.False(Status.Create(Power.Zero).IsZero());
        Assert.Throws<ArgumentNullException>("value", () => Status.Create(Power.Zero, 0, 0, null!, null));
    }

    [Fact]
    public void Elements_add_up_and_cancel_out()
    {
        var fire = ElementValue.Create(5, 0, 0, 0, 0, 0);
        Assert.Same(ElementValue.Zero, fire.Add(ElementValue.Create(-5, 0, 0, 0, 0, 0)));
        Assert.True(new EditableElementValue { Fire = 5 }.IsEqual(fire));

        var light = new StableElementValue(Elements.Light, 30);
        Assert.Equal(
            [(Elements.Fire, 0), (Elements.Thunder, 0), (Elements.Water, 0), (Elements.Light, 30), (Elements.Dark, 0), (Elements.Neutral, 0)],
            light.AsEnumerable());
        Assert.Throws<ArgumentOutOfRangeException>("element", () => light.GetSingleElementValue(Elements.FiveElements));
    }

    [Fact]
    public void A_missing_resist_counts_as_zero()
    {
        var five = Resists((3, 5));
        Assert.True(five.IsEqual(Resists((3, 5), (9, 0))));
        Assert.False(five.IsEqual(Resists((3, 6))));
        Assert.False(five.IsEqual(Resists()));
        Assert.True(Resists((3, 0)).IsZero());

        var sum = five.Add(Resists((3, 1), (4, 2)));
        Assert.Equal(new() { [3] = 6, [4] = 2 }, sum.Resists);
        Assert.Equal(new() { [3] = 5 }, five.Resists);

        static IStatusEffectResist Resists(params (int Category, int Value)[] entries) =>
            new EdditableStatusEffectResist(entries.ToDictionary(entry => entry.Category, entry => entry.Value));
    }
}
