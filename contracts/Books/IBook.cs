/*
 * Remote contract of the accessory and character books. Status and lists are read through the
 * calls marked OnlyAsks; receiving rewards and renewing entries carry no such mark.
 */
using Solvane.Share.Responses.Book;

namespace Solvane.Service.Api;

public interface IBook : IRemoteService<IBook>
{
    [OnlyAsks]
    UnaryResult<BookTopResponse> GetRewardStatusAsync();

    [OnlyAsks]
    UnaryResult<UserAccessoryBookResponse[]> GetAllAccessoryBookAsync();

    [OnlyAsks]
    UnaryResult<UserCharacterBookResponse[]> GetAllCharacterBookAsync();

    /// <summary>
    /// The entry is named by its recipe id, not by the AccessoryId that UserAccessoryBookResponse
    /// also carries.
    /// </summary>
    UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardAsync(int recipeId);

    UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardMultiAsync();

    UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardAsync(int characterGroupId);

    UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardMultiAsync();

    UnaryResult<UserCharacterBookResponse[]> RenewCharacterBookAsync(int characterGroupId);

    UnaryResult<UserCharacterBookResponse[]> RenewCharacterBooksAsync();
}
