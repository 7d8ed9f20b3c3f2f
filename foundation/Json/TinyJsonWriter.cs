/*
 * Writes JSON straight to a text writer, putting in commas and colons by itself. A stack remembers
 * what is open: starting an array or object pushes a state, ending it pops that state, and a
 * property name pushes one that lasts until its value begins. Names, values and opening marks all
 * go through WritePrefix first, which reads the top of the stack to decide on the separator and
 * moves the state on.
 */
using System.Globalization;

namespace Talmet.IO;

/// <summary>Writes JSON while it is called, without blanks. It doesn't check the order of the calls.</summary>
public sealed class TinyJsonWriter(TextWriter writer, bool disposeInnerWriter) : IDisposable
{
    /// <summary>
    /// The bottom entry stands for the root, where no separator is written.
    /// </summary>
    private readonly Stack<WritingState> state = new([WritingState.Value]);

    private enum WritingState
    {
        Value,
        /// <summary>
        /// The two start states mean that nothing has been written inside yet, so the first entry
        /// gets no comma.
        /// </summary>
        ArrayStart,
        ObjectStart,
        Array,
        Object,
        ObjectPropertyName,
    }

    public void WriteStartObject() => Open('{', WritingState.ObjectStart);

    public void WriteEndObject() => Close('}');

    public void WriteStartArray() => Open('[', WritingState.ArrayStart);

    public void WriteEndArray() => Close(']');

    public void WritePropertyName(string name)
    {
        ArgumentNullException.ThrowIfNull(name);
        // Must come before the push, since the comma depends on the state of the enclosing object
        // and not on that of the name.
        WritePrefix();
        state.Push(WritingState.ObjectPropertyName);
        // Goes to WriteString and not to WriteValue, which would take the name for the property's
        // value and put a colon before it.
        WriteString(name);
    }

    public void WriteValue(object? obj) => WriteValue(obj, KnownTypeSerializer.Default);

    /// <summary>Writes numbers, flags and texts directly, and everything else as the text that the serializer or the value itself gives.</summary>
    public void WriteValue(object? obj, KnownTypeSerializer serializer)
    {
        WritePrefix();
        switch (obj)
        {
            case null:
                writer.Write("null");
                break;
            case string text:
                WriteString(text);
                break;
            case bool flag:
                writer.Write(flag ? "true" : "false");
                break;
            case Enum member:
                // The "D" format gives the number behind the member and not its name. An enum
                // doesn't match the numeric types in the next case, so it needs its own.
                writer.Write(member.ToString("D"));
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong or float or double or decimal:
                writer.Write(Convert.ToString(obj, CultureInfo.InvariantCulture));
                break;
            default:
                // The type at run time picks the form. Whatever comes out is written as a quoted
                // and escaped string, and a null from ToString becomes an empty one.
                WriteString(serializer.TrySerialize(obj.GetType(), obj, out var known) ? known! : obj.ToString() ?? "");
                break;
        }
    }

    public void Dispose()
    {
        if (disposeInnerWriter)
        {
            writer?.Dispose();
        }
    }

    private void Open(char mark, WritingState next)
    {
        WritePrefix();
        writer.Write(mark);
        state.Push(next);
    }

    private void Close(char mark)
    {
        // No prefix here, as a closing mark takes no comma. The pop brings back the state of the
        // enclosing container, so that its next entry is separated correctly.
        writer.Write(mark);
        state.Pop();
    }

    /// <summary>
    /// For {"a":1,"b":2} the brace pushes ObjectStart; "a" turns that into Object and pushes
    /// ObjectPropertyName; 1 writes the colon and pops; "b" finds Object and writes the comma.
    /// </summary>
    private void WritePrefix()
    {
        switch (state.Peek())
        {
            case WritingState.ArrayStart:
                Replace(WritingState.Array);
                break;
            case WritingState.ObjectStart:
                Replace(WritingState.Object);
                break;
            case WritingState.Array or WritingState.Object:
                writer.Write(',');
                break;
            case WritingState.ObjectPropertyName:
                writer.Write(':');
                // Uncovers the enclosing Object state, even when the value is itself a container
                // that is about to push its own.
                state.Pop();
                break;
        }
    }

    private void Replace(WritingState next)
    {
        state.Pop();
        state.Push(next);
    }

    private void WriteString(string text)
    {
        writer.Write('"');
        foreach (var letter in text)
        {
            if (Escape(letter) is { } escaped)
            {
                writer.Write('\\');
                writer.Write(escaped);
            }
            else
            {
                writer.Write(letter);
            }
        }

        writer.Write('"');
    }

    /// <summary>
    /// Answers the letter to put after a backslash, or null for a character that is written as it
    /// is.
    /// </summary>
    private static char? Escape(char letter) => letter switch
    {
        '"' or '\\' => letter,
        '\b' => 'b',
        '\f' => 'f',
        '\n' => 'n',
        '\r' => 'r',
        '\t' => 't',
        _ => null,
    };
}
