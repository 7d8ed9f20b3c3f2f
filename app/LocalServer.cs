using Solvane.Quorin.Core;
using Solvane.Server;
using Talmet.Quorin.Scene;

/// <summary>Runs the game's server inside the program, for games whose settings name none.</summary>
public static class LocalServer
{
    /// <summary>Offers the server to the game, with its files beside those of the game. It ends with the program.</summary>
    public static void Offer(bool teachesNewPlayers = false) => ServerAddresses.StartServer = async () =>
    {
        var server = await StartAsync(teachesNewPlayers);
        DeviceServices.GetOwnerKey = () => server.OwnerKey;
        Application.Quitting += () => server.DisposeAsync().AsTask().Wait();
        return server.EndPoints;
    };

    private static async Task<GameServer> StartAsync(bool teachesNewPlayers)
    {
        ServerAddresses.Obstacle = ServerObstacle.None;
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
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            ServerAddresses.Obstacle = fault is FolderInUseException ? ServerObstacle.GameIsOpen : ServerObstacle.CannotSave;
            throw;
        }
        catch (FormatException damage)
        {
            MainThread.Post(() => TalmetSceneBase.ApplicationFailed?.Invoke(damage));
            throw;
        }
    }
}
