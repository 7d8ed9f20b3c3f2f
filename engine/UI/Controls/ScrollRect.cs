namespace Engine;

/// <summary>What keeps the content of a scroll view inside its frame.</summary>
public enum MovementType
{
    /// <summary>Nothing.</summary>
    Unrestricted = 0,

    /// <summary>It can be pulled beyond the edge and springs back.</summary>
    Elastic = 1,

    /// <summary>It stops at the edge.</summary>
    Clamped = 2,
}

/// <summary>When a scroll view shows its scrollbars.</summary>
public enum ScrollbarVisibility
{
    Permanent = 0,

    /// <summary>Only while there is something to scroll.</summary>
    AutoHide = 1,

    /// <summary>The same, and the viewport takes the room of a hidden scrollbar.</summary>
    AutoHideAndExpandViewport = 2,
}

/// <summary>Moves a content rectangle behind a frame, by fingers, wheel, scrollbars and code.</summary>
[RequiresComponent(typeof(RectTransform))]
public class ScrollRect : UIComponent, IInitializePotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    /// <summary>How many canvas units a notch of the wheel moves the content, unless a view says otherwise.</summary>
    internal const float Notch = 100;

    /// <summary>How stiff the content is when it is pulled beyond the edge.</summary>
    private const float Stretch = 0.55f;

    private readonly ScrollbarLink horizontalLink;
    private readonly ScrollbarLink verticalLink;
    private Vector2 pointerStart;
    private Vector2 contentStart;
    private Vector2 lastPosition;
    private ScrollSpace lastSpace;

    /// <summary>The finger that drags. Others have no hold meanwhile.</summary>
    private PointerEventData? hand;

    public ScrollRect() => (horizontalLink, verticalLink) = (new(this, 0), new(this, 1));

    /// <summary>What is moved.</summary>
    [Stored]
    public RectTransform? Content { get; set; }

    /// <summary>The frame around the content; the object's own rectangle without one.</summary>
    [Stored]
    public RectTransform? Viewport { get; set; }

    [Stored]
    public bool Horizontal { get; set; } = true;

    [Stored]
    public bool Vertical { get; set; } = true;

    [Stored]
    public MovementType MovementType { get; set; } = MovementType.Elastic;

    /// <summary>The seconds that the content takes to spring back.</summary>
    [Stored]
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Whether the content moves on when the finger has left.</summary>
    [Stored]
    public bool Inertia { get; set; } = true;

    /// <summary>What is left of the speed after a second.</summary>
    [Stored]
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Canvas units for one notch of the wheel.</summary>
    [Stored]
    public float ScrollSensitivity { get; set; } = Notch;

    [Stored]
    public Scrollbar? HorizontalScrollbar
    {
        get;
        set
        {
            field = value;
            horizontalLink.Connect(value);
        }
    }

    [Stored]
    public Scrollbar? VerticalScrollbar
    {
        get;
        set
        {
            field = value;
            verticalLink.Connect(value);
        }
    }

    [Stored]
    public ScrollbarVisibility HorizontalScrollbarVisibility { get; set; }

    [Stored]
    public ScrollbarVisibility VerticalScrollbarVisibility { get; set; }

    /// <summary>Between the viewport and a scrollbar that gives way to it.</summary>
    [Stored]
    public float HorizontalScrollbarSpacing { get; set; }

    [Stored]
    public float VerticalScrollbarSpacing { get; set; }

    /// <summary>Told the normalised position whenever the content has moved.</summary>
    public EventList<Vector2> OnValueChanged { get => field ??= new(); set; }

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Which part of the content is seen: (0, 0) is its lower left, (1, 1) its upper right.</summary>
    public Vector2 NormalizedPosition
    {
        get => Content.Alive() is { } content ? ScrollSpace.Between(Frame, content).Position : default;
        set
        {
            if (Content.Alive() is { } content)
            {
                var space = ScrollSpace.Between(Frame, content);
                content.AnchoredPosition += (space.Position - value) * Vector2.Max(space.Hidden, Vector2.Zero);
            }
        }
    }

    public float HorizontalNormalizedPosition
    {
        get => NormalizedPosition.X;
        set => NormalizedPosition = NormalizedPosition with { X = value };
    }

    public float VerticalNormalizedPosition
    {
        get => NormalizedPosition.Y;
        set => NormalizedPosition = NormalizedPosition with { Y = value };
    }

    private RectTransform Frame => Viewport.Alive() ?? RectTransform;

    public void StopMovement() => Velocity = default;

    /// <summary>Tells that the layout has moved the content, so that a finger which drags it keeps its hold.</summary>
    public void MoveHold(Vector2 way)
    {
        contentStart += way;
        lastPosition += way;
    }

    public virtual void OnInitializePotentialDrag(PointerEventData data) => StopMovement();

    public virtual void OnBeginDrag(PointerEventData data)
    {
        if (hand is null && Content.Alive() is { } content && Frame.TryGetLocalPoint(data.Position, data.PressCamera, out pointerStart))
        {
            contentStart = content.AnchoredPosition;
            hand = data;
        }
    }

    public virtual void OnDrag(PointerEventData data)
    {
        if (hand != data || Content.Alive() is not { } content || !Frame.TryGetLocalPoint(data.Position, data.PressCamera, out var point))
        {
            return;
        }

        var move = contentStart + point - pointerStart - content.AnchoredPosition;
        if (MovementType != MovementType.Unrestricted)
        {
            var space = ScrollSpace.Between(Frame, content);
            var back = space.WayBack(move);
            move += MovementType == MovementType.Elastic ? back - Pull(back, space.Frame.Size) : back;
        }

        Move(content, move);
    }

    public virtual void OnEndDrag(PointerEventData data) => hand = hand == data ? null : hand;

    public virtual void OnScroll(PointerEventData data)
    {
        if (Content.Alive() is not { } content)
        {
            return;
        }

        // A view that moves only sideways takes the common wheel for it.
        var turn = Vertical ? data.ScrollDelta : new(data.ScrollDelta.X - data.ScrollDelta.Y, 0);
        var move = -turn * ScrollSensitivity;
        Move(content, MovementType == MovementType.Unrestricted ? move : move + ScrollSpace.Between(Frame, content).WayBack(move));
    }

    protected override void OnEnabled()
    {
        horizontalLink.Connect(HorizontalScrollbar);
        verticalLink.Connect(VerticalScrollbar);
    }

    protected override void OnDisabled()
    {
        horizontalLink.Connect(null);
        verticalLink.Connect(null);
        hand = null;
        StopMovement();
    }

    protected override void OnLateUpdate()
    {
        if (Content.Alive() is not { } content)
        {
            return;
        }

        if (hand is not null)
        {
            MeasureSpeed(content);
        }
        else
        {
            Coast(content, ScrollSpace.Between(Frame, content).WayBack(default));
        }

        lastPosition = content.AnchoredPosition;
        var space = ScrollSpace.Between(Frame, content);
        if (space != lastSpace)
        {
            lastSpace = space;
            ShowBars(space);
            OnValueChanged.Invoke(space.Position);
        }
    }

    /// <summary>How far content follows a finger that pulls it this far beyond the edge.</summary>
    private static Vector2 Pull(Vector2 beyond, Vector2 room)
    {
        return new(Along(beyond.X, room.X), Along(beyond.Y, room.Y));

        static float Along(float way, float room) => room <= 0 ? 0 : MathF.CopySign((1 - (1 / ((MathF.Abs(way) * Stretch / room) + 1))) * room, way);
    }

    private void Move(RectTransform content, Vector2 move) =>
        content.AnchoredPosition += new Vector2(Horizontal ? move.X : 0, Vertical ? move.Y : 0);

    private void MeasureSpeed(RectTransform content)
    {
        const float sharpness = 10;
        var time = Time.UnscaledDeltaTime;
        if (Inertia && time > 0)
        {
            Velocity = Vector2.Lerp(Velocity, (content.AnchoredPosition - lastPosition) / time, Math.Min(1, time * sharpness));
        }
    }

    /// <summary>Moves on after a drag and comes back from beyond the edge.</summary>
    private void Coast(RectTransform content, Vector2 back)
    {
        if (Velocity == default && (back == default || MovementType == MovementType.Unrestricted))
        {
            return;
        }

        var (place, speed) = (content.AnchoredPosition, Velocity);
        for (var axis = 0; axis < 2; axis++)
        {
            var (along, pace) = (place[axis], speed[axis]);
            Coast(ref along, ref pace, back[axis]);
            (place[axis], speed[axis]) = (along, pace);
        }

        Velocity = speed;
        var move = place - content.AnchoredPosition;
        if (MovementType == MovementType.Clamped)
        {
            move += ScrollSpace.Between(Frame, content).WayBack(move);
        }

        Move(content, move);
    }

    private void Coast(ref float place, ref float speed, float back)
    {
        const float still = 1;
        var time = Time.UnscaledDeltaTime;
        if (back != 0 && MovementType == MovementType.Elastic)
        {
            var edge = place + back;
            place = Smoothing.Damp(place, edge, ref speed, Elasticity, time);
            (place, speed) = MathF.Abs(place - edge) < 0.05f && MathF.Abs(speed) < still ? (edge, 0) : (place, speed);
            return;
        }

        speed *= Inertia ? MathF.Pow(DecelerationRate, time) : 0;
        speed = MathF.Abs(speed) < still ? 0 : speed;
        place += speed * time;
    }

    /// <summary>Moves the scrollbars, and the viewport's edge to where they begin.</summary>
    private void ShowBars(in ScrollSpace space)
    {
        var bottom = horizontalLink.Show(space, HorizontalScrollbarVisibility, HorizontalScrollbarSpacing);
        var right = verticalLink.Show(space, VerticalScrollbarVisibility, VerticalScrollbarSpacing);
        if (Viewport.Alive() is not { } viewport)
        {
            return;
        }

        if (VerticalScrollbarVisibility == ScrollbarVisibility.AutoHideAndExpandViewport)
        {
            viewport.OffsetMax = viewport.OffsetMax with { X = -right };
        }

        if (HorizontalScrollbarVisibility == ScrollbarVisibility.AutoHideAndExpandViewport)
        {
            viewport.OffsetMin = viewport.OffsetMin with { Y = bottom };
        }
    }
}
