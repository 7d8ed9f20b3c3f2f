using System.Reflection;

namespace Talmet.Quorin.Components.Imprex;

/// <summary>Which members of a component class can be styled, and how they are read by name.</summary>
public static partial class ImprexHelper
{
    public const BindingFlags FieldBindingFlags = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    public const BindingFlags PropertyBindingFlags = FieldBindingFlags;

    /// <summary>Those of the derived class first.</summary>
    public static FieldInfo[] GetFields(Type type) =>
        [.. Levels(type).SelectMany(static level => level.GetFields(FieldBindingFlags)).Where(IsStylableField)];

    /// <summary>Those of the derived class first.</summary>
    public static PropertyInfo[] GetProperties(Type type) =>
        [.. Levels(type).SelectMany(static level => level.GetProperties(PropertyBindingFlags)).Where(IsStylableProperty)];

    public static FieldInfo? GetField(Type type, string memberName) =>
        Levels(type).Select(level => level.GetField(memberName, FieldBindingFlags)).FirstOrDefault(static field => field is not null);

    public static PropertyInfo? GetProperty(Type type, string memberName) => Levels(type)
        .Select(level => level.GetProperty(memberName, PropertyBindingFlags))
        .FirstOrDefault(static property => property is not null && IsStylableProperty(property));

    public static bool IsStylableField(FieldInfo field) => !IsLeftOut(field);

    public static bool IsStylableProperty(PropertyInfo property) =>
        property.GetGetMethod() is not null && !IsLeftOut(property) && (property.GetSetMethod() is not null || IsReactiveProperty(property.PropertyType));

    /// <summary>Whether values of the type are set through a <c>Value</c> of their own.</summary>
    public static bool IsReactiveProperty(Type? type)
    {
        while (type is not null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ReactiveCell<>)))
        {
            type = type.BaseType;
        }

        return type is not null;
    }

    /// <summary>Reads a member; of a reactive property, its value.</summary>
    public static object? GetValue(object target, PropertyInfo property) => Read(property.GetValue(target), property.PropertyType);

    /// <inheritdoc cref="GetValue(object, PropertyInfo)"/>
    public static object? GetValue(object target, FieldInfo field) => Read(field.GetValue(target), field.FieldType);

    /// <summary>A member's value as a text for people.</summary>
    public static string GetMemberValueString(Component? source, string memberName)
    {
        if (source.Alive() is not { } component)
        {
            return "(Invalid Member)";
        }

        if (GetProperty(component.GetType(), memberName) is { } property)
        {
            return Describe(GetValue(component, property));
        }

        return GetField(component.GetType(), memberName) is { } field ? Describe(GetValue(component, field)) : "(Invalid Member)";
    }

    /// <summary>The class and its bases, down to what is special about components.</summary>
    private static IEnumerable<Type> Levels(Type type)
    {
        for (var level = type; level is not null && level != typeof(Component); level = level.BaseType)
        {
            yield return level;
        }
    }

    private static bool IsLeftOut(MemberInfo member) => member.IsDefined(typeof(ObsoleteAttribute)) || member.IsDefined(typeof(ExcludeFromStyleAttribute));

    private static object? Read(object? value, Type type) =>
        value is not null && IsReactiveProperty(type) ? value.GetType().GetProperty(nameof(ReactiveCell<>.Value))!.GetValue(value) : value;

    private static string Describe(object? value) => value?.ToString() ?? "(null)";
}
