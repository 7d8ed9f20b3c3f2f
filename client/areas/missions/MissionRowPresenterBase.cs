/*
 * Draws what mission rows have in common: texts, gauge and the button for details. Derived
 * presenters call the base Initialize first and then add their own colours, marks and buttons. The
 * new ribbon is declared here but left for them to show.
 */
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>A mission: what it asks and how far the player is.</summary>
public abstract class MissionRowPresenterBase : MissionProgressPresenterBase<MissionRow>
{
    [Stored]
    public Button MissionDetailButton { get; set; } = null!;

    [Stored]
    public UIElement MissionNewRibbon { get; set; } = null!;

    /// <summary>
    /// Null until Initialize has run.
    /// </summary>
    public MissionRow Model { get; private set; } = null!;

    public override void Initialize(MissionRow row, SceneSharedParameters sceneShared)
    {
        Model = row;
        ShowMission(row.MissionName, row.MissionDesc, row.LimitedTimeText, row.IsClear);
        ShowProgress(row.GaugeProgressText, row.CurrentGaugeValue, row.MaxGaugeValue);
        // An opened mission hides its gauge even if the server asks for progress to be displayed.
        MissionGaugeAreaPanel.Show(row.DisplayProgress && !row.IsOpened);
        MissionDetailButton.SubscribeClick(sceneShared.CanUserInput, row.NavigateToMissionDetailAsync).AddTo(LifetimeDisposables);
    }

    /// <summary>Lets a mark beat for what matters.</summary>
    internal static void Emphasize(UIElement mark, bool isImportant)
    {
        var emphasis = mark.GetComponent<SimpleScaling>()!;
        // Stopping first lets a mark that no longer matters come to rest. The mark must carry a
        // SimpleScaling component.
        emphasis.Stop();
        if (isImportant)
        {
            emphasis.Play();
        }
    }
}
