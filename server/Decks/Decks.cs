using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;

namespace Solvane.Server;

internal sealed class Decks(Session session, DeckRecords records, Deeds deeds) : IAnswers<IDeck>, IAnswers<IUser>
{
    public DeckListResponse GetAllDataAsync() => records.Of(session.Player);

    public void CheckDeckAchieveStatusMissionAsync() =>
        deeds.Reach(session.Player, Deed.DeckPower, session.Player.Decks.Max(deck => records.PowerOf(session.Player, deck).TotalPower()));

    public void ChangeCurrentDeckAsync(RoleType roleType, int deckId)
    {
        var player = session.Player;
        Refusal.Unless(player.Decks.Exists(deck => deck.Role == roleType && deck.Id == deckId));
        player.Role = roleType;
        player.DeckIds[roleType] = deckId;
    }
}
