/*
 * Shows a training battle's name, clock and hint, and at its end the result with the buttons that
 * lead on. Initialize sets up the subscriptions: the field's RemainTime and IsSuspend drive the
 * clock, the hint button and the pulsing panel, and the first result in the shared
 * TrainingBattleInformation opens the result panel. A tap on a button goes back into that same
 * object as a choice, for whoever waits on ViewResultAndNavigateWait.
 * TrainingBattleSuspendPanelFlashTimer makes the panel pulse by writing alphas on each update.
 */
using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Quorin.Areas.Battle.Presenters.Training;

/// <summary>The lesson's name, the clock and the hint; at the end the result, with the ways on.</summary>
public sealed class TrainingBattleInfoPresenter : SolvanePresenterBase<TrainingBattleField>
{
    /// <summary>
    /// Holds the running pulse, if there is one; a new value or null ends the one before.
    /// </summary>
    private readonly SerialDisposable flash = new();

    [Stored]
    public TextElement TrainingNameText { get; set; } = null!;

    [Stored]
    public TextElement TimeText { get; set; } = null!;

    /// <summary>Darkens the field behind the result.</summary>
    [Stored]
    public UIElement BackgroundPanel { get; set; } = null!;

    [Stored]
    public UIElement ResultPanel { get; set; } = null!;

    [Stored]
    public TextElement ResultDesc { get; set; } = null!;

    [Stored]
    public UIElement ClearButtonPanel { get; set; } = null!;

    [Stored]
    public UIElement FailedButtonPanel { get; set; } = null!;

    [Stored]
    public Button ClearButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button RetryButton { get; set; } = null!;

    [Stored]
    public AggregateAnimation BackgroundEnterAnimation { get; set; } = null!;

    [Stored]
    public EnlargeAnimation ResultPanelEnterAnimation { get; set; } = null!;

    /// <summary>Off as soon as the battle begins.</summary>
    [Stored]
    public Button HintButton { get; set; } = null!;

    /// <summary>Flashes while the battle waits for the player to start it.</summary>
    [Stored]
    public UIElement SuspendPanel { get; set; } = null!;

    public override void Initialize(TrainingBattleField presenterArgument, SceneSharedParameters sceneShared)
    {
        var (field, information, canInput) = (presenterArgument, presenterArgument.Information, sceneShared.CanUserInput);
        flash.AddTo(LifetimeDisposables);
        TrainingNameText.Text = information.TrainingBattleName;
        // Whole minutes and seconds, rounded down: with 89.9 seconds left it reads 01:29.
        field.RemainTime.Subscribe(left => TimeText.Text = $"{left.Minutes:00}:{left.Seconds:00}").AddTo(LifetimeDisposables);
        // The property starts as null, which is skipped; Take(1) lets the panel open once even if
        // a later result is set.
        information.ResultResponse.Where(static result => result is not null).Take(1).SelectMany(result => ViewResultPanel(result!, field)).Subscribe().AddTo(LifetimeDisposables);
        Lead(BackButton, TrainingBattleNavigateType.Back);
        Lead(ClearButton, TrainingBattleNavigateType.ClearResult);
        Lead(RetryButton, TrainingBattleNavigateType.Retry);
        field.IsSuspend.Subscribe(isSuspended =>
        {
            HintButton.Interactable = isSuspended;
            SuspendPanel.Show(isSuspended);
            // Each suspension gets a new timer, so the pulse starts again at its faintest; null
            // stops the updates.
            flash.Disposable = isSuspended ? new TrainingBattleSuspendPanelFlashTimer().SetFlashTarget(SuspendPanel).Subscribe() : null;
        }).AddTo(LifetimeDisposables);
        HintButton.SubscribeClick(canInput, information.ViewHint).AddTo(LifetimeDisposables);
        ResultPanel.Show(false);

        // NavigateInvoke drops taps that come before there is a result, so the buttons can be
        // wired up from the start.
        void Lead(Button button, TrainingBattleNavigateType choice) => button.SubscribeTap(canInput, () => information.NavigateInvoke(choice)).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> ViewResultPanel(TrainingBattleResultResponse resultResponse, TrainingBattleField field)
    {
        ClearButtonPanel.Show(resultResponse.IsClear);
        FailedButtonPanel.Show(!resultResponse.IsClear);
        ResultDesc.Text = resultResponse.IsClear ? field.Information.ClearDesc : field.Information.FailedDesc;
        ResultPanel.Show(true);
        return Observable.WhenAll(ResultPanelEnterAnimation.Play(ResultPanel), BackgroundEnterAnimation.Play(BackgroundPanel));
    }
}

/// <summary>Makes a panel's pictures and texts pulse.</summary>
public sealed class TrainingBattleSuspendPanelFlashTimer
{
    public const float BlinkDuration = 2;

    /// <summary>
    /// Collected once by SetFlashTarget; pictures added to the panel later do not pulse.
    /// </summary>
    private Image[] targetImages = [];
    private Text[] targetTexts = [];

    /// <summary>Pulses for as long as somebody is subscribed.</summary>
    public IObservable<Unit> SetFlashTarget(UIElement targetPanel)
    {
        (targetImages, targetTexts) = (targetPanel.SceneObject.GetComponentsInChildren<Image>(), targetPanel.SceneObject.GetComponentsInChildren<Text>());
        var start = Time.Now;
        // Counts the time since the start in blinks and drops the whole ones: after 3 seconds, 3 /
        // 2 = 1.5 gives phase 0.5.
        return Observable.EveryUpdate().Do(_ => Shine((float)((Time.Now - start) / BlinkDuration % 1))).ToUnit();
    }

    /// <param name="phase">From 0 to 1.</param>
    private void Shine(float phase)
    {
        // A parabola over the phase, raised by 0.3 and cut at 1: phase 0 gives 0.3, phase 0.1
        // gives 1 - 0.64 + 0.3 = 0.66, and phase 0.5 gives 1.3, so 1. The panel never fades out
        // fully, and is opaque for more than half of each blink.
        var alpha = Math.Min(1, 1 - MathF.Pow((2 * phase) - 1, 2) + 0.3f);
        foreach (var image in targetImages)
        {
            image.Color = image.Color with { A = alpha };
        }

        foreach (var text in targetTexts)
        {
            text.Color = text.Color with { A = alpha };
        }
    }
}
