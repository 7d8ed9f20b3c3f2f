using System.Diagnostics;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Core;
using Solvane.Server;
using Solvane.Share.Enums;
using Talmet.Quorin.Scene;
using Walkthrough;

namespace Benchmarks;

/// <summary>
/// What the game keeps in memory while a player with full boxes visits every area, twice, in real time and in a window if there
/// is a display. The second round should add nothing. It takes some minutes.
/// </summary>
internal static class Tour
{
    public const string Title = "Tour";
    public const string OneOnly = "--tour";

    private const int Rounds = 2;

    /// <summary>Long enough for a screen that has opened to show its pictures.</summary>
    private const float Look = 1;

    private const int LooksAtHome = 5;

    private static readonly Enum[] places = [.. Enum.GetValues<NewsNavigationType>(), .. Enum.GetValues<ConductingWire>()];

    private static GameServer? server;

    /// <summary>Prints the figures; false if the player didn't get around.</summary>
    public static bool Measure()
    {
        var folder = Directory.CreateTempSubdirectory("tour").FullName;
        using var process = Process.Start(Environment.ProcessPath!, [OneOnly, folder]);
        process.WaitForExit();
        return process.ExitCode == 0;
    }

    public static int Play(string folder)
    {
        Application.PersistentFolder = folder;
        ServerAddresses.StartServer = async () =>
        {
            server = await GameServer.StartAsync(new() { StateFolder = Path.Combine(folder, "Server"), ContentFolder = Resources.ContentRoot });
            DeviceServices.GetOwnerKey = () => server.OwnerKey;
            return server.EndPoints;
        };
        SceneManager.LoadAsync("Initial");
        using var surface = Launch.HasDisplay ? Game.OpenWindow() : Surface.OpenOffscreen();
        var travel = Task.CompletedTask;
        MainThread.Post(() => travel = TravelAsync());
        Engine.Player.Run(surface);
        server?.DisposeAsync().AsTask().Wait();
        if (travel.Exception is { } fault)
        {
            Console.Error.WriteLine(fault.InnerException);
        }

        return travel.IsCompletedSuccessfully ? 0 : 1;
    }

    private static async Task TravelAsync()
    {
        try
        {
            await ComeHomeAsync();
            for (var round = 1; round <= Rounds; round++)
            {
                foreach (var place in places)
                {
                    await VisitAsync(place);
                }

                Tell($"after round {round}");
            }
        }
        finally
        {
            Application.Quit();
        }
    }

    private static async Task ComeHomeAsync()
    {
        await UntilAsync(static () => Eyes.Scene?.SceneName == "TitleWithUsePolicy" && Eyes.IsCalm);
        Tell("title");
        await server!.PrepareAsync(ApplicationContext.Current.Uid, PreparedPlayer.Veteran);
        Finger.Tap(Eyes.Scene!, "approve");

        // Bonuses and news come over the home screen at first.
        for (var stay = 0; stay < LooksAtHome; stay = Eyes.Scene?.SceneName == "HomeMain" ? stay + 1 : 0)
        {
            await WaitAsync(Look);
            if (Eyes.IsCalm && Eyes.Scene is { SceneName: "News" } news)
            {
                Finger.Tap(news, "close");
            }
            else if (Eyes.IsCalm && Eyes.Scene?.SceneName.EndsWith("LoginBonus", StringComparison.Ordinal) == true)
            {
                Finger.TapAnywhere();
            }
        }

        Tell("home");
    }

    /// <summary>Goes there and back home by the footer, as players do, or by force if the screen has none.</summary>
    private static async Task VisitAsync(Enum place)
    {
        Destinations.Of(place)().Subscribe();
        await WaitAsync(Look / 2);
        await UntilAsync(static () => Eyes.IsCalm);
        await WaitAsync(Look);
        if (Eyes.Scene is IPopup)
        {
            Input.Strike(Key.Escape);
            await WaitAsync(Look);
        }

        if (CampCommonScene.Instance?.Footer.GetComponentsInChildren<Button>().Any(static button => button.Name == "home" && button.IsInteractable()) == true)
        {
            Finger.Tap(CampCommonScene.Instance.Footer, "home");
            await WaitAsync(Look);
        }

        if (Eyes.Scene?.SceneName != "HomeMain")
        {
            NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear).Subscribe();
        }

        await UntilAsync(static () => Eyes.IsCalm && Eyes.Scene?.SceneName == "HomeMain");
    }

    private static Task WaitAsync(float seconds)
    {
        var end = Time.RealtimeSinceStartup + seconds;
        return UntilAsync(() => Time.RealtimeSinceStartup >= end);
    }

    private static async Task UntilAsync(Func<bool> hasHappened)
    {
        const float patience = 60;
        for (var end = Time.RealtimeSinceStartup + patience; !hasHappened();)
        {
            await Observable.NextFrame();
            if (Time.RealtimeSinceStartup > end)
            {
                throw new TimeoutException($"The tour ended on {Eyes.Describe()}.");
            }
        }
    }

    private static void Tell(string when) => Console.WriteLine(
        $"{Title}, {when}: {Environment.WorkingSet >> 20} MB, with {GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes >> 20} MB for objects and {Rendering.TextureBytes >> 20} MB for textures");
}
