namespace Solvane.Share.Logics;

/// <summary>Resists are equal when every category has the same value; a missing one counts as 0.</summary>
public sealed class StatusEffectResistComparer : IEqualityComparer<IStatusEffectResist>
{
    public static readonly StatusEffectResistComparer Instance = new();

    public bool Equals(IStatusEffectResist? x, IStatusEffectResist? y) => ReferenceEquals(x, y)
        || (x is not null && y is not null && Covers(x.Resists!, y.Resists!) && Covers(y.Resists!, x.Resists!));

    public int GetHashCode(IStatusEffectResist obj) => throw new NotSupportedException("Resists are no hash keys.");

    private static bool Covers(Dictionary<int, int> all, Dictionary<int, int> part) =>
        part.All(entry => all.GetValueOrDefault(entry.Key) == entry.Value);
}
