using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Presenters;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Terms;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using System.Reactive;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Talks, friends, groups, notes and presents.</summary>
internal sealed class ChatJourneys : Journeys
{
    private const string Team = "夜市巡邏隊";

    private static ChatContext Chat => ChatContext.Instance;

    private static ChatRoom Room => Chat.FocusedChatRoom!;

    [Journey(Traveller.Beginner)]
    public void Whoever_accepts_leaves_the_list_of_suggestions()
    {
        TapFooter("chat");
        Reach("FriendTop");
        Tap("addFriend");
        Reach("AddFriend");
        var suggestion = All<FriendRequestPanelPresenter>()[0];
        Tap(suggestion.ApplicationButton);
        Reach("FriendConfirmPopup");
        Tap("ok");
        Reach("FriendConfirmResultPopup");
        Tap("ok");
        Reach("AddFriend");
        Assert.False(suggestion.ApplicationButton.Interactable);
        Until(() => suggestion.Alive() is null);
        Look("accepted");

        var quick = All<FriendRequestPanelPresenter>()[0];
        Tap(quick.ApplicationButton);
        Reach("FriendConfirmPopup");
        Tap("ok");
        Reach("FriendConfirmResultPopup");
        Until(() => Chat.Members.IsFriend(quick.Model.User.Uid));
        Tap("ok");
        Reach("AddFriend");
        Until(() => quick.Alive() is null);
    }

    [Journey(Traveller.Beginner)]
    public void Suggestions_show_who_has_been_asked_and_can_be_asked_again()
    {
        using var stranger = Meet();
        TapFooter("chat");
        Reach("FriendTop");
        Tap("addFriend");
        Reach("AddFriend");
        Open(new UserProfileSceneArgs(stranger.Uid));
        Reach("UserProfile");
        Await(new SolvaneClient().Chat.SendFriendRequestAsync(stranger.Uid));
        Escape();
        Reach("AddFriend");
        Assert.False(All<FriendRequestPanelPresenter>()[0].ApplicationButton.Interactable);
        Tap("back");
        Reach("FriendTop");
        Assert.Equal(FriendRequestResultType.Rejected, Await(stranger.Service<IChat>().RejectRequestAsync(Uid).Reply).Result);
        Tap("addFriend");
        Reach("AddFriend");
        Assert.True(All<FriendRequestPanelPresenter>()[0].ApplicationButton.Interactable);
    }

    [Journey(Traveller.Beginner)]
    public void A_resident_becomes_a_friend_and_answers()
    {
        TapFooter("chat");
        See("FriendTop");
        Tap("help");
        See("HelpPopup");
        Escape();
        Reach("FriendTop");
        Tap("addFriend");
        See("AddFriend");
        Tap("search");
        See("FriendSearchIdPopup");
        Type("id", "77");
        Tap("ok");
        Read(Term.Chat.ErrorInvalidId.GetTerm());
        Look("unknown");
        Type("id", "9030");
        Tap("ok");
        See("FriendConfirmPopup");
        Tap("ok");
        See("FriendConfirmResultPopup");
        Tap("ok");
        Reach("AddFriend");
        Until(() => Chat.Members.IsFriend(9030));
        Tap("back");
        Reach("FriendTop");
        Tap("friends");
        Read(Chat.Members[9030].Name);
        Look("friends");
        Tap(Chat.Members[9030].Name);
        See("TalkRoom");

        Say("謝謝你加我");
        Read("別客氣，街坊嘛。");
        TapTwice("stampButton");
        Look("stamps");
        Escape();
        Until(static () => !Offers("closeStamps"));
        Tap("stampButton");
        Tap("stamps/stamp", 1);
        Until(() => Room.MessageCount.Value == 6);
        Wait(1);
        Look("talked");
        Escape();
        Reach("FriendTop");

        Restart();
        ComeHome();
        Assert.Equal((6, 0), (PeerRoom(9030).MessageCount.Value, PeerRoom(9030).UnreadCount.Value));
        Assert.Equal(1, Chat.UnreadCount.Value);
    }

