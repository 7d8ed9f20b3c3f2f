/*
 * Walks through the colosseum as a player would, from changing the line-up to league, practice,
 * daily, friend and guard battles, while reaching into the server's services to set the stage. A
 * journey commonly writes the player's state first, opens a scene, taps its way on and then
 * compares the client's context or the server's state with exact numbers. BeginDuel waits for a
 * running duel and hands back the client's field, which GiveUp or a fight to the end then
 * finishes; LeaveResult clears the result screen after league battles. Server-side changes come
 * before the step that has to meet them, so their order matters.
 */
using Solvane.Quorin.Areas.Battle.Presenters.Colosseum.EnemyBattle;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle.SceneArgs;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle.SceneArgs;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Features.Effect;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.ServiceDefinitions.Hubs.Battle.Colosseum;
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Shared.Enums;

namespace Walkthrough;

internal sealed class ColosseumJourneys : Journeys
{
    /// <summary>
    /// The limit given to Until where a battle is fought out instead of given up. It is ten times
    /// what BeginDuel allows by default for a mere start.
    /// </summary>
    private const float LongestDuel = 300;

    /// <summary>
    /// Looked up anew on every use, so a condition that Until polls notices when Current has been
    /// replaced. A copy in a local variable would keep showing the old values.
    /// </summary>
    private static ColosseumContextInfo Context => ColosseumContextInfo.Current;

    [Journey]
    public void The_line_up_is_changed_and_kept()
    {
        Tap(The<Solvane.Quorin.Areas.Home.Presenters.HomeColosseumPresenter>().ColosseumButton);
        See("ColosseumTop");
        Tap("colosseumDeckButton");
        See("ColosseumDeckEdit");
        Tap("operationSettingToggle", 3);
        // Waiting for the context here and after the strategy button keeps the next tap from
        // overtaking the change before it.
        Until(static () => Context.ColosseumDeck.OperationRoleType == RoleType.Healer);
        Tap("strategySettingButton");
        Until(static () => Context.ColosseumDeck.AutoOperationStrategyTypes[RoleType.Fighter] == AutoOperationStrategyType.ColosseumDefensive);
        Hold("avatarIconPresenter");
        Reach("ColosseumDeckContentDeckEdit");
        Escape();
        Reach("ColosseumDeckEdit");
        Tap("deckChangeButton");
        See("ColosseumDeckContentDeckEdit");
        Tap(The<Solvane.Quorin.Areas.Deck.Presenters.DeckRoleTabGroupPresenter>().RoleTabs[0].Button);
        See("ColosseumDeckContentDeckSelect");
        Tap(The<ColosseumDeckContentDeckSelectScene>().DeckList[2].SelectButton);
        Reach("ColosseumDeckContentDeckEdit");

        // The context is built afresh instead of read from Context, so the comparison covers what
        // was stored and not just what the screens remember. The entry at index 2 of the deck list
        // is the one expected back as deck 2 of the fighter.
        var kept = Await(ColosseumContextInfo.CreateAsync(isRenewal: true)).ColosseumDeck;
        Assert.Equal(
            (2, RoleType.Healer, AutoOperationStrategyType.ColosseumDefensive),
            (kept.DeckIds[RoleType.Fighter], kept.OperationRoleType, kept.AutoOperationStrategyTypes[RoleType.Fighter]));
    }

    [Journey]
    public void A_preliminary_win_opens_the_league()
    {
        // One preliminary win is already in the books, so the battle won here completes them.
        // Other journeys start with 2 to have the preliminaries behind them.
        Arrange(static state => state.TutorialWins = 1);
        Open(new ColosseumBattleTopSceneArgs());
        See("ColosseumLeagueBattle");
        Tap("tutorialBattleButton");
        See("ColosseumDeckSelect");
        Tap("selectButton");
        See("ColosseumBattleTargetConfirm");
        Tap("battleStartButton");
        Reach("ColosseumBattleStart");
        Film("meeting", 8, 0.45f);

        var duel = BeginDuel();
        Look("duel");
        // Single fails unless exactly one member is a healer, which the switch below relies on to
        // name its target.
        var healer = duel.OperationTypeByMemberId.Values.Single(static member => member.RoleType == RoleType.Healer);
        Tap("operationPanelButton");
        Tap("strategy1/changeButton", 3);
        Until(() => healer.OperationType.Value == AutoOperationStrategyType.ColosseumDebuffFocused);
        Look("strategies");
        Tap("closeButton");
        // The call reserves a switch and its reply is not taken as the switch itself. The two
        // polls after it follow the change through: first the command panel goes inactive, then
        // the healer becomes the current member.
        Await(duel.ReserveSwitchOperationPlayer(healer.MemberId));
        Until(() => !duel.IsActiveCommandPanel.Value);
        Film("gate", 8, 0.2f);
        Until(() => duel.CurrentPlayer.CurrentMemberId == healer.MemberId);
        Tap("auto");
        // With auto switched on the duel plays itself, so its length depends on the fight and
        // needs the long limit.
        Until(() => duel.IsClearOrGameOver.Value, LongestDuel);
        Wait(3.5f);
        Watch("won");

        See("ColosseumBattleResult");
        Read("初期CP100已分配");
        LeaveResult();
        See("ColosseumLeagueBattle");
        Assert.True(Context.ColosseumRankingBattle.IsRankingBattleTutorialEnd);
    }

