using System.Diagnostics.CodeAnalysis;

namespace Talmet.Quorin.Components.UI;

/// <summary>Width and height, written as <c>100, 40</c> or <c>Empty</c>. The empty size is smaller than zero.</summary>
public struct Size : IEquatable<Size>, IWritten<Size>
{
    private float width;
    private float height;

    public Size(float width, float height)
    {
        if (width < 0 || height < 0)
        {
            ThrowNegative();
        }

        (this.width, this.height) = (width, height);
    }

    public static Size Empty => new() { width = float.NegativeInfinity, height = float.NegativeInfinity };

    public static Size Zero => default;

    public static Size One => new(1, 1);

    public float Width
    {
        readonly get => width;
        set => width = Checked(value, "Width cannot be negative value.");
    }

    public float Height
    {
        readonly get => height;
        set => height = Checked(value, "Height cannot be negative value.");
    }

    public readonly bool IsEmpty => width < 0;

    public static bool operator ==(Size left, Size right) => left.width == right.width && left.height == right.height;

    public static bool operator !=(Size left, Size right) => left.width != right.width || left.height != right.height;

    public static Size operator +(Size left, Size right) => new(left.width + right.width, left.height + right.height);

    public static Size operator -(Size left, Size right) => new(left.width - right.width, left.height - right.height);

    public static explicit operator Vector2(Size size) => new(size.width, size.height);

    public static explicit operator Size(Vector2 vector) => new(MathF.Abs(vector.X), MathF.Abs(vector.Y));

    /// <summary>Unlike ==, finds sizes equal whose numbers are undefined on both sides.</summary>
    public static bool Equals(Size size1, Size size2) => size1.IsEmpty
        ? size2.IsEmpty
        : size1.width.Equals(size2.width) && size1.height.Equals(size2.height);

    /// <summary>Reads what <see cref="ToString"/> writes.</summary>
    public static Size Parse(string value)
    {
        ArgumentNullException.ThrowIfNull(value);
        if (value.Equals("empty", StringComparison.OrdinalIgnoreCase))
        {
            return Empty;
        }

        var parts = NumberText.ParseAll(value, 2);
        return new(parts[0], parts[1]);
    }

    static Size IParsable<Size>.Parse(string text, IFormatProvider? provider) => Parse(text);

    public readonly bool Equals(Size other) => Equals(this, other);

    public override readonly bool Equals(object? other) => other is Size size && Equals(this, size);

    public override readonly int GetHashCode() => IsEmpty
        ? 0
        : BitConverter.SingleToInt32Bits(width) ^ BitConverter.SingleToInt32Bits(height);

    public override readonly string ToString() => IsEmpty ? "Empty" : $"{NumberText.Of(width)},{NumberText.Of(height)}";

    [DoesNotReturn]
    internal static void ThrowNegative() => throw new ArgumentException("Width and Height cannot be negative value.");

    private readonly float Checked(float value, string problem)
    {
        if (IsEmpty)
        {
            throw new InvalidOperationException("Cannot modify empty size.");
        }

        return value < 0 ? throw new InvalidOperationException(problem) : value;
    }
}
