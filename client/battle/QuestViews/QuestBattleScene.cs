/*
 * Joins a quest battle's field to the presenters stored in the scene. InitializeFieldAsync
 * registers the field's own presenter and then starts the field, while InitializeViews hands the
 * same field to the start panel, menu, episode, continue and info presenters. The subscriptions
 * made here go into LifetimeDisposables, so they last no longer than the scene.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;

namespace Solvane.Quorin.Areas.Battle.Scenes;

public class QuestBattleScene : BattleSceneBase<QuestBattleField>
{
    [Stored]
    private QuestBattleFieldPresenter _fieldPresenter = null!;

    [Stored]
    private QuestBattleObjectReferences _referencesForModel = null!;

    [Stored]
    private QuestStartPanelPresenter _startPanelPresenter = null!;

    [Stored]
    private QuestBattleMenuPresenter _questBattleMenuPresenter = null!;

    [Stored]
    private BattleEpisodePresenter _battleEpisodePresenter = null!;

    [Stored]
    private ContinuePresenter _continuePresenter = null!;

    [Stored]
    private BattleChatPresenter _battleChatPresenterTemplate = null!;

    /// <summary>Takes the chat, once that is opened.</summary>
    [Stored]
    private Transform _panelRoot = null!;

    [Stored]
    public QuestBattleInfoPresenter BattleInfoPresenter { get; private set; } = null!;

    protected override QuestBattleFieldPresenter FieldPresenter => _fieldPresenter;

    protected override IObservable<Unit> InitializeFieldAsync()
    {
        // Registered before InitializeAsync is called, so that the presenter already knows the
        // field when that begins to change.
        _fieldPresenter.RegisterInitialize(Field, SceneShared);
        return Field.InitializeAsync(_referencesForModel);
    }

    protected override void InitializeViews()
    {
        // Both flags have to hold: while the continue prompt is visible, Not() gives false and the
        // command panel hides even if the menu button is wanted.
        FlagStreams.All(Field.QuestVisual.ShowMenuButton, Field.User.Continue.IsContinueVisible.Not())
            .SubscribeToShowInPlace(_fieldPresenter.CommandPanelPresenter).AddTo(LifetimeDisposables);
        _startPanelPresenter.Initialize(Field, SceneShared);
        _questBattleMenuPresenter.Initialize(Field, SceneShared);
        _battleEpisodePresenter.Initialize(Field, SceneShared);
        _continuePresenter.Initialize(Field.User.Continue, SceneShared);
        BattleInfoPresenter.Initialize(Field, SceneShared);
        // The chat is optional; without one, no presenter is made from the template.
        if (Field.Chat is { } chat)
        {
            _battleChatPresenterTemplate.CreateWhenShown(chat, _panelRoot, SceneShared).AddTo(LifetimeDisposables);
        }
    }
}
