namespace Talmet.Quorin.Diagnostics;

/// <summary>Writes log entries to the engine's log, as they are.</summary>
public sealed class QuorinDebugSink : IObserver<LogEntry>
{
    public void OnCompleted()
    {
    }

    public void OnError(Exception error)
    {
    }

    public void OnNext(LogEntry value) => Write(value, value.Message);

    /// <summary>Writes the text with the entry's severity; exceptions are written as such, assertions not at all.</summary>
    internal static void Write(LogEntry entry, string text)
    {
        switch (entry.LogType)
        {
            case LogType.Error:
                Log.Error(text, entry.Context);
                break;
            case LogType.Warning:
                Log.Warning(text, entry.Context);
                break;
            case LogType.Log:
                Log.Info(text, entry.Context);
                break;
            case LogType.Exception when entry.Exception is { } exception:
                Log.Exception(exception, entry.Context);
                break;
        }
    }
}
