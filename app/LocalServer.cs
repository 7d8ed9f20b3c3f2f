using Solvane.Quorin.Core;
using Solvane.Server;
using Talmet.Quorin.Scene;

/// <summary>Runs the game's server inside the program, for games whose settings name none.</summary>
public static class LocalServer
{
    private const int SilentSeconds = 5;

    /// <summary>Offers the server to the game, with its files beside those of the game. It ends with the program.</summary>
    public static void Offer(bool teachesNewPlayers = false) => ServerAddresses.StartServer = async () =>
    {
        var server = await StartAsync(teachesNewPlayers);
        DeviceServices.GetOwnerKey = () => server.OwnerKey;
        Application.Quitting += () => server.DisposeAsync().AsTask().Wait();
        return server.EndPoints;
    };

    /// <summary>Tries again for as long as somebody else has its files. If that takes a while the player hears of it.</summary>
    private static async Task<GameServer> StartAsync(bool teachesNewPlayers)
    {
        for (var seconds = 0; ; seconds++)
        {
            try
            {
                return await GameServer.StartAsync(new()
                {
                    StateFolder = Path.Combine(Application.PersistentFolder, "Server"),
                    ContentFolder = Resources.ContentRoot,
                    TeachesNewPlayers = teachesNewPlayers,
                    Report = static line => Log.Warning($"Server: {line}"),
                });
            }
            catch (IOException fault) when (GameServer.IsInUse(fault))
            {
                if (seconds == SilentSeconds)
                {
                    Log.Warning(fault.Message);
                    ServerAddresses.Obstacle = fault is FolderInUseException ? ServerObstacle.GameIsOpen : ServerObstacle.SaveIsInUse;
                }
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                ServerAddresses.Obstacle = ServerObstacle.CannotSave;
                throw;
            }
            catch (FormatException damage)
            {
                MainThread.Post(() => TalmetSceneBase.ApplicationFailed?.Invoke(damage));
                throw;
            }

            await Task.Delay(TimeSpan.FromSeconds(1), TimeProvider.System);
        }
    }
}