    [Journey]
    public void A_message_that_comes_on_the_way_back_is_read_before_the_rooms_come()
    {
        TapFooter("chat");
        Reach("FriendTop");
        Tap("addFriend");
        Reach("AddFriend");
        Mishaps.Next["GetAllFriendRequestsAsync"] = Mishaps.Next["GetChatContextAsync"] = Mishap.Refused;
        Tap("back");
        Agree(Mishaps.Excuse);
        Reach("FriendTop");
        Tap("friends");
        Until(static () => All<ChatMemberPanelPresenter>() is not []);
        Tap("addFriend");
        Reach("AddFriend");
        Tap("back");
        Reach("FriendTop");
    }

    [Journey]
    public void Requests_are_approved_and_friends_let_go()
    {
        TapFooter("chat");
        See("FriendTop");
        Tap("requests");
        See("FriendRequestList");
        var (waiting, latest) = (All<FriendApprovePanelPresenter>().Count(), Meet());
        Await(latest.Service<IChat>().SendFriendRequestAsync(Uid));
        Until(() => All<FriendApprovePanelPresenter>().Count() > waiting);
        Await(latest.Service<IChat>().CancelRequestAsync(Uid));
        var popular = OnServer(player =>
        {
            // Only people have limits.
            var other = Server.Get<Players>().Register();
            other.Circle.Friends.AddRange(Enumerable.Repeat(0u, GameRules.FriendPlaces));
            other.Circle.Asked.Add(player.Uid);
            player.Circle.AskedBy.Add(other.Uid);
            return other.Uid;
        });
        Tap("approveAll");
        Agree("有些玩家的好友人數已達上限");
        Reach("FriendRequestList");
        OnServer(_ => Server.Get<Players>().Get(popular).Circle.Friends.Clear());
        Tap("approveAll");
        Reach("FriendConfirmResultPopup");
        Tap("ok");
        Read(Term.Chat.EmptyListApproval.GetTerm());
        Assert.Equal(15, Chat.Members.FriendCount);
        Look("approved");
        Tap("back");
        Reach("FriendTop");
        Tap("back");
        Reach("HomeMain");

        TapFooter("menu");
        Reach("Menu");
        Tap("friends");
        Reach("MenuFriend");
        OnServer(static player => player.Circle.Meters = player.Circle.Friends.ToDictionary(static friend => friend, static _ => new MeterState { Points = 15 }));
        Tap("list");
        See("FriendList");
        Assert.All(All<FriendInfoPanelPresenter>(), static row => Assert.Equal(0.5f, row.Meter.MeterImage.FillAmount, 2));
        Open(new FriendMeterBonusPopupSceneArgs(9008));
        See("FriendMeterBonusPopup");
        Tap("ok");
        Reach("FriendList");
        Tap("breakUp");
        See("BreakupFriendsPopup");
        Tap("ok");
        See("BreakupFriendsConfirmationPopup");
        Tap("ok");
        Until(() => Chat.Members.FriendCount == 1);
        Wait(1);
        Look("after");
        Tap("history");
        See("FriendHistory");
        Read("茶行老闆");

        // The room whose stream carried all rooms of two is among those that have gone.
        Await(Chat.RefreshChatInfo());
        Assert.False(Chat.ChatRooms.ContainsKey(ChatContext.GetPeerRoomId(9007)));
        for (var tries = 0; tries < 20 && PeerRoom(9008).UnreadCount.Value == 0; tries++)
        {
            // What is said before the next stream is open gets lost.
            Speak(9008, ChatContext.GetPeerRoomId(9008), "還好你沒刪我");
            Wait(1);
        }

        Assert.Equal("還好你沒刪我", PeerRoom(9008).LatestMessage.Value?.GetText());
    }

    [Journey(Traveller.Beginner)]
    public void Words_are_composed_pasted_and_sent_with_the_enter_key()
    {
        Await(Chat.NavigateToTalkRoom(ChatContext.GetPeerRoomId(9001)));
        Reach("TalkRoom");
        Tap("input");
        Input.Compose("ㄔㄚˊ", 3);
        Wait(0.2f);
        Look("composing");
        Input.Compose("", 0);
        Input.Type("茶");
        Wait(0.2f);
        Clipboard.Text = "要喝幾泡才夠呢？" + string.Concat(Enumerable.Repeat("一泡又一泡，", 8));
        Input.Strike(Key.V, KeyModifiers.Control);
        Wait(0.2f);
        Input.Strike(Key.Enter);
        Read("說到這個，我去泡一壺。");
        Assert.Equal("", The<InputField>().Text);
        Read("茶要喝幾泡才夠呢？");
        Look("sent");
    }

