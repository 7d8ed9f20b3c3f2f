/*
 * Client side of IExchange: turns each call into a unary gRPC request through the inherited Call,
 * with EmptyBody when there are no arguments and Pack when there are.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Exchange;

namespace Solvane.Service.Api;

public class IExchangeClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IExchange>(callInvoker, resolver), IExchange
{
    public static readonly Method<byte[], byte[]> GetCurrentExchangeEventMethod = UnaryMethod("GetCurrentExchangeEvent");
    public static readonly Method<byte[], byte[]> GetExchangeItemsMethod = UnaryMethod("GetExchangeItems");
    public static readonly Method<byte[], byte[]> ExchangeItemMethod = UnaryMethod("ExchangeItem");

    public UnaryResult<ExchangeEventResponse> GetCurrentExchangeEventAsync() =>
        Call<ExchangeEventResponse>(GetCurrentExchangeEventMethod, EmptyBody);

    public UnaryResult<ExchangeEventItemListResponse> GetExchangeItemsAsync() =>
        Call<ExchangeEventItemListResponse>(GetExchangeItemsMethod, EmptyBody);

    /// <summary>
    /// All three arguments are ints, so a swapped order would still compile but ask for a different
    /// exchange. Keep event, item, count.
    /// </summary>
    public UnaryResult<ExchangeResultResponse> ExchangeItemAsync(int exchangeEventId, int itemId, int num) =>
        Call<ExchangeResultResponse>(ExchangeItemMethod, Pack(exchangeEventId, itemId, num));
}
