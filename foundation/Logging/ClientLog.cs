namespace Talmet.Diagnostics;

public enum ClientLogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Verbose = 4,
    Info = 5,
}

/// <summary>A log message as a client would report it.</summary>
public class ClientLog
{
    public uint Uid { get; set; }

    public DateTime RaiseTime { get; set; }

    public int DeviceType { get; set; }

    public string? ApplicationVersion { get; set; }

    /// <summary>A <see cref="ClientLogType"/>.</summary>
    public int LogType { get; set; }

    public string? LoggerName { get; set; }

    public string? Message { get; set; }
}

/// <summary>An exception as a client would report it.</summary>
public class ExceptionLog
{
    public uint Uid { get; set; }

    public DateTime RaiseTime { get; set; }

    public int DeviceType { get; set; }

    public string? ApplicationVersion { get; set; }

    public string? ExceptionType { get; set; }

    public string? Message { get; set; }

    public string? StackTrace { get; set; }
}
