/*
 * Fills one row with a luck value and what it brings, and dims the row if its step isn't active.
 */
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>One step of an accessory's luck, and what it adds.</summary>
public sealed class AccessoryLuckBonusElementPresenter : ScriptComponent
{
    private static readonly Color gray = new(0.7f, 0.7f, 0.7f);
    private static readonly Color grayDark = new(0.3f, 0.3f, 0.3f);

    [Stored]
    public TextElement Luck { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    /// <summary>Marks steps beyond ordinary mixing.</summary>
    [Stored]
    public UIElement Limitbreak { get; set; } = null!;

    [Stored]
    public Graphic[] Backgrounds { get; set; } = [];

    [Stored]
    public ImageElement Icon { get; set; } = null!;

    public void Initialize(int luck, string desc, bool isActive, bool isLimitBreak)
    {
        // The colour of the number depends on limit break alone; a step that isn't active yet
        // keeps it.
        Luck.Text = isLimitBreak ? $"{luck}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight) : $"{luck}";
        Desc.Text = desc;
        Limitbreak.ShowInPlace(isLimitBreak);
        // Dimming goes one way: nothing here sets the colours back for an active step. A row that
        // was dimmed before would stay so, which is why an active step needs a row with its
        // colours untouched.
        if (!isActive)
        {
            Array.ForEach(Backgrounds, static background => background.Color = gray);
            Icon.Source!.Color = Desc.Source!.Color = grayDark;
        }
    }
}
