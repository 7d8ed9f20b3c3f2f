/*
 * Checks what a Logger makes of each call and what two sinks write to the engine's log. The
 * constructor listens at both ends: entries collects what is published through
 * ObservableLogger.Listener, and written collects what reaches Log.MessageReceived. The sink tests
 * subscribe a sink that links the two. Listener, build flag and verbose switch are static, so
 * Dispose unsubscribes and resets them.
 */
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Diagnostics;

namespace Foundation.Tests;

public sealed class LoggerTests : IDisposable
{
    private readonly Logger logger = new("Quest");
    private readonly List<LogEntry> entries = [];
    private readonly List<LogMessage> written = [];
    private readonly CompositeDisposable subscriptions = [];

    public LoggerTests()
    {
        Logger.IsDebugBuild = true;
        ConfigurationManager.IsEnabledVerboseLogging = false;
        subscriptions.Add(ObservableLogger.Listener.Subscribe(entries.Add));
        Log.MessageReceived += written.Add;
    }

    public void Dispose()
    {
        subscriptions.Dispose();
        // Removing works although written.Add makes a new delegate here, because delegates with
        // the same target and method are equal.
        Log.MessageReceived -= written.Add;
        Logger.IsDebugBuild = null;
        ConfigurationManager.IsEnabledVerboseLogging = false;
    }

    [Fact]
    public void Every_operation_makes_an_entry_of_its_kind()
    {
        var fault = new InvalidOperationException("broken");
        logger.DebugFormat("{0}+{1}", 1, 2);
        logger.Log(null);
        logger.Warning("careful");
        logger.Error("bad");
        logger.Info(3);
        logger.VerboseFormat(null);
        logger.Exception(fault);

        // Null messages become empty text. Info and Verbose share LogType.Log with plain entries
        // and are told apart only by their State.
        Assert.Equal(
        [
            (LogType.Log, "1+2", null),
            (LogType.Log, "", null),
            (LogType.Warning, "careful", null),
            (LogType.Error, "bad", null),
            (LogType.Log, "3", LoggingIdentifier.Info),
            (LogType.Log, "", LoggingIdentifier.Verbose),
            (LogType.Exception, fault.ToString(), null),
        ], entries.Select(entry => (entry.LogType, entry.Message, entry.State)));
        Assert.All(entries, entry => Assert.Equal("Quest", entry.LoggerName));
        Assert.Same(fault, entries[^1].Exception);
    }

    [Fact]
    public void Finished_builds_make_no_debug_and_verbose_entries()
    {
        Logger.IsDebugBuild = false;
        logger.Debug("a");
        logger.DebugFormat("b");
        logger.Verbose("c");
        logger.VerboseFormat("d");
        logger.Info("e");
        Assert.Equal(["e"], entries.Select(entry => entry.Message));
    }

    [Fact]
    public void The_plain_sink_writes_entries_as_they_are_and_no_assertions()
    {
        subscriptions.Add(ObservableLogger.Listener.Subscribe(new QuorinDebugSink()));
        logger.Verbose("detail");
        // An assertion reaches the sink as an entry but must not be written, so only the lines
        // before and after it are expected.
        logger.Raw(new("Quest", LogType.Assert, DateTime.Now, "never"));
        logger.Exception(new InvalidOperationException("broken"));
        Assert.Equal(["detail", "InvalidOperationException: broken"], written.Select(message => message.Text));
    }

    [Fact]
    public void The_other_sink_names_the_logger_and_heeds_the_verbose_switch()
    {
        subscriptions.Add(ObservableLogger.Listener.Subscribe(new VerboseLogQuorinDebugSink()));
        logger.Verbose("hidden");
        // The switch works from here on: the entry made before it is dropped, not kept for later.
        ConfigurationManager.IsEnabledVerboseLogging = true;
        logger.Verbose("detail");
        logger.Error("bad");
        // Gives the loop a turn without moving time on before the written lines are read.
        Loop.Step(0);
        Assert.Equal([(LogType.Log, "[Quest]detail"), (LogType.Error, "[Quest]bad")], written.Select(message => (message.Type, message.Text)));
    }

    [Fact]
    public void A_logger_needs_a_name() =>
        Assert.StartsWith("logger.Name is null", Assert.Throws<ArgumentNullException>(() => new Logger(null!)).Message);
}
