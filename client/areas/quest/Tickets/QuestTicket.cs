using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Tickets of one kind that somebody holds.</summary>
public sealed class QuestTicket(int ticketId, uint uid, int num) : DisposableLogicBase
{
    public QuestTicket(UserQuestTicketResponse response)
        : this(response.TicketId, response.Uid, response.Num)
    {
    }

    public QuestTicket(BazaarTicketResponse response)
        : this(response.TicketId, response.Uid, response.Num)
    {
    }

    public int TicketId => ticketId;

    public uint Uid => uid;

    public int Num => num;

    public QuestTicketMasterResponse Master => QuestTicketMasterCache.ByTicketId[ticketId];

    public string Name => Master.Name;

    public string Desc => Master.Desc;

    public int Order => Master.Order;

    public bool CanDeal => Master.CanDeal;

    public bool IsReturnOnFail => Master.IsReturnOnFail;

    public static IObservable<QuestTicket[]> GetQuestTickets() =>
        new SolvaneClient().Quest.GetUserQuestTicketsAsync().Select(static reply => Array.ConvertAll(reply, static record => new QuestTicket(record)));

    /// <summary>Asks the server how many tickets the player holds.</summary>
    public static IObservable<Unit> RegisterUserQuestTicketCache() =>
        new SolvaneClient().Quest.GetUserQuestTicketsAsync().Do(ApplicationContext.Current.User.UserQuestTickets.RegisterCache).ToUnit();
}

/// <summary>Compares what quests ask for with the player's tickets.</summary>
public static class RequiredTickets
{
    public static int CountHeld(this SolvaneObjectResponse ticket) => ApplicationContext.Current.User.UserQuestTickets.GetHasNum(ticket.ObjectId);

    public static bool IsHeld(this SolvaneObjectResponse ticket) => ticket.CountHeld() >= ticket.Num;

    public static bool IsOfferedForTickets(this IQuestMasterResponse quest) => EventAndTicketQuestGroupCache.TicketQuestAll
        .SelectMany(static group => group.Master.UnlockedQuests)
        .Any(offered => (offered.QuestId, offered.Difficulty) == (quest.QuestId, quest.Difficulty));

    public static bool HasAnyTickets(this IQuestMasterResponse quest) => quest.RequireItems?.Any(static ticket => ticket.CountHeld() > 0) ?? false;

    public static bool HasEnoughTickets(this IQuestMasterResponse quest) => quest.RequireItems?.All(IsHeld) ?? true;
}
