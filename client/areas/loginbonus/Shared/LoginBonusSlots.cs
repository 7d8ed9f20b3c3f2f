using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>Turns the slots of bonus calendars into rewards to show.</summary>
internal static class LoginBonusSlots
{
    public static ISolvaneObject ToReward(this LoginBonusMasterResponse slot) =>
        SolvaneObjectBase.Create(new() { ObjectCategory = slot.Category, ObjectId = slot.ObjectId, Num = slot.Num });

    public static ISolvaneObject WithNum(this ISolvaneObject reward)
    {
        reward.IconNumVisibility = Visibility.Visible;
        return reward;
    }

    /// <summary>The rewards of a page by their order. No two may have the same.</summary>
    public static SortedDictionary<int, ISolvaneObject> ToPage(this IEnumerable<LoginBonusMasterResponse> slots) =>
        new(slots.ToDictionary(static slot => slot.Order, static slot => slot.ToReward().WithNum()));

    public static LoginBonusMasterResponse Find(this IEnumerable<LoginBonusMasterResponse> slots, int order) =>
        slots.FirstOrDefault(slot => slot.Order == order) ?? throw new ArgumentException($"The bonus has no reward {order}.", nameof(order));
}
