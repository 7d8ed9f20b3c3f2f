using Client.Tests.Assets;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.WebPages;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shared;

public sealed class WebPageTests : WidgetTest
{
    [Theory]
    [InlineData("<title>x</title><h1>燈山</h1><p>路上\n 小心<br>屋頂</p>", "Title 燈山 | Paragraph 路上 小心/屋頂")]
    [InlineData("<ul><li>燈</li><li>鞋</li></ul><ol><li>點燈</li><li>出發</li></ol>", "Item ・燈 | Item ・鞋 | Item 1. 點燈 | Item 2. 出發")]
    [InlineData("""<ul><li><img src="Icons/Lock">屋頂</li><li>門房</li></ul>""", "Item 屋頂>Icons/Lock | Item ・門房")]
    [InlineData("<p>看<a href='x'>這裡</a></p>", "Paragraph 看 | Link 這裡")]
    [InlineData("""<p>看<A HREF="game://News?id=1&amp;b=2">這裡</A>吧</p>""", "Paragraph 看 | Link 這裡>game://News?id=1&b=2 | Paragraph 吧")]
    [InlineData("""<a class="button" href="/a">領取</a><img src="News/Letter"><hr>""", "Button 領取>/a | Picture >News/Letter | Line ")]
    [InlineData("<!-- <script> --><p>1 &lt; 2 <strong>對</strong></p>", "Paragraph 1 < 2 <color=#B3541E>對</color>")]
    [InlineData("", "")]
    public void A_page_is_read_as_lines_of_known_kinds(string html, string blocks) => Assert.Equal(
        blocks,
        string.Join(" | ", WebPage.Read(html).Select(static block => $"{block.Kind} {block.Text.Replace('\n', '/')}{(block.Target is null ? "" : ">" + block.Target)}")));

    [Theory]
    [InlineData("<p>好</p><script>alert(1)</script>", "script")]
    [InlineData("<iframe src=\"https://example.com\"></iframe>", "iframe")]
    [InlineData("<marquee>", "marquee")]
    public void A_page_with_anything_else_is_refused(string html, string tag) =>
        Assert.Contains($"'{tag}'", Assert.Throws<InvalidDataException>(() => WebPage.Read(html)).Message);

    [Theory]
    [InlineData("game://News?id=12", "News", 12)]
    [InlineData("game://News/?other=1&id=-3", "News", -3)]
    [InlineData("game://close", "close", null)]
    [InlineData("game://News?id=1%202", "News", null)]
    [InlineData("game://News?id=99999999999", "News", null)]
    public void A_link_for_the_game_names_what_it_wants(string link, string path, int? id)
    {
        var message = WebMessage.Read(link)!;
        Assert.Equal((path, id), (message.Path, message.GetNumber("id")));
    }

    [Theory]
    [InlineData(WebViewUrlType.Faq, 12, false, null, "/WebView/Faq?id=12")]
    [InlineData(WebViewUrlType.News, 5, true, null, "/WebView/News?id=5&hasGotReward=True")]
    [InlineData(WebViewUrlType.Help, 9000, false, "page-news", "/WebView/Help?id=9000&cssClass=page-news")]
    public void Pages_have_addresses_on_the_game_s_server(WebViewUrlType type, int id, bool hasGotReward, string? cssClass, string address)
    {
        ApplicationContext.Current.EntryPointConfig = new() { ApiEndPoint = "http://here" };
        Assert.Equal("http://here" + address, type.ToUrl(id, hasGotReward, cssClass));
    }

    [Fact]
    public void Links_reach_the_screen_that_shows_the_page()
    {
        using var server = new FileServer();
        server.Files["/page"] = """<a href="game://MoveArticle?move=2">下一篇</a><a href="game://MoveArticle">？</a><a href="game://Close">關閉</a><a href="game://close">？</a>"""u8.ToArray();
        var (moves, closed) = (new List<int>(), 0);
        var args = new WebViewPresenterArgs { MovePageTrigger = new(), ObservableUnitEventTrigger = new() };
        args.MovePageTrigger.Subscribe(moves.Add);
        args.ObservableUnitEventTrigger.Subscribe(_ => closed++);
        var presenter = Use<WebViewPresenter>("WebView");
        presenter.Initialize(args, SceneShared);

        var loaded = presenter.View.LoadCompletedAsObservable().Take(1);
        presenter.Enter(server.Address + "/page").Subscribe();
        Assert.Null(loaded.Await());
        Array.ForEach(presenter.GetComponentsInChildren<Button>(), static link => link.OnClick.Invoke());

        Assert.Equal([2, 0], moves);
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_page_that_never_comes_is_given_up()
    {
        using var server = new FileServer { Crowd = 2 };
        var presenter = Use<WebViewPresenter>("WebView");
        presenter.Initialize(new(), SceneShared);
        string? outcome = null;
        presenter.View.LoadCompletedAsObservable().Subscribe(error => outcome = error);

        presenter.Load(server.Address + "/page");
        for (var i = 0; i < 250; i++)
        {
            Loop.Step(0.1f);
        }

        Assert.NotNull(outcome);
    }

    [Fact]
    public void The_page_asked_for_last_is_shown_and_none_once_the_player_has_left()
    {
        using var server = new FileServer();
        (server.Files["/first"], server.Files["/second"]) = ("<p>一</p>"u8.ToArray(), "<p>二</p>"u8.ToArray());
        var presenter = Use<WebViewPresenter>("WebView");
        presenter.Initialize(new(), SceneShared);

        var loaded = presenter.View.LoadCompletedAsObservable().Take(1);
        presenter.Load(server.Address + "/first");
        presenter.Load(server.Address + "/second");
        loaded.Await();
        Assert.Equal("二", presenter.GetComponentInChildren<Text>()!.text);

        presenter.Load(server.Address + "/first");
        presenter.Leave();
        Web.GetText(server.Address + "/second").Await();
        Assert.Equal(Visibility.Hidden, presenter.View.Scroller.Visibility.Value);
    }
}
