using Solvane.Share.Assets;

namespace Solvane.Server;

/// <summary>Every folder of the game's content is a bundle of its name, so that what ships with the game needn't stand twice.</summary>
internal sealed class BundleFolders(string contentFolder)
{
    private readonly string[] roots = [Path.Combine(contentFolder, "bundles"), Path.Combine(contentFolder, "resources")];

    /// <summary>None when there is no such folder, or when the name leads out of the content.</summary>
    public string? Find(string name) => roots.Select(root => Below(root, name)).FirstOrDefault(Directory.Exists);

    /// <summary>All bundles. Clients fetch the small ones before the game begins, and what ships with it one by one as they need it.</summary>
    public BundleManifest List() => new()
    {
        Bundles = [.. roots.Where(Directory.Exists).SelectMany(List).DistinctBy(static bundle => bundle.Name)],
    };

    private static string? Below(string root, string name)
    {
        var path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path : null;
    }

    /// <summary>Reads each file once, however many folders it lies in.</summary>
    private IEnumerable<BundleInfo> List(string root) => BundlePacker.Describe(root, "").Files
        .SelectMany(static file => FoldersOf(file.Path).Select(folder => (Folder: folder, File: file)))
        .GroupBy(static place => place.Folder, static place => place.File)
        .Select(folder => new BundleInfo { Name = folder.Key, Digest = DigestOf(folder.Key, folder), IsOnDemand = root != roots[0] || folder.Key.Contains('/') });

    private static IEnumerable<string> FoldersOf(string path)
    {
        for (var slash = path.IndexOf('/'); slash >= 0; slash = path.IndexOf('/', slash + 1))
        {
            yield return path[..slash];
        }
    }

    private static byte[] DigestOf(string folder, IEnumerable<BundleFile> files) => new BundleContents
    {
        Files = [.. files.Select(file => new BundleFile { Path = file.Path[(folder.Length + 1)..], Digest = file.Digest })],
    }.Digest;
}
