using System.Text.RegularExpressions;

namespace Walkthrough;

/// <summary>Keeps a journey's log, the scenes that it opened and all that went wrong, in files beside its pictures.</summary>
internal sealed partial class Diary : IDisposable
{
    public const string FaultFile = "faults.txt";
    public const string SceneFile = "scenes.txt";
    public const string LogFile = "log.txt";

    private const int MostFaults = 40;

    private readonly Lock gate = new();
    private readonly StreamWriter log;
    private readonly List<string> faults = [];
    private readonly List<string> expected = [];
    private readonly HashSet<string> scenes = [];
    private bool isClosed;

    public Diary(string folder)
    {
        Folder = folder;
        log = new(Path.Combine(folder, LogFile)) { AutoFlush = true };
        Console.SetOut(log);
        Console.SetError(Console.Out);
        Log.MessageReceived += Hear;
        SceneManager.SceneLoaded += Enter;
    }

    public string Folder { get; }

    public bool IsClean => faults.Count == 0;

    public static void Note(string what) => Console.WriteLine($"{Time.RealtimeSinceStartup,7:0.00} s  {what}");

    public string Read()
    {
        using var file = new StreamReader(new FileStream(Path.Combine(Folder, LogFile), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return file.ReadToEnd();
    }

    /// <summary>From now on, faults with this in their text are part of the journey.</summary>
    public void Expect(string text)
    {
        lock (gate)
        {
            expected.Add(text);
        }
    }

    /// <summary>Any thread may tell.</summary>
    public void Fail(string fault)
    {
        lock (gate)
        {
            if (!isClosed && faults.Count < MostFaults && !faults.Contains(fault) && !expected.Exists(fault.Contains))
            {
                faults.Add(fault);
                File.AppendAllLines(Path.Combine(Folder, FaultFile), [fault]);
            }
        }
    }

    public void Fail(Exception error)
    {
        Console.WriteLine(error);
        Fail($"Ended by: {error.Message}{OwnPlaces(error.StackTrace)}");
    }

    /// <summary>Does something whose faults are no part of the journey.</summary>
    public void Ignore(Action work)
    {
        var before = isClosed;
        isClosed = true;
        work();
        isClosed = before;
    }

    /// <summary>What happens while the game shuts down is no part of the journey.</summary>
    public void Close() => isClosed = true;

    public void Dispose()
    {
        Log.MessageReceived -= Hear;
        SceneManager.SceneLoaded -= Enter;
        File.WriteAllLines(Path.Combine(Folder, SceneFile), scenes);
    }

    /// <summary>The first places of a stack that lie in the game or in a journey.</summary>
    public static string OwnPlaces(string? stack) =>
        string.Concat(Place().Matches(stack ?? "").Take(4).Select(static place => $" < {place.Groups[1]}:{place.Groups[2]}"));

    [GeneratedRegex(@"[/\\](?:client|server|foundation|Journeys)[/\\](?:\S*[/\\])?([\w.]+\.cs):line (\d+)")]
    private static partial Regex Place();

    [GeneratedRegex("There is no (sound cue|movie)|has no sound|can't come on stage|Effect Asset is null| has no (parameter|state|trigger)|never settles")]
    private static partial Regex Missing();

    private void Enter(Scene scene) => scenes.Add(scene.Name);

    private void Hear(LogMessage message)
    {
        if (message.Type is LogType.Error or LogType.Exception or LogType.Assert || (message.Type == LogType.Warning && Missing().IsMatch(message.Text)))
        {
            Fail($"Logged: {message.Text.ReplaceLineEndings(" ")}{OwnPlaces(message.StackTrace)}");
        }
    }
}
