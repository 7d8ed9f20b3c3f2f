using System.Globalization;
using System.Net;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server.Tables;

namespace Solvane.Server;

/// <summary>
/// News and help as pages for the game's own page view: a picture, a heading, paragraphs and links, nothing else.
/// A link of the scheme "game" is a message to the game.
/// </summary>
internal static class ArticlePages
{
    public static IResult News(HttpContext context) => Send(context, (tables, id) => tables.Server.News.FirstOrDefault(news => news.NewsId == id) is { } news
        ? Write(news, hasGotReward: context.Request.Query["hasGotReward"] == bool.TrueString)
        : null);

    public static IResult Letter(HttpContext context) => Send(context, static (tables, id) =>
        tables.Server.Letter.FirstOrDefault(letter => letter.Id == id.ToString(CultureInfo.InvariantCulture)) is { } letter
            ? Write(letter.Picture, letter.Title, letter.Body, "<p>隨信附上的東西，已經放進禮物盒。</p>" + Button("Close", "收好信"))
            : null);

    /// <summary>The popup around the page has its heading. Every article has a picture of its number.</summary>
    public static IResult Help(HttpContext context) => Send(context, static (tables, id) =>
        tables.Master.HelpMasterResponses.FirstOrDefault(page => page.ArticleId == id) is { } page
            ? Write(tables.Articles[id].ArticleSubject, $"<img src=\"Help/{id}\">{ToParagraphs(page.Body)}")
            : null);

    private static IResult Send(HttpContext context, Func<GameTables, int, string?> write) =>
        int.TryParse(context.Request.Query["id"], out var id) && write(context.RequestServices.GetRequiredService<GameTables>(), id) is { } page
            ? Results.Content(page, "text/html; charset=utf-8")
            : Results.NotFound();

    private static string ToParagraphs(string body) =>
        string.Concat(body.Split("\n\n").Select(text => $"<p>{WebUtility.HtmlEncode(text).Replace("\n", "<br>", StringComparison.Ordinal)}</p>"));

    private static string Write(string title, string body) => $"<!DOCTYPE html><html lang=\"zh-TW\"><title>{WebUtility.HtmlEncode(title)}</title>{body}</html>";

    private static string Write(string picture, string title, string body, string end)
    {
        var top = picture.Length == 0 ? "" : $"<img src=\"{picture}\">";
        return Write(title, $"{top}<h1>{WebUtility.HtmlEncode(title)}</h1>{ToParagraphs(body)}{end}");
    }

    private static string Write(NewsRow news, bool hasGotReward) => Write(news.Picture, news.Title, news.Body,
        news.NewsRewardItemSetId == 0 ? ""
        : hasGotReward ? "<p>獎勵已經領過了。</p>"
        : Button($"GetReward?id={news.NewsId}&amp;rewardId={news.NewsRewardItemSetId}", "領取獎勵"));

    private static string Button(string message, string label) => $"<p><a class=\"button\" href=\"game://{message}\">{label}</a></p>";
}
