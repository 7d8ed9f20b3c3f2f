using System.ComponentModel;
using System.Reflection;

namespace Solvane.Share.Enums;

public static class ObjectCategoryExtentions
{
    /// <summary>What players can do with a currency. Empty for other things.</summary>
    public static string ToDescription(this ObjectCategory category) =>
        typeof(ObjectCategory).GetField($"{category}")?.GetCustomAttribute<DescriptionAttribute>()?.Description ?? "";
}
