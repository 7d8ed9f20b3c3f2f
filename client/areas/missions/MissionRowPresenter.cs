using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Mission.Presenters;

public sealed class MissionCollectionPresenter : RowListPresenter<MissionRow, MissionRowPresenter>
{
    private EffectController? clearEffectController;

    /// <summary>Room for what celebrates the last mission of a group.</summary>
    [Stored]
    public UIElement? LastOrderMissionEffectRoot { get; set; }

    public SceneObject? LastOrderMissionEffectPrefab { get; set; }

    public IEnumerable<MissionRowPresenter> MissionRows => BasePanel.GetComponentsInChildren<MissionRowPresenter>();

    /// <summary>One for all rows; none without a template or room for it.</summary>
    public EffectController? ClearEffectController
    {
        get
        {
            if (clearEffectController.Alive() is null && LastOrderMissionEffectPrefab is { } template && LastOrderMissionEffectRoot is { } root)
            {
                clearEffectController = template.Copy(root.Transform).GetComponent<EffectController>()!;
                clearEffectController.SceneObject.SetActive(false);
            }

            return clearEffectController.Alive();
        }
    }

    protected override void Fill(MissionRowPresenter row, MissionRow model)
    {
        base.Fill(row, model);
        row.SetClearEffectController(ClearEffectController);
    }
}

/// <summary>A mission: what it asks, how far the player is, and what it pays.</summary>
public sealed class MissionRowPresenter : SolvanePresenterBase<MissionRow>
{
    private EffectController? _clearEffectControler;

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger RewardButton { get; set; } = null!;

    [Stored]
    public Button MissionDetailButton { get; set; } = null!;

    [Stored]
    public Button GetRewardButton { get; set; } = null!;

    [Stored]
    public Button ChallengeButton { get; set; } = null!;

    [Stored]
    public TextElement MissionName { get; set; } = null!;

    [Stored]
    public TextElement MissionDesc { get; set; } = null!;

    [Stored]
    public TextElement MissionShortName { get; set; } = null!;

    [Stored]
    public TextElement MissionProgressText { get; set; } = null!;

    [Stored]
    public TextElement LimitedTimeText { get; set; } = null!;

    [Stored]
    public TextElement PointText { get; set; } = null!;

    [Stored]
    public Gauge MissionProgressGauge { get; set; } = null!;

    [Stored]
    public UIElement ShortNamePanel { get; set; } = null!;

    [Stored]
    public UIElement PointPanel { get; set; } = null!;

    [Stored]
    public UIElement MissionClearImage { get; set; } = null!;

    [Stored]
    public UIElement MissionNewRibbon { get; set; } = null!;

    [Stored]
    public UIElement MissionBadge { get; set; } = null!;

    [Stored]
    public UIElement MissionGaugeAreaPanel { get; set; } = null!;

    public MissionRow Model { get; private set; } = null!;

    public void SetClearEffectController(EffectController? effect) => _clearEffectControler = effect;

    public override void Initialize(MissionRow row, SceneSharedParameters sceneShared)
    {
        Model = row;
        var isPaid = row.MissionStatus == MissionStatus.Opened;
        SolvaneObjectIconPresenter.Initialize(new ReactiveProperty<ISolvaneObject?>(row.RewardItem), sceneShared);
        SolvaneObjectIconPresenter.Show(row.RewardItem is not null);
        PointPanel.Show(row is GuildUnionMissionRow);
        PointText.Text = $"{(row as GuildUnionMissionRow)?.GuildUnionPoint}點";
        (MissionName.Text, MissionDesc.Text, MissionShortName.Text, LimitedTimeText.Text) = (row.MissionName, row.MissionDesc, row.ShortName, row.LimitedTimeText);
        (MissionProgressGauge.MaxValue.Value, MissionProgressGauge.Value.Value, MissionProgressText.Text) = (row.MaxGaugeValue, row.CurrentGaugeValue, row.GaugeProgressText);
        LimitedTimeText.Source!.Color = PointText.Source!.Color = isPaid ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Dark;
        ShortNamePanel.Show(row.ShortName.Length > 0);
        MissionGaugeAreaPanel.Show(row.DisplayProgress && !isPaid);
        MissionClearImage.Show(isPaid);
        GetRewardButton.Show(row.CanGetReward);
        ChallengeButton.Show(row.CanChallenge);
        row.IsNew.Subscribe(isNew =>
        {
            MissionNewRibbon.Show(isNew && row.MissionStatus == MissionStatus.NotAchieved);
            MissionBadge.Show(!isNew && !isPaid && row is LimitedMissionRow);
            Emphasize(MissionNewRibbon, isNew && row.IsImportant);
            Emphasize(MissionBadge, !isNew && !isPaid && row.IsImportant);
        }).AddTo(LifetimeDisposables);

        MissionDetailButton.SubscribeClick(sceneShared.CanUserInput, row.NavigateToMissionDetailAsync).AddTo(LifetimeDisposables);
        RewardButton.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, row.NavigateToMissionRewardDetailAsync).AddTo(LifetimeDisposables);
        ChallengeButton.SubscribeClick(sceneShared.CanUserInput, () => MissionNavigate.ChallengeMissionNavigateAsync(row.ConductingWire, isBack: false)).AddTo(LifetimeDisposables);

        // Receiving takes this row out of its list, and has to outlive it.
        GetRewardButton.SubscribeClick(sceneShared.CanUserInput, () => row.GetRewardItemAsync(_clearEffectControler).PublishLast().AutoConnect()).AddTo(LifetimeDisposables);
    }

    /// <summary>Lets a mark beat for what matters.</summary>
    internal static void Emphasize(UIElement mark, bool isImportant)
    {
        var emphasis = mark.GetComponent<SimpleScaling>()!;
        emphasis.Stop();
        if (isImportant)
        {
            emphasis.Play();
        }
    }
}
