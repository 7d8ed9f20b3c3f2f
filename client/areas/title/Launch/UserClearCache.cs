using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Core;

/// <summary>Forgets what this device keeps, as the server or the player asks. The account stays.</summary>
public sealed class UserClearCache
{
    private const string RequireCleanKey = "Solvane.Quorin.RequireCleanCacheOnNextStartup";
    private const int MostAttempts = 3;

    private static readonly string[] credentialKeys = [UserAuthenticationInfo.LegacyKey, UserAuthenticationInfo.NewKey];
    private static readonly Logger logger = new("UserClearCache");

    /// <summary>Clears what the server says, which it says once.</summary>
    public IObservable<Unit> GetClearCacheAndMarkAsDoneAsync() => new SolvaneClient().User.GetClearCacheAndMarkAsDoneAsync()
        .Do(static kinds => ClearCache((ClearCacheType)kinds))
        .ToUnit();

    public static void ClearCache(ClearCacheType kinds)
    {
        ClearIf(ClearCacheType.Preferences, ClearPreferencesWithoutAuthenticationInfo);
        ClearIf(ClearCacheType.AssetBundle, ClearAssets);
        ClearIf(ClearCacheType.MasterData, InitialDataLoader.Current.ClearCache);

        void ClearIf(ClearCacheType kind, Action clear)
        {
            if (kinds.HasFlag(kind))
            {
                logger.Debug($"ClearCache: {kind}");
                TryClear(clear);
            }
        }
    }

    /// <summary>Keeps who the player is, and that they have accepted the use policy.</summary>
    public static void ClearPreferencesWithoutAuthenticationInfo()
    {
        var policy = new UsePolicy();
        var isApproved = policy.IsApproved;
        var credentials = Array.ConvertAll(credentialKeys, static key => (Key: key, Text: Preferences.GetText(key)));
        Preferences.DeleteAll();
        foreach (var (key, text) in credentials.Where(static entry => entry.Text.Length > 0))
        {
            Preferences.SetText(key, text);
        }

        if (isApproved)
        {
            policy.Approve();
        }

        Preferences.Flush();
    }

    /// <summary>What a file system refuses to give up stays, and doesn't keep the other caches from being cleared.</summary>
    private static void TryClear(Action clear)
    {
        try
        {
            clear();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            logger.Exception(fault);
        }
    }

    /// <summary>The versions come last: to write them takes some of the room that the others leave on a full disk.</summary>
    private static void ClearAssets()
    {
        DeleteBundles();
        AssetManager.RemoveManifestAndAssetAll();
        ManifestVersionStore.Instance.Clear();
    }

    private static void DeleteBundles()
    {
        for (var failures = 0; failures < MostAttempts;)
        {
            MemoryCleaning.Clean(MemoryCleaningMethod.AssetBundle | MemoryCleaningMethod.UnusedAssets);
            if (BundleDownloads.TryDeleteAll())
            {
                Preferences.Delete(RequireCleanKey);
                return;
            }

            logger.DebugFormat("The asset cache could not be cleaned. Retry={0}", ++failures);
        }

        Preferences.SetInt(RequireCleanKey, 1);
    }
}
