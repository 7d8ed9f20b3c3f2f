using System.Collections.Specialized;

namespace Talmet.Extensions;

/// <summary>Named texts, such as the parameters of a query, as sequences.</summary>
public static class NameValueCollectionExtensions
{
    /// <summary>Each key with all its values.</summary>
    public static IEnumerable<KeyValuePair<string?, string[]?>> AsEnumerable(this NameValueCollection collection)
    {
        foreach (var key in collection.AllKeys)
        {
            yield return new(key, collection.GetValues(key));
        }
    }

    /// <summary>The values by key; upper and lower case differ.</summary>
    public static ILookup<string?, string> ToLookup(this NameValueCollection collection) => collection.AsEnumerable()
        .SelectMany(static entry => (entry.Value ?? []).Select(value => (entry.Key, Value: value)))
        .ToLookup(static entry => entry.Key, static entry => entry.Value);
}
