using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Asset;

/// <summary>A bundle that was asked for, with those who hold it.</summary>
internal sealed class AssetBundleCacheEntry
{
    private readonly string name;
    private readonly LazyObservable<ContentFolder> content;
    private ContentFolder? files;

    /// <param name="fetch">Gives the folder that holds the bundle's files below its name.</param>
    public AssetBundleCacheEntry(string name, Func<IObservable<string>> fetch)
    {
        this.name = name;
        content = LazyObservable.Create(() => fetch().Select(folder => files = new(folder)));
    }

    /// <summary>True once the bundle and all that it depends on are there.</summary>
    public bool IsReady { get; private set; }

    public int RefCount { get; private set; }

    /// <summary>Keeps the bundle in the cache until the result is disposed.</summary>
    public IDisposable Hold()
    {
        RefCount++;
        return Disposable.Create(() => RefCount--);
    }

    /// <summary>Loads the bundle once, however many ask. After a failure the next one to ask tries again.</summary>
    public IObservable<ContentFolder> LoadAsync() => content;

    /// <summary>From now on the bundle's assets find those of the bundles it depends on, and those that ship with the game.</summary>
    public void NotifyForReady(IEnumerable<ContentFolder> dependencies)
    {
        files!.Others = [.. dependencies, Resources.Folder];
        IsReady = true;
    }

    public void ReleaseUnused() => files?.ReleaseUnused();

    /// <summary>Lets go of all assets. Any one that is still in use would keep the others otherwise, since it knows where it came from.</summary>
    public void Unload() => files?.Clear();

    /// <summary>An asset by its path in the project. The bundle's folder holds the end of that path; the longest match counts.</summary>
    /// <remarks>Reading it and what the caller then makes of it can each take a frame.</remarks>
    public IObservable<T?> ExtractAsync<T>(string assetPath)
        where T : class => Observable.WhenThereIsTime().Select(_ => Extract<T>(assetPath))
            .SelectMany(static asset => Observable.WhenThereIsTime().Select(_ => asset));

    private T? Extract<T>(string assetPath)
        where T : class
    {
        var path = Path.ChangeExtension(assetPath, null);
        while (true)
        {
            if (files!.Load<T>($"{name}/{path}") is { } asset)
            {
                return asset;
            }

            if (path.IndexOf('/') is >= 0 and var slash)
            {
                path = path[(slash + 1)..];
            }
            else
            {
                return null;
            }
        }
    }
}
