using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>One thing that a skill does: it chooses its targets and acts on each, perhaps several times.</summary>
public sealed class TutorialCommandSkillFeature(CommandSkillFeatureMasterResponse master, TutorialCommandSkill parent)
{
    /// <summary>Withdrawn, but masters may still name it.</summary>
    private const CommandSkillFeatureType RemoveBarrier = (CommandSkillFeatureType)802;

    private TutorialBattleMember Owner => parent.Owner;

    private TutorialQuestBattleFieldMainLoop MainLoop => Owner.MainLoop;

    private Random Random => MainLoop.Random;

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

    public int? GetMpDamageCap() => SkillAmounts.MpDamageCap(master, Owner.CurrentMp, Owner.MaxMp);

    public TutorialBattleMember[] GetTargets(List<FeatureExecutionResponse> lastExecResults)
    {
        var sides = MainLoop.AllMembers.ToLookup(member => member is TutorialPlayer == Owner is TutorialPlayer);
        var aim = new SkillAim<TutorialBattleMember>(
            Owner, sides[true], sides[false], MainLoop.Find(Owner.FriendTargetId), Owner.GetFixedTarget() ?? MainLoop.Find(Owner.EnemyTargetId));
        return SkillTargets.Choose(master, aim, lastExecResults, Random);
    }

    public List<FeatureExecutionResponse> Execute(TutorialBattleFrameResult frameResult, List<FeatureExecutionResponse> lastExecResults)
    {
        List<FeatureExecutionResponse> records = [];
        var targets = GetTargets(lastExecResults);
        for (var action = 1; action <= SkillAmounts.ActionCount(master); action++)
        {
            frameResult.UpdateMembers.UnionWith(targets);
            records.Add(new()
            {
                FeatureSequense = master.Seq,
                IsMainFeature = master.MajorFeature,
                ActionCount = action,
                Children = [],
                MemberActivities = [.. targets.Select(target => Act(target, lastExecResults)).OfType<MemberActivityResponse>()],
            });
            targets = master.FeatureType == CommandSkillFeatureType.HpAttack && Array.Exists(targets, static target => target.IsDead) ? GetTargets(lastExecResults) : targets;
        }

        return records;
    }

    private static MemberActivityResponse Outcome(TutorialBattleMember target, bool isHit, params BattleActivityResponse[] numbers) =>
        new() { MemberId = target.Id, IsHit = isHit, Activities = numbers };

    private static MemberActivityResponse Change(TutorialBattleMember target, BattleActivityType type, int amount)
    {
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

    private MemberActivityResponse? Act(TutorialBattleMember target, List<FeatureExecutionResponse> earlier) => master.FeatureType switch
    {
        CommandSkillFeatureType.HpAttack => Change(target, BattleActivityType.DamageHp, Damage(target)),
        CommandSkillFeatureType.HealHp when !target.IsDead =>
            Change(target, BattleActivityType.HealHp, SkillAmounts.Heal(master, Owner.Power.Recovery, target.Power.Recovery, Random)),
        CommandSkillFeatureType.ResurrectionByPercent when target.IsDead => Change(target, BattleActivityType.HealHp, SkillAmounts.Resurrection(master, target.MaxHp)),
        CommandSkillFeatureType.HealHp or CommandSkillFeatureType.ResurrectionByPercent => Outcome(target, isHit: false),
        CommandSkillFeatureType.MpAttack => Change(
            target, BattleActivityType.DamageMp, SkillAmounts.MpDamage(master, Owner.Power.Recovery, parent.Features.Max(static feature => feature.GetMpDamageCap()), Random)),
        CommandSkillFeatureType.HealMpByDamage => Change(target, BattleActivityType.HealMp, SkillAmounts.MpDrain(master, earlier)),
        CommandSkillFeatureType.AttachNegativeStatusEffect or CommandSkillFeatureType.AttachPositiveStatusEffect when master.StatusEffectId is { } id =>
            Outcome(target, target.AttachStatusEffect(id, Owner, master.StatusEffectAdditionalCount)),
        CommandSkillFeatureType.RemoveBuff => Outcome(target, RemoveOne(target, BuffDebuffType.Buff)),
        CommandSkillFeatureType.RemoveDebuff => Outcome(target, RemoveOne(target, BuffDebuffType.Debuff)),
        RemoveBarrier when target.StatusEffects.Find(static effect => effect.IsEnable && effect.Master.Has(StatusEffectFeatureType.StunBarrier)) is { } barrier =>
            Outcome(target, target.StatusEffects.Remove(barrier)),
        _ => null,
    };

    private int Damage(TutorialBattleMember target)
    {
        var element = parent.SkillResponse.Element;
        var dealt = Owner.StatusEffects.Aggregate(SkillAmounts.Damage(master, Owner.Power, Random), (damage, effect) => effect.CulcDamageUpRate(damage, element));
        return target.StatusEffects.Aggregate(dealt, (damage, effect) => effect.OnDamaged(damage, element));
    }

    private bool RemoveOne(TutorialBattleMember target, BuffDebuffType kind) =>
        target.StatusEffects.FindAll(effect => effect.IsEnable && effect.Master.BuffDebuffType == kind) is { Count: > 0 } found && target.StatusEffects.Remove(found[Random.Next(found.Count)]);
}
