namespace Foundation.Tests.Styles;

/// <summary>Sources written as content files, objects to dress, and what the styles said.</summary>
public abstract class StyleTest : IDisposable
{
    private readonly ContentFiles files = new();
    private readonly List<SceneObject> created = [];
    private readonly IDisposable listening;

    protected StyleTest() => listening = ObservableLogger.Listener.Subscribe(entry => Messages.Add(entry.Message));

    protected List<string> Messages { get; } = [];

    public void Dispose()
    {
        listening.Dispose();
        created.ForEach(EngineObject.DestroyImmediate);
        files.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Step() => Loop.Step(1 / 30f);

    /// <summary>Writes a template and loads it.</summary>
    protected SceneObject Source(string name, string text)
    {
        Write(name, text);
        return files.Folder.Load<SceneObject>(name)!;
    }

    /// <summary>Writes a template that others refer to.</summary>
    protected void Write(string name, string text) => files.Write(name, $"<Template>{text}</Template>");

    /// <summary>A living copy of a template.</summary>
    protected SceneObject Target(string text)
    {
        var copy = Source($"Target{created.Count}", text).Copy();
        created.Add(copy);
        return copy;
    }

    protected static string Names(SceneObject item) => string.Join(" ", item.Children().Select(child => child.Name));

    protected static T Get<T>(SceneObject item, string path = "")
        where T : Component => (path.Length == 0 ? item.Transform : item.Transform.Find(path)!).GetComponent<T>()!;
}
