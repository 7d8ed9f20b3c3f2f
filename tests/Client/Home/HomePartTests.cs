/*
 * Checks the models behind the home screen without loading a scene: a test scripts the server's
 * answers, resets one model, waits for it and reads the values it publishes. The constructor gives
 * the home calls default answers through AnswerHome(1), so a test replaces only the answer it is
 * about, and has to do so before the ResetAsync that fetches it. Navigation is recorded instead of
 * carried out, which lets a test count visits. Master tables are static, so rows registered for
 * one test have to be taken out again in Dispose.
 */
using Client.Tests.Data;
using Client.Tests.Server;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Concierge;
using Solvane.Share.Responses.Mission;
using Solvane.Share.Responses.Quest;
using Talmet.Quorin.Scene;

namespace Client.Tests.Home;

public sealed class HomePartTests : LoadedGame
{
    private readonly RecordedNavigation navigation = RecordedNavigation.Install();

    public HomePartTests() => Server.AnswerHome(1);

    /// <summary>
    /// A number beats the mark: 3 achieved missions give "3" even with unread ones about. Without
    /// achieved missions, an open limited mission or an unread one gives "!", while an open
    /// important mission alone gives no badge.
    /// </summary>
    public static TheoryData<HomeMissionResponse, string> Missions => new()
    {
        { new() { AchievedCount = 3, HasUnreadMission = true }, "3" },
        { new() { HasNotAchievedLimitedMission = true }, "!" },
        { new() { HasUnreadMission = true }, "!" },
        { new() { HasNotAchievedImportantMission = true }, "" },
    };

