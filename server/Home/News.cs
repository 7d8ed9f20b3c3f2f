using Grpc.Core;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.News;

namespace Solvane.Server;

[Anonymous]
internal sealed class News(Session session, HomeTables tables, NewsBoard board, Possessions possessions) : IAnswers<INews>
{
    private const int PageSize = 20;

    private IEnumerable<NewsMasterResponse> Published => board.Published;

    public NewsResponse GetUnreadCountAsync(DateTime lastViewTime) => new()
    {
        Count = Published.Count(news => !news.IgnoreUnreadCount && news.BeginPublish > lastViewTime && !session.Player.Readings.News.Contains(news.NewsId)),
        ReceivableMovieReward = Published.Any(news => IsMovie(news) && HasReward(news) && !session.Player.Readings.RewardedNews.Contains(news.NewsId)),
    };

    public NewsInfoTopResponse GetNewsPageAsync(int currentPage, NewsCategory? category, NewsViewType viewType)
    {
        var news = Published
            .Where(news => category is null || news.NewsCategory == category)
            .Where(news => viewType == NewsViewType.Normal || IsMovie(news))
            .ToArray();
        var page = news.Page(currentPage, PageSize);
        return new()
        {
            NewsInfoResponses = [.. page.Items.Select(ForPlayer)],
            CurrentPage = page.Number,
            TotalPageCount = page.PageCount,
            PickupNewsInfoResponses = [.. news.Where(news => news.Pickup).Select(ForPlayer)],
        };
    }

    /// <param name="newsId">A news item.</param>
    /// <param name="moveCount">How many places further in the list the wanted one stands.</param>
    public NewsMasterResponse? GetTargetNewsAsync(int newsId, int moveCount) => Find(newsId, moveCount);

    public NewsInfoResponse? GetTargetUserNewsAsync(int newsId, int moveCount) => Find(newsId, moveCount) is { } news ? ForPlayer(news) : null;

    public NewsInfoResponse[] GetBugNewsAsync(int num) => [.. Published.Where(news => news.NewsCategory == NewsCategory.Issue).Take(num).Select(ForPlayer)];

    public void SetNewsAlreadyReadAsync(int[] targetNewsIds)
    {
        var read = session.KnownPlayer?.Readings.News ?? [];
        read.AddRange(tables.News.Select(news => news.NewsId).Where(id => targetNewsIds.Contains(id) && !read.Contains(id)));
    }

    public NewsRewardResponse GetRewardAsync(int targetNewsId)
    {
        if (session.KnownPlayer is not { } player)
        {
            throw Refuse("踏上旅途以後，再回來領這份報酬吧。");
        }

        if (Find(targetNewsId, 0) is not { } news || !HasReward(news) || player.Readings.RewardedNews.Contains(targetNewsId))
        {
            throw Refuse("這份報酬已經領過了。");
        }

        var reward = tables.NewsReward.First(reward => reward.NewsRewardItemSetId == news.NewsRewardItemSetId);
        possessions.Give(player, new Reward(reward.ObjectCategory, reward.ObjectId, reward.Num));
        player.Readings.RewardedNews.Add(targetNewsId);
        return new() { NewsInfoResponse = ForPlayer(news), NewsRewardMasterResponse = reward, SolvaneUserDataResponse = possessions.Of(player) };
    }

    private static RpcException Refuse(string message) => Refusal.Because(message, "領取報酬");

    private static bool IsMovie(NewsMasterResponse news) => news.NewsCategory == NewsCategory.IntroVideo;

    private static bool HasReward(NewsMasterResponse news) => news.NewsRewardItemSetId != 0;

    private NewsMasterResponse? Find(int newsId, int moveCount)
    {
        var news = Published.ToArray();
        var place = Array.FindIndex(news, news => news.NewsId == newsId);
        return place < 0 ? null : news.ElementAtOrDefault(place + moveCount);
    }

    private NewsInfoResponse ForPlayer(NewsMasterResponse news) => new()
    {
        Master = news,
        IsAlreadyRead = session.KnownPlayer?.Readings.News.Contains(news.NewsId) ?? false,
        GotReward = session.KnownPlayer?.Readings.RewardedNews.Contains(news.NewsId) ?? false,
    };
}
