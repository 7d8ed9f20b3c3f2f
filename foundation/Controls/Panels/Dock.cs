namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>The side on which an element is docked.</summary>
public enum Dock
{
    Top,
    Bottom,
    Left,
    Right,
}
