using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Walkthrough;

/// <summary>What the journeys through guilds and unions share.</summary>
internal abstract class GuildJourneysBase : Journeys
{
    protected static GuildStatus Guild => GuildModel.Instance().GuildStatus.Value!;

    protected T Ask<T>(Func<Guilds, T> question) => OnServer(_ => question(Server.Get<Guilds>()));

    protected static void OpenGuild()
    {
        TapFooter("guild");
        Reach("MyGuildTop");
    }

    /// <summary>Taps a button of the card that names a guild or a player.</summary>
    protected static void TapOn(string name, Func<GuildListItemPresenter, Button> button) =>
        Tap(button(All<GuildListItemPresenter>().First(card => card.GuildName.Text == name || card.User.UserName!.Name.Text == name)));

    protected static void Choose(string field, string choice)
    {
        Tap(field);
        Reach("SelectListPopup");
        Tap(choice);
    }

    /// <summary>Lets the time pass until then in the present hour.</summary>
    protected void SkipTo(int minute, int second = 0) => Skip(new TimeSpan(0, minute, second) - new TimeSpan(0, Clock.Now.Minute, Clock.Now.Second));

    /// <summary>Reads what a lesson says, one message after the other.</summary>
    protected void Listen(params string[] messages)
    {
        foreach (var words in messages)
        {
            Read(words);
            Watch("lesson", 1);
            Until(() =>
            {
                Tap(new Vector2(320, 20));
                return !Shows(words);
            });
        }
    }

    /// <summary>Sets the tours for members to one of their steps.</summary>
    protected void Begin(GuildTutorialStatus step)
    {
        OnServer(player => player.Sections.Set(new GuildLessonState { Guild = step }));
        var lessons = ApplicationContext.Current.Tutorial!;
        (lessons.GuildTutorialStatus, lessons.GuildBattleTutorialStatus) = (step, GuildBattleTutorialStatus.None);
    }

    /// <summary>Lets the residents make up their minds.</summary>
    protected void Deliberate()
    {
        Skip(ResidentGuilds.Deliberation);
        Await(Server.CatchUpAsync());
    }
}

internal sealed class GuildJourneys : GuildJourneysBase
{
    private static GuildTutorialStatus Lesson => ApplicationContext.Current.Tutorial!.GuildTutorialStatus;

    [Journey(Traveller.Beginner)]
    public void A_beginner_is_led_into_a_guild_and_greets_it()
    {
        TapFooter("guild");
        Listen("各種好處", "一起參加公會戰");
        Follow("適合你的公會吧");
        Listen("方便參加");
        See("IndependentRecommendQAEntryTimeScene");
        Tap("19:00");
        Wait(6);
        Look("pointer");
        Tap("next");
        See("IndependentRecommendQAScaleScene");
        Tap("中型（6～10人）");
        Tap("next");
        Listen("選一個喜歡的");
        See("IndependentRecommendGuild");
        Assert.Equal("雲海列車長", All<GuildListItemPresenter>()[0].Model!.Name);
        TapOn("雲海列車長", static card => card.ActionButton);
        Agree("要申請加入", "加入雲海列車長了");
        Listen("歡迎加入公會", "冒險、聊天", "從這裡參加", "時段是20:20");
        Follow("打聲招呼");
        Until(static () => Lesson == GuildTutorialStatus.GuildMaster);
        Reach("MyGuildTop");
        Type("input", "大家好");
        Tap("send");
        Read("大家好");
        Tap("stampButton");
        Escape();
        Until(static () => !Offers("closeStamps"));
        Reach("MyGuildTop");
        Wait(6);
        Look("talk");
        Assert.Equal(7, Guild.MemberNum.Value);
    }

    [Journey]
    public void What_others_do_in_the_guild_shows_while_the_player_looks_at_it()
    {
        JoinGuild(1);
        OpenGuild();
        var uid = Meet().Uid;
        OnServer(_ =>
        {
            var (guilds, players) = (Server.Get<Guilds>(), Server.Get<Players>());
            var (guild, newcomer) = (guilds.Get(1), players.Get(uid));
            newcomer.Name = "新來的";
            guilds.Admit(guild, newcomer);
            guilds.Appoint(guild, players.Get(guild.MasterUid), [uid]);
        });

        Read("新來的成為副會長！");
        See("MyGuildTop");
    }

