using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.General;

/// <summary>The times of the day at which guilds can fight.</summary>
public static class GuildBattleEntryMasterCache
{
    /// <summary>Stands for no time, or for any.</summary>
    private const string NoTime = "0";

    internal static readonly MasterTable<int, GuildBattleEntryMasterResponse> Table =
        new(nameof(GuildBattleEntryMasterCache), data => data.GuildBattleEntryMastekrResponse, entry => entry.EntryId);

    private static readonly TableDigest<Dictionary<int, string>> starts = Table.Digest(entries => entries.ToDictionary(entry => entry.EntryId, entry => ToText(entry.FromTime)));
    private static readonly TableDigest<Dictionary<int, string>> ends = Table.Digest(entries => entries.ToDictionary(entry => entry.EntryId, entry => ToText(entry.ToTime)));

    /// <summary>In the order of their ids, so midnight comes last.</summary>
    public static IReadOnlyList<GuildBattleEntryMasterResponse> All => Table.All;

    public static GuildBattleEntryMasterResponse FirstEntry => All[0];

    public static IReadOnlyDictionary<int, GuildBattleEntryMasterResponse> ByEntryId => Table.Unique;

    public static IReadOnlyDictionary<int, string> FromTimeStringbyEntryId => starts.Value;

    public static IReadOnlyDictionary<int, string> ToTimeStringbyEntryId => ends.Value;

    /// <summary>What a guild can choose: a time, or not to fight.</summary>
    public static IDictionary<string, string> FromTimeStringbyEntryIdWithNoEntry => new Dictionary<string, string>([.. Choices, new(NoTime, Term.Guild.NotEntry.GetTerm())]);

    /// <summary>What a search can ask for: any time, or one.</summary>
    public static IDictionary<string, string> FromTimeStringbyEntryIdWithAnyTime => new Dictionary<string, string>([new(NoTime, Term.Guild.AllTargetCondition.GetTerm()), .. Choices]);

    private static IEnumerable<KeyValuePair<string, string>> Choices => starts.Value.Select(start => KeyValuePair.Create($"{start.Key}", start.Value));

    /// <summary>Of a guild's times the first that is still to come, or else tomorrow's first; 0 without any.</summary>
    /// <param name="entryIds">The guild's times.</param>
    /// <param name="now">The time of the day.</param>
    /// <param name="isMatched">The guild has opponents, so that a time that is on counts, too.</param>
    public static int NextOf(int[] entryIds, TimeSpan now, bool isMatched)
    {
        var own = All.Where(entry => entryIds.Contains(entry.EntryId)).OrderBy(entry => ToText(entry.FromTime), StringComparer.Ordinal).ToArray();
        return (Array.Find(own, entry => (isMatched ? entry.ToTime : entry.FromTime) >= now) ?? own.FirstOrDefault())?.EntryId ?? 0;
    }

    private static string ToText(TimeSpan time) => time.ToString(@"hh\:mm");
}
