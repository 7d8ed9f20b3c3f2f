/*
 * Declares remote calls for listing gifts by page and opening one or several; both opening calls
 * also take the current page.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public interface IGift : IRemoteService<IGift>
{
    [OnlyAsks]
    UnaryResult<GiftPagedListResponse> GetPagedUserGiftsAsync(int targetPage);

    UnaryResult<GiftOpenResultResponse> OpenGiftAsync(long giftId, int currentPage);

    UnaryResult<GiftOpenResultResponse> BulkOpenGiftAsync(long[] giftIds, int currentPage);
}
