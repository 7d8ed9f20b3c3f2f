using System.Reactive.Threading.Tasks;

namespace Engine.Tests;

public sealed class InFlightTests
{
    /// <summary>Whoever waits for its end would otherwise see their frames fly past.</summary>
    [Fact]
    public void Work_counts_until_its_task_is_over()
    {
        for (var i = 0; i < 10_000; i++)
        {
            var task = InFlight.Run(() => i);
            while (InFlight.Count > 0)
            {
                Thread.SpinWait(1);
            }

            Assert.True(task.IsCompleted);
        }
    }

    /// <summary>Whoever waits for mail before the next frame would otherwise wait for nothing.</summary>
    [Fact]
    public void A_result_that_was_there_before_the_game_asked_is_mail_too()
    {
        Loop.Step(0);
        Assert.False(MainThread.HasMail);
        using var handOver = Task.FromResult(1).ToObservable().ObserveOn(MainThread.EarlyScheduler).Subscribe();
        Assert.True(MainThread.HasMail);
        Loop.Step(0);
        Assert.False(MainThread.HasMail);
    }
}
