using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes;

public class QuestBattleSceneArgs : SolvaneSceneArgsBase
{
    /// <param name="display">Stays until the field stands.</param>
    public QuestBattleSceneArgs(QuestBattleField model, LoadingDisplay? display, string sceneName = SceneNames.QuestBattle)
        : base(sceneName)
    {
        Model = model;
        LoadingDisplay = display ?? LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }

    public QuestBattleField Model { get; }
}
