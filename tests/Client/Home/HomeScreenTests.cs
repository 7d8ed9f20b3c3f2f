/*
 * Plays the complete home scene in the hub with scripted fingers, clock and server, and reads the
 * outcome from the presenters on screen. The constructor sets what holds for all tests, including
 * the scenes a player may go on to; Tale serves as somewhere else to be. Open() goes home and lets
 * three seconds pass, so answers, tutorial status and master rows that home reads on arrival have
 * to be in place before it. Home, Faces and Chosen look into the loaded scene anew at each use, so
 * they still fit after a visit elsewhere.
 */
using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Home.Presenters;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Item;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Shop;
using Talmet.Core;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Client.Tests.Home;

/// <summary>The whole home screen with everybody on stage.</summary>
public sealed class HomeScreenTests : HubSceneTest
{
    /// <summary>
    /// Taps and drags reach the interface through the event system and its input module. The test
    /// owns this object and destroys it in Dispose.
    /// </summary>
    private readonly SceneObject events = new("events", typeof(EventSystem), typeof(StandaloneInputModule));

    public HomeScreenTests()
    {
        // A fixed server time keeps the end dates in the answers below ahead of the clock,
        // whatever day the tests run on.
        SystemClock.SetServerTime(new(2026, 3, 14, 20, 0, 0), Time.RealtimeSinceStartup);
        NewsModel.NextAutoViewDatetime = SystemClock.Now.AddDays(1);
        Server.AnswerHome(1);
        Write("GachaTop", "");
        Write("Mission", "");
        Begin("Tale");
    }

    /// <summary>
    /// Single also fails if the home scene is loaded twice, not only if it is missing.
    /// </summary>
    private static HomeMainScene Home => SceneManager.FindAll<HomeMainScene>().Single();

    private static FaceIconPresenter[] Faces => [.. Home.FaceIcons.GetComponentsInChildren<FaceIconPresenter>()];

    /// <summary>The place of the one in front.</summary>
    private static int Chosen => Array.FindIndex(Faces, static face => face.ColorTint.Enable.Value);

    public override void Dispose()
    {
        base.Dispose();
        EngineObject.DestroyImmediate(events);
    }

    [Fact]
    public void A_swipe_brings_the_next_character_and_a_swipe_back_the_former()
    {
        Open();
        var name = Home.Spectacles.CharacterName.Text;
        // A way to the left, from 420 to 220, brings the next character; the same way to the right
        // brings the former.
        Swipe(-200);
        Assert.Equal(1, Chosen);
        Assert.NotEqual(name, Home.Spectacles.CharacterName.Text);

        Swipe(200);
        Assert.Equal((0, name), (Chosen, Home.Spectacles.CharacterName.Text));
        // From the first character a swipe back goes round to the last.
        Swipe(200);
        Assert.Equal(Faces.Length - 1, Chosen);
    }

    [Fact]
    public void A_drag_that_comes_to_rest_leads_nowhere()
    {
        Open();
        Input.Press(new(500, 700));
        Input.MoveTo(new(200, 700));
        // The finger rests for 0.3 seconds after 300 pixels, so no speed is left when it lets go.
        // The stage is between 0.3 and 0.6 of the way to the next character, yet returns to 0,
        // whereas the shorter swipe of 200 pixels turns because it is still moving.
        Play(0.3f);
        Assert.InRange(Home.Spectacles.View, 0.3f, 0.6f);
        Input.Release(new(200, 700));
        Play(1);
        Assert.Equal((0, 0), (Chosen, Home.Spectacles.View));
    }

    [Fact]
    public void The_party_takes_turns_while_nobody_touches_it()
    {
        Open();
        // The click goes straight to the button's event, without a pointer. It also starts the
        // waiting time anew.
        Faces[3].PagerButton!.OnClick.Invoke();
        Assert.Equal(3, Chosen);
        Play(9.5f);
        Assert.Equal(3, Chosen);
        // Still 3 after 9.5 seconds and 4 after 10.5: the turn falls in between.
        Play(1);
        Assert.Equal(4, Chosen);

        // Showing off takes longer.
        Input.Tap(new(320, 600));
        // After a tap on the character the turn falls between 14.5 and 15.5 seconds, about five
        // seconds later than after the pager button.
        Play(14.5f);
        Assert.Equal(4, Chosen);
        Play(1);
        Assert.Equal(5, Chosen);
    }

