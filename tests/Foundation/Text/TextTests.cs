/*
 * Checks the extension methods that turn dates, numbers, enum members and collections into what
 * the game shows or queries. The tests are independent and call the methods on fixed values. Only
 * the number test touches shared state: it switches the current culture and puts the former one
 * back at its end. The enum tests use the nested Element and LabelAttribute, so the expected error
 * texts contain their full names.
 */
using System.Collections.Specialized;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Foundation.Tests;

public sealed class TextTests
{
    /// <summary>
    /// Single digits throughout show which formats pad with zeros: "3/5" does not, "2024/03/05"
    /// does. The day is a Tuesday, hence 二.
    /// </summary>
    private static readonly DateTime Moment = new(2024, 3, 5, 7, 8, 9, DateTimeKind.Utc);

    private enum Element
    {
        [Label("Fire")]
        [Label("F", 2)]
        Fire = 1,
        Water = 2,
    }

    [Fact]
    public void Dates_are_written_as_players_read_them()
    {
        Assert.Equal(
            ["3/5", "3/5(二)", "2024/03/05", "2024/03/05(二) 07:08", "2024/03/05 07:08:09", "3/5 07:08", "07:08:09", "07:08"],
            [Moment.To月日(), Moment.To月日(true), Moment.To年月日(), Moment.To年月日時分(true), Moment.To年月日時分秒(), Moment.To月日時分(), Moment.To時分秒(), Moment.To時分()]);
    }

    [Fact]
    public void Days_and_months_end_at_their_last_moment()
    {
        // Comparing DateTime values ignores their Kind, so it is checked separately: EndOfDay
        // keeps Utc, StartDayOfMonth gives Unspecified.
        Assert.Equal((new DateTime(2024, 3, 6).AddTicks(-1), DateTimeKind.Utc), (Moment.EndOfDay(), Moment.EndOfDay().Kind));
        Assert.Equal((new DateTime(2024, 3, 1), DateTimeKind.Unspecified), (Moment.StartDayOfMonth(), Moment.StartDayOfMonth().Kind));
        Assert.Equal(new DateTime(2024, 3, 1).AddTicks(-1), new DateTime(2024, 2, 10).EndOfMonth());
        // Both bounds belong to the range. A start one tick later already shuts the moment out.
        Assert.Equal((true, true, false), (Moment.InBetween(Moment, Moment), 1.Hours().InBetween(0.Hours(), 1.Hours()), Moment.InBetween(Moment.AddTicks(1), Moment)));
    }

    /// <summary>
    /// Fractions are cut towards zero, so half a second before 1970 gives 0 and not -1.
    /// </summary>
    [Theory]
    [InlineData("1970-01-01T00:00:00.9", 0)]
    [InlineData("1969-12-31T23:59:59.5", 0)]
    [InlineData("1970-01-02T00:00:00", 86400)]
    public void Unix_time_counts_whole_seconds(string time, long expected)
    {
        Assert.Equal(expected, DateTime.Parse(time, CultureInfo.InvariantCulture).ToUnixTime());
        Assert.Equal((expected, DateTimeKind.Utc), (expected.FromUnixTime().ToUnixTime(), expected.FromUnixTime().Kind));
    }

    [Fact]
    public void Numbers_are_written_as_players_read_them()
    {
        var former = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("zh-TW");
        // Halves are rounded away from zero: 1234.5 becomes 1,235 and 0.25 becomes 0.3, where
        // rounding to even would give 1,234 and 0.2.
        Assert.Equal(
            ["1,235", "-1,234,567", "0", "2", "2.3", "0.3", "+0", "-5", "+12,345"],
            [1234.5.Toカンマ区切り(), (-1234567L).Toカンマ区切り(), 0.Toカンマ区切り(), 2.0.To小数点(), 2.26.To小数点(), 0.25.To小数点(), 0.Toプラスマイナス(), ((short)-5).Toプラスマイナス(), 12345.Toプラスマイナス_カンマ区切り()]);
        CultureInfo.CurrentCulture = former;
    }

    [Fact]
    public void Members_are_shown_by_their_labels()
    {
        // A label without a number has number 0, which is also what ToLabelName looks for when
        // given none. Fire has 0 and 2, so asking for 1 throws.
        Assert.Equal(("Fire", "F", 1), (Element.Fire.ToLabelName(), Element.Fire.ToLabelName(2), Element.Fire.AsInt()));
        Assert.Equal([Element.Fire, Element.Water], EnumEx.GetValues<Element>());
        Assert.Equal(
            "対象のEnum「Foundation.Tests.TextTests+Element:Fire」に指定されているLabelAttributeに一致するNo:\"1\"がありません",
            Assert.Throws<ArgumentException>(() => Element.Fire.ToLabelName(1)).Message);
        Assert.Equal(
            "対象のEnum「Foundation.Tests.TextTests+Element:Water」にLabelAttributeが指定されていません",
            Assert.Throws<ArgumentException>(() => Element.Water.ToLabelName()).Message);
        // The compiler accepts int here, so the refusal has to come at run time.
        Assert.Equal("TはEnumでなければなりません", Assert.Throws<ArgumentException>(EnumEx.GetValues<int>).Message);
    }

    [Fact]
    public void Results_of_searches_and_queries_are_sequences()
    {
        var matches = Regex.Matches("a1 b2 c3", @"([a-z])(\d)");
        Assert.Equal(["1", "3"], matches.Where(match => match.Value[0] != 'b').Select(match => match.Groups[2].Value));
        Assert.Equal("a1,a,1", matches[0].Groups.Select(group => group.Value).ToJoinedString(","));

        var query = new NameValueCollection { { "a", "1" }, { "a", "2" }, { "b", "3" } };
        Assert.Equal(["1", "2"], query.ToLookup()["a"]);
        // The lookup tells "a" from "A", although NameValueCollection itself ignores case by
        // default.
        Assert.Empty(query.ToLookup()["A"]);
        Assert.Equal(["a", "b"], query.AsEnumerable().Select(entry => entry.Key));
    }

    [AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
    private sealed class LabelAttribute(string name, int no = 0) : Attribute
    {
        public int No { get; } = no;

        public string Name { get; } = name;
    }
}

internal static class Durations
{
    public static TimeSpan Hours(this int hours) => TimeSpan.FromHours(hours);
}
