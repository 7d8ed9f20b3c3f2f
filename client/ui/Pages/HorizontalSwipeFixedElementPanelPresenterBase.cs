using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Shared.Presenters;

public class HorizontalSwipeFixedElementPanelPresenterBaseArg<T>
{
    public int InitialIndex { get; set; }

    /// <summary>Leaves the player only the buttons.</summary>
    public bool DisableSwipe { get; set; }
}

/// <summary>A few elements side by side, of which one is seen. A turn lets all of them glide by one.</summary>
public abstract class HorizontalSwipeFixedElementPanelPresenterBase<T> : SolvanePresenterBase<HorizontalSwipeFixedElementPanelPresenterBaseArg<T>>
{
    private const float DragSpeed = 1.5f;
    private const float ChangedElementeByDragVolumePerScreenSize = 1.25f;

    /// <summary>Elements in each second.</summary>
    private const float AnimationSpeed = 2;

    private readonly SerialDisposable dragged = new();
    private float swipeSize;
    private bool isMoving;

    [Stored]
    public Button Prev { get; set; } = null!;

    [Stored]
    public Button Next { get; set; } = null!;

    /// <summary>Holds the elements, and moves.</summary>
    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public PanelBase SwipeZone { get; set; } = null!;

    [Stored]
    public UIElement[] Elements { get; set; } = [];

    public ReactiveProperty<int> CurrentIndex { get; } = new(0);

    private int MaxIndex => Elements.Length - 1;

    private float Place => Root.Transform.LocalPosition.X;

    public override void Initialize(HorizontalSwipeFixedElementPanelPresenterBaseArg<T> presenterArgument, SceneSharedParameters sceneShared)
    {
        dragged.AddTo(LifetimeDisposables);
        Observable.NextFrame().Subscribe(_ => InitialCalculation(Elements[0].RenderSize.Value.Width, presenterArgument.InitialIndex)).AddTo(LifetimeDisposables);
        Prev.SubscribeEachClick(sceneShared.CanUserInput, () => MovePrev().LastOrDefaultAsync()).AddTo(LifetimeDisposables);
        Next.SubscribeEachClick(sceneShared.CanUserInput, () => MoveNext().LastOrDefaultAsync()).AddTo(LifetimeDisposables);
        if (!presenterArgument.DisableSwipe)
        {
            var drag = SwipeZone.SceneObject.GetOrAddComponent<ObservableDragAndDropTrigger>();
            drag.OnDragAsObservable().Where(_ => !isMoving).Subscribe(data => MoveTo(Place + (data.Delta.X * DragSpeed))).AddTo(LifetimeDisposables);
            drag.OnEndDragAsObservable().Where(_ => !isMoving).Subscribe(_ => EndDrag()).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>Places the elements when their width is known.</summary>
    public void InitialCalculation(float swipeSize, int initialIndex)
    {
        this.swipeSize = swipeSize;
        var root = (RectTransform)Root.Transform;
        root.SetSize(new(swipeSize * Elements.Length, root.Rect.Height));
        root.LocalPosition = root.LocalPosition with { X = 0, Y = 0 };
        CurrentIndex.Value = initialIndex;
        CurrentIndex.Subscribe(index => (Prev.Interactable, Next.Interactable) = (index > 0, index < MaxIndex)).AddTo(LifetimeDisposables);
        SetPosition();
    }

    /// <summary>Shows the present element at once.</summary>
    public void SetPosition()
    {
        var index = CurrentIndex.Value;
        Root.Margin.Value = new(-index * swipeSize, 0, -(MaxIndex - index) * swipeSize, 0);
        MoveTo(PlaceOf(index));
    }

    /// <summary>Gives a value in each frame of the way, and ends when another element is there.</summary>
    public IObservable<Unit> MovePrev() => Move(-1, 0, Prev);

    /// <inheritdoc cref="MovePrev"/>
    public IObservable<Unit> MoveNext() => Move(1, MaxIndex, Next);

    public void MoveCurrent() => SetPosition();

    protected abstract void OnAfterMovePrev();

    protected abstract void OnAfterMoveNext();

    /// <summary>Where the root is when an element is in the middle.</summary>
    private float PlaceOf(int index) => swipeSize * ((MaxIndex / 2f) - index);

    private void EndDrag()
    {
        var way = Place - PlaceOf(CurrentIndex.Value);
        if (Math.Abs(way) <= swipeSize * (1 - (1 / ChangedElementeByDragVolumePerScreenSize)))
        {
            MoveCurrent();
        }
        else
        {
            dragged.Disposable = (way > 0 ? MovePrev() : MoveNext()).Subscribe();
        }
    }

    private IObservable<Unit> Move(int step, int end, Button button)
    {
        SolvaneAudioPlayer.SE.Play("SE_0003");
        if (CurrentIndex.Value == end || isMoving)
        {
            SetPosition();
            return Observable.ReturnUnit();
        }

        if (CurrentIndex.Value + step == end)
        {
            button.Interactable = false;
        }

        isMoving = true;
        var target = PlaceOf(CurrentIndex.Value + step);
        return Observable.EveryUpdate()
            .TakeWhile(_ => (Place - target) * step > 0)
            .Do(_ => MoveTo(Place - (step * swipeSize * Time.DeltaTime * AnimationSpeed)), () => Arrive(step))
            .ToUnit();
    }

    private void Arrive(int step)
    {
        isMoving = false;
        CurrentIndex.Value += step;
        SetPosition();
        SolvaneAudioPlayer.SE.Play("SE_0004");
        if (step < 0)
        {
            OnAfterMovePrev();
        }
        else
        {
            OnAfterMoveNext();
        }
    }

    private void MoveTo(float place) => Root.Transform.LocalPosition = Root.Transform.LocalPosition with { X = place };
}
