namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>Rewards that go to several places of a ranking alike.</summary>
public static class RewardBands
{
    /// <summary>Names the places of each band, from the last places of all bands in rising order.</summary>
    public static IEnumerable<string> LabelsOf(int[] bands) =>
        bands.Select((last, index) => index == 0 ? last.AsPlace() : (bands[index - 1] + 1).AsPlace() + (index == bands.Length - 1 ? "~" : $"~\n{last.AsPlace()}"));
}
