/*
 * Starts a real RPC host with three small answering classes and opens a TLS channel to it, for
 * tests that need the whole path from client to server. xUnit awaits InitializeAsync before the
 * tests and DisposeAsync after them, and Host and Channel are null until the first has finished.
 * Room is the one object shared by both sides: texts written to its channel come out of the chat
 * stream, and its Left task reports that the stream has ended.
 */
using System.Runtime.CompilerServices;
using System.Threading.Channels;
using Grpc.Core;
using Grpc.Net.Client;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Rpc;
using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.User;

namespace Contracts.Tests.Rpc;

/// <summary>A real server on the loopback interface that answers a few calls.</summary>
public sealed class GameServer : IAsyncLifetime
{
    public RpcHost Host { get; private set; } = null!;

    public Room Room { get; } = new();

    public GrpcChannel Channel { get; private set; } = null!;

    public CallInvoker Invoker => Channel.CreateCallInvoker();

    public async Task InitializeAsync()
    {
        RpcLayerInitializer.Register();
        // The Room instance of this fixture is registered itself, so the hub receives the same
        // object that tests reach through the property.
        Host = await RpcHost.StartAsync([typeof(Home), typeof(User), typeof(ChatHub)], services => services.AddSingleton(Room));
        // The host must be running first, because the address and the chain policy that validates
        // its certificate both come from it.
        Channel = GrpcChannel.ForAddress(Host.Address, new()
        {
            HttpHandler = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = Host.Trust } },
        });
    }

    public async Task DisposeAsync()
    {
        // The client side closes first, so no open connection is left when the host stops.
        Channel.Dispose();
        await Host.DisposeAsync();
    }

    public T Client<T>()
        where T : class => RemoteClients.Create<T>(Invoker);

    private sealed class Home : IAnswers<IHome>
    {
        /// <summary>
        /// Answers may be plain values, as here, or a task, nothing, or an async stream, as further
        /// down.
        /// </summary>
        public EventBannerResponse[] GetEventBannerResponsesAsync() => [new() { EventId = 7 }];

        public async Task<BannerResponse[]> GetBannerResponsesBySceneNameAsync(string sceneName, CancellationToken cancellation)
        {
            // This scene never gets a reply: the delay ends only by cancellation, which throws.
            // Others answer with the length of their name, so "Home" gives 4.
            if (sceneName == "Slow")
            {
                await Task.Delay(Timeout.InfiniteTimeSpan, cancellation);
            }

            return [new() { BannerId = sceneName.Length }];
        }
    }

    private sealed class User : IAnswers<IUser>
    {
        /// <summary>
        /// Six of the nineteen arguments are echoed, among them the first and the last, so a
        /// shifted or swapped argument shows in the name.
        /// </summary>
        public UserResponse UpdateAvatarInfoAsync(
            CharacterSex currentSex,
            int faceIdMale, int eyeColorMale, int hairIdMale, int hairColorMale, int headdressIdMale, long headdressUniqueIdMale,
            int faceAccessoryIdMale, long faceAccessoryUniqueIdMale, int voiceIdMale,
            int faceIdFemale, int eyeColorFemale, int hairIdFemale, int hairColorFemale, int headdressIdFemale, long headdressUniqueIdFemale,
            int faceAccessoryIdFemale, long faceAccessoryUniqueIdFemale, int voiceIdFemale) =>
            new() { Name = string.Join(',', currentSex, faceIdMale, headdressUniqueIdMale, voiceIdMale, faceIdFemale, voiceIdFemale) };

        public void UpdatePowerSavingModeAsync(PowerSavingMode powerSavingMode)
        {
        }

        /// <summary>Fails with the status that the name spells.</summary>
        public UserResponse UpdateNameAsync(string name) => throw (Enum.Parse<SolvaneStatusCode>(name) switch
        {
            SolvaneStatusCode.BattleError => new BattleStatusException(BattleStatus.BattleFieldDeleted, "gone", null),
            SolvaneStatusCode.ForceReturnToTitle => ErrorTrailer.Refuse(SolvaneStatusCode.ForceReturnToTitle, new Solvane.Share.Responses.ReturnToTitleErrorResponse { Message = name }),
            var code => ErrorTrailer.Refuse(code, new Solvane.Share.Responses.ErrorMessageResponse { Title = name, Message = new string('。', 40) }),
        });
    }

    private sealed class ChatHub(Room room) : IAnswers<IChatHubClient>
    {
        public async IAsyncEnumerable<ChatMessageResponse> OnMessageReceived2Async(
            ChatRoomId id, [EnumeratorCancellation] CancellationToken cancellation)
        {
            try
            {
                // Each text goes to one reader, so two listeners would share the messages between
                // them rather than both see them all.
                await foreach (var text in room.Messages.Reader.ReadAllAsync(cancellation))
                {
                    yield return new() { ChatRoomIdX = id.X, MessageBody = new TextMessageBodyResponse { Text = text } };
                }
            }
            finally
            {
                // The finally block runs on cancellation as well as on a normal end. TrySetResult
                // is used because SetResult would throw when a second listener leaves.
                room.Left.TrySetResult();
            }
        }
    }
}

public sealed class Room
{
    /// <summary>
    /// The channel is unbounded, so texts written before anyone listens wait in it.
    /// </summary>
    public Channel<string> Messages { get; } = Channel.CreateUnbounded<string>();

    /// <summary>Completes when the listener is gone.</summary>
    public TaskCompletionSource Left { get; } = new();
}
