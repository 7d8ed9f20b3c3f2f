/*
 * Holds the palettes for skills, elements, ailments and battle figures. The skill palettes can be
 * asked by category, through OfCategory, and some also by role, through OfRole; both helpers only
 * choose among the colours passed in, so one palette can serve two enums. The other palettes have
 * no lookup and are read by field.
 */
using static Talmet.Extensions.ColorHelper;

namespace Solvane.Quorin.Features.UI;

public static partial class SolvaneColor
{
    /// <summary>Tints the banner with a skill's name; the picture keeps its shades.</summary>
    public static class CommandSkillBackgroundMultiply
    {
        public static readonly Color Attack = FromRgb(0xE43737);
        public static readonly Color Weakening = FromRgb(0xCD40E7);
        public static readonly Color Heal = FromRgb(0x02CD06);
        public static readonly Color Support = FromRgb(0xED9700);

        /// <summary>
        /// OfCategory wants heal before support, whereas OfRole wants hunter before healer, so the
        /// last two colours stand in opposite order in the two calls.
        /// </summary>
        public static Color FromCategory(CommandSkillCategory category) => OfCategory(category, Attack, Weakening, Heal, Support);

        /// <summary>
        /// Maps a role to a kind of skill: no role and Fighter give Attack, Sorcerer Weakening,
        /// Hunter Support and Healer Heal.
        /// </summary>
        public static Color FromRoleType(RoleType roleType) => OfRole(roleType, Attack, Attack, Weakening, Support, Heal);
    }

    /// <summary>Lies over the banner with a skill's name.</summary>
    public static class CommandSkillBackgroundOverlay
    {
        public static readonly Color PhysicalAttack = FromRgb(0xCC411B);
        public static readonly Color MagicalAttack = FromRgb(0xB141FF);
        public static readonly Color Heal = FromRgb(0x00A8FF);
        public static readonly Color Support = FromRgb(0xC99D06);

        /// <summary>
        /// Weakening skills share PhysicalAttack with attacks, as this palette has no colour of
        /// their own for them; MagicalAttack is not returned here.
        /// </summary>
        public static Color FromCategory(CommandSkillCategory category) => OfCategory(category, PhysicalAttack, PhysicalAttack, Heal, Support);
    }

    /// <summary>For the names of skills.</summary>
    public static class CommandSkillNameDisplay
    {
        public static readonly Color Attack = FromRgb(0xB20000);
        public static readonly Color Support = FromRgb(0xB37201);
        public static readonly Color Weakening = FromRgb(0xD56446);
        public static readonly Color Heal = FromRgb(0x108300);

        public static Color FromCategory(CommandSkillCategory category) => OfCategory(category, Attack, Weakening, Heal, Support);

        /// <summary>
        /// Follows the same role order as the banner's multiply palette, so name and banner agree
        /// on the kind of skill: a Sorcerer gets Weakening in both, here 0xD56446.
        /// </summary>
        public static Color FromRoleType(RoleType roleType) => OfRole(roleType, Attack, Attack, Weakening, Support, Heal);
    }

    /// <summary>For skill buttons, lit and dimmed.</summary>
    public static class CommandSkillButtonColor
    {
        public static readonly Color Enabled = FromRgb(0xFFFFFF);
        /// <summary>
        /// Black at 65 percent opacity; blended over a picture in the usual way, it lets 35 percent
        /// through.
        /// </summary>
        public static readonly Color Disabled = new(0, 0, 0, 0.65f);
    }

    /// <summary>For the names on skill buttons, lit and dimmed.</summary>
    public static class CommandSkillNameColor
    {
        public static readonly Color Enabled = FromRgb(0xFFFFFF);
        public static readonly Color Disabled = new(0.5f, 0.5f, 0.5f);
    }

    /// <summary>For the names of elements.</summary>
    public static class ElementColor
    {
        public static readonly Color None = FromRgb(0xFFFFFF);
        public static readonly Color Fire = FromRgb(0xF01414);
        public static readonly Color Thunder = FromRgb(0xE3B709);
        public static readonly Color Water = FromRgb(0x6ECFFF);
        public static readonly Color Light = FromRgb(0xFFEEAF);
        public static readonly Color Dark = FromRgb(0xFF6DF2);
    }

    /// <summary>For the names of ailments.</summary>
    public static class EffectColor
    {
        public static readonly Color Poison = FromRgb(0xFF8AFB);
        public static readonly Color Confusion = FromRgb(0xFF8D48);
        public static readonly Color Paralysis = FromRgb(0xFFEA5A);
        public static readonly Color Darkness = FromRgb(0x9CB1FF);
        public static readonly Color Curse = FromRgb(0xB67FFF);
        public static readonly Color Sleep = FromRgb(0x6C8BFF);
        public static readonly Color Dance = FromRgb(0xFF728B);
    }

    /// <summary>For drawn numbers.</summary>
    public static class BattleImageNumberColor
    {
        /// <summary>
        /// Given in fractions, not hex. ConvertColorCode cuts 252.45 and 43.35 down to 252 and 43,
        /// which makes "#00fc2b".
        /// </summary>
        public static readonly Color Heal = new(0, 0.99f, 0.17f);
    }

    /// <summary>Tints figures in battle.</summary>
    public static class AvatarSkeletonColor
    {
        public static readonly Color DamagedRed = FromRgb(0xFF0000);
    }

    /// <summary>
    /// Attack is the fallback, so it covers both the attack category and any value without a case.
    /// </summary>
    private static Color OfCategory(CommandSkillCategory category, Color attack, Color weakening, Color heal, Color support) => category switch
    {
        CommandSkillCategory.Weakening => weakening,
        CommandSkillCategory.Heal => heal,
        CommandSkillCategory.Support => support,
        _ => attack,
    };
}
