namespace Talmet.Quorin.Components.UI.Controls;

public enum ScrollBarVisibility
{
    /// <summary>No scrolling along this axis.</summary>
    Disabled,

    /// <summary>Scrolls, but shows no bar.</summary>
    Hidden,

    Visible,

    /// <summary>Shows the bar while there is something to scroll.</summary>
    Auto,
}
