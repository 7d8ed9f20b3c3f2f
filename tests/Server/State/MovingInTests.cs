/*
 * Checks that settling the world is tried again when the first attempt can't be saved, and that
 * this is no fault. FullDisk stands in as an ISeedsWorld that throws on its first call and
 * succeeds on the second. The test waits for the first call and then moves the clock until the
 * server is ready.
 */
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server;

namespace Server.Tests;

public sealed class MovingInTests : ServerFolder
{
    private readonly FullDisk disk = new();

    [Fact]
    public async Task Residents_for_whom_the_disk_has_no_room_move_in_when_there_is_some()
    {
        await using var server = await StartAsync();
        await disk.First.Task.WaitAsync(Patience);
        // Each round passes 30 seconds on the test clock, then up to 10 real milliseconds in which
        // the server can act.
        while (!server.Ready.IsCompleted)
        {
            Time.Advance(30.Seconds());
            await Task.WhenAny(server.Ready, Task.Delay(10));
        }

        await server.Ready;
        Assert.Equal(2, disk.Tries);
        Assert.Empty(server.Incidents.Faults);
        Assert.NotEmpty(await server.Get<World>().TakeTurnAsync(() => server.Get<Store>().All<Guild>().ToArray()));
    }

    protected override void AddServices(IServiceCollection services) => services.AddSingleton<ISeedsWorld>(disk);

    private sealed class FullDisk : ISeedsWorld
    {
        /// <summary>
        /// Continuations run elsewhere, so the waiting test doesn't go on inside Seed.
        /// </summary>
        public TaskCompletionSource First { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public int Tries { get; private set; }

        public void Seed(Random random)
        {
            First.TrySetResult();
            if (++Tries == 1)
            {
                throw new NotSavedException("", new IOException());
            }
        }
    }
}
