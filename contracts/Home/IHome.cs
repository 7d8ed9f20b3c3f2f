using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Home;

namespace Solvane.Service.Api;

public interface IHome : IRemoteService<IHome>
{
    [OnlyAsks]
    UnaryResult<EventBannerResponse[]> GetEventBannerResponsesAsync();

    [OnlyAsks]
    UnaryResult<BannerResponse[]> GetBannerResponsesBySceneNameAsync(string sceneName);

    [OnlyAsks]
    UnaryResult<QuorinAssetSourceResponse> GetHomeBackgroundAssetAsync();
}
