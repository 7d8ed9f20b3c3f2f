using Assets.Scripts.Areas.Quiz.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.BookTop;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Concierge;
using static Solvane.Quorin.Areas.News.Scripts.NewsNavigation;
using static Solvane.Share.Enums.ConciergeRecommendAction;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>Takes the player where the concierge suggests going.</summary>
public static class ConciergeNavigation
{
    /// <summary>Suggestions without a screen of their own lead nowhere.</summary>
    public static IObservable<Unit> NavigateAsync(IConciergeRecommendActionResponse response) => response switch
    {
        null => throw new ArgumentNullException(nameof(response)),
        ConciergeRecommendNewsResponse recommendation => OpenAbove(new NewsDetailPopupSceneArgs(new(recommendation.News))),
        ConciergeRecommendQuizResponse { QuizId: -1 } => Observable.Return(Unit.Default),
        ConciergeRecommendQuizResponse quiz => NavigationService.Current.NavigateAsync(new QuizStartPopupSceneArgs(quiz.QuizId), keepCurrentScene: true),
        _ => NavigateAsync(response.Action),
    };

    private static IObservable<Unit> NavigateAsync(ConciergeRecommendAction action) => action switch
    {
        NormalQuest or RareMonsterAppear or RankUp or FlexNormalQuest => QuestContext.NavigateQuestAsync(QuestAreaMapCalledFrom.Home),
        JoinGuild => GuildPromptModel.Open(isAuto: false),
        GuildJoinRequest => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi),
        FlexGuild => GuildModelBase.NavigateOwnGuild(),
        GuildBattleBefore or GuildBattleNow => GuildModelBase.NavigateGuildBattleTop(),
        NewMessage => NavigationService.Current.NavigateAsync(new FriendTopSceneArgs()),
        FriendRequest => NavigationService.Current.NavigateAsync(new FriendRequestListSceneArgs()),
        ChatOmikuji => GuildModel.Instance().GuildStatus.Value is { IsIndependent.Value: false } guild
            ? ChatContext.Instance.NavigateToTalkRoom(ChatRoomId.Guild(guild.GuildId.Value))
            : Observable.Return(Unit.Default),
        Gift => NavigateByNavigationType(NewsNavigationType.Gift),
        SelectionQuest or AdventQuest or PowerBoost or FlexAdventQuest => NavigateByNavigationType(NewsNavigationType.EventTop),
        TicketQuest => NavigationService.Current.NavigateAsync(new QuestTicketListSceneArgs()),
        CharacterGrow => NavigateByNavigationType(NewsNavigationType.CharacterGrowTop),
        CharacterEvolve => NavigateByNavigationType(NewsNavigationType.CharactorEvolutionTop),
        CharacterBookReward => Observable.Using(static () => new BookTop(), static books => books.NavigateCharacterBook()),
        NormalNewsReward or FlexNormalNews => OpenAbove(new NewsSceneArgs()),
        VideoNewsReward or BrenhallChannel or FlexVideoNews => OpenAbove(new NewsSceneArgs { NewsViewType = NewsViewType.Movie }),
        _ => NameOf(action) is { } name ? NavigateToUnbuilt(name) : Observable.Return(Unit.Default),
    };

    /// <summary>The part of the game that will be there one day.</summary>
    private static string? NameOf(ConciergeRecommendAction action) => action switch
    {
        FriendGacha or TicketGacha or OneGilGacha or FlexGacha => "抽卡",
        GatherItem or GatherExpedition or FlexMyTown => "小鎮",
        ConciergeRecommendAction.Bazaar or RareAccessoryCoupon or FlexBazaar => "市集",
        AccessoryCraft or AccessoryMix or FlexCrafter => "生產所",
        JobBoard => "職業盤",
        DailyMission or WeeklyMission or GuildUnionMission or FlexMission => "任務",
        AccessoryBookReward => "飾品圖鑑",
        ConciergeRecommendAction.Shop or FlexShop or BeginnerCheerPack or GoisuShop => "商店",
        LockedAccessorySlot or UnsetAccessorySlot => "牌組編成",
        NiceToMeetYou => "自我介紹",
        AccountFederation => "資料備份",
        LookBackScenario => "劇情回顧",
        UserSetting => "造型",
        FlexColosseum => "競技場",
        _ => null,
    };
}
