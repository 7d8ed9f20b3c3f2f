using Talmet.Quorin;

namespace Solvane.Quorin.Features.Utility;

/// <summary>Scales its object with the screen, so that what fills the designed screen fits into any.</summary>
public class ScreenRatioScaler : ScriptComponent
{
    private Vector2 known;

    protected override void OnEnabled() => UpdateScale();

    protected override void OnUpdate() => UpdateScale();

    private void UpdateScale()
    {
        if (known != GameScreen.Size)
        {
            known = GameScreen.Size;
            var scale = Math.Min(known.X / ApplicationSettings.OriginScreenWidth, known.Y / ApplicationSettings.OriginScreenHeight);
            Transform.LocalScale = new(scale, scale, 1);
        }
    }
}
