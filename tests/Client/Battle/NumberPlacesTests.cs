using Solvane.Quorin.Areas.Battle.Presenters;

namespace Client.Tests.Battle;

public sealed class NumberPlacesTests
{
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 0.2, -0.3)]
    [InlineData(0.1, 0.4, 0.4)]
    [InlineData(0.25, 0.1, 0.6)]
    public void Numbers_on_the_field_cover_none_that_can_still_be_read(double pause, float second, float third)
    {
        var places = new NumberPlaces();
        var numbers = new[] { 0, second, third }.Select((y, index) => Place(places, new(0.1f * index, y, 2, 1), index * pause) with { Height = 0.99f }).ToArray();

        Assert.Equal(0, numbers[0].Y);
        Assert.False(numbers[0].Overlaps(numbers[1]) || numbers[0].Overlaps(numbers[2]) || numbers[1].Overlaps(numbers[2]), string.Join(", ", numbers));
    }

    [Fact]
    public void A_number_moves_only_for_those_that_it_would_cover_and_stays_in_sight()
    {
        var places = new NumberPlaces();
        Place(places, new(0, 0, 2, 1), now: 0);

        Assert.Equal(0, places.Take(new(2.5f, 0, 2, 1), down: 5, up: 5, now: 0));
        Assert.Equal(1.2f, places.Take(new(0, -0.2f, 2, 1), down: 0.5f, up: 5, now: 0));
        Assert.Equal(0, places.Take(new(0, 0, 2, 1), down: 5, up: 5, now: 1));
    }

    private static Rect Place(NumberPlaces places, Rect number, double now) => number with { Y = number.Y + places.Take(number, down: 5, up: 5, now) };
}
