/*
 * Client side of IColosseum, turning each interface method into one gRPC unary call. A method
 * packs its arguments into a byte array, or uses EmptyBody when it has none, and hands that with
 * its static method descriptor to Call, whose type argument names the reply type. The descriptors
 * carry only raw bytes, so the compiler cannot check that a descriptor, its packed arguments and
 * its reply type belong together. To add a call, extend the interface, add a descriptor and add a
 * method that pairs the two.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;
using Solvane.Shared.Responses.Colosseum;

namespace Solvane.Service.Api;

/// <summary>
/// Adds no instance state of its own; the invoker and the resolver go straight to the base class,
/// which supplies UnaryMethod, Pack, Call and EmptyBody.
/// </summary>
public class IColosseumClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IColosseum>(callInvoker, resolver), IColosseum
{
    /// <summary>
    /// Descriptors are static, so they are built once and shared by all client instances. The
    /// string is the interface method's name without the Async suffix; renaming a C# method does
    /// not change it, and a changed string addresses a different remote method.
    /// </summary>
    public static readonly Method<byte[], byte[]> ChangeAutoOperationStrategyTypeMethod = UnaryMethod("ChangeAutoOperationStrategyType");
    public static readonly Method<byte[], byte[]> ChangeColosseumDeckNameMethod = UnaryMethod("ChangeColosseumDeckName");
    public static readonly Method<byte[], byte[]> ChangeDeckIdMethod = UnaryMethod("ChangeDeckId");
    public static readonly Method<byte[], byte[]> ChangeOperationRoleTypeMethod = UnaryMethod("ChangeOperationRoleType");
    public static readonly Method<byte[], byte[]> GetColosseumDataMethod = UnaryMethod("GetColosseumData");
    public static readonly Method<byte[], byte[]> GetColosseumRankingBattleResultMethod = UnaryMethod("GetColosseumRankingBattleResult");
    public static readonly Method<byte[], byte[]> GetColosseumTutorialBattleResultMethod = UnaryMethod("GetColosseumTutorialBattleResult");
    public static readonly Method<byte[], byte[]> GetExecutingColosseumPlayerBattleMethod = UnaryMethod("GetExecutingColosseumPlayerBattle");
    public static readonly Method<byte[], byte[]> GetRankingUsersMethod = UnaryMethod("GetRankingUsers");
    public static readonly Method<byte[], byte[]> GetOtherPlayerResponseMethod = UnaryMethod("GetOtherPlayerResponse");
    public static readonly Method<byte[], byte[]> GetShadowPlayerResponseMethod = UnaryMethod("GetShadowPlayerResponse");
    public static readonly Method<byte[], byte[]> InviteToFriendBattleMethod = UnaryMethod("InviteToFriendBattle");
    public static readonly Method<byte[], byte[]> GetFriendBattlePowerLimitsMethod = UnaryMethod("GetFriendBattlePowerLimits");
    public static readonly Method<byte[], byte[]> GetTutorialCpuPlayerResponseMethod = UnaryMethod("GetTutorialCpuPlayerResponse");
    public static readonly Method<byte[], byte[]> SetBattleRemainNumShopBuyReservedDateMethod = UnaryMethod("SetBattleRemainNumShopBuyReservedDate");
    public static readonly Method<byte[], byte[]> GetRecentBattleHistoryMethod = UnaryMethod("GetRecentBattleHistory");
    public static readonly Method<byte[], byte[]> GetRewardAndResetPointMethod = UnaryMethod("GetRewardAndResetPoint");
    public static readonly Method<byte[], byte[]> GetHomeInfoMethod = UnaryMethod("GetHomeInfo");

    /// <summary>
    /// Packs three values in declared order. The deck stores one strategy per role, so roleType is
    /// needed to tell which one changes.
    /// </summary>
    public UnaryResult<Unit> ChangeAutoOperationStrategyTypeAsync(
        int colosseumDeckId,
        RoleType roleType,
        AutoOperationStrategyType autoOperationStrategyType) =>
        Call<Unit>(ChangeAutoOperationStrategyTypeMethod, Pack(colosseumDeckId, roleType, autoOperationStrategyType));

    public UnaryResult<Unit> ChangeColosseumDeckNameAsync(int colosseumDeckId, string name) =>
        Call<Unit>(ChangeColosseumDeckNameMethod, Pack(colosseumDeckId, name));

    /// <summary>
    /// Both ids are int, so swapping them inside Pack would still compile: deck 1, Healer, party
    /// deck 7 must be packed as 1, Healer, 7.
    /// </summary>
    public UnaryResult<Unit> ChangeDeckIdAsync(int colosseumDeckId, RoleType roleType, int deckId) =>
        Call<Unit>(ChangeDeckIdMethod, Pack(colosseumDeckId, roleType, deckId));

    public UnaryResult<Unit> ChangeOperationRoleTypeAsync(int colosseumDeckId, RoleType roleType) =>
        Call<Unit>(ChangeOperationRoleTypeMethod, Pack(colosseumDeckId, roleType));

    /// <summary>
    /// With no parameters there is nothing to pack, so the shared EmptyBody is sent.
    /// </summary>
    public UnaryResult<ColosseumResponse> GetColosseumDataAsync() =>
        Call<ColosseumResponse>(GetColosseumDataMethod, EmptyBody);

    public UnaryResult<ColosseumRankingBattleResultResponse> GetColosseumRankingBattleResultAsync() =>
        Call<ColosseumRankingBattleResultResponse>(GetColosseumRankingBattleResultMethod, EmptyBody);

    public UnaryResult<ColosseumTutorialBattleResultResponse> GetColosseumTutorialBattleResultAsync() =>
        Call<ColosseumTutorialBattleResultResponse>(GetColosseumTutorialBattleResultMethod, EmptyBody);

    /// <summary>
    /// The single enum argument is packed too; the reply's BattleFieldId and HostingEndPoint tell
    /// where the running battle is hosted.
    /// </summary>
    public UnaryResult<ExecutingColosseumBattleResponse> GetExecutingColosseumPlayerBattleAsync(ColosseumPlayerBattleFieldType battleFieldType) =>
        Call<ExecutingColosseumBattleResponse>(GetExecutingColosseumPlayerBattleMethod, Pack(battleFieldType));

    public UnaryResult<ColosseumRankingUserResponse[]> GetRankingUsersAsync() =>
        Call<ColosseumRankingUserResponse[]>(GetRankingUsersMethod, EmptyBody);

    public UnaryResult<ColosseumPlayerResponse> GetOtherPlayerResponseAsync(uint uid) =>
        Call<ColosseumPlayerResponse>(GetOtherPlayerResponseMethod, Pack(uid));

    /// <summary>
    /// Same request shape and reply type as GetOtherPlayerResponseAsync, so only the descriptor
    /// tells the two apart.
    /// </summary>
    public UnaryResult<ColosseumPlayerResponse> GetShadowPlayerResponseAsync(uint shadowUid) =>
        Call<ColosseumPlayerResponse>(GetShadowPlayerResponseMethod, Pack(shadowUid));

    public UnaryResult<Unit> InviteToFriendBattleAsync(ChatRoomId chatRoomId, bool isRequiredNorification) =>
        Call<Unit>(InviteToFriendBattleMethod, Pack(chatRoomId, isRequiredNorification));

    public UnaryResult<ColosseumPowerLimit[]> GetFriendBattlePowerLimitsAsync() =>
        Call<ColosseumPowerLimit[]>(GetFriendBattlePowerLimitsMethod, EmptyBody);

    public UnaryResult<ColosseumPlayerResponse> GetTutorialCpuPlayerResponseAsync() =>
        Call<ColosseumPlayerResponse>(GetTutorialCpuPlayerResponseMethod, EmptyBody);

    /// <summary>
    /// Despite the name, no date is sent: the request body is empty.
    /// </summary>
    public UnaryResult<Unit> SetBattleRemainNumShopBuyReservedDateAsync() =>
        Call<Unit>(SetBattleRemainNumShopBuyReservedDateMethod, EmptyBody);

    public UnaryResult<ColosseumRecentBattleHistoryResponse[]> GetRecentBattleHistoryAsync() =>
        Call<ColosseumRecentBattleHistoryResponse[]>(GetRecentBattleHistoryMethod, EmptyBody);

    /// <summary>
    /// Changes the player's season state although it takes no arguments, so do not call it merely
    /// to refresh a view; GetHomeInfoAsync serves that.
    /// </summary>
    public UnaryResult<ColosseumRankingBattlePointResetAndRewardGetResultResponse> GetRewardAndResetPointAsync() =>
        Call<ColosseumRankingBattlePointResetAndRewardGetResultResponse>(GetRewardAndResetPointMethod, EmptyBody);

    public UnaryResult<ColosseumRankingBattleHomeInfoResponse> GetHomeInfoAsync() =>
        Call<ColosseumRankingBattleHomeInfoResponse>(GetHomeInfoMethod, EmptyBody);
}
