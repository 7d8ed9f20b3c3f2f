/*
 * Checks how steps given to Observable.InTurn run under FrameBudget.Limit: at once while it is
 * null, spread over frames when it is zero. Step makes actions that write their name and frame
 * number into a shared list, which the tests compare. The limit is static, so Dispose sets it back
 * to null.
 */
namespace Engine.Tests;

public sealed class FrameBudgetTests : IDisposable
{
    private readonly List<(string Step, int Frame)> done = [];

    public void Dispose() => FrameBudget.Limit = null;

    [Fact]
    public void Without_a_limit_all_steps_are_taken_at_once()
    {
        var heard = Observable.InTurn(Step("a"), Step("b")).Record();

        Assert.Equal("() end", heard.ToString());
        Assert.Equal(["a", "b"], done.Select(static entry => entry.Step));
    }

    [Fact]
    public void Work_goes_on_in_its_order_even_if_no_frame_ever_has_time()
    {
        FrameBudget.Limit = TimeSpan.Zero;
        Observable.InTurn(Step("a"), Step("c")).Subscribe();
        // Queued behind "a" but ahead of "c", as a stream's next step goes to the back of the
        // line.
        Observable.InTurn(Step("b")).Subscribe();
        Assert.Empty(done);

        Player.Play(1);

        Assert.Equal(["a", "b", "c"], done.Select(static entry => entry.Step));
        // Even a zero budget lets one step run in each frame.
        Assert.Distinct(done.Select(static entry => entry.Frame));
    }

    [Fact]
    public void A_step_that_waits_is_dropped_with_its_subscription_and_one_that_fails_ends_only_its_own_stream()
    {
        FrameBudget.Limit = TimeSpan.Zero;
        Observable.InTurn(Step("dropped")).Subscribe().Dispose();
        var failed = Observable.InTurn(static () => throw new FormatException(), Step("skipped")).Record();
        Observable.InTurn(Step("kept")).Subscribe();

        Player.Play(1);

        Assert.Equal("FormatException", failed.ToString());
        Assert.Equal(["kept"], done.Select(static entry => entry.Step));
    }

    [Fact]
    public void A_routine_goes_on_in_the_frame_that_brings_its_answer()
    {
        // The scheduler holds the answer back until the next step, so the routine is still waiting
        // after Start.
        var answer = Observable.ReturnUnit().ObserveOn(MainThread.EarlyScheduler).ToWait();
        var routine = Routine.Start(answer);
        Assert.False(routine.IsOver);

        Loop.Step(0.01f);

        Assert.True(routine.IsOver);
    }

    private Action Step(string name) => () => done.Add((name, Time.FrameCount));
}
