using Solvane.Share.Responses.Deck;

namespace Solvane.Quorin.Areas.Deck.Scripts;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A place for an accessory in a deck.</summary>
public class DeckAccessory : DisposableLogicBase
{
    /// <param name="accessory">What the slot holds.</param>
    public DeckAccessory(DeckAccessoryResponse response, Accessory? accessory)
    {
        AccessoryCategory = response.AccessoryCategory;
        SlotName = response.SlotName;
        Position = response.Position;
        SubSlotNo = response.SubSlotNo;
        IsAvailable = response.IsAvailable;
        UserAccessoryId = response.UserAccessoryId;
        SetAccessory(accessory);
    }

    protected DeckAccessory(DeckAccessory other)
    {
        AccessoryCategory = other.AccessoryCategory;
        SlotName = other.SlotName;
        Position = other.Position;
        SubSlotNo = other.SubSlotNo;
        IsAvailable = other.IsAvailable;
        UserAccessoryId = other.UserAccessoryId;
        Accessory = other.Accessory;
    }

    public AccessoryCategory AccessoryCategory { get; }

    public string SlotName { get; }

    public int Position { get; }

    /// <summary>0 for a main slot.</summary>
    public int SubSlotNo { get; }

    public bool IsAvailable { get; }

    public long? UserAccessoryId { get; private set; }

    public Accessory? Accessory { get; private set; }

    public DeckAccessorySupportSkill[] DeckAccessorySupportSkills { get; private set; } = [];

    public virtual bool IsReleasable => false;

    public virtual string UnlockDesc => "";

    public void UpdateAccessory(Accessory? newAccessory)
    {
        UserAccessoryId = newAccessory?.UserAccessoryId;
        SetAccessory(newAccessory);
    }

    public bool IsFitCategory(AccessoryCategory toAccessoryCategory) => AccessoryCategory == AccessoryCategory.Other || AccessoryCategory == toAccessoryCategory;

    public IObservable<DeckResponse> SetAccessory(RoleType roleType, int deckId, long newUserAccessoryId) =>
        new SolvaneClient().Deck.SetAccessoryAsync(roleType, deckId, AccessoryCategory, Position, newUserAccessoryId);

    public IObservable<DeckResponse> RemoveAccessory(RoleType roleType, int deckId) =>
        new SolvaneClient().Deck.RemoveAccessoryAsync(roleType, deckId, AccessoryCategory, Position);

    public IObservable<DeckResponse> ChangeAccessory(RoleType roleType, int deckId, AccessoryCategory category1, int position1, AccessoryCategory category2, int position2) =>
        new SolvaneClient().Deck.ChangeAccessoryAsync(roleType, deckId, category1, position1, category2, position2);

    public IObservable<DeckResponse> ShiftAccessory(RoleType roleType, int deckId, AccessoryCategory category1, int position1, AccessoryCategory category2, int position2) =>
        new SolvaneClient().Deck.ShiftAccessoryAsync(roleType, deckId, category1, position1, category2, position2);

    /// <summary>Opens the slot in every deck of the player's.</summary>
    public IObservable<DeckAccessorySlotUnlockResultResponse> UnlockAccessorySlot() => new SolvaneClient().Deck.UnlockAccessorySlotAsync(AccessoryCategory, Position).Do(reply =>
    {
        var user = ApplicationContext.Current.User;
        user.DeckManager.UpdateByUnlock(reply);
        if (reply.AccessoryMaterials is { } materials)
        {
            user.AccessoryMaterialList.ReplaceAllByResponse(materials);
        }
    });

    private void SetAccessory(Accessory? accessory)
    {
        Accessory = accessory;
        DeckAccessorySupportSkills = [.. (accessory?.GetAllSupportSkills() ?? []).Select(skill => new DeckAccessorySupportSkill(this, skill))];
    }
}
