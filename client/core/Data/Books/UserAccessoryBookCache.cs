/*
 * Keeps the player's accessory book by recipe and updates it from server replies. FetchAsync
 * replaces the whole book, whereas the reward calls merge only the entries in the reply, matching
 * them by accessory id within the recipe.
 */
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Data.Book;

/// <summary>The accessories that the player has had, by recipe.</summary>
public sealed class UserAccessoryBookCache(UserAccessoryBookResponse[] datas)
    : UserBookCache<UserAccessoryBookResponse>(datas, entry => entry.RecipeId, entry => entry.AccessoryId)
{
    /// <summary>
    /// Read it again after a fetch, which puts a new dictionary in place.
    /// </summary>
    public IReadOnlyDictionary<int, UserAccessoryBookResponse[]> ByRecipeId => ByKey;

    public IObservable<Unit> FetchAsync() => Fetch(new SolvaneClient().Book.GetAllAccessoryBookAsync());

    public IObservable<UserAccessoryBookResponse[]> ReceiveReward(int recipeId) =>
        Receive(new SolvaneClient().Book.ReceiveAccessoryBookRewardAsync(recipeId), reply => reply.AccessoryBooks);

    /// <summary>Every reward that is waiting.</summary>
    public IObservable<UserAccessoryBookResponse[]> ReceiveRewardMulti() =>
        Receive(new SolvaneClient().Book.ReceiveAccessoryBookRewardMultiAsync(), reply => reply.AccessoryBooks);
}
