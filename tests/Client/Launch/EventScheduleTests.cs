using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Share.Enums;
using Solvane.Shared.Responses.Loading;

namespace Client.Tests.Launch;

public class EventScheduleTests
{
    [Theory]
    [InlineData("", "", "")]
    [InlineData("g10 g11 a10:30", "g10 - g11", "- a10:30")]
    [InlineData("g12 a12", "g12", "a12")]
    [InlineData("b9 g9 g8", "g8 g9 b9", "")]
    [InlineData("g6 g5 g4 g3 g2 g1", "g1 g2 g3 g4", "")]
    [InlineData("g1 g2 g3 g4 a5", "g1 g2 g3 g4", "- - - -")]
    public void Both_rows_read_as_one_line_of_time(string events, string upper, string lower)
    {
        var schedule = new EventSchedule();
        schedule.Reset([.. events.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Read)]);

        Assert.Equal(upper, Write(schedule.UpperEvents));
        Assert.Equal(lower, Write(schedule.LowerEvents));
        Assert.Equal(Math.Max(schedule.UpperEvents.Count, schedule.LowerEvents.Count), schedule.ScheduleLength.Value);
    }

    private static string Write(IEnumerable<EventModel> row) => string.Join(' ', row.Select(entry => entry.IsEmpty ? "-" : entry.Name));

    /// <summary>A letter for the kind and the time.</summary>
    private static LoadingEventScheduleResponse Read(string text) => new()
    {
        EventType = text[0] switch { 'a' => EventType.Advent, 'b' => EventType.GuildBattle, _ => EventType.Gacha },
        FromDateTime = DateTime.Today + (text.Contains(':') ? TimeSpan.Parse(text[1..]) : TimeSpan.FromHours(int.Parse(text[1..]))),
        Text = text,
    };
}
