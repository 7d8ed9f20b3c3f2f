namespace Solvane.Server;

/// <summary>Luck. Services get their <see cref="Random"/> in the constructor and use it within turns.</summary>
internal static class Dice
{
    /// <summary>Luck that is the same for a purpose and a number on every machine.</summary>
    public static Random For(string purpose, long number) =>
        new((int)(purpose.Aggregate((ulong)number, static (seed, unit) => (seed ^ unit) * 0x9E3779B97F4A7C15) >> 33));

    public static bool Chance(this Random random, double probability) => random.NextDouble() < probability;

    public static T Pick<T>(this Random random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>Each as likely as its weight.</summary>
    public static T Pick<T>(this Random random, IReadOnlyList<T> items, Func<T, int> weightOf)
    {
        var rest = random.Next(items.Sum(weightOf));
        return items.First(item => (rest -= weightOf(item)) < 0);
    }

    /// <summary>Different ones, in no order; all if there are no more.</summary>
    public static T[] Some<T>(this Random random, IEnumerable<T> items, int count)
    {
        var all = items.ToArray();
        random.Shuffle(all);
        return all[..Math.Min(count, all.Length)];
    }
}
