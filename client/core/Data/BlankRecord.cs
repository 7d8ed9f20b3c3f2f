using System.Reflection;

namespace Solvane.Quorin.Data;

/// <summary>Makes records in which nothing is missing and nothing is said: for code that has to be got ready before real ones come.</summary>
internal static class BlankRecord
{
    public static T Of<T>() => (T)Of(typeof(T));

    private static object Of(Type type)
    {
        if (type == typeof(string))
        {
            return "";
        }

        if (type.IsArray)
        {
            return Array.CreateInstance(type.GetElementType()!, 0);
        }

        var record = Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            if (property is { CanWrite: true, PropertyType.IsValueType: false } && property.GetIndexParameters() is [] && property.GetValue(record) is null)
            {
                property.SetValue(record, Of(property.PropertyType));
            }
        }

        return record;
    }
}
