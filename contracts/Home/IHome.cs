using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Home;

namespace Solvane.Service.Api;

public interface IHome : IRemoteService<IHome>
{
    UnaryResult<EventBannerResponse[]> GetEventBannerResponsesAsync();

    UnaryResult<BannerResponse[]> GetBannerResponsesBySceneNameAsync(string sceneName);

    UnaryResult<QuorinAssetSourceResponse> GetHomeBackgroundAssetAsync();
}
