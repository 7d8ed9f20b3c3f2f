using System.Diagnostics;

namespace Walkthrough;

/// <summary>
/// Plays the chosen journeys side by side. To wake up takes a process longer than most journeys, so several follow each other in
/// one, always in the same order.
/// </summary>
/// <param name="words">Parts of names, or classes; none chooses all.</param>
internal sealed class Itinerary(string folder, string[] words)
{
    public const string Stage = "--stage";

    /// <summary>A journey that has written nothing into its log for so long stands still. How long it takes in all depends on the machine.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(8);

    private int ended;

    private static int Width => int.TryParse(Environment.GetEnvironmentVariable("JOURNEYS_AT_ONCE"), out var count) ? count : Environment.ProcessorCount;

    /// <summary>Plays journeys one after the other in this process, until one fails, and names each that has passed.</summary>
    public static bool PlayStage(string folder, string[] names)
    {
        using var output = new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true };
        foreach (var name in names)
        {
            if (!JourneyPlan.All.Single(plan => plan.Name == name).Play(Path.Combine(folder, name)))
            {
                return false;
            }

            if (name == names[^1])
            {
                Loop.Quit();
            }

            output.WriteLine(name);
        }

        return true;
    }

    public async Task<bool> PlayAsync()
    {
        var chosen = JourneyPlan.All.Where(plan => words.Length == 0 || words.Any(word => IsNamed(plan, word))).ToArray();
        foreach (var word in words.Where(static word => !JourneyPlan.All.Any(plan => IsNamed(plan, word))))
        {
            Console.WriteLine($"No journey has \"{word}\" in its name. They begin with {string.Join(", ", JourneyPlan.All.Select(static plan => plan.Name.Split('.')[0]).Distinct())}.");
        }

        Say($"journeys 0/{chosen.Length}");
        var stages = chosen.GroupBy(static plan => plan.StageLength).SelectMany(static plans => plans.Chunk(plans.Key));
        var failed = 0;
        await Parallel.ForEachAsync(stages, new ParallelOptions { MaxDegreeOfParallelism = Width }, async (stage, _) =>
        {
            // After a failure nobody knows what is left of it, so the rest begins anew.
            for (var rest = stage; rest.Length > 0;)
            {
                var passed = await PlayAsync(rest, () => Say($"journeys {Interlocked.Increment(ref ended)}/{chosen.Length}"));
                Interlocked.Add(ref failed, passed < rest.Length ? 1 : 0);
                rest = [.. rest.Skip(passed + 1)];
            }
        });

        Say("");
        Console.WriteLine($"Journeys: {chosen.Length - failed} passed, {failed} failed");
        var hasSeenAll = words.Length > 0 || OpenedEveryScene();
        return failed == 0 && hasSeenAll && chosen.Length > 0;
    }

    /// <summary>Rewrites one line for a person who waits while the results go elsewhere. What others print takes its place.</summary>
    private static void Say(string progress)
    {
        if (Console.IsOutputRedirected && !Console.IsErrorRedirected)
        {
            Console.Error.Write($"{progress}\e[K\r");
        }
    }

    private static bool IsNamed(JourneyPlan plan, string word) => plan.Name.Contains(word, StringComparison.OrdinalIgnoreCase) || plan.Method.DeclaringType!.Name == word;

    private static string[] LinesOf(string file) => File.Exists(file) ? File.ReadAllLines(file) : [];

    /// <summary>Plays journeys in a new process, until one fails. Returns how many have passed.</summary>
    private async Task<int> PlayAsync(JourneyPlan[] plans, Action tellEnd)
    {
        foreach (var plan in plans)
        {
            var own = Path.Combine(folder, plan.Name);
            if (Directory.Exists(own))
            {
                Directory.Delete(own, recursive: true);
            }

            Directory.CreateDirectory(own);
        }

        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Stage, folder, .. plans.Select(static plan => plan.Name)])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,

            // Protecting compiled code from being changed takes a seventh of a journey's time. To share out the drawing, or to stay awake for work that may come, is no gain while journeys keep all processors busy.
            Environment = { ["DOTNET_EnableWriteXorExecute"] = "0", ["LP_NUM_THREADS"] = "0", ["DOTNET_ThreadPool_UnfairSemaphoreSpinLimit"] = "0" },
        })!;
        var crash = process.StandardError.ReadToEndAsync();
        foreach (var (index, plan) in plans.Index())
        {
            var watch = Stopwatch.StartNew();
            var end = process.StandardOutput.ReadLineAsync();
            var standstill = await EndAsync(end, process, Path.Combine(folder, plan.Name, Diary.LogFile));
            var hasPassed = await end == plan.Name;
            string[] reasons = hasPassed ? [] : [.. LinesOf(Path.Combine(folder, plan.Name, Diary.FaultFile)), standstill ?? (await crash).Trim()];
            var heading = $"{(hasPassed ? "passed" : "FAILED")} {plan.Name} ({watch.Elapsed.TotalSeconds:0} s)";
            Console.WriteLine(string.Join("\n    ", reasons.Where(static reason => reason.Length > 0).Prepend(heading)));
            tellEnd();
            if (!hasPassed)
            {
                return index;
            }
        }

        await process.WaitForExitAsync();
        return plans.Length;
    }

    /// <summary>Waits for the end of a journey. Returns what is known of one whose process had to be ended because it stood still.</summary>
    private static async Task<string?> EndAsync(Task end, Process process, string log)
    {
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
        var unopened = Resources.Folder.SceneNames.Except(opened).Order(StringComparer.Ordinal).ToArray();
        Console.WriteLine(unopened.Length == 0 ? "Every scene was opened." : $"FAILED No journey opened: {string.Join(", ", unopened)}");
        return unopened.Length == 0;
    }
}
