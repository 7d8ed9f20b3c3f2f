using System.Reactive.Threading.Tasks;
using System.Security.Cryptography;

namespace Solvane.Quorin.Core;

/// <summary>Fetches a file, in one piece or several, and puts it in its place once it is whole and right.</summary>
internal sealed class AssetFileLinker(AssetFileInfo assetFileInfo, AssetManifest newerManifest, IAssetDownloader downloader)
{
    private const int BufferSize = 1 << 17;

    private string[] Units => assetFileInfo.DividedUnitCount > 1
        ? [.. Enumerable.Range(0, assetFileInfo.DividedUnitCount).Select(index => $"{assetFileInfo.FileName}.{index}")]
        : [assetFileInfo.FileName];

    /// <summary>Gives one value for each piece, the last one when the file is in place. Other threads may bring them.</summary>
    public IObservable<Unit> DoLink() => Observable.Create<Unit>(async (observer, cancellation) =>
    {
        var path = StandardAssetFileSystem.GetAssetFilePath(assetFileInfo.FileName, newerManifest);
        var draft = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            await FetchAsync(draft, observer, cancellation).ConfigureAwait(false);
            File.Move(draft, path, overwrite: true);
        }
        finally
        {
            File.Delete(draft);
        }

        observer.OnNext(Unit.Default);
    });

    private async Task FetchAsync(string path, IObserver<Unit> pieces, CancellationToken cancellation)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA1);
        await using var target = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, 0);
        var units = Units;
        for (var i = 0; i < units.Length; i++)
        {
            await downloader.Download(AddressOf(units[i]), (source, token) => CopyAsync(source, target, hash, token)).ToTask(cancellation).ConfigureAwait(false);
            if (i < units.Length - 1)
            {
                pieces.OnNext(Unit.Default);
            }
        }

        Check(hash.GetHashAndReset());
    }

    private static async Task<Unit> CopyAsync(Stream source, Stream target, IncrementalHash hash, CancellationToken cancellation)
    {
        var buffer = new byte[BufferSize];
        while (await source.ReadAtLeastAsync(buffer, buffer.Length, false, cancellation).ConfigureAwait(false) is > 0 and var count)
        {
            hash.AppendData(buffer, 0, count);
            await target.WriteAsync(buffer.AsMemory(0, count), cancellation).ConfigureAwait(false);
        }

        return Unit.Default;
    }

    private Uri AddressOf(string unit) => new(newerManifest.BaseUri + string.Join('/', unit.Split('/').Select(Uri.EscapeDataString)));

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
