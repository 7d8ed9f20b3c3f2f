namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>How the total power is counted from one value to another. Larger changes take longer.</summary>
internal readonly record struct PowerCount(int From, int To)
{
    /// <summary>The share of the steps in which a rise is through.</summary>
    private const double Pace = 2.5;

    public bool IsRise => To > From;

    public long Difference => Math.Abs((long)To - From);

    public int Steps => Difference switch
    {
        < 10 => 20,
        < 100 => 50,
        _ => 70,
    };

    /// <summary>How often it sounds.</summary>
    public int Ticks => Steps / 10;

    /// <summary>What is shown after so many steps; the end after all.</summary>
    public int At(int step)
    {
        if (step >= Steps)
        {
            return To;
        }

        var reached = From + ((long)Math.Ceiling(((long)To - From) / (Steps / Pace)) * step);
        return (int)(IsRise ? Math.Min(reached, To) : Math.Max(reached, To));
    }
}
