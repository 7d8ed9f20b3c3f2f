using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <param name="isShowChanged">The player has just changed crafters.</param>
public sealed class CrafterTopSceneArgs(bool isShowChanged = false) : SolvaneSceneArgsBase(SceneNames.CrafterTop)
{
    public bool IsShowChanged => isShowChanged;
}

/// <summary>The workshop: its crafter greets the player, and all that can be done with accessories starts here.</summary>
public sealed class CrafterTopScene : CrafterSceneBase
{
    private const double BannerSeconds = 2;

    private readonly SerialDisposable banner = new();
    private int[] unlockReadRecipeIds = [];

    /// <summary>The player comes from a change of crafters. Who comes back later doesn't.</summary>
    private bool isShowChanged;

    [Stored]
    public CrafterLevelPlate Plate { get; set; } = null!;

    [Stored]
    public Button AccessoryRecipeList { get; set; } = null!;

    [Stored]
    public Button AccessoryMix { get; set; } = null!;

    [Stored]
    public Button AccessoryRemake { get; set; } = null!;

    [Stored]
    public Button AccessoryDissolution { get; set; } = null!;

    [Stored]
    public Button CrafterDetail { get; set; } = null!;

    /// <summary>Tells a beginner that another crafter can be chosen.</summary>
    [Stored]
    public UIElement CanChangeCrafter { get; set; } = null!;

    [Stored]
    public UIElement ChangeFinishedPanel { get; set; } = null!;

    [Stored]
    public CrafterTopInfoPresenter CrafterTopInfoPresenter { get; set; } = null!;

    public override bool HasHeader => true;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new NaviCharaCampSceneArgs((int)CurrentCrafter.CraftCategory));

    protected override object DefaultArg => new CrafterTopSceneArgs();

    protected override SceneArgsBase WayOut => new MyTownTopSceneArgs();

    private static bool MustChoose => CurrentCrafter is { CraftCategory: CraftCategory.Initial } beginner && beginner.CanChange();

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        Greet(options.HasFlag(NavigationOptions.NavigateBack));

        return base.Enter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => new SolvaneClient().Accessory.GetCrafterTopInfoAsync().Select(reply =>
    {
        ApplicationContext.Current.User.CrafterList.UpdateCrafter(reply.CrafterResponse);
        unlockReadRecipeIds = reply.UnlockRecipeIds;
        return Unit.Default;
    });

    protected override void InitializeCore()
    {
        banner.AddTo(LifetimeDisposables);
        BindClick(AccessoryRecipeList, Crafter.OpenAccessoryRecipeListAsync);
        BindClick(AccessoryMix, Crafter.OpenAccessoryMixAsync);
        BindClick(AccessoryRemake, Crafter.OpenAccessoryRemakeAsync);
        BindClick(AccessoryDissolution, Crafter.OpenAccessoryDissolutionAsync);
        BindClick(CrafterDetail, Crafter.OpenCrafterDetailAsync);
    }

    protected override void Fill(Arrival arrival)
    {
        isShowChanged = arrival == Arrival.Anew && ((CrafterTopSceneArgs)RawArg!).IsShowChanged;
        Plate.ShowCrafter(CurrentCrafter);
        CanChangeCrafter.Show(MustChoose);
        CrafterTopInfoPresenter.ShowNextRecipe(CurrentCrafter);
        ShowBanner(isShowChanged);
        banner.Disposable = !isShowChanged ? null : Observable.Timer(BannerSeconds)
            .SelectMany(_ => ChangeFinishedPanel.PlayCampAnimation("CampContentPartFadeOut"))
            .Subscribe(_ => ShowBanner(false));
    }

    protected override IObservable<Unit> OnArrival() => Tutorial switch
    {
        { IsCraftTutorial: true } => ScreenLesson.Run(
            Lesson.Tell(ScreenLesson.Words(Term.Accessory.TutorialCrafterTopTitle1, Term.Accessory.TutorialCrafterTopBody1)),
            Lesson.AskFor(() => AccessoryRecipeList, ScreenLesson.Words(Term.Accessory.TutorialCrafterTopTitle2, Term.Accessory.TutorialCrafterTopBody2)),
            Observable.Defer(Crafter.OpenAccessoryRecipeListAsync)),
        { IsMixTutorial: true } => ScreenLesson.Run(
            Lesson.AskFor(() => AccessoryMix, ScreenLesson.Words(Term.Accessory.TutorialCrafterTopTitle3, Term.Accessory.TutorialCrafterTopBody3)),
            Observable.Defer(Crafter.OpenAccessoryMixAsync)),
        { IsAccessoryEditTutorial: true } => ScreenLesson.Run(
            Lesson.AskFor(static () => CampCommonScene.Instance!.Footer.CardJobButton, ScreenLesson.Words(Term.Accessory.TutorialCrafterTopTitle4, Term.Accessory.TutorialCrafterTopBody4)),
            Observable.Defer(static () => NavigationService.Current.NavigateAsync(new EquipMenuTopSceneArgs(), SceneStackOperation.Clear))),
        _ => AnnounceRecipes().SelectMany(static _ => MustChoose ? NavigationService.Current.NavigateAsync(new CrafterChangeFirstPopUpSceneArgs(), keepCurrentScene: true) : Observable.ReturnUnit()),
    };

    private IObservable<Unit> AnnounceRecipes() => Tutorial.IsAccessoryTutorialEnd && unlockReadRecipeIds.Length > 0
        ? NavigationService.Current.ShowPopupAsync(new AccessoryRecipeUnlockReadPopupSceneArgs(unlockReadRecipeIds))
        : Observable.ReturnUnit();

    private void Greet(bool isBack)
    {
        if (!isBack && !isShowChanged)
        {
            SolvaneAudioPlayer.SE.Play("SE_1225");
        }

        if (Tutorial is { IsCraftTutorial: false, IsMixTutorial: false, IsAccessoryEditTutorial: false })
        {
            var guide = ApplicationContext.Current.NaviCharaCamp;
            guide.SetNaviCharaCampMessages((NaviCharaCampMessageCategory)CurrentCrafter.CraftCategory, [], ignoreIsLeaved: false, forceEnterMessage: null);
            if (isShowChanged)
            {
                guide.OverwriteEnterMessagesByCrafterChange();
            }
        }
    }

    private void ShowBanner(bool isShown)
    {
        ChangeFinishedPanel.SceneObject.GetOrAddComponent<CanvasGroup>().Alpha = 1;
        ChangeFinishedPanel.ShowInPlace(isShown);
        CrafterTopInfoPresenter.ShowInPlace(!isShown);
    }
}
