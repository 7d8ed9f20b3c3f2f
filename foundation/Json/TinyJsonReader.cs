/*
 * Splits JSON text into tokens, reading forward only and holding one token at a time. Each Read
 * first peeks at the next character that matters to choose the token type, then consumes the
 * token's characters while building its value. Nesting isn't tracked, so matching starts with ends
 * is up to the caller. Malformed words, cut-off strings and unexpected characters raise
 * TinyJsonException.
 */
using System.Globalization;
using System.Text;

namespace Talmet.IO;

public enum TinyJsonToken
{
    None = 0,
    StartObject = 1,
    EndObject = 2,
    StartArray = 3,
    EndArray = 4,
    Number = 5,
    String = 6,
    True = 7,
    False = 8,
    Null = 9,
}

public class TinyJsonException(string message) : Exception(message);

/// <summary>Reads JSON token by token. It doesn't check where commas and colons stand.</summary>
public sealed class TinyJsonReader(TextReader reader, bool disposeInnerReader) : IDisposable
{
    /// <summary>
    /// These end a number. The character that ends it is only peeked at, so it is still there for
    /// the next token.
    /// </summary>
    private const string WordBreaks = " \"[]{},:";

    /// <summary>
    /// None before the first Read, at the end of the text and after Dispose.
    /// </summary>
    public TinyJsonToken TokenType { get; private set; }

    /// <summary>The value of a number, text or flag; whole numbers come in the smallest type that holds them, from 64 bits up.</summary>
    public object? Value { get; private set; }

    /// <summary>Goes on to the next token; false at the end of the text.</summary>
    public bool Read()
    {
        // Cleared first, so that no value of the previous token is left if reading the next one
        // throws.
        Value = null;
        TokenType = ReadNextToken();
        Value = ReadValue();
        return TokenType != TinyJsonToken.None;
    }

    public void Dispose()
    {
        // When the flag is false, the inner reader stays open and belongs to the caller.
        if (disposeInnerReader)
        {
            reader?.Dispose();
        }

        TokenType = TinyJsonToken.None;
        Value = null;
    }

    private TinyJsonToken ReadNextToken()
    {
        while (true)
        {
            // Peeking leaves the first character of a token in place, because ReadValue consumes
            // the token whole. Only separators and blanks are consumed in this loop.
            var next = reader.Peek();
            switch (next)
            {
                // Peek answers -1 at the end, so this has to be settled before the value is
                // treated as a character.
                case < 0:
                    return TinyJsonToken.None;
                case '{':
                    return TinyJsonToken.StartObject;
                case '}':
                    return TinyJsonToken.EndObject;
                case '[':
                    return TinyJsonToken.StartArray;
                case ']':
                    return TinyJsonToken.EndArray;
                case '-' or (>= '0' and <= '9'):
                    return TinyJsonToken.Number;
                case '"':
                    return TinyJsonToken.String;
                case 't':
                    return TinyJsonToken.True;
                case 'f':
                    return TinyJsonToken.False;
                case 'n':
                    return TinyJsonToken.Null;
                case ',' or ':':
                case var _ when char.IsWhiteSpace((char)next):
                    reader.Read();
                    break;
                default:
                    throw new TinyJsonException($"Invalid String:{(char)next}");
            }
        }
    }

    private object? ReadValue()
    {
        switch (TokenType)
        {
            case TinyJsonToken.None:
                return null;
            case TinyJsonToken.Number:
                return ReadNumber();
            case TinyJsonToken.String:
                return ReadString();
            case TinyJsonToken.True:
                return ReadWord("true", true);
            case TinyJsonToken.False:
                return ReadWord("false", false);
            case TinyJsonToken.Null:
                return ReadWord("null", null);
            default:
                // Consumes the bracket or brace that was only peeked at; without this, Read would
                // answer the same token for ever.
                reader.Read();
                return null;
        }
    }

    private object? ReadWord(string word, object? value)
    {
        foreach (var letter in word)
        {
            // At the end of the text Read gives -1, which equals no letter, so a cut-off word such
            // as "tru" throws too.
            if (reader.Read() != letter)
            {
                throw new TinyJsonException("Invalid Token");
            }
        }

        return value;
    }

    private object? ReadNumber()
    {
        var text = new StringBuilder();
        while (reader.Peek() is >= 0 and var next && !WordBreaks.Contains((char)next))
        {
            text.Append((char)reader.Read());
        }

        var digits = text.ToString();
        var culture = CultureInfo.InvariantCulture;
        // A decimal point alone makes the value a double: "2.0" stays 2.0 and doesn't become the
        // whole number 2.
        if (digits.Contains('.'))
        {
            return double.TryParse(digits, culture, out var real) ? real : 0.0;
        }

        // Tried from narrow to wide: 9223372036854775807 still fits a long, one more needs a
        // ulong, and 18446744073709551616 needs a decimal. Each is boxed as its own type, so
        // callers must not expect a long every time.
        return long.TryParse(digits, culture, out var whole) ? whole
            : ulong.TryParse(digits, culture, out var large) ? large
            : decimal.TryParse(digits, NumberStyles.Number, culture, out var huge) ? huge
            : null;
    }

    private string ReadString()
    {
        var text = new StringBuilder();
        // Skips the opening quote, which would otherwise end the string at once.
        reader.Read();
        while (true)
        {
            var next = ReadCharacter();
            // Only an unescaped quote gets here, as ReadEscape has already consumed the one that
            // follows a backslash.
            if (next == '"')
            {
                return text.ToString();
            }

            if (next != '\\')
            {
                text.Append(next);
            }
            else if (ReadEscape() is { } escaped)
            {
                text.Append(escaped);
            }
        }
    }

    private char? ReadEscape() => ReadCharacter() switch
    {
        '"' => '"',
        '/' => '/',
        '\\' => '\\',
        'b' => '\b',
        'f' => '\f',
        'n' => '\n',
        'r' => '\r',
        't' => '\t',
        'u' => (char)ushort.Parse([ReadCharacter(), ReadCharacter(), ReadCharacter(), ReadCharacter()], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture),
        _ => null,
    };

    /// <summary>
    /// Inside a string the end of the text is an error, unlike between tokens, where it gives None.
    /// </summary>
    private char ReadCharacter() => reader.Read() is >= 0 and var next ? (char)next : throw new TinyJsonException("Invalid Json String");
}
