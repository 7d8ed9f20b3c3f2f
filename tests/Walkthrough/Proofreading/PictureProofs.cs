using Engine.Drawing;

namespace Walkthrough;

/// <summary>Finds pictures that the room which they fill bends or blurs.</summary>
internal static class PictureProofs
{
    /// <summary>How much wider or higher than it was drawn a picture may become before an eye notices.</summary>
    private const float MostBent = 1.3f;

    /// <summary>How large a pixel may be before it can be seen. Drawings are drawn anew for each size and have none.</summary>
    private const float LargestPixel = 1.25f;

    /// <summary>What is smaller is no picture but a colour or a shade.</summary>
    private const float SmallestPicture = 16;

    /// <summary>What is wrong, if anything is.</summary>
    public static string? Read(Graphic graphic)
    {
        if (SizeOf(graphic) is not { } drawn || Math.Min(drawn.X, drawn.Y) < SmallestPicture || !Places.Of(graphic.SceneObject).Overlaps(Places.WholeScreen))
        {
            return null;
        }

        var place = graphic.RectTransform.Rect.Size;
        var stretched = graphic is Image { PreserveAspect: true } ? new(Math.Min(place.X / drawn.X, place.Y / drawn.Y)) : place / drawn;
        return Math.Max(stretched.X / stretched.Y, stretched.Y / stretched.X) is > MostBent and < float.PositiveInfinity
            ? $"bends a picture of {drawn.X:0}×{drawn.Y:0} to {place.X:0}×{place.Y:0}"
            : graphic.MainTexture is not PictureSheet && Math.Max(stretched.X, stretched.Y) > LargestPixel
                ? $"shows {drawn.X:0}×{drawn.Y:0} pixels at {place.X:0}×{place.Y:0}"
                : null;
    }

    /// <summary>How large the picture is that fills the graphic; none if it may be bent, is repeated or has borders that keep their shape.</summary>
    private static Vector2? SizeOf(Graphic graphic) => graphic switch
    {
        Image { OverrideSprite: { IsElastic: false } sprite } image => image.Type == ImageType.Tiled || (image.Type == ImageType.Sliced && sprite.Border != default) ? null : sprite.Size,
        RawImage { Texture: { } texture } image => new Vector2(texture.Width, texture.Height) * image.UvRect.Size,
        _ => null,
    };
}
