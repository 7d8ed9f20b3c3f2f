using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

/// <summary>A list of quests with the button that turns its rows from rewards to missions.</summary>
public sealed class QuestListPanelPresenter : SolvanePresenterBase<QuestList>
{
    private const int ArticleId = 400180;

    [Stored]
    public QuestListPresenter QuestList { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public Button ShowMissionButton { get; set; } = null!;

    [Stored]
    public TextElement ShowMissionButtonText { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    /// <summary>What the rows show after a tap on the button.</summary>
    public static string NameOfTurn(bool isShowingMissions) => (isShowingMissions ? Term.Quest.ClearReward : Term.Quest.QuestMissionTitle).GetTerm();

    public override void Initialize(QuestList list, SceneSharedParameters sceneShared)
    {
        QuestList.Initialize(list.Quests, sceneShared);
        list.Quests.ObserveReset().Subscribe(_ => ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
        list.IsShowMission.SubscribeToText(ShowMissionButtonText, NameOfTurn).AddTo(LifetimeDisposables);
        ShowMissionButton.SubscribeClick(sceneShared.CanUserInput, list.ShowMissionAsync).AddTo(LifetimeDisposables);
        HelpPromptButtonPresenter.Initialize(ArticleId, sceneShared);
    }
}
