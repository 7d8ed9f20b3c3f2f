using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Server;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

/// <summary>Everything before a guild fights, and the event for which its battles count. The clock starts on a Saturday at eight in the evening.</summary>
internal sealed class GuildPreparationJourneys : GuildJourneysBase
{
    private GuildMember Self => Ask(static guilds => guilds.Of(Uid)!.MemberOf(Uid)!);

    [Journey]
    public void A_master_enters_the_guild_and_gives_the_places_on_its_fields()
    {
        LeadGuild(9002, 9003, 9008);
        OpenGuild();
        Tap("battle");
        See("GuildBattleTop");
        Tap("enter");
        See("GuildBattleEntry");
        Tap("21:20 ～ 21:33");
        Tap("21:00 ～ 21:13");
        Tap("21:40 ～ 21:53");
        Agree("最多報名2個");
        Look("full");
        Tap("ok");
        Agree("要報名以下的時段");
        Reach("GuildBattleTop");
        Read("報名 2/2");
        Read("21:00～21:13");
        Look("entered");

        Tap("reserve");
        Give(place: 1, member: 0);
        Give(place: 0, member: 0);
        See("GuildBattleFieldReservation");
        Tap("C戰場");
        Read("這個位置還沒有人");
        Give(place: 3, member: 0);
        Tap("王牌戰場");
        Tap(All<ReservedFieldPlayerPresenter>().First(static slot => slot.ReserveButtonText.Text == "取消").ReserveButton);
        Agree("已取消王牌戰場的預約");
        Assert.Equal(GuildBattleFieldType.None, Self.Field);

        Escape();
        Reach("GuildBattleTop");
        Escape();
        Reach("MyGuildTop");
    }

    [Journey]
    public void A_member_has_place_role_and_deck_after_a_restart()
    {
        JoinGuild(1);
        OpenGuild();
        Tap("battle");
        Reach("GuildBattleTop");
        Assert.False(Offers("enter"));
        Tap("autoRole");
        Agree("已允許自動換職責");
        Tap("reserve");
        Reach("GuildBattleFieldReservation");
        Tap(All<ReservedFieldPlayerPresenter>()[2].ReserveButton);
        Agree("已預約王牌戰場");
        See("GuildBattleFieldReservation");
        Escape();

        Reach("GuildBattleTop");
        Tap("changeDeck");
        Reach("GuildBattleDeckSelectScene");
        Tap(The<GuildBattleDeckSelectPresenter>().Decks[2].GetComponentsInChildren<Button>().First(static button => button.Name == "operationSettingToggle"));
        Until(static () => User.UserStatusInfo.GuidBattleDeck.Value!.CurrentRoleType == RoleType.Hunter);
        Wait(2);
        See("GuildBattleDeckSelectScene");
        Tap("deckChangeButton", 2);
        See("GuildBattleDeckContentDeckEdit");
        Tap(The<DeckRoleTabGroupPresenter>().GetRoleTabPresenterByRoleType(RoleType.Hunter).Button);
        See("GuildBattleDeckContentDeckSelect");
        Tap(The<GuildBattleContentDeckSelectScene>().DeckList[2].SelectButton);
        Reach("GuildBattleDeckContentDeckEdit");
        Escape();
        Reach("GuildBattleDeckSelectScene");

        Restart();
        ComeHome();
        var deck = User.UserStatusInfo.GuidBattleDeck.Value!;
        Assert.Equal((RoleType.Hunter, 2, true), (deck.CurrentRoleType, deck.HunterDeckId, User.UserStatusInfo.AutoChangeRole.Value));
        Assert.Equal((GuildBattleFieldType.Ace, PlayerPosition.Three), (Self.Field, Self.Position));
    }

