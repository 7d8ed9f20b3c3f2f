/*
 * Moves one layer of scenery a step at a time and tells its strips when to send copies round to
 * the back. Initialize must come first: it collects the parts and gives the strips the width from
 * which each step is reckoned. Both ways of scrolling wake the copies about to be seen, move the
 * parts, then count the step and recycle.
 */
namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Something that a layer of scenery moves.</summary>
public interface IBattleBackgroundScrollable
{
    /// <summary>
    /// Strips go by scrollSize, a distance; a sliding picture goes by scrollPageSize, a share of
    /// its width.
    /// </summary>
    IObservable<Unit> Scroll(float duration, float scrollSize, float scrollPageSize);

    void ScrollImmediate(float scrollSize, float scrollPageSize);
}

/// <summary>One layer of a battle's scenery.</summary>
public sealed class BattleBackgroundScroller : ScriptComponent
{
    private BattleBackground parent = null!;
    private IBattleBackgroundScrollable[] scrollables = [];
    private int scrollCount;
    private int recycleCount;

    /// <summary>The length of each strip.</summary>
    [Stored]
    private int _spriteCount = 2;

    /// <summary>The layer that the fighters stand on.</summary>
    [Stored]
    public bool IsMiddleLayer { get; private set; }

    /// <summary>The share of a picture's width that one scroll moves.</summary>
    [Stored]
    public float ScrollPageSize { get; private set; } = 0.5f;

    public BattleBackgroundImage[] BackgroundImages => field ??= GetComponentsInChildren<BattleBackgroundImage>(includeInactive: true);

    public void Initialize(BattleBackground parent, float orthographicSize, bool cloneTemplate)
    {
        this.parent = parent;
        var uvImages = GetComponentsInChildren<BattleBackgroundUvScrollImage>(includeInactive: true);
        scrollables = [.. BackgroundImages, .. uvImages];
        Array.ForEach(BackgroundImages, image => image.Initialize(orthographicSize, _spriteCount, cloneTemplate));
        Array.ForEach(uvImages, image => image.Initialize(orthographicSize));
    }

    /// <summary>
    /// The first strip's width serves the whole layer, so a layer needs at least one strip.
    /// </summary>
    public float GetScrollSize() => BackgroundImages[0].SpriteWidth * ScrollPageSize;

    public IObservable<Unit> Scroll()
    {
        var size = GetScrollSize();
        BeforeScroll(size);
        // The step is counted inside the returned sequence, once all parts have arrived, so the
        // caller has to subscribe for it to happen.
        return Observable.WhenAll(Array.ConvertAll(scrollables, part => part.Scroll(parent.ScrollDurationInSecond, size, ScrollPageSize))).Do(_ => AfterScroll());
    }

    public void ScrollImmediate()
    {
        var size = GetScrollSize();
        BeforeScroll(size);
        Array.ForEach(scrollables, part => part.ScrollImmediate(size, ScrollPageSize));
        AfterScroll();
    }

    private void BeforeScroll(float scrollSize) => Array.ForEach(BackgroundImages, image => image.SetSpritesActiveForScroll(scrollSize));

    private void AfterScroll()
    {
        scrollCount++;
        if (CalcToRecycleSpriteCount() is >= 1 and var count)
        {
            Array.ForEach(BackgroundImages, image => image.Recycle(count));
            recycleCount += count;
        }
    }

    /// <summary>
    /// Whole pictures passed but not yet recycled. At 0.5 a step, step 1 gives 0, step 2 gives 1,
    /// step 3 gives (int)(1.5 - 1) = 0 and step 4 gives 1 again.
    /// </summary>
    private int CalcToRecycleSpriteCount() => (int)((ScrollPageSize * scrollCount) - recycleCount);
}
