using SkiaSharp;

namespace Engine;

/// <summary>A typeface by the names of its families, the first that is installed counts. Characters that it lacks come from others.</summary>
public sealed class Font : EngineObject
{
    public Font(int weight, params ReadOnlySpan<string> families)
    {
        Weight = weight;
        Families = [.. families];
        base.Name = Families.Length > 0 ? Families[0] : "";
    }

    static Font() => ContentFolder.AddLoader(static file => FromFile(file.FullPath), ".ttf", ".otf", ".ttc");

    /// <summary>The game's typeface: bold, with the Chinese forms used in Taiwan.</summary>
    public static Font Default { get; } = new(700, "Noto Sans CJK TC", "Microsoft JhengHei", "PingFang TC");

    /// <summary>400 is regular, 700 is bold.</summary>
    public int Weight { get; }

    internal string[] Families { get; }

    /// <summary>Set for a font that comes from a file of its own.</summary>
    internal SKTypeface? Typeface { get; private init; }

    public static Font FromFile(string path)
    {
        var typeface = SKTypeface.FromFile(path) ?? throw new InvalidDataException("This is no font.");
        return new(typeface.FontWeight, typeface.FamilyName) { Typeface = typeface };
    }
}

/// <summary>How letters differ from the font's own.</summary>
[Flags]
public enum FontStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    BoldAndItalic = 3,
}
