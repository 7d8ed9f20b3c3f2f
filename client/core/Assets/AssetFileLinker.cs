using System.Reactive.Threading.Tasks;

namespace Solvane.Quorin.Core;

/// <summary>Fetches a file, in one piece or several, and puts it in its place once it is whole and right.</summary>
public sealed class AssetFileLinker(AssetFileInfo assetFileInfo, AssetManifest newerManifest, IAssetDownloader downloader, IAssetFileSystem fileSystem)
{
    private const int BufferSize = 1 << 19;

    /// <summary>Whether the server keeps the file in several pieces.</summary>
    public static bool IsNeedLinkAssetFile(AssetFileInfo assetFileInfo) => assetFileInfo.DividedUnitCount > 1;

    /// <summary>Gives one value for each piece, the last one when the file is in place. Other threads may bring them.</summary>
    public IObservable<AssetDownloadResult> DoLink() => Observable.Create<AssetDownloadResult>(async (observer, cancellation) =>
    {
        var path = fileSystem.GetAssetFilePath(assetFileInfo.FileName, newerManifest);
        var draft = path + ".new";
        (string Name, string Path)[] units = IsNeedLinkAssetFile(assetFileInfo)
            ? [.. Enumerable.Range(0, assetFileInfo.DividedUnitCount).Select(index => ($"{assetFileInfo.FileName}.{index}", $"{path}.{index}"))]
            : [(assetFileInfo.FileName, draft)];
        string[] drafts = [draft, .. units.Select(static unit => unit.Path)];
        try
        {
            // An earlier run may have ended before it could tidy up.
            Delete(drafts);
            foreach (var unit in units)
            {
                var result = await downloader.Download(unit.Path, newerManifest, unit.Name).ToTask(cancellation).ConfigureAwait(false);
                if (unit != units[^1])
                {
                    observer.OnNext(result);
                }
            }

            if (units.Length > 1)
            {
                Join(units.Select(static unit => unit.Path), draft);
            }

            Check(StandardAssetFileSystem.DigestOf(draft));
            File.Move(draft, path, overwrite: true);
        }
        finally
        {
            Delete(drafts);
        }

        observer.OnNext(new(true));
    });

    private static void Delete(string[] paths)
    {
        foreach (var path in paths.Where(File.Exists))
        {
            File.Delete(path);
        }
    }

    private static void Join(IEnumerable<string> units, string path)
    {
        using var target = File.Create(path);
        foreach (var unit in units)
        {
            using var source = File.OpenRead(unit);
            source.CopyTo(target, BufferSize);
        }
    }

    private void Check(byte[] digest)
    {
        if (digest.Length != assetFileInfo.Hash?.Length)
        {
            throw new AssetFileBrokenException($"アセットファイル [{assetFileInfo.FileName}] のハッシュ長が違います");
        }

        if (!digest.AsSpan().SequenceEqual(assetFileInfo.Hash))
        {
            throw new AssetFileBrokenException($"アセットファイル [{assetFileInfo.FileName}] が破損しています");
        }
    }
}