    [Journey(Traveller.Beginner)]
    public void One_types_on_while_the_last_line_is_still_under_way()
    {
        Await(Chat.NavigateToTalkRoom(ChatContext.GetPeerRoomId(9001)));
        Reach("TalkRoom");
        using var isThere = new ManualResetEventSlim();
        Mishaps.Omen = call =>
        {
            if (call == "SubmitTextAsync")
            {
                isThere.Wait(TimeSpan.FromMinutes(2));
            }
        };
        Tap("input");
        Say("茶泡好了嗎");
        Say("我帶");
        Input.Type("杯子");
        isThere.Set();
        Read("茶泡好了嗎");
        Wait(0.5f);
        Assert.Equal("我帶杯子", The<InputField>().Text);

        isThere.Reset();
        Mishaps.Next["SubmitTextAsync"] = Mishap.Refused;
        Say("");
        Say("過去");
        isThere.Set();
        Agree(Mishaps.Excuse);
        Reach("TalkRoom");
        Tap("input");
        Say("");
        Read("我帶杯子過去");

        static void Say(string text)
        {
            Input.Type(text);
            Wait(0.2f);
            Input.Strike(Key.Enter);

            // Quick fingers are there with the next frame.
            Wait(0.01f);
        }
    }

    [Journey(Traveller.Beginner)]
    public void A_swipe_leads_out_of_a_room_unless_there_is_something_to_read()
    {
        Await(Chat.NavigateToTalkRoom(ChatContext.GetPeerRoomId(9001)));
        Reach("TalkRoom");
        NavigationService.Current.ShowMessagePopUpAsync("", "連線不太穩定。").Subscribe();
        Reach("OkCancelPopUp");
        Swipe();
        Reach("OkCancelPopUp");
        Agree();
        Reach("TalkRoom");
        Tap("stampButton");
        Swipe();
        Reach("HomeMain");

        static void Swipe()
        {
            Input.Point(new(60, 600));
            Input.HoldButton(0, isDown: true);
            Wait(0.1f);
            Input.Point(new(600, 600));
            Input.HoldButton(0, isDown: false);
            Wait(0.1f);
        }
    }

    [Journey(Traveller.Beginner)]
    public void A_message_that_comes_while_one_types_has_the_keys()
    {
        Await(Chat.NavigateToTalkRoom(ChatContext.GetPeerRoomId(9001)));
        Reach("TalkRoom");
        Tap("input");
        Input.Type("我還沒");
        Wait(0.2f);
        NavigationService.Current.ShowMessagePopUpAsync("", "連線不太穩定。").Subscribe();
        Reach("OkCancelPopUp");
        Input.Type("寫完");
        Input.Strike(Key.Enter);
        Reach("TalkRoom");
        Wait(1);
        Assert.Equal("我還沒", The<InputField>().Text);
    }

