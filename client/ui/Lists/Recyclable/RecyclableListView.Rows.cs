/*
 * Keeps a window of rows over the data source: the list of rows runs from top to bottom in item
 * order, and idle rows wait in a pool that is the first child. LayoutChildrenCore starts from no
 * rows and places the first ones, the fill methods add more at either end, and
 * RecycleOutOfViewChildren takes back those far outside. Rows come in through RequestInstantiation
 * and Place and leave through Recycle. When items come or go, the rows are renumbered first, and
 * then added to or rebuilt where the change touches them.
 */
namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>Rows stand below each other without gaps. Their places are measured downwards from the top of the view.</summary>
public partial class RecyclableListView
{
    private readonly List<RecyclableViewHolder> rows = [];

    public SceneObject RecyclableViewPool => field.Alive() ?? (field = CreatePool());

    /// <summary>
    /// Place ties rows to the upper edge, and offsets run upwards, so an OffsetMax.Y of -30 is a
    /// top of 30.
    /// </summary>
    private static float TopOf(RecyclableViewHolder row) => -row.RectTransform.OffsetMax.Y;

    private static float BottomOf(RecyclableViewHolder row) => -row.RectTransform.OffsetMin.Y;

    private static void OffsetChildrenBy(List<RecyclableViewHolder> rows, float down) =>
        rows.ForEach(row => row.RectTransform.AnchoredPosition -= new Vector2(0, down));

    private SceneObject CreatePool()
    {
        var pool = ViewSelector!.CreateViewPool();
        pool.Transform.SetParent(Transform, keepWorldPlace: false);
        // Rows count their sibling places from 1, after the pool.
        pool.Transform.SetAsFirstSibling();
        return pool;
    }

    private void LayoutChildrenCore(int startIndex, (int First, int Last) formerlyVisible)
    {
        if (startIndex < 0)
        {
            throw new ArgumentOutOfRangeException(nameof(startIndex), "開始位置は0以上を指定してください。");
        }

        // Checked before the upper bound, because an empty source comes with a start of 0, which
        // would throw there.
        if (DataSource.Count == 0)
        {
            return;
        }

        if (startIndex >= DataSource.Count)
        {
            throw new ArgumentOutOfRangeException(nameof(startIndex), "開始位置が要素の最大数を上回っています。");
        }

        if (ViewportHeight <= 0 || ViewportWidth <= 0)
        {
            // There is no room yet; when it comes, the list begins here.
            preservedIndices = startIndex == 0 ? formerlyVisible : (startIndex, startIndex);
            return;
        }

        if (InitialPosition == RecyclableListViewInitialPosition.Last)
        {
            // Builds upwards from the lower edge: in a view of 100, rows of 40 get tops of 60, 20
            // and -20, and the last ends the loop.
            for (var top = ViewportHeight; startIndex >= 0 && top >= 0; startIndex--)
            {
                top = TopOf(AddBefore(startIndex, top));
            }
        }
        else
        {
            for (var bottom = 0f; startIndex < DataSource.Count && bottom <= ViewportHeight; startIndex++)
            {
                bottom = BottomOf(AddAfter(startIndex, bottom));
            }
        }

        // A move by nothing pulls a list that begins too low up to the top, or else may add rows
        // above. It does not fill downwards, so that follows.
        ScrollBy(Vector2.Zero, skipProcessScrollingEdge: false);
        FillForwards();
    }

    /// <summary>Puts a row for an item above all others, with its bottom at the place.</summary>
    private RecyclableViewHolder AddBefore(int index, float bottom) => Place(RequestInstantiation(index, 0), bottom, isBottom: true);

    /// <summary>Puts a row for an item below all others, with its top at the place.</summary>
    private RecyclableViewHolder AddAfter(int index, float top) => Place(RequestInstantiation(index, rows.Count), top, isBottom: false);

    private RecyclableViewHolder RequestInstantiation(int index, int position)
    {
        var item = DataSource.GetItem(index);
        var viewName = ViewSelector!.GetViewName(item);
        // A row fits only items with the same view name, as its objects were made for that kind.
        var holder = RecyclableViewPool.Children().Select(static idle => idle.GetComponent<RecyclableViewHolder>())
            .FirstOrDefault(idle => idle is { CanReuse: true } && idle.ViewName == viewName);
        if (holder is null)
        {
            holder = ViewSelector.CreateViewHolder(viewName, item);
            holder.ViewName = viewName;
        }

        holder.Transform.SetParent(Transform, keepWorldPlace: false);
        holder.Transform.SiblingIndex = 1 + position;
        rows.Insert(position, holder);
        ViewSelector.OnActivateObject(holder.SceneObject, index, item);
        holder.Index = index;
        // Binding must come before Place, which asks the filled row for its height.
        ViewSelector.OnDataBind(holder, index, item);
        return holder;
    }

    private RecyclableViewHolder Place(RecyclableViewHolder row, float edge, bool isBottom)
    {
        var height = LayoutUtilityEx.GetPreferredHeight(row.RectTransform, 0);
        row.RectTransform.SetInsetAndSizeFromParentEdge(RectEdge.Left, 0, ViewportWidth);
        // A bottom of 100 and a height of 40 give an inset of 60 from the top.
        row.RectTransform.SetInsetAndSizeFromParentEdge(RectEdge.Top, isBottom ? edge - height : edge, height);
        return row;
    }

