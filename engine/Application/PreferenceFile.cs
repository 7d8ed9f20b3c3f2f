/*
 * Getters answer from a dictionary in memory, loaded once when the object is made. Set, Delete and
 * Clear alter it at once and also note the difference in a second dictionary. Flush loads the file
 * again, replays those differences over it and replaces the whole file, so nothing reaches the
 * disk before Flush is called. Content that can't be parsed is moved aside, and the object goes on
 * with what it has in memory.
 */
using System.Text.Json;

namespace Engine;

/// <summary>
/// Numbers and texts by key, kept in one JSON file with a section for each kind of value. Another copy of the game may write it too:
/// each brings in its own changes only.
/// </summary>
internal sealed class PreferenceFile
{
    private const string Integers = "integers";
    private const string Floats = "floats";
    private const string Texts = "texts";

    private readonly string path;

    /// <summary>What the file lacks; null for what is to go.</summary>
    private readonly Dictionary<string, object?> changes = [];
    /// <summary>
    /// Boxed int, float or string; the runtime type decides into which section ToJson puts an
    /// entry.
    /// </summary>
    private Dictionary<string, object> values;

    public PreferenceFile(string path)
    {
        this.path = path;
        values = Load() ?? [];
    }

    /// <summary>True while the file lacks a change.</summary>
    public bool IsChanged => changes.Count > 0;

    /// <summary>
    /// No conversion between kinds: a key set to the int 1 gives the fallback when asked for as a
    /// float.
    /// </summary>
    public T Get<T>(string key, T fallback) => values.TryGetValue(key, out var value) && value is T typed ? typed : fallback;

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, object value)
    {
        // Equals on boxed values compares the type too, so the float 1 replaces the int 1, while
        // an equal value causes no write.
        if (!values.TryGetValue(key, out var old) || !old.Equals(value))
        {
            changes[key] = values[key] = value;
        }
    }

    public void Delete(string key)
    {
        if (values.Remove(key))
        {
            changes[key] = null;
        }
    }

    public void Clear()
    {
        // Dictionary allows removal during its enumeration, though not adding. A key that another
        // copy wrote since the last load isn't in here, and so outlives the next flush.
        foreach (var key in values.Keys)
        {
            Delete(key);
        }
    }

    public void Flush()
    {
        if (!IsChanged)
        {
            return;
        }

        try
        {
            // If this copy set a to 3 and another meanwhile set b to 5, the merge holds both; for
            // the same key the change made here wins. Without a readable file, the values in
            // memory stand in.
            values = Load() ?? values;
            foreach (var (key, value) in changes)
            {
                if (value is null)
                {
                    values.Remove(key);
                }
                else
                {
                    values[key] = value;
                }
            }

            AtomicFile.Write(path, ToJson());
            // Reached only after a successful write; otherwise the changes stay and the next flush
            // tries again.
            changes.Clear();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences could not be saved: {fault.Message}");
        }
    }

    /// <summary>What the file holds. None if it isn't there, or is set aside because nobody can read it.</summary>
    private Dictionary<string, object>? Load()
    {
        if (!File.Exists(path))
        {
            return null;
        }

        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            var loaded = new Dictionary<string, object>();
            ReadSection(Integers, value => value.GetInt32());
            ReadSection(Floats, value => value.GetSingle());
            ReadSection(Texts, value => value.GetString()!);
            return loaded;

            void ReadSection(string section, Func<JsonElement, object> read)
            {
                // A missing section throws KeyNotFoundException, which makes the whole file count
                // as unreadable.
                foreach (var entry in document.RootElement.GetProperty(section).EnumerateObject())
                {
                    loaded[entry.Name] = read(entry.Value);
                }
            }
        }
        catch (Exception fault) when (fault is JsonException or KeyNotFoundException or InvalidOperationException or FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences are unreadable: {fault.Message}");
            SetAside();
            return null;
        }
    }

    /// <summary>Whoever owns the folder may rename even what belongs to somebody else.</summary>
    private void SetAside()
    {
        try
        {
            File.Move(path, path + ".broken", overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"They can't be set aside: {fault.Message}");
        }
    }

    private ReadOnlySpan<byte> ToJson()
    {
        using var stream = new MemoryStream();
        // Disposing the writer pushes its buffer into the stream, so this block must end before
        // ToArray.
        using (var writer = new Utf8JsonWriter(stream, new() { Indented = true }))
        {
            writer.WriteStartObject();
            WriteSection<int>(writer, Integers, writer.WriteNumber);
            WriteSection<float>(writer, Floats, writer.WriteNumber);
            WriteSection<string>(writer, Texts, writer.WriteString);
            writer.WriteEndObject();
        }

        return stream.ToArray();
    }

    /// <summary>
    /// Writes the section even when it has no entries, because Load demands all three.
    /// </summary>
    private void WriteSection<T>(Utf8JsonWriter writer, string name, Action<string, T> write)
    {
        writer.WriteStartObject(name);
        foreach (var (key, value) in values)
        {
            if (value is T typed)
            {
                write(key, typed);
            }
        }

        writer.WriteEndObject();
    }
}
