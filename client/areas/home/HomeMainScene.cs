using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Home;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Quorin.Features.UI.Notification;

namespace Solvane.Quorin.Areas.Home.Scenes;

public sealed class HomeMainSceneArgs : SolvaneSceneArgsBase
{
    public HomeMainSceneArgs()
        : this(null)
    {
    }

    /// <inheritdoc cref="HomeSceneArgs(Func{IObservable{Unit}})"/>
    public HomeMainSceneArgs(Func<IObservable<Unit>>? resourceCleaner)
        : base(SceneNames.HomeMain, resourceCleaner)
    {
        LoadingDisplay = LoadingDisplay.GetEmpty();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition;
        EnterImmediate = true;
    }
}

/// <summary>The home screen: the party in the evening street, and the ways to everything that the player can do.</summary>
public sealed partial class HomeMainScene : CampSceneBase
{
    /// <summary>The help article for players who were away.</summary>
    private const int ComebackArticle = 9995;

    private readonly HomeMain model = new();
    private TutorialHome lessons = null!;
    private Subject<Unit> continueRebuildSpectacles = new();
    private bool spectacleInitialized;

    /// <summary>What the figures stand below.</summary>
    [Stored]
    public SceneObject Root { get; set; } = null!;

    [Stored]
    public SwipeInput SwipeInput { get; set; } = null!;

    [Stored]
    public HomeSpectacles Spectacles { get; set; } = null!;

    [Stored]
    public PagerItemListPresenter FaceIcons { get; set; } = null!;

    [Stored]
    public TutorialNavigator GachaTutorialPrefab { get; set; } = null!;

    [Stored]
    public TutorialNavigator MissionTutorialPrefab { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Home;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    protected override object DefaultArg => new HomeMainSceneArgs();

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        model.Deck.SelectedIndex.Value = 0;
        model.Deck.FaceIcons.OfType<FaceIcon>().Select(static icon => icon.OnSelectAsObservable()).Merge()
            .Subscribe(Spectacles.ChangeCharacter)
            .AddTo(ActiveTimeDisposables);
        GeneralNotification.Instance.PushQuestLocalNotifications(fourcePush: false);
        spectacleInitialized = false;
        continueRebuildSpectacles = new();

        // The frame that first shows the screen has enough to do. Nobody sees it without the chosen one.
        return Observable.Using(static () => LoadingDisplay.IsAnySeen ? Disposable.Empty : Rendering.KeepPicture(), _ => Observable.NextFrame()
                .SelectMany(_ => Spectacles.RebuildSpectaclesAsync(
                    model.Deck.CharacterIds.Value, Root, model.Deck.SelectedIndex, SwipeInput.DistanceFromBegin, continueRebuildSpectacles)))
            .Do(_ => spectacleInitialized = true)
            .SelectMany(_ => base.Enter(options))
            .SelectMany(static _ => (ApplicationContext.Current.HomeLoginBonusObservable ?? GuildPromptModel.AutoOpenInHome()).LastOrDefaultAsync());
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        LoadingDisplay.GetSceneChange().Hide().Subscribe();
        ((HomeMainSceneArgs)RawArg!).LoadingDisplay = null;
        var begin = continueRebuildSpectacles;
        lessons.NavigateTutorial()
            .SelectMany(static _ => GreetReturningPlayer())
            .SelectMany(static _ => NewsModel.AutoOpen())
            .SelectMany(_ => model.CheckFooterUnlock())
            .SelectMany(_ => model.CleanResourcesAsync())
            .Catch((Exception error) =>
            {
                Log.Exception(error, this);
                return Observable.ReturnUnit();
            })
            .Subscribe(static _ => { }, () =>
            {
                begin.OnNext(Unit.Default);
                begin.OnCompleted();
            })
            .AddTo(LifetimeDisposables);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        Spectacles.Clear();
        ApplicationContext.Current.HomeLoginBonusObservable = null;
        return base.Leave(options);
    }

    /// <summary>There is nothing before the home screen, so going back means leaving the game.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current
        .ShowOkCancelPopUpAsync(Term.Shared.ApplicationQuitConfirmTitle.GetTerm(), Term.Shared.ApplicationQuitConfirmBody.GetTerm())
        .Do(static isAgreed =>
        {
            if (isAgreed)
            {
                Application.Quit();
            }
        })
        .ToUnit();

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        model.AddTo(LifetimeDisposables);
        lessons = new(Transform, GachaTutorialPrefab, MissionTutorialPrefab, Gacha.GetComponent<UIElement>()!, Mission.GetComponent<UIElement>()!);
        FaceIcons.Initialize(model.Deck.FaceIcons, SceneShared);
        InitializeParts();
        WhenReady(SwipeInput.OnTapAsObservable(), () =>
        {
            Spectacles.StayCurrent();
            Spectacles.Appeal();
        });
        SwipeInput.OnLongTapAsObservable().Where(_ => spectacleInitialized).SubscribeWithCondition(CanUserInput, _ => Spectacles.NavigateDetailAsync()).AddTo(LifetimeDisposables);
        WhenReady(SwipeInput.OnLeftSwipeAsObservable(), Spectacles.ChangePrevious);
        WhenReady(SwipeInput.OnRightSwipAsObservable(), Spectacles.ChangeNext);
        WhenReady(SwipeInput.OnReleaseAsObservable(), Spectacles.StayCurrent);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.WhenAll(
        model.ResetAsync((HomeMainSceneArgs)RawArg!, arrival == Arrival.Back ? NavigationOptions.NavigateBack : NavigationOptions.None),
        UpdateUniqueShopsAsync(noCache: true));

    /// <summary>A pack may have been bought, or a reward taken that the news or the concierge spoke of.</summary>
    protected override IObservable<Unit> RenewAsync() => Observable.WhenAll(
            UpdateUniqueShopsAsync(noCache: false),
            HomeMain.Guard(model.News.ResetAsync, NavigationOptions.None),
            HomeMain.Guard(model.Concierge.ResetAsync, NavigationOptions.None))
        .Do(_ => ShowUniqueShopButtons());

    protected override void Fill(Arrival arrival)
    {
        ShowPictures();
        ShowUniqueShopButtons();
        lessons.PrepareTutorial();
    }

    /// <summary>Tells those who were away for long what is new.</summary>
    private static IObservable<Unit> GreetReturningPlayer()
    {
        if (!ApplicationContext.Current.IsShowComebackHelpPopup)
        {
            return Observable.ReturnUnit();
        }

        ApplicationContext.Current.IsShowComebackHelpPopup = false;
        return NavigationService.Current.ShowPopupAsync(
            new HelpPopupSceneArgs(ComebackArticle, isContactUs: false) { IsExWithNoTrigger = true });
    }

    /// <summary>Gestures count from the moment that somebody stands there.</summary>
    private void WhenReady(IObservable<Unit> gesture, Action action) =>
        gesture.Where(_ => spectacleInitialized).Subscribe(_ => action()).AddTo(LifetimeDisposables);
}
