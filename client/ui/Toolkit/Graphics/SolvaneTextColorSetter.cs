namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Colours a text and its outline, and remembers what the theme calls the colours.</summary>
public class SolvaneTextColorSetter : TalmetBehaviour
{
    [Stored]
    public string ColorName { get; private set; } = "";

    [Stored]
    public string OutlineColorName { get; private set; } = "";

    public Text? Text => field.Alive() ?? (field = GetComponent<Text>());

    public RichOutline? Outline => field.Alive() ?? (field = GetComponent<RichOutline>());

    public Color FontColor
    {
        get => Text!.Color;
        private set => Text!.Color = value;
    }

    public Color OutlineColor
    {
        get => Outline!.EffectColor;
        private set => Outline!.EffectColor = value;
    }

    /// <param name="color">None leaves the text as it is.</param>
    public void SetFontColor(string name, Color? color)
    {
        ColorName = name;
        FontColor = color ?? FontColor;
    }

    /// <param name="color">None leaves the outline as it is.</param>
    public void SetOutlineColor(string name, Color? color)
    {
        OutlineColorName = name;
        if (color is { } given)
        {
            OutlineColor = given;
        }
    }
}

/// <summary>Only a name for decorated texts.</summary>
public class SolvaneTextDecorator : TextDecoratorBase;
