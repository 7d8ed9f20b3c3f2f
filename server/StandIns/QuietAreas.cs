using Solvane.Service2.Api;
using Solvane.Service2.Api2;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Concierge;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.Mission;
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Server;

/// <summary>What the home screen hears of areas that have nothing to tell yet.</summary>
[StandIn]
internal sealed class QuietAreas :
    IAnswers<IMission>, IAnswers<IPanelMission>, IAnswers<IBazaar>,
    IAnswers<IColosseum>, IAnswers<IConcierge>, IAnswers<IHome>
{
    public EventBannerResponse[] GetEventBannerResponsesAsync() => [];

    public BannerResponse[] GetBannerResponsesBySceneNameAsync(string sceneName) => [];

    public HomeMissionResponse GetHomeMissionAsync() => new();

    /// <summary>A complete training battle hides its button.</summary>
    public HomePanelMissionResponse GetHomePanelMissionAsync() => new() { IsTrainingBattleComplete = true };

    public BazaarCountNoticeResponse GetCountNoticeAsync() => new();

    public ColosseumRankingBattleHomeInfoResponse? GetHomeInfoAsync() => null;

    public IConciergeRecommendActionResponse? GetRecommendActionAsync() => null;
}
