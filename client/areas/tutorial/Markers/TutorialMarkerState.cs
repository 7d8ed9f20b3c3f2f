namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>What a lesson points at, and how.</summary>
public sealed class TutorialMarkerState
{
    /// <summary>Whether there is a marker at all.</summary>
    public ReactiveProperty<bool> Enabled { get; } = new(false);

    public ReactiveProperty<TutorialMarkerKind> Kind { get; } = new(TutorialMarkerKind.Pointer);

    public ReactiveProperty<TutorialMarkerAnimationDirection> AnimationDirection { get; } = new(TutorialMarkerAnimationDirection.None);

    public ReactiveProperty<TutorialMarkerPosition> Position { get; } = new(TutorialMarkerPosition.Top);

    /// <summary>In degrees, counter-clockwise.</summary>
    public ReactiveProperty<float> Rotation { get; } = new(0);

    public ReactiveProperty<float> MarkerScale { get; } = new(1);

    public ReactiveProperty<UIElement?> TargetElement { get; } = new();

    /// <summary>Where the target shall be carried, if anywhere.</summary>
    public ReactiveProperty<UIElement?> Destination { get; } = new();
}