    [Journey]
    public void A_group_is_made_renamed_and_given_a_note()
    {
        TapFooter("chat");
        Reach("FriendTop");
        Tap("groups");
        Look("groups");
        Tap("add");
        See("CreateGroupPopup");
        Type("groupName", "宵夜團");
        Input.Strike(Key.Enter);
        Wait(0.5f);
        Tap("chooseEmblem");
        See("GroupImageSettingPopup");
        Tap("cells/stamp", 5);
        Tap("ok");
        Reach("CreateGroupPopup");
        Tap("choose");
        See("AddRoomMember");
        Tap("user", 0);
        Tap("user", 2);
        Look("chosen");
        Tap("ok");
        See("CreateGroupPopup");
        Tap(Places.Of(All<TextElement>().Single(static text => text.Text == Term.Chat.SelectMember.GetTerm()).SceneObject).Center);
        Reach("AddRoomMember");
        Tap("user", 1);
        Escape();
        Reach("CreateGroupPopup");
        Tap("ok");
        See("TalkRoom");
        Assert.Equal(("宵夜團", 3), (Room.Name.Value, Room.Members.Count));

        Tap("roomMenu");
        Look("menu");
        Tap(Term.Chat.CommandEditGroup.GetTerm());
        See("GroupInfoPopup");
        Type("groupName", "早餐團");
        Tap("ok");
        Read("從 宵夜團 變更至 早餐團");

        var (group, members) = (Room.RoomId, Room.Members);
        Choose(Term.Chat.CommandInviteMember);
        See("AddRoomMember");
        Assert.DoesNotContain(members, static member => member != Uid && Shows(ChatMember.GetOrAdd(member).Name));
        Escape();
        Reach("TalkRoom");

        Choose(Term.Chat.CommandNote);
        See("NoteTop");
        Tap("writeFirst");
        See("NoteEdit");
        Tap("post");
        Agree("沒有文字也沒有貼圖");
        Reach("NoteEdit");
        Type("draft", "明天六點,豆漿店見");
        Tap("chooseStamp");
        Look("stamps");
        Tap("stamps/stamp", 2);
        Look("written");
        Tap("reselectStamp");
        Tap("stamps/stamp", 3);
        Tap("post");
        See("NoteTop");
        Wait(5);
        Tap("comment");
        See("NoteDetail");
        Say("我先去佔位子");
        Tap("like");
        Look("commented");
        Tap("likes");
        See("NoteLike");
        Assert.Equal(3, All<UserInfoPanelPresenter>().Length);
        Escape();
        Reach("NoteDetail");
        Tap("edit");
        See("NoteEdit");
        Type("draft", "明天七點,豆漿店見");
        Tap("post");
        See("NoteDetail");
        Read("明天七點,豆漿店見");
        Escape();
        Reach("NoteTop");

        Await(Chat.NavigateToPeer(members.First(static member => member != Uid)));
        Reach("TalkRoom");
        Escape();
        Reach("NoteTop");
        Read("早餐團");
        Tap("write");
        Reach("NoteEdit");
        Type("draft", "油條歸我");
        Tap("post");
        Reach("NoteTop");
        Assert.Equal(2, Await(Solvane.Quorin.Areas.Chat.Scripts.Note.Note.GetNotes(group)).Length);
        Escape();
        Reach("TalkRoom");
        Read("明天七點,豆漿店見");
    }

    [Journey]
    public void A_board_follows_the_notes_of_others_while_it_is_looked_at()
    {
        var other = Meet();
        var id = ChatRoomId.Peer(Uid, other.Uid);
        Await(other.Service<IChat>().SubmitTextAsync(id.X, id.Y, id.ChatRoomIdType, "吃過了嗎？"));
        for (var day = 1; day <= 24; day++)
        {
            // No faster than the server takes them.
            Skip(TimeSpan.FromSeconds(1));
            Write($"第{day}天{string.Concat(Enumerable.Repeat("，豆漿又喝完了", day % 5 * 6))}。");
        }

        Await(Chat.NavigateToTalkRoom(id));
        Reach("TalkRoom");
        Choose(Term.Chat.CommandNote);
        Reach("NoteTop");
        Read("24");
        var topic = Write("豆漿喝完了").Topic.TopicId;
        Read("豆漿喝完了");
        Look("many");
        Await(other.Service<IChat>().AddLikeToNoteTopicAsync(id.X, id.Y, id.ChatRoomIdType, topic));
        Until(static () => All<NotePanelPresenter>().Any(static note => note.LikeCountText.Text == "1"));
        The<NoteListPresenter>().ScrollViewer.ContentHost.ScrollRect.VerticalNormalizedPosition = 0;
        Read("第1天");
        Look("oldest");

        Await(NoteDetail.NavigateToNoteDetail(id, topic, isDirectComment: true));
        Reach("NoteDetail");
        Say("我去買");
        Tap("reply/delete");
        Read(Term.Chat.DeleteCommentConfirm.GetTerm());
        Await(other.Service<IChat>().AddLikeToNoteTopicAsync(id.X, id.Y, id.ChatRoomIdType, topic));
        Until(static () => The<NotePanelPresenter>().LikeCountText.Text == "2");
        Agree(Term.Chat.DeleteCommentConfirm.GetTerm(), Term.Chat.DeletedComment.GetTerm());
        Reach("NoteDetail");
        Assert.Empty(All<NoteCommentPanelPresenter>());
        Escape();
        Reach("NoteTop");

        Escape();
        Reach("TalkRoom");
        var earlier = Traffic.Calls.Count;
        var last = Write("油條也是").Topic.TopicId;
        Read("油條也是");
        Wait(1);
        Assert.DoesNotContain(nameof(IChat.GetNoteTopicsAsync), Traffic.Calls.Skip(earlier));
        Await(other.Service<IChat>().DeleteNoteTopicAsync(id.X, id.Y, id.ChatRoomIdType, last));
        Tap(All<ChatNoteMessagePresenter>().Single(static message => message.MessageText.Text == "油條也是").OpenNoteButton);
        Agree(Term.Chat.NoteDeleted.GetTerm());
        Reach("TalkRoom");

        NoteTopicDetailResponse Write(string text) => Await(other.Service<IChat>().AddNoteTopicAsync(id.X, id.Y, id.ChatRoomIdType, text, 0));
    }