    [Journey]
    public void A_league_duel_against_a_shadow_is_given_up()
    {
        // The 125 points lie just above a rank boundary. A defeat costs 10, which leaves 115 and
        // drops the player from silver to bronze.
        Arrange(static state => (state.TutorialWins, state.LeagueWins, state.Point, state.BestRank) = (2, 3, 125, 2));
        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        Tap("mainBattleInfoPresenter/battleButton");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        Reach("ColosseumRankingBattleMatching");
        Wait(1);
        Look("matching");
        See("ColosseumBattleTargetConfirm");
        BeginDuel();
        GiveUp();
        // The same popup announces a fall as well as a rise; the text read next gives the
        // direction.
        See("ColosseumBattleResultRankUpPopup");
        Read("白銀 → 青銅");
        Tap("closeButton");
        LeaveResult();
        // 125 - 10 = 115 points, and one of the day's 10 battles is used up, which leaves 9.
        // Giving up therefore counts as a battle fought.
        Assert.Equal((115, 9), (Context.ColosseumUser.Point, Context.ColosseumRankingBattle.GetRemainBattleNum()));
    }

    [Journey]
    public void A_rise_shows_in_rewards_ranking_and_history_and_the_season_ends()
    {
        Arrange(static state => (state.TutorialWins, state.Point) = (2, 40));
        // Three wins are settled directly on the server, which spares three duels. They must be
        // booked before the result scene opens, because that scene is what presents the rise and
        // the rewards.
        OnServer(player =>
            Array.ForEach([9001u, 9002u, 9003u], uid => Server.Get<DuelRewards>().Settle(player, Server.Get<Players>().Get(uid), ColosseumPlayerBattleFieldType.RankingBattle, true, [])));
        Open(new ColosseumBattleResultSceneArgs(ColosseumPlayerBattleFieldType.RankingBattle));
        See("ColosseumBattleResultRankUpPopup");
        Film("rank-up", 6, 0.25f);
        Tap("closeButton");
        // The popups come one after the other, first the streak reward and then the daily one, and
        // closing the first makes way for the second. The order of the titles is thus part of what
        // is checked.
        foreach (var title in new[] { "連勝報酬", "每日報酬" })
        {
            Read(title);
            See("ColosseumBattleResultRewardPopup");
            Tap("closeButton");
        }

        // The pattern matches when there is exactly one result scene and its button can be
        // pressed. No scene, or two during a change of scenes, simply means another round of
        // polling.
        Until(static () => All<ColosseumBattleResultScene>() is [{ OkButton.Interactable: true }]);
        Look("box");
        // This first tap turns to the page about the next daily reward; LeaveResult then works
        // through whatever steps remain.
        Tap("okButton");
        Read("下次勝利中能獲得的每日報酬");
        LeaveResult();
        Hold("rankUpRewardIconPresenter");
        Look("next-rank");
        Escape();
        Reach("ColosseumLeagueBattle");
        Tap("rewardButton");
        See("ColosseumReward");
        Hold("streak/icon");
        Look("streak");
        Escape();
        Reach("ColosseumReward");
        Tap("等級報酬");
        Look("by-rank");
        Tap("參加報酬");
        Look("boxes");
        // Visit escapes from the present screen before it taps, so these three calls chain without
        // any step back between them. After the last one its popup is still open, hence the Escape
        // that follows.
        Visit("rankingButton", "ColosseumRankingBattleGroupRanking");
        Visit("helpButton", "ColosseumHelp");
        Visit("openButton", "ColosseumDailyBattleRewardListPopup");
        Escape();
        Reach("ColosseumLeagueBattle");
        Escape();
        Reach("ColosseumTop");
        Tap("battleHistoryButton");
        See("ColosseumBattleHistory");
        Read("CP 30");

        // The week passes while the history is open. The season's popups appear on the way back to
        // the top screen, first for the rank and then for the ranking.
        Skip(TimeSpan.FromDays(7));
        Escape();
        See("ColosseumFixSeasonRankRewardPopup");
        Tap("closeButton");
        See("ColosseumFixRankingRewardPopup");
        Tap("closeButton");
        Reach("ColosseumTop");
        // Three wins at 30 points each, the figure shown in the history, lift 40 to 130. The new
        // season starts with half of that, 65.
        Assert.Equal(65, Context.ColosseumUser.Point);
    }

    [Journey]
    public void Whoever_waits_at_the_gate_sees_the_new_season_and_hears_of_the_last_one_when_they_come_again()
    {
        Arrange(static state => (state.TutorialWins, state.Point, state.BestRank) = (2, 1240, 6));
        // One win is booked before the screens open, which brings the points from 1240 to 1270 and
        // uses up one of the three daily rewards.
        OnServer(player => Server.Get<DuelRewards>().Settle(player, Server.Get<Players>().Get(9001), ColosseumPlayerBattleFieldType.RankingBattle, true, []));
        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        // At this height there is no further rank to climb to, so a dash stands where the missing
        // points would be.
        Read("距離下個等級還有 -");
        Look("master");
        Escape();
        Reach("ColosseumTop");
        Assert.Equal("2", The<ColosseumDailyBattleRewardListOpenPresenter>().CountBadgeText.Text);

        Skip(TimeSpan.FromDays(7));
        // The badge has to go from 2 back to 3 while the player stays on the same screen, without
        // a tap or a change of scene.
        Until(static () => The<ColosseumDailyBattleRewardListOpenPresenter>().CountBadgeText.Text == "3");
        Tap("colosseumDeckButton");
        Reach("ColosseumDeckEdit");
        // Coming back to the top screen is what brings up the popups of the finished season; the
        // badge alone changed while the player stood there.
        Escape();
        See("ColosseumFixSeasonRankRewardPopup");
        Tap("closeButton");
        See("ColosseumFixRankingRewardPopup");
        Tap("closeButton");
        Reach("ColosseumTop");
        // 1240 + 30 = 1270, and half of it is carried into the new season: 635.
        Assert.Equal(635, Context.ColosseumUser.Point);
        Look("new-season");
    }

