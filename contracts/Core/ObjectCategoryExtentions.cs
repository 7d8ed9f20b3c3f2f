using System.ComponentModel;
using System.Reflection;

namespace Solvane.Share.Enums;

public static class ObjectCategoryExtentions
{
    /// <summary>What players can do with things of the kind. Empty where each of them has words of its own.</summary>
    public static string ToDescription(this ObjectCategory category) =>
        typeof(ObjectCategory).GetField($"{category}")?.GetCustomAttribute<DescriptionAttribute>()?.Description ?? "";
}
