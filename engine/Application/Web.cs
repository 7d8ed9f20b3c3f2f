using System.Security.Cryptography.X509Certificates;

namespace Engine;

/// <summary>
/// Requests to web servers. Each subscription sends one; the answer, or an <see cref="HttpRequestException"/> for a
/// failed connection or an error status, arrives on the main thread.
/// </summary>
public static class Web
{
    /// <summary>A short text that takes so many seconds doesn't come.</summary>
    private const double LongestText = 20;

    private static HttpClient client = CreateClient(null);
    private static string? certificateName;

    /// <summary>Says by what the game's own servers are known.</summary>
    /// <param name="trust">The certificates that theirs must stem from. None: those that the system trusts.</param>
    /// <param name="name">The name in their certificates, if it isn't the one in their addresses.</param>
    public static void Trust(X509ChainPolicy? trust, string? name) => (client, certificateName) = (CreateClient(trust), name);

    /// <summary>For short texts: one that isn't there soon counts as failed. Large files have all the time that they take.</summary>
    /// <param name="headers">Sent with the request, beside the usual ones.</param>
    public static IObservable<string> GetText(string address, IReadOnlyDictionary<string, string>? headers = null) => Observable.Using(
        InFlight.Track,
        _ => Send(address, static (content, cancellation) => content.ReadAsStringAsync(cancellation), headers).ObserveOn(MainThread.EarlyScheduler)).Timeout(LongestText, ignoreTimeScale: true);

    public static IObservable<byte[]> GetBytes(string address) =>
        Get(address, static (content, cancellation) => content.ReadAsByteArrayAsync(cancellation));

    /// <summary>Lets a function take the body while it arrives, off the main thread.</summary>
    public static IObservable<T> Get<T>(string address, Func<HttpContent, CancellationToken, Task<T>> read) =>
        Observable.Using(InFlight.Track, _ => Send(address, read).ObserveOn(MainThread.EarlyScheduler));

    /// <summary>The same for work that goes on off the main thread.</summary>
    public static IObservable<T> Fetch<T>(string address, Func<HttpContent, CancellationToken, Task<T>> read) =>
        Observable.Using(InFlight.Track, _ => Send(address, read));

    /// <summary>The game talks to its own servers, one of which may run on this machine: a proxy would only be in the way.</summary>
    private static HttpClient CreateClient(X509ChainPolicy? trust) =>
        new(new SocketsHttpHandler { UseProxy = false, SslOptions = { CertificateChainPolicy = trust } }) { Timeout = Timeout.InfiniteTimeSpan };

    private static IObservable<T> Send<T>(
        string address,
        Func<HttpContent, CancellationToken, Task<T>> read,
        IReadOnlyDictionary<string, string>? headers = null) => Observable.FromAsync(async cancellation =>
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        if (request.RequestUri?.Scheme == Uri.UriSchemeHttps)
        {
            request.Headers.Host = certificateName;
        }

        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
        {
            request.Headers.TryAddWithoutValidation(name, value);
        }

        using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation).ConfigureAwait(false);
        response.EnsureSuccessStatusCode();
        return await read(response.Content, cancellation).ConfigureAwait(false);
    });
}
