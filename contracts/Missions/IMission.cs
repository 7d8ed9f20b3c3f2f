/*
 * Declares the mission calls: queries marked OnlyAsks, and unmarked calls that open a reward or
 * record that missions were read or notified, which mostly return Unit.
 */
using System.Reactive;
using Solvane.Share.Responses.Mission;

namespace Solvane.Service.Api;

public interface IMission : IRemoteService<IMission>
{
    [OnlyAsks]
    UnaryResult<MissionResponse> GetCurrentMissionsAsync();

    [OnlyAsks]
    UnaryResult<HomeMissionResponse> GetHomeMissionAsync();

    [OnlyAsks]
    UnaryResult<OpenedMissionResponse> GetOpenedMissionsAsync();

    /// <summary>
    /// The schedule, group and order together pick the reward to open; the outcome comes back in
    /// the result.
    /// </summary>
    UnaryResult<NormalMissionRewardResultResponse> OpenNormalMissionRewardAsync(int missionScheduleId, int missionGroupId, int openedMissionOrder);

    UnaryResult<Unit> AlreadyReadTutorialMissionAsync();

    UnaryResult<Unit> AlreadyReadLimitedTimeMissionAsync();

    UnaryResult<Unit> AlreadyReadNormalMissionAsync();

    UnaryResult<Unit> AlreadyReadGuildUnionMissionAsync();

    UnaryResult<Unit> NotifedMissionGroupAsync();

    [OnlyAsks]
    UnaryResult<GuildUnionMissionResponse[]> GetGuildUnionMissionsAsync(bool hasTutorialMission);
}
