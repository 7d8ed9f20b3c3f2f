namespace Talmet.Diagnostics;

/// <summary>
/// Writes the diagnostics of one class. It only publishes entries on the common stream, <see cref="ObservableLogger"/>;
/// whoever subscribes there writes them. Any thread may log.
/// </summary>
public class Logger
{
    private readonly Action<LogEntry> publish;

    public Logger(string loggerName)
    {
        Name = loggerName;
        publish = ObservableLogger.RegisterLogger(this);
    }

    public string Name { get; }

    /// <summary>Whether debug and verbose messages are made at all; asked once.</summary>
    internal static bool? IsDebugBuild { get; set; }

    /// <summary>Lets callers skip what they would only do for a debug message.</summary>
    internal static bool WritesDebug => IsDebugBuild ??= Application.IsDevelopmentBuild;

    public virtual void Debug(object? message, EngineObject? context = null)
    {
        if (WritesDebug)
        {
            Publish(LogType.Log, message, context);
        }
    }

    public virtual void DebugFormat(string? format, params object?[] args)
    {
        if (WritesDebug)
        {
            Publish(LogType.Log, Format(format, args));
        }
    }

    public virtual void Log(object? message, EngineObject? context = null) => Publish(LogType.Log, message, context);

    public virtual void LogFormat(string? format, params object?[] args) => Publish(LogType.Log, Format(format, args));

    public virtual void Warning(object? message, EngineObject? context = null) => Publish(LogType.Warning, message, context);

    public virtual void WarningFormat(string? format, params object?[] args) => Publish(LogType.Warning, Format(format, args));

    public virtual void Error(object? message, EngineObject? context = null) => Publish(LogType.Error, message, context);

    public virtual void ErrorFormat(string? format, params object?[] args) => Publish(LogType.Error, Format(format, args));

    public virtual void Exception(Exception? exception, EngineObject? context = null) =>
        Raw(new(Name, LogType.Exception, TimeProvider.System.GetLocalNow().LocalDateTime, exception?.ToString() ?? "", context, exception));

    public virtual void Raw(LogEntry entry) => publish(entry);

    /// <summary>For messages that flood the log; only written while the verbose switch is on.</summary>
    public void Verbose(object? message, EngineObject? context = null)
    {
        if (WritesDebug)
        {
            Publish(LogType.Log, message, context, LoggingIdentifier.Verbose);
        }
    }

    /// <inheritdoc cref="Verbose"/>
    public void VerboseFormat(string? format, params object?[] args)
    {
        if (WritesDebug)
        {
            Publish(LogType.Log, Format(format, args), null, LoggingIdentifier.Verbose);
        }
    }

    public void Info(object? message, EngineObject? context = null) => Publish(LogType.Log, message, context, LoggingIdentifier.Info);

    public void InfoFormat(string? format, params object?[] args) =>
        Publish(LogType.Log, Format(format, args), null, LoggingIdentifier.Info);

    private static string Format(string? format, object?[] args) => format is null ? "" : string.Format(format, args);

    private void Publish(LogType type, object? message, EngineObject? context = null, object? state = null) =>
        Raw(new(Name, type, TimeProvider.System.GetLocalNow().LocalDateTime, message?.ToString() ?? "", context, state: state));
}
