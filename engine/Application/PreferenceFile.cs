using System.Text.Json;

namespace Engine;

/// <summary>Numbers and texts by key, kept in one JSON file with a section for each kind of value.</summary>
internal sealed class PreferenceFile
{
    private const string Integers = "integers";
    private const string Floats = "floats";
    private const string Texts = "texts";

    private readonly string path;
    private readonly Dictionary<string, object> values = [];

    public PreferenceFile(string path)
    {
        this.path = path;
        if (File.Exists(path))
        {
            Load();
        }
    }

    /// <summary>True while the file lacks a change.</summary>
    public bool IsChanged { get; private set; }

    public T Get<T>(string key, T fallback) => values.TryGetValue(key, out var value) && value is T typed ? typed : fallback;

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, object value)
    {
        if (!values.TryGetValue(key, out var old) || !old.Equals(value))
        {
            values[key] = value;
            IsChanged = true;
        }
    }

    public void Delete(string key) => IsChanged |= values.Remove(key);

    public void Clear()
    {
        IsChanged |= values.Count > 0;
        values.Clear();
    }

    public void Flush()
    {
        if (!IsChanged)
        {
            return;
        }

        try
        {
            AtomicFile.Write(path, ToJson());
            IsChanged = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences could not be saved: {fault.Message}");
        }
    }

    private void Load()
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            ReadSection(document.RootElement.GetProperty(Integers), value => value.GetInt32());
            ReadSection(document.RootElement.GetProperty(Floats), value => value.GetSingle());
            ReadSection(document.RootElement.GetProperty(Texts), value => value.GetString()!);
        }
        catch (Exception fault) when (fault is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            values.Clear();
            var broken = path + ".broken";
            File.Move(path, broken, overwrite: true);
            Log.Error($"The preferences were unreadable and start anew; the old file is {broken}: {fault.Message}");
        }
    }

    private void ReadSection(JsonElement section, Func<JsonElement, object> read)
    {
        foreach (var entry in section.EnumerateObject())
        {
            values[entry.Name] = read(entry.Value);
        }
    }

    private ReadOnlySpan<byte> ToJson()
    {
        using var stream = new MemoryStream();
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
