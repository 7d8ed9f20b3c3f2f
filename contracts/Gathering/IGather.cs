/*
 * Contract for the gathering, expedition and tutorial calls, which IGatherClient implements as
 * unary requests. GatheringAsync, BeginCharacterHelpAsync and SelectHelpGatherPlaceAsync answer
 * with the same GatherResponse type as GetGatherStatusAsync, so one handler can take the result of
 * all four.
 */
using System.Reactive;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Service.Api;

public interface IGather : IRemoteService<IGather>
{
    [OnlyAsks]
    UnaryResult<GatherResponse> GetGatherStatusAsync(bool withRewards);

    /// <summary>
    /// One call covers one place; stockIds takes StockId values from that place's StockItems.
    /// </summary>
    UnaryResult<GatherResponse> GatheringAsync(GatherId gatherId, long[] stockIds);

    UnaryResult<GatherResponse> BeginCharacterHelpAsync(int crystalId, GatherId gatherId);

    [OnlyAsks]
    UnaryResult<ExpeditionSelectResponse> GetExpeditionSelectAsync();

    [OnlyAsks]
    UnaryResult<ExpeditionStatusResponse[]> GetRecevieExpeditionHistoriesAsync();

    UnaryResult<ExpeditionStatusResponse> DepartureExpeditionAsync(uint targetUid, string message);

    UnaryResult<GatherResponse> SelectHelpGatherPlaceAsync(long id, GatherId gatherId);

    UnaryResult<ExpeditionStatusResponse> ReturrnHomeAsync();

    [OnlyAsks]
    UnaryResult<SolvaneObjectResponse[]> GetExpeditionRewardAsync(long expeditionId);

    [OnlyAsks]
    UnaryResult<SolvaneObjectResponse[]> GetGatherCrystalsAsync();

    UnaryResult<Unit> CommitGatherTutorialAsync();

    UnaryResult<Unit> FinishGatherTutorialAsync();
}
