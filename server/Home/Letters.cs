using Solvane.Share.Responses.Home;

namespace Solvane.Server;

/// <summary>Letters wait until they are read; the gift box has then what came with them.</summary>
internal sealed class Letters(Session session, HomeTables tables, GiftBoxes gifts) : IAnswers<IHomeLoginBonus>
{
    private IEnumerable<LetterRow> Unread =>
        tables.Letter.Where(letter => letter.Day <= session.Player.Logins.Days && !session.Player.Readings.Letters.Contains(letter.Id));

    public HomeLoginBonusResponse[] GetAllBonusesAsync() => [.. Unread.Select(static letter => new HomeLoginBonusResponse { Master = letter })];

    public void SetBonusAlreadyReadAsync(string targetId)
    {
        if (Unread.FirstOrDefault(letter => letter.Id == targetId) is { } letter)
        {
            session.Player.Readings.Letters.Add(letter.Id);
            gifts.Send(session.Player, letter.Title, letter.Object);
        }
    }
}
