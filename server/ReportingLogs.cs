/*
 * Serves as both provider and logger, so that lines of every category end in the one report
 * callback.
 */
using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>Hands the host's log lines to whoever started the server.</summary>
internal sealed class ReportingLogs(Action<string> report) : ILoggerProvider, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Warning;

    /// <summary>
    /// Doesn't check the level itself; callers ask IsEnabled first. An exception's full text
    /// follows the message after a space.
    /// </summary>
    public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) =>
        report(exception is null ? formatter(state, null) : $"{formatter(state, exception)} {exception}");

    public void Dispose()
    {
    }
}
