/*
 * Plays quests from the event lists through role and boost selection into battle and back, and
 * checks stamina, tickets, items, progress and the screen the player ends on. OpenEvents,
 * StartFromList and SetOut take the common way into a battle, and WinWithNeighbour plays one that
 * was joined from the friend list. Scarcity, blocks and cleared quests are set up on the server
 * first. Where the client already holds older values, a Restart and ComeHome make it load the new
 * ones. Refused or delayed calls are arranged through Mishaps just before the tap that triggers
 * them.
 */
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Quest.Presenters.Content;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Terms;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Server;
using Solvane.Server.Battles;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

internal sealed class QuestJourneys : Journeys
{
    /// <summary>
    /// Noon on a Monday, for journeys whose events, tickets or locks must not depend on the day
    /// they are run.
    /// </summary>
    private const string Monday = "2026-03-16 12:00";
    private const int MarketTicket = 1;
    /// <summary>
    /// Ids count within their category: this one and the charm are looked up as ConsumableItem, the
    /// ticket above as QuestTicket.
    /// </summary>
    private const int Potion = 100;
    private const int Charm = 400;

    [Journey]
    public void A_refused_role_is_explained()
    {
        Open(new QuestRoleUnMatchPopupSceneArgs([RoleType.Fighter]));
        See("QuestRoleUnMatchPopup");
        Tap("ok");
        Reach("HomeMain");
    }

    [Journey]
    public void A_healer_takes_another_deck_where_a_healer_comes_along()
    {
        // The healer's deck must be current before the quest is chosen, since that is what brings
        // the role in conflict with the healer who comes along.
        Await(User.DeckManager.GetDeck(RoleType.Healer, 1).SetCurrentDeckId());
        OpenEvents();
        Tap("茶山夜奔");
        Reach("EventQuestDifficultySelection");
        Tap("採茶要分工");
        Reach("QuestSoloMultiSelectionPopup");
        Tap("solo");
        See("QuestRoleUnMatchPopup");
        Tap("ok");
        Reach("QuestContent");
        Tap("更換職責");
        See("DeckSelect");
        Tap("select");
        Reach("QuestContent");
        // After another deck is selected the button leads on again, where it offered a change of
        // role before.
        Read("下一步");
    }

    [Journey]
    public void Who_gets_no_companions_can_ask_for_them_again()
    {
        ExpectError("StatusCode=\"555\"");
        OpenEvents();
        Tap("廟埕夜巡");
        Reach("EventQuestDifficultySelection");
        // Set just before the tap that asks for the companions. Had it been set earlier, a call on
        // the way here could have used it up.
        Mishaps.Next["GetQuestCpuPlayers"] = Mishap.Refused;
        Tap("滿肚子燈火");
        Agree(Mishaps.Excuse);
        Reach("QuestSoloMultiSelectionPopup");
        // The first answer was refused, so this tap has to ask once more. The way on to
        // QuestRoleSelect shows that it did.
        Tap("solo");
        Reach("QuestContent");
        Tap("next");
        Reach("QuestRoleSelect");
    }

    [Journey]
    public void A_start_that_leads_nowhere_leaves_the_player_where_they_are()
    {
        var isOver = false;
        // The flag is set by a value and not by completion. VainStarter's own sequence ends
        // without a value, so the checker has to give one itself, or the wait below runs out.
        new DefaultQuestApChecker(10102, QuestDifficulty.None, isTicketFree: true, new VainStarter(), null).CheckApAndNavigateAsync().Subscribe(_ => isOver = true);
        Until(() => isOver);
        Reach("HomeMain");
        Assert.Null(BattleField.Current);
    }

