using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

/// <summary>The row of a quest that is fought. It shows either its rewards or its missions.</summary>
public sealed class BattleQuestPresenter : SolvanePresenterBase<IBattleQuest>
{
    [Stored]
    public BattleQuestHeaderPresenter Header { get; set; } = null!;

    [Stored]
    public QuestRewardsPresenter QuestRewards { get; set; } = null!;

    [Stored]
    public QuestMissionsPresenter QuestMissions { get; set; } = null!;

    /// <summary>Shines around a new quest.</summary>
    [Stored]
    public UIElement GleamFrameImage { get; set; } = null!;

    [Stored]
    public ImageElement StateImageElement { get; set; } = null!;

    /// <summary>Lies over a quest that can't be played now.</summary>
    [Stored]
    public UIElement Veil { get; set; } = null!;

    [Stored]
    public UIElement RareMonsterMark { get; set; } = null!;

    [Stored]
    public Button DecideButton { get; set; } = null!;

    [Stored]
    public UIElement TicketsElement { get; set; } = null!;

    [Stored]
    public TicketsPresenter Tickets { get; set; } = null!;

    [Stored]
    public Button TicketDetailButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenterSecret { get; set; } = null!;

    public override void Initialize(IBattleQuest quest, SceneSharedParameters sceneShared)
    {
        this.Show(quest.HasAnyTickets);
        Header.Initialize(Observable.Return(quest), sceneShared);
        QuestRewards.Initialize(quest.Rewards, sceneShared);
        QuestMissions.Initialize(quest.Missions, sceneShared);
        quest.IsShowMission.SubscribeToShow(QuestMissions).AddTo(LifetimeDisposables);
        quest.IsShowMission.Not().SubscribeToShow(QuestRewards).AddTo(LifetimeDisposables);
        GleamFrameImage.Show(quest.State == QuestState.New);
        StateImageElement.ShowSprite(QuestSprites.Mark(quest.State));
        Veil.Show(!quest.IsAvailable);
        RareMonsterMark.Show(quest.IsRareMonster);
        DecideButton.SubscribeClick(sceneShared.CanUserInput, quest.DecideAsync).AddTo(LifetimeDisposables);

        TicketsElement.Show(quest.IsTicketQuest);
        if (quest.IsTicketQuest)
        {
            Tickets.Initialize(quest.Tickets, sceneShared);
            TicketDetailButton.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(new TicketsDetailPopupSceneAtgs(quest.Tickets))).AddTo(LifetimeDisposables);
        }

        if (quest.IsSecret)
        {
            HelpPromptButtonPresenterSecret.Initialize(QuestMissionPresenter.SecretArticleId, sceneShared);
        }
    }
}
