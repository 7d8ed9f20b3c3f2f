/*
 * Checks two sums behind the quest result: how single fine plays become rows of a list, and how
 * points added to a friend meter are counted when it fills. The plays are made up in the test,
 * while the length of the meter is read from its master cache.
 */
using Client.Tests.Data;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.BattleResult.Scripts;
using Solvane.Quorin.Data.Chat;
using Solvane.Share.Enums;

namespace Client.Tests.Quests;

public sealed class QuestResultTests : LoadedGame
{
    [Fact]
    public void Fine_plays_are_summed_by_grade_and_named_once()
    {
        // The grades come from the enum, so the test needs at least two above Bad, not particular
        // ones.
        var grades = Enum.GetValues<GoisuGrade>().Where(static grade => grade > GoisuGrade.Bad).Order().ToArray();
        var (lower, higher) = (grades[0], grades[^1]);

        var list = QuestResultGoisu.GetListByResponse(
        [
            new() { Id = GoisuId.NiceHeal, Grade = lower, Point = 10 },
            new() { Id = GoisuId.NiceHeal, Grade = higher, Point = 50 },
            new() { Id = GoisuId.NiceHeal, Grade = lower, Point = 12 },
            new() { Id = GoisuId.NiceRevive, Grade = GoisuGrade.Bad, Point = 1 },
        ]);

        // The two lower plays join to 10 + 12 = 22 points with count 2, the higher grade comes
        // first although it was sent second, and the Bad play gives no row. Only the first row of
        // NiceHeal shows the name.
        Assert.Equal([(higher, 1, 50L, true), (lower, 2, 22L, false)], list.Select(static play => (play.Grade, play.Count, play.Point, play.IsVisibleName)));
    }

    [Fact]
    public void A_meter_that_fills_counts_the_points_on_both_sides_of_its_end()
    {
        var need = FriendMeterCompletionMasterCache.ByMaxCount(0).NeedPointsForCompletion;

        // Starting 2 short of the end and stopping 3 into the next round adds 2 + 3 = 5 points.
        var meter = new FriendMeterGauge(need - 2, 3, countFrom: 0, countTo: 1);

        Assert.Equal(5, meter.AddedPoints);
        Assert.Equal([1], meter.Completions);
    }
}
