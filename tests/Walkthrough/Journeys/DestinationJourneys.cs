using System.Reactive;
using Solvane.Quorin.Areas.Home.Presenters;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.News.Scripts;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Every place to which links, missions and the concierge lead.</summary>
internal sealed class DestinationJourneys : Journeys
{
    [Journey]
    public void Links_lead_where_they_say() => Follow(
        (NewsNavigationType.QuestTop, "QuestAreaMap"),
        (NewsNavigationType.EventTop, "EventQuestSelection"),
        (NewsNavigationType.Schedule, "EventCalendar"),
        (NewsNavigationType.GachaTop, "GachaTop"),
        (NewsNavigationType.DeckTop, "DeckEdit"),
        (NewsNavigationType.CharacterGrowTop, "CharacterGrow"),
        (NewsNavigationType.SkillGrowTop, "CharacterSkillGrow"),
        (NewsNavigationType.CharactorEvolutionTop, "CharacterEvolution"),
        (NewsNavigationType.JobGrow, "JobBoard"),
        (NewsNavigationType.AccessoryCompose, "AccessoryMixBaseSelect"),
        (NewsNavigationType.GuildTop, "IndependentTop"),
        (NewsNavigationType.GuildBattleTop, "IndependentTop"),
        (NewsNavigationType.MyTown, "MyTownTop"),
        (NewsNavigationType.CreationTop, "CrafterTop"),
        (NewsNavigationType.BazaarTop, "BazaarTop"),
        (NewsNavigationType.ShopTop, "ShopTop"),
        (NewsNavigationType.GilShop, "ShopList"),
        (NewsNavigationType.MedalShop, "ShopList"),
        (NewsNavigationType.PaymentPackList, "PaymentPackList"));

    [Journey]
    public void Links_to_the_players_own_things_lead_where_they_say() => Follow(
        (NewsNavigationType.MyData, "UserProfile"),
        (NewsNavigationType.UserSetting, "AvatarTop"),
        (NewsNavigationType.AvatarSetting, "AvatarEdit"),
        (NewsNavigationType.VoiceSetting, "VoiceSetting"),
        (NewsNavigationType.AutoSerifSetting, "AutoSerifEdit"),
        (NewsNavigationType.MotionSetting, "EmotionSettings"),
        (NewsNavigationType.StampSetting, "StampSetting"),
        (NewsNavigationType.Gift, "GiftBox"),
        (NewsNavigationType.Mission, "Mission"),
        (NewsNavigationType.NewsTop, "News"),
        (NewsNavigationType.HelpTop, "HelpTop"),
        (NewsNavigationType.CharacterBook, "CharacterBook"),
        (NewsNavigationType.AccessoryBook, "AccessoryBook"),
        (NewsNavigationType.SystemSettings, "SystemSetting"),
        (NewsNavigationType.DataBackup, "AccountDataBackup"),
        (NewsNavigationType.GemDetail, "JewelDetails"),
        (NewsNavigationType.Contact, "ContactId"),
        (NewsNavigationType.SpecifiedCommercialTransaction, "Tokushoho"),
        (NewsNavigationType.TermsOfService, "UsePolicy"));

    [Journey]
    public void Missions_lead_to_where_they_are_done() => Follow(
        (ConductingWire.QuestTop, "QuestAreaMap"),
        (ConductingWire.GachaTop, "GachaTop"),
        (ConductingWire.DackEdit, "DeckEdit"),
        (ConductingWire.CurrentJobTree, "JobTree"),
        (ConductingWire.CharacterGrow, "CharacterGrow"),
        (ConductingWire.CharacterEvolution, "CharacterEvolution"),
        (ConductingWire.CharacterSkillGrow, "CharacterSkillGrow"),
        (ConductingWire.AccessoryMix, "AccessoryMixBaseSelect"),
        (ConductingWire.MyTownTop, "MyTownTop"),
        (ConductingWire.AccessoryCraftTop, "CrafterTop"),
        (ConductingWire.ShopTop, "ShopTop"),
        (ConductingWire.BazaarTop, "BazaarTop"),
        (ConductingWire.GuildSearchTop, "GuildSearchCondition"),
        (ConductingWire.GuildPet, "OkCancelPopUp"),
        (ConductingWire.RagnarokTop, "OkCancelPopUp"),
        (ConductingWire.GvGTop, "IndependentTop"),
        (ConductingWire.ColosseumTop, "ColosseumTop"),
        (ConductingWire.FriendTop, "FriendTop"),
        (ConductingWire.AddFriendTop, "AddFriend"),
        (ConductingWire.AvatarEdit, "AvatarEdit"),
        (ConductingWire.CharacterGrowBulk, "CharacterGrowBulk"),
        (ConductingWire.JobBoardTop, "JobBoard"),
        (ConductingWire.GuildTopOrIndependentTop, "IndependentTop"));