    [Journey]
    public void An_extra_battle_costs_nothing_if_the_search_is_called_off()
    {
        // Ten battles today exhaust the daily allowance, so the battle button leads to the shop
        // popup instead of straight to the deck selection.
        Arrange(static state => (state.TutorialWins, state.LeagueWins, state.Day.Battles) = (2, 3, 10));
        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        Tap("mainBattleInfoPresenter/battleButton");
        See("ColosseumBattleRemainNumShopBuyPopup");
        Tap("buyButton");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        Reach("ColosseumRankingBattleMatching");
        Tap("cancelButton");
        Reach("ColosseumDeckSelect");
        // A purchase that was booked late would slip past an immediate check; the pause gives it
        // time to show.
        Wait(5);
        // All 3 purchases of the day are still available, so agreeing in the popup is not yet a
        // purchase if the search is then cancelled. The renewed context makes this the stored
        // number.
        Assert.Equal(3, Await(ColosseumContextInfo.CreateAsync(isRenewal: true)).ColosseumRankingBattle.GetRemainDailyShopBuyNum());
    }

    [Journey]
    public void Nobody_is_asked_to_pay_for_the_battles_of_a_new_day()
    {
        Arrange(static state => (state.TutorialWins, state.LeagueWins, state.Day.Battles) = (2, 3, 10));
        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        // The day turns while the league screen is already open, with its allowance used up. Both
        // the text and the button must follow: 10 battles are left again and the tap goes to the
        // deck selection without the shop popup.
        Skip(TimeSpan.FromDays(1));
        Read("剩餘參加次數 10次");
        Tap("mainBattleInfoPresenter/battleButton");
        Reach("ColosseumDeckSelect");
    }

    [Journey]
    public void A_match_stands_that_is_called_off_as_it_is_made()
    {
        Arrange(static state => (state.TutorialWins, state.LeagueWins, state.Point) = (2, 3, 125));
        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        Tap("mainBattleInfoPresenter/battleButton");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        Reach("ColosseumRankingBattleMatching");
        // The position is noted while the button is still there. Once the match is made the scene
        // may move on, and looking the button up then could fail before the tap is tried.
        var cancel = MiddleOf(The<ColosseumRankingBattleMatchingScene>().CancelButton);
        // Blocks until the matchmaker has run in the player's turn, so the match already exists on
        // the server when the tap on cancel follows at once.
        Server.TakeTurnAsync(Uid, player => Server.Get<Matchmaker>().Run(new(player.Uid))).Wait();
        Tap(cancel);
        Reach("ColosseumBattleTargetConfirm");
        BeginDuel();
        // The match took precedence over the cancelling, so it counts as a battle of the day.
        Assert.Equal(1, OnServer(static player => player.Colosseum.Day.Battles));
    }

    [Journey]
    public void A_duel_begins_though_somebody_still_waits_for_an_answer()
    {
        Arrange(static state => (state.TutorialWins, state.LeagueWins) = (2, 3));
        // The question is opened before the practice and left unanswered, and a skill popup is
        // added on the confirmation screen. The duel has to start in spite of both.
        OpenQuestion();
        PreparePractice();
        Tap(The<DeckJobSkillPresenter>());
        Reach("SkillDetailPopUp");
        BeginDuel();
    }

    [Journey]
    public void Refused_calls_leave_a_way_on()
    {
        ExpectError("StatusCode=\"555\"");
        Arrange(static state => (state.TutorialWins, state.LeagueWins, state.Point) = (2, 3, 125));
        Open(new ColosseumDeckEditSceneArgs());
        Reach("ColosseumDeckEdit");
        // The same action is tried twice, refused and then let through. The second attempt would
        // time out if the refusal had left the role changed on one side or the screen blocked.
        Refuse("ChangeOperationRoleType", static () => Tap("operationSettingToggle", 3));
        Tap("operationSettingToggle", 3);
        Until(static () => Context.ColosseumDeck.OperationRoleType == RoleType.Healer);

        // Set before the scene opens, because the scene asks for a room by itself and there is no
        // tap that Refuse could be wrapped around.
        Mishaps.Next["CreateRoomAsync"] = Mishap.Refused;
        Open(new ColosseumFriendBattleCodeCreateSceneArgs(ColosseumPowerLimit.None));
        Read("無法連線");
        Reach("OkCancelPopUpRed");
        Tap("ok");
        Reach("ColosseumTop");

        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        Tap("mainBattleInfoPresenter/battleButton");
        Reach("ColosseumDeckSelect");
        // A refused search returns to the deck selection, from where the next tap must reach the
        // matching as usual.
        Refuse("GetShadowPlayerResponse", static () => Tap("selectButton"));
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        Reach("ColosseumRankingBattleMatching");
        Tap("cancelButton");
        Reach("ColosseumDeckSelect");
        // Asks the matchmaker itself, since the screens could look right while the player was
        // still queued from the refused or the cancelled search.
        Assert.Equal(MatchingState.NotEnterdOrMatched, Server.Get<Matchmaker>().Poll(Uid).MatchingState);
    }

