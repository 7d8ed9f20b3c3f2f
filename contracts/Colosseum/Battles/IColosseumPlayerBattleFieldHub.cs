using System.Reactive;
using Solvane.ServerShare.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Shared.Enums;
using Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;

public interface IColosseumPlayerBattleFieldHub : IRemoteService<IColosseumPlayerBattleFieldHub>, IColosseumBattleFieldHub, IBattleFieldHub, IPlayerOperationHub
{
    /// <summary>Creates a colosseum field in which the player fights a party that the server operates.</summary>
    UnaryResult<ColosseumPlayerBattleFieldCreateResponse> CreateVsCpuBattleFieldAsync(ColosseumVsCpuPlayerBattleFieldCreateRequest request);

    /// <summary>Creates a colosseum field for two players.</summary>
    UnaryResult<ColosseumPlayerBattleFieldCreateResponse> CreateVsPlayerBattleFieldAsync(ColosseumVsPlayerBattleFieldCreateRequest request);

    /// <summary>Joins the field with the given id.</summary>
    UnaryResult<ColosseumPlayerBattleJoinResultResponse> JoinAsync(string battleFieldId, ColosseumPlayerBattleJoinRequest joinRequest);

    UnaryResult<Unit> SyncAsync(ColosseumPlayerBattleSyncRequest request);

    UnaryResult<int?> SwitchOperationPlayerAsync(int targetMemberId);

    /// <summary>Each change of the field's state.</summary>
    StreamingResult<ColosseumPlayerBattleFieldState> OnFieldStateChanged();

    StreamingResult<ColosseumPlayerBattleSyncRequest> OnWaitingForClientSync();

    /// <summary>One battle frame processed by the server.</summary>
    StreamingResult<ColosseumPlayerBattleFrameResponse> OnBattleFrameProcessed();

    /// <summary>A resurrection of a member has been reserved.</summary>
    StreamingResult<ColosseumPlayerBattleResurrectionReservedResponse> OnResurrectionReserved();
}
