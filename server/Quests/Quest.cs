using Solvane.Server.Battles;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class Quest(Session session, EventQuests events, QuestFares fares, StackRecords stock) : IAnswers<IQuest>
{
    public UserQuestStatusResponse[] GetUserQuestStatusesAsync() => QuestStatuses.Of(session.Player);

    /// <summary>The game asks for them when the player leaves a battle's result.</summary>
    public EventQuestGroupMasterResponse[] GetEventQuestsAsync()
    {
        QuestResults.PutAway(session.Player);
        return fares.Show(session.Player);
    }

    public EventQuestUnlockStatusResponse[] GetEventQuestUnlockStatusesAsync(int questId, QuestDifficulty difficulty) => events.UnlockStatusesOf(session.Player, new(questId, difficulty));

    /// <param name="type">Only gathering is chosen by the day.</param>
    /// <param name="questGroupId">Clients send the event's id here.</param>
    public void SetDailyEventQuestByTypeAsync(EventQuestType type, int questGroupId) => events.ChooseDaily(session.Player, type, questGroupId);

    public UserQuestTicketResponse[] GetUserQuestTicketsAsync() => stock.QuestTickets(session.Player);
}