    [Journey]
    public void The_fortune_that_the_guild_chat_tells_goes_into_battle()
    {
        JoinGuild(1);
        foreach (var done in Enum.GetValues<ConciergeRecommendAction>().Where(static advice => advice != ConciergeRecommendAction.ChatOmikuji))
        {
            Await(new SolvaneClient().Concierge.LogRecommendActionAcceptanceAsync(done, default));
        }

        TapFooter("menu");
        Reach("Menu");
        TapFooter("home");
        Reach("HomeMain");
        Read("求支籤");
        Look("advice");
        Tap("concierge/balloon");
        Reach("TalkRoom");
        Type("input", "早安");
        Tap("send");
        Read("今天的運勢");
        See("TalkRoom");

        OnServer(player =>
        {
            player.Accessories.ForEach(static piece => piece.Luck = 999);
            player.DeckOf(player.Role).Accessories = Server.Get<DeckAdvice>().AccessoriesFor(player, player.DeckOf(player.Role));
        });
        StartQuest(10102, QuestDifficulty.None);
        WinQuest();
        Reach("QuestBattleResult");
        Assert.Matches("[↑↓]", All<BattleResultLuckBonusUserPresenter>()[0].LuckText.Text);
        ReadResult();
    }

    [Journey]
    public void A_request_is_withdrawn_and_an_invitation_accepted()
    {
        TapFooter("guild");
        See("IndependentTop");
        Tap("search");
        See("GuildSearchCondition");
        Choose("atmosphere", "專注公會戰");
        Reach("GuildSearchCondition");
        Tap("search");
        See("GuildSearch");
        Tap(The<GuildListItemPresenter>().DetailButton);
        Reach("OtherGuildTop");
        Read("廟口守燈人");
        Wait(1);
        Look();
        Tap("visitHistory");
        Read("128場");
        Tap("moreHistory");
        Reach("MoreBattleHistoryScene");
        Escape();
        Reach("OtherGuildTop");
        Tap("visitTop");
        Tap("join");
        Agree("要申請加入", "已申請加入");
        Reach("OtherGuildTop");
        Tap("leave");
        Reach("GuildSearch");
        Escape();
        Reach("GuildSearchCondition");
        Escape();
        Reach("IndependentTop");
        Tap("requests");
        See("IndependentJoinRequests");
        Tap("undo");
        Agree("要取消加入", "已取消加入");
        Read("目前沒有申請中的公會");
        Deliberate();
        Assert.Null(Ask(static guilds => guilds.Of(Uid)));

        Reach("IndependentJoinRequests");
        Escape();
        Reach("IndependentTop");
        Tap("friendGuilds");
        See("FriendGuilds");
        Escape();
        Reach("IndependentTop");
        Tap("seek");
        Reach("RequestInviteUserSettingScene");
        Type("comment", "晚上都在，會補血。");
        Tap("start");
        Agree("已開始徵求");
        See("RequestInviteUserSettingScene");
        Assert.False(The<GuildCall>().UpdateButton.Interactable);
        Deliberate();
        Escape();
        See("IndependentTop");
        Tap("invitations");
        See("IndependentRecruitList");
        Tap("undo");
        Agree("要拒絕", "已拒絕");
        Reach("IndependentRecruitList");
        var name = The<GuildListItemPresenter>().Model!.Name;
        Tap("action");
        Agree($"要加入{name}", $"加入{name}了");
        Reach("MyGuildTop");
        Assert.Equal(name, Guild.Name.Value);
        Assert.False(Ask(static guilds => guilds.All.Any(static guild => guild.Invites(Uid) || guild.IsAskedBy(Uid))));
    }

    [Journey]
    public void Who_waits_for_a_guild_s_answer_is_led_into_it()
    {
        const long TeaFriends = 1;
        TapFooter("guild");
        Reach("IndependentTop");
        OnServer(player => Server.Get<Recruiting>().Ask(Server.Get<Guilds>().Get(TeaFriends), player));
        Deliberate();
        Reach("MyGuildTop");
        Assert.Equal("半山茶友會", Guild.Name.Value);
    }

    [Journey]
    public void A_call_is_updated_only_where_it_differs()
    {
        TapFooter("guild");
        Reach("IndependentTop");
        Tap("seek");
        Reach("RequestInviteUserSettingScene");
        Type("comment", "會補血❤️");
        Tap("start");
        Agree("已開始徵求");
        ComeBack();
        Assert.False(The<GuildCall>().UpdateButton.Interactable);
        Type("comment", "");
        Tap("update");
        Agree("已更新徵求");
        ComeBack();
        Assert.True(The<GuildCall>().UpdateButton.Interactable);

        static void ComeBack()
        {
            Reach("RequestInviteUserSettingScene");
            Escape();
            Reach("IndependentTop");
            Tap("seek");
            Reach("RequestInviteUserSettingScene");
        }
    }

