using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Presenters;
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Areas.Mission.Scenes;

public sealed class OpenedMissionSceneArgs() : SceneArgsBase(SceneNames.OpenedMission);

/// <summary>Three lists of missions under their tabs.</summary>
public abstract class MissionListSceneBase : MenuPageSceneBase
{
    [Stored]
    public TabGroupPresenter ThreeTab { get; set; } = null!;

    [Stored]
    public GuildUnionMissionCollectionPresenter UnionMissionCollectionPresenter { get; set; } = null!;

    [Stored]
    public MissionCollectionPresenter LimitedMissionCollectionPresenter { get; set; } = null!;

    [Stored]
    public MissionCollectionPresenter NormalMissionCollectionPresenter { get; set; } = null!;

    /// <summary>One for each <see cref="MissionTab"/>.</summary>
    [Stored]
    public UIElement[] EmptyNotices { get; set; } = [];

    protected Scripts.Mission Model { get; } = new();

    protected virtual int TargetTabIndex => (int)MissionTab.LimitedTime;

    private SolvaneCollectionPresenterBase<MissionRow>[] Lists => [UnionMissionCollectionPresenter, LimitedMissionCollectionPresenter, NormalMissionCollectionPresenter];

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(_ =>
    {
        if (IsEntry(options))
        {
            Array.ForEach(Lists, static list => list.GetComponentInChildren<ScrollContentHost>(true)!.ScrollRect.VerticalNormalizedPosition = 1);
        }
    });

    protected static bool IsEntry(NavigationOptions options) =>
        !options.HasFlag(NavigationOptions.NavigateBack) && !options.HasFlag(NavigationOptions.Popup);

    protected override void InitializeCore()
    {
        foreach (var (tab, list) in Lists.Index())
        {
            var rows = Model.ListOf((MissionTab)tab);
            list.Initialize(rows, SceneShared);
            rows.SubscribeToEmptyNotice(EmptyNotices[tab]).AddTo(LifetimeDisposables);
        }

        ThreeTab.InitializePages(MissionTab.LimitedTime, SceneShared);
        ThreeTab.SelectedTabIndex.Subscribe(ThreeTab.ShowContent).AddTo(LifetimeDisposables);
        this.WhenDayBegins(CanUserInput, ComeBackAsync).AddTo(LifetimeDisposables);
    }

    /// <summary>Who comes back from a mission's place wants to see it counted.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        (arrival == Arrival.Anew && Model.IsUpToDate && RawArg is MissionSceneArgs { Reload: false }) ? Observable.ReturnUnit() : LoadAsync();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            ThreeTab.Choose((MissionTab)TargetTabIndex);
        }
    }

    protected abstract IObservable<Unit> LoadAsync();
}

/// <summary>The missions that have been paid.</summary>
public sealed class OpenedMissionScene : MissionListSceneBase
{
    [Stored]
    public Button NavigateMissionButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(NavigateMissionButton, static () => NavigationService.Current.NavigateAsync(new MissionSceneArgs { Reload = false }, SceneStackOperation.None));
    }

    protected override IObservable<Unit> LoadAsync() => Model.LoadOpenedMission();
}

/// <summary>What there is to do, and what has been earned.</summary>
public sealed class MissionScene : MissionListSceneBase
{
    private const float SecondsBeforeNotice = 1.2f;

    private readonly SerialDisposable notice = new();

    [Stored]
    public RecommendMissionPresenter RecommendMissionPresenter { get; set; } = null!;

    [Stored]
    public NewMissionPresenter Tab3NewMissionPresenter { get; set; } = null!;

    [Stored]
    public ReceivableBadgePresenter ReceivableBadgePresenter { get; set; } = null!;

    [Stored]
    public GuildUnionInfoPresenter GuildUnionInfoPresenter { get; set; } = null!;

    [Stored]
    public GuildUnionMissionNothingViewPresenter GuildUnionMissionNothingViewPresenter { get; set; } = null!;

    [Stored]
    public Button NavigateOpenedMissionButton { get; set; } = null!;

    protected override int TargetTabIndex => (RawArg as MissionSceneArgs)?.TargetTabIndex ?? base.TargetTabIndex;

    public override IObservable<Unit> Enter(NavigationOptions options) =>
        base.Enter(options).Do(_ =>
        {
            if (IsEntry(options) && !TutorialMission.IsTutorial)
            {
                notice.Disposable = Observable.Timer(SecondsBeforeNotice)
                    .SelectMany(_ => CanUserInput.WhenTrue())
                    .DelayFrames(1)
                    .SelectMany(_ => MissionNotice.NoticeNewOpenMissionGroup(Model.NormalMissions.Cast<NormalMissionRow>()))
                    .Subscribe();
            }
        });

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        notice.Disposable = null;
        return base.Leave(options);
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (IsEntry(options) && TutorialMission.IsTutorial)
        {
            ThreeTab.SetTabIndex((int)MissionTab.Normal, isForceNotify: false);
            new TutorialMission(this).NavigateTutorial();
        }
    }

    /// <summary>Nothing on the screen can be tapped until its list has caught up.</summary>
    public IObservable<Unit> TakeRewardAsync(MissionRow row) => Observable.Defer(() =>
    {
        CanUserInput.Value = false;
        return row.GetRewardItemAsync(null).Ensure(() => CanUserInput.Value = true);
    });

    protected override void InitializeCore()
    {
        base.InitializeCore();
        notice.AddTo(LifetimeDisposables);
        RecommendMissionPresenter.Initialize(Model.RecommendMission, SceneShared);
        Tab3NewMissionPresenter.Initialize(Model, SceneShared);
        ReceivableBadgePresenter.Initialize(Model, SceneShared);
        GuildUnionInfoPresenter.Initialize(Model, SceneShared);
        GuildUnionMissionNothingViewPresenter.Initialize(Model, SceneShared);
        BindClick(NavigateOpenedMissionButton, static () => NavigationService.Current.NavigateAsync(new OpenedMissionSceneArgs(), SceneStackOperation.None));
    }

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        if (arrival == Arrival.Anew)
        {
            ThreeTab.Chosen<MissionTab>().Do(Model.ChangeVisitedMissions).SelectMany(tab => Model.AlreadyRead(tab).OrNothing())
                .Subscribe().AddTo(VisitDisposables);
        }
    }

    protected override IObservable<Unit> LoadAsync() => Model.LoadMission().SelectMany(_ => Model.UpdateGuildUnionMissions()).SelectMany(_ => LoadEffectAsync());

    private IObservable<Unit> LoadEffectAsync() => Model.LastOrderMissionEffectAsset is not { } asset
        ? Observable.ReturnUnit()
        : asset.LoadAssetAsync<SceneObject>().Do(template => NormalMissionCollectionPresenter.LastOrderMissionEffectPrefab = template).ToUnit();
}
