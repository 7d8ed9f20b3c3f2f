namespace Benchmarks;

/// <summary>
/// Marks a static method that prepares a measurement and returns the work to measure.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BenchmarkAttribute(string title) : Attribute
{
    public string Title { get; } = title;
}