    [Journey]
    public void An_event_quest_is_played_from_home_and_back_to_its_list()
    {
        var quest = new QuestKey(10102, QuestDifficulty.None);
        // Puts the player one point short of the next rank. If that rank began at 500, they would
        // get 499, and whatever experience the battle brings lifts them over it.
        OnServer(player => player.Exp = Server.Get<Ranks>().ExpFor(Server.Get<Ranks>().Of(player).Level + 1) - 1);
        // Read after the experience was raised and before the battle, so that the comparison at
        // the end can expect exactly one more of both.
        var (rank, clears) = OnServer(player => (Server.Get<Ranks>().Of(player).Level, player.ProgressOf(quest)!.Clears));
        OpenEvents();
        Look("events");
        Tap("廟埕夜巡");
        See("EventQuestDifficultySelection");
        Tap("rewards");
        See("QuestClearRewardListPopup");
        Tap("ok");
        Reach("EventQuestDifficultySelection");
        Tap("turn");
        Look("missions");
        Tap("滿肚子燈火");
        See("QuestSoloMultiSelectionPopup");
        Tap("cancel");
        Reach("EventQuestDifficultySelection");
        Tap("石獅打嗝");
        See("QuestContent");
        Tap("detail");
        See("QuestDetail");
        Drag(new(320, 300), new(320, 880));
        Look("resistances");
        Tap("legend");
        See("ResistanceIconDescriptionPopup");
        Tap("ok");
        Reach("QuestDetail");
        Escape();
        Reach("QuestContent");
        Tap("battleHelp");
        See("RelatedHelpList");
        Tap("ok");
        Reach("QuestContent");
        Tap("breakIn");
        // The presenters are gathered before the next screen opens and checked after it. If the
        // screen built its party anew, these old ones would no longer be alive.
        var party = The<PartyPresenter>().Members.GetComponentsInChildren<PartyMemberPresenter>();
        Tap("next");
        See("QuestRoleSelect");
        Assert.All(party, static member => Assert.True(member.IsAlive, "A face is fetched anew though the party stays."));
        Tap("deckName");
        // Enter is struck while the deck's name has the focus. The player must still be on
        // QuestRoleSelect half a second later, which leaves time for a wrong move to show.
        Input.Strike(Key.Enter);
        Wait(0.5f);
        Reach("QuestRoleSelect");

        var stamina = Stamina;
        Tap("start");
        See("QuestBoostSelectPopup");
        Tap("cancel");
        Reach("QuestRoleSelect");
        Tap("start");
        Reach("QuestBoostSelectPopup");
        Tap("itemTab");
        Look("items");
        Tap("staminaTab");
        Tap("plus", 1);

        // Who looks at the items again begins anew.
        Tap("itemTab");
        Tap("staminaTab");
        Tap("plus", 1);
        Look("doubled");
        Tap("go");
        Reach("QuestBattle");
        // "plus" was tapped twice, but the change of tabs between the taps began the choice anew.
        // The 14 points are therefore the price with a single step, and a choice that survived the
        // change would cost more.
        Assert.Equal(stamina - 14, Stamina);
        WinQuest();

        ReadResult();
        See("EventQuestDifficultySelection");
        Assert.Equal((rank + 1, clears + 1), OnServer(player => (Server.Get<Ranks>().Of(player).Level, player.ProgressOf(quest)!.Clears)));
        // The line above asks the server, this one the client, which must have learned of the
        // clear without a restart.
        Assert.True(User.QuestContext.GetUserQuestStatus(quest.Id, quest.Difficulty).IsCleared);
        Escape();
        Reach("EventQuestSelection");
    }

    [Journey]
    public void A_quest_keeps_its_party_while_another_is_looked_at()
    {
        const string Chosen = "石獅打嗝";
        const string ToSkills = "切換為技能";
        OpenEvents();
        Tap("廟埕夜巡");
        Reach("EventQuestDifficultySelection");
        Tap(Chosen);
        Reach("QuestContent");
        Tap("next");
        LookAtAnother();
        Tap(ToSkills);
        Escape();
        Reach("QuestContent");
        Read(Chosen);
        Tap("next");
        LookAtAnother();
        // The switch was tapped on the first visit to this screen. After the way back to
        // QuestContent it must be offered anew, and the second look at the other quest must not
        // change that.
        Read(ToSkills);
        Tap("start");
        PassBoosts();
        Reach("QuestBattle");
        // The quest looked at was 10302, the one chosen 10102. The server's record tells which of
        // them really began, whatever the screens said.
        Assert.Equal(10102, OnServer(static player => player.Battles.Running!.Quest.Id));

        // Puts another quest's page on top of the role selection and goes back, which leaves the
        // caller on the screen where they were.
        static void LookAtAnother()
        {
            Reach("QuestRoleSelect");
            Open(new QuestContentSceneArgs(10302, QuestDifficulty.None, isMulti: false, isFromEventQuestList: true, isApFree: false));
            Reach("QuestContent");
            Read("老泉");
            Escape();
            Reach("QuestRoleSelect");
        }
    }

