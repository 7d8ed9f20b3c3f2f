using System.Diagnostics;
using System.Reflection;
using Benchmarks;

// Runs all measurements, or those whose title contains one of the arguments, and prints their medians.
const int MostRuns = 1000;
var patience = TimeSpan.FromSeconds(1);

var chosen = typeof(Program).Assembly.GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
    .Select(method => (Method: method, method.GetCustomAttribute<BenchmarkAttribute>()?.Title))
    .Where(entry => entry.Title is { } title && (args.Length == 0 || args.Any(word => title.Contains(word, StringComparison.OrdinalIgnoreCase))))
    .OrderBy(entry => entry.Title, StringComparer.Ordinal)
    .ToArray();

Console.WriteLine($"{"",-56} {"median ms",12} {"bytes",12} {"runs",6}");
var content = Resources.ContentRoot;
foreach (var (method, title) in chosen)
{
    var work = (Action)method.Invoke(null, null)!;
    var (median, bytes, runs) = Measure(work);
    Surface.Current?.Dispose();
    Resources.ContentRoot = content;
    Console.WriteLine($"{title,-56} {median,12:0.0000} {bytes,12:N0} {runs,6}");
}

(double Median, long Bytes, int Runs) Measure(Action work)
{
    for (var warmUp = Stopwatch.StartNew(); warmUp.Elapsed < patience / 2;)
    {
        work();
    }

    GC.Collect();
    var times = new List<double>(MostRuns);
    var allocated = GC.GetAllocatedBytesForCurrentThread();
    for (var all = Stopwatch.StartNew(); times.Count < MostRuns && all.Elapsed < patience;)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
    times.Sort();
    return (times[times.Count / 2], allocated / times.Count, times.Count);
}
