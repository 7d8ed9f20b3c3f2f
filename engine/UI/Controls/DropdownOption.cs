namespace Engine;

/// <summary>One choice of a dropdown.</summary>
public sealed class DropdownOption
{
    [Stored]
    public string Text { get; set; } = "";

    [Stored]
    public Sprite? Image { get; set; }
}
