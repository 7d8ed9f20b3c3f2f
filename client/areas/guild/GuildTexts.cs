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

    /// <summary>A guild's members and the time of its battles.</summary>
    /// <param name="guild">Whose.</param>
    /// <param name="hasBothTimes">Whether the second time stands there, too.</param>
    public static string OfNumbers(GuildResponse guild, bool hasBothTimes = false)
    {
        var second = hasBothTimes && guild is { BattleEntry1: > 0, BattleEntry2: > 0 } ? $"/{OfEntry(guild.BattleEntry2)}" : "";
        return $"成員 {OfMembers(guild.MemberNum, guild.MaxMemberNum)}　公會戰 {OfEntry(FirstEntry(guild.BattleEntry1, guild.BattleEntry2))}{second}";
    }

    /// <summary>The first of a guild's times, or the second if it has chosen only that.</summary>
    public static int? FirstEntry(int? first, int? second) => second > 0 && first is null or 0 ? second : first;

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
