using Solvane.Quorin.Areas.Accessory.Scripts.Roulette;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;

namespace Client.Tests.Accessories;

public sealed class RouletteTests
{
    [Theory]
    [InlineData(10, AccessoryQuality.CQ)]
    [InlineData(10, AccessoryQuality.SHQ)]
    [InlineData(6, AccessoryQuality.HQ)]
    [InlineData(8, AccessoryQuality.SHQ)]
    public void Every_reel_runs_out_on_the_drum_that_the_server_chose(int drums, AccessoryQuality quality)
    {
        foreach (var (reelNum, selected, pace) in from reel in Enumerable.Range(1, 3) from drum in Enumerable.Range(0, drums) from multiple in Enumerable.Range(10, 10) select (reel, drum, multiple))
        {
            var reel = new AccessoryCraftRouletteReel(reelNum, new(quality, Reels("real", drums, selected), [], []), pace) { Phase = { Value = RoulettePhase.Fast } };
            while (reel.Phase.Value != RoulettePhase.End)
            {
                reel.Step();
            }

            Assert.Equal(selected + AccessoryCraftRouletteReel.Overshoot, reel.Position.Value % drums, 0.01);
        }
    }

    [Theory]
    [InlineData(AccessoryQuality.CQ, AccessoryQuality.CQ, "real9")]
    [InlineData(AccessoryQuality.HQ, AccessoryQuality.CQ, "low1")]
    [InlineData(AccessoryQuality.HQ, AccessoryQuality.HQ, "real9")]
    [InlineData(AccessoryQuality.SHQ, AccessoryQuality.HQ, "high4")]
    public void Drums_pretend_to_a_lower_quality_with_however_few_words_there_are(AccessoryQuality final, AccessoryQuality staged, string lastDrum) =>
        Assert.Equal(lastDrum, new AccessoryCraftRouletteReel(1, new(final, Reels("real", 10), Reels("low", 9), Reels("high", 5)), 10).GetDrum(9, staged).EffectName);

    private static List<AccessoryEffectReelElementResponse[]> Reels(string name, int drums, int selected = 0) =>
    [
        .. Enumerable.Repeat(Enumerable.Range(0, drums).Select(drum => new AccessoryEffectReelElementResponse { EffectName = $"{name}{drum}", IsSelected = drum == selected }).ToArray(), 3),
    ];
}
