using Microsoft.Extensions.Logging.Abstractions;
using Solvane.Server;

namespace Server.Tests;

public sealed class WorldTests : ServerFolder
{
    [Fact]
    public async Task A_call_that_fails_changes_nothing()
    {
        using var world = Open();

        await Assert.ThrowsAsync<InvalidOperationException>(() => Change(world, 5, () => throw new InvalidOperationException()));

        Assert.Equal(new WorldState().LastUid, world.State.LastUid);
    }

    [Fact]
    public async Task What_can_t_be_saved_has_not_happened()
    {
        using var world = Open();
        await Change(world, 5);
        Folder.CreateSubdirectory("state.json.next");

        await Assert.ThrowsAnyAsync<Exception>(() => Change(world, 6));

        Assert.Equal(5u, world.State.LastUid);
        using var next = Open();
        Assert.Equal(5u, next.State.LastUid);
    }

    [Fact]
    public async Task Calls_take_turns()
    {
        using var world = Open();
        await Task.WhenAll(Enumerable.Range(0, 50).Select(_ => world.TakeTurnAsync(
            async () =>
            {
                var seen = world.State.LastUid;
                await Task.Yield();
                return world.State.LastUid = seen + 1;
            },
            default)));

        Assert.Equal(new WorldState().LastUid + 50, world.State.LastUid);
    }

    private static Task<uint> Change(World world, uint uid, Action? then = null) => world.TakeTurnAsync(
        () =>
        {
            world.State.LastUid = uid;
            then?.Invoke();
            return Task.FromResult(uid);
        },
        default);

    private World Open() => new(new StateFile(Path.Combine(Folder.FullName, "state.json"), Time, NullLogger.Instance));
}
