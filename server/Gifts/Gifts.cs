using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal sealed class Gifts(Session session, GiftBoxes boxes, Possessions possessions, Deeds deeds, TimeProvider time) : IAnswers<IGift>
{
    private const int PageSize = 30;
    private const int HistorySize = 100;

    public GiftPagedListResponse GetPagedUserGiftsAsync(int targetPage)
    {
        var player = session.Player;
        var page = player.GiftBox.Gifts.Where(static gift => gift.Opened is null).Reverse().Page(targetPage, PageSize);
        return new()
        {
            PagedUserGifts = [.. page.Items.Select(gift => boxes.ToRecord(player, gift))],
            TotalGiftCount = page.ItemCount,
            TotalPageCount = page.PageCount,
            CurrentPage = page.Number,
        };
    }

    public GiftOpenResultResponse OpenGiftAsync(long giftId, int currentPage) => BulkOpenGiftAsync([giftId], currentPage);

    /// <summary>Gifts that are open already, because the player asked twice, give nothing. Those that find no room stay in the box.</summary>
    public GiftOpenResultResponse BulkOpenGiftAsync(long[] giftIds, int currentPage)
    {
        var player = session.Player;
        var box = player.GiftBox;
        var asked = box.Gifts.FindAll(gift => gift.Opened is null && giftIds.Contains(gift.Id));
        var receipts = new List<Receipt>();
        foreach (var gift in asked.Where(gift => possessions.HasRoom(player, gift.Reward)))
        {
            gift.Opened = time.GetUtcNow();
            receipts.Add(possessions.Give(player, gift.Reward));
        }

        box.Gifts.RemoveAll(box.Opened.Skip(HistorySize).ToHashSet().Contains);
        deeds.Report(player, Deed.OpenGift, receipts.Count);
        return new()
        {
            OpenedObjects = [.. receipts.SelectMany(static receipt => receipt.Objects)],
            MaxHasNumOverCount = asked.Count - receipts.Count,
            PagedUserGifts = GetPagedUserGiftsAsync(currentPage),
            AllGiftHistorys = boxes.History(player),
            SolvaneUserData = possessions.Of(player),
            ReleasedRecipeIds = [.. receipts.SelectMany(static receipt => receipt.ReleasedRecipeIds)],
            CharacterGetResults = [.. receipts.SelectMany(static receipt => receipt.Characters)],
        };
    }
}
