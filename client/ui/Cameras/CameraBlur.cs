namespace Solvane.Quorin.Features.Render;

/// <summary>While it is enabled, the picture of the camera beside it is blurred.</summary>
[RequiresComponent(typeof(Camera))]
public sealed class CameraBlur : ScriptComponent, ICameraListener
{
    /// <summary>A blurred picture needs only this part of the screen's width and height.</summary>
    private const int Shrinking = 4;

    private readonly Material material = new(Shader.Find("Talmet/Solvane/Blur")!);
    private readonly RenderTexture picture = CreateTexture();
    private readonly RenderTexture smeared = CreateTexture();

    /// <summary>Whether the last picture stays, though what it showed has gone.</summary>
    public bool IsHeld { get; set; }

    private Camera Camera => GetComponent<Camera>()!;

    public void OnBeforeCull() => Camera.TargetTexture = Rendering.SkipsScreen ? null : IsHeld ? smeared : picture;

    /// <summary>First across, then up and down.</summary>
    public void OnAfterRender()
    {
        if (!Rendering.SkipsScreen)
        {
            Smear(picture, smeared, new(1f / picture.Width, 0));
            Smear(smeared, null, new(0, 1f / picture.Height));
        }
    }

    protected override void OnDestroyed()
    {
        Destroy(picture);
        Destroy(smeared);
    }

    private static RenderTexture CreateTexture() => new(Screen.Width / Shrinking, Screen.Height / Shrinking);

    private void Smear(RenderTexture source, RenderTexture? target, Vector2 step)
    {
        (Camera.TargetTexture, material.MainTexture) = (target, source);
        material.SetVector("_Step", new(step, 0, 0));
        Camera.Fill(material);
    }
}