    [Fact]
    public void Who_comes_back_finds_the_party_as_at_first_and_the_counts_up_to_date()
    {
        Open();
        Swipe(-200);
        // The first visit was answered with 1, so a "4" on the gift can only come from a fetch
        // made on the way back.
        Server.AnswerHome(4);
        Finish(Service.NavigateAsync(new Args("Tale")));
        Finish(Service.NavigateBackAsync());
        Play(3);
        Assert.Equal((0, "4"), (Chosen, Home.Gift.Count.Text));
        // One swipe moves by one place. Were the swipes of the first visit still listened to, it
        // could move further.
        Swipe(-200);
        Assert.Equal(1, Chosen);
    }

    [Fact]
    public void Who_comes_back_sees_nothing_of_the_home_screen_before_the_chosen_one_stands_there()
    {
        using var surface = Surface.OpenOffscreen(0.1f);
        // Red at a high depth covers the picture while Tale is in front, so the first pixel tells
        // whether it still is.
        Write("Tale", "", more: "<Camera BackgroundColor='#FF0000' Depth='99'/>");
        Open();
        Finish(Service.NavigateAsync(new Args("Tale")));
        Play(0.1f);
        Assert.Equal(new(255, 0, 0), surface.ReadPixels(out _, out _)[0]);
        // The return is only started, not finished, because the test needs the very first frame in
        // which the red is gone.
        Service.NavigateBackAsync().Subscribe();
        StepUntil(() => surface.ReadPixels(out _, out _)[0] != new Color32(255, 0, 0));
        // In that frame the camera on the characters has to be on already; otherwise the player
        // would see the screen without the chosen one.
        Assert.True(Home.Spectacles.GetComponent<Camera>()!.enabled);
    }

    [Fact]
    public void Neither_swipes_nor_visits_elsewhere_leave_anything_behind()
    {
        Open();
        // Two rounds fill what is loaded once and then kept, so that the six rounds after them
        // show only real growth.
        GoRound(2);
        var (objects, memory) = Count();
        GoRound(6);
        var (objectsLater, memoryLater) = Count();
        Assert.Equal(objects, objectsLater);
        // Shrinking is allowed without limit. Growth may reach 150,000 bytes in six rounds, which
        // is 25,000 a round, while the number of components above must be exactly equal.
        Assert.InRange(memoryLater - memory, long.MinValue, 150_000);

        static void GoRound(int times)
        {
            for (var i = 0; i < times; i++)
            {
                Swipe(-200);
                Finish(Service.NavigateAsync(new Args("Tale")));
                Finish(Service.NavigateBackAsync());
                Play(3);
            }
        }

        static (int Objects, long Memory) Count()
        {
            GC.Collect();
            // Objects with finalizers are released only after these have run, so memory is
            // measured with another full collection afterwards.
            GC.WaitForPendingFinalizers();
            return (SceneManager.FindAll<Component>().Count, GC.GetTotalMemory(forceFullCollection: true));
        }
    }

    [Fact]
    public void A_popup_over_the_home_screen_refreshes_nothing()
    {
        Open();
        // Open() has made the home calls itself; they are dropped so that only those after the
        // popup count.
        Server.Calls.Clear();
        // The home scene stays loaded under the popup, so closing it isn't a new arrival like the
        // return from Tale.
        Finish(Service.NavigateAsync(new InformationPopupSceneArgs(), keepCurrentScene: true));
        Finish(Service.NavigateBackAsync());
        Assert.Empty(Server.Calls.Intersect([.. HomeAnswers.Calls, "GetOpenLimitedShop"]));
    }

