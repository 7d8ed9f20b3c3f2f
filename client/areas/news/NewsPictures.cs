namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The pictures of a page of news, at hand before its rows and banners show them.</summary>
internal sealed class NewsPictures(IEnumerable<News> news) : IDisposable
{
    /// <summary>Nobody waits longer for a picture.</summary>
    private const double PatientSeconds = 0.5;

    private readonly NewsPicture[] pictures = [.. news.Select(NewsPicture.Read).OfType<NewsPicture>()];

    public IObservable<Unit> WaitAsync() => Observable.EveryUpdate()
        .SkipWhile(_ => Surface.Current is not null && !Array.TrueForAll(pictures, static picture => picture.Sprite.IsReady))
        .ToUnit()
        .Merge(Observable.Timer(PatientSeconds, ignoreTimeScale: true).ToUnit())
        .Take(1);

    public void Dispose() => Array.ForEach(pictures, static picture => picture.Dispose());
}
