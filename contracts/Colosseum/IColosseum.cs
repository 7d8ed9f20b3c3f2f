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

    UnaryResult<ColosseumResponse> GetColosseumDataAsync();

    UnaryResult<ColosseumRankingBattleResultResponse> GetColosseumRankingBattleResultAsync();

    UnaryResult<ColosseumTutorialBattleResultResponse> GetColosseumTutorialBattleResultAsync();

    UnaryResult<ExecutingColosseumBattleResponse> GetExecutingColosseumPlayerBattleAsync(ColosseumPlayerBattleFieldType battleFieldType);

    UnaryResult<ColosseumRankingUserResponse[]> GetRankingUsersAsync();

    UnaryResult<ColosseumPlayerResponse> GetOtherPlayerResponseAsync(uint uid);

    UnaryResult<ColosseumPlayerResponse> GetShadowPlayerResponseAsync(uint shadowUid);

    UnaryResult<Unit> InviteToFriendBattleAsync(ChatRoomId chatRoomId, bool isRequiredNorification);

    UnaryResult<ColosseumPowerLimit[]> GetFriendBattlePowerLimitsAsync();

    UnaryResult<ColosseumPlayerResponse> GetTutorialCpuPlayerResponseAsync();

    UnaryResult<Unit> SetBattleRemainNumShopBuyReservedDateAsync();

    UnaryResult<ColosseumRecentBattleHistoryResponse[]> GetRecentBattleHistoryAsync();

    UnaryResult<ColosseumRankingBattlePointResetAndRewardGetResultResponse> GetRewardAndResetPointAsync();

    UnaryResult<ColosseumRankingBattleHomeInfoResponse> GetHomeInfoAsync();
}
