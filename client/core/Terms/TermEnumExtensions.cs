using System.Collections.Concurrent;
using System.Reflection;
using Solvane.Share;

namespace Solvane.Quorin.Core.Extensions;

/// <summary>Texts of enumeration members that name a term.</summary>
public static class TermEnumExtensions
{
    private static readonly ConcurrentDictionary<Enum, TermAttribute?> marks = new();

    public static string ToTermText(this Enum value) => (
        MarkOf(value)?.Term ?? throw new ArgumentException($"対象のEnum「{value.GetType().FullName}:{value}」にTermAttributeが指定されていません")).GetTerm();

    /// <summary>The text with values in its places.</summary>
    public static string ToTermTextFormat(this Enum value, params object?[] args) => string.Format(value.ToTermText(), args);

    internal static TermAttribute? MarkOf(Enum value) =>
        marks.GetOrAdd(value, static value => value.GetType().GetField(value.ToString())?.GetCustomAttribute<TermAttribute>());
}
