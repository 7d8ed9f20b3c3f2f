namespace Engine;

/// <summary>
/// Whatever a canvas draws inside a rectangle. What changes marks it dirty, and it is rebuilt once before the next picture.
/// A graphic with an empty mesh still takes hits.
/// </summary>
[RequiresComponent(typeof(RectTransform))]
[RequiresComponent(typeof(CanvasRenderer))]
public abstract class Graphic : UIComponent
{
    private static readonly VertexHelper Helper = new();
    private Mesh? mesh;
    private Dirt dirt;
    private ColorFade? fade;

    [Flags]
    private enum Dirt : byte
    {
        Vertices = 1,
        Material = 2,
        Queued = 4,
    }

    [Stored]
    public virtual Color Color
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                SetVerticesDirty();
            }
        }
    } = Color.White;

    /// <summary>None draws like <see cref="Engine.Material.Default"/>. Whoever shares the material shares its changes.</summary>
    [Stored]
    public virtual Material? Material
    {
        get;
        set
        {
            field = value;
            SetMaterialDirty();
        }
    }

    /// <summary>Whether the rectangle takes hits of fingers and mouse.</summary>
    [Stored]
    public virtual bool RaycastTarget { get; set; } = true;

    public virtual Material MaterialForRendering => Material.Alive() ?? Material.Default;

    /// <summary>None is white.</summary>
    public virtual Texture? MainTexture => null;

    /// <summary>The nearest canvas above, or none.</summary>
    public Canvas? Canvas => GetComponentInParent<Canvas>();

    public CanvasRenderer? CanvasRenderer => field.Alive() ?? (field = GetComponent<CanvasRenderer>());

    public void SetAllDirty()
    {
        SetLayoutDirty();
        SetDirty(Dirt.Vertices | Dirt.Material);
    }

    public void SetVerticesDirty() => SetDirty(Dirt.Vertices);

    public void SetMaterialDirty() => SetDirty(Dirt.Material);

    /// <summary>Has layout groups around place the graphic anew.</summary>
    public virtual void SetLayoutDirty() => LayoutRebuilds.Mark(RectTransform);

    /// <summary>Gives the rectangle the size of what the graphic shows.</summary>
    public virtual void SetNativeSize()
    {
    }

    /// <summary>Fades the colour of the canvas renderer, which multiplies the graphic's own.</summary>
    public void CrossFadeColor(Color target, float duration, bool ignoreTimeScale, bool useAlpha)
    {
        if (CanvasRenderer is { } renderer)
        {
            (fade ??= new()).Start(renderer, useAlpha ? target : target.WithAlpha(renderer.Alpha), duration, ignoreTimeScale);
        }
    }

    public void CrossFadeAlpha(float alpha, float duration, bool ignoreTimeScale) =>
        CrossFadeColor((CanvasRenderer?.Color ?? Color.White).WithAlpha(alpha), duration, ignoreTimeScale, useAlpha: true);

    /// <summary>Hands over to the canvas renderer what changed since the last time.</summary>
    internal void Rebuild()
    {
        var isMeshDirty = (dirt & Dirt.Vertices) != 0;
        dirt = 0;
        if (!IsActiveAndEnabled || CanvasRenderer is not { } renderer)
        {
            return;
        }

        if (isMeshDirty)
        {
            RebuildMesh(renderer);
        }

        renderer.Material = MaterialForRendering;
        renderer.Texture = MainTexture;
    }

    /// <summary>Called for what is about to be drawn, so that a graphic can notice changes around it.</summary>
    internal virtual void Refresh()
    {
    }

    /// <summary>Fills the mesh of the graphic. Its space is that of the rectangle, whose origin is the pivot.</summary>
    protected virtual void FillMesh(VertexHelper helper) => helper.AddRect(RectTransform.Rect, new(0, 0, 1, 1), Color);

    protected override void OnEnabled()
    {
        SceneObject.MarkTreeChanged();
        SetAllDirty();
    }

    protected override void OnDisabled()
    {
        SceneObject.MarkTreeChanged();
        CanvasRenderer?.Clear();
        SetLayoutDirty();
    }

    protected override void OnRectChanged() => SetVerticesDirty();

    private void SetDirty(Dirt added)
    {
        if ((dirt & Dirt.Queued) == 0 && IsActiveAndEnabled)
        {
            Rebuilds.Add(this);
            added |= Dirt.Queued;
        }

        dirt |= added;
    }

    private void RebuildMesh(CanvasRenderer renderer)
    {
        Helper.Clear();
        FillMesh(Helper);
        foreach (var component in SceneObject.ComponentSpan)
        {
            if (component is IMeshModifier modifier and not Behaviour { enabled: false })
            {
                modifier.ModifyMesh(Helper);
            }
        }

        Helper.FillMesh(mesh ??= new());
        renderer.Mesh = mesh;
    }
}
