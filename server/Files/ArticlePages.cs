using System.Net;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server.Tables;

namespace Solvane.Server;

/// <summary>
/// News as pages for the game's own page view: a picture, a heading, paragraphs and links, nothing else.
/// A link of the scheme "game" is a message to the game.
/// </summary>
internal static class ArticlePages
{
    public static IResult News(HttpContext context)
    {
        var query = context.Request.Query;
        var tables = context.RequestServices.GetRequiredService<GameTables>();
        return int.TryParse(query["id"], out var id) && tables.Server.News.FirstOrDefault(news => news.NewsId == id) is { } news
            ? Results.Content(Write(news, hasGotReward: query["hasGotReward"] == bool.TrueString), "text/html; charset=utf-8")
            : Results.NotFound();
    }

    private static string Write(NewsRow news, bool hasGotReward)
    {
        var paragraphs = news.Body.Split("\n\n").Select(text => $"<p>{WebUtility.HtmlEncode(text).Replace("\n", "<br>", StringComparison.Ordinal)}</p>");
        var reward = news.NewsRewardItemSetId == 0 ? ""
            : hasGotReward ? "<p>獎勵已經領過了。</p>"
            : $"<p><a class=\"button\" href=\"game://GetReward?id={news.NewsId}&amp;rewardId={news.NewsRewardItemSetId}\">領取獎勵</a></p>";
        var picture = news.Picture.Length == 0 ? "" : $"<img src=\"{news.Picture}\">";
        var title = WebUtility.HtmlEncode(news.Title);
        return $"<!DOCTYPE html><html lang=\"zh-TW\"><title>{title}</title>{picture}<h1>{title}</h1>{string.Concat(paragraphs)}{reward}</html>";
    }
}
