/*
 * Makes the IConcierge calls over gRPC. A recommended action can be fetched, its acceptance
 * logged, and a self-introduction fetched; each request goes to Call with its static descriptor
 * and a packed or empty body. The client remembers no suggestion between calls.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Concierge;

namespace Solvane.ServiceDefinitions.Api;

public class IConciergeClient : ServiceClient<IConcierge>, IConcierge
{
    private static readonly Method<byte[], byte[]> GetRecommendActionMethod = UnaryMethod("IConcierge", "GetRecommendAction");
    private static readonly Method<byte[], byte[]> LogRecommendActionAcceptanceMethod = UnaryMethod("IConcierge", "LogRecommendActionAcceptance");
    private static readonly Method<byte[], byte[]> GetSelfIntroductionMasterMethod = UnaryMethod("IConcierge", "GetSelfIntroductionMaster");

    public IConciergeClient()
    {
    }

    public IConciergeClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<IConciergeRecommendActionResponse> GetRecommendActionAsync() =>
        Call<IConciergeRecommendActionResponse>(GetRecommendActionMethod, EmptyBody);

    /// <summary>
    /// The caller must supply both the action and the suggestion's Guid, since nothing from
    /// GetRecommendActionAsync is stored here. The Unit reply carries no data, so completion is the
    /// only outcome to read.
    /// </summary>
    public UnaryResult<Unit> LogRecommendActionAcceptanceAsync(ConciergeRecommendAction action, Guid suggestionId) =>
        Call<Unit>(LogRecommendActionAcceptanceMethod, Pack(action, suggestionId));

    public UnaryResult<SelfIntroductionResponse> GetSelfIntroductionMasterAsync(SelfIntroductionCharacter character) =>
        Call<SelfIntroductionResponse>(GetSelfIntroductionMasterMethod, Pack(character));

    protected override ServiceClient<IConcierge> Create() => new IConciergeClient();
}
