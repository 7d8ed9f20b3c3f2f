/*
 * Adds the tutorial's teaching to a quest battle scene. InitializeViews connects the field with
 * the highlight manager and the wave callback, lets the base build its views, and then sets up
 * messages, summaries, the skip button and the members who appear late. The scene reports back
 * through the field's subjects: a closed summary counts as a message click, and a confirmed skip
 * goes out through OnForceFinishCommand.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.TutorialQuest;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Scenes.Tutorial;

/// <summary>
/// A null loadingDisplay is replaced by the scene change one in BattleSceneArgs.
/// </summary>
public sealed class TutorialQuestBattleSceneArgs(TutorialQuestBattleField model, LoadingDisplay? loadingDisplay = null)
    : QuestBattleSceneArgs(model, loadingDisplay, SceneNames.TutorialQuestBattle);

/// <summary>A quest's battle with a teacher: messages, markers, summaries and a way to skip it all.</summary>
public sealed class TutorialQuestBattleScene : QuestBattleScene
{
    private const float RunSeconds = 0.2f;

    [Stored]
    private TutorialQuestBattleMessagePresenter _messagePresenter = null!;

    [Stored]
    private TutorialHighlightManager _highlightManager = null!;

    [Stored]
    private UIElement useCommandMessageText = null!;

    [Stored]
    private Button forceFinishButton = null!;

    /// <summary>
    /// The cast holds as long as the scene is opened with TutorialQuestBattleSceneArgs, which takes
    /// no other kind of field.
    /// </summary>
    private TutorialQuestBattleField Model => (TutorialQuestBattleField)Field;

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeViews()
    {
        (Model.HighlightManager, Model.OnTutorialChangeWaveAfter) = (_highlightManager, OnTutorialChangeWaveAfter);
        base.InitializeViews();
        BattleInfoPresenter.Show(Model.IsShowHeader);
        _messagePresenter.Initialize(Model, SceneShared);
        FlagStreams.All(Model.ShowUseCommandMessage, Model.CurrentPlayer.IsCommandSkillDetailVisible.Not()).SubscribeToShow(useCommandMessageText).AddTo(LifetimeDisposables);
        Model.CurrentSummaryPopupType.Where(static type => type is not null).SelectMany(static type => ScreenLesson.SumUp(type!.Value)).Subscribe(_ =>
        {
            // Back to null, because a reactive property does not repeat an equal value: the same
            // summary could not be shown twice in a row. The filter above swallows the null.
            Model.CurrentSummaryPopupType.Value = null;
            Model.OnMessageClick.OnNext(Unit.Default);
        }).AddTo(LifetimeDisposables);
        forceFinishButton.Show(Model.IsShowSkipButton);
        BindClick(forceFinishButton, AskToSkip);
        // These members stay hidden until RunAppear brings them in.
        foreach (var late in Model.Players.Members.Where(player => Model.RunAppearMemberIds.Contains(player.Id)))
        {
            late.IsForceHidden.Value = true;
        }
    }

    private IObservable<Unit> AskToSkip()
    {
        // Time stands still and markers are hidden while the question is open. Either answer
        // undoes both, and on OK that happens before the skip is sent.
        _messagePresenter.HiddenEffect.Value = Model.IsTimerForceFrozen.Value = true;
        var question = new OkCancelPopUpSceneArgs { Title = "跳過", Body = "要跳過新手教學嗎？", OkButtonText = Term.Shared.OK.GetTerm(), CancelButtonText = Term.Shared.Cancel.GetTerm() };
        return NavigationService.Current.PopupAsync<bool>(question).Do(isOk =>
        {
            (_messagePresenter.HiddenEffect.Value, Model.IsTimerForceFrozen.Value) = (false, false);
            if (isOk)
            {
                // Gone at once, so the skip cannot be asked for again while the battle winds up.
                forceFinishButton.Show(false);
                Model.OnForceFinishCommand.OnNext(Unit.Default);
                Model.Loading.Show().Subscribe();
                LoadingDisplay.GetSceneChange().Show().Subscribe();
            }
        }).ToUnit();
    }

    /// <summary>
    /// Inactive presenters are searched too. The runs go side by side, and a single value follows
    /// when the last has ended, or straight away if no id matches, so that whoever waits for it can
    /// go on.
    /// </summary>
    private IObservable<Unit> OnTutorialChangeWaveAfter() => FieldPresenter.GetComponentsInChildren<PlayerPresenterBase>(true)
        .Where(player => Model.RunAppearMemberIds.Contains(player.Id))
        .Select(RunAppear)
        .Merge()
        .LastOrDefaultAsync();

    private IObservable<Unit> RunAppear(PlayerPresenterBase player)
    {
        // The place where the member stands now is where the run ends. It starts a quarter of the
        // scroll size away: 1200 gives 300.
        var (place, way) = (player.Transform.LocalPosition, FieldPresenter.Background!.GetMiddleScrollSize() / 4);
        Model.Players.FindById(player.Id)!.IsForceHidden.Value = false;
        player.PlayerAction.Dash();
        // The offset shrinks as done goes from 0 to 1: with a way of 300, it is 150 at 0.5 and
        // nothing at the end. TakeLast holds back the sound and the reset until the run is over.
        return ObservableEasing.EaseOutCubic(RunSeconds).Do(done => player.Transform.LocalPosition = place with { X = place.X + (way * (1 - done)) }).TakeLast(1).Do(_ =>
        {
            SolvaneAudioPlayer.SE.Play("SE_6014");
            player.PlayerAction.Reset();
        }).ToUnit();
    }
}
