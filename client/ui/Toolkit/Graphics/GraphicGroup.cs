namespace Solvane.Quorin.Features.UI.EngineUI;

/// <summary>
/// Tints all graphics below its object as one, or draws them grey. As the target graphic of a button it hands the button's
/// colours on to everything inside. It draws nothing itself.
/// </summary>
public class GraphicGroup : Graphic
{
    private readonly List<Graphic> childGraphics = [];
    private Dictionary<Graphic, Material?> childGraphicsMaterials = [];
    private Color? prevColor;
    private Material? grayscale;

    /// <summary>Objects that keep their own colours. What lies below them doesn't.</summary>
    [Stored]
    public List<SceneObject> IgnoreTargets { get; set; } = [];

    /// <summary>Whether the graphics are switched on and off with the group.</summary>
    [Stored]
    public bool PropagateEnabledState { get; set; }

    [Stored]
    private Color ColorTint { get; set; } = Color.White;

    [Stored]
    private bool IsGrayscale { get; set; }

    public void SetColor(Color applyColor, bool isGrayscale)
    {
        IsGrayscale = isGrayscale;
        if (isGrayscale)
        {
            grayscale ??= Resources.Load<Material>("Materials/UI-Default-Gray");
        }

        ColorTint = applyColor;
        CanvasRenderer!.Color = applyColor;
        ApplyCurrentColor();
    }

    /// <summary>Takes in what has come or gone below the group's direct children, which it doesn't notice by itself.</summary>
    /// <param name="applyCurrentColor">New graphics take the colour in any case.</param>
    public void CollectChildGraphic(bool applyCurrentColor = true)
    {
        childGraphics.Clear();
        childGraphics.AddRange(SceneObject.Descendants()
            .Where(item => !IgnoreTargets.Contains(item))
            .Select(static item => item.GetComponent<Graphic>())
            .OfType<Graphic>());
        CollectChildGraphicsMaterials();
        ApplyCurrentColor();
    }

    /// <summary>Notes which materials the graphics get back when they are no longer grey.</summary>
    public void CollectChildGraphicsMaterials()
    {
        var former = childGraphicsMaterials;
        childGraphicsMaterials = childGraphics.Where(static graphic => graphic.IsAlive).ToDictionary(
            static graphic => graphic,
            graphic => IsGray(graphic) ? former.GetValueOrDefault(graphic) : graphic.Material);
    }

    public void ApplyCurrentColor()
    {
        foreach (var graphic in childGraphics)
        {
            if (graphic is { IsAlive: true, CanvasRenderer: { } renderer })
            {
                renderer.Color = ColorTint;
                ApplyMaterial(graphic);
            }
        }
    }

    protected override void FillMesh(VertexHelper helper)
    {
    }

    protected override void OnAwake()
    {
        CollectChildGraphic();
        SetColor(ColorTint, IsGrayscale);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SwitchGraphics(true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SwitchGraphics(false);
        prevColor = null;
    }

    protected override void OnChildrenChanged() => CollectChildGraphic();

    /// <summary>Whoever colours the group, such as a button, does so by its canvas renderer.</summary>
    protected override void OnUpdate()
    {
        ColorTint = CanvasRenderer!.Color;
        if (prevColor != ColorTint)
        {
            ApplyCurrentColor();
        }

        prevColor = ColorTint;
    }

    /// <summary>Masked graphics have their own copies of the grey material.</summary>
    private bool IsGray(Graphic graphic) => grayscale is not null && graphic.Material.Alive()?.Shader == grayscale.Shader;

    private void ApplyMaterial(Graphic graphic)
    {
        // A group that was never grey leaves all materials alone.
        if (grayscale is not null)
        {
            graphic.Material = IsGrayscale ? grayscale : childGraphicsMaterials.GetValueOrDefault(graphic);
        }
    }

    private void SwitchGraphics(bool isOn)
    {
        if (PropagateEnabledState)
        {
            childGraphics.ForEach(graphic => graphic.Alive()?.enabled = isOn);
        }
    }
}
