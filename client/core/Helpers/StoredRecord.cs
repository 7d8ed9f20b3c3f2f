using MessagePack;
using Solvane.Quorin.Data;

namespace Solvane.Quorin;

/// <summary>Records as files hold them: plain MessagePack.</summary>
public static class StoredRecord
{
    private static readonly MessagePackSerializerOptions options = MessagePackSerializerOptions.Standard
        .WithResolver(MasterTableResolver.Instance)
        .WithSecurity(MessagePackSecurity.UntrustedData);

    public static byte[] Write<T>(T record) => MessagePackSerializer.Serialize(record, options);

    /// <summary>Fails with a <see cref="MessagePackSerializationException"/> when the bytes hold no such record.</summary>
    public static T Read<T>(ReadOnlyMemory<byte> bytes) => MessagePackSerializer.Deserialize<T>(bytes, options);

    /// <inheritdoc cref="Read{T}(ReadOnlyMemory{byte})"/>
    public static T Read<T>(Stream source) => MessagePackSerializer.Deserialize<T>(source, options);
}
