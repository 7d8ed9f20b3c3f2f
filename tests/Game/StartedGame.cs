using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Server;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Scene;
using Tests;
using Walkthrough;

namespace Game.Tests;

using Player = Engine.Player;

/// <summary>The whole game on a fresh device, played by taps against a server of its own.</summary>
public abstract class StartedGame : IAsyncLifetime
{
    /// <summary>Time passes while the server works, so it must do for a busy machine.</summary>
    private const float Patience = 200;

    /// <summary>What a player taps who wants to go on.</summary>
    private static readonly Dictionary<string, string> waysOn = new()
    {
        ["ServiceCheckPopup"] = "close",
        ["MaintenancePopup"] = "close",
        ["OkCancelPopUp"] = "ok",
        ["TitleWithMenu"] = "start",
        ["TitleWithUsePolicy"] = "approve",
        ["News"] = "close",
        ["HelpPopup"] = "close",
        ["HomeLoginBonus"] = "Button",
        ["RemoveFederationAskPopup"] = "cancel",
        ["AccountDataBackup"] = "close",
        ["AccountFederation"] = "close",
    };

    private readonly string formerFolder = Application.PersistentFolder;
    private readonly string folder = Directory.CreateTempSubdirectory("launch").FullName;
    private readonly List<string> log = [];

    private protected static uint Uid => ApplicationContext.Current.Uid;

    private protected GameServer Server { get; private set; } = null!;

    /// <summary>The clock of servers that start from now on. It is morning there, since the game does things by itself as soon as a day ends.</summary>
    private protected TimeProvider ServerTime { get; set; } = MorningOf(DateTime.Today);

    public async Task InitializeAsync()
    {
        Log.MessageReceived += Hear;
        Application.PersistentFolder = folder;
        Server = await StartServer(FreePort.Find(), FreePort.Find());
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        DeviceServices.GetOwnerKey = () => Server.OwnerKey;
        UseServer();
        InitialDataLoader.Current.ClearCache();
    }

    public async Task DisposeAsync()
    {
        End();
        Log.MessageReceived -= Hear;
        await Server.DisposeAsync();
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        Application.PersistentFolder = formerFolder;
        OwnFolder.Delete(folder);
    }

    /// <summary>Makes the game play on the server as it is now.</summary>
    private protected void UseServer()
    {
        ConfigurationManager.Add(Server.EndPoints);
        ServerAddresses.UseSettings();
        Service2Channel.RestartChannel();
    }

    private protected static TimeProvider MorningOf(DateTime day) => new ShiftedTime(day.AddHours(9) - DateTime.Now);

    /// <summary>Starts the game as a process would.</summary>
    private protected static void Begin()
    {
        End();
        SceneManager.LoadAsync("Initial");
        Player.Play(0.2f);
    }

    /// <summary>Plays until a scene takes taps and stays.</summary>
    private protected void See(string scene) => Expect(scene, Eyes.See(scene, Patience));

    /// <summary>Plays until the player has taken the bonuses of the day and the news open.</summary>
    private protected void SeeNewsAfterLogin() => Expect("News", Finger.TakeLoginBonuses("News"));

    /// <summary>Follows the way on that each screen offers until the player is home.</summary>
    private protected void SeeHomeAtLast()
    {
        for (var tries = 0; tries < 100 && !Eyes.See("HomeMain", 2); tries++)
        {
            if (!Eyes.IsCalm)
            {
                continue;
            }

            if (Eyes.Scene is { } scene && waysOn.TryGetValue(scene.SceneName, out var button))
            {
                Tap(button);
            }
            else
            {
                Finger.TapAnywhere();
            }
        }

        See("HomeMain");
    }

    /// <summary>How many lines of the log have that in them.</summary>
    private protected int Count(string text)
    {
        lock (log)
        {
            return log.Count(line => line.Contains(text, StringComparison.Ordinal));
        }
    }

    /// <summary>Plays until something is in the log.</summary>
    private protected void Hear(string text) =>
        Assert.True(Player.Play(() => Count(text) > 0, Patience), $"'{text}' was never logged. The log:\n{string.Join('\n', log)}");

    /// <summary>Taps a button as soon as nothing is on its way any more: a web page comes later than the popup around it, and a scene that asks the server takes no taps.</summary>
    private protected static void Tap(string name)
    {
        Player.Play(static () => InFlight.Count == 0, 5);
        Finger.Tap(Eyes.Scene!, name);

        // The next one would be the other half of a double-click.
        Player.Play(0.4f);
    }

    /// <summary>Closes the server for two hours, or until the test ends that.</summary>
    private protected void BeginMaintenance()
    {
        var now = ServerTime.GetLocalNow().DateTime;
        Server.Maintenance.Begin(now, now.AddHours(2));
    }

    private protected async Task RestartServer()
    {
        var (port, filePort) = (Server.Address.Port, Server.FileAddress.Port);
        await Server.DisposeAsync();
        Server = await StartServer(port, filePort);
    }

    private void Expect(string scene, bool hasCome) =>
        Assert.True(hasCome, $"{scene} didn't come, but {Eyes.Describe()}. The log:\n{string.Join('\n', log)}");

    private static void End()
    {
        TalmetSceneBase.EndApplication();
        Array.ForEach([.. SceneManager.Scenes], static scene => SceneManager.Unload(scene.Name));
    }

    private void Hear(LogMessage message)
    {
        lock (log)
        {
            log.Add($"{Time.RealtimeSinceStartup:0.00} {message.Text} {message.StackTrace}");
        }
    }

    private Task<GameServer> StartServer(int port, int filePort) => GameServer.StartAsync(new()
    {
        StateFolder = Path.Combine(folder, "Server"),
        ContentFolder = Resources.ContentRoot,
        Port = port,
        FilePort = filePort,
        Time = ServerTime,
    });

    private sealed class ShiftedTime(TimeSpan shift) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + shift;
    }
}
