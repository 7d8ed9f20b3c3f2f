using System.Collections.Concurrent;
using System.Reflection;
using MessagePack;

namespace Solvane.Server.Tables;

/// <summary>A stored member of a record.</summary>
internal sealed class Column
{
    private static readonly ConcurrentDictionary<Type, IReadOnlyList<Column>> byRecord = [];

    private readonly MemberInfo member;

    private Column(MemberInfo member)
    {
        this.member = member;
        Type = member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;
    }

    public string Name => member.Name;

    public Type Type { get; }

    /// <summary>A record's members in the order of their keys, or as written when it has none.</summary>
    public static IReadOnlyList<Column> MembersOf(Type record) => byRecord.GetOrAdd(record, static record =>
    [
        .. from member in record.GetMembers(BindingFlags.Public | BindingFlags.Instance)
           let key = member.GetCustomAttribute<KeyAttribute>()?.IntKey
           where record.IsDefined(typeof(MessagePackObjectAttribute), inherit: false) ? key is not null : member is PropertyInfo { CanWrite: true }
           orderby key
           select new Column(member),
    ]);

    public object? Get(object record) => member is PropertyInfo property ? property.GetValue(record) : ((FieldInfo)member).GetValue(record);

    public void Set(object record, object? value)
    {
        if (member is PropertyInfo property)
        {
            property.SetValue(record, value);
        }
        else
        {
            ((FieldInfo)member).SetValue(record, value);
        }
    }
}
