using System.Reflection;

namespace Talmet.Extensions;

/// <summary>Numbers, members and labels of enumerations.</summary>
public static class EnumEx
{
    /// <summary>Labels by member and number, for each enumeration that was asked.</summary>
    private static readonly Dictionary<Type, Dictionary<object, Dictionary<int, string>>> labelCache = [];

    public static int AsInt(this Enum e) => Convert.ToInt32(e);

    /// <summary>All members, by number.</summary>
    public static T[] GetValues<T>() =>
        typeof(T).IsEnum ? (T[])Enum.GetValues(typeof(T)) : throw new ArgumentException("TはEnumでなければなりません");

    /// <summary>The text of the label attribute with the number. Any attribute of that name will do, whoever declares it.</summary>
    public static string ToLabelName(this Enum @enum, int no = 0)
    {
        var type = @enum.GetType();
        if (!LabelsOf(type).TryGetValue(@enum, out var labels))
        {
            throw new ArgumentException($"対象のEnum「{type.FullName}:{@enum}」にLabelAttributeが指定されていません");
        }

        return labels.TryGetValue(no, out var name)
            ? name
            : throw new ArgumentException($"対象のEnum「{type.FullName}:{@enum}」に指定されているLabelAttributeに一致するNo:\"{no}\"がありません");
    }

    /// <summary>None for a member without a label, and for a number without a member.</summary>
    public static string? FindLabelName(this Enum @enum, int no = 0) => LabelsOf(@enum.GetType()).GetValueOrDefault(@enum)?.GetValueOrDefault(no);

    private static Dictionary<object, Dictionary<int, string>> LabelsOf(Type type)
    {
        lock (labelCache)
        {
            return labelCache.GetOrAdd(type, static key => key.GetFields(BindingFlags.Public | BindingFlags.Static)
                .Select(member => (Value: member.GetValue(null)!, Labels: ReadLabels(member)))
                .Where(member => member.Labels.Count > 0)
                .ToDictionary(member => member.Value, member => member.Labels));
        }
    }

    private static Dictionary<int, string> ReadLabels(FieldInfo member) => member.GetCustomAttributes()
        .Where(attribute => attribute.GetType().Name == "LabelAttribute")
        .ToDictionary(label => Read<int>(label, "No"), label => Read<string>(label, "Name"));

    private static T Read<T>(Attribute label, string property) => (T)label.GetType().GetProperty(property)!.GetValue(label)!;
}
