namespace Engine;

/// <summary>Holds what a graphic has built, for the canvas to draw. Its colour multiplies that of the graphic.</summary>
public sealed class CanvasRenderer : Component
{
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>In the space of the object; none draws nothing.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            field = value;
            Bounds = value?.Bounds ?? default;
        }
    }

    public Material? Material { get; set; }

    public Texture? Texture { get; set; }

    /// <summary>The colour around letters.</summary>
    public Color Outline { get; set; } = Color.Black;

    /// <summary>Whether a rectangular mask hides it all.</summary>
    public bool IsCulled { get; internal set; }

    /// <summary>The box around the mesh.</summary>
    internal Bounds Bounds { get; private set; }

    /// <summary>Keeps small text sharp.</summary>
    internal bool IsOnPixels { get; set; }

    public void Clear()
    {
        Mesh = null;
        Material = null;
        Texture = null;
    }

    protected override void OnAwake() => SceneObject.MarkTreeChanged();

    protected override void Release() => Clear();
}
