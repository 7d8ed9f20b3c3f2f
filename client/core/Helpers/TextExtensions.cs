namespace Solvane.Quorin.Core.Extensions;

/// <summary>Texts made shorter or coloured.</summary>
public static class StringExtensions
{
    public static string ToTruncatedText(this string value, int num) => num >= value.Length ? value : value.CutTo(num) + "...";

    /// <summary>At most so many units of a text. A character of two units goes as a whole.</summary>
    public static string CutTo(this string value, int length) => value.Length <= length ? value : value[..(char.IsLowSurrogate(value[length]) ? length - 1 : length)];

    /// <summary>What a player has written, fit to stand in a text with tags.</summary>
    public static string ToPlainText(this string value) => value.Replace('<', '＜').Replace('>', '＞');

    public static string ToEnclosedInColorTag(this string value, Color color)
    {
        Color32 code = color;
        return $"<color=#{code.R:X2}{code.G:X2}{code.B:X2}{code.A:X2}>{value}</color>";
    }
}

public static class NumberFormatExtension
{
    /// <summary>A count that goes no further than a limit: "×99+".</summary>
    public static string ToCounterStopText(this int value, int max, bool isMultiplySymbolDisp = true) =>
        $"{(isMultiplySymbolDisp ? "×" : "")}{Math.Min(value, max)}{(value > max ? "+" : "")}";
}
