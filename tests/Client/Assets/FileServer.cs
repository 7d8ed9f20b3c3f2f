using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Client.Tests.Assets;

/// <summary>A web server on the loopback interface that hands out bytes by path, and can be made to break off.</summary>
public sealed class FileServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<string> requests = [];
    private readonly TaskCompletionSource gathered = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private int open;

    public FileServer()
    {
        listener.Start();
        _ = Task.Run(AcceptAsync);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>How many of the next answers end halfway.</summary>
    public int Cuts { get; set; }

    /// <summary>Answers wait until so many requests have come together, and then a moment in case there are more.</summary>
    public int Crowd { get; set; }

    /// <summary>The largest number of requests that waited for their answer at the same time.</summary>
    public int MostAtOnce { get; private set; }

    /// <summary>Paths without their queries.</summary>
    public IReadOnlyList<string> Requests
    {
        get
        {
            lock (requests)
            {
                return [.. requests];
            }
        }
    }

    public void Dispose() => listener.Dispose();

    private async Task AcceptAsync()
    {
        while (listener.Server.IsBound)
        {
            var connection = await listener.AcceptTcpClientAsync();
            _ = Task.Run(() => ServeAsync(connection));
        }
    }

    private async Task ServeAsync(TcpClient connection)
    {
        using (connection)
        {
            var stream = connection.GetStream();
            using var reader = new StreamReader(stream, Encoding.ASCII);
            while (await reader.ReadLineAsync() is { } request)
            {
                while (!string.IsNullOrEmpty(await reader.ReadLineAsync()))
                {
                }

                var (body, isCut) = Answer(Uri.UnescapeDataString(request.Split(' ')[1].Split('?')[0]));
                if (Crowd > 0)
                {
                    await gathered.Task;
                    await Task.Delay(20);
                }

                lock (requests)
                {
                    open--;
                }

                await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {(body is null ? 404 : 200)} -\r\nContent-Length: {body?.Length ?? 0}\r\n\r\n"));
                await stream.WriteAsync(body.AsMemory(0, (body?.Length ?? 0) / (isCut ? 2 : 1)));
                if (isCut)
                {
                    return;
                }
            }
        }
    }

    private (byte[]? Body, bool IsCut) Answer(string path)
    {
        lock (requests)
        {
            requests.Add(path);
            MostAtOnce = Math.Max(MostAtOnce, ++open);
            if (open == Crowd)
            {
                gathered.TrySetResult();
            }

            return (Files.GetValueOrDefault(path), Cuts-- > 0);
        }
    }
}
