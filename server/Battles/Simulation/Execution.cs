/*
 * Carries out one use of a skill and records it for the clients. Run fires the support skills
 * around it, sends each feature through the table of actions to its targets, pays the cost, plans
 * counterattacks and adds the finished record to the report. Earlier results are kept because
 * later features choose targets by them and draw MP from their damage. The rolled rates, the
 * guards and the survivors are shared by all strikes, so an instance serves a single Run.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server.Battles;

/// <summary>One use of a skill: its features act in their order, each on the targets that it finds then.</summary>
internal sealed class Execution(Member executor, Skill skill)
{
    /// <summary>
    /// In ten-thousandths, so 1.5 times the damage.
    /// </summary>
    private const int WeaknessRate = 15_000;
    /// <summary>
    /// Healing someone below 30 percent of their HP earns praise.
    /// </summary>
    private const double CloseCall = 0.3;

    /// <summary>
    /// The functions are static and get the execution handed over, so one table serves all skills.
    /// A type missing here throws when its feature runs, which Knows can tell beforehand. Summon,
    /// OtherSelf and ChangeSkillCountGroup cast the target to BattleEnemy, so they must be aimed at
    /// enemies.
    /// </summary>
    private static readonly Dictionary<CommandSkillFeatureType, Func<Execution, CommandSkillFeatureMasterResponse, Member, MemberActivityResponse>> actions = new()
    {
        [CommandSkillFeatureType.HpAttack] = static (run, feature, target) => run.Attack(feature, target),
        [CommandSkillFeatureType.HealHp] = static (run, feature, target) =>
            run.Heal(target, SkillAmounts.Heal(feature, run.Executor.Power.Recovery, target.Power.Recovery, run.Simulation.Random)),
        [CommandSkillFeatureType.HealHpByPercent] = static (run, feature, target) => run.Heal(target, RateUtil.Multiplication(target.Status.MaxHp, feature.Rate1Min)),
        [CommandSkillFeatureType.HealMpByPercent] = static (_, feature, target) => HealMp(target, RateUtil.Multiplication(target.Status.MaxMp, feature.Rate1Min)),
        [CommandSkillFeatureType.HealMpByDamage] = static (run, feature, target) => HealMp(target, SkillAmounts.MpDrain(feature, run.results)),
        [CommandSkillFeatureType.HealTp] = static (_, feature, target) => HealTp(target, feature.Rate1Min),
        [CommandSkillFeatureType.ResurrectionByPercent] = static (run, feature, target) => run.Resurrect(feature, target),
        [CommandSkillFeatureType.AttachNegativeStatusEffect] = static (run, feature, target) => run.Afflict(feature, target),
        [CommandSkillFeatureType.AttachPositiveStatusEffect] = static (run, feature, target) =>
            Outcome(target, target.Effects.Attach(feature.StatusEffectId!.Value, run.Executor, feature.StatusEffectAdditionalCount)),
        [CommandSkillFeatureType.RemoveBuff] = static (_, _, target) => Outcome(target, target.Effects.RemoveOne(BuffDebuffType.Buff)),
        [CommandSkillFeatureType.RemoveDebuff] = static (_, _, target) => Outcome(target, target.Effects.RemoveOne(BuffDebuffType.Debuff)),
        [CommandSkillFeatureType.MpAttack] = static (run, feature, target) => run.TakeMp(feature, target),
        [CommandSkillFeatureType.CtReset] = static (run, _, target) => run.ResetRecasts(target),
        [CommandSkillFeatureType.Summon] = static (_, feature, target) => Outcome(target, ((BattleEnemy)target).Summon(feature.Rate1Min)),
        [CommandSkillFeatureType.OtherSelf] = static (_, feature, target) => Outcome(target, ((BattleEnemy)target).Double(feature.Rate1Min)),
        [CommandSkillFeatureType.ChangeSkillCountGroup] = static (_, feature, target) => ChangeParts((BattleEnemy)target, feature.Rate1Min),
        [CommandSkillFeatureType.Escape] = static (run, _, target) => run.Escape(target),
    };

    private readonly int id = executor.Simulation.NextExecutionId();
    /// <summary>
    /// Filled when a feature has finished, so a feature sees the results of those before it but not
    /// its own.
    /// </summary>
    private readonly List<FeatureExecutionResponse> results = [];
    private readonly List<MemberSupportSkillExecutionsResponse> supports = [];
    /// <summary>
    /// Changes to skill buttons and cancelled preparations, which go out together with this skill's
    /// record.
    /// </summary>
    private readonly List<ExecutableSkillStatusResponse> statuses = [];
    private readonly List<LeaveEnemyResponse> leavers = [];
    /// <summary>
    /// The damage reduction that each target has rolled, 0 if none. Its keys are also those whom an
    /// attack has hit, and Run lets them counter.
    /// </summary>
    private readonly Dictionary<Member, int> guards = [];
    private readonly HashSet<Member> survivors = [];
    /// <summary>
    /// Deeds already praised, so that one use of a skill earns each of them once, however many
    /// targets it has.
    /// </summary>
    private readonly HashSet<GoisuId> praised = [];
    /// <summary>
    /// Null until the first hit rolls it, then fixed for the rest of the skill.
    /// </summary>
    private int? damageRate;
    /// <summary>
    /// Like damageRate, for healing.
    /// </summary>
    private int? healRate;

    private Member Executor => executor;

    private Simulation Simulation => executor.Simulation;

    /// <summary>Whether skills can have a feature of this type.</summary>
    public static bool Knows(CommandSkillFeatureType type) => actions.ContainsKey(type);

    public void Run()
    {
        executor.Effects.RemoveAll(static effect => effect.Has(StatusEffectFeatureType.NonStun));
        executor.Supports.Fire(SupportSkillFireTiming.BeforeCommandSkill, supports);
        foreach (var feature in skill.Features)
        {
            results.AddRange(Run(feature));
        }

        // Paid after the features, so TakeMp still reckons with the MP from before the cost, and
        // before the record, so AfterMp includes it.
        skill.Pay();
        executor.MarkChanged();
        if (!executor.IsDead)
        {
            executor.Supports.Fire(SupportSkillFireTiming.AfterCommandSkill, supports);
        }

        // Misses return before a guard is rolled, so whoever was only missed doesn't counter.
        foreach (var target in guards.Keys)
        {
            Counter(target);
        }

        Count();
        Simulation.Report.Skills.Add(new()
        {
            ExecutionId = id,
            ExecutorId = executor.Id,
            CommandSkillId = skill.Master.CommandSkillId,
            MemberSkillId = skill.Id,
            ExecutableSkillType = skill.Type == CommandSkillType.ForceAction ? ExecutableSkillType.ForceAction : ExecutableSkillType.CommandSkill,
            AfterMp = (int)executor.Mp,
            Features = [.. results],
            SupportSkills = [.. supports],
            SkillStatusChanges = [.. statuses],
            LeaveEnemies = [.. leavers],
            Children = [],
        });
    }

    /// <summary>
    /// A refusal is told as nothing happening, not as a miss.
    /// </summary>
    private static MemberActivityResponse Outcome(Member target, bool isHit) => isHit ? Activity.Hit(target) : Activity.Nothing(target);

    private static MemberActivityResponse HealMp(Member target, int amount)
    {
        target.Mp += amount;
        target.MarkChanged();
        return Activity.Hit(target, Activity.MpHeal(amount));
    }

    private static MemberActivityResponse HealTp(Member target, int amount)
    {
        target.Tp += amount;
        target.MarkChanged();
        return Activity.Hit(target, Activity.TpHeal(amount));
    }

    private static MemberActivityResponse ChangeParts(BattleEnemy enemy, int group)
    {
        enemy.PartGroup = group;
        return Activity.Hit(enemy);
    }

    /// <summary>
    /// Below 0 is a weakness, above 0 a resistance in ten-thousandths. Elements without a case of
    /// their own use the plain value.
    /// </summary>
    private static int ResistanceOf(Member target, Elements element) => element switch
    {
        Elements.Fire => target.Status.ElementResist.Fire,
        Elements.Water => target.Status.ElementResist.Water,
        Elements.Thunder => target.Status.ElementResist.Thunder,
        Elements.Light => target.Status.ElementResist.Light,
        Elements.Dark => target.Status.ElementResist.Dark,
        _ => target.Status.ElementResist.Plain,
    };

    private List<FeatureExecutionResponse> Run(CommandSkillFeatureMasterResponse feature)
    {
        List<FeatureExecutionResponse> done = [];
        var targets = SkillTargets.Choose(feature, executor.Aim, results, Simulation.Random);
        // Stops early when no target is left. ActionCount is the number of strikes, and each
        // strike acts on all targets in turn.
        for (var action = 1; action <= SkillAmounts.ActionCount(feature) && targets.Length > 0; action++)
        {
            var activities = Array.ConvertAll(targets, target => actions[feature.FeatureType](this, feature, target));
            foreach (var activity in activities.SelectMany(static member => member.Activities))
            {
                activity.ActionCount = action;
            }

            done.Add(new() { FeatureSequense = feature.Seq, ActionCount = action, IsMainFeature = feature.MajorFeature, MemberActivities = activities, Children = [] });
            // The remaining strikes choose again once a target is dead, instead of going on with
            // the old selection.
            if (Array.Exists(targets, static target => target.IsDead))
            {
                targets = SkillTargets.Choose(feature, executor.Aim, results, Simulation.Random);
            }
        }

        // A client applies a frame when its timeline shows something, so even a feature without a target leaves a record.
        return done.Count > 0 || !feature.MajorFeature
            ? done
            : [new() { FeatureSequense = feature.Seq, ActionCount = 1, IsMainFeature = true, MemberActivities = [], Children = [] }];
    }

    private MemberActivityResponse Attack(CommandSkillFeatureMasterResponse feature, Member target)
    {
        // The attacker's penalty is subtracted, not multiplied: 9,000 less 2,000 leaves 7,000. A
        // miss returns here, before any guard is rolled or any sleep ends.
        if (!Simulation.Chance(feature.HitRateFrom - executor.Effects.RateOf(StatusEffectFeatureType.AttackHitRateDown)))
        {
            return Activity.Miss(target);
        }

        var resistance = ResistanceOf(target, skill.Master.Element);
        // Read before DamageTo, because taking the damage there can use up the barrier. The praise
        // below compares both moments.
        var hadBarrier = target.Effects.Has(StatusEffectFeatureType.StunBarrier);
        var damage = DamageTo(target, feature, resistance);
        // Rolled only for a blow that would kill, and not at 1 HP, where nothing could be spared.
        if (damage >= target.Hp && target.Hp > 1 && target.Supports.Roll(SupportSkillFeatureType.DeathEvasion, supports) is not null)
        {
            survivors.Add(target);
        }

        // For a survivor the damage stops short of death: 250 against 100 HP becomes 99.
        damage = Bearable(target, damage);
        target.OnAttackedBy(executor);
        target.Effects.RemoveAll(static effect => effect.Has(StatusEffectFeatureType.Sleep));
        // Done before the target's own blow, while it still carries the link, so even a fatal hit
        // reaches those linked to it.
        PassOn(target, damage);
        var look = resistance < 0 ? NumberPresentationType.DamageStrong : resistance > 0 ? NumberPresentationType.DamageWeak : NumberPresentationType.DamageNormal;
        var activities = Strike(target, damage, executor, look);
        // The damage as worked out, which can be more than the HP that the target had left.
        executor.Tally.BiggestHit = Math.Max(executor.Tally.BiggestHit, damage);
        if (target.IsDead)
        {
            executor.Tally.FinishingSkills.Add(skill.Master.CommandSkillId);
            executor.Tally.KillsInMode += executor.IsInMode ? 1 : 0;
        }

        Praise(GoisuId.WeaknessFinish, target.IsDead && resistance < 0);
        Praise(GoisuId.NiceBarrierBreak, hadBarrier && !target.IsDead && !target.Effects.Has(StatusEffectFeatureType.StunBarrier));
        return Activity.Hit(target, activities);
    }

    /// <summary>
    /// Multiplies the rates one after another. With effects that change nothing and a battle rate
    /// of 10,000, a base of 1,000 at a rate of 12,000 gives 1,200, an element bonus of 1,000 makes
    /// it 1,320, a weakness 1,980, and a guard of 1,000 leaves 1,782.
    /// </summary>
    private int DamageTo(Member target, CommandSkillFeatureMasterResponse feature, int resistance)
    {
        // Support skills roll once for a skill, however often it strikes.
        damageRate ??= RateOf(SupportSkillFeatureType.DamageDealtUp, SupportSkillFeatureType.DamageDealtUpPassive);
        // A failed roll is stored as 0, so later strikes on the same target don't roll again.
        if (!guards.TryGetValue(target, out var guard))
        {
            guards[target] = guard = target.Supports.Roll(SupportSkillFeatureType.DamageTakenDown, supports) ?? 0;
        }

        var damage = RateUtil.Multiplication(SkillAmounts.Damage(feature, executor.Power, Simulation.Random), damageRate);
        damage = RateUtil.Multiplication(executor.Effects.OnDealing(damage, skill.Master.Element), Simulation.DamageRate);
        damage = RateUtil.Multiplication(damage, 10_000 + Simulation.ElementBonuses.GetValueOrDefault(skill.Master.Element));
        // Any weakness counts the same, however far below 0 it is. A resistance of 2,500 leaves
        // 7,500, and 10,000 or more leaves nothing.
        damage = RateUtil.Multiplication(damage, resistance < 0 ? WeaknessRate : Math.Max(0, 10_000 - resistance));
        // The target's effects come last, so their counts are spent on damage that the guard has
        // already lowered.
        return target.Effects.OnTaking(RateUtil.Multiplication(damage, Math.Max(0, 10_000 - guard)), skill.Master.Element);
    }

    /// <summary>
    /// The bonuses are added up before they multiply anything: 500 from the skill, 1,000 passive
    /// and 2,000 rolled give 13,500. A failed roll adds 0.
    /// </summary>
    private int RateOf(SupportSkillFeatureType byChance, SupportSkillFeatureType always) =>
        10_000 + skill.PowerBonus + executor.Supports.Passive(always) + (executor.Supports.Roll(byChance, supports) ?? 0);

    /// <summary>Hurts those who are linked to a member that is hit.</summary>
    private void PassOn(Member target, int damage)
    {
        if (target.Effects.Find(StatusEffectFeatureType.DamageLinkParent) is not { } parent)
        {
            return;
        }

        // A copy, because a blow that fells a member may change the list.
        foreach (var member in Simulation.Members.ToArray())
        {
            // Compares the very effect, not its kind, so members linked to someone else are
            // spared.
            if (member.Effects.Find(StatusEffectFeatureType.DamageLinkChild)?.Parent == parent)
            {
                var share = RateUtil.Multiplication(damage, member.Effects.RateOf(StatusEffectFeatureType.DamageLinkChild));
                // The linked member is hurt with the hit member as the source, and reported apart
                // from the skill's own activities. Strike doesn't call PassOn, so the damage isn't
                // handed on further.
                Simulation.Report.Show(member, Strike(member, Bearable(member, share), target));
            }
        }
    }

    private BattleActivityResponse[] Strike(Member target, int damage, Member source, NumberPresentationType look = NumberPresentationType.DamageNormal)
    {
        var activities = target.Hurt(damage, source, HpParameterChangeReason.Attack, look);
        // Whoever an effect has just saved from death joins the survivors, and the later strikes
        // of this skill can't kill them either.
        if (Array.Exists(activities, static activity => activity.Type == BattleActivityType.AvoidInstantDeath))
        {
            survivors.Add(target);
        }

        return activities;
    }

    /// <summary>Who has survived one hit of a skill survives all of them.</summary>
    private int Bearable(Member target, int damage) => survivors.Contains(target) ? Math.Min(damage, target.Hp - 1) : damage;

    /// <summary>One who was hit and counters strikes back when the skill has played.</summary>
    private void Counter(Member target)
    {
        if (target.Effects.Find(StatusEffectFeatureType.ExecuteSystemCommandByDamaged) is not { } effect || target.Effects.DisablesAction)
        {
            return;
        }

        var counter = effect.Master.Find(StatusEffectFeatureType.ExecuteSystemCommandByDamaged)!;
        // The count is spent when the counter is planned, even if it isn't carried out later.
        target.Effects.Use(effect);
        Simulation.Later(skill.Pauses ? 0 : skill.Duration, () =>
        {
            // Asked again, because either of them may have fallen or left while the skill was
            // playing.
            if (executor is not { IsOnField: true, IsDead: false } || target is not { IsOnField: true, IsDead: false })
            {
                return;
            }

            // Rate2 is the strength of the blow, and Rate1 below the command to show. The power is
            // the one at the time of striking back. The damage goes straight to Hurt, without the
            // rates, guards and resistances of DamageTo.
            var damage = SkillAmounts.Damage(new() { Rate1Min = counter.Rate2 }, target.Power, Simulation.Random);
            var hit = Activity.Hit(executor, executor.Hurt(damage, target, HpParameterChangeReason.Attack));
            Simulation.Report.SystemCommands.Add(new()
            {
                ExecutionId = Simulation.NextExecutionId(),
                SystemCommandId = counter.Rate1,
                ExecutorId = target.Id,
                Features = [new() { FeatureSequense = 1, ActionCount = 1, IsMainFeature = true, MemberActivities = [hit], Children = [] }],
            });
        });
    }

    private MemberActivityResponse Heal(Member target, int amount)
    {
        // Healing doesn't raise the dead, which is left to Resurrect.
        if (target.IsDead)
        {
            return Activity.Nothing(target);
        }

        healRate ??= RateOf(SupportSkillFeatureType.HealingDealtUp, SupportSkillFeatureType.HealingDealtUpPassive);
        // Judged before the healing, which would lift the rate: 0.29 earns the praise, 0.3
        // doesn't.
        Praise(GoisuId.NiceHeal, target.HpRate < CloseCall);
        return Activity.Hit(target, target.Heal(RateUtil.Multiplication(amount, healRate), executor));
    }

    private MemberActivityResponse Resurrect(CommandSkillFeatureMasterResponse feature, Member target)
    {
        // Someone who is no longer down, perhaps raised by another skill, isn't raised twice.
        if (!target.IsDown)
        {
            return Activity.Nothing(target);
        }

        // Must come before the answer, which tells the HP that the target has after standing up.
        target.StandUp(SkillAmounts.Resurrection(feature, target.Status.MaxHp));
        Praise(GoisuId.NiceRevive, true);
        return Activity.Hit(target, Activity.HpHeal(target.Hp, executor), Activity.Of(BattleActivityType.Resurrection));
    }

    private MemberActivityResponse Afflict(CommandSkillFeatureMasterResponse feature, Member target)
    {
        var master = Simulation.Book.StatusEffects[feature.StatusEffectId!.Value];
        // Remembered before Attach, which can interrupt the preparation. Comparing it afterwards
        // shows whether this effect has done so.
        var waiting = target.Waiting;
        // Resistance scales the chance: 8,000 against a resistance of 2,500 gives 6,000. Attach is
        // tried only after a lucky roll, and can still refuse because of a guard or a stronger
        // effect.
        if (!Simulation.Chance(RateUtil.Multiplication(feature.HitRateFrom, 10_000 - target.ResistanceTo(master.StatusEffectId)))
            || !target.Effects.Attach(master.StatusEffectId, executor, feature.StatusEffectAdditionalCount))
        {
            // A side effect that fails is no miss: the blow before it has landed.
            return SkillTargets.TypeOf(feature.TargetType) < SkillTargetType.HitSequenceBegin ? Activity.Miss(target) : Activity.Nothing(target);
        }

        executor.Tally.Inflicted.Add(master.StatusEffectCategoryId);
        if (waiting is not null && target.Waiting is null)
        {
            // The status is taken from the interrupted skill and set to cancelled by hand, so that
            // clients see the preparation end with this blow.
            var status = waiting.ToStatus();
            status.Status = SkillStatus.Cancel;
            statuses.Add(status);
            Praise(GoisuId.SpecialStun, waiting.IsSpecial);
        }

        if (master.Has(StatusEffectFeatureType.StoneLock) || master.Has(StatusEffectFeatureType.InActiveSpecialSkill))
        {
            // Tells of each skill that is locked now, including any that were locked before.
            statuses.AddRange(target.Skills.Where(static locked => locked.IsLocked).Select(static locked => WithStatuses(locked)));
        }

        return Activity.Hit(target);
    }

    private static ExecutableSkillStatusResponse WithStatuses(Skill changed, int chargeTime = 0)
    {
        var status = changed.ToStatus();
        (status.ChargeTime, status.CommandStatusByType) = (chargeTime, changed.Statuses());
        return status;
    }

    private MemberActivityResponse TakeMp(CommandSkillFeatureMasterResponse feature, Member target)
    {
        // Recovery grows with the level and MP doesn't, so no blow takes more than a fifth.
        var cap = skill.Features.Max(other => SkillAmounts.MpDamageCap(other, executor.Mp, executor.Status.MaxMp));
        // The cap is the highest that any feature of the skill allows. The fifth is a whole-number
        // division, so 1,203 MP allow 240.
        var amount = Math.Min(SkillAmounts.MpDamage(feature, executor.Power.Recovery, cap, Simulation.Random), target.Status.MaxMp / 5);
        target.Mp -= amount;
        target.MarkChanged();
        return Activity.Hit(target, Activity.MpDamage(amount));
    }

    private MemberActivityResponse ResetRecasts(Member target)
    {
        if (target is not BattlePlayer player)
        {
            return Activity.Miss(target);
        }

        // The skill being prepared is left out, as its use has already begun, and so are types
        // other than normal and job skills.
        foreach (var reset in player.Skills.Where(other => other != player.Waiting && other.Type is CommandSkillType.Normal or CommandSkillType.Job))
        {
            // ResetRecast runs first, as an argument, so the status shows the button after the
            // reset, with the new seconds beside it.
            statuses.Add(WithStatuses(reset, player.ResetRecast(reset)));
        }

        return Activity.Hit(target);
    }

    private MemberActivityResponse Escape(Member target)
    {
        // Noted in this skill's record, so that clients learn of the departure together with the
        // skill.
        leavers.Add(new() { Id = target.Id, EnemyLeavePattern = EnemyLeavePattern.Escape });
        Simulation.Remove(target);
        return Activity.Hit(target);
    }

    private void Praise(GoisuId deed, bool isEarned)
    {
        // The deed is marked as praised only if it is earned and the executor is a player, so an
        // unearned try doesn't block a later strike.
        if (isEarned && executor is BattlePlayer player && praised.Add(deed))
        {
            player.Earn(deed, id);
        }
    }

    private void Count()
    {
        executor.Tally.JobSkills += skill.Type is CommandSkillType.Job or CommandSkillType.JobOugi or CommandSkillType.Limitation ? 1 : 0;
        executor.Tally.SkillsInMode += executor.IsInMode ? 1 : 0;
        if (skill.Pauses)
        {
            // Only skills that pause count as special here, and the report is given the id of the
            // execution that pauses it.
            executor.Tally.SpecialSkills++;
            Simulation.Report.PausingExecutionId = id;
        }
    }
}