    [Journey]
    public void A_long_name_stays_whole_when_a_group_gets_another_picture()
    {
        const string name = "裁縫姊姊,珍奶半糖,茶行...";
        OpenTeam();
        var (id, icon) = (Room.RoomId, Room.Icon.Value);
        OnServer(player => Server.Get<TalkGroups>().Describe(player, id, name, icon));
        Until(static () => Room.Name.Value == name);
        Choose(Term.Chat.CommandEditGroup);
        Reach("GroupInfoPopup");
        Tap("chooseEmblem");
        Reach("GroupImageSettingPopup");
        Tap("cells/stamp", 5);
        Tap("ok");
        Reach("GroupInfoPopup");
        Tap("ok");
        Until(() => OnServer(_ => Server.Get<TalkRooms>().Peek(id)!.Icon != icon));
        Assert.Equal(name, OnServer(_ => Server.Get<TalkRooms>().Peek(id)!.Name));
    }

    [Journey]
    public void A_material_is_given_to_a_member()
    {
        OpenTeam();
        Look("log");
        Await(new PresentSendInfo(Room).NavigateToRecipientSelect());
        See("PresentRecipientSelect");
        Tap("user");
        See("PresentMaterialListScene");
        var material = The<PresentMaterialListScene>().Browser.Items[0].AccessoryMaterial;
        var (id, held) = (material.AccessoryMaterialId, material.Num);
        Tap(The<AccessoryMaterialThumbnailPresenter>());
        See("PresentNumPopup");
        Tap("ok");
        See("PresentConfirmPopup");
        Tap("ok");
        See("OkCancelPopUp");
        Read(Term.Chat.PresentSendDoneTitle.GetTerm());
        Tap("ok");
        See("PresentMaterialListScene");
        Assert.Equal(held - 1, User.AccessoryMaterialList.All.Single(other => other.AccessoryMaterialId == id).Num);
        Escape();
        Reach("PresentRecipientSelect");
        Escape();
        Reach("TalkRoom");
        Read("已送禮給");
        Look("thanked");
    }

    [Journey(Traveller.Beginner)]
    public void A_declined_invitation_does_not_come_back()
    {
        TapFooter("chat");
        Reach("FriendTop");
        Tap("groups");
        Tap("廟口泡茶會");
        See("TalkRoom");
        Tap("leave");
        Reach("HomeMain");
        TapFooter("chat");
        Reach("TalkRoom");
        Tap("decline");
        Reach("HomeMain");
        TapFooter("chat");
        Reach("FriendTop");
        Assert.False(Shows("廟口泡茶會"));
        Tap("friends");
        Type("search", "沒有這個人");
        Read("找不到這個名稱的聊天室");
        Tap("groups");
        Read("還沒有群組");
    }

    [Journey(Traveller.Beginner)]
    public void An_invitation_is_accepted_and_the_group_left()
    {
        TapFooter("chat");
        Reach("FriendTop");
        Tap("groups");
        Tap("廟口泡茶會");
        See("TalkRoom");
        Tap("members");
        See("TalkRoomMemberList");
        Escape();
        Reach("TalkRoom");
        Tap("accept");
        Read("加入了群組");
        Say("大家好");
        Until(() => Room.MessageCount.Value == 4);
        Look("joined");
        Choose(Term.Chat.CommandLeaveGroup);
        See("OkCancelPopUp");
        Tap("ok");
        See("FriendTop");
        Assert.False(Shows("廟口泡茶會"));
    }

