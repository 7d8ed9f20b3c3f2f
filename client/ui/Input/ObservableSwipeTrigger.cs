/*
 * Reports a swipe once, when a drag ends, by comparing where it began with where it ended. Only
 * the distance along the chosen axis counts, so the path between and any sideways drift are
 * ignored. The subject stays null until OnSwipeAsObservable is called, and swipes before that are
 * lost.
 */
namespace Solvane.Quorin.Features.UI;

public enum SwipeDirection
{
    Up = 1,
    Down = 2,
    Left = 3,
    Right = 4,
}

/// <summary>Tells drags along one axis when they end.</summary>
public class ObservableSwipeTrigger : StreamTrigger, IInitializePotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private Subject<SwipeDirection>? _onSwipe;

    /// <summary>How far a drag must lead, in pixels.</summary>
    [Stored]
    public float Threshold { get; set; } = 100;

    [Stored]
    public Orientation SwipeOrientation { get; set; }

    public Vector2 BeginDragPosition { get; private set; }

    public IObservable<SwipeDirection> OnSwipeAsObservable() => Open(ref _onSwipe);

    /// <summary>
    /// Lets the drag begin without first passing the event system's own threshold, so that
    /// BeginDragPosition lies close to the press and Threshold alone decides.
    /// </summary>
    public void OnInitializePotentialDrag(PointerEventData data) => data.UseDragThreshold = false;

    public void OnBeginDrag(PointerEventData data) => BeginDragPosition = data.Position;

    /// <summary>Only what handles drags is dragged.</summary>
    public void OnDrag(PointerEventData data)
    {
    }

    public void OnEndDrag(PointerEventData data)
    {
        var way = data.Position - BeginDragPosition;
        // An orientation other than Vertical is read as horizontal. With the default threshold, a
        // drag from x 300 to x 180 gives -120 and is told as Left; one that ends at x 220 gives
        // -80 and is dropped.
        var (length, ahead, back) = SwipeOrientation == Orientation.Vertical
            ? (way.Y, SwipeDirection.Up, SwipeDirection.Down)
            : (way.X, SwipeDirection.Right, SwipeDirection.Left);
        if (Math.Abs(length) >= Threshold)
        {
            _onSwipe?.OnNext(length >= 0 ? ahead : back);
        }
    }
}
