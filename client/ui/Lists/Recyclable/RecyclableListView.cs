namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>Which end of a list stays where it is when items come.</summary>
public enum RecyclableListViewInitialPosition
{
    First,
    Last,
}

/// <summary>
/// A list of rows of different kinds and heights that scrolls up and down. It has rows only for what is in view and a few
/// more, and uses them again. New items may come at either end.
/// </summary>
public partial class RecyclableListView : UIComponent, ILayoutController, IInitializePotentialDragHandler, IBeginDragHandler,
    IDragHandler, IEndDragHandler, IScrollHandler
{
    private const int NoIndex = -1;

    private readonly SerialDisposable _dataSourceSubscriptions = new();
    private readonly Subject<Unit> _onLayoutResumed = new();
    private (int First, int Last) preservedIndices = (NoIndex, NoIndex);

    public IRecyclableListViewDataSource DataSource
    {
        get;
        set
        {
            if (!ReferenceEquals(field, value))
            {
                field = value;
                RebuildContents();
            }
        }
    } = EmptyRecyclableListViewDataSource.Instance;

    [Stored]
    public RecyclableViewSelectorBase? ViewSelector
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RebuildContents();
            }
        }
    }

    /// <summary>How many rows are kept beyond the view.</summary>
    [Stored]
    public int OutOfViewMaxCount { get; set; } = 2;

    /// <summary>How many idle rows are kept.</summary>
    [Stored]
    public int RecyclableViewPoolSize { get; set; } = 10;

    [Stored]
    public RecyclableListViewInitialPosition InitialPosition { get; set; }

    /// <summary>Whether the list goes on to an item that comes below the last one in view. Others wait to be scrolled to.</summary>
    public Predicate<object?> IsNews { get; set; } = static _ => true;

    public int IndexGeneratedDateItemFirst => rows.Count == 0 ? NoIndex : rows[0].Index;

    public int IndexGeneratedDataItemLast => rows.Count == 0 ? NoIndex : rows[^1].Index;

    /// <summary>Among the rows.</summary>
    public int IndexFirstChildInViewport => rows.Count == 0 ? NoIndex : Math.Max(0, rows.FindIndex(static row => BottomOf(row) > 0));

    /// <inheritdoc cref="IndexFirstChildInViewport"/>
    public int IndexLastChildInViewport => rows.Count == 0 ? NoIndex : Math.Max(0, rows.FindLastIndex(row => TopOf(row) < ViewportHeight));

    public float ViewportWidth { get; private set; }

    public float ViewportHeight { get; private set; }

    public int VisibleCount => IsEmpty ? 0 : IndexLastChildInViewport - IndexFirstChildInViewport + 1;

    public int IndexVisibleFirst => IsEmpty ? NoIndex : IndexGeneratedDateItemFirst + IndexFirstChildInViewport;

    public int IndexVisibleLast => IsEmpty ? NoIndex : IndexGeneratedDateItemFirst + IndexLastChildInViewport;

    public bool IsEmpty => rows.Count == 0;

    public int GeneratedCount => rows.Count;

    public bool IsFirstDataItemGenerated => IndexGeneratedDateItemFirst == 0;

    public bool IsLastDataItemGenerated => !IsEmpty && DataSource.Count == IndexGeneratedDataItemLast + 1;

    public bool IsFirstDataItemVisible => IsFirstDataItemGenerated && TopOf(rows[0]) >= 0;

    public bool IsLastDataItemVisible => IsLastDataItemGenerated && IsLastChildInViewport;

    public bool IsFirstChildInViewport => !IsEmpty && BottomOf(rows[0]) >= 0;

    public bool IsLastChildInViewport => !IsEmpty && TopOf(rows[^1]) <= ViewportHeight;

    public bool IsLayoutSuspended { get; private set; }

    /// <summary>Lays the list out anew from an item on; without one from the end at which it begins.</summary>
    public void RebuildContents(int? startIndex = null)
    {
        if (IsLayoutSuspended)
        {
            return;
        }

        var formerlyVisible = (IndexVisibleFirst, IndexVisibleLast);
        preservedIndices = (NoIndex, NoIndex);
        _dataSourceSubscriptions.Disposable = null;
        RecycleAll();
        if (ViewSelector.Alive() is null)
        {
            return;
        }

        var start = startIndex ?? (InitialPosition == RecyclableListViewInitialPosition.Last ? Math.Max(0, DataSource.Count - 1) : 0);
        LayoutChildrenCore(start, formerlyVisible);
        _dataSourceSubscriptions.Disposable = new CompositeDisposable(
            DataSource.OnItemsChanged.Subscribe(_ => RebuildContents()),
            DataSource.OnItemInserted.Subscribe(OnItemInserted),
            DataSource.OnItemModified.Where(index => index >= IndexGeneratedDateItemFirst && index <= IndexGeneratedDataItemLast).Subscribe(_ => RebuildInPlace()),
            DataSource.OnItemRemoved.Subscribe(OnItemRemoved));
    }

    /// <summary>Leaves the rows as they are until <see cref="ResumeLayout"/>, while the list can't be seen.</summary>
    public void SuspendLayout()
    {
        if (!IsLayoutSuspended)
        {
            IsLayoutSuspended = true;
            preservedIndices = (IndexVisibleFirst, IndexVisibleLast);
        }
    }

    public void ResumeLayout()
    {
        if (IsLayoutSuspended)
        {
            IsLayoutSuspended = false;
            RebuildViewport(force: true);
            _onLayoutResumed.OnNext(Unit.Default);
        }
    }

    public IObservable<Unit> OnLayoutResumed() => _onLayoutResumed;

    /// <summary>Only the list itself places its rows.</summary>
    void ILayoutController.SetLayoutHorizontal()
    {
    }

    /// <inheritdoc cref="ILayoutController.SetLayoutHorizontal"/>
    void ILayoutController.SetLayoutVertical()
    {
    }

    protected override void OnAwake() => RebuildViewport(force: false);

    protected override void OnDisabled()
    {
        hand = null;
        StopScrolling();
        preservedIndices = (IndexVisibleFirst, IndexVisibleLast);
    }

    protected override void OnDestroyed() => _dataSourceSubscriptions.Dispose();

    protected override void OnRectChanged() => RebuildViewport(force: false);

    protected override void OnParentChanged() => RebuildViewport(force: false);

    /// <summary>Takes in a new size of the view and shows the same items in it.</summary>
    private void RebuildViewport(bool force)
    {
        if (IsLayoutSuspended)
        {
            return;
        }

        var kept = force || IsEmpty ? preservedIndices : (IndexVisibleFirst, IndexVisibleLast);
        (ViewportWidth, ViewportHeight) = (RectTransform.GetWidth(), RectTransform.GetHeight());
        RebuildAt(kept);
    }

    /// <summary>Lays the rows out anew, showing what they show now, and where they do, as far as it is still there.</summary>
    private void RebuildInPlace()
    {
        if (IsEmpty || IsLayoutSuspended)
        {
            RebuildContents();
            return;
        }

        var (first, last) = (rows[IndexFirstChildInViewport], rows[IndexLastChildInViewport]);
        var cut = InitialPosition == RecyclableListViewInitialPosition.Last ? BottomOf(last) - ViewportHeight : TopOf(first);
        RebuildAt((first.Index, last.Index));
        ScrollBy(new(0, -cut), skipProcessScrollingEdge: false);
    }

    private void RebuildAt((int First, int Last) visible) => RebuildContents(visible is { First: >= 0, Last: >= 0 } && DataSource.Count > 0
        ? Math.Min(InitialPosition == RecyclableListViewInitialPosition.Last ? visible.Last : visible.First, DataSource.Count - 1)
        : null);
}
