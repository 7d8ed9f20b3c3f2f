/*
 * Checks how typed values are written to the text preferences and read back, and what happens to
 * text that doesn't fit. The first test goes through the typed setters; the others store raw text
 * under one key and read it as several types.
 */
using Solvane.Tools;

namespace Client.Tests.Settings;

public sealed class PreferenceStoreExTests
{
    private const string Key = "test";

    private enum Speed
    {
        Normal,
        Fast,
    }

    [Fact]
    public void Values_of_every_kind_come_back()
    {
        var now = new DateTime(2024, 2, 29, 23, 59, 59, DateTimeKind.Utc);
        PreferenceStoreEx.SetBool("flag", true);
        PreferenceStoreEx.SetEnum("speed", Speed.Fast);
        PreferenceStoreEx.SetDateTime("time", now);
        PreferenceStoreEx.SetColor("color", new(1, 0.5f, 0));
        PreferenceStoreEx.SetSerializableObject("place", new Place { Area = 3 });

        Assert.True(PreferenceStoreEx.GetBool("flag", false));
        Assert.Equal(Speed.Fast, PreferenceStoreEx.GetEnum("speed", Speed.Normal));
        // The ticks survive but the kind doesn't: a UTC time comes back as Unspecified.
        Assert.Equal((now.Ticks, DateTimeKind.Unspecified), (PreferenceStoreEx.GetDateTime("time", default).Ticks, PreferenceStoreEx.GetDateTime("time", default).Kind));
        // Four numbers are stored although the colour was given three; the last is its alpha of 1.
        Assert.Equal("1 0.5 0 1", Preferences.GetText("color"));
        Assert.Equal(new(1, 0.5f, 0), PreferenceStoreEx.GetColor("color", Color.White));
        Assert.Equal("""{"Area":3,"Name":"Field"}""", Preferences.GetText("place"));
        Assert.Equal(3, PreferenceStoreEx.GetSerializableObject<Place>("place")!.Area);
    }

    /// <summary>
    /// The last number has twenty digits and is too big for a long, so overflow is covered too.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("fast")]
    [InlineData("1")]
    [InlineData("{\"Area\":")]
    [InlineData("99999999999999999999")]
    public void What_cannot_be_read_gives_the_default(string stored)
    {
        Preferences.SetText(Key, stored);
        var (day, place) = (new DateTime(2020, 1, 1), new Place());
        // An enum is read only by its exact name: neither "fast" nor "1", the number of Fast, is
        // taken.
        Assert.Equal(Speed.Normal, PreferenceStoreEx.GetEnum(Key, Speed.Normal));
        // "1" is the one readable row here, as a time is stored as its ticks. It gives the time
        // one tick after the start of year 1.
        Assert.Equal(stored == "1" ? new(1) : day, PreferenceStoreEx.GetDateTime(Key, day));
        Assert.Equal(Color.Black, PreferenceStoreEx.GetColor(Key, Color.Black));
        // The default comes back as the same object, not a copy, even for "1", which is valid JSON
        // but no record.
        Assert.Same(place, PreferenceStoreEx.GetSerializableObject(Key, place));
    }

    [Fact]
    public void A_record_keeps_its_first_values_where_the_text_has_none()
    {
        // The unknown field is ignored, and Name keeps the value of its initialiser.
        Preferences.SetText(Key, """{"Unknown":1}""");
        Assert.Equal("Field", PreferenceStoreEx.GetSerializableObject<Place>(Key)!.Name);
        Preferences.SetText(Key, "1 x 0 1");
        // One bad part doesn't spoil a colour of four parts: "x" counts as 0 and the rest is kept,
        // so the default isn't used.
        Assert.Equal(new(1, 0, 0), PreferenceStoreEx.GetColor(Key, Color.Black));
    }

    private sealed class Place
    {
        /// <summary>
        /// The stored text is made of these public fields, in this order.
        /// </summary>
        public int Area;
        public string Name = "Field";
    }
}
