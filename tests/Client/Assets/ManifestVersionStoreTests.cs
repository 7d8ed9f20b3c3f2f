/*
 * Follows bundle versions through the store's cycle: load or create, update from a catalog, save,
 * and load again. The store compares each bundle's hash with the one it remembers and reports the
 * names that differ. Its state lives in a file at a fixed path and in a static instance, so tests
 * begin by deleting the one or reverting the other.
 */
using Solvane.Quorin;
using Solvane.Quorin.Features.Loading;
using Talmet.Quorin.Asset;

namespace Client.Tests.Assets;

public sealed class ManifestVersionStoreTests
{
    public ManifestVersionStoreTests() => File.Delete(ManifestVersionStore.CachePath);

    [Fact]
    public void Only_changed_bundles_get_a_higher_version()
    {
        var store = ManifestVersionStore.LoadOrCreate();
        Assert.True(store.CanUpdateVersionsFromManifest(Catalog("1", "1")));
        Assert.True(store.TryUpdateVersionsFromManifest(Catalog("1", "1"), out var names));
        Assert.Equal(["A", "B"], names);
        store.Save();

        // Loading anew proves that the hashes came from the file and not from the object above.
        store = ManifestVersionStore.LoadOrCreate();
        Assert.False(store.CanUpdateVersionsFromManifest(Catalog("1", "1")));
        Assert.True(store.TryUpdateVersionsFromManifest(Catalog("1", "2"), out names));
        Assert.Equal(["B"], names);
        // B went from hash 1 to 2 and so rose by one, while A kept the base version.
        Assert.Equal((ManifestVersionStore.BaseVersion, ManifestVersionStore.BaseVersion + 1), (store.Versions["A"].Version, store.Versions["B"].Version));

        store.Clear();
        Assert.True(ManifestVersionStore.LoadOrCreate().TryUpdateVersionsFromManifest(Catalog("1", "2"), out names));
        Assert.Equal(["A", "B"], names);
    }

    [Fact]
    public void Bundles_that_never_came_are_still_missing_when_the_game_starts_over()
    {
        ManifestVersionStore.Revert();
        Assert.True(ManifestVersionStore.Instance.TryUpdateVersionsFromManifest(Catalog("1", "1"), out _));

        // The update above was never saved, so reverting loses it and the same catalog counts as
        // new again.
        ManifestVersionStore.Revert();
        Assert.True(ManifestVersionStore.Instance.CanUpdateVersionsFromManifest(Catalog("1", "1")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("\xC0")]
    [InlineData("no record")]
    public void A_damaged_file_makes_every_bundle_new(string content)
    {
        // Each character becomes one byte, so "\xC0" is stored as a single byte; writing it as
        // UTF-8 text would make two.
        File.WriteAllBytes(ManifestVersionStore.CachePath, [.. content.Select(letter => (byte)letter)]);
        Assert.Empty(ManifestVersionStore.LoadOrCreate().Versions);
    }

    [Fact]
    public void Versions_are_stored_as_an_array_with_one_map()
    {
        var store = new ManifestVersionStore { Versions = { ["A"] = new() { Hash = "1", Version = 5 } } };
        Assert.Equal("9181A14192A13105", Convert.ToHexString(StoredRecord.Write(store)));
        // These bytes are two longer than those written above, so reading has to accept more than
        // writing produces.
        Assert.Equal(5, StoredRecord.Read<ManifestVersionStore>(Convert.FromHexString("9281A14193A13105C0C0")).Versions["A"].Version);
    }

    private static BundleCatalog Catalog(string a, string b) => new([new("A", a, []), new("B", b, [])]);
}
