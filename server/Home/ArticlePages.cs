using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Solvane.Server;

/// <summary>
/// News and help as pages for the game's own page view: a picture, a heading, paragraphs and links, nothing else.
/// A link of the scheme "game" is a message to the game.
/// </summary>
internal sealed class ArticlePages(GameTables tables, HomeTables home) : IPages
{
    public void Map(PageMap pages)
    {
        pages.Add("/WebView/News", News);
        pages.Add("/WebView/HomeLoginBonus", Letter);
        pages.Add("/WebView/Help", Help);
        pages.Add("/WebView/Faq", Help);
    }

    private static int? IdOf(HttpRequest request) => int.TryParse(request.Query["id"], CultureInfo.InvariantCulture, out var id) ? id : null;

    /// <param name="heading">None if the title around the page says it all.</param>
    private static string Write(string picture, string title, string heading, string content)
    {
        var top = picture.Length == 0 ? "" : $"<img src=\"{picture}\">";
        return Html.Page(title, $"{top}{(heading.Length == 0 ? "" : $"<h1>{Html.Text(heading)}</h1>")}{content}");
    }

    private static string Button(string message, string label) => $"<p>{Html.Button(message, label)}</p>";

    private string? News(HttpRequest request)
    {
        if (home.News.FirstOrDefault(news => news.NewsId == IdOf(request)) is not { } news)
        {
            return null;
        }

        var link = news.PageLink == NewsNavigationType.None ? "" : Button($"Navigation?navigationType={(int)news.PageLink}", "去看看");
        var reward = news.NewsRewardItemSetId == 0 ? ""
            : request.Query["hasGotReward"] == bool.TrueString ? "<p>報酬已經領過了。</p>"
            : Button($"GetReward?id={news.NewsId}&rewardId={news.NewsRewardItemSetId}", "領取報酬");

        // The reward comes first: at the end of the page it would stand right above the popup's own buttons.
        return Write(news.Picture, news.Title, news.Headline == news.Title ? "" : news.Headline, reward + Html.Paragraphs(news.Body) + link);
    }

    private string? Letter(HttpRequest request) => home.Letter.FirstOrDefault(letter => letter.Id == request.Query["id"]) is { } letter
        ? Write(letter.Picture, letter.Title, letter.Title, Html.Paragraphs(letter.Body) + "<p>隨信附上的東西，已經放進禮物箱。</p>" + Button("Close", "收好信"))
        : null;

    /// <summary>The popup around the page has its heading. Every page of how to play has a picture of its number.</summary>
    private string? Help(HttpRequest request) => tables.Master.HelpMasterResponses.FirstOrDefault(page => page.ArticleId == IdOf(request)) is { } page
        ? Html.Page(tables.Articles[page.ArticleId].ArticleSubject, $"<img src=\"Help/{page.ArticleId}\">{Html.Paragraphs(page.Body)}")
        : tables.Master.FAQMasterResponses.FirstOrDefault(answer => answer.ArticleId == IdOf(request)) is { } answer
            ? Html.Page(tables.Articles[answer.ArticleId].ArticleSubject, Html.Paragraphs(answer.Body))
            : null;
}

/// <summary>The bare text of an article.</summary>
internal sealed class Articles(GameTables tables) : IAnswers<IHelp>
{
    public string GetArticleBodyAsync(int articleId) => tables.Master.HelpMasterResponses.FirstOrDefault(page => page.ArticleId == articleId)?.Body
        ?? tables.Master.FAQMasterResponses.FirstOrDefault(answer => answer.ArticleId == articleId)?.Body
        ?? throw Refusal.Because("這篇說明已經不在了。");
}
