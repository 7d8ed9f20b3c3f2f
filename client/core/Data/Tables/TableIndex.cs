namespace Solvane.Quorin.Data;

/// <summary>One way into a master table: its rows in the order of a key, and found by it.</summary>
public class TableIndex<TKey, TRow>(string name, Func<TRow, TKey> keyOf)
{
    private SortedRows<TKey, TRow>? rows;

    /// <summary>Runs each time the table is registered anew.</summary>
    private protected event Action<TRow[]>? Registered;

    /// <summary>What the database calls the table.</summary>
    public string Name => name;

    /// <summary>Every row in ascending order of the key.</summary>
    public IReadOnlyList<TRow> All => Rows.All;

    /// <summary>By a key that no two rows share; a missing one fails.</summary>
    public IReadOnlyDictionary<TKey, TRow> Unique => Rows.Unique;

    /// <summary>By a key that rows may share; a missing one has no rows.</summary>
    public ILookup<TKey, TRow> Groups => Rows.Groups;

    private SortedRows<TKey, TRow> Rows => rows ?? throw new InvalidOperationException($"{name} is read before the master data is there.");

    /// <summary>The row of the key, else of the next lower one, else the first row.</summary>
    public TRow ClosestBelow(TKey key) => Rows.ClosestBelow(key);

    /// <summary>Another way into the table. Rows that share a key keep the order that they have here.</summary>
    public TableIndex<TOther, TRow> By<TOther>(Func<TRow, TOther> keyOf)
    {
        var other = new TableIndex<TOther, TRow>(name, keyOf);
        Registered += other.Register;
        return other;
    }

    /// <summary>Takes rows that no database holds, as tests do.</summary>
    internal void Register(params TRow[] rows)
    {
        this.rows = new(rows, keyOf);
        Registered?.Invoke(this.rows.All);
    }

    private protected TRow[] Sort(IEnumerable<TRow> rows) => new SortedRows<TKey, TRow>([.. rows], keyOf).All;
}
