using System.Text;

namespace Engine;

/// <summary>How grave a log message is.</summary>
public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}

/// <summary>One written log message, as <see cref="Log.MessageReceived"/> hands it on.</summary>
public readonly record struct LogMessage(LogType Type, string Text, string StackTrace = "");

/// <summary>The engine's log: a line on the console for each message, and an event for whoever collects them. Any thread may write.</summary>
public static class Log
{
    private static LogFile? file;

    /// <summary>Windows' consoles would show Chinese as question marks.</summary>
    static Log() => Console.OutputEncoding = Encoding.UTF8;

    /// <summary>Raised on the writing thread, after the line has reached the console.</summary>
    public static event Action<LogMessage>? MessageReceived;

    /// <summary>The file into which this run writes, too; none before <see cref="KeepIn"/>.</summary>
    public static string? FilePath => file?.Path;

    /// <summary>From now on writes into a file, too.</summary>
    public static void KeepIn(string path) => file = new(path);

    public static void Info(string message, EngineObject? context = null) => Write(LogType.Log, message, context);

    public static void Warning(string message, EngineObject? context = null) => Write(LogType.Warning, message, context);

    public static void Error(string message, EngineObject? context = null) => Write(LogType.Error, message, context);

    /// <summary>Writes the exception with its stack. The context names the object in whose code it was thrown.</summary>
    public static void Exception(Exception exception, EngineObject? context = null)
    {
        var text = Describe($"{exception.GetType().Name}: {exception.Message}", context);
        var stack = exception.InnerException is null ? exception.StackTrace : exception.ToString();
        Publish(new(LogType.Exception, text, stack ?? ""));
    }

    private static void Write(LogType type, string message, EngineObject? context) =>
        Publish(new(type, Describe(message, context)));

    private static string Describe(string message, EngineObject? context) =>
        context is null ? message : $"{message} [{context}]";

    private static void Publish(LogMessage message)
    {
        WriteDown(message);
        foreach (var listener in Delegate.EnumerateInvocationList(MessageReceived))
        {
            try
            {
                listener(message);
            }
            catch (Exception fault)
            {
                // Whoever logs is often handling a fault already; a broken listener must not add to it.
                WriteDown(new(LogType.Exception, "A log listener failed", fault.ToString()));
            }
        }
    }

    private static void WriteDown(LogMessage message)
    {
        var output = message.Type == LogType.Log ? Console.Out : Console.Error;
        var line = $"{TimeProvider.System.GetLocalNow():HH:mm:ss.fff} {Label(message.Type)} {message.Text.ReplaceLineEndings(" ")}";
        var text = message.StackTrace.Length == 0 ? line : $"{line}{Environment.NewLine}{message.StackTrace}";
        file?.Write(text);
        try
        {
            output.WriteLine(text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The terminal is gone, or the lines go to a file and its disk is full. The program does without them.
        }
    }

    private static string Label(LogType type) => type switch
    {
        LogType.Log => "info ",
        LogType.Warning => "warn ",
        _ => "ERROR",
    };
}
