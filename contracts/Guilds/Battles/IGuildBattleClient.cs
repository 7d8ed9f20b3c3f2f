/*
 * Sends the guild battle calls of IGuildBattle over gRPC. Each method turns its arguments into a
 * request body with Pack, or uses EmptyBody when it has none, and hands that body to Call with the
 * static descriptor of the remote method; the type argument of Call names the type of the answer.
 * Nothing is awaited or checked here, so the caller gets the UnaryResult just as Call returns it.
 * Remote name, argument order and response type form the contract with the server and have to
 * change on both sides together.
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

public class IGuildBattleClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGuildBattle>(callInvoker, resolver), IGuildBattle
{
    /// <summary>
    /// The descriptors are static, so they are built once and shared by the client instances. Both
    /// type parameters are byte[], so gRPC only sees finished bytes and the MessagePack work stays
    /// outside the descriptor.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetTopStatusAsyncMethod = UnaryMethod("GetTopStatusAsync");
    public static readonly Method<byte[], byte[]> GetCurrentGuildBattleAsyncMethod = UnaryMethod("GetCurrentGuildBattleAsync");
    public static readonly Method<byte[], byte[]> UpdateAutoChangeRoleAsyncMethod = UnaryMethod("UpdateAutoChangeRoleAsync");
    public static readonly Method<byte[], byte[]> UpdateGuildBattleDeckAsyncMethod = UnaryMethod("UpdateGuildBattleDeckAsync");
    public static readonly Method<byte[], byte[]> UpdateGuildBattleDeckWithoutRoleChangeAsyncMethod = UnaryMethod("UpdateGuildBattleDeckWithoutRoleChangeAsync");
    public static readonly Method<byte[], byte[]> UpdateGuildBattleRoleAsyncMethod = UnaryMethod("UpdateGuildBattleRoleAsync");
    public static readonly Method<byte[], byte[]> MoveGuildBattleFieldAsyncMethod = UnaryMethod("MoveGuildBattleFieldAsync");
    /// <summary>
    /// The remote name lacks the Async ending although the C# method has it, while names such as
    /// MoveGuildBattleFieldAsync keep it. The string can't be derived from the method name, so keep
    /// it as it stands when renaming.
    /// </summary>
    public static readonly Method<byte[], byte[]> MoveGuildBattleFieldByManagerMethod = UnaryMethod("MoveGuildBattleFieldByManager");
    public static readonly Method<byte[], byte[]> MoveCountSinceLastAccessAsyncMethod = UnaryMethod("MoveCountSinceLastAccessAsync");
    public static readonly Method<byte[], byte[]> ReserveGuildBattleFieldAsyncMethod = UnaryMethod("ReserveGuildBattleFieldAsync");
    public static readonly Method<byte[], byte[]> ReserveGuildBattleFieldByManagerMethod = UnaryMethod("ReserveGuildBattleFieldByManager");
    public static readonly Method<byte[], byte[]> CreateGuildBattleAsyncMethod = UnaryMethod("CreateGuildBattleAsync");
    public static readonly Method<byte[], byte[]> GetUserReservedFieldsMethod = UnaryMethod("GetUserReservedFields");
    public static readonly Method<byte[], byte[]> GetResultInfoAsyncMethod = UnaryMethod("GetResultInfoAsync");
    public static readonly Method<byte[], byte[]> GetLastMatchingInfoAsyncMethod = UnaryMethod("GetLastMatchingInfoAsync");
    public static readonly Method<byte[], byte[]> GetLast10AsyncMethod = UnaryMethod("GetLast10Async");
    public static readonly Method<byte[], byte[]> EntryRankingEventMethod = UnaryMethod("EntryRankingEvent");
    public static readonly Method<byte[], byte[]> GetEventRewardsMethod = UnaryMethod("GetEventRewards");
    public static readonly Method<byte[], byte[]> GetLastDeckMethod = UnaryMethod("GetLastDeck");

    /// <summary>
    /// The flag is packed even when it is false, so this call never sends EmptyBody. The default
    /// here serves calls made on this type; a call through an interface uses the default declared
    /// there.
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
    /// The body has the same shape as in UpdateGuildBattleDeckAsync, role and then id; only the
    /// descriptor tells the server which of the two updates is wanted.
    /// </summary>
    public UnaryResult<UserResponse> UpdateGuildBattleDeckWithoutRoleChangeAsync(RoleType role, int id) =>
        Call<UserResponse>(UpdateGuildBattleDeckWithoutRoleChangeAsyncMethod, Pack(role, id));

    public UnaryResult<UserResponse> UpdateGuildBattleRoleAsync(RoleType role) =>
        Call<UserResponse>(UpdateGuildBattleRoleAsyncMethod, Pack(role));

    public UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldAsync(GuildBattleFieldType fieldType, PlayerPosition pos) =>
        Call<GuildBattleMoveFieldResponse>(MoveGuildBattleFieldAsyncMethod, Pack(fieldType, pos));

    /// <summary>
    /// The body opens with uid, followed by the field and position that MoveGuildBattleFieldAsync
    /// sends, so the two descriptors expect different shapes and can't be exchanged.
    /// </summary>
    public UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldByManagerAsync(
        uint uid,
        GuildBattleFieldType fieldType,
        PlayerPosition pos) =>
        Call<GuildBattleMoveFieldResponse>(MoveGuildBattleFieldByManagerMethod, Pack(uid, fieldType, pos));

    public UnaryResult<GuildBattleMoveFieldCountResponse> MoveCountSinceLastAccessAsync(GuildBattleFieldType currentField, PlayerPosition pos) =>
        Call<GuildBattleMoveFieldCountResponse>(MoveCountSinceLastAccessAsyncMethod, Pack(currentField, pos));

    public UnaryResult<GuildBattleReservedFieldResponse> ReserveGuildBattleFieldAsync(
        bool secondEntry,
        GuildBattleFieldType fieldType,
        PlayerPosition pos) =>
        Call<GuildBattleReservedFieldResponse>(ReserveGuildBattleFieldAsyncMethod, Pack(secondEntry, fieldType, pos));

    /// <summary>
    /// Packs four values, uid, secondEntry, fieldType and pos, against the three of
    /// ReserveGuildBattleFieldAsync, which start at secondEntry.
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
    /// Both arguments are int, so the compiler would accept them swapped; matchId has to be packed
    /// before battleNo.
    /// </summary>
    public UnaryResult<GuildBattleResultResponse> GetResultInfoAsync(int matchId, int battleNo) =>
        Call<GuildBattleResultResponse>(GetResultInfoAsyncMethod, Pack(matchId, battleNo));

    /// <summary>
    /// Has the response type of GetResultInfoAsync but sends no match id, which leaves the choice
    /// of the match to the server.
    /// </summary>
    public UnaryResult<GuildBattleResultResponse> GetLastMatchingInfoAsync() =>
        Call<GuildBattleResultResponse>(GetLastMatchingInfoAsyncMethod, EmptyBody);

    public UnaryResult<GuildBattleResultSummaryResponse[]> GetLast10Async() =>
        Call<GuildBattleResultSummaryResponse[]>(GetLast10AsyncMethod, EmptyBody);

    public UnaryResult<GuildBattleEventResponse> EntryRankingEventAsync(GuildBattleEventClassType entryClass, int entryId) =>
        Call<GuildBattleEventResponse>(EntryRankingEventMethod, Pack(entryClass, entryId));

    public UnaryResult<GuildBattleEventRewardResponse> GetEventRewardsAsync(int eventId) =>
        Call<GuildBattleEventRewardResponse>(GetEventRewardsMethod, Pack(eventId));

    public UnaryResult<GuildBattleLastDeckResponse[]> GetLastDeckAsync(long guildId) =>
        Call<GuildBattleLastDeckResponse[]>(GetLastDeckMethod, Pack(guildId));
}
