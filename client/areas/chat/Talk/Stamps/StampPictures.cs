using Solvane.Quorin.Data.General;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public static class StampPictures
{
    /// <summary>Gives none for an id that names no stamp.</summary>
    public static IObservable<Sprite?> LoadAsync(int stampId) =>
        StampMasterCache.ByStampId.GetValueOrDefault(stampId)?.StampImage.LoadSpriteAsync() ?? Observable.Return<Sprite?>(null);

    /// <summary>The picture takes its room at once and appears when it is loaded. Without such a stamp it takes none.</summary>
    public static IDisposable ShowStamp(this ImageElement image, int stampId)
    {
        image.Show(StampMasterCache.ByStampId.ContainsKey(stampId));
        return image.ShowWhenLoaded(LoadAsync(stampId));
    }
}
