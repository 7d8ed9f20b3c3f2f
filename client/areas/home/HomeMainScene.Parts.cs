using Solvane.Quorin.Areas.Home.Presenters;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.Home;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.Home.Scenes;

/// <remarks>The parts around the figures.</remarks>
public sealed partial class HomeMainScene
{
    [Stored]
    public HomeNewsPresenter News { get; set; } = null!;

    [Stored]
    public HomeGiftPresenter Gift { get; set; } = null!;

    [Stored]
    public HomeMissionPresenter Mission { get; set; } = null!;

    [Stored]
    public HomeBazaarPresenter Bazzar { get; set; } = null!;

    [Stored]
    public HomeEventCalendarPresenter EventCalendar { get; set; } = null!;

    [Stored]
    public HomeQuestPresenter Quest { get; set; } = null!;

    [Stored]
    public HomeColosseumPresenter Colosseum { get; set; } = null!;

    [Stored]
    public HomeGachaPresenter Gacha { get; set; } = null!;

    [Stored]
    public HomeJoiningPresenter Joining { get; set; } = null!;

    [Stored]
    public HomeEventPresenter Event { get; set; } = null!;

    [Stored]
    public HomeMoviePresenter Movie { get; set; } = null!;

    [Stored]
    public HomePanelMissionPresenter PanelMission { get; set; } = null!;

    [Stored]
    public HomeEventBannersPresenter HomeEventBanners { get; set; } = null!;

    [Stored]
    public HomeGuildPromptPresenter GuildPrompt { get; set; } = null!;

    [Stored]
    public HomeConciergePresenter Concierge { get; set; } = null!;

    [Stored]
    public HomeSimpleBannersPresenter HomeSimpleBanners { get; set; } = null!;

    [Stored]
    public HomeEventClosedBannersPresenter HomeEventClosedBanners { get; set; } = null!;

    [Stored]
    public HomeBackgroundPresenter Background { get; set; } = null!;

    /// <summary>Sees the street, unless the server wants another picture.</summary>
    [Stored]
    public Camera Scenery { get; set; } = null!;

    [Stored]
    public ImageElement QuizImageButton { get; set; } = null!;

    [Stored]
    public ImageElement TrainingBattleImageButton { get; set; } = null!;

    [Stored]
    public HomeShopPresenter BeginnerShopButton { get; set; } = null!;

    [Stored]
    public HomeShopPresenter ComebackShopButton { get; set; } = null!;

    [Stored]
    public HomeShopPresenter PaymentPackShopButton { get; set; } = null!;

    /// <summary>Holds the way to the packs with its badge.</summary>
    [Stored]
    public PanelBase PaymentPackButtonBase { get; set; } = null!;

    [Stored]
    public PaymentPackBadgePresenter BadgePresenter { get; set; } = null!;

    private OpenShops openShops;

    private HomeShopPresenter[] UniqueShopButtons => [BeginnerShopButton, ComebackShopButton, PaymentPackShopButton];

    private void InitializeParts()
    {
        News.Initialize(model.News, SceneShared);
        Gift.Initialize(model.Gift, SceneShared);
        Mission.Initialize(model.Mission, SceneShared);
        Bazzar.Initialize(model.Bazaar, SceneShared);
        EventCalendar.Initialize(model.EventCalendar, SceneShared);
        EventCalendar.ParentElement.Show(!EventQuestSelection.CheckIsNotReleasedMultiPlay());
        Quest.Initialize(model.Quest, SceneShared);
        Colosseum.Initialize(model.Colosseum, SceneShared);
        Gacha.Initialize(model.Gacha, SceneShared);
        Joining.Initialize(model.Joining, SceneShared);
        Event.Initialize(model.Event, SceneShared);
        Movie.Initialize((model.News, model.Movie), SceneShared);
        PanelMission.Initialize(model.PanelMission, SceneShared);
        HomeEventBanners.Initialize(model.EventBanner.Banners, SceneShared);
        GuildPrompt.Initialize(model.GuildPrompt, SceneShared);
        Concierge.Initialize(model.Concierge, SceneShared);
        HomeSimpleBanners.Initialize(model.HomeSimpleBanner.Banners, SceneShared);
        HomeEventClosedBanners.Initialize(model.EventClosedBanner.Banners, SceneShared);
        Array.ForEach(UniqueShopButtons, button => button.Initialize(Unit.Default, SceneShared));
        Background.Initialize(model.BackGround, SceneShared);
        model.BackGround.IsChange.Subscribe(isChange =>
        {
            Scenery.enabled = !isChange;
            Background.BackgroundSetter.Mode = isChange ? BackgroundManager.Mode.Texture : BackgroundManager.Mode.None;
        }).AddTo(LifetimeDisposables);
        var knowsAccessories = ApplicationContext.Current.Tutorial is { IsAccessoryTutorialEnd: true };
        ShowWhileOpen(QuizImageButton, model.Quiz.IsQuizComplete.Select(isComplete => isComplete || !knowsAccessories), model.Quiz.NavigateAsync);
        ShowWhileOpen(TrainingBattleImageButton, model.PanelMission.IsTrainingBattleComplete, model.TrainingBattle.NavigateAsync);
        ShowPictures();
    }

    /// <summary>Pictures that came with the last refresh.</summary>
    private void ShowPictures()
    {
        QuizImageButton.Sprite = model.Quiz.BannerImageSprite ?? QuizImageButton.Sprite;
        PanelMission.PanelMissionButton.Sprite = model.PanelMission.BannerImageSprite ?? PanelMission.PanelMissionButton.Sprite;
    }

    /// <param name="noCache">Asks the server anew.</param>
    private IObservable<Unit> UpdateUniqueShopsAsync(bool noCache) => HomeMain.Guard(
        _ => Observable.WhenAll(
        [
            .. UniqueShopButtons.Select(static button => button.UpdatePictureAsync()),
            PaymentShop.GetUniqueShopStatus(noCache).Select(OpenShops.Of).Do(shops => openShops = shops).ToUnit(),
        ]),
        NavigationOptions.None);

    private void ShowUniqueShopButtons()
    {
        BeginnerShopButton.Show(openShops.HasBeginnerShop);
        ComebackShopButton.Show(openShops.HasComebackShop);
        PaymentPackButtonBase.Show(openShops.HasPacks);
        BadgePresenter.UpdateUnreadCount(openShops.UnreadCount);
    }

    private void ShowWhileOpen(ImageElement picture, IObservable<bool> isComplete, Func<IObservable<Unit>> navigate)
    {
        isComplete.Not().SubscribeToShow(picture).AddTo(LifetimeDisposables);
        picture.GetComponent<Button>()!.SubscribeClick(SceneShared.CanUserInput, navigate).AddTo(LifetimeDisposables);
    }
}
