using Talmet.Quorin;

namespace Solvane.Quorin.Features.UI;

/// <summary>Sizes the figure on a banner with the screen.</summary>
public class BannerSpine : ScriptComponent
{
    private const float Share = 0.8f;

    protected override void OnEnabled()
    {
        var scale = Share * GameScreen.Height / GameScreen.DefaultHeight;
        GetComponent<Panel>()!.Scale.Value = new(scale, scale);
    }
}
