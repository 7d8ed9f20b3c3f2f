/*
 * Declares the unary calls for a player's colosseum data: deck settings, battle results,
 * opponents, ranking and season rewards. IColosseumClient implements it and packs the arguments of
 * each call in the order declared here, so reordering parameters changes the request. Calls that
 * return Unit report success only by completing without an error.
 */
using System.Reactive;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;
using Solvane.Shared.Responses.Colosseum;

namespace Solvane.Service.Api;

public interface IColosseum : IRemoteService<IColosseum>
{
    UnaryResult<Unit> ChangeAutoOperationStrategyTypeAsync(
        int colosseumDeckId,
        RoleType roleType,
        AutoOperationStrategyType autoOperationStrategyType);

    UnaryResult<Unit> ChangeColosseumDeckNameAsync(int colosseumDeckId, string name);

    UnaryResult<Unit> ChangeDeckIdAsync(int colosseumDeckId, RoleType roleType, int deckId);

    UnaryResult<Unit> ChangeOperationRoleTypeAsync(int colosseumDeckId, RoleType roleType);

    [OnlyAsks]
    UnaryResult<ColosseumResponse> GetColosseumDataAsync();

    [OnlyAsks]
    UnaryResult<ColosseumRankingBattleResultResponse> GetColosseumRankingBattleResultAsync();

    [OnlyAsks]
    UnaryResult<ColosseumTutorialBattleResultResponse> GetColosseumTutorialBattleResultAsync();

    [OnlyAsks]
    UnaryResult<ExecutingColosseumBattleResponse> GetExecutingColosseumPlayerBattleAsync(ColosseumPlayerBattleFieldType battleFieldType);

    [OnlyAsks]
    UnaryResult<ColosseumRankingUserResponse[]> GetRankingUsersAsync();

    /// <summary>
    /// The uid belongs to a real player's entry; shadow opponents have their own call below, with
    /// the same reply type.
    /// </summary>
    [OnlyAsks]
    UnaryResult<ColosseumPlayerResponse> GetOtherPlayerResponseAsync(uint uid);

    [OnlyAsks]
    UnaryResult<ColosseumPlayerResponse> GetShadowPlayerResponseAsync(uint shadowUid);

    UnaryResult<Unit> InviteToFriendBattleAsync(ChatRoomId chatRoomId, bool isRequiredNorification);

    /// <summary>
    /// ToPower turns an entry into its power cap, where None means no cap.
    /// </summary>
    [OnlyAsks]
    UnaryResult<ColosseumPowerLimit[]> GetFriendBattlePowerLimitsAsync();

    [OnlyAsks]
    UnaryResult<ColosseumPlayerResponse> GetTutorialCpuPlayerResponseAsync();

    UnaryResult<Unit> SetBattleRemainNumShopBuyReservedDateAsync();

    [OnlyAsks]
    UnaryResult<ColosseumRecentBattleHistoryResponse[]> GetRecentBattleHistoryAsync();

    /// <summary>
    /// Unlike the other Get calls it lacks OnlyAsks, because it grants season rewards and resets
    /// points; FixPoint in the reply is the total after the reset.
    /// </summary>
    UnaryResult<ColosseumRankingBattlePointResetAndRewardGetResultResponse> GetRewardAndResetPointAsync();

    [OnlyAsks]
    UnaryResult<ColosseumRankingBattleHomeInfoResponse> GetHomeInfoAsync();
}
