namespace Solvane.Server;

/// <summary>Something that residents do again and again, each time in a turn of its own. What a pause has missed isn't made up for.</summary>
internal interface IHabit : IHook
{
    /// <summary>Is asked anew after each time.</summary>
    TimeSpan Pause { get; }

    void Act();
}

/// <summary>Makes what residents have together, such as guilds: once in a world, in a turn of its own, when all of them are there.</summary>
internal interface ISeedsWorld : IHook
{
    /// <param name="random">The same on every machine.</param>
    void Seed(Random random);
}
