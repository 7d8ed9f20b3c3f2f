using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Server;

namespace Walkthrough;

internal sealed class QuestJourneys : Journeys
{
    private const string Monday = "2026-03-16 12:00";
    private const int MarketTicket = 1;

    private int Stamina => OnServer(player => Server.Get<Ranks>().StaminaOf(player).Points);

    [Journey]
    public void An_event_quest_is_played_from_home_and_back_to_its_list()
    {
        var quest = new QuestKey(10102, QuestDifficulty.None);
        OnServer(player => player.Exp = Server.Get<Ranks>().ExpFor(Server.Get<Ranks>().Of(player).Level + 1) - 1);
        var (rank, clears) = OnServer(player => (Server.Get<Ranks>().Of(player).Level, player.ProgressOf(quest)!.Clears));
        Tap("event");
        See("EventQuestSelection");
        Tap("廟埕夜巡");
        See("EventQuestDifficultySelection");
        Tap("rewards");
        See("QuestClearRewardListPopup");
        Tap("ok");
        Tap("turn");
        Look("missions");
        Tap("石獅打嗝");
        See("QuestSoloMultiSelectionPopup");
        Tap("solo");
        See("QuestContent");
        Tap("detail");
        See("QuestDetail");
        Tap("legend");
        See("ResistanceIconDescriptionPopup");
        Tap("ok");
        Reach("QuestDetail");
        Escape();
        Reach("QuestContent");
        Tap("breakIn");
        Tap("next");
        See("QuestRoleSelect");

        var stamina = Stamina;
        Tap("start");
        See("QuestBoostSelectPopup");
        Tap("cancel");
        Tap("start");
        Tap("itemTab");
        Look("items");
        Tap("staminaTab");
        Tap("plus");
        Look("doubled");
        Tap("go");
        Reach("QuestBattle");
        Assert.Equal(stamina - 14, Stamina);
        WinQuest();

        ReadResult();
        See("EventQuestDifficultySelection");
        Assert.Equal((rank + 1, clears + 1), OnServer(player => (Server.Get<Ranks>().Of(player).Level, player.ProgressOf(quest)!.Clears)));
        Assert.True(User.QuestContext.GetUserQuestStatus(quest.Id, quest.Difficulty).IsCleared);
        Escape();
        Reach("EventQuestSelection");
    }

    [Journey(At = Monday)]
    public void One_daily_event_is_chosen_and_its_first_try_is_free()
    {
        Tap("event");
        Tap("daily");
        See("DailyQuestSelectionPopup");
        Tap("隧道尋寶");
        See("EventQuestDifficultySelection");
        var stamina = Stamina;
        SetOut("枕木下的零錢");
        Assert.Equal(stamina, Stamina);
        WinQuest();
        ReadResult();
        See("EventQuestDifficultySelection");
        Read("失物招領處");
        Escape();
        Reach("EventQuestSelection");
        Assert.False(Offers("daily"));
    }

    [Journey(At = Monday)]
    public void A_ticket_opens_the_market_and_comes_back_after_a_defeat()
    {
        var tickets = Tickets();
        Tap("event");
        Tap("tickets");
        Look("tickets");
        Tap("龍宮夜宴");
        See("EventQuestDifficultySelection");
        Tap("ticketDetail");
        See("TicketsDetailPopup");
        Tap("ok");
        Reach("EventQuestDifficultySelection");
        Escape();
        Tap("夜市大追緝");
        See("EventQuestDifficultySelection");
        SetOut("別跑，先付錢");
        Assert.Equal(tickets - 1, Tickets());
        ReachWave(1);
        FellParty();
        Tap("giveUp");
        Tap("ok");
        ReadResult();
        See("EventQuestDifficultySelection");
        Assert.Equal(tickets, Tickets());

        Open(new QuestTicketListSceneArgs());
        See("QuestTicketList");

        long Tickets() => OnServer(player => Server.Get<Possessions>().Count(player, ObjectCategory.QuestTicket, MarketTicket));
    }

