namespace Talmet.Net;

/// <summary>Texts from web addresses.</summary>
public static class WebText
{
    private static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Asks for a text when subscribed and gives it on the main thread. Fails on an error answer; the caller limits the time.</summary>
    public static IObservable<string> GetAsync(string address) =>
        Observable.FromAsync(cancellation => client.GetStringAsync(address, cancellation)).TrackInFlight().ObserveOnMainThread();
}
