using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.User;

namespace Solvane.Server.Battles;

/// <summary>One who fights: chooses a skill, waits for it, executes it, and is busy while it plays.</summary>
internal abstract class Member : ISkillTarget
{
    /// <summary>Long enough for the blow that felled a member to have played.</summary>
    protected const int FallMilliseconds = 2000;

    private const int FumbleMilliseconds = 2000;
    private const int LowestPowerRate = 1000;

    private bool hasFought;

    protected Member(Simulation simulation, string name, BattleFieldSide side, int position, StatusResponse status, IEnumerable<SupportSkillResponse> supports)
    {
        Simulation = simulation;
        Id = simulation.NextMemberId();
        Name = name;
        Side = side;
        Position = position;
        Status = status;
        Hp = status.MaxHp;
        Mp = status.MaxMp;
        Effects = new(this);
        Supports = new(this, supports);
    }

    public Simulation Simulation { get; }

    public int Id { get; }

    public string Name { get; }

    public BattleFieldSide Side { get; }

    /// <summary>The place in the side's pattern, from 0.</summary>
    public int Position { get; }

    /// <summary>Without status effects.</summary>
    public StatusResponse Status { get; }

    public int Hp { get; set => field = Math.Clamp(value, 0, Status.MaxHp); }

    public float Mp { get; set => field = Math.Clamp(value, 0, Status.MaxMp); }

    public int Tp { get; set => field = Math.Clamp(value, 0, Status.MaxTp); }

    public double HpRate => (double)Hp / Status.MaxHp;

    public DeadType Dead { get; protected set; }

    public bool IsDead => Dead.IsDead();

    /// <summary>Dead, with no revival or last act to come.</summary>
    public bool IsDown => Dead == DeadType.Dead;

    public bool IsOnField { get; private set; }

    public virtual bool IsInMode => false;

    public EffectList Effects { get; }

    public SupportList Supports { get; }

    public Tally Tally { get; init; } = new();

    public abstract IReadOnlyList<Skill> Skills { get; }

    /// <summary>The skill that has been prepared and not yet executed.</summary>
    public Skill? Waiting { get; private set; }

    /// <summary>In the simulation's global time.</summary>
    public int BusyUntil { get; protected set; }

    public IEnumerable<Member> Friends => Simulation.On(Side);

    public IEnumerable<Member> Opponents => Simulation.Members.Where(member => member.Side != Side);

    /// <summary>The one whose taunt binds this member.</summary>
    public Member? Taunter => Effects.Find(StatusEffectFeatureType.FixTarget) is { IsOrphaned: false } taunt ? taunt.Executor : null;

    /// <summary>With status effects.</summary>
    public IPower Power => Share.Logics.Power.Create(
        Changed(Status.Attack, StatusEffectFeatureType.AttackUpRate, StatusEffectFeatureType.AttackDownRate),
        Changed(Status.Dexterity, StatusEffectFeatureType.DexterityUpRate, StatusEffectFeatureType.DexterityDownRate),
        Changed(Status.Recovery, StatusEffectFeatureType.RecoveryUpRate, StatusEffectFeatureType.RecoveryDownRate),
        Status.MaxHp);

    /// <summary>Without a choice of its own, a member helps the friend who is worst off.</summary>
    public virtual SkillAim<Member> Aim => new(this, Friends, Opponents, Friends.Where(static friend => !friend.IsDead).MinBy(static friend => friend.HpRate), Taunter);

    protected Report Report => Simulation.Report;

    /// <summary>When the waiting skill is ready.</summary>
    protected int ReadyAt { get; private set; }

    /// <summary>Before this, the member chooses nothing by itself.</summary>
    protected int IdleUntil { get; set; }

    private HpParameterChangeReason? DeadReason { get; set; }

    public void MarkChanged()
    {
        if (IsOnField && !Report.Changed.Contains(this))
        {
            Report.Changed.Add(this);
        }
    }

