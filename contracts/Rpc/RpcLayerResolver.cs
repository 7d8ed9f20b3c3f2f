using System.Reactive;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Solvane.Rpc;

/// <summary>Formatters of what calls carry besides records: dates in their native form and the empty reply.</summary>
public static class RpcLayerResolver
{
    public static readonly IFormatterResolver Instance = CompositeResolver.Create(
        WireDateTimeFormatter.Instance, new NullableFormatter<DateTime>(), UnitFormatter.Instance);
}

/// <summary>Dates in their native 64-bit form; reads the timestamp extension too.</summary>
[ExcludeFormatterFromSourceGeneratedResolver]
internal sealed class WireDateTimeFormatter : IMessagePackFormatter<DateTime>
{
    public static readonly WireDateTimeFormatter Instance = new();

    public void Serialize(ref MessagePackWriter writer, DateTime value, MessagePackSerializerOptions options) => writer.Write(value.ToBinary());

    public DateTime Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        reader.NextMessagePackType == MessagePackType.Extension ? reader.ReadDateTime() : DateTime.FromBinary(reader.ReadInt64());
}

/// <summary>The reply of a call without a result: a single nil.</summary>
[ExcludeFormatterFromSourceGeneratedResolver]
internal sealed class UnitFormatter : IMessagePackFormatter<Unit>
{
    public static readonly UnitFormatter Instance = new();

    public void Serialize(ref MessagePackWriter writer, Unit value, MessagePackSerializerOptions options) => writer.WriteNil();

    public Unit Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        reader.TryReadNil()
            ? Unit.Default
            : throw new InvalidOperationException($"code is invalid. code:{reader.NextCode} format:{MessagePackCode.ToFormatName(reader.NextCode)}");
}
