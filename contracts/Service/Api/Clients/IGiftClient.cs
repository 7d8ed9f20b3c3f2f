using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public class IGiftClient : ServiceClient<IGift>, IGift
{
    private static readonly Method<byte[], byte[]> GetPagedUserGiftsMethod = UnaryMethod("IGift", "GetPagedUserGifts");
    private static readonly Method<byte[], byte[]> OpenGiftMethod = UnaryMethod("IGift", "OpenGift");
    private static readonly Method<byte[], byte[]> BulkOpenGiftMethod = UnaryMethod("IGift", "BulkOpenGift");

    public IGiftClient()
    {
    }

    public IGiftClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<GiftPagedListResponse> GetPagedUserGiftsAsync(int targetPage) =>
        Call<GiftPagedListResponse>(GetPagedUserGiftsMethod, Pack(targetPage));

    public UnaryResult<GiftOpenResultResponse> OpenGiftAsync(long giftId, int currentPage) =>
        Call<GiftOpenResultResponse>(OpenGiftMethod, Pack(giftId, currentPage));

    public UnaryResult<GiftOpenResultResponse> BulkOpenGiftAsync(long[] giftIds, int currentPage) =>
        Call<GiftOpenResultResponse>(BulkOpenGiftMethod, Pack(giftIds, currentPage));

    protected override ServiceClient<IGift> Create() => new IGiftClient();
}
