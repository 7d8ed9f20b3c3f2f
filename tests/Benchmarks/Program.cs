using System.Diagnostics;
using System.Reflection;
using Benchmarks;

// Runs all measurements, or those whose title contains one of the arguments, and prints their medians, and the time that
// all processors together spent on a run, which other programs disturb less, the bytes that a run allocates, and those that
// all of them together leave behind. Each has a process of its own, so that none is slowed down by what another left behind.
const int MostRuns = 1000;
const int TitleWidth = 64;
const string OneOnly = "--only";
var patience = TimeSpan.FromSeconds(1);

if (args is [Launch.OneOnly, var folder])
{
    return Launch.Play(folder);
}

if (args is [Tour.OneOnly, var home])
{
    return Tour.Play(home);
}

if (args is [Evening.OneOnly, var town])
{
    return Evening.Play(town);
}

var chosen = typeof(Program).Assembly.GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
    .Select(method => (Method: method, method.GetCustomAttribute<BenchmarkAttribute>()?.Title))
    .Where(entry => entry.Title is { } title && IsChosen(title))
    .OrderBy(entry => entry.Title, StringComparer.Ordinal)
    .ToArray();

if (args is [OneOnly, var only])
{
    var work = (Action)chosen.Single(entry => entry.Title == only).Method.Invoke(null, null)!;
    var (median, processor, bytes, kept, runs) = Measure(work);
    Surface.Current?.Dispose();
    Console.WriteLine($"{only,-TitleWidth} {median,12:0.0000} {processor,12:0.0000} {bytes,12:N0} {kept,12:N0} {runs,6}");
    return 0;
}

var failures = IsChosen(Launch.Title) && !Launch.Measure(TitleWidth) ? 1 : 0;
failures += IsChosen(Tour.Title) && !Tour.Measure() ? 1 : 0;
failures += IsChosen(Evening.Title) && !Evening.Measure() ? 1 : 0;
if (chosen.Length > 0)
{
    Console.WriteLine($"{"",-TitleWidth} {"median ms",12} {"processor ms",12} {"bytes",12} {"kept",12} {"runs",6}");
}

foreach (var (_, title) in chosen)
{
    using var process = Process.Start(Environment.ProcessPath!, [OneOnly, title!]);
    process.WaitForExit();
    failures += process.ExitCode == 0 ? 0 : 1;
}

return failures;

bool IsChosen(string title) => args.Length == 0 || args.Any(word => title.Contains(word, StringComparison.OrdinalIgnoreCase));

(double Median, double Processor, long Bytes, long Kept, int Runs) Measure(Action work)
{
    for (var warmUp = Stopwatch.StartNew(); warmUp.Elapsed < patience / 2;)
    {
        work();
    }

    var times = new List<double>(MostRuns);
    var kept = GC.GetTotalMemory(forceFullCollection: true);
    var allocated = GC.GetAllocatedBytesForCurrentThread();
    var processor = Environment.CpuUsage.TotalTime;
    for (var all = Stopwatch.StartNew(); times.Count < MostRuns && all.Elapsed < patience;)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
    processor = Environment.CpuUsage.TotalTime - processor;
    kept = GC.GetTotalMemory(forceFullCollection: true) - kept;
    times.Sort();
    return (times[times.Count / 2], processor.TotalMilliseconds / times.Count, allocated / times.Count, kept, times.Count);
}