    [Journey(At = Monday)]
    public void One_daily_event_is_chosen_and_its_first_try_is_free()
    {
        OpenEvents();
        Tap("daily");
        See("DailyQuestSelectionPopup");
        Tap("隧道尋寶");
        See("EventQuestDifficultySelection");
        // Read before setting out, because the first try has to leave the stamina as it is.
        var stamina = Stamina;
        SetOut("枕木下的零錢");
        Assert.Equal(stamina, Stamina);
        WinQuest();
        ReadResult();
        See("EventQuestDifficultySelection");
        Read("失物招領處");
        Escape();
        See("EventQuestSelection");
        // With one daily event chosen, the choice isn't offered again that day. A day's skip has
        // to bring it back.
        Assert.False(Offers("daily"));
        Skip(TimeSpan.FromDays(1));
        Until(static () => Offers("daily"));
    }

    [Journey(At = Monday)]
    public void A_ticket_opens_the_market_and_comes_back_after_a_defeat()
    {
        var tickets = Count(ObjectCategory.QuestTicket, MarketTicket);
        OpenEvents();
        Tap("tickets");
        Look("tickets");
        // This event is entered just for its ticket details and left again. No battle starts here,
        // so the count of market tickets isn't touched.
        Tap("龍宮夜宴");
        See("EventQuestDifficultySelection");
        Tap("ticketDetail");
        See("TicketsDetailPopup");
        Tap("ok");
        Reach("EventQuestDifficultySelection");
        Escape();
        Reach("EventQuestSelection");
        Tap("夜市大追緝");
        See("EventQuestDifficultySelection");
        SetOut("別跑，先付錢");
        // The ticket is taken on setting out and given back after the defeat: with 3 at first,
        // this reads 2 and the check at the end 3 again.
        Assert.Equal(tickets - 1, Count(ObjectCategory.QuestTicket, MarketTicket));
        ReachWave(1);
        FellParty();
        Tap("giveUp");
        Agree();
        ReadResult();
        Reach("EventQuestSelection");
        Assert.Equal(tickets, Count(ObjectCategory.QuestTicket, MarketTicket));

        Open(new QuestTicketListSceneArgs());
        See("QuestTicketList");
    }

    [Journey(At = Monday)]
    public void The_way_back_from_an_event_leads_to_the_events()
    {
        OpenEvents();
        Tap("tickets");
        Escape();
        Reach("HomeMain");
        Open(new EventQuestDifficultySelectionSceneArgs(EventAndTicketQuestGroupCache.EventQuestAll.First().Master));
        Reach("EventQuestDifficultySelection");
        Escape();
        // The page was opened straight from HomeMain, yet the way back leads to the list of
        // events.
        Reach("EventQuestSelection");
        Read("千階燈塔");
    }

    [Journey(At = Monday)]
    public void A_locked_event_says_what_it_wants_and_the_tower_shows_its_floors()
    {
        OpenEvents();
        Tap("霧猴的戰帖");
        See("EventQuestUnlockConditionPopup");
        Read("通關「茶簍夜奔」");
        Tap("ok");
        See("EventQuestSelection");
        Tap("千階燈塔");
        See("EventQuestDifficultySelection");
        Tap("floors");
        Read("已通關 0 / 5 層");
        Look("floors");
    }

