using System.Collections.Concurrent;
using System.Reactive.Linq;
using System.Runtime.CompilerServices;
using Grpc.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.User;

namespace Server.Tests;

public sealed class IncidentTests : ServerTest
{
    private readonly Trap trap = new();

    [Fact]
    public async Task A_fault_is_noted_and_undone_and_a_refusal_is_none()
    {
        var client = await JoinAsync();
        var before = await CountAsync(client, ObjectCategory.Gil);
        var gift = await TurnOf(client, player =>
        {
            Get<GiftBoxes>().Send(player, "", Reward.Gil(5));
            return player.GiftBox.LastId;
        });
        await RefusalOf(client.Service<IShop>().BuyStaminaByGemAsync(-1).Reply);
        Assert.Empty(Game.Incidents.Faults);

        trap.IsSet = true;
        await Assert.ThrowsAsync<RpcException>(async () => await client.Service<IGift>().OpenGiftAsync(gift, 1).Reply);

        Assert.Contains(nameof(Trap), Assert.Single(Game.Incidents.Faults));
        Assert.Equal(before, await CountAsync(client, ObjectCategory.Gil));
        ExpectedFaults = 1;
    }

    [Fact]
    public async Task A_call_that_nothing_answers_fails_and_is_told_once()
    {
        var (incidents, told) = (new Incidents(), new ConcurrentQueue<string>());
        await using var host = await RpcHost.StartAsync(
            [typeof(OneAnswer)], services => services.AddLogging(logging => logging.AddProvider(incidents.Listen(told.Enqueue))));
        using var channel = Grpc.Net.Client.GrpcChannel.ForAddress(host.Address, new() { HttpHandler = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = host.Trust } } });
        var user = RemoteClients.Create<IUser>(channel.CreateCallInvoker());

        Assert.Equal("answer", await user.GenerateOneTimeTokenAsync().Reply);
        await Assert.ThrowsAsync<RpcException>(async () => await user.GetUserDataAsync().Reply);
        await Assert.ThrowsAsync<RpcException>(async () => await user.GetUserDataAsync().Reply);

        Assert.StartsWith("IUser.GetUserDataAsync", Assert.Single(incidents.Unanswered));
        Assert.Equal(incidents.Unanswered, told);
    }

    [Fact]
    public async Task A_listener_who_leaves_as_there_is_something_to_say_is_no_fault()
    {
        var incidents = new Incidents();
        await using (var host = await RpcHost.StartAsync([typeof(LateList)], services => services.AddLogging(logging => logging.AddProvider(incidents.Listen(report: null)))))
        {
            using var channel = Grpc.Net.Client.GrpcChannel.ForAddress(host.Address, new() { HttpHandler = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = host.Trust } } });
            var lobby = RemoteClients.Create<ILobbySelectionHub>(channel.CreateCallInvoker());
            (await Pushes.OpenAsync(lobby.GetRoomsAsObservable2(1, QuestDifficulty.None, RoleType.Fighter, "", 5))).Dispose();
            await LateList.Told.Task;
        }

        Assert.Empty(incidents.Faults);
    }

    protected override void AddServices(IServiceCollection services) => services.AddSingleton<IFills<SolvaneUserDataResponse>>(trap);

    private sealed class Trap : IFills<SolvaneUserDataResponse>
    {
        public bool IsSet { get; set; }

        public void Fill(Player player, SolvaneUserDataResponse record) => ObjectDisposedException.ThrowIf(IsSet, this);
    }

    private sealed class OneAnswer : IAnswers<IUser>
    {
        public string GenerateOneTimeTokenAsync() => "answer";
    }

    /// <summary>Has its first record when its listener has left.</summary>
    private sealed class LateList : IAnswers<ILobbySelectionHub>
    {
        public static TaskCompletionSource Told { get; } = new();

        public async IAsyncEnumerable<LobbyRoomNotificationGroupListResponse> GetRoomsAsObservable2(
            int questId, QuestDifficulty difficulty, RoleType requestRole, string requestPassword, int requireMaxCount, [EnumeratorCancellation] CancellationToken end = default)
        {
            await Task.Delay(Timeout.Infinite, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            try
            {
                yield return new();
            }
            finally
            {
                Told.SetResult();
            }
        }
    }
}
