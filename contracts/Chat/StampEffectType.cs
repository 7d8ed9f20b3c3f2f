namespace Solvane.Share.Enums;

/// <summary>When stamps in a message list move.</summary>
[Flags]
public enum StampEffectType
{
    None = 0,
    Show = 1,
    Tapped = 2,
}
