using System.Buffers;
using MessagePack;

namespace Solvane.Rpc;

/// <summary>Writes the arguments of a call into one array, in their order.</summary>
internal sealed class ArgumentWriter
{
    private readonly ArrayBufferWriter<byte> buffer = new();
    private readonly MessagePackSerializerOptions options;

    public ArgumentWriter(int count, IFormatterResolver? resolver)
    {
        options = Payload.OptionsFor(resolver);
        var writer = new MessagePackWriter(buffer);
        writer.WriteArrayHeader(count);
        writer.Flush();
    }

    public ArgumentWriter Add<T>(T value)
    {
        var writer = new MessagePackWriter(buffer);
        options.Resolver.GetFormatterWithVerify<T>().Serialize(ref writer, value, options);
        writer.Flush();
        return this;
    }

    public byte[] ToBody() => Payload.Frame(buffer.WrittenSpan.ToArray());
}

/// <summary>Reads what <see cref="ArgumentWriter"/> and its short forms for no and one argument wrote.</summary>
internal static class ArgumentReader
{
    public static object?[] Read(ReadOnlyMemory<byte> body, IReadOnlyList<Type> types) => types.Count == 0
        ? []
        : Payload.Read(body, resolver: null, (ref reader, options) => Read(ref reader, options, types));

    private static object?[] Read(ref MessagePackReader reader, MessagePackSerializerOptions options, IReadOnlyList<Type> types)
    {
        if (types is [var only])
        {
            return [MessagePackSerializer.Deserialize(only, ref reader, options)];
        }

        var count = reader.ReadArrayHeader();
        var values = new object?[types.Count];
        for (var i = 0; i < types.Count; i++)
        {
            values[i] = i < count ? MessagePackSerializer.Deserialize(types[i], ref reader, options) : DefaultOf(types[i]);
        }

        return values;
    }

    private static object? DefaultOf(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;
}
