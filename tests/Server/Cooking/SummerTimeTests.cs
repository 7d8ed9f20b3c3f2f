using Solvane.Server;
using Tests;

namespace Server.Tests;

/// <summary>On the night before the last day, clocks on the wall were put back by an hour.</summary>
public sealed class SummerTimeTests : ServerTest
{
    private const long TeaGuild = 1;

    public SummerTimeTests() => Time = new(new(2026, 10, 24, 20, 0, 0, TimeSpan.FromHours(2)), TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin"));

    [Fact]
    public async Task The_week_is_paid_for_when_it_is_over()
    {
        var ann = await JoinAsync();
        await TurnOf(ann, player =>
        {
            var guild = Get<Guilds>().Get(TeaGuild);
            Get<Guilds>().Admit(guild, player);
            Get<CookingEvent>().PotOf(guild).Points = 900;
        });

        await PassAsync(new DateTimeOffset(2026, 10, 25, 23, 59, 0, TimeSpan.FromHours(1)) - Time.Now);
        Assert.Equal(0, await PrizesAsync());
        await PassAsync(1.Minutes());
        Assert.Equal(3, await PrizesAsync());

        Task<int> PrizesAsync() => TurnOf(ann, static player => player.GiftBox.Gifts.Count(static gift => gift.Message == "料理活動的公會報酬"));
    }
}
