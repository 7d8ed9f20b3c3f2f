using Solvane.Share.Responses.Asset;

namespace Solvane;

/// <summary>The icons of records, each loaded once however many screens show it.</summary>
public static class IconResources
{
    /// <summary>For whatever has no icon.</summary>
    public static readonly AsyncSpriteCache NullSpriteCache = new((Sprite?)null);

    /// <summary>By the record and the name of its icon.</summary>
    private static readonly Dictionary<(object Record, string Kind), AsyncSpriteCache> caches = [];

    public static AsyncSpriteCache GetIconSpriteAsync(IIconResource response) => Get(response, response.Icon, nameof(response.Icon));

    public static AsyncSpriteCache GetIconSmallSpriteAsync(IIconSmallResource response) => Get(response, response.IconSmall, nameof(response.IconSmall));

    public static AsyncSpriteCache GetIconMediumSpriteAsync(IIconMediumResource response) => Get(response, response.IconMedium, nameof(response.IconMedium));

    public static AsyncSpriteCache GetIconLargeSpriteAsync(IIconLargeResource response) => Get(response, response.IconLarge, nameof(response.IconLarge));

    public static AsyncSpriteCache GetIconWithFrameSpriteAsync(IIconWithFrameResource response) =>
        Get(response, response.IconWithFrame, nameof(response.IconWithFrame));

    public static AsyncSpriteCache GetIconWithoutFrameSpriteAsync(IIconWithFrameResource response) =>
        Get(response, response.IconWithoutFrame, nameof(response.IconWithoutFrame));

    public static void UnloadAll()
    {
        foreach (var cache in caches.Values)
        {
            cache.Unload();
        }
    }

    public static int MonitorLoadedIconCount() => caches.Values.Count(cache => cache.IsMemoryUsed);

    private static AsyncSpriteCache Get(object record, QuorinAssetSourceResponse? icon, string kind)
    {
        if (!caches.TryGetValue((record, kind), out var cache))
        {
            caches[(record, kind)] = cache = new(icon);
        }

        return cache;
    }
}