    [Journey]
    public void Stamina_that_is_short_is_healed_on_the_way()
    {
        // Spends exactly as many points as there are, which leaves none for the quest.
        OnServer(player => Server.Get<Ranks>().TrySpendStamina(player, Server.Get<Ranks>().StaminaOf(player).Points));
        var (potions, jewels) = (Count(ObjectCategory.ConsumableItem, Potion), Count(ObjectCategory.Jewel));
        // The potions are taken away too, so that shop and jewels remain as ways to heal. They
        // were counted above, before anything was removed.
        OnServer(player => Server.Get<Possessions>().TryTake(player, Solvane.Server.Reward.Item(Potion, (int)potions)));
        Restart();
        ComeHome();
        SetOutTired();
        Tap("shop");
        Reach("ShopList");
        Read("體力回復藥");
        TapFooter("home");
        Reach("HomeMain");

        SetOutTired();
        Tap("jewels");
        See("QuestApHealByJewelPopup");
        Tap("heal");
        See("QuestApHealResultPopup");
        // A lower bound and not an exact number, since the journey just needs enough to set out
        // again. The jewels likewise must merely have become fewer.
        Assert.True(Stamina >= 6);
        Assert.True(Count(ObjectCategory.Jewel) < jewels);

        // Called twice, once to leave for the shop and once to pay with jewels. Both times it ends
        // at the popup for healing by item, even though no potion is left.
        void SetOutTired()
        {
            OpenEvents();
            Tap("茶山夜奔");
            StartFromList("茶簍夜奔");
            Reach("QuestBoostSelectPopup");
            Tap("go");
            See("QuestApHealByItemPopup");
        }
    }

    [Journey]
    public void A_potion_is_drunk_and_a_charm_doubles_what_a_battle_brings()
    {
        OnServer(player => Server.Get<Ranks>().TrySpendStamina(player, Server.Get<Ranks>().StaminaOf(player).Points));
        // Unlike in the journey before, the potions stay with the player here. They are counted so
        // that the use of exactly one potion and one charm can be shown.
        var (potions, charms) = (Count(ObjectCategory.ConsumableItem, Potion), Count(ObjectCategory.ConsumableItem, Charm));
        Restart();
        ComeHome();
        OpenEvents();
        Tap("廟埕夜巡");
        StartFromList("石獅打嗝");
        Reach("QuestBoostSelectPopup");
        Tap("itemTab");
        Read("招財符");
        Look("boosts");
        Tap("use");
        See("QuestApHealByItemPopup");
        Tap("heal");
        See("QuestApHealResultPopup");
        Tap("ok");
        Reach("QuestBattle");
        // Compared once the battle has begun: the heal took the potion, and the start went on by
        // itself after it.
        Assert.Equal((potions - 1, charms - 1), (Count(ObjectCategory.ConsumableItem, Potion), Count(ObjectCategory.ConsumableItem, Charm)));
        WinQuest();
        ReadResult();
        See("EventQuestDifficultySelection");
    }

    [Journey(Traveller.Beginner)]
    public void A_weak_party_is_warned()
    {
        var road = Server.Get<QuestBook>().Road(QuestDifficulty.Normal).Select(static quest => quest.Key);
        // Clears the whole normal road and one event quest besides, so that the event taken below
        // is open. Select is lazy, so without ToArray no call to Clear would run within the
        // server's turn.
        OnServer(player => road.Append(new(10401, QuestDifficulty.None)).Select(quest => Server.Get<QuestClears>().Clear(player, quest)).ToArray());
        Restart();
        ComeHome();
        Open(new EventQuestSelectionSceneArgs(withFetch: true));
        Reach("EventQuestSelection");
        Tap("紙神將的試煉");
        Reach("EventQuestDifficultySelection");
        Look("event");
        Tap("活動說明");
        Reach("HelpPopup");
        Escape();
        Reach("EventQuestDifficultySelection");
        Tap("正式考試");
        Read("考場裡不能快轉");
        // The notice about fast-forwarding comes before the warning about power and has to be
        // agreed to, or the warning never shows.
        Agree();
        See("QuestPowerWarningPopup");
        Tap("tips");
        Read("再變強一點");
        Look("tips");
    }

