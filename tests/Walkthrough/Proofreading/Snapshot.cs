namespace Walkthrough;

/// <summary>What a player sees: the pixels of the screen, the lowest row first.</summary>
internal sealed record Snapshot(Color32[] Pixels, int Width, int Height)
{
    public IEnumerable<Color> ColorsIn(Rect place)
    {
        for (var y = (int)place.Min.Y; y < (int)place.Max.Y; y++)
        {
            for (var x = (int)place.Min.X; x < (int)place.Max.X; x++)
            {
                yield return Pixels[(y * Width) + x];
            }
        }
    }
}
