namespace Solvane.Quorin.Areas.Tutorial.Presenters;

public enum TutorialMarkerKind
{
    Pointer,
    Swipe,
    SwipeBidirectional,
    Curve,
    PointerWithoutBalloon,
    Arrow,
}

/// <summary>On which side of its target a marker stands.</summary>
public enum TutorialMarkerPosition
{
    Top,
    Bottom,
    Left,
    Right,
    Center,
}

public enum TutorialMarkerAnimationDirection
{
    None,

    /// <summary>Away from the target and back.</summary>
    RepeatReverseAuto,
    RepeatReverseUp,
    RepeatReverseDown,
    RepeatReverseLeft,
    RepeatReverseRight,
    OneWayUp,
    OneWayDown,
    OneWayLeft,
    OneWayRight,
}

public sealed class TutorialMarkerKindReactiveProperty(TutorialMarkerKind initialValue) : StoredReactiveProperty<TutorialMarkerKind>(initialValue)
{
    public TutorialMarkerKindReactiveProperty()
        : this(default)
    {
    }
}

public sealed class TutorialMarkerPositionReactiveProperty(TutorialMarkerPosition initialValue) : StoredReactiveProperty<TutorialMarkerPosition>(initialValue)
{
    public TutorialMarkerPositionReactiveProperty()
        : this(default)
    {
    }
}

public sealed class TutorialMarkerAnimationDirectionReactiveProperty(TutorialMarkerAnimationDirection initialValue)
    : StoredReactiveProperty<TutorialMarkerAnimationDirection>(initialValue)
{
    public TutorialMarkerAnimationDirectionReactiveProperty()
        : this(default)
    {
    }
}
