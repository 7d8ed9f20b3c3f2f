namespace Talmet.Diagnostics;

/// <summary>The stream of everything that any <see cref="Logger"/> writes, told on the writing thread.</summary>
public sealed class ObservableLogger : IObservable<LogEntry>
{
    public static readonly ObservableLogger Listener = new();

    private static readonly Subject<LogEntry> Entries = new();

    private ObservableLogger()
    {
    }

    /// <summary>Gives a logger what it publishes its entries with.</summary>
    public static Action<LogEntry> RegisterLogger(Logger logger) =>
        logger.Name is null ? throw new ArgumentNullException(null, "logger.Name is null") : Entries.OnNext;

    public IDisposable Subscribe(IObserver<LogEntry> observer) => Entries.Subscribe(observer);
}
