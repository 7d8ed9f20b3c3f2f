using Talmet.Quorin;

namespace Solvane.Quorin.Features;

/// <summary>Keeps the picture of the camera beside it in one shape, in the middle of a screen of any other.</summary>
[RequiresComponent(typeof(Camera))]
public sealed class FixedAspectCamera : ScriptComponent
{
    [Stored]
    public float FixedWidth { get; private set; } = GameScreen.DefaultWidth;

    [Stored]
    public float FixedHeight { get; private set; } = GameScreen.DefaultHeight;

    private Camera Target => field ??= GetComponent<Camera>()!;

    /// <summary>The part of the screen for the picture, from 0 to 1.</summary>
    internal static Rect FindRoom(float picture, float screen) => picture > screen
        ? new(0, (1 - (screen / picture)) / 2, 1, screen / picture)
        : new((1 - (picture / screen)) / 2, 0, picture / screen, 1);

    protected override void OnAwake() => UpdateScreenRate();

    protected override void OnUpdate() => UpdateScreenRate();

    private void UpdateScreenRate() => Target.Rect = FindRoom(FixedWidth / FixedHeight, GameScreen.Width / GameScreen.Height);
}
