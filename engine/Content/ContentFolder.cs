using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Xml;

namespace Engine;

/// <summary>A file below a content folder. Its path names neither the folder nor the ending.</summary>
public sealed record ContentFile(ContentFolder Folder, string Path, string FullPath)
{
    /// <summary>What a path like "Figures/Faces#smile" names inside the file.</summary>
    public string? Part { get; init; }

    public string ReadText() => File.ReadAllText(FullPath);
}

/// <summary>Assets below one folder, by path and type. Each is loaded once, until nobody needs it any more.</summary>
public sealed class ContentFolder(string root)
{
    private static readonly ConcurrentDictionary<Type, Loader> Loaders = new()
    {
        [typeof(SceneObject)] = new(static file => new ContentBuilder(ContentNode.Read(file)).BuildTemplate(), [".xml"]),
        [typeof(string)] = new(static file => file.ReadText(), [".txt", ".json", ".tsv", ".csv"]),
    };

    private readonly ConcurrentDictionary<(Type Type, string Path), LoadedAsset> assets = new();

    public string Root { get; } = root;

    /// <summary>Where to look for what this folder lacks. Each asset stays with the folder that holds it.</summary>
    public IReadOnlyList<ContentFolder> Others { get; set; } = [];

    public IEnumerable<string> SceneNames => Scenes.Keys;

    private Dictionary<string, string> Scenes => field ??= Below("Scenes")
        .Where(path => path.EndsWith(".xml", StringComparison.Ordinal)).ToDictionary(file => Path.GetFileNameWithoutExtension(file)!);

    /// <summary>
    /// Teaches all folders how to load one kind of asset, from files with one of the endings.
    /// An asset class does so in its static constructor.
    /// </summary>
    public static void AddLoader<T>(Func<ContentFile, T?> load, params string[] endings)
        where T : class => Loaders[typeof(T)] = new(load, endings);

    public T? Load<T>(string path)
        where T : class => (T?)Load(typeof(T), path);

    /// <summary>
    /// The asset, or none if there is no such file. A file that can't be read is reported once and yields none.
    /// A component class loads the template of that path and answers its component.
    /// </summary>
    public object? Load(Type type, string path)
    {
        if (type.IsSubclassOf(typeof(Component)))
        {
            return (Load(typeof(SceneObject), path) as SceneObject)?.GetComponent(type);
        }

        if (assets.TryGetValue((type, path), out var known) && known.TryGet(out var asset))
        {
            return asset;
        }

        asset = LoadFresh(type, path);
        assets[(type, path)] = new(asset);
        return asset;
    }

    /// <summary>
    /// Lets go of the assets that nobody has asked for since the last call. The garbage collector frees those that nobody
    /// refers to either; the others are still known here, and all can be loaded again.
    /// </summary>
    public void ReleaseUnused()
    {
        foreach (var (key, asset) in assets)
        {
            if (asset.IsGone)
            {
                assets.TryRemove(new(key, asset));
            }

            asset.Release();
        }
    }

    /// <summary>Forgets all assets, for one who needs the folder no longer. Those that are in use may still ask it for more.</summary>
    public void Clear() => assets.Clear();

    /// <summary>Whether the asset is loaded. Any thread may ask.</summary>
    internal bool Holds<T>(string path) => assets.TryGetValue((typeof(T), path), out var known) && !known.IsGone;

    /// <summary>Takes an asset that was loaded elsewhere, unless somebody has loaded it here meanwhile.</summary>
    internal void Keep<T>(string path, T asset)
    {
        if (!Holds<T>(path))
        {
            assets[(typeof(T), path)] = new(asset);
        }
    }

    public ContentFile? Find(string path, params ReadOnlySpan<string> endings)
    {
        var file = FindOwn(path, endings);
        for (var i = 0; file is null && i < Others.Count; i++)
        {
            file = Others[i].FindOwn(path, endings);
        }

        return file;
    }

    /// <summary>Scenes stand anywhere below the folder "Scenes" and are known by their name alone.</summary>
    public ContentFile? FindScene(string name)
    {
        return Scenes.TryGetValue(name, out var full)
            ? new(this, Path.GetRelativePath(Root, full)[..^4].Replace('\\', '/'), full)
            : Others.Select(place => place.FindScene(name)).FirstOrDefault(static file => file is not null);
    }

    /// <summary>The paths of all assets below a folder that could be loaded as the type.</summary>
    public IEnumerable<string> PathsFor(Type type, string folder = "")
    {
        var endings = LoaderFor(type.IsSubclassOf(typeof(Component)) ? typeof(SceneObject) : type)?.Endings ?? [];
        return Others.Prepend(this).SelectMany(place => place.Below(folder)
            .Where(file => endings.Any(ending => file.EndsWith(ending, StringComparison.Ordinal)))
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(place.Root, file), null)!.Replace('\\', '/'))).Distinct();
    }

    /// <summary>Forgets an asset, so that the next request reads its file again.</summary>
    public void Forget(string path)
    {
        foreach (var key in assets.Keys.Where(key => key.Path == path))
        {
            assets.TryRemove(key, out _);
        }
    }

    private static Loader? LoaderFor(Type type)
    {
        if (!Loaders.ContainsKey(type))
        {
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        }

        return Loaders.GetValueOrDefault(type)
            ?? (type.IsSubclassOf(typeof(DataAsset)) ? new(file => ContentBuilder.ReadRecord(ContentNode.Read(file), type), [".xml"]) : null);
    }

    private ContentFile? FindOwn(string path, ReadOnlySpan<string> endings)
    {
        var mark = path.LastIndexOf('#');
        var (filePath, part) = mark < 0 ? (path, null) : (path[..mark], path[(mark + 1)..]);
        foreach (var ending in endings)
        {
            // What comes from a server names files, too. Combined with a whole path, it would ask for that, on Windows even on a stranger's machine.
            var full = Path.Join(Root, filePath + ending);
            if (File.Exists(full))
            {
                return new(this, path, full) { Part = part };
            }
        }

        return null;
    }

    private IEnumerable<string> Below(string folder)
    {
        var path = Path.Join(Root, folder);
        return Directory.Exists(path) ? Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories) : [];
    }

    private object? LoadFresh(Type type, string path)
    {
        var loader = LoaderFor(type) ?? throw new NotSupportedException($"Nothing loads a {type.Name} ('{path}').");
        if (Find(path, loader.Endings) is not { } file)
        {
            return null;
        }

        if (file.Folder != this)
        {
            return file.Folder.Load(type, path);
        }

        try
        {
            return loader.Load(file);
        }
        catch (Exception exception) when (exception is ContentException or XmlException or IOException or UnauthorizedAccessException or FormatException or InvalidDataException)
        {
            Log.Error($"'{path}' can't be loaded as {type.Name}: {exception.Message}");
            return null;
        }
    }

    private sealed record Loader(Func<ContentFile, object?> Load, string[] Endings);
}
