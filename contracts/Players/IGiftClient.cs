/*
 * Implements IGift by turning each call into a packed argument body and a static method
 * descriptor, then handing both to the inherited Call with the response type.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public class IGiftClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGift>(callInvoker, resolver), IGift
{
    public static readonly Method<byte[], byte[]> GetPagedUserGiftsMethod = UnaryMethod("GetPagedUserGifts");
    public static readonly Method<byte[], byte[]> OpenGiftMethod = UnaryMethod("OpenGift");
    public static readonly Method<byte[], byte[]> BulkOpenGiftMethod = UnaryMethod("BulkOpenGift");

    public UnaryResult<GiftPagedListResponse> GetPagedUserGiftsAsync(int targetPage) =>
        Call<GiftPagedListResponse>(GetPagedUserGiftsMethod, Pack(targetPage));

    /// <summary>
    /// The packed order, gift id and then page, follows the IGift signature.
    /// </summary>
    public UnaryResult<GiftOpenResultResponse> OpenGiftAsync(long giftId, int currentPage) =>
        Call<GiftOpenResultResponse>(OpenGiftMethod, Pack(giftId, currentPage));

    /// <summary>
    /// The whole id array is one argument, so opening three gifts makes one call, not three.
    /// </summary>
    public UnaryResult<GiftOpenResultResponse> BulkOpenGiftAsync(long[] giftIds, int currentPage) =>
        Call<GiftOpenResultResponse>(BulkOpenGiftMethod, Pack(giftIds, currentPage));
}
