using Client.Tests.Server;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Concierge;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.User;

namespace Client.Tests.Data;

public sealed class NewsTests : LoadedGame
{
    private readonly RecordedNavigation navigation = RecordedNavigation.Install();

    public NewsTests()
    {
        NewsModel.DeleteNextAutoOpenDatetime();
        NewsModel.DeleteLastViewTime();
        GuildPromptModel.DeleteNextUpdate();
        GuildModel.Instance().Lose();
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.End;
    }

    public override void Dispose()
    {
        ApplicationContext.Current.HomeLoginBonusObservable = null;
        base.Dispose();
    }

    [Fact]
    public void News_open_by_themselves_once_a_day()
    {
        ApplicationContext.Current.NewsUnreadCount.Value = 3;

        AutoOpen(2);

        Assert.Equal("News", navigation.Names);
        Assert.Equal(0, ApplicationContext.Current.NewsUnreadCount.Value);
        Assert.Equal(Now, NewsModel.LastViewTime, TimeSpan.FromMinutes(1));
        Assert.Equal(Now.Date.AddDays(1), NewsModel.NextAutoViewDatetime);

        Now = Now.Date.AddDays(1).AddSeconds(1);
        AutoOpen(1);

        Assert.Equal("News News", navigation.Names);
    }

    [Fact]
    public void News_don_t_wait_for_a_time_that_was_noted_while_the_clock_was_wrong()
    {
        NewsModel.NextAutoViewDatetime = Now.AddYears(1);
        AutoOpen(1);
        Assert.Equal("News", navigation.Names);
    }

    [Fact]
    public void News_wait_for_the_tutorial_and_the_login_bonus()
    {
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.FirstGacha;
        AutoOpen(1);
        ApplicationContext.Current.Tutorial.MainTutorialStatus = MainTutorialStatus.End;
        ApplicationContext.Current.HomeLoginBonusObservable = Observable.Never<Unit>();
        AutoOpen(1);

        Assert.Empty(navigation.Visited);
        Assert.Equal(DateTime.MinValue, NewsModel.NextAutoViewDatetime);
    }

    [Fact]
    public void Read_news_stay_read()
    {
        Server.Answer("SetNewsAlreadyRead", Unit.Default);
        News[] news = [Create(1, isRead: true), Create(2, isRead: false)];

        News.SetNewsAlreadyRead(news).Await();

        Assert.All(news, item => Assert.True(item.IsAlreadyRead));
        Assert.False(new News(news[0]).IsAlreadyRead);
    }

    [Fact]
    public void A_reward_reaches_the_player_before_its_popup_opens()
    {
        Server.Answer("GetReward", new NewsRewardResponse
        {
            NewsRewardMasterResponse = new() { ObjectCategory = ObjectCategory.Jewel, Num = 50 },
            SolvaneUserDataResponse = new() { Jewels = new() { FreeJewel = 50 } },
        });

        NewsNavigation.NavigateToGetReward(7).Await();

        Assert.Equal(50, User.UserJewel.TotalJewel.Value);
        Assert.Equal(50, Assert.IsType<NewsGotRewardPopupSceneArgs>(Assert.Single(navigation.Visited)).NewsRewardMasterResponse.Num);
    }

    [Theory]
    [InlineData(ConciergeRecommendAction.None, "")]
    [InlineData(ConciergeRecommendAction.MakeFriend, "")]
    [InlineData(ConciergeRecommendAction.FlexVideoNews, "News")]
    [InlineData(ConciergeRecommendAction.Gift, "GiftBox")]
    public void The_concierge_leads_to_what_it_suggests(ConciergeRecommendAction action, string scene)
    {
        ConciergeNavigation.NavigateAsync(new ConciergeRecommendActionResponse(Guid.Empty, action, "", null!, null!)).Await();

        Assert.Equal(scene, navigation.Names);
    }

    [Theory]
    [InlineData(ConciergeRecommendAction.NormalNewsReward, "News")]
    [InlineData(ConciergeRecommendAction.Power3000, "NewsDetailPopup")]
    public void An_article_that_comes_with_a_suggestion_opens_only_if_it_is_what_is_suggested(ConciergeRecommendAction action, string scene)
    {
        ConciergeNavigation.NavigateAsync(new ConciergeRecommendNewsResponse(Guid.Empty, action, "", null!, null!, new() { Master = new() })).Await();

        Assert.Equal(scene, navigation.Names);
    }

    [Fact]
    public void Guilds_are_suggested_when_no_news_are_due_and_then_again_after_some_days()
    {
        ApplicationContext.Current.Tutorial!.GuildTutorialStatus = GuildTutorialStatus.End;
        var prompt = new UserGuildPromptResponse
        {
            GuildPromptId = 4,
            GuildPromptMasterResponse = new() { ConditionCategory = GuildPromptConditionCategory.Home, ConditionValue1 = 3, ConditionValue2 = 7 },
        };
        var data = SampleGame.User;
        data.UserGuildPromptResponses = [prompt];
        User.Initial(data);
        Server.Answer("UpdateGuildPrompt", new UserGuildPromptResponse { GuildPromptMasterResponse = prompt.GuildPromptMasterResponse, DispNum = 1 });

        GuildPromptModel.AutoOpenInHome().Await();
        Assert.Empty(navigation.Visited);

        // Noted while the clock was ahead: no pause is that long.
        GuildPromptModel.NextAutoOpenDateTime = Now.AddDays(8);
        NewsModel.NextAutoViewDatetime = Now.AddHours(1);
        GuildPromptModel.AutoOpenInHome().Await();
        GuildPromptModel.AutoOpenInHome().Await();

        Assert.Single(navigation.Visited);
        Assert.Equal(1, prompt.DispNum);
        Assert.Equal(Now.AddDays(3), GuildPromptModel.NextAutoOpenDateTime, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void Banners_go_round()
    {
        using var banners = new PickupNewsBanners();
        banners.Reset([.. Enumerable.Range(0, 3).Select(id => Create(id, isRead: false))]);
        var shown = new List<int>();
        banners.ActiveModel.Subscribe(banner => shown.Add(banner!.Index));

        banners.Prev();
        banners.Next();
        banners.Next();

        Assert.Equal([0, 2, 0, 1], shown);
        Assert.Equal([false, true, false], banners.Banners.Select(banner => banner.IsSelected.Value));
        Assert.Equal(0, banners.DummyModel.Value!.Index);
    }

    private static void AutoOpen(int times)
    {
        for (var i = 0; i < times; i++)
        {
            NewsModel.AutoOpen().Await();
        }
    }

    private static News Create(int id, bool isRead) => new(new NewsInfoResponse { Master = new() { NewsId = id }, IsAlreadyRead = isRead });
}
