/*
 * Draws a mission that has a reward and wires its buttons for claiming, challenging and looking at
 * the reward. Status, reward and texts are read once in Initialize; IsNew alone is observed, and
 * moves the marks while the row is on screen. A claim goes to the row model together with the
 * shared effect, and the model runs the popups and replaces the row in its list.
 */
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>A mission with a reward for the player.</summary>
public sealed class MissionRowPresenter : MissionRowPresenterBase
{
    /// <summary>
    /// Read at the click on the claim button, so it may be set after Initialize, as
    /// MissionCollectionPresenter does. Null means there is nothing to celebrate with.
    /// </summary>
    private EffectController? _clearEffectControler;

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger RewardButton { get; set; } = null!;

    [Stored]
    public Button GetRewardButton { get; set; } = null!;

    [Stored]
    public Button ChallengeButton { get; set; } = null!;

    [Stored]
    public UIElement MissionBadge { get; set; } = null!;

    public void SetClearEffectController(EffectController? effect) => _clearEffectControler = effect;

    public override void Initialize(MissionRow row, SceneSharedParameters sceneShared)
    {
        base.Initialize(row, sceneShared);
        SolvaneObjectIconPresenter.Initialize(new ReactiveProperty<ISolvaneObject?>(row.RewardItem), sceneShared);
        GetRewardButton.Show(row.CanGetReward);
        // Normal missions do not offer the way to their place in the list; their detail popup
        // does.
        ChallengeButton.Show(row is not NormalMissionRow && row.CanChallenge);
        LimitedTimeText.Source!.Color = row.IsOpened ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Dark;
        // Subscribing also delivers the present value, which draws the marks for the first time.
        // An unopened limited mission shows the ribbon while new, and the badge once
        // Mission.ChangeVisitedMissions clears IsNew. An opened one shows neither.
        row.IsNew.Subscribe(isNew =>
        {
            MissionNewRibbon.Show(isNew && !row.IsClear);
            MissionBadge.Show(!isNew && !row.IsOpened && row is LimitedMissionRow);
            Emphasize(MissionNewRibbon, isNew && row.IsImportant);
            Emphasize(MissionBadge, !isNew && !row.IsOpened && row.IsImportant);
        }).AddTo(LifetimeDisposables);
        ChallengeButton.SubscribeClick(sceneShared.CanUserInput, () => MissionNavigate.ChallengeMissionNavigateAsync(row.ConductingWire, isBack: false)).AddTo(LifetimeDisposables);
        RewardButton.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, row.NavigateToMissionRewardDetailAsync).AddTo(LifetimeDisposables);

        // Receiving takes this row out of its list, and has to outlive it.
        GetRewardButton.SubscribeClick(sceneShared.CanUserInput, () => row.GetRewardItemAsync(_clearEffectControler).PublishLast().AutoConnect()).AddTo(LifetimeDisposables);
    }
}
