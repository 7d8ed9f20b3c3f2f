namespace Solvane.Quorin.Features.SpineFigure;

public static class AvatarPartCategoryExtentions
{
    /// <summary>Whether parts of the category are painted in greys and take a colour.</summary>
    public static bool IsColorOverlay(this AvatarPartCategory self) => self is AvatarPartCategory.Hair or AvatarPartCategory.Eye;
}

/// <summary>Tells by their names what the slots of an avatar belong to.</summary>
public static class SpineSlotAvatarExtensions
{
    public static bool IsContentCategory(this Slot slot, AvatarPartCategory category) => category switch
    {
        AvatarPartCategory.Hair => slot.IsHair(),
        AvatarPartCategory.Eye => slot.Begins("face_eye_R_eyecore", "face_eye_L_eyecore"),
        AvatarPartCategory.Face => slot.IsFace() && !slot.Data.Name.Contains("eyecore", StringComparison.Ordinal),
        AvatarPartCategory.Weapon => slot.Begins("cloth_weapon"),
        AvatarPartCategory.Cloth => slot.Begins("cloth_") && !slot.Data.Name.Contains("weapon", StringComparison.Ordinal),
        AvatarPartCategory.HeadAccessory => slot.Begins("acc_01_head_"),
        AvatarPartCategory.FaceAccessory => slot.Begins("acc_02_face_"),
        _ => false,
    };

    public static bool IsBody(this Slot slot) => slot.Begins("nude_body_", "body_");

    public static bool IsHead(this Slot slot) => slot.Begins("head_");

    public static bool IsHair(this Slot slot) => slot.Begins("hair_");

    public static bool IsHaedDress(this Slot slot) => slot.Begins("headdress_");

    public static bool IsFace(this Slot slot) => slot.Begins("face_");

    public static bool IsArm(this Slot slot) => slot.Begins("nude_arm_", "arm_");

    public static bool IsWeapon(this Slot slot) => slot.Begins("wepon_");

    public static bool IsLeg(this Slot slot) => slot.Begins("nude_leg_", "leg_");

    private static bool Begins(this Slot slot, params ReadOnlySpan<string> prefixes)
    {
        foreach (var prefix in prefixes)
        {
            if (slot.Data.Name.StartsWith(prefix, StringComparison.Ordinal))
            {
                return true;
            }
        }

        return false;
    }
}
