using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public enum QuestAreaMapCalledFrom
{
    None,
    Home,
    WorldMap,
    QuestSelection,
    QuestSelectionBackButton,
    QuestFinalizer,
}

public sealed class QuestAreaMapSceneArgs : SolvaneSceneArgsBase
{
    public QuestAreaMapSceneArgs(int worldId, int areaId, QuestDifficulty difficulty, Func<IObservable<Unit>>? resourceCleaner = null)
        : this(worldId, areaId, difficulty, QuestAreaMapCalledFrom.None, null, []) => ResourceCleaner = resourceCleaner;

    public QuestAreaMapSceneArgs(int worldId, int areaId, QuestDifficulty difficulty, QuestAreaMapCalledFrom calledFrom, int? selectionGroup, ISolvaneObject[] firstRewards)
        : base(SceneNames.QuestAreaMap)
    {
        (WorldId, AreaId, Difficulty, CalledFrom, SelectionGroup, FirstRewards) = (worldId, areaId, difficulty, calledFrom, selectionGroup, firstRewards);
        var isInView = calledFrom is QuestAreaMapCalledFrom.QuestSelection or QuestAreaMapCalledFrom.QuestSelectionBackButton;
        LoadingDisplay = isInView ? LoadingDisplay.GetEmpty() : LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = isInView ? HideNavigationLoadingTiming.BeforeTransition : HideNavigationLoadingTiming.Manual;
    }

    public int? WorldId { get; set; }

    public int? AreaId { get; set; }

    public QuestDifficulty? Difficulty { get; set; }

    /// <summary>The group whose quests are listed as soon as the map has come.</summary>
    public int? SelectionGroup { get; set; }

    /// <summary>Shown one after another when the map has come.</summary>
    public ISolvaneObject[] FirstRewards { get; set; }

    public QuestAreaMapCalledFrom CalledFrom { get; set; }

    public ChatRoomId? QuestJoiningRoomId { get; set; }

    public int? ChallengedQuestId { get; set; }

    public QuestDifficulty? ChallengedDIfficulty { get; set; }
}