    [Journey]
    public void Stronger_companions_show_in_the_decks_for_battles()
    {
        JoinGuild(1);
        Open(new GuildBattleDeckSelectSceneArgs());
        Reach("GuildBattleDeckSelectScene");
        var former = Deck().TotalParameter;
        Tap("deckChangeButton");
        Reach("GuildBattleDeckContentDeckEdit");
        User.ReplaceUserData(new SolvaneUserDataResponse
        {
            Characters = OnServer(player =>
            {
                var records = Server.Get<CharacterRecords>();
                player.Characters.ForEach(known => known.Exp = records.MaxExpOf(known));
                return player.Characters.Select(known => records.Of(player, known)).ToArray();
            }),
        });
        Escape();
        Reach("GuildBattleDeckSelectScene");
        Assert.True(Deck().TotalParameter > former);
        Read($"戰鬥力 {Deck().TotalParameter}");

        static PlayerDeck Deck() => User.DeckManager.GetDeck(RoleType.Fighter, User.UserStatusInfo.GuidBattleDeck.Value!.FighterDeckId);
    }

    /// <summary>On a day of its own, since others in the same process may have heard of their day's battle.</summary>
    [Journey(At = "2026-03-13 20:00")]
    public void A_game_that_starts_over_reminds_only_of_what_it_has_not_told()
    {
        JoinGuild(1);
        OpenGuild();
        SkipTo(minute: 15);
        Read("公會戰 開始前5分鐘");
        Open(new RebootSceneArgs());
        Reach("TitleWithMenu");
        ComeHome();
        Wait(6);
        Assert.False(Shows("開始前"));
        SkipTo(minute: 18);
        Read("公會戰 開始前2分鐘");
        Look("reminder");
    }

    [Journey]
    public void A_master_places_the_members_before_the_battle()
    {
        LeadGuild(9002, 9003, 9008, 9019);
        OnServer(player => Server.Get<Guilds>().SetEntries(Server.Get<Guilds>().Own(player), 2020, 0));
        OpenGuild();
        SkipTo(minute: 15);
        Tap("battle");
        Reach("GuildBattleTop");
        Tap("enter");
        Agree("對手已經決定");
        Tap("goBattle");
        Reach("GuildBattleReady");
        Tap("fields");
        Reach("GuildBattleMoveField");
        Read("同步");
        Look("lifted");
        var place = The<GuildBattleMoveFieldScene>().GuildBattleFieldPlayerListPresenter.Slots[0];
        var before = place.User.UserName!.Name.Text;
        Tap(place.ReserveButton);
        See("GuildBattleMoveFieldUserList");
        Tap("action");
        Reach("GuildBattleMoveField");
        Assert.NotEqual(before, place.User.UserName!.Name.Text);
        Escape();
        Reach("GuildBattleReady");
    }

    [Journey]
    public void A_guild_gathers_before_its_battle_and_everybody_finds_a_place()
    {
        JoinGuild(1);
        OpenGuild();
        Tap("battle");
        Reach("GuildBattleTop");
        Escape();
        Reach("MyGuildTop");
        SkipTo(minute: 15);
        Tap("battle");
        Reach("GuildBattleTop");
        Wait(2);
        Look("matched");
        Tap("goBattle");
        Reach("GuildBattleReady");
        Wait(2);
        Look();
        Tap("stampButton");
        Look("stamps");
        Tap("closeStamps");
        Type("input", "我守左邊。");
        Tap("send");
        Read("我守左邊。");
        Look("chat");
        Tap("unfold");
        Tap("decks");
        Reach("GuildBattleReadyDeckSelet");
        Wait(2);
        Look();
        Escape();
        Reach("GuildBattleReady");

        Tap("fields");
        Reach("GuildBattleMoveField");
        Wait(2);
        Look();
        var places = The<GuildBattleMoveFieldScene>().GuildBattleFieldPlayerListPresenter;
        Tap(places.Slots[0].ReserveButton);
        Agree("交換位置嗎");
        Reach("GuildBattleMoveField");
        Assert.Equal((GuildBattleFieldType.Ace, PlayerPosition.One), PlaceNow());
        OnServer(_ => Server.Get<Tournaments>().Move(Server.Get<Guilds>().Of(Uid)!, Uid, GuildBattleFieldType.Ace, PlayerPosition.Two));
        Escape();
        See("ChangedMoveFieldScene");
        Tap("stay");
        Reach("GuildBattleMoveField");
        Assert.Equal((GuildBattleFieldType.Ace, PlayerPosition.Two), PlaceNow());
        Escape();
        Reach("GuildBattleReady");
        Tap("news");
        Reach("News");
        Escape();
        Reach("GuildBattleReady");
        Escape();
        Reach("GuildBattleTop");

        (GuildBattleFieldType, PlayerPosition) PlaceNow()
        {
            var self = places.Slots[0].Model.Matching.Value!.OwnUsers.First(static member => member.User.Uid == Uid).BattleUser;
            return (self.CurrentFieldType, self.CurrentFieldPosition);
        }
    }

