using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// The lengths of four sides, written as <c>left, top, right, bottom</c>, as <c>horizontal, vertical</c>
/// or as one length for all sides.
/// </summary>
public struct Thickness : IEquatable<Thickness>, IWritten<Thickness>
{
    private Length left;
    private Length right;
    private Length top;
    private Length bottom;

    public Thickness(float left, float top, float right, float bottom)
        : this(Length.FromAbsolute(left), Length.FromAbsolute(top), Length.FromAbsolute(right), Length.FromAbsolute(bottom))
    {
    }

    public Thickness(Length left, Length top, Length right, Length bottom)
    {
        // Made for every element in every layout, so the sides are looked at one by one only if something is wrong.
        if (float.IsFinite(left.Value + top.Value + right.Value + bottom.Value))
        {
            (this.left, this.top, this.right, this.bottom) = (left, top, right, bottom);
        }
        else
        {
            (Left, Top, Right, Bottom) = (left, top, right, bottom);
        }
    }

    public static Thickness AbsoluteZero => default;

    public static Thickness RelativeZero => new(Length.RelativeZero, Length.RelativeZero, Length.RelativeZero, Length.RelativeZero);

    public Length Left
    {
        readonly get => left;
        set => Set(ref left, value, nameof(Left));
    }

    public Length Top
    {
        readonly get => top;
        set => Set(ref top, value, nameof(Top));
    }

    public Length Right
    {
        readonly get => right;
        set => Set(ref right, value, nameof(Right));
    }

    public Length Bottom
    {
        readonly get => bottom;
        set => Set(ref bottom, value, nameof(Bottom));
    }

    public readonly bool IsAbsolute => !(left.IsRelative || right.IsRelative || top.IsRelative || bottom.IsRelative);

    public static bool operator ==(Thickness left, Thickness right) => left.Equals(right);

    public static bool operator !=(Thickness left, Thickness right) => !left.Equals(right);

    static Thickness IParsable<Thickness>.Parse(string text, IFormatProvider? provider)
    {
        var sides = Array.ConvertAll(text.Split(','), side => IWritten<Length>.Read(side));
        return sides switch
        {
            [var all] => new(all, all, all, all),
            [var horizontal, var vertical] => new(horizontal, vertical, horizontal, vertical),
            [var left, var top, var right, var bottom] => new(left, top, right, bottom),
            _ => throw new FormatException($"'{text}' should have 1, 2 or 4 lengths."),
        };
    }

    /// <summary>Resolves relative sides against the screen.</summary>
    public readonly Thickness ToAbsolute() => ToAbsolute(UIScreen.Size);

    public readonly Thickness ToAbsolute(Size basis) => IsAbsolute ? this : new(
        left.Resolve(basis.Width),
        top.Resolve(basis.Height),
        right.Resolve(basis.Width),
        bottom.Resolve(basis.Height));

    /// <summary>Turns absolute sides into shares of the screen; one that has relative sides already stays as it is.</summary>
    public readonly Thickness ToRelative() => ToRelative(UIScreen.Size);

    public readonly Thickness ToRelative(Size basis) => !IsAbsolute ? this : new(
        Length.FromInfrastructure(left / basis.Width, true),
        Length.FromInfrastructure(top / basis.Height, true),
        Length.FromInfrastructure(right / basis.Width, true),
        Length.FromInfrastructure(bottom / basis.Height, true));

    public readonly bool Equals(Thickness other) =>
        left == other.left && right == other.right && top == other.top && bottom == other.bottom;

    public override readonly bool Equals(object? other) => other is Thickness thickness && Equals(thickness);

    public override readonly int GetHashCode()
    {
        unchecked
        {
            var hash = left.GetHashCode();
            hash = (hash * 397) ^ right.GetHashCode();
            hash = (hash * 397) ^ top.GetHashCode();
            return (hash * 397) ^ bottom.GetHashCode();
        }
    }

    public override readonly string ToString() => $"{left}, {top}, {right}, {bottom}";

    private static void Set(ref Length side, Length value, string name)
    {
        if (side == value)
        {
            return;
        }

        Util.ThrowIfInfinity(value, name);
        Util.ThrowIfNaN(value, name);
        side = value;
    }
}
