using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A stored member that holds its value in an object of its own, such as a reactive property.</summary>
public interface IStoredCell
{
    Type ValueType { get; }

    /// <summary>Setting it publishes nothing.</summary>
    object? StoredValue { get; set; }
}

/// <summary>Told around saving and loading, on components and plain stored records alike.</summary>
public interface IStoredNotices
{
    void OnBeforeSave();

    void OnAfterLoad();
}

/// <summary>One value that content files and copies keep.</summary>
internal sealed class StoredMember
{
    private bool? mayBeNone;

    public StoredMember(FieldInfo field, string name, string[] formerNames)
    {
        Field = field;
        Name = name;
        SimpleName = StoredType.Simple(name);
        FormerNames = formerNames;
        IsCell = typeof(IStoredCell).IsAssignableFrom(field.FieldType);
        IsPlain = StoredType.IsPlain(field.FieldType);
    }

    public FieldInfo Field { get; }

    public string Name { get; }

    public string SimpleName { get; }

    public string[] FormerNames { get; }

    public bool IsCell { get; }

    /// <summary>The value holds no objects, so a copy may take it as it is.</summary>
    public bool IsPlain { get; }

    /// <summary>Whether the declaration lets the member be empty.</summary>
    public bool MayBeNone => mayBeNone ??= new NullabilityInfoContext().Create(Field).ReadState != NullabilityState.NotNull;
}

/// <summary>What of a class is stored: its public fields, and the members marked for it, those of its bases included.</summary>
internal sealed class StoredType
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, StoredType> Known = new();
    private static readonly ConcurrentDictionary<Type, bool> Plain = new();

    private StoredType(Type type) => Members = [.. Read(type)];

    /// <summary>Base classes first.</summary>
    public StoredMember[] Members { get; }

    public static StoredType Of(Type type) => Known.GetOrAdd(type, static key => new StoredType(key));

    /// <summary>Numbers, texts, enumerations, assets, and values made of these.</summary>
    public static bool IsPlain(Type type) => Plain.GetOrAdd(type, static key =>
        key.IsPrimitive || key.IsEnum || key == typeof(string) || typeof(Delegate).IsAssignableFrom(key)
        || (typeof(EngineObject).IsAssignableFrom(key) && !IsReference(key))
        || (key.IsValueType && key.GetFields(Own).All(field => IsPlain(field.FieldType))));

    /// <summary>Types whose values may point into the tree that is being copied.</summary>
    public static bool IsReference(Type type) =>
        typeof(Component).IsAssignableFrom(type) || type == typeof(SceneObject) || type == typeof(EngineObject);

    /// <summary>An exact name wins; otherwise a leading underscore and the case of the first letter don't count.</summary>
    public StoredMember? Find(string name)
    {
        var wanted = Simple(name);
        StoredMember? near = null;
        for (var i = Members.Length - 1; i >= 0; i--)
        {
            var member = Members[i];
            if (member.Name == name)
            {
                return member;
            }

            if (near is null && (member.SimpleName == wanted || member.FormerNames.Contains(name)))
            {
                near = member;
            }
        }

        return near;
    }

    public static string Simple(string name)
    {
        var bare = name.TrimStart('_');
        return bare.Length == 0 ? name : char.ToLowerInvariant(bare[0]) + bare[1..];
    }

    private static IEnumerable<StoredMember> Read(Type type)
    {
        if (type.BaseType is { } above && above != typeof(object) && above != typeof(ValueType))
        {
            foreach (var member in Of(above).Members)
            {
                yield return member;
            }
        }

        foreach (var field in type.GetFields(Own))
        {
            if (field.Name[0] == '<')
            {
                var property = type.GetProperty(field.Name[1..field.Name.IndexOf('>')], Own);
                var mark = property?.GetCustomAttribute<StoredAttribute>() ?? field.GetCustomAttribute<StoredAttribute>();
                if (mark is not null)
                {
                    yield return new(field, property!.Name, mark.FormerNames);
                }
            }
            else if (field.GetCustomAttribute<StoredAttribute>() is { } mark)
            {
                yield return new(field, field.Name, mark.FormerNames);
            }
            else if (field.IsPublic && !field.IsInitOnly && !field.IsDefined(typeof(NotStoredAttribute)))
            {
                yield return new(field, field.Name, []);
            }
            else if (field.IsPublic && typeof(IStoredCell).IsAssignableFrom(field.FieldType) && !field.IsDefined(typeof(NotStoredAttribute)))
            {
                yield return new(field, field.Name, []);
            }
        }
    }

    /// <summary>The type of the items if the type is a list or an array.</summary>
    public static Type? ItemOf(Type type)
    {
        if (type.IsArray)
        {
            return type.GetElementType();
        }

        return type.IsGenericType && type.GetGenericArguments() is [var item] && type.IsAssignableFrom(typeof(List<>).MakeGenericType(item)) ? item : null;
    }

    /// <summary>Builds a list or array of the type.</summary>
    public static object ToList(Type type, Type itemType, IList items)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(itemType, items.Count);
            items.CopyTo(array, 0);
            return array;
        }

        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        foreach (var item in items)
        {
            list.Add(item);
        }

        return list;
    }
}
