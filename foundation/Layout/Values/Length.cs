namespace Talmet.Quorin.Components.UI;

/// <summary>
/// A distance: so many pixels, a share of the screen, or automatic.
/// Written as <c>480</c>; <c>50%</c> or <c>0.5*</c> for half of the screen's width, or height where heights are meant;
/// <c>Auto</c>; or <c>Infinity</c>.
/// </summary>
public readonly struct Length : IEquatable<Length>, IWritten<Length>
{
    public Length(float value, bool isRelative)
    {
        if (isRelative && float.IsNaN(value))
        {
            throw new ArgumentException("value を float.NaN にする場合、isRelative は false である必要があります。");
        }

        (Value, IsRelative) = (value, isRelative);
    }

    public static Length Auto => FromAbsolute(float.NaN);

    public static Length RelativeZero => FromInfrastructure(0, true);

    public static Length AbsoluteZero => default;

    public static Length PositiveInfinity => FromAbsolute(float.PositiveInfinity);

    /// <summary>Pixels, or the share of the screen if the length is relative; not a number if it is automatic.</summary>
    public float Value { get; private init; }

    public bool IsRelative { get; private init; }

    public bool IsAuto => float.IsNaN(Value);

    /// <summary>The bare number, whatever it counts.</summary>
    public static implicit operator float(Length length) => length.Value;

    public static bool operator ==(Length left, Length right) => left.Equals(right);

    public static bool operator !=(Length left, Length right) => !left.Equals(right);

    /// <summary>Builds a length without any check.</summary>
    public static Length FromInfrastructure(float value, bool isRelative) => new() { Value = value, IsRelative = isRelative };

    public static Length FromAbsolute(float value) => FromInfrastructure(value, false);

    /// <summary>The relative length that gives this width on the present screen.</summary>
    public static Length FromWidth(float width) => FromInfrastructure(width / UIScreen.Width, true);

    /// <summary>The relative length that gives this height on the present screen.</summary>
    public static Length FromHeight(float height) => FromInfrastructure(height / UIScreen.Height, true);

    /// <summary>Reads what <see cref="ToString"/> writes.</summary>
    public static Length Parse(string length)
    {
        ArgumentNullException.ThrowIfNull(length);
        if (length.Equals("auto", StringComparison.OrdinalIgnoreCase))
        {
            return Auto;
        }

        var number = length.Trim();
        return number.EndsWith('*')
            ? FromInfrastructure(NumberText.Parse(number[..^1]), true)
            : FromAbsolute(NumberText.Parse(number));
    }

    static Length IParsable<Length>.Parse(string text, IFormatProvider? provider)
    {
        var number = text.Trim();
        return number.EndsWith('%') ? FromInfrastructure(NumberText.Parse(number[..^1]) / 100, true) : Parse(number);
    }

    public float ToAbsoluteWidth() => Resolve(UIScreen.Width);

    public float ToAbsoluteHeight() => Resolve(UIScreen.Height);

    public float ToRelativeWidth() => IsRelative ? Value : Value / UIScreen.Width;

    public float ToRelativeHeight() => IsRelative ? Value : Value / UIScreen.Height;

    public bool Equals(Length other) =>
        (Value.Equals(other.Value) && IsRelative == other.IsRelative) || (IsAuto && other.IsAuto);

    public override bool Equals(object? other) => other is Length length && Equals(length);

    public override int GetHashCode() => unchecked(BitConverter.SingleToInt32Bits(Value) * 397) ^ (IsRelative ? 1 : 0);

    /// <summary>The length in pixels where a relative one is a share of the basis.</summary>
    internal float Resolve(float basis) => IsRelative ? Value * basis : Value;

    public override string ToString() => IsAuto ? "Auto" : IsRelative ? NumberText.Of(Value) + "*" : NumberText.Of(Value);
}
