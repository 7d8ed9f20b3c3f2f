using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A table of the chat that others read and follow.</summary>
public abstract class ChatRepository<TKey, TValue>(ChatContext context) : DisposableLogicBase, IReadOnlyReactiveDictionary<TKey, TValue>
    where TKey : notnull
{
    public ChatContext Context => context;

    public int Count => Table.Count;

    public IEnumerable<TKey> Keys => Table.Keys;

    public IEnumerable<TValue> Values => Table.Values;

    protected ReactiveDictionary<TKey, TValue> Table { get; } = [];

    public virtual TValue this[TKey key]
    {
        get => Table[key];
        set => throw new NotSupportedException($"{GetType().Name} takes no {key} from outside.");
    }

    public bool ContainsKey(TKey key) => Table.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => Table.TryGetValue(key, out value);

    public IObservable<DictionaryAddEvent<TKey, TValue>> ObserveAdd() => Table.ObserveAdd();

    public IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false) => Table.ObserveCountChanged(notifyCurrentCount);

    public IObservable<DictionaryRemoveEvent<TKey, TValue>> ObserveRemove() => Table.ObserveRemove();

    public IObservable<DictionaryReplaceEvent<TKey, TValue>> ObserveReplace() => Table.ObserveReplace();

    public IObservable<Unit> ObserveReset() => Table.ObserveReset();

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => Table.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
