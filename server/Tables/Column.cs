using System.Collections.Concurrent;
using System.Reflection;
using MessagePack;

namespace Solvane.Server.Tables;

/// <summary>A stored member of a record. Of properties it uses the fields: some thousand accessors would take long to compile.</summary>
internal sealed class Column(MemberInfo member)
{
    private static readonly ConcurrentDictionary<Type, IReadOnlyList<Column>> byRecord = [];

    private readonly FieldInfo store = member as FieldInfo
        ?? member.DeclaringType!.GetField($"<{member.Name}>k__BackingField", BindingFlags.NonPublic | BindingFlags.Instance)
        ?? throw new ArgumentException($"{member.DeclaringType.Name}.{member.Name} stores nothing.");

    public string Name => member.Name;

    public Type Type => store.FieldType;

    /// <summary>A record's members in the order of their keys, or as written when it has none.</summary>
    public static IReadOnlyList<Column> MembersOf(Type record) => byRecord.GetOrAdd(record, static record =>
    [
        .. from member in record.GetMembers(BindingFlags.Public | BindingFlags.Instance)
           let key = member.GetCustomAttribute<KeyAttribute>()?.IntKey
           where record.IsDefined(typeof(MessagePackObjectAttribute), inherit: false) ? key is not null : member is PropertyInfo { CanWrite: true }
           orderby key
           select new Column(member),
    ]);

    public object? Get(object record) => store.GetValue(record);

    public void Set(object record, object? value) => store.SetValue(record, value);
}
