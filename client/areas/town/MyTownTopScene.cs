using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Areas.MyTown.Presenters.RovorarCharacter;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Features.Render;
using Solvane.Share.Responses.MyTown;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class MyTownTopSceneArgs : SolvaneSceneArgsBase
{
    public MyTownTopSceneArgs()
        : base(SceneNames.MyTownTop) => LoadingDisplay = Features.UI.Loadings.LoadingDisplay.GetSceneChange();
}

/// <summary>The player's town: four places to gather at, the pet, visitors, the trader, and the doors of workshop, market and shop.</summary>
public sealed class MyTownTopScene : CampSceneBase
{
    private const int TownArticleId = 900020;
    private const int PetArticleId = 900030;

    private readonly ReactiveProperty<MyTownStatusResponse> status = new();
    private TutorialGather? lesson;

    [Stored]
    private MyTownButtonPresenter myTownButtonPresenter = null!;

    [Stored]
    private RovorarCharacterPresenter rovorarCharacterPresenter = null!;

    [Stored]
    private BannersPlacePresenter bannersPlace = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenter = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenterSupri = null!;

    [Stored]
    public GatherPresenter GatherPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options)
        .SelectMany(_ => Tutorial.IsGatherTutorialEnd ? rovorarCharacterPresenter.StartEventAsync() : Observable.ReturnUnit())
        .SelectMany(_ => CleanResourcesAsync());

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (Tutorial.IsGatherTutorialEnd)
        {
            GatherPresenter.ViewResultPopup().Subscribe().AddTo(ActiveTimeDisposables);
        }
        else
        {
            (lesson ??= new(this, GatherPresenter)).NavigateTutorial();
        }
    }

    public override IObservable<Unit> Leave(NavigationOptions options) => GatherPresenter.Leave().SelectMany(_ => base.Leave(options));

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateAsync(new HomeSceneArgs());

    protected override bool CanGlobalBackCore() => Tutorial is { IsMainTutorialEnd: true, IsGatherTutorialEnd: true };

    protected override void InitializeCore()
    {
        status.Subscribe(reply => GatherPresenter.Model.Value = new(reply.GatherResponse)).AddTo(LifetimeDisposables);
        GatherPresenter.Initialize(Unit.Default, SceneShared);
        myTownButtonPresenter.Initialize(status.Select(static reply => reply.MyTownBadges ?? []), SceneShared);
        rovorarCharacterPresenter.Initialize(Unit.Default, SceneShared);
        helpPromptButtonPresenter.Initialize(TownArticleId, SceneShared);
        helpPromptButtonPresenterSupri.Initialize(PetArticleId, SceneShared);
        bannersPlace.Open(SceneName, SceneShared);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BackgroundSetter.LoadAsync(this, "textures_background_mytown/townbackground")
        .SelectMany(static _ => PreIconWarming())
        .SelectMany(static _ => new SolvaneClient().MyTown.GetMyTownStatusAsync(withGetRewards: true))
        .Do(reply => status.Value = reply)
        .ToUnit();

    /// <summary>The finds have their pictures as soon as the town can be seen.</summary>
    private static IObservable<Unit> PreIconWarming() => Observable.WhenAll(GatherPreIconMasterCache.All.Select(static icon => IconResources.GetIconSpriteAsync(icon).ToUnit()));

    /// <summary>Once for each visit.</summary>
    private IObservable<Unit> CleanResourcesAsync()
    {
        var cleaner = (RawArg as MyTownTopSceneArgs)?.ResourceCleaner;
        (RawArg as MyTownTopSceneArgs)?.ResourceCleaner = null;
        return cleaner?.Invoke() ?? Observable.ReturnUnit();
    }
}
