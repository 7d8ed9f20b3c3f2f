using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Mission;

namespace Solvane.Service.Api;

public class IMissionClient : ServiceClient<IMission>, IMission
{
    private static readonly Method<byte[], byte[]> GetCurrentMissionsMethod = UnaryMethod("IMission", "GetCurrentMissions");
    private static readonly Method<byte[], byte[]> GetHomeMissionMethod = UnaryMethod("IMission", "GetHomeMission");
    private static readonly Method<byte[], byte[]> GetOpenedMissionsMethod = UnaryMethod("IMission", "GetOpenedMissions");
    private static readonly Method<byte[], byte[]> OpenNormalMissionRewardMethod = UnaryMethod("IMission", "OpenNormalMissionReward");
    private static readonly Method<byte[], byte[]> AlreadyReadTutorialMissionMethod = UnaryMethod("IMission", "AlreadyReadTutorialMission");
    private static readonly Method<byte[], byte[]> AlreadyReadLimitedTimeMissionMethod = UnaryMethod("IMission", "AlreadyReadLimitedTimeMission");
    private static readonly Method<byte[], byte[]> AlreadyReadNormalMissionMethod = UnaryMethod("IMission", "AlreadyReadNormalMission");
    private static readonly Method<byte[], byte[]> AlreadyReadGuildUnionMissionMethod = UnaryMethod("IMission", "AlreadyReadGuildUnionMission");
    private static readonly Method<byte[], byte[]> NotifedMissionGroupMethod = UnaryMethod("IMission", "NotifedMissionGroup");
    private static readonly Method<byte[], byte[]> GetGuildUnionMissionsMethod = UnaryMethod("IMission", "GetGuildUnionMissions");

    public IMissionClient()
    {
    }

    public IMissionClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<MissionResponse> GetCurrentMissionsAsync() =>
        Call<MissionResponse>(GetCurrentMissionsMethod, EmptyBody);

    public UnaryResult<HomeMissionResponse> GetHomeMissionAsync() =>
        Call<HomeMissionResponse>(GetHomeMissionMethod, EmptyBody);

    public UnaryResult<OpenedMissionResponse> GetOpenedMissionsAsync() =>
        Call<OpenedMissionResponse>(GetOpenedMissionsMethod, EmptyBody);

    public UnaryResult<NormalMissionRewardResultResponse> OpenNormalMissionRewardAsync(
        int missionScheduleId,
        int missionGroupId,
        int openedMissionOrder) =>
        Call<NormalMissionRewardResultResponse>(OpenNormalMissionRewardMethod, Pack(missionScheduleId, missionGroupId, openedMissionOrder));

    public UnaryResult<Unit> AlreadyReadTutorialMissionAsync() =>
        Call<Unit>(AlreadyReadTutorialMissionMethod, EmptyBody);

    public UnaryResult<Unit> AlreadyReadLimitedTimeMissionAsync() =>
        Call<Unit>(AlreadyReadLimitedTimeMissionMethod, EmptyBody);

    public UnaryResult<Unit> AlreadyReadNormalMissionAsync() =>
        Call<Unit>(AlreadyReadNormalMissionMethod, EmptyBody);

    public UnaryResult<Unit> AlreadyReadGuildUnionMissionAsync() =>
        Call<Unit>(AlreadyReadGuildUnionMissionMethod, EmptyBody);

    public UnaryResult<Unit> NotifedMissionGroupAsync() =>
        Call<Unit>(NotifedMissionGroupMethod, EmptyBody);

    public UnaryResult<GuildUnionMissionResponse[]> GetGuildUnionMissionsAsync(bool hasTutorialMission) =>
        Call<GuildUnionMissionResponse[]>(GetGuildUnionMissionsMethod, Pack(hasTutorialMission));

    protected override ServiceClient<IMission> Create() => new IMissionClient();
}
