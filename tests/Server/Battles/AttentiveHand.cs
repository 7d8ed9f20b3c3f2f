/*
 * Plays one BattlePlayer by hand, through the same target and queue calls of the simulation that a
 * person's orders would lead to. Act is meant to be called again and again while the battle runs;
 * it looks at the field at most once per reaction time, aims, and queues what Choose picks.
 */
using Solvane.Server.Battles;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Battle;

namespace Server.Tests.Battles;

/// <summary>
/// A player who does what the lessons teach: aims at the marked enemy, keeps the stuns for its great skill, heals in time, and
/// otherwise uses skills as they come up.
/// </summary>
internal sealed class AttentiveHand(BattlePlayer figure)
{
    private const int ReactionMilliseconds = 500;

    private int looksAgainAt;

    public void Act()
    {
        var field = figure.Simulation;
        // Starting from 0, the first call acts at once. After a look at 1000 the next one comes at
        // 1500 or later.
        if (field.GlobalNow < looksAgainAt || figure.IsDead)
        {
            return;
        }

        looksAgainAt = field.GlobalNow + ReactionMilliseconds;
        var danger = field.Enemies.FirstOrDefault(static enemy => enemy.Waiting is { IsSpecial: true });
        var target = danger ?? field.Enemies.FirstOrDefault(static enemy => enemy is { IsBoss: true, IsDead: false });
        if (target is not null && target != figure.EnemyTarget)
        {
            figure.SetTarget(SkillTargetSideType.Enemies, target.Id);
        }

        // A skill already waiting is left alone unless a special attack is coming, which is worth
        // replacing it for. If Choose finds nothing, the queue is emptied.
        if (figure.Waiting is null || danger is not null)
        {
            figure.SetAutoAndQueue(isAuto: false, Choose(danger) is { } skill ? [skill] : []);
        }
    }

    private int? Choose(BattleEnemy? danger)
    {
        var ready = figure.Skills.Where(static skill => skill.IsUsable).ToArray();
        // Array.Find takes the first match, so shuffling varies the choice. The battle's own
        // random source keeps it repeatable for a seed.
        figure.Simulation.Random.Shuffle(ready);
        var wounded = figure.Friends.Where(static friend => !friend.IsDead && friend.HpRate < 0.5).ToArray();
        // The first branch that yields an id wins, so the order is the priority. The final attack
        // must leave enough for each stun paid from the same pool: with 100 Tp, a cost of 30 is
        // too much beside a stun of 80.
        return (danger is null ? null : Array.Find(ready, Stuns)?.Id)
            ?? (figure.Friends.Any(static friend => friend.IsDown) ? Array.Find(ready, static skill => skill.Has(CommandSkillFeatureType.ResurrectionByPercent))?.Id : null)
            ?? (wounded.Length > 0 ? Array.Find(ready, static skill => skill.Has(CommandSkillFeatureType.HealHp))?.Id : null)
            ?? (wounded.Contains(figure) ? Array.Find(ready, static skill => skill.Has(CommandSkillFeatureType.HealHpByPercent))?.Id : null)
            ?? (figure.Mode.IsUsable ? figure.Mode.Id : (int?)null)
            ?? Array.Find(ready, skill => skill.Has(CommandSkillFeatureType.HpAttack) && !Stuns(skill) && LeavesEnough(skill))?.Id;
    }

    /// <summary>Whether a stun can still be paid after it.</summary>
    private bool LeavesEnough(Skill skill) => figure.Skills.Where(Stuns).Where(stun => stun.Master.CostTypes == skill.Master.CostTypes)
        .All(stun => (skill.Master.CostTypes == CostTypes.Tp ? figure.Tp : figure.Mp) - skill.Cost >= stun.Cost);

    private bool Stuns(Skill skill) => Array.Exists(
        skill.Features, feature => feature.StatusEffectId is { } id && figure.Simulation.Book.StatusEffects[id].Has(StatusEffectFeatureType.Stunned));
}
