using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Lobby.Presenters;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Creating;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters.CommonSelection;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Terms;
using Server.Tests;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.Logics;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed class LobbyJourneys : Journeys
{
    private const uint Friend = 9001;

    private static readonly QuestKey quest = new(10103, QuestDifficulty.None);

    private PartyRoom? Room => OnServer(player => Server.Get<PartyRooms>().Of(player.Uid) is { } room ? StateJson.Copy(room) : null);

    [Journey]
    public void A_host_is_joined_by_residents_and_returns_with_them_from_the_battle()
    {
        OpenList();
        Tap("create");
        See("LobbyCreating");
        Tap("ok");
        See("LobbyRoom");
        Until(() => Room!.Seats.Count(static seat => seat.State == LobbyPlayerStatus.Ready) == 2);
        Wait(1);
        Look("gathered");
        var stamina = Stamina;
        Tap("depart");
        Reach("QuestBattle");
        Assert.InRange(stamina - Stamina, 10, 11);
        WinQuest();
        ReadResult();
        See("LobbyRoom");
        Until(() => !Room!.IsFighting);
        Assert.Equal(3, Room!.Seats.Count);
        Tap("quit");
        Agree();
        See("LobbySelection");
        Assert.Null(Room);
        Escape();
        Reach("EventQuestSelection");
    }

    [Journey]
    public void A_game_that_dies_at_the_victory_comes_back_to_the_result()
    {
        DepartWithResidents(quest);
        WinFight();
        Relaunch();
        Until(() => OnServer(static player => player.Battles.Result is not null), 60);
        ComeHome("QuestBattleResult");
        ReadResult();
        See("EventQuestDifficultySelection");
    }

    [Journey]
    public void A_result_comes_again_until_it_was_read()
    {
        DepartWithResidents(quest);
        WinQuest();
        Reach("QuestBattleResult");
        Relaunch();
        ComeHome("QuestBattleResult");
        ReadResult();
        See("EventQuestDifficultySelection");
        Until(() => Room is null, 60);
        Relaunch();
        ComeHome();
    }

    [Journey]
    public void A_game_that_dies_in_the_battle_comes_back_to_people_who_speak()
    {
        DepartWithResidents(quest);
        ReachWave(1);
        Relaunch();
        ComeHome("QuestBattle");
        ReachWave(1);
        uint[] friends = [.. Battle.Players.Members.Where(static member => !member.IsCpuPlayer && !member.IsCurrentPlayer).Select(static member => member.Uid)];
        Meddle(field =>
        {
            var fallen = field.Simulation.Players.Single(player => player.Uid == friends[0]);
            fallen.Hurt(fallen.Hp, null, HpParameterChangeReason.Attack);
        });
        Read(LineOf(friends[0], AutoSerifType.DeadSelf));
        Look("back");

        string LineOf(uint friend, AutoSerifType occasion) => Server.Get<Loadouts>().LinesOf(friend)[occasion];
    }

    /// <param name="isKicked">The host sends the guest away; otherwise they close the room.</param>
    /// <param name="told">What the guest reads after the battle's result.</param>
    [Journey(Traveller.Veteran, false, "房間已經解散")]
    [Journey(Traveller.Veteran, true, "加入房間失敗")]
    public void A_guest_who_has_lost_the_room_while_fighting_is_told_so(bool isKicked, string told)
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "打一場就睡");
        OpenList();
        Tap(CardOf("打一場就睡").SelectButton);
        Reach("LobbyRoom");
        Await(host.Service<ILobbyHub>().ChangeStateAsync(id, LobbyPlayerStatus.Preparing).Reply);
        Await(Server.TakeTurnAsync(host.Uid, _ => Server.Get<PartyDepartures>().Lead(Server.Get<PartyRooms>().Find(id)!)));
        Reach("QuestBattle");
        WinQuest();
        Reach("QuestBattleResult");
        Await(Server.TakeTurnAsync(host.Uid, _ =>
        {
            var rooms = Server.Get<PartyRooms>();
            if (isKicked)
            {
                rooms.Kick(rooms.Find(id)!, Uid);
            }
            else
            {
                rooms.Close(rooms.Find(id)!);
            }
        }));
        while (!Shows(told))
        {
            Tap("ok");
            Wait(1);
        }

        See("OkCancelPopUp");
        Agree();
        Reach("EventQuestDifficultySelection");
    }

    [Journey]
    public void The_party_goes_on_to_the_floor_that_it_has_opened()
    {
        var (floor, next) = (new QuestKey(10802, QuestDifficulty.None), new QuestKey(10803, QuestDifficulty.None));
        OnServer(player =>
        {
            player.Quests.RemoveAll(progress => progress.Key.Id is >= 10802 and <= 10805);
            Server.Get<QuestClears>().Open(player, floor);
        });
        LeadOn();
        LeadOn();

        void LeadOn()
        {
            WinWithResidents(floor);
            See("OkCancelPopUp");
            Agree();
            Reach("LobbyRoom");
            Until(() => Room!.Quest == next);
            Read("第3層");
        }
    }

    [Journey]
    public void A_party_sees_the_story_that_it_has_opened_and_returns_to_its_room()
    {
        var (battle, story) = WinOpeningStory();
        SkipStory();
        See("LobbyRoom");
        Assert.Equal(battle, Room!.Quest);
        Assert.Equal(1, OnServer(player => player.ProgressOf(story)!.Clears));
    }

    [Journey]
    public void A_room_that_closes_during_its_story_is_missed_after_it()
    {
        WinOpeningStory();
        OnServer(player => Server.Get<PartyRooms>().Close(Server.Get<PartyRooms>().Of(player.Uid)!));
        SkipStory();
        Read("房間已經解散");
        See("OkCancelPopUp");
        Agree();
        Reach("QuestFirstRewardPopup");
    }

    [Journey]
    public void A_guest_finds_a_locked_room_and_is_led_into_battle_by_a_resident()
    {
        QuestBattleUser.IsAuto = true;
        OpenList();
        var password = OnServer(_ => Server.Get<PartyRooms>().All.Single(static room => room.Password.Length > 0).Password);
        Tap("search");
        See("LobbySearch");
        Tap("edit");
        Until(static () => The<LobbySearchPopupScene>().PasswordInput.IsFocused);
        Type("digits", "0000");
        Tap("ok");
        Read("沒有找到房間");
        Reach("LobbySelection");
        Tap("search");
        Reach("LobbySearch");
        Tap("reset");
        Tap("ok");
        Read(password);
        Reach("LobbySelection");
        Tap(Locked().DetailButton);
        Until(() => Places.Reach(Locked().Players[3].AcceptingElement.SceneObject) is not null);
        Look("places");
        JoinLocked("0000");
        Read("密碼不正確");
        Agree();
        Reach("LobbySelection");
        Wait(1);
        JoinLocked(password);
        See("LobbyRoom");
        Tap("changeDeck");
        See("LobbyRoleSelection");
        Escape();
        Reach("LobbyRoom");
        var stamina = Stamina;
        Tap("depart");
        Read("取消準備");
        Reach("QuestBattle");
        Assert.Equal(stamina, Stamina);

        // Whatever the host likes.
        Until(static () => Battle.CurrentPlayer.IsAuto.Value, 60);
        WinQuest();
        ReadResult();
        See("LobbyRoom");

        OnServer(player => Server.Get<PartyRooms>().Close(Server.Get<PartyRooms>().Of(player.Uid)!));
        Read("房主解散了房間");
        Wait(1);
        Tap(The<OkCancelPopUpScene>().OkButton);
        Reach("LobbySelection");

        static LobbyListElementPresenter Locked() => All<LobbyListElementPresenter>().Single(static card => card.RoomNameText.Text.StartsWith("密碼是", StringComparison.Ordinal));

        void JoinLocked(string digits)
        {
            Tap(Locked().SelectButton);
            See("LobbyPasswordCheck");
            Type("digits", digits);
            Tap("ok");
        }
    }

    [Journey]
    public void A_host_locks_the_room_invites_a_friend_and_changes_the_quest()
    {
        OpenList();
        Tap("create");
        Reach("LobbyCreating");
        Tap("lock");
        Type("digits", "2468");
        Tap("ok");
        Reach("LobbyRoom");
        Tap("modify");
        See("LobbyModifying");
        Tap("rename");
        Until(static () => The<LobbyModifyingPopupScene>().LobbyNameInput.IsFocused);
        Type("roomName", "今晚不熬夜");
        Tap("ok");
        Reach("LobbyRoom");
        Read("今晚不熬夜");
        Tap("invite");
        See("InvitationTalkList");
        Tap("friends");
        Tap(OnServer(_ => Server.Get<Players>().Get(Friend).Name));
        See("LobbyInvitationTextSelectionPopup");
        var (neighbour, talk) = (9008u, ChatContext.GetPeerRoomId(9008));
        Speak(neighbour, talk, "今晚也出門嗎？");
        Until(() => ChatContext.Instance.ChatRooms[talk].LatestMessage.Value?.GetText() == "今晚也出門嗎？");
        Type(All<LobbyInvitationTextPresenter>()[0].InputField, "  帶著燈來就好 ");
        Tap("pick");
        Agree();
        Reach("LobbyRoom");
        Assert.Equal("帶著燈來就好", Room!.Calls.Single().Text);
        Assert.Equal("帶著燈來就好", User.UserLobbyInvitationText.All[0].Text);
        Until(() => Room!.SeatOf(Friend) is not null);

        Tap("quest");
        See("LobbyQuestContentPopupScene");
        Tap(The<LobbyQuestContentPopupScene>().QuestSelectionButton);
        See("CommonQuestSelection");
        Tap("chooseDifficulty");
        See("CommonQuestDifficultySelectionPopup");
        Tap("normal");
        Reach("CommonQuestSelection");
        Tap("events");
        Tap("紙神將的試煉");
        Wait(1);
        Look("events");
        Tap("main");
        Until(static () => All<ChapterElementPresenter>().Length > 0);
        Tap("fold", All<ChapterElementPresenter>().Length - 1);
        Tap("section");
        Wait(1);
        Look("section");
        Tap(QuestMasterCache.ByQuestIdAndDifficulty[(101020602, QuestDifficulty.Normal)].Name!);
        Until(() => Room!.Quest.Difficulty == QuestDifficulty.Normal);
        See("LobbyRoom");
        Tap("stampButton");
        Look("stamps");
        Tap("closeStamps");
        Look("chat");
    }

    [Journey]
    public void A_healer_opens_no_room_where_a_companion_keeps_the_healers_place()
    {
        Await(User.DeckManager.GetDeck(RoleType.Healer, 1).SetCurrentDeckId());
        Open(new CommonQuestSelectionSceneArgs(0, QuestDifficulty.None, isGrowable: false));
        Reach("CommonQuestSelection");
        Tap("events");
        Tap("茶山夜奔");
        Tap("採茶要分工");
        See("CommonQuestSelectionMismatchRolePopup");
        Tap("ok");
        See("CommonQuestSelection");
    }

    [Journey]
    public void A_host_sends_one_guest_away_and_hands_the_room_to_another()
    {
        OpenList();
        CreateRoom();
        Until(() => Room!.Seats.Count == 3);
        Wait(1);
        var (unwanted, heir) = (Room!.Seats[1], Room!.Seats[2]);
        Choose(unwanted, "kick", "LobbyRoomKickPopup");
        Until(() => Room!.Kicked.Contains(unwanted.Uid));
        Reach("LobbyRoom");
        Choose(heir, "handOver", "LobbyRoomLeaderChangePopup");
        See("LobbyRoomLeaderChangeResultPopup");
        Assert.Equal(heir.Uid, Room!.HostUid);
        Tap("ok");
        Read("離開");
        See("LobbyRoom");

        void Choose(PartySeat seat, string action, string popup)
        {
            Tap(The<LobbyRoomScene>().Members[seat.Place].ProfileButton!);
            Reach("UserProfile");
            Tap(action);
            See(popup);
            Tap("ok");
        }
    }

    [Journey]
    public void A_host_whose_heir_has_just_left_is_told_of_no_new_host()
    {
        OpenList();
        CreateRoom();
        Until(() => Room!.Seats.Count == 3);
        Wait(1);
        var heir = Room!.Seats[2];
        Tap(The<LobbyRoomScene>().Members[heir.Place].ProfileButton!);
        Reach("UserProfile");
        Tap("handOver");
        Reach("LobbyRoomLeaderChangePopup");
        OnServer(player => Server.Get<PartyRooms>().Leave(Server.Get<PartyRooms>().Of(player.Uid)!, heir.Uid));
        Tap("ok");
        Reach("LobbyRoom");
        Wait(1);
        Reach("LobbyRoom");
        Assert.Equal(Uid, Room!.HostUid);
    }

    [Journey]
    public void Whoever_goes_elsewhere_while_their_room_opens_keeps_none()
    {
        var master = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(10103, QuestDifficulty.None)];
        var room = Await(LobbyCreating.CreateRoom(master, "燈會", "", default, createForTutorial: false))!;
        Assert.NotNull(Room);
        Open(new MenuSceneArgs());
        room.OpenAsync().Subscribe();
        Reach("Menu");
        Until(() => Room is null, 5);
    }

    [Journey]
    public void Whoever_has_read_that_their_room_is_closed_before_it_shows_is_led_out()
    {
        var master = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(10103, QuestDifficulty.None)];
        var room = Await(LobbyCreating.CreateRoom(master, "燈會", "", default, createForTutorial: false))!;
        OnServer(player => Server.Get<PartyRooms>().Close(Server.Get<PartyRooms>().Of(player.Uid)!));
        Agree();
        room.OpenAsync().Subscribe();
        Reach("LobbySelection");
    }

    [Journey]
    public void A_room_opens_as_soon_as_the_server_is_back()
    {
        OpenList();
        Tap("create");
        Reach("LobbyCreating");
        LoseServer(static () =>
        {
            Wait(1);
            Tap("ok");
            Wait(1);
        });
        Reach("LobbyRoom");
    }

    [Journey]
    public void What_the_guild_says_while_a_host_looks_elsewhere_stays_unread()
    {
        const uint speaker = 9018;
        JoinGuild(4);
        OpenList();
        CreateRoom();
        Tap("guild");
        var talk = ChatContext.Instance.ChatRooms[ChatRoomId.Guild(4)];
        Until(() => ChatContext.Instance.FocusedChatRoom == talk && talk.UnreadCount.Value == 0);
        Open(new UserProfileSceneArgs(speaker));
        Reach("UserProfile");
        Speak(speaker, talk.RoomId, "先別出發！");
        Until(() => talk.UnreadCount.Value == 1);
        Escape();
        Reach("LobbyRoom");
        Tap("guild");
        Read("先別出發！");
        Until(() => talk.UnreadCount.Value == 0);
    }

    [Journey]
    public void What_changes_in_a_room_leaves_the_music_of_a_profile_alone()
    {
        OpenList();
        CreateRoom();
        Open(new UserProfileSceneArgs(Friend));
        Reach("UserProfile");
        Wait(1);
        Assert.True(IsPlaying("bgm002"));
        OnServer(player => Server.Get<PartyRooms>().Publish(Server.Get<PartyRooms>().Of(player.Uid)!));
        Wait(1);
        Assert.True(IsPlaying("bgm002"));
        Escape();
        Reach("LobbyRoom");
        Wait(1);
        Assert.True(IsPlaying("bgm003"));

        // What plays already goes on.
        static bool IsPlaying(string cue) => SolvaneAudioPlayer.Music.Play(cue).GetPlayTime() > 0;
    }

    [Journey]
    public void A_host_who_paid_with_a_ticket_stays_the_host()
    {
        Open(new LobbySelectionSceneArgs(11001, QuestDifficulty.None, isApFree: false, isFromEventQuestList: true));
        Reach("LobbySelection");
        CreateRoom();
        Until(() => Room!.Seats.Count > 1);
        Wait(1);
        Tap(The<LobbyRoomScene>().Members[Room!.Seats[1].Place].ProfileButton!);
        See("UserProfile");
        Tap("jobTab");
        Tap("skills");
        See("JobSkillList");
        Escape();
        Reach("UserProfile");
        Tap("powerTab");
        Tap("handOver");
        See("OkCancelPopUp");
        Tap("ok");
        Reach("UserProfile");
        Assert.Equal(Uid, Room!.HostUid);
    }

    [Journey]
    public void A_room_is_announced_in_the_chat_and_a_second_person_fights_with_it_to_the_end()
    {
        Open(new TalkRoomSceneArgs { RoomId = ChatRoomId.Peer(Friend, Uid) });
        Reach("TalkRoom");
        Tap("roomMenu");
        Tap(Term.Chat.CommandQuestDepart.GetTerm());
        Reach("CommonQuestSelection");
        Tap("events");
        Tap("廟埕夜巡");
        Tap("滿肚子燈火");
        Reach("LobbyRoom");
        Assert.Equal(ChatMember.GetOrAdd(Friend).Name, Room!.Name);
        var guest = Meet();
        using var game = guest.Service<INotificationClient>().NotifyReceived().Subscribe();
        var hub = guest.Service<ILobbyHub>();
        Assert.Equal(LobbyJoinResult.Success, Await(hub.JoinRoomAsync(new() { RoomId = Room!.RoomId, Role = RoleType.Healer }).Reply).ResultCode);
        Await(hub.ChangeStateAsync(Room!.RoomId, LobbyPlayerStatus.Ready).Reply);

        Tap("changeDeck");
        Reach("LobbyRoleSelection");
        Tap("hunter");
        Reach("DeckSelect");
        Tap("select");
        Reach("LobbyRoleSelection");
        Escape();
        Reach("LobbyRoom");
        Assert.Equal(RoleType.Hunter, Room!.SeatOf(Uid)!.Role);
        Tap("boost");
        Reach("QuestBoostSelectPopup");
        Tap("plus");
        Tap("go");
        Until(() => Room!.SeatOf(Uid)!.ApBoost == 2 && Room.Seats.TrueForAll(seat => seat.Uid == Uid || seat.State == LobbyPlayerStatus.Ready));
        Wait(1);
        See("LobbyRoom");

        var stamina = Stamina;
        Tap("depart");
        Reach("QuestBattle");
        Assert.InRange(stamina - Stamina, 10, 11);
        Await(guest.ConnectAsync());
        var fight = guest.Hub<IQuestBattleFieldHub>();
        var asked = Confirm(fight.OnWaitingForClientSync(), fight.SyncAsync);
        var seated = Await(fight.ReJoinAsync(OnServer(static player => player.Battles.Running!.Id)).Reply);
        Assert.Equal((true, Room!.RoomId), (seated.IsJoinSuccess, seated.JoindLobbyRoomId));
        Await(fight.PreparedForGameStartAsync().Reply);
        ReachWave(1);
        Assert.True(Battle.Players.Members.Single(member => member.Uid == guest.Uid).IsConnected.Value);
        Await(fight.SetAutoAndReserveSkillAsync(true, []).Reply);
        Look("together");
        WinQuest();
        Until(() => asked.Any(static question => question.SyncType == QuestBattleSyncType.Won));
        var shared = Await(guest.Service<IBattle>().CommitAndGetResultAsync().Reply);
        Assert.Contains(shared.Users, user => user.UserData.User.Uid == Uid);
        ReadResult();
        See("LobbyRoom");
        Await(hub.ChangeStateAsync(Room!.RoomId, LobbyPlayerStatus.Entering).Reply);
        Await(hub.ChangeStateAsync(Room!.RoomId, LobbyPlayerStatus.Ready).Reply);
        Until(() => !Room!.IsFighting && The<LobbyRoomScene>().DepartButton.Interactable);
    }

    [Journey]
    public void A_host_takes_along_a_guest_who_never_answers()
    {
        OpenList();
        CreateRoom();
        using var guest = Meet();
        var hub = guest.Service<ILobbyHub>();
        Assert.Equal(LobbyJoinResult.Success, Await(hub.JoinRoomAsync(new() { RoomId = Room!.RoomId, Role = RoleType.Healer }).Reply).ResultCode);
        Await(hub.ChangeStateAsync(Room!.RoomId, LobbyPlayerStatus.Preparing).Reply);
        Until(() => The<LobbyRoomScene>().DepartButton.Interactable);
        Wait(1);
        Tap("depart");
        See("OkCancelPopUp");
        Agree();
        Reach("QuestBattle");
        Look("waiting");
        WinQuest();
        Reach("QuestBattleResult");
    }

    [Journey]
    public void Whoever_is_handed_the_room_while_asked_whether_to_leave_is_asked_anew()
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "換你帶隊");
        OpenList();
        Tap(CardOf("換你帶隊").SelectButton);
        Reach("LobbyRoom");
        Tap("quit");
        Read(Term.Quest.LobbyLeavePopupTitle.GetTerm());
        Assert.Equal(ChangeHostMemberResult.Success, Await(host.Service<ILobbyHub>().ChangeHostMemberAsync(id, Uid).Reply));
        Wait(1);
        Agree();
        See("OkCancelPopUp");
        Read(Term.Quest.LobbyBreakUpPopupTitle.GetTerm());
        Tap("cancel");
        Reach("LobbyRoom");
        Assert.Equal(Uid, Room!.HostUid);
    }

    [Journey]
    public void Whoever_agrees_to_leave_when_the_party_has_departed_goes_along()
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "出發了");
        OpenList();
        Tap(CardOf("出發了").SelectButton);
        Reach("LobbyRoom");
        Await(host.Service<ILobbyHub>().ChangeStateAsync(id, LobbyPlayerStatus.Preparing).Reply);
        Tap("quit");
        Reach("OkCancelPopUp");
        Await(Server.TakeTurnAsync(host.Uid, _ => Server.Get<PartyDepartures>().Lead(Server.Get<PartyRooms>().Find(id)!)));
        Tap("ok");
        Reach("QuestBattle");
        ReachWave(1);
        Assert.NotNull(Room);
    }

    [Journey]
    public void A_team_is_kept_as_its_player_was_arranging_it_when_the_host_departed()
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "等不及了");
        OpenList();
        Tap(CardOf("等不及了").SelectButton);
        Reach("LobbyRoom");
        Tap("changeDeck");
        Reach("LobbyRoleSelection");
        Tap("rearrange");
        Reach("DeckCharacterSelect");
        var before = Team();
        Tap(Position(1));
        Tap(Position(2));
        Await(host.Service<ILobbyHub>().ChangeStateAsync(id, LobbyPlayerStatus.Preparing).Reply);
        Await(Server.TakeTurnAsync(host.Uid, _ => Server.Get<PartyDepartures>().Lead(Server.Get<PartyRooms>().Find(id)!)));
        Reach("QuestBattle");
        Until(() => (Team()[0], Team()[1]) == (before[1], before[0]));

        int?[] Team() => OnServer(static player => player.DeckOf(player.Role).Members.ToArray());

        static DeckCharacterThumbnailPresenter Position(int position) => All<DeckCharacterThumbnailPresenter>().First(tile => tile.Model.DeckPosition.Value == position);
    }

    /// <summary>On weekdays the dragon's palace lets nobody in without an invitation.</summary>
    [Journey(At = "2026-03-16 20:00")]
    public void A_room_takes_its_hosts_ticket_and_keeps_out_who_has_none()
    {
        var (palace, ticket) = (new QuestKey(11001, QuestDifficulty.None), new Reward(ObjectCategory.QuestTicket, 2, 1));
        var held = OnServer(player =>
        {
            Server.Get<Possessions>().Give(player, ticket);
            return Server.Get<Possessions>().Count(player, ticket.Category, ticket.Id);
        });
        OpenPalace();
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        See("LobbyRoom");
        Tap("depart");
        Reach("QuestBattle");
        Assert.Equal(held - 1, Count(ticket.Category, ticket.Id));
        WinQuest();
        ReadResult();
        Reach("LobbyRoom");
        Tap("quit");
        Agree();
        Reach("HomeMain");

        using var host = Meet();
        OpenRoomFor(host, "龍宮夜宴", palace);
        OnServer(player => Server.Get<Possessions>().Take(player, ticket * (int)(held - 1)));
        OpenPalace();
        Read("龍宮夜宴");
        Tap(CardOf("龍宮夜宴").SelectButton);
        Reach("LobbyRoom");
        Until(() => Room!.SeatOf(Uid)!.State == LobbyPlayerStatus.NotEnoughTickets);
        Look("without-ticket");
        Tap("depart");
        Wait(2);
        Assert.Equal(LobbyPlayerStatus.NotEnoughTickets, Room!.SeatOf(Uid)!.State);
        Tap("quit");
        Agree();
        Reach("HomeMain");

        void OpenPalace()
        {
            Open(new LobbySelectionSceneArgs(palace.Id, palace.Difficulty, isApFree: false, isFromEventQuestList: true));
            Reach("LobbySelection");
        }
    }

    [Journey(At = "2026-03-15 23:50")]
    public void A_room_that_was_free_on_sunday_names_its_ticket_on_monday()
    {
        var ticket = new Reward(ObjectCategory.QuestTicket, 2, 1);
        OnServer(player => Server.Get<Possessions>().Give(player, ticket));
        Open(new LobbySelectionSceneArgs(11001, QuestDifficulty.None, isApFree: false, isFromEventQuestList: true));
        Reach("LobbySelection");
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        See("LobbyRoom");
        var held = Count(ticket.Category, ticket.Id);
        Skip(TimeSpan.FromMinutes(20));
        Read($"消耗任務券 持有{held}", 30);
        Look("monday");
    }

    [Journey]
    public void A_material_that_is_looked_at_from_a_room_leads_nowhere_else()
    {
        OpenList();
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        Reach("LobbyRoom");
        Open(new ShopListSceneArgs(DefaultShopIds.GilShop, withFooter: false));
        Reach("ShopList");
        Open(new AccessoryMaterialDetailSceneArgs(1011));
        See("AccessoryMaterialDetail");
        Assert.False(Offers("recipes"));
        Escape();
        Reach("ShopList");
        Escape();
        Reach("LobbyRoom");
    }

    [Journey]
    public void A_room_departs_only_tomorrow_once_the_days_tries_are_used_up()
    {
        var trial = new QuestKey(10901, QuestDifficulty.None);
        OnServer(static player =>
        {
            foreach (var id in new[] { 10301, 10801 })
            {
                player.Quests.RemoveAll(progress => progress.Key.Id == id);
                player.Quests.Add(new() { QuestId = id, Difficulty = QuestDifficulty.None, State = QuestState.Clear, Clears = 2 });
            }
        });
        Open(new LobbySelectionSceneArgs(trial.Id, trial.Difficulty, isApFree: false, isFromEventQuestList: true));
        Reach("LobbySelection");
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        See("LobbyRoom");
        OnServer(player =>
        {
            Server.Get<Deeds>().Report(player, Deed.ClearEventQuest, 3, trial.Id / 100);
            var rooms = Server.Get<PartyRooms>();
            rooms.Publish(rooms.Of(player.Uid)!);
        });
        Wait(1);
        Tap("depart");
        See("OkCancelPopUp");
        Agree();
        Reach("LobbyRoom");
        Assert.False(Room!.IsFighting);

        Until(() => Room!.Seats.Count == 3);
        OnServer(player =>
        {
            var rooms = Server.Get<PartyRooms>();
            var room = rooms.Of(player.Uid)!;
            room.HostUid = room.Seats[1].Uid;
            rooms.Publish(room);
        });
        Read("離開");
        Wait(1);
        Tap("depart");
        Read("取消準備");
        Until(() => Room!.SeatOf(Uid)!.State == LobbyPlayerStatus.Preparing, 60);
        Skip(TimeSpan.FromDays(1));
        Read("剩餘 3 次", 30);
        Tap("depart");
        Reach("QuestBattle");
    }

    [Journey]
    public void Whoever_comes_too_late_for_the_last_place_stays_on_the_list()
    {
        using GameClient host = Meet(), first = Meet(), second = Meet(), third = Meet();
        var id = OpenRoomFor(host, "只剩一個位子");
        OpenList();
        Read("只剩一個位子");
        var card = CardOf("只剩一個位子").SelectButton;
        var place = MiddleOf(card);
        Server.TakeTurnAsync(host.Uid, _ =>
        {
            var (rooms, players) = (Server.Get<PartyRooms>(), Server.Get<Players>());
            var room = rooms.Find(id)!;
            foreach (var uid in new[] { first.Uid, second.Uid, third.Uid })
            {
                var guest = players.Get(uid);
                rooms.Seat(room, guest, guest.DeckOf(guest.Role), room.FreePlaces(Server.Get<QuestBook>().FindBattle(quest)!)[0]);
            }
        }).Wait();
        Tap(place);
        See("OkCancelPopUp");
        Read("滿");
        Agree();
        Reach("LobbySelection");
        Assert.Null(Room);
    }

    [Journey]
    public void Whoever_joins_while_others_fight_is_told_what_they_wait_for()
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "打完就回來");
        OpenList();
        Read("打完就回來");
        Await(Server.TakeTurnAsync(host.Uid, _ =>
        {
            var rooms = Server.Get<PartyRooms>();
            var room = rooms.Find(id)!;
            room.Seats[0].State = LobbyPlayerStatus.InBattle;
            rooms.Publish(room);
        }));
        Tap(CardOf("打完就回來").SelectButton);
        See("OkCancelPopUp");
        Tap("ok");
        See("LobbyRoom");
        Read("隊友還在戰鬥");
    }

    [Journey]
    public void A_room_that_closes_as_somebody_comes_in_lets_them_go_on()
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "說走就走");
        OpenList();
        Read("說走就走");
        CloseOnArrival(id);
        Tap(CardOf("說走就走").SelectButton);
        See("OkCancelPopUp");
        Agree();
        Reach("LobbySelection");
        LoseServer(3);
        Wait(3);
        Reach("LobbySelection");
    }

    [Journey]
    public void Refused_calls_hold_up_neither_a_room_nor_a_list()
    {
        ExpectError("StatusCode=\"555\"");
        OpenList();
        var listed = OnServer(_ => Server.Get<PartyRooms>().All.Where(static room => room.Quest == quest && room.Password.Length == 0).Select(static room => room.RoomId).ToArray());
        Refuse("GetOthersQuestStatuses", () => Rename(listed[0], "沒人聽見"));
        Rename(listed[1], "隔壁還在");
        Read("隔壁還在");
        Rename(listed[0], "又聽見了");
        Read("又聽見了");
        OnServer(_ => Server.Get<PartyRooms>().Close(Server.Get<PartyRooms>().Find(listed[1])!));
        Until(static () => !CardOf("隔壁還在").ElementTint.Enable.Value);
        Look("closed");

        CreateRoom();
        Until(() => Room!.Seats.Count == 3 && The<LobbyRoomScene>().DepartButton.Interactable);
        Refuse("GetOthersQuestStatuses", () => Rename(Room!.RoomId, "沒人聽見"));
        Rename(Room!.RoomId, "又聽見了");
        Read("又聽見了");

        Tap("quest");
        Reach("LobbyQuestContentPopupScene");
        Tap(The<LobbyQuestContentPopupScene>().QuestSelectionButton);
        Reach("CommonQuestSelection");
        Tap("events");
        Tap("屋頂上的怪聲");
        Refuse("ChangeQuestAsync", static () => Tap("quest"));
        Reach("LobbyRoom");
        Until(static () => The<LobbyRoomScene>().DepartButton.Interactable);
        Assert.Equal(quest, Room!.Quest);

        void Rename(string id, string name) => OnServer(_ =>
        {
            var room = Server.Get<PartyRooms>().Find(id)!;
            room.Name = name;
            Server.Get<PartyRooms>().Publish(room);
        });
    }

    [Journey]
    public void A_guest_who_looks_at_a_quest_is_back_in_the_room_once_the_host_has_chosen_another()
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "還在想去哪");
        OpenList();
        Tap(CardOf("還在想去哪").SelectButton);
        Reach("LobbyRoom");
        Tap("quest");
        Reach("LobbyQuestContentPopupScene");
        Choose(new(101020602, QuestDifficulty.Normal));
        Reach("LobbyRoom");

        // What the guest reads above it is theirs to close.
        Tap("quest");
        Reach("LobbyQuestContentPopupScene");
        Hold("drop");
        Until(static () => Eyes.Scene is IPopup and not LobbyQuestContentPopupScene);
        var drop = Eyes.Scene;
        Choose(quest);
        Wait(1);
        Assert.Same(drop, Eyes.Scene);
        Escape();
        Reach("LobbyRoom");

        void Choose(QuestKey next)
        {
            Assert.Equal(LobbyChangeQuestResult.Success, Await(host.Service<ILobbyHub>().ChangeQuestAsync(id, next.Id, next.Difficulty).Reply).ResultCode);
            Until(() => The<LobbyRoomScene>().QuestName.Text == QuestMasterCache.ByQuestIdAndDifficulty[(next.Id, next.Difficulty)].Name);
        }
    }

    [Journey]
    public void A_guest_who_is_cut_off_comes_back_until_the_host_sends_them_away()
    {
        using var host = Meet();
        var id = OpenRoomFor(host, "兩個人就好");
        OpenList();
        Enter();
        LoseServer(3);
        See("OkCancelPopUp");
        Tap("ok");
        Reach("LobbySelection");
        Enter();

        using var back = new GameClient(Server) { Player = host.Player };
        var hub = back.Service<ILobbyHub>();
        Tap("depart");
        Read("取消準備");
        Assert.Equal(LobbyKickResult.Success, Await(hub.KickMemberAsync(id, Uid).Reply));
        See("OkCancelPopUp");
        Tap("ok");
        Reach("LobbySelection");
        Assert.False(Shows("兩個人就好"));

        void Enter()
        {
            Read("兩個人就好");
            Tap(CardOf("兩個人就好").SelectButton);
            Reach("LobbyRoom");
            Until(() => Room?.RoomId == id);
        }
    }

    [Journey]
    public void The_lesson_opens_a_room_that_nobody_disturbs()
    {
        LearnToOpenRooms();
        Tap("ok");
        Learn(["房間建置完成", "沒有設定密碼", "可以在聊天室", "職責限制", "房間成員專用", "房間解散時", "目前顯示的是", "任務可於此處", "湊齊成員"], "本次只是說明");
        Assert.Single(Room!.Seats);
    }

    [Journey]
    public void The_lesson_waits_for_whoever_searches_for_a_room()
    {
        using var isListed = new ManualResetEventSlim();
        Mishaps.Omen = call =>
        {
            if (call == "GetRoomsAsObservable2")
            {
                Mishaps.Omen = null;
                isListed.Wait(TimeSpan.FromSeconds(30));
            }
        };
        ApplicationContext.Current.Tutorial!.MultiPlayTutorialStatus = MultiPlayTutorialStatus.None;
        Open(new LobbySelectionSceneArgs(quest.Id, quest.Difficulty, isApFree: false, isFromEventQuestList: true));
        Reach("LobbySelection");
        Tap("search");
        Reach("LobbySearch");
        isListed.Set();
        Wait(2);
        Assert.False(Shows("目前顯示的是"));
        Tap("cancel");
        Learn(["目前顯示的是"], "要自己募集");
    }

    [Journey]
    public void A_lesson_whose_room_is_refused_leaves_the_player_free()
    {
        LearnToOpenRooms();
        Refuse("CreateRoomAsync", static () => Tap("ok"));
        Reach("LobbySelection");
        CreateRoom();
    }

    [Journey]
    public void A_chat_lists_the_rooms_that_call_for_its_members()
    {
        var chat = ChatRoomId.Peer(Friend, Uid);
        Announce(Friend, "說走就走");
        Open(new TalkRoomSceneArgs { RoomId = chat });
        Reach("TalkRoom");
        Tap("quests");
        Reach("QuestRoleSelect");
        OnServer(_ => Server.Get<PartyRooms>().Close(Server.Get<PartyRooms>().Of(Friend)!));
        Tap("start");
        Reach("LobbySelection");
        Read("現在沒有人在這裡募集隊友");
        Look("over");
        Announce(Friend, "只缺你了");
        Until(() => ChatContext.Instance.ChatRooms[chat].LobbyRoomIds.Value is { Length: 1 });
        Tap("refresh");
        Read("只缺你了");
        See("LobbySelection");
        Announce(Friend + 1, "隔壁也缺");
        Until(() => ChatContext.Instance.ChatRooms[chat].LobbyRoomIds.Value is { Length: 2 });
        Tap("refresh");
        Read("隔壁也缺");
        Tap(CardOf("只缺你了").SelectButton);
        See("LobbyRoom");
        Tap("quit");
        Agree();
        Reach("LobbySelection");

        void Announce(uint host, string name) => OnServer(_ =>
        {
            var (rooms, players) = (Server.Get<PartyRooms>(), Server.Get<Players>());
            var room = OpenRoom(players.Get(host), name);
            rooms.Call(room, players.Get(Friend), new(chat, Friend, PlayerPosition.Any, "", Notifies: true));
            rooms.Publish(room);
        });
    }

    [Journey]
    public void An_invitation_to_a_room_that_closes_leaves_its_reader_in_the_chat()
    {
        var chat = ChatRoomId.Peer(Friend, Uid);
        var id = OnServer(_ =>
        {
            var (rooms, host) = (Server.Get<PartyRooms>(), Server.Get<Players>().Get(Friend));
            var room = OpenRoom(host, "說走就走");
            rooms.Call(room, host, new(chat, Friend, PlayerPosition.Three, "快來快來", Notifies: true));
            return room.RoomId;
        });
        Open(new TalkRoomSceneArgs { RoomId = chat });
        Reach("TalkRoom");
        CloseOnArrival(id);
        Tap("join");
        Reach("DeckSelect");
        Tap("select");
        See("OkCancelPopUp");
        Agree();
        Reach("TalkRoom");

        // Nothing of the room is left that could complain of a lost connection.
        LoseServer(3);
        Wait(3);
        Reach("TalkRoom");
    }

    [Journey]
    public void An_invitation_in_the_chat_leads_to_its_place()
    {
        var chat = ChatRoomId.Peer(Friend, Uid);
        OnServer(_ =>
        {
            var (rooms, host) = (Server.Get<PartyRooms>(), Server.Get<Players>().Get(Friend));
            var full = OpenRoom(host, "缺一位術師", goal: new(10302, QuestDifficulty.None));
            rooms.Call(full, host, new(chat, Friend, PlayerPosition.Two, "術師在嗎？", Notifies: true));
            rooms.Close(full);
            var room = OpenRoom(host, "等你喔", "1357");
            rooms.Call(room, host, new(chat, Friend, PlayerPosition.Three, "一起去冒險吧！", Notifies: true));
        });
        Open(new TalkRoomSceneArgs { RoomId = chat });
        See("TalkRoom");
        var late = All<ChatLobbyInvitationMessagePresenter>().Single(static message => message.InfoText.Text == "術師在嗎？");
        var (fighter, sorcerer, healer) = (late.RoleIcons.FighterSprite, late.RoleIcons.SorcererSprite, late.RoleIcons.HealerSprite);
        Assert.Equal([(fighter, false), (sorcerer, true), (fighter, false), (healer, false)], late.PositionRoleIcons.Select(static icon => (icon.Sprite, icon.GetComponent<Image>()!.Color == Color.White)));
        Tap("join");
        Reach("DeckSelect");
        Tap("select");
        See("LobbyRoom");
        Assert.Equal(PlayerPosition.Three, Room!.SeatOf(Uid)!.Position);

        var members = The<LobbyRoomScene>().RawArg is LobbyRoomSceneArgs args ? args.Model.Members.Values.ToArray() : [];
        var limited = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(10302, QuestDifficulty.None)];
        var closed = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty.Values.Last(static other => other.Difficulty == QuestDifficulty.Hard);
        foreach (var popup in new PopupSceneArgsBase[] { new CommonQuestSelectionMismatchRolePopupSceneArgs(limited, members), new CommonQuestSelectionInvalidateQuestStatusPopupSceneArgs(closed, members) })
        {
            NavigationService.Current.ShowPopupAsync(popup).Subscribe();
            See(popup.SceneName);
            Tap("ok");
            Reach("LobbyRoom");
        }
    }

    private static LobbyListElementPresenter CardOf(string room) => All<LobbyListElementPresenter>().Single(card => card.RoomNameText.Text == room);

    private string OpenRoomFor(GameClient host, string name, QuestKey? goal = null) => Await(Server.TakeTurnAsync(host.Uid, player =>
    {
        var room = OpenRoom(player, name, goal: goal);
        Server.Get<PartyRooms>().Publish(room);
        return room.RoomId;
    }));

    private PartyRoom OpenRoom(Solvane.Server.Player host, string name, string password = "", QuestKey? goal = null) =>
        Server.Get<PartyRooms>().Open(host, host.DeckOf(host.Role), Server.Get<QuestBook>().FindBattle(goal ?? quest)!, name, password);

    /// <summary>The room is gone when the player who has just been let in asks for it.</summary>
    private void CloseOnArrival(string id) => Mishaps.Omen = call =>
    {
        if (call == "GetRoomAsObservable")
        {
            Mishaps.Omen = null;
            Server.TakeTurnAsync(Uid, _ => Server.Get<PartyRooms>().Close(Server.Get<PartyRooms>().Find(id)!)).Wait();
        }
    };

    /// <summary>Wins a room's battle for the first time, which leads straight into a story.</summary>
    private (QuestKey Battle, QuestKey Story) WinOpeningStory()
    {
        var (battle, story) = (new QuestKey(101020602, QuestDifficulty.Normal), new QuestKey(101020603, QuestDifficulty.Normal));
        OnServer(player =>
        {
            player.Quests.RemoveAll(progress => progress.Key == battle || progress.Key == story);
            Server.Get<QuestClears>().Open(player, battle);
        });
        WinWithResidents(battle);
        Reach("ScenarioPlayer");
        return (battle, story);
    }

    private static void SkipStory()
    {
        Tap("skip");
        Reach("ScenarioOutlinePopup");
        Tap("ok");
        Agree();
    }

    private void WinWithResidents(QuestKey goal)
    {
        Restart();
        ComeHome();
        DepartWithResidents(goal);
        WinQuest();
        ReadResult();
    }

    /// <summary>Takes the settings as they are.</summary>
    private static void CreateRoom()
    {
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        Reach("LobbyRoom");
    }

    private void DepartWithResidents(QuestKey goal)
    {
        Open(new LobbySelectionSceneArgs(goal.Id, goal.Difficulty, isApFree: false, isFromEventQuestList: goal.Difficulty == QuestDifficulty.None));
        Reach("LobbySelection");
        CreateRoom();
        Until(() => Room!.Seats.Count(static seat => seat.State == LobbyPlayerStatus.Ready) == 2);
        Wait(1);
        Tap("depart");
        Reach("QuestBattle");
    }

    private void LearnToOpenRooms()
    {
        ApplicationContext.Current.Tutorial!.MultiPlayTutorialStatus = MultiPlayTutorialStatus.None;
        Open(new LobbySelectionSceneArgs(quest.Id, quest.Difficulty, isApFree: false, isFromEventQuestList: true));
        Learn(["目前顯示的是"], "要自己募集");
        Tap("create");
        Learn(["進行創建房間設定", "在此決定房間名字", "只想召集好友"], "本次只是測試");
    }

    private void Learn(string[] told, string asked)
    {
        foreach (var words in told)
        {
            Read(words);
            Wait(1.5f);
            TapAnywhere();
        }

        Read(asked);
        Wait(1.5f);
        Watch("lesson");
    }

    private void OpenList()
    {
        Open(new LobbySelectionSceneArgs(quest.Id, quest.Difficulty, isApFree: false, isFromEventQuestList: true));
        Read("密碼是", longest: 60);
        See("LobbySelection");
    }
}
