/*
 * Lays out a list as cells of the size of the view and makes scrolling come to rest on whole
 * pages. Page numbers aren't stored on their own: UpdateIndex works them out from the content
 * size, the view size and the normalized scroll position, and the methods that move the view call
 * it first. Jump sets the position at once, while Transition and the end of a drag go through
 * Glide, which moves it a little each frame. The first page is shown when the layout has given the
 * content a size.
 */
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Shows a list as pages of the size of the view. A flick glides to the next or the previous one.</summary>
public abstract class PagingCollectionPresenter<T, TSceneShared> : SolvaneCollectionPresenterBase<T, TSceneShared>
{
    /// <summary>
    /// Measured in normalized position. Interpolation comes ever closer without quite arriving, so
    /// within this distance the glide counts as finished.
    /// </summary>
    private const float GlideEnd = 0.0001f;

    private readonly ReactiveProperty<int> horizontalPageCount = new(0);
    private readonly ReactiveProperty<int> verticalPageCount = new(0);
    private readonly ReactiveProperty<int> horizontalCurrentPage = new(0);
    private readonly ReactiveProperty<int> verticalCurrentPage = new(0);
    private readonly SerialDisposable glide = new();
    private readonly SerialDisposable firstLayout = new();

    /// <summary>The first one below the presenter if none is set.</summary>
    [Stored]
    public ScrollRect? ScrollRect { get; set; }

    /// <summary>The larger, the faster it glides.</summary>
    [Stored]
    public float Speed { get; set; } = 12;

    /// <summary>
    /// Used once, after the first layout. A number outside the pages makes Jump throw.
    /// </summary>
    [Stored]
    public int InitialPage { get; set; }

    /// <summary>The index of the last page.</summary>
    public IReadOnlyReactiveProperty<int> HorizontalPageCount => horizontalPageCount;

    /// <inheritdoc cref="HorizontalPageCount"/>
    public IReadOnlyReactiveProperty<int> VerticalPageCount => verticalPageCount;

    public IReadOnlyReactiveProperty<int> HorizontalCurrentPage => horizontalCurrentPage;

    public IReadOnlyReactiveProperty<int> VerticalCurrentPage => verticalCurrentPage;

    private ScrollRect View => ScrollRect ??= GetComponentInChildren<ScrollRect>(true)!;

    private Vector2 ViewSize => (Vector2)Panel.VisualParent!.RenderSize.Value;

    public override void Initialize(IReadOnlyReactiveCollection<T> argument, TSceneShared sceneShared)
    {
        base.Initialize(argument, sceneShared);
        // Inertia would keep moving the view after a drag and work against the glide.
        View.Inertia = false;
        glide.AddTo(LifetimeDisposables);
        firstLayout.AddTo(LifetimeDisposables);
        View.On(UIEvents.BeginDrag).Subscribe(_ =>
        {
            // Notes the page where the drag begins, since StartAnimation counts from it.
            UpdateIndex();
            glide.Disposable = null;
        }).AddTo(LifetimeDisposables);
        View.On(UIEvents.EndDrag).Subscribe(drag => StartAnimation(drag.Delta)).AddTo(LifetimeDisposables);
        argument.ObserveCountChanged(notifyCurrentCount: true).Subscribe(_ => UpdateIndex()).AddTo(LifetimeDisposables);
        if (argument.Count > 0)
        {
            firstLayout.Disposable = Observable.EveryUpdate().Subscribe(_ => ShowInitialPage());
        }
    }

    public void Jump(int page, Orientation orientation = Orientation.Horizontal)
    {
        if (MustMove(page, orientation))
        {
            View.NormalizedPosition = SnapTo(page, orientation);
            UpdateIndex();
        }
    }

    /// <summary>The same, gliding.</summary>
    public void Transition(int page, Orientation orientation = Orientation.Horizontal)
    {
        if (MustMove(page, orientation))
        {
            Glide(SnapTo(page, orientation));
        }
    }

    /// <summary>Glides on after a drag.</summary>
    /// <param name="delta">Its last movement.</param>
    public void StartAnimation(Vector2 delta)
    {
        // Read before UpdateIndex, which moves on to the page now nearest. With a last page of 4,
        // a drag from page 1 to place 0.4 already reads as page 2 (1.6 rounded); counting from
        // there would skip to 3.
        var (column, row) = (HorizontalCurrentPage.Value, VerticalCurrentPage.Value);
        UpdateIndex();
        StartAnimation(Next(column, delta.X), Next(row, delta.Y));

        // A negative movement leads to the next page, so -5 on page 1 gives 2. No movement gives
        // null, which settles on the nearest page. Snap clamps a result beyond either end.
        static int? Next(int page, float way) => way == 0 ? null : page - Math.Sign(way);
    }

    public void StartAnimation(int? hPage, int? vPage) => Glide(GetSnapPosition(hPage, vPage));

    /// <summary>Where the view stands at these pages; the present ones if none are given.</summary>
    public Vector2 GetSnapPosition(int? hPage, int? vPage)
    {
        UpdateIndex();
        var present = View.NormalizedPosition;
        return new(
            Snap(View.Horizontal, hPage ?? HorizontalCurrentPage.Value, HorizontalPageCount.Value, present.X),
            Snap(View.Vertical, vPage ?? VerticalCurrentPage.Value, VerticalPageCount.Value, present.Y));
    }

    public void UpdateIndex()
    {
        var (content, view, place) = (View.Content!.SizeDelta, ViewSize, View.NormalizedPosition);
        // The last pages come first, because PageAt scales the position by them.
        horizontalPageCount.Value = LastPage(content.X, view.X);
        verticalPageCount.Value = LastPage(content.Y, view.Y);
        horizontalCurrentPage.Value = PageAt(place.X, HorizontalPageCount.Value);
        verticalCurrentPage.Value = PageAt(place.Y, VerticalPageCount.Value);
    }

