/*
 * Builds the choice lists for select popups as pairs of a key to store and a text to show. Enum
 * keys are the value's name and switch keys are the texts of true and false, so a chosen key can
 * be parsed back.
 */
namespace Solvane.Quorin.Core.Enums;

/// <summary>Choices for popups, by the name of what is chosen.</summary>
public static class SelectListExtentions
{
    /// <summary>
    /// Static fields are set in the order they are written, so this list and the next must stay
    /// above the search lists made from them.
    /// </summary>
    public static readonly IReadOnlyList<KeyValuePair<string, string>> AtmosphereSelectList = ListOf<Atmosphere>();
    public static readonly IReadOnlyList<KeyValuePair<string, string>> ExperienceSelectList = ListOf<Experience>();

    /// <summary>For searches, where the first choice stands for any.</summary>
    public static readonly IReadOnlyList<KeyValuePair<string, string>> AtmosphereSearchSelectList = WithAny(AtmosphereSelectList);

    /// <inheritdoc cref="AtmosphereSearchSelectList"/>
    public static readonly IReadOnlyList<KeyValuePair<string, string>> ExperienceSearchSelectList = WithAny(ExperienceSelectList);

    public static readonly IReadOnlyList<KeyValuePair<string, string>> OnOffBooleanList = ListOf(Term.Shared.On, Term.Shared.Off);
    public static readonly IReadOnlyList<KeyValuePair<string, string>> DisplayOnOffBooleanList = ListOf(Term.Shared.DisplayOn, Term.Shared.DisplayOff);

    private static KeyValuePair<string, string>[] ListOf<T>()
        where T : struct, Enum => [.. Enum.GetValues<T>().Select(value => KeyValuePair.Create(value.ToString(), value.ToTermText()))];

    private static KeyValuePair<string, string>[] ListOf(Term.Shared yes, Term.Shared no) =>
        [new(bool.TrueString, yes.GetTerm()), new(bool.FalseString, no.GetTerm())];

    /// <summary>
    /// Swaps the first entry's text and keeps its key. From A, B and C come A with the text for
    /// any, then B and C. The list must not be empty.
    /// </summary>
    private static KeyValuePair<string, string>[] WithAny(IReadOnlyList<KeyValuePair<string, string>> list) =>
        [new(list[0].Key, Term.Guild.AllTargetCondition.GetTerm()), .. list.Skip(1)];
}