    [Journey(Traveller.Beginner)]
    public void An_article_is_shared()
    {
        Tap("news");
        Reach("News");
        Tap("Panel");
        Reach("NewsDetailPopup");
        Tap("share");
        See("NewsShare");
        Tap("friends");
        Hold("茶行老闆");
        Reach("UserProfile");
        Escape();
        Reach("NewsShare");
        Tap("茶行老闆");
        See("TalkRoom");
        Tap("openNews");
        See("NewsDetailPopup");
        Escape();
        Reach("TalkRoom");
        OnServer(player => Server.Get<Talk>().Post(Room.RoomId, player, new NewsMessage("燈會", null)));
        Read("燈會");
        Assert.Equal(Visibility.Collapsed, All<NewsShareMessagePresenter>().Single(static message => message.MessageText.Text == "燈會").OpenNewsButton.GetComponent<UIElement>()!.Visibility.Value);
        Escape();
        Reach("NewsShare");
        Escape();
        Reach("News");
    }

    [Journey]
    public void A_stranger_writes_and_nothing_is_lost_while_the_server_is_away()
    {
        using var stranger = Meet();
        var id = ChatRoomId.Peer(Uid, stranger.Uid);
        Write("你好，<b>我們</b>一起打過嗎？");
        Until(() => Chat.UnreadCount.Value == 2);
        Look("noticed");
        Await(Chat.NavigateToTalkRoom(id));
        See("TalkRoom");
        Read("<b>我們</b>");

        LoseServer(3);
        Write("斷線的時候說的話");
        Read("斷線的時候說的話", 30);
        Assert.Equal(FriendRequestResultType.RequestSent, Await(stranger.Service<IChat>().SendFriendRequestAsync(Uid)).Result);
        Tap("befriend");
        See("FriendConfirmPopup");
        Tap("ok");
        See("FriendConfirmResultPopup");
        Tap("ok");
        Reach("TalkRoom");
        Until(() => !Offers("befriend"));
        Look("friends");

        void Write(string text) => Await(stranger.Service<IChat>().SubmitTextAsync(id.X, id.Y, id.ChatRoomIdType, text));
    }

    [Journey]
    public void Whoever_blocks_a_stranger_in_their_talk_is_led_out_of_it()
    {
        TapFooter("chat");
        Reach("FriendTop");
        HearFromStranger();
        Block();
        Tap("ok");
        Reach("FriendTop");

        HearFromStranger();
        Block();
        Escape();
        Reach("TalkRoom");

        void HearFromStranger()
        {
            using var stranger = Meet();
            var id = ChatRoomId.Peer(Uid, stranger.Uid);
            Await(stranger.Service<IChat>().SubmitTextAsync(id.X, id.Y, id.ChatRoomIdType, "要不要買燈油？"));
            Await(Chat.NavigateToTalkRoom(id));
            Reach("TalkRoom");
        }

        void Block()
        {
            Tap("block");
            Reach("BlackListPopup");
            Tap("ok");
            Read("已加入封鎖名單");
            Reach("BlackListPopup");
        }
    }

