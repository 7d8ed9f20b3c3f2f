using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Cooking.Scenes;
using Solvane.Quorin.Areas.Home.Presenters;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Server;

namespace Walkthrough;

internal sealed class CookingJourneys : Journeys
{
    private const long TeaGuild = 1;

    private static readonly string[] categories = ["meat", "fish", "vegetable", "dairy", "grain", "liquor"];

    private CookingPot Pot => OnServer(_ => Server.Get<CookingEvent>().PotOf(Server.Get<Guilds>().Get(TeaGuild)));

    [Journey]
    public void A_pot_is_filled_and_eaten_and_everybody_hears_of_it()
    {
        JoinGuild(TeaGuild);
        OnServer(player =>
        {
            // The next dish makes the eater full and the pot a better one.
            var (cooking, guild) = (Server.Get<CookingEvent>(), Server.Get<Guilds>().Get(TeaGuild));
            var pot = cooking.PotOf(guild);
            (pot.Dishes, pot.Satisfaction, pot.Points) = (8, 80, pot.Points + 780 - cooking.PointsOf(guild));
            pot.Contents.RemoveRange(0, pot.Contents.Count);
            Server.Get<Possessions>().Give(player, Enumerable.Range(1, 6).Select(static kind => new Reward(ObjectCategory.PotIngredient, (kind * 100) + 3, 5)));
        });
        EnterKitchen();
        See("CookingTop");
        Tap("potTap");
        Look("foods");
        Tap("meat");
        Film("throw", 6, 0.22f);
        Tap("grade");
        Look("rare");
        PutIn(9);
        See("CookingRewardNoticePopup");
        Tap("rewards");
        Wait(1);
        See("CookingRewardList");
        Escape();
        Reach("CookingRewardNoticePopup");
        Tap("ranking");
        See("CookingMemberList");
        Escape();
        Reach("CookingRewardNoticePopup");
        Tap("close");
        Reach("CookingTop");
        PutIn(10);
        Pass("CookingEatAnimation");
        Film("served", 6, 0.5f);
        Film("eaten", 6, 0.5f);
        Until(CanGoOn);
        Look("result");
        Tap("next");
        Until(CanGoOn);
        Wait(0.6f);
        Look("thanks");
        Tap("next");
        See("CookingRewardNoticePopup");
        Tap("close");
        See("CookingPotLevelUpPopup");
        Tap("close");
        See("CookingShareNoticePopup");
        Tap("talk");
        Reach("CookingTop");
        Until(static () => Offers("closeChat"));
        Look("chat");
        Tap("stampButton");
        Look("stamps");
        Assert.Equal(9, Pot.Dishes);
    }

    [Journey]
    public void A_guest_brings_food_to_an_ally_and_reads_up_on_the_event()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        Tap("news");
        Reach("News");
        Tap("Panel", 3);
        Reach("NewsDetailPopup");
        Tap("去看看");
        Reach("CookingTop");
        Tap("potName");
        Look("contents");
        Tap("closeContents");
        Tap("missions");
        See("CookingDailyMission");
        Escape();
        Reach("CookingTop");

        Tap("talk");
        Read("還沒有人說話");
        Look("silence");
        Tap("unfold");
        Look("high");
        Tap("unfold");
        Escape();
        Until(static () => !Shows("還沒有人說話"));

        Tap("otherPot");
        See("CookingGuildSelect");
        Tap("ally1");
        Reach("CookingTop");
        Until(static () => Shows("廟口守燈人"));
        Tap("potTap");
        Look("ally");
        Tap("meat");
        Tap("fish");
        Escape();
        Read("放入1個");
        Look("sent");

        Tap("otherPot");
        Reach("CookingGuildSelect");
        Tap("own");
        Reach("CookingTop");
        Assert.False(Shows("旅人將"), "The log of this pot tells of another one.");
        Look("back");

