using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Service.Api;

public class IGatherClient : ServiceClient<IGather>, IGather
{
    private static readonly Method<byte[], byte[]> GetGatherStatusMethod = UnaryMethod("IGather", "GetGatherStatus");
    private static readonly Method<byte[], byte[]> GatheringMethod = UnaryMethod("IGather", "Gathering");
    private static readonly Method<byte[], byte[]> BeginCharacterHelpMethod = UnaryMethod("IGather", "BeginCharacterHelp");
    private static readonly Method<byte[], byte[]> GetExpeditionSelectMethod = UnaryMethod("IGather", "GetExpeditionSelect");
    private static readonly Method<byte[], byte[]> GetRecevieExpeditionHistoriesMethod = UnaryMethod("IGather", "GetRecevieExpeditionHistories");
    private static readonly Method<byte[], byte[]> DepartureExpeditionMethod = UnaryMethod("IGather", "DepartureExpedition");
    private static readonly Method<byte[], byte[]> SelectHelpGatherPlaceMethod = UnaryMethod("IGather", "SelectHelpGatherPlace");
    private static readonly Method<byte[], byte[]> ReturrnHomeMethod = UnaryMethod("IGather", "ReturrnHome");
    private static readonly Method<byte[], byte[]> GetExpeditionRewardMethod = UnaryMethod("IGather", "GetExpeditionReward");
    private static readonly Method<byte[], byte[]> GetGatherCrystalsMethod = UnaryMethod("IGather", "GetGatherCrystals");
    private static readonly Method<byte[], byte[]> CommitGatherTutorialMethod = UnaryMethod("IGather", "CommitGatherTutorial");
    private static readonly Method<byte[], byte[]> FinishGatherTutorialMethod = UnaryMethod("IGather", "FinishGatherTutorial");

    public IGatherClient()
    {
    }

    public IGatherClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<GatherResponse> GetGatherStatusAsync(bool withRewards) =>
        Call<GatherResponse>(GetGatherStatusMethod, Pack(withRewards));

    public UnaryResult<GatherResponse> GatheringAsync(GatherId gatherId, long[] stockIds) =>
        Call<GatherResponse>(GatheringMethod, Pack(gatherId, stockIds));

    public UnaryResult<GatherResponse> BeginCharacterHelpAsync(int crystalId, GatherId gatherId) =>
        Call<GatherResponse>(BeginCharacterHelpMethod, Pack(crystalId, gatherId));

    public UnaryResult<ExpeditionSelectResponse> GetExpeditionSelectAsync() =>
        Call<ExpeditionSelectResponse>(GetExpeditionSelectMethod, EmptyBody);

    public UnaryResult<ExpeditionStatusResponse[]> GetRecevieExpeditionHistoriesAsync() =>
        Call<ExpeditionStatusResponse[]>(GetRecevieExpeditionHistoriesMethod, EmptyBody);

    public UnaryResult<ExpeditionStatusResponse> DepartureExpeditionAsync(uint targetUid, string message) =>
        Call<ExpeditionStatusResponse>(DepartureExpeditionMethod, Pack(targetUid, message));

    public UnaryResult<GatherResponse> SelectHelpGatherPlaceAsync(long id, GatherId gatherId) =>
        Call<GatherResponse>(SelectHelpGatherPlaceMethod, Pack(id, gatherId));

    public UnaryResult<ExpeditionStatusResponse> ReturrnHomeAsync() =>
        Call<ExpeditionStatusResponse>(ReturrnHomeMethod, EmptyBody);

    public UnaryResult<SolvaneObjectResponse[]> GetExpeditionRewardAsync(long expeditionId) =>
        Call<SolvaneObjectResponse[]>(GetExpeditionRewardMethod, Pack(expeditionId));

    public UnaryResult<SolvaneObjectResponse[]> GetGatherCrystalsAsync() =>
        Call<SolvaneObjectResponse[]>(GetGatherCrystalsMethod, EmptyBody);

    public UnaryResult<Unit> CommitGatherTutorialAsync() =>
        Call<Unit>(CommitGatherTutorialMethod, EmptyBody);

    public UnaryResult<Unit> FinishGatherTutorialAsync() =>
        Call<Unit>(FinishGatherTutorialMethod, EmptyBody);

    protected override ServiceClient<IGather> Create() => new IGatherClient();
}
