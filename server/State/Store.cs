namespace Solvane.Server;

/// <summary>
/// Everything that outlives the server, as documents. A turn takes those it may change; they are written when it ends and put back
/// when it fails. Nobody keeps a document beyond the turn: keep its id.
/// </summary>
internal sealed class Store(Database database, GameServerOptions options)
{
    private readonly Dictionary<Type, SortedDictionary<long, Entry>> kinds = [];
    private readonly HashSet<Entry> taken = [];
    private readonly HashSet<Entry> searched = [];
    private readonly Dictionary<Type, Index> indices = [];
    private int turnThread;

    public bool IsInTurn => turnThread == Environment.CurrentManagedThreadId;

    /// <summary>Takes a document, if there is one.</summary>
    public T? Find<T>(long id)
        where T : class, IDocument => EntriesOf(typeof(T)).TryGetValue(id, out var entry) ? (T?)Take(entry).Document : null;

    /// <summary>Takes a document that must be there.</summary>
    public T Get<T>(long id)
        where T : class, IDocument => Find<T>(id) ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} {id}.");

    /// <summary>Takes the document of a class of which the world has just one.</summary>
    public T One<T>()
        where T : class, new()
    {
        var entry = Take(typeof(T), 0);
        return (T)(entry.Document ??= new T());
    }

    /// <summary>A document to read only.</summary>
    public T? Peek<T>(long id)
        where T : class, IDocument => EntriesOf(typeof(T)).TryGetValue(id, out var entry) ? (T?)Look(entry) : null;

    /// <summary>All documents of a class by their ids, to read only. Whoever wants to change one takes it first.</summary>
    public IReadOnlyList<T> All<T>()
        where T : class, IDocument => [.. EntriesOf(typeof(T)).Values.Select(Look).OfType<T>()];

    /// <summary>The documents of a class that have a key, by their ids, to read only. It takes as long with a few as with many thousands.</summary>
    public IReadOnlyList<T> With<T>(object key)
        where T : class, IIndexed
    {
        var (kind, entries) = (typeof(T), EntriesOf(typeof(T)));
        Prepare(kind);

        // Those that the turn has taken may have other keys by now.
        var found = indices[kind].Find(key).Select(id => entries[id]).Where(entry => !taken.Contains(entry))
            .Concat(taken.Where(entry => entry.Kind == kind && entry.Keys.Contains(key)));
        return [.. found.OrderBy(static entry => entry.Id).Select(Look).Cast<T>()];
    }

    /// <summary>Reads all documents of a class that have keys. The first search would do it too, and take long where there are thousands.</summary>
    public void Prepare(Type kind)
    {
        if (!indices.ContainsKey(kind))
        {
            var index = new Index();
            foreach (var entry in EntriesOf(kind).Values)
            {
                index.Note(entry);
            }

            indices[kind] = index;
        }
    }

    /// <summary>Stands for a document as it is, for whoever keeps what follows from it. None while it may be changing.</summary>
    public object? VersionOf<T>(T document)
        where T : class, IDocument =>
        IsInTurn && EntriesOf(typeof(T)).TryGetValue(document.Id, out var entry) && entry.Document == (object)document && !taken.Contains(entry) ? entry.Saved : null;

    /// <summary>Takes a document that a search has found.</summary>
    public T Take<T>(T document)
        where T : class, IDocument => Get<T>(document.Id);

    public T Add<T>(T document)
        where T : class, IDocument
    {
        var entry = Take(typeof(T), document.Id);
        entry.Document = entry.Document is null ? document : throw new InvalidOperationException($"There is a {typeof(T).Name} {document.Id} already.");
        return document;
    }

    public void Remove<T>(T document)
        where T : class, IDocument => Take(typeof(T), document.Id).Document = null;

    /// <summary>Counts the things of a class across the world, from 1. They needn't be documents.</summary>
    public long NextId<T>()
    {
        var counters = One<Counters>();
        return counters.Skipped + (counters.Last[typeof(T).Name] = counters.Last.GetValueOrDefault(typeof(T).Name) + 1);
    }

    /// <summary>For a world whose counts may be older than what was counted.</summary>
    public void SkipIds() => One<Counters>().Skipped += 1_000_000;

    /// <summary>Only the <see cref="World"/> calls this, one turn after another.</summary>
    public T Transact<T>(Func<T> work)
    {
        turnThread = Environment.CurrentManagedThreadId;
        try
        {
            var result = work();
            Audit();
            Commit();
            return result;
        }
        catch
        {
            foreach (var entry in taken)
            {
                entry.PutBack();
            }

            throw;
        }
        finally
        {
            foreach (var entry in taken)
            {
                indices.GetValueOrDefault(entry.Kind)?.Note(entry);
            }

            foreach (var gone in taken.Where(static entry => entry.Saved is null))
            {
                kinds[gone.Kind].Remove(gone.Id);
            }

            taken.Clear();
            searched.Clear();
            turnThread = 0;
        }
    }

    private void Commit()
    {
        var changed = taken.Select(static entry => (Entry: entry, Json: entry.Write())).Where(static row => !row.Entry.IsSavedAs(row.Json)).ToArray();
        if (changed.Length == 0)
        {
            return;
        }

        database.Write(changed.Select(static row => (row.Entry.Kind.Name, row.Entry.Id, row.Json)));
        foreach (var (entry, json) in changed)
        {
            entry.Saved = json;
        }
    }

    private void Audit()
    {
        if (searched.Except(taken).FirstOrDefault(static entry => entry.IsChanged) is { } entry)
        {
            Take(entry);
            throw new InvalidOperationException($"{entry.Kind.Name} {entry.Id} was changed without being taken.");
        }
    }

    private object? Look(Entry entry)
    {
        if (options.Audits)
        {
            searched.Add(entry);
        }

        return entry.Document;
    }

    private Entry Take(Type kind, long id)
    {
        var entries = EntriesOf(kind);
        return Take(entries.GetValueOrDefault(id) ?? (entries[id] = new(kind, id, null)));
    }

    private Entry Take(Entry entry)
    {
        taken.Add(entry);
        return entry;
    }

    private SortedDictionary<long, Entry> EntriesOf(Type kind)
    {
        if (!IsInTurn)
        {
            throw new InvalidOperationException($"A {kind.Name} was asked for outside a turn.");
        }

        if (!kinds.TryGetValue(kind, out var entries))
        {
            kinds[kind] = entries = new(database.Read(StateJson.NameOf(kind)).ToDictionary(static row => row.Id, row => new Entry(kind, row.Id, row.Json)));
        }

        return entries;
    }

    private sealed class Counters
    {
        public Dictionary<string, long> Last { get; } = [];

        public long Skipped { get; set; }
    }

    /// <summary>Which documents of a class have which keys, as of the last turn.</summary>
    private sealed class Index
    {
        private readonly Dictionary<object, HashSet<long>> idsByKey = [];
        private readonly Dictionary<long, object[]> keysById = [];

        public IEnumerable<long> Find(object key) => idsByKey.GetValueOrDefault(key, []);

        public void Note(Entry entry)
        {
            object[] before = keysById.GetValueOrDefault(entry.Id, []), after = [.. entry.Keys.Distinct()];
            if (before.SequenceEqual(after))
            {
                return;
            }

            foreach (var key in before)
            {
                if (idsByKey[key].Remove(entry.Id) && idsByKey[key].Count == 0)
                {
                    idsByKey.Remove(key);
                }
            }

            foreach (var key in after)
            {
                (idsByKey.GetValueOrDefault(key) ?? (idsByKey[key] = [])).Add(entry.Id);
            }

            if (after.Length > 0)
            {
                keysById[entry.Id] = after;
            }
            else
            {
                keysById.Remove(entry.Id);
            }
        }
    }

    /// <summary>A row, and the object that is made of it when somebody first looks.</summary>
    private sealed class Entry(Type kind, long id, byte[]? saved)
    {
        private object? document;
        private bool isRead;

        public Type Kind => kind;

        public long Id => id;

        public byte[]? Saved { get; set; } = saved;

        public bool IsChanged => isRead && !IsSavedAs(Write());

        public IEnumerable<object> Keys => (Document as IIndexed)?.Keys ?? [];

        public object? Document
        {
            get => isRead ? document : Document = Saved is null ? null : StateJson.Read(Saved, kind);
            set => (document, isRead) = (value, true);
        }

        public byte[]? Write() => Document is { } present ? StateJson.Write(present) : null;

        public bool IsSavedAs(byte[]? json) => json.AsSpan().SequenceEqual(Saved);

        public void PutBack() => (document, isRead) = (null, false);
    }
}
