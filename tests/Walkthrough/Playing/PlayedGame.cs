using System.Diagnostics;
using System.Reactive.Disposables;
using System.Reactive.Disposables.Fluent;
using Grpc.AspNetCore.Server;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Server.Rpc;
using Talmet.Core;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Scene;
using Tests;

namespace Walkthrough;

/// <summary>The whole game on a fresh device, with a server of its own whose clock runs with the game's frames.</summary>
internal sealed class PlayedGame : IDisposable
{
    /// <summary>Game time in which backgrounds appear.</summary>
    private const float LongestFade = 0.5f;

    /// <summary>Game time in which a notice on the way to a screen is over, after which the game would go on.</summary>
    private const float LongestNotice = 4;

    /// <summary>Game time in which the calls of a killed game come home.</summary>
    private const float LongestFarewell = 10;

    /// <summary>Real time after which the game goes on without what is on its way.</summary>
    public static readonly TimeSpan LongestWay = TimeSpan.FromSeconds(5);

    /// <summary>Real time for what the server pushes to another process.</summary>
    private static readonly TimeSpan WayOfAPush = TimeSpan.FromMilliseconds(3);

    private static readonly string home = Application.PersistentFolder;

    /// <summary>Games so far in this process. Each has a folder of its own.</summary>
    private static int count;

    private readonly (int Calls, int Files) ports = (FreePort.Find(), FreePort.Find());
    private readonly CompositeDisposable frames = [];
    private Surface? surface = Surface.OpenOffscreen();
    private int pictures;
    private bool isServing;
    private bool isGuest;

    /// <summary>Calls and files that were waited for in vain. Nobody waits for them again.</summary>
    private int lost;

    /// <summary>On a server of its own.</summary>
    public PlayedGame(Diary diary, DateTime start)
        : this(start, diary)
    {
        StartServer();
        ServerAddresses.StartServer = async () =>
        {
            await Task.Yield();
            DeviceServices.GetOwnerKey = () => Server.OwnerKey;
            return Server.EndPoints;
        };
        if (count > 1)
        {
            // The settings name the server of the game before.
            DeviceServices.GetOwnerKey = () => Server.OwnerKey;
            ConfigurationManager.Add(Server.EndPoints);
            ServerAddresses.UseSettings();
            Service2Channel.RestartChannel();
        }
    }

    /// <summary>On the server of another game.</summary>
    public PlayedGame(Diary diary, ServerCard server)
        : this(server.Now, diary)
    {
        isGuest = true;
        DeviceServices.GetOwnerKey = () => server.OwnerKey;
        ServerAddresses.StartServer = () => Task.FromResult<IReadOnlyDictionary<string, string>>(server.EndPoints);
    }

    private PlayedGame(DateTime start, Diary diary)
    {
        Diary = diary;
        Clock = new(start, TimeZoneInfo.Local);
        Chance.Seed(1);

        // The player of the game before may have had the same number.
        ApplicationContext.Current.User.ForgetFormerPlayer();
        Application.PersistentFolder = Path.Combine(home, $"{++count}");
        Rendering.SkipsScreen = true;
        ReplyHandlingInvoker.Witness = new Traffic();
        Loop.Add(FramePhase.End, () =>
        {
            var hasRung = Clock.Advance(TimeSpan.FromSeconds(Time.UnscaledDeltaTime));
            if (isServing)
            {
                // Errands run on a thread of their own, which the frames would outrun.
                Server.CatchUpAsync().Wait();
            }

            if (hasRung && Traffic.HasGuests)
            {
                Thread.Sleep(WayOfAPush);
            }

            AwaitTraffic();
        }).AddTo(frames);
    }

    public Diary Diary { get; }

    public TestClock Clock { get; }

    /// <summary>Only the game that runs it has it.</summary>
    public GameServer Server { get; private set; } = null!;

    /// <summary>Whether the server is this game's own, and there.</summary>
    public bool IsServing => isServing;

    /// <summary>Plays in this process.</summary>
    /// <returns>Whether nothing went wrong.</returns>
    public static bool Play(string folder, Func<Diary, PlayedGame> open, Action<PlayedGame> play)
    {
        using var diary = new Diary(folder);
        using (var game = open(diary))
        {
            try
            {
                play(game);
            }
            catch (Exception error)
            {
                diary.Fail(error);
                game.SavePicture("lost");
            }

            diary.Close();
        }

        return diary.IsClean;
    }

    /// <summary>Starts the client as a process would.</summary>
    public void Launch()
    {
        SetClientClock();
        SceneManager.LoadAsync("Initial");
    }

    /// <summary>Ends the client without a word to the server. It can be launched again.</summary>
    public void Kill()
    {
        End(farewell: 0);
        Service2Channel.RestartChannel();
    }

    public void Skip(TimeSpan time)
    {
        Clock.Now += time;
        SetClientClock();
    }

    public void StopServer()
    {
        if (isServing)
        {
            isServing = false;
            Task.Run(() => Server.DisposeAsync().AsTask()).Wait();
        }
    }

    /// <summary>Leaves the own server for one that runs by itself. From now on a second of the game takes a second, as it does there.</summary>
    public void Visit()
    {
        StopServer();
        isGuest = true;
        Skip(DateTime.Now - Clock.Now.DateTime);
        var (start, played) = (Stopwatch.GetTimestamp(), TimeSpan.Zero);
        Loop.Add(FramePhase.End, () =>
        {
            played += TimeSpan.FromSeconds(Time.UnscaledDeltaTime);
            if (played - Stopwatch.GetElapsedTime(start) is { Ticks: > 0 } lead)
            {
                Thread.Sleep(lead);
            }
        }).AddTo(frames);
    }

