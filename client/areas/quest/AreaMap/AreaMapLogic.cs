using System.Collections;
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

/// <summary>Which area the map shows at which difficulty, where the player stands in it, and what has opened there since they last looked.</summary>
public sealed partial class AreaMapLogic : DisposableLogicBase
{
    private readonly ReactiveProperty<int?> groupId = new();
    private readonly ReactiveProperty<QuestDifficulty?> difficulty = new();
    private readonly Subject<SymbolObject> symbolUpdates = new();
    private readonly Subject<SymbolObject> symbolSelections = new();
    private readonly Subject<Unit> navigations = new();
    private readonly Subject<Unit> difficultyChanges = new();

    public AreaMapLogic(IReactiveProperty<bool> canUserInput)
    {
        CanUserInput = canUserInput;
        difficulty.Pairwise().Subscribe(change => PrevDifficulty = change.Previous).AddTo(LifetimeDisposables);
        groupId.Pairwise().Subscribe(change =>
        {
            PrevGroupId = change.Previous;
            QuestContext.SaveUserCurrentPlace(Place.WorldId, Place.AreaId, change.Current, Place.Difficulty);
        }).AddTo(LifetimeDisposables);
    }

    public AreaMapDynamicAsset DynamicAsset { get; } = new(MainQuestAssetDataCache.AreaMapAsset);

    public IReactiveProperty<bool> CanUserInput { get; }

    public int? WorldId { get; private set; }

    public int? AreaId { get; private set; }

    /// <summary>The symbol on which the player stands.</summary>
    public IReadOnlyReactiveProperty<int?> GroupId => groupId;

    public IReadOnlyReactiveProperty<QuestDifficulty?> Difficulty => difficulty;

    public int? PrevGroupId { get; private set; }

    public QuestDifficulty? PrevDifficulty { get; private set; }

    /// <summary>The names of the area and of the section in view.</summary>
    public ReactiveProperty<string?> AreaName { get; } = new();

    /// <summary>What is shown. There is none before the first <see cref="ChangeAreaMap"/>.</summary>
    public (int WorldId, int AreaId, QuestDifficulty Difficulty) Place => (WorldId!.Value, AreaId!.Value, difficulty.Value!.Value);

    /// <summary>The area's symbols, by their numbers.</summary>
    public IEnumerable<MainQuestGroup> Groups => MainQuestMasterCache.ByWorldIdAndAreaId[(Place.WorldId, Place.AreaId)];

    public QuestContext QuestContext => GetCurrentUserModel().QuestContext;

    public UserModel GetCurrentUserModel() => ApplicationContext.Current.User;

    public IObservable<SymbolObject> OnUpdateSymbolAsObservable() => symbolUpdates;

    public IObservable<SymbolObject> OnSelectSymbolAsObservable() => symbolSelections;

    public IObservable<Unit> OnNavigatedQuestSelection() => navigations;

    public IObservable<Unit> OnChangeDifficultyAsObservable() => difficultyChanges;

    /// <summary>The player stands on this symbol now, and the device remembers it.</summary>
    public void UpdateCurrentSymbol(SymbolObject symbolObject)
    {
        groupId.SetValueAndForceNotify(symbolObject.GroupId!.Value);
        symbolUpdates.OnNext(symbolObject);
    }

    public void SelectionSymbol(SymbolObject symbolObject)
    {
        if (CanUserInput.Value)
        {
            UpdateCurrentSymbol(symbolObject);
            symbolSelections.OnNext(symbolObject);
        }
    }

    public void NavigatedQuestSelection() => navigations.OnNext(Unit.Default);

    /// <summary>Empty for an area that has no music of its own.</summary>
    public string GetCurrentAreaBgmName() =>
        WorldId is { } world && AreaId is { } area && MainQuestAreaMapSectionBgmMasterCache.ByWorldIdAndAreaId.TryGetValue((world, area), out var music)
            ? music.GetBgmName(MainQuestMasterCache.ByGroupId[groupId.Value!.Value].SectionNo, Place.Difficulty)
            : "";

    public void CloseInput() => MapInput.Close(CanUserInput);

    /// <summary>Runs a routine while the player only watches.</summary>
    public IObservable<Unit> WithoutInput(Func<IEnumerator> routine) => MapInput.RunWithout(CanUserInput, routine);
}
