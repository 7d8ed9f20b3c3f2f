using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class Quest(Session session, QuestProgressTables tables, StackRecords stock) : IAnswers<IQuest>
{
    public UserQuestStatusResponse[] GetUserQuestStatusesAsync() => QuestStatuses.Of(session.Player);

    public EventQuestGroupMasterResponse[] GetEventQuestsAsync() => tables.EventQuestGroup;

    public UserQuestTicketResponse[] GetUserQuestTicketsAsync() => stock.QuestTickets(session.Player);
}