    [Journey]
    public void A_duel_that_is_called_off_as_it_is_made_leads_home()
    {
        Arrange(static state => (state.TutorialWins, state.LeagueWins) = (2, 3));
        PreparePractice();
        // The hook sees calls by name as they come in. It must be in place before the client
        // joins, which is why PreparePractice stops at the confirmation screen.
        Mishaps.Omen = call =>
        {
            if (call == "Join")
            {
                // Taken out first so that it strikes once; a repeated Join is then handled
                // normally.
                Mishaps.Omen = null;
                // The duel is removed from the player's state and its field is closed, both before
                // the join is dealt with. Single also makes sure that no other duel is open whose
                // field could be hit by mistake.
                Server.TakeTurnAsync(Uid, static player => player.Colosseum.Duel = null).Wait();
                Server.Get<BattleFields>().All<DuelField>().Single().Close();
            }
        };
        Read("戰鬥開始失敗", 30);
        See("OkCancelPopUp");
        Tap("ok");
        Reach("HomeMain");
    }

    [Journey]
    public void A_duel_does_not_wait_for_ever_for_an_opponent_who_never_comes()
    {
        // The friend is a second player who is registered but does not join the duel, so the
        // server has someone to wait for.
        using var friend = Meet();
        OnServer(player => Server.Get<Duels>().Open(ColosseumPlayerBattleFieldType.FriendBattle, player, Server.Get<Players>().Get(friend.Uid), powerLimit: null));
        new ColosseumPlayerBattleStarter(OnServer(player => Server.Get<Duels>().ExecutingOf(player.Uid)!)).StartBattle(ColosseumPlayerBattleFieldType.FriendBattle, null).Subscribe();
        Until(static () => Eyes.Scene?.SceneName == "ColosseumPlayerBattle");

        // The server gives the opponent half a minute to come.
        BeginDuel(60);
        GiveUp();
        Reach("ColosseumTop");
        // The friend is credited with the win although they did not appear: giving up decides the
        // duel in favour of the other side.
        Assert.Equal(1, Await(Server.TakeTurnAsync(friend.Uid, static player => player.Colosseum.FriendWins)));
    }

    [Journey]
    public void A_start_that_never_connects_leads_back_to_the_title()
    {
        ExpectError("gRPC");
        Open(new ColosseumTopSceneArgs());
        Reach("ColosseumTop");
        var opponent = Await(ColosseumPlayer.GetPlayer(9001, isShadowPlayer: false));
        Open(new ColosseumBattleStartSceneArgs(new(ColosseumPlayerBattleFieldType.FriendBattle, ColosseumStatusInfo.Own(), new(opponent))));
        Pass("ColosseumBattleStart");
        // The server goes away after the start scene has come up, so it is the connection to the
        // duel that fails and not the way to the scene.
        LoseServer(45);
        Until(static () => Offers("ok"), 60);
        Look("unreachable");
        Tap("ok");
        ComeHome();
    }

    [Journey]
    public void A_friend_comes_with_the_code()
    {
        Open(new ColosseumTopSceneArgs());
        Reach("ColosseumTop");
        Tap("friendBattleButton");
        Wait(0.5f);
        Look("friend-menu");
        Tap("close");
        Film("menu-closes", 3, 0.1f);
        // The battle button is covered while the menu folds away; tapping before it is offered
        // again would miss it.
        Until(static () => Offers("battleButton"));
        Tap("friendBattleButton");
        Tap("codeInputButton");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        See("ColosseumFriendBattleCodeInput");
        // A code that belongs to no room. The refusal must leave the input open, so that the
        // player can cancel and create a room of their own instead.
        Type("codeInputField", "000000");
        Tap("okButton");
        Read("對戰代碼不正確");
        Reach("OkCancelPopUpRed");
        Tap("ok");
        Reach("ColosseumFriendBattleCodeInput");
        Tap("cacnelButton");
        Reach("ColosseumDeckSelect");
        Escape();
        Reach("ColosseumTop");

        Tap("friendBattleButton");
        Tap("codeCreateButton");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        See("ColosseumTotalPowerCapSelect");
        Tap("2000限制");
        Tap("submitButton");
        See("ColosseumFriendBattleCodeCreate");
        var code = ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.CurrentCode;
        // The resident joins through the server's own service, so this journey needs no second
        // client. The code must be read after the room's screen is up, as it belongs to that room.
        Await(Server.TakeTurnAsync(9001, friend => Server.Get<FriendDuels>().Join(friend, code)));
        See("ColosseumBattleTargetConfirm");
        BeginDuel();
        GiveUp();
        Reach("ColosseumTop");
        // A friend battle is counted in its own tally and leaves the league points at 0, even when
        // it is lost.
        Assert.Equal((1, 0), (Context.ColosseumUser.TotalFriendBattleLoseNum, Context.ColosseumUser.Point));
    }

