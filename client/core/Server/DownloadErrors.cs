/*
 * Turns a failed download into a number by going down an ordered table of tests, and the number
 * into a text for the player. Order matters in the table: an EndOfStreamException is an
 * IOException too, but gives 201 because its entry stands before the general 699.
 */
namespace Solvane.Quorin.Core;

/// <summary>Numbers for the reasons why a download can fail, by which the support tells them apart.</summary>
internal static class DownloadErrors
{
    /// <summary>The first that fits holds.</summary>
    private static readonly (int Reason, Func<Exception, string, bool> Fits)[] reasons =
    [
        (100, Says("Failed to decompress data")),
        (110, Says("Failed to initialize cache")),
        (120, Says("Couldn't move cache data")),
        (130, Says("Couldn't create cache folder")),
        (140, Says("can't be loaded because it was not built with the right version or build target")),
        (150, Says("The network connection was lost.")),
        (150, Says(nameof(HttpIOException))),
        (201, Is<AssetFileBrokenException>()),
        (201, Is<EndOfStreamException>()),
        (500, Is<TimeoutException>()),
        (500, Says("TimeoutException")),
        (501, Says("ETIMEDOUT")),
        (600, Says("Disk full")),
        (600, Says("No space left on device")),
        (610, Is<UnauthorizedAccessException>()),
        (710, Says(nameof(System.Net.Sockets.SocketException))),
        (730, Says(nameof(HttpRequestException))),
        (699, Is<IOException>()),
        (700, Says("java.net.UnknownHostException")),
        (710, Says("java.net.SocketException")),
        (720, Says("java.net.ProtocolException")),
        (730, Says("java.net.ConnectException")),
    ];

    /// <summary>None if nothing is known about the failure.</summary>
    public static int? Find(Exception? failure)
    {
        if (failure is null)
        {
            return null;
        }

        // The full text also contains inner exceptions, so a phrase is found there even when
        // another exception wraps it. The tests by type see only the outermost one.
        var text = failure.ToString();
        // The cast to a nullable number makes a failure without any match null instead of 0.
        return reasons.Where(entry => entry.Fits(failure, text)).Select(static entry => (int?)entry.Reason).FirstOrDefault();
    }

    /// <summary>
    /// 150, 500 to 599 and everything from 700 speak of the connection. The rest, such as 201 or
    /// 610, gets the general text.
    /// </summary>
    public static string Explain(int reason) => reason switch
    {
        150 or (>= 500 and < 600) or >= 700 => Term.Shared.CriticalErrorReasonDownloadFailedConnection.GetTerm(),
        _ => Term.Shared.CriticalErrorReasonDownloadFailed.GetTerm(),
    };

    /// <summary>Whether something has arrived and can't be kept on this machine.</summary>
    public static bool IsOfDisk(Exception failure) => Find(failure) is >= 600 and < 700;

    /// <summary>
    /// Case counts, so a phrase must stand in the table exactly as it appears in the failure.
    /// </summary>
    private static Func<Exception, string, bool> Says(string phrase) => (_, text) => text.Contains(phrase, StringComparison.Ordinal);

    /// <summary>
    /// Derived types fit as well, so special types belong above their base type.
    /// </summary>
    private static Func<Exception, string, bool> Is<T>() => static (failure, _) => failure is T;
}
