using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>Lets the player turn from one card to the next of a list, round and round, by arrows or by a swipe.</summary>
public sealed class AccessoryPager : ScriptComponent
{
    private int count;
    private int index;

    [Stored]
    public Button LeftArrow { get; set; } = null!;

    [Stored]
    public Button RightArrow { get; set; } = null!;

    [Stored]
    public SwipeInput SwipeInput { get; set; } = null!;

    [Stored]
    public UIElement Page { get; set; } = null!;

    /// <summary>The player wants the one before (-1) or the next (1).</summary>
    public IObservable<int> Steps => Observable.Merge(
            SwipeInput.OnLeftSwipeAsObservable().Merge(LeftArrow.OnClickAsObservable()).Select(static _ => -1),
            SwipeInput.OnRightSwipAsObservable().Merge(RightArrow.OnClickAsObservable()).Select(static _ => 1))
        .Where(_ => count > 1);

    /// <param name="shownIndex">Below 0 if the card isn't one of the list.</param>
    public void SetPlace(int shownIndex, int listCount)
    {
        (index, count) = (shownIndex < 0 ? listCount : shownIndex, listCount);
        LeftArrow.Show(count > 1);
        RightArrow.Show(count > 1);
    }

    public int IndexAfter(int step) => index + step >= count ? 0 : index + step < 0 ? count - 1 : index + step;

    /// <summary>Takes the step, and lets the card come in from that side.</summary>
    public IObservable<Unit> Turn(int step)
    {
        index = IndexAfter(step);
        return Page.PlayCampAnimation(step < 0 ? "CampContentPartSlideInFromLeft" : "CampContentPartSlideInFromRight");
    }
}
