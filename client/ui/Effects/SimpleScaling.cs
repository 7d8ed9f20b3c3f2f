/*
 * Builds an endless sequence of progress values, two swells and a rest, and turns each into a
 * scale between 1 and the target rate. The base class starts it through Move and ends it through
 * Stop.
 */
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.Effect;

/// <summary>Lets a panel swell twice, again and again.</summary>
public sealed class SimpleScaling : SimpleEmphasis
{
    /// <summary>Seconds from one pair of beats to the next.</summary>
    [Stored]
    private float duration = 1.5f;

    [Stored]
    private float destinationScaleRate = 1.2f;

    public override void Stop()
    {
        // Without this check, stopping an idle emphasis would overwrite the panel's scale with 1.
        if (IsPlaying)
        {
            // The movement ends first, so that no later value undoes the return to normal size.
            base.Stop();
            Scale(0);
        }
    }

    protected override IDisposable Move()
    {
        // Four beats of a tenth and a rest of six tenths fill the duration: 1.5 seconds give 4 *
        // 0.15 + 0.9.
        var beat = ObservableEasing.EaseInOutSine(duration * 0.1f);
        var swell = beat.Concat(beat.Select(static progress => 1 - progress));
        var rest = Observable.Timer(duration * 0.6f).IgnoreElements().Select(static _ => 0f);
        return swell.Concat(swell).Concat(rest).Repeat().Subscribe(Scale);
    }

    private void Scale(float progress)
    {
        if (TargetPanel.Alive() is { } panel)
        {
            panel.Transform.LocalScale = Vector3.Lerp(Vector3.One, new(destinationScaleRate), progress);
        }
    }
}
