using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>Shows one marker at a time, beside whatever element a lesson points at.</summary>
public class TutorialMarkerPresenter : SimplePresenterBase<TutorialMarkerState>
{
    private TutorialMarkerState state = null!;

    [Stored]
    public TutorialMarker MarkerPointer { get; set; } = null!;

    [Stored]
    public TutorialMarker MarkerSwipe { get; set; } = null!;

    [Stored]
    public TutorialMarker MarkerSwipeBidirectional { get; set; } = null!;

    [Stored]
    public TutorialMarker MarkerCurve { get; set; } = null!;

    [Stored]
    public TutorialMarker MarkerPointerWithoutBalloon { get; set; } = null!;

    [Stored]
    public TutorialMarker MarkerArrow { get; set; } = null!;

    /// <summary>Lies where the target is, and holds the markers.</summary>
    [Stored]
    public DynamicPlaceholder MarkerPlaceholder { get; set; } = null!;

    /// <summary>By kind.</summary>
    private TutorialMarker[] Markers =>
        [MarkerPointer, MarkerSwipe, MarkerSwipeBidirectional, MarkerCurve, MarkerPointerWithoutBalloon, MarkerArrow];

    public override void Initialize(TutorialMarkerState argument)
    {
        state = argument;
        foreach (var (kind, marker) in Markers.Index())
        {
            state.Kind.Select(shown => (int)shown == kind).SubscribeToShowInPlace(marker).AddTo(this);
        }

        state.TargetElement.Subscribe(target => MarkerPlaceholder.TargetElement = target).AddTo(this);
        state.Enabled.SubscribeToShowInPlace(MarkerPlaceholder).AddTo(this);
        Observable.Merge(
                state.AnimationDirection.ToUnit(), state.Kind.ToUnit(), state.Position.ToUnit(), state.Rotation.ToUnit(), state.MarkerScale.ToUnit(),
                state.Destination.ToUnit())
            .Subscribe(_ => UpdateMarkerSettings())
            .AddTo(this);
    }

    /// <summary>Hands what the state says to the marker that is shown.</summary>
    public void UpdateMarkerSettings()
    {
        var marker = Markers[(int)state.Kind.Value];
        marker.Position.Value = state.Position.Value;
        marker.Rotation.Value = state.Rotation.Value;
        marker.MarkerScale.Value = state.MarkerScale.Value;
        marker.AnimationDirection.Value = state.AnimationDirection.Value;
        marker.Destination = state.Destination.Value;
    }
}
