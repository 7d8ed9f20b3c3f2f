using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Responses.Deck;

namespace Solvane.Server;

internal sealed class Decks(Session session, DeckRecords records) : IAnswers<IDeck>
{
    public DeckListResponse GetAllDataAsync() => records.Of(session.Player);

    /// <summary>There are no missions yet that a strong party could achieve.</summary>
    public void CheckDeckAchieveStatusMissionAsync()
    {
    }
}
