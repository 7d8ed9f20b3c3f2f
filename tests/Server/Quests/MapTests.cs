/*
 * Tests the main quest map for players at different stages: which quests, treasures, areas and
 * rare monsters are open to them, along with calendar reservations and the quiz. Progress is made
 * on the server through ClearAsync, and the outcome is then mostly asked for through the services,
 * as a client would. UnseenAsync is not a plain read: it marks news as seen, so how often and for
 * which area it is called decides what later calls return.
 */
using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Service2.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Quest;
using static Solvane.Share.Enums.QuestDifficulty;

namespace Server.Tests.Quests;

public class MapTests : ServerTest
{
    private const int World = 101;
    private const int TeaHill = 10101;
    private const int NextArea = 10102;

    [Fact]
    public async Task A_new_player_has_only_the_first_story_and_hears_of_it_once()
    {
        var ann = await JoinAsync(PreparedPlayer.New);

        var status = Assert.Single(await ann.Service<IQuest>().GetUserQuestStatusesAsync().Reply);

        Assert.Equal((101010101, QuestState.New), (status.QuestId, status.State));
        Assert.Equal(101010101, Assert.Single((await UnseenAsync(ann)).Quests).QuestId);
        // The first call marked the quest as seen, so the same question now brings nothing.
        Assert.Empty((await UnseenAsync(ann)).Quests);
        Assert.Equal(QuestApStatus.ClosedEventQuest, await CheckAsync(ann, 101010102));
    }

    [Fact]
    public async Task A_treasure_is_locked_until_its_quest_falls_and_pays_once()
    {
        var ann = await JoinAsync(PreparedPlayer.New);
        var quests = ann.Service<IQuest>();
        Assert.Equal("這個寶箱還鎖著。", await RefusalOf(quests.OpenQuestAreaTreasureAsync(World, TeaHill, 11, Normal).Reply));

        await ClearAsync(ann, 101010302, Normal);
        Assert.Equal(11, Assert.Single((await UnseenAsync(ann)).MapTreasures).SymbolNo);
        // Counted after the clear and before the opening, so that the 50 jewels are the treasure's
        // own. The second clear must neither pay jewels nor lock the treasure again.
        var jewels = await CountAsync(ann, ObjectCategory.Jewel);
        var opened = await quests.OpenQuestAreaTreasureAsync(World, TeaHill, 11, Normal).Reply;
        await ClearAsync(ann, 101010302, Normal);

        Assert.Equal(UserMainQuestAreaMapTreasureStatus.Opened, Assert.Single(opened.UserMainQuestAreaMapTreasureResponses).State);
        Assert.Equal("這個寶箱已經打開過了。", await RefusalOf(quests.OpenQuestAreaTreasureAsync(World, TeaHill, 11, Normal).Reply));
        // What has been opened is kept by difficulty, so the same treasure is still locked on
        // Hard.
        Assert.Equal("這個寶箱還鎖著。", await RefusalOf(quests.OpenQuestAreaTreasureAsync(World, TeaHill, 11, Hard).Reply));
        Assert.Equal(jewels + 50, await CountAsync(ann, ObjectCategory.Jewel));
    }

    [Fact]
    public async Task The_next_area_is_told_until_the_player_has_been_there_and_a_harder_one_until_they_know()
    {
        var ann = await JoinAsync(PreparedPlayer.New);
        await ClearAsync(ann, 101010603, Normal);

        Assert.Equal([(NextArea, Normal), (TeaHill, Hard)], await OtherAreasAsync());
        // Asking from TeaHill does not settle the news about other areas, so the same answer comes
        // twice. A call for NextArea itself drops that entry, while the harder TeaHill goes away
        // through MarkAsSeenAreaMapUnlockAsync.
        Assert.Equal([(NextArea, Normal), (TeaHill, Hard)], await OtherAreasAsync());
        await UnseenAsync(ann, NextArea);
        Assert.Equal([(TeaHill, Hard)], await OtherAreasAsync());
        await ann.Service<IQuest>().MarkAsSeenAreaMapUnlockAsync(World, TeaHill, Hard).Reply;
        Assert.Empty(await OtherAreasAsync());

        async Task<(int, QuestDifficulty)[]> OtherAreasAsync() => [.. (await UnseenAsync(ann)).UnlockedOtherAreas.Select(static area => (area.AreaId, area.Difficulty))];
    }

