using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Responses.Home;

namespace Solvane.Server;

/// <summary>Letters wait until they are read; the gift box has then what came with them.</summary>
internal sealed class Letters(Session session, GameTables tables, Possessions possessions) : IAnswers<IHomeLoginBonus>
{
    private IEnumerable<LetterRow> Unread =>
        tables.Server.Letter.Where(letter => letter.Day <= session.Player.Logins.Days && !session.Player.ReadLetters.Contains(letter.Id));

    public HomeLoginBonusResponse[] GetAllBonusesAsync() => [.. Unread.Select(static letter => new HomeLoginBonusResponse { Master = letter })];

    public void SetBonusAlreadyReadAsync(string targetId)
    {
        if (Unread.FirstOrDefault(letter => letter.Id == targetId) is { } letter)
        {
            session.Player.ReadLetters.Add(letter.Id);
            possessions.Send(session.Player, letter.Title, Possessions.ToReward(letter.Object));
        }
    }
}
