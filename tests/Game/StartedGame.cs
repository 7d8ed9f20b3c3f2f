using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Server;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Scene;
using Walkthrough;

namespace Game.Tests;

using Player = Engine.Player;

/// <summary>The whole game on a fresh device, played by taps against a server of its own.</summary>
public abstract class StartedGame : IAsyncLifetime
{
    private readonly string formerFolder = Application.PersistentFolder;
    private readonly string folder = Directory.CreateTempSubdirectory("launch").FullName;
    private readonly List<string> log = [];

    private protected GameServer Server { get; private set; } = null!;

    public async Task InitializeAsync()
    {
        Log.MessageReceived += Hear;
        Application.PersistentFolder = folder;
        Server = await StartServer();
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        ConfigurationManager.Add(Server.EndPoints);
        Certification.Value = Server.Certificate;
        ApplicationContext.Current.EntryPointConfig = EntryPointConfig.FromAppConfig();
        Service2Channel.RestartChannel();
        InitialDataLoader.Current.ClearCache();
    }

    public async Task DisposeAsync()
    {
        End();
        Log.MessageReceived -= Hear;
        await Server.DisposeAsync();
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        Application.PersistentFolder = formerFolder;
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Starts the game as a process would.</summary>
    private protected static void Begin()
    {
        End();
        SceneManager.LoadAsync("Initial");
        Player.Play(0.2f);
    }

    /// <summary>Plays until a scene takes taps and stays.</summary>
    private protected void See(string scene) => Expect(scene, Eyes.See(scene));

    /// <summary>Plays until the player has taken the bonuses of the day and the news open.</summary>
    private protected void SeeNewsAfterLogin() => Expect("News", Finger.TakeLoginBonuses("News"));

    private protected static void Tap(string name)
    {
        Finger.Tap(Eyes.Scene!, name);
        Player.Play(0.1f);
    }

    private protected async Task RestartServer()
    {
        var (port, filePort) = (Server.Address.Port, Server.FileAddress.Port);
        await Server.DisposeAsync();
        Server = await StartServer(port, filePort);
    }

    private void Expect(string scene, bool hasCome) =>
        Assert.True(hasCome, $"{scene} didn't come, but {Eyes.Scene?.SceneName ?? "nothing"}. The log:\n{string.Join('\n', log)}");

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

    private Task<GameServer> StartServer(int port = 0, int filePort = 0) => GameServer.StartAsync(new()
    {
        StateFolder = Path.Combine(folder, "Server"),
        ContentFolder = Resources.ContentRoot,
        Port = port,
        FilePort = filePort,
    });
}
