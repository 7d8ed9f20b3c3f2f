namespace Engine;

/// <summary>How a control shows its state.</summary>
public enum Transition
{
    None = 0,

    /// <summary>The target graphic's renderer fades to a colour.</summary>
    ColorTint = 1,

    /// <summary>The target graphic shows another sprite.</summary>
    SpriteSwap = 2,

    /// <summary>The animator on the object gets a trigger.</summary>
    Animation = 3,
}

public enum SelectableState
{
    Normal = 0,
    Highlighted = 1,
    Pressed = 2,
    Disabled = 3,
}

/// <summary>The colours of a control's states, which multiply that of its graphic.</summary>
public readonly record struct ColorBlock()
{
    [Stored]
    public Color NormalColor { get; init; } = Color.White;

    [Stored]
    public Color HighlightedColor { get; init; } = Color.White;

    [Stored]
    public Color PressedColor { get; init; } = new(0.82f, 0.78f, 0.84f);

    [Stored]
    public Color DisabledColor { get; init; } = new(0.7f, 0.66f, 0.73f);

    [Stored]
    public float ColorMultiplier { get; init; } = 1;

    [Stored]
    public float FadeDuration { get; init; } = 0.08f;

    public Color For(SelectableState state)
    {
        var color = state switch
        {
            SelectableState.Highlighted => HighlightedColor,
            SelectableState.Pressed => PressedColor,
            SelectableState.Disabled => DisabledColor,
            _ => NormalColor,
        };
        return new(color.R * ColorMultiplier, color.G * ColorMultiplier, color.B * ColorMultiplier, color.A * ColorMultiplier);
    }
}

/// <summary>The sprites of a control's states; a missing one leaves the graphic's own.</summary>
public readonly record struct SpriteState
{
    [Stored]
    public Sprite? HighlightedSprite { get; init; }

    [Stored]
    public Sprite? PressedSprite { get; init; }

    [Stored]
    public Sprite? DisabledSprite { get; init; }

    public Sprite? For(SelectableState state) => state switch
    {
        SelectableState.Highlighted => HighlightedSprite,
        SelectableState.Pressed => PressedSprite,
        SelectableState.Disabled => DisabledSprite,
        _ => null,
    };
}

/// <summary>The names of the animator's triggers for a control's states.</summary>
public sealed class AnimationTriggers
{
    [Stored]
    public string NormalTrigger { get; set; } = "Normal";

    [Stored]
    public string HighlightedTrigger { get; set; } = "Highlighted";

    [Stored]
    public string PressedTrigger { get; set; } = "Pressed";

    [Stored]
    public string DisabledTrigger { get; set; } = "Disabled";

    public string For(SelectableState state) => state switch
    {
        SelectableState.Highlighted => HighlightedTrigger,
        SelectableState.Pressed => PressedTrigger,
        SelectableState.Disabled => DisabledTrigger,
        _ => NormalTrigger,
    };
}
