using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Presenters;
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Loading;
using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Solvane.Quorin.Areas.Mission.Scenes;

public sealed class OpenedMissionSceneArgs() : SceneArgsBase(SceneNames.OpenedMission);

/// <summary>Three lists of missions under their tabs.</summary>
public abstract class MissionListSceneBase : MenuPageSceneBase
{
    [Stored]
    public TabGroupPresenter ThreeTab { get; set; } = null!;

    [Stored]
    public Button SwitchButton { get; set; } = null!;

    /// <summary>One for each <see cref="MissionTab"/>, as the next two.</summary>
    [Stored]
    public UIElement[] Pages { get; set; } = [];

    [Stored]
    public MissionCollectionPresenter[] Lists { get; set; } = [];

    [Stored]
    public UIElement[] EmptyNotices { get; set; } = [];

    protected Scripts.Mission Model { get; } = new();

    protected virtual int TargetTabIndex => (int)MissionTab.LimitedTime;

    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync().SelectMany(_ => LoadAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        if (IsEntry(stayVisible, options))
        {
            ThreeTab.SetTabIndex(TargetTabIndex, isForceNotify: false);
        }

        // Who comes back from a mission's place wants to see it counted.
        return base.AdaptAsync(stayVisible, options).SelectMany(_ => stayVisible || options.HasFlag(NavigationOptions.Popup) ? Observable.ReturnUnit() : LoadAsync());
    }

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options) => base.Enter(stayVisible, options).Do(_ =>
    {
        if (IsEntry(stayVisible, options))
        {
            Array.ForEach(Lists, static list => list.GetComponentInChildren<ScrollContentHost>(true)!.ScrollRect.VerticalNormalizedPosition = 1);
        }
    });

    protected static bool IsEntry(bool stayVisible, NavigationOptions options) =>
        !stayVisible && !options.HasFlag(NavigationOptions.NavigateBack) && !options.HasFlag(NavigationOptions.Popup);

    protected override void InitializeCore()
    {
        foreach (var (tab, list) in Lists.Index())
        {
            var rows = Model.ListOf((MissionTab)tab);
            list.Initialize(rows, SceneShared);
            rows.ObserveCountChanged(true).Select(static count => count == 0).SubscribeToShow(EmptyNotices[tab]).AddTo(LifetimeDisposables);
        }

        ThreeTab.Initialize(TargetTabIndex, SceneShared);
        ThreeTab.SelectedTabIndex.Subscribe(chosen => Array.ForEach(Pages, page => page.Show(page == Pages[chosen]))).AddTo(LifetimeDisposables);
        BindClick(SwitchButton, () => NavigationService.Current.NavigateAsync(OtherScene(), SceneStackOperation.None));
    }

    protected abstract IObservable<Unit> LoadAsync();

    protected abstract SceneArgsBase OtherScene();
}

/// <summary>The missions that have been paid.</summary>
public sealed class OpenedMissionScene : MissionListSceneBase
{
    protected override IObservable<Unit> LoadAsync() => Model.LoadOpenedMission();

    protected override SceneArgsBase OtherScene() => new MissionSceneArgs { Reload = false };
}

/// <summary>What there is to do, and what has been earned.</summary>
public sealed class MissionScene : MissionListSceneBase
{
    private const int UnionHelpId = 710050;
    private const float SecondsBeforeNotice = 1.2f;

    private readonly SerialDisposable notice = new();

    [Stored]
    public MissionCollectionPresenter RecommendMissionPresenter { get; set; } = null!;

    [Stored]
    public UIElement[] NewRibbons { get; set; } = [];

    [Stored]
    public ReactiveBadgePresenter LimitedBadge { get; set; } = null!;

    [Stored]
    public ReactiveBadgePresenter NormalBadge { get; set; } = null!;

    [Stored]
    public UIElement GuildUnionInfoPanel { get; set; } = null!;

    [Stored]
    public DynamicImage GuildRankImage { get; set; } = null!;

    [Stored]
    public TextElement GuildRankText { get; set; } = null!;

    [Stored]
    public TextElement NextRankRequirePontText { get; set; } = null!;

