/*
 * Holds palettes keyed by role, sex and craft, with GetColor methods that turn an enum value into
 * a colour. The three role palettes differ only in their values and share OfRole, which picks one
 * of the colours handed to it. Every lookup has a fallback, so an enum value without a case yields
 * a colour instead of an exception. CharacterStatusColor has no lookup and is read by field.
 */
using static Talmet.Extensions.ColorHelper;

namespace Solvane.Quorin.Features.UI;

public static partial class SolvaneColor
{
    /// <summary>For the names and marks of roles.</summary>
    public static class RoleColor
    {
        public static readonly Color None = FromRgb(0xFFFFFF);
        public static readonly Color Fighter = FromRgb(0xFE0000);
        public static readonly Color Sorcerer = FromRgb(0xE540F0);
        public static readonly Color Hunter = FromRgb(0xC3A500);
        public static readonly Color Healer = FromRgb(0x0099FF);

        /// <summary>
        /// The colours go to OfRole by position and are all of one type, so a swapped pair would
        /// compile and show the wrong role's colour. Hunter, for instance, picks the fifth
        /// argument, here 0xC3A500.
        /// </summary>
        public static Color GetColor(RoleType roleType) => OfRole(roleType, None, Fighter, Sorcerer, Hunter, Healer);
    }

    /// <summary>Behind what is said about a role.</summary>
    public static class RoleBackgroundColor
    {
        public static readonly Color None = FromRgb(0xFFFFFF);
        public static readonly Color Fighter = FromRgb(0x732C24);
        public static readonly Color Sorcerer = FromRgb(0x48254F);
        public static readonly Color Hunter = FromRgb(0x4A351A);
        public static readonly Color Healer = FromRgb(0x212F49);

        public static Color GetColor(RoleType roleType) => OfRole(roleType, None, Fighter, Sorcerer, Hunter, Healer);
    }

    /// <summary>For role tags on goods.</summary>
    public static class RoleTagColor
    {
        public static readonly Color None = FromRgb(0xFFFFFF);
        public static readonly Color Fighter = FromRgb(0x951515);
        public static readonly Color Sorcerer = FromRgb(0x9200AC);
        public static readonly Color Hunter = FromRgb(0x8B6C00);
        public static readonly Color Healer = FromRgb(0x0C55A0);

        public static Color GetColor(RoleType roleType) => OfRole(roleType, None, Fighter, Sorcerer, Hunter, Healer);
    }

    /// <summary>For the names and values of what characters are sorted by.</summary>
    public static class CharacterStatusColor
    {
        /// <summary>
        /// Black, unlike the None of the role palettes, which is white.
        /// </summary>
        public static readonly Color None = FromRgb(0x000000);
        public static readonly Color Total = FromRgb(0xFFFFFF);
        public static readonly Color HP = FromRgb(0x00FF12);
        public static readonly Color Attack = FromRgb(0xFF2400);
        public static readonly Color Dex = FromRgb(0xFFE400);
        public static readonly Color Heal = FromRgb(0x00D8FF);
    }

    /// <summary>For the labels that say whom clothes fit.</summary>
    public static class SexBackgroundColor
    {
        public static readonly Color Male = FromRgb(0x1660B4);
        public static readonly Color Female = FromRgb(0xDB347F);
        public static readonly Color Other = FromRgb(0x802186);

        /// <summary>
        /// Any value but Male and Female gets Other, including one added to the enum later.
        /// </summary>
        public static Color GetColor(CharacterSex sex) => sex switch
        {
            CharacterSex.Male => Male,
            CharacterSex.Female => Female,
            _ => Other,
        };
    }

    /// <summary>For crafts and those who master them.</summary>
    public static class CrarfterColor
    {
        public static readonly Color Beginner = FromRgb(0xDDB77B);
        public static readonly Color BlackSmith = FromRgb(0xCD3C24);
        public static readonly Color Sewing = FromRgb(0xE83A84);
        public static readonly Color Craft = FromRgb(0xE7D400);
        public static readonly Color Alchemy = FromRgb(0xB85BDA);

        /// <summary>
        /// Field and enum names differ in places: Smithing gives BlackSmith and Craftwork gives
        /// Craft. A category without a case falls back to Beginner, so a new craft looks like a
        /// beginner's until it gets its own arm.
        /// </summary>
        public static Color GetColor(CraftCategory category) => category switch
        {
            CraftCategory.Smithing => BlackSmith,
            CraftCategory.Sewing => Sewing,
            CraftCategory.Craftwork => Craft,
            CraftCategory.Alchemy => Alchemy,
            _ => Beginner,
        };
    }

    /// <summary>
    /// Private to SolvaneColor, yet open to its nested classes, so the skill palettes use it too.
    /// What none means is up to the caller: the role palettes pass white, the skill palettes their
    /// attack colour.
    /// </summary>
    private static Color OfRole(RoleType roleType, Color none, Color fighter, Color sorcerer, Color hunter, Color healer) => roleType switch
    {
        RoleType.Fighter => fighter,
        RoleType.Sorcerer => sorcerer,
        RoleType.Hunter => hunter,
        RoleType.Healer => healer,
        _ => none,
    };
}
