using System.Diagnostics;
using System.Reflection;
using System.Text.Json;

namespace Walkthrough;

/// <summary>
/// Another person's whole game, in a process of its own on the same server. Both games take their frames in step, so that
/// neither outruns the other. They tell each other what people would say aloud.
/// </summary>
internal sealed class SecondGame : IDisposable
{
    public const string Argument = "--second";

    private const int Frame = 1;

    private readonly IDisposable step;
    private Process? process;

    /// <param name="part">The method that is played there, after its class.</param>
    /// <param name="folder">For its pictures, its log and what is said.</param>
    /// <param name="server">What it has to know of the server.</param>
    public SecondGame(string part, string folder, ServerCard server)
    {
        Words = new(Directory.CreateDirectory(folder).FullName);
        Words.Say(nameof(ServerCard), JsonSerializer.Serialize(server));
        process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Argument, part, folder]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        step = Loop.Add(FramePhase.End, Step);
    }

    public Words Words { get; }

    /// <summary>Plays one part of a journey in this process.</summary>
    /// <returns>Whether nothing went wrong.</returns>
    public static bool Play(string part, string folder)
    {
        var (type, method) = (part.Split('.')[0], part.Split('.')[1]);
        var (input, output) = (Console.OpenStandardInput(), Console.OpenStandardOutput());
        var words = new Words(folder);
        var server = words.Server;
        return PlayedGame.Play(folder, diary => new(diary, server), game =>
        {
            Loop.Add(FramePhase.End, () =>
            {
                output.WriteByte(Frame);
                output.Flush();
                if (input.ReadByte() != Frame)
                {
                    Environment.Exit(1);
                }
            });
            var journeys = (Journeys)Activator.CreateInstance(typeof(Journeys).Assembly.GetType($"{nameof(Walkthrough)}.{type}")!)!;
            journeys.JoinIn(game, words);
            journeys.GetType().GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(journeys, BindingFlags.DoNotWrapExceptions, null, [words], null);
        });
    }

    /// <summary>Whether the other person has done their part. It fails if something went wrong there.</summary>
    public bool IsOver()
    {
        if (process is null)
        {
            var faults = Path.Combine(Words.Folder, Diary.FaultFile);
            Assert.False(File.Exists(faults), File.Exists(faults) ? $"In the second game: {File.ReadAllText(faults)}" : "");
        }

        return process is null;
    }

    public void Dispose()
    {
        step.Dispose();
        if (process is not null)
        {
            // It ends at its next frame.
            process.StandardInput.Close();
            process.WaitForExit();
            process.Dispose();
            process = null;
        }
    }

    /// <summary>Waits until the other game has played its frame, and lets it begin the next.</summary>
    private void Step()
    {
        if (process is not null && process.StandardOutput.BaseStream.ReadByte() == Frame)
        {
            process.StandardInput.BaseStream.WriteByte(Frame);
            process.StandardInput.BaseStream.Flush();
        }
        else
        {
            process?.Dispose();
            process = null;
        }
    }
}

/// <summary>What a game has to know of a server in another process, and the time there.</summary>
/// <param name="Guest">Who plays, if the server runs by itself.</param>
internal sealed record ServerCard(Dictionary<string, string> EndPoints, string OwnerKey, DateTime Now, Guest? Guest = null);

/// <summary>What two people tell each other beside the game.</summary>
internal sealed class Words(string folder)
{
    public string Folder => folder;

    public ServerCard Server => JsonSerializer.Deserialize<ServerCard>(Find(nameof(ServerCard))!)!;

    public void Say(string about, string what)
    {
        var draft = Path.Combine(folder, $"{about}.draft");
        File.WriteAllText(draft, what);
        File.Move(draft, Path.ChangeExtension(draft, ".said"));
    }

    /// <summary>None if nothing has been said about it yet.</summary>
    public string? Find(string about) => Path.Combine(folder, $"{about}.said") is var file && File.Exists(file) ? File.ReadAllText(file) : null;
}
