/*
 * Plays the help screens against a few master rows and a local file server that hands out the
 * article page. The constructor sets up both and points the API address at the server before it
 * calls Begin. The tests then navigate to a scene, step the game until what they wait for is
 * there, press buttons and read the texts on screen. Moves between articles by link go through
 * OfferOther, which puts a link in the page, and FollowLink, which presses it; Open joins the two.
 */
using System.Text;
using Client.Tests.Assets;
using Client.Tests.Data;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.Help;
using Talmet.Core;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Help;

using Help = Solvane.Quorin.Areas.Menu.Scripts.Help;

public sealed class HelpTests : HubSceneTest
{
    private readonly FileServer pages = new();

    public HelpTests()
    {
        ArticleMasterCache.Table.Register([.. new[] { 11, 12, 21, 31 }.Select(static id => new Solvane.Share.Responses.Help.ArticleMasterResponse { ArticleId = id, ArticleSubject = $"第{id}篇" })]);
        HelpChapterMasterCache.Table.Register(new() { ChapterId = 1, ChapterName = "出門" }, new() { ChapterId = 2, ChapterName = "回家" });
        // Reading order goes by chapter and then page, not by row: 12, 11, 21. Article 31 has no
        // row here, so it belongs to no chapter.
        HelpMasterCache.Table.Register(
            new() { ChapterId = 2, PageNumber = 1, ArticleId = 21 },
            new() { ChapterId = 1, PageNumber = 2, ArticleId = 11 },
            new() { ChapterId = 1, PageNumber = 1, ArticleId = 12 });
        RelatedHelpMasterCache.Table.Register([.. new[] { 21, 11, 12, 31 }.Select(static id => new Solvane.Share.Responses.Help.RelatedHelpMasterResponse { RelatedHelpId = 7, ArticleId = id })]);
        pages.Files["/WebView/Help"] = Encoding.UTF8.GetBytes("<p>這樣就好了。</p>");
        ApplicationContext.Current.EntryPointConfig = new() { ApiEndPoint = pages.Address };
        Begin();
    }

    public override void Dispose()
    {
        // The tables and the config are reached through static members and outlive the test. Left
        // alone, they would give the next test these articles and the address of a server that is
        // gone.
        base.Dispose();
        pages.Dispose();
        LoadedGame.RegisterMaster();
        ApplicationContext.Current.EntryPointConfig = null;
    }

    /// <summary>
    /// The target is the position in 12, 11, 21 plus the distance, wrapped at both ends: one step
    /// on from 21 is 12, one step back from 12 is 21, and 7 steps from 12 end at 7 mod 3 = 1, which
    /// is 11.
    /// </summary>
    [Theory]
    [InlineData(12, 1, "出門", "第11篇")]
    [InlineData(11, 1, "回家", "第21篇")]
    [InlineData(21, 1, "出門", "第12篇")]
    [InlineData(12, -1, "回家", "第21篇")]
    [InlineData(12, 7, "出門", "第11篇")]
    public void Articles_follow_each_other_and_begin_again(int article, int places, string chapter, string subject)
    {
        var popup = Open(new(article, false), places);
        Assert.Equal((chapter, subject), (popup.DialogHeaderText.Text, popup.ContentHeaderText.Text));
    }

    [Fact]
    public void Arrows_lead_to_the_next_article_and_back()
    {
        Finish(Service.NavigateAsync(new HelpPopupSceneArgs(12, false), keepCurrentScene: true));
        var popup = (HelpPopupScene)Service.CurrentScene.Value!;

        popup.NextButton.OnClick.Invoke();
        Assert.Equal("第11篇", popup.ContentHeaderText.Text);

        // LastButton goes to the article before, not to the end of the order, which would be 21.
        popup.LastButton.OnClick.Invoke();
        Assert.Equal("第12篇", popup.ContentHeaderText.Text);
    }

    [Fact]
    public void An_article_alone_stays_alone()
    {
        // The page still has a link that moves one place, which would otherwise lead from 12 to
        // 11.
        var popup = Open(new(12, false) { IsArticleOnlyByHelp = true }, 1);
        Assert.Equal(("第12篇", Visibility.Collapsed, Visibility.Collapsed), (
            popup.ContentHeaderText.Text, popup.TextBasePanel.Visibility.Value, popup.ContactUsButton.GetComponent<UIElement>()!.Visibility.Value));
    }