    [Journey]
    public void A_friend_is_helped_in_battle_and_the_meter_fills()
    {
        Tap("joining");
        See("QuestRoleSelect");
        Tap("start");
        See("QuestFriendJoining");
        // Fills the meters of the player's friends to 9999 points before the join, so that a few
        // deeds in one battle are enough to complete one.
        OnServer(player => player.Circle.Meters = player.Circle.Friends.ToDictionary(static friend => friend, static _ => new MeterState { Points = 9999 }));
        Tap("detail");
        Look("members");
        Tap("join");
        Reach("QuestBattle");
        // Who is host is settled by the join, so it is asked after the join is complete.
        Until(() => Battle.IsJoinCompleted.Value);
        Assert.False(Battle.IsHostPlayer);
        // The deeds are credited to the player's own fighter directly in the simulation, as the
        // journey can't count on somebody needing help in a short battle.
        Meddle(field => Array.ForEach([GoisuId.NiceHeal, GoisuId.NiceHeal, GoisuId.NiceRevive], deed => field.Simulation.Players.First(player => player.Uid == Uid).Earn(deed, 0)));
        WinQuest();
        ReadResult();
        Reach("QuestFriendJoining");
        Assert.Contains(OnServer(static player => player.Circle.Meters.Values.ToArray()), static meter => meter.Completions == 1);

        Open(new QuestRecommendedMatchingSceneArgs(101, 10101, QuestDifficulty.Normal));
        See("QuestRecommendedMatching");
        Tap("changeDeck");
        Reach("DeckSelect");
        Tap("healer");
        Wait(1);
        Tap("select");
        Reach("QuestRecommendedMatching");
        Assert.Equal(RoleType.Healer, User.DeckManager.CurrentDeck.Value.RoleType);
    }

    [Journey]
    public void Nobody_walks_away_from_a_battle_that_they_are_joining()
    {
        Open(new QuestFriendJoiningSceneArgs());
        Reach("QuestFriendJoining");
        using var isLetIn = new ManualResetEventSlim();
        var isAsked = false;
        // Holds back the first "Join" until the journey lets it through. The hook removes itself
        // before it waits, so later calls aren't held, and isAsked tells the journey that the call
        // has arrived.
        Mishaps.Omen = call =>
        {
            if (call == "Join")
            {
                (Mishaps.Omen, isAsked) = (null, true);
                // The limit of two minutes frees the call even if the journey fails before it sets
                // the event.
                isLetIn.Wait(TimeSpan.FromMinutes(2));
            }
        };
        Tap("join");
        Until(() => isAsked);
        TapFooter("home");
        // Nothing is supposed to happen, so there is no scene to wait for. The second gives a
        // wrong change of screen time to show before the name is compared.
        Wait(1);
        Assert.Equal("QuestFriendJoining", Eyes.Scene?.SceneName);
        isLetIn.Set();
        Reach("QuestBattle");
    }

    [Journey]
    public void The_choice_of_a_quest_for_an_own_room_begins_where_it_ended()
    {
        Open(new QuestRecommendedMatchingSceneArgs(101, 10101, QuestDifficulty.Normal));
        Reach("QuestRecommendedMatching");
        Tap("create");
        Reach("CommonQuestSelection");
        Tap("events");
        Tap("廟埕夜巡");
        Tap("滿肚子燈火");
        Reach("LobbyCreating");
        Tap("cancel");
        Reach("QuestRecommendedMatching");
        Tap("create");
        Reach("CommonQuestSelection");
        // The second choice must open at the group picked before, although the creation of the
        // room was cancelled.
        Read("廟埕夜巡");
    }

    [Journey]
    public void Who_wants_to_join_a_battle_that_is_over_is_told_so()
    {
        Open(new QuestFriendJoiningSceneArgs());
        Reach("QuestFriendJoining");
        LoseServer(1);
        Tap("join", 2);
        Read("這場戰鬥已經結束了。");

        // Longer than a battle waits for its connection.
        LoseServer(25);
        Tap("ok");
        Reach("QuestFriendJoining");
    }

