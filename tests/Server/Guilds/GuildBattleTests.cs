/*
 * Plays guild tournaments against a running server whose clock the tests move by hand, and checks
 * the draw, the timetable, places, pay, records and the ranking event. A test usually founds a
 * guild with EnterAsync or joins one of residents, passes time up to a draw or a battle, and reads
 * the outcome through the services or, for state inside the server, within TurnOf. StillFields
 * takes the place of the battlefields, so scores are what a test says. The lengths of the waits
 * carry the meaning: they decide whether something happens before the draw, during a battle or
 * after the last one.
 */
using System.Reactive.Linq;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Server.Tests;

/// <summary>The day begins at eight in the evening, just when guilds fight. The next draw is at fourteen past.</summary>
public sealed class GuildBattleTests : ServerTest
{
    /// <summary>
    /// Entries are hours and minutes in one number, so this is 20:20. A 0 in the place of an entry
    /// means that there is none.
    /// </summary>
    private const int NextEntry = 2020;

    /// <summary>
    /// xUnit makes a new object of the class for each test case, so scores and closed battles do
    /// not carry over from one to another.
    /// </summary>
    private readonly StillFields fields = new();

    /// <summary>
    /// The rows follow one tournament from 20:00: the draw at 14 minutes, then three battles that
    /// open at 20, 25 and 30 and last three minutes. The ends are exact: at 32:59 the third is
    /// still open, at 33:00 the guild waits for its next draw. Soon after a battle, as at 23:10,
    /// the number is already that of the next one.
    /// </summary>
    [Theory]
    [InlineData(10, 0, GuildBattleMatchingStatus.WaitingMatching, 0)]
    [InlineData(14, 0, GuildBattleMatchingStatus.Matching, 1)]
    [InlineData(19, 0, GuildBattleMatchingStatus.WaitingStart, 1)]
    [InlineData(20, 0, GuildBattleMatchingStatus.Opening, 1)]
    [InlineData(23, 0, GuildBattleMatchingStatus.TounamentBattleCommit, 1)]
    [InlineData(23, 10, GuildBattleMatchingStatus.Interlude, 2)]
    [InlineData(24, 30, GuildBattleMatchingStatus.WaitingRestart, 2)]
    [InlineData(25, 0, GuildBattleMatchingStatus.Opening, 2)]
    [InlineData(28, 5, GuildBattleMatchingStatus.TounamentBattleCommit, 2)]
    [InlineData(32, 59, GuildBattleMatchingStatus.Opening, 3)]
    [InlineData(33, 0, GuildBattleMatchingStatus.WaitingMatching, 0)]
    public async Task A_tournament_keeps_its_times(int minutes, int seconds, GuildBattleMatchingStatus status, int battleNo)
    {
        var ann = await EnterAsync();
        // Goes forward a minute at a time, so that the draw and the battles come due in separate
        // steps and not in one leap.
        foreach (var _ in Enumerable.Range(0, minutes))
        {
            await PassAsync(1.Minutes());
        }

        await PassAsync(seconds.Seconds());

        var match = (await Of(ann).GetTopStatusAsync(true).Reply).Matching;
        // Without a drawn battle there is no BattleGuild, which counts as 0 here. The same 0
        // decides below that the player must not yet stand among the fighters.
        Assert.Equal((status, battleNo), (match.MatchingStatus, match.BattleGuild?.TournamentBattleNo ?? 0));
        Assert.Equal(battleNo > 0, match.OwnUsers.Any(user => user.BattleUser.Uid == ann.Uid));
    }

    [Fact]
    public async Task Each_draw_has_a_turn_of_its_own_however_many_guilds_there_are()
    {
        var ann = await EnterAsync();
        // With the founder's own these are 21 guilds for the same time, more than two tournaments
        // of eight can hold, so several draws fall due together.
        await TurnOf(ann, _ => Array.ForEach([.. Enumerable.Range(0, 20)], number => Get<Guilds>().Found(Get<Players>().Register(), $"第{number}團", NextEntry, 0)));
        // Moving the clock and calling Act within a single turn lets the test look before a draw
        // has had its own turn. PassAsync would give no such moment.
        await Get<World>().TakeTurnAsync(() =>
        {
            // The draws that are due now wait for the end of this turn.
            Time.Now += 14.Minutes();
            Get<Tournaments>().Act();
            Assert.Empty(Get<Store>().All<Tournament>());
        });

        await Game.CatchUpAsync();

        // A guild that was left out has no tournament, so the null in place of its count fails
        // against 8 as well.
        await TurnOf(ann, _ => Assert.All(Get<Guilds>().All.Where(Get<Tournaments>().IsAttended), guild => Assert.Equal(8, Get<Tournaments>().Of(guild.Id)?.Guilds.Count)));
    }

    [Fact]
    public async Task Every_guild_fights_three_others_and_gets_its_own_place()
    {
        var ann = await EnterAsync();
        await PassAsync(14.Minutes());
        // The last battle ends at 33 minutes, so the hour after the draw leaves the whole
        // tournament finished.
        await PassAsync(1.Hours());

        var table = (await Of(ann).GetLastMatchingInfoAsync().Reply).TournamentResponse;
        // Eight guilds make 4 + 2 + 1 duels on the one side and 2 + 3 on the other. These twelve
        // duels have 24 seats, which is three for each guild.
        Assert.Equal([4, 2, 1], table.WinSide.Select(static round => round.Length));
        Assert.Equal([2, 3], table.LoseSide.Select(static round => round.Length));
        var duels = table.WinSide.Concat(table.LoseSide).SelectMany(static round => round).ToArray();
        // In the duels of one guild its own number is part of each sum, so different sums mean
        // different opponents: guild 5 against 1, 2 and 3 gives 6, 7 and 8. Meeting the same
        // opponent twice would leave fewer than three.
        Assert.All(table.Guilds, guild => Assert.Equal(3, duels.Where(duel => duel.Left == guild.GuildId || duel.Right == guild.GuildId).Select(duel => duel.Left + duel.Right).Distinct().Count()));
        // The default score is null, so these results come about without a word from the fields.
        Assert.All(duels, static duel => Assert.NotEqual(GuildBattleResultType.None, duel.LeftGuildResult));
        Assert.InRange(table.OwnRank.Value, 1, 8);
        var places = await TurnOf(ann, _ => Bracket.Places(Get<Store>().All<Tournament>()[0].Duels));
        Assert.Equal(8, places.Distinct().Count());
    }

