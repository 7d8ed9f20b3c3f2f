using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Home;

namespace Solvane.Server;

internal sealed class Home(GameTables tables) : IAnswers<IHome>
{
    public EventBannerResponse[] GetEventBannerResponsesAsync() => [];

    public BannerResponse[] GetBannerResponsesBySceneNameAsync(string sceneName) => [];

    public QuorinAssetSourceResponse GetHomeBackgroundAssetAsync() => tables.Server.Home.Background;
}
