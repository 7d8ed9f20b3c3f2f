using Solvane.Server;

namespace Server.Tests;

/// <summary>Registers players without end and tells each one's id, for a test that kills it.</summary>
internal static class Program
{
    public static async Task Main(string[] arguments)
    {
        await using var server = await GameServer.StartAsync(new() { StateFolder = arguments[0], ContentFolder = ServerFolder.Content, NewPlayersPerAddress = int.MaxValue });
        using var client = new GameClient(server);
        while (true)
        {
            Console.WriteLine((await client.Propose(Guid.NewGuid().ToString())).Uid);
        }
    }
}
