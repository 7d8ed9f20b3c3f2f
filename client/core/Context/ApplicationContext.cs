using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Config;
using Solvane.Share.Logics.Character;
using Solvane.Share.Responses.Auth;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.General;

namespace Solvane.Quorin.Core;

/// <summary>What all screens share while the game runs.</summary>
public sealed class ApplicationContext
{
    private static readonly Logger logger = new("ApplicationContext");

    private readonly OfPlayer<BazaarContextSearchParam> bazaarContextSearchParam = new(static () => new());
    private readonly OfPlayer<BazaarContextInfo?> bazaarContextInfo = new(static () => null);
    private readonly OfPlayer<ReactiveProperty<int>> bazaarSoldCount = new(static () => new());
    private readonly OfPlayer<BazaarRecommendItemResponse[]?> bazaarAccessoryDiscountItemResponse = new(static () => null);
    private readonly OfPlayer<BazaarRecommendItemResponse[]?> bazaarMaterialDiscountItemResponse = new(static () => null);
    private readonly OfPlayer<NaviCharaCamp> naviCharaCamp = new(static () => new());
    private readonly OfPlayer<ReactiveProperty<int>> newsUnreadCount = new(static () => new());
    private readonly OfPlayer<IObservable<Unit>?> homeLoginBonusObservable = new(static () => null);
    private readonly OfPlayer<bool> isShowComebackHelpPopup = new(static () => false);
    private readonly OfPlayer<string?> invitation = new(static () => null);
    private readonly OfPlayer<ReactiveCollection<HomeLoginBonus>> homeLoginBonusCollection = new(static () => []);
    private readonly OfPlayer<UserLogin> login = new(static () => new());

    private ApplicationContext()
    {
    }

    public static ApplicationContext Current { get; } = new();

    /// <summary>The player's credentials; none before they are loaded or registered.</summary>
    public UserAuthenticationInfo? AuthInfo { get; internal set; }

    /// <summary>The player's number; 0 without credentials.</summary>
    public uint Uid => AuthInfo?.Uid ?? 0;

    /// <summary>The player. Empty until the first data has come, then kept up to date.</summary>
    public UserModel User { get; } = new();

    /// <summary>Tells that a player's data have come. It may be another player than before, so what the game remembers of the last one no longer counts.</summary>
    public Subject<Unit> PlayerArrived { get; } = new();

    /// <summary>Owns what the game remembers of the player; another object for each arrival.</summary>
    internal object Player { get; private set; } = new();

    /// <summary>How far the player has come in the tutorials; none before the first data.</summary>
    public UserTutorialModel? Tutorial { get; set; }

    /// <summary>The player's place in the colosseum; none before the first data.</summary>
    public ColosseumContextInfo? ColosseumInfo { get; set; }

    public ColosseumRankingBattleLobby ColosseumRankingBattleLobbyRoom => field ??= new();

    public ColosseumFriendBattleLobby ColosseumFriendBattleLobbyRoom => field ??= new();

    /// <summary>What the player last looked for on the market.</summary>
    public ref BazaarContextSearchParam BazaarContextSearchParam => ref bazaarContextSearchParam.Value;

    /// <summary>What selling on the market costs; none before the player has been there.</summary>
    public ref BazaarContextInfo? BazaarContextInfo => ref bazaarContextInfo.Value;

    /// <summary>How many of the player's goods have been sold since they were last on the market.</summary>
    public ReactiveProperty<int> BazaarSoldCount => bazaarSoldCount.Value;

    /// <summary>Accessories that the market gives off for less; none before the player has looked for some.</summary>
    public ref BazaarRecommendItemResponse[]? BazaarAccessoryDiscountItemResponse => ref bazaarAccessoryDiscountItemResponse.Value;

    /// <summary>The same for materials.</summary>
    public ref BazaarRecommendItemResponse[]? BazaarMaterialDiscountItemResponse => ref bazaarMaterialDiscountItemResponse.Value;

    /// <summary>What the navigation character says.</summary>
    public ref NaviCharaCamp NaviCharaCamp => ref naviCharaCamp.Value;

    public ref ReactiveProperty<int> NewsUnreadCount => ref newsUnreadCount.Value;

    /// <summary>Bonuses with pages of their own that wait for the player.</summary>
    public ReactiveCollection<HomeLoginBonus> HomeLoginBonusCollection => homeLoginBonusCollection.Value;

    /// <summary>Where a login bonus wants the home screen to lead when it next opens; nowhere if none.</summary>
    public ref IObservable<Unit>? HomeLoginBonusObservable => ref homeLoginBonusObservable.Value;

    public UserLogin Login => login.Value;

    /// <summary>The addresses in force; none before the start-up has read them.</summary>
    public EntryPointConfig? EntryPointConfig { get; set; }

    /// <summary>None before the server has told it.</summary>
    public ServiceStatusResponse? ServiceStatus { get; internal set; }

    /// <summary>The base address of the game's web pages.</summary>
    public string ApiEndPoint { get; internal set; } = "";

    /// <summary>What the server wants this client to do; nothing special before it was asked.</summary>
    public ServerSendConfigResponse ServerSendConfig { get; internal set; } = new();

    /// <summary>Set with the master data.</summary>
    public CharacterGrowLogics CharacterGrowLogics { get; set; } = null!;

    /// <summary>Set when a player who came back shall see the help for it on the home screen.</summary>
    public ref bool IsShowComebackHelpPopup => ref isShowComebackHelpPopup.Value;

    /// <summary>The invitation that the friend menu has asked for; none before.</summary>
    public ref string? InvitationGUID => ref invitation.Value;

    public bool IsPowerSavingMode => SystemSettings.IsPowerSaving;

    public FeatureFlag FeatureFlag => FeatureFlag.Current;

    /// <summary>The credentials, registering a new player when there are none. Ends without a value if the servers know the device already.</summary>
    public IObservable<UserAuthenticationInfo> GetAuthInfoOrRegisterNewAsync()
    {
        // Another copy of the game may have registered the device since this one started.
        AuthInfo ??= UserAuthenticationInfo.Load();
        if (AuthInfo is not null)
        {
            return Observable.Return(AuthInfo);
        }

        return UserAuthenticationInfo.RegisterNew()
            .Do(info =>
            {
                logger.Debug($"RegisterNewAuthInfo succeed, Uid = {info.Uid}");
                AuthInfo = info;
            })
            .Catch((AlreadyRegisteredException known) =>
            {
                logger.Debug($"AlreadyRegistered Uid:{known.Uid}");
                return Observable.Empty<UserAuthenticationInfo>();
            });
    }

    /// <summary>All that was remembered of the last player is gone.</summary>
    internal void WelcomePlayer()
    {
        Player = new();
        PlayerArrived.OnNext(Unit.Default);
    }

    /// <summary>Uses other credentials from now on. Storing them is the caller's business.</summary>
    public void SetAuthInfo(UserAuthenticationInfo authInfo) => AuthInfo = authInfo;

    /// <summary>Forgets who the player is, on the device too.</summary>
    public void ClearAuthInfo()
    {
        UserAuthenticationInfo.Clear();
        AuthInfo = null;
    }
}
