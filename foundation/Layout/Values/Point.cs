namespace Talmet.Quorin.Components.UI;

/// <summary>A place in layout space, whose y points down; written as <c>10, 20</c>.</summary>
public struct Point(float x, float y) : IEquatable<Point>, IWritten<Point>
{
    public static Point Zero => default;

    public float X { readonly get; set; } = x;

    public float Y { readonly get; set; } = y;

    public static bool operator ==(Point left, Point right) => left.X == right.X && left.Y == right.Y;

    public static bool operator !=(Point left, Point right) => left.X != right.X || left.Y != right.Y;

    public static Point operator +(Point left, Point right) => new(left.X + right.X, left.Y + right.Y);

    public static Point operator -(Point left, Point right) => new(left.X - right.X, left.Y - right.Y);

    public static explicit operator Vector2(Point point) => new(point.X, point.Y);

    public static explicit operator Point(Vector2 vector) => new(vector.X, vector.Y);

    /// <summary>Unlike ==, finds points equal whose numbers are undefined on both sides.</summary>
    public static bool Equals(Point point1, Point point2) => point1.X.Equals(point2.X) && point1.Y.Equals(point2.Y);

    static Point IParsable<Point>.Parse(string text, IFormatProvider? provider)
    {
        var parts = NumberText.ParseAll(text, 2);
        return new(parts[0], parts[1]);
    }

    public readonly bool Equals(Point other) => Equals(this, other);

    public override readonly bool Equals(object? other) => other is Point point && Equals(this, point);

    public override readonly int GetHashCode() => BitConverter.SingleToInt32Bits(X) ^ BitConverter.SingleToInt32Bits(Y);

    public override readonly string ToString() => $"{NumberText.Of(X)},{NumberText.Of(Y)}";
}
