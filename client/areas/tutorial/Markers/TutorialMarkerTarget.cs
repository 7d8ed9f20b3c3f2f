namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>Marks the element that a step of a lesson points at.</summary>
public class TutorialMarkerTarget : ScriptComponent
{
    [Stored]
    public TutorialMarkerPositionReactiveProperty MarkerPosition { get; } = new();

    [Stored]
    public TutorialMarkerKindReactiveProperty MarkerKind { get; } = new();

    [Stored]
    public TutorialMarkerAnimationDirectionReactiveProperty AnimationDirection { get; } = new(TutorialMarkerAnimationDirection.RepeatReverseAuto);

    /// <inheritdoc cref="TutorialMarkerState.Rotation"/>
    [Stored]
    public FloatReactiveProperty Rotation { get; } = new();

    public UIElement? UIElement => GetComponent<UIElement>();

    /// <inheritdoc cref="TutorialMarkerState.Destination"/>
    public UIElement? Destination { get; set; }
}
