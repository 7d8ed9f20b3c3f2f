using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Service2.Api2;

public class IGuildUnionClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGuildUnion>(callInvoker, resolver), IGuildUnion
{
    public static readonly Method<byte[], byte[]> JoinRequestMethod = UnaryMethod("JoinRequest");
    public static readonly Method<byte[], byte[]> CancelJoinRequestMethod = UnaryMethod("CancelJoinRequest");
    public static readonly Method<byte[], byte[]> ApproveRemoveGuildMethod = UnaryMethod("ApproveRemoveGuild");
    public static readonly Method<byte[], byte[]> CancelApprovalRemoveGuildMethod = UnaryMethod("CancelApprovalRemoveGuild");
    public static readonly Method<byte[], byte[]> GetRemoveTargetGuildMethod = UnaryMethod("GetRemoveTargetGuild");
    public static readonly Method<byte[], byte[]> ApproveMethod = UnaryMethod("Approve");
    public static readonly Method<byte[], byte[]> CancelApprovalMethod = UnaryMethod("CancelApproval");
    public static readonly Method<byte[], byte[]> DeclineJoinRequestMethod = UnaryMethod("DeclineJoinRequest");
    public static readonly Method<byte[], byte[]> JoinRequestsToMeMethod = UnaryMethod("JoinRequestsToMe");
    public static readonly Method<byte[], byte[]> FormationMethod = UnaryMethod("Formation");
    public static readonly Method<byte[], byte[]> RequestFormationMethod = UnaryMethod("RequestFormation");
    public static readonly Method<byte[], byte[]> CancelRequestFormationMethod = UnaryMethod("CancelRequestFormation");
    public static readonly Method<byte[], byte[]> GetRequestFormationsToMeMethod = UnaryMethod("GetRequestFormationsToMe");
    public static readonly Method<byte[], byte[]> DeclineRequestFormationMethod = UnaryMethod("DeclineRequestFormation");
    public static readonly Method<byte[], byte[]> GetRequestFromMeMethod = UnaryMethod("GetRequestFromMe");
    public static readonly Method<byte[], byte[]> GetUnionMethod = UnaryMethod("GetUnion");
    public static readonly Method<byte[], byte[]> SetRequestGuildInviteSettingMethod = UnaryMethod("SetRequestGuildInviteSetting");
    public static readonly Method<byte[], byte[]> SearchGuildUnionMethod = UnaryMethod("SearchGuildUnion");
    public static readonly Method<byte[], byte[]> LeaveMethod = UnaryMethod("Leave");
    public static readonly Method<byte[], byte[]> SearchNotUnionGuildsMethod = UnaryMethod("SearchNotUnionGuilds");
    public static readonly Method<byte[], byte[]> GetRequestFormationsNumMethod = UnaryMethod("GetRequestFormationsNum");

    public UnaryResult<Unit> JoinRequestAsync(long unionId, string message = "") =>
        Call<Unit>(JoinRequestMethod, Pack(unionId, message));

    public UnaryResult<Unit> CancelJoinRequestAsync(long unionId) =>
        Call<Unit>(CancelJoinRequestMethod, Pack(unionId));

    public UnaryResult<GuildUnionRemoveGuildRequestResponse> ApproveRemoveGuildAsync(long targetGuild) =>
        Call<GuildUnionRemoveGuildRequestResponse>(ApproveRemoveGuildMethod, Pack(targetGuild));

    public UnaryResult<GuildUnionRemoveGuildRequestResponse> CancelApprovalRemoveGuildAsync(long targetGuild) =>
        Call<GuildUnionRemoveGuildRequestResponse>(CancelApprovalRemoveGuildMethod, Pack(targetGuild));

    public UnaryResult<GuildUnionRemoveGuildRequestResponse> GetRemoveTargetGuildAsync(long targetGuild) =>
        Call<GuildUnionRemoveGuildRequestResponse>(GetRemoveTargetGuildMethod, Pack(targetGuild));

    public UnaryResult<GuildUnionResponse> ApproveAsync(long targetGuild) =>
        Call<GuildUnionResponse>(ApproveMethod, Pack(targetGuild));

    public UnaryResult<GuildUnionResponse> CancelApprovalAsync(long targetGuild) =>
        Call<GuildUnionResponse>(CancelApprovalMethod, Pack(targetGuild));

    public UnaryResult<Unit> DeclineJoinRequestAsync(long guildId) =>
        Call<Unit>(DeclineJoinRequestMethod, Pack(guildId));

    public UnaryResult<GuildUnionJoinRequestResponse[]> JoinRequestsToMeAsync() =>
        Call<GuildUnionJoinRequestResponse[]>(JoinRequestsToMeMethod, EmptyBody);

    public UnaryResult<GuildUnionResponse> FormationAsync(long guildId) =>
        Call<GuildUnionResponse>(FormationMethod, Pack(guildId));

    public UnaryResult<Unit> RequestFormationAsync(long targetGuildId, string message = "") =>
        Call<Unit>(RequestFormationMethod, Pack(targetGuildId, message));

    public UnaryResult<GuildUnionFormationRequestResponse[]> CancelRequestFormationAsync(long targetGuildId) =>
        Call<GuildUnionFormationRequestResponse[]>(CancelRequestFormationMethod, Pack(targetGuildId));

    public UnaryResult<GuildUnionFormationRequestResponse[]> GetRequestFormationsToMeAsync() =>
        Call<GuildUnionFormationRequestResponse[]>(GetRequestFormationsToMeMethod, EmptyBody);

    public UnaryResult<GuildUnionFormationRequestResponse[]> DeclineRequestFormationAsync(long guildId) =>
        Call<GuildUnionFormationRequestResponse[]>(DeclineRequestFormationMethod, Pack(guildId));

    public UnaryResult<GuildUnionRequestResponse[]> GetRequestFromMeAsync() =>
        Call<GuildUnionRequestResponse[]>(GetRequestFromMeMethod, EmptyBody);

    public UnaryResult<GuildUnionResponse> GetUnionAsync(long? unionId = null) =>
        Call<GuildUnionResponse>(GetUnionMethod, Pack(unionId));

    public UnaryResult<GuildResponse> SetRequestGuildInviteSettingAsync(bool on, string comment) =>
        Call<GuildResponse>(SetRequestGuildInviteSettingMethod, Pack(on, comment));

    public UnaryResult<GuildUnionSearchResponse> SearchGuildUnionAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        int page) =>
        Call<GuildUnionSearchResponse>(SearchGuildUnionMethod, Pack(battleEntryId1, battleEntryId2, atmosphere, experience, page));

    public UnaryResult<Unit> LeaveAsync() =>
        Call<Unit>(LeaveMethod, EmptyBody);

    public UnaryResult<GuildSearchResponse> SearchNotUnionGuildsAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        int page) =>
        Call<GuildSearchResponse>(SearchNotUnionGuildsMethod, Pack(battleEntryId1, battleEntryId2, atmosphere, experience, page));

    public UnaryResult<GuildUnionTopRequestResponse> GetRequestFormationsNumAsync() =>
        Call<GuildUnionTopRequestResponse>(GetRequestFormationsNumMethod, EmptyBody);
}
