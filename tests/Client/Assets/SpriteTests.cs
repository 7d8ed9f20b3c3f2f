/*
 * Exercises the caches that load sprites on demand, and the image that shows them. FakeLoader is
 * registered as a handler with the static AssetLoader and holds every request open until a test
 * calls Answer or Fail, which makes the time spent loading observable. Icons are cached per record
 * in the static IconResources, so the constructor empties that first, and Dispose takes the
 * handler out again.
 */
using System.Runtime.CompilerServices;
using Solvane;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Responses.Asset;
using Talmet.Quorin.Asset;

namespace Client.Tests.Assets;

public sealed class SpriteTests : IDisposable
{
    private readonly FakeLoader loader = new();
    private readonly Sprite sprite = new(new Texture(4, 4), new(0, 0, 4, 4), Vector2.Zero);

    public SpriteTests()
    {
        IconResources.UnloadAll();
        AssetLoader.AddHandler(loader);
    }

    public void Dispose() => AssetLoader.RemoveHandler(loader);

    [Fact]
    public void An_icon_is_loaded_once_and_again_after_it_was_let_go()
    {
        var record = new Record();
        Assert.Same(IconResources.GetIconSpriteAsync(record), IconResources.GetIconSpriteAsync(record));
        // Both subscribe before the loader answers, so they share one request and both hear its
        // result.
        var (first, second) = (IconResources.GetIconSpriteAsync(record).Record(), IconResources.GetIconSpriteAsync(record).Record());
        loader.Answer(sprite);
        Assert.Equal((1, $"{sprite} end", $"{sprite} end"), (loader.Count, first.ToString(), second.ToString()));
        Assert.Equal(1, IconResources.MonitorLoadedIconCount());

        IconResources.UnloadAll();
        Assert.Equal(0, IconResources.MonitorLoadedIconCount());
        // After the unloading the same record's icon has to be requested again, which brings the
        // loader's count to 2.
        IconResources.GetIconSpriteAsync(record).Subscribe();
        Assert.Equal(2, loader.Count);
        // Unloading all sprite caches reaches the icons too, since they are the same kind of
        // cache.
        AsyncSpriteCache.UnloadAll();
        Assert.Equal(0, IconResources.MonitorLoadedIconCount());
    }

    [Theory]
    [InlineData(MemoryCleaningMethod.IconResources, false, true)]
    [InlineData(MemoryCleaningMethod.AsyncSpriteCache, false, false)]
    [InlineData(MemoryCleaningMethod.All, false, false)]
    [InlineData(MemoryCleaningMethod.UnusedAssets, true, true)]
    public void Memory_is_cleaned_of_just_what_was_named(MemoryCleaningMethod method, bool keepsIcons, bool keepsOthers)
    {
        // This cache is made directly and not through IconResources, so cleaning only the icons
        // leaves it alone.
        var other = new AsyncSpriteCache(new Record().Icon);
        other.Subscribe();
        var record = new Record();
        var icon = IconResources.GetIconSpriteAsync(record);
        icon.Subscribe();

        MemoryCleaning.Clean(method);

        // The loader has not answered in this test, so IsMemoryUsed is already true for a load
        // that is under way.
        Assert.Equal((keepsIcons, keepsOthers), (icon.IsMemoryUsed, other.IsMemoryUsed));
        // An icon goes with its record, so the record must stay reachable until the check is done.
        GC.KeepAlive(record);
    }

    [Fact]
    public void An_icon_goes_with_its_record()
    {
        var icon = LoadIconOfPassingRecord();
        GC.Collect();
        // A short weak reference is cleared once its target is unreachable, so there is no need to
        // wait for finalizers.
        Assert.False(icon.TryGetTarget(out _));

        // Without inlining, the record and the icon live only in this method's frame; in the
        // caller's frame they could survive the collection and fail the test.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference<AsyncSpriteCache> LoadIconOfPassingRecord()
        {
            var icon = IconResources.GetIconSpriteAsync(new Record());
            icon.Subscribe();
            loader.Answer(sprite);
            return new(icon);
        }
    }

    [Fact]
    public void A_missing_or_failed_icon_gives_nothing_and_the_latter_is_tried_again()
    {
        Assert.Equal(" end", new AsyncSpriteCache((QuorinAssetSourceResponse?)null).Record().ToString());
        var cache = new AsyncSpriteCache(new Record().Icon);
        var heard = cache.Record();
        loader.Fail();
        // The IOException does not reach the subscriber, who hears an ordinary end.
        Assert.Equal(" end", heard.ToString());
        // A failure is not kept as a result: the next subscription makes a second request.
        cache.Subscribe();
        Assert.Equal(2, loader.Count);
    }

    [Fact]
    public void An_image_tells_that_its_sprite_is_loading()
    {
        var image = new SceneObject("image", typeof(RectTransform), typeof(Image)).AddComponent<DynamicImage>();
        image.Bind(Observable.Return<Sprite?>(sprite));
        Assert.Same(sprite, image.Image.Sprite);
        Player.Play(1f);
        // A sprite that is there at once brings no loading indicator, even after a second.
        Assert.Equal(0, image.Transform.ChildCount);

        image.Bind(new AsyncSpriteCache(new Record().Icon));
        // Until the sprite arrives the image holds one with a transparent first pixel, so the
        // previous picture is no longer seen.
        Assert.Equal(0, image.Image.Sprite!.Texture.GetPixels()[0].A);
        Player.Play(1f);
        Assert.Equal(1, image.Transform.ChildCount);
        var indicator = image.Transform.GetChild(0);

        loader.Answer(sprite);
        Assert.Equal((sprite, 0), (image.Image.Sprite, image.Transform.ChildCount));
        // Getting the same indicator from the pool shows that it was given back and not destroyed.
        using (var next = LoadingIndicatorPool.Instance.Take(image.Image.RectTransform))
        {
            Assert.Same(indicator.SceneObject, next.Indicator);
        }

        // The alternative takes the place of a null sprite.
        image.AlternativeSprite = sprite;
        image.Bind(Observable.Return<Sprite?>(null));
        Assert.Same(sprite, image.Image.Sprite);
        EngineObject.Destroy(image.SceneObject);
    }

    private sealed class Record : IIconResource
    {
        public QuorinAssetSourceResponse? Icon { get; } = new() { AssetBundleName = "Icons", AssetName = "Icon", AssetPath = "Icons/Icon" };
    }

    /// <summary>Answers every request for an asset when a test says so.</summary>
    private sealed class FakeLoader : AssetLoaderHandler
    {
        private Subject<object?> answer = new();

        public int Count { get; private set; }

        public void Answer(object? asset)
        {
            answer.OnNext(asset);
            answer.OnCompleted();
        }

        public void Fail() => answer.OnError(new IOException());

        public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
            where T : class
        {
            Count++;
            // A subject that has ended would end new subscribers at once, so each request gets a
            // fresh one. Answer and Fail therefore reach only the latest request.
            answer = new();
            return answer.Select(asset => (T?)asset);
        }
    }
}
