/*
 * Plays battles on a test server in which several people or residents take part, and checks what
 * they see of each other when one joins, pauses, leaves, is cut off or comes back after a restart.
 * Many tests start from FightTogetherAsync, which returns once a host and a guest both fight;
 * others open the room or the battle themselves. People act through their hubs and services, while
 * TurnOf reaches the server's own objects. The battle runs on by itself, so a test waits with
 * UntilAsync or WatchAsync before it looks at what the clients have heard or been asked.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Lobby;
using static Solvane.Share.Enums.QuestBattleSyncType;

namespace Server.Tests.Battles;

/// <summary>Battles with more than one person or resident.</summary>
public class PartyTests : BattleTest
{
    [Fact]
    public async Task While_the_host_waits_a_resident_comes_and_the_wait_can_be_extended_once()
    {
        var ann = await ArriveAsync();
        // Two separate permissions: AllowBreakIn lets the resident in, and RequireWaitingForStart
        // holds the first wave back until the host calls StartImmediateAsync.
        await BeginAsync(ann, Open, change: static request => (request.AllowBreakIn, request.RequireWaitingForStart) = (true, true));

        await UntilAsync(() => ann.Heard<EmoteResponse>().Length > 0);
        // The newcomer counts as a connected player and not as a CPU player, although no client of
        // the test stands behind it.
        var guest = Assert.Single(ann.Heard<PlayerResponse>());
        Assert.True(guest is { IsCpuPlayer: false, IsConnected: true } && ann.WasAsked(FriendlyJoin, guest.Id));
        await ann.Hub.ExtendWaitForStartAsync().Reply;
        // Asked twice on purpose. The second call must add nothing, so the stream below holds
        // 30_000 once.
        await ann.Hub.ExtendWaitForStartAsync().Reply;
        await WatchAsync(25);
        Assert.Equal([30_000], ann.Heard<int>("OnWaitForStartExtended"));
        Assert.False(ann.WasAsked(WaveStart));

        // Ends the wait early. WaveStart had not been asked before this call, so the question seen
        // two seconds later comes from it.
        await ann.Hub.StartImmediateAsync().Reply;
        await WatchAsync(2);
        Assert.True(ann.WasAsked(WaveStart));
        await UntilAsync(() => ann.IsOver);
        Assert.True(await ann.ResultAsync() is { Users.Length: 2, FriendPoint: > 0 });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_battle_waits_for_guests_unless_they_have_closed_their_game(bool isThere)
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        // Bob's open notification stream is the sign that his game is running. Without it the
        // variable is null, which a using declaration accepts.
        using var game = isThere ? await Pushes.OpenAsync(bob.Game.Service<INotificationClient>().NotifyReceived()) : null;
        var room = await GatherAsync(ann, Open, bob.Game.Uid);
        await BeginAsync(ann, Open, change: request => request.LobbyRoomId = room);
        await WatchAsync(10);
        // With bob there, ten seconds pass and the battle state must still be missing, because he
        // sits in the room but hasn't entered. With his game closed nobody is waited for, and the
        // state must have been heard.
        Assert.Equal(!isThere, ann.Heard<QuestBattleFieldState>().Contains(QuestBattleFieldState.Battle));
    }

    [Fact]
    public async Task A_person_breaks_in_for_a_mercenary_and_both_get_their_results()
    {
        var (ann, bob) = await FightTogetherAsync();

        // A party begins with four members and still has four, so the guest has taken a place
        // instead of adding a fifth.
        Assert.Equal(4, bob.Joined.Players.Length);
        Assert.Equal(bob.Game.Uid, Assert.Single(ann.Heard<PlayerResponse>()).Uid);
        // The pause belongs to the host: the same call gets false for a guest and true for the
        // person who began the battle.
        Assert.False(await bob.Hub.ReserveSuspendTimerAsync(true).Reply);
        await UntilAsync(() => ann.IsOver && bob.IsOver);

        var (hosts, guests) = (await ann.ResultAsync(), await bob.ResultAsync());
        Assert.Equal((true, true, 2), (hosts.IsClear, guests.IsClear, guests.Users.Length));
        Assert.False(guests.QuestBattleResultFlags.HasFlag(QuestBattleResultFlags.IsHostUser));
    }

    [Fact]
    public async Task When_the_host_retires_the_guest_takes_over()
    {
        var (ann, bob) = await FightTogetherAsync();

        // Retiring ends the battle for the host alone. Bob fights on, which is why the two results
        // at the end differ: lost for ann, won for bob.
        await ann.Hub.RetireAsync(new() { RetireReason = BattleLeaveReason.Retire }).Reply;
        await UntilAsync(() => ann.IsOver && bob.IsOver);

        Assert.True(bob.WasAsked(FriendlyLeave, ann.Self.Id));
        // The one number of this type that bob hears is his own member id, which tells him that he
        // is the host now.
        Assert.Equal([(uint)bob.Self.Id], bob.Heard<uint>());
        Assert.Equal((false, true), ((await ann.ResultAsync()).IsClear, (await bob.ResultAsync()).IsClear));
    }

    [Fact]
    public async Task A_pause_whose_host_is_away_can_be_ended_at_once()
    {
        var (ann, bob) = await FightTogetherAsync();
        await ann.Hub.ReserveSuspendTimerAsync(true).Reply;
        // The pause is reserved, not immediate, so the test waits until the guest hears of it. The
        // pattern matches a list of exactly one status.
        await UntilAsync(() => bob.Heard<BattleSuspendTimerStatus>() is [BattleSuspendTimerStatus.On]);

        ann.Dispose();
        await WatchAsync(10);
        // With the host gone, the guest's word is enough to end the pause.
        await bob.Hub.ResumeTimerAsync().Reply;
        // Just the last status counts here. Off means that the pause was ended by request; one
        // that runs out reports Timeout instead.
        await UntilAsync(() => bob.Heard<BattleSuspendTimerStatus>() is [.., BattleSuspendTimerStatus.Off]);
    }

    [Fact]
    public async Task Residents_are_back_in_their_room_when_the_last_person_has_left_the_battle()
    {
        var (lobby, tea) = ("", Get<Residents>().Uids[0]);
        // The callback stores the room's id while the battle is being set up, so StateAsync below
        // can find the room later.
        var (ann, bob) = await FightTogetherAsync(async host => lobby = await GatherAsync(host, Open, tea));
        using var game = await Pushes.OpenAsync(ann.Game.Service<INotificationClient>().NotifyReceived());

        await ann.Hub.RetireAsync(new() { RetireReason = BattleLeaveReason.Retire }).Reply;
        await UntilAsync(() => ann.IsOver);
        // The host is out, but bob still fights beside the resident, so the seat must not be
        // released yet.
        Assert.Equal(LobbyPlayerStatus.InBattle, await StateAsync());
        await UntilAsync(() => bob.IsOver);
        Assert.NotEqual(LobbyPlayerStatus.InBattle, await StateAsync());

        // Reads the seat afresh on each call. The room and the resident's seat must both still
        // exist, or the lookup throws and the test fails.
        Task<LobbyPlayerStatus> StateAsync() => TurnOf(ann.Game, _ => Get<PartyRooms>().Find(lobby)!.SeatOf(tea)!.State);
    }

    [Fact]
    public async Task One_who_has_broken_into_a_rooms_battle_has_no_room_to_return_to()
    {
        var lobby = "";
        // The host begins from a room, whereas bob comes in through matching and never sits in it.
        // On coming back, ann is therefore given the room's id and bob gets null.
        var (ann, bob) = await FightTogetherAsync(async host => lobby = await GatherAsync(host, Open));

        Assert.Equal(lobby, (await ComeBackAsync(ann)).JoindLobbyRoomId);
        Assert.Null((await ComeBackAsync(bob)).JoindLobbyRoomId);
    }

    [Fact]
    public async Task One_who_is_cut_off_fights_on_auto_and_finds_the_wave_that_the_others_have_reached()
    {
        var (ann, bob) = await FightTogetherAsync();

        bob.Dispose();
        // The fight goes on without bob because ann is still there. A battle whose only person is
        // cut off stands still instead.
        await UntilAsync(() => ann.WasAsked(WaveStart, 2));
        Assert.True(ann.Latest(bob.Self.Id) is { IsConnected: false, IsAuto: true });

        var back = await ComeBackAsync(bob);
        // The flag is true because the second WaveStart went by while bob was away; the field he
        // gets back is already in wave 2.
        Assert.Equal((true, 2), (back.ThroughImportantSync, back.JoinResponse.Field.CurrentWaveNumber));
        await UntilAsync(() => bob.WasAsked(Won));
    }

    [Fact]
    public async Task Who_joined_during_a_wave_is_in_it_after_a_restart_whoever_comes_back_first()
    {
        var (ann, bob) = await FightTogetherAsync();
        ann.Dispose();
        bob.Dispose();
        // Bob came in after the first wave had begun. What the server restores must include him,
        // not just those who were there at the start of the wave.
        await RestartAsync();

        // Ann returns first and bob second; neither may depend on the other being back already.
        Assert.True((await ComeBackAsync(ann)).IsJoinSuccess);
        Assert.True((await ComeBackAsync(bob)).IsJoinSuccess);
        await UntilAsync(() => ann.WasAsked(Won) && bob.WasAsked(Won));
    }

    [Fact]
    public async Task Who_got_up_before_somebody_joined_has_that_revival_again_when_the_wave_begins_anew()
    {
        var (ann, bob) = await FightTogetherAsync();
        var eve = await ArriveAsync();
        foreach (var client in new[] { ann, bob })
        {
            Fell(client);
            await client.Hub.ContinueAsync(new() { ResurrectMemberId = client.Self.Id }).Reply;
            // A person starts with three revivals, so two are left after the first. Waiting for
            // the answer makes sure that the revival is done before eve joins.
            await UntilAsync(() => client.Heard<ContinueResponse>() is [{ IsSuccess: true, LeftContinueCount: 2 }]);
        }

        // Eve joins after both revivals. This is the delicate moment: if her joining stored the
        // others as they now are, the spent revivals would be stored with them.
        Assert.True((await eve.Hub.JoinAsync(ann.FieldId, Request(eve, QuestStartType.FromAutoJoining)).Reply).IsJoinSuccess);

        Array.ForEach([ann, bob, eve], static client => client.Dispose());
        await RestartAsync();
        // Three and not two: the wave starts over, so a revival used within it hasn't happened.
        Assert.Equal(3, (await ComeBackAsync(ann)).JoinResponse.UserData.LeftContinueCount);
        Assert.Equal(3, (await ComeBackAsync(bob)).JoinResponse.UserData.LeftContinueCount);
    }

    [Fact]
    public async Task The_clock_stands_for_all_while_one_of_them_builds_the_scene()
    {
        var (ann, bob) = await FightTogetherAsync();
        bob.Dispose();
        // Waits until the server has noticed the loss of the connection, so that what follows is a
        // return and not a second connection beside the first.
        await UntilAsync(() => ann.Latest(bob.Self.Id) is { IsConnected: false });

        await bob.ConnectAsync();
        // Rejoining and entering are done as two steps here, to look at the clock in between, when
        // bob is back but his scene isn't ready.
        var back = await bob.Hub.ReJoinAsync(bob.FieldId).Reply;
        // Ann has done nothing, yet her newest frame shows the clock standing.
        await UntilAsync(() => !ann.Frames[^1].Field.IsInteractiveTimerRunning);

        await bob.EnterAsync(back.JoinResponse);
        await UntilAsync(() => ann.Frames[^1].Field.IsInteractiveTimerRunning);
    }

    [Fact]
    public async Task A_silent_person_holds_the_others_up_only_for_a_while_and_is_still_paid()
    {
        var (ann, bob) = await FightTogetherAsync();
        // From here on bob stays connected but leaves the questions unanswered, which differs from
        // being cut off: the server has to give up waiting for him.
        bob.Confirms = static _ => false;

        await UntilAsync(() => ann.IsOver);

        Assert.NotEmpty(bob.Heard<string>());
        // The victory counts for him too, although he confirmed nothing.
        Assert.True((await bob.ResultAsync()).IsClear);
    }

    [Fact]
    public async Task A_closed_battle_is_neither_listed_nor_open_to_strangers()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        // Begun without AllowBreakIn, which is what closes the battle to others.
        await BeginAsync(ann, Open);
        await UntilAsync(() => ann.IsFighting);

        Assert.Empty(await bob.Game.Service<IQuest>().GetAutoMatchingAsync(RoleType.Fighter, Open.Id, Open.Difficulty).Reply);
        // Knowing the id doesn't help: joining by it is refused, and so is coming back to a battle
        // that bob was never in.
        Assert.False((await bob.Hub.JoinAsync(ann.FieldId, Request(bob, QuestStartType.FromAutoJoining)).Reply).IsJoinSuccess);
        Assert.False((await bob.Hub.ReJoinAsync(ann.FieldId).Reply).IsJoinSuccess);
    }

    [Fact]
    public async Task Who_has_been_blocked_by_the_host_finds_no_way_into_the_battle()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        await BeginAsync(ann, Open, change: static request => request.AllowBreakIn = true);
        await UntilAsync(() => ann.IsFighting);
        // Shows that bob could see the battle before he was blocked. Without this check, the empty
        // list below would prove nothing about the block.
        Assert.NotEmpty(await ListAsync());

        await ann.Game.Service<IUser>().AddBlackListAsync(bob.Game.Uid).Reply;

        Assert.Empty(await ListAsync());
        // The block holds for a direct attempt with the id as well as for the list.
        Assert.False((await bob.Hub.JoinAsync(ann.FieldId, Request(bob, QuestStartType.FromAutoJoining)).Reply).IsJoinSuccess);

        async Task<LobbyRoomResponse[]> ListAsync() => await bob.Game.Service<IQuest>().GetAutoMatchingAsync(RoleType.Fighter, Open.Id, Open.Difficulty).Reply;
    }

    /// <summary>Friends of a host need no ticket, and a resident pays none.</summary>
    [Fact]
    public async Task Residents_host_no_battle_that_takes_a_ticket_that_day()
    {
        var (ann, palace) = (await ArriveAsync(PreparedPlayer.Veteran), new QuestKey(11001, QuestDifficulty.None));
        // Moves the clock forward by the distance to the next opening in the calendar, so the test
        // works whatever the time is when it starts.
        Time.Now += Get<Calendar>().Next(EventQuests.CalendarKind, 10).From - Get<Calendar>().Now;
        var offered = await ListAsync();
        // What residents offer differs from one drawing to the next, so fresh lists are drawn
        // until the quest turns up. If 300 drawings don't bring it, the assertion below fails.
        for (var tries = 0; tries < 300 && !offered.Contains(palace); tries++)
        {
            offered = await ListAnewAsync();
        }

        // An offer that has been made stays: the list is read again without closing anything, and
        // the quest must still be there.
        await WatchAsync(1);
        Assert.Contains(palace, await ListAsync());
        Time.Now += 2.Days();
        Assert.DoesNotContain(palace, await ListAsync());
        // One list without the quest could be chance, so a hundred fresh ones must do without it
        // too.
        for (var tries = 0; tries < 100; tries++)
        {
            Assert.DoesNotContain(palace, await ListAnewAsync());
        }

        Task<QuestKey[]> ListAnewAsync()
        {
            // Closing the fields takes away the battles offered so far, so the next list can't
            // simply show them again.
            foreach (var field in Get<BattleFields>().All<QuestField>())
            {
                field.Close();
            }

            return ListAsync();
        }

        Task<QuestKey[]> ListAsync() => TurnOf(ann.Game, player =>
            Array.ConvertAll(Get<QuestMatching>().List(player, RoleType.Fighter, QuestStartType.FromFriendJoining), static room => new QuestKey(room.QuestId, room.Difficulty)));
    }

    [Theory]
    [InlineData(QuestStartType.FromRandomMatching)]
    [InlineData(QuestStartType.FromFriendJoining)]
    public async Task Residents_host_battles_that_cost_half_or_among_friends_nothing(QuestStartType way)
    {
        var ann = await ArriveAsync();
        var quests = ann.Game.Service<IQuest>();
        var stamina = await StaminaOfAsync(ann);
        var rooms = await (way == QuestStartType.FromFriendJoining ? quests.GetFriendMatchingAsync(RoleType.Fighter, "") : quests.GetRecommendedMatchingAsync(RoleType.Fighter)).Reply;
        // Counts hosts and not rooms: three different residents are offering battles.
        Assert.Equal(3, rooms.DistinctBy(static room => room.HostUid).Count());
        var hired = rooms[0].Members.CpuPlayers[0];
        // The arrays of hired members run side by side: one id with its level and two further
        // values. The cards must show the same host and the same level as the list did.
        var cards = await ann.Game.Service<ILobby>().GetDisplayMembersAsync([rooms[0].HostUid], [hired.CpuPlayerId], [hired.Level], [false], [0]).Reply;
        Assert.Equal((rooms[0].HostUid, hired.CpuPlayerId, hired.Level), (cards.Players.Single().User.Uid, cards.CpuPlayers.Single().CpuPlayerId, cards.CpuPlayers[0].Level));
        var fare = Get<QuestBook>().FindBattle(new(rooms[0].QuestId, rooms[0].Difficulty))!.Terms.UseStamina;

        var joined = await ann.Hub.JoinAsync(rooms[0].RoomId, Request(ann, way)).Reply;
        Assert.True(joined is { IsJoinSuccess: true, RequireJoinSync: true });
        // The fare is taken on joining, before the battle is entered. With a fare of 10, a random
        // match would cost 5 and a friend's battle nothing.
        Assert.Equal(stamina - (way == QuestStartType.FromFriendJoining ? 0 : fare / 2), await StaminaOfAsync(ann));
        await ann.EnterAsync(joined.JoinResponse);
        await UntilAsync(() => ann.IsFighting);
        await ann.Hub.SwitchBattleSpeedAsync().Reply;
        await UntilAsync(() => ann.IsOver);

        var result = await ann.ResultAsync();
        Assert.Contains(result.Users, user => user.UserData.User.Uid == rooms[0].HostUid);
        // The guest of a resident gets a result but not the reward that goes to a host.
        Assert.False(result.QuestBattleResultFlags.HasFlag(QuestBattleResultFlags.HasHostReward));
    }

    [Fact]
    public async Task A_persons_battle_is_listed_before_those_of_residents()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        // Residents already fill the list before ann begins, so her first place below is a matter
        // of order and not of an empty list.
        Assert.NotEmpty(await ListAsync());
        await BeginAsync(ann, Open, change: static request => request.AllowBreakIn = true);
        await UntilAsync(() => ann.IsFighting);
        Assert.Equal(ann.Game.Uid, (await ListAsync())[0].HostUid);

        async Task<LobbyRoomResponse[]> ListAsync() => await bob.Game.Service<IQuest>().GetRecommendedMatchingAsync(RoleType.Fighter).Reply;
    }

    [Fact]
    public async Task A_resident_who_sits_with_people_hosts_no_battle_elsewhere()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        // Remembered before the resident sits down, because the test later tries to join this very
        // battle.
        var listed = (await ann.Game.Service<IQuest>().GetRecommendedMatchingAsync(RoleType.Fighter).Reply)[0];
        var host = listed.HostUid;
        await TurnOf(bob.Game, player =>
        {
            var (rooms, resident) = (Get<PartyRooms>(), Get<Players>().Get(host));
            // Opens a room for bob and seats the resident in it in one expression. Both bring the
            // deck that belongs to their current role.
            rooms.Seat(rooms.Open(player, player.DeckOf(player.Role), Get<QuestBook>().FindBattle(Open)!, "夜巡", ""), resident, resident.DeckOf(resident.Role), 3);
        });

        var hosts = await HostsAsync();
        // Still three hosts: another resident has stepped in for the one who now sits with bob.
        Assert.Equal(3, hosts.Length);
        Assert.DoesNotContain(host, hosts);
        // The old entry is dead as well. Someone who kept the list from before can't join by its
        // id.
        Assert.False((await ann.Hub.JoinAsync(listed.RoomId, Request(ann, QuestStartType.FromRandomMatching)).Reply).IsJoinSuccess);

        async Task<uint[]> HostsAsync() => Array.ConvertAll(await ann.Game.Service<IQuest>().GetRecommendedMatchingAsync(RoleType.Fighter).Reply, static room => room.HostUid);
    }

    [Fact]
    public async Task A_resident_who_fights_beside_somebody_is_in_no_room()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        var battle = (await ann.Game.Service<IQuest>().GetRecommendedMatchingAsync(RoleType.Fighter).Reply)[0];
        // Puts the resident into a room of their own before ann joins. The var pattern matches
        // anything and serves to name the resident within the expression; the value returned isn't
        // used.
        await TurnOf(bob.Game, _ => Get<Players>().Get(battle.HostUid) is var resident && Get<PartyRooms>().Open(resident, resident.DeckOf(resident.Role), Get<QuestBook>().FindBattle(Open)!, "", "").HasPeople);
        await ann.EnterAsync((await ann.Hub.JoinAsync(battle.RoomId, Request(ann, QuestStartType.FromRandomMatching)).Reply).JoinResponse);
        await TurnOf(bob.Game, player =>
        {
            var (rooms, residents, resident, quest) = (Get<PartyRooms>(), Get<PartyResidents>(), Get<Players>().Get(battle.HostUid), Get<QuestBook>().FindBattle(Open)!);
            // Joining the battle has dissolved the resident's room.
            Assert.Null(rooms.Peek(resident.Uid));
            // Three ways back into a room are tried while the resident fights: hosting one with a
            // filter that accepts everybody, being called from a group chat, and being invited to
            // a certain position.
            residents.Host(quest, static _ => true);

            var chat = Get<TalkRooms>().OpenGroup("夜市", 0, isHidden: false, [player.Uid, resident.Uid]);
            var room = rooms.Open(player, player.DeckOf(player.Role), quest, "夜巡", "");
            rooms.Call(room, player, new(chat, player.Uid, PlayerPosition.Two, "", Notifies: false));
            residents.Invite(room, chat, PlayerPosition.Two);
        });

        // Leaves time for an invitation to be taken up, so that the absence checked next means
        // something.
        await PassAsync(4.Seconds());

        Assert.DoesNotContain(battle.HostUid, await TurnOf(bob.Game, _ => Get<PartyRooms>().All.SelectMany(static room => room.Uids).ToArray()));
    }

    [Fact]
    public async Task A_host_takes_along_who_sits_in_the_room_and_gives_the_fares_back_by_disbanding()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        var stamina = await StaminaOfAsync(bob);
        var room = await GatherAsync(ann, Open, bob.Game.Uid);
        // Bob's seat carries a boost, so his fare differs from the plain one and the refund has to
        // match what was really taken.
        await TurnOf(ann.Game, _ => Get<PartyRooms>().Find(room)!.SeatOf(bob.Game.Uid)!.ApBoost = 2);
        await BeginAsync(ann, Open, change: request => (request.AllowBreakIn, request.RequireWaitingForStart, request.LobbyRoomId) = (true, true, room));
        // Bob pays as soon as ann begins, without having done anything himself.
        Assert.True(await StaminaOfAsync(bob) < stamina);
        // He is already a member of the battle, so he comes back to it instead of joining.
        await ComeBackAsync(bob);
        await UntilAsync(() => bob.Heard<int>("OnWaitingForStart").Length > 0);

        await ann.Hub.RetireAsync(new() { RetireReason = BattleLeaveReason.Retire }).Reply;
        await UntilAsync(() => bob.IsOver);

        // The host retired while the party was still waiting, so bob is told that it was disbanded
        // and not that somebody retired.
        Assert.True(bob.WasAsked(Losing, (int)BattleLeaveReason.Disband));
        Assert.Equal(stamina, await StaminaOfAsync(bob));
    }

    [Fact]
    public async Task Who_says_that_they_are_ready_just_as_the_party_departs_is_not_taken_into_the_next_battle_from_the_first()
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        var room = await GatherAsync(ann, Open, bob.Game.Uid);
        await BeginAsync(ann, Open, change: request => request.LobbyRoomId = room);
        await ComeBackAsync(bob);

        // Sent while the battle runs. It is accepted without an error but must not count as being
        // ready for the next one.
        await bob.Game.Service<ILobbyHub>().ChangeStateAsync(room, LobbyPlayerStatus.Ready).Reply;
        await ann.Hub.RetireAsync(new() { RetireReason = BattleLeaveReason.Retire }).Reply;
        await UntilAsync(() => ann.IsOver);
        // Ann goes back to the room in the order the client takes: she enters and then prepares.
        // Bob hasn't returned yet.
        await ann.Game.Service<ILobbyHub>().ChangeStateAsync(room, LobbyPlayerStatus.Entering).Reply;
        await ann.Game.Service<ILobbyHub>().ChangeStateAsync(room, LobbyPlayerStatus.Preparing).Reply;

        // The refusal says that somebody isn't ready, which shows that bob's early word was not
        // kept.
        Assert.Contains("還沒準備好", await RefusalOf(ann.Game.Service<IQuest>().CheckApAndRegisterQuestBattleExecutingForLobby2Async(true).Reply));
        // Once bob has entered the room again, the same word counts and the check lets the party
        // through.
        await bob.Game.Service<ILobbyHub>().ChangeStateAsync(room, LobbyPlayerStatus.Entering).Reply;
        await bob.Game.Service<ILobbyHub>().ChangeStateAsync(room, LobbyPlayerStatus.Ready).Reply;
        Assert.All(await ann.Game.Service<IQuest>().CheckApAndRegisterQuestBattleExecutingForLobby2Async(true).Reply, static member => Assert.Equal(QuestApStatus.Enough, member.Status));
    }

    /// <summary>
    /// Brings two people into one battle and returns when both can act. The optional callback opens
    /// a room for the host and gives its id, which must exist before the request is sent; without
    /// it the battle has no room.
    /// </summary>
    private async Task<(BattleClient Host, BattleClient Guest)> FightTogetherAsync(Func<BattleClient, Task<string>>? openRoom = null)
    {
        var (ann, bob) = (await ArriveAsync(), await ArriveAsync());
        var lobby = openRoom is null ? null : await openRoom(ann);
        await BeginAsync(ann, Open, change: request => (request.AllowBreakIn, request.LobbyRoomId) = (true, lobby!));
        await UntilAsync(() => ann.IsFighting);
        // Exactly one battle for this quest may be on offer, which is the host's. Bob finds it as
        // a player would, through matching.
        var room = Assert.Single(await bob.Game.Service<IQuest>().GetAutoMatchingAsync(RoleType.Fighter, Open.Id, Open.Difficulty).Reply);
        var joined = await bob.Hub.JoinAsync(room.RoomId, Request(bob, QuestStartType.FromAutoJoining)).Reply;
        Assert.True(joined.IsJoinSuccess, joined.ErrorMessage?.Message);
        await bob.EnterAsync(joined.JoinResponse);
        // Waits for both sides: bob fights, and ann has been asked about his arrival. With bob
        // alone, a test could act before the host knows him.
        await UntilAsync(() => bob.IsFighting && ann.WasAsked(FriendlyJoin, bob.Self.Id));
        return (ann, bob);
    }
}
