/*
 * Gives the match, group and capture collections of regular expressions a single element type, so
 * that Where and Select can infer it. Each overload passes through AsEnumerable and from there to
 * LINQ, which defers the work.
 */
using System.Text.RegularExpressions;

namespace Talmet.Extensions;

/// <summary>The results of regular expressions as sequences. Nothing is searched before it is read.</summary>
public static class RegexExtensions
{
    public static IEnumerable<Match> AsEnumerable(this MatchCollection collection) => collection;

    /// <summary>
    /// GroupCollection is also a sequence of name and group pairs, so Values settles which is
    /// meant. Group 0, the whole match, and groups that didn't take part are included.
    /// </summary>
    public static IEnumerable<Group> AsEnumerable(this GroupCollection collection) => collection.Values;

    public static IEnumerable<Capture> AsEnumerable(this CaptureCollection collection) => collection;

    /// <summary>
    /// Without AsEnumerable the call would bind to this very overload and recurse.
    /// </summary>
    public static IEnumerable<Match> Where(this MatchCollection collection, Func<Match, bool> predicate) => collection.AsEnumerable().Where(predicate);

    public static IEnumerable<Group> Where(this GroupCollection collection, Func<Group, bool> predicate) => collection.AsEnumerable().Where(predicate);

    public static IEnumerable<Capture> Where(this CaptureCollection collection, Func<Capture, bool> predicate) => collection.AsEnumerable().Where(predicate);

    public static IEnumerable<T> Select<T>(this MatchCollection collection, Func<Match, T> selector) => collection.AsEnumerable().Select(selector);

    public static IEnumerable<T> Select<T>(this GroupCollection collection, Func<Group, T> selector) => collection.AsEnumerable().Select(selector);

    public static IEnumerable<T> Select<T>(this CaptureCollection collection, Func<Capture, T> selector) => collection.AsEnumerable().Select(selector);
}
