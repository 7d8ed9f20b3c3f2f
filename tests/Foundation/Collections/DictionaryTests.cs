/*
 * Checks the eviction order of LruDictionary, then the helpers that look up tuple keys by their
 * parts. Evicted entries reach the purged list through the callback given to the constructor,
 * written as key and value, such as "2b". xUnit makes a new instance for each test, so that list
 * starts empty.
 */
using Talmet.Collections;

namespace Foundation.Tests;

public sealed class DictionaryTests
{
    private readonly List<string> purged = [];

    [Fact]
    public void A_full_dictionary_forgets_the_least_recently_used_entry()
    {
        var cache = Fill(new(3, (key, value) => purged.Add($"{key}{value}")), 1, 2, 3);
        Assert.True(cache.TryGetValue(1, out _));
        // TryGetValue renews key 1, while ContainsKey leaves key 2 where it is. That makes 2 the
        // oldest, and it goes when 4 comes in. Keys run from the newest to the oldest.
        Assert.True(cache.ContainsKey(2));
        cache[4] = "d";

        Assert.Equal(["2b"], purged);
        Assert.Equal([4, 1, 3], cache.Keys);
        Assert.Throws<KeyNotFoundException>(() => cache[2]);
        Assert.Equal("An item with the same key has already been added.", Assert.Throws<ArgumentException>(() => cache.Add(1, "x")).Message);
        cache.Remove(1);
        cache.Clear();
        // Remove and Clear don't call the purge callback, so "2b" is still the only entry.
        Assert.Single(purged);
    }

    /// <summary>
    /// The capacity is 2, but key 1 may not be purged, so three entries remain in both cases. With
    /// longLiveAsFresh the spared key moves ahead of 2; without it, it stays last.
    /// </summary>
    [Theory]
    [InlineData(true, "3 1 2")]
    [InlineData(false, "3 2 1")]
    public void An_entry_that_must_stay_stays(bool longLiveAsFresh, string expected) =>
        Assert.Equal(expected, Fill(new(2, null, (key, _) => key != 1, longLiveAsFresh), 1, 2, 3).Keys.ToJoinedString(" "));

    [Fact]
    public void Replacing_an_entry_of_a_full_dictionary_makes_room_first()
    {
        var cache = Fill(new(3, (key, value) => purged.Add($"{key}{value}")), 1, 2, 3);
        // Room is made even though key 3 exists already and the count would not grow: 1 is purged
        // and two entries are left.
        cache[3] = "z";
        Assert.Equal(["1a"], purged);
        Assert.Equal("[3, z] [2, b]", cache.ToJoinedString(" "));
    }

    [Fact]
    public void A_large_cache_is_used_without_searching_it()
    {
        // A search through the list at each use would take minutes here.
        var cache = new LruDictionary<int, int>(200_000);
        for (var i = 0; i < 400_000; i++)
        {
            cache[i] = i;
            cache.TryGetValue(i / 2, out _);
        }

        Assert.Equal(200_000, cache.Count);
    }

    [Fact]
    public void Dictionaries_and_lookups_are_asked_by_the_parts_of_a_key()
    {
        var quests = new Dictionary<(int, string), int?> { [(3, "hard")] = 7, [(4, "easy")] = null };
        // The default stands in just for a missing key: (4, "easy") is present with null, so the
        // answer is null and not 9.
        Assert.Equal((7, 9, null), (quests.GetValueOrDefault(3, "hard"), quests.GetValueOrDefault(3, "easy", 9), quests.GetValueOrDefault(4, "easy", 9)));
        var lookup = quests.ToLookup(entry => entry.Key, entry => entry.Value);
        Assert.Equal([7], lookup.Get(3, "hard"));
        Assert.Empty(lookup.Get(5, "hard"));

        var made = 0;
        var counts = new Dictionary<string, int>();
        Assert.Equal((1, 1), (counts.GetOrAdd("a", _ => ++made), counts.GetOrAdd("a", _ => ++made)));
    }

    private static LruDictionary<int, string> Fill(LruDictionary<int, string> cache, params int[] keys)
    {
        // Keys count from 1, so 1, 2 and 3 get the values a, b and c.
        keys.ForEach(key => cache.Add(key, $"{(char)('a' + key - 1)}"));
        return cache;
    }
}
