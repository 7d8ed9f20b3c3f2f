/*
 * Implements IMission over gRPC, turning each interface method into one request. A method picks
 * its static descriptor, supplies a body, and passes both to the inherited Call, whose type
 * argument must match the reply the server sends. Calls without arguments use EmptyBody, while the
 * others serialize their arguments with Pack. The class adds no state of its own beyond the static
 * descriptors, which all instances share.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Mission;

namespace Solvane.Service.Api;

public class IMissionClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IMission>(callInvoker, resolver), IMission
{
    /// <summary>
    /// These names form part of the contract with the server: they equal the interface method names
    /// without Async. Renaming only the C# method leaves the request unchanged, but changing a
    /// string here makes the call miss its remote method.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetCurrentMissionsMethod = UnaryMethod("GetCurrentMissions");
    public static readonly Method<byte[], byte[]> GetHomeMissionMethod = UnaryMethod("GetHomeMission");
    public static readonly Method<byte[], byte[]> GetOpenedMissionsMethod = UnaryMethod("GetOpenedMissions");
    public static readonly Method<byte[], byte[]> OpenNormalMissionRewardMethod = UnaryMethod("OpenNormalMissionReward");
    public static readonly Method<byte[], byte[]> AlreadyReadTutorialMissionMethod = UnaryMethod("AlreadyReadTutorialMission");
    public static readonly Method<byte[], byte[]> AlreadyReadLimitedTimeMissionMethod = UnaryMethod("AlreadyReadLimitedTimeMission");
    public static readonly Method<byte[], byte[]> AlreadyReadNormalMissionMethod = UnaryMethod("AlreadyReadNormalMission");
    public static readonly Method<byte[], byte[]> AlreadyReadGuildUnionMissionMethod = UnaryMethod("AlreadyReadGuildUnionMission");
    /// <summary>
    /// The spelling "Notifed" goes out in the request, so it can change only together with the
    /// server.
    /// </summary>
    public static readonly Method<byte[], byte[]> NotifedMissionGroupMethod = UnaryMethod("NotifedMissionGroup");
    public static readonly Method<byte[], byte[]> GetGuildUnionMissionsMethod = UnaryMethod("GetGuildUnionMissions");

    public UnaryResult<MissionResponse> GetCurrentMissionsAsync() =>
        Call<MissionResponse>(GetCurrentMissionsMethod, EmptyBody);

    public UnaryResult<HomeMissionResponse> GetHomeMissionAsync() =>
        Call<HomeMissionResponse>(GetHomeMissionMethod, EmptyBody);

    public UnaryResult<OpenedMissionResponse> GetOpenedMissionsAsync() =>
        Call<OpenedMissionResponse>(GetOpenedMissionsMethod, EmptyBody);

    /// <summary>
    /// Pack takes the three values in the interface's parameter order. As they are all ints,
    /// swapping two would still compile but would ask for a different reward.
    /// </summary>
    public UnaryResult<NormalMissionRewardResultResponse> OpenNormalMissionRewardAsync(
        int missionScheduleId,
        int missionGroupId,
        int openedMissionOrder) =>
        Call<NormalMissionRewardResultResponse>(OpenNormalMissionRewardMethod, Pack(missionScheduleId, missionGroupId, openedMissionOrder));

    /// <summary>
    /// Unit carries no data, so the awaited result tells the caller only that the call completed.
    /// </summary>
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

    /// <summary>
    /// The flag comes from the caller and travels as the only value in the body.
    /// </summary>
    public UnaryResult<GuildUnionMissionResponse[]> GetGuildUnionMissionsAsync(bool hasTutorialMission) =>
        Call<GuildUnionMissionResponse[]>(GetGuildUnionMissionsMethod, Pack(hasTutorialMission));
}
