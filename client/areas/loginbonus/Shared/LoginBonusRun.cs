using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>A bonus that players go through once, a reward a day. Its rewards stand on pages, and the last of each page is a special one.</summary>
public abstract class LoginBonusRun
{
    private readonly LoginBonusMasterResponse[] slots;

    /// <param name="slots">Those of all pages.</param>
    protected LoginBonusRun(LoginBonusMasterResponse[] slots, int pageNo, int order)
    {
        this.slots = [.. slots.OrderBy(static slot => slot.PageNo).ThenBy(static slot => slot.Order)];
        var place = Array.FindIndex(this.slots, slot => slot.PageNo == pageNo && slot.Order == order);
        if (place < 0)
        {
            throw new ArgumentException($"The bonus has no reward {order} on page {pageNo}.", nameof(order));
        }

        (BonusId, PageNo, Order, CurrentCount) = (this.slots[place].BonusId, pageNo, order, place + 1);
        NextFeaturedItemCount = Array.FindLastIndex(this.slots, slot => slot.PageNo == pageNo) + 1;
        PageItems = this.slots.Where(slot => slot.PageNo == pageNo).ToPage();
        CurrentItem = this.slots[place].ToReward();
        NextItem = this.slots.ElementAtOrDefault(place + 1)?.ToReward();
    }

    /// <summary>Names the pictures made for the bonus.</summary>
    public int BonusId { get; }

    /// <summary>The page that the player is on.</summary>
    public int PageNo { get; }

    /// <summary>Today's place on the page.</summary>
    public int Order { get; }

    /// <summary>The number of the day, from 1.</summary>
    public int CurrentCount { get; }

    /// <summary>The day on which the page's last reward comes.</summary>
    public int NextFeaturedItemCount { get; }

    /// <summary>The rewards of the page by their order.</summary>
    public IReadOnlyDictionary<int, ISolvaneObject> PageItems { get; }

    public ISolvaneObject CurrentItem { get; }

    /// <summary>None on the last day.</summary>
    public ISolvaneObject? NextItem { get; }

    /// <summary>The last reward of each page, with the number of its page and of its day.</summary>
    protected IEnumerable<(int PageNo, int Day, ISolvaneObject Item)> LastOfPages => slots
        .Select(static (slot, place) => (slot.PageNo, Day: place + 1, Slot: slot))
        .GroupBy(static entry => entry.PageNo, static (pageNo, entries) => entries.Last())
        .Select(static last => (last.PageNo, last.Day, last.Slot.ToReward().WithNum()));

    protected int DayCount => slots.Length;
}
