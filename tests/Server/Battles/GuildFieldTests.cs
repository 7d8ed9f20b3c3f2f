/*
 * Checks guild battles and raids as people see them through the hubs, and compares that with the
 * server's own objects. A typical test founds a guild with EnterGuildAsync, passes time up to the
 * entry, joins, and lets UntilAsync or WatchAsync move the clock. SeatOf reads or changes the
 * running field and so needs a client that has joined. The listed clients feed IsAnswering, which
 * holds the clock while one of them owes an answer. The times build on one another: the battle
 * starts twenty minutes after the test does and lasts three.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.HubResponses.Battle.Ragnarok;
using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Server.Tests.Battles;

/// <summary>Guilds on their fields, against each other and against monsters, through the real hubs. The next battle begins at twenty past eight.</summary>
public sealed class GuildFieldTests : FieldTest
{
    /// <summary>
    /// Hours and minutes in one number. Nineteen minutes into a test, the start is 60,000
    /// milliseconds away, so the lengths passed to PassAsync depend on this value.
    /// </summary>
    private const int NextEntry = 2020;
    private const int BattleMilliseconds = 180_000;

    private readonly List<FieldClient> clients = [];

    private protected override bool IsAnswering => clients.Exists(IsClientAnswering);

    [Fact]
    public async Task A_battle_runs_to_its_end_and_its_points_are_the_result()
    {
        var ann = await EnterGuildAsync();
        await PassAsync(19.Minutes());
        var joined = await ann.JoinBattleAsync();
        Assert.Equal(
            (GuildBattleFieldState.WaitingForStart, 60_000, BattleMilliseconds, true),
            (joined.Field.State, joined.Field.StartTimeLimitMilliseconds, joined.Field.RamainTimeLimitMilliseconds, joined.Field.IsInitializeChargeTime));
        // The response need not list the player herself, so her uid is added and Distinct removes
        // a double. Uids of zero are left out; the founder and three comrades make four.
        Assert.Equal(4, joined.MyGuildResponse.Players.Select(static player => player.Uid).Append(ann.Game.Uid).Where(static uid => uid > 0).Distinct().Count());
        Assert.Equal(4, joined.EnemyGuildResponse.Players.Length);
        var simulation = SeatOf(ann, static seat => seat.Field.Simulation);

        await UntilAsync(() => ann.States is [.., GuildBattleFieldState.Finished]);

        Assert.All(simulation.Players, static player => Assert.Null(player.Waiting));
        Assert.Equal(
            [GuildBattleFieldState.WaitingForStart, GuildBattleFieldState.Battle, GuildBattleFieldState.Finishing, GuildBattleFieldState.Finished], ann.States.Distinct());
        Assert.Equal(2, Assert.Single(ann.Heard<GuildBattleSpSkillRateBoostResponse>()).BoostMinutes);
        Assert.Equal(8, Assert.Single(ann.Heard<GuildBattleClimaxResponse[]>()).Length);
        var falls = ann.Frames.SelectMany(static frame => frame.DeathPenaltyByMemberId).Count();
        var points = ann.Frames[^1].SituationsByGuildId[joined.MyGuildResponse.GuildId].GpByField[GuildBattleFieldType.Ace];
        var result = await ann.Game.Service<IGuildBattle>().GetLastMatchingInfoAsync().Reply;
        // The guild's result may exceed the last frame by one point, whereas the raw points of its
        // members must add up to that frame exactly.
        Assert.InRange(result.BattleGuild.Gp, points, points + 1);
        Assert.Equal(points, result.OwnUsers.Sum(static user => user.BattleUser.RawGp));
        // At least one fall must have been heard, and no more falls than the two sides have kills
        // to their names.
        Assert.InRange(falls, 1, result.OwnUsers.Concat(result.TargetUsers).Sum(static user => user.BattleUser.KillCount));
    }

    [Fact]
    public async Task Mercenaries_fight_for_one_guild_only_and_always_with_all_their_strength()
    {
        var ann = await EnterGuildAsync();
        await TurnOf(ann.Game, _ =>
        {
            // Twenty seeds give twenty line-ups. Both sides of one are flattened into a single
            // list, so a name that stands twice on the field is found even across the guilds.
            var fields = Enumerable.Range(0, 20).Select(seed => Get<Companions>().Fill(seed, 1, 0, [], []).SelectMany(static side => side).Select(static member => member.Loadout).ToArray()).ToArray();

            Assert.All(fields, static hired => Assert.Distinct(hired.Select(static loadout => loadout.Name)));
            Assert.All(
                fields.SelectMany(static hired => hired).GroupBy(static loadout => loadout.Name, static loadout => loadout.Status.TotalPower()),
                static powers => Assert.Single(powers.Distinct()));
        });
    }

    [Fact]
    public async Task A_new_guild_meets_as_many_residents_and_fights_with_their_power()
    {
        var ann = await EnterGuildAsync(comrades: 2);
        await PassAsync(19.Minutes());
        await ann.JoinBattleAsync();

        var match = (await ann.Game.Service<IGuildBattle>().GetTopStatusAsync(true).Reply).Matching;
        Assert.Equal((3, 3), (match.OwnUsers.Length, match.TargetUsers.Length));
        var self = match.OwnUsers.Single(user => user.BattleUser.Uid == ann.Game.Uid);
        var rivals = match.TargetUsers.Average(static user => user.CurrentPower.TotalPower());
        // The player's own power is at most half the rivals' average, while SyncPower lies between
        // that average and 1.4 times it. With rivals at 1000, that means up to 500 of her own and
        // 1000 to 1400 in battle.
        Assert.InRange(self.CurrentPower.TotalPower(), 0, rivals / 2);
        Assert.InRange(self.SyncPower.TotalPower(), rivals, rivals * 1.4);
        // The lifted status is what the figure really fights with, not merely what the status
        // screen is told.
        Assert.Equal(self.SyncPower.MaxHp, SeatOf(ann, static seat => seat.Player.Status.MaxHp));
        Assert.All(match.TargetUsers, static user => Assert.Equal(user.CurrentPower.TotalPower(), user.SyncPower.TotalPower()));
    }

    [Fact]
    public async Task Who_has_joined_residents_is_lifted_alone()
    {
        var ann = new FieldClient(await JoinAsync());
        await TurnOf(ann.Game, player =>
        {
            Get<Guilds>().Admit(Get<Guilds>().Get(1), player);
            Get<Guilds>().SetEntries(Get<Guilds>().Get(1), NextEntry, 0);
        });
        await PassAsync(15.Minutes());

        var match = (await ann.Game.Service<IGuildBattle>().GetTopStatusAsync(true).Reply).Matching;
        // Names those whose SyncPower exceeds their own power; expecting exactly the newcomer also
        // shows that no resident of the guild was lifted.
        Assert.Equal([ann.Game.Uid], match.OwnUsers.Where(static user => user.SyncPower.TotalPower() > user.CurrentPower.TotalPower()).Select(static user => user.BattleUser.Uid));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(8)]
    public async Task Who_comes_does_better_than_who_stays_away_and_good_play_is_better_than_both(int members)
    {
        const int Rounds = 3;
        var ann = await EnterGuildAsync(comrades: members - 1);
        await PassAsync(15.Minutes());
        var battles = await TurnOf(ann.Game, player =>
        {
            var (tournaments, own, now) = (Get<Tournaments>(), Get<Guilds>().Own(player).Id, Get<Calendar>().Now);
            var tournament = tournaments.Of(own)!;
            // Makes one fixture against each other guild of the tournament, then moves them to
            // begin now and last the usual three minutes.
            return tournament.Guilds.Where(rival => rival.GuildId != own)
                .Select((rival, index) => tournaments.FixtureOf(tournament, new() { BattleNo = 1, RivalId = index, Left = own, Right = rival.GuildId }))
                .Select(battle => battle with { Start = now, End = now + 3.Minutes() })
                .ToArray();
        });

        var number = 0;
        List<double> shares = [];
        // Enum values come in ascending order, and the check below reads the shares by index.
        // Whoever adds or reorders a Conduct changes what is compared.
        foreach (var conduct in Enum.GetValues<Conduct>())
        {
            // Repeats the rivals three times and numbers the fights on across the conducts, so
            // that no two share a MatchId: with three rivals the first conduct has 1 to 9, the
            // second 10 to 18.
            GuildFixture[] rounds = [.. Enumerable.Range(0, Rounds).SelectMany(_ => battles, (_, battle) => battle with { MatchId = ++number })];
            shares.Add(await SimulatedGuildBattle.FightAsync(Game, rounds, ann.Game.Uid, conduct));
        }

        Assert.True(shares[0] < shares[1] && shares[1] < shares[2], string.Join(' ', shares));
    }

    [Fact]
    public async Task Between_people_the_larger_guild_wins_if_nobody_comes()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var lead = await TurnOf(ann, player =>
        {
            uint[] residents = [.. Get<Residents>().All.Take(8).Select(static resident => resident.Uid)];
            // The strongest resident's power is given to everyone on both sides, so that numbers
            // alone can make the difference.
            var power = residents.Max(uid => Get<GuildBattleForecast>().PowerOf(Get<Players>().Get(uid)));
            // Two members against eight: a person and one resident on one side, a person and the
            // seven other residents on the other.
            var battle = new GuildFixture(1, 1, 1, default, default, [SideOf(1, ann.Uid, residents[0]), SideOf(2, [bob.Uid, .. residents[1..]])]);
            // Adds up the lead of the larger side over a hundred decisions. It may lose some of
            // them; the sum has to be positive.
            return Enumerable.Range(0, 100).Select(_ => Get<GuildBattleForecast>().Decide(battle, score: null, isWatched: false)).Sum(static sides => sides[1].Gp - sides[0].Gp);

            // Four places to a field: the member with index 5 stands on the field after Ace, at
            // the position after One.
            GuildSide SideOf(long id, params uint[] members) => new(id, "", [.. members.Select((uid, index) =>
                new GuildPlace(uid, GuildBattleFieldType.Ace + (index / 4), PlayerPosition.One + (index % 4), player.Role, DeckSetUp.RecommendedId, power))]);
        });

        Assert.True(lead > 0, $"{lead}");
    }

    [Fact]
    public async Task Who_comes_late_or_back_finds_the_fight_going_on()
    {
        var ann = await EnterGuildAsync();
        await PassAsync(21.Minutes());
        var late = await ann.JoinBattleAsync();
        // At minute twenty-one, one of the three minutes is gone, hence 120,000 milliseconds left.
        Assert.Equal((GuildBattleFieldState.Battle, 120_000, false), (late.Field.State, late.Field.RamainTimeLimitMilliseconds, late.Field.IsInitializeChargeTime));
        // Points are there although nobody had joined, so the minute before was credited to the
        // guild.
        Assert.True(late.MyGuildResponse.GpByField[GuildBattleFieldType.Ace] > 0);
        await UntilAsync(() => ann.Frames.Length > 5);

        ann.Dispose();
        await UntilAsync(() => SeatOf(ann, static seat => seat.Presence) == Presence.Away);
        await WatchAsync(20);
        var back = await ann.JoinBattleAsync();
        Assert.Equal(late.Field.BattleFieldId, back.Field.BattleFieldId);
        // At most 100,000, as twenty seconds were watched since there were 120,000; the margin
        // below allows for the waits before that.
        Assert.InRange(back.Field.RamainTimeLimitMilliseconds, 90_000, 100_000);
        Assert.True(back.MyGuildResponse.GpByField[GuildBattleFieldType.Ace] > late.MyGuildResponse.GpByField[GuildBattleFieldType.Ace]);

        await ann.Hub.AwayGuildBattleAsync().Reply;
        Assert.True(SeatOf(ann, static seat => seat.Player.IsAuto));
        await ann.JoinBattleAsync(isAuto: false);
        Assert.False(SeatOf(ann, static seat => seat.Player.IsAuto));
        await UntilAsync(() => ann.States is [.., GuildBattleFieldState.Finishing]);
        Assert.Equal("這場戰鬥已經結束了。", (await ann.Hub.JoinAsync(ann.FieldId!, new()).Reply).ErrorMessage.Message);
    }

    [Fact]
    public async Task The_fallen_rise_after_a_while_by_themselves_or_by_the_button()
    {
        var ann = await EnterGuildAsync();
        await PassAsync(20.Minutes());
        await ann.JoinBattleAsync(isAuto: false);
        await UntilAsync(() => ann.Frames.Length > 0);
        var self = SeatOf(ann, static seat => seat.Player.Id);
        SeatOf(ann, static seat => Fell([.. seat.Player.Friends]));

        await UntilAsync(() => ann.Heard<ResurrectReserveStatusResponse>().Length == 4);
        Assert.All(ann.Heard<ResurrectReserveStatusResponse>(), static reserve => Assert.Equal(10.Seconds().Ticks, reserve.Remain));
        // Pressed long before the ten seconds are over, the button raises nobody yet.
        await ann.Hub.ResurrectionCommandAsync(self).Reply;
        Assert.Equal(0, StandingOf(ann));

        // Nobody is left who could strike them down again as they rise.
        await WatchAsync(9);
        SeatOf(ann, static seat => Fell([.. seat.Player.Opponents]));
        // Nine and 1.1 seconds pass the ten. The three comrades have risen by themselves, while
        // the player's figure, which is not on automatic play, stays down until its button is
        // pressed.
        await WatchAsync(1.1);
        Assert.Equal((3, true), (StandingOf(ann), SeatOf(ann, static seat => seat.Player.IsDown)));
        await ann.Hub.ResurrectionCommandAsync(self).Reply;
        Assert.Equal(4, StandingOf(ann));
    }

    [Fact]
    public async Task A_deed_is_heard_on_the_guild_s_other_fields_and_credited_to_those_who_did_it()
    {
        var (ann, bob) = (await EnterGuildAsync(comrades: 5), new FieldClient(await JoinAsync()));
        clients.Add(bob);
        await JoinOnOtherFieldAsync(ann, bob);
        await PassAsync(20.Minutes());
        await ann.JoinBattleAsync();
        await bob.JoinBattleAsync();
        await UntilAsync(() => ann.Frames.Length > 0 && bob.Frames.Length > 0);

        SeatOf(ann, static seat => Fell([.. seat.Player.Opponents]));
        // One deed is to be heard twice in sum by the two clients, who stand on different fields.
        await UntilAsync(() => TeamKillsOf(ann).Length + TeamKillsOf(bob).Length == 2);

        Assert.All(TeamKillsOf(ann).Concat(TeamKillsOf(bob)), static feed => Assert.Equal((ChatRoomIdType.GuildBattleFieldA, 0), (feed.Field, feed.Args[0])));
        Assert.Contains(SeatOf(ann, static seat => seat.Player.Tally.Goisu), static deed => deed.Id == GoisuId.TeamKill);

        static GuildBattleFeedResponse[] TeamKillsOf(FieldClient client) => Array.FindAll(client.Heard<GuildBattleFeedResponse>(), static feed => feed.GoisuId == GoisuId.TeamKill);
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 12)]
    public async Task A_skill_that_takes_the_screen_holds_the_fight_but_not_the_clock(bool confirms, int seconds)
    {
        var ann = await EnterGuildAsync();
        await PassAsync(20.Minutes());
        await ann.JoinBattleAsync();
        await UntilAsync(() => ann.Frames.Length > 0);
        ann.Confirms = confirms;
        // Sets by hand the mark of a skill that pauses the fight, so that the test need not wait
        // for one to be used.
        SeatOf(ann, static seat => seat.Field.Simulation.Report.PausingExecutionId = 99_999);
        var (left, states) = (TimeLeftOf(ann), ann.States.Length);

        await UntilAsync(() => ann.States.Length > states);

        // The difference is battle time that went by during the hold: nought to 2000 milliseconds
        // with an answer, 10,000 to 12,000 without. If the clock stood still as the fight does,
        // the second case would fail.
        Assert.InRange(left - TimeLeftOf(ann), confirms ? 0 : 10_000, seconds * 1000);
        Assert.Equal(GuildBattleFieldState.Battle, ann.States[^1]);
    }

    [Fact]
    public async Task A_late_answer_gives_the_figure_back_unless_its_player_has_left()
    {
        var ann = await EnterGuildAsync();
        await PassAsync(20.Minutes());
        await ann.JoinBattleAsync(isAuto: false);
        await UntilAsync(() => ann.Frames.Length > 0);
        ann.Confirms = false;
        SeatOf(ann, static seat => seat.Field.Simulation.Report.PausingExecutionId = 99_999);
        // Without an answer the seat ends up away and the question is withdrawn, which is the
        // state in which a late answer comes in.
        await UntilAsync(() => SeatOf(ann, static seat => seat.Presence == Presence.Away && seat.Question is null));

        await AnswerAsync();
        Assert.False(SeatOf(ann, static seat => seat.Player.IsAuto));
        await ann.Hub.AwayGuildBattleAsync().Reply;
        // The same answer once more, now after a deliberate departure: the figure must stay on
        // automatic play.
        await AnswerAsync();
        Assert.True(SeatOf(ann, static seat => seat.Player.IsAuto));

        async Task AnswerAsync() => await ann.Hub.SyncAsync(new() { SyncType = GuildBattleSyncType.SpecialSkill, SyncId = 99_999 }).Reply;
    }

    [Fact]
    public async Task Fields_without_a_person_earn_their_points_without_a_fight()
    {
        var ann = await EnterGuildAsync(comrades: 6);
        await PassAsync(20.Minutes());
        await ann.JoinBattleAsync();
        await WatchAsync(60);

        // Seven members need more than one field, yet only the one with a person on it is run as a
        // fight.
        Assert.Single(Get<BattleFields>().All<GuildFight>());
        var situations = ann.Frames[^1].SituationsByGuildId.Values;
        Assert.All(situations, static guild => Assert.Equal([GuildBattleFieldType.Ace, GuildBattleFieldType.Normal1], guild.GpByField.Keys));
        Assert.All(situations.SelectMany(static guild => guild.GpByField.Values), static points => Assert.True(points > 0));
        // With the minute watched, this makes up the three minutes of the battle, so its result is
        // out.
        await PassAsync(2.Minutes());
        var result = await ann.Game.Service<IGuildBattle>().GetLastMatchingInfoAsync().Reply;
        Assert.All(result.OwnUsers, static user => Assert.True(user.BattleUser.RawGp > 0));
    }

    [Theory]
    [InlineData(-2)]
    [InlineData(2)]
    public async Task A_battle_has_its_result_when_it_ends_whatever_has_become_of_the_clock(int minutes)
    {
        var ann = await EnterGuildAsync();
        await PassAsync(20.Minutes());
        await ann.JoinBattleAsync();
        await WatchAsync(20);
        // Shifts the clock by two minutes either way in the middle of the fight. The finish is
        // then awaited by the state the client hears and not by the time of day.
        Time.Correct(minutes.Minutes());
        await UntilAsync(() => ann.States is [.., GuildBattleFieldState.Finished]);

        var result = await ResultOf(ann);
        Assert.Equal((1, ann.Frames[^1].SituationsByGuildId[result.BattleGuild.GuildId].GpByField[GuildBattleFieldType.Ace]), (result.BattleGuild.TournamentBattleNo, result.OwnUsers.Sum(static user => user.BattleUser.RawGp)));
        // Ten seconds on, the next battle is already matched; with the 110 that follow, two
        // minutes have gone by and it can be joined.
        await PassAsync(10.Seconds());
        Assert.Equal(2, (await ann.Game.Service<IGuildBattle>().GetTopStatusAsync(true).Reply).Matching.BattleGuild.TournamentBattleNo);
        await PassAsync(110.Seconds());
        Assert.Equal(2, (await ann.JoinBattleAsync()).Field.BattleNo);
        await PassAsync(1.Hours());
        // Three gifts after the hour for either correction, so the shift neither loses one nor has
        // one paid twice.
        Assert.Equal(3, await CountEntryGiftsAsync(ann));
    }

    [Fact]
    public async Task A_restarted_server_opens_the_battle_anew_and_pays_once()
    {
        var ann = await EnterGuildAsync();
        await PassAsync(20.Minutes());
        var first = await ann.JoinBattleAsync();
        await WatchAsync(30);
        var fought = await LeaveForRestartAsync(ann, GuildBattleFieldType.Ace);

        var second = await ann.JoinBattleAsync();
        Assert.NotEqual(first.Field.BattleFieldId, second.Field.BattleFieldId);
        // The new field takes up the points fought before: at least as many for each guild, at
        // most double.
        Assert.All([second.MyGuildResponse, second.EnemyGuildResponse], guild => Assert.InRange(guild.GpByField[GuildBattleFieldType.Ace], fought[guild.GuildId], fought[guild.GuildId] * 2));
        Assert.Equal((GuildBattleFieldState.Battle, 1), (second.Field.State, second.Field.BattleNo));
        // Thirty seconds watched and six more while leaving take 180,000 down to about 144,000.
        Assert.InRange(second.Field.RamainTimeLimitMilliseconds, 140_000, 150_000);
        await UntilAsync(() => ann.States is [.., GuildBattleFieldState.Finished]);
        Assert.Equal((1, 1), ((await ResultOf(ann)).BattleGuild.TournamentBattleNo, await CountEntryGiftsAsync(ann)));
    }

    [Fact]
    public async Task What_was_fought_counts_when_the_server_ends_before_the_battle()
    {
        var ann = await EnterGuildAsync(comrades: 6);
        await PassAsync(20.Minutes());
        var joined = await ann.JoinBattleAsync();
        SeatOf(ann, static seat => Fell([.. seat.Player.Opponents]));
        await WatchAsync(30);
        var fought = await LeaveForRestartAsync(ann, joined.Field.FieldType);
        await PassAsync(10.Minutes());

        // Nobody has come back, so the battle was settled without a client; its outcome is read
        // from the tournament.
        var duel = await TurnOf(ann.Game, _ => Get<Tournaments>().All(joined.MyGuildResponse.GuildId).First().DuelsOf(joined.MyGuildResponse.GuildId).First());
        // FieldGp counts from zero where the field types count from one, hence the minus one. The
        // points may exceed what was last heard by one at most.
        Assert.All(fought, guild => Assert.InRange(duel.SideOf(guild.Key).FieldGp[(int)joined.Field.FieldType - 1], guild.Value, guild.Value + 1));
        // Where the player was put is not fixed, so the field she did not see is worked out from
        // the one she joined.
        var unseen = joined.Field.FieldType == GuildBattleFieldType.Ace ? GuildBattleFieldType.Normal1 : GuildBattleFieldType.Ace;
        Assert.All(duel.Sides, side => Assert.True(side.FieldGp[(int)unseen - 1] > 0));
    }

    [Fact]
    public async Task A_field_that_has_failed_is_replaced_and_nobody_loses_points()
    {
        var ann = await EnterGuildAsync();
        await PassAsync(20.Minutes());
        var first = await ann.JoinBattleAsync();
        await WatchAsync(30);
        var points = SeatOf(ann, static seat => ((GuildDuelField)seat.Field).Deeds().Sum(static deed => deed.Gp));
        var (own, rivals) = (ScoreOf(ann.Frames[^1].SituationsByGuildId[first.MyGuildResponse.GuildId].GpByField), ScoreOf(ann.Frames[^1].SituationsByGuildId[first.EnemyGuildResponse.GuildId].GpByField));
        // The wait after this lets the server drop the failed field before anyone joins again;
        // otherwise the old one could still be found.
        Get<BattleFields>().Find<GuildFight>(ann.FieldId)!.Fail();
        await UntilAsync(() => Get<BattleFields>().Find<GuildFight>(ann.FieldId) is null);

        var second = await ann.JoinBattleAsync();
        Assert.NotEqual(first.Field.BattleFieldId, second.Field.BattleFieldId);
        // With long.MaxValue above, InRange is merely a lower bound: points may grow in between,
        // but not shrink.
        Assert.InRange(SeatOf(ann, static seat => ((GuildDuelField)seat.Field).Deeds().Sum(static deed => deed.Gp)), points, long.MaxValue);
        Assert.InRange(ScoreOf(second.MyGuildResponse.GpByField), own, long.MaxValue);
        Assert.InRange(ScoreOf(second.EnemyGuildResponse.GpByField), rivals, long.MaxValue);

        static long ScoreOf(Dictionary<GuildBattleFieldType, long> points) => points[GuildBattleFieldType.Ace];
    }

    [Fact]
    public async Task Two_guilds_of_people_fight_each_other_and_one_of_them_wins()
    {
        var (ann, bob) = (await EnterGuildAsync(), await EnterGuildAsync());
        await MeetAsync(ann, bob);
        var (one, other) = (await ann.JoinBattleAsync(), await bob.JoinBattleAsync());
        Assert.Equal(one.Field.BattleFieldId, other.Field.BattleFieldId);
        Assert.Equal(one.MyGuildResponse.GuildId, other.EnemyGuildResponse.GuildId);

        await UntilAsync(() => ann.States is [.., GuildBattleFieldState.Finished] && bob.States is [.., GuildBattleFieldState.Finished]);

        var (own, rival) = (await ResultOf(ann), await ResultOf(bob));
        // The two results must mirror each other, each guild's points being those of the other's
        // target. Differing results then rule out a draw.
        Assert.Equal((own.BattleGuild.Gp, own.TargetBattleGuild.Gp), (rival.TargetBattleGuild.Gp, rival.BattleGuild.Gp));
        Assert.NotEqual(own.BattleGuild.Result, rival.BattleGuild.Result);
        Assert.Equal((1, 1), (await CountEntryGiftsAsync(ann), await CountEntryGiftsAsync(bob)));
    }

    [Fact]
    public async Task A_strong_guild_that_changes_its_decks_in_the_middle_takes_no_strength_from_its_rivals()
    {
        var (ann, bob, eve) = (await EnterGuildAsync(), new FieldClient(await JoinAsync()), await EnterGuildAsync(comrades: 0, PreparedPlayer.Veteran));
        clients.Add(bob);
        await JoinOnOtherFieldAsync(ann, bob);
        await MeetAsync(ann, eve);
        await ann.JoinBattleAsync();
        var strength = PowerOf(ann);
        Assert.Equal(strength, await TurnOf(eve.Game, player => Get<GuildBattleForecast>().PowerOf(player)), 0.01 * strength);
        ann.Dispose();

        // On a restarted server, all fields are opened anew.
        await TurnOf(eve.Game, player => player.Section<DeckBox>().GuildBattleIds[player.Role] = Emptied(player.Decks.Last(deck => deck.Role == player.Role)).Id);
        // The veteran's deck for guild battles is empty by now. The second client opens a field in
        // that state, and the first follows after the remaining decks are emptied too; both must
        // keep the former strength.
        await RestartAsync();
        await bob.JoinBattleAsync();
        await TurnOf(eve.Game, player => player.Decks.ForEach(deck => Emptied(deck)));
        await ann.JoinBattleAsync();

        Assert.All([ann, bob], client => Assert.Equal(strength, PowerOf(client), 0.01 * strength));

        double PowerOf(FieldClient client) => SeatOf(client, static seat => seat.Player.Status.TotalPower());

        static Deck Emptied(Deck deck)
        {
            (deck.Members, deck.Accessories) = (new int?[deck.Members.Length], []);
            return deck;
        }
    }

    [Fact]
    public async Task A_raid_brings_three_waves_and_then_lets_its_people_go()
    {
        var ann = await EnterGuildAsync();
        Assert.Null(await ann.Game.Service<IRagnarok>().GetCurrentRagnarokBattleAsync().Reply);
        // Asked for twice; the check after it expects a single field, so the second request must
        // not open another.
        await ann.Game.Service<IRagnarok>().CreateRagnarokBattleAsync().Reply;
        await ann.Game.Service<IRagnarok>().CreateRagnarokBattleAsync().Reply;
        Assert.Single(Get<BattleFields>().All<RaidField>());
        var joined = await ann.JoinRaidAsync();
        Assert.Equal((RagnarokBattleFieldState.WaitingForStart, 1, 4), (joined.Field.State, joined.CurrentWaveResponse.WaveNo, joined.MyGuildResponse.Players.Length));
        var simulation = SeatOf(ann, static seat => seat.Field.Simulation);

        await UntilAsync(() => ann.Heard<RagnarokBattleFieldState>() is [.., RagnarokBattleFieldState.Finished]);

        Assert.All(simulation.Players, static player => Assert.Null(player.Waiting));
        // The first wave comes with the answer to the join, which is why the stream brings just
        // the second and third. Two intervals lie between three waves.
        Assert.Equal([2, 3], ann.Heard<RagnarokBattleWaveResponse>().Select(static wave => wave.WaveNo));
        Assert.Equal(2, ann.Heard<RagnarokBattleFieldState>().Count(static state => state == RagnarokBattleFieldState.WaveInterval));
        Assert.Null(await ann.Game.Service<IRagnarok>().GetCurrentRagnarokBattleAsync().Reply);
    }

    [Fact]
    public async Task A_raid_ends_with_its_guild()
    {
        var ann = await EnterGuildAsync();
        await ann.Game.Service<IRagnarok>().CreateRagnarokBattleAsync().Reply;

        await TurnOf(ann.Game, player => Get<Guilds>().BreakUp(Get<Guilds>().Own(player)));

        // A raid may still be listed after its guild has broken up, as long as it is closed.
        Assert.All(Get<BattleFields>().All<RaidField>(), static raid => Assert.True(raid.IsClosed));
    }

    private static async Task<GuildBattleResultResponse> ResultOf(FieldClient client) => await client.Game.Service<IGuildBattle>().GetLastMatchingInfoAsync().Reply;

    private Task<int> CountEntryGiftsAsync(FieldClient client) =>
        TurnOf(client.Game, static player => player.GiftBox.Gifts.Count(static gift => gift.Message == "公會戰的參加報酬"));

    /// <summary>The server starts again a moment after the last blow that it has kept. Gives the guilds' points on a field.</summary>
    private async Task<Dictionary<long, long>> LeaveForRestartAsync(FieldClient client, GuildBattleFieldType field)
    {
        // The field is closed before the six seconds go by and the client leaves. The points come
        // from the last frame the client holds, which can be read after Dispose, and are keyed by
        // guild id.
        Get<BattleFields>().Find<GuildFight>(client.FieldId)!.Close();
        await WatchAsync(6);
        client.Dispose();
        await RestartAsync();
        return client.Frames[^1].SituationsByGuildId.ToDictionary(static guild => guild.Key, guild => guild.Value.GpByField[field]);
    }

    /// <summary>
    /// Returns a value just so that it fits SeatOf, which needs one to hand back.
    /// </summary>
    private static bool Fell(Member[] members)
    {
        Array.ForEach(members, static member => member.Hurt(int.MaxValue, null, HpParameterChangeReason.InstantDeath));
        return true;
    }

    /// <summary>
    /// Runs the given work on the client's seat inside the field's Do; a raid's field is found here
    /// as well. The pattern with var merely names the field and matches even null, so the client
    /// must have joined and its field must still exist.
    /// </summary>
    private T SeatOf<T>(FieldClient client, Func<Seat, T> read) =>
        Get<BattleFields>().Find<GuildFight>(client.FieldId)! is var field ? field.Do(() => read(field.SeatOf(client.Game.Uid)!)) : default!;

    /// <summary>
    /// In milliseconds, and by the cast for guild duels alone, not for raids.
    /// </summary>
    private double TimeLeftOf(FieldClient client) => SeatOf(client, static seat => ((GuildDuelField)seat.Field).JoinStatus(seat).TimeLimit);

    /// <summary>
    /// Friends include the figure itself: a guild of four with everyone up gives 4.
    /// </summary>
    private int StandingOf(FieldClient client) => SeatOf(client, static seat => seat.Player.Friends.Count(static friend => !friend.IsDown));

    /// <summary>Somebody joins a guild, and fights on another field than its master.</summary>
    private Task JoinOnOtherFieldAsync(FieldClient master, FieldClient member) => TurnOf(master.Game, player =>
    {
        var guild = Get<Guilds>().Own(player);
        // Admission has to come first, because the field and position are set on the entry that
        // MemberOf finds for the new member.
        Get<Guilds>().Admit(guild, Get<Players>().Get(member.Game.Uid));
        (guild.MemberOf(player.Uid)!.Field, guild.MemberOf(player.Uid)!.Position) = (GuildBattleFieldType.Ace, PlayerPosition.One);
        (guild.MemberOf(member.Game.Uid)!.Field, guild.MemberOf(member.Game.Uid)!.Position) = (GuildBattleFieldType.Normal1, PlayerPosition.One);
    });

    /// <summary>The guilds of two people are drawn against each other, and their fields can be entered.</summary>
    private async Task MeetAsync(FieldClient one, FieldClient other)
    {
        // Both get the same experience, so that neither is ahead in rank when the tournament is
        // drawn up within the next fifteen minutes.
        await TurnOf(one.Game, player => player.Exp = Get<Players>().Get(other.Game.Uid).Exp = Get<Ranks>().ExpFor(Ranks.FirstOfKnown));
        await PassAsync(15.Minutes());
        await TurnOf(one.Game, _ =>
        {
            var (guilds, store) = (Get<Guilds>(), Get<Store>());
            long[] pair = [guilds.Of(one.Game.Uid)!.Id, guilds.Of(other.Game.Uid)!.Id];
            var tournament = store.Take(Get<Tournaments>().Of(pair[0])!);
            // Puts the pair at the front and the other guilds behind, without repeating the pair:
            // 7 and 9 out of 5, 7, 8, 9 give 7, 9, 5, 8. The first two are then meant to meet.
            tournament.Duels = [.. Bracket.First([.. pair, .. tournament.Guilds.Select(static guild => guild.GuildId).Except(pair)])];
        });
        await PassAsync(4.Minutes());
    }

    /// <summary>Somebody founds a guild with residents who had none.</summary>
    private async Task<FieldClient> EnterGuildAsync(int comrades = 3, PreparedPlayer kind = PreparedPlayer.PastTutorial)
    {
        var game = await JoinAsync(kind);
        var id = (await game.Service<IGuild>().CreateNewAsync("燈火旅團", NextEntry, 0).Reply).GuildId;
        await TurnOf(game, _ =>
        {
            var guilds = Get<Guilds>();
            // Copied into an array, because each admission changes who is without a guild while
            // the loop goes on.
            foreach (var resident in Get<Residents>().All.Where(resident => guilds.Of(resident.Uid) is null).Take(comrades).ToArray())
            {
                guilds.Admit(guilds.Get(id), Get<Players>().Get(resident.Uid));
            }
        });
        clients.Add(new(game));
        return clients[^1];
    }

    /// <summary>
    /// Confirms is checked first, so a client told to keep silent does not stop the clock, and the
    /// server's wait for it can run out. Otherwise its seat must be present and briefed, with a
    /// question from the field's present moment.
    /// </summary>
    private bool IsClientAnswering(FieldClient client) => client.Confirms && Get<BattleFields>().Find<GuildFight>(client.FieldId) is { } field && field.Do(() =>
        field.SeatOf(client.Game.Uid) is { Presence: Presence.Present, NeedsBriefing: false, Question: not null } seat && seat.AskedAt == field.Now);
}
