namespace Solvane.Server;

/// <summary>The game's own site, for clients that know of no other.</summary>
internal sealed class OfficialPages(NewsBoard board) : IPages
{
    public void Map(PageMap pages) => pages.Add("/Official", _ => Html.Page("官方網站", string.Concat(board.Published
        .Select(static news => $"<h2>{Html.Text(news.Title)}</h2>{Html.Paragraphs(news.Body)}")) + "<h2>禮物序號</h2><p>現在沒有發送中的序號。有的時候，會在這裡公布。</p>"));
}
