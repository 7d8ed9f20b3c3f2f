namespace Talmet.Quorin.Components.UI;

/// <summary>
/// A place and a size in layout space, whose y points down; written as <c>x, y, width, height</c> or <c>Empty</c>.
/// </summary>
public struct Rectangle : IEquatable<Rectangle>, IWritten<Rectangle>
{
    private float x;
    private float y;
    private float width;
    private float height;

    public Rectangle(Size size)
        : this(Point.Zero, size)
    {
    }

    public Rectangle(Point location, Size size) =>
        this = size.IsEmpty ? Empty : new(location.X, location.Y, size.Width, size.Height);

    public Rectangle(float x, float y, float width, float height)
    {
        if (width < 0 || height < 0)
        {
            UI.Size.ThrowNegative();
        }

        (this.x, this.y, this.width, this.height) = (x, y, width, height);
    }

    public static Rectangle Empty => new()
    {
        x = float.PositiveInfinity,
        y = float.PositiveInfinity,
        width = float.NegativeInfinity,
        height = float.NegativeInfinity,
    };

    public float X
    {
        readonly get => x;
        set => x = IfModifiable(value);
    }

    public float Y
    {
        readonly get => y;
        set => y = IfModifiable(value);
    }

    public float Width
    {
        readonly get => width;
        set => width = IfModifiable(value) < 0 ? throw new InvalidOperationException("Width cannot be negative value.") : value;
    }

    public float Height
    {
        readonly get => height;
        set => height = IfModifiable(value) < 0 ? throw new InvalidOperationException("Height cannot be negative value.") : value;
    }

    public readonly double Left => x;

    public readonly double Top => y;

    public readonly double Right => IsEmpty ? double.NegativeInfinity : x + width;

    public readonly double Bottom => IsEmpty ? double.NegativeInfinity : y + height;

    public Point Location
    {
        readonly get => new(x, y);
        set => (X, Y) = (value.X, value.Y);
    }

    public Size Size
    {
        readonly get => IsEmpty ? Size.Empty : new(width, height);
        set
        {
            if (value.IsEmpty)
            {
                this = Empty;
            }
            else
            {
                (Width, Height) = (value.Width, value.Height);
            }
        }
    }

    public readonly bool IsEmpty => width < 0;

    public static bool operator ==(Rectangle left, Rectangle right) =>
        left.x == right.x && left.y == right.y && left.width == right.width && left.height == right.height;

    public static bool operator !=(Rectangle left, Rectangle right) => !(left == right);

    /// <summary>Unlike ==, finds rectangles equal whose numbers are undefined on both sides.</summary>
    public static bool Equals(Rectangle rect1, Rectangle rect2) => rect1.IsEmpty
        ? rect2.IsEmpty
        : rect1.x.Equals(rect2.x) && rect1.y.Equals(rect2.y) && rect1.width.Equals(rect2.width) && rect1.height.Equals(rect2.height);

    static Rectangle IParsable<Rectangle>.Parse(string text, IFormatProvider? provider)
    {
        if (text.Equals("empty", StringComparison.OrdinalIgnoreCase))
        {
            return Empty;
        }

        var parts = NumberText.ParseAll(text, 4);
        return new(parts[0], parts[1], parts[2], parts[3]);
    }

    public readonly bool Equals(Rectangle other) => Equals(this, other);

    public override readonly bool Equals(object? other) => other is Rectangle rectangle && Equals(this, rectangle);

    public override readonly int GetHashCode() => IsEmpty
        ? 0
        : BitConverter.SingleToInt32Bits(x) ^ BitConverter.SingleToInt32Bits(y)
            ^ BitConverter.SingleToInt32Bits(width) ^ BitConverter.SingleToInt32Bits(height);

    public override readonly string ToString() => IsEmpty
        ? "Empty"
        : $"{NumberText.Of(x)}, {NumberText.Of(y)}, {NumberText.Of(width)}, {NumberText.Of(height)}";

    private readonly float IfModifiable(float value) =>
        IsEmpty ? throw new InvalidOperationException("Cannot modify empty value.") : value;
}
