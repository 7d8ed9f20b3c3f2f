using Talmet.Quorin.Configuration;

namespace Talmet.Quorin.Diagnostics;

/// <summary>
/// Writes log entries to the engine's log from the main thread, each with the name of its logger.
/// Verbose entries are written only while the configuration's switch is on.
/// </summary>
public sealed class VerboseLogQuorinDebugSink : IObserver<LogEntry>
{
    public void OnCompleted()
    {
    }

    public void OnError(Exception error)
    {
    }

    public void OnNext(LogEntry value)
    {
        if (value.State == LoggingIdentifier.Verbose && !ConfigurationManager.IsEnabledVerboseLogging)
        {
            return;
        }

        if (MainThread.IsCurrent)
        {
            Write(value);
        }
        else
        {
            MainThread.Post(() => Write(value));
        }
    }

    private static void Write(LogEntry entry) => QuorinDebugSink.Write(entry, $"[{entry.LoggerName}]{entry.Message}");
}
