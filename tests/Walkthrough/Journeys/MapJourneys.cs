using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Components.AreaMap;
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Presenters.AreaMap;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Server;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed class MapJourneys : Journeys
{
    private static int? AvatarsPlace => The<AreaMapAvatarController>().Symbol?.GroupId;

    private static int[] OpenSymbols => [.. Map.Symbols.Where(static symbol => symbol.UnLocked).Select(static symbol => symbol.SymbolNo).Order()];

    [Journey(Traveller.Stranger)]
    public void A_new_player_begins_at_the_first_story()
    {
        ComeHome();
        Tap("quest");
        Until(static () => Shows("半山茶園・山腳"));
        Watch("section", 0.6f);
        SeeMap();
        Assert.Equal([1], OpenSymbols);

        TapOnMap("Symbol: 1010101");
        See("QuestSelection");
        Tap("燈滅的那一晚");
        SkipKeyStory();
        See("QuestFirstRewardPopup");
        Tap("ok");
        See("QuestSelection");
        Read("點亮山路");
        Escape();
        SeeMap();
    }

    [Journey(Traveller.Beginner)]
    public void A_victory_opens_the_next_symbol_and_a_treasure()
    {
        Advance(before: 101010403);
        GoToMap();
        Look("begun");
        TapOnMap("Symbol: 1010104");
        Reach("QuestSelection");
        Tap("追著燈跑");
        SetOut();
        WinQuest();
        ReadResult();
        See("HelpPopup");
        Escape();
        Film("route", 8, 0.5f);
        SeeMap();
        Assert.Equal([1, 2, 3, 4, 5], OpenSymbols);
        Assert.Equal(1010105, AvatarsPlace);

        var before = Count(ObjectCategory.Gil);
        TapOnMap("Treasure: 12");
        See("QuestAreaTreasurePopup");
        Read("x2000");
        Tap("ok");
        SeeMap();
        Assert.Equal(before + 2000, Count(ObjectCategory.Gil));

        Restart();
        ComeHome();
        GoToMap();
        Assert.Equal(1010105, AvatarsPlace);
        Assert.Equal(UserMainQuestAreaMapTreasureStatus.Opened, User.QuestContext.GetUserTreasureStatus(101, 10101, 12, QuestDifficulty.Normal)!.State);
    }

    [Journey(Traveller.Beginner)]
    public void A_victory_on_the_way_brings_a_second_place_for_reserved_skills()
    {
        Advance(before: 101010502);
        GoToMap();
        TapOnMap("Symbol: 1010105");
        Reach("QuestSelection");
        Tap("咔啦咔啦");
        SetOut();
        WinQuest();
        ReadResult();
        See("HelpPopup");
        Read("預約技能");
        Escape();
        Reach("QuestSelection");

        StartQuest(101010502);
        ReachWave(1);
        Wait(2);
        Array.ForEach(["skill1", "skill2", "skill3", "skill4"], static button => Tap(button));
        Until(static () => Battle.CurrentPlayer.CommandSkills.Count(static skill => skill.ReserveNo.Value is not null) == 2);
        Look("queue");
    }

    [Journey(Traveller.Beginner)]
    public void The_end_of_a_chapter_leads_over_the_world_map_to_the_next()
    {
        Advance(before: 101010603);
        GoToMap();
        TapOnMap("Symbol: 1010106");
        Reach("QuestSelection");
        Tap("石獅的肚子");
        SkipKeyStory();
        Reach("QuestFirstRewardPopup");
        Tap("ok");
        See("OkCancelPopUp");
        Read("第1章「困難」開放了！");
        Tap("ok");
        Reach("HelpPopup");

        // Whoever closes the game here is led on when they come back.
        Restart();
        ComeHome();
        Tap("quest");
        Reach("HelpPopup");
        Escape();
        Until(static () => All<QuestWorldMapScene>().Length > 0);
        Film("world", 4, 0.8f);
        Until(static () => Shows("霧裡的鐵道"));
        Watch("chapter", 1.5f);
        SeeMap();
        Assert.Equal(1010201, AvatarsPlace);

        Drag(new(140, 600), new(500, 600));
        Watch("flick");
        SeeMap();
        Assert.Equal(1010106, AvatarsPlace);

        Tap("difficulty");
        See("QuestDifficultySelectionPopup");
        Tap("困難");
        Until(static () => AvatarsPlace == 1010101);
        SeeMap();
        Assert.Equal([1], OpenSymbols);
        Assert.Equal(QuestDifficulty.Hard, QuestUserPlaceRecord.UserLastPlace!.Difficulty);
    }

    [Journey]
    public void The_next_player_on_a_computer_begins_where_they_can_go()
    {
        Open(new QuestAreaMapSceneArgs(101, 10101, QuestDifficulty.Hard));
        SeeMap();
        Open(new QuestAreaMapSceneArgs(101, 10102, QuestDifficulty.Hard));
        SeeMap();
        Assert.NotEmpty(OpenSymbols);

        // The last one closes the game in the middle of a story.
        StoryEnding.ResumeAtNextLaunch(101020101, QuestDifficulty.Normal);
        ApplicationContext.Current.ClearAuthInfo();
        Relaunch();
        Reach("TitleWithUsePolicy");
        Await(Server.PrepareAsync(Uid, PreparedPlayer.PastTutorial));
        ComeHome();
        Tap("quest");
        SeeMap();
        Assert.NotEmpty(OpenSymbols);

        Advance(before: 101020103);
        Open(new QuestAreaMapSceneArgs(101, 10102, QuestDifficulty.Normal));
        SeeMap();
        Tap("difficulty");
        See("QuestDifficultySelectionPopup");
        Tap("困難");
        Until(static () => AvatarsPlace == 1010101);
        SeeMap();
        Assert.Equal([1], OpenSymbols);
    }

    [Journey]
    public void All_three_areas_are_looked_over_from_the_world_map()
    {
        Advance(before: 101030602);
        GoToMap();
        foreach (var area in (int[])[10102, 10103, 10101])
        {
            Tap("world");
            See("QuestWorldMap");
            Tap($"Symbol: {area}");
            SeeMap();
            Assert.Equal(area, AvatarsPlace / 100);
            Drag(new(320, 820), new(320, 300));
            Wait(1);
            Look("middle");
            Drag(new(320, 820), new(320, 300));
            Wait(1);
            Look("top");
            Read(area == 10101 ? "半山茶園 老街" : area == 10102 ? "雲海鐵道 霧中" : "燈山 頂峰");
        }

        Tap("world");
        Reach("QuestWorldMap");
        Escape();
        ReachMap();
        foreach (var (button, scene) in ((string, string)[])[("matching", "QuestRecommendedMatching"), ("friends", "QuestRoleSelect")])
        {
            Tap(button);
            Reach(scene);
            Escape();
            ReachMap();
            Assert.Equal(1010101, AvatarsPlace);
        }

        Tap("event");
        Reach("EventQuestDifficultySelection");
    }

    [Journey(Traveller.Beginner)]
    public void A_new_section_comes_out_of_the_clouds_and_a_chest_opens_by_itself()
    {
        OnServer(player =>
        {
            player.Quests.RemoveAll(static quest => quest.QuestId >= 101010302);
            return Server.Get<QuestClears>().Clear(player, new(101010302, QuestDifficulty.Normal)).IsFirst;
        });
        var jewels = Count(ObjectCategory.Jewel);
        Restart();
        ComeHome();
        Tap("quest");
        See("QuestAreaTreasurePopup");
        Tap("ok");
        Film("section", 10, 0.9f);
        SeeMap();
        Assert.Equal((1010104, jewels + 50), (AvatarsPlace, Count(ObjectCategory.Jewel)));
        Until(static () => SceneManager.Find("HomeMain") is null);
        TapFooter("home");
        Reach("HomeMain");
    }

    [Journey]
    public void Another_computer_leads_into_the_latest_chapter()
    {
        Preferences.Delete(QuestUserPlaceRecord.QuestUserPlaceRecordEntityKey);
        GoToMap();
        Assert.Equal(10103, User.QuestContext.GetUserLastPlaceRecord().AreaId);
    }

    [Journey(Traveller.Beginner)]
    public void A_hard_mission_shows_a_secret_way()
    {
        Advance(before: 101010602);
        OnServer(player => Server.Get<QuestClears>().Clear(player, new(101010502, QuestDifficulty.Normal), 3).IsFirst);
        GoToMap();
        Assert.Contains(7, OpenSymbols);
        TapOnMap("Symbol: 1010107");
        See("QuestSelection");
        Read("不要關燈");
        Escape();
        SeeMap();
        Assert.Equal(1010107, AvatarsPlace);
    }

    [Journey]
    public void A_companion_comes_out_of_a_chest_and_a_rare_monster_is_caught()
    {
        Advance(before: 101020402);
        Open(new QuestAreaMapSceneArgs(101, 10102, QuestDifficulty.Normal));
        ReachMap();
        TapOnMap("Treasure: 11");
        See("CharacterGetResult");
        Until(static () => Offers("next"));
        Tap("next");
        ReachMap();
        Look("opened");

        var monster = Await(new SolvaneClient().Quest.GetMainQuestAreaMapRareMonstersAsync()).Single();
        Open(new QuestAreaMapSceneArgs(101, monster.AreaId, QuestDifficulty.Normal));
        ReachMap();
        TapOnMap($"Symbol: {(monster.AreaId * 100) + monster.SymbolNo}");
        See("QuestSelection");
        Tap("抱金子的偷燈仔");
        Reach("QuestSoloMultiSelectionPopup");
        Tap("solo");
        See("QuestContent");
        Escape();
        See("QuestSelection");
        Tap("抱金子的偷燈仔");
        Reach("QuestSoloMultiSelectionPopup");
        Tap("solo");
        SetOut();
        WinQuest();
        ReadResult();
        SeeMap();
        Assert.Equal(2, Await(new SolvaneClient().Quest.GetMainQuestAreaMapRareMonstersAsync()).Single().Quests[0].ChallengableRestCount);
    }

    [Journey]
    public void The_map_behind_a_list_stays_where_it_is()
    {
        StartQuest(101020102);
        Tap("pause");
        Tap("retire");
        Agree();
        ReadResult();
        Reach("QuestSelection");
        Look();
        Drag(Screen.Size * new Vector2(0.2f, 0.79f), Screen.Size * new Vector2(0.9f, 0.79f));
        Wait(1);
        Escape();
        ReachMap();
        Assert.Equal(10102, User.QuestContext.GetUserLastPlaceRecord().AreaId);
    }

    [Journey]
    public void A_room_for_a_rare_monster_leads_back_to_its_map()
    {
        var monster = Await(new SolvaneClient().Quest.GetMainQuestAreaMapRareMonstersAsync()).Single();
        Open(new QuestAreaMapSceneArgs(101, monster.AreaId, QuestDifficulty.Normal));
        ReachMap();
        TapOnMap($"Symbol: {(monster.AreaId * 100) + monster.SymbolNo}");
        Reach("QuestSelection");
        Tap("抱金子的偷燈仔");
        Reach("QuestSoloMultiSelectionPopup");
        Tap("multi");
        Reach("QuestContent");
        Tap("next");
        Reach("QuestRoleSelect");
        Tap("start");
        Reach("LobbySelection");
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        See("LobbyRoom");
        var quest = Quest();
        do
        {
            Skip(TimeSpan.FromDays(1));
        }
        while (Quest() == quest);

        Wait(1);
        Tap("depart");
        Read("牠已經跑到別的地方了");
        Agree();
        Reach("LobbyRoom");
        Tap("quit");
        Read("返回區域地圖");
        Agree();
        ReachMap();

        QuestKey Quest() => OnServer(player => Server.Get<RareMonsters>().Of(player)!.Row.Quest);
    }

    [Journey(Traveller.Beginner)]
    public void A_chest_that_the_server_refuses_stays_shut_and_the_map_goes_on()
    {
        GoToMap();
        OnServer(player => Server.Get<MapProgress>().Open(player, new(new(101, 10101, QuestDifficulty.Normal), 11)));
        TapOnMap("Treasure: 11");
        Read("這個寶箱已經打開過了。");
        Agree();
        SeeMap();
        Assert.Equal(UserMainQuestAreaMapTreasureStatus.Unopened, User.QuestContext.GetUserTreasureStatus(101, 10101, 11, QuestDifficulty.Normal)!.State);
        TapOnMap("Symbol: 1010104");
        Reach("QuestSelection");
    }

    [Journey]
    public void Whoever_is_led_away_from_a_map_that_is_still_opening_finds_the_footer_open()
    {
        NavigationService.Current.NavigateAsync(new QuestAreaMapSceneArgs(101, 10102, QuestDifficulty.Normal), SceneStackOperation.Clear);
        Until(static () => Eyes.Scene?.SceneName == "QuestAreaMap" && !Eyes.IsCalm);
        NavigationService.Current.ForceNavigateAsync(new GiftBoxSceneArgs());
        Reach("GiftBox");
        Wait(3);
        TapFooter("town");
        Reach("MyTownTop");
    }

    [Journey]
    public void A_map_whose_way_on_leads_nowhere_keeps_its_buttons()
    {
        const int nowhere = 9999999;
        ExpectError($"{nowhere}");
        NavigationService.Current.NavigateAsync(new QuestAreaMapSceneArgs(101, 10102, QuestDifficulty.Normal, QuestAreaMapCalledFrom.QuestFinalizer, nowhere, []), SceneStackOperation.Clear);
        ReachMap();
    }

    [Journey]
    public void A_movie_is_seen_on_the_way_to_the_summit()
    {
        Advance(before: 101030501);
        Open(new QuestAreaMapSceneArgs(101, 10103, QuestDifficulty.Normal, QuestAreaMapCalledFrom.None, 1010305, []));
        Reach("QuestSelection");
        Tap("雲裡的影子");
        Until(static () => All<Solvane.Quorin.Areas.Scenario.Scenes.ScenarioMovieScene>().Length > 0);
        Film("movie", 4, 2.5f);
        Reach("QuestFirstRewardPopup");
        Tap("ok");
        Reach("QuestSelection");
        Read("先看到尾巴");
    }

    [Journey(Traveller.Beginner)]
    public void The_last_story_leaves_a_dragon_that_sees()
    {
        Advance(before: 101030603);
        Open(new QuestAreaMapSceneArgs(101, 10103, QuestDifficulty.Normal, QuestAreaMapCalledFrom.None, 1010306, []));
        Reach("QuestSelection");
        Tap("點睛");
        SkipKeyStory();
        Reach("QuestFirstRewardPopup");
        Tap("ok");
        See("OkCancelPopUp");
        Read("第3章「困難」開放了！");
        Tap("ok");
        Until(static () => All<SkeletonAnimation>().Any(static figure => figure.AnimationName == "seeing"));
        SeeMap();
    }

    private static void GoToMap()
    {
        Tap("quest");
        ReachMap();
    }

    private static void SkipKeyStory()
    {
        Reach("ScenarioPlayer");
        Tap("skip");
        Reach("ScenarioOutlinePopup");
        Tap("ok");
        Agree();
    }

    private static void SetOut()
    {
        Reach("QuestContent");
        Tap("next");
        Reach("QuestRoleSelect");
        Tap("start");
        PassBoosts();
    }

    private void SeeMap()
    {
        ReachMap();
        Look();
    }

    /// <summary>Clears the road up to a quest, as one who has seen all that came of it.</summary>
    private void Advance(int before)
    {
        OnServer(player =>
        {
            var (book, maps) = (Server.Get<QuestBook>(), Server.Get<MapProgress>());
            foreach (var quest in book.Road(QuestDifficulty.Normal).TakeWhile(quest => quest.Key.Id != before).Where(quest => !player.HasCleared(quest.Key)))
            {
                var map = book.MapOf(quest.Key)!.Value;
                Server.Get<QuestClears>().Clear(player, quest.Key);
                maps.TakeUnseen(player, map);
                maps.MarkSeen(player, map with { Difficulty = QuestDifficulty.Hard });
            }

            player.Quests.ForEach(static quest => quest.IsUnseen = false);
            return Array.ConvertAll(maps.ArticlesOf(player), article => maps.MarkRead(player, article.TriggerId));
        });
        Restart();
        ComeHome();
    }
}
