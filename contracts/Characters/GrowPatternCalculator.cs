/*
 * Finds the band of a growth pattern that holds a level, interpolates the band's rate linearly,
 * and applies it to the span between base and maximum.
 */
using MessagePack.Formatters;
using Solvane.Share.Responses.Character;

namespace Solvane.Share.Logics;

/// <summary>Evaluates the level bands of growth patterns.</summary>
[MessagePackObject]
public class GrowPatternCalculator
{
    public GrowPatternCalculator()
    {
    }

    public GrowPatternCalculator(IEnumerable<GrowPatternMasterResponse> growPatternMaster)
    {
        masterByGrowPatternId = growPatternMaster.ToLookup(band => band.GrowPatternId);
    }

    [Key(0)]
    [MessagePackFormatter(typeof(InterfaceLookupFormatter<int, GrowPatternMasterResponse>))]
    public ILookup<int, GrowPatternMasterResponse> masterByGrowPatternId { get; set; } = null!;

    /// <summary>A value at a level on its way from base to maximum. Single precision, as every side computes it.</summary>
    public int GetParamBy(int growPatternId, int level, int baseParam, int maxParam)
    {
        // Both ends of a band are inclusive, and the first match wins where bands overlap.
        var band = masterByGrowPatternId[growPatternId].FirstOrDefault(band => band.LevelFrom <= level && level <= band.LevelTo)
            ?? throw new ArgumentException($"Not found range growPatternId={growPatternId}, level={level}");
        // A one-level band has no span to divide by below.
        if (band.LevelFrom == band.LevelTo)
        {
            return baseParam;
        }

        // Levels 1 to 11 with rates 0 to 5000 give 5000 * 5 / 10 = 2500 at level 6.
        var risen = (float)(band.RateTo - band.RateFrom) * (level - band.LevelFrom) / (band.LevelTo - band.LevelFrom);
        var rate = band.RateFrom + risen;
        // With rate 2500, base 100 and maximum 500 this is 100 + 100 = 200; the cast cuts toward
        // zero.
        return baseParam + (int)((maxParam - baseParam) * rate / 10000f);
    }
}
