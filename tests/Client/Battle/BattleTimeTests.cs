/*
 * Moves a TimeCounter by hand in quarter seconds and checks the limits made from it. A limit
 * follows the counter's time, including its pauses and rate, and publishes whole seconds and its
 * end.
 */
using Solvane.Quorin.Areas.Battle.Scripts;

namespace Client.Tests.Battle;

public sealed class BattleTimeTests
{
    private readonly TimeCounter counter = new();

    [Fact]
    public void A_limit_follows_pauses_and_the_speed_and_tells_each_second_once()
    {
        // The counter already stands at 7, so the limit must count from its own creation.
        counter.Update(7);
        using var limit = counter.CreateTimeout(3);
        List<int> seconds = [];
        var ends = 0;
        limit.OnRemainSecondsChanged().Subscribe(seconds.Add);
        limit.OnTimedOut().Subscribe(_ => ends++);

        Pass(1.25f);
        counter.Pause();
        Pass(10);
        // 1.75 seconds are left, which round up to 2; the ten paused seconds change nothing.
        Assert.Equal([2], seconds);

        counter.Resume();
        counter.ChangeRate(2);
        Pass(0.75f);
        // At double rate 0.75 seconds use up 1.5.
        Assert.Equal((0.25f, 0), (limit.Remain, ends));

        Pass(2);
        Assert.Equal([2, 1, 0], seconds);
        Assert.Equal((0f, 1), (limit.Remain, ends));
    }

    [Theory]
    [InlineData(2500, 2.5f)]
    [InlineData(60_000, 10)]
    [InlineData(-500, 0)]
    public void The_server_corrects_what_is_left_within_the_duration(double milliseconds, float left)
    {
        using var limit = counter.CreateTimeout(10);
        // The limit has already run out here, so a correction of 2500 also has to undo the
        // timeout.
        Pass(11);
        limit.ForceUpdateRemainTimeMilliseconds(milliseconds);

        Assert.Equal((left, left == 0), (limit.Remain, limit.IsTimedOut.Value));
    }

    private void Pass(float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += 0.25f)
        {
            counter.Update(0.25f);
        }
    }
}
