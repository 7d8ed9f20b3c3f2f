using Assets.Scripts.Areas.Quiz.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Share.Responses.Concierge;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>Takes the player where the concierge suggests going.</summary>
public static class ConciergeNavigation
{
    /// <summary>Suggestions without a screen of their own lead nowhere.</summary>
    public static IObservable<Unit> NavigateAsync(IConciergeRecommendActionResponse response) => response switch
    {
        null => throw new ArgumentNullException(nameof(response)),
        ConciergeRecommendNewsResponse
        {
            Action: ConciergeRecommendAction.AdventQuestWalkThrough or (>= ConciergeRecommendAction.Power1000 and <= ConciergeRecommendAction.Power5000) or ConciergeRecommendAction.FlexNewsDetail,
        } recommendation => NewsNavigation.OpenAbove(new NewsDetailPopupSceneArgs(new(recommendation.News))),
        ConciergeRecommendQuizResponse { QuizId: >= 0 } quiz => NewsNavigation.OpenAbove(new QuizStartPopupSceneArgs(quiz.QuizId)),
        _ => Destinations.Of(response.Action)(),
    };
}
