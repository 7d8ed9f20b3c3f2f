using System.Globalization;

namespace Solvane.Share.Logics;

/// <summary>A multiplier in basis points: 10000 stands for 1.</summary>
public readonly record struct Rate(int BasisPoint) : IComparable<Rate>, IFormattable
{
    public static readonly Rate Zero = new(0);
    public static readonly Rate Base = new(10000);

    public static explicit operator Rate(int basisPoint) => new(basisPoint);

    public static int operator *(int left, Rate right) => right.MultiFor(left);

    public decimal ToRealValue() => BasisPoint / 10000m;

    public double ToPercentage() => BasisPoint / 100.0;

    public int MultiFor(int baseValue) => RateUtil.Multiplication(baseValue, BasisPoint);

    public int CompareTo(Rate other) => BasisPoint.CompareTo(other.BasisPoint);

    public override int GetHashCode() => BasisPoint;

    public override string ToString() => ToString(null, null);

    /// <summary>"r" gives the real value, "p" the percentage, "b" the bare basis points; the provider does not count.</summary>
    public string ToString(string? format, IFormatProvider? formatProvider) => format?.ToLowerInvariant() switch
    {
        "r" => ToRealValue().ToString(CultureInfo.InvariantCulture),
        "p" => ToPercentage().ToString("G15", CultureInfo.InvariantCulture),
        "b" => BasisPoint.ToString(CultureInfo.InvariantCulture),
        _ => string.Create(CultureInfo.InvariantCulture, $"{BasisPoint}[bp]"),
    };
}
