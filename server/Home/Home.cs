using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Home;

namespace Solvane.Server;

internal sealed class Home(HomeTables tables, TimeProvider time) : IAnswers<IHome>
{
    public QuorinAssetSourceResponse GetHomeBackgroundAssetAsync() => tables.Home.Background;

    /// <summary>Events that only have a page to read. All of this server's events can be played, so none of them is here.</summary>
    public EventBannerResponse[] GetEventBannerResponsesAsync() => [];

    public BannerResponse[] GetBannerResponsesBySceneNameAsync(string sceneName)
    {
        var now = time.GetLocalNow().DateTime;
        return
        [
            .. tables.Banner
                .Where(banner => banner.Place == sceneName && banner.FromDate <= now && now < banner.ToDate)
                .OrderByDescending(static banner => banner.Priority),
        ];
    }
}
