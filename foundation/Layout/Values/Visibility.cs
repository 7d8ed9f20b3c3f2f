namespace Talmet.Quorin.Components.UI;

public enum Visibility : byte
{
    Visible,

    /// <summary>Not drawn, but keeps its place.</summary>
    Hidden,

    /// <summary>Not drawn and takes no place.</summary>
    Collapsed,
}
