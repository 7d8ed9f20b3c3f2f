/*
 * Calls the IBook service over gRPC. Each method hands a static method descriptor and a request
 * body to the inherited Call, whose type argument names the reply. Calls without a parameter send
 * EmptyBody, and those that name a recipe or a character group send the packed integer.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Book;

namespace Solvane.Service.Api;

public class IBookClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IBook>(callInvoker, resolver), IBook
{
    /// <summary>
    /// The string is the IBook method's name without Async. The descriptors all have the same
    /// byte[] to byte[] type, so pairing a call with the wrong one still compiles; field, string
    /// and method must be kept in step by hand.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetRewardStatusMethod = UnaryMethod("GetRewardStatus");
    public static readonly Method<byte[], byte[]> GetAllAccessoryBookMethod = UnaryMethod("GetAllAccessoryBook");
    public static readonly Method<byte[], byte[]> GetAllCharacterBookMethod = UnaryMethod("GetAllCharacterBook");
    public static readonly Method<byte[], byte[]> ReceiveAccessoryBookRewardMethod = UnaryMethod("ReceiveAccessoryBookReward");
    public static readonly Method<byte[], byte[]> ReceiveAccessoryBookRewardMultiMethod = UnaryMethod("ReceiveAccessoryBookRewardMulti");
    public static readonly Method<byte[], byte[]> ReceiveCharacterBookRewardMethod = UnaryMethod("ReceiveCharacterBookReward");
    public static readonly Method<byte[], byte[]> ReceiveCharacterBookRewardMultiMethod = UnaryMethod("ReceiveCharacterBookRewardMulti");
    public static readonly Method<byte[], byte[]> RenewCharacterBookMethod = UnaryMethod("RenewCharacterBook");
    public static readonly Method<byte[], byte[]> RenewCharacterBooksMethod = UnaryMethod("RenewCharacterBooks");

    public UnaryResult<BookTopResponse> GetRewardStatusAsync() =>
        Call<BookTopResponse>(GetRewardStatusMethod, EmptyBody);

    public UnaryResult<UserAccessoryBookResponse[]> GetAllAccessoryBookAsync() =>
        Call<UserAccessoryBookResponse[]>(GetAllAccessoryBookMethod, EmptyBody);

    public UnaryResult<UserCharacterBookResponse[]> GetAllCharacterBookAsync() =>
        Call<UserCharacterBookResponse[]>(GetAllCharacterBookMethod, EmptyBody);

    /// <summary>
    /// A recipe id and a character group id are both bare integers once packed, so only the
    /// descriptor tells this request from that of ReceiveCharacterBookRewardAsync.
    /// </summary>
    public UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardAsync(int recipeId) =>
        Call<AccessoryBookRewardGetResponse>(ReceiveAccessoryBookRewardMethod, Pack(recipeId));

    public UnaryResult<AccessoryBookRewardGetResponse> ReceiveAccessoryBookRewardMultiAsync() =>
        Call<AccessoryBookRewardGetResponse>(ReceiveAccessoryBookRewardMultiMethod, EmptyBody);

    public UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardAsync(int characterGroupId) =>
        Call<CharacterBookRewardGetResponse>(ReceiveCharacterBookRewardMethod, Pack(characterGroupId));

    public UnaryResult<CharacterBookRewardGetResponse> ReceiveCharacterBookRewardMultiAsync() =>
        Call<CharacterBookRewardGetResponse>(ReceiveCharacterBookRewardMultiMethod, EmptyBody);

    public UnaryResult<UserCharacterBookResponse[]> RenewCharacterBookAsync(int characterGroupId) =>
        Call<UserCharacterBookResponse[]>(RenewCharacterBookMethod, Pack(characterGroupId));

    /// <summary>
    /// Names no group, unlike RenewCharacterBookAsync; the names of the two descriptors differ only
    /// by one s.
    /// </summary>
    public UnaryResult<UserCharacterBookResponse[]> RenewCharacterBooksAsync() =>
        Call<UserCharacterBookResponse[]>(RenewCharacterBooksMethod, EmptyBody);
}