    [Journey]
    public void What_guilds_have_answered_meanwhile_is_refused()
    {
        const long TeaFriends = 1;
        const long NightWatch = 2;
        const long Snackers = 5;
        OnServer(player =>
        {
            var (guilds, recruiting) = (Server.Get<Guilds>(), Server.Get<Recruiting>());
            recruiting.Ask(guilds.Get(NightWatch), player);
            recruiting.Ask(guilds.Get(Snackers), player);
            recruiting.Invite(guilds.Get(TeaFriends), Server.Get<Players>().Peek(guilds.Get(TeaFriends).MasterUid)!, Uid);
        });
        TapFooter("guild");
        Reach("IndependentTop");
        Tap("invitations");
        Reach("IndependentRecruitList");
        OnServer(_ => Recruiting.DropInvitation(Server.Get<Guilds>().Get(TeaFriends), Uid));
        Tap("undo");
        Agree("要拒絕", "已經不在了");
        Reach("IndependentRecruitList");
        Escape();
        Reach("IndependentTop");
        Tap("requests");
        Reach("IndependentJoinRequests");
        OnServer(_ => Recruiting.DropRequest(Server.Get<Guilds>().Get(Snackers), Uid));
        TapOn("夜市掃街團", static card => card.NagativeButton);
        Agree("要取消加入", "已經不在了");
        Reach("IndependentJoinRequests");
        Deliberate();
        Escape();
        Reach("MyGuildTop");
    }

    [Journey]
    public void A_guild_is_founded_and_finds_members()
    {
        OnServer(static player => player.Section<GuildLessonState>().Guild = GuildTutorialStatus.AfterJoined);
        ApplicationContext.Current.Tutorial!.GuildTutorialStatus = GuildTutorialStatus.AfterJoined;
        TapFooter("guild");
        Reach("IndependentTop");
        Tap("create");
        See("CreateGuild");
        Type("guildName", "燈火旅團一二三四五六");
        Choose("time1", "21:00");
        Reach("CreateGuild");
        Tap("create");
        See("CreatedNewGuild");
        Tap("guildTop");
        Listen("你的公會成立了", "變更公會的設定", "在服務處", "從這裡參加", "時段是21:00", "組成聯盟");
        Follow("開始募集成員");
        See("MyGuildTop");
        Assert.Equal(("燈火旅團一二三四", GuildTutorialStatus.End), (Guild.Name.Value, Lesson));

        Tap("recruit");
        Reach("RequestMemberSettingScene");
        Type("comment", "一起點燈吧！");
        Tap("start");
        Agree("已開始募集");
        See("RequestMemberSettingScene");
        Deliberate();
        Escape();
        See("MyGuildTop");
        Tap("requests");
        See("JoinRequetsScene");
        Tap("action");
        Agree("加入公會嗎", "加入公會了");
        Read("成員數 2/16");
        Until(static () => All<GuildListItemPresenter>().Length == 1);
        Reach("JoinRequetsScene");
        Tap("undo");
        Agree("要拒絕", "已拒絕");
        Read("目前沒有入會申請");
        Until(static () => Footer.Instance.GuildButton.Badge.Value == BadgeValue.None);

        Visit("invite", "InviteSearchConditionScene");
        Tap("search");
        See("InviteSearchScene");
        Tap("action");
        Agree("要邀請", "馬上就加入");
        Assert.Equal(3, Guild.MemberNum.Value);
        Reach("InviteSearchScene");
        Escape();
        Reach("InviteSearchConditionScene");
        Type("userName", "麵線加辣");
        Tap("searchName");
        Reach("InviteSearchScene");
        Tap("action");
        Agree("要邀請麵線加辣", "已邀請麵線加辣");
        Read("沒有符合條件的玩家");
        Reach("InviteSearchScene");
        Escape();

        Visit("invited", "InviteListScene");
        Tap("undo");
        Agree("要取消對", "已取消對");
        Read("目前沒有邀請中的玩家");
        Visit("invite", "InviteSearchConditionScene");
        Assert.Equal("麵線加辣", The<InputField>().Text);
        Visit("inviteFriend", "InviteFriend");
        var friend = All<GuildListItemPresenter>()[0].User.UserName!.Name.Text;
        Tap("action");
        Agree($"要邀請{friend}");
        Agree();
        Deliberate();
        Assert.Equal(4, Ask(static guilds => guilds.Of(Uid)!.Members.Count));

        Visit("inviteFriend", "InviteFriend");
        TapOn(friend, static card => card.DetailButton);
        See("OtherGuildTop");
        Escape();
        Reach("InviteFriend");
    }

