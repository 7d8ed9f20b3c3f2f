using System.Net;
using Microsoft.AspNetCore.Http;

namespace Solvane.Server;

/// <summary>Offers an area's pages on the address of files.</summary>
internal interface IPages : IHook
{
    void Map(PageMap pages);
}

/// <summary>Pages by their paths. Each is written in a turn; none means that it isn't there. Nothing has checked who asks.</summary>
internal sealed class PageMap() : Dictionary<string, Func<HttpRequest, string?>>(StringComparer.OrdinalIgnoreCase);

/// <summary>Answers requests for the areas' pages.</summary>
internal sealed class WebPages
{
    private readonly World world;
    private readonly Turnstiles turnstiles;
    private readonly PageMap pages = [];

    public WebPages(World world, Turnstiles turnstiles, Hooks hooks)
    {
        (this.world, this.turnstiles) = (world, turnstiles);
        foreach (var area in hooks.Of<IPages>())
        {
            area.Map(pages);
        }
    }

    public async Task SendAsync(HttpContext context)
    {
        var page = pages.TryGetValue(context.Request.Path.Value ?? "", out var write) ? await WriteAsync(context, write) : null;
        await (page is null ? Results.NotFound() : Results.Content(page, "text/html; charset=utf-8")).ExecuteAsync(context);
    }

    private async Task<string?> WriteAsync(HttpContext context, Func<HttpRequest, string?> write)
    {
        using var passage = await turnstiles.PassAsync(context);
        return await world.TakeTurnAsync(() => write(context.Request), context.RequestAborted);
    }
}

/// <summary>The little markup that the game's page view reads.</summary>
internal static class Html
{
    public static string Page(string title, string markup) => $"<!DOCTYPE html><html lang=\"zh-TW\"><title>{Text(title)}</title>{markup}</html>";

    public static string Text(string text) => WebUtility.HtmlEncode(text);

    /// <summary>An empty line begins a new paragraph.</summary>
    public static string Paragraphs(string text) =>
        string.Concat(text.Split("\n\n").Select(paragraph => $"<p>{Text(paragraph).Replace("\n", "<br>", StringComparison.Ordinal)}</p>"));

    /// <summary>A link that is a message to the game.</summary>
    public static string Button(string message, string label) => $"<a class=\"button\" href=\"{Text($"game://{message}")}\">{Text(label)}</a>";
}
