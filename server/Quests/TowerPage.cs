/*
 * Answers a web request with a list of a tower's floors, highest first, and a count of the cleared
 * ones. Map registers Write, which finds the event and the player from the query. Write then joins
 * the quests of the tower's group with the player's progress and the opening dates, and Line turns
 * each floor into a list item.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Solvane.Server;

/// <summary>The page that shows how high a player has climbed in a tower.</summary>
internal sealed class TowerPage(QuestProgressTables events, EventQuests offers, GameTables tables, Players players, Calendar calendar) : IPages
{
    /// <summary>There is a picture of the tower for each number of lamps that are lit.</summary>
    private const int Lamps = 5;

    public void Map(PageMap pages) => pages.Add("/WebView/TowerEvent", Write);

    private string? Write(HttpRequest request)
    {
        // The conditions run in order, since the lookups need the parsed numbers. A missing or
        // malformed number, an event that isn't a tower or an unknown player all end in null.
        if (!int.TryParse(request.Query["eventId"], CultureInfo.InvariantCulture, out var eventId)
            || !uint.TryParse(request.Query["uid"], CultureInfo.InvariantCulture, out var uid)
            || Array.Find(events.EventQuestGroup, group => group.EventId == eventId && group.RewardEventType == RewardEventType.TowerEvent) is not { } tower
            || players.Peek(uid) is not { } player)
        {
            return null;
        }

        var floors = tables.Master.QuestMasterRawResponse
            .Where(quest => quest.QuestGroupId == tower.QuestGroupId)
            .OrderByDescending(static quest => quest.QuestNo)
            .Select(quest => (quest.Name, quest.QuestId, IsLowest: quest.QuestNo == 1, Progress: player.ProgressOf(new(quest.QuestId, quest.Difficulty))))
            .ToArray();
        // Keyed by quest id alone, so two unlocked quests of this event with the same id would
        // make ToDictionary throw.
        var openings = offers.Of(player).Where(group => group.EventId == eventId).SelectMany(static group => group.UnlockedQuests).ToDictionary(static quest => quest.QuestId, static quest => quest.SelectableFromDate);
        var climbed = floors.Count(static floor => floor.Progress is { IsCleared: true });
        // The first arm that fits wins. The lowest floor never shows as locked: without progress
        // it falls through to the date check, and then to being open.
        var lines = floors.Select(floor => floor switch
        {
            { Progress.IsCleared: true } => Line("Check", floor.Name, "已通關"),
            { Progress: null, IsLowest: false } => Line("Lock", floor.Name, "尚未抵達"),
            _ when openings.GetValueOrDefault(floor.QuestId) is { } opening && opening > calendar.Now => Line("Clock", floor.Name, $"{opening:M/d}開放"),
            _ => Line("FooterSummon", floor.Name, "可以挑戰"),
        });
        // Whole-number division rounds down: 7 of 20 floors give 35 / 20 = 1, and the fifth lamp
        // needs every floor. Math.Max keeps a tower without floors from dividing by zero.
        return Html.Page(tower.StatusPopupTitle, $"<img src=\"Quest/Tower{climbed * Lamps / Math.Max(1, floors.Length)}\"><h1>已通關 {climbed} / {floors.Length} 層</h1><ul>{string.Concat(lines)}</ul>");
    }

    private static string Line(string icon, string? floor, string state) => $"<li><img src=\"Icons/{icon}\">{Html.Text($"{floor}：{state}")}</li>";
}