    [Journey(At = Monday)]
    public void A_locked_event_says_what_it_wants_and_the_tower_shows_its_floors()
    {
        Tap("event");
        Tap("霧猴的戰帖");
        See("EventQuestUnlockConditionPopup");
        Read("通關「茶簍夜奔」");
        Tap("ok");
        Look("locked");
        Tap("千階燈塔");
        See("EventQuestDifficultySelection");
        Tap("floors");
        Read("已通關 0 / 5 層");
        Look("floors");
    }

    [Journey]
    public void Stamina_that_is_short_is_healed_on_the_way()
    {
        OnServer(player => Server.Get<Ranks>().TrySpendStamina(player, Server.Get<Ranks>().StaminaOf(player).Points));
        Restart();
        ComeHome();
        Tap("event");
        Tap("茶山夜奔");
        Tap("茶簍夜奔");
        Tap("next");
        Tap("start");
        Tap("go");
        See("QuestApHealByItemPopup");
        Tap("jewels");
        See("QuestApHealByJewelPopup");
        Tap("heal");
        See("QuestApHealResultPopup");
        Tap("ok");
        Assert.True(Stamina >= 6);
    }

    [Journey(Traveller.Beginner)]
    public void A_weak_party_is_warned()
    {
        OnServer(player => Server.Get<QuestClears>().Clear(player, new(101010602, QuestDifficulty.Normal)));
        OnServer(player => Server.Get<QuestClears>().Clear(player, new(10401, QuestDifficulty.None)));
        Restart();
        ComeHome();
        Tap("event");
        Tap("紙神將的試煉");
        Tap("正式考試");
        See("QuestPowerWarningPopup");
        Tap("tips");
        Read("變強的第一步");
        Look("tips");
    }

    [Journey]
    public void A_battle_of_others_is_joined_from_a_list()
    {
        Tap("joining");
        See("QuestRoleSelect");
        Tap("start");
        See("QuestFriendJoining");
        Open(new QuestRecommendedMatchingSceneArgs(101, 10101, QuestDifficulty.Normal));
        See("QuestRecommendedMatching");
        Tap("detail");
        See("LobbyQuestContentPopupScene");
        Escape();
        Tap("join");
        Reach("QuestBattle");
        Until(() => Battle.IsJoinCompleted.Value);
        Assert.False(Battle.IsHostPlayer);
        WinQuest();
        ReadResult();
    }

    [Journey]
    public void A_symbol_lists_its_stories_and_battles()
    {
        Open(new QuestSelectionSceneArgs(1010101, QuestDifficulty.Normal, null, []));
        See("QuestSelection");
        Hold("Reward");
        Wait(1);
        Look("reward");
        Escape();
        Open(new QuestDifficultySelectionPopupSceneArgs(QuestDifficulty.Normal));
        See("QuestDifficultySelectionPopup");
        Escape();
        Open(new QuestFailToJoinByRoleLimitationSceneArgs("無法加入", "這個任務沒有你的職責可以用的位置。", "可以加入的職責", CharacterRoleTypes.Healer));
        See("QuestFailtToJoinByRoleLimitation");
        Tap("ok");
        Open(new LobbyJoiningErrorPopupSceneArgs("無法加入", "房間已經滿了。", "請找別的房間。"));
        See("LobbyJoiningErrorPopup");
    }

    /// <summary>From a list into the battle, without a boost.</summary>
    private static void SetOut(string quest)
    {
        Tap(quest);
        Tap("next");
        Tap("start");
        Until(() => Offers("go") || QuestBattleField.Current is { IsDisposed: false });
        if (Offers("go"))
        {
            Tap("go");
        }

        Reach("QuestBattle");
    }

    private T OnServer<T>(Func<Solvane.Server.Player, T> turn) => Await(Server.TakeTurnAsync(Uid, turn));
}
