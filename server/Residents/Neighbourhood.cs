namespace Solvane.Server;

/// <summary>Brings the residents in, in many short turns between which calls come through, and keeps their habits going.</summary>
internal sealed class Neighbourhood(World world, Store store, Agenda agenda, Players players, Residents residents, Hooks hooks) : IRuns<Neighbourhood.KeepHabit>
{
    public async Task SettleAsync(CancellationToken end)
    {
        foreach (var uid in residents.Uids)
        {
            await world.TakeTurnAsync(() => residents.SetUp(players.Get(uid)), end);
        }

        foreach (var area in hooks.Of<ISeedsWorld>())
        {
            await world.TakeTurnAsync(() => Seed(area), end);
        }

        await world.TakeTurnAsync(PlanHabits, end);
        await agenda.CatchUpAsync();
    }

    /// <summary>The habit has a turn of its own, so that it comes again even when it fails.</summary>
    public void Run(KeepHabit errand)
    {
        if (hooks.Of<IHabit>().FirstOrDefault(habit => habit.GetType().Name == errand.Name) is not { } habit)
        {
            return;
        }

        if (errand.IsActing)
        {
            habit.Act();
            return;
        }

        agenda.In(TimeSpan.Zero, errand with { IsActing = true });
        agenda.In(habit.Pause, errand);
    }

    private void Seed(ISeedsWorld area)
    {
        var name = area.GetType().Name;
        if (store.One<Seeds>().Sown.Add(name))
        {
            area.Seed(Dice.For(name, 0));
        }
    }

    private void PlanHabits()
    {
        foreach (var habit in hooks.Of<IHabit>())
        {
            // Planned anew where it lies further ahead than a pause, as it does when the clock was set back.
            agenda.NoLaterThan(habit.Pause, new KeepHabit(habit.GetType().Name));
        }
    }

    internal sealed record KeepHabit(string Name, bool IsActing = false) : IRound;

    private sealed class Seeds
    {
        public HashSet<string> Sown { get; } = [];
    }
}
