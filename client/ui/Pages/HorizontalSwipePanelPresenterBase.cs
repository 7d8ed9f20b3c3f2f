using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Shared.Presenters;

public class HorizontalSwipePanelPresenterBaseArg<T>
{
    /// <summary>An item for each page.</summary>
    public List<T> ArgmentList { get; set; } = [];

    public int InitialIndex { get; set; }
}

/// <summary>
/// Any number of pages on three panels. The middle one is seen; when the player turns the page, the panels slide, jump back and
/// show the next items.
/// </summary>
public abstract class HorizontalSwipePanelPresenterBase<T> : SolvanePresenterBase<HorizontalSwipePanelPresenterBaseArg<T>>
{
    private const float DragSpeed = 1.5f;

    /// <summary>How much harder it is to pull the first or last page further.</summary>
    private const float Resistance = 0.2f;

    private const float SmallestMove = 1 / 6f;
    private const float RestRadius = 30;
    private const float TapInterval = 0.3f;

    private readonly SerialDisposable motion = new();
    private Vector3 defaultLocalPos;
    private float size;

    [Stored]
    public Button? Prev { get; set; }

    [Stored]
    public Button? Next { get; set; }

    /// <summary>Holds the three panels, and moves.</summary>
    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public UIElement LeftElement { get; set; } = null!;

    [Stored]
    public UIElement CenterElement { get; set; } = null!;

    [Stored]
    public UIElement RightElement { get; set; } = null!;

    /// <summary>As wide as a page; the screen if there is none.</summary>
    [Stored]
    public UIElement? BaseWidth { get; set; }

    [Stored]
    public float TransitionDuration { get; set; } = 0.45f;

    public ReactiveProperty<int> CurrentIndex { get; } = new(0);

    /// <summary>The player sees another page come while <see cref="CurrentIndex"/> is still that of the last one.</summary>
    public bool IsSliding { get; private set; }

    protected SolvanePresenterBase<T> Left { get; private set; } = null!;

    protected SolvanePresenterBase<T> Center { get; private set; } = null!;

    protected SolvanePresenterBase<T> Right { get; private set; } = null!;

    protected ReactiveProperty<List<T>> ArgumentList { get; } = new([]);

    protected int MaxIndex { get; private set; }

    private float Offset => Root.Transform.LocalPosition.X - defaultLocalPos.X;

    public override void Initialize(HorizontalSwipePanelPresenterBaseArg<T> presenterArgument, SceneSharedParameters sceneShared)
    {
        defaultLocalPos = Root.Transform.LocalPosition;
        (Left, Center, Right) = (PresenterOf(LeftElement), PresenterOf(CenterElement), PresenterOf(RightElement));
        size = BaseWidth.Alive()?.RenderSize.Value.Width ?? UIScreen.Size.Width;
        (CurrentIndex.Value, ArgumentList.Value) = (presenterArgument.InitialIndex, presenterArgument.ArgmentList);
        CurrentIndex.Subscribe(ChangeView).AddTo(LifetimeDisposables);
        ArgumentList.Subscribe(_ => RefreshMaxIndex(CurrentIndex.Value)).AddTo(LifetimeDisposables);
        motion.AddTo(LifetimeDisposables);
        Turn(Prev, MovePrev, sceneShared);
        Turn(Next, MoveNext, sceneShared);
        var drag = Root.SceneObject.GetOrAddComponent<ObservableDragAndDropTrigger>();
        drag.OnDragAsObservable().Subscribe(data => Drag(data.Delta.X)).AddTo(LifetimeDisposables);
        drag.OnEndDragAsObservable().Subscribe(_ => EndDrag()).AddTo(LifetimeDisposables);
    }

    /// <summary>Slides back to the last page if the present one is gone.</summary>
    public void RefreshMaxIndex(int newCurrentIndex)
    {
        MaxIndex = Math.Max(0, ArgumentList.Value.Count - 1);
        if (CurrentIndex.Value > MaxIndex)
        {
            CurrentIndex.Value = MaxIndex + 1;
            MovePrev();
        }

        ChangeView(newCurrentIndex);
    }

