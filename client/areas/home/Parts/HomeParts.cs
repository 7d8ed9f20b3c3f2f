using Solvane.Share.Responses.Asset;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>What the parts of the home screen have in common.</summary>
internal static class HomeParts
{
    private static readonly Logger logger = new(nameof(HomeParts));

    /// <summary>Gives none if there is no picture or it can't be loaded.</summary>
    public static IObservable<Sprite?> LoadPicture(QuorinAssetSourceResponse? source) => source is null
        ? Observable.Return<Sprite?>(null)
        : Observable.Defer(source.LoadSpriteAsync).Catch((Exception error) =>
        {
            logger.Warning(error);
            return Observable.Return<Sprite?>(null);
        });
}
