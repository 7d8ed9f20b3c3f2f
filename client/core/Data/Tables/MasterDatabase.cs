using MessagePack;

namespace Solvane.Quorin.Data;

/// <summary>Master tables in one image. A table stays encoded until somebody reads it; several threads may read at once.</summary>
public sealed class MasterDatabase
{
    private static readonly byte[] oneEmptyRow = [0x91, 0x90];

    private readonly Dictionary<string, ReadOnlyMemory<byte>> tables;

    /// <summary>Fails with a <see cref="MessagePackSerializationException"/> when the bytes are no image of this version of the game.</summary>
    public MasterDatabase(ReadOnlyMemory<byte> image)
    {
        (var build, tables) = MessagePackSerializer.Deserialize<(Guid, Dictionary<string, ReadOnlyMemory<byte>>)>(image, Options);
        if (build != Build)
        {
            throw new MessagePackSerializationException("The master database was written by another version of the game.");
        }
    }

    internal static MessagePackSerializerOptions Options { get; } = MessagePackSerializerOptions.Standard.WithResolver(MasterTableResolver.Instance);

    /// <summary>Rows are stored in the form that their classes have in this build.</summary>
    internal static Guid Build { get; } = typeof(MasterDatabase).Module.ModuleVersionId;

    /// <summary>Reads a row without members, so that the code for it is there when a real one comes.</summary>
    internal static void Prepare<TRow>() => MessagePackSerializer.Deserialize<TRow[]>(oneEmptyRow, Options);

    public TRow[] Read<TRow>(string table) => tables.TryGetValue(table, out var rows)
        ? MessagePackSerializer.Deserialize<TRow[]>(rows, Options)
        : throw new KeyNotFoundException($"The master database has no table {table}.");
}
