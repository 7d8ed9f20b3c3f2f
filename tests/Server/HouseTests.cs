using System.Collections;
using System.Reflection;
using Solvane.Server;

namespace Server.Tests;

/// <summary>Whatever the server remembers stands in its documents.</summary>
public sealed class HouseTests
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What is known of types and names, the moment at which a thread works, and tables that are written in the code.</summary>
    private static readonly string[] withoutWorld =
    [
        "Agenda.kinds", "Column.byRecord", "Execution.actions", "Market.coupons", "ServerClock.moment", "StateJson.byName",
    ];

    private static readonly Type[] classes = Array.FindAll(typeof(GameServer).Assembly.GetTypes(), static type => !type.Name.Contains('<'));

    /// <summary>A restart would forget it, and a test's servers would share it.</summary>
    [Fact]
    public void No_static_keeps_anything_that_changes()
    {
        var found = FieldsOf(classes, BindingFlags.Static).Where(static field => !field.IsLiteral && (!field.IsInitOnly || IsCollection(field.FieldType))).Select(NameOf).ToArray();
        var forgotten = string.Join('\n', found.Except(withoutWorld));
        Assert.True(forgotten.Length == 0, $"{forgotten}\nKeep these in a player's Section or another document; only what no player changes goes into {nameof(withoutWorld)}.");
        Assert.Empty(withoutWorld.Except(found));
    }

    /// <summary>Those of a turn that fails are put back by replacing them. Records can't change, and what hooks are told ends with the turn.</summary>
    [Fact]
    public void Nobody_keeps_a_document_beyond_its_turn()
    {
        var kept = string.Join('\n', FieldsOf(classes.Where(static type => !IsRecord(type)), BindingFlags.Static | BindingFlags.Instance).Where(static field => HoldsDocument(field.FieldType)).Select(NameOf));
        Assert.True(kept.Length == 0, $"{kept}\nKeep the document's id, and take it from the Store in each turn.");
    }

    private static IEnumerable<FieldInfo> FieldsOf(IEnumerable<Type> types, BindingFlags kinds) =>
        types.SelectMany(type => type.GetFields(kinds | Own)).Where(static field => !field.Name.StartsWith("<>", StringComparison.Ordinal));

    private static string NameOf(FieldInfo field) => $"{field.DeclaringType!.Name}.{field.Name.Split('<', '>') switch { [_, var property, ..] => property, _ => field.Name }}";

    private static bool HoldsDocument(Type type) => (type.IsAssignableTo(typeof(IDocument)) && !IsRecord(type))
        || type.GetGenericArguments().Any(HoldsDocument)
        || (type.GetElementType() is { } element && HoldsDocument(element));

    private static bool IsRecord(Type type) => type.GetMethod("PrintMembers", BindingFlags.Instance | Own) is not null;

    private static bool IsCollection(Type type) => type is { IsClass: true, IsArray: false } && type != typeof(string) && type.IsAssignableTo(typeof(IEnumerable)) && type.Namespace != "System.Collections.Frozen";
}