    [Journey]
    public void A_host_sends_the_code_to_a_friend()
    {
        Open(new ColosseumFriendBattleCodeCreateSceneArgs(ColosseumPowerLimit.None));
        Reach("ColosseumFriendBattleCodeCreate");
        Tap("inviteButton");
        See("InvitationTalkList");
        Tap("friends");
        // The list is tapped by the friend's name, which is fetched from the server so that it
        // need not be repeated here. Nothing in this journey joins on the friend's behalf: the
        // invited resident comes of their own accord, hence the longer limit after it.
        Tap(Await(Server.TakeTurnAsync(9001, static friend => friend.Name)));
        Reach("OkCancelPopUp");
        Look();
        Tap("ok");
        Reach("ColosseumBattleTargetConfirm", 60);
        BeginDuel();
        GiveUp();
        Reach("ColosseumTop");
    }

    [Journey]
    public void A_host_who_loses_the_connection_while_they_invite_is_led_back_to_a_new_code()
    {
        Open(new ColosseumFriendBattleCodeCreateSceneArgs(ColosseumPowerLimit.None));
        Reach("ColosseumFriendBattleCodeCreate");
        Tap("inviteButton");
        Reach("InvitationTalkList");
        LoseServer(3);
        Reach("OkCancelPopUp");
        Tap("ok");
        See("ColosseumFriendBattleCodeCreate");
        // The scene can be up before its room is. A code that is no longer empty shows that a new
        // room has been made after the connection was lost.
        Until(static () => ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.CurrentCode.Length > 0);
    }

    [Journey]
    public void A_maintenance_keeps_no_host_who_waits_for_a_friend()
    {
        Open(new ColosseumFriendBattleCodeCreateSceneArgs(ColosseumPowerLimit.None));
        Reach("ColosseumFriendBattleCodeCreate");
        Tap("inviteButton");
        Reach("InvitationTalkList");
        Tap("friends");
        // Begins after the friend list is loaded, so that the invitation is the step that runs
        // into it.
        Server.Maintenance.Begin(DateTime.Now, DateTime.Now.AddHours(2));
        Tap(Await(Server.TakeTurnAsync(9001, static friend => friend.Name)));
        See("MaintenancePopup");
        // Ended before the player leaves, as the way home needs a server that answers.
        Server.Maintenance.End();
        Escape();
        ComeHome();
    }

    [Journey]
    public void A_host_who_looks_elsewhere_waits_in_a_new_room_afterwards()
    {
        Open(new ColosseumFriendBattleCodeCreateSceneArgs(ColosseumPowerLimit.None));
        Reach("ColosseumFriendBattleCodeCreate");
        Tap(The<HeaderPresenter>().Avatar);
        Read("停止等待");
        Reach("OkCancelPopUpRed");
        Tap("ok");
        Reach("UserProfile");
        Escape();
        See("ColosseumFriendBattleCodeCreate");
        // Read after the return, because leaving for the profile gave up the first room. That the
        // code is on the screen and lets the resident in shows that the new room is a working one.
        var code = ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.CurrentCode;
        Read(code);
        Await(Server.TakeTurnAsync(9001, friend => Server.Get<FriendDuels>().Join(friend, code)));
        Reach("ColosseumBattleTargetConfirm");
    }

    [Journey]
    public void Practice_brings_nothing_and_a_daily_win_its_reward()
    {
        Arrange(static state => (state.TutorialWins, state.LeagueWins, state.Point) = (2, 3, 100));
        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        Tap("practiceButton");
        BeginMatched(ColosseumPlayerBattleFieldType.RankingPracticeBattle);
        GiveUp();
        Reach("ColosseumLeagueBattle");
        // Practice changes neither the 100 points nor the 10 battles of the day, even when it is
        // given up.
        Assert.Equal((100, 10), (Context.ColosseumUser.Point, Context.ColosseumRankingBattle.GetRemainBattleNum()));

        Escape();
        Reach("ColosseumTop");
        Tap("dailyBattleBanner");
        var field = Server.Get<BattleFields>().Find<DuelField>(BeginMatched(ColosseumPlayerBattleFieldType.RankingDailyRewardBattle).BattleFieldId)!;
        field.Do(() =>
        {
            // The side without a seat is the one no person plays. Its raises are taken away before
            // its players are struck down, otherwise they could get up again and the duel would go
            // on. Each is hurt by exactly the health they have left.
            var opponents = field.Teams.Single(static team => team.Seat is null);
            opponents.RaisesLeft = 0;
            Array.ForEach(opponents.Players, static player => player.Hurt(player.Hp, null, HpParameterChangeReason.Attack));
        });
        Read("每日報酬", 60);
        See("ColosseumBattleResultRewardPopup");
        Tap("closeButton");
        Until(static () => All<ColosseumBattleResultScene>() is [{ OkButton.Interactable: true }]);
        Look("daily");
    }

