using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class Quest(Session session, GameTables tables) : IAnswers<IQuest>
{
    public UserQuestStatusResponse[] GetUserQuestStatusesAsync() => PlayerRecords.Quests(session.Player);

    public EventQuestGroupMasterResponse[] GetEventQuestsAsync() => tables.Server.EventQuestGroup;

    public EventCalendarResponse[] GetEventCalendarAsync() => [];

    public UserQuestTicketResponse[] GetUserQuestTicketsAsync() => [];

    public QuorinAssetSourceResponse[] GetCurrentRareMonsterIconAsync() => [];

    public int GetCountOfFriendPlayingBattleAsync() => 0;
}
