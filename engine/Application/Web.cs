namespace Engine;

/// <summary>
/// Requests to web servers. Each subscription sends one; the answer, or an <see cref="HttpRequestException"/> for a
/// failed connection or an error status, arrives on the main thread.
/// </summary>
public static class Web
{
    // The game talks to its own servers, one of which may run on this machine: a proxy would only be in the way.
    private static readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false }) { Timeout = Timeout.InfiniteTimeSpan };

    public static IObservable<string> GetText(string address) =>
        Get(address, static (content, cancellation) => content.ReadAsStringAsync(cancellation));

    public static IObservable<byte[]> GetBytes(string address) =>
        Get(address, static (content, cancellation) => content.ReadAsByteArrayAsync(cancellation));

    /// <summary>Lets a function take the body while it arrives, off the main thread.</summary>
    public static IObservable<T> Get<T>(string address, Func<HttpContent, CancellationToken, Task<T>> read) =>
        Observable.Using(InFlight.Track, _ => Send(address, read).ObserveOnMainThread());

    /// <summary>The same for work that goes on off the main thread.</summary>
    public static IObservable<T> Fetch<T>(string address, Func<HttpContent, CancellationToken, Task<T>> read) =>
        Observable.Using(InFlight.Track, _ => Send(address, read));

    private static IObservable<T> Send<T>(string address, Func<HttpContent, CancellationToken, Task<T>> read) => Observable.FromAsync(async cancellation =>
    {
        using var response = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, cancellation).ConfigureAwait(false);
        response.EnsureSuccessStatusCode();
        return await read(response.Content, cancellation).ConfigureAwait(false);
    });
}
