/*
 * Calls the IBook service for the accessory and character books: reading them, renewing the
 * character ones and receiving their rewards. Calls for a single entry pack one int id, a recipe
 * for accessories and a character group for characters, while their counterparts for several
 * entries send EmptyBody. The inherited Call gets the descriptor and the body and is typed with
 * the answer.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Book;

namespace Solvane.Service.Api;

public class IBookClient : ServiceClient<IBook>, IBook
{
    /// <summary>
    /// The literals must keep matching the method names without Async, as the compiler does not
    /// compare them.
    /// </summary>
    private static readonly Method<byte[], byte[]> GetRewardStatusMethod = UnaryMethod("IBook", "GetRewardStatus");
    private static readonly Method<byte[], byte[]> GetAllAccessoryBookMethod = UnaryMethod("IBook", "GetAllAccessoryBook");
    private static readonly Method<byte[], byte[]> GetAllCharacterBookMethod = UnaryMethod("IBook", "GetAllCharacterBook");
    private static readonly Method<byte[], byte[]> ReceiveAccessoryBookRewardMethod = UnaryMethod("IBook", "ReceiveAccessoryBookReward");
    private static readonly Method<byte[], byte[]> ReceiveAccessoryBookRewardMultiMethod = UnaryMethod("IBook", "ReceiveAccessoryBookRewardMulti");
    private static readonly Method<byte[], byte[]> ReceiveCharacterBookRewardMethod = UnaryMethod("IBook", "ReceiveCharacterBookReward");
    private static readonly Method<byte[], byte[]> ReceiveCharacterBookRewardMultiMethod = UnaryMethod("IBook", "ReceiveCharacterBookRewardMulti");
    private static readonly Method<byte[], byte[]> RenewCharacterBookMethod = UnaryMethod("IBook", "RenewCharacterBook");
    private static readonly Method<byte[], byte[]> RenewCharacterBooksMethod = UnaryMethod("IBook", "RenewCharacterBooks");

    public IBookClient()
    {
    }

    public IBookClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<BookTopResponse> GetRewardStatusAsync() =>
        Call<BookTopResponse>(GetRewardStatusMethod, EmptyBody);

    public UnaryResult<UserAccessoryBookResponse[]> GetAllAccessoryBookAsync() =>
        Call<UserAccessoryBookResponse[]>(GetAllAccessoryBookMethod, EmptyBody);

    public UnaryResult<UserCharacterBookResponse[]> GetAllCharacterBookAsync() =>
        Call<UserCharacterBookResponse[]>(GetAllCharacterBookMethod, EmptyBody);

    /// <summary>
    /// The int is a recipe id. ReceiveCharacterBookRewardAsync also takes an int, so a wrong id
    /// kind would not be caught by type.
    /// </summary>
    public UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardAsync(int recipeId) =>
        Call<AccessoryBookRewardGetResponse>(ReceiveAccessoryBookRewardMethod, Pack(recipeId));

    /// <summary>
    /// Sends no list of recipes: which rewards are meant is not for the caller to choose.
    /// </summary>
    public UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardMultiAsync() =>
        Call<AccessoryBookRewardGetResponse>(ReceiveAccessoryBookRewardMultiMethod, EmptyBody);

    /// <summary>
    /// Takes the id of a character group, not of a single character.
    /// </summary>
    public UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardAsync(int characterGroupId) =>
        Call<CharacterBookRewardGetResponse>(ReceiveCharacterBookRewardMethod, Pack(characterGroupId));

    public UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardMultiAsync() =>
        Call<CharacterBookRewardGetResponse>(ReceiveCharacterBookRewardMultiMethod, EmptyBody);

    /// <summary>
    /// Returns an array even though one group is asked for, the same type as
    /// RenewCharacterBooksAsync, so callers can treat both answers alike.
    /// </summary>
    public UnaryResult<UserCharacterBookResponse[]> RenewCharacterBookAsync(int characterGroupId) =>
        Call<UserCharacterBookResponse[]>(RenewCharacterBookMethod, Pack(characterGroupId));

    public UnaryResult<UserCharacterBookResponse[]> RenewCharacterBooksAsync() =>
        Call<UserCharacterBookResponse[]>(RenewCharacterBooksMethod, EmptyBody);

    /// <summary>
    /// The new client is made without an invoker or resolver.
    /// </summary>
    protected override ServiceClient<IBook> Create() => new IBookClient();
}
