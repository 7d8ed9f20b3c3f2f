namespace Solvane.Tools.PackedSprite;

/// <summary>Turns places in a picture, in pixels from above, into fractions of a texture, counted from below, and back.</summary>
public static class TextureConversionTools
{
    public static Rect ConvertToTexCoords(Rect rect, int width, int height) => width == 0 || height == 0
        ? rect
        : Rect.FromMinMax(new(rect.X / width, 1 - (rect.Max.Y / height)), new(rect.Max.X / width, 1 - (rect.Y / height)));

    /// <param name="round">To whole pixels.</param>
    public static Rect ConvertToPixels(Rect rect, int width, int height, bool round)
    {
        var min = new Vector2(width * rect.X, height * (1 - rect.Max.Y));
        var max = new Vector2(width * rect.Max.X, height * (1 - rect.Y));
        return round ? Rect.FromMinMax(Vector2.Round(min), Vector2.Round(max)) : Rect.FromMinMax(min, max);
    }
}
