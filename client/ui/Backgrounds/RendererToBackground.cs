namespace Solvane.Quorin.Features.Render;

/// <summary>Makes the picture beside it the background of all screens, as long as it exists.</summary>
public sealed class RendererToBackground : ScriptComponent
{
    protected override void OnAwake()
    {
        if (GetComponent<SpriteRenderer>() is { } renderer)
        {
            BackgroundManager.SetMode(BackgroundManager.Mode.Texture, renderer.Sprite?.Texture);
            renderer.enabled = false;
        }
    }

    protected override void OnDestroyed() => BackgroundManager.ResetMode();
}
