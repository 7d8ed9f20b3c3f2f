using Grpc.Core;
using MessagePack;
using Solvane.Service;
using Solvane.Service.Api;
using Solvane.Service2.Api;
using Solvane.Service2.Api2;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Battle;
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;
using Solvane.ServiceDefinitions.Hubs.Battle.Guild;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;
using Solvane.ServiceDefinitions.Hubs.Battle.Training;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;

namespace Solvane.Rpc;

/// <summary>Makes the clients of all remote interfaces known.</summary>
public static class RpcLayerInitializer
{
    private static readonly Lock gate = new();
    private static readonly List<RemoteService> services = [];

    /// <summary>Every remote interface with its calls, for the side that answers them.</summary>
    public static IReadOnlyList<RemoteService> Services
    {
        get
        {
            Register();
            return services;
        }
    }

    public static void Register()
    {
        lock (gate)
        {
            if (services.Count == 0)
            {
                RegisterAll();
            }
        }
    }

    private static void Register<TService, TClient>(Func<CallInvoker, IFormatterResolver, TClient> factory)
        where TService : class
        where TClient : ServiceClient<TService>, TService
    {
        RemoteClients.Register<TService>(factory);
        services.Add(new RemoteService(typeof(TService), typeof(TClient)));
    }

    private static void RegisterAll()
    {
        Register<IConcierge, IConciergeClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ICoupon, ICouponClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ICooking, Solvane.Service.Api.ICookingClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IHealth, IHealthClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IAccessory, IAccessoryClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IAudio, IAudioClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IAvatar, IAvatarClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IBattle, IBattleClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IBazaar, IBazaarClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IBook, IBookClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ICharacter, ICharacterClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IColosseum, IColosseumClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IDeck, IDeckClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IEffect, IEffectClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IEmotion, IEmotionClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IEnemy, IEnemyClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGacha, IGachaClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGather, IGatherClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGeneral, IGeneralClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGift, IGiftClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGuildUnion, IGuildUnionClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IHelp, IHelpClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IHome, IHomeClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IInvitation, IInvitationClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IItem, IItemClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IJob, IJobClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ILoading, ILoadingClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ILobby, ILobbyClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IExchange, IExchangeClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IRagnarok, IRagnarokClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ITotalLoginBonus, ITotalLoginBonusClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ILoginBonus, ILoginBonusClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IMenu, IMenuClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IMission, IMissionClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IMyTown, IMyTownClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IHomeLoginBonus, IHomeLoginBonusClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<INews, INewsClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IPanelMission, IPanelMissionClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IQuest, IQuestClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IQuiz, IQuizClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IShop, IShopClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ITrainingBattle, ITrainingBattleClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ITutorial, ITutorialClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ITutorialQuest, ITutorialQuestClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IUser, IUserClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IVRTheater, IVRTheaterClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IVoice, IVoiceClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IColosseumEnemyBattleFieldHub, IColosseumEnemyBattleFieldHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IColosseumPlayerBattleFieldHub, IColosseumPlayerBattleFieldHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IRagnarokBattleFieldHub, IRagnarokBattleFieldHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ITrainingBattleFieldHub, ITrainingBattleFieldHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IFriendSearchHubCommand, IFriendSearchHubCommandClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IFriendSearchHubClient, IFriendSearchHubClientClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IHubAuthentication, IHubAuthenticationClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<Solvane.ServiceDefinitions.Hubs.ICookingClient, ICookingClientClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IColosseumFriendBattleLobby, IColosseumFriendBattleLobbyClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IColosseumRankingBattleLobby, IColosseumRankingBattleLobbyClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IAuth, IAuthClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGuild, IGuildClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IChat, IChatClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGuildBattle, IGuildBattleClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IBattleDebugClientService, IBattleDebugClientServiceClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IGuildBattleFieldHub, IGuildBattleFieldHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IQuestBattleFieldHub, IQuestBattleFieldHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IChatHubClient, IChatHubClientClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<IColosseumRankingBattleMatching, IColosseumRankingBattleMatchingClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ILobbyHub, ILobbyHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<ILobbySelectionHub, ILobbySelectionHubClient>(static (invoker, resolver) => new(invoker, resolver));
        Register<INotificationClient, INotificationClientClient>(static (invoker, resolver) => new(invoker, resolver));
    }
}
