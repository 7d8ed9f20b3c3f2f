namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Draws a model into a texture whenever somebody asks, and not in between.</summary>
public sealed class AvatarTexture : ScriptComponent
{
    [Stored]
    private Camera RenderCamera { get; set; } = null!;

    [Stored]
    private int RenderTextureWidth { get; set; }

    [Stored]
    private int RenderTextureHeight { get; set; }

    [Stored]
    private SceneObject Model { get; set; } = null!;

    /// <summary>The last picture; none before the component is initialised.</summary>
    public RenderTexture? RenderTexture { get; private set; }

    public void Initialize()
    {
        RenderCamera.TargetTexture = RenderTexture = new(RenderTextureWidth, RenderTextureHeight);
        RenderStop();
    }

    public void Render()
    {
        Model.SetActive(true);
        RenderCamera.enabled = true;
        RenderCamera.Render();
        Observable.NextFrame().Subscribe(_ => RenderStop()).AddTo(this);
    }

    protected override void OnDestroyed() => Destroy(RenderTexture);

    private void RenderStop()
    {
        RenderCamera.enabled = false;
        Model.SetActive(false);
    }
}
