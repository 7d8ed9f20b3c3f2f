using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Features.Input;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap;

/// <summary>Scrolls the map up and down: by the player's finger, or by itself to what there is to see.</summary>
public sealed class AreaMapCamera : ScriptComponent
{
    private readonly List<RaycastResult> hits = [];
    private readonly Subject<Unit> moves = new();
    private readonly Subject<Unit> leftFlicks = new();
    private readonly Subject<Unit> rightFlicks = new();

    /// <summary>In units a second. A map that is slower stands still.</summary>
    [Stored]
    private float minMovePower = 0.03f;

    [Stored]
    private float maxMovePower = 5;

    /// <summary>What is left of the speed after a frame.</summary>
    [Stored]
    private float movePowerAttenuation = 0.85f;

    /// <summary>In pixels.</summary>
    [Stored]
    private float minFlickDist = 50;

    /// <summary>The speed that a finger gives when it crosses the whole screen in a frame.</summary>
    [Stored]
    private float scrollDistanceCorrection = 0.8f;

    [Stored]
    private float autoScrollSpeed = 1;

    /// <summary>The speed that a notch of the mouse's wheel gives.</summary>
    [Stored]
    private float wheelPower = 4;

    private AreaMapLogic? logic;
    private MapInfoEditData info = new();

    /// <summary>The highest first.</summary>
    private SectionCameraEditData[] sections = [];
    private int? currentSection;
    private float scrollPower;
    private float previousHeight;
    private (float Height, AsyncSubject<Unit> Arrival)? autoScroll;
    private Vector2 touchStartPosition;
    private Vector2? prevTouchPosition;

    /// <summary>How far above the middle of the screen the camera keeps what it looks at.</summary>
    [Stored]
    public float SlopeCorrection { get; set; }

    public Camera Camera { get; private set; } = null!;

    private float Height
    {
        get => Transform.LocalPosition.Y;
        set => Transform.PositionLocal(y: value);
    }

    private float Lowest => info.cameraMoveMin ?? float.MinValue;

    private float Highest => info.cameraMoveMax ?? float.MaxValue;

    public void Initialize(AreaMapLogic logic, Camera mapCamera) => (this.logic, Camera, previousHeight) = (logic, mapCamera, Height);

    public void SetEditData(MapInfoEditData editData)
    {
        (info, currentSection) = (editData, null);
        sections = [.. editData.SectionCameraEditDatas.Where(static section => section.sectionNo is not null).OrderByDescending(static section => section.sectionNo)];
    }

    public IObservable<Unit> OnCameraMoveAsObservable() => moves;

    public IObservable<Unit> OnFlickLeftAsObservable() => leftFlicks;

    public IObservable<Unit> OnFlickRightAsObservable() => rightFlicks;

    public bool CheckPointInScreen(Vector3 worldPoint) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(Camera.WorldToScreenPoint(worldPoint).AsVector2());

    public IObservable<Unit> MoveToSection(int sectionNo) => Find(sectionNo)?.start is { } start ? ScrollTo(start) : Observable.ReturnUnit();

    /// <param name="sectionNo">The camera stays within this section.</param>
    /// <param name="force">Also stops a map that coasts.</param>
    public IObservable<Unit> MoveTo(Vector3 worldPosition, int? sectionNo, bool immediate, bool force)
    {
        if (force || autoScroll is not null)
        {
            MoveFinish();
        }

        var section = Find(sectionNo);
        var height = Math.Clamp(Height + worldPosition.Y - Transform.Position.Y - SlopeCorrection, section?.min ?? Lowest, section?.max ?? Highest);
        if (!immediate)
        {
            return ScrollTo(height);
        }

        Height = height;
        SetMoveLimit();
        return Observable.ReturnUnit();
    }

    /// <summary>Stops the map. Whoever waits for its arrival goes on.</summary>
    public void MoveFinish()
    {
        var arrival = autoScroll?.Arrival;
        (autoScroll, scrollPower) = (null, 0);
        arrival?.OnNext(Unit.Default);
        arrival?.OnCompleted();
    }

    protected override void OnUpdate()
    {
        if (logic is null)
        {
            return;
        }

        ReadInput();
        Scroll();
        SetMoveLimit();
        UpdateCurrentSectionNo();
        if (Height != previousHeight)
        {
            previousHeight = Height;
            moves.OnNext(Unit.Default);
        }
    }

    private SectionCameraEditData? Find(int? sectionNo) => Array.Find(sections, section => section.sectionNo == sectionNo);

    private AsyncSubject<Unit> ScrollTo(float height) => (autoScroll = (height, autoScroll?.Arrival ?? new())).Value.Arrival;

    private void ReadInput()
    {
        var isFree = logic!.CanUserInput.Value && SolvaneSceneBase.IsUserInputEnabled;
        foreach (var touch in Input.Touches)
        {
            if (touch.FingerId == 0 && IsPointerOnField(touch.Position))
            {
                InputMove(isFree ? touch.Phase : TouchPhase.Began, touch.Position);
            }

            if (touch.FingerId == 0 && touch.IsOver)
            {
                prevTouchPosition = null;
            }
        }

        if (isFree && Input.Wheel.Y != 0 && IsPointerOnField(Input.PointerPosition))
        {
            scrollPower = Math.Clamp(scrollPower - (Input.Wheel.Y * wheelPower), -maxMovePower, maxMovePower);
        }
    }

    private bool IsPointerOnField(Vector2 position)
    {
        if (EventSystem.Current is not { } events)
        {
            return false;
        }

        events.RaycastAll(new(events) { Position = position }, hits);
        return hits.TrueForAll(static hit => hit.SceneObject!.Layer == (int)Layer.Field);
    }

    private void InputMove(TouchPhase phase, Vector2 position)
    {
        if (phase == TouchPhase.Began)
        {
            (scrollPower, touchStartPosition, prevTouchPosition) = (0, position, position);
        }
        else if (phase == TouchPhase.Moved && prevTouchPosition is { } previous)
        {
            var power = Time.DeltaSteps > 0 ? scrollDistanceCorrection * (position.Y - previous.Y) / Screen.Height / Time.DeltaSteps : 0;
            scrollPower = MathF.CopySign(Math.Clamp(Math.Abs(power), minMovePower, maxMovePower), power);
            prevTouchPosition = position;
            var flicks = FlickInput.IsFlick(touchStartPosition, position, minFlickDist) switch
            {
                FlickType.Left => leftFlicks,
                FlickType.Right => rightFlicks,
                _ => null,
            };
            flicks?.OnNext(Unit.Default);
        }
    }

    private void Scroll()
    {
        if (autoScroll is not { Height: var target })
        {
            Height -= scrollPower * Time.DeltaTime;
            scrollPower *= MathF.Pow(movePowerAttenuation, Time.DeltaSteps);
            scrollPower = Math.Abs(scrollPower) < minMovePower ? 0 : scrollPower;
            return;
        }

        var step = autoScrollSpeed * Time.DeltaTime;
        if (Math.Abs(target - Height) > step)
        {
            Height += MathF.CopySign(step, target - Height);
            return;
        }

        Height = target;
        MoveFinish();
    }

    private void SetMoveLimit()
    {
        if (Math.Clamp(Height, Lowest, Highest) is var allowed && allowed != Height)
        {
            Height = allowed;
            MoveFinish();
        }
    }

    private void UpdateCurrentSectionNo()
    {
        foreach (var section in sections)
        {
            if (section.min < Height)
            {
                if (section.sectionNo != currentSection)
                {
                    currentSection = section.sectionNo;
                    logic!.UpdateSectionName(currentSection!.Value);
                }

                return;
            }
        }
    }
}
