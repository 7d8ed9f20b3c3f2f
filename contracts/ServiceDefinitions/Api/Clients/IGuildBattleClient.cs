/*
 * Sends the IGuildBattle requests, covering battle status, decks and roles, field moves and
 * reservations, results and ranking events. Each request method packs its arguments in declared
 * order, or uses EmptyBody, and passes the bytes with its static descriptor to the inherited Call,
 * naming the reply type. The client holds no battle state of its own, so fields, positions and ids
 * come from the caller each time. The remote names are uneven: some keep the Async suffix and some
 * do not, so they cannot be derived from the C# names.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Api;

public class IGuildBattleClient : ServiceClient<IGuildBattle>, IGuildBattle
{
    /// <summary>
    /// The Async suffix is part of this method string and must stay if the remote name is to remain
    /// the same.
    /// </summary>
    private static readonly Method<byte[], byte[]> GetTopStatusAsyncMethod = UnaryMethod("IGuildBattle", "GetTopStatusAsync");
    private static readonly Method<byte[], byte[]> GetCurrentGuildBattleAsyncMethod = UnaryMethod("IGuildBattle", "GetCurrentGuildBattleAsync");
    private static readonly Method<byte[], byte[]> UpdateAutoChangeRoleAsyncMethod = UnaryMethod("IGuildBattle", "UpdateAutoChangeRoleAsync");
    private static readonly Method<byte[], byte[]> UpdateGuildBattleDeckAsyncMethod = UnaryMethod("IGuildBattle", "UpdateGuildBattleDeckAsync");
    private static readonly Method<byte[], byte[]> UpdateGuildBattleDeckWithoutRoleChangeAsyncMethod = UnaryMethod("IGuildBattle", "UpdateGuildBattleDeckWithoutRoleChangeAsync");
    private static readonly Method<byte[], byte[]> UpdateGuildBattleRoleAsyncMethod = UnaryMethod("IGuildBattle", "UpdateGuildBattleRoleAsync");
    private static readonly Method<byte[], byte[]> MoveGuildBattleFieldAsyncMethod = UnaryMethod("IGuildBattle", "MoveGuildBattleFieldAsync");
    /// <summary>
    /// No Async in this string, although MoveGuildBattleFieldByManagerAsync has it; for
    /// MoveGuildBattleFieldAsync the string and the C# name agree.
    /// </summary>
    private static readonly Method<byte[], byte[]> MoveGuildBattleFieldByManagerMethod = UnaryMethod("IGuildBattle", "MoveGuildBattleFieldByManager");
    private static readonly Method<byte[], byte[]> MoveCountSinceLastAccessAsyncMethod = UnaryMethod("IGuildBattle", "MoveCountSinceLastAccessAsync");
    private static readonly Method<byte[], byte[]> ReserveGuildBattleFieldAsyncMethod = UnaryMethod("IGuildBattle", "ReserveGuildBattleFieldAsync");
    private static readonly Method<byte[], byte[]> ReserveGuildBattleFieldByManagerMethod = UnaryMethod("IGuildBattle", "ReserveGuildBattleFieldByManager");
    private static readonly Method<byte[], byte[]> CreateGuildBattleAsyncMethod = UnaryMethod("IGuildBattle", "CreateGuildBattleAsync");
    private static readonly Method<byte[], byte[]> GetUserReservedFieldsMethod = UnaryMethod("IGuildBattle", "GetUserReservedFields");
    private static readonly Method<byte[], byte[]> GetResultInfoAsyncMethod = UnaryMethod("IGuildBattle", "GetResultInfoAsync");
    private static readonly Method<byte[], byte[]> GetLastMatchingInfoAsyncMethod = UnaryMethod("IGuildBattle", "GetLastMatchingInfoAsync");
    private static readonly Method<byte[], byte[]> GetLast10AsyncMethod = UnaryMethod("IGuildBattle", "GetLast10Async");
    private static readonly Method<byte[], byte[]> EntryRankingEventMethod = UnaryMethod("IGuildBattle", "EntryRankingEvent");
    private static readonly Method<byte[], byte[]> GetEventRewardsMethod = UnaryMethod("IGuildBattle", "GetEventRewards");
    private static readonly Method<byte[], byte[]> GetLastDeckMethod = UnaryMethod("IGuildBattle", "GetLastDeck");

    public IGuildBattleClient()
    {
    }

    public IGuildBattleClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// GetTopStatusAsync() still sends a packed false, not EmptyBody.
    /// </summary>
    public UnaryResult<GuildBattleTopResponse> GetTopStatusAsync(bool withStampInfo = false) =>
        Call<GuildBattleTopResponse>(GetTopStatusAsyncMethod, Pack(withStampInfo));

    public UnaryResult<GuildBattleGuildEndPointResponse> GetCurrentGuildBattleAsync() =>
        Call<GuildBattleGuildEndPointResponse>(GetCurrentGuildBattleAsyncMethod, EmptyBody);

    public UnaryResult<UserResponse> UpdateAutoChangeRoleAsync(bool permitted) =>
        Call<UserResponse>(UpdateAutoChangeRoleAsyncMethod, Pack(permitted));

    public UnaryResult<UserResponse> UpdateGuildBattleDeckAsync(RoleType role, int id) =>
        Call<UserResponse>(UpdateGuildBattleDeckAsyncMethod, Pack(role, id));

    /// <summary>
    /// Same arguments and reply type as UpdateGuildBattleDeckAsync; on this side the difference
    /// lies entirely in which descriptor is used, so mixing them up would compile and send the
    /// other request.
    /// </summary>
    public UnaryResult<UserResponse> UpdateGuildBattleDeckWithoutRoleChangeAsync(RoleType role, int id) =>
        Call<UserResponse>(UpdateGuildBattleDeckWithoutRoleChangeAsyncMethod, Pack(role, id));

    public UnaryResult<UserResponse> UpdateGuildBattleRoleAsync(RoleType role) =>
        Call<UserResponse>(UpdateGuildBattleRoleAsyncMethod, Pack(role));

    /// <summary>
    /// Names no user in the body, unlike MoveGuildBattleFieldByManagerAsync; fieldType and pos are
    /// all that is sent.
    /// </summary>
    public UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldAsync(GuildBattleFieldType fieldType, PlayerPosition pos) =>
        Call<GuildBattleMoveFieldResponse>(MoveGuildBattleFieldAsyncMethod, Pack(fieldType, pos));

    /// <summary>
    /// Puts uid ahead of the field and position, giving three values where
    /// MoveGuildBattleFieldAsync sends two.
    /// </summary>
    public UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldByManagerAsync(
        uint uid,
        GuildBattleFieldType fieldType,
        PlayerPosition pos) =>
        Call<GuildBattleMoveFieldResponse>(MoveGuildBattleFieldByManagerMethod, Pack(uid, fieldType, pos));

    /// <summary>
    /// Sends the field and position the caller holds and returns a count response, not the reply
    /// type of the two move calls. Nothing is remembered here about the last access.
    /// </summary>
    public UnaryResult<GuildBattleMoveFieldCountResponse> MoveCountSinceLastAccessAsync(GuildBattleFieldType currentField, PlayerPosition pos) =>
        Call<GuildBattleMoveFieldCountResponse>(MoveCountSinceLastAccessAsyncMethod, Pack(currentField, pos));

    public UnaryResult<GuildBattleReservedFieldResponse> ReserveGuildBattleFieldAsync(
        bool secondEntry,
        GuildBattleFieldType fieldType,
        PlayerPosition pos) =>
        Call<GuildBattleReservedFieldResponse>(ReserveGuildBattleFieldAsyncMethod, Pack(secondEntry, fieldType, pos));

    /// <summary>
    /// uid comes first here as well: the body is uid, secondEntry, fieldType, pos, against
    /// secondEntry, fieldType, pos for ReserveGuildBattleFieldAsync. A body of one shape must not
    /// be paired with the other descriptor.
    /// </summary>
    public UnaryResult<GuildBattleReservedFieldResponse> ReserveGuildBattleFieldByManagerAsync(
        uint uid,
        bool secondEntry,
        GuildBattleFieldType fieldType,
        PlayerPosition pos) =>
        Call<GuildBattleReservedFieldResponse>(ReserveGuildBattleFieldByManagerMethod, Pack(uid, secondEntry, fieldType, pos));

    public UnaryResult<Unit> CreateGuildBattleAsync() =>
        Call<Unit>(CreateGuildBattleAsyncMethod, EmptyBody);

    public UnaryResult<GuildUserReservedFieldResponse[]> GetUserReservedFieldsAsync() =>
        Call<GuildUserReservedFieldResponse[]>(GetUserReservedFieldsMethod, EmptyBody);

    /// <summary>
    /// matchId goes before battleNo, and both are ints, so a swap would compile.
    /// GetLastMatchingInfoAsync gives the same reply type without needing either number.
    /// </summary>
    public UnaryResult<GuildBattleResultResponse> GetResultInfoAsync(int matchId, int battleNo) =>
        Call<GuildBattleResultResponse>(GetResultInfoAsyncMethod, Pack(matchId, battleNo));

    public UnaryResult<GuildBattleResultResponse> GetLastMatchingInfoAsync() =>
        Call<GuildBattleResultResponse>(GetLastMatchingInfoAsyncMethod, EmptyBody);

    /// <summary>
    /// Sends no count, and the client does not limit or check how many summaries come back.
    /// </summary>
    public UnaryResult<GuildBattleResultSummaryResponse[]> GetLast10Async() =>
        Call<GuildBattleResultSummaryResponse[]>(GetLast10AsyncMethod, EmptyBody);

    public UnaryResult<GuildBattleEventResponse> EntryRankingEventAsync(GuildBattleEventClassType entryClass, int entryId) =>
        Call<GuildBattleEventResponse>(EntryRankingEventMethod, Pack(entryClass, entryId));

    public UnaryResult<GuildBattleEventRewardResponse> GetEventRewardsAsync(int eventId) =>
        Call<GuildBattleEventRewardResponse>(GetEventRewardsMethod, Pack(eventId));

    public UnaryResult<GuildBattleLastDeckResponse[]> GetLastDeckAsync(long guildId) =>
        Call<GuildBattleLastDeckResponse[]>(GetLastDeckMethod, Pack(guildId));

    /// <summary>
    /// Starts from the parameterless constructor, so no invoker or resolver is passed from this
    /// instance to the new one.
    /// </summary>
    protected override ServiceClient<IGuildBattle> Create() => new IGuildBattleClient();
}
