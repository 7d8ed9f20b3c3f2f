namespace Engine;

/// <summary>
/// What the game remembers on this device from run to run: numbers and texts by key, one kind to a key.
/// A missing key, or one of another kind, gives the fallback. For the main thread.
/// </summary>
public static class Preferences
{
    /// <summary>A change waits this long at most until it is on disk, in seconds.</summary>
    private const float FlushInterval = 3;

    private static PreferenceFile? file;
    private static string folder = "";
    private static float sinceFlush;

    static Preferences() => Loop.Add(FramePhase.End, static () => Step(Time.UnscaledDeltaTime));

    private static PreferenceFile Current
    {
        get
        {
            if (file is null || folder != Application.PersistentFolder)
            {
                file?.Flush();
                folder = Application.PersistentFolder;
                file = new(Path.Combine(folder, "preferences.json"));
            }

            return file;
        }
    }

    public static int GetInt(string key, int fallback = 0) => Current.Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Current.Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Current.Get(key, fallback);

    public static void SetInt(string key, int value) => Current.Set(key, value);

    /// <summary>Fails for a value that is no finite number, which the file couldn't hold.</summary>
    public static void SetFloat(string key, float value) =>
        Current.Set(key, float.IsFinite(value) ? value : throw new ArgumentException($"'{key}' can't be {value}.", nameof(value)));

    public static void SetText(string key, string value) => Current.Set(key, value);

    public static bool Has(string key) => Current.Has(key);

    public static void Delete(string key) => Current.Delete(key);

    public static void DeleteAll() => Current.Clear();

    /// <summary>Writes pending changes now; they are also written every few seconds and at the end.</summary>
    public static void Flush()
    {
        sinceFlush = 0;
        file?.Flush();
    }

    private static void Step(float deltaTime)
    {
        sinceFlush += deltaTime;
        if (sinceFlush >= FlushInterval)
        {
            Flush();
        }
    }
}
