using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Lies behind the screens that lead to a battle, with the scenery of their quest. Behind the list of a map's symbol, the map stays in view.</summary>
public sealed class QuestCampSceneBase : SolvaneSceneBase
{
    [Stored]
    public QuestScenery Scenery { get; set; } = null!;

    /// <summary>The part of the screen that the scenery takes above the map.</summary>
    [Stored]
    public float AreaBand { get; set; }

    public override IEnumerable<SceneArgsBase> RequiredScenes => IsOverMap && MainQuestMasterCache.ByGroupId[Args.QuestGroupId] is var group
        ? base.RequiredScenes.Prepend(new QuestAreaMapSceneArgs(group.WorldId, group.AreaId, Args.Difficulty, QuestAreaMapCalledFrom.QuestSelection, null, []))
        : base.RequiredScenes;

    private QuestCampSceneArgs Args => RawArg as QuestCampSceneArgs ?? new();

    private bool IsOverMap => Args.CalledSceneName == SceneNames.QuestSelection;

    public override IObservable<Unit> OnStay(NavigationOptions options) => ShowSceneryAsync().SelectMany(_ => base.OnStay(options));

    /// <summary>The present screen keeps its scenery until it has gone; then <see cref="OnStay"/> changes it.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        IsActive && NavigationService.Current.CurrentScene.Value is not IPopup ? Observable.ReturnUnit() : ShowSceneryAsync();

    protected override void InitializeCore()
    {
    }

    private IObservable<Unit> ShowSceneryAsync() => Scenery.ShowAsync(Args.QuestGroupId, IsOverMap ? AreaBand : 1);
}
