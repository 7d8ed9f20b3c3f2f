namespace Talmet.Extensions;

/// <summary>Colours from whole numbers, where 255 is full.</summary>
public static class ColorHelper
{
    /// <summary>Reads a number like 0xAARRGGBB.</summary>
    public static Color FromArgb(uint hexadecimal) =>
        FromArgb(Byte(hexadecimal, 24), Byte(hexadecimal, 16), Byte(hexadecimal, 8), Byte(hexadecimal, 0));

    public static Color FromArgb(int hexadecimalA, int hexadecimalR, int hexadecimalG, int hexadecimalB) =>
        new(hexadecimalR / 255f, hexadecimalG / 255f, hexadecimalB / 255f, hexadecimalA / 255f);

    /// <summary>Reads a number like 0xRRGGBB.</summary>
    public static Color FromRgb(uint hexadecimal) => FromArgb(hexadecimal | 0xFF000000);

    public static Color FromRgb(int hexadecimalR, int hexadecimalG, int hexadecimalB) => FromArgb(255, hexadecimalR, hexadecimalG, hexadecimalB);

    private static int Byte(uint number, int shift) => (byte)(number >> shift);
}
