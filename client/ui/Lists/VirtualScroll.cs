namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>Lets the component on an item of a <see cref="VirtualScroll"/> know what to show.</summary>
public interface VirtualScrollItem
{
    void UpdateItem(object argument);
}

/// <summary>
/// Shows a long list of data as a grid in a scroll view, with elements only for what fits into the view and two blocks
/// more. A block is a row of a list that scrolls up and down, or a column of one that scrolls sideways.
/// </summary>
[RequiresComponent(typeof(SolvaneIgnoreArrangePanel))]
public class VirtualScroll : TalmetBehaviour
{
    private static readonly Logger logger = new(nameof(VirtualScroll));

    private readonly List<UIElement> items = [];

    /// <summary>The number that each element shows.</summary>
    private readonly List<int> shown = [];

    private IReadOnlyList<object> list = [];
    private Vector2 cell;
    private Vector2 itemSize;
    private Thickness itemMargin;
    private int blockContentCount;

    public enum DirectionType
    {
        Vertical,
        Horizontal,
    }

    /// <summary>None if something else moves the content.</summary>
    [Stored]
    public ScrollRect? ScrollRect { get; set; }

    [Stored]
    public DirectionType Direction { get; set; }

    [Stored]
    public UIElement ListItemPrefab { get; set; } = null!;

    /// <summary>The gap between two blocks.</summary>
    [Stored]
    public Vector2 Space { get; set; }

    /// <summary>Wins over the item's own width if it is above 0.</summary>
    [Stored]
    public BoundedLengthReactiveProperty DesignationItemWidth { get; } = new(Length.RelativeZero);

    /// <summary>Wins over the item's own height if it is above 0.</summary>
    [Stored]
    public BoundedLengthReactiveProperty DesignationItemHeight { get; } = new(Length.RelativeZero);

    /// <summary>Has no effect before the list has been made.</summary>
    public IReadOnlyList<object> ItemList
    {
        get => list;
        set
        {
            if (items.Count > 0)
            {
                list = value;
                SetItemRootSize();
                UpdateItems(force: true);
            }
        }
    }

    private bool IsVertical => Direction == DirectionType.Vertical;

    private RectTransform Rect => ScrollRect.Alive()?.Content ?? (RectTransform)Transform;

    private SolvaneIgnoreArrangePanel Panel => field ??= GetComponent<SolvaneIgnoreArrangePanel>()!;

    private float BlockStep => IsVertical ? cell.Y + Space.Y : cell.X + Space.X;

    /// <summary>Makes the elements one frame later, when the layout knows how much room there is. Called once.</summary>
    public void Initialize(IReadOnlyList<object> _list) => Observable.TimerFrames(2).Subscribe(_ =>
    {
        list = _list;
        MeasureItems();
        SetItemRootSize();
        CreateItems();
        Observable.EveryUpdate().Subscribe(_ => UpdateItems(force: false)).AddTo(LifetimeDisposables);
    }).AddTo(LifetimeDisposables);

    private void MeasureItems()
    {
        itemMargin = UIElement.Absolute(ListItemPrefab.Margin, UIScreen.Size);
        var width = DesignationItemWidth.Value.Value > 0 ? DesignationItemWidth.Value : ListItemPrefab.Width.Value;
        var height = DesignationItemHeight.Value.Value > 0 ? DesignationItemHeight.Value : ListItemPrefab.Height.Value;
        itemSize = new(width.ToAbsoluteWidth(), height.ToAbsoluteHeight());
        var outer = itemSize + new Vector2(itemMargin.Left + itemMargin.Right, itemMargin.Top + itemMargin.Bottom);
        var area = GetArea();
        blockContentCount = Math.Max(1, (int)(IsVertical ? area.X / outer.X : area.Y / outer.Y));
        cell = IsVertical ? new(area.X / blockContentCount, outer.Y) : new(outer.X, area.Y / blockContentCount);
        logger.DebugFormat("itemsize:{0} area:{1} blockContent:{2}", outer, area, blockContentCount);
    }

    private Vector2 GetArea() => ScrollRect.Alive()?.RectTransform.GetSize() ?? new(Panel.ConstraintSize.Width, Panel.ConstraintSize.Height);

    private void SetItemRootSize()
    {
        var blocks = (list.Count + blockContentCount - 1) / blockContentCount;
        var length = Math.Max(0, (blocks * BlockStep) - (IsVertical ? Space.Y : Space.X));
        (IsVertical ? Panel.SpecificHeight : Panel.SpecificWidth).Value = IsVertical ? Length.FromHeight(length) : Length.FromWidth(length);
    }

    private void CreateItems()
    {
        var area = GetArea();
        var blocks = (int)MathF.Ceiling(IsVertical ? area.Y / cell.Y : area.X / cell.X) + 2;
        for (var i = 0; i < blocks * blockContentCount; i++)
        {
            var item = ListItemPrefab.Copy(Transform);
            item.SceneObject.Name = $"{i}";
            (item.Width.Value, item.Height.Value) = (Length.FromAbsolute(itemSize.X), Length.FromAbsolute(itemSize.Y));
            items.Add(item);
            shown.Add(-1);
        }

        UpdateItems(force: true);
    }

    /// <summary>Each number belongs to the same element however the list was scrolled, so that only what is new is filled.</summary>
    private void UpdateItems(bool force)
    {
        var firstBlock = Math.Max(0, (int)(GetScrolledLength() / BlockStep) - 1);
        for (var number = firstBlock * blockContentCount; number < (firstBlock * blockContentCount) + items.Count; number++)
        {
            var element = number % items.Count;
            if (force || shown[element] != number)
            {
                shown[element] = number;
                Show(items[element], number);
            }
        }
    }

    private void Show(UIElement item, int number)
    {
        var isThere = number < list.Count;
        item.ShowInPlace(isThere);
        if (isThere)
        {
            Place(item, number);
            item.GetComponent<VirtualScrollItem>()!.UpdateItem(list[number]);
        }
    }

    /// <summary>Puts an item into the middle of its cell, across the way in which the list scrolls.</summary>
    private void Place(UIElement item, int number)
    {
        var (block, slot) = (number / blockContentCount * BlockStep, number % blockContentCount);
        var free = (cell - itemSize - new Vector2(itemMargin.Left + itemMargin.Right, itemMargin.Top + itemMargin.Bottom)) / 2;
        var corner = IsVertical
            ? new Vector2((slot * cell.X) + free.X + itemMargin.Left, block + itemMargin.Top)
            : new Vector2(block + itemMargin.Left, (slot * cell.Y) + free.Y + itemMargin.Top);
        var (place, pivot) = (item.RectTransform, item.RectTransform.Pivot);
        place.Place(new(0, 1), new(0, 1), pivot, new(corner.X + (itemSize.X * pivot.X), -corner.Y - (itemSize.Y * (1 - pivot.Y))), itemSize);
        item.InvalidateMeasure();
    }

    /// <summary>How much of the content lies before the view.</summary>
    private float GetScrolledLength()
    {
        var (content, frame) = (Rect.RelativeTo(Rect.Parent!), ((RectTransform)Rect.Parent!).Rect);
        return Math.Max(0, IsVertical ? content.Max.Y - frame.Max.Y : frame.X - content.X);
    }
}
