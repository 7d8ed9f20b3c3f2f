using Solvane.Share.Responses.PanelMission;

namespace Solvane.Service.Api;

public interface IPanelMission : IRemoteService<IPanelMission>
{
    UnaryResult<PanelMissionResponse> GetCurrentPanelMissionAsync();

    UnaryResult<PanelMissionOpenResultResponse> OpenPanelMissionRewardAsync(int panelMissionId, int number);

    UnaryResult<HomePanelMissionResponse> GetHomePanelMissionAsync();
}
