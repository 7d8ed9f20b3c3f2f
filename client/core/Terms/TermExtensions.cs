namespace Solvane.Quorin.Features.Terms;

/// <summary>Texts straight from their ids: <c>Term.Shared.OK.GetTerm()</c>.</summary>
public static class TermExtensions
{
    private static readonly Term.Shared[] weekdays =
    [
        Term.Shared.Sunday, Term.Shared.Monday, Term.Shared.Tuesday, Term.Shared.Wednesday,
        Term.Shared.Thursday, Term.Shared.Friday, Term.Shared.Saturday,
    ];

    /// <summary>The text of a term id. Empty before the terms are loaded; a test sees to it that no id in use lacks its text.</summary>
    public static string GetTerm(this Enum value) => TermCache.Instance.GetTerm(value)!;

    /// <summary>The text with values in its places.</summary>
    public static string GetTermFormat(this Enum value, params object?[] args) => string.Format(value.GetTerm(), args);

    /// <summary>What a switch says beside itself.</summary>
    public static string ToOnOff(this bool isOn) => (isOn ? Term.Shared.On : Term.Shared.Off).GetTerm();

    /// <summary>The weekday in one character.</summary>
    public static string ToDayOfWeekString(this DateTime self) => weekdays[(int)self.DayOfWeek].GetTerm();

    public static TermCategory GetCategory(Enum? value) => value?.GetType() is { } type && type.DeclaringType == typeof(Term)
        ? Enum.Parse<TermCategory>(type.Name)
        : throw new ArgumentException($"TermではないEnumです : {value}");

    internal static Type GetIdentifierType(TermCategory category) => typeof(Term).GetNestedType(category.ToString())!;
}