    [Journey]
    public void Two_people_duel_to_the_end()
    {
        using var friend = Meet();
        Open(new ColosseumTopSceneArgs());
        Reach("ColosseumTop");
        Tap("friendBattleButton");
        Tap("codeCreateButton");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        Reach("ColosseumTotalPowerCapSelect");
        Tap("submitButton");
        Reach("ColosseumFriendBattleCodeCreate");
        var code = ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.CurrentCode;
        Assert.Equal(LobbyJoinResult.Success, Await(friend.Service<IColosseumFriendBattleLobby>().JoinRoomAsync(code).Reply).ResultCode);
        var id = OnServer(player => Server.Get<Duels>().ExecutingOf(player.Uid)!.BattleFieldId);
        Await(friend.ConnectAsync());
        var hub = friend.Hub<IColosseumPlayerBattleFieldHub>();
        // Answers the server's sync questions for the friend and keeps them in a list. It is set
        // up before the join so that no question goes unanswered or unrecorded.
        var asked = Confirm(hub.OnWaitingForClientSync(), hub.SyncAsync);
        Assert.True(Await(hub.JoinAsync(id, new() { Uid = friend.Uid }).Reply).IsJoinSuccess);
        Await(hub.PreparedForGameStartAsync().Reply);

        var duel = BeginDuel();
        Assert.Equal(id, duel.BattleFieldId);
        Await(hub.SetAutoAndReserveSkillAsync(true, []).Reply);
        Wait(2);
        // Only the player's own channel is cut; the friend stays connected. The client then makes
        // a new field object for the same duel, so the old one is compared against until it is
        // replaced, and BeginDuel fetches the new one. The equal id shows that it is a return and
        // not a new duel.
        Cut(duel.ServiceInvoker.Channel);
        Until(() => ColosseumPlayerBattleField.Current is { } next && next != duel);
        duel = BeginDuel();
        Assert.Equal(id, duel.BattleFieldId);
        Tap("auto");
        Until(() => duel.IsClearOrGameOver.Value, LongestDuel);
        Wait(3);
        Watch("over");
        Reach("ColosseumTop", 60);
        // The friend's questions arrive independently of the player's screens, so the last one is
        // awaited before the list is searched.
        Until(() => asked.Any(static question => question.SyncType == ColosseumPlayerBattleSyncType.End));
        // The sync id of the Ending question carries the uid of the winner. Both sides play on
        // auto and either may win, so the expected numbers are derived from it: if the player
        // wins, they have (1, 0) and the friend 0 wins; otherwise (0, 1) and 1.
        var winner = (uint)asked.Last(static question => question.SyncType == ColosseumPlayerBattleSyncType.Ending).SyncId;
        Assert.Equal(winner == Uid ? (1, 0) : (0, 1), (Context.ColosseumUser.TotalFriendBattleWinNum, Context.ColosseumUser.TotalFriendBattleLoseNum));
        Assert.Equal(winner == friend.Uid ? 1 : 0, Await(Server.TakeTurnAsync(friend.Uid, static player => player.Colosseum.FriendWins)));
    }

    [Journey]
    public void A_launch_leads_back_into_the_duel()
    {
        var duel = StartAgainst(9001);
        var id = duel.BattleFieldId;
        Relaunch();
        // Names the duel as the place where the start has to end, instead of the home screen.
        ComeHome("ColosseumPlayerBattle");
        duel = BeginDuel();
        Assert.Equal(id, duel.BattleFieldId);
        Wait(1);
        Look("back");
        GiveUp();
        Reach("ColosseumTop");
    }

    [Journey]
    public void A_duel_outlasts_its_server()
    {
        ExpectError("gRPC");
        var duel = StartAgainst(9001);
        var field = Server.Get<BattleFields>().Find<DuelField>(duel.BattleFieldId)!;
        // Sets two values that can be recognised afterwards: 100,000 milliseconds, or 100 seconds,
        // on the clock and a single raise left.
        field.Do(() => (field.Simulation.TimeLeft, field.Teams[0].RaisesLeft) = (100_000, 1));
        // The server may be lost only when the duel's progress has been stored with the player.
        // Without this wait it could be taken up from an earlier state, and the checks below would
        // fail.
        Until(() => Server.TakeTurnAsync(Uid, static player => player.Colosseum.Duel?.Progress?.Sides[0].RaisesLeft).Result == 1);
        LoseServer(3);
        Until(() => ColosseumPlayerBattleField.Current is { } next && next != duel, 60);
        // The restored duel has a new field on the server, so the low attack values have to be set
        // again.
        duel = BeginMildDuel();
        // The clock may have run on from 100 seconds but must not have been reset; the lower bound
        // leaves room for the time spent on the interruption.
        Assert.InRange(duel.RemainTime.Value.TotalSeconds, 60, 100);
        Assert.Equal(1, duel.RemainResurrectCount.Value);
        Look("taken-up");
        Restart();
        ComeHome("ColosseumPlayerBattle");
        Assert.Equal(duel.BattleFieldId, BeginMildDuel().BattleFieldId);
        GiveUp();
        Reach("ColosseumTop");
        // One loss is recorded, although the duel went through a lost connection and a restart
        // before it was given up.
        Assert.Equal(1, OnServer(static player => player.Colosseum.FriendLosses));
    }

    [Journey]
    public void A_battle_that_is_lost_with_its_server_says_so()
    {
        ExpectError("gRPC");
        new ColosseumEnemyBattleStarter().StartBattle(1).Subscribe();
        Reach("ColosseumEnemyBattle");
        var battle = BattleField.Current!;
        Until(() => battle.IsBattleStarted.Value);
        // Unlike a duel between players, this battle is not taken up again. The client has to say
        // that it is over and lead back to the colosseum.
        LoseServer(3);
        Read("這場對戰已經結束了", 60);
        See("OkCancelPopUp");
        Tap("ok");
        Reach("ColosseumTop");
    }