    [Journey]
    public void A_master_runs_the_guild_hands_it_over_and_leaves()
    {
        LeadGuild(9002, 9003, 9008, 9019);
        OpenGuild();
        Wait(1);
        Look();
        Tap("like");
        Until(static () => Guild.LikeNum.Value == 1);
        Type("comment", "週末一起打石獅，請大家準時到。");
        Until(static () => Guild.Message.Value.StartsWith("週末", StringComparison.Ordinal));
        foreach (var tab in (string[])["tabMember", "tabPet", "tabHistory"])
        {
            Tap(tab);
            Wait(0.5f);
            Look(tab);
        }

        Tap("moreHistory");
        See("MoreBattleHistoryScene");
        Escape();
        Reach("MyGuildTop");
        Tap("moreFeeds");
        See("GuildFeedScene");
        Escape();
        OpenGuildAgain();

        Tap("settings");
        See("GuildSettings");
        Type("guildName", "守夜人");
        Choose("guildTitle", "一桌好茶");
        Until(static () => Guild is { Name.Value: "守夜人", Title.Value.TitleId: 2 });
        Reach("GuildSettings");
        Tap("subMaster");
        See("SelectUserListPopup");
        Tap("action");
        Agree("要任命房東", "職務變更了");
        Reach("SelectUserListPopup");
        Tap("back");
        Reach("GuildSettings");
        Tap("remove");
        Reach("SelectUserListPopup");
        Tap("action", 1);
        Agree("要請麵線加辣", "已離開公會");
        Read("4/16");
        Reach("SelectUserListPopup");
        Tap("back");
        Reach("GuildSettings");
        Tap("exit");
        Agree("公會長無法退出");
        Reach("GuildSettings");
        Tap("master");
        Agree("要選擇新的公會長");
        Reach("SelectUserListPopup");
        Tap("action");
        Agree("移交給房東", "職務變更了");
        See("GuildSettings");
        Assert.False(Offers("breakUp"));
        Tap("exit");
        Agree("要退出公會", "已退出公會");
        Reach("HomeMain");
        Assert.Equal((9002u, false), Ask(static guilds => (guilds.Of(9002)!.MasterUid, guilds.Of(9002)!.Has(Uid))));
        TapFooter("guild");
        Reach("IndependentTop");

        static void OpenGuildAgain()
        {
            Reach("MyGuildTop");
            OpenGuild();
        }
    }

    [Journey]
    public void Who_was_appointed_while_the_list_was_open_stays_in_office()
    {
        LeadGuild(9002, 9003);
        OpenGuild();
        Tap("settings");
        Reach("GuildSettings");
        Tap("subMaster");
        Reach("SelectUserListPopup");
        OnServer(player => Server.Get<Guilds>().Appoint(Server.Get<Guilds>().Managed(player), player, [9003]));
        Until(static () => Guild.SubMasters.Length == 1);
        Tap("action");
        Agree("要任命房東", "職務變更了");
        Assert.Equal([9002, 9003], Ask(static guilds => guilds.Of(Uid)!.Members.Where(static member => member.Type == MemberType.SubMaster).Select(static member => member.Uid).Order().ToArray()));
    }

    [Journey]
    public void Whoever_leaves_after_being_removed_reads_so()
    {
        JoinGuild(1);
        OpenGuild();
        Tap("settings");
        Reach("GuildSettings");
        Await(Server.TakeTurnAsync(Uid, player => Server.Get<Guilds>().Release(Server.Get<Guilds>().Own(player), Uid)));
        Tap("exit");
        Agree("要退出公會", "你現在沒有公會");
        Reach("GuildSettings");
    }

