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
    private static bool isRegistered;

    public static void Register()
    {
        if (isRegistered)
        {
            return;
        }

        isRegistered = true;
        RemoteClients.Register<IConcierge>(static (invoker, resolver) => new IConciergeClient(invoker, resolver));
        RemoteClients.Register<ICoupon>(static (invoker, resolver) => new ICouponClient(invoker, resolver));
        RemoteClients.Register<ICooking>(static (invoker, resolver) => new Solvane.Service.Api.ICookingClient(invoker, resolver));
        RemoteClients.Register<IHealth>(static (invoker, resolver) => new IHealthClient(invoker, resolver));
        RemoteClients.Register<IAccessory>(static (invoker, resolver) => new IAccessoryClient(invoker, resolver));
        RemoteClients.Register<IAudio>(static (invoker, resolver) => new IAudioClient(invoker, resolver));
        RemoteClients.Register<IAvatar>(static (invoker, resolver) => new IAvatarClient(invoker, resolver));
        RemoteClients.Register<IBattle>(static (invoker, resolver) => new IBattleClient(invoker, resolver));
        RemoteClients.Register<IBazaar>(static (invoker, resolver) => new IBazaarClient(invoker, resolver));
        RemoteClients.Register<IBook>(static (invoker, resolver) => new IBookClient(invoker, resolver));
        RemoteClients.Register<ICharacter>(static (invoker, resolver) => new ICharacterClient(invoker, resolver));
        RemoteClients.Register<IColosseum>(static (invoker, resolver) => new IColosseumClient(invoker, resolver));
        RemoteClients.Register<IDeck>(static (invoker, resolver) => new IDeckClient(invoker, resolver));
        RemoteClients.Register<IEffect>(static (invoker, resolver) => new IEffectClient(invoker, resolver));
        RemoteClients.Register<IEmotion>(static (invoker, resolver) => new IEmotionClient(invoker, resolver));
        RemoteClients.Register<IEnemy>(static (invoker, resolver) => new IEnemyClient(invoker, resolver));
        RemoteClients.Register<IGacha>(static (invoker, resolver) => new IGachaClient(invoker, resolver));
        RemoteClients.Register<IGather>(static (invoker, resolver) => new IGatherClient(invoker, resolver));
        RemoteClients.Register<IGeneral>(static (invoker, resolver) => new IGeneralClient(invoker, resolver));
        RemoteClients.Register<IGift>(static (invoker, resolver) => new IGiftClient(invoker, resolver));
        RemoteClients.Register<IGuildUnion>(static (invoker, resolver) => new IGuildUnionClient(invoker, resolver));
        RemoteClients.Register<IHelp>(static (invoker, resolver) => new IHelpClient(invoker, resolver));
        RemoteClients.Register<IHome>(static (invoker, resolver) => new IHomeClient(invoker, resolver));
        RemoteClients.Register<IInvitation>(static (invoker, resolver) => new IInvitationClient(invoker, resolver));
        RemoteClients.Register<IItem>(static (invoker, resolver) => new IItemClient(invoker, resolver));
        RemoteClients.Register<IJob>(static (invoker, resolver) => new IJobClient(invoker, resolver));
        RemoteClients.Register<ILoading>(static (invoker, resolver) => new ILoadingClient(invoker, resolver));
        RemoteClients.Register<ILobby>(static (invoker, resolver) => new ILobbyClient(invoker, resolver));
        RemoteClients.Register<IExchange>(static (invoker, resolver) => new IExchangeClient(invoker, resolver));
        RemoteClients.Register<IRagnarok>(static (invoker, resolver) => new IRagnarokClient(invoker, resolver));
        RemoteClients.Register<ITotalLoginBonus>(static (invoker, resolver) => new ITotalLoginBonusClient(invoker, resolver));
        RemoteClients.Register<ILoginBonus>(static (invoker, resolver) => new ILoginBonusClient(invoker, resolver));
        RemoteClients.Register<IMenu>(static (invoker, resolver) => new IMenuClient(invoker, resolver));
        RemoteClients.Register<IMission>(static (invoker, resolver) => new IMissionClient(invoker, resolver));
        RemoteClients.Register<IMyTown>(static (invoker, resolver) => new IMyTownClient(invoker, resolver));
        RemoteClients.Register<IHomeLoginBonus>(static (invoker, resolver) => new IHomeLoginBonusClient(invoker, resolver));
        RemoteClients.Register<INews>(static (invoker, resolver) => new INewsClient(invoker, resolver));
        RemoteClients.Register<IPanelMission>(static (invoker, resolver) => new IPanelMissionClient(invoker, resolver));
        RemoteClients.Register<IQuest>(static (invoker, resolver) => new IQuestClient(invoker, resolver));
        RemoteClients.Register<IQuiz>(static (invoker, resolver) => new IQuizClient(invoker, resolver));
        RemoteClients.Register<IShop>(static (invoker, resolver) => new IShopClient(invoker, resolver));
        RemoteClients.Register<ITrainingBattle>(static (invoker, resolver) => new ITrainingBattleClient(invoker, resolver));
        RemoteClients.Register<ITutorial>(static (invoker, resolver) => new ITutorialClient(invoker, resolver));
        RemoteClients.Register<ITutorialQuest>(static (invoker, resolver) => new ITutorialQuestClient(invoker, resolver));
        RemoteClients.Register<IUser>(static (invoker, resolver) => new IUserClient(invoker, resolver));
        RemoteClients.Register<IVRTheater>(static (invoker, resolver) => new IVRTheaterClient(invoker, resolver));
        RemoteClients.Register<IVoice>(static (invoker, resolver) => new IVoiceClient(invoker, resolver));
        RemoteClients.Register<IColosseumPlayerBattleFieldHub>(static (invoker, resolver) => new IColosseumPlayerBattleFieldHubClient(invoker, resolver));
        RemoteClients.Register<IRagnarokBattleFieldHub>(static (invoker, resolver) => new IRagnarokBattleFieldHubClient(invoker, resolver));
        RemoteClients.Register<ITrainingBattleFieldHub>(static (invoker, resolver) => new ITrainingBattleFieldHubClient(invoker, resolver));
        RemoteClients.Register<IFriendSearchHubCommand>(static (invoker, resolver) => new IFriendSearchHubCommandClient(invoker, resolver));
        RemoteClients.Register<IFriendSearchHubClient>(static (invoker, resolver) => new IFriendSearchHubClientClient(invoker, resolver));
        RemoteClients.Register<IHubAuthentication>(static (invoker, resolver) => new IHubAuthenticationClient(invoker, resolver));
        RemoteClients.Register<Solvane.ServiceDefinitions.Hubs.ICookingClient>(static (invoker, resolver) => new ICookingClientClient(invoker, resolver));
        RemoteClients.Register<IColosseumFriendBattleLobby>(static (invoker, resolver) => new IColosseumFriendBattleLobbyClient(invoker, resolver));
        RemoteClients.Register<IColosseumRankingBattleLobby>(static (invoker, resolver) => new IColosseumRankingBattleLobbyClient(invoker, resolver));
        RemoteClients.Register<IAuth>(static (invoker, resolver) => new IAuthClient(invoker, resolver));
        RemoteClients.Register<IGuild>(static (invoker, resolver) => new IGuildClient(invoker, resolver));
        RemoteClients.Register<IChat>(static (invoker, resolver) => new IChatClient(invoker, resolver));
        RemoteClients.Register<IGuildBattle>(static (invoker, resolver) => new IGuildBattleClient(invoker, resolver));
        RemoteClients.Register<IBattleDebugClientService>(static (invoker, resolver) => new IBattleDebugClientServiceClient(invoker, resolver));
        RemoteClients.Register<IGuildBattleFieldHub>(static (invoker, resolver) => new IGuildBattleFieldHubClient(invoker, resolver));
        RemoteClients.Register<IQuestBattleFieldHub>(static (invoker, resolver) => new IQuestBattleFieldHubClient(invoker, resolver));
        RemoteClients.Register<IChatHubClient>(static (invoker, resolver) => new IChatHubClientClient(invoker, resolver));
        RemoteClients.Register<IColosseumRankingBattleMatching>(static (invoker, resolver) => new IColosseumRankingBattleMatchingClient(invoker, resolver));
        RemoteClients.Register<ILobbyHub>(static (invoker, resolver) => new ILobbyHubClient(invoker, resolver));
        RemoteClients.Register<ILobbySelectionHub>(static (invoker, resolver) => new ILobbySelectionHubClient(invoker, resolver));
        RemoteClients.Register<INotificationClient>(static (invoker, resolver) => new INotificationClientClient(invoker, resolver));
    }
}
