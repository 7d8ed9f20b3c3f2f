/*
 * Drives the news board with prepared server answers and reads back what its list, banners, tabs
 * and page buttons show. Open begins the game, sets the first page and opens the board above
 * Start, so closing it leads back there. Page and Create build the answers, and Tap presses a
 * button by name and waits. An answer for GetNewsPage must be set before the tap that asks for it.
 */
using Client.Tests.Navigation;
using Grpc.Core;
using Solvane.Quorin.Areas.News.Presenters;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Help;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.NewsBoard;

public sealed class NewsSceneTests : GameSceneTest
{
    /// <summary>
    /// Leaving the board makes this call, so an answer is ready from the start; the test with the
    /// dead line replaces it.
    /// </summary>
    public NewsSceneTests() => Server.Answer("SetNewsAlreadyRead", Unit.Default);

    private static NewsScene Scene => (NewsScene)Service.CurrentScene.Value!;

    /// <summary>
    /// Empty when the list holds no panel, which is what the summons tab is expected to give.
    /// </summary>
    private static string Headlines => string.Join(' ', Scene.ListPresenter.GetComponentsInChildren<NewsPanelPresenter>().Select(panel => panel.HeadlineText.Text));

    [Fact]
    public void A_tab_shows_the_first_page_of_its_news_without_the_banners()
    {
        Open(Page(3, Create(1, "茶", isPickup: true), Create(2, "燈")));
        Assert.Equal(("茶 燈", Visibility.Visible, "1/3"), (Headlines, Banners.Visibility.Value, Scene.NewsPageViewPresenter.PageText.Text));

        Server.Answer("GetNewsPage", Page(1, Create(3, "夜市", NewsCategory.Event)));
        Tap("events");

        Assert.Equal(("夜市", Visibility.Collapsed, "1/1"), (Headlines, Banners.Visibility.Value, Scene.NewsPageViewPresenter.PageText.Text));

        Server.Answer("GetNewsPage", Page(1));
        Tap("summons");
        Assert.Equal(("", Visibility.Visible), (Headlines, Scene.ListEmptyPanel.Visibility.Value));
    }

    [Fact]
    public void Unread_news_are_counted_on_their_tabs()
    {
        Open(Page(1, Create(1, "茶"), Create(2, "燈", NewsCategory.Event), Create(3, "舊", NewsCategory.Event, isRead: true)));
        // The third item is in the same category as the second but already read, so the last tab
        // shows 1 and not 2.
        Assert.Equal(["1", "0", "1"], Scene.TabGroupPresenter.Badges.Select(badge => badge.BadgeText.Text));
        Assert.Equal([Visibility.Visible, Visibility.Hidden, Visibility.Visible], Scene.TabGroupPresenter.Badges.Select(badge => badge.BadgeBase.Visibility.Value));
    }

    [Fact]
    public void News_count_as_read_when_the_player_leaves()
    {
        Open(Page(1, Create(1, "茶")));
        Assert.DoesNotContain("SetNewsAlreadyRead", Server.Calls);

        Tap("close");

        StepUntil(static () => Service.CurrentScene.Value?.SceneName == "Start");
        Assert.Contains("SetNewsAlreadyRead", Server.Calls);
    }

    [Fact]
    public void The_last_page_leads_no_further()
    {
        Open(Page(2, Create(1, "一")));
        // Replaces the answer for the first page, so only a new request can bring this headline.
        Server.Answer("GetNewsPage", Page(2, Create(2, "二")));
        Tap("next");

        Assert.Equal(("二", "2/2"), (Headlines, Scene.NewsPageViewPresenter.PageText.Text));
        Assert.Equal([Visibility.Visible, Visibility.Hidden], [Scene.NewsPageViewPresenter.PageBackButton.Visibility.Value, Scene.NewsPageViewPresenter.PageNextButton.Visibility.Value]);
    }

    [Fact]
    public void A_board_that_gets_no_news_is_empty_and_can_be_left()
    {
        Begin();
        // The task fails, not the call that starts it, as when a connection breaks during the
        // wait.
        Server.Answer("GetNewsPage", static () => Task.FromException<Unit>(new IOException("the line is dead")));
        Server.Answer("SetNewsAlreadyRead", static () => Task.FromException<Unit>(new RpcException(new(StatusCode.Internal, "the line is dead"))));
        Finish(Service.NavigateAsync(new NewsSceneArgs(), keepCurrentScene: true));
        Assert.Equal(Visibility.Visible, Scene.ListEmptyPanel.Visibility.Value);
        Tap("close");
        Assert.Equal("Start", Service.CurrentScene.Value!.SceneName);
    }

    private static UIElement Banners => Scene.BannersPresenter.GetComponent<UIElement>()!;

    private static void Tap(string button)
    {
        // Fails unless exactly one button has this name.
        Scene.GetComponentsInChildren<Button>().Single(found => found.Name == button).OnClick.Invoke();
        // Gives the request and the change of scene time to end, as the callers check right
        // afterwards.
        Play(0.7f);
    }

    /// <summary>
    /// The page count does not depend on the items given: 3 pages with two news still show "1/3".
    /// </summary>
    private static NewsInfoTopResponse Page(int pages, params NewsInfoResponse[] news) => new()
    {
        NewsInfoResponses = news,
        PickupNewsInfoResponses = [.. news.Where(static item => item.Master.Pickup)],
        TotalPageCount = pages,
    };

    private static NewsInfoResponse Create(int id, string headline, NewsCategory category = NewsCategory.Campaign, bool isRead = false, bool isPickup = false) =>
        new() { IsAlreadyRead = isRead, Master = new() { NewsId = id, Headline = headline, NewsCategory = category, Pickup = isPickup } };

    private void Open(NewsInfoTopResponse page)
    {
        Begin();
        Server.Answer("GetNewsPage", page);
        Finish(Service.NavigateAsync(new NewsSceneArgs(), keepCurrentScene: true));
        Play(0.3f);
    }
}
