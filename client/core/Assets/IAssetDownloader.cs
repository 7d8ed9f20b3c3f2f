namespace Solvane.Quorin.Core;

/// <summary>Brings the files of manifests from one kind of place to this machine.</summary>
public interface IAssetDownloader
{
    /// <summary>Gets a file from the manifest's folder and writes it. The result may come on another thread.</summary>
    IObservable<AssetDownloadResult> Download(string savePath, AssetManifest manifest, string fileName);
}

/// <summary>A file that has come. One that hasn't is told as an error instead.</summary>
public sealed record AssetDownloadResult(bool Success);

/// <summary>Asks a web server.</summary>
public sealed class HttpAssetDownloader : IAssetDownloader
{
    private const int BufferSize = 1 << 17;

    public IObservable<AssetDownloadResult> Download(string savePath, AssetManifest manifest, string fileName) =>
        Web.Fetch(FreshAddress(manifest.AddressOf(fileName)), async (content, cancellation) =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(savePath)!);
            await using var source = await content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);
            await using var target = new FileStream(savePath, FileMode.Create, FileAccess.Write, FileShare.None, 0);
            await source.CopyToAsync(target, BufferSize, cancellation).ConfigureAwait(false);
            return new AssetDownloadResult(true);
        });

    /// <summary>Changes with each request, so that nothing on the way answers with an old copy.</summary>
    internal static string FreshAddress(Uri address) =>
        $"{address.AbsoluteUri}{(address.Query.Length == 0 ? '?' : '&')}timestamp={TimeProvider.System.GetLocalNow().Ticks}";
}

/// <summary>Copies files of this machine, but not over others.</summary>
public sealed class FileAssetDownloader : IAssetDownloader
{
    public IObservable<AssetDownloadResult> Download(string savePath, AssetManifest manifest, string fileName) => Observable.Defer(() =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(savePath)!);
        File.Copy(manifest.AddressOf(fileName).LocalPath, savePath);
        return Observable.Return(new AssetDownloadResult(true));
    });
}
