using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;

namespace Solvane.Server;

/// <summary>Answers the calls that open slots and fill them. One accessory may be in any number of decks.</summary>
internal sealed class Equipping(Session session, DeckRecords records, DeckSlots slots, DeckAdvice advice, AccessoryRecords accessories, StackRecords stacks, Deeds deeds)
    : IAnswers<IDeck>
{
    private Player Player => session.Player;

    public DeckResponse SetAccessoryAsync(RoleType roleType, int deckId, AccessoryCategory accessoryCategory, int position, long newUserAccessoryId)
    {
        var deck = Player.GetOwnDeck(roleType, deckId);
        Put(deck, slots.Get(accessoryCategory, position), newUserAccessoryId);
        return Equipped(deck);
    }

    /// <summary>The two slots exchange what they hold.</summary>
    public DeckResponse ChangeAccessoryAsync(RoleType roleType, int deckId, AccessoryCategory accessoryCategory1, int position1, AccessoryCategory accessoryCategory2, int position2)
    {
        var (deck, one, other) = (Player.GetOwnDeck(roleType, deckId), slots.Get(accessoryCategory1, position1), slots.Get(accessoryCategory2, position2));
        var (ofOne, ofOther) = (TakeOut(deck, one), TakeOut(deck, other));
        Put(deck, one, ofOther);
        Put(deck, other, ofOne);
        return Equipped(deck);
    }

    /// <summary>What the first slot holds moves to the second, in place of what was there.</summary>
    public DeckResponse ShiftAccessoryAsync(RoleType roleType, int deckId, AccessoryCategory accessoryCategory1, int position1, AccessoryCategory accessoryCategory2, int position2)
    {
        var deck = Player.GetOwnDeck(roleType, deckId);
        Put(deck, slots.Get(accessoryCategory2, position2), TakeOut(deck, slots.Get(accessoryCategory1, position1)) ?? throw Refusal.Because("這個欄位是空的。"));
        return Equipped(deck);
    }

    public DeckResponse RemoveAccessoryAsync(RoleType roleType, int deckId, AccessoryCategory accessoryCategory, int position)
    {
        var deck = Player.GetOwnDeck(roleType, deckId);
        TakeOut(deck, slots.Get(accessoryCategory, position));
        return records.Of(Player, deck);
    }

    public DeckResponse RemoveAccessoryAllAsync(RoleType roleType, int deckId)
    {
        var deck = Player.GetOwnDeck(roleType, deckId);
        deck.Accessories.Clear();
        return records.Of(Player, deck);
    }

    public DeckResponse[] RemoveAccessoryByAllDeckAsync(long userAccessoryId)
    {
        var piece = Player.GetAccessory(userAccessoryId);
        return [.. Player.Decks.FindAll(deck => deck.Accessories.RemoveAll(worn => worn.UserAccessoryId == piece.Id) > 0).Select(deck => records.Of(Player, deck))];
    }

    public DeckResponse EditRecommendAccessoryAsync(RoleType roleType, int deckId, DeckAccessoryPriorityCategory category, bool ignoreUnusedSSR, bool ignoreUnusedSR)
    {
        var deck = Player.GetOwnDeck(roleType, deckId);
        deck.Accessories = advice.AccessoriesFor(Player, deck, category, rank => rank == AccessoryRank.SSR ? ignoreUnusedSSR : rank == AccessoryRank.SR && ignoreUnusedSR);
        return deck.Accessories.Count > 0 ? Equipped(deck) : records.Of(Player, deck);
    }

    public DeckAccessorySlotUnlockResultResponse UnlockAccessorySlotAsync(AccessoryCategory accessoryCategory, int position)
    {
        slots.Unlock(Player, slots.Get(accessoryCategory, position));
        var all = records.Of(Player);
        return new() { Decks = [.. all.Decks], DeckAccessorySlotUnlockInfos = all.DeckAccessorySlotUnlockInfos, AccessoryMaterials = stacks.AccessoryMaterials(Player) };
    }

    private static long? TakeOut(Deck deck, DeckSlotRow slot)
    {
        var id = deck.Accessories.Find(slot.Holds)?.UserAccessoryId;
        deck.Accessories.RemoveAll(slot.Holds);
        return id;
    }

    private void Put(Deck deck, DeckSlotRow slot, long? userAccessoryId)
    {
        TakeOut(deck, slot);
        if (userAccessoryId is not { } id)
        {
            return;
        }

        var piece = Player.GetAccessory(id);
        var recipe = accessories.KindOf(piece).Recipe;
        Refusal.Unless(DeckSlots.IsOpen(Player, slot), "這個欄位還沒有解鎖。");
        Refusal.Unless(slot.Fits(recipe.Category), "這件飾品放不進這個欄位。");
        Refusal.Unless(accessories.CanWear(piece, deck.Role, deck.JobId, accessories.TotalLuckOf(Player)), "還不符合這件飾品的裝備條件。");
        Refusal.Unless(deck.Accessories.All(worn => accessories.KindOf(Player.GetAccessory(worn.UserAccessoryId)).Recipe != recipe), "牌組已經裝備了同一種飾品。");
        deck.Accessories.Add(new(slot.Category, slot.Position, id));
    }

    private DeckResponse Equipped(Deck deck)
    {
        deck.Accessories.ForEach(worn => Player.GetAccessory(worn.UserAccessoryId).IsUsed = true);
        deeds.Report(Player, Deed.EquipAccessory);
        deeds.Reach(Player, Deed.DeckPower, records.PowerOf(Player, deck).TotalPower());
        return records.Of(Player, deck);
    }
}
