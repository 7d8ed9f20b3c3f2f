using System.Runtime.CompilerServices;
using Solvane.Share.Responses.Asset;

namespace Solvane;

/// <summary>The icons of records, each loaded once however many screens show it.</summary>
public static class IconResources
{
    /// <summary>For whatever has no icon.</summary>
    public static readonly AsyncSpriteCache NullSpriteCache = new((Sprite?)null);

    /// <summary>By the name of the icon. They go with their records, of which every reply of the server brings new ones.</summary>
    private static readonly ConditionalWeakTable<object, Dictionary<string, AsyncSpriteCache>> caches = [];

    private static IEnumerable<AsyncSpriteCache> All => caches.SelectMany(static record => record.Value.Values);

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
        foreach (var cache in All)
        {
            cache.Unload();
        }
    }

    public static int MonitorLoadedIconCount() => All.Count(static cache => cache.IsMemoryUsed);

    private static AsyncSpriteCache Get(object record, QuorinAssetSourceResponse? icon, string kind) =>
        caches.GetOrCreateValue(record).GetOrAdd(kind, _ => new(icon));
}
