using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Quorin.Areas.PanelMission.Scripts;

/// <summary>A mission that covers a ninth of a picture.</summary>
public sealed class PanelMissionDetail(int panelMissionId, PanelMissionDetailResponse response)
{
    public int Number => response.Number;

    public MissionStatus Status => response.Status;

    public IObservable<Sprite?> PanelDetailImage => response.PanelDetailImage.LoadSpriteAsync();

    /// <summary>What the mission asks, as a picture. Boards without one say it in words.</summary>
    public IObservable<Sprite?>? DescImage => response.DescImage?.LoadSpriteAsync();

    public IObservable<Sprite?>? ClearIconImage => response.ClearIconImage?.LoadSpriteAsync();

    /// <summary>The cell as the popups about missions show it.</summary>
    public MissionRow PanelMissionMission { get; } = new CellMission(response) { MissionType = MissionType.Panel };

    /// <summary>Opens the reward. The last cell brings that of the whole board with it.</summary>
    public IObservable<PanelMissionOpenResultResponse> GetRewardAsync() => new SolvaneClient().PanelMission.OpenPanelMissionRewardAsync(panelMissionId, Number).Do(static reply =>
    {
        foreach (var item in reply.PanelMissionNormalRewards.Concat(reply.PanelMissionCompleteRewards ?? []))
        {
            ApplicationContext.Current.User.ReplaceUserData(item);
        }
    }).EvenIfLeft();

    private sealed class CellMission(PanelMissionDetailResponse cell) : MissionRow("任務內容", cell.MissionDesc, cell.ConductingWire, cell.MissionReward, 0, 1)
    {
        public override string MissionRewardInfoText => RewardItem is { } reward ? reward.Name + reward.Num.AsCount() : "";
    }
}
