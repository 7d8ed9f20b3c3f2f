using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>A mission: what it asks, how far the player is, and the way to where it is done.</summary>
public abstract class MissionRowPresenterBase : MissionProgressPresenterBase<MissionRow>
{
    [Stored]
    public Button MissionDetailButton { get; set; } = null!;

    [Stored]
    public Button ChallengeButton { get; set; } = null!;

    [Stored]
    public UIElement MissionNewRibbon { get; set; } = null!;

    public MissionRow Model { get; private set; } = null!;

    public override void Initialize(MissionRow row, SceneSharedParameters sceneShared)
    {
        Model = row;
        ShowMission(row.MissionName, row.MissionDesc, row.LimitedTimeText, row.IsOpened);
        ShowProgress(row.GaugeProgressText, row.CurrentGaugeValue, row.MaxGaugeValue);
        MissionGaugeAreaPanel.Show(row.DisplayProgress && !row.IsOpened);
        ChallengeButton.Show(row.CanChallenge);
        SetColor(LimitedTimeText);
        row.IsNew.Select(isNew => isNew && row.MissionStatus == MissionStatus.NotAchieved).SubscribeToShow(MissionNewRibbon).AddTo(LifetimeDisposables);
        MissionDetailButton.SubscribeClick(sceneShared.CanUserInput, row.NavigateToMissionDetailAsync).AddTo(LifetimeDisposables);
        ChallengeButton.SubscribeClick(sceneShared.CanUserInput, () => MissionNavigate.ChallengeMissionNavigateAsync(row.ConductingWire, isBack: false)).AddTo(LifetimeDisposables);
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

    /// <summary>What belongs to a mission that is over turns grey.</summary>
    protected void SetColor(TextElement text) => text.Source!.Color = Model.IsOpened ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Dark;
}