    [Journey]
    public void Whoever_loses_a_friend_in_the_middle_of_a_talk_can_ask_why()
    {
        Open(new TalkRoomSceneArgs { RoomId = ChatContext.GetPeerRoomId(9008) });
        Reach("TalkRoom");
        Await(Server.TakeTurnAsync(9008, player => Server.Get<Friends>().BreakUp(player, Uid)));
        Read("你們目前不是好友");
        Say("怎麼了？");
        Look();
        Assert.False(Chat.Members.IsFriend(9008));
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void Whoever_has_been_blocked_is_told_that_nothing_gets_through()
    {
        var other = Meet();
        var id = ChatRoomId.Peer(Uid, other.Uid);
        Await(other.Service<IChat>().SubmitTextAsync(id.X, id.Y, id.ChatRoomIdType, "別再傳了。"));
        Await(Chat.NavigateToTalkRoom(id));
        Reach("TalkRoom");
        Await(other.Service<IUser>().AddBlackListAsync(Uid));
        Tap("input");
        Input.Type("為什麼？");
        Wait(0.2f);
        Input.Strike(Key.Enter);
        Read("目前無法傳送訊息給這位玩家");
        Wait(0.5f);
        Input.Type("喂");
        Input.Strike(Key.Escape);
        Reach("TalkRoom");
        Assert.Equal("為什麼？", The<TalkRoomSubmitPanelPresenter>().MessageInput.Text);
        Tap("befriend");
        Reach("FriendConfirmPopup");
        Tap("ok");
        Read("目前無法向");
        See("FriendConfirmResultPopup");
    }

    [Journey]
    public void Notices_go_on_after_a_lost_connection()
    {
        var room = ChatContext.GetPeerRoomId(9007);
        Speak(9007, room, "在忙嗎？");
        Read("在忙嗎？");
        LoseServer(3);
        for (var tries = 1; tries < 20 && !Shows("剛剛斷線了"); tries++)
        {
            // What is said before the next stream is open gets lost.
            Speak(9007, room, $"剛剛斷線了{tries}次？");
            Wait(1);
        }

        Until(static () => !Shows("剛剛斷線了"));
        Speak(9007, room, "回來就好");
        Read("回來就好");
        Assert.Single(CampNotificationManager.Current.Notifications, static notice => notice.Content == "回來就好");
        Wait(1);
        Look("noticed");
        Tap(The<FooterNotificationTalkMessageContentPresenter>());
        See("TalkRoom");
        Escape();
        Reach("FriendTop");
        Escape();
        Reach("HomeMain");

        using var stranger = Meet();
        Await(stranger.Service<IChat>().SendFriendRequestAsync(Uid));
        Read("想和你成為好友");
        Wait(1);
        Look("asked");
        Tap(The<FooterNotificationGenericContentPresenter>().NavigationButton);
        Reach("FriendTop");
    }

    [Journey]
    public void Words_that_were_not_sent_go_to_no_other_room_or_are_asked_for()
    {
        OpenTeam();
        Type("input", "今晚九點，別遲到");
        Await(Chat.NavigateToPeer(9008));
        Reach("TalkRoom");
        Until(() => Room.PeerUid == 9008);
        Assert.Equal("", The<TalkRoomSubmitPanelPresenter>().MessageInput.Text);
        Escape();
        Until(() => Room.Name.Value == Team);
        Assert.Equal("", The<TalkRoomSubmitPanelPresenter>().MessageInput.Text);
    }

    [Journey]
    public void Older_messages_come_as_the_log_is_pulled()
    {
        OpenTeam();
        for (var pulls = 0; pulls < 12 && !Shows("今晚誰要去巡？"); pulls++)
        {
            Drag(new(560, 900), new(560, 300));
            Wait(1);
        }

        Read("今晚誰要去巡？");
        Look("top");
        Speak(9007, Room.RoomId, "人呢？都到哪裡了");
        Read("人呢？");
        Look("news");
        Tap("news");
        Until(() => !Offers("news"));
        Read("九點，廟口，不見不散。");
        Look("end");

        Open(new InvitationTalkListSceneArgs(default, static _ => System.Reactive.Linq.Observable.Return(Unit.Default)));
        See("InvitationTalkList");
    }

    [Journey]
    public void Whoever_has_missed_much_reads_on_from_there()
    {
        OpenTeam();
        var team = Room.RoomId;
        Escape();
        Reach("FriendTop");
        for (var cat = 1; cat <= 45; cat++)
        {
            Speak(9007, team, $"屋頂上走過第{cat}隻貓");
        }

        Tap(Team);
        Reach("TalkRoom");
        foreach (var (last, later) in new[] { (15, 17), (35, 37), (45, 46) })
        {
            Input.Point(Screen.Size / 2);
            Input.Strike(Key.End);
            Wait(1);
            Read($"第{last}隻貓");
            Assert.False(Shows($"第{later}隻貓"));
        }
    }

    private static ChatRoom PeerRoom(uint uid) => Chat.ChatRooms[ChatContext.GetPeerRoomId(uid)];

    private static void Choose(Term.Chat command)
    {
        Until(() => Eyes.IsCalm);
        if (!Offers("commands/command"))
        {
            Tap("roomMenu");
        }

        Tap(command.GetTerm());
    }

    private static void Say(string text)
    {
        Type("input", text);
        Tap("send");
        Until(() => The<InputField>().Text.Length == 0);
        Read(text);
    }

    private static void OpenTeam()
    {
        TapFooter("chat");
        Reach("FriendTop");
        Tap("favorites");
        Tap(Team);
        Reach("TalkRoom");
    }
}
