using System.Collections;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin;

namespace Solvane.Quorin.Core.Presenter;

/// <summary>A presenter on the screen and the rectangle it fills.</summary>
public sealed record PresenterPlace(ISimplePresenter Presenter, RectTransform Rectangle);

/// <summary>
/// Lets the player drag some presenters onto others. What is let go anywhere else returns to where it was.
/// Places are in pixels of the screen.
/// </summary>
public abstract class DragAndDropPresenterBase<T> : SolvanePresenterBase<T>, IDisposable
{
    private static readonly Logger Logger = new("DragAndDropPresenterBase");

    private readonly CompositeDisposable subscriptions = [];
    private readonly Subject<Vector2> drags = new();
    private readonly ReactiveProperty<bool> isDragging = new(false);
    private Vector3 originPosition;
    private int originSibling;

    [Stored]
    public ObservableDragAndDropTrigger DragAndDropTrigger { get; set; } = null!;

    /// <summary>Where the dragged presenter lies from the pointer, in the world.</summary>
    [Stored]
    public Vector2 PositionOffset { get; set; }

    /// <summary>Whether a presenter glides back instead of jumping.</summary>
    [Stored]
    public bool IsAnimationWhenReturnOriginalPosition { get; set; }

    [Stored]
    public int AnmiationFrameCount { get; set; } = 10;

    /// <summary>Where the dragged presenter is, each time it has moved.</summary>
    public IObservable<Vector2> OnDrag => drags;

    public IReadOnlyReactiveProperty<bool> IsDragging => isDragging;

    /// <summary>What can be dragged.</summary>
    protected abstract ISimplePresenter[] FromPresenters { get; }

    /// <summary>What it can be dropped on.</summary>
    protected abstract ISimplePresenter[] ToPresenters { get; }

    /// <summary>Whether a presenter stays where it was let go, and keeps its place in the drawing order.</summary>
    protected virtual bool IsPositionFixed => false;

    /// <summary>What is being dragged.</summary>
    protected PresenterPlace? DraggedPlace { get; private set; }

    public override void Initialize(T presenterArgument, SceneSharedParameters sceneShared)
    {
        DragAndDropTrigger.OnBeginDragAsObservable().Subscribe(BeginDrag).AddTo(subscriptions);
        DragAndDropTrigger.OnDragAsObservable().Where(_ => isDragging.Value).Subscribe(data => Move(data.Position)).AddTo(subscriptions);
        DragAndDropTrigger.OnEndDragAsObservable().Where(_ => isDragging.Value)
            .SelectMany(data => EndDrag(ToWorld(data.Position).WorldToScreenPoint()))
            .Subscribe()
            .AddTo(subscriptions);
    }

    public void Dispose()
    {
        subscriptions.Dispose();
        GC.SuppressFinalize(this);
    }

    public virtual void OnAfterDragTargetToOriginalPosition()
    {
    }

    /// <summary>Takes what is dragged back to where it was.</summary>
    /// <param name="from">The presenter whose place the glide is measured from, if not its own.</param>
    public IObservable<Unit> SetDragTargetToOriginalPosition(PresenterPlace? from)
    {
        if (IsPositionFixed || DraggedPlace is not { } dragged)
        {
            OnAfterDragTargetToOriginalPosition();
            return Observable.ReturnUnit();
        }

        var way = (from ?? dragged).Rectangle.Position - originPosition;
        var step = Vector2.Abs(new(way.X, way.Y)) / AnmiationFrameCount;
        if (IsAnimationWhenReturnOriginalPosition && step != Vector2.Zero)
        {
            return Observable.FromRoutine(() => Glide(dragged.Rectangle, step), this).Do(_ => PutBack(dragged.Rectangle));
        }

        PutBack(dragged.Rectangle);
        return Observable.ReturnUnit();
    }

    protected virtual PresenterPlace? DragTarget(Vector2 position) => Find(FromPresenters, position);

    protected virtual PresenterPlace? DragHit(Vector2 position) => Find(ToPresenters, position);

