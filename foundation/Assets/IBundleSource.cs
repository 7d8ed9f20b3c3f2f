namespace Talmet.Quorin.Asset;

/// <summary>Knows how bundles look on their way and keeps them on this machine.</summary>
public interface IBundleSource
{
    IObservable<BundleCatalog> FetchCatalog(string address);

    /// <summary>
    /// Gives a folder that holds the bundle's files below the bundle's name. A version that is already on this machine
    /// isn't fetched again.
    /// </summary>
    IObservable<string> Fetch(string name, string address, int version);
}

/// <summary>What a server says about one of its bundles.</summary>
/// <param name="Hash">Changes with the bundle's content.</param>
/// <param name="Dependencies">All bundles that it needs, directly or not.</param>
public sealed record BundleDescription(string Name, string Hash, IReadOnlyList<string> Dependencies);

/// <summary>The bundles that a server wants to have fetched ahead of use. It may have others, which need none beside them.</summary>
public sealed record BundleCatalog(IReadOnlyList<BundleDescription> Bundles)
{
    public IReadOnlyList<string> GetAllDependencies(string name) => Bundles.FirstOrDefault(bundle => bundle.Name == name)?.Dependencies ?? [];
}
