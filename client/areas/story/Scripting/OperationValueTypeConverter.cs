/*
 * Converts script cells to the types that operations declare, calling itself once more for the
 * inner type of a nullable. Text that doesn't fit throws, and ToCallArguments turns that into an
 * error naming the argument.
 */
using System.ComponentModel;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting;

/// <summary>Turns the text of a cell into a value.</summary>
public static class OperationValueTypeConverter
{
    /// <summary>Scripts come from a server, so they can't name just any type of the program.</summary>
    private static readonly Type[] NameableTypes =
    [
        typeof(object), typeof(string), typeof(string[]), typeof(bool), typeof(sbyte), typeof(byte), typeof(short), typeof(ushort),
        typeof(int), typeof(uint), typeof(long), typeof(ulong), typeof(float), typeof(double), typeof(StageObjectPosition),
    ];

    public static object? Convert(string? text, Type type)
    {
        if (type == typeof(object))
        {
            return text;
        }

        var optional = Nullable.GetUnderlyingType(type);
        if (type == typeof(string) || optional is not null)
        {
            // An empty cell means null for strings and nullable types: "" for int? gives null, "5"
            // gives 5.
            return string.IsNullOrEmpty(text) ? null : optional is null ? text : Convert(text, optional);
        }

        ArgumentNullException.ThrowIfNull(text);
        // A type name outside the list gives null rather than an error. "a,b" becomes two strings.
        return type == typeof(Type) ? Array.Find(NameableTypes, nameable => nameable.FullName == text)
            : type == typeof(string[]) ? text.Split(',')
            : TypeDescriptor.GetConverter(type).ConvertFromInvariantString(text);
    }
}
