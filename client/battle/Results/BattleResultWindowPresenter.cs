/*
 * Steps through the panels of a quest's result and ends by giving the result to QuestFinalizer.
 * After Initialize, Open plays the title's stamp and the first panel side by side; each accepted
 * Complete then runs Turn, which hides the panel, moves the model on and opens the next one.
 * OkButton is the gate for this: it is off while a panel opens or turns, and OpenCurrent alone
 * switches it on. The running routine is held in turning.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>Shows the panels of a result one after another, then hands over to the finaliser.</summary>
public sealed class BattleResultWindowPresenter : SolvanePresenterBase<QuestResultModel>
{
    private const int GoisuArticleId = 400190;

    /// <summary>Below a higher one, only the legs of the party would be seen.</summary>
    private const float HighestPaperAboveParty = 580;

    /// <summary>
    /// Giving it a new routine disposes the one before, and it is itself disposed with the
    /// presenter, which stops a routine midway.
    /// </summary>
    private readonly SerialDisposable turning = new();
    private QuestResultModel model = null!;
    private SceneSharedParameters sceneShared = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>Covers the screen while a tap cuts an animation short.</summary>
    [Stored]
    public Button OverlayClickArea { get; set; } = null!;

    [Stored]
    public UIElement ClearTitle { get; set; } = null!;

    [Stored]
    public UIElement DefeatTitle { get; set; } = null!;

    [Stored]
    public TextElement QuestName { get; set; } = null!;

    [Stored]
    public TextElement GroupName { get; set; } = null!;

    [Stored]
    public TextElement PanelTitle { get; set; } = null!;

    /// <summary>As high as the panel that is shown on it.</summary>
    [Stored]
    public UIElement Paper { get; set; } = null!;

    [Stored]
    public CanvasGroup Party { get; set; } = null!;

    [Stored]
    public BattleResultContentsPresenterBase[] ContentsList { get; set; } = [];

    [Stored]
    public AggregateAnimation ShowAnimation { get; set; } = null!;

    [Stored]
    public AggregateAnimation HideAnimation { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    /// <summary>
    /// Looked up at each read, so it changes as soon as model.MoveNext is called. First throws if
    /// no panel has the window type, so it must not be read for a window without one.
    /// </summary>
    private BattleResultContentsPresenterBase Current => ContentsList.First(panel => panel.WindowType == model.CurrentWindow);

    public override void Initialize(QuestResultModel presenterArgument, SceneSharedParameters sceneShared)
    {
        (model, this.sceneShared) = (presenterArgument, sceneShared);
        // Current reads model, so model has to be assigned before this.
        var quest = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(model.Result.QuestId, model.Result.Difficulty)];
        (QuestName.Text, GroupName.Text, PanelTitle.Text) = (quest.Name ?? "", quest.GroupName, Current.Title);
        ClearTitle.Show(model.Result.IsClear);
        DefeatTitle.Show(!model.Result.IsClear);
        // Stays off until OpenCurrent has finished the first panel, so a tap that comes earlier
        // does nothing.
        OkButton.SetInteractableWithSwitchPattern(false);
        OkButton.SubscribeEachTap(sceneShared.CanUserInput, Complete).AddTo(LifetimeDisposables);
        turning.AddTo(LifetimeDisposables);
        // All panels are prepared up front and hidden, and OpenCurrent shows the one that is due.
        foreach (var panel in ContentsList)
        {
            // Given before Initialize, so that the panel can already use it there.
            panel.SkipArea = OverlayClickArea;
            panel.Initialize(model, sceneShared);
            panel.Show(false);
        }
    }

    /// <summary>Does nothing once it has begun.</summary>
    public void Open() => turning.Disposable ??= (model.Result.IsClear ? ClearTitle : DefeatTitle).StampAsync().Merge(Observable.FromRoutine(OpenCurrent)).Subscribe();

    /// <summary>Goes on to the next panel, unless this one is still being told.</summary>
    public void Complete()
    {
        // Checked here too, because Complete is public and can be called without a tap on the
        // button.
        if (OkButton.Interactable)
        {
            // Switched off at once, so that a second tap can't start another turn during the
            // animations.
            OkButton.SetInteractableWithSwitchPattern(false);
            // Replaces the routine before it, so a title stamp that is still playing stops here.
            turning.Disposable = Observable.FromRoutine(Turn).Subscribe();
        }
    }

    private IEnumerator OpenCurrent()
    {
        var panel = Current;
        PanelTitle.Text = panel.Title;
        // The Goisu panel gets a fixed article, whatever its own ArticleId says.
        HelpPromptButtonPresenter.Initialize(panel.WindowType == QuestResultWindowType.Goisu ? GoisuArticleId : panel.ArticleId, sceneShared);
        panel.Show(true);
        // The panel has only just been shown, so the layout is run now; otherwise the next line
        // would read the height that Paper had before.
        LayoutScheduler.Instance.Layout(nameof(BattleResultWindowPresenter));
        // The limit itself still shows the party: a height of 580 gives an alpha of 1, and 581
        // gives 0.
        Party.Alpha = Paper.RenderSize.Value.Height <= HighestPaperAboveParty ? 1 : 0;
        yield return ShowAnimation.Play(panel.ContentsBase).ToWait();
        // The panel tells its contents once it has slid in, and OkButton waits for the end of
        // that.
        yield return Observable.FromRoutine(panel.OnOpen).ToWait();
        OkButton.SetInteractableWithSwitchPattern(true);
    }

    private IEnumerator Turn()
    {
        // Kept in a local, as Current no longer gives this panel after MoveNext.
        var panel = Current;
        // Looks ahead without moving the model, because the cover has to be up before the last
        // panel is hidden.
        if (model.NextWindow == QuestResultWindowType.End)
        {
            // The emptied page would be seen until the next screen's cover comes.
            yield return LoadingDisplay.GetSceneChange().Show().ToWait();
        }

        yield return HideAnimation.Play(panel.ContentsBase).ToWait();
        model.MoveNext();
        // Handled before OpenCurrent, which would look for a panel to show.
        if (model.CurrentWindow == QuestResultWindowType.End)
        {
            // It unloads this scene on the way, so it can't belong to it.
            var (result, room) = (model.Result, model.LobbyRoomInfo);
            // Cleared on the model once the local holds it, so that the room is handed over only
            // once.
            model.LobbyRoomInfo = null;
            QuestFinalizer.Current.FinalizeAndRedirectAsync(
                result.QuestId, result.Difficulty, result.IsClear, result.IsFirstClear, result, room, result.QuestBattleResultFlags).Subscribe();
            yield break;
        }

        panel.Show(false);
        // Runs inside this routine, so replacing or disposing turning stops the opening as well.
        yield return OpenCurrent();
    }
}
