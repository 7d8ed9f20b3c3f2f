/*
 * Follows battles with one connected person from the fare through waves, skills, falls and
 * restarts to the result. A test usually lets ann arrive, prepares what she owns, calls BeginAsync
 * and waits until she is fighting or the battle is over. The client records questions, frames and
 * executions for the checks, and Meddle reaches into the running field to read it or to force a
 * situation that would be slow or uncertain to fight for. Amounts such as stamina or potions are
 * read before the step that changes them, so that the difference can be checked.
 */
using System.Reactive.Linq;
using Server.Tests.Playthrough;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Battle;
using static Solvane.Share.Enums.QuestBattleSyncType;

namespace Server.Tests.Battles;

/// <summary>One person's battle, from the fare to the result.</summary>
public class QuestBattleTests : BattleTest
{
    /// <summary>
    /// The item that a revival uses up. PackAsync sets how many a person owns.
    /// </summary>
    private const int Potion = 200;

    /// <summary>
    /// A quest that takes tickets, unlike Plain, which makes a difference when the battle is lost.
    /// </summary>
    private static readonly QuestKey nightMarket = new(10701, QuestDifficulty.None);

    [Fact]
    public async Task A_friend_who_stays_behind_hears_that_a_party_leaves()
    {
        var (ann, bob) = (await ArriveAsync(), await JoinAsync());
        await TurnOf(bob, player => Friends.Link(player, Get<Players>().Get(ann.Game.Uid)));
        // Opened before the battle begins, so that the push can't be sent before anybody listens.
        using var news = await Pushes.OpenAsync(bob.Service<IChatHubClient>().OnStartedBattleReceivedAsync());

        var room = await GatherAsync(ann, Plain);
        await BeginAsync(ann, Plain, change: request => request.LobbyRoomId = room);

        Assert.Equal(ann.Game.Uid, (await news.NextAsync()).Uid);
    }

    [Fact]
    public async Task A_won_battle_goes_through_its_waves_and_is_paid_once()
    {
        var ann = await ArriveAsync();
        // Taken before the fare and the rewards, as the base for the differences below.
        var (stamina, gil) = (await StaminaOfAsync(ann), await CountAsync(ann.Game, ObjectCategory.Gil));
        await BeginAsync(ann, Plain);
        Assert.Equal(stamina - 5, await StaminaOfAsync(ann));

        await UntilAsync(() => ann.IsOver);

        // The whole course of a won battle with two waves, in order. Questions about special
        // skills are left out because they depend on how the fight goes.
        Assert.Equal(
            [(FriendlyJoin, ann.Self.Id), (WaveStart, 1), (WaveAfter, 1), (WaveStart, 2), (WaveAfter, 2), (Winning, 0), (Won, 0)],
            ann.Questions.Where(static question => question.SyncType != SpecialSkill).Select(static question => (question.SyncType, (int)question.SyncId)));
        Assert.DoesNotContain(ann.Heard<QuestBattleFieldState>(), static state => state is QuestBattleFieldState.WaitingForSync or QuestBattleFieldState.Finished);
        // Sorting and removing doubles must change nothing, so the ticks rise strictly. Ticks 3,
        // 5, 5 would fail, as would 3, 6, 5.
        Assert.Equal(ann.Frames.Select(static frame => frame.Tick).Distinct().Order(), ann.Frames.Select(static frame => frame.Tick));
        // The pattern matches an empty list but not null: a frame without skills carries null.
        Assert.DoesNotContain(ann.Frames, static frame => frame.Skills is []);
        var result = await ann.ResultAsync();
        Assert.True(result is { IsValid: true, IsClear: true, IsFirstClear: true, UserExp: > 0, Users.Length: 1 });
        // HasFlag with two flags joined asks for both at once.
        Assert.True(result.QuestBattleResultFlags.HasFlag(QuestBattleResultFlags.HasHostReward | QuestBattleResultFlags.IsHostUser));
        Assert.All(result.UserCharacterExps, static character => Assert.True(character.AfterExp > character.BeforExp));
        Assert.Contains(result.DropRewards, static chest => chest.RewardCategory == QuestBattleRewardCategory.FirstClear);
        Assert.Equal(10102, Assert.Single(result.UnlockedQuestResponses).QuestId);
        Assert.Equal(result.BeforUserExp + result.UserExp, result.AfterUser.Exp);
        // At least the gil of the result, since other rewards may bring some more.
        Assert.True(await CountAsync(ann.Game, ObjectCategory.Gil) >= gil + result.Gil);
        Assert.Null((await ann.Game.Service<IBattle>().GetExecutingBattleAsync().Reply).ExecutingQuest);

        // The game was closed before it could show the result. The next run shows it, and goes on.
        Assert.True((await ann.ResultAsync()).IsFirstClear);
        // Asking for the quests shows that the person has gone on, and that uses the result up.
        // Until then it can be fetched repeatedly.
        await ann.Game.Service<IQuest>().GetEventQuestsAsync().Reply;
        Assert.False((await ann.ResultAsync()).IsValid);
    }

