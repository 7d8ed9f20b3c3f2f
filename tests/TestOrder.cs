using Xunit.Abstractions;

// Most tests share the engine's one frame loop.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>
/// Runs the test classes by name, so that every run is the same. A number in the environment variable TEST_ORDER shuffles
/// them, which finds tests that lean on what others leave behind.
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

        return ordered;
    }
}
