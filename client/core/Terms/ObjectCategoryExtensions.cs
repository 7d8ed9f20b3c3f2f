namespace Solvane.Quorin.Core.Extensions;

/// <summary>By which words possessions are counted.</summary>
public static class ObjectCategoryExtensions
{
    private static readonly Dictionary<ObjectCategory, Term.Shared> units = new()
    {
        [ObjectCategory.Jewel] = Term.Shared.CategoryGemUnit,
        [ObjectCategory.PaidJewel] = Term.Shared.CategoryGemUnit,
        [ObjectCategory.Gil] = Term.Shared.CategoryMoneyUnit,
        [ObjectCategory.RareMedal] = Term.Shared.CategoryMedalUnit,
        [ObjectCategory.FriendPoint] = Term.Shared.CategoryGachaPointUnit,
        [ObjectCategory.GoisuPoint] = Term.Shared.CategoryGoisuPointUnit,
        [ObjectCategory.JobPoint] = Term.Shared.CategoryJobPointUnit,
        [ObjectCategory.Character] = Term.Shared.CategoryCharacterUnit,
        [ObjectCategory.CharacterGrowMaterial] = Term.Shared.CategoryCharacterGrowMaterialUnit,
        [ObjectCategory.Accessory] = Term.Shared.CategoryAccessoryUnit,
        [ObjectCategory.AccessoryMaterial] = Term.Shared.CategoryAccessoryMaterialUnit,
        [ObjectCategory.GatherBoostItem] = Term.Shared.CategoryCollectingBallUnit,
        [ObjectCategory.ConsumableItem] = Term.Shared.CategoryItemUnit,
        [ObjectCategory.ItemSet] = Term.Shared.CategoryItemSetUnit,
        [ObjectCategory.GachaTicket] = Term.Shared.CategoryGachaTicketUnit,
        [ObjectCategory.QuestTicket] = Term.Shared.CategoryQuestTicketUnit,
        [ObjectCategory.Voice] = Term.Shared.CategoryVoiceUnit,
        [ObjectCategory.Stamp] = Term.Shared.CategoryStampUnit,
        [ObjectCategory.DeckSlotExtension] = Term.Shared.CategoryDeckNumExtensionUnit,
        [ObjectCategory.StaminaBoostCount] = Term.Shared.CategoryApBoostUnit,
        [ObjectCategory.SkillReserveCount] = Term.Shared.CategoryApBoostUnit,
        [ObjectCategory.FriendSlot] = Term.Shared.CategoryAdditionalFriendNumUnit,
        [ObjectCategory.CrafterMaxLevelExtension] = Term.Shared.CategoryAdditionalCrafterMaxLevelUnit,
        [ObjectCategory.Hairstyle] = Term.Shared.CategoryAvatarPartUnit,
        [ObjectCategory.AvatarFace] = Term.Shared.CategoryAvatarPartUnit,
        [ObjectCategory.Costume] = Term.Shared.CategoryAvatarPartUnit,
        [ObjectCategory.AvatarWeapon] = Term.Shared.CategoryAvatarPartUnit,
        [ObjectCategory.PotIngredient] = Term.Shared.CategoryCookingMaterialUnit,
    };

    /// <summary>Money is named by its sum, such as 3,000金幣, everything else by its name and count.</summary>
    public static string NameWithNum(this ObjectCategory self, string name, long num) => self == ObjectCategory.Gil ? num.AsMoney() : name + num.AsCount();

    /// <summary>Empty for what isn't counted.</summary>
    public static string GetUnit(this ObjectCategory self) => units.TryGetValue(self, out var unit) ? unit.GetTerm() : "";
}