    [Fact]
    public async Task By_hand_only_reserved_skills_are_used_and_they_hit_the_chosen_target()
    {
        var ann = await ArriveAsync();
        // Without auto and without hired members, whatever ann's side executes must come from her
        // own reservation.
        await BeginAsync(ann, Plain, isAuto: false, isAlone: true);
        await UntilAsync(() => ann.IsFighting);
        await WatchAsync(4);
        var blow = ann.Self.CommandSkills.Single(static skill => skill.CommandSkillId == 2011).MemberSkillId;
        // The second enemy of the first wave, so that a hit on it shows that the choice was
        // followed.
        var target = ann.Joined.Quest.Waves[0].Enemies[1].Id;

        await ann.Hub.SetTargetAsync(SkillTargetSideType.Enemies, target).Reply;
        // Of the three ids, 99 is none of her skills and the last is a double. The server keeps
        // one valid entry, as the next line reads back.
        await ann.Hub.SetAutoAndReserveSkillAsync(false, [99, blow, blow]).Reply;
        Assert.Equal([blow], await ann.Hub.GetReserveMemberSkillIdsAsync().Reply);
        await WatchAsync(12);

        // Twelve seconds bring one execution and no more: once the reservation is used up, she
        // stands idle.
        var own = Assert.Single(ann.Executions, skill => skill.ExecutorId == ann.Self.Id);
        Assert.Equal((blow, target), (own.MemberSkillId, own.Features[0].MemberActivities.Single().MemberId));
        Assert.Equal(SkillStatus.Waiting, Assert.Single(ann.Heard<ExecutableSkillStatusResponse>()).Status);
        Assert.Single(ann.Heard<TargetChangedResponse>());
    }

    [Fact]
    public async Task A_question_is_repeated_and_only_its_own_answer_counts()
    {
        var ann = await ArriveAsync();
        // The client holds back its answer to WaveStart, so the test can answer by hand.
        ann.Confirms = static question => question.SyncType != WaveStart;
        await BeginAsync(ann, Plain);
        await UntilAsync(() => ann.WasAsked(WaveStart));

        // Two near misses: the right type with the wrong wave, then the right wave with the wrong
        // type. Neither may pass for the answer.
        await ann.Hub.SyncAsync(new() { SyncType = WaveStart, SyncId = 2 }).Reply;
        await ann.Hub.SyncAsync(new() { SyncType = WaveAfter, SyncId = 1 }).Reply;
        // A third asking proves that the question is still open after both wrong answers.
        await UntilAsync(() => ann.Questions.Count(static question => question.SyncType == WaveStart) == 3);
        // The fight hasn't begun, so no frame has been sent.
        Assert.Empty(ann.Frames);

        // Sends the last question back as it came. Type and id now fit, and the wave starts.
        await ann.Hub.SyncAsync(ann.Questions[^1]).Reply;
        await UntilAsync(() => ann.IsFighting);
    }

