namespace Solvane.Quorin.Core.Extensions;

/// <summary>Refreshes collections so that the views of unchanged items stay.</summary>
public static class ReactiveCollectionExtensions
{
    public static void ReplaceAll<T>(this ReactiveCollection<T> collection, IReadOnlyCollection<T> newCollection) =>
        collection.ReplaceAll(newCollection, static item => item, publishReplaceToSameItem: false);

    /// <summary>Gives the collection other items, with new views even for those that stay.</summary>
    public static void Refill<T>(this ReactiveCollection<T> collection, IEnumerable<T> newItems)
    {
        T[] items = [.. newItems];
        collection.Clear();
        items.ForEach(collection.Add);
    }

    /// <summary>
    /// Gives the collection the new items in their order, by single additions, moves and removals. Items whose key is there
    /// already stay the old ones, unless they keep their place and are to be replaced.
    /// </summary>
    public static void ReplaceAll<T, TKey>(
        this ReactiveCollection<T> collection, IReadOnlyCollection<T> newCollection, Func<T, TKey> keySelector, bool publishReplaceToSameItem)
    {
        if (newCollection.Count == 0)
        {
            collection.Clear();
            return;
        }

        var known = collection.Select(keySelector).ToHashSet();
        foreach (var (index, item) in newCollection.Index())
        {
            var key = keySelector(item);
            var place = known.Remove(key) ? IndexOf(collection, keySelector, key, index) : -1;
            if (place < 0)
            {
                collection.Insert(index, item);
            }
            else if (place > index)
            {
                collection.Move(place, index);
            }
            else if (publishReplaceToSameItem)
            {
                collection[index] = item;
            }
        }

        while (collection.Count > newCollection.Count)
        {
            collection.RemoveAt(collection.Count - 1);
        }
    }

    private static int IndexOf<T, TKey>(ReactiveCollection<T> collection, Func<T, TKey> keySelector, TKey key, int start)
    {
        while (!EqualityComparer<TKey>.Default.Equals(keySelector(collection[start]), key))
        {
            start++;
        }

        return start;
    }
}
