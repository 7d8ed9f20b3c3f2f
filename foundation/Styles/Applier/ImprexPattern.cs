namespace Talmet.Quorin.Components.Imprex;

/// <summary>Which of the looks that its sources offer an applier shows. Buttons are grey in the secondary one, tabs are closed.</summary>
public enum ImprexPattern
{
    Primary = 0,
    Secondary = 1,
    Tertiary = 2,
}
