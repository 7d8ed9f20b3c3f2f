namespace Solvane.Server;

internal sealed record ReleaseNews(int NewsId) : IRound;

/// <summary>The articles that are out. Some come back by the calendar, and whoever is in the game and wants to hears of them then.</summary>
internal sealed class NewsBoard(HomeTables tables, Players players, Calendar calendar, Agenda agenda, Outbox outbox) : IHears<LoggedIn>, IRuns<ReleaseNews>
{
    private const string Kind = "News";

    /// <summary>The latest day first, and the most important of a day.</summary>
    public IEnumerable<NewsRow> Published
    {
        get
        {
            var now = calendar.Now;
            return tables.News
                .Select(news => news.ComesBack && calendar.On(Kind, news.NewsId) is { } occasion ? news.During(occasion) : news)
                .Where(news => news.BeginPublish <= now && now < news.EndPublish)
                .OrderByDescending(static news => news.BeginPublish.Date)
                .ThenByDescending(static news => news.Priority);
        }
    }

    public void Hear(LoggedIn happening)
    {
        foreach (var news in tables.News.Where(static news => news.ComesBack))
        {
            Plan(new(news.NewsId));
        }
    }

    public void Run(ReleaseNews errand)
    {
        if (Array.Find(tables.News, news => news.NewsId == errand.NewsId) is { ComesBack: true } news)
        {
            // After a sleep of the computer the occasion may be over.
            if (calendar.On(Kind, news.NewsId) is not null)
            {
                foreach (var uid in outbox.Audience().Where(uid => players.Peek(uid) is { Settings.NotifyNews: true }))
                {
                    outbox.Announce(uid, news.Title, calendar.Now);
                }
            }

            Plan(errand);
        }
    }

    private void Plan(ReleaseNews errand) => agenda.NoLaterThan(calendar.Next(Kind, errand.NewsId).From, errand);
}