    [Journey]
    public void A_duel_that_nobody_loses_is_decided_by_the_clock()
    {
        // Set before the duel starts, so that the player's side leaves the raise to the tap below.
        ColosseumBattleUser.IsAuto = false;
        var duel = StartAgainst(9001);
        var field = Server.Get<BattleFields>().Find<DuelField>(duel.BattleFieldId)!;
        var announced = new List<Type>();
        duel.OnNotifyFrontEffect.Subscribe(effect => announced.Add(effect.GetType()));

        // The one seat belongs to the player, whose side is looked up through it. The member
        // chosen is not the one being controlled, so the player is still standing and can be
        // offered the raise.
        var fallen = field.TeamOf(field.Seats.Single()).Players.First(player => player.Id != duel.CurrentPlayer.CurrentMemberId);
        field.Do(() => fallen.Hurt(fallen.Hp, null, HpParameterChangeReason.Attack));
        Until(() => Offers("raise"), 20);
        Look("raise");
        Tap("raise");
        Until(() => !fallen.IsDown);

        // The clock is put shortly before each announcement, for example to 61 * 1000 = 61,000
        // milliseconds, and the film of 5 pictures at 0.4 covers the moment it appears.
        foreach (var (left, what) in new[] { (61, "damage-up"), (31, "last-call"), (2, "extra-time") })
        {
            Pass(left * 1000);
            Film(what, 5, 0.4f);
        }

        // Each frame counts once.
        Assert.Equal([typeof(DamageUpFrontEffectResponse), typeof(RemainTimeFrontEffectResponse), typeof(ExtraTimeFrontEffectResponse)], announced);
        // Leaves a second and a half of the extra time, after which the duel must end by itself.
        Pass(1500);
        Until(() => duel.IsClearOrGameOver.Value, 30);
        Film("verdict", 6, 0.5f);
        Reach("ColosseumTop", 60);

        // Kills are set back to 0 on both sides whenever the clock is moved, so the sides stay
        // level and the duel runs into extra time instead of being settled by the member who fell.
        void Pass(int left) => field.Do(() =>
        {
            field.Teams.ForEach(static team => team.Kills = 0);
            field.Simulation.TimeLeft = left;
        });
    }

    [Journey]
    public void A_friend_who_is_asked_invites_to_a_duel()
    {
        LeadGuild();
        var room = ChatRoomId.Peer(Uid, 9001);
        // The message is in the room before the scene opens. The resident's invitation comes as an
        // answer to it, so the text is given more time to appear.
        OnServer(player => Server.Get<Talk>().Post(room, player, new PlainMessage("來對戰吧")));
        Open(new TalkRoomSceneArgs { RoomId = room });
        Read("邀請你到朋友戰鬥", 20);
        See("TalkRoom");
        Tap("accept");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        Reach("ColosseumBattleTargetConfirm");
        Read("燈火旅團");
        Assert.Equal(ColosseumPlayerBattleFieldType.FriendBattle, BeginDuel().BattleFieldType);
    }

    [Journey]
    public void The_guards_of_a_rank_are_beaten()
    {
        ExpectError("StatusCode=\"555\"");
        ColosseumBattleUser.IsAuto = true;
        new ColosseumEnemyBattleStarter().StartBattle(1).Subscribe();
        Reach("ColosseumEnemyBattle");
        var battle = BattleField.Current!;
        var view = The<ColosseumEnemyBattleFieldPresenter>();
        // Any is needed because All also holds for an empty party. The enemies must first exist
        // hidden and then all be visible, which proves that an entrance took place before the
        // battle started.
        Until(() => view.EnemyParty.Enemies.Any() && view.EnemyParty.Enemies.All(static enemy => !enemy.SceneObject.ActiveSelf));
        Until(() => view.EnemyParty.Enemies.All(static enemy => enemy.SceneObject.ActiveSelf));
        Assert.False(battle.IsBattleStarted.Value);
        Wait(0.4f);
        Look("entrance");
        Until(() => battle.IsBattleStarted.Value);
        Look("guards");
        // The rightmost enemy stands left of the leftmost player, so the two parties do not
        // overlap.
        Assert.True(view.EnemyParty.Enemies.Max(static enemy => enemy.Transform.Position.X) < view.PlayerParty.Players.Min(static player => player.Transform.Position.X));

        // The farewell is never heard.
        Mishaps.Omen = call =>
        {
            // Refuses a Sync call while the one seat of a promotion battle has the Won question
            // open. The hook stays in place, so repeated answers are refused too; earlier syncs
            // pass. The question is read through Do, in the field's own turn.
            if (call == "Sync" && Server.Get<BattleFields>().All<PromotionField>().Any(static field => field.Do(() => field.Seats.Single().Question?.Type == (int)ColosseumEnemyBattleSyncType.Won)))
            {
                throw Refusal.Because(Mishaps.Excuse);
            }
        };
        Until(() => battle.IsClearOrGameOver.Value, LongestDuel);
        Assert.True(battle.IsBattleWinning());
        Wait(4);
        // The refused answers must not make the client play the final effect again: one effect is
        // there, not several on top of each other.
        Assert.Single(view.FrontEffect.GetComponentsInChildren<EffectController>());
        Look("won");
        Reach("ColosseumTop");
    }

