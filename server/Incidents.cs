using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>What went wrong in a server so far. Whoever started it hears of faults and warnings as they come.</summary>
public sealed class Incidents
{
    private const int MostKept = 100;

    /// <summary>The web host's warning that its timer came late. It tells of a busy machine, and nothing has gone wrong.</summary>
    private const string LateHeartbeat = "HeartbeatSlow";

    /// <summary>What the web host says of a caller who goes, or whose connection breaks, before their request has been read. Players do that.</summary>
    private static readonly string[] hangUps = ["The client reset the request stream", "The request stream was aborted"];

    private readonly List<string> faults = [];
    private readonly List<string> unanswered = [];

    /// <summary>Exceptions in calls, pages and errands, and whatever else was logged as an error. A refusal is none.</summary>
    public IReadOnlyList<string> Faults => Copy(faults);

    /// <summary>Calls that were made and that nothing answers.</summary>
    public IReadOnlyList<string> Unanswered => Copy(unanswered);

    internal ILoggerProvider Listen(Action<string>? report) => new Logs(this, report);

    private static string[] Copy(List<string> list)
    {
        lock (list)
        {
            return [.. list];
        }
    }

    /// <summary>Tells whether it is new.</summary>
    private static bool Note(List<string> list, string line)
    {
        lock (list)
        {
            if (list.Contains(line))
            {
                return false;
            }

            if (list.Count < MostKept)
            {
                list.Add(line);
            }

            return true;
        }
    }

    private sealed class Logs(Incidents incidents, Action<string>? report) : ILoggerProvider, ILogger
    {
        public ILogger CreateLogger(string categoryName) => this;

        public IDisposable? BeginScope<TState>(TState state)
            where TState : notnull => null;

        public bool IsEnabled(LogLevel logLevel) => true;

        public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
        {
            if (exception is IOException { Message: var reason } && Array.Exists(hangUps, start => reason.StartsWith(start, StringComparison.Ordinal)))
            {
                return;
            }

            var line = exception is null ? formatter(state, null) : $"{formatter(state, exception)} {exception}";
            if (logLevel >= LogLevel.Error)
            {
                Note(incidents.faults, line);
            }

            // Anybody can make such a call, again and again.
            var isKnown = eventId.Name == ServiceBinder.Unanswered.Name && !Note(incidents.unanswered, line);
            if (logLevel >= LogLevel.Warning && eventId.Name != LateHeartbeat && !isKnown)
            {
                report?.Invoke(line);
            }
        }

        public void Dispose()
        {
        }
    }
}
