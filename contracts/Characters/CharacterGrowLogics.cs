/*
 * Turns experience into a level and progress figures, and a level into status values. The progress
 * methods first get the capped level from GetLevelByExp, count the cap as complete, and otherwise
 * measure the way between two level rows with WayToNext. Power goes through GrowPatternCalculator
 * and needs no experience.
 */
using MessagePack.Formatters;
using Solvane.Share.Responses.Character;

namespace Solvane.Share.Logics.Character;

/// <summary>Level and power of characters, by rank and growth pattern.</summary>
[MessagePackObject]
public class CharacterGrowLogics
{
    public CharacterGrowLogics()
    {
    }

    public CharacterGrowLogics(CharacterLevelMasterResponse[] levelMaster, GrowPatternMasterResponse[] growPatternMaster)
    {
        LevelMasterByRank = levelMaster.ToLookup(level => level.Rank);
        Calculator = new(growPatternMaster);
    }

    [Key(0)]
    [MessagePackFormatter(typeof(InterfaceLookupFormatter<int, CharacterLevelMasterResponse>))]
    public ILookup<int, CharacterLevelMasterResponse> LevelMasterByRank { get; set; } = null!;

    [Key(1)]
    public GrowPatternCalculator Calculator { get; set; } = null!;

    public int GetLevelByExp(CharacterRank rank, long exp, int maxLevel)
    {
        // Max throws on an empty sequence, so the rank needs a row whose TotalExp is at or below
        // exp.
        var reached = LevelMasterByRank[(int)rank].Where(level => level.TotalExp <= exp).Max(level => level.Level);
        return Math.Min(reached, maxLevel);
    }

    /// <summary>The experience at which a level starts.</summary>
    public long GetNeedExpByLevel(CharacterRank rank, int level) =>
        LevelMasterByRank[(int)rank].Single(row => row.Level == level).TotalExp;

    /// <summary>The way from this level to the next, 0 to 1; 1 at the highest level.</summary>
    public float GetExpRate(CharacterRank rank, long currentExp, int maxLevel)
    {
        var level = GetLevelByExp(rank, currentExp, maxLevel);
        // The cap is tested first because WayToNext reads the row of level + 1, and Single throws
        // if there is none.
        return level == maxLevel ? 1f : WayToNext(rank, level, currentExp);
    }

    /// <summary>Levels gained since the first, the started one in part.</summary>
    public float GetTotalExpRate(CharacterRank rank, long currentExp, int maxLevel)
    {
        var level = GetLevelByExp(rank, currentExp, maxLevel);
        // Halfway through level 3 gives 3 + 0.5 - 1 = 2.5; a cap of 60 gives 59.
        return level == maxLevel ? maxLevel - 1f : level + WayToNext(rank, level, currentExp) - 1f;
    }

    /// <summary>The same in percent; a started level never shows 0.</summary>
    public int GetExpGaugePercentage(CharacterRank rank, long exp, int maxLevel)
    {
        var level = GetLevelByExp(rank, exp, maxLevel);
        if (level == maxLevel)
        {
            return 100;
        }

        var percentage = WayToNext(rank, level, exp) * 100f;
        // 0.4 percent shows 1 and 57.9 shows 57, as the cast cuts the fraction; exactly 0 stays 0.
        return percentage is > 0f and <= 1f ? 1 : (int)percentage;
    }

    public IPower GetPowerByLevel(int growPatternId, int level, IPower basePower, IPower maxPower)
    {
        return Power.Create(
            Grown(basePower.Attack, maxPower.Attack),
            Grown(basePower.Dexterity, maxPower.Dexterity),
            Grown(basePower.Recovery, maxPower.Recovery),
            Grown(basePower.MaxHp, maxPower.MaxHp));

        // The level is not capped here; one outside the pattern's bands makes GetParamBy throw.
        int Grown(int baseParam, int maxParam) => Calculator.GetParamBy(growPatternId, level, baseParam, maxParam);
    }

    private float WayToNext(CharacterRank rank, int level, long exp)
    {
        var start = GetNeedExpByLevel(rank, level);
        var next = GetNeedExpByLevel(rank, level + 1);
        // The cast precedes the division, which would otherwise drop the fraction: start 100, next
        // 300 and exp 150 give 0.25.
        return (float)(exp - start) / (next - start);
    }
}
