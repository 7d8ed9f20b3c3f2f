using System.ComponentModel;
using System.Globalization;

namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>Where something stands on the stage, from -1 at the left edge to 1 at the right. Scripts write it as one number.</summary>
[TypeConverter(typeof(StageObjectPositionConverter))]
public readonly record struct StageObjectPosition(float Horizontal, float Vertical = 0)
{
    public static readonly StageObjectPosition LeftEdge = new(-1);
    public static readonly StageObjectPosition Left = new(-0.5f);
    public static readonly StageObjectPosition Center = new(0);
    public static readonly StageObjectPosition Right = new(0.5f);
    public static readonly StageObjectPosition RightEdge = new(1);

    public bool IsLeft => Horizontal <= Left.Horizontal;

    public bool IsRight => Horizontal >= Right.Horizontal;

    public bool IsCenter => !IsLeft && !IsRight;

    public static StageObjectPosition Create(float horizontal, float vertical) => new(horizontal, vertical);

    public bool BetweenHorizontal(StageObjectPosition a, StageObjectPosition b) => a.Horizontal <= Horizontal && Horizontal <= b.Horizontal;

    public override string ToString() => Horizontal.ToString(CultureInfo.InvariantCulture);
}

public sealed class StageObjectPositionConverter : TypeConverter
{
    public override object? ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value) =>
        value is string text ? new StageObjectPosition(float.Parse(text, CultureInfo.InvariantCulture)) : base.ConvertFrom(context, culture, value);
}
