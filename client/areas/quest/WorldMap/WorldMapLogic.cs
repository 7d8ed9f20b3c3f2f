using Solvane.Quorin.Areas.Quest.Components.WorldMap;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Reactive;

namespace Solvane.Quorin.Areas.Quest.Scripts.WorldMap;

/// <summary>Which world the map shows, and which of its areas has just opened.</summary>
public sealed class WorldMapLogic(IReactiveProperty<bool> canUserInput) : DisposableLogicBase
{
    private readonly Subject<Unit> builds = new();

    public WorldMapDynamicAsset DynamicAsset { get; } = new(MainQuestAssetDataCache.WorldMapAsset);

    /// <summary>Carries the map's records, under the key 0, to whoever builds it.</summary>
    public AwaitableMessageBroker<int, WorldMapEditData?> WorldMapBuildMessageBroker { get; } = new();

    public IReactiveProperty<bool> CanUserInput => canUserInput;

    public int? WorldId { get; private set; }

    /// <summary>At which areas are entered, where it is open.</summary>
    public QuestDifficulty? Difficulty { get; private set; }

    public int? UnlockedArea { get; private set; }

    public ReactiveProperty<string?> WorldName { get; } = new();

    public QuestContext QuestContext => ApplicationContext.Current.User.QuestContext;

    public IObservable<Unit> OnBuildWorldMapAsObservable() => builds;

    /// <param name="worldId">Without one, that of the player's last place.</param>
    public void ChangeWorldMap(int? worldId, int? unlockedArea, QuestDifficulty? questDifficulty)
    {
        (WorldId, UnlockedArea, Difficulty) = (worldId ?? QuestContext.GetUserLastWorld(), unlockedArea, questDifficulty);
        WorldName.Value = MainQuestWorldMapMasterCache.ByWorldId[WorldId.Value].Name;
    }

    public IObservable<Unit> BuildAsync() => DynamicAsset.MapEditDataLoadAsync(WorldId!.Value)
        .SelectMany(asset => WorldMapBuildMessageBroker.Publish(0, asset?.editData))
        .Do(_ =>
        {
            QuestContext.SaveUserCurrentPlace(WorldId.Value);
            builds.OnNext(Unit.Default);
        });

    /// <summary>The area that has just opened looks locked until that has been shown.</summary>
    public QuestState GetShownState(int areaId) => areaId == UnlockedArea ? QuestState.Lock : QuestContext.GetUserAreaMapStatus(WorldId!.Value, areaId).State;

    public IObservable<Unit> NavigateToAreaAsync(int areaId)
    {
        var worldId = WorldId!.Value;
        var difficulty = Difficulty is { } wanted && QuestContext.GetAvailableAreaDifficulty(worldId, areaId) >= wanted ? wanted : QuestContext.GetUserDifficultyRecord(worldId, areaId);
        return NavigationService.Current.NavigateAsync(new QuestAreaMapSceneArgs(worldId, areaId, difficulty, QuestAreaMapCalledFrom.WorldMap, null, []), SceneStackOperation.Clear);
    }
}
