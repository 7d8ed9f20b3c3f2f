using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestWorldMapSceneArgs : SolvaneSceneArgsBase
{
    public QuestWorldMapSceneArgs(int worldId, QuestDifficulty? difficulty = null)
        : base(SceneNames.QuestWorldMap)
    {
        (WorldId, Difficulty, LoadingDisplay) = (worldId, difficulty, LoadingDisplay.GetSceneChange());
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }

    public int? WorldId { get; set; }

    public QuestDifficulty? Difficulty { get; set; }

    /// <summary>An area that has just opened: it is revealed, and the player is led there.</summary>
    public int? UnlockedAreaId { get; set; }

    public ChatRoomId? QuestJoiningRoomId { get; set; }
}
