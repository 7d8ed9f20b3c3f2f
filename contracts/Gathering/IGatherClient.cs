/*
 * Sends the IGather calls as unary gRPC requests. Each method hands Call a static method
 * descriptor and a request body, and names the response type that the reply is read as. Calls with
 * arguments build the body with Pack, and calls without arguments send EmptyBody. A new call
 * therefore needs a member in IGather, a descriptor and a method here.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Service.Api;

/// <summary>
/// The class adds no instance state of its own: the invoker and the resolver go straight to the
/// base class.
/// </summary>
public class IGatherClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGather>(callInvoker, resolver), IGather
{
    /// <summary>
    /// The descriptors are static, so all client instances share them. Both type arguments are
    /// byte[], so a descriptor says nothing about the request or response types; those are fixed
    /// only in the method that uses it. Each name is the interface method's name without the Async
    /// suffix.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetGatherStatusMethod = UnaryMethod("GetGatherStatus");
    public static readonly Method<byte[], byte[]> GatheringMethod = UnaryMethod("Gathering");
    public static readonly Method<byte[], byte[]> BeginCharacterHelpMethod = UnaryMethod("BeginCharacterHelp");
    public static readonly Method<byte[], byte[]> GetExpeditionSelectMethod = UnaryMethod("GetExpeditionSelect");
    /// <summary>
    /// The spelling of the string is part of the remote method's name, so correcting it here alone
    /// would address a different method.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetRecevieExpeditionHistoriesMethod = UnaryMethod("GetRecevieExpeditionHistories");
    public static readonly Method<byte[], byte[]> DepartureExpeditionMethod = UnaryMethod("DepartureExpedition");
    public static readonly Method<byte[], byte[]> SelectHelpGatherPlaceMethod = UnaryMethod("SelectHelpGatherPlace");
    /// <summary>
    /// The doubled r is likewise part of the name sent, and it matches ReturrnHomeAsync in the
    /// interface.
    /// </summary>
    public static readonly Method<byte[], byte[]> ReturrnHomeMethod = UnaryMethod("ReturrnHome");
    public static readonly Method<byte[], byte[]> GetExpeditionRewardMethod = UnaryMethod("GetExpeditionReward");
    public static readonly Method<byte[], byte[]> GetGatherCrystalsMethod = UnaryMethod("GetGatherCrystals");
    public static readonly Method<byte[], byte[]> CommitGatherTutorialMethod = UnaryMethod("CommitGatherTutorial");
    public static readonly Method<byte[], byte[]> FinishGatherTutorialMethod = UnaryMethod("FinishGatherTutorial");

    public UnaryResult<GatherResponse> GetGatherStatusAsync(bool withRewards) =>
        Call<GatherResponse>(GetGatherStatusMethod, Pack(withRewards));

    /// <summary>
    /// Pack takes the arguments in the order of the interface's parameters. The descriptor cannot
    /// reveal a swapped order, so keep the two in step when changing a signature.
    /// </summary>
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

    /// <summary>
    /// The id is packed as a long and comes before the place, the reverse of GatheringAsync, where
    /// the place comes first.
    /// </summary>
    public UnaryResult<GatherResponse> SelectHelpGatherPlaceAsync(long id, GatherId gatherId) =>
        Call<GatherResponse>(SelectHelpGatherPlaceMethod, Pack(id, gatherId));

    public UnaryResult<ExpeditionStatusResponse> ReturrnHomeAsync() =>
        Call<ExpeditionStatusResponse>(ReturrnHomeMethod, EmptyBody);

    public UnaryResult<SolvaneObjectResponse[]> GetExpeditionRewardAsync(long expeditionId) =>
        Call<SolvaneObjectResponse[]>(GetExpeditionRewardMethod, Pack(expeditionId));

    public UnaryResult<SolvaneObjectResponse[]> GetGatherCrystalsAsync() =>
        Call<SolvaneObjectResponse[]>(GetGatherCrystalsMethod, EmptyBody);

    /// <summary>
    /// Unit means that the reply carries no data; awaiting the result still tells the caller
    /// whether the call succeeded.
    /// </summary>
    public UnaryResult<Unit> CommitGatherTutorialAsync() =>
        Call<Unit>(CommitGatherTutorialMethod, EmptyBody);

    public UnaryResult<Unit> FinishGatherTutorialAsync() =>
        Call<Unit>(FinishGatherTutorialMethod, EmptyBody);
}
