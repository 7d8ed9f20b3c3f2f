namespace Solvane.Quorin.Areas.Gacha.GachaButton;

/// <summary>Whether the player wants to draw, and how often.</summary>
public sealed class GachaConfirmResult
{
    public bool Result { get; set; }

    public int DrawNum { get; set; } = 1;
}
