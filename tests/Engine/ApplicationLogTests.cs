/*
 * Checks that the log delivers messages despite failing listeners or a failing console, and that
 * the log file keeps this run and the last one within a bounded size. Log and Console belong to
 * the whole process, so tests undo their changes in a finally block and look for their own text
 * among whatever else is logged.
 */
using System.Collections.Concurrent;

namespace Engine.Tests;

public class ApplicationLogTests
{
    [Fact]
    public void An_exception_reaches_listeners_with_its_stack_and_the_object_it_came_from()
    {
        // Other test classes may log from other threads while this listens, so the collection must
        // bear concurrent writes.
        var messages = new ConcurrentQueue<LogMessage>();
        Log.MessageReceived += messages.Enqueue;
        try
        {
            // The exception is really thrown and caught first, because one that was merely created
            // has no stack trace to check.
            Log.Exception(Assert.ThrowsAny<Exception>(BlowOut), new Lamp { Name = "porch" });
        }
        finally
        {
            Log.MessageReceived -= messages.Enqueue;
        }

        var message = Assert.Single(messages, message => message.Text.Contains("no lantern"));
        Assert.Equal(LogType.Exception, message.Type);
        Assert.Contains("porch", message.Text);
        Assert.Contains(nameof(BlowOut), message.StackTrace);
    }

    [Fact]
    public void A_failing_listener_stops_neither_the_writer_nor_the_other_listeners()
    {
        var heard = 0;
        void Fail(LogMessage message) => throw new InvalidOperationException("deaf");
        void Count(LogMessage message) => heard += message.Text == "still heard" ? 1 : 0;
        // The failing listener is added first. A plain call of the event would stop at its
        // exception and never reach the second one.
        Log.MessageReceived += Fail;
        Log.MessageReceived += Count;
        try
        {
            Log.Info("still heard");
        }
        finally
        {
            Log.MessageReceived -= Fail;
            Log.MessageReceived -= Count;
        }

        Assert.Equal(1, heard);
    }

    [Fact]
    public void A_console_that_takes_nothing_stops_nobody()
    {
        var former = Console.Error;
        using var heard = new LoggedTexts();
        Console.SetError(new FullDisk());
        try
        {
            Log.Warning("nobody reads this");
        }
        finally
        {
            Console.SetError(former);
        }

        Assert.Contains("nobody reads this", heard);
    }

    [Fact]
    public void The_log_of_this_run_and_what_came_before_are_kept_and_no_more()
    {
        var folder = Directory.CreateTempSubdirectory("log");
        var path = Path.Combine(folder.FullName, "log.txt");
        File.WriteAllText(path, "the last run");

        var file = new LogFile(path);
        file.Write("燈");
        Assert.Equal("燈", Read("log.txt").Trim());
        Assert.Equal("the last run", Read("log.previous.txt"));

        // The first file is still in use, so a second writer on the same path must neither replace
        // nor extend it.
        new LogFile(path).Write("a second copy");
        Assert.Equal("燈", Read("log.txt").Trim());

        // This writes 5,000,000 characters, more than the 3,000,000 bytes allowed for both files
        // together, so older text has to go while the latest line stays.
        for (var i = 0; i < 50; i++)
        {
            file.Write(new string('x', 100_000));
        }

        file.Write("the end");
        Assert.EndsWith("the end", Read("log.txt").Trim());
        Assert.Equal(2, folder.GetFiles().Length);
        Assert.True(folder.GetFiles().Sum(static file => file.Length) < 3_000_000);

        string Read(string name)
        {
            // The writer still has the file open, so the reader must allow others to write or the
            // open can fail.
            using var reader = new StreamReader(new FileStream(Path.Combine(folder.FullName, name), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return reader.ReadToEnd();
        }
    }

    private static void BlowOut() => throw new InvalidOperationException("no lantern");

    private sealed class Lamp : EngineObject;

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