    public override void Dispose()
    {
        // Registering no rows leaves the table without the texts of quests -1 and -2, which would
        // otherwise be found by later tests.
        MainQuestRewardTextMasterCache.Table.Register();
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Missions))]
    public void Rewards_that_wait_count_more_than_news(HomeMissionResponse missions, string expected)
    {
        Server.Answer("GetHomeMission", missions);
        var mission = new HomeMission();
        mission.ResetAsync(NavigationOptions.None).Await();
        Assert.Equal(expected, mission.BadgeText.FirstAsync().Wait());
    }

    [Fact]
    public void The_next_quest_tells_its_reward_unless_rare_monsters_are_about()
    {
        // Both quests have a reward text, and the one with the lower Order has to be told: Order 1
        // wins over Order 2.
        MainQuestRewardTextMasterCache.Table.Register(
            new MainQuestRewardTextMasterResponse { Order = 1, QuestId = -1, Text = "通關送茶葉蛋" }, new MainQuestRewardTextMasterResponse { Order = 2, QuestId = -2, Text = "通關送珍奶" });
        var quest = new HomeQuest();
        quest.ResetAsync(NavigationOptions.None).Await();
        Assert.Equal(("通關送茶葉蛋", false), (quest.Notify.Value, quest.RareMonsterIconNotify.Value));
        Assert.DoesNotContain('\n', quest.Overview.Value);

        // Three icons read four times at steps of 1.5 seconds show the cycle starting over: Gem at
        // 0, Coin at 1.5, Lock at 3 and Gem again at 4.5. The name is read before time is played,
        // so the first reading is the icon set at the start.
        quest.StartChangingIcon([Icon("Icons/Gem"), Icon("Icons/Coin"), Icon("Icons/Lock")]);
        Assert.Equal("Gem Coin Lock Gem", string.Join(' ', Enumerable.Range(0, 4).Select(_ =>
        {
            var name = quest.RareMonsterIcon.Value!.Name;
            Player.Play(1.5f);
            return name;
        })));
        // The icons change for as long as this subscription lives, so it is ended before the test
        // leaves.
        quest.RareMonsterIconSubscription.Dispose();

        static Sprite Icon(string name) => Resources.Load<Sprite>(name)!;
    }

    /// <summary>
    /// An advent is marked even with no challenge left. Gathering materials is marked only while a
    /// challenge is left: 0 gives no badge, 1 gives "!".
    /// </summary>
    [Theory]
    [InlineData(EventQuestType.Advent, 0, "!")]
    [InlineData(EventQuestType.MaterialGathering, 0, "")]
    [InlineData(EventQuestType.MaterialGathering, 1, "!")]
    public void Events_are_marked_while_something_in_them_is_left(EventQuestType type, int rest, string expected)
    {
        Server.Answer("GetEventQuests", new EventQuestGroupMasterResponse[]
        {
            new()
            {
                EventId = 1,
                QuestGroupId = SampleGame.Master.Data.QuestGroupMasterResponses[0].QuestGroupId,
                AvailableType = EventQuestAvailableType.EnterableByEvent,
                EventQuestType = type,
                EventQuestFlags = EventQuestFlags.IsShowHomeRightIcon,
                UnlockedQuests = [new() { ChallengableRestCount = rest }, new()],
            },
        });
        // A minute past the time at which the cache asks for a refresh, ResetAsync has to fetch
        // the groups scripted above instead of going on with older ones.
        Now = EventAndTicketQuestGroupCache.RequireRefreshTime.AddMinutes(1);
        // Every quest in the cache counts as cleared in its difficulty, so a quest still to be
        // cleared can't be the reason for a mark.
        User.QuestContext.UpdateUserQuestStatusByUpdatePart([.. QuestMasterCache.ByQuestIdAndDifficulty.Keys
            .Select(static quest => new UserQuestStatusResponse { QuestId = quest.Item1, Difficulty = quest.Item2, State = QuestState.Clear, AchievedMissionOrders = [] })]);
        var events = new HomeEvent();
        events.ResetAsync(NavigationOptions.None).Await();
        // Both types land among the guerrilla icons here and leave the advent icons empty; the
        // type changes the badge, not the place.
        Assert.Equal((true, expected, 0, 1), (events.IsEventOpened.Value, events.BagdeText.Value, events.AdventIcons.Value!.Length, events.GuerrillaIcons.Value!.Length));
    }

    [Fact]
    public void The_server_hears_once_that_the_player_follows_a_suggestion()
    {
        Server.Answer("LogRecommendActionAcceptance", Unit.Default);
        var concierge = new HomeConcierge();
        concierge.ResetAsync(NavigationOptions.None).Await();
        concierge.AcceptRecommendActionAsync().Await();
        concierge.AcceptRecommendActionAsync().Await();
        // The second acceptance still navigates, hence two visits, but isn't logged again.
        Assert.Equal(1, Server.Calls.Count(static call => call == "LogRecommendActionAcceptance"));
        Assert.Equal(2, navigation.Visited.Count);

        // An answer of null means there is nothing to suggest; it has to become None and not keep
        // the suggestion from before.
        Server.Answer("GetRecommendAction", (IConciergeRecommendActionResponse?)null);
        concierge.ResetAsync(NavigationOptions.None).Await();
        Assert.Equal(ConciergeRecommendAction.None, concierge.RecommendAction.Value.Action);
    }

    [Fact]
    public void The_party_keeps_its_order_until_a_member_changes()
    {
        using var deck = new HomeDeck();
        deck.ResetAsync(new HomeMainSceneArgs(), NavigationOptions.None).Await();
        // The icons are copied into an array so that the comparison after the second reset is with
        // the former ones, not with the same collection.
        var (ids, faces) = (deck.CharacterIds.Value, deck.FaceIcons.ToArray());
        Assert.NotEmpty(ids);
        deck.ResetAsync(new HomeMainSceneArgs(), NavigationOptions.NavigateBack).Await();
        Assert.Equal(faces, deck.FaceIcons);

        deck.SelectedIndex.Value = 2;
        Assert.Equal([2], deck.FaceIcons.Where(static face => face.IsSelected.Value).Select(static face => face.Index));
        // No face has the index -1, so a selection that never arrives can't be taken for one of
        // face 0.
        var chosen = -1;
        ((FaceIcon)faces[1]).OnSelectAsObservable().Subscribe(index => chosen = index);
        faces[1].Select();
        Assert.Equal(1, chosen);

        var members = User.DeckManager.CurrentDeck.Value.DeckCharacters;
        var leaving = members.First(static member => member.Value is not null);
        // Null empties the slot but keeps its key. The deck is changed behind the model's back,
        // and only the next ResetAsync has to notice it.
        members[leaving.Key] = null;
        deck.ResetAsync(new HomeMainSceneArgs(), NavigationOptions.None).Await();
        Assert.DoesNotContain(leaving.Value!.CharacterId, deck.CharacterIds.Value);
    }

    /// <summary>
    /// The stream still has to deliver a value, namely null: FirstAsync would fail on one that ends
    /// empty.
    /// </summary>
    [Fact]
    public void A_character_that_the_game_doesnt_know_has_no_face() =>
        Assert.Null(new FaceIcon(-1, 0, new ReactiveProperty<int>(0)).FaceIconSprite.FirstAsync().Wait());
}
