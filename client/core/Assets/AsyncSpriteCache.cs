using Solvane.Share.Responses.Asset;
using Talmet.Quorin.Reactive;

namespace Solvane;

/// <summary>
/// A sprite that is loaded when somebody first asks for it, and shared from then on. It can be let go and loads again
/// when it is next needed. Gives none where there is no sprite.
/// </summary>
public sealed class AsyncSpriteCache : IObservable<Sprite?>
{
    private static readonly List<WeakReference<AsyncSpriteCache>> asyncSpriteCacheRefs = [];

    private readonly QuorinAssetSourceResponse? source;
    private readonly Sprite? pureSprite;
    private LazyObservable<Sprite?>? load;

    public AsyncSpriteCache(Sprite? pureSprite)
        : this() => this.pureSprite = pureSprite;

    public AsyncSpriteCache(QuorinAssetSourceResponse? source)
        : this() => this.source = source;

    private AsyncSpriteCache() => asyncSpriteCacheRefs.Add(new(this));

    public bool IsMemoryUsed => load is not null;

    /// <summary>Lets all sprites go that were loaded.</summary>
    public static void UnloadAll() => asyncSpriteCacheRefs.RemoveAll(static reference =>
    {
        if (!reference.TryGetTarget(out var cache))
        {
            return true;
        }

        cache.Unload();
        return false;
    });

    public IDisposable Subscribe(IObserver<Sprite?> observer)
    {
        if (source is null)
        {
            return Observable.Return(pureSprite.Alive()).Subscribe(observer);
        }

        load ??= LazyObservable.Create(() => source.LoadSpriteAsync().Catch((Exception _) => GiveUp()));
        return load.Subscribe(observer);
    }

    public void Unload() => load = null;

    /// <summary>The loader has reported the fault; the next one to ask tries again.</summary>
    private IObservable<Sprite?> GiveUp()
    {
        Unload();
        return Observable.Return<Sprite?>(null);
    }
}