    [Journey]
    public void A_refused_change_is_taken_back_and_the_guild_broken_up()
    {
        LeadGuild(9002);
        OpenGuild();
        Tap("settings");
        Reach("GuildSettings");
        Type("guildName", "   ");
        Agree("請輸入公會名稱。");
        Reach("GuildSettings");
        Assert.Equal("燈火旅團", The<GuildSettingPresenter>().GuildName.Text);
        Type("guildName", "最後一晚");
        Until(static () => Guild.Name.Value == "最後一晚");
        Tap("breakUp");
        Agree("要解散公會嗎", "真的要解散", "公會已解散");
        Reach("HomeMain");
        Assert.Null(Ask(static guilds => guilds.Of(9002)));
    }

    [Journey]
    public void Whoever_joins_on_a_guilds_page_is_welcomed_at_their_next_visit()
    {
        Begin(GuildTutorialStatus.AfterJoined);
        Open(new OtherGuildTopSceneArgs { GuildId = 1 });
        Reach("OtherGuildTop");
        Tap("join");
        Agree("要申請加入", "加入半山茶友會了");
        Reach("MyGuildTop");
        TapFooter("home");
        Reach("HomeMain");
        TapFooter("guild");
        SkipTour("歡迎加入公會");
        Tap("cancel");
        See("MyGuildTop");
        Tap("tabTalk");
        Wait(1);
        OpenGuild();
        Until(static () => The<GuildTopTabPresenter>().MineTabGroups.SelectedTabIndex.Value == 0);
    }

    [Journey]
    public void The_tour_of_a_new_member_is_skipped()
    {
        Begin(GuildTutorialStatus.AfterJoined);
        JoinGuild(2);
        TapFooter("guild");
        SkipTour("歡迎加入公會");
        Tap("cancel");
        Reach("MyGuildTop");
        Assert.Equal(GuildTutorialStatus.End, Lesson);
        Tap("tabNavi");
        Look("member");
        Assert.False(Offers("recruit"));
        Tap("create");
        Agree("已加入公會的玩家無法使用");
    }

    [Journey]
    public void The_film_after_a_skipped_tour_leads_to_the_decks()
    {
        Begin(GuildTutorialStatus.GuildMaster);
        LeadGuild(9002);
        TapFooter("guild");
        SkipTour("你的公會成立了");
        Tap("ok");
        Pass("TutorialGuildBattleMovie");
        Until(static () => Shows("使用的牌組"), 60);
        Listen("使用的牌組", "使用牌組可於");
        Reach("GuildBattleDeckSelectScene");
    }

    [Journey]
    public void A_player_who_is_alone_follows_the_suggestion()
    {
        LeadGuild();
        Open(new GuildPromptPopupSceneArgs());
        See("GuildPromptPopup");
        Until(static () => The<GuildPromptBannersPresenter>().CurrentIndex == 1);
        Wait(0.5f);
        Tap(The<GuildPromptBannersPresenter>().Swipes);
        See("HelpPopup");
        Escape();
        Reach("GuildPromptPopup");
        Tap("another");
        Tap("action");
        Agree("就會解散", "要申請加入雲海列車長", "加入雲海列車長了");
        Reach("MyGuildTop");
        Assert.DoesNotContain("燈火旅團", Ask(static guilds => guilds.All.Select(static guild => guild.Name).ToArray()));
    }

    [Journey]
    public void Rankings_show_present_members_and_share_equal_places()
    {
        JoinGuild(4);
        OpenGuild();
        var skill = Server.Get<GameTables>().SkillOf(Server.Get<GameTables>().Skills.Keys.First());
        var battles = Guild.BattleHistory.Value!.BattleResponse;
        battles.UserRankings = [new() { RankName = "傷害排名", ValueSuffix = "點", Users = [new() { Uid = 9001, Rank = 1, Value = 990 }, new() { Uid = 9022, Rank = 4, Value = 120 }] }];
        battles.SkillRankings = [.. new[] { (Uid, 700), (9018u, 1900), (9020u, 1900) }.Select(use => new GuildBattleCommandSkillRankingResponse { Uid = use.Item1, Gp = use.Item2, CommandSkill = skill })];
        Tap("tabHistory");
        Read("1,900GP");
        Look();
        var rows = The<GuildBattleHistoryPresenter>().GetComponentsInChildren<GuildBattleHistoryRankingPlayerPresenter>();
        Assert.Equal([-1, 0, 0, 2], rows.Select(static row => Array.IndexOf(row.Medals, row.Medal.Sprite)));
    }

