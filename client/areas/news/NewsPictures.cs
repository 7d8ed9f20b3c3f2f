using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The pictures of a page of news, at hand before its rows and banners show them.</summary>
internal sealed class NewsPictures(IEnumerable<News> news) : IDisposable
{
    private readonly NewsPicture[] pictures = [.. news.Select(NewsPicture.Read).OfType<NewsPicture>()];

    public IObservable<Unit> WaitAsync() => PictureWait.UntilAsync(() => Array.TrueForAll(pictures, static picture => picture.Sprite.IsReady));

    public void Dispose() => Array.ForEach(pictures, static picture => picture.Dispose());
}
