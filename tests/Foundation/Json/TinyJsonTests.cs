/*
 * Checks the JSON reader and writer against plain strings. The reader is pulled with Read until it
 * returns false, and its token types and values are joined into one line to compare. The writer is
 * driven call by call, and the text it leaves is compared whole.
 */
using Talmet.IO;

namespace Foundation.Tests;

public sealed class TinyJsonTests
{
    /// <summary>
    /// Separators are lenient: a missing or doubled comma changes nothing. Whole numbers beyond the
    /// range of ulong keep their digits, 1e5 is a number token without a value, and the unknown
    /// escape \x is dropped.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":"x","c":true,"d":null,"e":1.5}""", "StartObject String:a Number:1 String:b String:x String:c True:True String:d Null String:e Number:1.5 EndObject")]
    [InlineData("[1 2,,]", "StartArray Number:1 Number:2 EndArray")]
    [InlineData("18446744073709551615 99999999999999999999 1e5 -3", "Number:18446744073709551615 Number:99999999999999999999 Number Number:-3")]
    [InlineData("""  "\u00e9\t\"\x"  """, "String:é\t\"")]
    public void Text_is_read_token_by_token(string text, string expected)
    {
        using var reader = new TinyJsonReader(new StringReader(text), true);
        var tokens = new List<string>();
        while (reader.Read())
        {
            tokens.Add(reader.Value is null ? $"{reader.TokenType}" : FormattableString.Invariant($"{reader.TokenType}:{reader.Value}"));
        }

        Assert.Equal(expected, string.Join(" ", tokens));
    }

    /// <summary>
    /// The error comes from the first Read, not from the constructor.
    /// </summary>
    [Theory]
    [InlineData("tru", "Invalid Token")]
    [InlineData("\"open", "Invalid Json String")]
    [InlineData("?", "Invalid String:?")]
    public void Broken_text_is_refused(string text, string message) =>
        Assert.Equal(message, Assert.Throws<TinyJsonException>(() => new TinyJsonReader(new StringReader(text), true).Read()).Message);

    [Fact]
    public void Structures_are_written_without_blanks()
    {
        var text = new StringWriter();
        var id = Guid.NewGuid();
        using (var writer = new TinyJsonWriter(text, false))
        {
            writer.WriteStartObject();
            writer.WritePropertyName("Id");
            writer.WriteValue(3);
            writer.WritePropertyName("Items");
            writer.WriteStartArray();
            // Covers the conversions by runtime type: an enum becomes its number (Tuesday is 2), a
            // Guid becomes a quoted string, and é stays as it is while tab, quote and backslash
            // are escaped.
            foreach (var value in new object?[] { "a\t\"é\\", 1.5f, DayOfWeek.Tuesday, null, false, id })
            {
                writer.WriteValue(value);
            }

            writer.WriteEndArray();
            writer.WriteEndObject();
        }

        Assert.Equal($$"""{"Id":3,"Items":["a\t\"é\\",1.5,2,null,false,"{{id}}"]}""", text.ToString());
    }
}
