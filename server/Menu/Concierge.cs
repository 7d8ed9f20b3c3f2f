using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.Concierge;

namespace Solvane.Server;

/// <summary>Suggests the first thing that is worth doing and that the player hasn't followed her to today.</summary>
internal sealed class Concierge(
    Session session, ConciergeTables tables, LimitedMissions missions, Deeds deeds, Fortunes fortunes, Calendar calendar, Hooks hooks, QuizSeries quizzes, NewsBoard news, TalkRooms rooms,
    Guilds guilds, Tournaments tournaments, JobBoards boards) : IAnswers<IConcierge>
{
    private Dictionary<ConciergeRecommendAction, DateOnly> Followed => session.Player.Section<ConciergeLog>().Followed;

    /// <summary>What players who know the way have written down for the others.</summary>
    private NewsRow? Advice => news.Published.FirstOrDefault(static article => article.NewsCategory == NewsCategory.Strategy);

    public IConciergeRecommendActionResponse GetRecommendActionAsync()
    {
        var advice = tables.ConciergeAdvice.First(advice => Applies(advice.Action));
        return advice.Action switch
        {
            ConciergeRecommendAction.Quiz => new ConciergeRecommendQuizResponse(Guid.NewGuid(), advice.Action, advice.Message, advice.Icon, null!, quizzes.NextOf(session.Player)!.Value),
            ConciergeRecommendAction.AdventQuestWalkThrough => LeadTo(Advice!),
            _ => new ConciergeRecommendActionResponse(Guid.NewGuid(), advice.Action, advice.Message, advice.Icon, null!),
        };

        ConciergeRecommendNewsResponse LeadTo(NewsRow article) => new(Guid.NewGuid(), advice.Action, advice.Message, advice.Icon, null!, new() { Master = article });
    }

    public void LogRecommendActionAcceptanceAsync(ConciergeRecommendAction action, Guid suggestionId)
    {
        Refusal.Unless(Enum.IsDefined(action));
        Followed[action] = calendar.Today;
    }

    public SelfIntroductionResponse GetSelfIntroductionMasterAsync(SelfIntroductionCharacter character) => new(
        character,
        new() { AssetBundleName = "concierge_introduction", AssetName = "Introduction", AssetPath = "concierge_introduction/Introduction" },
        [.. tables.IntroductionLine.Select(static line => new SkeltonAttachmentResponse[] { new("eye_emotion", line.Eyes), new("mouth_emotion", line.Mouth) })],
        [.. tables.IntroductionLine.Select(static line => line.Voice)]);

    private bool Applies(ConciergeRecommendAction action) => action switch
    {
        ConciergeRecommendAction.NiceToMeetYou => !Followed.ContainsKey(action),
        ConciergeRecommendAction.AdventQuestWalkThrough => !Followed.ContainsKey(action) && Advice is not null,
        ConciergeRecommendAction.NormalQuest => true,
        _ when Followed.GetValueOrDefault(action) >= calendar.Today => false,
        ConciergeRecommendAction.Gift => session.Player.GiftBox.Gifts.Any(static gift => gift.Opened is null),
        ConciergeRecommendAction.FriendRequest => session.Player.Circle.AskedBy.Count > 0,
        ConciergeRecommendAction.NewMessage => rooms.ListedFor(session.Uid).Any(room =>
            room.Type == ChatRoomType.Peer && room.MessageCount > room.MemberOf(session.Uid)!.ReadCount && room.Uids.Intersect(session.Player.Circle.Friends).Any()),
        ConciergeRecommendAction.GuildBattleNow => guilds.Of(session.Uid) is { } guild && tournaments.Of(guild.Id) is { } tournament
            && tournament.Opening <= calendar.Now && tournament.Of(guild.Id)?.FighterOf(session.Uid) is not null,
        ConciergeRecommendAction.GuildBattleBefore => guilds.Of(session.Uid) is { } guild && tournaments.NextStartOf(guild)?.Date == calendar.Now.Date,
        ConciergeRecommendAction.NormalNewsReward => news.Published.Any(article => article.NewsRewardItemSetId != 0 && !session.Player.Readings.RewardedNews.Contains(article.NewsId)),
        ConciergeRecommendAction.GuildJoinRequest => guilds.Of(session.Uid) is { Applicants.Count: > 0 } guild && guilds.IsManager(guild, session.Uid),
        ConciergeRecommendAction.DailyMission => missions.Of(session.Player).Any(static mission => mission is { LimitedMissionType: LimitedMissionType.Daily, Status: MissionStatus.NotAchieved }),
        ConciergeRecommendAction.GatherItem => deeds.Count(session.Player, Deed.Gather, DeedSpan.Today) == 0,
        ConciergeRecommendAction.ChatOmikuji => fortunes.CanDraw(session.Player),
        ConciergeRecommendAction.JobBoard => deeds.Count(session.Player, Deed.ActivateJobNode, DeedSpan.ThisWeek) == 0 && boards.CanLightAny(session.Player),
        ConciergeRecommendAction.CharacterBookReward => hooks.Fill(session.Player, new BookTopResponse()).BookCharaCount > 0,
        ConciergeRecommendAction.AccessoryBookReward => hooks.Fill(session.Player, new BookTopResponse()).BookAccessoryCount > 0,
        ConciergeRecommendAction.Quiz => quizzes.NextOf(session.Player) is not null,
        _ => false,
    };

    private sealed class ConciergeLog
    {
        public Dictionary<ConciergeRecommendAction, DateOnly> Followed { get; } = [];
    }
}

internal sealed class ConciergeTables : ITables
{
    /// <summary>The most pressing first.</summary>
    public ConciergeAdviceRow[] ConciergeAdvice { get; set; } = [];

    public IntroductionLineRow[] IntroductionLine { get; set; } = [];
}

/// <summary>What she says of herself, and with which face.</summary>
internal sealed class IntroductionLineRow
{
    public string Voice { get; set; } = "";

    public string Eyes { get; set; } = "";

    public string Mouth { get; set; } = "";
}

internal sealed class ConciergeAdviceRow
{
    public ConciergeRecommendAction Action { get; set; }

    public string Message { get; set; } = "";

    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}