        Tap("info");
        See("CookingEventInfo");
        Tap("rewards");
        Reach("CookingRewardList");
        Escape();
        Reach("CookingEventInfo");
        Tap("lesson");
        ReadRules();
        Reach("CookingEventInfo");
        Tap("找任務");
        See("AccessoryMaterialQuestList");
        Escape();
        Reach("CookingEventInfo");
        Escape();
        Reach("CookingTop");
        Tap("otherPot");
        Reach("CookingGuildSelect");
        Tap("ally3");
        Reach("GuildUnionInfomation");
        Escape();
        Reach("MyGuildUnionTop");
        Escape();
        Reach("MyGuildTop");
    }

    [Journey]
    public void Whoever_comes_back_to_the_kitchen_cooks_for_their_own_guild()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        TapFooter("menu");
        Reach("Menu");
        FollowLink();
        Tap("otherPot");
        Reach("CookingGuildSelect");
        Tap("ally1");
        Reach("CookingTop");
        Until(static () => Shows("廟口守燈人"));
        Escape();
        Reach("Menu");

        FollowLink();
        Until(static () => Shows("半山茶友會"));
        Until(IsWatching);
        Tap("potTap");
        Tap("meat");
        Tap("fish");
        Escape();
        Until(() => Pot.Contents.Count(food => food.Uid == Uid) == 2);
        Look("own");

        static void FollowLink()
        {
            Destinations.Of(NewsNavigationType.CookingTop)().Subscribe();
            Reach("CookingTop");
        }
    }

    [Journey]
    public void A_guest_is_sent_home_when_the_guilds_part()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingTop");
        Tap("otherPot");
        See("CookingGuildSelect");
        Tap("ally1");
        Reach("CookingTop");
        Tap("potTap");
        Tap("meat");
        PartGuilds();
        See("OkCancelPopUp");
        Read("公會情報的更新");
        Tap("ok");
        Reach("HomeMain");
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingTop");
        Until(static () => Shows("半山茶友會"));
        Tap("otherPot");
        Reach("CookingGuildSelect");
        Tap("ally1");
        Reach("GuildUnionTop");
        Escape();
        Reach("CookingGuildSelect");
    }

    [Journey]
    public void Whoever_has_gone_on_from_the_kitchen_stays_there_when_the_guilds_part()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingTop");
        Tap("otherPot");
        Reach("CookingGuildSelect");
        Tap("ally1");
        Reach("CookingTop");
        Tap("info");
        Reach("CookingEventInfo");
        Tap("找任務");
        Reach("AccessoryMaterialQuestList");
        PartGuilds();
        Wait(8);
        Reach("AccessoryMaterialQuestList");
        Escape();
        Reach("CookingEventInfo");
        Escape();
        Reach("CookingTop");
        Until(static () => Shows("半山茶友會"));
    }

    [Journey]
    public void A_cook_whose_guild_breaks_up_is_told_and_waits_for_no_battle()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingTop");
        Tap("potTap");
        Tap("meat");
        OnServer(player => Server.Get<Guilds>().BreakUp(Server.Get<Guilds>().Own(player)));
        Read("公會情報的更新");
        Reach("OkCancelPopUp");
        Tap("ok");
        Reach("HomeMain");
        Until(static () => !The<FooterGuildButtonPresenter>().GuildBattleOneMoreTimePanel.SceneObject.ActiveInHierarchy);
    }

    [Journey]
    public void A_cook_whom_the_server_refuses_tries_again()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        Refuse("GetCookingHome", static () => Tap(The<HomeSimpleBannerPresenter>()));
        Reach("HomeMain");
        Refuse("GetGuild", static () => Tap(The<HomeSimpleBannerPresenter>()));
        Reach("HomeMain");
        Assert.True(SoundEngine.Current.FindSheet("EventSe_Nabe") is null, "The kitchen's sounds are still held, though nobody has come in.");
        ExpectError("GetRoomStatusesAsync");
        Mishaps.Next["GetRoomStatusesAsync"] = Mishap.Refused;
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingTop");
        Refuse("GetCookingPotChoice", static () => Tap("otherPot"));
        Reach("CookingTop");
        Tap("otherPot");
        Reach("CookingGuildSelect");
        Refuse("GetCookingHome", static () => Tap("ally1"));
        Reach("CookingGuildSelect");
        Escape();
        Reach("CookingTop");
        Tap("potTap");
        Tap("meat");
        Escape();
        Until(() => Pot.Contents.Exists(food => food.Uid == Uid));
        Tap("otherPot");
        Reach("CookingGuildSelect");
        Tap("ally1");
        Reach("CookingTop");
        Until(static () => Shows("廟口守燈人"));
        Speak(OnServer(_ => Server.Get<Guilds>().Get(2).Uids.First()), CookingRecords.RoomOf(2), "歡迎來幫忙！");
        Tap("talk");
        Read("歡迎來幫忙！");
        Tap("potTap");
        Refuse("CookingFood", static () => Tap("meat"));
        Tap("fish");
        Escape();
        Escape();
        Read("放入1個");
    }

    [Journey]
    public void Without_a_guild_the_kitchen_shows_the_way_to_one()
    {
        KnowTheRules();
        Tap(The<HomeSimpleBannerPresenter>());
        See("CookingNotJoinWarning");
        Escape();
        Reach("HomeMain");
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingNotJoinWarning");
        Tap("search");
        Reach("GuildPromptPopup");
        Escape();
        Reach("CookingNotJoinWarning");
        Tap("found");
        Reach("CreateGuild");
        Tap("back");
        Reach("CookingNotJoinWarning");
        Tap("found");
        Reach("CreateGuild");
        Escape();
        Reach("IndependentTop");
    }

    [Journey]
    public void A_guild_that_is_found_on_the_way_to_the_pot_opens_its_page()
    {
        KnowTheRules();
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingNotJoinWarning");
        Tap("search");
        Reach("GuildPromptPopup");
        Tap("action");
        Agree("要申請加入", "加入");
        Reach("MyGuildTop");
    }

    [Journey]
    public void The_kitchen_survives_a_lost_server_and_closes_with_the_event()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        Open(new CookingGuildBattleWarningSceneArgs());
        See("CookingGuildBattleWarningPopup");
        Tap("back");
        Reach("HomeMain");
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingTop");
        LoseServer(4);
        AwaitWatching();
        LoseServer(4);
        AwaitWatching();
        Tap("potTap");
        Tap("meat");
        Look("back");
        Tap("closeFoods");
        Read("放入1個");
        Skip(Server.Get<CookingEvent>().Span.To - Server.Get<Calendar>().Now + TimeSpan.FromMinutes(10));
        Reach("CookingEventInfo", 90);
        Look("over");
        Escape();
        ComeHome();
        Assert.Empty(All<HomeSimpleBannerPresenter>());
        Skip(TimeSpan.FromHours(1));
        TapFooter("town");
        Reach("MyTownTop");
        TapFooter("home");
        Reach("HomeMain");
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingTop");
    }

    [Journey]
    public void Whoever_is_refused_on_the_way_from_the_closed_kitchen_can_still_leave_it()
    {
        JoinGuild(TeaGuild);
        KnowTheRules();
        Skip(OnServer(_ => Server.Get<Tournaments>().NextStart) - TimeSpan.FromMinutes(5) - Clock.Now.DateTime);
        OnServer(player => Server.Get<Store>().Take(Server.Get<Tournaments>().Of(TeaGuild)!).Visitors.Add(player.Uid));
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("CookingGuildBattleWarningPopup");
        Refuse("GetTopStatusAsync", static () => Tap("fight"));
        Reach("CookingTop");
        Look("closed");
        Tap("back");
        Reach("HomeMain");
    }

    private void PartGuilds() => OnServer(_ =>
    {
        var (unions, guild) = (Server.Get<Unions>(), Server.Get<Guilds>().Get(TeaGuild));
        unions.Release(unions.Own(guild), guild);
    });

    /// <summary>Waits until the game has found its server again, and lets it ask for what it has missed.</summary>
    private void AwaitWatching()
    {
        Until(IsWatching);
        Wait(3);
    }

    /// <summary>Whether the player hears of the pot.</summary>
    private bool IsWatching() => Server.Get<CookingPushes>().WatchersOf(TeaGuild).Contains(Uid);

    /// <summary>Spares the player the explanation.</summary>
    private void KnowTheRules() => OnServer(static player => player.Section<CookingLessons>().IsOver = true);

    private static bool CanGoOn() => Offers("next") && The<CookingEatAnimationScene>().NextButton.Interactable;

    /// <summary>So many of what the kitchen offers, unless the pot is full before.</summary>
    private static void PutIn(int count)
    {
        for (var i = 0; i < count && Offers(categories[i % categories.Length]); i++)
        {
            Tap(categories[i % categories.Length]);
        }
    }

    /// <summary>The first visit begins with an explanation.</summary>
    private static void EnterKitchen()
    {
        Tap(The<HomeSimpleBannerPresenter>());
        ReadRules();
        Reach("CookingTop");
    }

    private static void ReadRules()
    {
        Reach("TutorialSummaryPopup");
        for (; Offers("next"); Wait(0.6f))
        {
            Tap("next");
        }

        Tap("done");
    }
}