    [Journey]
    public void A_member_looks_around_and_finds_the_own_guild_again()
    {
        JoinGuild(4);
        OpenGuild();
        var slides = The<AvatarListViewScrollPresenter>();
        var first = slides.CurrentUser.Value;
        Tap(slides.Next);
        Assert.NotEqual(first, slides.CurrentUser.Value);
        Greet(The<GuildLobbyPresenter>().Avatars[0]);
        Hold("master/face");
        Reach("UserProfile");
        Escape();
        Reach("MyGuildTop");
        Tap("union");
        Reach("MyGuildUnionTop");
        TapOn("夜市掃街團", static card => card.DetailButton);
        Reach("OtherGuildTop");
        Assert.Equal("夜市掃街團", The<GuildTopScene>().GuildName.Text);
        Assert.False(Offers("battle"));
        Escape();
        Reach("MyGuildUnionTop");
        Escape();
        Reach("MyGuildTop");
        Assert.Equal("雲海列車長", The<GuildTopScene>().GuildName.Text);
        Assert.True(Offers("battle") && Offers("settings"));
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void What_the_guild_says_is_unread_only_while_the_player_is_away()
    {
        JoinGuild(4);
        OpenGuild();
        Tap("tabTalk");
        var room = ChatContext.Instance.ChatRooms[ChatRoomId.Guild(Guild.GuildId.Value)];
        Say("今晚誰要打石獅？");
        Read("今晚誰要打石獅？");
        Until(() => room.UnreadCount.Value == 0);
        TapFooter("home");
        Reach("HomeMain");
        Say("還缺一個。");
        Until(() => room.LatestMessage.Value!.GetText() == "還缺一個。");
        Assert.Equal(1, room.UnreadCount.Value);

        OpenGuild();
        Tap("tabTalk");
        Read("還缺一個。");
        Assert.Equal(0, room.UnreadCount.Value);
        Open(new UserProfileSceneArgs(9018));
        Reach("UserProfile");
        Say("人齊了。");
        Until(() => room.UnreadCount.Value == 1);
        Escape();
        Reach("MyGuildTop");
        Read("人齊了。");
        Assert.Equal((0, room), (room.UnreadCount.Value, ChatContext.Instance.FocusedChatRoom));
        Say("出發！");
        Read("出發！");
        Assert.Equal(0, room.UnreadCount.Value);

        void Say(string text) => Speak(9018, room.RoomId, text);
    }

    /// <summary>Taps an avatar in the yard twice. Whoever stands in front there is glad for a while, and then the strolling goes on.</summary>
    private void Greet(AvatarFigure avatar)
    {
        var avatars = The<GuildLobbyPresenter>().Avatars;
        var place = CommonCamera.Instance.MainUICamera.WorldToScreenPoint(avatar.Transform.Position + new Vector3(0, 0.5f, 0)).AsVector2();
        Tap(place);
        Until(() => IsAnyone(AvatarActionState.Glad));
        Tap(place);
        Watch("glad");
        Until(() => !IsAnyone(AvatarActionState.Glad));
        Until(() => IsAnyone(AvatarActionState.Walk));

        bool IsAnyone(AvatarActionState state) => avatars.Any(each => AvatarAction.GetActionState(each.AvatarAction.CurrentStateName ?? "") == state);
    }

    /// <summary>Goes from one of the office's screens to another.</summary>
    private void Visit(string button, string scene)
    {
        Until(static () => Eyes.IsCalm);
        Escape();
        Reach("MyGuildTop");
        Tap(button);
        See(scene);
    }

    /// <summary>Skips the tour at its greeting. The game then offers a film.</summary>
    private static void SkipTour(string greeting)
    {
        Read(greeting);
        Wait(1);
        Tap(The<TutorialSkipButtonPresenter>().SkipButton);
        Wait(1);
        Tap(The<TutorialSkipButtonPresenter>().ConfirmOkButton);
        Read("介紹影片");
        Reach("OkCancelPopUp");
    }

    /// <summary>Leafs through the summaries that come first, and taps what the lesson points at.</summary>
    private void Follow(string words)
    {
        Until(() =>
        {
            if (Eyes.IsCalm && Eyes.Scene?.SceneName == "TutorialSummaryPopup" && (Offers("done") || Offers("next")))
            {
                Tap(Offers("done") ? "done" : "next");
                Wait(0.5f);
            }

            return Shows(words);
        });
        Watch("lesson", 1);
        Tap(All<TutorialNavigator>().First(static guide => guide.IsStepVisible).CurrentStep!.GetComponentInChildren<SwapContainerElement>()!.TargetElement!);
    }
}