    /// <summary>
    /// Beginner takes precedence over Comeback: with both open only Beginner and Packs are shown,
    /// though the badge counts 2. Packs appears along with either of them. An exclamation mark
    /// means sold out, which hides the button but still counts, as the last row shows with no
    /// button and "2".
    /// </summary>
    [Theory]
    [InlineData("", "", "0")]
    [InlineData("Beginner", "Beginner Packs", "1")]
    [InlineData("Beginner Comeback", "Beginner Packs", "2")]
    [InlineData("Comeback", "Comeback Packs", "1")]
    [InlineData("Beginner! Packs!", "", "2")]
    public void Shops_that_are_open_for_a_time_have_a_button(string open, string expected, string unread)
    {
        // The place in the array becomes the shop type: "Beginner!" loses its mark, gives 1 and is
        // sold out; Comeback gives 2 and Packs 3. A name missing from the array would give -1.
        Server.Answer("GetOpenLimitedShop", open.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static shop => new LimitedPaymentShopOpenResponse
        {
            PaymentShopType = Array.IndexOf(["", "Beginner", "Comeback", "Packs"], shop.TrimEnd('!')),
            IsOpen = true,
            IsSellout = shop.EndsWith('!'),
        }).ToArray());
        Open();
        var shops = new[] { ("Beginner", Home.BeginnerShopButton), ("Comeback", Home.ComebackShopButton), ("Packs", Home.PaymentPackShopButton) };
        Assert.Equal(expected, string.Join(' ', shops.Where(static shop => shop.Item2.GetComponent<UIElement>()!.Visibility.Value == Visibility.Visible).Select(static shop => shop.Item1)));
        Assert.Equal(unread, Home.BadgePresenter.BadgeText.Text);
    }

    /// <summary>
    /// Null stands for no battle: closed frame, no date, no counter. With 1 of 3 rewards the marks
    /// read "+--" and the matching tag shows; with all 3 the tag is gone although it is still
    /// matching time.
    /// </summary>
    [Theory]
    [InlineData(1, "3/20(五)為止", "+--", Visibility.Visible)]
    [InlineData(3, "3/20(五)為止", "+++", Visibility.Collapsed)]
    [InlineData(null, "", "", Visibility.Collapsed)]
    public void The_colosseum_opens_for_a_ranking_battle_and_calls_for_the_days_rewards(int? won, string end, string rewards, Visibility tag)
    {
        Server.Answer("GetHomeInfo", won is { } count
            ? new ColosseumRankingBattleHomeInfoResponse { ToDate = new(2026, 3, 20), DailyRewardMaxCount = 3, DailyRewardGetCount = count, IsMatchingTime = true }
            : null);
        Open();
        var (way, counter) = (Home.Colosseum, Home.Colosseum.DailyRewardCountPresenter);
        Assert.Equal((end, tag), (way.EventDateText.Text, way.MatchingTag.Visibility.Value));
        Assert.Equal(won is not null ? "BannerFrame" : "BannerFrameClosed", way.FrameImage.Sprite!.Name);
        Assert.Equal(won is not null ? way.BaseSpriteOpen : way.BaseSpriteClose, way.BaseImage.Sprite);
        // A collapsed counter reads as no marks at all. Otherwise only visible marks count, "+"
        // for those with the sprite of a reward received and "-" for the rest.
        Assert.Equal(rewards, counter.GetComponent<UIElement>()!.Visibility.Value == Visibility.Collapsed ? ""
            : string.Concat(counter.CounterImages.Where(static mark => mark.Visibility.Value == Visibility.Visible).Select(mark => mark.Sprite == counter.OnSprite ? '+' : '-')));
    }

    [Theory]
    [InlineData(HomeGachaViewType.Normal, Visibility.Visible, Visibility.Hidden)]
    [InlineData(HomeGachaViewType.DivineGachaFestival, Visibility.Hidden, Visibility.Visible)]
    public void A_festival_takes_the_place_of_the_usual_summoning(HomeGachaViewType type, Visibility original, Visibility festival)
    {
        Server.Answer("GetGachaFestivalInfo", new GachaFestivalResponse
        {
            ViewType = type,
            TimeLimit = new(2026, 3, 20),
            ViewImage = new() { AssetBundleName = "textures_panelmission_common", AssetName = "button_home", AssetPath = "button_home" },
        });
        Open();
        // The two panels exclude each other: in both rows one is visible and the other hidden.
        Assert.Equal((original, festival), (Home.Gacha.OriginalPanel.Visibility.Value, Home.Gacha.GachaFestivalButtonPanel.Visibility.Value));
    }

    [Fact]
    public void A_shop_shows_its_present_banner()
    {
        // The row is valid from yesterday until tomorrow, so it is the present banner at the fixed
        // time.
        PaymentShopBannerMasterCache.Table.Register(new PaymentShopBannerMasterResponse
        {
            BannerTypeId = (int)PaymentShopBannerType.ComebackShop,
            StartDate = SystemClock.Now.AddDays(-1),
            EndDate = SystemClock.Now.AddDays(1),
            HomeImageAsset = new(new() { AssetBundleName = "textures_panelmission_common", AssetName = "button_home", AssetPath = "button_home" }, hasValue: true),
        });
        Server.Answer("GetOpenLimitedShop", new LimitedPaymentShopOpenResponse[] { new() { PaymentShopType = (int)PaymentShopType.ComebackShop, IsOpen = true } });
        Open();
        // The picture is already on screen, so the table can be emptied here. Done before the
        // assertion, this happens even if the assertion fails.
        PaymentShopBannerMasterCache.Table.Register();
        Assert.Equal("button_home", Home.ComebackShopButton.Picture.Sprite!.Name);
    }

    [Fact]
    public void The_back_key_asks_before_the_game_ends()
    {
        Open();
        // The call can't finish before the player has answered the box, so it is only subscribed
        // to. Cancelling must leave the same home scene in place.
        Home.GlobalBack(GlobalBackType.HardwareBackButton).Subscribe();
        StepUntil(static () => Service.Messages.Box.Value is not null);
        Service.Messages.Box.Value!.CancelButton.OnClick.Invoke();
        Assert.Same(Home, Service.CurrentScene.Value);
    }

    [Fact]
    public void Where_a_letter_leads_comes_before_everything_else()
    {
        var visits = 0;
        // Counting at subscription shows that home follows the waiting observable once. After home
        // is left it has to be null, or the next visit would follow it again.
        ApplicationContext.Current.HomeLoginBonusObservable = Observable.ReturnUnit().Do(_ => visits++);
        Open();
        Assert.Equal(1, visits);
        Finish(Service.NavigateAsync(new Args("Tale")));
        Assert.Null(ApplicationContext.Current.HomeLoginBonusObservable);
    }

    /// <summary>
    /// Each row is a stage of the tutorial: the title of its message box, the button on the home
    /// screen that ends the lesson, and the scene behind that button.
    /// </summary>
    [Theory]
    [InlineData(MainTutorialStatus.FirstGacha, "主畫面", "usual", "GachaTop")]
    [InlineData(MainTutorialStatus.Mission, "任務", "mission", "Mission")]
    public void A_lesson_leads_a_new_player_on(MainTutorialStatus status, string title, string button, string scene)
    {
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = status;
        Open();
        var lesson = Home.GetComponentInChildren<TutorialNavigator>()!;
        var words = lesson.GetComponentInChildren<TutorialMessageBoxPresenter>()!;
        Assert.Equal((title, lesson.Steps[0]), (words.Title.Text, lesson.CurrentStep));

        // The home screen waits behind the lesson.
        Input.Strike(Key.Enter);
        Play(1);
        // Enter moves the lesson from its first step to its second. The tap that follows hits
        // another place on the screen and must not move it on.
        Assert.Equal(lesson.Steps[1], lesson.CurrentStep);
        Input.Tap(new(600, 800));
        Play(1);
        Assert.Equal(lesson.Steps[1], lesson.CurrentStep);

        // The button is invoked directly, so this shows where it leads, not whether a finger could
        // reach it.
        Home.GetComponentsInChildren<Button>().First(found => found.Name == button).OnClick.Invoke();
        StepUntil(() => Service.CurrentScene.Value?.SceneName == scene && !SolvaneSceneBase.OnNavigation.Value);
        Play(0.5f);
        // Input held back for the lesson has to be free again in the new scene, or the player
        // would be stuck there.
        Assert.True(SolvaneSceneBase.IsUserInputEnabled);
    }

    private static void Open()
    {
        Finish(Service.NavigateAsync(new HomeMainSceneArgs(), SceneStackOperation.Clear));
        Play(3);
    }

    /// <summary>The finger leaves while it is still moving.</summary>
    private static void Swipe(float way)
    {
        // The way is centred on x = 320: -200 runs from 420 to 220. No time is played between the
        // move and the release, so the finger hasn't come to rest, unlike in the drag that leads
        // nowhere.
        Input.Press(new(320 - (way / 2), 700));
        Input.MoveTo(new(320, 700));
        Input.Release(new(320 + (way / 2), 700));
        Play(1);
    }
}
