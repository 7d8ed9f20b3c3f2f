using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>Quest tickets that are on sale. They are never discounted.</summary>
public sealed class BazaarQuestTicket(BazaarTicketResponse response)
    : BazaarOnSaleItem(response.BazaarTicketId, ObjectCategory.QuestTicket, response.TicketId, response.Num, response.UnitPrice, response.CloseDateTime)
{
    public static IObservable<BazaarItemCountElement[]> GetTicketsCount() => Service.GetTicketsCountAsync()
        .Select(static reply => Array.ConvertAll(reply, static item => new BazaarItemCountElement(ObjectCategory.QuestTicket, item.TicketId, item.Name, item.Count)));

    public static IObservable<BazaarQuestTicket[]> GetSellTicketList(int ticketId)
    {
        ApplicationContext.Current.BazaarContextSearchParam.TicketSearchId = ticketId;
        return Service.GetSellTicketListAsync(ticketId).Select(ListOf);
    }

    public static IObservable<BazaarQuestTicket[]> GetCompetitorBazaarQuestTicket(int ticketId) => Service.CheckCompetitorTicketAsync(ticketId).Select(ListOf);

    public static IObservable<BazaarHistoryListItemBase[]> GetSellTicketHistoryList(int ticketId) =>
        Service.GetTicketHistoryAsync(ticketId).Select(static reply => BazaarHistoryListItemBase.ListOf(tickets: reply));

    private static BazaarQuestTicket[] ListOf(BazaarSellTicketListResponse reply) => Array.ConvertAll(reply.BazaarTicketResponses, static listing => new BazaarQuestTicket(listing));
}
