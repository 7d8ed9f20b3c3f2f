using Solvane.Share.Responses.Exchange;

namespace Solvane.Service.Api;

public interface IExchange : IRemoteService<IExchange>
{
    UnaryResult<ExchangeEventResponse> GetCurrentExchangeEventAsync();

    UnaryResult<ExchangeEventItemListResponse> GetExchangeItemsAsync();

    UnaryResult<ExchangeResultResponse> ExchangeItemAsync(int exchangeEventId, int itemId, int num);
}
