/*
 * Checks the colosseum from the preliminary battles to the league's seasons, its search for
 * opponents, the duels themselves and the rooms that friends open by code. Most tests start with
 * EnterLeagueAsync, which records two preliminary wins and leaves a player at 100 points; a league
 * win then adds 30 and a loss takes 10. SettleAsync books results without any fighting, while
 * OpenDuelAsync creates a real duel that StepAsync or Finish drives by hand. Searches run through
 * the lobby and are decided once PassAsync has moved the clock three seconds. Progress, pairing
 * and running duel belong to the player and are read inside TurnOf.
 */
using System.Globalization;
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;
using static Solvane.Shared.Enums.ColosseumPlayerBattleFieldType;

namespace Server.Tests;

public sealed class ColosseumTests : ServerTest
{
    [Fact]
    public async Task The_league_is_closed_until_the_preliminary_battles_are_won()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        Assert.Equal(MatchingState.ConditionFailed, (await ann.Service<IColosseumRankingBattleLobby>().CreateBattleAsync(RankingBattle).Reply).MatchingState);

        // The loss in the middle shows that the two wins needn't follow each other.
        await SettleAsync(ann, TutorialBattle, true, false, true);

        Assert.Equal(100, (await ann.Service<IColosseum>().GetColosseumDataAsync().Reply).User.Point);
        Assert.Equal(MatchingState.Entered, (await ann.Service<IColosseumRankingBattleLobby>().CreateBattleAsync(RankingBattle).Reply).MatchingState);
    }

    [Fact]
    public async Task A_rank_that_is_lost_and_won_again_pays_once()
    {
        var ann = await EnterLeagueAsync();
        // The points go 100, 130, 120, 110, 140. The last win lifts her from rank 1 to rank 2 for
        // the second time.
        await SettleAsync(ann, RankingBattle, true, false, false, true);

        var result = await ann.Service<IColosseum>().GetColosseumRankingBattleResultAsync().Reply;
        Assert.Equal((1, 2), (result.BeforeRank, result.AfterRank));
        // The last battle raised her rank but names no rank to reward, and the count of gifts
        // below covers the whole run.
        Assert.Empty(result.RankUpRewardTargetRanks);
        Assert.Equal(2, await TurnOf(ann, static player => player.GiftBox.Gifts.Count(static gift => gift.Message == "競技場的升等報酬")));
    }

    [Theory]
    [InlineData(2, false, 80)]
    [InlineData(3, true, 95)]
    public async Task A_season_closes_once_and_halves_the_points(int wins, bool isRewarded, int pointsLeft)
    {
        var ann = await EnterLeagueAsync();
        await SettleAsync(ann, RankingBattle, [.. Enumerable.Repeat(true, wins)]);
        // A week takes the clock past the end of the season.
        await PassAsync(TimeSpan.FromDays(7));

        var closing = await ann.Service<IColosseum>().GetRewardAndResetPointAsync().Reply;
        Assert.Equal((isRewarded, isRewarded, pointsLeft), (closing.IsRewardGet, closing.RankRewards.Length > 0, closing.FixPoint));
        // The second call finds nothing left to close, so the points aren't halved again.
        Assert.Null(await ann.Service<IColosseum>().GetRewardAndResetPointAsync().Reply);
    }

    [Fact]
    public async Task An_extra_battle_is_paid_when_an_opponent_is_found()
    {
        var ann = await EnterLeagueAsync();
        // Ten battles use up the day, which is why the first search fails.
        await TurnOf(ann, static player => { (player.Colosseum.LeagueWins, player.Colosseum.Day.Battles) = (3, 10); });
        var (lobby, gil) = (ann.Service<IColosseumRankingBattleLobby>(), await CountAsync(ann, ObjectCategory.Gil));
        // Notices are pushed once, so the stream has to be open before the search begins.
        using var notices = await Pushes.OpenAsync(lobby.MatchingNotificationAsObservable());
        Assert.Equal(MatchingState.ConditionFailed, (await lobby.CreateBattleAsync(RankingBattle).Reply).MatchingState);

        // This only reserves the purchase. The search is let in, but the money stays until an
        // opponent is found.
        await ann.Service<IColosseum>().SetBattleRemainNumShopBuyReservedDateAsync().Reply;
        await lobby.CreateBattleAsync(RankingBattle).Reply;
        Assert.Equal(gil, await CountAsync(ann, ObjectCategory.Gil));
        // The search ends within these three seconds. With no one else looking, it yields a shadow
        // player.
        await PassAsync(3.Seconds());

        Assert.True((await notices.NextAsync()).IsShadowPlayer);
        Assert.Equal(gil - 1000, await CountAsync(ann, ObjectCategory.Gil));
        // Once matched, the search can't be cancelled any more, and the reply says so.
        Assert.Equal(MatchingState.Matched, (await lobby.CancelAsync().Reply).MatchingState);
    }

    [Fact]
    public async Task A_match_whose_duel_never_began_waits_for_the_next_search()
    {
        var (ann, bob) = (await EnterLeagueAsync(), await EnterLeagueAsync());
        // With nine battles fought, the match below is the tenth and last of the day.
        await TurnOf(ann, static player => { (player.Colosseum.LeagueWins, player.Colosseum.Day.Battles) = (3, 9); });
        var shadow = await SeekAsync(ann);
        // The second search returns the same opponent and isn't counted again: the day stays at
        // 10, not 11.
        var again = await SeekAsync(ann);
        Assert.Equal((shadow.Uid[1], true, 10), (again.Uid[1], again.IsShadowPlayer, await TurnOf(ann, static player => player.Colosseum.Day.Battles)));

        // Without clearing the pairing, the search would hand back the shadow once more instead of
        // the duel with Bob.
        await TurnOf(ann, static player => { player.Colosseum.Pairing = null; });
        await OpenDuelAsync(ann, bob);
        again = await SeekAsync(ann);
        Assert.Equal((bob.Uid, false), (again.Uid[1], again.IsShadowPlayer));
    }

    [Fact]
    public async Task The_places_of_a_season_do_not_depend_on_who_looks_first()
    {
        GameClient[] all = [await EnterLeagueAsync(), await EnterLeagueAsync(), await EnterLeagueAsync()];
        foreach (var (index, client) in all.Index())
        {
            await SettleAsync(client, RankingBattle, true, true, true);
            // Points are set after the wins, which would otherwise shift them. The three end up at
            // 5000, 4900 and 4800.
            await TurnOf(client, player => player.Colosseum.Point = 5000 - (100 * index));
        }

        await PassAsync(TimeSpan.FromDays(7));
        List<int> places = [];
        // Each closing halves the points of the one who asks. Ranked by current points, Ann's 5000
        // would already be 2500 when the second player looks, and everyone would come first. The
        // places must therefore rest on the season's final standing.
        foreach (var client in all)
        {
            places.Add((await client.Service<IColosseum>().GetRewardAndResetPointAsync().Reply).FixRanking);
        }

        Assert.Equal([1, 2, 3], places);
    }

    [Fact]
    public async Task Two_people_meet_once_a_day_and_newcomers_meet_nobody()
    {
        // The third player is only just past the tutorial, where the other two are veterans.
        var (ann, bob, newcomer) = (await EnterLeagueAsync(), await EnterLeagueAsync(), await EnterLeagueAsync(PreparedPlayer.PastTutorial));
        // Both search at the same time, yet each gets a shadow. This leaves Bob's meeting with Ann
        // for the next line.
        Assert.Equal((true, true), await MatchAsync(bob, newcomer));
        Assert.Equal((false, false), await MatchAsync(ann, bob));
        // They have met today, so they get shadows until a day has passed.
        Assert.Equal((true, true), await MatchAsync(ann, bob));
        await PassAsync(1.Days());
        Assert.Equal((false, false), await MatchAsync(ann, bob));

        // Lets both search at once and tells for each whether the opponent was a shadow.
        async Task<(bool, bool)> MatchAsync(params GameClient[] pair)
        {
            var lobbies = Array.ConvertAll(pair, static client => client.Service<IColosseumRankingBattleLobby>());
            using var first = await Pushes.OpenAsync(lobbies[0].MatchingNotificationAsObservable());
            using var second = await Pushes.OpenAsync(lobbies[1].MatchingNotificationAsObservable());
            foreach (var lobby in lobbies)
            {
                Assert.Equal(MatchingState.Entered, (await lobby.CreateBattleAsync(RankingBattle).Reply).MatchingState);
            }

            await PassAsync(3.Seconds());
            var result = ((await first.NextAsync()).IsShadowPlayer, (await second.NextAsync()).IsShadowPlayer);
            foreach (var client in pair)
            {
                // A pairing or duel left behind would be handed out again by the next search,
                // which would hide what the rule decides.
                await TurnOf(client, static player => (player.Colosseum.Pairing, player.Colosseum.Duel) = (null, null));
            }

            return result;
        }
    }

    [Fact]
    public async Task No_resident_is_stronger_than_the_player_whom_they_meet()
    {
        var ann = await EnterLeagueAsync(PreparedPlayer.PastTutorial);
        var records = Get<ColosseumRecords>();
        // Everything is taken in one turn, so the measured power is the one that the duel was
        // built for.
        var (power, strongest, duel) = await TurnOf(ann, player =>
        {
            var strongest = Get<Residents>().All.MaxBy(records.PowerOf)!.Uid;
            // The pairing is set by hand because a league duel against the computer needs one that
            // names this resident.
            player.Colosseum.Pairing = new(strongest, RankingBattle);
            return (records.PowerOf(player), strongest, Get<Duels>().OpenAgainstComputer(player, RankingBattle, strongest)!);
        });

        // Even the strongest resident is scaled to the player. With a power of 10000, each rival
        // must have between 9800 and 10000.
        Assert.All(duel.Teams[1].Players, rival => Assert.InRange(rival.Status.TotalPower(), 0.98 * power, power));
        // The preview shows the player's own power too, so it agrees with the opponent she will
        // meet.
        Assert.Equal(power, (await ann.Service<IColosseum>().GetShadowPlayerResponseAsync(strongest).Reply).AverageParameter);
    }

    [Fact]
    public async Task Nobody_picks_their_own_league_opponent()
    {
        var ann = await EnterLeagueAsync();
        await ann.ConnectAsync();

        // Ann has no pairing, so the resident she names herself is turned down. The reply carries
        // the failure; no error is raised.
        var reply = await ann.Hub<IColosseumPlayerBattleFieldHub>()
            .CreateVsCpuBattleFieldAsync(new() { ColosseumPlayerBattleFieldType = RankingBattle, CpuPlayerJoinRequest = new() { Uid = 9060 } }).Reply;

        Assert.False(reply.IsSuccess);
    }

    [Fact]
    public async Task Two_people_who_wait_fight_each_other_and_a_third_stays_out()
    {
        var (ann, bob, eve) = (await EnterLeagueAsync(), await EnterLeagueAsync(), await EnterLeagueAsync());
        using var annHears = await Pushes.OpenAsync(ann.Service<IColosseumRankingBattleLobby>().MatchingNotificationAsObservable());
        using var bobHears = await Pushes.OpenAsync(bob.Service<IColosseumRankingBattleLobby>().MatchingNotificationAsObservable());
        await ann.Service<IColosseumRankingBattleLobby>().CreateBattleAsync(RankingBattle).Reply;
        await bob.Service<IColosseumRankingBattleLobby>().CreateBattleAsync(RankingBattle).Reply;
        await PassAsync(3.Seconds());
        // The reply may list the two in either order, so they are sorted. Ann joined first and is
        // expected to have the lower id.
        Assert.Equal([ann.Uid, bob.Uid], (await annHears.NextAsync()).Uid.Order());
        Assert.False((await bobHears.NextAsync()).IsShadowPlayer);

        // The id is fetched as Bob but used by all three, so it is membership in the duel that
        // keeps Eve out, not a wrong id.
        var id = (await bob.Service<IColosseum>().GetExecutingColosseumPlayerBattleAsync(RankingBattle).Reply).BattleFieldId;
        foreach (var client in new[] { ann, bob, eve })
        {
            // A client has to be connected before it can use its hub.
            await client.ConnectAsync();
            Assert.Equal(client != eve, (await client.Hub<IColosseumPlayerBattleFieldHub>().JoinAsync(id, new()).Reply).IsJoinSuccess);
        }

        // Bob gives up, and neither answers anything more.
        await bob.Hub<IColosseumPlayerBattleFieldHub>().RetireAsync(BattleLeaveReason.Retire).Reply;
        Finish(id);
        // Both started at 100: the winner gains 30 and the one who gave up loses 10.
        Assert.Equal((130, 90), (await TurnOf(ann, static player => player.Colosseum.Point), await TurnOf(bob, static player => player.Colosseum.Point)));
    }

    [Fact]
    public async Task A_duel_goes_on_from_where_the_server_has_stopped()
    {
        var (ann, bob) = (await EnterLeagueAsync(), await EnterLeagueAsync());
        var id = await OpenDuelAsync(ann, bob);
        var field = Get<BattleFields>().Find<DuelField>(id)!;
        // Do changes the fight directly. With damage switched off, nobody else loses health while
        // the field is stepped, and without raises a fallen fighter stays down.
        field.Do(() =>
        {
            (field.Simulation.DamageRate, field.Simulation.TimeLeft, field.Teams[0].RaisesLeft) = (0, 90_000, 0);
            Array.ForEach(field.Teams[0].Players, static player => player.Hp = 1);
            // One point of damage takes this fighter's last health, which counts as a kill for the
            // other side.
            field.Teams[0].Players[1].Hurt(1, null, HpParameterChangeReason.Attack);
        });
        // Progress is written to the player while the field runs. The restart must wait until the
        // kill is in it, or there would be nothing to go on from.
        await StepAsync(field, async () => (await TurnOf(ann, static player => player.Colosseum.Duel))?.Progress is { Sides: [{ Kills: 0 }, { Kills: 1 }] });
        await RestartAsync();

        // Health is read from the stored progress before anyone joins, to compare it with what the
        // reopened duel reports.
        var left = await TurnOf(ann, static player => Array.ConvertAll(player.Colosseum.Duel!.Progress!.Sides[0].Fighters, static fighter => fighter.Hp));
        await ann.ConnectAsync();
        var joined = await ann.Hub<IColosseumPlayerBattleFieldHub>().JoinAsync(id, new()).Reply;
        // The clock stood at 90 seconds and may have run a little, but it must not start afresh.
        Assert.InRange(joined.JoinResponse.RemainTimeLimitSeconds, 60, 90);
        Assert.Equal((0, 1), (joined.JoinResponse.MySideParameter.RemainResurrectionCount, joined.JoinResponse.EnemySideParameter.TotalKillCount));
        // Makes sure that the comparison below includes the fallen fighter.
        Assert.Contains(0, left);
        Assert.Equal(left, joined.JoinResponse.MyPartyMembers.Select(static member => member.Parameter.BattleMemberParameterResponse.Hp));
    }

    [Fact]
    public async Task Who_leaves_a_stopped_duel_for_another_has_lost_it()
    {
        var (ann, bob) = (await EnterLeagueAsync(), await EnterLeagueAsync());
        await OpenDuelAsync(ann, bob);
        await RestartAsync();

        // Opening a second duel settles the first, which the restart had stopped. Ann takes the
        // loss, and Bob gets the win without doing anything.
        await OpenDuelAsync(ann, await EnterLeagueAsync());

        Assert.Equal((90, 130), (await TurnOf(ann, static player => player.Colosseum.Point), await TurnOf(bob, static player => player.Colosseum.Point)));
        Assert.Null((await bob.Service<IBattle>().GetExecutingBattleAsync().Reply).ExecutingColosseumBattle);
    }

    [Fact]
    public async Task Nobody_has_to_wait_for_an_opponent_who_never_comes()
    {
        var (ann, bob) = (await EnterLeagueAsync(), await EnterLeagueAsync());
        var field = Get<BattleFields>().Find<DuelField>(await OpenDuelAsync(ann, bob))!;
        await ann.ConnectAsync();
        await ann.Hub<IColosseumPlayerBattleFieldHub>().JoinAsync(field.Id, new()).Reply;
        await ann.Hub<IColosseumPlayerBattleFieldHub>().PreparedForGameStartAsync().Reply;
        // Bob never joins. A single step with only Ann present must not end the duel.
        field.Step();
        Assert.True(field.IsOpen);

        // Ann gives up while Bob is still missing, so the loss is hers and his absence isn't held
        // against him.
        await ann.Hub<IColosseumPlayerBattleFieldHub>().RetireAsync(BattleLeaveReason.Retire).Reply;
        await StepAsync(field, async () => await TurnOf(ann, static player => player.Colosseum.Duel) is null);

        // The duel ends early on the field's own clock, without waiting any longer for Bob.
        Assert.InRange(field.Now, 0, 5000);
        Assert.Equal((90, 130), (await TurnOf(ann, static player => player.Colosseum.Point), await TurnOf(bob, static player => player.Colosseum.Point)));
    }

    [Fact]
    public async Task Duels_that_are_given_up_on_purpose_pay_no_more_than_a_day_s_fighting()
    {
        var (ann, bob) = (await EnterLeagueAsync(), await EnterLeagueAsync());
        // Twelve wins bring ten rewards, so the last two pay nothing.
        await SettleAsync(ann, RankingDailyRewardBattle, [.. Enumerable.Repeat(true, 12)]);
        Assert.Equal(10, await GiftsAsync("競技場的每日報酬"));

        var id = await OpenDuelAsync(ann, bob);
        await bob.ConnectAsync();
        await bob.Hub<IColosseumPlayerBattleFieldHub>().JoinAsync(id, new()).Reply;
        // Bob gives up as soon as he has joined. Ann still gets her 30 points, but no victory
        // chest.
        await bob.Hub<IColosseumPlayerBattleFieldHub>().RetireAsync(BattleLeaveReason.Retire).Reply;
        Finish(id);

        Assert.Equal((130, 0), (await TurnOf(ann, static player => player.Colosseum.Point), await GiftsAsync("競技場的勝利寶箱")));

        Task<int> GiftsAsync(string message) => TurnOf(ann, player => player.GiftBox.Gifts.Count(gift => gift.Message == message));
    }

    [Fact]
    public async Task A_duel_outlasts_its_server_and_counts_once()
    {
        var (ann, bob) = (await EnterLeagueAsync(), await EnterLeagueAsync());
        var id = await OpenDuelAsync(ann, bob);
        await RestartAsync();

        foreach (var client in new[] { ann, bob })
        {
            // Both find the same duel again after the restart, and joining by its id opens it once
            // more.
            Assert.Equal(id, (await client.Service<IBattle>().GetExecutingBattleAsync().Reply).ExecutingColosseumBattle.BattleFieldId);
            await client.ConnectAsync();
            Assert.True((await client.Hub<IColosseumPlayerBattleFieldHub>().JoinAsync(id, new()).Reply).IsJoinSuccess);
        }

        await bob.Hub<IColosseumPlayerBattleFieldHub>().RetireAsync(BattleLeaveReason.Retire).Reply;
        Finish(id);
        // The second restart shows that the result was stored. Settling the duel twice would have
        // made it 160 and 80.
        await RestartAsync();

        Assert.Null((await ann.Service<IBattle>().GetExecutingBattleAsync().Reply).ExecutingColosseumBattle);
        await ann.ConnectAsync();
        Assert.False((await ann.Hub<IColosseumPlayerBattleFieldHub>().JoinAsync(id, new()).Reply).IsJoinSuccess);
        Assert.Equal((130, 90), (await TurnOf(ann, static player => player.Colosseum.Point), await TurnOf(bob, static player => player.Colosseum.Point)));
    }

    [Fact]
    public async Task A_code_lets_one_guest_in_and_only_the_host_closes_the_room()
    {
        var (ann, bob, eve) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        using var notices = await Pushes.OpenAsync(ann.Service<IColosseumFriendBattleLobby>().NotificationAsObservable());
        var code = (await ann.Service<IColosseumFriendBattleLobby>().CreateRoomAsync(ColosseumPowerLimit.Limit2000).Reply).Room.RoomId;

        Assert.Equal(LobbyDeleteResult.NotHost, await eve.Service<IColosseumFriendBattleLobby>().RemoveRoomAsync(code).Reply);
        // A host can't be their own guest, and a code with an extra digit doesn't lead to the
        // room.
        Assert.NotEqual(LobbyJoinResult.Success, await JoinRoomAsync(ann, code));
        Assert.NotEqual(LobbyJoinResult.Success, await JoinRoomAsync(bob, code + "0"));
        Assert.Equal(LobbyJoinResult.Success, await JoinRoomAsync(bob, code));
        // Bob has taken the only place, so Eve is too late even with the right code.
        Assert.NotEqual(LobbyJoinResult.Success, await JoinRoomAsync(eve, code));
        Assert.Equal(bob.Uid, (await notices.NextAsync()).Room.TargetUid);
        // From here on even the host can't remove the room, since a guest has come.
        Assert.Equal(LobbyDeleteResult.AlreadyMatched, await ann.Service<IColosseumFriendBattleLobby>().RemoveRoomAsync(code).Reply);
    }

    [Fact]
    public async Task A_resident_takes_up_a_duel_after_the_friends_who_are_playing()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        // Nobody reads this stream. It is held open so that Bob counts as playing, which makes the
        // resident leave him the first chance.
        using var game = await Pushes.OpenAsync(bob.Service<INotificationClient>().NotifyReceived());
        using var notices = await Pushes.OpenAsync(ann.Service<IColosseumFriendBattleLobby>().NotificationAsObservable());
        var resident = Get<Residents>().Uids[0];
        var chat = await TurnOf(ann, player => Get<TalkRooms>().OpenGroup("夜市", 0, isHidden: false, [player.Uid, bob.Uid, resident]));
        var code = (await ann.Service<IColosseumFriendBattleLobby>().CreateRoomAsync(ColosseumPowerLimit.None).Reply).Room.RoomId;
        await ann.Service<IColosseum>().InviteToFriendBattleAsync(chat, true).Reply;

        await PassAsync(50.Seconds());
        // Rooms are stored under their code as a number. After 50 seconds the room is still there.
        Assert.NotNull(await TurnOf(ann, _ => Get<Store>().Peek<DuelRoom>(int.Parse(code, CultureInfo.InvariantCulture))));
        // By 70 seconds the resident has stepped in and the host is told who the guest is.
        await PassAsync(20.Seconds());
        Assert.Equal(resident, (await notices.NextAsync()).Room.TargetUid);
    }

    [Fact]
    public async Task A_resident_who_offers_another_duel_keeps_to_the_first()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var resident = Get<Residents>().Uids[0];
        await OfferAsync(ann);
        // The code is read before Bob asks. Single also proves that the request led to exactly one
        // room.
        var code = await TurnOf(ann, _ => Get<Store>().All<DuelRoom>().Single().Code);
        await OfferAsync(bob);

        // Bob's later request must not have replaced the room that was offered to Ann.
        Assert.Equal(LobbyJoinResult.Success, await JoinRoomAsync(ann, code));

        async Task OfferAsync(GameClient client)
        {
            // The resident reacts to words in their room of two and needs a few seconds to do so.
            await TurnOf(client, player => Get<Talk>().Post(ChatRoomId.Peer(player.Uid, resident), player, new PlainMessage("來對戰吧")));
            await PassAsync(5.Seconds());
        }
    }

    [Fact]
    public async Task A_code_outlives_the_server_for_a_host_who_is_there()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var resident = Get<Residents>().Uids.First();
        var (offer, code) = await TurnOf(ann, player =>
        {
            var rooms = Get<FriendDuels>();
            // Two rooms of the same kind differ only in the host: a resident, and Ann, who isn't
            // connected after the restart.
            return (rooms.Create(resident, ColosseumPowerLimit.None).RoomId, rooms.Create(player.Uid, ColosseumPowerLimit.None).RoomId);
        });

        await RestartAsync();

        // Ann's room has to be tried first, because Bob would otherwise already have found his
        // duel.
        Assert.Equal(LobbyJoinResult.RoomFetchFailed, await JoinRoomAsync(bob, code));
        Assert.Null(await TurnOf(ann, _ => Get<Store>().Peek<DuelRoom>(int.Parse(code, CultureInfo.InvariantCulture))));
        Assert.Equal(LobbyJoinResult.Success, await JoinRoomAsync(bob, offer));
    }

    /// <summary>
    /// Steps the field until the condition holds, which is checked before each step. The limit runs
    /// on real time, not on the clock of the tests, and running out of it fails the test here. The
    /// short delay lets other work on the server go on between steps.
    /// </summary>
    private static async Task StepAsync(DuelField field, Func<Task<bool>> isReached)
    {
        for (var giveUp = DateTime.UtcNow + Patience; !await isReached(); await Task.Delay(1))
        {
            Assert.True(DateTime.UtcNow < giveUp);
            field.Step();
        }
    }

    /// <summary>
    /// Opens a league duel directly, without a search, and returns its id. Neither player has
    /// joined it yet.
    /// </summary>
    private Task<string> OpenDuelAsync(GameClient one, GameClient other) =>
        TurnOf(one, player => Get<Duels>().Open(RankingBattle, player, Get<Players>().Get(other.Uid), powerLimit: null).Id);

    /// <summary>Plays a duel to its end, while nobody answers.</summary>
    private void Finish(string id)
    {
        // The field must exist, which after a restart means that someone has joined the duel
        // again.
        var field = Get<BattleFields>().Find<DuelField>(id)!;
        // Unlike StepAsync, this stops quietly when the time is up, so an unfinished duel shows
        // only in the caller's own checks.
        for (var giveUp = DateTime.UtcNow + Patience; !field.IsClosed && DateTime.UtcNow < giveUp; Thread.Yield())
        {
            field.Step();
        }
    }

    /// <summary>
    /// Searches once and returns the notice. The player must be allowed to enter, as a refused
    /// search fails here.
    /// </summary>
    private async Task<ColosseumMatchingNotification> SeekAsync(GameClient client)
    {
        var lobby = client.Service<IColosseumRankingBattleLobby>();
        using var notices = await Pushes.OpenAsync(lobby.MatchingNotificationAsObservable());
        Assert.Equal(MatchingState.Entered, (await lobby.CreateBattleAsync(RankingBattle).Reply).MatchingState);
        await PassAsync(3.Seconds());
        return await notices.NextAsync();
    }

    private static async Task<LobbyJoinResult> JoinRoomAsync(GameClient guest, string code) => (await guest.Service<IColosseumFriendBattleLobby>().JoinRoomAsync(code).Reply).ResultCode;

    /// <summary>
    /// Two preliminary wins are what opens the league.
    /// </summary>
    private async Task<GameClient> EnterLeagueAsync(PreparedPlayer kind = PreparedPlayer.Veteran)
    {
        var client = await JoinAsync(kind);
        await SettleAsync(client, TutorialBattle, true, true);
        return client;
    }

    /// <summary>
    /// Books the results in the given order and within one turn, always against player 9001. No
    /// duel is opened, so points, ranks and gifts change without any fighting.
    /// </summary>
    private Task SettleAsync(GameClient client, ColosseumPlayerBattleFieldType type, params bool[] wins) =>
        TurnOf(client, player => Array.ForEach(wins, isWon => Get<DuelRewards>().Settle(player, Get<Players>().Get(9001), type, isWon, [])));
}
