using System.Globalization;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Threading.Channels;
using Solvane.Server;

// The game's server by itself, for others to play on: Host ADDRESS:PORT FOLDER
// It runs until it is interrupted, and ends with 1 if it can't start.
// Games take "localhost" for a developer's server with ports of its own.
if (args is not [var place, var folder]
    || !Uri.TryCreate($"https://{place.Replace("localhost", "127.0.0.1")}", UriKind.Absolute, out var address)
    || address.PathAndQuery != "/"
    || !place.EndsWith($":{address.Port}", StringComparison.Ordinal))
{
    Console.Error.WriteLine("Name the address and port under which the players' games reach this machine, and a folder for the server: 192.168.1.5:5000 FOLDER");
    return 2;
}

// Numbers and dates in the server's texts look the same on every machine, whatever its language.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

// A console stands still while somebody selects text in it, and the players mustn't wait for that.
var lines = Channel.CreateUnbounded<string>();
var writing = Task.Run(WriteLines);
var end = new TaskCompletionSource();
var ended = new ManualResetEventSlim();
using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var closedTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
try
{
    await using var server = await GameServer.StartAsync(new()
    {
        PublicAddress = address,
        StateFolder = folder,
        ContentFolder = FindContent(),
        TeachesNewPlayers = true,
        Report = Say,
        Greet = Say,
    });
    var settings = Path.GetFullPath(Path.Combine(folder, "settings.json"));
    File.WriteAllText(settings, JsonSerializer.Serialize(server.EndPoints));
    Say($"Games that are started with {settings} play here.");
    await end.Task;
    Say("The server ends.");
    return 0;
}
catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or SocketException or FormatException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
finally
{
    lines.Writer.Complete();
    writing.Wait(TimeSpan.FromSeconds(1));
    ended.Set();
}

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    end.TrySetResult();

    // When its console is closed or the computer shuts down, Windows ends the program as soon as this returns.
    ended.Wait();
}

// What follows the first line of a fault is for developers.
void Say(string text) => lines.Writer.TryWrite($"{TimeProvider.System.GetLocalNow():MM-dd HH:mm:ss} {text.Split('\n')[0]}");

async Task WriteLines()
{
    await foreach (var line in lines.Reader.ReadAllAsync())
    {
        try
        {
            Console.WriteLine(line);
        }
        catch (IOException)
        {
            // Its terminal was closed, or the disk with its log is full. The players play on.
        }
    }
}

static string FindContent()
{
    var folder = AppContext.BaseDirectory;
    while (!Directory.Exists(Path.Combine(folder, "content")))
    {
        folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("There is no folder 'content' at or above the program's own.");
    }

    return Path.Combine(folder, "content");
}