    [Journey]
    public void The_game_starts_anew_if_the_server_refuses_the_screen_after_a_battle()
    {
        ExpectError("StatusCode=\"555\"");
        new ColosseumEnemyBattleStarter().StartBattle(1).Subscribe();
        Reach("ColosseumEnemyBattle");
        Until(static () => BattleField.Current!.IsBattleStarted.Value);
        // Set once the battle is running, so that it meets the call made after the battle and
        // nothing on the way in.
        Mishaps.Next["GetRewardAndResetPoint"] = Mishap.Refused;
        GiveUp();
        Read(Mishaps.Excuse, 40);
        Agree();
        Reach("TitleWithMenu");
    }

    /// <summary>
    /// The change is applied, in the player's turn, to the state that CatchUp returns, so the
    /// values written here come after whatever it brings up to date. What a journey does not assign
    /// keeps its value.
    /// </summary>
    private void Arrange(Action<ColosseumState> change) => OnServer(player => change(Server.Get<League>().CatchUp(player)));

    /// <summary>Goes straight into a duel with a resident.</summary>
    private ColosseumPlayerBattleField StartAgainst(uint resident)
    {
        // The duel is opened on the server first, since the starter below needs the executing duel
        // and the lookup expects to find one.
        OnServer(player => Server.Get<Duels>().Open(ColosseumPlayerBattleFieldType.FriendBattle, player, Server.Get<Players>().Get(resident), powerLimit: null));
        new ColosseumPlayerBattleStarter(OnServer(player => Server.Get<Duels>().ExecutingOf(player.Uid)!)).StartBattle(ColosseumPlayerBattleFieldType.FriendBattle, null).Subscribe();
        return BeginMildDuel();
    }

    /// <summary>Nobody falls in it, however much stronger one side is and whatever the clock does to the damage.</summary>
    private ColosseumPlayerBattleField BeginMildDuel()
    {
        var duel = BeginDuel();
        var field = Server.Get<BattleFields>().Find<DuelField>(duel.BattleFieldId)!;
        // Applies to both sides, and after BeginDuel because the field is found by the id of the
        // running duel. Lowering attack and dexterity to 10 keeps a journey that interrupts or
        // moves the clock from being ended early by a defeat.
        field.Do(() => Array.ForEach([.. field.Simulation.Players], static player => (player.Status.Attack, player.Status.Dexterity) = (10, 10)));
        return duel;
    }

    /// <summary>
    /// Stops at the confirmation screen and leaves the start to the caller, who can still put
    /// something in its way. The preliminaries must be won beforehand.
    /// </summary>
    private static void PreparePractice()
    {
        Open(new ColosseumBattleTopSceneArgs());
        Reach("ColosseumLeagueBattle");
        Tap("practiceButton");
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        Reach("ColosseumBattleTargetConfirm");
    }

    /// <summary>Goes from the choice of a deck to the duel that the matching finds.</summary>
    private static ColosseumPlayerBattleField BeginMatched(ColosseumPlayerBattleFieldType type)
    {
        // The caller has already tapped the button that leads here. The type is checked at the end
        // because the screens on the way are shared by several kinds of battle.
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
        var duel = BeginDuel();
        Assert.Equal(type, duel.BattleFieldType);
        return duel;
    }

    /// <summary>
    /// The field is read after the scene is reached, as Current may be null or an older duel before
    /// that. The limit applies to each of the two waits, so the whole can take up to twice as long.
    /// After a reconnection the returned object is outdated and the method must be called again.
    /// </summary>
    private static ColosseumPlayerBattleField BeginDuel(float longest = 30)
    {
        Reach("ColosseumPlayerBattle", longest);
        var duel = ColosseumPlayerBattleField.Current!;
        Until(() => duel.State.Value == ColosseumPlayerBattleFieldState.Battle, longest);
        return duel;
    }

    /// <summary>
    /// Needs a running duel with its menu within reach. The question that follows the exit button
    /// has to be agreed to before the battle ends.
    /// </summary>
    private static void GiveUp()
    {
        Tap("menuButton");
        Tap("exitButton");
        Agree();
    }

    private void LeaveResult()
    {
        Reach("ColosseumBattleResult");
        var result = The<ColosseumBattleResultScene>();
        Until(() => result.OkButton.Interactable);
        // The scene takes a step off this list as its button is tapped, so the count is what ends
        // the loop: with 2 left it taps at 2 and at 1 and stops at 0, and with none it does not
        // tap. The wait after each tap lets the scene catch up before the count is read again.
        for (var steps = result.Model!.OkButtonActions; steps.Count > 0; Wait(1))
        {
            Look($"result-{steps.Count}");
            Tap("okButton");
        }

        Reach("ColosseumLeagueBattle");
    }

    /// <summary>Goes back to the league's screen, and from there to another.</summary>
    private void Visit(string button, string scene)
    {
        // Leaves the screen the previous visit opened, so the caller must be one step away from
        // the league's screen.
        Escape();
        Reach("ColosseumLeagueBattle");
        Tap(button);
        See(scene);
    }
}
