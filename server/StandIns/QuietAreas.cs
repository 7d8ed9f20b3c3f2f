using Solvane.Service2.Api;
using Solvane.Service2.Api2;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.Home;

namespace Solvane.Server;

/// <summary>What the home screen hears of areas that have nothing to tell yet.</summary>
[StandIn]
internal sealed class QuietAreas : IAnswers<IHome>
{
    public EventBannerResponse[] GetEventBannerResponsesAsync() => [];

    public BannerResponse[] GetBannerResponsesBySceneNameAsync(string sceneName) => [];
}