    [Journey]
    public void Whoever_loses_the_guild_over_its_event_finds_the_way_out()
    {
        LeadGuild(9002, 9003);
        OnServer(player => Server.Get<Guilds>().SetEntries(Server.Get<Guilds>().Own(player), 2100, 0));
        OpenGuild();
        Tap("rankingEvent");
        Reach("GuildBattleRankingEventTop");
        Tap("enter");
        Reach("GuildBattleRankingEventClassListPopup");
        Tap("enter");
        Reach("GuildBattleRankingEventEntryPopup");
        Tap("21:00");
        OnServer(player => Server.Get<Guilds>().BreakUp(Server.Get<Guilds>().Own(player)));
        Until(static () => Guild is null);
        Tap("ok");
        Reach("IndependentTop");
    }

    [Journey]
    public void A_member_who_sleeps_through_the_tournament_hears_that_it_is_over()
    {
        Gather();
        ExpectError("StartGuildBattle Failed");
        SkipTo(minute: 33);
        Read("已經結束了", 30);
        Agree("已經結束了");
        Reach("GuildBattleTop");
        Wait(2);
        Look("last");
    }

    [Journey(IsAlone = true)]
    public void The_gathering_leads_into_the_battle_and_the_battle_back_to_the_gathering()
    {
        Gather();
        SkipTo(minute: 19);
        Wait(3);
        Reach("GuildBattle", 60);
        Look();
        Tap("auto");
        Reach("GuildBattleResultRewardPopup", 300);
        while (Eyes.Scene?.SceneName != "GuildBattleResult")
        {
            Tap("ok");
            Wait(2);
        }

        See("GuildBattleResult");
        Reach("GuildBattleReady", 120);
        Wait(1);
        Look();
        Read("第2戰");
        Reach("GuildBattle", 180);
    }

    [Journey]
    public void Whoever_waits_in_the_talk_of_their_own_field_hears_it_in_the_battle()
    {
        Gather();
        Wait(1);
        The<GuildBattleReadyScene>().TabGroups.Choose(GuildBattleFieldType.Normal1);
        Wait(2);
        SkipTo(minute: 19);
        Reach("GuildBattle", 60);
        Wait(5);
        var (battle, talk) = (GuildBattleField.Current!, GuildBattleField.Current!.Chat!.BattleChatRoom);
        Assert.Equal(GuildBattleFieldType.Normal1, battle.FieldType);
        OnServer(_ =>
        {
            var mate = Server.Get<TalkRooms>().Peek(talk.RoomId.Value)!.Uids.First(uid => uid != Uid);
            Server.Get<Talk>().Post(talk.RoomId.Value, Server.Get<Players>().Get(mate), new PlainMessage("右邊交給你"));
        });
        Until(() => talk.Messages.Any(static entry => entry.Body is TextMessageBodyResponse { Text: "右邊交給你" }), 5);
    }

    [Journey]
    public void Whoever_closes_the_stamps_in_a_hurry_does_not_miss_the_battle()
    {
        Gather();
        SkipTo(minute: 19);
        Reach("GuildBattleLoginStamp", 60);
        while (Eyes.Scene?.SceneName != "GuildBattle")
        {
            Assert.NotEqual("GuildBattleTop", Eyes.Scene?.SceneName);
            Escape();
        }
    }

    [Journey]
    public void A_battle_that_begins_waits_for_no_answer()
    {
        Gather();
        OpenQuestion();
        SkipTo(minute: 19);
        Reach("GuildBattle", 60);
    }

