using Xunit.Abstractions;

// Most tests share the engine's one frame loop.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>
/// Runs the test classes by name, so that every run is the same. A number in the environment variable TEST_ORDER shuffles
/// them, which finds tests that lean on what others leave behind. TEST_SHARE, such as "2/3", leaves this process its share of them.
/// </summary>
public sealed class TestOrder : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections)
    {
        var ordered = testCollections.OrderBy(static collection => collection.DisplayName, StringComparer.Ordinal).ToArray();
        if (int.TryParse(Environment.GetEnvironmentVariable("TEST_ORDER"), out var seed))
        {
            new Random(seed).Shuffle(ordered);
        }

        return Environment.GetEnvironmentVariable("TEST_SHARE")?.Split('/').Select(int.Parse).ToArray() is [var own, var shares]
            ? ordered.Where((_, index) => index % shares == own - 1)
            : ordered;
    }
}
