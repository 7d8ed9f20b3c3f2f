using Engine.Drawing;

namespace Tests;

/// <summary>Pictures of one size side by side.</summary>
internal sealed class Strip
{
    private readonly List<Color32[]> pictures = [];
    private int width;
    private int height;

    /// <summary>Whether any picture shows more than one plain colour.</summary>
    public bool ShowsSomething => pictures.Any(pixels => pixels.AsSpan().ContainsAnyExcept(pixels[0]));

    public void Add(Surface surface) => pictures.Add(surface.ReadPixels(out width, out height));

    public void Save(string path)
    {
        var whole = new Color32[width * pictures.Count * height];
        for (var i = 0; i < pictures.Count; i++)
        {
            for (var row = 0; row < height; row++)
            {
                pictures[i].AsSpan(row * width, width).CopyTo(whole.AsSpan((((row * pictures.Count) + i) * width)));
            }
        }

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, Png.Encode(whole, width * pictures.Count, height));
    }
}
