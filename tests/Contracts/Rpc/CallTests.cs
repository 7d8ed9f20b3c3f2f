/*
 * Drives typed clients against a GameServer that is started and stopped for each test. The tests
 * steer the server by what they send: UpdateNameAsync passes the name of the status to fail with,
 * the scene `Slow` keeps a call pending, and the Room holds the channel that feeds the chat
 * stream. They cover replies, streams, refusals with their descriptions, cancellation, lost
 * connections and malformed bodies. Waits on signals from the server have a limit, so a signal
 * that never comes fails the test.
 */
using System.Reactive;
using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Grpc.Core;
using Solvane.Rpc;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Logics;
using Solvane.Share.Responses;
using Solvane.Share.Responses.Chat;

namespace Contracts.Tests.Rpc;

public sealed class CallTests : IAsyncLifetime
{
    private readonly GameServer server = new();

    public Task InitializeAsync() => server.InitializeAsync();

    public Task DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task Calls_with_none_one_and_many_arguments_reach_the_server_and_come_back()
    {
        var banner = Assert.Single(await server.Client<IHome>().GetEventBannerResponsesAsync());
        Assert.Equal(7, banner.EventId);

        var ofScene = Assert.Single(await server.Client<IHome>().GetBannerResponsesBySceneNameAsync("Quest"));
        Assert.Equal(5, ofScene.BannerId);

        // The numbers differ, so the echoed ones show that each argument kept its place among
        // nineteen. 1L << 40 needs more than 32 bits and must return as 1099511627776.
        var user = await server.Client<IUser>().UpdateAvatarInfoAsync(CharacterSex.Female, 1, 2, 3, 4, 5, 1L << 40, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18);
        Assert.Equal("Female,1,1099511627776,9,10,18", user.Name);

        Assert.Equal(Unit.Default, await server.Client<IUser>().UpdatePowerSavingModeAsync(PowerSavingMode.Saving));
    }

    [Theory]
    [InlineData("too long")]
    [InlineData(null)]
    public async Task Arguments_that_are_missing_or_unfold_to_megabytes_never_reach_the_answer(string? name)
    {
        // 2 << 20 is 2,097,152 equal letters, which compress to a small body; the size after
        // unpacking is what has to be refused. A null name must end with the same status.
        var error = await Assert.ThrowsAsync<RpcException>(async () => await server.Client<IUser>().UpdateNameAsync(name is null ? null! : new('a', 2 << 20)));
        Assert.Equal(StatusCode.InvalidArgument, error.StatusCode);
    }

    [Fact]
    public async Task A_stream_brings_each_record_in_order_until_the_client_leaves()
    {
        var messages = new List<ChatMessageResponse>();
        // Completed by the callback at the second message, so the list is compared only when both
        // have arrived.
        var second = new TaskCompletionSource();
        var subscription = server.Client<IChatHubClient>().OnMessageReceived2Async(new(5, 0)).Subscribe(message =>
        {
            messages.Add(message);
            if (messages.Count == 2)
            {
                second.SetResult();
            }
        });

        await server.Room.Messages.Writer.WriteAsync("hello");
        await server.Room.Messages.Writer.WriteAsync(new string('a', 500));
        await second.Task.WaitAsync(TimeSpan.FromMinutes(2));
        Assert.Equal(["hello", new string('a', 500)], messages.Select(message => ((TextMessageBodyResponse)message.MessageBody).Text));
        Assert.All(messages, message => Assert.Equal(5, message.ChatRoomIdX));

        // Unsubscribing has to cancel the call on the server as well, otherwise Left is never
        // completed.
        subscription.Dispose();
        await server.Room.Left.Task.WaitAsync(TimeSpan.FromMinutes(2));
    }

    [Fact]
    public async Task A_stream_that_the_server_ends_completes()
    {
        // The writer is completed before anyone subscribes, so the stream ends without a record,
        // and the client must see completion, not an error.
        server.Room.Messages.Writer.Complete();
        Assert.Empty(await server.Client<IChatHubClient>().OnMessageReceived2Async(default).ToArray());
    }

    [Theory]
    [InlineData(SolvaneStatusCode.Maintenance)]
    [InlineData(SolvaneStatusCode.NewClientReleased)]
    [InlineData(SolvaneStatusCode.AuthenticationFailed)]
    [InlineData(SolvaneStatusCode.BlacklistDetected)]
    [InlineData(SolvaneStatusCode.ErrorMessageResponse)]
    [InlineData(SolvaneStatusCode.PreventDoubleSubmit)]
    [InlineData(SolvaneStatusCode.LostAuthentication)]
    [InlineData(SolvaneStatusCode.CutomeError)]
    public async Task A_refusal_arrives_with_its_status_and_its_description(SolvaneStatusCode code)
    {
        var error = await Fails(code);
        Assert.Equal((StatusCode)code, error.StatusCode);
        var info = error.ReadErrorInfo<ErrorMessageResponse>();
        // The forty `。` are 120 bytes of UTF-8 outside ASCII and must arrive unchanged in the
        // description.
        Assert.Equal((code.ToString(), new string('。', 40)), (info?.Title, info?.Message));
    }

    [Fact]
    public async Task The_return_to_the_title_and_battle_errors_carry_their_own_records()
    {
        // The record type must match the status: this one has a record of its own, not the
        // ErrorMessageResponse of the other refusals.
        Assert.Equal("ForceReturnToTitle", (await Fails(SolvaneStatusCode.ForceReturnToTitle)).ReadErrorInfo<ReturnToTitleErrorResponse>()?.Message);

        var error = await Fails(SolvaneStatusCode.BattleError);
        // Read through the interface, because the description is a union whose case number selects
        // the concrete record.
        var info = Assert.IsType<BattleStatusExceptionInfo>(error.ReadErrorInfo<ISolvaneStatusExceptionInfo>());
        Assert.Equal((101, BattleStatus.BattleFieldDeleted, "gone"), ((int)error.StatusCode, info.StatusType, error.Status.Detail));
    }