    [Fact]
    public async Task Those_who_come_are_paid_once_though_the_game_is_closed_in_the_middle()
    {
        var ann = await EnterAsync();
        await PassAsync(20.Minutes());
        // The visit while the battle is open is what counts as coming. The first one brings the
        // stamp, and the second must not bring another.
        var first = await Of(ann).GetCurrentGuildBattleAsync().Reply;
        var second = await Of(ann).GetCurrentGuildBattleAsync().Reply;
        Assert.Equal((1, null), (first.StampResult.StampNum, second.StampResult));
        Assert.True(await TurnOf(ann, player => Get<Tournaments>().IsInTournament(player.Uid)));

        // Closes the game in the first battle, after the visit, so both the visit and the running
        // tournament have to outlast the restart.
        await RestartAsync();
        await PassAsync(2.Hours());
        var result = await Of(ann).GetLastMatchingInfoAsync().Reply;
        var gifts = await GiftsOf(ann);
        // The second restart comes when all is paid. Five minutes later the list of gifts has to
        // be the same, or something was paid twice.
        await RestartAsync();
        await PassAsync(5.Minutes());

        Assert.Equal(3, (await Of(ann).GetLast10Async().Reply).Length);
        // Three battles bring three of these gifts, although the player has looked in during the
        // first alone.
        Assert.Equal(3, gifts.Count(static gift => gift == "公會戰的參加報酬"));
        var (place, rewards) = (result.TournamentResponse.OwnRank.Value, result.TournamentResponse.RankReward.Rewards);
        // A reward for the place is a gift of its own, so there are as many gifts with this
        // message as the place has rewards.
        Assert.Equal(rewards.Length, gifts.Count(gift => gift == $"公會戰錦標賽第{place}名的報酬"));
        Assert.Equal(gifts, await GiftsOf(ann));
        Assert.Equal(GuildBattleMatchingStatus.WaitingMatching, (await Of(ann).GetTopStatusAsync(true).Reply).Matching.MatchingStatus);
    }

    [Fact]
    public async Task The_field_decides_where_people_have_come()
    {
        var ann = await EnterAsync();
        await PassAsync(20.Minutes());
        // The player's side stands at 500 and its opponent at 400. The first of the four numbers
        // is what the replies show as Gp, and the line for the player comes back as RawGp 500 and
        // KillCount 2.
        fields.Score = battle => new(
            battle.Sides.ToDictionary(static side => side.GuildId, side => new long[] { Has(side) ? 500 : 400, 0, 0, 0 }),
            [new(ann.Uid, 500, 2, [], [])]);
        Assert.Equal("field", (await Of(ann).GetCurrentGuildBattleAsync().Reply).BattleFieldId);
        Assert.Equal(500, (await Of(ann).GetTopStatusAsync(true).Reply).Matching.BattleGuild.Gp);
        // From 20:20 to 20:23, when the battle closes. The score above was read from the open
        // battle, the one below comes from its end.
        await PassAsync(3.Minutes());

        var result = await Of(ann).GetLastMatchingInfoAsync().Reply;
        // The other duels of the round are closed too, so the test counts those in which the
        // player has a place: exactly one.
        Assert.Equal((500, 400, 1), (result.BattleGuild.Gp, result.TargetBattleGuild.Gp, fields.Closed.Count(battle => battle.Sides.Any(Has))));
        Assert.Equal((500, 2), (result.OwnUsers[0].BattleUser.RawGp, result.OwnUsers[0].BattleUser.KillCount));
        Assert.Contains(result.JobPRewards, static line => line.Name == "公會獲勝");

        bool Has(GuildSide side) => Array.Exists(side.Places, place => place.Uid == ann.Uid);
    }

    [Fact]
    public async Task Members_change_places_until_the_fields_open()
    {
        var ann = await EnterAsync(9002, 9003, 9038, 9060);
        // The wish is made before the draw at 20:14, which then has to honour it.
        await Of(ann).ReserveGuildBattleFieldAsync(false, GuildBattleFieldType.Normal1, PlayerPosition.Two).Reply;
        await PassAsync(14.Minutes());
        var before = (await Of(ann).GetTopStatusAsync(true).Reply).Matching;
        var (own, other) = (PlaceOf(before, ann.Uid), PlaceOf(before, 9002));
        Assert.Equal((GuildBattleFieldType.Normal1, PlayerPosition.Two), own);

        // Whoever moves to a taken place changes with the one who stands there, so both places
        // stay filled.
        var after = (await Of(ann).MoveGuildBattleFieldAsync(other.Field, other.Position).Reply).Matching;
        Assert.Equal((other, own), (PlaceOf(after, ann.Uid), PlaceOf(after, 9002)));
        // The member 9002 stands on this place since the exchange, so the manager's move concerns
        // those two and leaves the player where she is.
        await Of(ann).MoveGuildBattleFieldByManagerAsync(9003, own.Field, own.Position).Reply;
        Assert.Equal(0, (await Of(ann).MoveCountSinceLastAccessAsync(other.Field, other.Position).Reply).Count);
        await RefusalOf(Of(ann).MoveGuildBattleFieldAsync(GuildBattleFieldType.Sub, PlayerPosition.One).Reply);

        // This is 20:19, a minute before the first battle, and a move is already refused.
        await PassAsync(5.Minutes());
        await Of(ann).GetCurrentGuildBattleAsync().Reply;
        Assert.Equal("戰鬥已經開始，無法變更戰場。", await RefusalOf(Of(ann).MoveGuildBattleFieldAsync(own.Field, own.Position).Reply));
        // Any is a wish and not a place. After the draw and the exchange everybody has a definite
        // place, and no two share one.
        Assert.All(after.OwnUsers, static user => Assert.NotEqual(PlayerPosition.Any, user.BattleUser.CurrentFieldPosition));
        Assert.Equal(after.OwnUsers.Length, after.OwnUsers.Select(static user => (user.BattleUser.CurrentFieldType, user.BattleUser.CurrentFieldPosition)).Distinct().Count());
    }

    [Fact]
    public async Task A_drawn_guild_keeps_its_time_and_stays_together()
    {
        var ann = await EnterAsync(9002);
        await PassAsync(15.Minutes());
        // This member comes after the draw and has no part in the tournament. That is why 9003 can
        // be removed below, while 9002, who was drawn, cannot.
        await TurnOf(ann, player => Get<Guilds>().Admit(Get<Guilds>().Own(player), Get<Players>().Get(9003)));

        await RefusalOf(GuildsOf(ann).UpdateBattleEntriesAsync([1200]).Reply);
        await RefusalOf(GuildsOf(ann).BreakUpAsync().Reply);
        await RefusalOf(GuildsOf(ann).RemoveMemberAsync(9002).Reply);
        var guild = await GuildsOf(ann).RemoveMemberAsync(9003).Reply;
        // The list of today's battles already holds the one that is to come, with None for its
        // result.
        Assert.Equal(GuildBattleResultType.None, Assert.Single(guild.GuildBattleHistory.BattleResponse.TodaysPastMatch).Result);
    }

    [Fact]
    public async Task A_late_entry_is_drawn_at_once_and_a_too_late_one_waits_for_tomorrow()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        // Both entries are 0, so the guilds exist but take part in nothing, which the status shows
        // as NoEntry.
        await GuildsOf(ann).CreateNewAsync("燈火旅團", 0, 0).Reply;
        await GuildsOf(bob).CreateNewAsync("夜歸人", 0, 0).Reply;
        Assert.Equal(GuildBattleMatchingStatus.NoEntry, (await Of(ann).GetTopStatusAsync(true).Reply).Matching.MatchingStatus);

        // At 20:18 the draw has gone by but the first battle has not begun, so this entry still
        // gets a tournament of its own evening.
        await PassAsync(18.Minutes());
        await GuildsOf(ann).UpdateBattleEntriesAsync([NextEntry]).Reply;
        await PassAsync(5.Minutes());
        // At 20:23 the battles have begun, so this guild waits for 20:20 on the following day.
        await GuildsOf(bob).UpdateBattleEntriesAsync([NextEntry]).Reply;

