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
}
