/*
 * Sets up the fake server's answers for the home screen. One number, count, runs through most of
 * them, so a test can call AnswerHome with 1, then with 2, and tell from what a part shows which
 * round of answers it comes from. A later call replaces the answers of an earlier one, and a test
 * that wants one call to fail overrides it afterwards.
 */
using Client.Tests.Data;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Concierge;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.Mission;
using Solvane.Share.Responses.News;
using Solvane.Share.Responses.PanelMission;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Shop;
using Solvane.Share.Responses.Tutorial;
using Solvane.Share.Responses.User;

namespace Client.Tests.Home;

/// <summary>What the home screen asks for, answered so that every part has something to show.</summary>
internal static class HomeAnswers
{
    /// <summary>
    /// HomeMainTests lets each of these calls fail in turn, so a name has to match the one given to
    /// Answer below. GetOpenLimitedShop and GetGuild are answered too but aren't in this list.
    /// </summary>
    public static readonly string[] Calls =
    [
        "GetEventQuests", "GetCurrentRareMonsterIcon", "GetCountOfFriendPlayingBattle", "GetEventBannerResponses", "GetBannerResponsesBySceneName",
        "GetHomeBackgroundAsset", "GetUnreadCount", "GetHomeMission", "GetCountNotice", "GetHomeInfo", "GetRecommendAction", "GetGachaFestivalInfo",
        "GetUserQuizStatus", "GetHomePanelMission", "GetGuildPromptForHome", "GetPagedUserGifts",
    ];

    /// <param name="count">What the counts are.</param>
    public static void AnswerHome(this FakeServer server, int count)
    {
        // Makes count events with the ids 1 to count, which all point to the first quest group of
        // the sample data; that data must hold at least one.
        server.Answer("GetEventQuests", Enumerable.Range(1, count).Select(static id => new EventQuestGroupMasterResponse
        {
            EventId = id,
            QuestGroupId = SampleGame.Master.Data.QuestGroupMasterResponses[0].QuestGroupId,
            AvailableType = EventQuestAvailableType.EnterableByEvent,
            EventQuestFlags = EventQuestFlags.IsShowHomeLeftIcon,
            UnlockedQuests = [],
        }).ToArray());
        server.Answer("GetCurrentRareMonsterIcon", Array.Empty<QuorinAssetSourceResponse>());
        server.Answer("GetCountOfFriendPlayingBattle", count);
        server.Answer("GetEventBannerResponses", Enumerable.Repeat(new EventBannerResponse(), count).ToArray());
        server.Answer("GetBannerResponsesBySceneName", Array.Empty<BannerResponse>());
        // The cast gives the null a type, from which the answer's type is inferred. This answer is
        // the same for any count.
        server.Answer("GetHomeBackgroundAsset", (QuorinAssetSourceResponse?)null);
        // The reward is offered from a count of 2 on, so it differs between the two rounds as
        // well.
        server.Answer("GetUnreadCount", new NewsResponse { Count = count, ReceivableMovieReward = count > 1 });
        server.Answer("GetHomeMission", new HomeMissionResponse { AchievedCount = count });
        server.Answer("GetCountNotice", new BazaarCountNoticeResponse { SelledCount = count });
        // The counts in use, 1 and 2, stay below the daily maximum of 3.
        server.Answer("GetHomeInfo", new ColosseumRankingBattleHomeInfoResponse { DailyRewardMaxCount = 3, DailyRewardGetCount = count });
        // The interface is named as the type argument because inference would pick the class.
        server.Answer<IConciergeRecommendActionResponse>("GetRecommendAction", new ConciergeRecommendActionResponse(default, ConciergeRecommendAction.FriendGacha, $"{count}", null!, null!));
        server.Answer("GetGachaFestivalInfo", new GachaFestivalResponse { GachaId = count });
        server.Answer("GetUserQuizStatus", new QuizStatusResponse { CurrentQuizId = -count, CompleteQuizIds = [] });
        server.Answer("GetHomePanelMission", new HomePanelMissionResponse { HasCurrentPanelMission = true, AchievedCount = count, IsTrainingBattleComplete = true });
        server.Answer("GetGuildPromptForHome", (UserGuildPromptResponse?)null);
        server.Answer("GetPagedUserGifts", new GiftPagedListResponse { PagedUserGifts = [], TotalGiftCount = count });
        server.Answer("GetOpenLimitedShop", Array.Empty<LimitedPaymentShopOpenResponse>());
        server.Answer("GetGuild", new GuildResponse { IsIndependent = true, Name = "", Message = "", HasTitles = [], Users = [], GuildFeeds = [] });
    }
}