        Assert.Equal(GuildBattleMatchingStatus.TounamentBattleCommit, (await Of(ann).GetTopStatusAsync(true).Reply).Matching.MatchingStatus);
        var match = (await Of(bob).GetTopStatusAsync(true).Reply).Matching;
        Assert.Equal((GuildBattleMatchingStatus.WaitingMatching, Time.Now.Date.AddDays(1).AddHours(20).AddMinutes(20)), (match.MatchingStatus, match.StartTime));
    }

    [Fact]
    public async Task A_clock_that_is_set_back_repeats_no_battle()
    {
        var ann = await EnterAsync();
        // At 20:24 the first battle is over and paid, and the guild stands before its second.
        await PassAsync(14.Minutes());
        await PassAsync(10.Minutes());
        var gifts = await GiftsOf(ann);
        // Back at 20:21 the clock lies within the first battle again. The guild must keep to its
        // second one, and there is no battle to enter.
        await PassAsync(-3.Minutes());

        Assert.Equal(2, (await Of(ann).GetTopStatusAsync(true).Reply).Matching.BattleGuild.TournamentBattleNo);
        Assert.Null(await Of(ann).GetCurrentGuildBattleAsync().Reply);
        // The clock passes 20:23, the end of the first battle, for the second time, and no gift
        // may be added.
        await PassAsync(3.Minutes());
        Assert.Equal(gifts, await GiftsOf(ann));
        await PassAsync(1.Hours());
        // Four or more here would mean that a battle was fought again.
        Assert.Equal(3, (await Of(ann).GetLast10Async().Reply).Length);
    }

    [Fact]
    public async Task Residents_lead_their_people_into_the_next_battle_and_the_event()
    {
        var ann = await JoinAsync();
        // Guild 1 belongs to residents. The player's arrival gives it the next time of the
        // evening, without anybody making an entry.
        await GuildsOf(ann).JoinRequestAsync(1, "").Reply;

        var match = (await Of(ann).GetTopStatusAsync(true).Reply).Matching;
        Assert.Equal(Time.Now.Date.AddHours(20).AddMinutes(20), match.StartTime);
        await PassAsync(16.Minutes());
        Assert.Equal(GuildBattleMatchingStatus.Matching, (await Of(ann).GetTopStatusAsync(true).Reply).Matching.MatchingStatus);
        await PassAsync(4.Minutes());
        await Of(ann).GetCurrentGuildBattleAsync().Reply;
        await PassAsync(1.Hours());

        var standing = (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildBattleEvent.GuildBattleRankingEvent;
        // The guild takes part in the event though the player has not entered it, and the
        // tournament that she visited counts as one.
        Assert.Equal((GuildBattleEventClassType.Middle, 1), (standing.EntryClass, standing.EntryCount));
        Assert.Contains(standing.AroundRanking, row => row.Guild.GuildId == 1 && row.Rank == standing.Rank);
    }

    /// <summary>The player does quests for an evening, and their game asks for the guild now and then.</summary>
    [Fact]
    public async Task Battles_to_which_nobody_comes_bring_a_residents_guild_nothing_and_use_nothing_up()
    {
        var ann = await JoinAsync();
        await GuildsOf(ann).JoinRequestAsync(1, "").Reply;
        // Keeps three numbers from before the evening: the battles of all time, those of the week
        // and the points of the event.
        var (all, week, points) = (await AllAsync(), await WeekAsync(), await PointsAsync());
        // These are 24 steps of five minutes, two hours in all. The page of the guild is asked for
        // at each step, but no battle is visited.
        foreach (var _ in Enumerable.Range(0, 24))
        {
            await PassAsync(5.Minutes());
            await GuildsOf(ann).GetGuildAsync(null).Reply;
        }

        // Five tournaments of three battles add 15 to the record of all time. The week and the
        // points stay as they were, since nobody came.
        Assert.Equal((all + 15, week, points), (await AllAsync(), await WeekAsync(), await PointsAsync()));
        Assert.DoesNotContain(await GiftsOf(ann), static gift => gift.StartsWith("公會戰", StringComparison.Ordinal));
        Assert.Null((await Of(ann).GetLastMatchingInfoAsync().Reply).TournamentResponse.RankReward);

        Task<int> AllAsync() => TurnOf(ann, _ => Get<Guilds>().Peek(1) is { } guild ? guild.Wins + guild.Losses : 0);

        // The var pattern matches whatever comes. It gives the reply a name within the expression,
        // and the default is not used.
        async Task<(int, int, int)> WeekAsync() => (await Of(ann).GetTopStatusAsync(true).Reply).WeeklyResults is var week ? (week.WinNum, week.LoseNum, week.RemainNum) : default;

        async Task<int> PointsAsync() => (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildBattleEvent.GuildBattleRankingEvent.WinPoint;
    }

    /// <summary>The residents have fought without them from Tuesday on.</summary>
    [Fact]
    public async Task Whoever_comes_on_Saturdays_only_adds_to_the_week_of_a_residents_guild()
    {
        // From Tuesday to Friday, with one tournament a day, which makes 4 * 3 = 12 battles before
        // the player has fought any.
        const int Days = 4;
        var ann = await JoinAsync();
        await TurnOf(ann, player => Get<Guilds>().Admit(Get<Guilds>().Get(6), player));
        Assert.Equal(Days * Tournament.BattleCount, await WeekAsync());
        // The first round visits the tournament of 20:20 and ends at 20:35. Five minutes later it
        // is 20:40, when the next one opens, and the second round visits that.
        foreach (var wait in new[] { 20, 5 })
        {
            await PassAsync(wait.Minutes());
            await Of(ann).GetCurrentGuildBattleAsync().Reply;
            await PassAsync(15.Minutes());
        }

        var guild = await GuildsOf(ann).GetGuildAsync(null).Reply;
        // The two visited tournaments are added to the four of the residents, 18 battles in all,
        // while the event counts one entry.
        Assert.Equal(((Days + 2) * Tournament.BattleCount, 1), (await WeekAsync(), guild.GuildBattleEvent.GuildBattleRankingEvent.EntryCount));
        // Saturday and two days make Monday: the week starts again from 0, and the rank has to be
        // the same as before.
        await PassAsync(2.Days());
        Assert.Equal((0, guild.GuildRank), (await WeekAsync(), (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildRank));

        // The guild's page and the page of the battles each give the results of the week. They
        // have to agree before either is used.
        async Task<int> WeekAsync()
        {
            var (page, battles) = ((await GuildsOf(ann).GetGuildAsync(null).Reply).GuildBattleHistory.BattleResponse.WeeklyInfo, (await Of(ann).GetTopStatusAsync(true).Reply).WeeklyResults);
            Assert.Equal((page.WinNum, page.LoseNum), (battles.WinNum, battles.LoseNum));
            return page.WinNum + page.LoseNum;
        }
    }

    /// <summary>On the first visit of the week the guild already has its opponents.</summary>
    [Fact]
    public async Task The_whole_tournament_counts_for_a_residents_guild_though_its_people_come_late()
    {
        var ann = await JoinAsync();
        await TurnOf(ann, player => Get<Guilds>().Admit(Get<Guilds>().Get(6), player));
        await PassAsync(3.Days());
        // Three days have passed since the player joined, so the last login is set by hand to make
        // this a visit of today.
        await TurnOf(ann, player => player.LastLogin = Time.Now);
        await PassAsync(14.Minutes());
        await GuildsOf(ann).GetGuildAsync(null).Reply;
        // From 20:14 to 20:30, when the third battle opens. The first two have gone by without the
        // player.
        await PassAsync(16.Minutes());
        await Of(ann).GetCurrentGuildBattleAsync().Reply;
        await PassAsync(3.Minutes());

        var (week, guild, gifts) = ((await Of(ann).GetTopStatusAsync(true).Reply).WeeklyResults, await GuildsOf(ann).GetGuildAsync(null).Reply, await GiftsOf(ann));
        // All three battles count for the week, although the visit fell in the last of them.
        Assert.Equal(Tournament.BattleCount, week.WinNum + week.LoseNum);
        // A win is worth three points, so two wins would give 6. The whole tournament is one entry
        // in the event.
        Assert.Equal((1, week.WinNum * 3), (guild.GuildBattleEvent.GuildBattleRankingEvent.EntryCount, guild.GuildBattleEvent.GuildBattleRankingEvent.WinPoint));
        // The reward of the guild comes for each win of the tournament, the one for taking part
        // just for the battle that the player came to.
        Assert.Equal((week.WinNum, 1), (gifts.Count(static gift => gift == "公會戰的公會報酬"), gifts.Count(static gift => gift == "公會戰的參加報酬")));
    }

    [Fact]
    public async Task Whoever_comes_back_from_battles_beside_residents_is_told_of_the_next()
    {
        var ann = await JoinAsync();
        await GuildsOf(ann).JoinRequestAsync(1, "").Reply;
        await Of(ann).GetTopStatusAsync(true).Reply;
        await PassAsync(20.Minutes());
        await Of(ann).GetCurrentGuildBattleAsync().Reply;
        Assert.Equal(NextEntry, (await GuildsOf(ann).GetGuildAsync(null).Reply).BattleEntry1);
        // At 20:33 the tournament is over, and the page must name the next time, 20:40, instead of
        // the one that was fought.
        await PassAsync(13.Minutes());

        Assert.Equal(2040, (await GuildsOf(ann).GetGuildAsync(null).Reply).BattleEntry1);

        // It is now 12:33 on Sunday. The 20:40 of the evening before must not be left standing,
        // and both pages have to name the same entry.
        await PassAsync(16.Hours());
        var atHome = (await GuildsOf(ann).GetGuildAsync(null).Reply).BattleEntry1;
        Assert.Equal((await Of(ann).GetTopStatusAsync(true).Reply).Matching.Guild.BattleEntry1, atHome);
        Assert.NotEqual(2040, atHome);
    }

    /// <summary>
    /// With 0 the player leaves before the draw, with 21 in the middle of the first battle. The
    /// hour that follows lets a running tournament end before the entries are read.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(21)]
    public async Task Residents_return_to_their_usual_time_when_the_last_person_has_left_them(int minutes)
    {
        var ann = await JoinAsync();
        await GuildsOf(ann).JoinRequestAsync(1, "").Reply;
        await PassAsync(minutes.Minutes());
        await GuildsOf(ann).LeaveAsync().Reply;
        await PassAsync(1.Hours());

        var guild = await GuildsOf(ann).GetGuildAsync(1).Reply;
        Assert.Equal((1200, 0), (guild.BattleEntry1, guild.BattleEntry2));
    }

    [Fact]
    public async Task Who_joins_a_guild_in_the_middle_of_its_tournaments_is_paid_from_the_next_on()
    {
        await EnterAsync();
        var (bob, late) = (await JoinAsync(), await JoinAsync());
        await PassAsync(16.Minutes());
        await GuildsOf(bob).CreateNewAsync("夜歸人", 0, 0).Reply;
        // An entry at 20:16 comes after the draw of 20:14 and brings a second tournament for the
        // same time. Guilds of residents that sit in the first may be drawn into it as well.
        await GuildsOf(bob).UpdateBattleEntriesAsync([NextEntry]).Reply;
        var twice = await TurnOf(late, player =>
        {
            var (guilds, tournaments) = (Get<Guilds>(), Get<Tournaments>());
            // Looks for a guild without people that has been drawn twice. First throws if there is
            // none, so the test cannot pass without the case that it is about.
            var guild = guilds.All.First(guild => !tournaments.IsAttended(guild) && tournaments.All(guild.Id).Count() == 2);
            guilds.Admit(guilds.Get(guild.Id), player);
            return guild.Id;
        });
        await PassAsync(1.Hours());

        // The newcomer was in neither draw, so no gift with a message about guild battles may
        // come, although both tournaments end after the arrival.
        Assert.DoesNotContain(await GiftsOf(late), static gift => gift.StartsWith("公會戰", StringComparison.Ordinal));
        Assert.Equal(2, await TurnOf(late, _ => Get<Tournaments>().All(twice).Count()));
    }

    [Fact]
    public async Task Only_who_has_a_place_in_a_battle_is_called_to_it()
    {
        var (ann, bob) = (await EnterAsync(), await JoinAsync());
        await PassAsync(15.Minutes());
        // The draw has been made, so this member belongs to the guild but has no place in its
        // battles.
        await TurnOf(bob, bobby => Get<Guilds>().Admit(Get<Guilds>().Own(Get<Players>().Get(ann.Uid)), bobby));
        await PassAsync(5.Minutes());

        Assert.Equal(ConciergeRecommendAction.GuildBattleNow, (await ann.Service<IConcierge>().GetRecommendActionAsync().Reply).Action);
        Assert.NotEqual(ConciergeRecommendAction.GuildBattleNow, (await bob.Service<IConcierge>().GetRecommendActionAsync().Reply).Action);
    }

    [Fact]
    public async Task An_event_ends_with_the_entry_that_it_stands_on_and_pays_by_the_place()
    {
        var ann = await EnterAsync();
        // Neither request takes hold: High is refused to this new guild, and 1200 is not a time
        // for which it has an entry.
        await RefusalOf(Of(ann).EntryRankingEventAsync(GuildBattleEventClassType.High, NextEntry).Reply);
        await RefusalOf(Of(ann).EntryRankingEventAsync(GuildBattleEventClassType.Middle, 1200).Reply);
        await Of(ann).EntryRankingEventAsync(GuildBattleEventClassType.Middle, NextEntry).Reply;
        // Giving up 20:20 takes away the entry that the event stood on, and the guild drops out of
        // the event.
        await GuildsOf(ann).UpdateBattleEntriesAsync([1200]).Reply;
        Assert.Equal(GuildBattleEventClassType.None, (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildBattleEvent.GuildBattleRankingEvent.EntryClass);

        await Of(ann).EntryRankingEventAsync(GuildBattleEventClassType.Middle, 1200).Reply;
        // This is one in the morning on Sunday, when the event is over: it has moved from the
        // current events to the past ones and is paid.
        await PassAsync(5.Hours());

        var guild = await GuildsOf(ann).GetGuildAsync(null).Reply;
        var past = Assert.Single(guild.GuildBattleHistory.EventBattleResponses);
        Assert.Equal((null, "中級"), (guild.GuildBattleEvent, past.LeagueName));
        Assert.Contains($"公會排名賽「第{past.Rank}名」的報酬", await GiftsOf(ann));
        // The same change of entry as before, but the event has ended, so its result stays.
        await GuildsOf(ann).UpdateBattleEntriesAsync([NextEntry]).Reply;
        Assert.Equal(GuildBattleEventClassType.Middle, (await GuildsOf(ann).GetGuildAsync(null).Reply).LastGuildBattleEvent.GuildBattleRankingEvent.EntryClass);
    }

    [Fact]
    public async Task Who_gives_up_an_event_and_enters_it_again_is_paid_once_for_each_number_of_tournaments()
    {
        var ann = await EnterAsync();
        // The second round begins at 20:40 and moves the guild to 21:00. That ends its part in the
        // event, so it has to enter again, as a new entry does.
        foreach (var entry in new[] { NextEntry, 2100 })
        {
            await GuildsOf(ann).UpdateBattleEntriesAsync([entry]).Reply;
            await Of(ann).EntryRankingEventAsync(GuildBattleEventClassType.Middle, entry).Reply;
            // Eight steps of five minutes are 40 minutes, long enough for the 20:20 tournament in
            // the first round and the 21:00 one in the second.
            foreach (var _ in Enumerable.Range(0, 8))
            {
                await PassAsync(5.Minutes());
            }
        }

        // The count goes on from 1 to 2 across the new entry. Starting again at 1 could pay for
        // that number twice, so a single gift may speak of it.
        Assert.Equal(2, (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildBattleEvent.GuildBattleRankingEvent.EntryCount);
        Assert.Single(await GiftsOf(ann), static gift => gift.Contains("參加次數", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Of_a_long_ranking_a_guild_sees_the_places_around_its_own()
    {
        var ann = await EnterAsync();
        await Of(ann).EntryRankingEventAsync(GuildBattleEventClassType.Middle, NextEntry).Reply;
        await TurnOf(ann, _ =>
        {
            for (var number = 0; number < 60; number++)
            {
                var other = Get<Guilds>().Found(Get<Players>().Register(), $"第{number}團", NextEntry, 0);
                Get<RankingEvents>().Enter(other, GuildBattleEventClassType.Middle, NextEntry);
                // Points go by turns 0 and 99, so thirty guilds stand above the player's with
                // certainty and thirty more have nothing. That leaves at least ten places over its
                // own.
                other.Section<RankingEntry>().WinPoint = number % 2 * 99;
            }
        });

        var standing = (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildBattleEvent.GuildBattleRankingEvent;

        // Shows ten places on either side: rank 31 would give the 21 rows from 21 to 41. Guilds
        // with equal points still get ranks of their own, or the row would not be unbroken.
        Assert.Equal(Enumerable.Range(standing.Rank - 10, 21), standing.AroundRanking.Select(static row => row.Rank));
        Assert.Equal("燈火旅團", standing.AroundRanking[10].Guild.Name);
    }

    [Fact]
    public async Task A_residents_guild_stands_in_the_ranking_as_its_page_says_before_and_after_somebody_joins()
    {
        const long Residents = 4;
        var newcomer = await JoinAsync();
        // Half a day short of a week is Saturday at eight in the morning. Since Monday five days
        // have passed, and three battles on each make 15 the most that can be won.
        await PassAsync(7.Days() - 12.Hours());
        var standing = await StandingAsync();
        Assert.InRange(standing.Wins, 1, 15);
        Assert.Equal(standing.Wins, await WinsAsync());

        await TurnOf(newcomer, player => Get<Guilds>().Admit(Get<Guilds>().Get(Residents), player));
        // From now on the guild keeps a ranking entry of its own. The numbers must not jump when
        // it begins, so the same standing is compared once more.
        await TurnOf(newcomer, _ => Assert.NotEqual(GuildBattleEventClassType.None, Get<Guilds>().Peek(Residents)!.Section<RankingEntry>().Class));
        Assert.Equal(standing, await StandingAsync());
        Assert.Equal(standing.Wins, await WinsAsync());

        async Task<int> WinsAsync() => (await GuildsOf(newcomer).GetGuildAsync(Residents).Reply).GuildBattleHistory.BattleResponse.WeeklyInfo.WinNum;

        Task<(int Wins, int Points, long Gp)> StandingAsync() =>
            TurnOf(newcomer, _ => Get<RankingEvents>().StandingOf(Get<Guilds>().Peek(Residents)!) is var entry ? (entry.Wins, entry.WinPoint, entry.TotalGp) : default);
    }

    [Fact]
    public async Task Residents_go_on_in_the_ranking_when_the_last_person_has_left_them()
    {
        var guest = await JoinAsync();
        await PassAsync(3.Days());
        // The player comes and goes within one turn, so no battle falls in between. What is tested
        // is the change of the guild alone.
        await TurnOf(guest, player =>
        {
            var guild = Get<Guilds>().Get(4);
            Get<Guilds>().Admit(guild, player);
            Get<Guilds>().Release(guild, player.Uid);
            Assert.Equal(Tournament.BattleCount, BattlesOf(guild));
        });

        await PassAsync(3.Days());

        // One day of battles by Tuesday and three days more make 4 * 3 = 12 by Friday. Fewer would
        // mean that the guild stood still after the player had left.
        await TurnOf(guest, _ => Assert.Equal(4 * Tournament.BattleCount, BattlesOf(Get<Guilds>().Peek(4)!)));
    }

    [Fact]
    public async Task A_new_guild_that_is_handed_to_a_resident_has_fought_no_battles()
    {
        const uint Resident = 9002;
        var founder = await JoinAsync();
        // By Wednesday the guilds of residents have battles behind them this week. A guild founded
        // now must not be given the same when a resident becomes its master.
        await PassAsync(4.Days());
        await TurnOf(founder, player =>
        {
            var guild = Get<Guilds>().Found(player, "燈火旅團", 0, 0);
            Get<Guilds>().Admit(guild, Get<Players>().Get(Resident));
            Get<Guilds>().HandOver(guild, Resident);

            Assert.Equal(0, BattlesOf(guild));
        });
    }

    /// <summary>
    /// The guild starts from C: 12 wins lift it to B, 6 keep it there and 5 drop it to D.
    /// </summary>
    [Theory]
    [InlineData(12, GuildRank.B)]
    [InlineData(6, GuildRank.C)]
    [InlineData(5, GuildRank.D)]
    public async Task A_week_of_battles_decides_over_the_rank(int wins, GuildRank rank)
    {
        var ann = await EnterAsync();
        await PassAsync(14.Minutes());
        await PassAsync(1.Hours());
        await TurnOf(ann, player =>
        {
            // Written over the real results after the tournament has ended, so that exactly these
            // wins count when the week is closed.
            var guild = Get<Guilds>().Own(player);
            (guild.Rank, guild.Section<GuildCareer>().WeekWins) = (GuildRank.C, wins);
        });
        // On Monday the week of the wins is past, and the rank has been decided.
        await PassAsync(2.Days());

        Assert.Equal(rank, (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildRank);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(10)]
    public async Task Every_guild_of_people_that_has_entered_fights_and_is_paid_once(int guilds)
    {
        var masters = new List<GameClient>();
        while (masters.Count < guilds)
        {
            masters.Add(await EnterAsync());
            // Guilds of newcomers are not drawn together with other people's. With this experience
            // they are, which the number of tournaments below depends on.
            await TurnOf(masters[^1], player => player.Exp = Get<Ranks>().ExpFor(Ranks.FirstOfKnown));
        }

        await PassAsync(20.Minutes());
        foreach (var master in masters)
        {
            Assert.NotNull(await Of(master).GetCurrentGuildBattleAsync().Reply);
        }

        await PassAsync(1.Hours());
        var results = await Task.WhenAll(masters.Select(static async master => await Of(master).GetLastMatchingInfoAsync().Reply));

        // Rounds up to full tournaments: (2 + 7) / 8 is 1 and (10 + 7) / 8 is 2 in whole numbers.
        Assert.Equal((guilds + 7) / 8, results.Select(static result => result.MatchMaster.MatchId).Distinct().Count());
        // The pair of tournament and place differs for each guild, so no two were given the same
        // place.
        Assert.Equal(guilds, results.Select(static result => (result.MatchMaster.MatchId, result.TournamentResponse.OwnRank.Value)).Distinct().Count());
        foreach (var master in masters)
        {
            var gifts = await GiftsOf(master);
            Assert.Equal(3, gifts.Count(static gift => gift == "公會戰的參加報酬"));
            // A place may bring several gifts with the same message, so different messages are
            // counted: a second one would mean a second place.
            Assert.Single(gifts.Where(static gift => gift.StartsWith("公會戰錦標賽第", StringComparison.Ordinal)).Distinct());
        }
    }

    [Fact]
    public async Task Who_stays_away_gets_no_share_and_a_guild_to_which_nobody_comes_fights_no_more()
    {
        var ben = await JoinAsync();
        var ann = await EnterAsync(ben.Uid);
        for (var day = 0; day < 10; day++)
        {
            // The first member is here on days 0 to 4, then the login stays as it is. The second
            // has not been back since the start.
            await TurnOf(ann, player => player.LastLogin = day < 5 ? Time.Now : player.LastLogin);
            // Stops shortly after the draw and then passes the rest of the day, so that the draw
            // is not leapt over.
            await PassAsync(15.Minutes());
            await PassAsync(1.Days() - 15.Minutes());
        }

        // Pay goes on for the day of the last login and two more: days 0 to 6 are 7, and days 0 to
        // 2 are 3. From day 7 on nobody of the guild has been here lately, and nothing comes.
        Assert.Equal((7, 3), (await DaysOf(ann), await DaysOf(ben)));

        // Counts days and not gifts, since one tournament brings several.
        Task<int> DaysOf(GameClient client) => TurnOf(client, static player => player.GiftBox.Gifts
            .Where(static gift => gift.Message.StartsWith("公會戰", StringComparison.Ordinal)).Select(static gift => gift.Received.Date).Distinct().Count());
    }

    [Fact]
    public async Task Whoever_comes_back_finds_their_last_battles_though_others_have_fought_since()
    {
        var (ann, bob) = (await EnterAsync(), await EnterAsync());
        for (var day = 0; day < 5; day++)
        {
            // One founder is here each day, the other stays away from the first evening on.
            await TurnOf(bob, player => player.LastLogin = Time.Now);
            await PassAsync(15.Minutes());
            await PassAsync(1.Days() - 15.Minutes());
        }

        var week = (await GuildsOf(bob).GetGuildAsync(await TurnOf(ann, player => Get<Guilds>().Own(player).Id)).Reply).GuildBattleHistory.BattleResponse.WeeklyInfo;
        // The guild whose founder stayed away fought on Saturday, Sunday and Monday, which makes 9
        // battles. It is Thursday now, so of these the 3 of Monday belong to the week.
        Assert.Equal((9, 3), ((await Of(ann).GetLast10Async().Reply).Length, week.WinNum + week.LoseNum));
    }

    /// <summary>Whoever only comes for the battles was last here at their time.</summary>
    [Fact]
    public async Task A_guild_keeps_its_rooms_and_times_though_its_people_have_stayed_away_too_long_in_the_middle_of_a_tournament()
    {
        var ann = await EnterAsync();
        var id = await TurnOf(ann, player =>
        {
            var own = Get<Guilds>().Own(player);
            Get<Guilds>().SetEntries(own, NextEntry, 1200);
            // The login becomes three days old at 20:21, when the first battle is open. The draw
            // still takes the guild, and the limit passes while it fights.
            player.LastLogin = Time.Now + 21.Minutes() - 3.Days();
            return own.Id;
        });

        await PassAsync(15.Minutes());
        await PassAsync(10.Minutes());
        await TurnOf(ann, _ =>
        {
            var tournament = Get<Tournaments>().Of(id)!;
            // At 20:25, past that limit, the room for the second battle still has to be there.
            Assert.NotNull(Get<TalkRooms>().Peek(ChatRoomId.GuildBattle(id, (int)tournament.Id, 2, ChatRoomIdType.GuildBattleFieldAll)));
        });
        await PassAsync(15.Minutes());

        // By 20:40 the tournament is over, and neither of the two entries may have been dropped.
        Assert.Equal((NextEntry, 1200), await TurnOf(ann, _ => Get<Guilds>().Peek(id) is { } own ? (own.Entry1, own.Entry2) : default));
    }

    [Fact]
    public async Task Nobody_founds_guilds_to_win_against_them()
    {
        var known = await EnterAsync();
        // Sets one founder apart from the two newcomers by experience, while all three guilds
        // enter for the same time.
        await TurnOf(known, player => player.Exp = Get<Ranks>().ExpFor(Ranks.FirstOfKnown));
        var newcomers = new[] { await EnterAsync(), await EnterAsync() };

        await PassAsync(14.Minutes());

        foreach (var client in newcomers.Append(known))
        {
            var tournament = await TurnOf(client, player => Get<Tournaments>().Of(Get<Guilds>().Own(player).Id)!);
            // The guild itself is the one with people. The others in each tournament are
            // residents, so two new guilds cannot be used to win against one another.
            Assert.Single(tournament.Guilds, static guild => guild.HasPeople);
        }
    }

    [Fact]
    public async Task Allies_meet_others_first()
    {
        var ann = await EnterAsync();
        await TurnOf(ann, _ =>
        {
            var store = Get<Store>();
            // Copies the list first, since removing from the store while running through it would
            // change what is being read.
            Array.ForEach([.. store.All<Union>()], store.Remove);
            // Puts all guilds into unions in the order of their numbers, so everybody has allies
            // and a draw without regard to them could easily pair two.
            foreach (var allies in Get<Guilds>().All.Select(static guild => guild.Id).Order().Chunk(Union.MostGuilds))
            {
                store.Add(new Union { Id = store.NextId<Union>(), Allies = [.. allies.Select(static id => new UnionAlly(id, default))] });
            }
        });
        await PassAsync(14.Minutes());

        // The third value tells whether the guild on the right is in the union of the one on the
        // left.
        var duels = await TurnOf(ann, _ => Get<Store>().All<Tournament>()[0].Duels.Select(duel => (duel.Left, duel.Right, Get<Unions>().Of(duel.Left)!.GuildIds.Contains(duel.Right))).ToArray());
        // Just the first round is known at the draw: four duels with eight different guilds.
        Assert.Equal(8, duels.SelectMany(static duel => new[] { duel.Left, duel.Right }).Distinct().Count());
        Assert.All(duels, static duel => Assert.False(duel.Item3));
    }

    [Fact]
    public async Task Guilds_that_enter_late_find_opponents_too()
    {
        var masters = new[] { await JoinAsync(), await JoinAsync(), await JoinAsync() };
        // The draw of 20:14 is past, so none of the three can be part of it.
        await PassAsync(16.Minutes());
        foreach (var master in masters)
        {
            await GuildsOf(master).CreateNewAsync("夜歸人", 0, 0).Reply;
            await GuildsOf(master).UpdateBattleEntriesAsync([NextEntry]).Reply;
        }

        foreach (var master in masters)
        {
            // The status is there without any time passing: each late entry is drawn when it is
            // made.
            Assert.Equal(GuildBattleMatchingStatus.Matching, (await Of(master).GetTopStatusAsync(true).Reply).Matching.MatchingStatus);
        }
    }

    [Theory]
    [InlineData(false, GuildBattleFieldType.Ace, PlayerPosition.Three)]
    [InlineData(true, GuildBattleFieldType.Normal1, PlayerPosition.Two)]
    public async Task The_second_battle_of_a_day_has_places_of_its_own_for_those_who_want_them(bool hasSecondWish, GuildBattleFieldType field, PlayerPosition position)
    {
        var ann = await EnterAsync(9002, 9003, 9038, 9060);
        // The time of this evening is the second entry now, so the battle below is the guild's
        // second of the day.
        await GuildsOf(ann).UpdateBattleEntriesAsync([1200, NextEntry]).Reply;
        await Of(ann).ReserveGuildBattleFieldAsync(false, GuildBattleFieldType.Ace, PlayerPosition.Three).Reply;
        if (hasSecondWish)
        {
            // True makes the wish for the second battle. Without it the wish for the first one
            // holds for both, which is why the first row expects Ace and Three.
            await Of(ann).ReserveGuildBattleFieldAsync(true, field, position).Reply;
        }

        await PassAsync(15.Minutes());

        Assert.Equal((field, position), PlaceOf((await Of(ann).GetTopStatusAsync(true).Reply).Matching, ann.Uid));
        var wish = (await Of(ann).GetUserReservedFieldsAsync().Reply).Single(wish => wish.Uid == ann.Uid);
        // The missing second wish stays None in the list, even though the draw has used the first
        // in its stead.
        Assert.Equal((GuildBattleFieldType.Ace, hasSecondWish ? field : GuildBattleFieldType.None), (wish.ReservedFieldType, wish.ReservedFieldType2));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public async Task The_draw_changes_a_role_only_for_those_who_allow_it(bool isAllowed, bool isFighter)
    {
        var (ann, bob) = (await EnterAsync(), await JoinAsync());
        await TurnOf(bob, bobby => Get<Guilds>().Admit(Get<Guilds>().Own(Get<Players>().Get(ann.Uid)), bobby));
        // Two fighters in one guild give the draw a reason to change a role. The first member may
        // be changed if the row allows it, the second stays a fighter.
        await Of(ann).UpdateGuildBattleRoleAsync(RoleType.Fighter).Reply;
        await Of(bob).UpdateGuildBattleRoleAsync(RoleType.Fighter).Reply;
        await Of(ann).UpdateAutoChangeRoleAsync(isAllowed).Reply;
        await PassAsync(15.Minutes());

        var match = (await Of(bob).GetTopStatusAsync(true).Reply).Matching;
        Assert.Equal(isFighter, RoleOf(ann) == RoleType.Fighter);
        Assert.Equal(RoleType.Fighter, RoleOf(bob));
        // What the player chooses after the draw stands, whether or not the draw had changed it.
        await Of(ann).UpdateGuildBattleRoleAsync(RoleType.Fighter).Reply;
        Assert.Equal(RoleType.Fighter, (await Of(ann).UpdateAutoChangeRoleAsync(false).Reply).GuilBattleDeckIndex.CurrentRoleType);

        RoleType RoleOf(GameClient client) => match.OwnUsers.Single(user => user.BattleUser.Uid == client.Uid).CurrentRole;
    }

    [Fact]
    public async Task Who_leaves_the_guild_in_a_tournament_is_paid_for_what_they_have_finished()
    {
        var (ann, bob) = (await EnterAsync(), await JoinAsync());
        await TurnOf(bob, bobby => Get<Guilds>().Admit(Get<Guilds>().Own(Get<Players>().Get(ann.Uid)), bobby));
        await PassAsync(20.Minutes());
        await Of(ann).GetCurrentGuildBattleAsync().Reply;
        await Of(bob).GetCurrentGuildBattleAsync().Reply;
        // At 20:24 the first battle is finished and the second has not begun, so one battle is
        // behind the member who leaves.
        await PassAsync(4.Minutes());
        await GuildsOf(bob).LeaveAsync().Reply;

        await RefusalOf(Of(bob).GetCurrentGuildBattleAsync().Reply);
        // A guild founded at this time is too late for 20:20 and waits for its next draw.
        await GuildsOf(bob).CreateNewAsync("夜歸人", NextEntry, 0).Reply;
        Assert.Equal(GuildBattleMatchingStatus.WaitingMatching, (await Of(bob).GetTopStatusAsync(true).Reply).Matching.MatchingStatus);
        await PassAsync(1.Hours());

        // Whoever stays is paid for three battles, whoever has left for the one that was finished.
        Assert.Equal((3, 1), (Paid(await GiftsOf(ann)), Paid(await GiftsOf(bob))));
        Assert.Equal(3, (await Of(ann).GetLast10Async().Reply).Length);
        // The list of battles belongs to the guild and not to the person, so the new guild starts
        // with none.
        Assert.Empty(await Of(bob).GetLast10Async().Reply);

        static int Paid(string[] gifts) => gifts.Count(static gift => gift == "公會戰的參加報酬");
    }

    [Fact]
    public async Task Who_changes_to_a_rival_in_a_tournament_no_longer_fights_in_it()
    {
        var (ann, bob) = (await EnterAsync(), await JoinAsync());
        await TurnOf(bob, bobby => Get<Guilds>().Admit(Get<Guilds>().Own(Get<Players>().Get(ann.Uid)), bobby));
        await PassAsync(20.Minutes());
        await Of(bob).GetCurrentGuildBattleAsync().Reply;
        await GuildsOf(bob).LeaveAsync().Reply;
        var isFighting = await TurnOf(bob, bobby =>
        {
            var (guilds, tournaments) = (Get<Guilds>(), Get<Tournaments>());
            // Chooses an opponent from the same tournament. Having had a place for one side and
            // now belonging to another must not count as taking part.
            guilds.Admit(guilds.Get(Get<Store>().All<Tournament>().Single().Guilds.First(guild => !guild.HasPeople).GuildId), bobby);
            return tournaments.IsInTournament(bobby.Uid);
        });

        Assert.False(isFighting);
    }

    [Fact]
    public async Task Every_battle_on_the_guild_s_list_counts_for_its_record()
    {
        var ann = await JoinAsync();
        await GuildsOf(ann).JoinRequestAsync(1, "").Reply;
        Assert.Equal(NextEntry, (await GuildsOf(ann).GetGuildAsync(null).Reply).BattleEntry1);
        var before = await FoughtAsync();
        // The player leaves during the first battle and returns after the last, so the guild
        // changes hands twice while its tournament is under way or just over.
        await PassAsync(21.Minutes());
        await GuildsOf(ann).LeaveAsync().Reply;
        await PassAsync(1.Hours());
        await GuildsOf(ann).JoinRequestAsync(1, "").Reply;

        Assert.Equal(3, (await Of(ann).GetLast10Async().Reply).Length);
        // The three battles on the list have to be the same number that the record has grown by.
        Assert.Equal(before + 3, await FoughtAsync());

        Task<int> FoughtAsync() => TurnOf(ann, _ => Get<Guilds>().Get(1) is var guild ? guild.Wins + guild.Losses : 0);
    }

    [Fact]
    public async Task The_rooms_of_a_battle_go_with_the_guild_that_has_fought_it()
    {
        var ann = await EnterAsync();
        await PassAsync(14.Minutes());
        await PassAsync(1.Hours());
        await GuildsOf(ann).BreakUpAsync().Reply;
        // Breaking up the guild leaves the rooms in place for now.
        Assert.NotEqual(0, await CountAsync());

        await GuildsOf(ann).CreateNewAsync("夜歸人", 0, 0).Reply;
        // It is 21:14, six minutes before this entry, just as 20:14 is before 20:20. Rooms left
        // over from the old guild would raise the count above two.
        await GuildsOf(ann).UpdateBattleEntriesAsync([2120]).Reply;

        Assert.Equal(2, await CountAsync());

        Task<int> CountAsync() => TurnOf(ann, player => Get<Store>().With<TalkRoom>(player.Uid).Count(static room => room.Type == ChatRoomType.GuildBattle));
    }

    [Fact]
    public async Task The_decks_of_a_past_battle_stay_as_they_were()
    {
        var ann = await EnterAsync();
        await PassAsync(20.Minutes());
        await Of(ann).GetCurrentGuildBattleAsync().Reply;
        var guild = (await GuildsOf(ann).GetGuildAsync(null).Reply).GuildId;
        var fought = (await Of(ann).GetLastDeckAsync(guild).Reply)[0].CurrentDeck.Deck;
        await PassAsync(1.Hours());
        // Takes whichever role the player did not fight in, so that the present deck surely
        // differs from the one that was kept.
        await Of(ann).UpdateGuildBattleRoleAsync(fought.RoleType == RoleType.Healer ? RoleType.Fighter : RoleType.Healer).Reply;
        // After the restart the old deck can come only from what was saved.
        await RestartAsync();

        var last = (await Of(ann).GetLastDeckAsync(guild).Reply)[0].CurrentDeck;
        Assert.Equal((fought.RoleType, fought.JobId), (last.Deck.RoleType, last.Deck.JobId));
        Assert.NotEmpty(last.DeckCharacterEntities);
        Assert.Equal(fought.RoleType, (await Of(ann).GetLastMatchingInfoAsync().Reply).OwnUsers[0].CurrentDeck.RoleType);
    }

    [Fact]
    public async Task A_guild_that_has_fought_twice_today_still_has_its_next_time_announced()
    {
        var ann = await EnterAsync();
        foreach (var entry in new[] { 2040, 2100, 2120 })
        {
            await PassAsync(15.Minutes());
            await PassAsync(20.Minutes());
            // The next time is reckoned in hours and minutes: 2040 + 60 is 2100, while 2100 and
            // 2120 go on by 20. Adding 20 to 2040 would give 2060, which is no time.
            await GuildsOf(ann).UpdateBattleEntriesAsync([entry + (entry % 100 == 40 ? 60 : 20)]).Reply;
            Assert.Empty((await GuildsOf(ann).GetGuildAsync(null).Reply).GuildBattleHistory.BattleResponse.TodaysPastMatch);
        }
    }

    /// <summary>
    /// Gives the server the very object that the test holds, so a score set in the middle of a test
    /// takes effect and Closed can be read from outside.
    /// </summary>
    protected override void AddServices(IServiceCollection services) => services.AddSingleton<IGuildFields>(fields);

    private static IGuildBattle Of(GameClient client) => client.Service<IGuildBattle>();

    private static IGuild GuildsOf(GameClient client) => client.Service<IGuild>();

    private static (GuildBattleFieldType Field, PlayerPosition Position) PlaceOf(GuildBattleMatchingResponse match, uint uid)
    {
        // Single throws if the player is missing or stands there twice, so a place that is
        // returned is the only one.
        var user = match.OwnUsers.Single(user => user.BattleUser.Uid == uid).BattleUser;
        return (user.CurrentFieldType, user.CurrentFieldPosition);
    }

    /// <summary>How many count for the week's ranking.</summary>
    private int BattlesOf(Guild guild) => Get<RankingEvents>().StandingOf(guild) is var standing ? standing.Wins + standing.Losses : 0;

    /// <summary>
    /// Keeps equal messages apart and in their order, since the tests count them and compare whole
    /// lists.
    /// </summary>
    private Task<string[]> GiftsOf(GameClient client) => TurnOf(client, static player => player.GiftBox.Gifts.Select(static gift => gift.Message).ToArray());

    /// <summary>Somebody founds a guild that fights at the next time.</summary>
    private async Task<GameClient> EnterAsync(params uint[] members)
    {
        var ann = await JoinAsync();
        // Founded at 20:00 the guild is in time for the draw of 20:14. The 0 leaves its second
        // entry free.
        var id = (await GuildsOf(ann).CreateNewAsync("燈火旅團", NextEntry, 0).Reply).GuildId;
        // Admits the members directly within a turn, without a request or an answer. With no
        // members given nothing happens.
        await TurnOf(ann, _ => Array.ForEach(members, uid => Get<Guilds>().Admit(Get<Guilds>().Get(id), Get<Players>().Get(uid))));
        return ann;
    }

    /// <summary>Fields on which nothing happens but what a test says.</summary>
    private sealed class StillFields : IGuildFields
    {
        /// <summary>
        /// Asked anew at each call, so a test may change it while a battle runs. With null the
        /// server finds a result by itself.
        /// </summary>
        public Func<GuildFixture, GuildScore?> Score { get; set; } = static _ => null;

        /// <summary>
        /// Grows by one with each call of Close, so a battle that is closed twice stands here
        /// twice.
        /// </summary>
        public List<GuildFixture> Closed { get; } = [];

        /// <summary>Stands in for the real ones.</summary>
        public int Order => int.MinValue;

        public string Enter(GuildFixture battle, uint uid) => "field";

        public GuildScore? ScoreOf(GuildFixture battle) => Score(battle);

        public GuildStand? StandOf(GuildFixture battle) => null;

        public GuildScore? Close(GuildFixture battle)
        {
            // Noted before the score is asked for, so the battle is on the list even if Score
            // throws. The final score comes from the same function as the running one.
            Closed.Add(battle);
            return Score(battle);
        }
    }
}
