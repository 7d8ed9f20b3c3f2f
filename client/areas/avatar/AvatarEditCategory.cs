namespace Solvane.Quorin.Core.Enums;

/// <summary>What of an avatar a tab changes.</summary>
public enum AvatarEditCategory
{
    Hairstyle,
    Face,
    HairColor,
    EyeColor,
    HeadAccessory,
    FaceAccessory,
    Costume,
    Weapon,
}

public static class AvatarEditCategoryExtensions
{
    public static AvatarPartCategory ToPartCategory(this AvatarEditCategory editCategory) => editCategory switch
    {
        AvatarEditCategory.Hairstyle or AvatarEditCategory.HairColor => AvatarPartCategory.Hair,
        AvatarEditCategory.Face => AvatarPartCategory.Face,
        AvatarEditCategory.EyeColor => AvatarPartCategory.Eye,
        AvatarEditCategory.HeadAccessory => AvatarPartCategory.HeadAccessory,
        AvatarEditCategory.FaceAccessory => AvatarPartCategory.FaceAccessory,
        AvatarEditCategory.Costume => AvatarPartCategory.Cloth,
        AvatarEditCategory.Weapon => AvatarPartCategory.Weapon,
        _ => throw new ArgumentOutOfRangeException(nameof(editCategory), editCategory, null),
    };
}
