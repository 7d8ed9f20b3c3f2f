/*
 * Implements ILoading over unary gRPC. Each call picks its static descriptor and passes it with a
 * body to the inherited Call; two calls send EmptyBody, while the device check packs its four
 * arguments first.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Shared.Responses.Loading;

namespace Solvane.Service.Api;

public class ILoadingClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ILoading>(callInvoker, resolver), ILoading
{
    /// <summary>
    /// Keeps Async in the name, unlike the two below, in step with the AsyncInPath attribute on the
    /// interface method.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetEventsAndPickupCharactersAsyncMethod = UnaryMethod("GetEventsAndPickupCharactersAsync");
    public static readonly Method<byte[], byte[]> IsInvalidSpecificationMethod = UnaryMethod("IsInvalidSpecification");
    public static readonly Method<byte[], byte[]> IsBunishedUserMethod = UnaryMethod("IsBunishedUser");

    public UnaryResult<LoadingEventsAndPickUpCharactersResponse> GetEventsAndPickupCharactersAsync() =>
        Call<LoadingEventsAndPickUpCharactersResponse>(GetEventsAndPickupCharactersAsyncMethod, EmptyBody);

    /// <summary>
    /// Pack receives the arguments in the interface's parameter order. The two strings are
    /// neighbours, so swapping them would still compile and send each text in the other's place.
    /// </summary>
    public UnaryResult<bool> IsInvalidSpecificationAsync(
        OperationgSystemType operationgSystemType,
        string systemInfoOriginalOperationSystemText,
        string deviceInfoText,
        int systemMemorySize) =>
        Call<bool>(IsInvalidSpecificationMethod, Pack(operationgSystemType, systemInfoOriginalOperationSystemText, deviceInfoText, systemMemorySize));

    public UnaryResult<bool> IsBunishedUserAsync() =>
        Call<bool>(IsBunishedUserMethod, EmptyBody);
}
