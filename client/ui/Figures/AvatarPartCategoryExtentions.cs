using Solvane.Share.Enums;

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
        AvatarPartCategory.Hair => slot.Begins("hair_"),
        AvatarPartCategory.Eye => slot.Begins("face_eye_R_eyecore", "face_eye_L_eyecore"),
        AvatarPartCategory.Face => slot.Begins("face_") && !slot.Data.Name.Contains("eyecore", StringComparison.Ordinal),
        AvatarPartCategory.Weapon => slot.Begins("cloth_weapon"),
        AvatarPartCategory.Cloth => slot.Begins("cloth_") && !slot.Data.Name.Contains("weapon", StringComparison.Ordinal),
        AvatarPartCategory.HeadAccessory => slot.Begins("acc_01_head_"),
        AvatarPartCategory.FaceAccessory => slot.Begins("acc_02_face_"),
        _ => false,
    };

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
