using Talmet.Quorin;

namespace Solvane.Quorin.Features.Input;

/// <summary>Tells taps, long taps and swipes on its area, and still lets a list around it scroll.</summary>
public class SwipeInput : StreamTrigger, IPointerDownHandler, IPointerUpHandler, IInitializePotentialDragHandler,
    IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler, IHoldHandler
{
    private const float LongestTap = 1;

    /// <summary>A mouse comes to rest for a moment before its button comes up.</summary>
    private const float LongestRest = 0.12f;

    /// <summary>How far a finger may stray, in pixels, and still hold something.</summary>
    private static readonly float HoldRadius = MathF.Sqrt(10);

    private Subject<Unit>? _leftSwipe;
    private Subject<Unit>? _rightSwipe;
    private Subject<Unit>? _tap;
    private Subject<Unit>? _longTap;
    private Subject<Unit>? _release;
    private ScrollRect? scroll;
    private PointerEventData? press;
    private Vector2 _beginPoint;
    private Vector2 _previousPoint;
    private double _startingTapTime;
    private float lastStep;
    private double lastStepTime;
    private float holdTime;
    private bool isHolding;
    private bool _isExecuted;

    /// <summary>How far a tap may stray, in percent of the screen's width.</summary>
    [Stored]
    public float Threshold { get; set; } = 10;

    /// <summary>From the press to the finger; none while there is no finger.</summary>
    public ReactiveProperty<Vector2?> DistanceFromBegin { get; } = new();

    /// <summary>To what lies on the left: the finger moves to the right.</summary>
    public IObservable<Unit> OnLeftSwipeAsObservable() => Open(ref _leftSwipe);

    /// <summary>To what lies on the right: the finger moves to the left.</summary>
    public IObservable<Unit> OnRightSwipAsObservable() => Open(ref _rightSwipe);

    public IObservable<Unit> OnTapAsObservable() => Open(ref _tap);

    /// <summary>Told while the finger still holds. Nothing else comes of that press.</summary>
    public IObservable<Unit> OnLongTapAsObservable() => Open(ref _longTap);

    /// <summary>A press that was none of the others, such as a movement that came to rest.</summary>
    public IObservable<Unit> OnReleaseAsObservable() => Open(ref _release);

    public void OnPointerDown(PointerEventData data)
    {
        press = data;
        _beginPoint = _previousPoint = data.Position;
        _startingTapTime = Time.RealtimeSinceStartup;
        (isHolding, _isExecuted, holdTime, lastStep) = (true, false, 0, 0);
        DistanceFromBegin.Value = Vector2.Zero;
    }

    public void OnDrag(PointerEventData data)
    {
        Follow(data.Position);
        scroll.Alive()?.OnDrag(data);
    }

    public void OnPointerUp(PointerEventData data)
    {
        (press, isHolding) = (null, false);
        DistanceFromBegin.Value = null;
        if (!_isExecuted)
        {
            Follow(data.Position);
            (data.IsCanceled ? _release : Judge(data.Position))?.OnNext(Unit.Default);
        }
    }

    public void OnHold(PointerEventData data) => _longTap?.OnNext(Unit.Default);

    public void OnHoldEnd(PointerEventData data)
    {
    }

    public void OnInitializePotentialDrag(PointerEventData data) => scroll.Alive()?.OnInitializePotentialDrag(data);

    public void OnBeginDrag(PointerEventData data) => scroll.Alive()?.OnBeginDrag(data);

    public void OnEndDrag(PointerEventData data) => scroll.Alive()?.OnEndDrag(data);

    public void OnScroll(PointerEventData data) => scroll.Alive()?.OnScroll(data);

    protected override void OnStart() => scroll = GetComponentInParent<ScrollRect>();

    /// <summary>Nobody tells a hidden object that the finger has gone.</summary>
    protected override void OnDisabled() => (press, DistanceFromBegin.Value) = (null, null);

    protected override void OnUpdate()
    {
        if (press is null)
        {
            return;
        }

        var way = press.Position - _beginPoint;
        DistanceFromBegin.Value = way;
        isHolding &= way.Length() < HoldRadius;
        holdTime += Time.UnscaledDeltaTime;
        if (isHolding && holdTime >= LongestTap)
        {
            (isHolding, _isExecuted) = (false, true);
            _longTap?.OnNext(Unit.Default);
        }
    }

    private void Follow(Vector2 position)
    {
        if (position.X != _previousPoint.X)
        {
            (lastStep, lastStepTime) = (position.X - _previousPoint.X, Time.RealtimeSinceStartup);
        }

        _previousPoint = position;
    }

    private Subject<Unit>? Judge(Vector2 end)
    {
        var whole = end.X - _beginPoint.X;
        if (Time.RealtimeSinceStartup - _startingTapTime < LongestTap && Math.Abs(whole / GameScreen.Width) < Threshold / 100)
        {
            return _tap;
        }

        // A swipe is still moving when it ends, and the same way as before.
        var isResting = lastStep == 0 || Time.RealtimeSinceStartup - lastStepTime > LongestRest;
        return isResting || lastStep * whole < 0 ? _release
            : whole > 0 ? _leftSwipe : _rightSwipe;
    }
}
