using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Concierge;

namespace Solvane.ServiceDefinitions.Api;

public class IConciergeClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IConcierge>(callInvoker, resolver), IConcierge
{
    public static readonly Method<byte[], byte[]> GetRecommendActionMethod = UnaryMethod("GetRecommendAction");
    public static readonly Method<byte[], byte[]> LogRecommendActionAcceptanceMethod = UnaryMethod("LogRecommendActionAcceptance");
    public static readonly Method<byte[], byte[]> GetSelfIntroductionMasterMethod = UnaryMethod("GetSelfIntroductionMaster");

    public UnaryResult<IConciergeRecommendActionResponse> GetRecommendActionAsync() =>
        Call<IConciergeRecommendActionResponse>(GetRecommendActionMethod, EmptyBody);

    public UnaryResult<Unit> LogRecommendActionAcceptanceAsync(ConciergeRecommendAction action, Guid suggestionId) =>
        Call<Unit>(LogRecommendActionAcceptanceMethod, Pack(action, suggestionId));

    public UnaryResult<SelfIntroductionResponse> GetSelfIntroductionMasterAsync(SelfIntroductionCharacter character) =>
        Call<SelfIntroductionResponse>(GetSelfIntroductionMasterMethod, Pack(character));
}
