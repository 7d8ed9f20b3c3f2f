using System.Diagnostics;

namespace Walkthrough;

/// <summary>Plays the chosen journeys side by side. The game's state is static, so each needs a process.</summary>
/// <param name="words">Parts of names; none chooses all.</param>
internal sealed class Itinerary(string folder, string[] words)
{
    public const string SingleJourney = "--journey";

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
        using var timeout = new CancellationTokenSource(Patience);
        using var ending = timeout.Token.Register(() => process.Kill(entireProcessTree: true));
        var crash = await process.StandardError.ReadToEndAsync();
        await process.WaitForExitAsync();

        var hasPassed = process.ExitCode == 0;
        string[] reasons = hasPassed ? [] : [.. LinesOf(Path.Combine(own, Diary.FaultFile)), timeout.IsCancellationRequested ? "It stood still." : crash.Trim()];
        var heading = $"{(hasPassed ? "passed" : "FAILED")} {plan.Name} ({watch.Elapsed.TotalSeconds:0} s)";
        Console.WriteLine(string.Join("\n    ", reasons.Where(static reason => reason.Length > 0).Prepend(heading)));
        return hasPassed;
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
