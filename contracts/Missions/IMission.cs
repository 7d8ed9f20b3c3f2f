using System.Reactive;
using Solvane.Share.Responses.Mission;

namespace Solvane.Service.Api;

public interface IMission : IRemoteService<IMission>
{
    UnaryResult<MissionResponse> GetCurrentMissionsAsync();

    UnaryResult<HomeMissionResponse> GetHomeMissionAsync();

    UnaryResult<OpenedMissionResponse> GetOpenedMissionsAsync();

    UnaryResult<NormalMissionRewardResultResponse> OpenNormalMissionRewardAsync(int missionScheduleId, int missionGroupId, int openedMissionOrder);

    UnaryResult<Unit> AlreadyReadTutorialMissionAsync();

    UnaryResult<Unit> AlreadyReadLimitedTimeMissionAsync();

    UnaryResult<Unit> AlreadyReadNormalMissionAsync();

    UnaryResult<Unit> AlreadyReadGuildUnionMissionAsync();

    UnaryResult<Unit> NotifedMissionGroupAsync();

    UnaryResult<GuildUnionMissionResponse[]> GetGuildUnionMissionsAsync(bool hasTutorialMission);
}
