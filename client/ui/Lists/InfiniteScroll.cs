namespace Solvane.Quorin.Features.UI.EngineUI;

/// <summary>Prepares and limits what an <see cref="InfiniteScroll"/> on the same object shows.</summary>
public interface IInfiniteScrollItemController
{
    void OnPostSetupItems();

    void OnUpdateItem(int itemCount, SceneObject obj);
}

/// <summary>Lets components on an item know its number.</summary>
public interface IInfiniteScrollItem
{
    void UpdateItem(int count);
}

/// <summary>
/// Scrolls a row or column without an end through a few objects of one size: one that leaves the view comes back at the
/// other end with another number. It lies on the content of a scroll view.
/// </summary>
public class InfiniteScroll : UIComponent
{
    private readonly List<RectTransform> itemList = [];
    private ScrollRect scroll = null!;
    private float prevAnchoredPosition;

    public enum DirectionType
    {
        Vertical,
        Horizontal,
    }

    [Stored]
    public DirectionType Direction { get; set; }

    [Stored]
    public float Space { get; set; }

    /// <summary>Told the number of an item and the object that shows it from now on.</summary>
    public event Action<int, SceneObject>? OnUpdateItem;

    public float ItemSize { get; private set; }

    /// <summary>How many items the view can show at once.</summary>
    public int VisibleItemCount { get; private set; }

    /// <summary>The number of the first object.</summary>
    public int CurrentItemNo { get; private set; }

    private bool IsVertical => Direction == DirectionType.Vertical;

    private float Step => ItemSize + Space;

    /// <summary>Falls while later items come into view.</summary>
    private float AnchoredPosition => IsVertical ? -RectTransform.AnchoredPosition.Y : RectTransform.AnchoredPosition.X;

    public IReadOnlyList<RectTransform> GetItems() => itemList;

    /// <summary>Makes the objects. <see cref="ContentUpdate"/> fills them.</summary>
    /// <param name="extendItemNum">How many more than the view can show.</param>
    public void Initialize(RectTransform itemTemplate, int extendItemNum)
    {
        CurrentItemNo = 0;
        scroll = Transform.Parent!.GetComponent<ScrollRect>()!;
        (scroll.Vertical, scroll.Horizontal, scroll.Content) = (IsVertical, !IsVertical, RectTransform);
        var (item, view) = (itemTemplate.Rect.Size, scroll.RectTransform.Rect.Size);
        ItemSize = IsVertical ? item.Y : item.X;
        VisibleItemCount = (int)MathF.Ceiling((IsVertical ? view.Y : view.X) / ItemSize);
        for (var i = 0; i < VisibleItemCount + extendItemNum; i++)
        {
            var copy = itemTemplate.Copy(Transform);
            copy.SceneObject.Name = $"{i}";
            Place(copy, i);
            itemList.Add(copy);
        }

        Array.ForEach(GetComponents<IInfiniteScrollItemController>(), static controller => controller.OnPostSetupItems());
        prevAnchoredPosition = AnchoredPosition;
    }

    /// <summary>Tells the numbers of all objects.</summary>
    public void ContentUpdate()
    {
        for (var i = 0; i < itemList.Count; i++)
        {
            OnUpdateItem?.Invoke(CurrentItemNo + i, itemList[i].SceneObject);
        }
    }

    protected override void OnUpdate()
    {
        if (itemList.Count == 0 || AnchoredPosition == prevAnchoredPosition)
        {
            return;
        }

        while (AnchoredPosition < prevAnchoredPosition && IsBeforeView(itemList[0]))
        {
            Recycle(0, itemList.Count - 1, CurrentItemNo + itemList.Count);
            CurrentItemNo++;
        }

        while (AnchoredPosition > prevAnchoredPosition && IsAfterView(itemList[^1]))
        {
            CurrentItemNo--;
            Recycle(itemList.Count - 1, 0, CurrentItemNo);
        }

        prevAnchoredPosition = AnchoredPosition;
    }

    private void Recycle(int from, int to, int number)
    {
        var item = itemList[from];
        itemList.RemoveAt(from);
        itemList.Insert(to, item);
        Place(item, number);
        OnUpdateItem?.Invoke(number, item.SceneObject);
    }

    private void Place(RectTransform item, int number) =>
        item.AnchoredPosition = IsVertical ? new(0, -number * Step) : new(number * Step, 0);

    private bool IsBeforeView(RectTransform item)
    {
        var (place, view) = (item.RelativeTo(scroll.RectTransform), scroll.RectTransform.Rect);
        return IsVertical ? place.Y > view.Max.Y : place.Max.X < view.X;
    }

    private bool IsAfterView(RectTransform item)
    {
        var (place, view) = (item.RelativeTo(scroll.RectTransform), scroll.RectTransform.Rect);
        return IsVertical ? place.Max.Y < view.Y : place.X > view.Max.X;
    }
}
