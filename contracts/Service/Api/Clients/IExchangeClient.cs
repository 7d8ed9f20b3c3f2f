using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Exchange;

namespace Solvane.Service.Api;

public class IExchangeClient : ServiceClient<IExchange>, IExchange
{
    private static readonly Method<byte[], byte[]> GetCurrentExchangeEventMethod = UnaryMethod("IExchange", "GetCurrentExchangeEvent");
    private static readonly Method<byte[], byte[]> GetExchangeItemsMethod = UnaryMethod("IExchange", "GetExchangeItems");
    private static readonly Method<byte[], byte[]> ExchangeItemMethod = UnaryMethod("IExchange", "ExchangeItem");

    public IExchangeClient()
    {
    }

    public IExchangeClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<ExchangeEventResponse> GetCurrentExchangeEventAsync() =>
        Call<ExchangeEventResponse>(GetCurrentExchangeEventMethod, EmptyBody);

    public UnaryResult<ExchangeEventItemListResponse> GetExchangeItemsAsync() =>
        Call<ExchangeEventItemListResponse>(GetExchangeItemsMethod, EmptyBody);

    public UnaryResult<ExchangeResultResponse> ExchangeItemAsync(int exchangeEventId, int itemId, int num) =>
        Call<ExchangeResultResponse>(ExchangeItemMethod, Pack(exchangeEventId, itemId, num));

    protected override ServiceClient<IExchange> Create() => new IExchangeClient();
}