    [Journey]
    public void A_comrade_is_given_up_after_the_battle_and_asked_again()
    {
        WinWithNeighbour();
        // Goes through the result windows until the one about the comrade shows, so their number
        // needn't be known. The button may lag behind its window, hence the wait for it, and the
        // pause lets the next window come up before the text is looked for.
        while (!Shows("並肩作戰"))
        {
            Reach("QuestBattleResult");
            Until(() => The<BattleResultWindowPresenter>().OkButton.Interactable);
            Tap("ok");
            Wait(0.3f);
        }

        Film("meter", pause: 0.15f);
        // The comrade is still a friend at this point, so there is nothing to ask. "befriend" on
        // their profile then ends the friendship and makes the request possible.
        Assert.False(Offers("ask"));
        var comrade = The<BattleResultFriendRequestPanelPresenter>();
        Hold("user");
        See("UserProfile");
        Tap("befriend");
        See("FriendConfirmPopup");
        Tap("ok");
        See("FriendConfirmResultPopup");
        Tap("ok");
        Reach("UserProfile");
        Tap("back");
        See("QuestBattleResult");
        // The comrade now blocks the player, so the first request must fail with a message and
        // leave the button usable for the second.
        Block(true);
        Tap("ask");
        Agree("要向");
        See("OkCancelPopUp");
        Agree("目前無法向");
        Block(false);
        Tap("ask");
        Agree("要向", "已向");
        See("QuestBattleResult");
        Assert.False(comrade.RequestButton.Interactable);
        // One entry, though "ask" was tapped twice: the refused request must not have been
        // recorded.
        Assert.Single(OnServer(static player => player.Circle.Asked.ToArray()));

        // Works on the comrade's record and not the player's. It replaces the whole list, so
        // lifting the block also removes other names that stood there.
        void Block(bool isBlocked) => Await(Server.TakeTurnAsync(comrade.Member.UserData.User.Uid, other => other.Circle.Blocked = isBlocked ? [Uid] : []));
    }

    [Journey]
    public void The_result_of_a_battle_can_be_tried_without_one()
    {
        var exp = OnServer(static player => player.Exp);
        // No result is handed over, so the screen has to do without a battle. The experience read
        // before must be the same afterwards.
        Open(new QuestBattleResultSceneArgs(null, LoadingDisplay.GetSceneChange()));
        Reach("QuestBattleResult");
        ReadResult();
        // Which screen follows isn't fixed here. Any calm state away from the result will do.
        Until(static () => Eyes.IsCalm && Eyes.Scene is not { SceneName: "QuestBattleResult" });
        Look("after");
        Assert.Equal(exp, OnServer(static player => player.Exp));
    }

    [Journey]
    public void A_refused_way_on_leads_home_from_the_result_of_a_battle()
    {
        ExpectError("StatusCode=\"555\"");
        WinWithNeighbour();
        // Set after the win, as the list of friends was already asked for on the way in. The
        // refusal should meet the call that leads back to that list, which is why the journey ends
        // at HomeMain.
        Mishaps.Next["GetFriendMatching"] = Mishap.Refused;
        ReadResult();
        ReachPastExcuse("HomeMain");
        // An entry left over would mean that the call was never made and the refusal never tried.
        Assert.Empty(Mishaps.Next);
    }

    [Journey]
    public void A_refused_call_keeps_nobody_on_the_result_of_a_battle()
    {
        ExpectError("StatusCode=\"555\"");
        StartQuest(101010102);
        Tap("pause");
        Tap("retire");
        Agree();
        // The battle is given up and not won, so this covers the way through a defeat. Even with
        // the event quests refused, the player must arrive at QuestSelection.
        Mishaps.Next["GetEventQuests"] = Mishap.Refused;
        ReadResult();
        ReachPastExcuse("QuestSelection");
        Assert.Empty(Mishaps.Next);
    }

