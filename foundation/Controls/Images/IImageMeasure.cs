using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>By what a stretched image is also scaled as a whole, so that its borders grow with it.</summary>
public enum ImageScalingMode
{
    None,

    /// <summary>Until the sprite is as wide as the element.</summary>
    Width,

    /// <summary>Until the sprite is as high as the element.</summary>
    Height,

    /// <summary>The smaller of the two.</summary>
    Min,

    /// <summary>As the screen differs from the design, in the direction in which it differs less.</summary>
    ScreenMin,

    /// <summary>Not at all.</summary>
    ScreenPixelRatio,

    /// <summary>As the screen's width differs from the design's.</summary>
    ScreenWidth,

    /// <summary>As the screen's height differs from the design's.</summary>
    ScreenHeight,
}

/// <summary>Receives the image of an element when the element first looks it up.</summary>
public abstract class GraphicInjector : UIComponentBase
{
    public abstract void Inject(Graphic graphic);
}

/// <summary>An element that shows an image and goes by its size.</summary>
public interface IImageMeasure
{
    Stretch Stretch { get; }

    StretchDirection StretchDirection { get; }

    Image? Source { get; }

    /// <summary>The size at which the image shows its sprite pixel by pixel.</summary>
    Size ImageSize { get; }

    ImageScalingMode ScalingMode { get; }
}

/// <summary>What image elements and image panels do alike.</summary>
internal static class ImageMeasures
{
    public static T? FindSource<T>(UIElement element, GraphicInjector? injector)
        where T : Graphic
    {
        var found = element.GetComponent<T>();
        if (found is not null)
        {
            injector.Alive()?.Inject(found);
        }

        return found;
    }

    public static Size SizeOf(Image image, Size fallback) =>
        image.OverrideSprite is null ? fallback : new(image.PreferredWidth, image.PreferredHeight);

    /// <summary>An element's own scale with what the scaling mode adds.</summary>
    public static Vector Combine(Vector scale, IImageMeasure element, Size renderSize)
    {
        var mode = GetScaleModeScale(element, renderSize);
        return new(scale.X * mode.X, scale.Y * mode.Y);
    }

    private static Vector GetScaleModeScale(IImageMeasure element, Size renderSize)
    {
        if (element.ScalingMode == ImageScalingMode.None || element.Stretch != Stretch.Fill || element.Source?.OverrideSprite is not { } sprite
            || sprite.Size.X.IsZero() || sprite.Size.Y.IsZero() || renderSize.Width.IsZero() || renderSize.Height.IsZero())
        {
            return Vector.One;
        }

        var (width, height) = (renderSize.Width / sprite.Size.X, renderSize.Height / sprite.Size.Y);
        var (screenWidth, screenHeight) = (UIScreen.Width / UIScreen.DefaultWidth, UIScreen.Height / UIScreen.DefaultHeight);
        var scale = element.ScalingMode switch
        {
            ImageScalingMode.Width => width,
            ImageScalingMode.Height => height,
            ImageScalingMode.Min => Math.Min(width, height),
            ImageScalingMode.ScreenMin => Math.Min(screenWidth, screenHeight),
            ImageScalingMode.ScreenWidth => screenWidth,
            ImageScalingMode.ScreenHeight => screenHeight,
            _ => 1,
        };
        return new(scale, scale);
    }
}
