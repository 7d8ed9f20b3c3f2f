namespace Solvane.Share.Logics;

public static class StatusEffectResist
{
    /// <summary>Shared by all; never add to it.</summary>
    public static readonly IStatusEffectResist Zero = new EdditableStatusEffectResist();
}

/// <summary>Resists against status effects that add up others in place.</summary>
public sealed class EdditableStatusEffectResist : IStatusEffectResist
{
    public EdditableStatusEffectResist()
        : this([])
    {
    }

    public EdditableStatusEffectResist(IStatusEffectResist statusEffectResist)
        : this(statusEffectResist.Resists!)
    {
    }

    /// <summary>Takes a copy.</summary>
    public EdditableStatusEffectResist(Dictionary<int, int> resists)
    {
        Resists = new(resists);
    }

    public Dictionary<int, int> Resists { get; }

    public void AccumulateAdd(IStatusEffectResist addValue) => AccumulateFunc(addValue, static (a, b) => a + b);

    /// <summary>Replaces each value that the other has too by f(own value or 0, other's value).</summary>
    public void AccumulateFunc(IStatusEffectResist statusEffectResit, Func<int, int, int> f)
    {
        foreach (var (category, value) in statusEffectResit.Resists!)
        {
            Resists[category] = f(Resists.GetValueOrDefault(category), value);
        }
    }
}