    /// <summary>
    /// The expected list is exact: clearing 101010602 on Hard opens 101010102 on Extra and nothing
    /// else.
    /// </summary>
    [Fact]
    public async Task The_end_of_a_hard_area_opens_its_extra_and_not_the_next_area() =>
        Assert.Equal([new(101010102, Extra)], (await ClearAsync(await JoinAsync(), 101010602, Hard)).Unlocked);

    [Fact]
    public async Task A_rare_monster_stays_for_the_day_and_can_be_caught_three_times()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.PastTutorial));
        Assert.Empty(await MonstersAsync(bob));
        // For a player without a monster the check ends in an error, not in a status.
        await Assert.ThrowsAsync<RpcException>(() => CheckAsync(bob, 900101));

        var quest = Assert.Single(await MonstersAsync(ann)).Quests[0].QuestId;
        for (var time = 0; time < 3; time++)
        {
            // The check itself does not use up a try, or the third round would already be refused.
            Assert.Equal(QuestApStatus.Enough, await CheckAsync(ann, quest));
            await ClearAsync(ann, quest, Normal);
        }

        Assert.Empty(await MonstersAsync(ann));
        Assert.Equal(QuestApStatus.ReachingCountLimitation, await CheckAsync(ann, quest));
        Time.Now += TimeSpan.FromDays(1);
        Assert.Equal(3, Assert.Single(await MonstersAsync(ann)).Quests[0].ChallengableRestCount);

        static async Task<MainQuestAreaMapRareMonsterResponse[]> MonstersAsync(GameClient client) => await client.Service<IQuest>().GetMainQuestAreaMapRareMonstersAsync().Reply;
    }

    [Fact]
    public async Task Only_an_entry_of_the_calendar_can_be_reserved()
    {
        var quests = (await JoinAsync()).Service<IQuest>();
        var entry = (await quests.GetEventCalendarAsync().Reply)[^1];

        Assert.Equal(EventQuestReservationResultCode.ScheduleMismatch, await quests.ReserveEventCalendarAsync(entry.EventId, entry.From.AddHours(1)).Reply);
        Assert.Equal(EventQuestReservationResultCode.ReserveSucceeded, await quests.ReserveEventCalendarAsync(entry.EventId, entry.From).Reply);
        // Exactly one entry may be reserved, so the attempt that was an hour off left nothing
        // behind.
        Assert.Equal(entry.From, Assert.Single(await quests.GetEventCalendarAsync().Reply, static known => known.IsReserved).From);
    }

    /// <summary>
    /// The right answers are 1, 0, 1, 0, 1. The second row has one of them wrong and the third
    /// stops after the first answer, and neither completes the quiz.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 0, 1, 0, 1 }, true)]
    [InlineData(new[] { 1, 1, 1, 0, 1 }, false)]
    [InlineData(new[] { 1 }, false)]
    public async Task A_quiz_pays_once_and_only_for_all_answers_right(int[] answers, bool isComplete)
    {
        var quiz = (await JoinAsync()).Service<IQuiz>();

        var (first, second) = (await quiz.SelectAnswerAsync(1, 5, 1, answers).Reply, await quiz.SelectAnswerAsync(1, 5, 1, answers).Reply);

        Assert.Equal((isComplete, isComplete, false), (first.IsCompleteQuiz, first.AddCompleteRewards, second.AddCompleteRewards));
        // CurrentQuizId turns to -1 once the quiz is complete, and quiz 1 stays the current one
        // otherwise.
        Assert.Equal(isComplete ? -1 : 1, (await quiz.GetUserQuizStatusAsync().Reply).CurrentQuizId);
    }

    private static async Task<MainQuestAreaMapUnseenEffectResponse> UnseenAsync(GameClient client, int area = TeaHill) =>
        await client.Service<IQuest>().GetAllUnseenUnlockedEffectsAndMarkAsSeenAsync(World, area, Normal).Reply;

    private static async Task<QuestApStatus> CheckAsync(GameClient client, int questId) =>
        (await client.Service<IQuest>().CheckApAndRegisterQuestBattleExecutingAsync(client.Player!.Uid, questId, Normal, QuestStartType.New, null, null).Reply).Status;

    /// <summary>
    /// Clears a quest without asking whether it is open, which lets a new player finish 101010603
    /// without the quests before it. The result is passed on so that a test can read what was
    /// unlocked.
    /// </summary>
    private Task<QuestCleared> ClearAsync(GameClient client, int questId, QuestDifficulty difficulty) =>
        TurnOf(client, player => Get<QuestClears>().Clear(player, new(questId, difficulty)));
}
