using Solvane.Share.Responses.Book;

namespace Solvane.Service.Api;

public interface IBook : IRemoteService<IBook>
{
    UnaryResult<BookTopResponse> GetRewardStatusAsync();

    UnaryResult<UserAccessoryBookResponse[]> GetAllAccessoryBookAsync();

    UnaryResult<UserCharacterBookResponse[]> GetAllCharacterBookAsync();

    UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardAsync(int recipeId);

    UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardMultiAsync();

    UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardAsync(int characterGroupId);

    UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardMultiAsync();

    UnaryResult<UserCharacterBookResponse[]> RenewCharacterBookAsync(int characterGroupId);

    UnaryResult<UserCharacterBookResponse[]> RenewCharacterBooksAsync();
}
