using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Solvane.Server;

/// <summary>How state is written: public fields and the properties that store something, with enums by name. What is computed stays out.</summary>
internal static class StateJson
{
    private static readonly ConcurrentDictionary<string, Type> byName = [];
    private static readonly Lazy<ILookup<string, Type>> classes = new(static () => Discovery.ClassesOf<object>().ToLookup(static type => type.Name));

    public static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepWhatIsStored } },
    };

    /// <summary>The name under which a class is stored. Fails when another has it.</summary>
    public static string NameOf(Type type) => byName.GetOrAdd(type.Name, type) is var first && first == type
        ? type.Name
        : throw new InvalidOperationException($"{first} and {type} would be stored under one name.");

    /// <summary>The class that is stored under a name. None if it is gone, or if nobody has asked for it yet and two could be meant.</summary>
    public static Type? ClassOf(string name) => byName.GetValueOrDefault(name) ?? (classes.Value[name].ToArray() is [var only] ? only : null);

    public static byte[] Write(object value) => JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), Options);

    public static object Read(ReadOnlySpan<byte> json, Type type, JsonSerializerOptions? options = null) =>
        JsonSerializer.Deserialize(json, type, options ?? Options) ?? throw new JsonException($"The {type.Name} holds nothing.");

    /// <summary>Options that read each moment and day later than now as now.</summary>
    public static JsonSerializerOptions Until(DateTimeOffset now) => new(Options)
    {
        Converters =
        {
            new Latest<DateTimeOffset>(JsonMetadataServices.DateTimeOffsetConverter, now),
            new Latest<DateOnly>(JsonMetadataServices.DateOnlyConverter, DateOnly.FromDateTime(now.DateTime)),
        },
    };

    /// <summary>A copy that shares nothing with the original, for whoever works outside the turn.</summary>
    public static T Copy<T>(T value)
        where T : notnull => (T)Read(Write(value), value.GetType());

    private static void KeepWhatIsStored(JsonTypeInfo type)
    {
        foreach (var member in type.Properties.Where(static member => member.Set is null).ToArray())
        {
            if (StoreOf(member.AttributeProvider) is { } store)
            {
                member.Set = store.SetValue;
            }
            else
            {
                type.Properties.Remove(member);
            }
        }
    }

    private sealed class Latest<T>(JsonConverter<T> plain, T latest) : JsonConverter<T>
        where T : struct, IComparable<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            plain.Read(ref reader, typeToConvert, options) is var value && value.CompareTo(latest) > 0 ? latest : value;

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => plain.Write(writer, value, options);
    }

    private static FieldInfo? StoreOf(ICustomAttributeProvider? member) => member switch
    {
        FieldInfo field => field,
        PropertyInfo { GetMethod: { } getter } property when getter.IsDefined(typeof(CompilerGeneratedAttribute)) =>
            property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.NonPublic | BindingFlags.Instance),
        _ => null,
    };
}
