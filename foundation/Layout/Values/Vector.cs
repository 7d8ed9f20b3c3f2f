namespace Talmet.Quorin.Components.UI;

/// <summary>A shift or scale in layout space, whose y points down; written as <c>1, 2</c>, or as one number for both.</summary>
public struct Vector(float x, float y) : IEquatable<Vector>, IWritten<Vector>
{
    public static Vector Zero => default;

    public static Vector One => new(1, 1);

    public float X { readonly get; set; } = x;

    public float Y { readonly get; set; } = y;

    public readonly float Length => MathF.Sqrt(LengthSquared);

    public readonly float LengthSquared => (X * X) + (Y * Y);

    public static bool operator ==(Vector left, Vector right) => left.X == right.X && left.Y == right.Y;

    public static bool operator !=(Vector left, Vector right) => left.X != right.X || left.Y != right.Y;

    public static Vector operator -(Vector vector) => new(-vector.X, -vector.Y);

    public static Vector operator +(Vector left, Vector right) => new(left.X + right.X, left.Y + right.Y);

    public static Point operator +(Vector vector, Point point) => new(vector.X + point.X, vector.Y + point.Y);

    public static Vector operator -(Vector left, Vector right) => new(left.X - right.X, left.Y - right.Y);

    public static Vector operator *(Vector vector, float scalar) => new(vector.X * scalar, vector.Y * scalar);

    public static Vector operator *(float scalar, Vector vector) => vector * scalar;

    public static Vector operator /(Vector vector, float scalar) => vector * (1 / scalar);

    /// <summary>The dot product.</summary>
    public static float operator *(Vector left, Vector right) => (left.X * right.X) + (left.Y * right.Y);

    public static explicit operator Size(Vector vector) => new(MathF.Abs(vector.X), MathF.Abs(vector.Y));

    public static explicit operator Point(Vector vector) => new(vector.X, vector.Y);

    public static implicit operator Vector2(Vector vector) => new(vector.X, vector.Y);

    public static explicit operator Vector(Vector2 vector) => new(vector.X, vector.Y);

    public static Vector Add(Vector vector1, Vector vector2) => vector1 + vector2;

    public static Point Add(Vector vector, Point point) => vector + point;

    public static Vector Subtract(Vector vector1, Vector vector2) => vector1 - vector2;

    public static Vector Multiply(Vector vector, float scalar) => vector * scalar;

    public static Vector Multiply(float scalar, Vector vector) => vector * scalar;

    /// <summary>The dot product.</summary>
    public static float Multiply(Vector vector1, Vector vector2) => vector1 * vector2;

    public static Vector Divide(Vector vector, float scalar) => vector / scalar;

    public static float Determinant(Vector vector1, Vector vector2) => (vector1.X * vector2.Y) - (vector1.Y * vector2.X);

    /// <summary>Unlike ==, finds vectors equal whose numbers are undefined on both sides.</summary>
    public static bool Equals(Vector vector1, Vector vector2) => vector1.X.Equals(vector2.X) && vector1.Y.Equals(vector2.Y);

    static Vector IParsable<Vector>.Parse(string text, IFormatProvider? provider)
    {
        var parts = NumberText.ParseAll(text, 1, 2);
        return new(parts[0], parts[^1]);
    }

    /// <summary>Gives the vector the length 1. Dividing by the larger part first keeps the squares from overflowing.</summary>
    public void Normalize()
    {
        this /= MathF.Max(MathF.Abs(X), MathF.Abs(Y));
        this /= Length;
    }

    public void Negate() => this = -this;

    public readonly bool Equals(Vector other) => Equals(this, other);

    public override readonly bool Equals(object? other) => other is Vector vector && Equals(this, vector);

    public override readonly int GetHashCode() => BitConverter.SingleToInt32Bits(X) ^ BitConverter.SingleToInt32Bits(Y);

    public override readonly string ToString() => $"{NumberText.Of(X)},{NumberText.Of(Y)}";
}
