using System.Reactive.Disposables;
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Lobby;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;

namespace Server.Tests;

public sealed class PartyRoomTests : ServerTest
{
    private const int QuestId = 10103;
    private const int Palace = 11001;
    private const int PalaceEvent = 10;

    [Fact]
    public async Task A_locked_room_opens_only_to_its_password_and_lists_do_not_tell_it()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await OpenAsync(ann, "2468");
        using var list = await Pushes.OpenAsync(bob.Service<ILobbySelectionHub>().GetRoomsAsObservable2(QuestId, QuestDifficulty.None, RoleType.Fighter, "2468", 5));

        var listed = Assert.Single((await list.NextAsync()).NotificationGroupList.SelectMany(static group => group.Rooms));
        Assert.Equal((room, "****"), (listed.RoomId, listed.RoomPassword));
        Assert.Equal(LobbyJoinResult.PasswordRequired, await EnterAsync(bob, room, listed.RoomPassword));
        Assert.Equal(LobbyJoinResult.Success, await EnterAsync(bob, room, "2468"));
    }

    [Fact]
    public async Task A_short_list_begins_with_friends_and_ends_with_rooms_that_are_locked()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await TurnOf(ann, player => Friends.Link(player, Get<Players>().Get(bob.Uid)));
        var ofFriend = await OpenAsync(bob, "1357");
        for (var count = 0; count < 5; count++)
        {
            await OpenAsync(await JoinAsync(PreparedPlayer.Veteran), "2468");
        }

        var ofStranger = await OpenAsync(await JoinAsync(PreparedPlayer.Veteran), "");

        Assert.Equal([ofFriend, ofStranger], (await ListAsync(ann, 5)).Take(2));
    }

    [Fact]
    public async Task No_quest_is_new_to_a_resident()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var others = await ann.Service<ILobby>().GetOthersQuestStatusesAsync([.. Get<Residents>().Uids.Take(4)]).Reply;
        Assert.Equal(4, others.Responses.Length);
        Assert.All(others.Responses.SelectMany(static other => other.Statuses), static status => Assert.Equal(QuestState.Clear, status.State));
    }

    /// <summary>Hosts are offered quests by what is said of the members' progress.</summary>
    [Fact]
    public async Task A_room_can_go_on_to_every_quest_that_its_members_are_said_to_know()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await OpenAsync(ann, "");
        await EnterAsync(bob, room, "");
        await TurnOf(ann, player => Get<EventQuests>().ChooseDaily(player, EventQuestType.MaterialGathering, 5));
        var known = (await ann.Service<ILobby>().GetOthersQuestStatusesAsync([ann.Uid, bob.Uid]).Reply).Responses
            .SelectMany(static member => member.Statuses).Where(static status => status.State >= QuestState.New)
            .CountBy(static status => new QuestKey(status.QuestId, status.Difficulty)).ToDictionary();

        // Those of rare monsters are on no list.
        var monsters = Get<RareMonsters>();
        foreach (var quest in Get<QuestBook>().Battles.Where(static quest => quest.Has(BattleQuestFlags.CanCreatableLobby)).Select(static quest => quest.Key).Where(quest => !monsters.IsMonsterQuest(quest)))
        {
            Time.Now += 1.Seconds();
            var change = await ann.Service<ILobbyHub>().ChangeQuestAsync(room, quest.Id, quest.Difficulty).Reply;
            Assert.Equal((quest, known.GetValueOrDefault(quest) == 2), (quest, change.ResultCode != LobbyChangeQuestResult.MemberQuestLocked));
        }
    }

    [Fact]
    public async Task A_resident_sits_in_one_room_at_a_time()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        await OpenAsync(ann, "");
        for (var count = 0; count < 4; count++)
        {
            var host = await JoinAsync(PreparedPlayer.Veteran);
            await ListAsync(host);
            await OpenAsync(host, "");
        }

        await PassAsync(4.Seconds());
        await PassAsync(4.Seconds());

        var seats = await TurnOf(ann, _ => Get<PartyRooms>().All.SelectMany(static room => room.Seats).ToArray());
        Assert.True(seats.Count(static seat => seat.IsResident) >= 10);
        Assert.Distinct(seats.Select(static seat => seat.Uid));
    }

    [Fact]
    public async Task Residents_come_to_people_though_all_of_them_wait_on_somebodys_list()
    {
        var (ann, eve) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await TurnOf(eve, _ => Array.ForEach([.. Get<Residents>().Uids], uid =>
        {
            var host = Get<Players>().Get(uid);
            Get<PartyRooms>().Open(host, host.DeckOf(host.Role), Get<QuestBook>().FindBattle(new(QuestId, QuestDifficulty.None))!, "", "");
        }));
        using var list = await Pushes.OpenAsync(eve.Service<ILobbySelectionHub>().GetRoomsAsObservable2(QuestId, QuestDifficulty.None, RoleType.Fighter, "", 20));
        var room = await OpenAsync(ann, "");

        await PassAsync(4.Seconds());

        Assert.Contains(await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.Seats.ToArray()), static seat => seat.IsResident);
    }

    [Fact]
    public async Task Residents_make_way_for_people()
    {
        var host = await JoinAsync(PreparedPlayer.Veteran);
        var room = await OpenAsync(host, "");
        for (var moment = 0; moment < 4; moment++)
        {
            await PassAsync(4.Seconds());
        }

        Assert.Equal((1, 2), await CountAsync());
        var results = new List<LobbyJoinResult>();
        for (var guest = 0; guest < 4; guest++)
        {
            results.Add(await EnterAsync(await JoinAsync(PreparedPlayer.Veteran), room, ""));
        }

        Assert.Equal([LobbyJoinResult.Success, LobbyJoinResult.Success, LobbyJoinResult.Success, LobbyJoinResult.RoomFull], results);
        Assert.Equal((4, 0), await CountAsync());

        Task<(int People, int Residents)> CountAsync() =>
            TurnOf(host, _ => Get<PartyRooms>().Find(room)!.Seats is var seats ? (seats.Count(static seat => !seat.IsResident), seats.Count(static seat => seat.IsResident)) : default);
    }

    /// <summary>Those who know a host need no ticket, and a resident pays none.</summary>
    [Fact]
    public async Task Residents_open_no_room_that_takes_a_ticket_that_day()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        Time.Now += Get<Calendar>().Next(EventQuests.CalendarKind, PalaceEvent).From - Get<Calendar>().Now;
        Assert.NotEmpty(await ListAsync(ann, questId: Palace));

        Time.Now += 2.Days();
        Assert.Empty(await ListAsync(ann, questId: Palace));
    }

    [Fact]
    public async Task A_resident_whom_the_host_has_blocked_stays_away()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var only = Get<Residents>().Uids[^1];
        await TurnOf(ann, player => player.Circle.Blocked.AddRange(Get<Residents>().Uids.Except([only])));
        var room = await OpenAsync(ann, "");

        await PassAsync(4.Seconds());
        await PassAsync(4.Seconds());

        Assert.Equal([ann.Uid, only], await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.Uids.ToArray()));
    }

    [Fact]
    public async Task A_call_leaves_a_place_for_each_friend_who_is_playing_for_a_while()
    {
        GameClient[] friends = [await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran)];
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        using var games = new CompositeDisposable(await Task.WhenAll(friends.Select(static friend => Pushes.OpenAsync(friend.Service<INotificationClient>().NotifyReceived()))));
        var (room, chat) = (await OpenAsync(ann, ""), await TurnOf(ann, player =>
            Get<TalkRooms>().OpenGroup("夜市", 0, isHidden: false, [player.Uid, .. friends.Select(static friend => friend.Uid), .. Get<Residents>().Uids.Take(3)])));

        using var notices = await Pushes.OpenAsync(ann.Service<ILobbyHub>().GetRoomAsObservable(room));
        await ann.Service<ILobbyHub>().SetInvitationAsync(room, chat, PlayerPosition.Two, "", false).Reply;
        await PassAsync(50.Seconds());
        Assert.Equal([ann.Uid], await UidsAsync());

        // Those who haven't come by now keep nobody else out.
        await PassAsync(20.Seconds());
        Assert.Equal(3, (await UidsAsync()).Length);

        Task<uint[]> UidsAsync() => TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.Uids.ToArray());
    }

    [Fact]
    public async Task Residents_do_not_repeat_each_other()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var said = await TurnOf(ann, player =>
        {
            var (chats, residents) = (Get<TalkRooms>(), Get<Residents>().Uids);
            var room = chats.OpenGroup("", 0, isHidden: true, [player.Uid, .. residents.Take(3)]);
            for (var count = 0; count < 3; count++)
            {
                Get<ResidentTalk>().Say(room, residents[count], LineOccasion.BattleGreeting);
            }

            return Get<Talk>().LinesOf(chats.Peek(room)!).Select(static line => line.Body).ToArray();
        });

        Assert.Equal(3, said.Distinct().Count());
    }

    [Fact]
    public async Task Only_the_host_kicks_and_departs_and_who_was_kicked_stays_out_until_they_are_invited()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await OpenAsync(ann, "");
        await EnterAsync(bob, room, "");

        Assert.Equal(LobbyKickResult.NotHost, await bob.Service<ILobbyHub>().KickMemberAsync(room, ann.Uid).Reply);
        Assert.Equal("只有房主可以出發。", await RefusalOf(bob.Service<IQuest>().CheckApAndRegisterQuestBattleExecutingForLobby2Async(true).Reply));
        Assert.Equal(LobbyKickResult.Success, await ann.Service<ILobbyHub>().KickMemberAsync(room, bob.Uid).Reply);
        Assert.Equal(LobbyJoinResult.AlreadyKicked, await EnterAsync(bob, room, ""));

        await ann.Service<ILobbyHub>().SetInvitationAsync(room, ChatRoomId.Peer(ann.Uid, bob.Uid), PlayerPosition.Two, "", false).Reply;
        Assert.Equal(LobbyJoinResult.Success, await EnterAsync(bob, room, ""));
    }

    [Fact]
    public async Task A_resident_who_was_sent_away_comes_back_when_the_host_asks()
    {
        var (ann, tea) = (await JoinAsync(PreparedPlayer.Veteran), Get<Residents>().Uids[0]);
        var room = await OpenAsync(ann, "2468");
        using var notices = await Pushes.OpenAsync(ann.Service<ILobbyHub>().GetRoomAsObservable(room));
        await TurnOf(ann, player => Friends.Link(player, Get<Players>().Get(tea)));
        await InviteAsync();
        Assert.Equal(LobbyKickResult.Success, await ann.Service<ILobbyHub>().KickMemberAsync(room, tea).Reply);
        await InviteAsync();

        async Task InviteAsync()
        {
            await ann.Service<ILobbyHub>().SetInvitationAsync(room, ChatRoomId.Peer(ann.Uid, tea), PlayerPosition.Two, "", false).Reply;
            await PassAsync(5.Seconds());
            Assert.Contains(tea, await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.Uids.ToArray()));
        }
    }

    [Fact]
    public async Task A_room_whose_host_is_cut_off_ends_for_its_guest()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await OpenAsync(ann, "2468");
        await EnterAsync(bob, room, "2468");
        using var notices = await Pushes.OpenAsync(bob.Service<ILobbyHub>().GetRoomAsObservable(room));
        Assert.Equal(2, (await notices.NextAsync()).Room.Members.Players.Length);

        for (var round = 0; round < 4; round++)
        {
            await PassAsync(10.Seconds());
        }

        Assert.Equal(RoomOperation.Delete, (await notices.NextAsync()).Operation);
    }

    [Fact]
    public async Task A_guest_who_was_cut_off_finds_the_room_again_at_once()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await OpenAsync(ann, "");
        await EnterAsync(bob, room, "");
        using (await Pushes.OpenAsync(bob.Service<ILobbyHub>().GetRoomAsObservable(room)))
        {
            await bob.Service<ILobbyHub>().ChangeStateAsync(room, LobbyPlayerStatus.Ready).Reply;
            Assert.DoesNotContain(room, await ListAsync(bob));
        }

        for (var giveUp = DateTime.UtcNow + Patience; Get<Outbox>().Listeners<LobbyRoomNotification>(room).Length > 0 && DateTime.UtcNow < giveUp; await Task.Delay(10))
        {
        }

        Assert.Contains(room, await ListAsync(bob));
        Assert.Equal(LobbyJoinResult.Success, await EnterAsync(bob, room, ""));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_starts_the_game_anew_after_the_battle_keeps_their_seat_only_if_they_come_back(bool isBack)
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await OpenAsync(ann, "");
        await EnterAsync(bob, room, "");
        using var notices = await Pushes.OpenAsync(ann.Service<ILobbyHub>().GetRoomAsObservable(room));
        await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.SeatOf(bob.Uid)!.State = LobbyPlayerStatus.InBattle);

        await bob.Service<IGeneral>().GetInitialUserDataAsync().Reply;
        using var game = await Pushes.OpenAsync(bob.Service<INotificationClient>().NotifyReceived());
        if (isBack)
        {
            await bob.Service<ILobbyHub>().RegusterConnectAsync(room).Reply;
        }

        for (var round = 0; round < 4; round++)
        {
            await PassAsync(10.Seconds());
        }

        Assert.Equal(isBack ? [ann.Uid, bob.Uid] : [ann.Uid], await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.Seats.Where(static seat => !seat.IsResident).Select(static seat => seat.Uid).ToArray()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_looks_at_a_result_keeps_their_seat_and_whoever_has_gone_does_not(bool isThere)
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await OpenAsync(ann, "");
        await EnterAsync(bob, room, "");
        using var notices = await Pushes.OpenAsync(ann.Service<ILobbyHub>().GetRoomAsObservable(room));
        using var game = isThere ? await Pushes.OpenAsync(bob.Service<INotificationClient>().NotifyReceived()) : null;
        await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.SeatOf(bob.Uid)!.State = LobbyPlayerStatus.InBattle);

        for (var round = 0; round < 4; round++)
        {
            await PassAsync(10.Seconds());
        }

        Assert.Equal(isThere, await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.SeatOf(bob.Uid) is not null));
    }

    [Theory]
    [InlineData(QuestId, LobbyPlayerStatus.Ready)]
    [InlineData(Palace, LobbyPlayerStatus.Preparing)]
    public async Task A_room_shows_itself_anew_when_a_day_begins_and_asks_again_who_may_have_to_pay_a_ticket_by_now(int questId, LobbyPlayerStatus state)
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var roomId = await TurnOf(ann, player =>
        {
            var room = Get<PartyRooms>().Open(player, player.DeckOf(player.Role), Get<QuestBook>().FindBattle(new(questId, QuestDifficulty.None))!, "", "2468");
            room.Seats[0].State = LobbyPlayerStatus.Ready;
            Get<PartyRooms>().Publish(room);
            return room.RoomId;
        });
        using var notices = await Pushes.OpenAsync(ann.Service<ILobbyHub>().GetRoomAsObservable(roomId));
        Assert.Equal(RoomOperation.Read, (await notices.NextAsync()).Operation);

        await PassAsync(1.Days());

        var update = await notices.NextAsync();
        Assert.Equal((RoomOperation.Update, state), (update.Operation, Assert.Single(update.Room.Members.Players).State));
    }

    [Fact]
    public async Task Whoever_has_won_a_quest_often_enough_today_is_told_so_at_the_door()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        var room = await TurnOf(ann, player => Get<PartyRooms>().Open(player, player.DeckOf(player.Role), Get<QuestBook>().FindBattle(new(10901, QuestDifficulty.None))!, "", "").RoomId);
        Assert.Equal(LobbyJoinResult.QuestProgressShort, await EnterAsync(bob, room, ""));
        await TurnOf(bob, player => Array.ForEach([10301, 10801, 10801, 10901, 10901, 10901], id => Get<QuestClears>().Clear(player, new(id, QuestDifficulty.None))));

        Assert.Equal("今天的挑戰次數已用完。", await RefusalOf(bob.Service<ILobbyHub>().JoinRoomAsync(new() { RoomId = room, Role = RoleType.Fighter }).Reply));
    }

    [Fact]
    public async Task Two_people_who_take_the_last_place_at_once_get_it_once()
    {
        var people = new GameClient[5];
        for (var i = 0; i < people.Length; i++)
        {
            people[i] = await JoinAsync(PreparedPlayer.Veteran);
        }

        var room = await OpenAsync(people[0], "");
        await EnterAsync(people[1], room, "");
        await EnterAsync(people[2], room, "");

        var results = await Task.WhenAll(EnterAsync(people[3], room, ""), EnterAsync(people[4], room, ""));

        Assert.Equal([LobbyJoinResult.Success, LobbyJoinResult.RoomFull], results.Order());
    }

    [Fact]
    public async Task A_room_keeps_up_its_latest_invitations_however_many_there_were()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var (room, chat) = (await OpenAsync(ann, ""), await TurnOf(ann, player => Get<TalkRooms>().OpenGroup("夜市", 0, isHidden: false, [player.Uid])));
        for (var count = 0; count < 30; count++)
        {
            Time.Now += 1.Seconds();
            await ann.Service<ILobbyHub>().SetInvitationAsync(room, chat, PlayerPosition.Two, $"{count}", false).Reply;
        }

        Assert.Equal(Enumerable.Range(10, 20).Select(static count => $"{count}"), await TurnOf(ann, _ => Get<PartyRooms>().Find(room)!.Calls.Select(static call => call.Text).ToArray()));
    }

    private static async Task<string[]> ListAsync(GameClient client, int most = 20, int questId = QuestId)
    {
        using var list = await Pushes.OpenAsync(client.Service<ILobbySelectionHub>().GetRoomsAsObservable2(questId, QuestDifficulty.None, RoleType.Fighter, "", most));
        return [.. (await list.NextAsync()).NotificationGroupList.SelectMany(static group => group.Rooms).Select(static listed => listed.RoomId)];
    }

    private static async Task<LobbyJoinResult> EnterAsync(GameClient guest, string room, string password) =>
        (await guest.Service<ILobbyHub>().JoinRoomAsync(new() { RoomId = room, Password = password, Role = RoleType.Fighter }).Reply).ResultCode;

    private async Task<string> OpenAsync(GameClient host, string password)
    {
        var chat = await TurnOf(host, player => Get<TalkRooms>().OpenGroup("", 0, isHidden: true, [player.Uid]));
        var request = new CreateRoomRequest { QuestId = QuestId, RoomName = "夜巡", Password = password, Role = RoleType.Fighter, ChatRoomId = chat };
        return (await host.Service<ILobbyHub>().CreateRoomAsync(request).Reply).Room.RoomId;
    }
}
