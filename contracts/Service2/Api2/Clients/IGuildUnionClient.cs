/*
 * Sends the IGuildUnion requests, which cover joining a union, forming one, removing a guild,
 * searching and leaving. Each request method selects a static descriptor, packs its arguments or
 * takes EmptyBody, and lets the inherited Call send them and read the reply. Calls declared with
 * Unit give back no data beyond completion, while others return a response object or array.
 * Nothing is cached between calls, so a caller that needs the state after a Unit call has to ask
 * for it separately.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Service2.Api2;

public class IGuildUnionClient : ServiceClient<IGuildUnion>, IGuildUnion
{
    /// <summary>
    /// Built once when the type is initialised and shared by all clients. The first string names
    /// the service and the second the method; the second omits the Async suffix that the C# methods
    /// carry.
    /// </summary>
    private static readonly Method<byte[], byte[]> JoinRequestMethod = UnaryMethod("IGuildUnion", "JoinRequest");
    private static readonly Method<byte[], byte[]> CancelJoinRequestMethod = UnaryMethod("IGuildUnion", "CancelJoinRequest");
    private static readonly Method<byte[], byte[]> ApproveRemoveGuildMethod = UnaryMethod("IGuildUnion", "ApproveRemoveGuild");
    private static readonly Method<byte[], byte[]> CancelApprovalRemoveGuildMethod = UnaryMethod("IGuildUnion", "CancelApprovalRemoveGuild");
    private static readonly Method<byte[], byte[]> GetRemoveTargetGuildMethod = UnaryMethod("IGuildUnion", "GetRemoveTargetGuild");
    private static readonly Method<byte[], byte[]> ApproveMethod = UnaryMethod("IGuildUnion", "Approve");
    private static readonly Method<byte[], byte[]> CancelApprovalMethod = UnaryMethod("IGuildUnion", "CancelApproval");
    private static readonly Method<byte[], byte[]> DeclineJoinRequestMethod = UnaryMethod("IGuildUnion", "DeclineJoinRequest");
    private static readonly Method<byte[], byte[]> JoinRequestsToMeMethod = UnaryMethod("IGuildUnion", "JoinRequestsToMe");
    private static readonly Method<byte[], byte[]> FormationMethod = UnaryMethod("IGuildUnion", "Formation");
    private static readonly Method<byte[], byte[]> RequestFormationMethod = UnaryMethod("IGuildUnion", "RequestFormation");
    private static readonly Method<byte[], byte[]> CancelRequestFormationMethod = UnaryMethod("IGuildUnion", "CancelRequestFormation");
    private static readonly Method<byte[], byte[]> GetRequestFormationsToMeMethod = UnaryMethod("IGuildUnion", "GetRequestFormationsToMe");
    private static readonly Method<byte[], byte[]> DeclineRequestFormationMethod = UnaryMethod("IGuildUnion", "DeclineRequestFormation");
    private static readonly Method<byte[], byte[]> GetRequestFromMeMethod = UnaryMethod("IGuildUnion", "GetRequestFromMe");
    private static readonly Method<byte[], byte[]> GetUnionMethod = UnaryMethod("IGuildUnion", "GetUnion");
    private static readonly Method<byte[], byte[]> SetRequestGuildInviteSettingMethod = UnaryMethod("IGuildUnion", "SetRequestGuildInviteSetting");
    private static readonly Method<byte[], byte[]> SearchGuildUnionMethod = UnaryMethod("IGuildUnion", "SearchGuildUnion");
    private static readonly Method<byte[], byte[]> LeaveMethod = UnaryMethod("IGuildUnion", "Leave");
    private static readonly Method<byte[], byte[]> SearchNotUnionGuildsMethod = UnaryMethod("IGuildUnion", "SearchNotUnionGuilds");
    private static readonly Method<byte[], byte[]> GetRequestFormationsNumMethod = UnaryMethod("IGuildUnion", "GetRequestFormationsNum");

    public IGuildUnionClient()
    {
    }

    public IGuildUnionClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// message is packed even when the caller leaves it out, so the body holds two values in either
    /// case. The default written here applies to calls through this class; calls through
    /// IGuildUnion use whatever default the interface declares.
    /// </summary>
    public UnaryResult<Unit> JoinRequestAsync(long unionId, string message = "") =>
        Call<Unit>(JoinRequestMethod, Pack(unionId, message));

    public UnaryResult<Unit> CancelJoinRequestAsync(long unionId) =>
        Call<Unit>(CancelJoinRequestMethod, Pack(unionId));

    /// <summary>
    /// This call, its cancellation and GetRemoveTargetGuildAsync share one request shape and one
    /// reply type, so the descriptor alone decides which action is requested.
    /// </summary>
    public UnaryResult<GuildUnionRemoveGuildRequestResponse> ApproveRemoveGuildAsync(long targetGuild) =>
        Call<GuildUnionRemoveGuildRequestResponse>(ApproveRemoveGuildMethod, Pack(targetGuild));

    public UnaryResult<GuildUnionRemoveGuildRequestResponse> CancelApprovalRemoveGuildAsync(long targetGuild) =>
        Call<GuildUnionRemoveGuildRequestResponse>(CancelApprovalRemoveGuildMethod, Pack(targetGuild));

    public UnaryResult<GuildUnionRemoveGuildRequestResponse> GetRemoveTargetGuildAsync(long targetGuild) =>
        Call<GuildUnionRemoveGuildRequestResponse>(GetRemoveTargetGuildMethod, Pack(targetGuild));

    /// <summary>
    /// Works on a guild id, as CancelApprovalAsync does, and not on the union id that
    /// JoinRequestAsync takes; both ids are long, so the compiler cannot tell them apart.
    /// </summary>
    public UnaryResult<GuildUnionResponse> ApproveAsync(long targetGuild) =>
        Call<GuildUnionResponse>(ApproveMethod, Pack(targetGuild));

    public UnaryResult<GuildUnionResponse> CancelApprovalAsync(long targetGuild) =>
        Call<GuildUnionResponse>(CancelApprovalMethod, Pack(targetGuild));

    public UnaryResult<Unit> DeclineJoinRequestAsync(long guildId) =>
        Call<Unit>(DeclineJoinRequestMethod, Pack(guildId));

    public UnaryResult<GuildUnionJoinRequestResponse[]> JoinRequestsToMeAsync() =>
        Call<GuildUnionJoinRequestResponse[]>(JoinRequestsToMeMethod, EmptyBody);

    /// <summary>
    /// Unlike RequestFormationAsync, which replies with Unit, this returns the union response
    /// itself.
    /// </summary>
    public UnaryResult<GuildUnionResponse> FormationAsync(long guildId) =>
        Call<GuildUnionResponse>(FormationMethod, Pack(guildId));

    public UnaryResult<Unit> RequestFormationAsync(long targetGuildId, string message = "") =>
        Call<Unit>(RequestFormationMethod, Pack(targetGuildId, message));

    /// <summary>
    /// Returns an array of formation requests, unlike CancelJoinRequestAsync, which returns Unit,
    /// so callers can take the list from the reply.
    /// </summary>
    public UnaryResult<GuildUnionFormationRequestResponse[]> CancelRequestFormationAsync(long targetGuildId) =>
        Call<GuildUnionFormationRequestResponse[]>(CancelRequestFormationMethod, Pack(targetGuildId));

    public UnaryResult<GuildUnionFormationRequestResponse[]> GetRequestFormationsToMeAsync() =>
        Call<GuildUnionFormationRequestResponse[]>(GetRequestFormationsToMeMethod, EmptyBody);

    public UnaryResult<GuildUnionFormationRequestResponse[]> DeclineRequestFormationAsync(long guildId) =>
        Call<GuildUnionFormationRequestResponse[]>(DeclineRequestFormationMethod, Pack(guildId));

    public UnaryResult<GuildUnionRequestResponse[]> GetRequestFromMeAsync() =>
        Call<GuildUnionRequestResponse[]>(GetRequestFromMeMethod, EmptyBody);

    /// <summary>
    /// A null unionId is packed as a value and not dropped: GetUnionAsync() sends a body with null
    /// in it, not EmptyBody, and GetUnionAsync(7) sends 7.
    /// </summary>
    public UnaryResult<GuildUnionResponse> GetUnionAsync(long? unionId = null) =>
        Call<GuildUnionResponse>(GetUnionMethod, Pack(unionId));

    public UnaryResult<GuildResponse> SetRequestGuildInviteSettingAsync(bool on, string comment) =>
        Call<GuildResponse>(SetRequestGuildInviteSettingMethod, Pack(on, comment));

    /// <summary>
    /// Takes the same five arguments in the same order as SearchNotUnionGuildsAsync but has its own
    /// descriptor and reply type. The two entry ids are both ints, and page is a third, so their
    /// order in Pack needs care.
    /// </summary>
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

    /// <summary>
    /// Uses the parameterless constructor, so the new client gets neither the invoker nor the
    /// resolver of this instance from here.
    /// </summary>
    protected override ServiceClient<IGuildUnion> Create() => new IGuildUnionClient();
}
