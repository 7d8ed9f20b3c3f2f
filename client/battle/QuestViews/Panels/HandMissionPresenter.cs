using Solvane.Quorin.Areas.Battle.Scripts.Quest;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>Above the button for auto: the mission for which the server has left it off, though the user likes to begin with it.</summary>
public sealed class HandMissionPresenter : SolvanePresenterBase<QuestBattleField>
{
    [Stored]
    private TextElement _missionText = null!;

    public override void Initialize(QuestBattleField field, SceneSharedParameters sceneShared)
    {
        var mission = Array.Find(field.QuestDetailsModel.Missions, static mission => mission.MissionConditionCategory == QuestMissionConditionCategory.ClearWithoutAutoMode);
        _missionText.Text = mission?.Desc ?? "";
        field.CurrentPlayer.IsAuto.Select(isAuto => mission is not null && QuestBattleUser.IsAuto && !isAuto).SubscribeToShow(this).AddTo(LifetimeDisposables);
    }
}
