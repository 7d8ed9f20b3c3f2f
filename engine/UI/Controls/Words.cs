namespace Engine;

/// <summary>Finds where words begin and end. Signs that aren't letters make words of their own.</summary>
internal static class Words
{
    private enum Kind
    {
        Space,
        Letter,
        Sign,
    }

    /// <summary>The beginning of the word that ends at this place or goes on there.</summary>
    public static int EdgeBefore(string text, int place, bool skipsSpaces)
    {
        while (skipsSpaces && place > 0 && KindOf(text[place - 1]) == Kind.Space)
        {
            place--;
        }

        var kind = place > 0 ? KindOf(text[place - 1]) : default;
        while (place > 0 && KindOf(text[place - 1]) == kind)
        {
            place--;
        }

        return place;
    }

    /// <summary>The end of the word at this place, or with the spaces behind it the beginning of the next.</summary>
    public static int EdgeAfter(string text, int place, bool skipsSpaces)
    {
        var kind = place < text.Length ? KindOf(text[place]) : default;
        while (place < text.Length && KindOf(text[place]) == kind)
        {
            place++;
        }

        while (skipsSpaces && place < text.Length && KindOf(text[place]) == Kind.Space)
        {
            place++;
        }

        return place;
    }

    private static Kind KindOf(char character) =>
        char.IsWhiteSpace(character) ? Kind.Space : char.IsLetterOrDigit(character) || character is '_' or '\'' ? Kind.Letter : Kind.Sign;
}
