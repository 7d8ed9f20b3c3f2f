/*
 * Binds a QuestDetail model to the widgets of the quest detail screen. Initialize hands parts of
 * the model to the child presenters that draw them, and itself subscribes the boss text, the
 * warning element and the description buttons. Those subscriptions go into LifetimeDisposables, so
 * later changes of the same model reach the screen without another call. ResetScrollPosition is
 * separate, and the scene calls it when it is filled for a new arrival.
 */
using Solvane.Quorin.Areas.Quest.Presenters.Content;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts.Detail;

namespace Solvane.Quorin.Areas.Quest.Presenters.Detail;

public sealed class QuestDetailPresenter : SolvanePresenterBase<QuestDetail>
{
    [Stored]
    public BattleQuestHeaderPresenter Header { get; set; } = null!;

    [Stored]
    public DropsPresenter Drops { get; set; } = null!;

    [Stored]
    public MissionElementsPresenter Missions { get; set; } = null!;

    [Stored]
    public BossPresenter Boss { get; set; } = null!;

    [Stored]
    public TextElement BossDescText { get; set; } = null!;

    [Stored]
    public StatusResistancesPresenter DiseaseResistances { get; set; } = null!;

    [Stored]
    public StatusResistancesPresenter StatusDebuffResistances { get; set; } = null!;

    [Stored]
    public StatusResistancesPresenter WarningIcons { get; set; } = null!;

    [Stored]
    public UIElement WarningElement { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollRect { get; set; } = null!;

    [Stored]
    public Button[] ShowResistanceIconDescriptionButtons { get; set; } = [];

    public override void Initialize(QuestDetail detail, SceneSharedParameters sceneShared)
    {
        Header.Initialize(detail.Header, sceneShared);
        Drops.Initialize(detail.Drops, sceneShared);
        Missions.Initialize(detail.Missions, sceneShared);
        DiseaseResistances.Initialize(detail.DiseaseResistances, sceneShared);
        StatusDebuffResistances.Initialize(detail.StatusDebuffResistances, sceneShared);
        WarningIcons.Initialize(detail.WarningIcons, sceneShared);
        Boss.Initialize(detail.Boss, sceneShared);
        detail.BossDesc.SubscribeToText(BossDescText).AddTo(LifetimeDisposables);
        // The argument true sends the current count first, so an empty list hides the element at
        // once and not only after the first change.
        detail.WarningIcons.ObserveCountChanged(true).Select(static count => count > 0).SubscribeToShow(WarningElement).AddTo(LifetimeDisposables);
        foreach (var button in ShowResistanceIconDescriptionButtons)
        {
            // All buttons share one static handler that needs no quest data, and an empty array
            // subscribes nothing.
            button.SubscribeClick(sceneShared.CanUserInput, QuestDetail.ShowResistanceIconDescription).AddTo(LifetimeDisposables);
        }
    }

    public void ResetScrollPosition() => ScrollRect.ResetScrollPosition(forceUpdate: true);
}
