using Solvane.Share.Logics;
using Solvane.Share.Responses.Book;

namespace Solvane.Server;

/// <summary>Answers the calls about the character book, and how much waits in all books.</summary>
internal sealed class CharacterBook(Session session, CharacterBookRecords records, Possessions possessions, Deeds deeds, Hooks hooks) : IAnswers<IBook>
{
    public BookTopResponse GetRewardStatusAsync() => hooks.Fill(session.Player, new BookTopResponse());

    public UserCharacterBookResponse[] GetAllCharacterBookAsync() => records.Of(records.Renew(session.Player));

    public UserCharacterBookResponse[] RenewCharacterBooksAsync() => GetAllCharacterBookAsync();

    /// <summary>Clients take the answer for the whole book.</summary>
    public UserCharacterBookResponse[] RenewCharacterBookAsync(int characterGroupId) => GetAllCharacterBookAsync();

    public CharacterBookRewardGetResponse ReceiveCharacterBookRewardAsync(int characterGroupId) =>
        Grant([.. Waiting().Where(entry => entry.GroupId == characterGroupId)]);

    public CharacterBookRewardGetResponse ReceiveCharacterBookRewardMultiAsync() => Grant([.. Waiting().Take(GameRules.MostBookRewards)]);

    private IEnumerable<CharacterBookEntry> Waiting() => records.Waiting(records.Renew(session.Player));

    private CharacterBookRewardGetResponse Grant(CharacterBookEntry[] entries)
    {
        Array.ForEach(entries, static entry => entry.IsRewarded = true);
        var receipt = possessions.Give(session.Player, entries.SelectMany(records.RewardsOf));
        deeds.Report(session.Player, Deed.ReceiveBookReward, entries.Length);
        return new()
        {
            CharacterBooks = records.Of(entries),
            CharacterGetResults = [.. receipt.Characters],
            SolvaneUserData = possessions.Of(session.Player),
            MaxHasNumOverCount = receipt.Overflow.Count,
            OpenedObjects = receipt.Objects,
            ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds],
        };
    }
}
