using System.Net;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Help;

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

    private static string Write(NewsMasterResponse news, bool hasGotReward)
    {
        var paragraphs = news.Body.Split("\n\n").Select(text => $"<p>{WebUtility.HtmlEncode(text).Replace("\n", "<br>", StringComparison.Ordinal)}</p>");
        var reward = news.NewsRewardItemSetId == 0 ? ""
            : hasGotReward ? "<p>獎勵已經領過了。</p>"
            : $"<p><a class=\"button\" href=\"game://GetReward?id={news.NewsId}&amp;rewardId={news.NewsRewardItemSetId}\">領取獎勵</a></p>";
        var title = WebUtility.HtmlEncode(news.Title);
        return $"<!DOCTYPE html><html lang=\"zh-TW\"><title>{title}</title><img src=\"{PictureOf(news.NewsCategory)}\"><h1>{title}</h1>{string.Concat(paragraphs)}{reward}</html>";
    }

    /// <summary>Pictures are named by bundle and name, as in the tables.</summary>
    private static string PictureOf(NewsCategory category) => category switch
    {
        NewsCategory.FromOperator => "News/Welcome",
        NewsCategory.Event or NewsCategory.Campaign or NewsCategory.Gacha => "News/Event",
        NewsCategory.Issue or NewsCategory.Maintenance => "News/Maintenance",
        _ => "News/Header",
    };
}
