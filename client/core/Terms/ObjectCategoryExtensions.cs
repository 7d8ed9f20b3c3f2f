namespace Solvane.Quorin.Core.Extensions;

/// <summary>By which words possessions are counted.</summary>
public static class ObjectCategoryExtensions
{
    /// <summary>Money is named by its sum, such as 3,000金幣, everything else by its name and count.</summary>
    public static string NameWithNum(this ObjectCategory self, string name, long num) => self == ObjectCategory.Gil ? num.AsMoney() : name + num.AsCount();

    /// <summary>Empty for what isn't counted.</summary>
    public static string GetUnit(this ObjectCategory self) => TermEnumExtensions.MarkOf(self) is { Unit: not 0 and var unit } ? unit.GetTerm() : "";
}
