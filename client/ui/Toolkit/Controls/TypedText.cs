namespace Solvane.Quorin.Features.UI;

/// <summary>A text that appears letter by letter.</summary>
public static class TypedText
{
    /// <summary>What is still to come has its place already, so that no line moves.</summary>
    public static string Show(string text, int length) =>
        length < text.Length ? $"{text[..length]}<color=#00000000>{text[length..]}</color>" : text;
}
