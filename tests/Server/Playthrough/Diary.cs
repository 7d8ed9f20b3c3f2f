/*
 * Keeps the tallies of a playthrough and lays them out as a text table with one row per closed
 * chapter. Fought and Waited add to counters that Close prints and sets back to zero. The draws
 * keep their times for the whole run instead, because ToString counts those of the first half
 * hour.
 */
using System.Globalization;
using System.Text;

namespace Server.Tests.Playthrough;

/// <summary>What a player has spent on the way, chapter by chapter.</summary>
internal sealed class Diary(DateTimeOffset start)
{
    private readonly StringBuilder text = new("chapter  hours  battles  lost  trained  seconds/battle  rank  power  draws  jewels  stamina  waited\n");
    private readonly List<DateTimeOffset> draws = [];
    private int battles;
    private int lost;
    private int trained;
    private TimeSpan fought;
    private TimeSpan waited;

    public int Draws => draws.Count;

    /// <param name="length">How long it was watched.</param>
    public void Fought(TimeSpan length, bool isWon, bool isTraining)
    {
        battles++;
        lost += isWon ? 0 : 1;
        trained += isTraining ? 1 : 0;
        fought += length;
    }

    public void Waited(TimeSpan length) => waited += length;

    /// <summary>
    /// Adds one entry per thing drawn, so a draw of ten counts as ten at the same moment.
    /// </summary>
    public void Drew(DateTimeOffset at, int count) => draws.AddRange(Enumerable.Repeat(at, count));

    public void Close(int chapter, DateTimeOffset now, int rank, long power, long jewels, int stamina)
    {
        // Math.Max keeps a chapter without battles from dividing by zero; it shows 0 seconds.
        text.AppendLine(CultureInfo.InvariantCulture, $"{chapter,7}  {(now - start).TotalHours,5:0.0}  {battles,7}  {lost,4}  {trained,7}  {fought.TotalSeconds / Math.Max(1, battles),14:0}"
            + $"  {rank,4}  {power,5}  {draws.Count,5}  {jewels,6}  {stamina,7}  {waited.TotalHours,5:0.0}h");
        (battles, lost, trained, fought, waited) = (0, 0, 0, default, default);
    }

    public void Note(string line) => text.AppendLine(line);

    public override string ToString() => $"{text}draws in the first half hour: {draws.Count(at => at - start <= TimeSpan.FromMinutes(30))}\n";
}