    [Stored]
    public Gauge GuildUnionRankProgressGauge { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpButton { get; set; } = null!;

    [Stored]
    public Button GuildUnionButton { get; set; } = null!;

    [Stored]
    public Button GuildButton { get; set; } = null!;

    protected override int TargetTabIndex => (RawArg as MissionSceneArgs)?.TargetTabIndex ?? base.TargetTabIndex;

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options) =>
        base.Enter(stayVisible, options).Do(_ =>
        {
            if (IsEntry(stayVisible, options) && !TutorialMission.IsTutorial)
            {
                notice.Disposable = Observable.Timer(SecondsBeforeNotice)
                    .SelectMany(_ => CanUserInput.Where(static canInput => canInput).Take(1))
                    .DelayFrames(1)
                    .SelectMany(_ => Model.NoticeNewOpenMissionGroup())
                    .Subscribe();
            }
        });

    public override IObservable<Unit> Leave(bool stayVisible, NavigationOptions options)
    {
        notice.Disposable = stayVisible ? notice.Disposable : null;
        return base.Leave(stayVisible, options);
    }

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (IsEntry(stayVisible, options) && TutorialMission.IsTutorial)
        {
            ThreeTab.SetTabIndex((int)MissionTab.Normal, isForceNotify: false);
            new TutorialMission(this).NavigateTutorial();
        }
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        notice.AddTo(LifetimeDisposables);
        RecommendMissionPresenter.Initialize(Model.RecommendMission, SceneShared);
        HelpButton.Initialize(UnionHelpId, SceneShared);
        var changes = Model.Changed.StartWith(Unit.Default);
        LimitedBadge.Initialize(changes.Select(_ => Model.LimitedBadge).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables), SceneShared);
        NormalBadge.Initialize(changes.Select(_ => Model.NormalBadge).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables), SceneShared);
        changes.Subscribe(_ => ShowState()).AddTo(LifetimeDisposables);

        var tabs = ThreeTab.SelectedTabIndex.Select(static index => (MissionTab)index);
        tabs.SkipLast(1).Subscribe(Model.MarkVisited).AddTo(LifetimeDisposables);
        tabs.SelectMany(Model.AlreadyRead).Subscribe().AddTo(LifetimeDisposables);
        BindClick(GuildUnionButton, static () => GuildUnionModel.NavigateGuildUnion(SceneStackOperation.Clear));
        BindClick(GuildButton, static () => GuildModelBase.NavigateOwnGuild(withUnload: true));
    }

    protected override IObservable<Unit> LoadAsync() => Model.LoadMission().SelectMany(_ => Model.UpdateGuildUnionMissions()).SelectMany(_ => LoadEffectAsync());

    protected override SceneArgsBase OtherScene() => new OpenedMissionSceneArgs();

    private IObservable<Unit> LoadEffectAsync() => Model.LastOrderMissionEffectAsset is not { } asset
        ? Observable.ReturnUnit()
        : asset.LoadAssetAsync<SceneObject>().Do(template => Lists[(int)MissionTab.Normal].LastOrderMissionEffectPrefab = template).ToUnit();

    private void ShowState()
    {
        foreach (var tab in Enum.GetValues<MissionTab>())
        {
            NewRibbons[(int)tab].Show(Model.HasNew(tab) && !Model.ListOf(tab).Any(static row => row.CanGetReward));
        }

        MissionRowPresenter.Emphasize(NewRibbons[(int)MissionTab.LimitedTime], Model.HasImportantLimited);
        MissionRowPresenter.Emphasize(LimitedBadge.Badge, Model.HasImportantLimited);
        GuildUnionButton.Show(Model.IsJoinedGuild);
        GuildButton.Show(!Model.IsJoinedGuild);
        GuildUnionInfoPanel.Show(Model.GuildUnionInfo is not null);
        if (Model.GuildUnionInfo is { } union)
        {
            var missing = union.NextRankRequirePont - union.CurrentPointValue;
            (GuildRankText.Text, NextRankRequirePontText.Text) = ($"連合等級 {union.Rank}", missing > 0 ? $"還有{missing:#,0}" : "");
            (GuildUnionRankProgressGauge.MaxValue.Value, GuildUnionRankProgressGauge.Value.Value) = (union.NextRankRequirePont, union.CurrentPointValue);
            GuildRankImage.Bind(union.GuildUnionRankAsset.LoadSpriteAsync());
        }
    }
}
