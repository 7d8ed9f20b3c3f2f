/*
 * Keeps the look of a growth scene's start button in step with whether it can be pressed.
 */
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <summary>The button that starts a growth.</summary>
public sealed class GrowButton : ScriptComponent
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    /// <summary>Glows while the button can be pressed.</summary>
    [Stored]
    public UIElement BackgroundImage { get; set; } = null!;

    [Stored]
    public string Caption { get; set; } = null!;

    [Stored]
    public string NotSelectedCaption { get; set; } = null!;

    public bool IsEnable { get; private set; }

    public bool IsNotSelected { get; private set; }

    /// <summary>
    /// The caption for a missing selection needs both a disabled button and isNotSelected. An
    /// enabled button shows Caption whatever isNotSelected says.
    /// </summary>
    public void SetEnable(bool isEnable, bool isNotSelected)
    {
        (IsEnable, IsNotSelected) = (isEnable, isNotSelected);
        Button.SetInteractableWithSwitchPattern(isEnable);
        ButtonText.Text = !isEnable && isNotSelected ? NotSelectedCaption : Caption;
        // The two captions can differ in length, so the text must be measured again.
        ButtonText.InvalidateMeasure();
        BackgroundImage.ShowInPlace(isEnable);
    }
}
