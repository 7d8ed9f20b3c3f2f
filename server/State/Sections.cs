/*
 * Gives each area of the program its own typed part of a document. Reading the document leaves its
 * sections as raw JSON; the first Get turns one into an object, which callers change in place and
 * which stands for the section from then on. Writing serialises those objects and passes the other
 * sections on as read, so data of a class that is gone survives.
 */
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Solvane.Server;

/// <summary>
/// The parts of a document that areas keep for themselves, under the names of their classes. One that nobody asks for stays as it
/// was read, and one that is still as it was made isn't written.
/// </summary>
[JsonConverter(typeof(Converter))]
public sealed class Sections
{
    /// <summary>
    /// Ordinal order gives the same sections the same bytes each time, and the Store compares bytes
    /// to see whether a document has changed.
    /// </summary>
    private readonly SortedDictionary<string, Section> byName = new(StringComparer.Ordinal);

    public T Get<T>()
        where T : class, new()
    {
        if (!byName.TryGetValue(Kind<T>.Name, out var section))
        {
            byName[Kind<T>.Name] = section = new(null);
        }

        if (section.Value is null)
        {
            section.Value = section.Stored is null ? new T() : StateJson.Read(section.Stored, typeof(T));
            // Set for a stored section too, so one that has come back to its defaults drops out at
            // the next write.
            section.Untouched = Kind<T>.Untouched;
        }

        return (T)section.Value;
    }

    public void Set<T>(T section)
        where T : class, new() => byName[Kind<T>.Name] = new(null) { Value = section, Untouched = Kind<T>.Untouched };

    /// <summary>Whatever lies ahead of the clock has happened just now. Nobody may hold a section meanwhile.</summary>
    public void TurnBack(DateTimeOffset now)
    {
        var past = StateJson.Until(now);
        // The loop replaces entries, which a SortedDictionary doesn't allow while it is
        // enumerated, hence the copy.
        foreach (var (name, section) in byName.ToArray())
        {
            if ((section.Value is null ? section.Stored : StateJson.Write(section.Value)) is { } json && StateJson.ClassOf(name) is { } type)
            {
                byName[name] = new(StateJson.Write(StateJson.Read(json, type, past)));
            }
        }
    }

    private static class Kind<T>
        where T : class, new()
    {
        public static string Name { get; } = StateJson.NameOf(typeof(T));

        public static byte[] Untouched { get; } = StateJson.Write(new T());
    }

    private sealed class Section(byte[]? stored)
    {
        public byte[]? Stored => stored;

        public object? Value { get; set; }

        public byte[] Untouched { get; set; } = [];
    }

    private sealed class Converter : JsonConverter<Sections>
    {
        public override Sections Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var sections = new Sections();
            using var json = JsonDocument.ParseValue(ref reader);
            foreach (var section in json.RootElement.EnumerateObject())
            {
                // The bytes are copied because they belong to the JsonDocument, which is disposed
                // when this method ends.
                sections.byName[section.Name] = new(JsonMarshal.GetRawUtf8Value(section.Value).ToArray());
            }

            return sections;
        }

        public override void Write(Utf8JsonWriter writer, Sections value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (name, section) in value.byName)
            {
                // A section that nobody opened has an empty Untouched, which no JSON equals, so
                // its stored bytes are written.
                if ((section.Value is null ? section.Stored : StateJson.Write(section.Value)) is { } json && !json.AsSpan().SequenceEqual(section.Untouched))
                {
                    writer.WritePropertyName(name);
                    writer.WriteRawValue(json, skipInputValidation: true);
                }
            }

            writer.WriteEndObject();
        }
    }
}
