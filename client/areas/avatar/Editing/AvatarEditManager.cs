/*
 * Feeds the base editor with the account's own data: the looks it begins with, the parts, colours
 * and accessories the user has, and the current deck's job. Changes stay in the working copy until
 * CommitEditData sends them, and ResetAvatarData loads the user's looks again. The constructor
 * loads at once, so the user's avatar infos must be there before.
 */
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>Edits the player's saved looks with what they own.</summary>
public sealed class AvatarEditManager : AvatarEditManagerBase
{
    /// <summary>
    /// The choice of wearing none, or the job's own outfit. Sorting by id puts it ahead of positive
    /// ids.
    /// </summary>
    private static readonly (int, long)[] nothing = [(0, 0)];

    public AvatarEditManager() => ResetAvatarData();

    private static UserModel User => ApplicationContext.Current.User;

    /// <summary>Drops what hasn't been saved.</summary>
    public void ResetAvatarData() => Load(static sex => new(User.UserInfo.AvatarInfos.Value![sex]), User.UserInfo.AvatarSex.Value, User.DeckManager.CurrentDeck.Value.Job.JobId);

    /// <summary>
    /// Sends the looks of both sexes along with the one chosen. UserInfo is updated from the
    /// answer, so a failed call leaves it as it was. IsEdited is left to the caller.
    /// </summary>
    public IObservable<Unit> CommitEditData() =>
        new SolvaneClient().User.UpdateAvatarInfoByResponseAsync(Sex.Value, [.. EditedInfos.Values]).Do(User.UserInfo.UpdateByResponse).ToUnit();

    protected override IEnumerable<(int Id, long UniqueId)> GetChoices(AvatarEditCategory category) => (category switch
    {
        AvatarEditCategory.HairColor or AvatarEditCategory.EyeColor =>
            User.UserAvatar.ColorsByPartCategoryAndColorId.Keys.Where(color => color.PartCategory == category.ToPartCategory()).Select(static color => (color.ColorId, 0L)),
        AvatarEditCategory.HeadAccessory => nothing.Concat(Wearables(AccessoryCategory.Head)),
        AvatarEditCategory.FaceAccessory => nothing.Concat(Wearables(AccessoryCategory.FaceEar)),
        AvatarEditCategory.Costume or AvatarEditCategory.Weapon => nothing.Concat(Parts(category)),
        _ => Parts(category),
    }).OrderBy(static part => part.Item1);

    /// <summary>Each copy of a kind is one to choose.</summary>
    private static IEnumerable<(int, long)> Wearables(AccessoryCategory category) => User.AccessoryList.All
        .Where(accessory => accessory.AccessoryCategory == category && accessory.AvatarPartSlotPatternId >= 0)
        .Select(static accessory => (accessory.RecipeId, accessory.UserAccessoryId));

    /// <summary>Weapons are for everybody.</summary>
    private IEnumerable<(int, long)> Parts(AvatarEditCategory category) => User.UserAvatar.PartsByPartCategoryAndPartId.Values
        .Where(part => part.PartCategory == category.ToPartCategory() && (category == AvatarEditCategory.Weapon || part.Sex == Sex.Value || part.Sex == CharacterSex.Unknown))
        .Select(static part => (part.PartId, 0L));
}
