using System.Net;
using System.Net.Sockets;

namespace Game.Tests;

/// <summary>A road to a server on which everything can come to a halt.</summary>
internal sealed class SlowRoad : IDisposable
{
    private readonly TcpListener entrance = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource end = new();
    private volatile TaskCompletionSource gate = new();
    private volatile int age;

    public SlowRoad(int port)
    {
        gate.SetResult();
        entrance.Start();
        _ = LetInAsync(port);
    }

    public string Address => $"{entrance.LocalEndpoint}";

    public void Close() => gate = new();

    public void Open() => gate.TrySetResult();

    /// <summary>Lets through whatever comes from now on. What has come to a halt stays where it is.</summary>
    public void Bypass()
    {
        var way = new TaskCompletionSource();
        way.SetResult();
        gate = way;
    }

    /// <summary>Whoever says something more on a connection that is open now finds it lost.</summary>
    public void Forget() => age++;

    public void Dispose()
    {
        end.Cancel();
        entrance.Dispose();
        Open();
    }

    private async Task LetInAsync(int port)
    {
        while (!end.IsCancellationRequested)
        {
            var client = await entrance.AcceptTcpClientAsync(end.Token);
            var server = new TcpClient();
            await server.ConnectAsync(IPAddress.Loopback, port, end.Token);
            _ = CarryAsync(client, server);
            _ = CarryAsync(server, client);
        }
    }

    private async Task CarryAsync(TcpClient from, TcpClient to)
    {
        using (from)
        using (to)
        {
            var (load, start) = (new byte[1 << 16], age);
            while (await from.GetStream().ReadAsync(load, end.Token) is > 0 and var length)
            {
                await gate.Task;
                if (age != start)
                {
                    return;
                }

                await to.GetStream().WriteAsync(load.AsMemory(0, length), end.Token);
            }
        }
    }
}
