using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal sealed class Gifts(Session session, Possessions possessions, PlayerRecords records, TimeProvider time) : IAnswers<IGift>
{
    private const int PageSize = 30;
    private const int HistorySize = 100;

    public GiftPagedListResponse GetPagedUserGiftsAsync(int targetPage)
    {
        var waiting = session.Player.Gifts.Where(gift => gift.Opened is null).Reverse().ToArray();
        var pages = Math.Max(1, (waiting.Length + PageSize - 1) / PageSize);
        var page = Math.Clamp(targetPage, 1, pages);
        return new()
        {
            PagedUserGifts = [.. waiting.Skip((page - 1) * PageSize).Take(PageSize).Select(gift => records.Gift(session.Player, gift))],
            TotalGiftCount = waiting.Length,
            TotalPageCount = pages,
            CurrentPage = page,
        };
    }

    public GiftOpenResultResponse OpenGiftAsync(long giftId, int currentPage) => BulkOpenGiftAsync([giftId], currentPage);

    /// <summary>Gifts that are open already, because the player asked twice, give nothing.</summary>
    public GiftOpenResultResponse BulkOpenGiftAsync(long[] giftIds, int currentPage)
    {
        var player = session.Player;
        var opened = player.Gifts.Where(gift => gift.Opened is null && giftIds.Contains(gift.Id)).ToArray();
        var characters = new List<GotCharacterResponse>();
        foreach (var gift in opened)
        {
            gift.Opened = time.GetUtcNow();
            characters.AddRange(possessions.Give(player, gift.Reward));
        }

        foreach (var old in player.Gifts.Where(gift => gift.Opened is not null).OrderByDescending(gift => gift.Opened).Skip(HistorySize).ToArray())
        {
            player.Gifts.Remove(old);
        }

        return new()
        {
            OpenedObjects = [.. opened.Select(gift => Possessions.ToRecord(gift.Reward))],
            PagedUserGifts = GetPagedUserGiftsAsync(currentPage),
            AllGiftHistorys = records.GiftHistory(player),
            SolvaneUserData = possessions.Of(player),
            ReleasedRecipeIds = [],
            CharacterGetResults = [.. characters],
        };
    }
}
