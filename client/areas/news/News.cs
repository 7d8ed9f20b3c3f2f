using Solvane.Share.Logics;
using Solvane.Share.Responses.Help;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>An announcement, and what the player has done with it.</summary>
public class News
{
    private const int BugNewsNum = 300;

    private NewsMasterResponse master = null!;

    public News(NewsInfoResponse response)
        : this(response.Master) => (IsAlreadyRead, GotReward) = (response.IsAlreadyRead, response.GotReward);

    public News(NewsMasterResponse master) => UpdateByMasterResponse(master);

    /// <summary>A copy that is still to be read.</summary>
    public News(News news) => UpdateByModel(news);

    public int NewsId => master.NewsId;

    public DateTime BeginPublish => master.BeginPublish;

    public DateTime EndPublish => master.EndPublish;

    public int Priority => master.Priority;

    public string Title => master.Title;

    /// <summary>For lists; may be empty.</summary>
    public string Headline => master.Headline;

    /// <summary>An encoded picture; some news have none.</summary>
    public byte[]? HeaderImageBytes => master.HeaderImageBytes;

    public string Body => master.Body;

    public bool Pickup => master.Pickup;

    public string LinkCaption => master.LinkCaption;

    public string LinkDestination => master.LinkDestination;

    public bool IgnoreUnreadCount => master.IgnoreUnreadCount;

    public NewsCategory NewsCategory => master.NewsCategory;

    /// <summary>Where the button below the article leads.</summary>
    public NewsNavigationType NavigationType => master.NavigationType;

    public DateTime? MaintenanceStartDate => master.MaintenanceStartDate;

    public DateTime? MaintenanceEndDate => master.MaintenanceEndDate;

    /// <summary>0 without a reward.</summary>
    public int NewsRewardItemSetId => master.NewsRewardItemSetId;

    public bool IsAlreadyRead { get; private set; }

    public bool GotReward { get; private set; }

    /// <param name="currentPage">Counted from 1.</param>
    /// <param name="category">None for news of all kinds.</param>
    public static IObservable<NewsInfoTopResponse> GetNewsPage(int currentPage, NewsCategory? category, NewsViewType viewType) =>
        new SolvaneClient().News.GetNewsPageAsync(currentPage, category, viewType);

    /// <summary>Gives none when there is no such news.</summary>
    /// <param name="moveCount">How many news further on the wanted one stands.</param>
    public static IObservable<News?> GetTargetNews(int newsId, int moveCount) =>
        new SolvaneClient().News.GetTargetNewsAsync(newsId, moveCount).Select(static reply => reply is null ? null : new News(reply));

    /// <summary>Gives none when there is no such news.</summary>
    public static IObservable<News?> GetTargetUserNews(int newsId) =>
        new SolvaneClient().News.GetTargetUserNewsAsync(newsId, 0).Select(static reply => reply is null ? null : new News(reply));

    public static IObservable<News[]> GetBugNews() => new SolvaneClient().News.GetBugNewsAsync(BugNewsNum)
        .Where(static reply => reply is not null)
        .Select(static reply => Array.ConvertAll(reply, static news => new News(news)));

    /// <summary>Tells the server which of the news the player has now read.</summary>
    public static IObservable<Unit> SetNewsAlreadyRead(IEnumerable<News> models)
    {
        var unread = models.Where(static news => !news.IsAlreadyRead);
        return new SolvaneClient().News.SetNewsAlreadyReadAsync([.. unread.Select(static news => news.NewsId)])
            .Do(_ => unread.ToList().ForEach(static news => news.SetAlreadRead()));
    }

    public static IObservable<NewsRewardResponse> GetReward(int newsId) => new SolvaneClient().News.GetRewardAsync(newsId);

    public void UpdateByMasterResponse(NewsMasterResponse response) => master = response;

    public void UpdateByModel(News news) => (master, GotReward) = (news.master, news.GotReward);

    public void SetAlreadRead() => IsAlreadyRead = true;

    /// <summary>Puts the news into a chat room.</summary>
    public IObservable<Unit> ShareNews(ChatRoomId chatRoomId) => new SolvaneClient().Chat.ShareNewsAsync(chatRoomId, NewsId).Select(static _ => Unit.Default);
}
