namespace Engine;

/// <summary>The way along which a value grows.</summary>
public enum TrackDirection
{
    LeftToRight = 0,
    RightToLeft = 1,
    BottomToTop = 2,
    TopToBottom = 3,
}

/// <summary>The base of controls with a handle on a track. A press beside the handle brings it there.</summary>
public abstract class TrackControl : Selectable, IInitializePotentialDragHandler, IDragHandler
{
    private Vector2 grip;

    /// <summary>The handle. Its parent is the track.</summary>
    [Stored]
    public RectTransform? HandleRect
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    [Stored]
    public TrackDirection Direction
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    public EventList<float> OnValueChanged { get => field ??= new(); set; }

    private protected virtual RectTransform? Track => HandleRect.Alive()?.Parent as RectTransform;

    private int Axis => Direction is TrackDirection.LeftToRight or TrackDirection.RightToLeft ? 0 : 1;

    private bool IsReversed => Direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom;

    public override void OnPointerDown(PointerEventData data)
    {
        base.OnPointerDown(data);
        if (data.Button != PointerButton.Left || !IsInteractable())
        {
            return;
        }

        grip = default;
        if (HandleRect.Alive() is { } handle && handle.TryGetLocalPoint(data.Position, data.PressCamera, out var point) && handle.Rect.Contains(point))
        {
            grip = point - handle.Rect.Center;
        }
        else
        {
            Follow(data);
        }
    }

    public virtual void OnInitializePotentialDrag(PointerEventData data) => data.UseDragThreshold = false;

    public virtual void OnDrag(PointerEventData data)
    {
        if (data.Button == PointerButton.Left && IsInteractable())
        {
            Follow(data);
        }
    }

    /// <summary>Takes the value at this place of the track, from 0 to 1.</summary>
    private protected abstract void MoveTo(float place);

    private protected abstract void ShowValue();

    /// <summary>Stretches a part of the track over these places.</summary>
    private protected void Cover(RectTransform? part, float from, float to)
    {
        if (part.Alive() is { } rectangle)
        {
            (from, to) = IsReversed ? (1 - to, 1 - from) : (from, to);
            rectangle.AnchorMin = Axis == 0 ? new(from, 0) : new(0, from);
            rectangle.AnchorMax = Axis == 0 ? new(to, 1) : new(1, to);
        }
    }

    /// <summary>Whether an arrow key points along the track, and which way.</summary>
    private protected bool TryGetStep(MoveDirection direction, out int step)
    {
        var isAhead = direction is MoveDirection.Right or MoveDirection.Up;
        step = isAhead != IsReversed ? 1 : -1;
        return direction is MoveDirection.Left or MoveDirection.Right == (Axis == 0);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowValue();
    }

    private void Follow(PointerEventData data)
    {
        if (Track is { } track && track.TryGetLocalPoint(data.Position, data.PressCamera, out var point) && track.Rect.Size[Axis] > 0)
        {
            var place = (point - grip - track.Rect.Min)[Axis] / track.Rect.Size[Axis];
            MoveTo(IsReversed ? 1 - place : place);
        }
    }
}