    [Journey]
    public void The_tour_of_a_new_member_ends_with_the_decks_for_battles()
    {
        Begin(GuildTutorialStatus.End);
        JoinGuild(2);
        Open(new GuildBattleDeckSelectSceneArgs());
        Listen("最後，來設定公會戰", "使用牌組可於");
        Until(static () => ApplicationContext.Current.Tutorial!.IsGuildBattleTutorialStatusEnd);
        Reach("GuildBattleDeckSelectScene");
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void Every_door_of_the_main_screen_leads_there_and_back()
    {
        JoinGuild(1);
        OpenGuild();
        Tap("battle");
        Visit("GuildBattleTop", ("stamps", "RecentlyGuildBattleLoginStamp"), ("rewards", "GuildBattleRewardList"), ("rules", "HelpPopup"), ("rankHelp", "HelpPopup"), ("history", "GuildBattleHistory"));
        Escape();
        Reach("MyGuildTop");
        SkipTo(minute: 15);
        Tap("battle");
        Visit("GuildBattleTop", ("tournament", "GuildBattleTournamentTable"));
        Tap("goBattle");
        Visit("GuildBattleReady", ("tournament", "GuildBattleTournamentTable"));
        Tap(The<GuildBattleReadyScene>().BannersPlace.SwipeInput);
        Reach("GuildBattleRankingEventTop");
        Escape();
        Reach("GuildBattleReady");

        static void Visit(string home, params (string Door, string Scene)[] ways)
        {
            foreach (var (door, scene) in ways)
            {
                Reach(home);
                Tap(door);
                Reach(scene);
                Escape();
            }

            Reach(home);
        }
    }

    [Journey]
    public void A_refused_reservation_is_told_and_changes_nothing()
    {
        JoinGuild(4);
        OpenGuild();
        Tap("battle");
        Reach("GuildBattleTop");
        Tap("reserve");
        Reach("GuildBattleFieldReservation");
        OnServer(player => Server.Get<Guilds>().Release(Server.Get<Guilds>().Own(player), Uid));
        Tap(All<ReservedFieldPlayerPresenter>()[3].ReserveButton);
        Agree("你現在沒有公會");
        Reach("GuildBattleFieldReservation");
        Assert.Equal("預約", All<ReservedFieldPlayerPresenter>()[3].ReserveButtonText.Text);
    }

    [Journey]
    public void Refused_changes_before_the_battle_are_told_and_leave_everything_as_it_was()
    {
        ExpectError("StatusCode=\"555\"");
        JoinGuild(1);
        OpenGuild();
        SkipTo(minute: 15);
        Tap("battle");
        Reach("GuildBattleTop");
        Tap("changeDeck");
        Reach("GuildBattleDeckSelectScene");
        var role = User.UserStatusInfo.GuidBattleDeck.Value!.CurrentRoleType;
        Refuse("UpdateGuildBattleRoleAsync", () => Tap(The<GuildBattleDeckSelectPresenter>().Decks.First(deck => deck.RoleType != role).GetComponentsInChildren<Button>().First(static button => button.Name == "operationSettingToggle")));
        Reach("GuildBattleDeckSelectScene");
        Assert.Equal(role, User.UserStatusInfo.GuidBattleDeck.Value!.CurrentRoleType);
        See("GuildBattleDeckSelectScene");
        Escape();
        Reach("GuildBattleTop");

        var isFlexible = User.UserStatusInfo.AutoChangeRole.Value;
        Refuse("UpdateAutoChangeRoleAsync", static () => Tap("autoRole"));
        Reach("GuildBattleTop");
        Assert.Equal((isFlexible, isFlexible), (User.UserStatusInfo.AutoChangeRole.Value, The<GuildBattleTopPresenter>().AutoRoleChange.Selected.Value));

        Tap("goBattle");
        Reach("GuildBattleReady");
        Tap("fields");
        Reach("GuildBattleMoveField");
        var slot = The<GuildBattleMoveFieldScene>().GuildBattleFieldPlayerListPresenter.Slots[0];
        var before = slot.User.UserName!.Name.Text;
        Mishaps.Next["MoveGuildBattleFieldAsync"] = Mishap.Refused;
        Tap(slot.ReserveButton);
        Agree("交換位置嗎", Mishaps.Excuse);
        Reach("GuildBattleMoveField");
        Assert.Equal(before, slot.User.UserName!.Name.Text);
        Escape();
        Reach("GuildBattleReady");
    }

    [Journey]
    public void A_guild_takes_part_in_the_ranking_event()
    {
        LeadGuild(9002, 9003);
        Skip(TimeSpan.FromDays(2));
        OpenGuild();
        Wait(4);
        Tap("rankingEvent");
        See("GuildBattleRankingEventTop");
        Tap("enter");
        See("GuildBattleRankingEventClassListPopup");
        Tap("refused");
        See("GuildBattleRankingEventCanNotEntryPopup");
        Tap("ok");
        Reach("GuildBattleRankingEventClassListPopup");
        Tap("enter");
        Read("尚未設定公會戰");
        Reach("OkCancelPopUp");
        Tap("cancel");
        Reach("GuildBattleRankingEventClassListPopup");
        Tap("rewards", 1);
        See("GuildBattleRankingEventRewardList");
        Tap("排名報酬");
        Read("目前第 -名");
        Look("places");
        Escape();
        Reach("GuildBattleRankingEventClassListPopup");
        Escape();
        Reach("GuildBattleRankingEventTop");

        OnServer(player => Server.Get<Guilds>().SetEntries(Server.Get<Guilds>().Own(player), 2100, 2120));
        Escape();
        Reach("MyGuildTop");
        Tap("rankingEvent");
        Reach("GuildBattleRankingEventTop");
        Tap("enter");
        Reach("GuildBattleRankingEventClassListPopup");
        Tap("enter");
        Reach("GuildBattleRankingEventEntryPopup");
        Tap("21:20");
        See("GuildBattleRankingEventEntryPopup");
        Tap("ok");
        Agree("中級");
        Reach("GuildBattleRankingEventTop");
        Read("21:20");
        Look("entered");
        GiveUpTime();
        Read("參加也會被取消");
        Reach("OkCancelPopUp");
        Tap("cancel");
        Reach("GuildBattleEntry");
        Tap("cancel");
        Reach("GuildBattleTop");
        Read("報名 2/2");

        Skip(TimeSpan.FromDays(1));
        Escape();
        Reach("MyGuildTop");
        Tap("rankingEvent");
        Reach("GuildBattleRankingEventTop");
        Read("群組");
        Look("open");
        Skip(new TimeSpan(21, 15, 0) - Clock.Now.TimeOfDay);
        SkipTo(minute: 34);
        Tap("ownRewards");
        Reach("GuildBattleRankingEventRewardList");
        Escape();
        Reach("GuildBattleRankingEventTop");
        Tap("ownRewards");
        Read("目前第 1次");
        Reach("GuildBattleRankingEventRewardList");
        Skip(TimeSpan.FromDays(5));
        Escape();
        Reach("GuildBattleRankingEventTop");
        Read("活動已經結束");
        Look("closed");
        GiveUpTime();
        Agree();
        Reach("GuildBattleTop");
        Read("報名 1/2");

        void GiveUpTime()
        {
            Escape();
            Reach("MyGuildTop");
            Tap("battle");
            Reach("GuildBattleTop");
            Tap("enter");
            Reach("GuildBattleEntry");
            Tap("21:20 ～ 21:33");
            Tap("ok");
        }
    }

    /// <summary>Joins a residents' guild, and goes to where it waits for its battle.</summary>
    private void Gather()
    {
        JoinGuild(1);
        OpenGuild();
        SkipTo(minute: 15);
        Tap("battle");
        Reach("GuildBattleTop");
        Tap("goBattle");
        Reach("GuildBattleReady");
    }

    /// <summary>Gives a free place on the shown field to one of the members, those without a place first.</summary>
    private static void Give(int place, int member)
    {
        Reach("GuildBattleFieldReservation");
        Tap(All<ReservedFieldPlayerPresenter>()[place].ReserveButton);
        Reach("GuildBattleFieldUserList");
        Tap("action", member);
        Reach("GuildBattleFieldReservation");
    }
}
