namespace Solvane.Share.Enums;

public static class AvatarEnumsExtensions
{
    /// <summary>Whether parts of the category come with a texture for auras.</summary>
    public static bool ExistsAuraTexture(this AvatarPartCategory value) => value
        is AvatarPartCategory.Hair
        or AvatarPartCategory.Face
        or AvatarPartCategory.Cloth
        or AvatarPartCategory.Weapon
        or AvatarPartCategory.HeadAccessory
        or AvatarPartCategory.FaceAccessory;
}
