using Solvane.Share.Responses.Quest;
using static Solvane.Share.Enums.QuestMissionConditionCategory;

namespace Solvane.Server.Battles;

/// <summary>Judges a quest's missions after a victory.</summary>
internal sealed class QuestMissions(QuestBook quests, BattleTables tables)
{
    /// <summary>The orders of those that one of the party has achieved in this battle.</summary>
    public int[] AchievedBy(Entrant entrant, QuestOutcome outcome) =>
    [
        .. quests.MissionsOf(outcome.Battle.Quest).Where(mission => IsMet(mission.MissionConditionCategory, GoalOf(mission), entrant, outcome)).Select(static mission => mission.Order),
    ];

    private static bool IsMet(QuestMissionConditionCategory condition, int goal, Entrant entrant, QuestOutcome outcome)
    {
        var (battle, tally) = (outcome.Battle, entrant.Tally);
        return condition switch
        {
            InflictStateOnEnemy => tally.Inflicted.Contains(goal),
            AvoidStateOnSelf => !tally.Suffered.Contains(goal),
            AvoidStateOnAllies => battle.Party.TrueForAll(ally => !ally.Tally.Suffered.Contains(goal)),
            FinishEnemyWithAction => tally.FinishingSkills.Contains(goal),
            FinishEnemyInUltimateMode => tally.KillsInMode > 0,
            DefeatSpecificEnemy => battle.Defeats.Exists(defeat => defeat.EnemyId == goal),
            ObtainSpecificItem => battle.Defeats.SelectMany(static defeat => defeat.Drops).Any(drop => drop.Id == goal),
            ClearWithoutDying => tally.Deaths == 0,
            ClearWithoutRevivalPotion => entrant.Continues == 0,
            ClearWithJobOrRole => (int)entrant.Loadout.Role == goal,
            ClearWithSkillSet => entrant.Loadout.Skills.Any(skill => skill.SkillId == goal),
            DealDamageInOneHit => tally.BiggestHit >= goal,
            ClearWithChainFinish => outcome.Chain >= goal,
            SpeedClear => battle.TimeUsed <= goal * 1000,
            ClearUsingJobSkillsAtLeast => tally.JobSkills >= goal,
            ClearWithoutDefeatingEnemy => !battle.Defeats.Exists(defeat => defeat.EnemyId == goal),
            ClearAfterBossSpecialsAtLeast => battle.BossSpecials >= goal,
            ClearUsingSkillsInRampage => tally.SkillsInMode >= goal,
            ClearWithoutAutoMode => !tally.HasUsedAuto,
            ClearWithoutBossSpecial => battle.BossSpecials == 0,
            ClearUsingStamp => entrant.HasStamped,
            ClearUsingTalk => entrant.HasTalked,

            // A mission without a condition asks for the victory alone.
            _ => true,
        };
    }

    private int GoalOf(QuestMissionMasterResponse mission) =>
        Array.Find(tables.MissionGoal, goal => (goal.QuestId, goal.Difficulty, goal.Order) == (mission.QuestId, mission.Difficulty, mission.Order))?.Value ?? 0;
}
