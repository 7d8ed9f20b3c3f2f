/*
 * Holds fixed palettes for draws, list rows, chat, icon tints and outlines, which callers read by
 * field name, as no lookup method stands between. FromRgb takes red, green and blue as two hex
 * digits each; FromArgb puts two digits of alpha before them.
 */
using static Talmet.Extensions.ColorHelper;

namespace Solvane.Quorin.Features.UI;

public static partial class SolvaneColor
{
    /// <summary>For the ranks of what a draw can give.</summary>
    public static class GachaItemRankColor
    {
        public static readonly Color Item = FromRgb(0x2EF07C);
        public static readonly Color NormalCharacter = FromRgb(0xFF944D);
        public static readonly Color RareCharacter = FromRgb(0x78EAFF);
        public static readonly Color SRareCharacter = FromRgb(0xFFD249);
        public static readonly Color SSRareCharacter = FromRgb(0xE65BFF);
    }

    /// <summary>For rows in turn.</summary>
    public static class ListItemBackGroundColor
    {
        public static readonly Color Even = FromRgb(0xC8BB95);
        /// <summary>
        /// The same red, green and blue as Even but with alpha 00, so odd rows let through what
        /// lies behind them.
        /// </summary>
        public static readonly Color Odd = FromArgb(0x00C8BB95);
    }

    /// <summary>Behind chat messages.</summary>
    public static class TalkPanelBackgroundColor
    {
        public static readonly Color MySelf = FromRgb(0xE1D0E2);
        public static readonly Color OtherPlayer = FromRgb(0xFFFFFF);
    }

    /// <summary>Tints icons in lists.</summary>
    public static class UIObjectShadowColor
    {
        /// <summary>
        /// As a multiplying tint, white leaves an icon unchanged, while 0x90 keeps 144 / 255, about
        /// 56 percent, and 0x40 about 25 percent.
        /// </summary>
        public static readonly Color None = FromRgb(0xFFFFFF);
        public static readonly Color Bright = FromRgb(0x909090);
        public static readonly Color Dark = FromRgb(0x404040);
    }

    /// <summary>Around letters.</summary>
    public static class UIOutlineColor
    {
        /// <summary>
        /// The leading 80 is alpha: 128 / 255, about half opaque.
        /// </summary>
        public static readonly Color Normal = FromArgb(0x80000000);
        public static readonly Color Glow1 = FromArgb(0x80CD6202);
        public static readonly Color Grow2 = FromRgb(0x00AB1D);
        public static readonly Color Grow3 = FromRgb(0xC81414);
        public static readonly Color GrowPurple = FromRgb(0x561269);
        public static readonly Color Desable = FromRgb(0x808080);
        public static readonly Color EvolutionEffect = FromRgb(0xCC00FF);
        public static readonly Color TabActivePurple = FromRgb(0xC231D7);
        public static readonly Color Blue = FromRgb(0x005FFF);
    }
}
