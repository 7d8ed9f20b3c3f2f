/*
 * Keeps the player's character book by character group, with the reward category telling entries
 * of a group apart. A received reward therefore overwrites the entry of its own category and
 * leaves the group's others alone.
 */
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Data.Book;

/// <summary>How far the player has come with each character, by character group.</summary>
public sealed class UserCharacterBookCache(UserCharacterBookResponse[] data)
    : UserBookCache<UserCharacterBookResponse>(data, entry => entry.CharacterGroupId, entry => (int)entry.RewardCategory)
{
    public IReadOnlyDictionary<int, UserCharacterBookResponse[]> ByCharacterGroupId => ByKey;

    public IObservable<Unit> FetchAsync() => Fetch(new SolvaneClient().Book.GetAllCharacterBookAsync());

    /// <summary>
    /// The base class merges the reply and updates the user's data before the entries reach the
    /// subscriber.
    /// </summary>
    public IObservable<UserCharacterBookResponse[]> ReceiveReward(int characterGroupId) =>
        Receive(new SolvaneClient().Book.ReceiveCharacterBookRewardAsync(characterGroupId), reply => reply.CharacterBooks);

    /// <summary>Every reward that is waiting.</summary>
    public IObservable<UserCharacterBookResponse[]> ReceiveRewardMulti() =>
        Receive(new SolvaneClient().Book.ReceiveCharacterBookRewardMultiAsync(), reply => reply.CharacterBooks);
}