    /// <summary>How much rarer the status effect is attached, in basis points.</summary>
    public int ResistanceTo(int statusEffectId) =>
        Status.StatusEffectResist.Resists.GetValueOrDefault(Simulation.Book.StatusEffects[statusEffectId].StatusEffectCategoryId);

    public virtual void Enter() => IsOnField = true;

    public virtual void Leave() => IsOnField = false;

    public virtual void BeginWave()
    {
        if (IsDead)
        {
            return;
        }

        if (!hasFought)
        {
            hasFought = true;
            Supports.Fire(SupportSkillFireTiming.BattleStart, Report.Supports);
        }

        Supports.Fire(SupportSkillFireTiming.WaveStart, Report.Supports);
    }

    public virtual void EndWave()
    {
        Waiting?.Refund();
        Waiting = null;
        BusyUntil = 0;
        Effects.RemoveAll(static effect => effect.IsOrphaned);
    }

    public virtual void PassTime() => Effects.PassTime();

    public void Act()
    {
        if (Simulation.GlobalNow < BusyUntil || (Waiting is not null && Simulation.Now < ReadyAt)
            || Effects.DisablesAction || Opponents.All(static opponent => opponent.IsDead))
        {
            return;
        }

        if (Waiting is not { } skill)
        {
            Choose();
            return;
        }

        Waiting = null;
        Execute(skill);
    }

    /// <summary>Takes HP, and tells what is to be seen of it.</summary>
    public BattleActivityResponse[] Hurt(
        int amount, Member? source, HpParameterChangeReason reason, NumberPresentationType look = NumberPresentationType.DamageNormal)
    {
        var number = Activity.Damage(this, amount, look);
        MarkChanged();
        source?.Tally.Damage += Math.Min(amount, Hp);
        if (amount >= Hp && reason == HpParameterChangeReason.Attack && Effects.Find(StatusEffectFeatureType.AvoidInstantDeath) is { } grit)
        {
            Effects.Use(grit);
            Hp = 1;
            return [number, Activity.Of(BattleActivityType.AvoidInstantDeath, text: "撐住了！")];
        }

        Hp -= amount;
        if (Hp > 0 || IsDead)
        {
            return [number];
        }

        Fall(source, reason);
        var death = Activity.Of(BattleActivityType.Dead, source?.Id ?? 0);
        return reason == HpParameterChangeReason.Poison ? [number, death, Activity.Of(BattleActivityType.PoisonDeath, text: "毒發倒下")] : [number, death];
    }

    public BattleActivityResponse Heal(int amount, Member healer)
    {
        healer.Tally.Healing += Math.Min(amount, Status.MaxHp - Hp);
        Hp += amount;
        MarkChanged();
        return Activity.HpHeal(amount, healer);
    }

    /// <summary>Stands a fallen member up between two skills, as a potion or a mode's own rule does.</summary>
    /// <param name="hpRate">In basis points.</param>
    /// <param name="banner">What appears over the member.</param>
    public void Revive(int hpRate, BattleActivityType banner = BattleActivityType.Resurrection)
    {
        StandUp(RateUtil.Multiplication(Status.MaxHp, hpRate));
        Report.Show(this, Activity.Of(banner));
    }

    public void StandUp(int hp)
    {
        (Dead, DeadReason, Hp) = (DeadType.None, null, Math.Max(1, hp));
        MarkChanged();
    }

    /// <summary>Puts back what an earlier wave has left of the member.</summary>
    public void Restore(int hp, float mp, int tp)
    {
        (Hp, Mp, Tp, hasFought) = (hp, mp, tp, true);
        Dead = Hp == 0 ? DeadType.Dead : DeadType.None;
    }

    /// <summary>The wait is lost; the recast runs on.</summary>
    public virtual void Interrupt() => Waiting = null;