    [Journey]
    public void A_group_lists_its_quests_and_the_popups_of_rooms_open()
    {
        Open(new QuestSelectionSceneArgs(101, QuestDifficulty.None, null, []));
        See("QuestSelection");
        // Picks the first line whose reward button isn't visible. The group therefore has to
        // contain such a line, or First throws.
        Hold(All<RewardPresenter>().First(static line => line.ClearRewardButton.GetComponent<UIElement>()!.Visibility.Value != Visibility.Visible));
        Wait(1);
        Look("reward");
        Escape();
        Open(new LobbyQuestContentPopupSceneArgs(10103, QuestDifficulty.None, null, isQuestChangable: true, isApFree: false, isFromEventQuestList: true));
        See("LobbyQuestContentPopupScene");
        Tap("detail");
        Wait(1);
        Look("detail");
        Escape();
        Open(new QuestDifficultySelectionPopupSceneArgs(QuestDifficulty.Normal));
        See("QuestDifficultySelectionPopup");
        Escape();
        // The cache is indexed by id and difficulty together, so the quest must exist under
        // exactly this pair.
        Open(new CommonQuestSelectionMismatchRolePopupSceneArgs(QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(10302, QuestDifficulty.None)], []));
        See("CommonQuestSelectionMismatchRolePopup");
        Read(User.UserInfo.Name.Value);
        Escape();
        Open(new QuestFailToJoinByRoleLimitationSceneArgs("無法加入", "剩下的位置不收這個職責。", "可參加的職責", CharacterRoleTypes.Healer));
        See("QuestFailtToJoinByRoleLimitation");
        Tap("ok");
        Open(new LobbyJoiningErrorPopupSceneArgs(
            Term.Quest.LobbyJoiningErrorTitle2.GetTerm(), Term.Quest.LobbyJoiningErrorText2.GetTerm(), Term.Quest.LobbyJoiningErrorDetail2.GetTerm()));
        See("LobbyJoiningErrorPopup");
    }

    /// <summary>
    /// Stops right after "start" and leaves open what comes next, because callers differ: SetOut
    /// passes the boosts, while the stamina and charm journeys work in that popup.
    /// </summary>
    private static void StartFromList(string quest)
    {
        Reach("EventQuestDifficultySelection");
        Tap(quest);
        Reach("QuestContent");
        Tap("next");
        Reach("QuestRoleSelect");
        Tap("start");
    }

    private static void OpenEvents()
    {
        Tap("event");
        Reach("EventQuestSelection");
    }

    /// <summary>What was refused on the way is told before the next screen comes, or in front of it.</summary>
    private static void ReachPastExcuse(string scene)
    {
        // See answers with a bool here, which allows for both orders. If the scene doesn't show
        // within the limit, the excuse is taken to stand in front of it and is agreed to first.
        if (!Eyes.See(scene, 10))
        {
            Agree(Mishaps.Excuse);
            Reach(scene);
        }
    }

    /// <summary>From a list into the battle, without a boost.</summary>
    private static void SetOut(string quest)
    {
        StartFromList(quest);
        PassBoosts();
    }

    /// <summary>
    /// Joins a battle from the list of friends, wins it and leaves the caller at its result. The
    /// win waits for the join to complete, since the battle can be on screen before that.
    /// </summary>
    private void WinWithNeighbour()
    {
        Open(new QuestFriendJoiningSceneArgs());
        Reach("QuestFriendJoining");
        Tap("detail");
        Tap("join");
        Reach("QuestBattle");
        Until(() => Battle.IsJoinCompleted.Value);
        WinQuest();
    }

    /// <summary>The connection is lost just when the party needs its room to talk.</summary>
    private sealed class VainStarter : QuestBattleStarterBase
    {
        /// <summary>
        /// A channel is opened to the endpoint, but the sequence then ends without a
        /// QuestBattleJoinResult. The opening happens in Do, so it takes place once somebody
        /// subscribes and not when JoinAsync is called.
        /// </summary>
        protected override IObservable<QuestBattleJoinResult> JoinAsync(LoadingDisplay? display) => BattleEngineChannel.GetBattleEngineEndpointAsyncCore()
            .Do(static endPoint => Open(new BattleEngineChannel(endPoint)))
            .SelectMany(static _ => Observable.Empty<QuestBattleJoinResult>());
    }
}