    protected virtual void BeginDrag(Vector2 position)
    {
        if (DragTarget(position) is not { } target)
        {
            return;
        }

        isDragging.Value = CanBeginDrag(target.Presenter);
        if (!isDragging.Value)
        {
            Logger.Info("cannotdrag");
            return;
        }

        (originPosition, originSibling) = (target.Rectangle.Position, target.Rectangle.SiblingIndex);
        DraggedPlace = target;
        Logger.Info("dragTarget to not null");
        if (!IsPositionFixed)
        {
            target.Rectangle.SetAsLastSibling();
        }

        OnAfterBeginDrag(target.Presenter);
    }

    protected virtual IObservable<Unit> EndDrag(Vector2 position)
    {
        if (DraggedPlace is not { } dragged)
        {
            isDragging.Value = false;
            return Observable.ReturnUnit();
        }

        var hit = DragHit(position);
        var end = hit is not null && CanDrop(dragged.Presenter, hit.Presenter) ? Drop(dragged, hit) : SetDragTargetToOriginalPosition(null);
        return end.SelectMany(_ => OnAfterEndDrag(dragged, hit)).Do(_ =>
        {
            isDragging.Value = false;
            Logger.Info("dragTarget to null");
            DraggedPlace = null;
        });
    }

    /// <summary>What is still dragged when the screen goes is put back.</summary>
    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        if (isDragging.Value && DraggedPlace is { } dragged)
        {
            (isDragging.Value, DraggedPlace) = (false, null);
            PutBack(dragged.Rectangle);
        }
    }

    /// <summary>Does what the drop means, and gives a value when it is done.</summary>
    protected abstract IObservable<Unit> Drop(PresenterPlace from, PresenterPlace to);

    protected virtual bool CanDrop(ISimplePresenter from, ISimplePresenter to) => true;

    protected virtual bool CanBeginDrag(ISimplePresenter target) => true;

    protected virtual void OnAfterBeginDrag(ISimplePresenter dragTarget)
    {
    }

    protected virtual IObservable<Unit> OnAfterEndDrag(PresenterPlace dragTarget, PresenterPlace? hitTarget) => Observable.ReturnUnit();

    /// <summary>The first presenter whose rectangle, centred on its position, holds the place.</summary>
    private static PresenterPlace? Find(ISimplePresenter[] presenters, Vector2 position) => presenters
        .Select(static presenter => new PresenterPlace(presenter, (RectTransform)presenter.SceneObject.Transform))
        .FirstOrDefault(place =>
        {
            var distance = Vector2.Abs(position - place.Rectangle.Position.WorldToScreenPoint());
            return distance.X <= place.Rectangle.Rect.Width / 2 && distance.Y <= place.Rectangle.Rect.Height / 2;
        });

    private static float Approach(float value, float goal, float step) =>
        step == 0 || MathF.Abs(value - goal) < step ? value : value - MathF.CopySign(step, value - goal);

    private Vector2 ToWorld(Vector2 screen) => screen.ScreenToWorldPoint() + PositionOffset;

    private void Move(Vector2 pointer)
    {
        if (DraggedPlace is { } dragged)
        {
            var world = ToWorld(pointer);
            dragged.Rectangle.Position(world.X, world.Y);
            drags.OnNext(world.WorldToScreenPoint());
        }
    }

    private void PutBack(RectTransform rectangle)
    {
        rectangle.SiblingIndex = originSibling;
        rectangle.Position(originPosition.X, originPosition.Y);
        OnAfterDragTargetToOriginalPosition();
    }

    private IEnumerator Glide(RectTransform rectangle, Vector2 step)
    {
        while (true)
        {
            yield return null;
            var place = rectangle.Position;
            var pace = step * Time.DeltaSteps;
            var next = new Vector3(Approach(place.X, originPosition.X, pace.X), Approach(place.Y, originPosition.Y, pace.Y), place.Z);
            if (next == place)
            {
                yield break;
            }

            rectangle.Position = next;
        }
    }
}
