namespace Solvane.Quorin.Core;

/// <summary>Reads files from one kind of place, off the main thread.</summary>
public interface IAssetDownloader
{
    IObservable<T> Download<T>(Uri address, Func<Stream, CancellationToken, Task<T>> read);
}

/// <summary>Asks a web server, each time by a new address, so that nothing on the way answers with an old copy.</summary>
internal sealed class HttpAssetDownloader : IAssetDownloader
{
    public IObservable<T> Download<T>(Uri address, Func<Stream, CancellationToken, Task<T>> read) =>
        Web.Fetch($"{address.AbsoluteUri}{(address.Query.Length == 0 ? '?' : '&')}timestamp={DateTime.Now.Ticks}", async (content, cancellation) =>
        {
            await using var stream = await content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);
            return await read(stream, cancellation).ConfigureAwait(false);
        });
}

internal sealed class FileAssetDownloader : IAssetDownloader
{
    public IObservable<T> Download<T>(Uri address, Func<Stream, CancellationToken, Task<T>> read) =>
        Observable.Using(InFlight.Track, _ => Observable.FromAsync(async cancellation =>
        {
            await using var stream = File.OpenRead(address.LocalPath);
            return await read(stream, cancellation).ConfigureAwait(false);
        }));
}
