using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The banners of the news that everyone should see. They change by themselves.</summary>
public sealed class PickupNewsBanners : IDisposable
{
    /// <summary>Seconds from banner to banner.</summary>
    public const int AutoChangeSecond = 5;

    private readonly ReactiveProperty<int> currentIndex = new(0);
    private int maxIndex;
    private float autoChangeTimeCount;

    public PickupNewsBanners() => HasAnyBanners = new ReadOnlyReactiveProperty<bool>(Banners.ObserveCountChanged().Select(static count => count > 0), false);

    public ReactiveCollection<IPagerItem> Banners { get; } = [];

    /// <summary>The banner in view; none before the first news have come.</summary>
    public ReactiveProperty<PickupNews?> ActiveModel { get; } = new();

    /// <summary>The banner that leaves while the next one comes.</summary>
    public ReactiveProperty<PickupNews?> DummyModel { get; } = new();

    public IReadOnlyReactiveProperty<bool> HasAnyBanners { get; }

    /// <summary>Shows other news from the first on. Without any, the old ones stay.</summary>
    public void Reset(News[] pickupNews)
    {
        if (pickupNews.Length == 0)
        {
            return;
        }

        var former = Banners.ToArray();
        Banners.Clear();
        (currentIndex.Value, maxIndex, autoChangeTimeCount) = (0, pickupNews.Length - 1, 0);
        for (var i = 0; i < pickupNews.Length; i++)
        {
            Banners.Add(new PickupNews(pickupNews[i], i, currentIndex));
        }

        (ActiveModel.Value, DummyModel.Value) = ((PickupNews)Banners[0], null);
        Dispose(former);
    }

    public IObservable<Unit> Next() => Show(currentIndex.Value >= maxIndex ? 0 : currentIndex.Value + 1);

    public IObservable<Unit> Prev() => Show(currentIndex.Value < 1 ? maxIndex : currentIndex.Value - 1);

    /// <summary>Whether there is a next banner, and time for it. Asked once a frame.</summary>
    public bool CheckAutoChengeTime()
    {
        autoChangeTimeCount += Time.DeltaTime;
        return maxIndex > 0 && autoChangeTimeCount >= AutoChangeSecond;
    }

    public void ResetAutoChengeTimeCount() => autoChangeTimeCount = 0;

    public IObservable<Unit> OnClickAsync() => ActiveModel.Value?.OnClickAsync() ?? Observable.ReturnUnit();

    public void Dispose() => Dispose(Banners);

    private static void Dispose(IEnumerable<IPagerItem> banners)
    {
        foreach (var banner in banners.Cast<PickupNews>())
        {
            banner.Dispose();
        }
    }

    private IObservable<Unit> Show(int index)
    {
        currentIndex.Value = index;
        (DummyModel.Value, ActiveModel.Value) = (ActiveModel.Value, (PickupNews)Banners[index]);
        return Observable.ReturnUnit();
    }
}
