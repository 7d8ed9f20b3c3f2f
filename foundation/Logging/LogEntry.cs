namespace Talmet.Diagnostics;

/// <summary>One message of a <see cref="Logger"/>. The state tells informational and verbose messages from ordinary ones.</summary>
public readonly struct LogEntry(
    string loggerName,
    LogType logType,
    DateTime timestamp,
    string message,
    EngineObject? context = null,
    Exception? exception = null,
    string? stackTrace = null,
    object? state = null)
{
    public string LoggerName { get; } = loggerName;

    public LogType LogType { get; } = logType;

    public string Message { get; } = message;

    public DateTime Timestamp { get; } = timestamp;

    public EngineObject? Context { get; } = context;

    public Exception? Exception { get; } = exception;

    public string? StackTrace { get; } = stackTrace;

    public object? State { get; } = state;
}

/// <summary>The marks of log entries that are no ordinary ones.</summary>
public static class LoggingIdentifier
{
    public static readonly object Info = new();

    public static readonly object Verbose = new();
}
