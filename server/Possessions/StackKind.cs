using Solvane.Share.Logics;
using Solvane.Share.Responses.General;

namespace Solvane.Server;

/// <summary>A category of things that are only counted.</summary>
/// <param name="Limit">The most of one thing that a player may have. Of what has the limit 1, a second one is simply lost.</param>
/// <param name="Names">The things that there are, by id; none where the id doesn't count or no table lists them.</param>
/// <param name="Common">Those that everybody has from the start.</param>
internal sealed record StackKind(int Limit, Dictionary<int, string>? Names = null, HashSet<int>? Common = null)
{
    private const int MostPoints = 9_999_999;
    private const int MostThings = 9_999;

    /// <summary>Whether all ids mean the same thing.</summary>
    public bool IsSingle { get; private init; }

    public static Dictionary<ObjectCategory, StackKind> AllIn(InitialMasterDataResponse master) => new()
    {
        [ObjectCategory.Jewel] = Single(MostPoints),
        [ObjectCategory.PaidJewel] = Single(MostPoints),
        [ObjectCategory.Gil] = Single(Purse.MostGil),
        [ObjectCategory.RareMedal] = Single(MostPoints),
        [ObjectCategory.FriendPoint] = Single(MostPoints),
        [ObjectCategory.GoisuPoint] = Single(MostPoints),
        [ObjectCategory.JobPoint] = Single(MostPoints),
        [ObjectCategory.StaminaBoostCount] = Single(MostThings),
        [ObjectCategory.SkillReserveCount] = Single(MostThings),
        [ObjectCategory.FriendSlot] = Single(MostThings),
        [ObjectCategory.DeckSlotExtension] = new(MostThings),
        [ObjectCategory.CrafterMaxLevelExtension] = new(MostThings),
        [ObjectCategory.CharacterGrowMaterial] = Things(master.GrowMaterialMasterResponses.Select(row => (row.MaterialId, row.Name))),
        [ObjectCategory.AccessoryMaterial] = Things(master.AccessoryMaterialMasterResponse.Select(row => (row.AccessoryMaterialId, row.Name))),
        [ObjectCategory.GatherBoostItem] = Things(master.GatherCrystalMasterResponses.Select(row => (row.Id, row.Name))),
        [ObjectCategory.ConsumableItem] = Things(master.ItemMasterResponses.Select(row => (row.ItemId, row.Name))),
        [ObjectCategory.GachaTicket] = Things(master.GachaTicketMasterResponses.Select(row => (row.TicketId, row.Name))),
        [ObjectCategory.QuestTicket] = Things(master.QuestTicketMasterResponses.Select(row => (row.TicketId, row.Name))),
        [ObjectCategory.PotIngredient] = Things(master.CookingMaterialMasterResponse.Select(row => (row.CookingMaterialId, row.Name))),
        [ObjectCategory.Stamp] = Once(master.StampMasterResponses.Select(row => (row.StampId, row.Name, row.IsDefault))),
        [ObjectCategory.Emotion] = Once(master.EmotionMasterResponses.Select(row => (row.EmotionId, row.Name, row.AcquireType != EmotionAcquireType.Individual))),
        [ObjectCategory.Voice] = Once(master.VoiceMasterResponses.Select(row => (row.VoiceId, row.Name, row.AcquireType != VoiceAcquireType.Individual))),
        [ObjectCategory.Hairstyle] = Parts(master, AvatarPartCategory.Hair),
        [ObjectCategory.AvatarFace] = Parts(master, AvatarPartCategory.Face),
        [ObjectCategory.Costume] = Parts(master, AvatarPartCategory.Cloth),
        [ObjectCategory.AvatarWeapon] = Parts(master, AvatarPartCategory.Weapon),
        [ObjectCategory.RemakeBonusRelease] = new(1),
        [ObjectCategory.Title] = new(1),
        [ObjectCategory.Passport] = new(1),
    };

    private static StackKind Single(int limit) => new(limit) { IsSingle = true };

    private static StackKind Things(IEnumerable<(int Id, string Name)> rows) => new(MostThings, rows.ToDictionary());

    private static StackKind Once(IEnumerable<(int Id, string Name, bool IsCommon)> rows) =>
        new(1, rows.ToDictionary(row => row.Id, row => row.Name), [.. rows.Where(row => row.IsCommon).Select(row => row.Id)]);

    private static StackKind Parts(InitialMasterDataResponse master, AvatarPartCategory category) => Once(
        master.AvatarPartMasterResponses.Where(row => row.PartCategory == category).Select(row => (row.PartId, row.Name, row.AcquireType != AvatarPartAcquireType.Individual)));
}
