namespace Solvane.Quorin.Features.AvatarIcon;

/// <summary>Gives out portraits and takes them back.</summary>
public interface IAvatarIconCache : IDisposable
{
    /// <summary>Gives the default one when nobody's portrait is wanted.</summary>
    IObservable<Sprite?> GetOrCreateAsync(AvatarIconParameter? param, Sprite? defaultSprite);

    void ReleaseSprite(Sprite? sprite);
}

/// <summary>Takes a portrait for each request.</summary>
public sealed class AvatarIconNoCache : IAvatarIconCache
{
    public static AvatarIconNoCache Instance { get; } = new();

    public IObservable<Sprite?> GetOrCreateAsync(AvatarIconParameter? param, Sprite? defaultSprite) =>
        param is null ? Observable.Return(defaultSprite) : AvatarIconFactory.Instance.CreateAsync(param);

    public void ReleaseSprite(Sprite? sprite) => AvatarIconFactory.Instance.DisposeSprite(sprite);

    public void Dispose()
    {
    }
}

/// <summary>Shares the latest portraits among the rows of one screen, and keeps them as long as that lives.</summary>
public sealed class AvatarIconLocalCache(int cacheSize = AvatarIconLocalCache.DefaultCacheSize) : IAvatarIconCache
{
    public const int DefaultCacheSize = 10;

    /// <summary>The oldest first.</summary>
    private readonly List<(AvatarIconParameter Parameter, Sprite Sprite)> latest = [];

    /// <summary>Rows may still show those that had to make room.</summary>
    private readonly List<Sprite> former = [];

    public IObservable<Sprite?> GetOrCreateAsync(AvatarIconParameter? param, Sprite? defaultSprite)
    {
        if (param is null)
        {
            return Observable.Return(defaultSprite);
        }

        if (TryGetSprite(param, out var known))
        {
            return Observable.Return(known);
        }

        return param.AvatarInfo.UniqueAvatarAsset is { } drawn
            ? drawn.LoadSpriteAsync()
            : AvatarIconFactory.Instance.CreateAsync(param).Do(sprite => CacheSprite(param, sprite));
    }

    public void ReleaseSprite(Sprite? sprite)
    {
    }

    public bool TryGetSprite(AvatarIconParameter param, out Sprite? sprite)
    {
        sprite = latest.Find(entry => entry.Parameter.Equals(param)).Sprite;
        return sprite is not null;
    }

    public void CacheSprite(AvatarIconParameter param, Sprite sprite)
    {
        if (TryGetSprite(param, out _))
        {
            former.Add(sprite);
            return;
        }

        latest.Add((param, sprite));
        if (latest.Count > cacheSize)
        {
            former.Add(latest[0].Sprite);
            latest.RemoveAt(0);
        }
    }

    public void Dispose()
    {
        former.AddRange(latest.Select(static entry => entry.Sprite));
        former.ForEach(AvatarIconFactory.Instance.DisposeSprite);
        former.Clear();
        latest.Clear();
    }
}