    public void StartServer() => (Server, isServing) = (Task.Run(() => GameServer.StartAsync(new()
    {
        StateFolder = Path.Combine(Application.PersistentFolder, "Server"),
        ContentFolder = Resources.ContentRoot,
        Port = ports.Calls,
        FilePort = ports.Files,
        Time = Clock,
        Seed = 1,
        Audits = true,
        AddServices = static services => services
            .AddSingleton<ICallGate>(static provider => new Mishaps(ActivatorUtilities.CreateInstance<CallTurns>(provider), provider.GetRequiredService<TimeProvider>()))
            .Configure<GrpcServiceOptions>(static options => options.Interceptors.Add<Traffic>()),
        Report = line =>
        {
            Console.WriteLine(line);
            Diary.Fail($"Server: {line.Split('\n')[0]}{Diary.OwnPlaces(line)}");
        },
    })).Result, true);

    /// <summary>Draws nothing more, not even what fades in unseen, until somebody wants a picture.</summary>
    public void CloseEyes()
    {
        surface?.Dispose();
        surface = null;
    }

    /// <summary>Saves what the screen shows now and after each further pause, side by side.</summary>
    public void SavePicture(string name, int count = 1, float pause = 0)
    {
        if (surface is null)
        {
            surface = Surface.OpenOffscreen();
            Engine.Player.Play(LongestFade);
        }

        var strip = new Strip();
        for (var i = 0; i < count; i++)
        {
            Engine.Player.Play(i == 0 ? 0 : pause);
            Draw();
            strip.Add(surface);
        }

        strip.Save(Path.Combine(Diary.Folder, $"{++pictures:00}-{name}.png"));
    }

    /// <summary>What the last picture showed.</summary>
    public Snapshot Seen => new(surface!.ReadPixels(out var width, out var height), width, height);

    /// <summary>Another game can follow in this process.</summary>
    public void Dispose()
    {
        End(LongestNotice);
        StopServer();
        frames.Dispose();
        surface?.Dispose();
        Mishaps.Forget();
        Traffic.Calls.Clear();
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
    }

    /// <param name="farewell">Game time that it has to end by itself.</param>
    private void End(float farewell)
    {
        TalmetSceneBase.EndApplication();
        UnloadScenes();

        // In this process the replies that it waited for still come. What they open must not show in the next game.
        Diary.Ignore(() =>
        {
            TalmetSceneBase.SkipApplicationStart();
            Engine.Player.Play(farewell);
            Engine.Player.Play(static () => InFlight.Count == 0, LongestFarewell);
            Engine.Player.Play(LongestFade);
        });
        UnloadScenes();
        SolvaneSceneBase.ExpectMessage(false);

        // A late reply may have begun something that would go on in the next game.
        TalmetSceneBase.EndApplication();
        InitialDataLoader.Current.ClearCache();
    }

    /// <summary>Figures outlive the scenes that have borrowed them.</summary>
    private static void UnloadScenes() => Array.ForEach([.. SceneManager.Scenes], static scene =>
    {
        AvatarFactory.Instance.CollectToPool(scene.Name).Subscribe();
        SceneManager.Unload(scene.Name);
    });

    /// <summary>Draws the screen as it is now. A picture is asked for when it is first drawn, and shows in a later frame.</summary>
    public void Draw()
    {
        Rendering.SkipsScreen = false;
        var isBackgroundNew = BackgroundManager.Presence < 1;
        Loop.Step(0);
        while (Rendering.PicturesInFlight > 0)
        {
            Rendering.WaitForPictures();
            Loop.Step(0);
        }

        if (isBackgroundNew)
        {
            // Who stands in it appears a frame later.
            Loop.Step(0);
        }

        Rendering.SkipsScreen = true;
    }

    /// <summary>
    /// Keeps the game's time from outrunning the server on a busy machine: the frame lasts until something has arrived, or nothing
    /// is on its way.
    /// </summary>
    private void AwaitTraffic()
    {
        var (start, count) = (Stopwatch.GetTimestamp(), InFlight.Count);
        lost = Math.Min(lost, count);
        while (IsServerBusy() || Traffic.IsUnderWay || HasWork())
        {
            Thread.Sleep(1);
            if (Stopwatch.GetElapsedTime(start) > LongestWay)
            {
                lost = InFlight.Count;
                Diary.Note($"The game goes on without {lost} calls or files{(IsServerBusy() ? ", the server's work" : "")}{(Traffic.IsUnderWay ? ", a stream" : "")}. Unanswered: {string.Join(", ", Traffic.Unanswered)}");
                break;
            }
        }

        bool IsServerBusy() => isServing && (Server.Get<BattleFields>().AwaitTurn || Server.Get<Outbox>().HasMail);

        // Without a server, and for a call that is to come late, time must go on.
        bool HasWork() => (isServing || isGuest) && !Mishaps.HoldsCalls && count > lost && InFlight.Count >= count && !Engine.MainThread.HasMail;
    }

    public void SetClientClock() => SystemClock.SetServerTime(Clock.Now.DateTime, Time.RealtimeSinceStartup);
}
