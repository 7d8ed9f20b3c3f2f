/*
 * Caps an endless scroll by sizing its content to ItemNum items and hiding objects whose number
 * falls outside them. InfiniteScroll.Initialize calls OnPostSetupItems, which subscribes to the
 * scroll; from then on ContentUpdate and scrolling reach OnUpdateItem.
 */
namespace Solvane.Quorin.Features.UI.EngineUI;

/// <summary>Gives an endless scroll an end: so many items and no more.</summary>
[RequiresComponent(typeof(InfiniteScroll))]
public class ItemControllerLimited : UIComponent, IInfiniteScrollItemController
{
    [Stored]
    public int ItemNum { get; set; }

    private InfiniteScroll Scroll => field ??= GetComponent<InfiniteScroll>()!;

    public void SetItemNum(int num, bool keepScrollPosition)
    {
        ItemNum = num;
        Add(0, keepScrollPosition);
    }

    /// <param name="num">Below 0 to take items away.</param>
    /// <param name="keepScrollPosition">Otherwise the view moves on by what was added.</param>
    public void Add(int num, bool keepScrollPosition)
    {
        ItemNum += num;
        var isVertical = Scroll.Direction == InfiniteScroll.DirectionType.Vertical;
        if (isVertical)
        {
            RectTransform.SetHeight(LengthOf(ItemNum));
        }
        else
        {
            RectTransform.SetWidth(LengthOf(ItemNum));
        }

        if (!keepScrollPosition && Scroll.VisibleItemCount < ItemNum)
        {
            RectTransform.AnchoredPosition += isVertical ? new(0, LengthOf(num)) : new(-LengthOf(num), 0);
        }
    }

    public void OnPostSetupItems()
    {
        Scroll.OnUpdateItem += OnUpdateItem;
        // Lengths need ItemSize, which Initialize has set by now, so a count given earlier gets
        // its proper length here.
        Add(0, keepScrollPosition: true);
    }

    public void OnUpdateItem(int itemCount, SceneObject obj)
    {
        // The scroll itself runs past both ends and may give -1 or ItemNum; such objects are
        // hidden.
        var isThere = itemCount >= 0 && itemCount < ItemNum;
        obj.SetActive(isThere);
        if (isThere)
        {
            Array.ForEach(obj.GetComponents<IInfiniteScrollItem>(), item => item.UpdateItem(itemCount));
        }
    }

    /// <summary>
    /// Gaps stand only between items: 3 of size 100 with a space of 10 give 320, and 0 items give
    /// 0, not -10.
    /// </summary>
    private float LengthOf(int count) => (count * Scroll.ItemSize) + (Math.Max(0, count - 1) * Scroll.Space);
}
