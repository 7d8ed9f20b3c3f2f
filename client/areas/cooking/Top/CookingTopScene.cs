/*
 * Runs a visit to the cooking screen, from loading to leaving. ArriveAsync refreshes the model
 * and, if the event is running, has SetStage load effects, figures and sound; Fill shows or hides
 * the main panels. OnReady then starts EnterNavigation, which places what SetStage loaded and ends
 * in ComeIntoView, where the kitchen comes into view or the player is led elsewhere by event
 * status. Leave undoes what a visit switched on. The model and the stage parts are fields that
 * outlast a single visit, so a return can reuse them.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.EngineUI;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

/// <summary>
/// HomeResponse may be null; BeginVisit is then called without a response.
/// </summary>
public sealed class CookingTopSceneArgs : SolvaneSceneArgsBase
{
    public CookingTopSceneArgs()
        : base(SceneNames.CookingTop) => LoadingDisplay = LoadingDisplay.GetSceneChange();

    /// <summary>What was fetched on the way. It serves once.</summary>
    public CookingHomeResponse? HomeResponse { get; set; }
}

/// <summary>The kitchen: a pot, eight cooks around it, and what the player can throw in.</summary>
public sealed partial class CookingTopScene : CookingSceneBase
{
    private const string chatAreaName = "CookingFooterChatArea";
    private const string uIContentName = "CookingFooterChatAreaWide";
    private const int HelpArticle = 1500010;
    private const int FaceOrder = 80;
    private const int ThrownObjects = 10;
    private const float FaceSize = 0.35f;

    private static readonly Logger logger = new(nameof(CookingTopScene));

    private readonly SerialDisposable needNumAnimationDispose = new();
    private readonly ReactiveProperty<bool> _isChatAreaFolded = new(true);
    /// <summary>
    /// Lives as long as the scene; InitializeCore ties its disposal to the scene's lifetime, while
    /// Leave ends just its sessions.
    /// </summary>
    private readonly CookingModel model = new();
    /// <summary>
    /// The two effects and the face are kept after the first load, so SetStage does not make second
    /// copies on a return.
    /// </summary>
    private SceneObject? potEffectFront;
    private SceneObject? potEffectBack;
    private SceneObject? didezuFace;

    /// <summary>Who is refused on the way in never leaves, so it goes with the scene at the latest.</summary>
    private SolvaneAudioResource? audioResource;

    private SolvaneAudioPlayback? EnvSePlayback;
    /// <summary>
    /// Null until ShowNeed has written its first number, which tells that first number from a
    /// change.
    /// </summary>
    private int? lastNeedNum;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button EventInfoButton { get; set; } = null!;

    [Stored]
    public TextElement EventSpanText { get; set; } = null!;

    [Stored]
    public UIElement PotAreaPanel { get; set; } = null!;

    [Stored]
    public Button PotTapButton { get; set; } = null!;

    [Stored]
    public TextElement PotNameText { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger PotDetailButton { get; set; } = null!;

    [Stored]
    public TextElement CurrentNeedNumText { get; set; } = null!;

    [Stored]
    public UIElement ArrowImage { get; set; } = null!;

    [Stored]
    public CookingPotImagePresenter PotImagePresenter { get; set; } = null!;

    [Stored]
    public CookingPotDetailPresenter PotDetailPresenter { get; set; } = null!;

    [Stored]
    public CookingFoodSelectPresenter FoodSelectPresenter { get; set; } = null!;

    [Stored]
    public UIElement FooterPanel { get; set; } = null!;

    /// <summary>Makes way for the food.</summary>
    [Stored]
    public UIElement BoardPanel { get; set; } = null!;

    [Stored]
    public Button TalkButton { get; set; } = null!;

    [Stored]
    public Button ChangePotButton { get; set; } = null!;

    [Stored]
    public TextElement MissionLimitText { get; set; } = null!;

    [Stored]
    public GraphicGroup[] MissionIcons { get; set; } = [];

    [Stored]
    public Button MissionDetailButton { get; set; } = null!;

    [Stored]
    public PanelBase DidezuPositionPanel { get; set; } = null!;

    [Stored]
    public TextElement MessageText { get; set; } = null!;

    [Stored]
    public ImageGaugePresenter PotRewardGauge { get; set; } = null!;

    [Stored]
    public UIElement PotRewardGaugePanel { get; set; } = null!;

    [Stored]
    public UIElement ChatPanels { get; set; } = null!;

    [Stored]
    public Button ChatCloseButton { get; set; } = null!;

    [Stored]
    public ChatPanelPresenter ChatPanelPresenter { get; set; } = null!;

    [Stored]
    public TalkRoomTabPresenter TalkRoomTabPresenter { get; set; } = null!;

    [Stored]
    public Button ChatAreaAccordionButton { get; set; } = null!;

    [Stored]
    public Flip ChatAreaArrow { get; set; } = null!;

    /// <summary>Takes the place of one of two panels, a low and a high one.</summary>
    [Stored]
    public Placeholder CharAreaPlaceholder { get; set; } = null!;

    [Stored]
    public CookingLogPresenter LogPresenter { get; set; } = null!;

    /// <summary>From the back of the stage to its front.</summary>
    [Stored]
    public CookingAvatarStatusPresenter[] MemberAvatarStatuses { get; set; } = [];

    [Stored]
    public SceneObject ThrownObjectRoot { get; set; } = null!;

    [Stored]
    public ThrownObjectAnimation ThrownObjectPrefab { get; set; } = null!;

    [Stored]
    public RectTransform ThrowTargetRect { get; set; } = null!;

    [Stored]
    public RectTransform PotEffectFrontPositionRect { get; set; } = null!;

    [Stored]
    public RectTransform PotEffectBackPositionRect { get; set; } = null!;

    [Stored]
    public Transform ObjectRoot { get; set; } = null!;

    /// <summary>Holds everything that boils and burns.</summary>
    [Stored]
    public Transform WaterEffectRoot { get; set; } = null!;

    [Stored]
    public Transform SplashEffectRoot { get; set; } = null!;

    [Stored]
    public FloatingMessagePresenter FloatingMessage { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    public override bool HasUniqueBackButton => true;

    /// <summary>
    /// Read anew at each use, as the status can change between the steps of an arrival.
    /// </summary>
    private bool IsOpen => model.EventStatus.Value == CookingEventStatus.Running;

    public override void PlayBgm() => SolvaneAudioPlayer.Music.Play("bgm010", 0, 0.5f, 0.5f, 0);

    public override void OnReady(NavigationOptions options)
    {
        model.IsInKitchen = true;
        model.ChatMessageLogState.Watch(model.IsShowChat.Value);
        // A failure on entering is logged here and goes no further, so base.OnReady runs
        // regardless.
        EnterNavigation().Subscribe(static _ => { }, static error => logger.Warning(error.ToString())).AddTo(LifetimeDisposables);
        base.OnReady(options);
    }

    /// <summary>
    /// The cleanup hangs on the base's result, so it runs once the base has left, not when this
    /// method is called.
    /// </summary>
    public override IObservable<Unit> Leave(NavigationOptions options) => base.Leave(options).Do(_ =>
    {
        model.ChatMessageLogState.Watch(false);
        model.LeaveStage();
        // The face was loaded under ObjectRoot, not WaterEffectRoot, so hiding that root would
        // leave it standing.
        didezuFace.Alive()?.SetActive(false);
        WaterEffectRoot.SceneObject.SetActive(false);
        EnvSePlayback?.Stop();
        // Each arrival requests the sound again, so it can be given back at each departure.
        audioResource?.Dispose();
        _isChatAreaFolded.Value = true;
        // Sessions end on the way back only. Going forward, as to the event info, keeps them for
        // the return, which refreshes data without starting the listener again.
        if (options.HasFlag(NavigationOptions.NavigateBack))
        {
            model.DisposeSessions();
        }
    });

    /// <summary>
    /// The global back is published just when LeaveKitchen yields true; a refused departure ends
    /// quietly.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => !CanGlobalBackCore() ? Observable.ReturnUnit() : LeaveKitchen(() => GoBackAsync(true))
        .SelectMany(isGone => isGone ? SceneShared.TriggerBroker.Publish(GlobalBackInvoked) : Observable.ReturnUnit());

    /// <summary>Whoever found the kitchen closed when they were last here comes in anew, too.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        // Requested first so that it loads alongside the data; SetStage waits for it.
        audioResource = SolvaneAudioResource.Request("EventSe_Nabe")?.AddTo(LifetimeDisposables);
        // isNew is settled before the model is refreshed, so IsOpen here tells how the last visit
        // ended. A return with the event running calls UpdateAllData; a return after it was found
        // closed calls BeginVisit.
        var (args, isNew) = (RawArg as CookingTopSceneArgs, arrival == Arrival.Anew || !IsOpen);
        return base.ArriveAsync(arrival)
            .SelectMany(_ => model.UpdateMyGuildInstance())
            .SelectMany(_ => isNew ? model.BeginVisit(args?.HomeResponse) : model.UpdateAllData(null))
            .SelectMany(_ =>
            {
                // Cleared after use, so a later arrival with the same arguments fetches fresh data
                // instead of showing the old response.
                args?.HomeResponse = null;
                // The refresh may have changed the status. A closed kitchen gets neither listener
                // nor stage, and EnterNavigation later leads the player away.
                if (!IsOpen)
                {
                    return Observable.ReturnUnit();
                }

                if (isNew)
                {
                    // A return keeps the listener of the visit it continues, so starting another
                    // is left to new visits.
                    model.StartCookingStatusListener();
                }

                return SetStage();
            });
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            // On a return the pot detail stays as the player left it.
            PotDetailPresenter.SetVisibility(false);
        }

        FooterPanel.ShowInPlace(IsOpen);
        PotAreaPanel.ShowInPlace(IsOpen);
        if (IsOpen)
        {
            // Written directly because ShowNeed skips a first 0 and repeated numbers; lastNeedNum
            // is left alone.
            CurrentNeedNumText.Text = $"{model.GetTotalNeedNumForCurrentPot()}";
            TalkRoomTabPresenter.Refresh().Subscribe(static _ => { }, static error => logger.Warning(error.ToString())).AddTo(LifetimeDisposables);
        }
        else
        {
            logger.Debug("<color=yellow>非開催中のため情報隠して表示前処理終了</color>");
        }
    }

    /// <summary>Figures of an earlier visit go back before others are asked for.</summary>
    private IObservable<Unit> SetStage()
    {
        model.ForgetAvatars();
        // The parts load side by side and the stage is ready when the last one is done. The
        // figures alone go in sequence: earlier ones back to the pool, then the player's, then the
        // residents'.
        return Observable.WhenAll(
            Add(CookingAssets.StageEffectAsync("VfxNabeWaterFront"), potEffectFront).Do(part => potEffectFront = part).ToUnit(),
            Add(CookingAssets.StageEffectAsync("VfxNabeWaterBack"), potEffectBack).Do(part => potEffectBack = part).ToUnit(),
            (didezuFace is null ? model.LoadDidezuFaceFigure(ObjectRoot, FaceOrder) : Observable.Return(didezuFace)).Do(face => didezuFace = face).ToUnit(),
            PotImagePresenter.UpdateAllImage(model.PotTypeId.Value, model.PotJewelCount.Value),
            AvatarFactory.Instance.CollectToPool(this)
                .SelectMany(_ => model.CreateMyAvater(this))
                .SelectMany(_ => model.CreateResidentMemberAvaters(this).LastAsync())
                .ToUnit(),
            audioResource!.WaitForDone());

        // An effect already present wins over the template. A template that was not found gives
        // null, which Stand later skips.
        IObservable<SceneObject?> Add(IObservable<SceneObject?> template, SceneObject? present) => template.Select(found => present ?? found?.Copy(WaterEffectRoot));
    }

    /// <summary>A popup has come above the kitchen, or the last one has gone.</summary>
    private void OnTopChanged(TalmetSceneBase? top)
    {
        // Out of view at once on any change; ComeIntoView restores it after the navigation has
        // ended, if this scene is on top.
        model.IsInView.Value = false;
        if (top == this)
        {
            SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().SelectMany(_ => ComeIntoView()).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    private IObservable<Unit> ComeIntoView()
    {
        // Checked again because the wait for the navigation may have let another scene come on
        // top. The last condition keeps a second redirect from starting while one is under way.
        if (!IsActive || Navigation.CurrentScene.Value != this || model.OnNavigateByEventStatus)
        {
            return Observable.ReturnUnit();
        }

        model.IsInView.Value = IsOpen;
        // When closed, the model chooses where to go by the event status.
        return IsOpen ? Observable.ReturnUnit() : model.NavigateByEventStatus(onEnter: true);
    }

    private IObservable<Unit> EnterNavigation()
    {
        logger.DebugFormat("<color=yellow>EnterNavigation開始 status:{0}</color>", model.EventStatus.Value);
        // SetStage did not run for a closed kitchen, so there is nothing to place.
        if (!IsOpen)
        {
            return ComeIntoView();
        }

        WaterEffectRoot.SceneObject.SetActive(true);
        // The figures exist since SetStage, but get their places and plates here.
        SetAvatar();
        Stand(didezuFace, DidezuPositionPanel.RectTransform);
        didezuFace.Alive()?.Transform.LocalScale = new(FaceSize, FaceSize, 1);
        Stand(potEffectFront, PotEffectFrontPositionRect);
        Stand(potEffectBack, PotEffectBackPositionRect);
        EnvSePlayback = SolvaneAudioPlayer.SE.Play("EventSe_Nabe_0000");
        // DefaultIfEmpty gives a value even if the tutorial completes without one; otherwise
        // SelectMany would never call ComeIntoView.
        return (model.IsShowTutorialOnInitial ? model.ShowTutorial().DefaultIfEmpty() : Observable.ReturnUnit()).SelectMany(_ => ComeIntoView());

        // Moves a part to its place before showing it, so it is not seen elsewhere first; a
        // missing part is passed over.
        static void Stand(SceneObject? part, RectTransform place)
        {
            if (part.Alive() is { } present)
            {
                PlaceAt(present.Transform, place);
                present.SetActive(true);
            }
        }
    }

    /// <summary>Whoever still stands in a closed kitchen was refused where it led them, and may go at once.</summary>
    private IObservable<bool> LeaveKitchen(Func<IObservable<Unit>> navigate)
    {
        // Sent as soon as the method is called, before it is known whether the departure goes
        // through.
        model.StopAutoPutInSubject.OnNext(Unit.Default);
        // During a redirect by event status the navigation runs directly and yields true.
        // Otherwise the model carries it out, and its answer tells the caller whether the player
        // has left.
        return model.OnNavigateByEventStatus ? navigate().Select(static _ => true) : model.NavigateFromCookingTop(navigate);
    }
}
