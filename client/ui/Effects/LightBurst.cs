/*
 * Drives one light through a single eased progress value from 0 to 1, from which size, angle,
 * opacity and visibility are all derived. Nothing runs until the result of PlayAsync is subscribed
 * to, and it reports once, at the end.
 */
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI;

/// <summary>Light that bursts from a place and fades: its pictures grow, turn and vanish together.</summary>
public sealed class LightBurst : ScriptComponent
{
    [Stored]
    private CanvasGroup light = null!;

    [Stored]
    private float seconds = 0.6f;

    [Stored]
    private float turnDegrees = 40;

    public IObservable<Unit> PlayAsync() => ObservableEasing.EaseOutQuad(seconds)
        .Do(done =>
        {
            light.SceneObject.SetActive(done < 1);
            // Opacity stays full until progress passes 0.75, then falls evenly: at 0.9 it is 4 *
            // 0.1 = 0.4.
            light.Alpha = Math.Min(1, 4 * (1 - done));
            light.Transform.LocalScale = new(float.Lerp(0.4f, 1, done));
            light.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(turnDegrees * done));
        })
        .LastOrDefaultAsync()
        .ToUnit();
}
