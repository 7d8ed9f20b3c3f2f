/*
 * Checks how the Outbox carries messages from turns to the streams that listen. The first tests
 * use Listen and Post directly, for order, addressing, the moment a message counts as gone and the
 * limit of Capacity. The later ones go through a real client's notification streams, where falling
 * behind costs the connection and a wrong secret opens nothing.
 */
using Grpc.Core;
using Solvane.Server;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class OutboxTests : ServerTest
{
    private Outbox Outbox => Get<Outbox>();

    [Fact]
    public async Task Pushes_leave_in_order_for_their_player_and_topic_once_their_turn_is_saved()
    {
        using var end = new CancellationTokenSource();
        // Listening begins here although the stream is read only at the end, so what is posted in
        // between has to wait for its reader.
        var heard = Outbox.Listen<string>(1, end.Token, "room");

        // The post comes before the exception, and still it must not be heard, since its turn is
        // never saved.
        await Assert.ThrowsAsync<TimeoutException>(() => Get<World>().TakeTurnAsync(() =>
        {
            Outbox.Post(1, "undone", "room");
            throw new TimeoutException();
        }));
        await Get<World>().TakeTurnAsync(() =>
        {
            // Two of these four reach player 1 in the room: the second is for player 2 and the
            // third has another topic.
            Outbox.Post(1, "first", "room");
            Outbox.Post(2, "for another", "room");
            Outbox.Post(1, "elsewhere", "hall");
            Outbox.PostToAll("second", "room");
        });
        // Cancelling ends the stream, but what already waits is still delivered. Without it
        // ToArrayAsync would never finish.
        await end.CancelAsync();

        Assert.Equal(["first", "second"], await heard.ToArrayAsync());
        Assert.Empty(Outbox.Listeners<string>("room"));
    }

    [Fact]
    public async Task A_message_has_left_when_its_reader_asks_for_the_next()
    {
        using var end = new CancellationTokenSource();
        await using var heard = Outbox.Listen<string>(1, end.Token).GetAsyncEnumerator();
        Assert.False(Outbox.HasMail);
        Outbox.Post(1, "first");
        Assert.True(Outbox.HasMail);
        Assert.True(await heard.MoveNextAsync());
        // The reader has the message in hand, yet it counts as mail until the reader comes back
        // for more.
        Assert.True(Outbox.HasMail);

        // This isn't awaited yet, because no second message comes. It stays open until the
        // cancellation ends it with false.
        var next = heard.MoveNextAsync();
        Assert.False(Outbox.HasMail);
        await end.CancelAsync();
        Assert.False(await next);
    }

    [Fact]
    public async Task A_reader_that_falls_behind_is_cut_off_after_what_it_was_sent()
    {
        var isOver = false;
        var stream = Outbox.Listen<int>(1, CancellationToken.None, ended: () => isOver = true);
        // Nobody reads yet, so the last five find no room. The reader still gets numbers 0 to
        // Capacity - 1 before the stream fails.
        Enumerable.Range(0, Outbox.Capacity + 5).ToList().ForEach(number => Outbox.Post(1, number));

        var heard = new List<int>();
        var cut = await Assert.ThrowsAsync<RpcException>(async () =>
        {
            await foreach (var number in stream)
            {
                heard.Add(number);
            }
        });

        Assert.Equal(StatusCode.Unavailable, cut.StatusCode);
        Assert.Equal(Enumerable.Range(0, Outbox.Capacity), heard);
        Assert.Empty(Outbox.Listeners<int>());
        Assert.True(isOver);
    }

    [Fact]
    public async Task A_client_that_falls_behind_on_one_stream_loses_its_connection_and_so_opens_all_again()
    {
        var client = await JoinAsync();
        using var quiet = await Pushes.OpenAsync(client.Service<INotificationClient>().NotifyReceived());
        using var crowded = await Pushes.OpenAsync(client.Service<INotificationClient>().NotifyOverallReceived());

        await TurnOf(client, player =>
        {
            // Nothing here reads the crowded stream, and twenty times Capacity is enough to
            // overfill it even if some messages leave meanwhile.
            for (var count = 0; count < 20 * Outbox.Capacity; count++)
            {
                Outbox.Post(player.Uid, new byte[100], nameof(INotificationClient.NotifyOverallReceived));
            }
        });

        // The quiet stream was sent nothing, so its end shows that the whole connection was cut.
        Assert.Equal(StatusCode.Unavailable, (await Assert.ThrowsAsync<RpcException>(() => quiet.NextAsync())).StatusCode);
    }

    [Fact]
    public async Task A_stream_opens_only_with_the_players_signature()
    {
        var client = await JoinAsync();
        // The secret changes only after joining, so the player and token are known and just the
        // signature is wrong. The refusal shows at the first read.
        client.Player!.Secret = "wrong";

        using var pushes = new Pushes<byte[]>(client.Service<INotificationClient>().NotifyReceived());

        Assert.Equal((int)SolvaneStatusCode.AuthenticationFailed, (int)(await Assert.ThrowsAsync<RpcException>(() => pushes.NextAsync())).StatusCode);
    }
}