    /// <summary>Adds rows until the view is full and some more stand below it.</summary>
    private void FillForwards()
    {
        if (IsEmpty || TopOf(rows[^1]) >= ViewportHeight)
        {
            return;
        }

        // Counts only new rows that start at or below the lower edge. With a view of 100, a last
        // bottom of 80, rows of 40 and 2 to keep, it adds rows at 80, 120 and 160.
        for (var beyond = 0; !IsLastDataItemGenerated && (BottomOf(rows[^1]) < ViewportHeight || beyond < OutOfViewMaxCount);)
        {
            beyond += TopOf(AddAfter(IndexGeneratedDataItemLast + 1, BottomOf(rows[^1]))) >= ViewportHeight ? 1 : 0;
        }
    }

    /// <summary>Adds rows until the view is full and some more stand above it.</summary>
    private void FillBackwards()
    {
        if (IsEmpty || BottomOf(rows[0]) <= 0)
        {
            return;
        }

        // Each new row becomes the first, so the next one goes above it with the index before.
        for (var beyond = 0; !IsFirstDataItemGenerated && (TopOf(rows[0]) > 0 || beyond < OutOfViewMaxCount);)
        {
            beyond += BottomOf(AddBefore(IndexGeneratedDateItemFirst - 1, TopOf(rows[0]))) <= 0 ? 1 : 0;
        }
    }

    private void RecycleOutOfViewChildren()
    {
        var below = rows.Count - IndexLastChildInViewport - OutOfViewMaxCount;
        for (; IndexLastChildInViewport > 0 && below > 0; below--)
        {
            Recycle(rows.Count - 1);
        }

        // Rows without a height may stand at the very top.
        for (var above = IndexFirstChildInViewport - OutOfViewMaxCount; above > 0 && TopOf(rows[0]) < 0; above--)
        {
            // Each removal lowers the index of the first row in view, so the count is taken once:
            // with that index at 4 and 2 to keep, two rows go.
            Recycle(0);
        }
    }

    private void RecycleAll()
    {
        while (!IsEmpty)
        {
            Recycle(0);
        }
    }

    private void Recycle(int position)
    {
        var row = rows[position];
        rows.RemoveAt(position);
        // A row that was destroyed elsewhere only leaves the list and can't join the pool.
        if (!row.IsAlive)
        {
            return;
        }

        var pool = RecyclableViewPool.Transform;
        row.SceneObject.SetActive(false);
        row.Transform.SetParent(pool, keepWorldPlace: false);
        if (pool.ChildCount > RecyclableViewPoolSize)
        {
            var oldest = pool.GetChild(0).SceneObject;
            // Marked and taken out first, so that neither the search for idle rows nor the child
            // count meets it again.
            oldest.GetComponent<RecyclableViewHolder>()?.MarkAsNonReusable();
            oldest.Transform.SetParent(null);
            EngineObject.Destroy(oldest);
        }
    }

    private void OnItemInserted(int newItemIndex)
    {
        // ResumeLayout lays everything out anew, so nothing needs renumbering now.
        if (IsLayoutSuspended)
        {
            return;
        }

        // Taken before the renumbering, as the cases below compare with the old numbers. With rows
        // 3 to 8, an item at 5 turns 5 to 8 into 6 to 9 and leaves a gap, hence a rebuild; one at
        // 3 only shifts the numbers.
        var (first, last) = (IndexGeneratedDateItemFirst, IndexGeneratedDataItemLast);
        foreach (var row in rows.Where(row => row.Index >= newItemIndex))
        {
            row.Index++;
        }

        if (first == NoIndex || (newItemIndex == last + 1 && IsLastChildInViewport && IsNews(DataSource.GetItem(newItemIndex))))
        {
            Append(newItemIndex);
        }
        else if (newItemIndex == last + 1)
        {
            FillForwards();
        }
        else if (newItemIndex == 0 && first == 0 && IsFirstChildInViewport)
        {
            Prepend();
        }
        else if (newItemIndex > first && newItemIndex <= last)
        {
            RebuildInPlace();
        }
    }

    private void OnItemRemoved(int formerIndex)
    {
        // The removed item's own row keeps its number, so if it stood at the edge of the view, the
        // rebuild begins with the item that took its place.
        foreach (var row in rows.Where(row => row.Index > formerIndex))
        {
            row.Index--;
        }

        RebuildInPlace();
    }

    private void Append(int index)
    {
        overstretching = 0;
        var row = AddAfter(index, IsEmpty ? 0 : BottomOf(rows[^1]));
        if (InitialPosition == RecyclableListViewInitialPosition.Last)
        {
            ScrollBy(new(0, row.RectTransform.GetHeight()), skipProcessScrollingEdge: false);
            // The former last row may have been cut off, so scrolling by the new height can fall
            // short: in a view of 100, a bottom of 110 and a new row of 20 still end at 110, and
            // this moves them up by 10.
            OffsetChildrenBy(rows, Math.Min(0, ViewportHeight - BottomOf(rows[^1])));
        }
    }

    private void Prepend()
    {
        overstretching = 0;
        var row = AddBefore(0, TopOf(rows[0]));
        if (InitialPosition == RecyclableListViewInitialPosition.First)
        {
            ScrollBy(new(0, -row.RectTransform.GetHeight()), skipProcessScrollingEdge: false);
            // Likewise at the top: a first row that was cut off by 10 leaves the new one at -10,
            // and this brings it down to 0.
            OffsetChildrenBy(rows, Math.Max(0, -TopOf(rows[0])));
        }
        else
        {
            // A short list makes room for it.
            ProcessScrollingEdge(scrollToBottom: true);
        }
    }
}
