using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters.WorldMap;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.WorldMap;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The whole world at a glance, with a way into each area that is open.</summary>
public sealed class QuestWorldMapScene : CampSceneBase
{
    private WorldMapLogic logic = null!;

    [Stored]
    public QuestWorldMapFieldPresenter WorldMapFieldPresenter { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool IsMiniHeader => true;

    public override bool HasTitlebar => false;

    private QuestWorldMapSceneArgs Args => (QuestWorldMapSceneArgs)RawArg!;

    private int? LastAreaId => QuestUserPlaceRecord.UserLastPlace is { } place && (place.WorldId ?? logic.WorldId) == logic.WorldId ? place.AreaId : null;

    public override IObservable<Unit> Enter(NavigationOptions options) => logic.BuildAsync()
        .SelectMany(_ => Args.LoadingDisplay!.Hide())
        .SelectMany(_ => MapInput.RunWithout(CanUserInput, WorldMapFieldPresenter.PlayUnlockEffects))
        .Do(_ => WorldMapFieldPresenter.PlayCurrentAreaSignEffect(LastAreaId))
        .SelectMany(_ => base.Enter(options));

    /// <summary>A new area has been revealed, and the player is led there.</summary>
    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (logic.UnlockedArea is { } area)
        {
            NavigateAreaMap(area).Subscribe();
        }
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        Preferences.Flush();
        return base.Leave(options).Do(_ => WorldMapFieldPresenter.SuspendMapFieldInstance());
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        LastAreaId is { } area ? NavigateAreaMap(area) : NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear);

    protected override bool CanGlobalBackCore() => ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true };

    protected override string? GetSceneTitleCore() => logic.WorldName.Value;

    protected override void Fill(Arrival arrival)
    {
        logic.ChangeWorldMap(Args.WorldId, arrival == Arrival.Back ? null : Args.UnlockedAreaId, Args.Difficulty);
    }

    protected override void InitializeCore()
    {
        logic = new WorldMapLogic(CanUserInput).AddTo(LifetimeDisposables);
        WorldMapFieldPresenter.Initialize(logic, SceneShared);
        BindClick(BackButton, () => GlobalBack(GlobalBackType.TitleBar));
    }

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        MapInput.Release();
    }

    private IObservable<Unit> NavigateAreaMap(int areaId) => NavigationService.Current.NavigateAsync(
        new QuestAreaMapSceneArgs(logic.WorldId!.Value, areaId, logic.QuestContext.GetUserDifficultyRecord(logic.WorldId.Value, areaId)) { QuestJoiningRoomId = Args.QuestJoiningRoomId },
        SceneStackOperation.Clear);
}
