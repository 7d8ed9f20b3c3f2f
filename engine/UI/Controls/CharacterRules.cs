namespace Engine;

/// <summary>Decides which characters may be added to a text.</summary>
internal static class CharacterRules
{
    /// <summary>The character to insert at this place, or the null character if none may be.</summary>
    public static char Check(CharacterValidation rule, string text, int index, char added) => rule switch
    {
        CharacterValidation.Integer when IsNumber(text, index, added) => added,
        CharacterValidation.Decimal when IsNumber(text, index, added) || (added == '.' && !text.Contains('.')) => added,
        CharacterValidation.Alphanumeric when char.IsAsciiLetterOrDigit(added) => added,
        CharacterValidation.Name => CheckName(text, index, added),
        CharacterValidation.EmailAddress when IsAddress(text, index, added) => added,
        CharacterValidation.None => added,
        _ => '\0',
    };

    private static bool IsNumber(string text, int index, char added) =>
        (char.IsAsciiDigit(added) && !(index == 0 && text.StartsWith('-'))) || (added == '-' && index == 0 && !text.StartsWith('-'));

    /// <summary>Words start with a capital letter; spaces and apostrophes stand alone.</summary>
    private static char CheckName(string text, int index, char added)
    {
        var before = index > 0 ? text[index - 1] : ' ';
        if (char.IsLetter(added))
        {
            return before is ' ' or '\'' ? char.ToUpperInvariant(added) : added;
        }

        return added is ' ' or '\'' && index > 0 && char.IsLetter(before) ? added : '\0';
    }

    private static bool IsAddress(string text, int index, char added) =>
        char.IsAsciiLetterOrDigit(added)
        || (added == '@' && !text.Contains('@'))
        || (added == '.' && index > 0 && text[index - 1] is not ('.' or '@'))
        || "!#$%&'*+-/=?^_`{|}~".Contains(added);
}