    [Journey]
    public void The_concierge_leads_to_what_she_suggests() => Follow(
        (ConciergeRecommendAction.NormalQuest, "QuestAreaMap"),
        (ConciergeRecommendAction.RareMonsterAppear, "QuestAreaMap"),
        (ConciergeRecommendAction.RankUp, "QuestAreaMap"),
        (ConciergeRecommendAction.FriendGacha, "GachaTop"),
        (ConciergeRecommendAction.SelectionQuest, "EventQuestSelection"),
        (ConciergeRecommendAction.TicketQuest, "EventQuestSelection"),
        (ConciergeRecommendAction.GatherItem, "MyTownTop"),
        (ConciergeRecommendAction.JoinGuild, "GuildPromptPopup"),
        (ConciergeRecommendAction.ChatOmikuji, "HomeMain"),
        (ConciergeRecommendAction.DailyMission, "Mission"),
        (ConciergeRecommendAction.GuildUnionMission, "Mission"),
        (ConciergeRecommendAction.CharacterBookReward, "CharacterBook"),
        (ConciergeRecommendAction.AccessoryBookReward, "AccessoryBook"),
        (ConciergeRecommendAction.VideoNewsReward, "News"),
        (ConciergeRecommendAction.NewMessage, "FriendTop"),
        (ConciergeRecommendAction.GuildJoinRequest, "IndependentTop"),
        (ConciergeRecommendAction.FriendRequest, "FriendRequestList"),
        (ConciergeRecommendAction.GuildBattleNow, "IndependentTop"),
        (ConciergeRecommendAction.LockedAccessorySlot, "DeckEdit"),
        (ConciergeRecommendAction.GoisuShop, "ShopList"),
        (ConciergeRecommendAction.NiceToMeetYou, "SelfIntroduction"),
        (ConciergeRecommendAction.AccountFederation, "AccountDataBackup"),
        (ConciergeRecommendAction.LookBackScenario, "ScenarioStoryList"),
        (ConciergeRecommendAction.MakeFriend, "HomeMain"),
        (ConciergeRecommendAction.FlexColosseum, "ColosseumTop"));

    [Journey]
    public void The_concierge_runs_out_of_errands_and_sends_the_player_up_the_mountain()
    {
        var places = new List<string>();
        do
        {
            Wait(1);
            Look($"suggestion {places.Count + 1}");
            Tap(The<HomeConciergePresenter>().BalloonButton);
            Until(static () => Eyes.IsCalm && Eyes.Scene is { SceneName: not "HomeMain" });
            places.Add(Eyes.Scene!.SceneName);
            GoHome();
        }
        while (places[^1] != "QuestAreaMap");
        Assert.Equal(
            ["SelfIntroduction", "GiftBox", "News", "FriendTop", "FriendRequestList", "Mission", "MyTownTop", "JobBoard", "CharacterBook", "AccessoryBook", "QuizStartPopup", "NewsDetailPopup", "QuestAreaMap"],
            places);
    }

    [Journey]
    public void Links_to_a_guild_lead_its_members_there()
    {
        JoinGuild(1);
        Destinations.Of(NewsNavigationType.CookingTop)().Subscribe();
        Reach("TutorialSummaryPopup");
        while (!Offers("done"))
        {
            Tap("next");
            Wait(0.6f);
        }

        Tap("done");
        Reach("CookingTop");
        Follow(
            (NewsNavigationType.GuildTop, "MyGuildTop"),
            (ConductingWire.GvGTop, "GuildBattleTop"),
            (ConciergeRecommendAction.GuildJoinRequest, "MyGuildTop"),
            (ConciergeRecommendAction.ChatOmikuji, "TalkRoom"),
            (ConciergeRecommendAction.BeginnerCheerPack, "UniqueShop"),
            (NewsNavigationType.GemShop, "PaymentShopList"));
    }

    private static void GoHome()
    {
        NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear).Subscribe();
        Reach("HomeMain");
    }

    private static IObservable<Unit> GoTo(Enum name) => name switch
    {
        // These close the article with the link first, and here there is none.
        NewsNavigationType.GemShop or NewsNavigationType.DataBackup => Destinations.Of(name)(),
        NewsNavigationType link => NewsNavigation.NavigateByNavigationType(link),
        ConductingWire wire => MissionNavigate.ChallengeMissionNavigateAsync(wire, isBack: false),
        _ => Destinations.Of(name)(),
    };

    private static void Follow(params (Enum Name, string Scene)[] ways)
    {
        var wrong = new List<string>();
        foreach (var (name, scene) in ways)
        {
            Diary.Note($"follow {name}");
            GoTo(name).Subscribe();
            Wait(0.3f);
            if (!Eyes.See(scene, 12))
            {
                wrong.Add($"{name} leads to {Eyes.Describe()} and not to {scene}");
            }

            if (Eyes.Scene is IPopup)
            {
                Escape();
                Until(static () => Eyes.IsCalm && Eyes.Scene is not IPopup);
            }

            GoHome();
        }

        Assert.Empty(wrong);
    }
}
