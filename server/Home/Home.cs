using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Home;

namespace Solvane.Server;

internal sealed class Home(HomeTables tables, Calendar calendar) : IAnswers<IHome>
{
    /// <summary>None on days without one: the game then shows its own street.</summary>
    public QuorinAssetSourceResponse? GetHomeBackgroundAssetAsync() => Array.Find(tables.Home, row => calendar.On(row.Event).Any())?.Background;

    /// <summary>Events that only have a page to read. All of this server's events can be played, so none of them is here.</summary>
    public EventBannerResponse[] GetEventBannerResponsesAsync() => [];

    public BannerResponse[] GetBannerResponsesBySceneNameAsync(string sceneName)
    {
        var now = calendar.Now;
        return
        [
            .. tables.Banner
                .Where(banner => banner.Place == sceneName && banner.FromDate <= now && now < banner.ToDate && (banner.Event.Length == 0 || calendar.On(banner.Event).Any()))
                .OrderByDescending(static banner => banner.Priority),
        ];
    }
}
