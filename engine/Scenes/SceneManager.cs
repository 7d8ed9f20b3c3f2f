namespace Engine;

/// <summary>Loads and unloads scenes; several live side by side.</summary>
public static class SceneManager
{
    private static readonly Scene Persistent = new("Persistent") { IsValid = true };
    private static readonly List<Scene> Loaded = [Persistent];

    /// <summary>New objects appear here. At first it is the scene that outlives all others.</summary>
    public static Scene ActiveScene { get; set; } = Persistent;

    public static IReadOnlyList<Scene> Scenes => Loaded;

    public static event Action<Scene>? SceneLoaded;

    public static event Action<Scene>? SceneUnloaded;

    /// <summary>Loads <c>Scenes/name</c> beside the scenes that are there.</summary>
    public static SceneLoad LoadAsync(string name) => new(name);

    /// <summary>Loads what scenes are made of while there is time, so that they themselves come sooner later.</summary>
    public static Wait Foresee(params string[] names) => Routine.Start(SceneForesight.Load(names));

    /// <summary>Unloads a scene and destroys its objects. False when none of that name is loaded.</summary>
    public static bool Unload(string name)
    {
        if (Find(name) is not { } scene || scene == Persistent)
        {
            return false;
        }

        scene.Clear();
        Loaded.Remove(scene);
        if (ActiveScene == scene)
        {
            ActiveScene = Persistent;
        }

        SceneUnloaded?.Invoke(scene);
        return true;
    }

    public static Scene? Find(string name) => Loaded.Find(scene => scene.Name == name);

    /// <summary>Lets an object outlive the scene it came with, together with all that hangs together with it.</summary>
    public static void KeepAlive(SceneObject item)
    {
        var root = item.Transform.Root.SceneObject;
        if (root.Scene != Persistent)
        {
            root.Scene?.Remove(root);
            root.SetScene(Persistent);
            Persistent.Add(root);
        }
    }

    /// <summary>All components of a class on active objects of the loaded scenes.</summary>
    public static List<T> FindAll<T>()
        where T : class
    {
        var found = new List<T>();
        foreach (var root in Loaded.SelectMany(scene => scene.Roots))
        {
            root.GetComponentsInChildren(false, found);
        }

        return found;
    }

    public static T? FindFirst<T>()
        where T : class => Loaded.SelectMany(scene => scene.Roots).Select(root => root.GetComponentInChildren<T>()).FirstOrDefault(found => found is not null);

    /// <summary>The first active object of a name.</summary>
    public static SceneObject? FindObject(string name) =>
        Loaded.SelectMany(scene => scene.Roots).SelectMany(root => root.DescendantsAndSelf()).FirstOrDefault(item => item.ActiveInHierarchy && item.Name == name);

    internal static void Publish(Scene scene)
    {
        scene.IsValid = true;
        Loaded.Add(scene);
        foreach (var root in scene.Roots.ToArray())
        {
            root.RefreshActive();
        }

        SceneLoaded?.Invoke(scene);
    }

    internal static void NotifyAll(Notice notice)
    {
        foreach (var root in Loaded.SelectMany(scene => scene.Roots).ToArray())
        {
            root.Notify(notice, below: true);
        }
    }
}
