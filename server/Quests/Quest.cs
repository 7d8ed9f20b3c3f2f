using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class Quest(Session session, EventQuests events, StackRecords stock) : IAnswers<IQuest>
{
    public UserQuestStatusResponse[] GetUserQuestStatusesAsync() => QuestStatuses.Of(session.Player);

    public EventQuestGroupMasterResponse[] GetEventQuestsAsync() => events.Of(session.Player);

    public UserQuestTicketResponse[] GetUserQuestTicketsAsync() => stock.QuestTickets(session.Player);
}
