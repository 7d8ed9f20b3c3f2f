namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Keeps the numbers on a battlefield apart for as long as they can be read.</summary>
public sealed class NumberPlaces
{
    private const float ReadableSeconds = 0.7f;

    /// <summary>Farther from its member a number would seem to be another's.</summary>
    private const float Farthest = 2;

    /// <summary>How far a number floats up, and how soon it is about there.</summary>
    private const float Rise = 0.5f;
    private const float RiseSeconds = 0.3f;

    private readonly List<(Rect Place, double Start)> shown = [];

    /// <summary>Gives the way up or down that a new number has to go so that it covers no other: the shortest, or none if there is no room.</summary>
    /// <param name="number">Where it would stand best.</param>
    /// <param name="down">How far it can go down.</param>
    /// <param name="up">How far it can go up.</param>
    public float Take(Rect number, float down, float up, double now)
    {
        shown.RemoveAll(other => other.Start + ReadableSeconds < now);
        var near = shown.Where(other => other.Place.X < number.Max.X && number.X < other.Place.Max.X)
            .Select(other => (Under: other.Place.Y - number.Max.Y, Over: other.Place.Max.Y + RisenSince(other.Start) - number.Y))
            .ToArray();
        var way = near.SelectMany(static other => new[] { other.Under, other.Over }).Prepend(0)
            .Where(way => way >= -MathF.Min(down, Farthest) && way <= MathF.Min(up, Farthest) && !Array.Exists(near, other => way > other.Under && way < other.Over))
            .OrderBy(MathF.Abs)
            .FirstOrDefault();
        shown.Add((number with { Y = number.Y + way }, now));
        return way;

        float RisenSince(double start) => Rise * MathF.Min(1, (float)(now - start) / RiseSeconds);
    }
}
