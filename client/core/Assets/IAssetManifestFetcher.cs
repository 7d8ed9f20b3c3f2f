namespace Solvane.Quorin.Core;

/// <summary>Reads manifests from one kind of place.</summary>
public interface IAssetManifestFetcher
{
    /// <summary>Gives the manifest's bytes from their start, perhaps on another thread.</summary>
    IObservable<Stream> DoFetch(Uri manifestUri);
}

/// <summary>Asks a web server.</summary>
public sealed class HttpAssetManifestFetcher : IAssetManifestFetcher
{
    public IObservable<Stream> DoFetch(Uri manifestUri)
    {
        ArgumentNullException.ThrowIfNull(manifestUri);
        return manifestUri.Scheme is "http" or "https"
            ? Web.Fetch(HttpAssetDownloader.FreshAddress(manifestUri), static (content, cancellation) => content.ReadAsByteArrayAsync(cancellation))
                .Select(static body => new MemoryStream(body))
            : throw new NotSupportedException("manifestUri にHTTPまたはHTTPS以外のスキームが指定されています。manifestUriはHTTPまたはHTTPSのスキームを指定するべきです。");
    }
}

/// <summary>Reads a file of this machine.</summary>
public sealed class FileAssetManifestFetcher : IAssetManifestFetcher
{
    public IObservable<Stream> DoFetch(Uri manifestUri)
    {
        ArgumentNullException.ThrowIfNull(manifestUri);
        return manifestUri.Scheme == "file"
            ? Observable.Defer(() => Observable.Return<Stream>(File.OpenRead(manifestUri.LocalPath)))
            : throw new NotSupportedException("manifestUri にFile以外のスキームが指定されています。manifestUriはFileスキームを指定するべきです。");
    }
}
