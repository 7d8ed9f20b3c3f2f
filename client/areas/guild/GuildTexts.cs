using Solvane.Quorin.Data.General;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>How the screens write what they know of a guild.</summary>
public static class GuildTexts
{
    /// <summary>When an entry's battles begin; nothing for an id that the tables lack.</summary>
    public static string OfEntry(int? entryId) =>
        entryId == 0 ? Term.Guild.NotEntry.GetTerm() : GuildBattleEntryMasterCache.FromTimeStringbyEntryId.GetValueOrDefault(entryId ?? 0, "");

    public static string OfMembers(int count, int most) => $"{count}/{most}";

    /// <summary>A guild's members and the times of its battles.</summary>
    public static string OfNumbers(GuildResponse guild) => $"成員 {OfMembers(guild.MemberNum, guild.MaxMemberNum)}　公會戰 {OfBattles(EntriesOf(guild), static entry => OfEntry(entry))}";

    /// <summary>All times of a guild's battles, or that it has none.</summary>
    /// <param name="entries">In the order of the day.</param>
    public static string OfBattles(int[] entries, Func<int, string> tell) => string.Join('/', entries.Where(static (entry, index) => entry != 0 || index == 0).Select(tell));

    /// <summary>When a guild fights, in the order of the day, with a 0 at the end for each time that it hasn't chosen.</summary>
    public static int[] EntriesOf(GuildResponse guild) => EntriesOf(guild.BattleEntry1 ?? 0, guild.BattleEntry2 ?? 0);

    public static int[] EntriesOf(int first, int second) =>
        [.. new[] { first, second }.OrderBy(static entry => entry == 0).ThenBy(static entry => OfEntry(entry), StringComparer.Ordinal)];

    public static string OrDefault(string? comment, Term.Guild standIn) => string.IsNullOrEmpty(comment) ? standIn.GetTerm() : comment;

    public static (string Key, string Label)[] ToChoices(this IEnumerable<KeyValuePair<string, string>> list) => [.. list.Select(static item => (item.Key, item.Value))];

    /// <summary>What the player has typed when they are done, to be saved at once.</summary>
    public static IObservable<string> OnEditedAsObservable(this InputField field, int limit)
    {
        (field.CharacterLimit, field.EscapeRestores) = (limit, true);
        return field.OnEndEditAsObservable();
    }

    /// <summary>Sends every value. However a call ends, the screen then shows what holds, and the next value is sent again.</summary>
    public static IDisposable SubscribeToSend<T>(this IObservable<T> values, Func<T, IObservable<Unit>> send, Action showWhatHolds) =>
        values.SelectMany(value => send(value).OrNothing().Do(static _ => { }, showWhatHolds)).Subscribe();
}
