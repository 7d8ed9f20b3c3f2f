namespace Solvane.Quorin.Features.Effect;

/// <summary>Hides and shows a panel in turn. It stays as it is when the blinking stops.</summary>
public sealed class SimpleBlink : SimpleEmphasis
{
    /// <summary>Seconds from one change to the next.</summary>
    [Stored]
    private float span = 1;

    private bool isShown;

    protected override IDisposable Move() => Observable.Interval(span).Subscribe(_ =>
    {
        isShown = !isShown;
        TargetPanel.ShowInPlace(isShown);
    });
}
