using System.Reactive.Linq;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server;
using Solvane.Service.Api;

namespace Server.Tests;

public sealed class AgendaTests : ServerTest
{
    private readonly Chores chores = new();

    [Fact]
    public async Task Errands_run_once_in_the_order_of_their_times_even_across_a_restart()
    {
        await Plan(("weeks", 21.Days()), ("late", 5.Minutes()), ("cancelled", 2.Minutes()), ("soon", 1.Minutes()));
        await Get<World>().TakeTurnAsync(() => Get<Agenda>().Cancel(new Chore("cancelled")));

        await PassAsync(59.Seconds());
        Assert.Empty(chores.Done);

        await RestartAsync();
        await PassAsync(7.Days());
        Assert.Equal(["soon", "late"], chores.Done);

        await RestartAsync();
        await PassAsync(14.Days());
        Assert.Equal(["soon", "late", "weeks"], chores.Done);
    }

    [Fact]
    public async Task An_errand_runs_by_the_clock_with_nobody_calling()
    {
        await Plan(("alone", 3.Seconds()));

        Time.Advance(3.Seconds());

        await chores.First.Task.WaitAsync(Patience);
    }

    [Fact]
    public async Task A_call_comes_after_what_is_due()
    {
        var client = await JoinAsync();
        await Plan(("due", TimeSpan.Zero));

        await client.Service<IUser>().GetUserDataAsync().Reply;

        Assert.Equal(["due"], chores.Done);
    }

    /// <param name="effort">The milliseconds that each errand takes.</param>
    /// <param name="most">That have run when the call is answered. Some do so by the clock meanwhile.</param>
    [Theory]
    [InlineData(10, 20)]
    [InlineData(200, 2)]
    public async Task A_call_waits_for_a_crowd_of_errands_only_if_they_are_late(int effort, int most)
    {
        var client = await JoinAsync();
        chores.Work = () => Time.Correct(TimeSpan.FromMilliseconds(effort));
        await Plan([.. Enumerable.Range(0, 50).Select(static number => ($"{number}", 1.Seconds()))]);
        Time.Now += 1.Seconds();
        await client.Service<IUser>().GetUserDataAsync().Reply;
        Assert.InRange(chores.Done.Count, 1, most);

        Time.Now += 1.Minutes();
        await client.Service<IUser>().GetUserDataAsync().Reply;
        Assert.Equal(50, chores.Done.Count);
    }

    [Fact]
    public async Task An_errand_for_a_time_on_the_wall_finds_that_time_however_late_it_runs()
    {
        var (midnight, found) = (Get<Calendar>().Today.AddDays(1).ToDateTime(default), default(DateTime));
        chores.Work = () => found = Get<Calendar>().Now;
        await Get<World>().TakeTurnAsync(() => Get<Agenda>().NoLaterThan(midnight, new Chore("midnight")));

        await PassAsync(10.Hours());

        Assert.Equal(midnight, found);
    }

    [Fact]
    public async Task An_errand_that_fails_is_dropped_and_holds_up_no_other()
    {
        await Plan(("broken", 1.Seconds()), ("refused", 2.Seconds()), ("sound", 3.Seconds()));

        await PassAsync(1.Hours());
        await PassAsync(1.Hours());

        Assert.Equal(["sound"], chores.Done);
        Assert.Contains("broken", Assert.Single(Game.Incidents.Faults));
        ExpectedFaults = 1;
    }

    [Fact]
    public async Task A_habit_comes_once_after_a_long_pause_and_again_after_it_has_failed()
    {
        await PassAsync(30.Days());
        Assert.Equal(1, chores.Sweeps);

        await RestartAsync();
        await PassAsync(chores.Pause);
        await PassAsync(chores.Pause);
        Assert.Equal(3, chores.Sweeps);
    }

    protected override void AddServices(IServiceCollection services) => services.AddSingleton<IRuns<Chore>>(chores).AddSingleton<IHabit>(chores);

    private Task Plan(params (string Name, TimeSpan Wait)[] errands) =>
        Get<World>().TakeTurnAsync(() => Array.ForEach(errands, errand => Get<Agenda>().In(errand.Wait, new Chore(errand.Name))));

    private sealed record Chore(string Name) : IErrand;

    private sealed class Chores : IRuns<Chore>, IHabit
    {
        public List<string> Done { get; } = [];

        public TaskCompletionSource First { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Action Work { get; set; } = static () => { };

        public int Sweeps { get; private set; }

        public TimeSpan Pause => 2.Days();

        public void Act() => Refusal.Unless(++Sweeps != 2);

        public void Run(Chore errand)
        {
            Work();
            Refusal.Unless(errand.Name != "refused");
            Done.Add(errand.Name != "broken" ? errand.Name : throw new InvalidOperationException());
            First.TrySetResult();
        }
    }
}
