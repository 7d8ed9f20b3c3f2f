/*
 * Shows one event, or one group of ticket quests, from the scene's arguments. On arrival it shows
 * the scenery of the quest group, and Fill then loads the model and sets the texts, pictures and
 * optional buttons. InitializeCore hands the same model to the quest list and binds the buttons to
 * its methods. Those methods read the event when tapped, so binding them doesn't depend on Reset
 * having run.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.EventDifficultySelection;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>One event before its scenery: its banner and its quests.</summary>
public sealed class EventQuestDifficultySelectionScene : QuestSceneBase<EventQuestDifficultySelectionSceneArgs>
{
    private readonly EventQuestDifficultySelection model = new();

    [Stored]
    public QuestScenery Scenery { get; set; } = null!;

    [Stored]
    public QuestListPanelPresenter QuestList { get; set; } = null!;

    [Stored]
    public ImageElement Banner { get; set; } = null!;

    [Stored]
    public ImageElement TimeFrameImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement ScheduleText { get; set; } = null!;

    [Stored]
    public Button TowerEventStatusButton { get; set; } = null!;

    [Stored]
    public Button GuildPromptButton { get; set; } = null!;

    [Stored]
    public Button TrainingBattleGroupButton { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    public override bool IsMiniHeader => true;

    public override bool UseDefaultTransitionAnimation => false;

    public override bool CanGlobalBackIfEmptySceneStack => true;

    /// <summary>
    /// Returns to the tab the player came from, because IsTicketQuest is passed on as IsTicket. The
    /// scene stack is cleared, and without a forced fetch a recent list of events can be used
    /// again.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore()
        ? Navigation.NavigateAsync(new EventQuestSelectionSceneArgs(withFetch: false) { IsTicket = Args.IsTicketQuest }, SceneStackOperation.Clear)
        : Observable.ReturnUnit();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Scenery.ShowAsync(Args.EventMaster.QuestGroupId);

    protected override void Fill(Arrival arrival)
    {
        // Only a new arrival resets the model. Any other keeps the texts, buttons and list that
        // the last new arrival set.
        if (arrival != Arrival.Anew)
        {
            return;
        }

        // Has to come first: the name and the button conditions below read the event that Reset
        // stores.
        model.Reset(Args);
        (NameText.Text, ScheduleText.Text) = (model.Group.Name, Args.IsTicketQuest ? "" : Args.EventMaster.Desc);
        // The pictures belong to this visit's arguments, so their subscriptions go with the visit
        // and not with the scene. TimerFrame may be null, and then a single null is shown in its
        // place.
        Args.Banner.Subscribe(Banner.ShowSprite).AddTo(VisitDisposables);
        (Args.TimerFrame ?? Observable.Return<Sprite?>(null)).Subscribe(TimeFrameImage.ShowSprite).AddTo(VisitDisposables);
        DetailButton.Show(model.HasArticle);
        TrainingBattleGroupButton.Show(model.TrainingBattleGroupId is not null);
        TowerEventStatusButton.Show(model.IsTowerEvent);
        // Needs both a tower event and a guild status that IsAlone accepts, so other events don't
        // show the button.
        GuildPromptButton.Show(model.IsTowerEvent && GuildPromptModel.IsAlone(GuildModel.Instance().GuildStatus.Value));
    }

    protected override void InitializeCore()
    {
        QuestList.Initialize(model, SceneShared);
        BindClick(TowerEventStatusButton, model.ShowTowerEventStatus);
        BindClick(DetailButton, model.ShowDetailAsync);
        BindClick(TrainingBattleGroupButton, model.NavigateTrainingBattleList);
        BindClick(GuildPromptButton, static () => GuildPromptModel.Open(isAuto: false));
    }
}
