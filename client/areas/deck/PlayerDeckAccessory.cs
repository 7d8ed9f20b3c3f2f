/*
 * Ties a deck's accessory slot to what the player owns and to the unlock rules that the deck
 * manager holds. Whether the slot can be released and which text it bears are worked out from
 * those rules at each reading, so neither goes stale when they change.
 */
using Solvane.Share.Responses.Deck;

namespace Solvane.Quorin.Areas.Deck.Scripts;

/// <summary>A place for an accessory in a deck of the player's, which may still be locked.</summary>
public sealed class PlayerDeckAccessory : DeckAccessory
{
    /// <summary>
    /// An id that the player's list doesn't contain gives null, as an empty slot does.
    /// </summary>
    public PlayerDeckAccessory(DeckAccessoryResponse response)
        : base(response, response.UserAccessoryId is { } id ? ApplicationContext.Current.User.AccessoryList.ByKey.GetValueOrDefault(id) : null)
    {
    }

    /// <summary>A copy whose skills don't count.</summary>
    public PlayerDeckAccessory(DeckAccessory arg)
        : base(arg)
    {
    }

    public override bool IsReleasable => UnlockInfo.IsReleasable;

    public override string UnlockDesc => GetUnlockDesc(UnlockInfo);

    /// <summary>
    /// The key leaves out SubSlotNo, and a missing pair of category and position throws.
    /// </summary>
    private DeckAccessorySlotUnlockInfoResponse UnlockInfo => ApplicationContext.Current.User.DeckManager.AccessorySlotUnlockInfos[(AccessoryCategory, Position)];

    /// <summary>What stands on the locked slot.</summary>
    public string GetUnlockDesc(DeckAccessorySlotUnlockInfoResponse unlockInfo)
    {
        if (unlockInfo.IsAvailable)
        {
            return "";
        }

        // Tested before the conditions, so a sub-slot bears this short text whatever they are.
        if (SubSlotNo > 0)
        {
            return "解鎖";
        }

        if (unlockInfo.IsReleasable)
        {
            return "可解鎖";
        }

        // The patterns ask for at least one condition, as All is true for an empty list. Only rank
        // conditions show the first one's value; rank mixed with material, or no condition, falls
        // to the general text.
        return unlockInfo.Conditions switch
        {
            [var first, ..] conditions when HasOnly(conditions, AccessorySlotUnlockConditionType.UserRankReached) => Term.Deck.UnlockByRank.GetTermFormat(first.ConditionValue),
            [_, ..] conditions when HasOnly(conditions, AccessorySlotUnlockConditionType.MaterialDelivery) => Term.Deck.UnlockBYMaterial.GetTerm(),
            _ => "確認\n解鎖條件",
        };
    }

    private static bool HasOnly(DeckAccessorySlotUnlockConditionResponse[] conditions, AccessorySlotUnlockConditionType type) =>
        conditions.All(condition => condition.ConditionType == type);
}
