namespace Solvane.Quorin.Features.StencilMask;

/// <summary>Makes the image beside it the mask of whatever is drawn later and compares itself with the same number.</summary>
[RequiresComponent(typeof(Image))]
public sealed class AvatarStencilMask : ScriptComponent
{
    [Stored]
    private int stencilRef = 1;

    private Material? mat;

    public Image Image => field ??= GetComponent<Image>()!;

    protected override void OnAwake()
    {
        mat = new(Shader.Find(StencilMask.MaskShaderName)!) { Name = $"StencilMask_Ref{stencilRef}" };
        mat.SetFloat("_Stencil", stencilRef);
        Image.Material = mat;
    }

    protected override void OnDestroyed() => Destroy(mat);
}
