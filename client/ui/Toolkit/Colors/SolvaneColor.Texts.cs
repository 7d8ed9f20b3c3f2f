/*
 * Holds the text colours in one palette, read by field name. Most are set here, while the craft
 * and role entries are taken from CrarfterColor and RoleColor, so a change there reaches texts as
 * well.
 */
using static Talmet.Extensions.ColorHelper;

namespace Solvane.Quorin.Features.UI;

public static partial class SolvaneColor
{
    /// <summary>For texts.</summary>
    public static class UIFontColor
    {
        public static readonly Color Normal = FromRgb(0xFFFFFF);
        public static readonly Color Desable = FromRgb(0x808080);
        public static readonly Color Emphasis1 = FromRgb(0xFFF032);
        public static readonly Color Emphasis2 = FromRgb(0xC938FF);
        public static readonly Color Increase = FromRgb(0x00FF2C);
        public static readonly Color Decrease = FromRgb(0xFF4646);
        public static readonly Color SkillParamLabel = FromRgb(0xA788B0);
        public static readonly Color Dark = FromRgb(0x2B0604);
        public static readonly Color Black = FromRgb(0x000000);
        public static readonly Color Warning = FromRgb(0xF01414);
        /// <summary>
        /// The ForLight entries are darker or otherwise shifted partners of the plain ones: Warning
        /// has red F0, this one A2.
        /// </summary>
        public static readonly Color WarningForLight = FromRgb(0xA20C0C);
        public static readonly Color Purple = FromRgb(0x521C7F);
        public static readonly Color PurpleForLight = FromRgb(0xB256FF);
        public static readonly Color Niku = FromRgb(0xF1BF99);
        public static readonly Color Orange = FromRgb(0xFFA500);
        public static readonly Color OrangeForLight = FromRgb(0xB85C00);
        public static readonly Color Yellow = FromRgb(0xFFEB04);
        public static readonly Color DeepPink = FromRgb(0xFF1493);
        /// <summary>
        /// Half of 255 is 127.5, which ConvertColorCode cuts to 127, so a colour tag made from this
        /// reads "#7f7f7f".
        /// </summary>
        public static readonly Color Gray = new(0.5f, 0.5f, 0.5f);
        public static readonly Color Green = FromRgb(0x51D800);
        public static readonly Color Viridian = FromRgb(0x006D56);
        public static readonly Color Olive = FromRgb(0x534A1B);
        public static readonly Color SkyBlue = FromRgb(0xA0D8EF);
        public static readonly Color Blue = FromRgb(0x0000FF);
        /// <summary>
        /// Reading the other class's field runs its initialisers first, so the value is ready here.
        /// That holds while CrarfterColor does not read UIFontColor in turn; in such a circle one
        /// side could see a colour not yet set.
        /// </summary>
        public static readonly Color Beginner = CrarfterColor.Beginner;
        public static readonly Color BlackSmith = CrarfterColor.BlackSmith;
        public static readonly Color Sewing = CrarfterColor.Sewing;
        public static readonly Color Craft = CrarfterColor.Craft;
        public static readonly Color Alchemy = CrarfterColor.Alchemy;
        /// <summary>
        /// To recolour a role in texts alone, give the entry its own value here; editing RoleColor
        /// also changes what RoleColor.GetColor returns.
        /// </summary>
        public static readonly Color Fighter = RoleColor.Fighter;
        public static readonly Color Sorcerer = RoleColor.Sorcerer;
        public static readonly Color Hunter = RoleColor.Hunter;
        public static readonly Color Healer = RoleColor.Healer;
        public static readonly Color SyncPower = FromRgb(0xED5400);
    }
}
