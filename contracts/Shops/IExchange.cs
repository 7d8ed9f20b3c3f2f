/*
 * Service contract for exchange events: two calls read the event and its offers, and
 * ExchangeItemAsync carries out an exchange.
 */
using Solvane.Share.Responses.Exchange;

namespace Solvane.Service.Api;

public interface IExchange : IRemoteService<IExchange>
{
    [OnlyAsks]
    UnaryResult<ExchangeEventResponse> GetCurrentExchangeEventAsync();

    [OnlyAsks]
    UnaryResult<ExchangeEventItemListResponse> GetExchangeItemsAsync();

    UnaryResult<ExchangeResultResponse> ExchangeItemAsync(int exchangeEventId, int itemId, int num);
}
