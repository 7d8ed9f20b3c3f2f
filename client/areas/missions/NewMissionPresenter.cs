using Solvane.Quorin.Areas.Mission.Scripts;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>The ribbons on tabs with missions that the player hasn't seen.</summary>
public sealed class NewMissionPresenter : SolvanePresenterBase<Scripts.Mission>
{
    /// <summary>On the left tab, with the missions of the union.</summary>
    [Stored]
    public UIElement NewTutorialRibbon { get; set; } = null!;

    [Stored]
    public UIElement NewLimitedRibbon { get; set; } = null!;

    [Stored]
    public UIElement NewNormalRibbon { get; set; } = null!;

    public override void Initialize(Scripts.Mission mission, SceneSharedParameters sceneShared) => mission.Changed.StartWith(Unit.Default).Subscribe(_ =>
    {
        NewTutorialRibbon.Show(mission.HasNew(MissionTab.Tutorial));
        NewLimitedRibbon.Show(mission.HasNew(MissionTab.LimitedTime));
        NewNormalRibbon.Show(mission.HasNew(MissionTab.Normal) && !mission.NormalMissions.Any(static row => row.CanGetReward));
        MissionRowPresenterBase.Emphasize(NewLimitedRibbon, mission.HasImportantLimited);
    }).AddTo(LifetimeDisposables);
}
