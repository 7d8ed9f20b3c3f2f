namespace Solvane.Quorin.Areas.Quest.Presenters;

/// <summary>A line with a name on the left and a value on the right.</summary>
public sealed class NamedValue : ScriptComponent
{
    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement ValueText { get; set; } = null!;
}
