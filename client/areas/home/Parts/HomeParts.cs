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

    /// <summary>A day as players read it, such as 3/14(六).</summary>
    public static string FormatDay(DateTime day) => day.ToString("M/d(ddd)", DateTimeFormatExtension.FormatCulture);
}
