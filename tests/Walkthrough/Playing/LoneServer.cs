using System.Diagnostics;
using Server.Tests;
using Solvane.Server;
using Player = Solvane.Server.Player;

namespace Walkthrough;

/// <summary>A server as its owner starts it: in a process of its own, for games that have its settings.</summary>
internal sealed class LoneServer(string folder) : IDisposable
{
    private const string Address = "127.0.0.2";

    private readonly string place = $"{Address}:{Tests.FreePort.Find()}";
    private Process? process;

    /// <summary>Registers veterans, whom the server will know when it starts.</summary>
    /// <param name="prepare">Sets up the world around them.</param>
    public Guest[] Invite(int count, Action<GameServer, Player[]> prepare) => Task.Run(async () =>
    {
        await using var server = await GameServer.StartAsync(new() { StateFolder = folder, ContentFolder = Resources.ContentRoot });
        var guests = new List<Guest>();
        while (guests.Count < count)
        {
            using var client = await new GameClient(server).RegisterAsync();
            await server.PrepareAsync(client.Uid, PreparedPlayer.Veteran);
            guests.Add(new(Path.Combine(folder, "settings.json"), client.Uid, client.Player!.Token, client.Player.Secret));
        }

        await server.TakeTurnAsync(guests[0].Uid, _ => prepare(server, [.. guests.Select(guest => server.Get<Players>().Get(guest.Uid))]));
        return guests.ToArray();
    }).Result;

    /// <summary>Returns when the server has said where games can play.</summary>
    public void Start()
    {
        process = Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Host.dll"), place, folder]) { RedirectStandardOutput = true })!;
        Assert.Contains("settings.json", process.StandardOutput.ReadLine(), StringComparison.Ordinal);
    }

    public void Kill()
    {
        process!.Kill();
        process.WaitForExit();
    }

    /// <summary>Ends it as its owner would.</summary>
    /// <returns>What it has told since its start.</returns>
    public string End()
    {
        Process.Start("kill", [$"{process!.Id}"]).WaitForExit();
        var told = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.Equal(0, process.ExitCode);
        return told;
    }

    public void Dispose()
    {
        if (process is { HasExited: false })
        {
            Kill();
        }

        process?.Dispose();
    }
}

/// <summary>A player whom a server knows that runs by itself.</summary>
/// <param name="Settings">The file that its owner has handed out.</param>
/// <param name="Uid">The player.</param>
/// <param name="Token">Names the player in every call.</param>
/// <param name="Secret">Signs the player's calls.</param>
internal sealed record Guest(string Settings, uint Uid, string Token, string Secret);
