using Solvane.Share.Responses.Shared.GettingItems;

namespace Solvane.Quorin.Data.Book;

/// <summary>One of the player's collection books: several entries under each key.</summary>
/// <param name="keyOf">What the entry is filed under.</param>
/// <param name="identityOf">What tells it from others of its key.</param>
public abstract class UserBookCache<TEntry>(TEntry[] entries, Func<TEntry, int> keyOf, Func<TEntry, int> identityOf) : DisposableLogicBase
{
    protected Dictionary<int, TEntry[]> ByKey { get; private set; } = Group(entries, keyOf);

    public void RegisterCache(TEntry[] datas) => ByKey = Group(datas, keyOf);

    /// <summary>New entries take the place of those with the same identity.</summary>
    public void AddOrReplace(TEntry[] datas)
    {
        foreach (var (key, added) in Group(datas, keyOf))
        {
            var replaced = added.Select(identityOf).ToHashSet();
            ByKey[key] = [.. ByKey.GetValueOrDefault(key, []).Where(entry => !replaced.Contains(identityOf(entry))), .. added];
        }
    }

    /// <summary>Replaces the book by the server's.</summary>
    protected IObservable<Unit> Fetch(IObservable<TEntry[]> call) => call.Do(RegisterCache).Select(_ => Unit.Default);

    /// <summary>Takes the changed entries and what the player got, before anybody else sees the reply.</summary>
    protected IObservable<TEntry[]> Receive<TReply>(IObservable<TReply> call, Func<TReply, TEntry[]> entriesOf)
        where TReply : IGotItemsResponse => call
            .Do(reply =>
            {
                AddOrReplace(entriesOf(reply));
                ApplicationContext.Current.User.ReplaceUserData(reply);
            })
            .EvenIfLeft()
            .Select(entriesOf);

    private static Dictionary<int, TEntry[]> Group(TEntry[] entries, Func<TEntry, int> keyOf) =>
        entries.GroupBy(keyOf).ToDictionary(group => group.Key, group => group.ToArray());
}
