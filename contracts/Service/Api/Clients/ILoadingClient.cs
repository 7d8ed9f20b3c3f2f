using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Shared.Responses.Loading;

namespace Solvane.Service.Api;

public class ILoadingClient : ServiceClient<ILoading>, ILoading
{
    private static readonly Method<byte[], byte[]> GetEventsAndPickupCharactersAsyncMethod = UnaryMethod("ILoading", "GetEventsAndPickupCharactersAsync");
    private static readonly Method<byte[], byte[]> IsInvalidSpecificationMethod = UnaryMethod("ILoading", "IsInvalidSpecification");
    private static readonly Method<byte[], byte[]> IsBunishedUserMethod = UnaryMethod("ILoading", "IsBunishedUser");

    public ILoadingClient()
    {
    }

    public ILoadingClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<LoadingEventsAndPickUpCharactersResponse> GetEventsAndPickupCharactersAsync() =>
        Call<LoadingEventsAndPickUpCharactersResponse>(GetEventsAndPickupCharactersAsyncMethod, EmptyBody);

    public UnaryResult<bool> IsInvalidSpecificationAsync(
        OperationgSystemType operationgSystemType,
        string systemInfoOriginalOperationSystemText,
        string deviceInfoText,
        int systemMemorySize) =>
        Call<bool>(IsInvalidSpecificationMethod, Pack(operationgSystemType, systemInfoOriginalOperationSystemText, deviceInfoText, systemMemorySize));

    public UnaryResult<bool> IsBunishedUserAsync() =>
        Call<bool>(IsBunishedUserMethod, EmptyBody);

    protected override ServiceClient<ILoading> Create() => new ILoadingClient();
}
