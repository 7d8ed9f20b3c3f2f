using System.Diagnostics;

namespace Walkthrough;

/// <summary>Plays the chosen journeys side by side. The game's state is static, so each needs a process.</summary>
/// <param name="words">Parts of names; none chooses all.</param>
internal sealed class Itinerary(string folder, string[] words)
{
    public const string SingleJourney = "--journey";

    /// <summary>A journey that has written nothing into its log for so long stands still. How long it takes in all depends on the machine.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(8);

    private static int Width => int.TryParse(Environment.GetEnvironmentVariable("JOURNEYS_AT_ONCE"), out var count) ? count : Environment.ProcessorCount;

    public async Task<bool> PlayAsync()
    {
        var chosen = JourneyPlan.All.Where(plan => words.Length == 0 || words.Any(word => plan.Name.Contains(word, StringComparison.OrdinalIgnoreCase))).ToArray();
        var failed = 0;
        await Parallel.ForEachAsync(chosen, new ParallelOptions { MaxDegreeOfParallelism = Width }, async (plan, _) =>
        {
            if (!await PlayAsync(plan))
            {
                Interlocked.Increment(ref failed);
            }
        });

        Console.WriteLine($"Journeys: {chosen.Length - failed} passed, {failed} failed");
        var hasSeenAll = words.Length > 0 || OpenedEveryScene();
        return failed == 0 && hasSeenAll && chosen.Length > 0;
    }

    private static string[] LinesOf(string file) => File.Exists(file) ? File.ReadAllLines(file) : [];

    private async Task<bool> PlayAsync(JourneyPlan plan)
    {
        var own = Path.Combine(folder, plan.Name);
        if (Directory.Exists(own))
        {
            Directory.Delete(own, recursive: true);
        }

        Directory.CreateDirectory(own);
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [SingleJourney, plan.Name, own])
        {
            RedirectStandardError = true,

            // Protecting compiled code from being changed takes a seventh of a journey's time.
            Environment = { ["DOTNET_EnableWriteXorExecute"] = "0" },
        })!;
        var errors = process.StandardError.ReadToEndAsync();
        var standstill = await EndAsync(process, Path.Combine(own, Diary.LogFile));
        var crash = await errors;

        var hasPassed = process.ExitCode == 0;
        string[] reasons = hasPassed ? [] : [.. LinesOf(Path.Combine(own, Diary.FaultFile)), standstill ?? crash.Trim()];
        var heading = $"{(hasPassed ? "passed" : "FAILED")} {plan.Name} ({watch.Elapsed.TotalSeconds:0} s)";
        Console.WriteLine(string.Join("\n    ", reasons.Where(static reason => reason.Length > 0).Prepend(heading)));
        return hasPassed;
    }

    /// <summary>Waits for the end of a journey. Returns what is known of one that had to be ended because it stood still.</summary>
    private static async Task<string?> EndAsync(Process process, string log)
    {
        var end = process.WaitForExitAsync();
        for (var (length, silence) = (0L, Stopwatch.StartNew()); await Task.WhenAny(end, Task.Delay(TimeSpan.FromSeconds(1))) != end;)
        {
            if (new FileInfo(log) is { Exists: true } file && file.Length != length)
            {
                (length, silence) = (file.Length, Stopwatch.StartNew());
            }
            else if (silence.Elapsed > Patience)
            {
                var work = process.TotalProcessorTime;
                await Task.Delay(TimeSpan.FromSeconds(1));
                process.Refresh();
                work = process.TotalProcessorTime - work;
                process.Kill(entireProcessTree: true);
                await end;
                return $"It stood still, while its processor worked {work.TotalSeconds:0.0} s in a second. Its last words: {LinesOf(log).LastOrDefault()}";
            }
        }

        return null;
    }

    /// <summary>A screen that nobody opens may be broken, and nobody would know. Where the monkey gets is luck.</summary>
    private bool OpenedEveryScene()
    {
        var opened = JourneyPlan.All
            .Where(static plan => plan.Method.DeclaringType != typeof(MonkeyJourneys))
            .SelectMany(plan => LinesOf(Path.Combine(folder, plan.Name, Diary.SceneFile)));
        var unopened = Resources.Folder.SceneNames.Except(opened)
            .Where(static name => !Resources.Folder.FindScene(name)!.Path.StartsWith("Scenes/Gallery/", StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)
            .ToArray();
        Console.WriteLine(unopened.Length == 0 ? "Every scene was opened." : $"FAILED No journey opened: {string.Join(", ", unopened)}");
        return unopened.Length == 0;
    }
}
