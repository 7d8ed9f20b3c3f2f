/*
 * Carries out one feature of a skill on the targets it chooses. Execute looks up the feature's
 * type in the actions table and runs that entry on each target, once for each action, changing the
 * members directly and returning records of what happened. SkillTargets and SkillAmounts do the
 * choosing and the arithmetic, while this class supplies them with the battle's state and applies
 * the results. The records go back to the parent skill, which hands them to its later features.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>One thing that a skill does: it chooses its targets and acts on each, perhaps several times.</summary>
public sealed class TutorialCommandSkillFeature(CommandSkillFeatureMasterResponse master, TutorialCommandSkill parent)
{
    /// <summary>Withdrawn, but masters may still name it.</summary>
    private const CommandSkillFeatureType RemoveBarrier = (CommandSkillFeatureType)802;

    /// <summary>What each does to a target, and perhaps with what the skill has done before.</summary>
    private static readonly Dictionary<CommandSkillFeatureType, Func<TutorialCommandSkillFeature, TutorialBattleMember, List<FeatureExecutionResponse>, MemberActivityResponse?>> actions = new()
    {
        [CommandSkillFeatureType.HpAttack] = static (feature, target, _) => Change(target, BattleActivityType.DamageHp, feature.Damage(target)),
        [CommandSkillFeatureType.HealHp] = static (feature, target, _) => target.IsDead ? Outcome(target, isHit: false) : Change(target, BattleActivityType.HealHp, feature.Heal(target)),
        [CommandSkillFeatureType.ResurrectionByPercent] = static (feature, target, _) => target.IsDead ? Change(target, BattleActivityType.HealHp, feature.Resurrection(target)) : Outcome(target, isHit: false),
        [CommandSkillFeatureType.MpAttack] = static (feature, target, _) => Change(target, BattleActivityType.DamageMp, feature.MpDamage()),
        [CommandSkillFeatureType.HealMpByDamage] = static (feature, target, earlier) => Change(target, BattleActivityType.HealMp, feature.MpDrain(earlier)),
        [CommandSkillFeatureType.AttachNegativeStatusEffect] = static (feature, target, _) => feature.Attach(target),
        [CommandSkillFeatureType.AttachPositiveStatusEffect] = static (feature, target, _) => feature.Attach(target),
        [CommandSkillFeatureType.RemoveBuff] = static (feature, target, _) => Outcome(target, feature.RemoveOne(target, BuffDebuffType.Buff)),
        [CommandSkillFeatureType.RemoveDebuff] = static (feature, target, _) => Outcome(target, feature.RemoveOne(target, BuffDebuffType.Debuff)),
        [RemoveBarrier] = static (_, target, _) => target.StatusEffects.Find(static effect => effect.IsEnable && effect.Master.Has(StatusEffectFeatureType.StunBarrier)) is { } barrier
            ? Outcome(target, target.StatusEffects.Remove(barrier))
            : null,
    };

    private TutorialBattleMember Owner => parent.Owner;

    private TutorialQuestBattleFieldMainLoop MainLoop => Owner.MainLoop;

    private Random Random => MainLoop.Random;

    /// <summary>Whether a lesson's skills can have a feature of this type. Any other does nothing there.</summary>
    public static bool Knows(CommandSkillFeatureType type) => actions.ContainsKey(type);

    /// <summary>
    /// The last case of the asset switch stands for HealMp, so a new type of activity needs a case
    /// of its own or it will be shown with the MP heal's digits.
    /// </summary>
    public static BattleActivityResponse Number(BattleActivityType type, int value) => new()
    {
        Type = type,
        Value1 = value,
        NumberPresentationType = type is BattleActivityType.HealHp or BattleActivityType.HealMp ? NumberPresentationType.Heal : NumberPresentationType.DamageNormal,
        NumberAssetId = type switch
        {
            BattleActivityType.DamageHp => BattleNumbers.Damage,
            BattleActivityType.HealHp => BattleNumbers.HpHeal,
            BattleActivityType.DamageMp => BattleNumbers.MpDamage,
            _ => BattleNumbers.MpHeal,
        },
    };

    /// <summary>
    /// Depends on the owner's MP at the moment of the call. Null means no cap.
    /// </summary>
    public int? GetMpDamageCap() => SkillAmounts.MpDamageCap(master, Owner.CurrentMp, Owner.MaxMp);

    public TutorialBattleMember[] GetTargets(List<FeatureExecutionResponse> lastExecResults)
    {
        // Sides are relative to the user: when an enemy acts, sides[true] holds the enemies. The
        // user is among its own side, and a side without members gives an empty sequence.
        var sides = MainLoop.AllMembers.ToLookup(member => member is TutorialPlayer == Owner is TutorialPlayer);
        // A living taunter comes before the enemy target that was chosen. This is looked up when
        // the skill acts, so a taunt that came after the choice still counts.
        var aim = new SkillAim<TutorialBattleMember>(
            Owner, sides[true], sides[false], MainLoop.Find(Owner.FriendTargetId), Owner.GetFixedTarget() ?? MainLoop.Find(Owner.EnemyTargetId));
        return SkillTargets.Choose(master, aim, lastExecResults, Random);
    }

    /// <summary>
    /// Records of this feature's own actions aren't in lastExecResults while it runs; the parent
    /// adds them once all of them are done.
    /// </summary>
    public List<FeatureExecutionResponse> Execute(TutorialBattleFrameResult frameResult, List<FeatureExecutionResponse> lastExecResults)
    {
        List<FeatureExecutionResponse> records = [];
        var targets = GetTargets(lastExecResults);
        for (var action = 1; action <= SkillAmounts.ActionCount(master); action++)
        {
            // Targets are reported even if the action misses them or does nothing.
            frameResult.UpdateMembers.UnionWith(targets);
            // The activities are put into an array here, so the effects on the targets happen now,
            // in the order of the targets. A type without an entry in the table yields null, which
            // OfType drops, leaving a record with no activities.
            records.Add(new()
            {
                FeatureSequense = master.Seq,
                IsMainFeature = master.MajorFeature,
                ActionCount = action,
                Children = [],
                MemberActivities = [.. targets.Select(target => actions.GetValueOrDefault(master.FeatureType)?.Invoke(this, target, lastExecResults)).OfType<MemberActivityResponse>()],
            });
            // When an attack leaves a dead target, the whole set is chosen anew for the next
            // action. With three actions and a target that falls to the first, the second and
            // third go to the new choice instead of the fallen member. Features of other types
            // keep their first targets throughout.
            targets = master.FeatureType == CommandSkillFeatureType.HpAttack && Array.Exists(targets, static target => target.IsDead) ? GetTargets(lastExecResults) : targets;
        }

        return records;
    }

    private static MemberActivityResponse Outcome(TutorialBattleMember target, bool isHit, params BattleActivityResponse[] numbers) =>
        new() { MemberId = target.Id, IsHit = isHit, Activities = numbers };

    /// <summary>
    /// The number shown is the full amount, not the real change. A heal of 50 on a member who lacks
    /// 30 HP adds 30 and still shows 50.
    /// </summary>
    private static MemberActivityResponse Change(TutorialBattleMember target, BattleActivityType type, int amount)
    {
        // Heals become negative losses, since ReduceHp and ReduceMp add when given less than 0.
        var loss = type is BattleActivityType.HealHp or BattleActivityType.HealMp ? -amount : amount;
        if (type is BattleActivityType.DamageHp or BattleActivityType.HealHp)
        {
            target.ReduceHp(loss);
        }
        else
        {
            target.ReduceMp(loss);
        }

        return Outcome(target, isHit: true, Number(type, amount));
    }

    private int Damage(TutorialBattleMember target)
    {
        var element = parent.SkillResponse.Element;
        // Each of the attacker's effects gets the result of the one before, and the final figure
        // then passes through the target's effects in the same way. The order in which effects are
        // held can therefore matter.
        var dealt = Owner.StatusEffects.Aggregate(SkillAmounts.Damage(master, Owner.Power, Random), (damage, effect) => effect.CulcDamageUpRate(damage, element));
        return target.StatusEffects.Aggregate(dealt, (damage, effect) => effect.OnDamaged(damage, element));
    }

    private int Heal(TutorialBattleMember target) => SkillAmounts.Heal(master, Owner.Power.Recovery, target.Power.Recovery, Random);

    /// <summary>
    /// Works from the target's maximum, as its current HP is 0. Being dead is only a matter of HP
    /// below 1, so raising it is all that a revival takes.
    /// </summary>
    private int Resurrection(TutorialBattleMember target) => SkillAmounts.Resurrection(master, target.MaxHp);

    private int MpDrain(List<FeatureExecutionResponse> earlier) => SkillAmounts.MpDrain(master, earlier);

    /// <summary>
    /// Uses the highest cap among all the skill's features. Max passes over nulls and gives null if
    /// no feature has a cap.
    /// </summary>
    private int MpDamage() => SkillAmounts.MpDamage(master, Owner.Power.Recovery, parent.Features.Max(static feature => feature.GetMpDamageCap()), Random);

    /// <summary>
    /// An effect that the target refuses is recorded as a miss, while a master without an effect id
    /// records nothing.
    /// </summary>
    private MemberActivityResponse? Attach(TutorialBattleMember target) =>
        master.StatusEffectId is { } id ? Outcome(target, target.AttachStatusEffect(id, Owner, master.StatusEffectAdditionalCount)) : null;

    /// <summary>
    /// Takes away one effect, picked at random from the enabled ones of that kind. If there is
    /// none, the result is false and the action shows as a miss.
    /// </summary>
    private bool RemoveOne(TutorialBattleMember target, BuffDebuffType kind) =>
        target.StatusEffects.FindAll(effect => effect.IsEnable && effect.Master.BuffDebuffType == kind) is { Count: > 0 } found && target.StatusEffects.Remove(found[Random.Next(found.Count)]);
}
