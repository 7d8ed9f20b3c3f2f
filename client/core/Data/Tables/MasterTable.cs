using Solvane.Share.Responses.General;

namespace Solvane.Quorin.Data;

/// <summary>One master table: which of the server's rows it holds, and how they are found again.</summary>
/// <remarks>
/// Each cache declares its table once and names the ways into it. The loader writes all tables into one database and
/// registers them from there, on several threads. What was handed out before then keeps the rows of its time.
/// </remarks>
public sealed class MasterTable<TKey, TRow>(string name, Func<InitialMasterDataResponse, IEnumerable<TRow>> source, Func<TRow, TKey> keyOf)
    : TableIndex<TKey, TRow>(name, keyOf), IMasterTable
{
    public void Build(MasterDatabaseBuilder builder, InitialMasterDataResponse data) => builder.Add(Name, Sort(source(data)));

    public void Register(MasterDatabase database) => Register(database.Read<TRow>(Name));

    public void Prepare() => MasterDatabase.Prepare<TRow>();

    /// <summary>Something that is worked out from all rows once, when the table is registered.</summary>
    public TableDigest<T> Digest<T>(Func<IReadOnlyList<TRow>, T> compute)
    {
        var digest = new TableDigest<T>(Name);
        Registered += rows => digest.Register(compute(rows));
        return digest;
    }
}

/// <summary>A master table as the loader sees it.</summary>
public interface IMasterTable
{
    string Name { get; }

    /// <summary>Readies the code that reads the rows.</summary>
    void Prepare();

    void Build(MasterDatabaseBuilder builder, InitialMasterDataResponse data);

    void Register(MasterDatabase database);
}
