using System.Diagnostics;
using System.Globalization;
using Solvane.Quorin.Areas.Title.Scenes;
using Walkthrough;

namespace Benchmarks;

/// <summary>
/// The way from the start of the program to the home screen, in real time and in a window if there is a display. What is slow
/// here is slow only once, so each run is a process of its own: first a new player on a new machine, then the same player again.
/// </summary>
internal sealed class Launch
{
    public const string Title = "Launch";
    public const string OneOnly = "--launch";

    private const int Runs = 5;
    private const double LongestRun = 60;
    private const double Stall = 50;

    private static readonly string[] Figures =
    [
        "start to first picture",
        "start to title, without the logos' time",
        "title to loaded game",
        "longest frame from first picture to home",
    ];

    private readonly DateTime start = Process.GetCurrentProcess().StartTime;
    private double? firstPicture;
    private double? title;
    private double? approval;
    private double? loaded;
    private double longestFrame;
    private int calmFrames;
    private bool isHome;

    public static bool HasDisplay { get; } =
        !OperatingSystem.IsLinux() || (Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")).Length > 0;

    /// <summary>Prints the median and the worst of each figure; false if a run didn't get home.</summary>
    public static bool Measure(int titleWidth)
    {
        var (first, again) = (new List<double[]?>(), new List<double[]?>());
        for (var run = 0; run < Runs; run++)
        {
            var folder = Directory.CreateTempSubdirectory("launch").FullName;
            first.Add(StartProcess(folder));
            again.Add(StartProcess(folder));
        }

        if (first.Contains(null) || again.Contains(null))
        {
            return false;
        }

        Console.WriteLine($"{"".PadRight(titleWidth)} {"median ms",12} {"worst ms",12}");
        foreach (var (who, runs) in new[] { ("new", first), ("known", again) })
        {
            foreach (var (index, figure) in Figures.Index())
            {
                double[] times = [.. runs.Select(run => run![index]).Order()];
                Console.WriteLine($"{$"{Title}, {who} player: {figure}".PadRight(titleWidth)} {times[Runs / 2],12:0} {times[^1],12:0}");
            }
        }

        return true;
    }

    /// <summary>Plays one run. The last line that it prints has the figures.</summary>
    public static int Play(string folder)
    {
        Application.PersistentFolder = folder;
        var launch = new Launch();
        Player.FramePlayed += launch.Watch;
        if (Game.Run(HasDisplay ? Game.OpenWindow : static () => Surface.OpenOffscreen(), teachesNewPlayers: false) != 0 || !launch.isHome)
        {
            Console.Error.WriteLine($"The launch ended on {Eyes.Scene?.SceneName ?? "no scene"}.");
            return 1;
        }

        Console.WriteLine(FormattableString.Invariant(
            $"{launch.firstPicture} {launch.title - (InitialScene.StartSeconds * 1000)} {launch.loaded - (launch.approval ?? launch.title)} {launch.longestFrame}"));
        return 0;
    }

    private static double[]? StartProcess(string folder)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [OneOnly, folder])
        {
            RedirectStandardOutput = true,

            // A new machine's graphics driver has yet to see the game's shaders.
            Environment = { ["MESA_SHADER_CACHE_DIR"] = Path.Combine(folder, "Shaders") },
        })!;
        var last = process.StandardOutput.ReadToEnd().TrimEnd().Split('\n')[^1];
        process.WaitForExit();
        return process.ExitCode == 0 ? Array.ConvertAll(last.Split(' '), static text => double.Parse(text, CultureInfo.InvariantCulture)) : null;
    }

    private void Watch(TimeSpan frame)
    {
        var (now, scene) = ((DateTime.Now - start).TotalMilliseconds, Eyes.Scene?.SceneName);
        longestFrame = firstPicture is null ? 0 : Math.Max(longestFrame, frame.TotalMilliseconds);
        if (firstPicture is not null && frame.TotalMilliseconds > Stall)
        {
            Console.Error.WriteLine($"A frame took {frame.TotalMilliseconds:0} ms after {now:0} ms, on {scene ?? "the logos"}.");
        }

        firstPicture ??= now;
        title ??= scene is "TitleWithUsePolicy" or "TitleWithLoading" ? now : null;
        loaded ??= scene == "Home" ? now : null;
        calmFrames = Eyes.IsCalm ? calmFrames + 1 : 0;
        if (calmFrames > Loop.TargetFrameRate)
        {
            calmFrames = 0;
            GoOn(scene, now);
        }

        if (isHome || now > LongestRun * 1000)
        {
            Application.Quit();
        }
    }

    private void GoOn(string? scene, double now)
    {
        switch (scene)
        {
            case "TitleWithUsePolicy":
                approval = now;
                Finger.Tap(Eyes.Scene!, "approve");
                break;
            case "HomeMain" or "News":
                isHome = true;
                break;
            default:
                Finger.TapAnywhere();
                break;
        }
    }
}
