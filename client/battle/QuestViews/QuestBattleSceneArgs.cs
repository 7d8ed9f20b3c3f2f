/*
 * Carries a quest battle's field and an optional loading display to the scene, which is
 * SceneNames.QuestBattle unless the caller names another.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes;

public class QuestBattleSceneArgs(QuestBattleField model, LoadingDisplay? display, string sceneName = SceneNames.QuestBattle)
    : BattleSceneArgs<QuestBattleField>(sceneName, model, display);
