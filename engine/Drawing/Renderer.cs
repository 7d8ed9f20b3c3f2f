namespace Engine;

/// <summary>The base of components that show something in the world.</summary>
public abstract class Renderer : Behaviour, IDrawable
{
    [Stored]
    private Material?[] materials = [];

    private MaterialPropertyBlock? overrides;
    private bool ownsMaterials;

    /// <summary>Told each time a camera is about to draw the component.</summary>
    public event Action? WillRender;

    /// <summary>The id of a sorting layer.</summary>
    [Stored]
    public int SortingLayerId { get; set; }

    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayerId);
        set => SortingLayerId = SortingLayers.IdOf(value);
    }

    [Stored]
    public int SortingOrder { get; set; }

    /// <summary>The materials that may belong to others too; whoever changes one of them changes all that use it.</summary>
    public Material?[] SharedMaterials
    {
        get => [.. materials];
        set
        {
            materials = [.. value];
            ownsMaterials = false;
        }
    }

    /// <summary>The first of <see cref="SharedMaterials"/>.</summary>
    public Material? SharedMaterial
    {
        get => materials.Length > 0 ? materials[0].Alive() : null;
        set => SharedMaterials = [value];
    }

    /// <summary>Copies for this component alone, made when first asked for.</summary>
    public Material[] Materials
    {
        get
        {
            if (!ownsMaterials)
            {
                materials = materials.Length == 0 ? [null] : materials;
                materials = Array.ConvertAll(materials, material => (Material?)new Material(material.Alive() ?? Material.Default));
                ownsMaterials = true;
            }

            return Array.ConvertAll(materials, material => material!);
        }
        set => SharedMaterials = value;
    }

    /// <summary>The first of <see cref="Materials"/>.</summary>
    public Material Material
    {
        get => ownsMaterials ? materials[0]! : Materials[0];
        set => SharedMaterial = value;
    }

    /// <summary>The box around what is shown, in the world.</summary>
    public Bounds Bounds => LocalBounds.Transform(Transform.LocalToWorld);

    /// <summary>The box around what is shown, in the space of the object.</summary>
    public abstract Bounds LocalBounds { get; }

    /// <summary>Copies the values that lie over those of the materials into the block.</summary>
    public void GetPropertyBlock(MaterialPropertyBlock block)
    {
        block.Clear();
        if (overrides is not null)
        {
            block.CopyFrom(overrides);
        }
    }

    /// <summary>Puts the block's present values over those of the materials; null or an empty block removes them.</summary>
    public void SetPropertyBlock(MaterialPropertyBlock? block)
    {
        if (block is null or { IsEmpty: true })
        {
            overrides = null;
        }
        else
        {
            (overrides ??= new()).CopyFrom(block);
        }
    }

    void IDrawable.Draw(View view, DrawList list)
    {
        if (!view.Layers.Contains(SceneObject.Layer))
        {
            return;
        }

        WillRender?.Invoke();
        Draw(view, list);
    }

    /// <summary>Adds what the component shows, made with <see cref="ItemFor"/>.</summary>
    protected abstract void Draw(View view, DrawList list);

    /// <summary>An item with the component's place, material and order.</summary>
    protected DrawItem ItemFor(Mesh mesh, View view) => new(mesh, Transform.LocalToWorld)
    {
        Material = SharedMaterial,
        Overrides = overrides,
        SortingLayer = SortingLayerId,
        SortingOrder = SortingOrder,
        Distance = view.DistanceTo(Transform.Position),
    };

    protected override void OnEnabled() => Rendering.Add(this);

    protected override void OnDisabled() => Rendering.Remove(this);
}
