namespace Talmet.Quorin.Components.UI;

/// <summary>What would be a mistake on most screens.</summary>
[Flags]
public enum Oddities
{
    None = 0,

    /// <summary>Text is cut off or runs beyond its box, as in a marquee.</summary>
    Overflow = 1,

    /// <summary>Text is smaller than the smallest size, as in the miniature of a screen.</summary>
    Small = 2,

    /// <summary>Text may look like anything, because players wrote it.</summary>
    Wording = 4,

    /// <summary>Buttons lie where no tap reaches them, as on a page that waits beside the screen.</summary>
    Unreachable = 8,

    /// <summary>Letters stand on other letters, as numbers do that fly up from a blow.</summary>
    Crowded = 16,

    /// <summary>A picture is bent out of its proportions, or shows its pixels.</summary>
    Stretched = 32,

    /// <summary>Text hardly stands out from what lies behind it, as that of what can't be chosen yet, or over which light passes.</summary>
    Faint = 64,
}

/// <summary>Says in a scene file that an oddity of this object and those below it is meant.</summary>
public sealed class Deliberate : Component
{
    [Stored]
    public Oddities Oddities { get; set; }
}
