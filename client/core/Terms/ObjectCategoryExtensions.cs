namespace Solvane.Quorin.Core.Extensions;

/// <summary>By which words possessions are counted.</summary>
public static class ObjectCategoryExtensions
{
    /// <summary>Such as 魔寶石×30. Of money the sum comes first, such as 3000金幣.</summary>
    public static string NameWithNum(this ObjectCategory self, string name, long num) => self == ObjectCategory.Gil ? num + name : name + num.AsCount();

    /// <summary>Empty for what isn't counted.</summary>
    public static string GetUnit(this ObjectCategory self) => TermEnumExtensions.MarkOf(self) is { Unit: not 0 and var unit } ? unit.GetTerm() : "";
}
