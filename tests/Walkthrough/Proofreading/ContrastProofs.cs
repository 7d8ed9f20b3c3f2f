namespace Walkthrough;

/// <summary>Measures how well texts stand out from what lies behind and around their letters, outlines included.</summary>
internal static class ContrastProofs
{
    /// <summary>Letters with less are read with an effort.</summary>
    public const float Least = 2;

    /// <summary>A letter whose own colour is farther from all that is drawn in its place lies below something else.</summary>
    private const float Hidden = 0.35f;

    /// <summary>Which part of the pixels' greatest distance from the letter's colour makes one part of the ground.</summary>
    private const float Ground = 0.8f;

    /// <summary>The contrast of the middle one of all letters when they are sorted by it; none if nothing of the text is seen.</summary>
    /// <param name="text">What is read.</param>
    /// <param name="window">Letters that reach beyond it are left out.</param>
    /// <param name="seen">The screen that shows it.</param>
    public static float? Read(Text text, Rect window, Snapshot seen)
    {
        var corners = text.Layout.Mesh.Vertices;
        var tint = text.CanvasRenderer!.Color;
        var found = new List<float>();
        for (var i = 0; i + 3 < corners.Length; i += 4)
        {
            var place = Places.Of(text.SceneObject, Rect.FromMinMax(corners[i + 3].Position.AsVector2(), corners[i + 1].Position.AsVector2()));
            if (window.Contains(place.Min) && window.Contains(place.Max) && ContrastIn(seen, place, corners[i].Color * tint) is { } contrast)
            {
                found.Add(contrast);
            }
        }

        found.Sort();
        return found.Count == 0 ? null : found[found.Count / 2];
    }

    /// <summary>Compares what looks most like the letter with what looks least like it.</summary>
    private static float? ContrastIn(Snapshot seen, Rect place, Color letter)
    {
        var (ink, nearest, farthest) = (letter, float.MaxValue, 0f);
        foreach (var color in seen.ColorsIn(place))
        {
            var distance = DistanceOf(color, letter);
            (ink, nearest) = distance < nearest ? (color, distance) : (ink, nearest);
            farthest = Math.Max(farthest, distance);
        }

        if (nearest > Hidden)
        {
            return null;
        }

        var (sum, count) = (Vector3.Zero, 0);
        foreach (var color in seen.ColorsIn(place))
        {
            if (DistanceOf(color, letter) >= farthest * Ground)
            {
                sum += new Vector3(color.R, color.G, color.B);
                count++;
            }
        }

        return Contrast(ink, new(sum.X / count, sum.Y / count, sum.Z / count));
    }

    private static float DistanceOf(Color one, Color other) => Vector3.Distance(new(one.R, one.G, one.B), new(other.R, other.G, other.B));

    /// <summary>From 1, the same to the eye, to 21, black and white.</summary>
    private static float Contrast(Color one, Color other)
    {
        const float glare = 0.05f;
        var (a, b) = (LightOf(one) + glare, LightOf(other) + glare);
        return Math.Max(a, b) / Math.Min(a, b);
    }

    private static float LightOf(Color color) => (0.2126f * Linear(color.R)) + (0.7152f * Linear(color.G)) + (0.0722f * Linear(color.B));

    private static float Linear(float value) => value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
}
