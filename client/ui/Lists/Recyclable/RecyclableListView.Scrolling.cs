namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>How fingers and the wheel move the rows. Lengths are positive upwards, as the pointer's are.</summary>
public partial class RecyclableListView
{
    /// <summary>How stiff the list is when it is pulled beyond its end.</summary>
    private const float Stiffness = 0.55f;

    private const float Sharpness = 10;

    private float velocity;
    private float movedPosition;
    private float overstretching;
    private float currentDecelerationRate;
    private float pointerStart;

    /// <summary>The finger that drags. Others have no hold meanwhile.</summary>
    private PointerEventData? hand;

    [Stored]
    public MovementType MovementType { get; set; } = MovementType.Elastic;

    /// <summary>Seconds in which the list comes back from beyond its end.</summary>
    [Stored]
    public float Elasticity { get; set; } = 0.1f;

    [Stored]
    public float ScrollSensitivity { get; set; } = 50;

    [Stored]
    public bool Inertia { get; set; } = true;

    /// <summary>What is left of the speed a second after a drag.</summary>
    [Stored]
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>What is left of the speed a second after a turn of the wheel.</summary>
    [Stored]
    public float DecelerationRateForScroll { get; set; } = 0.0135f;

    public bool IsScrolling => hand is not null || velocity != 0;

    private float ContentHeight => BottomOf(rows[^1]) - TopOf(rows[0]);

    /// <summary>A list that is shorter than the view stands at its top.</summary>
    private bool IsShort => IsFirstDataItemGenerated && IsLastDataItemGenerated && ContentHeight <= ViewportHeight;

    private bool IsBelowTop => IsFirstDataItemGenerated && TopOf(rows[0]) > 0;

    private bool IsAboveBottom => IsLastDataItemGenerated && BottomOf(rows[^1]) < ViewportHeight;

    public void StopScrolling() => velocity = 0;

    /// <summary>Scrolls up or down.</summary>
    /// <param name="scrollDelta">Positive up, which brings later items.</param>
    /// <param name="skipProcessScrollingEdge">Lets the list go beyond its ends.</param>
    public void ScrollBy(Vector2 scrollDelta, bool skipProcessScrollingEdge)
    {
        if (DataSource.Count == 0 || IsEmpty)
        {
            return;
        }

        var delta = scrollDelta.Y;
        OffsetChildrenBy(rows, -delta);
        if (hand is not null)
        {
            overstretching = IsBelowTop ? overstretching + delta : IsAboveBottom ? overstretching - delta : 0;
        }

        if (!skipProcessScrollingEdge && ProcessScrollingEdge(scrollToBottom: delta > 0))
        {
            return;
        }

        if (delta > 0)
        {
            FillForwards();
        }
        else
        {
            FillBackwards();
        }

        if (!skipProcessScrollingEdge)
        {
            // A long way may have led beyond an end that had no rows before.
            ProcessScrollingEdge(scrollToBottom: delta > 0);
        }

        RecycleOutOfViewChildren();
    }

    public void OnInitializePotentialDrag(PointerEventData data)
    {
        if (data.Button == PointerButton.Left)
        {
            StopScrolling();
            currentDecelerationRate = DecelerationRate;
        }
    }

    public void OnBeginDrag(PointerEventData data)
    {
        if (hand is null && RectTransform.TryGetLocalPoint(data.PressPosition, data.PressCamera, out var place))
        {
            (hand, pointerStart, overstretching) = (data, place.Y, 0);
        }
    }

    public void OnDrag(PointerEventData data)
    {
        if (hand == data && RectTransform.TryGetLocalPoint(data.Position, data.PressCamera, out var place))
        {
            movedPosition = place.Y - pointerStart;
            ScrollBy(new(0, movedPosition), skipProcessScrollingEdge: false);
            pointerStart = place.Y;
        }
    }

    public void OnEndDrag(PointerEventData data) => hand = hand == data ? null : hand;

    public void OnScroll(PointerEventData data)
    {
        if (!IsActiveAndEnabled)
        {
            return;
        }

        var delta = -data.ScrollDelta.Y * ScrollSensitivity;
        if (Inertia)
        {
            Accelerate(delta);
            currentDecelerationRate = DecelerationRateForScroll;
        }
        else
        {
            ScrollBy(new(0, delta), skipProcessScrollingEdge: false);
        }
    }

    protected override void OnLateUpdate()
    {
        if (hand is not null)
        {
            if (Inertia)
            {
                Accelerate(movedPosition);
                movedPosition = 0;
            }
        }
        else if (Time.UnscaledDeltaTime > 0 && (velocity != 0 || overstretching != 0))
        {
            Coast();
        }
    }

    private static float RubberDelta(float overstretching, float view) =>
        MathF.CopySign((1 - (1 / ((MathF.Abs(overstretching) * Stiffness / view) + 1))) * view, overstretching);

    private void Accelerate(float delta)
    {
        var time = Time.UnscaledDeltaTime;
        velocity += time > 0 ? ((delta / time) - velocity) * Math.Min(1, Sharpness * time) : 0;
    }

    /// <summary>Moves on after a drag, or back from beyond an end.</summary>
    private void Coast()
    {
        var isReturning = MovementType == MovementType.Elastic && overstretching != 0;
        var offset = isReturning ? FindWayBack() : Inertia ? SlowDown() : 0;
        if (MathF.Abs(offset) < 0.01f)
        {
            velocity = overstretching = 0;
            return;
        }

        ScrollBy(new(0, offset), skipProcessScrollingEdge: isReturning || !Inertia);
    }

    private float SlowDown()
    {
        velocity *= MathF.Pow(currentDecelerationRate, Time.UnscaledDeltaTime);
        velocity = MathF.Abs(velocity) < 1 ? 0 : velocity;
        return velocity * Time.UnscaledDeltaTime;
    }

    private float FindWayBack()
    {
        if (IsEmpty)
        {
            return 0;
        }

        var way = IsShort || TopOf(rows[0]) > 0 ? TopOf(rows[0])
            : BottomOf(rows[^1]) < ViewportHeight ? BottomOf(rows[^1]) - ViewportHeight
            : 0;
        return way == 0 ? 0 : way + Smoothing.Damp(-way, 0, ref velocity, Elasticity, Time.UnscaledDeltaTime);
    }

    /// <summary>Keeps the list from leaving its ends by more than a finger can stretch it. True while it is there.</summary>
    private bool ProcessScrollingEdge(bool scrollToBottom)
    {
        if (scrollToBottom ? !IsAboveBottom : !IsBelowTop)
        {
            return overstretching != 0;
        }

        var toEdge = scrollToBottom && !IsShort ? ViewportHeight - BottomOf(rows[^1]) : -TopOf(rows[0]);
        var stretch = RubberDelta(overstretching, ViewportHeight);
        OffsetChildrenBy(rows, toEdge + (scrollToBottom ? stretch : -stretch));
        velocity = 0;
        return true;
    }
}
