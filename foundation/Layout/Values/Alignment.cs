namespace Talmet.Quorin.Components.UI;

/// <summary>Where an element stands in a slot that is wider than it.</summary>
public enum HorizontalAlignment
{
    Left,
    Right,
    Center,
    Stretch,
}

/// <summary>Where an element stands in a slot that is higher than it.</summary>
public enum VerticalAlignment
{
    Top,
    Bottom,
    Center,
    Stretch,
}
