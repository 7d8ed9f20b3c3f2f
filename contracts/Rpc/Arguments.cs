using System.Buffers;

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
internal sealed class ArgumentReader(IReadOnlyList<Type> types)
{
    /// <summary>A small body can unfold to hundreds of times its size, and no honest call comes near this.</summary>
    private const int LongestEncoding = 1 << 16;

    /// <summary>In all lists and records together. An entry of one byte can become an object of a hundred.</summary>
    private const int MostEntries = 4000;

    private readonly ArgumentType[] arguments = [.. types.Select(ArgumentType.Of)];

    public object?[] Read(ReadOnlyMemory<byte> body) => arguments.Length == 0 ? [] : Payload.Read(body, resolver: null, Read, LongestEncoding);

    private object?[] Read(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        CheckEntries(reader);
        if (arguments is [var only])
        {
            return [only.Read(ref reader, options)];
        }

        // Missing arguments at the end take their type's default.
        var count = reader.ReadArrayHeader();
        var values = new object?[arguments.Length];
        for (var i = 0; i < values.Length; i++)
        {
            values[i] = i < count ? arguments[i].Read(ref reader, options) : arguments[i].Default;
        }

        return values;
    }

    /// <summary>Goes ahead of the real reading, which would make the objects.</summary>
    private static void CheckEntries(MessagePackReader reader)
    {
        var entries = 1L;
        for (var read = 0; read < entries; read++)
        {
            switch (reader.NextMessagePackType)
            {
                case MessagePackType.Array:
                    entries += reader.ReadArrayHeader();
                    break;
                case MessagePackType.Map:
                    entries += 2L * reader.ReadMapHeader();
                    break;
                default:
                    reader.Skip();
                    break;
            }

            if (entries > MostEntries)
            {
                throw new MessagePackSerializationException($"More than {MostEntries} entries are too many.");
            }
        }
    }

    private abstract class ArgumentType
    {
        public abstract object? Default { get; }

        public static ArgumentType Of(Type type) => (ArgumentType)Activator.CreateInstance(typeof(ArgumentType<>).MakeGenericType(type))!;

        public abstract object? Read(ref MessagePackReader reader, MessagePackSerializerOptions options);
    }

    private sealed class ArgumentType<T> : ArgumentType
    {
        public override object? Default => default(T);

        public override object? Read(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
            options.Resolver.GetFormatterWithVerify<T>().Deserialize(ref reader, options);
    }
}
