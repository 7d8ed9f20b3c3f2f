using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Features.Home;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>
/// The parts of the home screen. They are refreshed together; one that can't be keeps what it showed last, and the player gets
/// the rest.
/// </summary>
public sealed class HomeMain : DisposableLogicBase
{
    /// <summary>What a part has for its refresh.</summary>
    private const float LongestRefresh = 10;

    private static readonly Logger logger = new(nameof(HomeMain));

    /// <summary>Screens on the way in that nobody needs any more.</summary>
    private static readonly string[] FormerScenes =
    [
        SceneNames.Initial, SceneNames.TitleWithMenu, SceneNames.TitleWithLoading, SceneNames.TitleWithUsePolicy, SceneNames.AssetBundleLoading,
        SceneNames.InformationPopup, SceneNames.UsePolicyPopup, SceneNames.LoginBonus, SceneNames.HomeLoginBonus, SceneNames.TotalLoginBonus,
    ];

    private Func<IObservable<Unit>>? resourceCleaner;

    public HomeMain()
    {
        Deck.AddTo(LifetimeDisposables);
        HomeSimpleBanner.AddTo(LifetimeDisposables);
    }

    public HomeDeck Deck { get; } = new();

    public HomeNews News { get; } = new();

    public HomeGift Gift { get; } = new();

    public HomeMission Mission { get; } = new();

    public HomeBazaar Bazaar { get; } = new();

    public HomeEventCalendar EventCalendar { get; } = new();

    public HomeQuest Quest { get; } = new();

    public HomeJoining Joining { get; } = new();

    public HomeEvent Event { get; } = new();

    public HomeColosseum Colosseum { get; } = new();

    public HomeConcierge Concierge { get; } = new();

    public HomeGacha Gacha { get; } = new();

    public HomeMovie Movie { get; } = new();

    public HomePanelMisison PanelMission { get; } = new();

    public HomeQuiz Quiz { get; } = new();

    public HomeEventBanner EventBanner { get; } = new();

    public HomeTrainingBattle TrainingBattle { get; } = new();

    public HomeGuildPrompt GuildPrompt { get; } = new();

    public HomeEventClosedBanner EventClosedBanner { get; } = new();

    public HomeBackground BackGround { get; } = new();

    public HomeSimpleBanner HomeSimpleBanner { get; } = new(SceneNames.HomeMain);

    public IObservable<Unit> ResetAsync(HomeMainSceneArgs args, NavigationOptions options)
    {
        ArgumentNullException.ThrowIfNull(args);
        resourceCleaner = args.ResourceCleaner;
        return Refresh(
            Movie.ResetAsync, Event.ResetAsync, options => Deck.ResetAsync(args, options), News.ResetAsync, Mission.ResetAsync, Bazaar.ResetAsync,
            Quest.ResetAsync, Joining.ResetAsync, Colosseum.ResetAsync, Concierge.ResetAsync, Gacha.ResetAsync, Quiz.ResetAsync,
            PanelMission.ResetAsync, EventBanner.ResetAsync, GuildPrompt.ResetAsync, EventClosedBanner.ResetAsync, HomeSimpleBanner.ResetAsync,
            BackGround.ResetAsync)
            .SelectMany(_ => Refresh(Gift.ResetAsync))
            .SelectMany(static _ => NavigationService.Current.UnloadAsync(FormerScenes));

        IObservable<Unit> Refresh(params Func<NavigationOptions, IObservable<Unit>>[] parts) => Observable.WhenAll(parts.Select(part => Guard(part, options)));
    }

    /// <summary>Opens the footer's buttons once the player is through the tutorial.</summary>
    public IObservable<Unit> CheckFooterUnlock()
    {
        var footer = Footer.Instance;
        FooterButton[] buttons = [footer.GuildButton, footer.TownButton, footer.ChatButton, footer.MenuButton];
        return ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true }
            ? Observable.WhenAll(buttons.Select(static button => button.UnlockAsync()))
            : Observable.ReturnUnit();
    }

    public IObservable<Unit> CleanResourcesAsync() => resourceCleaner?.Invoke() ?? Observable.ReturnUnit();

    internal static IObservable<Unit> Guard(Func<NavigationOptions, IObservable<Unit>> part, NavigationOptions options) =>
        Observable.WhenThereIsTime().SelectMany(_ => part(options)).Timeout(LongestRefresh, ignoreTimeScale: true).Catch((Exception error) =>
        {
            logger.Warning($"{part.Target?.GetType().Name} keeps what it showed: {error.Message}");
            return Observable.ReturnUnit();
        });
}
