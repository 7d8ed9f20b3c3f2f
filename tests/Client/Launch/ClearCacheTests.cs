using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Enums;

namespace Client.Tests.Launch;

public sealed class ClearCacheTests : IDisposable
{
    public void Dispose()
    {
        UserAuthenticationInfo.Clear();
        Preferences.DeleteAll();
    }

    [Theory]
    [InlineData("0", true)]
    [InlineData("1", false)]
    public void The_account_and_the_accepted_policy_survive(string approvedVersion, bool survives)
    {
        UserAuthenticationInfo.SaveNew("token", "secret", 42);
        Preferences.SetText("ApprovedUsePolicyVersion", approvedVersion);
        Preferences.SetInt("Volume", 3);

        UserClearCache.ClearCache(ClearCacheType.All);

        Assert.Equal(42u, UserAuthenticationInfo.Load()!.Uid);
        Assert.Equal(survives, new UsePolicy().IsApproved);
        Assert.False(Preferences.Has("Volume"));
    }

    [Fact]
    public void Other_kinds_leave_the_preferences_alone()
    {
        Preferences.SetInt("Volume", 3);
        UserClearCache.ClearCache(ClearCacheType.MasterData | ClearCacheType.AssetBundle);
        Assert.Equal(3, Preferences.GetInt("Volume"));
    }

    [Fact]
    public void A_cache_that_cannot_be_deleted_does_not_keep_the_others()
    {
        var versions = ManifestVersionStore.CachePath;
        File.Delete(versions);
        Directory.CreateDirectory(versions);
        File.WriteAllText(InitialDataLoader.CachePath, "master data");
        var bundles = Directory.CreateDirectory(Path.Combine(Application.TemporaryFolder, "Bundles"));

        UserClearCache.ClearCache(ClearCacheType.All);

        Directory.Delete(versions);
        Assert.False(File.Exists(InitialDataLoader.CachePath));
        Assert.False(Directory.Exists(bundles.FullName));
    }
}
