/*
 * Shares a news article after the login and checks the text that lands on the clipboard.
 */
using Solvane.Quorin.Areas.News.Scenes;

namespace Game.Tests;

public sealed class NewsTests : StartedGame
{
    [Fact]
    public void A_shared_article_can_be_pasted_anywhere()
    {
        Begin();
        See("TitleWithUsePolicy");
        Tap("approve");
        SeeNewsAfterLogin();
        Tap("Panel");
        See("NewsDetailPopup");
        var title = SceneManager.FindFirst<NewsDetailPopupScene>()!.TitleText.Text;

        Tap("share");
        See("OkCancelPopUp");
        // Title, blank line, greeting; whatever follows is left open.
        Assert.StartsWith($"{title}\n\n歡迎，提燈旅人！", Clipboard.Text);

        Tap("ok");
        See("NewsDetailPopup");
    }
}
