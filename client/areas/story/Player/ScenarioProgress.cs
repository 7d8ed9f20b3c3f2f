/*
 * Keeps the reader's position as reactive values and derives from them the text on display, which
 * is formatted anew when the position, the total or the colour changes.
 */
namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>How far the reader has come.</summary>
public sealed class ScenarioProgress
{
    public ScenarioProgress() => FormattedText = Current.CombineLatest(Total, PercentageTextColor, Format).ToReadOnlyReactiveProperty()!;

    /// <summary>One more than the waits for the reader so far.</summary>
    public ReactiveProperty<int> Current { get; } = new(1);

    public ReactiveProperty<int> Total { get; } = new(1);

    public ReactiveProperty<Color?> PercentageTextColor { get; } = new();

    public IReadOnlyReactiveProperty<string> FormattedText { get; }

    private static string Format(int current, int total, Color? color)
    {
        // Current 4 of Total 12 gives "3/12 (25% 進度)"; a total of 0 shows 0% instead of dividing.
        var share = $"({(total == 0 ? 0 : (current - 1f) / total * 100):0}% 進度)";
        return $"{current - 1}/{total} {(color is { } shade ? share.ToEnclosedInColorTag(shade) : share)}";
    }
}
