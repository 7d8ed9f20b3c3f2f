/*
 * Works out from a player's state which letters are still unread, and on reading marks the letter
 * and sends its gift. LostPages sets the mark that makes the letter without a day appear.
 */
using Solvane.Share.Responses.Home;

namespace Solvane.Server;

/// <summary>Letters wait until they are read; the gift box has then what came with them.</summary>
internal sealed class Letters(Session session, HomeTables tables, GiftBoxes gifts) : IAnswers<IHomeLoginBonus>
{
    /// <summary>
    /// A letter isn't lost if its day passes: one for day 3 still waits on day 5.
    /// </summary>
    private IEnumerable<LetterRow> Unread =>
        tables.Letter.Where(letter => letter.Day == 0 ? session.Player.Readings.MissesPages : letter.Day <= session.Player.Logins.Days && !session.Player.Readings.Letters.Contains(letter.Id));

    public HomeLoginBonusResponse[] GetAllBonusesAsync() => [.. Unread.Select(static letter => new HomeLoginBonusResponse { Master = letter })];

    public void SetBonusAlreadyReadAsync(string targetId)
    {
        // Searching only the unread letters means that a repeated or unknown id does nothing, so a
        // gift isn't sent twice for one reading.
        if (Unread.FirstOrDefault(letter => letter.Id == targetId) is { } letter)
        {
            if (letter.Day == 0)
            {
                session.Player.Readings.MissesPages = false;
            }
            else
            {
                session.Player.Readings.Letters.Add(letter.Id);
            }

            gifts.Send(session.Player, letter.Title, letter.Object);
        }
    }
}

/// <summary>Lets everybody know when an older copy has taken the place of a damaged state.</summary>
internal sealed class LostPages(Database database, Store store)
{
    public void Announce()
    {
        if (database.IsRestored)
        {
            if (database.IsPieced)
            {
                store.SkipIds();
            }

            foreach (var person in store.All<Player>().Where(static player => !player.IsResident))
            {
                // The mark stays until the player reads the letter, which clears it.
                store.Take(person).Readings.MissesPages = true;
            }
        }
    }
}
