/*
 * Declares the panel mission calls: two OnlyAsks queries, and one that opens the reward of a
 * numbered panel.
 */
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Service.Api;

public interface IPanelMission : IRemoteService<IPanelMission>
{
    [OnlyAsks]
    UnaryResult<PanelMissionResponse> GetCurrentPanelMissionAsync();

    UnaryResult<PanelMissionOpenResultResponse> OpenPanelMissionRewardAsync(int panelMissionId, int number);

    [OnlyAsks]
    UnaryResult<HomePanelMissionResponse> GetHomePanelMissionAsync();
}
