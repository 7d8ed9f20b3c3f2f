namespace Engine;

/// <summary>The colour of the graphic on the same object.</summary>
public sealed class GraphicColorTween : ColorTween<GraphicColorTween>
{
    protected override Color Color
    {
        get => Graphic.Color;
        set => Graphic.Color = value;
    }

    private Graphic Graphic => field.Alive() ?? (field = GetComponent<Graphic>()!);
}

/// <summary>The alpha of the graphic on the same object.</summary>
public sealed class GraphicAlphaTween : FloatTween<GraphicAlphaTween>
{
    public override float value
    {
        get => Graphic.Color.A;
        set => Graphic.Color = Graphic.Color.WithAlpha(value);
    }

    private Graphic Graphic => field.Alive() ?? (field = GetComponent<Graphic>()!);
}
