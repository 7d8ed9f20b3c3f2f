/*
 * Tests when event quests are open, what limits them within a day and what they pay. A typical
 * test joins a player, builds up progress with ClearAsync or GiveAsync, and then asks through
 * CheckAsync or EventAsync what that player may enter. Several move Time.Now forward to reach a
 * new day or a round from the Calendar. Limits and choices hang on that day, so the order of
 * clears, checks and clock steps matters.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Quest;
using static Solvane.Share.Enums.EventQuestAvailableType;

namespace Server.Tests.Quests;

public class EventQuestTests : ServerTest
{
    /// <summary>
    /// Event ids sit inside the quest ids used below: event 5 has quest 10501 and event 10 has
    /// quest 11001.
    /// </summary>
    private const int Pond = 5;
    private const int Tunnel = 6;
    private const int Tower = 8;
    private const int Challenge = 9;
    private const int Palace = 10;

    [Fact]
    public async Task One_daily_event_opens_until_the_day_changes()
    {
        var ann = await JoinAsync();
        var quests = ann.Service<IQuest>();
        Assert.Equal(QuestApStatus.ClosedEventQuest, await CheckAsync(ann, 10501));
        // The Tower cannot be picked this way, and the failed try does not use up the day's pick,
        // as the next call shows.
        Assert.Equal("今天不能選這個任務。", await RefusalOf(quests.SetDailyEventQuestByTypeAsync(EventQuestType.LimitedTime, Tower).Reply));

        await quests.SetDailyEventQuestByTypeAsync(EventQuestType.MaterialGathering, Pond).Reply;

        // The pick is spent for the day even though this is another event. Once the day changes
        // the choice lapses, and Tunnel can be picked.
        Assert.Equal("今天已經選過了。", await RefusalOf(quests.SetDailyEventQuestByTypeAsync(EventQuestType.MaterialGathering, Tunnel).Reply));
        Assert.Equal(QuestApStatus.Enough, await CheckAsync(ann, 10501));
        Assert.Equal(QuestApStatus.ClosedEventQuest, await CheckAsync(ann, 10601));
        Time.Now += TimeSpan.FromDays(1);
        Assert.Equal(NotSelectedForDailyEvent, (await EventAsync(ann, Pond)).AvailableType);
        await quests.SetDailyEventQuestByTypeAsync(EventQuestType.MaterialGathering, Tunnel).Reply;
        Assert.Equal(EnterableByEvent, (await EventAsync(ann, Tunnel)).AvailableType);
    }

    [Fact]
    public async Task A_locked_event_opens_by_clears_and_can_be_won_three_times_a_day()
    {
        var ann = await JoinAsync();
        await ClearAsync(ann, 10301, 10801);
        var statuses = await ann.Service<IQuest>().GetEventQuestUnlockStatusesAsync(10901, QuestDifficulty.None).Reply;
        // The pairs are what is done and what is needed. The first condition is met at 1 of 1 and
        // the second is at 1 of 2, so the quest stays closed. Met in full, the conditions leave an
        // empty list.
        Assert.Equal([(1, 1), (1, 2)], statuses.Select(static status => (status.CurrentCount, status.TargetCount)));
        Assert.Equal(QuestApStatus.ClosedEventQuest, await CheckAsync(ann, 10901));

        await ClearAsync(ann, 10801, 10901, 10902);
        Assert.Empty(await ann.Service<IQuest>().GetEventQuestUnlockStatusesAsync(10901, QuestDifficulty.None).Reply);
        // The three wins a day are shared by the event's quests. After one clear of 10901 and one
        // of 10902 both show 1 left, and another clear of 10901 closes 10902 as well.
        Assert.Equal([1, 1], (await EventAsync(ann, Challenge)).UnlockedQuests.Select(static quest => quest.ChallengableRestCount));
        await ClearAsync(ann, 10901);
        Assert.Equal(QuestApStatus.ReachingCountLimitation, await CheckAsync(ann, 10902));
        Time.Now += TimeSpan.FromDays(1);
        Assert.Equal(QuestApStatus.Enough, await CheckAsync(ann, 10902));
    }

    [Fact]
    public async Task The_hardest_quests_take_three_boosts_a_day_by_stamina_or_by_item()
    {
        const int Charm = 400;
        var ann = await JoinAsync();
        await ClearAsync(ann, 10301, 10801, 10801, 10901);
        await GiveAsync(ann, new Reward(ObjectCategory.StaminaBoostCount, 0, 9), Reward.Item(Charm, 9));
        QuestFare byStamina = new(new(10902, QuestDifficulty.None), ann.Uid, QuestStartType.New, ApBoost: 2), byItem = byStamina with { ApBoost = null, BoostItemId = Charm };
        await TurnOf(ann, player =>
        {
            var fares = Get<QuestFares>();
            var paid = Array.ConvertAll([byStamina, byItem, byStamina], wish =>
            {
                // Tops up stamina before each quote, so that three fares in a row do not fail for
                // lack of it.
                Get<Ranks>().AddStamina(player, 100);
                var fare = fares.Quote(player, wish).Fare;
                fares.Pay(player, fare);
                return fare;
            });
            // Two boosts were paid by stamina and one by item, and they share one daily count, so
            // neither way is left. Quest 10901 still takes the same boost, because this limit does
            // not cover it.
            Assert.Equal((QuestApStatus.ChangingRequiredCost, QuestApStatus.ChangingRequiredCost), (StatusOf(byStamina), StatusOf(byItem)));
            Assert.Equal(QuestApStatus.Enough, StatusOf(byStamina with { Quest = new(10901, QuestDifficulty.None) }));
            Assert.Equal((10, 0), BoostsLeft());

            // Refund gets the fare that was paid, not the wish. This one was paid by item, so the
            // boost count stays at 10 while the day's allowance goes from 0 to 1.
            fares.Refund(player, paid[1]);
            Assert.Equal(QuestApStatus.Enough, StatusOf(byStamina));
            Assert.Equal((10, 1), BoostsLeft());

            QuestApStatus StatusOf(QuestFare wish) => fares.Quote(player, wish).Status;

            (int, int) BoostsLeft() => Get<PlayerRecords>().User(player).UserApBoostCountResponse is var record ? (record.BoostCount, record.CanUseBoostCountForLimit) : default;
        });
    }

    [Fact]
    public async Task Out_of_its_days_an_event_takes_a_ticket_from_whoever_has_seen_that_and_strangers_need_no_help()
    {
        var ann = await JoinAsync();
        // Adds the distance to the next round instead of setting a date, so the calendar and the
        // test clock need not show the same time.
        Time.Now += Get<Calendar>().Next(EventQuests.CalendarKind, Palace).From - Get<Calendar>().Now;
        Assert.Equal(QuestApStatus.Enough, await CheckAsync(ann, 11001));
        Assert.True(await CanHelpStrangersAsync());
        await EventAsync(ann, Palace);

        Time.Now += TimeSpan.FromDays(2);

        Assert.Equal(QuestApStatus.NotEnougthTickets, await CheckAsync(ann, 11001));
        await GiveAsync(ann, new Reward(ObjectCategory.QuestTicket, 2, 1));
        // The player holds a ticket now, but last saw the event list while no ticket was needed.
        // Fetching the list again makes the new cost known, and the same check then passes.
        Assert.Equal(QuestApStatus.ChangingRequiredCost, await CheckAsync(ann, 11001));
        await EventAsync(ann, Palace);
        Assert.Equal(QuestApStatus.Enough, await CheckAsync(ann, 11001));
        Assert.False(await CanHelpStrangersAsync());

        Task<bool> CanHelpStrangersAsync() =>
            TurnOf(ann, player => Get<QuestFares>().IsOpen(player, Get<QuestBook>().FindBattle(new(11001, QuestDifficulty.None))!, QuestStartType.FromRandomMatching));
    }

    [Fact]
    public async Task The_top_floor_opens_in_the_second_week_of_each_round()
    {
        var ann = await JoinAsync();
        // The four lower floors are cleared, so the date alone keeps 10805 shut.
        await ClearAsync(ann, 10801, 10802, 10803, 10804);
        var round = Get<Calendar>().Next(EventQuests.CalendarKind, Tower);
        Time.Now += round.From - Get<Calendar>().Now;
        Assert.Equal(round.From.AddDays(7), (await EventAsync(ann, Tower)).UnlockedQuests[^1].SelectableFromDate);
        Assert.Equal(QuestApStatus.ClosedEventQuest, await CheckAsync(ann, 10805));

        Time.Now += TimeSpan.FromDays(7);

        Assert.Equal(QuestApStatus.Enough, await CheckAsync(ann, 10805));
    }

    [Fact]
    public async Task Each_floor_opens_the_next_and_is_free_until_it_is_tried()
    {
        var ann = await JoinAsync();
        Assert.Equal(QuestApStatus.ClosedEventQuest, await CheckAsync(ann, 10802));

        await ClearAsync(ann, 10801);
        Assert.Equal([(10801, false), (10802, true)], await FloorsAsync());
        // Begin without Clear is enough to end the free entry. Floor 10803 stays off the list,
        // because 10802 has not been cleared.
        await TurnOf(ann, player => Get<QuestClears>().Begin(player, new(10802, QuestDifficulty.None)));
        Assert.Equal([(10801, false), (10802, false)], await FloorsAsync());

        async Task<IEnumerable<(int, bool)>> FloorsAsync() => (await EventAsync(ann, Tower)).UnlockedQuests.Select(static quest => (quest.QuestId, quest.IsApFree));
    }

    [Fact]
    public async Task Rewards_for_many_clears_come_once_and_then_in_rounds()
    {
        var ann = await JoinAsync();
        List<string> prizes = [];
        for (var clear = 1; clear <= 11; clear++)
        {
            var cleared = await TurnOf(ann, player => Get<QuestClears>().Clear(player, new(10102, QuestDifficulty.None)));
            prizes.AddRange(from prize in cleared.Prizes where prize.Category == QuestBattleRewardCategory.QuestClearReward select $"{clear} {prize.Reward.Category}");
        }

        // An entry is the number of the clear and its prize. Clears 2 and 3 bring the one-time
        // rewards. Then rounds of four begin, which pay at their second and fourth clear: 3 + 2 =
        // 5 and 3 + 4 = 7, then 9 and 11.
        Assert.Equal(["2 QuestTicket", "3 Jewel", "5 QuestTicket", "7 Gil", "9 QuestTicket", "11 Gil"], prizes);
        Assert.Equal(2, await CountAsync(ann, ObjectCategory.QuestTicket, 1));
        var record = await TurnOf(ann, Get<PlayerRecords>().Everything);
        Assert.True(Assert.Single(record.UserQuestClearOnetimeRewardStatusResponses).IsAllCleared);
        Assert.Equal(2, Assert.Single(record.UserQuestClearLoopRewardStatusResponses).ClearNum);
    }

    [Fact]
    public async Task A_search_finds_only_quests_that_can_be_entered_now()
    {
        const int OldCoin = 1009;
        const int DragonScale = 1028;
        var ann = await JoinAsync();
        Time.Now += Get<Calendar>().Next(EventQuests.CalendarKind, Tower).From - Get<Calendar>().Now;
        Assert.DoesNotContain(10101, await SearchAsync(ObjectCategory.AccessoryMaterial, OldCoin));

        await TurnOf(ann, player =>
        {
            // TakeWhile asks its question again after each clear, so the walk stops as soon as the
            // first area is done.
            foreach (var quest in Get<QuestBook>().Road(QuestDifficulty.Normal).TakeWhile(_ => !Get<QuestBook>().IsThroughFirstArea(player)))
            {
                Get<QuestClears>().Clear(player, quest.Key);
            }
        });
        await ClearAsync(ann, 10801, 10802, 10803, 10804);
        Assert.Contains(10101, await SearchAsync(ObjectCategory.AccessoryMaterial, OldCoin));
        Assert.DoesNotContain(10805, await SearchAsync(ObjectCategory.AccessoryMaterial, DragonScale));
        Time.Now += TimeSpan.FromDays(7);
        Assert.Contains(10805, await SearchAsync(ObjectCategory.AccessoryMaterial, DragonScale));

        var monster = await TurnOf(ann, player => Get<RareMonsters>().Of(player)!.Row.Quest);
        var food = Get<GameTables>().Master.QuestStageDropMasterResponses.First(drops => drops.QuestId == monster.Id).Items.Last().SolvaneObject.ObjectId;
        await TurnOf(ann, player => Get<QuestClears>().Clear(player, monster));
        Assert.Contains(monster.Id, await SearchAsync(ObjectCategory.PotIngredient, food));
        Time.Now += TimeSpan.FromDays(1);
        // Three clears use up the monster of the new day. If it is the same one as before, its
        // tries are gone, and if it is another, the earlier one is away, so the search must leave
        // it out either way.
        await TurnOf(ann, player => Array.ForEach([1, 2, 3], _ => Get<QuestClears>().Clear(player, Get<RareMonsters>().Of(player)!.Row.Quest)));
        Assert.DoesNotContain(monster.Id, await SearchAsync(ObjectCategory.PotIngredient, food));

        Task<int[]> SearchAsync(ObjectCategory category, int id) =>
            TurnOf(ann, player => Array.ConvertAll(Get<QuestDrops>().Search(player, category, id).Quests, static quest => quest.QuestId));
    }

    private static async Task<EventQuestGroupMasterResponse> EventAsync(GameClient client, int eventId) =>
        (await client.Service<IQuest>().GetEventQuestsAsync().Reply).Single(group => group.EventId == eventId);

    private static async Task<QuestApStatus> CheckAsync(GameClient client, int questId) =>
        (await client.Service<IQuest>().CheckApAndRegisterQuestBattleExecutingAsync(client.Uid, questId, QuestDifficulty.None, QuestStartType.New, null, null).Reply).Status;

    /// <summary>
    /// Clears the quests in the given order within one turn, with no fare paid. An id given twice
    /// counts as two clears.
    /// </summary>
    private Task ClearAsync(GameClient client, params int[] questIds) =>
        TurnOf(client, player => Array.ForEach(questIds, id => Get<QuestClears>().Clear(player, new(id, QuestDifficulty.None))));
}
