using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>Edits the player's saved looks with what they own.</summary>
public sealed class AvatarEditManager : AvatarEditManagerBase
{
    private static readonly (int, long)[] nothing = [(0, 0)];

    public AvatarEditManager() => ResetAvatarData();

    private static UserModel User => ApplicationContext.Current.User;

    /// <summary>Drops what hasn't been saved.</summary>
    public void ResetAvatarData() => Load(static sex => new(User.UserInfo.AvatarInfos.Value![sex]), User.UserInfo.AvatarSex.Value, User.DeckManager.CurrentDeck.Value.Job.JobId);

    public IObservable<Unit> CommitEditData() =>
        new SolvaneClient().User.UpdateAvatarInfoByResponseAsync(Sex.Value, [.. EditedInfos.Values]).Do(User.UserInfo.UpdateByResponse).ToUnit();

    protected override IEnumerable<(int Id, long UniqueId)> GetChoices(AvatarEditCategory category) => category switch
    {
        AvatarEditCategory.HairColor or AvatarEditCategory.EyeColor =>
            User.UserAvatar.ColorsByPartCategoryAndColorId.Keys.Where(color => color.PartCategory == category.ToPartCategory()).Select(static color => (color.ColorId, 0L)),
        AvatarEditCategory.HeadAccessory => nothing.Concat(Wearables(AccessoryCategory.Head, Edited.AvatarHeaddressUserAccessoryId)),
        AvatarEditCategory.FaceAccessory => nothing.Concat(Wearables(AccessoryCategory.FaceEar, Edited.AvatarFaceUserAccessoryId)),
        AvatarEditCategory.Costume or AvatarEditCategory.Weapon => nothing.Concat(Parts(category)),
        _ => Parts(category),
    };

    /// <summary>One of each kind: the one that is worn, or the one that is missed least, since nothing can be made of it while a look has it.</summary>
    private static IEnumerable<(int, long)> Wearables(AccessoryCategory category, long wornId) => User.AccessoryList.All
        .Where(accessory => accessory.AccessoryCategory == category && accessory.AvatarPartSlotPatternId >= 0)
        .OrderByDescending(accessory => accessory.UserAccessoryId == wornId)
        .ThenByDescending(static accessory => accessory.IsUsed)
        .ThenBy(static accessory => accessory.Luck)
        .DistinctBy(static accessory => accessory.RecipeId)
        .Select(static accessory => (accessory.RecipeId, accessory.UserAccessoryId));

    private IEnumerable<(int, long)> Parts(AvatarEditCategory category) => User.UserAvatar.PartsByPartCategoryAndPartId.Values
        .Where(part => part.PartCategory == category.ToPartCategory() && (part.Sex == Sex.Value || part.Sex == CharacterSex.Unknown))
        .Select(static part => (part.PartId, 0L));
}
