/*
 * Checks level, gauge and parameter growth against small hand-made master tables. All tests share
 * one CharacterGrowLogics, whose level rows turn total experience into a level and whose bands
 * turn a level into a rate between a lowest and a highest value.
 */
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Character;
using Solvane.Share.Responses.Character;

namespace Contracts.Tests.Rules;

public class GrowthTests
{
    /// <summary>
    /// Level rows give the total experience at which each level starts. The bands share level 11
    /// and leave levels 21 to 29 uncovered, which the tests below rely on.
    /// </summary>
    private readonly CharacterGrowLogics growth = new(
        [Level(1, 0), Level(2, 1000), Level(3, 3000)],
        [Band(1, 11, 0, 10000), Band(11, 20, 5000, 0), Band(30, 30, 1, 2)]);

    /// <summary>
    /// Progress counts within the level: 2000 is halfway from 1000 to 3000, so 50. Any progress
    /// shows at least 1, 99.5 stays 99, and the highest allowed level shows 100.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 1, 0)]
    [InlineData(4, 3, 1, 1)]
    [InlineData(995, 3, 1, 99)]
    [InlineData(1000, 3, 2, 0)]
    [InlineData(2000, 3, 2, 50)]
    [InlineData(3000, 3, 3, 100)]
    [InlineData(3000, 2, 2, 100)]
    public void Experience_gives_the_level_and_the_gauge(long exp, int maxLevel, int level, int percentage)
    {
        Assert.Equal(level, growth.GetLevelByExp(CharacterRank.SR, exp, maxLevel));
        Assert.Equal(percentage, growth.GetExpGaugePercentage(CharacterRank.SR, exp, maxLevel));
    }

    [Fact]
    public void The_way_to_the_next_level_adds_to_the_levels_gained()
    {
        Assert.Equal(0.5f, growth.GetExpRate(CharacterRank.SR, 2000, 3));
        // One level gained plus half of the next makes 1.5. Experience beyond the highest level
        // adds nothing, so 9000 gives 2.
        Assert.Equal(1.5f, growth.GetTotalExpRate(CharacterRank.SR, 2000, 3));
        Assert.Equal(2f, growth.GetTotalExpRate(CharacterRank.SR, 9000, 3));
        // The table has no rows for rank N, and below it no level 4 to measure the way to.
        Assert.Throws<InvalidOperationException>(() => growth.GetLevelByExp(CharacterRank.N, 5, 3));
        Assert.Throws<InvalidOperationException>(() => growth.GetExpRate(CharacterRank.SR, 5000, 9));
    }

    /// <summary>
    /// Level 4 is 3 of 10 steps into the first band, a rate of 3000 in 10000, so 100 + 1000 * 0.3 =
    /// 400. Level 11 takes the first band's 1100, not the second's 600. Level 30 is a band of one
    /// level, where interpolating would divide by zero.
    /// </summary>
    [Theory]
    [InlineData(1, 100)]
    [InlineData(4, 400)]
    [InlineData(6, 600)]
    [InlineData(11, 1100)]
    [InlineData(20, 100)]
    [InlineData(30, 100)]
    public void A_value_grows_along_the_first_band_of_its_level(int level, int expected) =>
        Assert.Equal(expected, growth.Calculator.GetParamBy(7, level, 100, 1100));

    [Fact]
    public void A_level_without_a_band_fails_with_its_numbers()
    {
        var error = Assert.Throws<ArgumentException>(() => growth.GetPowerByLevel(7, 25, Power.Zero, Power.Zero));
        Assert.Equal("Not found range growPatternId=7, level=25", error.Message);
    }

    private static CharacterLevelMasterResponse Level(int level, long exp) => new() { Rank = (int)CharacterRank.SR, Level = level, TotalExp = exp };

    private static GrowPatternMasterResponse Band(int from, int to, int rateFrom, int rateTo) =>
        new() { GrowPatternId = 7, LevelFrom = from, LevelTo = to, RateFrom = rateFrom, RateTo = rateTo };
}
