using Solvane.Quorin.Areas.Camp.Presenters.Common;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>The badges on tabs where rewards wait or something presses.</summary>
public sealed class ReceivableBadgePresenter : SolvanePresenterBase<Scripts.Mission>
{
    [Stored]
    public ReactiveBadgePresenter LimitedReceivableMissionBadgePresenter { get; set; } = null!;

    [Stored]
    public ReactiveBadgePresenter NormalReceivableMissionBadgePresenter { get; set; } = null!;

    public override void Initialize(Scripts.Mission mission, SceneSharedParameters sceneShared)
    {
        var changes = mission.Changed.StartWith(Unit.Default);
        LimitedReceivableMissionBadgePresenter.Initialize(changes.Select(_ => mission.LimitedBadge).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables), sceneShared);
        NormalReceivableMissionBadgePresenter.Initialize(changes.Select(_ => mission.NormalBadge).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables), sceneShared);
        changes.Subscribe(_ => MissionRowPresenterBase.Emphasize(LimitedReceivableMissionBadgePresenter.Badge, mission.HasImportantLimited)).AddTo(LifetimeDisposables);
    }
}
