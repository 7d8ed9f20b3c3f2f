/*
 * Sets a character's experience before and after a battle against its master, once as input for
 * the growth gauge and once as a single figure for the growth. Both use the master's rank and
 * current maximum level.
 */
using Solvane.Quorin.Areas.BattleResult.Scripts;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.QuestResult;

/// <summary>What a companion of the deck has learnt in a battle.</summary>
public sealed class QuestResultCharacter(BattleResultUserCharacterExpResponse response)
{
    public CharacterMaster Master { get; } = CharacterMasterCache.ByCharacterId[response.CharacterId];

    public int IncreasedRawSkillLevel => response.IncreasedRawSkillLevel;

    public CharacterExpGrowGauge.CharacterExps Exps => new() { Rank = Master.Rank, MaxLevel = Master.CurrentMaxLevel, ExpFrom = response.BeforExp, ExpTo = response.AfterExp };

    /// <summary>In levels, with the fractions.</summary>
    public float GetGrowRateSummary() => RateAt(response.AfterExp) - RateAt(response.BeforExp);

    /// <summary>
    /// Both ends are measured with the same rank and maximum level, so their difference comes from
    /// experience alone: 12.25 before and 14.5 after give 2.25 levels.
    /// </summary>
    private float RateAt(long exp) => ApplicationContext.Current.CharacterGrowLogics.GetTotalExpRate(Master.Rank, exp, Master.CurrentMaxLevel);
}
