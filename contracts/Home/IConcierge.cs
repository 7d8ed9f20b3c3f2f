using System.Reactive;
using Solvane.Share.Responses.Concierge;

namespace Solvane.ServiceDefinitions.Api;

public interface IConcierge : IRemoteService<IConcierge>
{
    [OnlyAsks]
    UnaryResult<IConciergeRecommendActionResponse> GetRecommendActionAsync();

    UnaryResult<Unit> LogRecommendActionAcceptanceAsync(ConciergeRecommendAction action, Guid suggestionId);

    [OnlyAsks]
    UnaryResult<SelfIntroductionResponse> GetSelfIntroductionMasterAsync(SelfIntroductionCharacter character);
}