    [Fact]
    public async Task A_chase_has_episodes_an_escape_and_waves_of_other_kinds()
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Chase, change: static request => request.BattleSpeedType = BattleSpeedType.x2);

        await UntilAsync(() => ann.IsOver);

        var waves = ann.Joined.Quest.Waves;
        Assert.Equal(EnemyDestructionType.Escape, waves[0].Enemies[0].EnemyDestructionType);
        Assert.Contains(waves, static wave => wave.QuestWaveBattleType == QuestWaveBattleType.AdditionalBonus);
        var asked = ann.Questions.Select(static question => question.SyncType).Where(static type => type != SpecialSkill).ToArray();
        // The beginning and the end are compared exactly. What lies between them is left open, so
        // the test doesn't hang on the number of waves.
        Assert.Equal([FriendlyJoin, WaveStart, WaveBeforeEpisodeEnd, EnemyReadyEnd, WaveAfter], asked[..5]);
        Assert.Equal([WaveAfter, WaveAfterEpisodeEnd, Winning, Won], asked[^4..]);
        // The question about the episode carries the person's uid as its id and not a wave number.
        Assert.True(ann.WasAsked(WaveBeforeEpisodeEnd, ann.Game.Uid));
    }

    [Fact]
    public async Task An_ultimate_is_asked_for_by_its_execution_and_the_fight_goes_on()
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Plain, isAuto: false, isAlone: true);
        await UntilAsync(() => ann.IsFighting);
        // Fills the gauge at once, since an ultimate couldn't be relied on so early in a fight.
        Meddle(ann, static field => field.Simulation.Players.Single().Tp = int.MaxValue);
        var ultimate = ann.Self.CommandSkills.Single(static skill => skill.CommandSkillType == CommandSkillType.JobOugi);

        await ann.Hub.SetAutoAndReserveSkillAsync(false, [ultimate.MemberSkillId]).Reply;
        await UntilAsync(() => ann.WasAsked(SpecialSkill));
        // The id of the question is the id of the execution that it is about, which ties the two
        // streams together.
        var id = ann.Questions[^1].SyncId;
        // A later execution shows that the fight didn't stay stuck on the question.
        await UntilAsync(() => ann.Executions.Any(skill => skill.ExecutionId > id));

        // The clock stands in the very frame that brings the ultimate. Frames without skills hold
        // null and are passed over.
        Assert.False(ann.Frames.Single(frame => frame.Skills?.Any(skill => skill.ExecutionId == id) ?? false).Field.IsInteractiveTimerRunning);
    }

    [Fact]
    public async Task What_waits_when_the_last_enemy_falls_is_called_off()
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Plain);
        // The second wave is the last one of this quest, so the enemies that fall below end the
        // battle.
        await UntilAsync(() => ann.WasAsked(WaveStart, 2));
        // Tries again until some player has a skill waiting; the fall of the enemies has to come
        // at just such a moment.
        await UntilAsync(() => ann.IsFighting && Meddle(ann, static field => field.Simulation.Players.Any(static player => player.Waiting is not null)));

        var waiting = Meddle(ann, static field =>
        {
            // The spread copies the enemies first, so the loop doesn't walk through a collection
            // that their fall might change.
            Array.ForEach([.. field.Simulation.Enemies], static enemy => enemy.Hurt(int.MaxValue, null, HpParameterChangeReason.InstantDeath));
            // Taken in the same step as the blows, so that the field can't move on and drop the
            // waiting skill before its id is known.
            return field.Simulation.Players.First(static player => player.Waiting is not null).Waiting!.Id;
        });
        await UntilAsync(() => ann.WasAsked(WaveAfter, 2));

        Assert.Contains(ann.Heard<ExecutableSkillStatusResponse>(), status => status.MemberSkillId == waiting && status.Status == SkillStatus.Cancel);
    }

    [Fact]
    public async Task A_potion_raises_the_fallen_and_without_one_the_battle_is_lost()
    {
        var ann = await ArriveAsync();
        await PackAsync(ann, potions: 1);
        await BeginAsync(ann, Plain, isAuto: false, isAlone: true);
        await UntilAsync(() => ann.IsFighting);

        // Refused because ann is still standing. The potion must be left over for the real fall
        // below.
        Assert.False((await ContinueAsync()).IsSuccess);
        Fell(ann);
        await WatchAsync(10);
        // One of three revivals and the single potion are gone.
        Assert.True(await ContinueAsync() is { IsSuccess: true, LeftContinueCount: 2, LeftContinueItemCount: 0 });
        Assert.Equal(0, await CountAsync(ann.Game, ObjectCategory.ConsumableItem, Potion));
        // The second fall finds no potion. Two revivals are left, but they are of no use without
        // the item, and the time to stand up runs out.
        Fell(ann);
        await UntilAsync(() => ann.IsOver);

        Assert.True(ann.WasAsked(Losing, (int)BattleLeaveReason.ContinueTimedOut));
        Assert.True(await ann.ResultAsync() is { IsValid: true, IsClear: false, UserExp: 0 });

        async Task<ContinueResponse> ContinueAsync()
        {
            // The answer comes by a stream and not as the reply. Counting first tells the new
            // answer from those of earlier attempts.
            var before = ann.Heard<ContinueResponse>().Length;
            await ann.Hub.ContinueAsync(new() { ResurrectMemberId = ann.Self.Id }).Reply;
            await UntilAsync(() => ann.Heard<ContinueResponse>().Length > before);
            return ann.Heard<ContinueResponse>()[^1];
        }
    }

    [Fact]
    public async Task Who_comes_back_to_where_they_lie_has_the_whole_time_to_stand_up()
    {
        var ann = await ArriveAsync();
        await PackAsync(ann, potions: 1);
        await BeginAsync(ann, Plain, isAuto: false, isAlone: true);
        await UntilAsync(() => ann.IsFighting);
        Fell(ann);
        await WatchAsync(25);

        ann.Dispose();
        await ComeBackAsync(ann);
        // Before and after the cut 25 seconds pass. If the time went on from where it was, they
        // would add up to 50; it has to start again on the return.
        await WatchAsync(25);

        Assert.False(ann.WasAsked(Losing, (int)BattleLeaveReason.ContinueTimedOut));
    }

    [Fact]
    public async Task A_potion_that_finds_nobody_standing_raises_all()
    {
        var ann = await ArriveAsync();
        await PackAsync(ann, potions: 1);
        // Hired members take part this time, so there are four who can fall.
        await BeginAsync(ann, Plain, isAuto: false);
        await UntilAsync(() => ann.IsFighting);
        Meddle(ann, static field =>
        {
            Array.ForEach([.. field.Simulation.Players], static player => player.Hurt(int.MaxValue, null, HpParameterChangeReason.InstantDeath));
            return true;
        });

        await ann.Hub.ContinueAsync(new() { ResurrectMemberId = ann.Self.Id }).Reply;

        // One player gets up with full health and three with half. Sorting makes the check
        // independent of their order in the party.
        Assert.Equal([1, 0.5, 0.5, 0.5], Meddle(ann, static field => field.Simulation.Players.Select(static player => Math.Round(player.HpRate, 1)).OrderDescending().ToArray()));
    }

    [Fact]
    public async Task Who_has_filled_the_last_rank_is_told_of_no_more_experience()
    {
        var ann = await JoinAsync();
        // More experience than the ranks can take, so ann stands at the end of the last one.
        await TurnOf(ann, player => Get<Ranks>().AddExp(player, int.MaxValue));

        var fight = await new QuickBattle(ann, Game).FightAsync(Plain, RoleType.Fighter, deckId: 1);

        // The battle is won as usual, yet both the plain and the boosted experience are zero, so
        // no gain is shown that isn't credited.
        Assert.True(fight is { Result: { IsClear: true, UserExp: 0, UserExpWithBoost.Point: 0 } });
    }

    [Theory]
    [InlineData(BattleLeaveReason.Retire)]
    [InlineData(BattleLeaveReason.BattleTimedOut)]
    [InlineData(BattleLeaveReason.ContinueTimedOut)]
    public async Task A_lost_battle_clears_nothing_and_isn_t_offered_again(BattleLeaveReason reason)
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Plain, isAuto: false, isAlone: true);
        await UntilAsync(() => ann.IsFighting);

        switch (reason)
        {
            case BattleLeaveReason.Retire:
                await ann.Hub.RetireAsync(new() { RetireReason = reason }).Reply;
                break;
            case BattleLeaveReason.BattleTimedOut:
                // Leaves half a second on the clock, so the battle runs out of time almost at
                // once.
                Meddle(ann, static field => field.Simulation.TimeLeft = 500);
                break;
            default:
                // Ann falls and doesn't ask to be revived, so the time for it runs out.
                Fell(ann);
                break;
        }

        await UntilAsync(() => ann.IsOver);
        Assert.True(ann.WasAsked(Losing, (int)reason));
        Assert.False((await ann.ResultAsync()).IsClear);
        // The quest stays begun but not cleared, and nothing is left that the client could offer
        // to resume.
        Assert.Equal(QuestState.InProgress, await TurnOf(ann.Game, static player => player.ProgressOf(Plain)!.State));
        Assert.Null((await ann.Game.Service<IBattle>().GetExecutingBattleAsync().Reply).ExecutingQuest);
    }

    [Fact]
    public async Task A_lost_battle_brings_either_what_has_dropped_or_its_tickets()
    {
        var ann = await ArriveAsync();
        // Gives just what one entry costs, since the night market can't be entered without it.
        await GiveAsync(ann.Game, [.. Get<QuestBook>().FindBattle(nightMarket)!.Tickets[0]]);
        // Counted after the gift and before the battle, so an equal count at the end means that
        // the tickets were spent and came back.
        var tickets = await CountAsync(ann.Game, ObjectCategory.QuestTicket, 1);

        // Both battles have the same drop. The one without tickets lets ann keep it; the other
        // returns the tickets and gives no drop.
        Assert.Single((await GiveUpAsync(Plain)).DropRewards);
        Assert.Empty((await GiveUpAsync(nightMarket)).DropRewards);
        Assert.Equal(tickets, await CountAsync(ann.Game, ObjectCategory.QuestTicket, 1));

        async Task<BattleResultResponse> GiveUpAsync(QuestKey quest)
        {
            await BeginAsync(ann, quest, isAuto: false, isAlone: true);
            await UntilAsync(() => ann.IsFighting);
            // Enters a defeated enemy with its drop by hand, so that there is something to keep or
            // lose without fighting for it.
            Meddle(ann, static field => field.Battle.Defeats).Add(new(3002, 1, IsBoss: false, [Reward.Gil(5000)]));
            await ann.Hub.RetireAsync(new() { RetireReason = BattleLeaveReason.Retire }).Reply;
            await UntilAsync(() => ann.IsOver);
            return await ann.ResultAsync();
        }
    }

    [Fact]
    public async Task A_pause_holds_the_time_limit_and_double_speed_spends_it_twice_as_fast()
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Plain, isAuto: false, isAlone: true);
        await UntilAsync(() => ann.IsFighting);

        Assert.True(await ann.Hub.ReserveSuspendTimerAsync(true).Reply);
        await UntilAsync(() => ann.Heard<BattleSuspendTimerStatus>() is [BattleSuspendTimerStatus.On]);
        // Read once the pause has really begun, because the clock still runs between the request
        // and the status.
        var left = TimeLeft();
        // Nobody ends the pause; it runs out by itself, and the time limit must not have moved
        // until then.
        await UntilAsync(() => ann.Heard<BattleSuspendTimerStatus>() is [_, BattleSuspendTimerStatus.Timeout]);
        Assert.Equal(left, TimeLeft());

        await ann.Hub.SwitchBattleSpeedAsync().Reply;
        await ann.Hub.ResumeTimerAsync().Reply;
        await WatchAsync(3);
        // Three seconds at double speed take 3 × 2 × 1000 = 6000 from the time limit.
        Assert.Equal(left - 6000, TimeLeft());

        int TimeLeft() => Meddle(ann, static field => field.Simulation.TimeLeft);
    }

    [Fact]
    public async Task A_battle_stands_still_while_its_only_person_is_cut_off()
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Plain);
        await UntilAsync(() => ann.Executions.Length > 0);

        ann.Dispose();
        // Waits until the server has marked the seat as away. Until then the battle may still
        // move, and the time read next would be too early.
        await UntilAsync(() => Meddle(ann, static field => field.Seats.Single().Presence == Presence.Away));
        var then = Meddle(ann, static field => field.Simulation.Now);
        await WatchAsync(20);
        Assert.Equal(then, Meddle(ann, static field => field.Simulation.Now));

        // False because the battle stood still: no question was settled in her absence, unlike in
        // a party that fights on.
        Assert.False((await ComeBackAsync(ann)).ThroughImportantSync);
        await UntilAsync(() => ann.WasAsked(Won));
    }

    [Fact]
    public async Task After_a_restart_the_battle_goes_on_from_its_wave_and_the_result_waits()
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Plain);
        await UntilAsync(() => ann.WasAsked(WaveStart, 2));
        // The fare is already paid here, so an equal amount after the restart shows that it isn't
        // taken twice.
        var stamina = await StaminaOfAsync(ann);

        ann.Dispose();
        await RestartAsync();
        var back = await ComeBackAsync(ann);
        Assert.Equal((true, 2), (back.ThroughImportantSync, back.JoinResponse.Field.CurrentWaveNumber));
        Assert.Equal(stamina, await StaminaOfAsync(ann));
        await UntilAsync(() => ann.WasAsked(Won));
        // A new connection starts with an empty record. If the battle had gone back to the first
        // wave, the end of that wave would be in it.
        Assert.False(ann.WasAsked(WaveAfter, 1));

        ann.Dispose();
        // The second restart comes after the victory: the result that hasn't been shown must
        // outlive it.
        await RestartAsync();
        Assert.True((await ann.ResultAsync()).IsFirstClear);
    }

    [Fact]
    public async Task Waves_that_were_fought_on_auto_before_a_restart_still_count()
    {
        var ann = await ArriveAsync();
        await BeginAsync(ann, Plain);
        await UntilAsync(() => ann.WasAsked(WaveStart, 2));
        ann.Dispose();
        await RestartAsync();
        await ComeBackAsync(ann);
        await UntilAsync(() => ann.IsFighting);
        // Auto is switched off before the look, so the mark can't come from what ann does now; it
        // has to be kept from the first wave.
        await ann.Hub.SetAutoAndReserveSkillAsync(false, []).Reply;
        Assert.True(Meddle(ann, field => field.SeatOf(ann.Game.Uid)!.Player.Tally.HasUsedAuto));
    }

    [Fact]
    public async Task A_wave_that_begins_anew_gives_back_the_potions_it_took()
    {
        var ann = await ArriveAsync();
        await PackAsync(ann, potions: 2);
        await BeginAsync(ann, Plain, isAuto: false, isAlone: true);
        await UntilAsync(() => ann.IsFighting);
        Fell(ann);
        // Uses one of the two potions within the first wave, which the restart will begin anew.
        await ann.Hub.ContinueAsync(new() { ResurrectMemberId = ann.Self.Id }).Reply;
        Assert.Equal(1, await CountAsync(ann.Game, ObjectCategory.ConsumableItem, Potion));

        // Done twice, because the potion must come back once. If each restart gave one more, the
        // second round would find 3.
        for (var i = 0; i < 2; i++)
        {
            ann.Dispose();
            await RestartAsync();
            // The var pattern names the data within the expression. It matches anything, so the
            // default branch is there for the syntax alone.
            Assert.Equal((3, 2), (await ComeBackAsync(ann)).JoinResponse.UserData is var own ? (own.LeftContinueCount, own.LeftContinueItemCount) : default);
            Assert.Equal(2, await CountAsync(ann.Game, ObjectCategory.ConsumableItem, Potion));
        }
    }

    [Fact]
    public async Task A_boost_multiplies_the_fare_and_the_rewards_but_not_the_first_prize()
    {
        var ann = await ArriveAsync();
        var (stamina, jewels, praise) = (await StaminaOfAsync(ann), await CountAsync(ann.Game, ObjectCategory.Jewel), await CountAsync(ann.Game, ObjectCategory.GoisuPoint));
        // A boost of 11 isn't accepted, and the status says so before anything is paid.
        Assert.Equal(QuestApStatus.ChangingRequiredCost, await CheckAsync(11));
        // The check also registers the boost. The change below sets nothing but the speed, and
        // still the battle costs 5 × 3 = 15.
        Assert.Equal(QuestApStatus.Enough, await CheckAsync(3));
        Assert.Equal(stamina, await StaminaOfAsync(ann));

        await BeginAsync(ann, Plain, change: static request => request.BattleSpeedType = BattleSpeedType.x2);
        Assert.Equal(stamina - 15, await StaminaOfAsync(ann));
        // Notes one praise by hand, so that the sum of praise points below has at least something
        // to multiply.
        Meddle(ann, field => field.SeatOf(ann.Game.Uid)!.Player).Note(GoisuId.NiceHeal);
        await UntilAsync(() => ann.IsOver);

        var (result, quest) = (await ann.ResultAsync(), Get<QuestBook>().FindBattle(Plain)!);
        Assert.Equal((quest.Terms.Gil * 3, 2), (result.Gil, result.AfterUser.UserApBoostCountResponse.BoostCount));
        Assert.Equal(result.GoisuResultResponses.Sum(goisu => 3 * Get<BattleBook>().Goisu[goisu.Id].Point), await CountAsync(ann.Game, ObjectCategory.GoisuPoint) - praise);
        // One first prize is taken off the jewels that came in. At most 5 may remain from
        // elsewhere, so the prize can't have been tripled.
        Assert.InRange(await CountAsync(ann.Game, ObjectCategory.Jewel) - jewels - quest.Entry.FirstReward!.Value.Count, 0, 5);

        async Task<QuestApStatus> CheckAsync(int boost) => (await ann.Game.Service<IQuest>()
            .CheckApAndRegisterQuestBattleExecutingAsync(ann.Game.Uid, Plain.Id, Plain.Difficulty, QuestStartType.New, boost, null).Reply).Status;
    }

    [Fact]
    public async Task Who_begins_another_battle_leaves_none_behind()
    {
        var ann = await ArriveAsync();
        // Three beginnings with no ending between them; each has to clear away the battle before
        // it.
        for (var i = 0; i < 3; i++)
        {
            await BeginAsync(ann, Plain);
            await WatchAsync(1);
        }

        Assert.Single(Get<BattleFields>().All<QuestField>());
    }

    [Fact]
    public async Task A_boost_that_comes_back_is_of_the_kind_that_was_spent()
    {
        var ann = await ArriveAsync();
        await GiveAsync(ann.Game, new Reward(ObjectCategory.StaminaBoostCount, 0, 1));
        await TurnOf(ann.Game, player =>
        {
            var (fares, bought) = (Get<QuestFares>(), new List<long>());
            // ToArray matters: Select is lazy, and without it each fare would be paid just before
            // its own refund. All four have to be paid before the first one comes back.
            var paid = Enumerable.Range(0, 4).Select(_ =>
            {
                var fare = fares.Quote(player, new(Plain, player.Uid, QuestStartType.New, ApBoost: 2)).Fare;
                fares.Pay(player, fare);
                return fare;
            }).ToArray();
            foreach (var fare in paid)
            {
                // Looked at before each refund. The bought boost went into the last fare, so it is
                // missing at all four looks and returns with the final refund.
                bought.Add(Get<Possessions>().Count(player, ObjectCategory.StaminaBoostCount));
                fares.Refund(player, fare);
            }

            Assert.Equal([0, 0, 0, 0], bought);
            Assert.Equal(1, Get<Possessions>().Count(player, ObjectCategory.StaminaBoostCount));
            Assert.Equal(4, Get<PlayerRecords>().User(player).UserApBoostCountResponse.BoostCount);
        });
    }

    [Fact]
    public async Task A_battle_that_can_t_be_had_is_refused_and_costs_nothing()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        var stamina = await StaminaOfAsync(ann);
        // Each entry spoils one thing in a request that is otherwise good: the quest, the deck,
        // the boost item, the people, the hired member, a position given twice, or a second person
        // brought along without a room.
        Action<QuestBattleCreateRequest>[] faults =
        [
            static request => request.QuestId = 10103,
            static request => request.QuestId = 1,
            static request => request.JoinRequests[0].DeckId = 77,
            static request => request.JoinRequests[0].BoostItemId = Potion,
            static request => request.JoinRequests = [],
            static request => request.CpuPlayers[0].CpuPlayerId = 12,
            static request => request.CpuPlayers[0].RequestPosition = request.JoinRequests[0].RequestPosition,
            request => (request.JoinRequests, request.CpuPlayers) = ([request.JoinRequests[0], Request(bob, QuestStartType.FromLobby, RoleType.Healer)], []),
        ];

        foreach (var fault in faults)
        {
            Assert.NotEmpty((await CreateAsync(ann, Plain, change: fault)).ErrorMessage.Message);
        }

        // Bob is checked too, because the last request names him and could have charged him.
        Assert.Equal((stamina, stamina), (await StaminaOfAsync(ann), await StaminaOfAsync(bob)));
        // Spends all that is left, so that a good request now fails for want of stamina alone.
        await TurnOf(ann.Game, player => Get<Ranks>().TrySpendStamina(player, stamina));
        Assert.Equal("體力不足。", (await CreateAsync(ann, Plain)).ErrorMessage.Message);
        // No refused request has left a battle of any kind behind.
        Assert.Empty(Get<BattleFields>().All<Field>());
    }

    /// <summary>New players own some already.</summary>
    private Task PackAsync(BattleClient client, int potions) => TurnOf(client.Game, player =>
    {
        var possessions = Get<Possessions>();
        // Takes away whatever is there and then gives the wanted number, so the count is exact and
        // not added to what a new player has.
        possessions.Take(player, Reward.Item(Potion, (int)possessions.Count(player, ObjectCategory.ConsumableItem, Potion)));
        possessions.Give(player, Reward.Item(Potion, potions));
    });
}
