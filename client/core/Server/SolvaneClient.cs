using Solvane.Rpc;
using Solvane.Service;
using Solvane.Service.Api;
using Solvane.Service2.Api;
using Solvane.Service2.Api2;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;

namespace Solvane.Quorin.Core;

/// <summary>
/// The way to every remote service. Each property makes a new client, whose headers are signed at that moment:
/// ask for one, call it, and forget it.
/// </summary>
/// <param name="handleErrorMessageResponse">
/// Messages by which the server refuses a call are shown, and the call ends without a value. Otherwise it fails; see
/// <see cref="SolvaneClientExtensions.HandleErrorResponse"/>.
/// </param>
/// <param name="isQuiet">The game does nothing about a failure: the call fails, and its caller goes on without the answer.</param>
public sealed class SolvaneClient(bool handleErrorMessageResponse = true, bool isQuiet = false)
{
    public IAccessory Accessory => GetClient<IAccessory>();

    public IAudio Audio => GetClient<IAudio>();

    public IAvatar Avatar => GetClient<IAvatar>();

    public IBattle Battle => GetClient<IBattle>();

    public IBazaar Bazaar => GetClient<IBazaar>();

    public IBook Book => GetClient<IBook>();

    public ICharacter Character => GetClient<ICharacter>();

    public IColosseum Colosseum => GetClient<IColosseum>();

    public IConcierge Concierge => GetClient<IConcierge>();

    public IDeck Deck => GetClient<IDeck>();

    public IEffect Effect => GetClient<IEffect>();

    public IEmotion Emotion => GetClient<IEmotion>();

    public IEnemy Enemy => GetClient<IEnemy>();

    public IGacha Gacha => GetClient<IGacha>();

    public IGather Gather => GetClient<IGather>();

    public IGeneral General => GetClient<IGeneral>();

    public IGift Gift => GetClient<IGift>();

    public IGuildUnion GuildUnion => GetClient<IGuildUnion>();

    public IHelp Help => GetClient<IHelp>();

    public IHome Home => GetClient<IHome>();

    public IHomeLoginBonus HomeLoginBonus => GetClient<IHomeLoginBonus>();

    public IItem Item => GetClient<IItem>();

    public IJob Job => GetClient<IJob>();

    public ILoading Loading => GetClient<ILoading>();

    public ILoginBonus LoginBonus => GetClient<ILoginBonus>();

    public ITotalLoginBonus TotalLoginBonus => GetClient<ITotalLoginBonus>();

    public IMenu Menu => GetClient<IMenu>();

    public IMission Mission => GetClient<IMission>();

    public IMyTown MyTown => GetClient<IMyTown>();

    public INews News => GetClient<INews>();

    public IQuest Quest => GetClient<IQuest>();

    public IQuiz Quiz => GetClient<IQuiz>();

    public IRagnarok Ragnarok => GetClient<IRagnarok>();

    public IShop Shop => GetClient<IShop>();

    public ITutorial Tutorial => GetClient<ITutorial>();

    public ITutorialQuest TutorialQuest => GetClient<ITutorialQuest>();

    public ITrainingBattle TrainingBattle => GetClient<ITrainingBattle>();

    public IUser User => GetClient<IUser>();

    public IVoice Voice => GetClient<IVoice>();

    public IAuth Auth => GetClient<IAuth>();

    public IGuild Guild => GetClient<IGuild>();

    public IChat Chat => GetClient<IChat>();

    public IGuildBattle GuildBattle => GetClient<IGuildBattle>();

    public IInvitation Invitation => GetClient<IInvitation>();

    public ICoupon Coupon => GetClient<ICoupon>();

    public IPanelMission PanelMission => GetClient<IPanelMission>();

    public IVRTheater VRTheater => GetClient<IVRTheater>();

    public IExchange Exchange => GetClient<IExchange>();

    public ICooking Cooking => GetClient<ICooking>();

    public ILobby Lobby => GetClientFromLobbyChannel<ILobby>();

    public ILobbyHub LobbyHub => GetClientFromLobbyChannel<ILobbyHub>();

    public ILobbySelectionHub LobbySelectionHub => GetClientFromLobbyChannel<ILobbySelectionHub>();

    private T GetClient<T>()
        where T : class, IRemoteService<T> => Service2Channel.GetClient<T>(handleErrorMessageResponse, isQuiet);

    private T GetClientFromLobbyChannel<T>()
        where T : class, IRemoteService<T> => LobbyChannel.GetClient<T>(handleErrorMessageResponse);
}
