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

    /// <summary>The popup around the page has its heading.</summary>
    public static IResult Help(HttpContext context) => Send(context, static (tables, id) =>
        tables.Master.HelpMasterResponses.FirstOrDefault(page => page.ArticleId == id) is { } page ? Write(tables.Articles[id].ArticleSubject, ToParagraphs(page.Body)) : null);

    private static IResult Send(HttpContext context, Func<GameTables, int, string?> write) =>
        int.TryParse(context.Request.Query["id"], out var id) && write(context.RequestServices.GetRequiredService<GameTables>(), id) is { } page
            ? Results.Content(page, "text/html; charset=utf-8")
            : Results.NotFound();

    private static string ToParagraphs(string body) =>
        string.Concat(body.Split("\n\n").Select(text => $"<p>{WebUtility.HtmlEncode(text).Replace("\n", "<br>", StringComparison.Ordinal)}</p>"));

    private static string Write(string title, string body) => $"<!DOCTYPE html><html lang=\"zh-TW\"><title>{WebUtility.HtmlEncode(title)}</title>{body}</html>";

    private static string Write(NewsRow news, bool hasGotReward)
    {
        var reward = news.NewsRewardItemSetId == 0 ? ""
            : hasGotReward ? "<p>獎勵已經領過了。</p>"
            : $"<p><a class=\"button\" href=\"game://GetReward?id={news.NewsId}&amp;rewardId={news.NewsRewardItemSetId}\">領取獎勵</a></p>";
        var picture = news.Picture.Length == 0 ? "" : $"<img src=\"{news.Picture}\">";
        return Write(news.Title, $"{picture}<h1>{WebUtility.HtmlEncode(news.Title)}</h1>{ToParagraphs(news.Body)}{reward}");
    }
}
