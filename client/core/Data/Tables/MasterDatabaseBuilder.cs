using System.Collections.Concurrent;
using MessagePack;

namespace Solvane.Quorin.Data;

/// <summary>Collects master tables for a <see cref="MasterDatabase"/>; several threads may add at once.</summary>
public sealed class MasterDatabaseBuilder
{
    private readonly ConcurrentDictionary<string, byte[]> tables = [];

    /// <param name="rows">In ascending order of the table's key.</param>
    public void Add<TRow>(string table, TRow[] rows)
    {
        if (!tables.TryAdd(table, MessagePackSerializer.Serialize(rows, MasterDatabase.Options)))
        {
            throw new ArgumentException($"There are two master tables {table}.");
        }
    }

    /// <summary>The image that a database opens.</summary>
    public byte[] ToImage() => MessagePackSerializer.Serialize((MasterDatabase.Build, tables), MasterDatabase.Options);
}
