using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

[StandIn]
internal sealed class NoQuestEvents : IAnswers<IQuest>
{
    public EventCalendarResponse[] GetEventCalendarAsync() => [];

    public QuorinAssetSourceResponse[] GetCurrentRareMonsterIconAsync() => [];

    public UserMainQuestAreaMapTreasureResponse[] GetUserQuestAreaTreasureAllAsync() => [];

    public UserMainQuestTriggerArticleResponse[] GetUserMainQuestTriggerArticleAllAsync() => [];
}