    protected override void OnAfterCollectionReset() => horizontalCurrentPage.Value = verticalCurrentPage.Value = 0;

    /// <summary>Each page stands in a cell of the size of the view.</summary>
    protected override void AddItem(T model, int index)
    {
        var cell = new SceneObject($"Paging item container ({index})", typeof(RectTransform), typeof(CanvasRenderer)) { Layer = Panel.SceneObject.Layer };
        cell.Transform.SetParent(Panel.Transform, keepWorldPlace: false);
        // The cell takes its size from the scroll content host, not from the page inside it.
        cell.AddComponent<PagingCollectionItemContainer>().BasisElement = GetComponentInChildren<ScrollContentHost>(true);
        var page = SelectTemplate(model).Copy(cell.Transform);
        cell.Transform.SiblingIndex = index;
        Panel.OnTransformChildrenChanged();
        OnAfterItemAdd(page, model, index);
    }

    /// <summary>
    /// Content of 1000 in a view of 300 gives 3.3333, rounded up to 4 pages, so the last is 3.
    /// Rounding to four places first keeps a tiny float error from adding a page. A view without
    /// size, as before layout, gives 0 and avoids the division.
    /// </summary>
    private static int LastPage(float content, float view) => view <= 0 ? 0 : Math.Max(0, (int)MathF.Ceiling(MathF.Round(content / view, 4)) - 1);

    /// <summary>
    /// With a last page of 4, place 0.6 gives 2.4 and so page 2. The clamp covers a view pulled
    /// beyond its ends.
    /// </summary>
    private static int PageAt(float place, int last) => Math.Clamp((int)MathF.Round(last * place), 0, last);

    /// <summary>
    /// Page 3 with a last page of 4 stands at 0.75. An axis that doesn't scroll or has a single
    /// page keeps its place, which also avoids dividing by zero.
    /// </summary>
    private static float Snap(bool scrolls, int page, int last, float present) =>
        scrolls && last > 0 ? Math.Clamp(page, 0, last) / (float)last : present;

    private bool MustMove(int page, Orientation orientation)
    {
        // The range check needs fresh counts. Until the layout is known the last page is 0, and a
        // higher number throws.
        UpdateIndex();
        var isHorizontal = orientation == Orientation.Horizontal;
        var last = (isHorizontal ? HorizontalPageCount : VerticalPageCount).Value;
        if (page < 0 || page > last)
        {
            throw new ArgumentException(
                $"現在の PagingCollectionPresenter<T> オブジェクトが遷移可能なページは 0 ～ {last} です。指定されたページ番号は {page} です。", nameof(page));
        }

        return page != (isHorizontal ? HorizontalCurrentPage : VerticalCurrentPage).Value;
    }

    /// <summary>
    /// The other axis gets null and so settles on its nearest page.
    /// </summary>
    private Vector2 SnapTo(int page, Orientation orientation) =>
        orientation == Orientation.Horizontal ? GetSnapPosition(page, null) : GetSnapPosition(null, page);

    /// <summary>
    /// Assigning the new glide ends one still under way, so two never pull at the view together.
    /// </summary>
    private void Glide(Vector2 target) => glide.Disposable = Observable.EveryUpdate().Subscribe(_ =>
    {
        // At 60 frames a second and speed 12 the step is 0.2 of the remaining way. The clamp stops
        // a long frame from overshooting: 0.1 seconds would give 1.2.
        var place = Vector2.Lerp(View.NormalizedPosition, target, Math.Clamp(Time.DeltaTime * Speed, 0, 1));
        var isThere = Vector2.Distance(place, target) < GlideEnd;
        View.NormalizedPosition = isThere ? target : place;
        if (isThere)
        {
            // Cleared before UpdateIndex, whose listeners may start a new glide that clearing
            // afterwards would cancel.
            glide.Disposable = null;
            UpdateIndex();
        }
    });

    /// <summary>As soon as the layout knows the pages.</summary>
    private void ShowInitialPage()
    {
        UpdateIndex();
        if (HorizontalPageCount.Value > 0 || VerticalPageCount.Value > 0)
        {
            firstLayout.Disposable = null;
            View.NormalizedPosition = Vector2.Zero;
            // Pages run vertically here only if there is no second page across.
            Jump(InitialPage, HorizontalPageCount.Value == 0 ? Orientation.Vertical : Orientation.Horizontal);
        }
    }
}

/// <inheritdoc/>
public abstract class PagingCollectionPresenter<T> : PagingCollectionPresenter<T, SceneSharedParameters>;

/// <summary>A cell that is as large as another element.</summary>
[ExcludeFromStyle]
public sealed class PagingCollectionItemContainer : ContentControl
{
    private readonly SerialDisposable sizes = new();
    /// <summary>
    /// Null until the basis element has had a positive width and height. Until then the cell
    /// measures by its content.
    /// </summary>
    private Size? size;

    public UIElement? BasisElement
    {
        get;
        set
        {
            field = value;
            // A new basis replaces the subscription to the former one. Setting null ends it, but
            // the last size stays in force.
            sizes.Disposable = value?.RenderSize.Where(static size => size is { Width: > 0, Height: > 0 }).Subscribe(size =>
            {
                this.size = size;
                InvalidateMeasure();
            });
        }
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        sizes.AddTo(LifetimeDisposables);
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        // The base still has to run so that the content is measured, even when its result gives
        // way to the fixed size.
        var wanted = base.MeasureOverride(constraint, context);
        return size ?? wanted;
    }
}