    [Fact]
    public async Task A_call_that_nothing_answers_fails_with_its_name()
    {
        var error = await Assert.ThrowsAsync<RpcException>(async () => await server.Client<IChat>().GetChatContextAsync());
        Assert.Equal((StatusCode.Unimplemented, "IChat.GetChatContextAsync is not answered."), (error.StatusCode, error.Status.Detail));
        // Only the status travels here; with no description in the trailers the result is null.
        Assert.Null(error.ReadErrorInfo<ErrorMessageResponse>());
    }

    [Fact]
    public async Task A_stream_that_nothing_answers_opens_and_stays_silent()
    {
        // The raw call is used because it exposes the response headers, whose arrival shows that
        // the stream is open. The body 0xC0 is nil, and a pending MoveNext shows neither an end
        // nor an error.
        var method = IChatHubClientClient.OnFriendRequestReceivedAsyncMethod;
        using var call = server.Invoker.AsyncServerStreamingCall(method, null, default, [0xC0]);
        await call.ResponseHeadersAsync.WaitAsync(TimeSpan.FromMinutes(2));
        Assert.False(call.ResponseStream.MoveNext(default).IsCompleted);
    }

    [Fact]
    public async Task An_invoker_can_put_another_reply_in_place_of_the_real_one()
    {
        var invoker = new Forgiving(server.Channel);
        var user = RemoteClients.Create<IUser>(invoker);
        Assert.Equal("Female,1,1,1,1,1", (await user.UpdateAvatarInfoAsync(CharacterSex.Female, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1)).Name);

        // The handler swallows the refusal, so the sequence is empty. It is read twice, yet Seen
        // holds the call and its error once: the outcome is shared, and a second subscriber does
        // not send the request again.
        var refused = user.UpdateNameAsync("PreventDoubleSubmit");
        Assert.Empty(await refused.ToArray());
        Assert.Empty(await refused.ToArray());
        Assert.Equal(["/IUser/UpdateAvatarInfo", "/IUser/UpdateName", "(PreventDoubleSubmit)"], invoker.Seen);
    }

    [Fact]
    public async Task A_cancelled_call_ends_as_cancelled()
    {
        using var cancellation = new CancellationTokenSource();
        var reply = server.Client<IHome>().WithCancellationToken(cancellation.Token).GetBannerResponsesBySceneNameAsync("Slow");
        // The call is already under way when it is cancelled; the failure shows at the await, as
        // an RpcException and not as an OperationCanceledException.
        cancellation.Cancel();
        var error = await Assert.ThrowsAsync<RpcException>(async () => await reply);
        Assert.Equal(StatusCode.Cancelled, error.StatusCode);
    }

    [Fact]
    public async Task A_dropped_connection_ends_calls_and_streams_with_an_error()
    {
        var call = server.Client<IHome>().GetBannerResponsesBySceneNameAsync("Slow");
        var stream = server.Client<IChatHubClient>().OnMessageReceived2Async(default).ToArray().ToTask();
        // A complete round trip shows that the server is reachable before it is stopped, so the
        // failures below come from the drop and not from a connection that was never made.
        await server.Client<IHome>().GetEventBannerResponsesAsync();

        await server.Host.DisposeAsync();
        await Assert.ThrowsAsync<RpcException>(async () => await call);
        await Assert.ThrowsAsync<RpcException>(() => stream);
    }

    /// <summary>
    /// In turn: an array without elements, a header that promises three but brings one, no bytes,
    /// and a compressed body that claims to unpack to 2,147,483,647 bytes from a single byte of
    /// data.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 0x90 })]
    [InlineData(new byte[] { 0x93, 1 })]
    [InlineData(new byte[] { })]
    [InlineData(new byte[] { 0xC9, 0, 0, 0, 6, 99, 0xD2, 0x7F, 0xFF, 0xFF, 0xFF, 0 })]
    public async Task A_body_without_the_arguments_is_refused(byte[] body)
    {
        var call = server.Invoker.AsyncUnaryCall(IHomeClient.GetBannerResponsesBySceneNameMethod, null, default, body);
        Assert.Equal(StatusCode.InvalidArgument, (await Assert.ThrowsAsync<RpcException>(() => call.ResponseAsync)).StatusCode);
    }

    private Task<RpcException> Fails(SolvaneStatusCode code) =>
        Assert.ThrowsAsync<RpcException>(async () => await server.Client<IUser>().UpdateNameAsync(code.ToString()));

    /// <summary>Turns failures into calls without a reply.</summary>
    private sealed class Forgiving(ChannelBase channel) : ReplyHandlingInvoker(channel)
    {
        public List<string> Seen { get; } = [];

        /// <summary>
        /// Notes the name as soon as the call is handed over and the title in brackets only when an
        /// error comes through, so a success leaves one entry in Seen and a refusal two.
        /// </summary>
        protected override IObservable<T> HandleUnaryCall<T>(IObservable<T> source, IMethod details, Func<Metadata> getTrailers)
        {
            Seen.Add(details.FullName);
            return source.Catch((RpcException error) =>
            {
                Seen.Add($"({error.ReadErrorInfo<ErrorMessageResponse>()?.Title})");
                return Observable.Empty<T>();
            });
        }
    }
}
