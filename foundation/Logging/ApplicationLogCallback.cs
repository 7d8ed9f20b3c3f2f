namespace Talmet.Quorin.Diagnostics;

/// <summary>A message of the engine's own log.</summary>
public sealed class QuorinGlobalLog(string condition, string stackTrace, LogType logType)
{
    public string Condition { get; } = condition;

    public string StackTrace { get; } = stackTrace;

    public LogType LogType { get; } = logType;
}

/// <summary>The engine's own log as a stream, told on the writing thread.</summary>
public static class ApplicationLogCallback
{
    private static readonly Subject<QuorinGlobalLog> publisher = new();

    static ApplicationLogCallback() =>
        Log.MessageReceived += static message => publisher.OnNext(new(message.Text, message.StackTrace, message.Type));

    public static IObservable<QuorinGlobalLog> Listener => publisher.AsObservable();
}
