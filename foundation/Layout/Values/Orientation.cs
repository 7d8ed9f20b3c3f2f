namespace Talmet.Quorin.Components.UI;

public enum Orientation
{
    Horizontal,
    Vertical,
}
