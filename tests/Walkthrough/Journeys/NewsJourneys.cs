/*
 * Drives the game's own screens with scripted taps to check news articles, films, gifts and
 * banners. Each journey is a chain in which a tap acts on the screen that the step before it has
 * brought up, so the steps can't be reordered. Where a journey needs a certain state, OnServer
 * sets it before the screen that shows it is opened. Tap, See, Reach, Escape and the like come
 * from the base class Journeys, while Follow serves the banner journey.
 */
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Home.Presenters;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Presenters;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Server;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>The notice board and the gift box.</summary>
internal sealed class NewsJourneys : Journeys
{
    [Journey(Traveller.Beginner)]
    public void Articles_come_with_their_pictures_and_still_open_after_a_link_was_followed()
    {
        var blank = 0;
        // At every late update this adds the rows whose header sprite exists but isn't ready. A
        // row without a sprite is null to the pattern and doesn't count. The sum is never reset,
        // so one bad row in one frame, say 0 + 1, is enough to fail the check for 0 at the end.
        using var watch = Observable.EveryLateUpdate().Subscribe(_ => blank += All<NewsPanelPresenter>().Count(static row => row.HeaderImage.Sprite is { IsReady: false }));
        Tap("news");
        See("News");
        Tap("Panel", 1);
        See("NewsDetailPopup");
        Tap("Button");
        See("NewsGotRewardPopup");
        Escape();
        See("NewsDetailPopup");
        Escape();
        Reach("News");
        Tap("Panel", 2);
        See("NewsDetailPopup");
        Tap("前往活動");
        // The link may lead to whatever page the article names, so no scene is expected by name,
        // just a calm one that is no popup.
        Until(() => Eyes.IsCalm && Eyes.Scene is not IPopup);
        Wait(1);
        Escape();

        Reach("HomeMain");
        // Opened with the film view, the page must not offer "events". The later visit through
        // "news" must offer it again, which shows that the film view doesn't stick.
        NewsNavigation.OpenAbove(new NewsSceneArgs { NewsViewType = NewsViewType.Movie }).Subscribe();
        See("News");
        Assert.False(Offers("events"));
        Tap("close");
        Reach("HomeMain");
        Tap("news");
        Reach("News");
        Assert.True(Offers("events"));
        Tap("Panel");
        See("NewsDetailPopup");
        Assert.False(Offers("前往活動"));
        Tap("back");
        Reach("News");
        var banners = The<PickupNewsBannersPresenter>().Model;
        var first = banners.ActiveModel.Value;
        // The banner has to change without a touch, so the limit lies one second beyond the
        // interval of the automatic change.
        Until(() => banners.ActiveModel.Value != first, PickupNewsBanners.AutoChangeSecond + 1);
        Assert.Equal(0, blank);
    }

    [Journey(Traveller.Beginner)]
    public void The_mark_on_the_films_and_the_concierge_know_when_the_last_reward_is_taken()
    {
        OnServer(player =>
        {
            player.GiftBox.Gifts.Clear();
            // Whatever is published outside IntroVideo counts as rewarded already. With the gift
            // box emptied too, a film is what can still owe the reward that the mark and the
            // concierge speak of.
            player.Readings.RewardedNews.AddRange(Server.Get<NewsBoard>().Published.Where(static news => news.NewsCategory != NewsCategory.IntroVideo).Select(static news => news.NewsId));
        });
        new SolvaneClient().Concierge.LogRecommendActionAcceptanceAsync(ConciergeRecommendAction.NiceToMeetYou, default).Subscribe();
        TapFooter("menu");
        Reach("Menu");
        TapFooter("home");
        Reach("HomeMain");
        Read("公告裡有報酬還沒領");
        // The property is kept, not its value, so the check for Hidden further down reads the same
        // badge after the reward was taken.
        var mark = The<HomeMoviePresenter>().Badge.Visibility;
        Assert.Equal(Visibility.Visible, mark.Value);
        Tap("movie");
        Reach("News");
        Tap("Panel");
        Reach("NewsDetailPopup");
        Tap("Button");
        See("NewsGotRewardPopup");
        Escape();
        Reach("NewsDetailPopup");
        Escape();
        Reach("News");
        Tap("close");
        Reach("HomeMain");
        Assert.Equal(Visibility.Hidden, mark.Value);
        Until(static () => !Shows("公告裡有報酬還沒領"));
    }

    [Journey(Traveller.Beginner)]
    public void Gifts_are_opened()
    {
        TapFooter("menu");
        See("Menu");
        Tap("gift");
        See("GiftBox");
        Tap("openAll");
        See("GiftBoxRecieveItemList");
        Tap("ok");
        See("GiftBox");
        Read("禮物都收好了");
    }

    [Journey]
    public void A_companion_leaves_the_gift_box_though_the_server_refuses_the_decks()
    {
        OnServer(player =>
        {
            player.GiftBox.Gifts.Clear();
            // This companion is the one gift in the emptied box, which is why "openAll" leads to
            // CharacterGetResult before the list of items.
            Server.Get<GiftBoxes>().Send(player, "燈會", new Reward(ObjectCategory.Character, 1080, 1));
        });
        Open(new GiftBoxSceneArgs());
        Reach("GiftBox");
        Tap("openAll");
        Reach("CharacterGetResult");
        // The tap is handed to Refuse as an action, which ties the refusal to this step. The list
        // must still open although GetAllData fails.
        Refuse("GetAllData", static () => Tap("next"));
        Reach("GiftBoxRecieveItemList");
        Tap("ok");
        Reach("GiftBox");
        Read("禮物都收好了");
    }

    [Journey]
    public void Banners_lead_to_what_they_show_and_back()
    {
        JoinGuild(1);
        Open(new ColosseumTopSceneArgs());
        Reach("ColosseumTop");
        Look();
        Follow("GuildBattleRankingEventTop");
        Escape();
        Reach("ColosseumTop");

        Open(new GiftBoxSceneArgs());
        Reach("GiftBox");
        Tap("openAll");
        Reach("GiftBoxRecieveItemList");
        Follow("GachaTop");
        Escape();
        Reach("GiftBoxRecieveItemList");
        Escape();
        Reach("GiftBox");

        Open(new LobbySelectionSceneArgs(10101, QuestDifficulty.None, isApFree: false, isFromEventQuestList: true));
        See("LobbySelection");
        // Going back from here ends at HomeMain and not in the lobby selection, unlike the two
        // banners above, which return to their own page.
        Follow("EventQuestSelection");
        Escape();
        Reach("HomeMain");
    }

    private static void Follow(string scene)
    {
        // The banners may arrive after their page, and the tap below needs a presenter to aim at.
        // Whichever banner is on display gets the tap, so the page must show one that leads to the
        // given scene.
        Until(static () => All<BannersPlacePresenter>().Length > 0);
        Tap(The<BannersPlacePresenter>().SwipeInput);
        Reach(scene);
    }
}
