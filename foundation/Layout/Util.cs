using System.Diagnostics;
using System.Runtime.CompilerServices;
using Talmet.Quorin.Components.UI.Controls;

namespace Talmet.Quorin.Components.UI.Internal;

/// <summary>Arithmetic that several controls share.</summary>
internal static class Util
{
    public static void ThrowIfNaN(float value, string propertyName)
    {
        if (float.IsNaN(value))
        {
            throw new ArgumentException($"NaN' is not a valid value for property '{propertyName}'.");
        }
    }

    public static void ThrowIfInfinity(float value, string propertyName)
    {
        if (float.IsInfinity(value))
        {
            throw new ArgumentException($"Infinity' is not a valid value for property '{propertyName}'.");
        }
    }

    /// <summary>The factors by which content is scaled to fill the available space, which may be endless.</summary>
    public static Size ComputeScaleFactor(Size availableSize, Size contentSize, Stretch stretch, StretchDirection stretchDirection)
    {
        var (endlessWidth, endlessHeight) = (float.IsPositiveInfinity(availableSize.Width), float.IsPositiveInfinity(availableSize.Height));
        if (stretch is not (Stretch.Fill or Stretch.Uniform or Stretch.UniformToFill) || (endlessWidth && endlessHeight))
        {
            return Size.One;
        }

        var x = contentSize.Width.IsZero() ? 0 : availableSize.Width / contentSize.Width;
        var y = contentSize.Height.IsZero() ? 0 : availableSize.Height / contentSize.Height;
        (x, y) = (endlessWidth, endlessHeight, stretch) switch
        {
            (true, _, _) => (y, y),
            (_, true, _) => (x, x),
            (_, _, Stretch.Uniform) => (Math.Min(x, y), Math.Min(x, y)),
            (_, _, Stretch.UniformToFill) => (Math.Max(x, y), Math.Max(x, y)),
            _ => (x, y),
        };

        return stretchDirection switch
        {
            StretchDirection.UpOnly => new(Math.Max(x, 1), Math.Max(y, 1)),
            StretchDirection.DownOnly => new(Math.Min(x, 1), Math.Min(y, 1)),
            _ => new(x, y),
        };
    }

    /// <summary>The largest size of the ratio (width to height) inside the given one, unless a side may stay longer.</summary>
    public static Size GetInternalAdjustedSize(Size size, float aspectRatio, bool allowLongerWidth, bool allowLongerHeight)
    {
        if (size.Width.IsZero() || size.Height.IsZero())
        {
            return Size.Zero;
        }

        var ratio = size.Width / size.Height;
        if (ratio > aspectRatio && !allowLongerWidth)
        {
            return new(size.Height * aspectRatio, size.Height);
        }

        return ratio < aspectRatio && !allowLongerHeight ? new(size.Width, size.Width / aspectRatio) : size;
    }

    /// <summary>The smallest size of the ratio (width to height) around the given one.</summary>
    public static Size GetExternalAdjustedSize(Size size, float aspectRatio)
    {
        var ratio = size.Height.IsZero() ? 0 : size.Width / size.Height;
        if (ratio < aspectRatio)
        {
            return new(size.Height * aspectRatio, size.Height);
        }

        return ratio > aspectRatio ? new(size.Width, size.Width / aspectRatio) : size;
    }

    public static bool IsBounded(Vector2 source) => float.IsFinite(source.X) && float.IsFinite(source.Y);

    public static Size Floor(Size size) => new(MathF.Floor(size.Width), MathF.Floor(size.Height));

    public static Size Ceil(Size size) => new(MathF.Ceiling(size.Width), MathF.Ceiling(size.Height));

    /// <summary>To whole numbers, halves to the even neighbour.</summary>
    public static Size Round(Size size) => new(MathF.Round(size.Width), MathF.Round(size.Height));

    /// <summary>Rounds the absolute sides and leaves the relative ones.</summary>
    public static Thickness Round(Thickness margin)
    {
        return new(Rounded(margin.Left), Rounded(margin.Top), Rounded(margin.Right), Rounded(margin.Bottom));

        static Length Rounded(Length side) => side.IsRelative ? side : Length.FromAbsolute(MathF.Round(side));
    }

    /// <summary>Names the code that called the caller of this method; used while looking for a fault.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string? GetCaller(bool ignoreNestedCall = true)
    {
        var frames = new StackTrace(1, true).GetFrames();
        var asker = frames[0].GetMethod()?.Name;
        return frames.Skip(1).FirstOrDefault(frame => !ignoreNestedCall || frame.GetMethod()?.Name != asker)?.ToString();
    }
}
