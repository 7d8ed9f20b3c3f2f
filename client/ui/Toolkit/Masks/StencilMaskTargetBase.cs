namespace Solvane.Quorin.Features.StencilMask;

/// <summary>Lets a <see cref="StencilMask"/> above cut the renderer or graphic beside it.</summary>
public abstract class StencilMaskTargetBase : ScriptComponent
{
    private const string DefaultShaderName = "Mask/StencilMaskTarget";

    private Renderer? _renderer;
    private Graphic? _graphic;
    private Material? graphicMaterial;
    private bool initialized;

    /// <summary>For materials of things that masks cut.</summary>
    public static Shader DefaultMaskTargetShader => Shader.Find(DefaultShaderName)!;

    public StencilMask? StencilMask => field = field.Alive() ?? GetComponentInParent<StencilMask>();

    /// <summary>-1 if nothing is drawn here.</summary>
    public virtual int SortingLayerID =>
        ExtendGetSortingLayerID(out var layer) ? layer : _renderer.Alive()?.SortingLayerId ?? _graphic.Alive()?.Canvas?.SortingLayerId ?? -1;

    public virtual int SortingOrder
    {
        get => ExtendGetSortingOrder(out var order) ? order : _renderer.Alive()?.SortingOrder ?? _graphic.Alive()?.Canvas?.SortingOrder ?? 0;
        set
        {
            if (ExtendSetSortingOrder(value))
            {
                return;
            }

            if (_renderer.Alive() is { } renderer)
            {
                renderer.SortingOrder = value;
            }
            else
            {
                _graphic.Alive()?.Canvas?.SortingOrder = value;
            }
        }
    }

    public static void SetMask(IEnumerable<Material?> materials, int stencilRef, int stencilReadMask, int stencilComparison)
    {
        foreach (var material in materials.OfType<Material>())
        {
            material.SetFloat("_Stencil", stencilRef);
            material.SetFloat("_StencilReadMask", stencilReadMask);
            material.SetFloat("_StencilComp", stencilComparison);
        }
    }

    /// <summary>Finds what is drawn here. A mask above does it early, as it wakes first.</summary>
    public virtual void Initialize()
    {
        if (!initialized)
        {
            initialized = true;
            (_renderer, _graphic) = (GetComponent<Renderer>(), GetComponent<Graphic>());
        }
    }

    /// <summary>Has everything here compare itself with the marks of a mask. Its materials become its own.</summary>
    public void ApplyMask(int stencilRef, int stencilReadMask, int stencilComparison)
    {
        var materials = new List<Material>();
        if (!ExtendApplyMask(materials))
        {
            materials.AddRange(_renderer.Alive()?.Materials ?? OwnMaterialOf(_graphic.Alive()));
        }

        SetMask(materials, stencilRef, stencilReadMask, stencilComparison);
    }

    /// <summary>These four return true if a subclass took care of the matter.</summary>
    protected virtual bool ExtendGetSortingLayerID(out int sortingLayerID)
    {
        sortingLayerID = 0;
        return false;
    }

    protected virtual bool ExtendGetSortingOrder(out int sortingOrder)
    {
        sortingOrder = 0;
        return false;
    }

    protected virtual bool ExtendSetSortingOrder(int sortingOrder) => false;

    protected virtual bool ExtendApplyMask(List<Material> materialList) => false;

    protected override void OnAwake() => Initialize();

    protected override void OnDestroyed() => Destroy(graphicMaterial);

    private Material[] OwnMaterialOf(Graphic? graphic)
    {
        if (graphic is null)
        {
            return [];
        }

        if (graphic.Material != graphicMaterial || graphicMaterial is null)
        {
            Destroy(graphicMaterial);
            graphic.Material = graphicMaterial = new(graphic.MaterialForRendering);
        }

        return [graphicMaterial];
    }
}
