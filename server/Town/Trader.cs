/*
 * Trades a player's materials for the goods on offer. The calendar gives the current week, whose
 * first day serves as its id. Trades keeps the player's counts under that id, and LeftOf subtracts
 * them from an offer's limit. An exchange runs through its checks, takes the materials, gives the
 * goods and then adds to the count.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Exchange;

namespace Solvane.Server;

/// <summary>Takes materials for goods. His limits begin anew each week.</summary>
internal sealed class Trader(Session session, TownTables town, Possessions possessions, Calendar calendar, Deeds deeds) : IAnswers<IExchange>
{
    private Player Player => session.Player;

    public ExchangeEventResponse GetCurrentExchangeEventAsync()
    {
        var week = calendar.Latest("Trade", 1);
        return new() { ExchangeEventId = DateOnly.FromDateTime(week.From).DayNumber, FromDate = week.From, ToDate = week.To, IsOpen = calendar.Now < week.To };
    }

    /// <summary>
    /// Material carries the number that the player holds, and RequireNum what a single trade costs.
    /// </summary>
    public ExchangeEventItemListResponse GetExchangeItemsAsync() => new()
    {
        ExchangeEvent = GetCurrentExchangeEventAsync(),
        Items = [.. town.TradeOffer.Select(offer => new ExchangeItemResponse
        {
            ItemId = offer.Id,
            Order = offer.Id,
            Item = offer.Item.ToRecord(),
            HasNum = Held(offer.Item),
            CanBuyNum = LeftOf(offer),
            MaterialSet = [.. offer.Materials.Select((material, index) => new ExchangeMaterialResponse
            {
                Order = index, Material = (material with { Count = Held(material) }).ToRecord(), RequireNum = material.Count,
            })],
        })],
    };

    public ExchangeResultResponse ExchangeItemAsync(int exchangeEventId, int itemId, int num)
    {
        var week = GetCurrentExchangeEventAsync();
        var offer = Array.Find(town.TradeOffer, offer => offer.Id == itemId);
        // The first check that fails names the result. TryTake stands last because it takes the
        // materials, which may go only once the offer, week, limit and room are in order. LeftOf
        // is null for an offer without a limit, and null < num is false, so such an offer passes.
        var result = offer is null || num is < 1 or > GameRules.MostTrades ? ExchangeResultType.PurchaseFailed
            : !week.IsOpen || exchangeEventId != week.ExchangeEventId ? ExchangeResultType.OutOfPeriod
            : LeftOf(offer) < num ? ExchangeResultType.PurchaseLimit
            : !possessions.HasRoom(Player, offer.Item * num) ? ExchangeResultType.PossessionLimit
            : !possessions.TryTake(Player, offer.Materials.Select(material => material * num)) ? ExchangeResultType.NotEnoughExchangeMaterial
            : ExchangeResultType.Purchased;
        if (result != ExchangeResultType.Purchased)
        {
            return new() { Result = result, LatestEventToDate = week.IsOpen ? week.FromDate : week.ToDate };
        }

        var receipt = possessions.Give(Player, offer!.Item * num);
        Trades()[itemId] = Trades().GetValueOrDefault(itemId) + num;
        deeds.Report(Player, Deed.Exchange, num, itemId);
        return new()
        {
            OpenedObjects = receipt.Objects,
            SolvaneUserData = possessions.Of(Player),
            ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds],
            CharacterGetResults = [.. receipt.Characters],
            LatestEventToDate = week.ToDate,
        };
    }

    private int Held(Reward thing) => (int)possessions.Count(Player, thing.Category, thing.Id);

    /// <summary>
    /// With a limit of 5 and 3 traded this week, 2 are left.
    /// </summary>
    private int? LeftOf(TradeOfferRow offer) => offer.Limit > 0 ? offer.Limit - Trades().GetValueOrDefault(offer.Id) : null;

    private Dictionary<int, int> Trades()
    {
        var (state, week) = (Player.Town, GetCurrentExchangeEventAsync().ExchangeEventId);
        // The old counts are dropped on the first look in a new week, so even listing the offers
        // can change the state.
        if (state.TradeEventId != week)
        {
            (state.TradeEventId, state.Trades) = (week, []);
        }

        return state.Trades;
    }
}
