/*
 * Follows a ChannelContext through connecting, a drop, reconnecting and disposal, against a real
 * local server. Stopping the host causes the drop in some tests; others dispose the context
 * without waiting for a connection, which must run its disconnected actions too.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Grpc.Net.Client;
using Solvane.Rpc;
using Solvane.Server.Rpc;

namespace Contracts.Tests.Rpc;

public class ChannelContextTests
{
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    [Fact]
    public async Task A_drop_is_told_and_the_connection_comes_back()
    {
        var server = await RpcHost.StartAsync([]);
        using var channel = Open(server);
        using var context = new ChannelContext(channel, "id");
        var dropped = new TaskCompletionSource();
        using var registration = context.RegisterDisconnectedAction(dropped.SetResult);
        await context.WaitConnectComplete().ToTask().WaitAsync(patience);

        await server.DisposeAsync();
        await dropped.Task.WaitAsync(patience);
        // Disposing the context also runs the registered actions, and a second SetResult would
        // throw, so the action is withdrawn first.
        registration.Dispose();

        // The channel keeps its address, so the next server must listen on the same port.
        await using var next = await RpcHost.StartAsync([], options: new() { Port = server.Address.Port });
        await context.WaitConnectComplete().ToTask().WaitAsync(patience);
    }

    [Fact]
    public async Task Disposing_a_context_ends_what_depends_on_it_once()
    {
        await using var server = await RpcHost.StartAsync([]);
        using var channel = GrpcChannel.ForAddress(server.Address);
        var context = new ChannelContext(channel, "id");
        var ended = 0;
        context.Add(Disposable.Create(() => ended++));
        // The action disposes the context while it is being disposed. The count must stay at 2,
        // one for the added disposable and one for the action, despite three calls to Dispose.
        context.RegisterDisconnectedAction(() =>
        {
            ended++;
            context.Dispose();
        });

        context.Dispose();
        context.Dispose();
        Assert.Equal(2, ended);
    }

    [Fact]
    public async Task One_that_fails_at_a_drop_keeps_it_from_nobody_else()
    {
        await using var server = await RpcHost.StartAsync([]);
        using var channel = GrpcChannel.ForAddress(server.Address);
        var context = new ChannelContext(channel, "id");
        var told = false;
        // The failure must still leave Dispose, but only after the other action has run.
        context.RegisterDisconnectedAction(static () => throw new InvalidOperationException("the chat is broken"));
        context.RegisterDisconnectedAction(() => told = true);
        Assert.Throws<InvalidOperationException>(context.Dispose);
        Assert.True(told);
    }

    [Fact]
    public async Task An_attempt_ends_though_the_context_is_disposed_as_it_begins()
    {
        var server = await RpcHost.StartAsync([]);
        using var channel = Open(server);
        var (attempts, ended) = (0, new TaskCompletionSource());
        ChannelContext context = null!;
        // The factory runs once for each attempt, and what it returns is disposed when that
        // attempt ends. The first attempt connects; the second follows the drop and disposes the
        // context before returning, so its disposable reaches a context that is already gone and
        // must be disposed all the same.
        context = new(channel, "id", () =>
        {
            if (++attempts == 1)
            {
                return Disposable.Empty;
            }

            context.Dispose();
            return Disposable.Create(ended.SetResult);
        });
        await context.WaitConnectComplete().ToTask().WaitAsync(patience);

        await server.DisposeAsync();
        await ended.Task.WaitAsync(patience);
    }

    private static GrpcChannel Open(RpcHost server) => GrpcChannel.ForAddress(server.Address, new()
    {
        HttpHandler = new SocketsHttpHandler { SslOptions = { RemoteCertificateValidationCallback = (_, _, _, _) => true } },
    });
}