    public virtual void OnAttached(Effect effect)
    {
        Tally.Suffered.Add(effect.Master.StatusEffectCategoryId);
        if (effect.Master.DisablesAction())
        {
            Interrupt();
        }
    }

    public virtual void OnRemoved(Effect effect)
    {
    }

    /// <summary>An opponent's attack has landed, or is about to fell the member.</summary>
    public virtual void OnAttackedBy(Member attacker)
    {
    }

    /// <summary>Prepares a skill, if there is one to prepare.</summary>
    protected abstract void Choose();

    protected abstract void Announce(ExecutableSkillStatusResponse status);

    protected virtual void Execute(Skill skill)
    {
        new Execution(this, skill).Run();

        // The battle stands still while such a skill plays.
        BusyUntil = Simulation.GlobalNow + (skill.Pauses ? Simulation.StepMilliseconds : skill.Duration);
    }

    /// <summary>Starts wait and recast together. False if confusion or paralysis is in the way.</summary>
    protected bool Prepare(Skill skill, int seconds)
    {
        var status = skill.ToStatus();
        status.FactorStatusEffectFeatureType = Fumbles(StatusEffectFeatureType.PanicByProbability) ?? Fumbles(StatusEffectFeatureType.RestrictActionByProbability) ?? default;
        status.Failed = status.FactorStatusEffectFeatureType != default;
        if (status.Failed)
        {
            IdleUntil = Simulation.Now + FumbleMilliseconds;
        }
        else
        {
            Wait(skill, seconds);
            (status.WaitTime, status.ChargeTime) = (seconds, skill.Recharge());
            status.Status = seconds == 0 ? SkillStatus.Executing : SkillStatus.Waiting;
        }

        Announce(status);
        return !status.Failed;
    }

    protected void Wait(Skill skill, int seconds) => (Waiting, ReadyAt) = (skill, Simulation.Now + (seconds * 1000));

    /// <summary>The member has fallen, and no status effect will raise it.</summary>
    protected virtual void OnDown() => Dead = DeadType.Dead;

    protected virtual void OnFall()
    {
    }

    protected BattleMemberParameterResponse ToMemberParameters() => new()
    {
        MemberId = Id,
        Hp = Hp,
        MaxHp = Status.MaxHp,
        Mp = (int)Mp,
        MaxMp = Status.MaxMp,
        Tp = Tp,
        MaxTp = Status.MaxTp,
        Dead = Dead,
        DeadReason = DeadReason,
        IsInMode = IsInMode,
        StatusEffects = [.. Effects.Select(effect => effect.ToRecord(Simulation.Now))],
    };

    private void Fall(Member? killer, HpParameterChangeReason reason)
    {
        var revivalRate = Effects.RateOf(StatusEffectFeatureType.ResurrectionOnDead);
        DeadReason = reason;
        Interrupt();
        Effects.RemoveAll(static _ => true);
        OnFall();
        if (revivalRate == 0)
        {
            Tally.Deaths++;
            killer?.Tally.Kills += 1;
            Report.Deaths.Add((this, killer));
            OnDown();
            return;
        }

        Dead = DeadType.Dead | DeadType.ResurrectedIn | DeadType.ReserveResurrectAction;
        Simulation.Later(FallMilliseconds + 1000, () =>
        {
            if (IsOnField && Dead.HasFlag(DeadType.ResurrectedIn))
            {
                Revive(revivalRate, BattleActivityType.AutoResurrection);
            }
        });
    }

    private StatusEffectFeatureType? Fumbles(StatusEffectFeatureType cause) => Simulation.Chance(Effects.RateOf(cause)) ? cause : null;

    private int Changed(int value, StatusEffectFeatureType up, StatusEffectFeatureType down) => RateUtil.Multiplication(
        value, Math.Max(LowestPowerRate, 10_000 + Effects.RateOf(up) - Effects.RateOf(down) - Effects.RateOf(StatusEffectFeatureType.AllStatusDown)));
}