    /// <summary>Shows other pages.</summary>
    public void ResetArgumentList(HorizontalSwipePanelPresenterBaseArg<T> argument)
    {
        // A page that is just being turned belongs to the former ones.
        motion.Disposable = null;
        IsSliding = false;
        MoveTo(0);
        CurrentIndex.Value = argument.InitialIndex;
        ArgumentList.Value = argument.ArgmentList;
        RefreshMaxIndex(argument.InitialIndex);
    }

    /// <summary>Offers the ways that there are from a page.</summary>
    public void ChangeView(int index)
    {
        Prev.Alive()?.Interactable = index > 0;
        Next.Alive()?.Interactable = index < MaxIndex;
        LeftElement.ShowInPlace(index != 0);
        RightElement.ShowInPlace(index < MaxIndex);
    }

    public void MovePrev() => Move(-1, 0, Prev);

    public void MoveNext() => Move(1, MaxIndex, Next);

    /// <summary>Lets the page glide back to its place.</summary>
    public void MoveDefault() => motion.Disposable = Observable.EveryUpdate().TakeWhile(_ => Math.Abs(Offset) > RestRadius).Subscribe(
        _ => MoveTo(Offset - (Math.Sign(Offset) * Math.Min(Math.Abs(Offset), 2 * size * Time.DeltaTime))),
        () => MoveTo(0));

    /// <summary>The left panel shall show the item before the present one, the right panel the one after it.</summary>
    protected abstract void OnAfterMovePrev();

    /// <inheritdoc cref="OnAfterMovePrev"/>
    protected abstract void OnAfterMoveNext();

    protected virtual void OnBeforeMove()
    {
    }

    private static SolvanePresenterBase<T> PresenterOf(UIElement element) => element.GetComponent<SolvanePresenterBase<T>>()!;

    private void Turn(Button? button, Action move, SceneSharedParameters sceneShared) => button.Alive()?.OnClickAsObservable()
        .Where(_ => sceneShared.CanUserInput.Value)
        .ThrottleFirst(TapInterval)
        .Subscribe(_ => move())
        .AddTo(LifetimeDisposables);

    private void Drag(float way)
    {
        if (!IsSliding)
        {
            motion.Disposable = null;
            var isPastEnd = (CurrentIndex.Value == 0 && Offset > size * SmallestMove) || (CurrentIndex.Value == MaxIndex && Offset < -size * SmallestMove);
            MoveTo(Offset + (way * DragSpeed * (isPastEnd ? Resistance : 1)));
        }
    }

    private void EndDrag()
    {
        if (IsSliding)
        {
            return;
        }

        if (Offset > size * SmallestMove)
        {
            MovePrev();
        }
        else if (Offset < -size * SmallestMove)
        {
            MoveNext();
        }
        else
        {
            MoveDefault();
        }
    }

    /// <param name="end">The page from which there is no way further.</param>
    private void Move(int step, int end, Button? button)
    {
        if (IsSliding)
        {
            return;
        }

        OnBeforeMove();
        SolvaneAudioPlayer.SE.Play("SE_0003");
        if (CurrentIndex.Value == end)
        {
            MoveDefault();
            return;
        }

        if (CurrentIndex.Value + step == end)
        {
            button.Alive()?.Interactable = false;
        }

        IsSliding = true;
        var place = Root.Transform.LocalPosition;
        var slide = TweenLocalPosition.Add(Root.SceneObject, TransitionDuration, defaultLocalPos.X - (step * size), place.Y, place.Z);
        slide.Easing = Easing.Of(EasingFamily.Quadratic, EasingSide.Out);
        motion.Disposable = slide.OnCompleteAsObservable().SelectMany(static _ => Observable.NextFrame()).Subscribe(_ => Arrive(step));
    }

    private void Arrive(int step)
    {
        IsSliding = false;
        CurrentIndex.Value += step;
        MoveTo(0);
        SolvaneAudioPlayer.SE.Play("SE_0004");
        if (step < 0)
        {
            OnAfterMovePrev();
        }
        else
        {
            OnAfterMoveNext();
        }

        Root.InvalidateMeasure();
    }

    private void MoveTo(float offset) => Root.Transform.LocalPosition = Root.Transform.LocalPosition with { X = defaultLocalPos.X + offset };
}
