namespace Solvane.Quorin.Features.UI.Buttons;

/// <summary>Finds the parts of a button with a label.</summary>
public class SimpleButton : ScriptComponent
{
    [Stored]
    public Button Button { get; private set; } = null!;

    [Stored]
    public Text Text { get; private set; } = null!;

    public TextElement? TextElement => field.Alive() ?? (field = Text.GetComponent<TextElement>());

    public TermSetter? TermSetter => field.Alive() ?? (field = Text.GetComponent<TermSetter>());
}