    [Fact]
    public void An_article_that_fails_when_the_player_has_closed_it_takes_them_nowhere()
    {
        Finish(Service.NavigateAsync(new HelpHowToPlaySceneArgs()));
        pages.Files.Clear();
        pages.Crowd = 3;
        Finish(Service.NavigateAsync(new HelpPopupSceneArgs(12, false) { EventTrigger = new() }, keepCurrentScene: true));
        Play(0.5f);
        ((HelpPopupScene)Service.CurrentScene.Value!).BackButton.OnClick.Invoke();
        StepUntil(static () => Service.CurrentScene.Value is HelpHowToPlayScene);

        // Another request to the same server is waited for, whatever its outcome, and then a
        // second is played. This gives a late failure of the popup's request time to cause a
        // navigation, which a check right after closing would miss.
        Web.GetText(pages.Address).Catch(Observable.Return("")).Await();
        Play(1);

        Assert.IsType<HelpHowToPlayScene>(Service.CurrentScene.Value);
    }

    [Fact]
    public void Who_still_has_a_question_asks_about_the_article_that_they_read_last()
    {
        OfferOther(places: 1);
        Help.ShowHelpPopup(new(12, true)).Subscribe();
        StepUntil(static () => Service.CurrentScene.Value is HelpPopupScene);
        var popup = (HelpPopupScene)Service.CurrentScene.Value!;
        FollowLink(popup);
        Play(0.5f);
        popup.ContactUsButton.OnClick.Invoke();
        StepUntil(static () => Service.CurrentScene.Value is HelpMailConfirmPopupScene);
        // The popup was opened for 12 and the link led on to 11, so the text comes from the
        // article on screen, not from the popup's arguments.
        Assert.Equal("第11篇", ((HelpMailConfirmPopupSceneArgs)Service.CurrentScene.Value!.RawArg!).ChapterText);
    }

    /// <summary>The server may stand where it is another day.</summary>
    [Fact]
    public void A_problem_is_dated_by_the_players_own_clock()
    {
        // 40 days is far beyond the tolerance of one day below, so a date taken from the server's
        // clock would fail.
        SystemClock.SetServerTime(DateTime.Now.AddDays(40), Time.RealtimeSinceStartup);
        Finish(Service.NavigateAsync(new HelpMailPreopenPopupSceneArgs("第12篇"), keepCurrentScene: true));
        Assert.Equal(DateTime.Now, ((HelpMailPreopenPopupScene)Service.CurrentScene.Value!).OccurTime.SelectedKey.Value, TimeSpan.FromDays(1));
    }

    /// <summary>An article without a chapter is left out.</summary>
    [Fact]
    public void Related_articles_stand_in_their_chapters()
    {
        Finish(Service.NavigateAsync(new RelatedHelpListSceneArgs(7)));
        Play(0.2f);
        var chapters = Service.CurrentScene.Value!.GetComponentsInChildren<RelatedHelpChapterPresenter>()
            .Select(static chapter => $"{chapter.ChapterName.Text}: {string.Join(' ', chapter.GetComponentsInChildren<RelatedHelpPanelPresenter>().Select(static page => page.TitleText.Text))}");
        // The rows of id 7 were registered as 21, 11, 12, 31; the screen orders them by chapter
        // and page number.
        Assert.Equal(["出門: 第12篇 第11篇", "回家: 第21篇"], chapters);
    }

    [Fact]
    public void A_chapter_folds_open_to_its_pages()
    {
        Finish(Service.NavigateAsync(new HelpHowToPlaySceneArgs()));
        Play(0.2f);
        var chapter = Service.CurrentScene.Value!.GetComponentsInChildren<HelpChapterPanelPresenter>()[0];
        Assert.Equal(("出門", Visibility.Collapsed), (chapter.TitleText.Text, chapter.HelpsBasePanel.Visibility.Value));
        chapter.OpenHelpsButton.OnClick.Invoke();
        Assert.Equal(["第11篇", "第12篇"], chapter.GetComponentsInChildren<HelpPanelPresenter>().Select(static page => page.TitleText.Text));
    }

    /// <summary>Follows the article's link to another one.</summary>
    private HelpPopupScene Open(HelpPopupSceneArgs args, int places)
    {
        OfferOther(places);
        Finish(Service.NavigateAsync(args, keepCurrentScene: true));
        var popup = (HelpPopupScene)Service.CurrentScene.Value!;
        FollowLink(popup);
        return popup;
    }

    /// <summary>
    /// The path names no article, so the same page serves whichever is open. The link holds only a
    /// distance, and the popup has to work out the target from the article that it shows.
    /// </summary>
    private void OfferOther(int places) =>
        pages.Files["/WebView/Help"] = Encoding.UTF8.GetBytes($"<p>這樣就好了。</p><a class=\"button\" href=\"game://MoveArticle?move={places}\">其他說明</a>");

    /// <summary>
    /// The button exists only once the page has arrived, hence the wait. Nothing is stepped after
    /// the click, as Open's callers read the new texts at once.
    /// </summary>
    private static void FollowLink(HelpPopupScene popup)
    {
        StepUntil(() => popup.WebViewPresenter.GetComponentInChildren<Button>() is not null);
        popup.WebViewPresenter.GetComponentInChildren<Button>()!.OnClick.Invoke();
    }
}
