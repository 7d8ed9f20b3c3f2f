namespace Solvane.Share.Logics.Shop;

/// <summary>What players may spend in a month.</summary>
public static class MonthlyPayLimits
{
    /// <summary>None for those who may spend what they like.</summary>
    public static int? GetMonthlyPayLimit(this AgeRange age) => age switch
    {
        AgeRange.Under16 => 5_000,
        AgeRange.Between16And19 => 20_000,
        _ => null,
    };
}
