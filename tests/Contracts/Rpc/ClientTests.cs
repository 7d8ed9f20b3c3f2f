/*
 * Checks which client each service interface gets and what that client sends, without a network.
 * Clients are built over a Recorder, a CallInvoker that notes path, body and options and hands
 * back a reply that never completes. The tests therefore discard the returned tasks and look at
 * the recorded lists instead. The first test needs no client and compares the registered method
 * tables with their declarations.
 */
using Grpc.Core;
using Solvane.Rpc;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.Share.Logics;

namespace Contracts.Tests.Rpc;

public class ClientTests
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so the lists start empty and hold
    /// just the calls of one test.
    /// </summary>
    private readonly Recorder calls = new();

    public ClientTests() => RpcLayerInitializer.Register();

    [Fact]
    public void Every_remote_call_has_its_place_in_its_clients_table()
    {
        // All services are flattened into one list, so a path used twice lowers the distinct count
        // even when the two calls belong to different services. The declared return type must be
        // generic, since GetGenericTypeDefinition throws on any other.
        var methods = RpcLayerInitializer.Services.SelectMany(service => service.Methods).ToArray();
        Assert.NotEmpty(methods);
        Assert.Equal(methods.Length, methods.Select(method => method.Descriptor.FullName).Distinct().Count());
        Assert.All(methods, method => Assert.Equal(method.Declaration.ReturnType.GetGenericTypeDefinition() == typeof(StreamingResult<>), method.IsStream));
    }

    [Fact]
    public void Arguments_travel_alone_or_as_an_array_under_the_calls_own_path()
    {
        _ = Client<IChat>().GetChatContextAsync();
        _ = Client<IChat>().ShareNewsAsync(new(1, 2), 3);
        _ = Client<IChat>().GetUserSummaryAsync([1, 2, 3]);
        _ = Client<IChat>().ApproveGroupInviteAsync(new ChatRoomId(1, 2));
        _ = Client<IChat>().GetNoteTopicsAsync(1, 2, ChatRoomIdType.None);
        _ = Client<IAccessory>().CraftAccessoryAsync(7, []);
        _ = Client<IUser>().GetUserProfileByUidAsync(5);
        _ = Client<IUser>().UpdateNameAsync(null!);
        _ = Client<IQuestBattleFieldHub>().PreparedForGameStartAsync();
        _ = Client<IColosseumRankingBattleLobby>().RemoveRoomAsync("r");

        // Bodies are MessagePack in hex. No argument gives C0 (nil), one argument stands bare, and
        // several are wrapped in an array: 92 opens two items, and 93010200 is a room id of 1, 2
        // and type 0. Omitted optional arguments are sent too, so GetNoteTopicsAsync has five
        // items ending in 00 and 14. Paths can lack the Async of the C# name, so they can't be
        // derived from it.
        Assert.Equal(
            [
                "/IChat/GetChatContextAsync C0",
                "/IChat/ShareNews 9293010200" + "03",
                "/IChat/GetUserSummaryAsync 93010203",
                "/IChat/ApproveGroupInviteAsync 93010200",
                "/IChat/GetNoteTopicsAsync 950102000014",
                "/IAccessory/CraftAccessory 920790",
                "/IUser/GetUserProfileByUid 9205C2",
                "/IUser/UpdateName C0",
                "/IQuestBattleFieldHub/PreparedForGameStart C0",
                "/IColosseumRankingBattleLobby/RemoveRoomAsync A172",
            ],
            calls.Bodies);
    }

    [Fact]
    public void Headers_replace_each_other_on_a_copy()
    {
        var plain = Client<IHome>();
        var first = plain.WithHeaders([new("a", "1")]);
        _ = first.WithHeaders([new("b", "2")]).GetEventBannerResponsesAsync();
        _ = first.GetEventBannerResponsesAsync();
        _ = plain.GetEventBannerResponsesAsync();
        // Single fails if headers pile up instead of being replaced, and the null shows that the
        // plain client was left unchanged.
        Assert.Equal(["b", "a", null], calls.Options.Select(options => options.Headers?.Single().Key));
    }

    [Fact]
    public void The_two_interfaces_of_cooking_have_clients_of_their_own()
    {
        // IsType demands the exact class. The full names are needed because ICookingClient exists
        // in two imported namespaces, here as a class and below as an interface.
        Assert.IsType<Solvane.Service.Api.ICookingClient>(Client<ICooking>());
        Assert.IsType<ICookingClientClient>(Client<Solvane.ServiceDefinitions.Hubs.ICookingClient>());
        Assert.Throws<InvalidOperationException>(() => Client<IDisposable>());
    }

    private T Client<T>()
        where T : class => RemoteClients.Create<T>(calls);

    /// <summary>Notes calls that never end.</summary>
    private sealed class Recorder : CallInvoker
    {
        public List<string> Bodies { get; } = [];

        public List<CallOptions> Options { get; } = [];

        public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(
            Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request)
        {
            // The cast goes through object because a type parameter can't be cast to an array
            // directly. It throws unless the client has already serialized the request to bytes.
            Bodies.Add($"{method.FullName} {Convert.ToHexString((byte[])(object)request)}");
            Options.Add(options);
            return new(new TaskCompletionSource<TResponse>().Task, Task.FromResult(Metadata.Empty), () => default, () => Metadata.Empty, () => { });
        }

        /// <summary>
        /// Other kinds of call throw, so a client that picks the wrong kind fails at once.
        /// </summary>
        public override TResponse BlockingUnaryCall<TRequest, TResponse>(
            Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request) => throw new NotSupportedException();

        public override AsyncServerStreamingCall<TResponse> AsyncServerStreamingCall<TRequest, TResponse>(
            Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request) => throw new NotSupportedException();

        public override AsyncClientStreamingCall<TRequest, TResponse> AsyncClientStreamingCall<TRequest, TResponse>(
            Method<TRequest, TResponse> method, string? host, CallOptions options) => throw new NotSupportedException();

        public override AsyncDuplexStreamingCall<TRequest, TResponse> AsyncDuplexStreamingCall<TRequest, TResponse>(
            Method<TRequest, TResponse> method, string? host, CallOptions options) => throw new NotSupportedException();
    }
}
