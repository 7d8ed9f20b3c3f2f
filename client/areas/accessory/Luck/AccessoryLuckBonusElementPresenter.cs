using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>One step of an accessory's luck, and what it adds.</summary>
public sealed class AccessoryLuckBonusElementPresenter : ScriptComponent
{
    private const float PaleAlpha = 0.45f;

    [Stored]
    public TextElement Luck { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    /// <summary>Marks steps beyond ordinary mixing.</summary>
    [Stored]
    public UIElement Limitbreak { get; set; } = null!;

    /// <summary>Pale until the luck has come so far.</summary>
    [Stored]
    public CanvasGroup Clover { get; set; } = null!;

    public void Initialize(int luck, string desc, bool isActive, bool isLimitBreak)
    {
        Luck.Text = isLimitBreak ? $"{luck}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight) : $"{luck}";
        Desc.Text = desc;
        Limitbreak.ShowInPlace(isLimitBreak);
        Clover.Alpha = isActive ? 1 : PaleAlpha;
    }
}
