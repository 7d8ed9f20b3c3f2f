namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>How content is scaled into the space it gets. 0 leaves it at its own size.</summary>
public enum Stretch
{
    /// <summary>Fills the space, whatever becomes of the proportions.</summary>
    Fill = 1,

    /// <summary>As large as fits, in proportion.</summary>
    Uniform = 2,

    /// <summary>As small as covers the space, in proportion.</summary>
    UniformToFill = 3,
}

/// <summary>Whether content may be scaled up, down or both ways.</summary>
public enum StretchDirection
{
    UpOnly,
    DownOnly,
    Both,
}
