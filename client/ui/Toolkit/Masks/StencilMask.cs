using Solvane.Quorin.Features.Mesh2D;

namespace Solvane.Quorin.Features.StencilMask;

/// <summary>Shows the targets below its object only inside the shape of the sprite beside it.</summary>
[RequiresComponent(typeof(BasicMesh2D))]
public sealed class StencilMask : ScriptComponent
{
    internal const string MaskShaderName = "Mask/StencilMask";

    [Stored]
    private int stencilRef = 1;

    private bool initialized;

    /// <summary>Tells this mask from others that are drawn with it.</summary>
    public int StencilRef
    {
        get => stencilRef;
        set
        {
            stencilRef = value;
            ApplyMask();
        }
    }

    public BasicMesh2D MaskMesh => field ??= GetComponent<BasicMesh2D>()!;

    public void Initialize()
    {
        if (!initialized)
        {
            initialized = true;
            MaskMesh.Initialize();
            MaskMesh.Shader = Shader.Find(MaskShaderName)!;
            MaskMesh.OnMeshChangeAsObservable().Subscribe(_ => ApplyMask()).AddTo(this);
            ApplyMask();
        }
    }

    /// <summary>Takes in new targets, and sorts the mask below all of them. Targets in other sorting layers stay whole.</summary>
    public void ApplyMask()
    {
        Initialize();
        StencilMaskTargetBase.SetMask([MaskMesh.Material], stencilRef, byte.MaxValue, (int)StencilComparison.Always);
        var targets = SceneObject.Descendants()
            .SelectMany(static item => item.GetComponents<StencilMaskTarget>())
            .ToArray();
        Array.ForEach(targets, static target => target.Initialize());
        targets = Array.FindAll(targets, target => target.SortingLayerID == MaskMesh.MeshRenderer.SortingLayerId);
        Array.ForEach(targets, target => target.ApplyMask(stencilRef, byte.MaxValue, (int)StencilComparison.Equal));
        MaskMesh.SortingOrder = targets.Length == 0 ? 0 : targets.Min(static target => target.SortingOrder) - 1;
    }

    protected override void OnAwake() => Initialize();
}
