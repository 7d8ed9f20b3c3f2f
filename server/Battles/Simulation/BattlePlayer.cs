using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;

namespace Solvane.Server.Battles;

/// <summary>A person's, resident's or mercenary's figure. It works through its queue of reserved skills, and chooses by itself on auto.</summary>
internal sealed class BattlePlayer : Member
{
    private const int ModeMilliseconds = 1000;
    private const int LongestOpeningMilliseconds = 1500;

    /// <summary>Auto is still on from the battle before. Whoever switches it off so early hasn't wanted it in this one.</summary>
    private const int AutoGraceMilliseconds = 10_000;

    private readonly Skill[] skills;
    private readonly List<int> queue = [];
    private int mpPeriod;
    private bool isTauntOver;
    private bool isChosenByAuto;
    private Skill? grown;

    public BattlePlayer(Simulation simulation, Loadout loadout, BattleFieldSide side, int position)
        : base(simulation, loadout.Name, side, position, loadout.Status, loadout.Supports)
    {
        Loadout = loadout;
        skills = [.. loadout.Skills.Select((slot, index) => new Skill(this, index + 1, slot, loadout.Role))];
        Mode = new(this, skills.Length + 1, simulation.Book.ModeOf(loadout.JobId));
    }

    public Loadout Loadout { get; }

    public uint Uid => Loadout.Uid;

    public override IReadOnlyList<Skill> Skills => skills;

    public Mode Mode { get; }

    public override bool IsInMode => Mode.IsOn;

    /// <summary>Whether a client steers the figure now. Without one it fights on auto.</summary>
    public bool IsOperated
    {
        get;
        set
        {
            field = value;
            MarkChanged();
            if (!value)
            {
                queue.Clear();
            }
        }
    }

    /// <summary>Residents look connected although no client steers them.</summary>
    public bool IsResident { get; init; }

    /// <summary>The switch that the player has set.</summary>
    public bool IsManuallyAuto { get; set; }

    public bool IsAuto => IsManuallyAuto || !IsOperated;

    public AutoOperationStrategyType Strategy { get; set; } = AutoOperationStrategyType.QuestDefault;

    /// <summary>Whether characters' skills can grow by use.</summary>
    public bool CanGrow { get; init; }

    /// <summary>Whether friends are offered the button that raises this player.</summary>
    public bool CanBeRaisedByFriends { get; set; }

    /// <summary>The person who steers the figure, in modes where one person has several.</summary>
    public uint? OperatorUid { get; set; }

    public Member? FriendTarget { get; private set; }

    public Member? EnemyTarget { get; private set; }

    /// <summary>The reserved skills, the next one first.</summary>
    public IReadOnlyList<int> Queue => queue;

    /// <summary>What the next reserved skill can't be paid with yet.</summary>
    private CostTypes? LackingPoints => queue switch
    {
        [] => null,
        [var head, ..] when head == Mode.Id => Mode.IsAffordable ? null : CostTypes.Tp,
        [var head, ..] => skills[head - 1] is { IsAffordable: false } skill ? skill.Master.CostTypes : null,
    };

    /// <summary>The opponent who prepares a skill that takes the whole screen.</summary>
    public Member? Threat => Opponents.FirstOrDefault(static opponent => opponent.Waiting is { Pauses: true });

    /// <summary>
    /// Those without a target of their own go for the one that a friend has chosen, unless it has just got away. For skills that auto
    /// has chosen a threat comes before it, and whoever needs help before a friend who is well.
    /// </summary>
    public override SkillAim<Member> Aim
    {
        get
        {
            var aim = base.Aim;
            IEnumerable<Member?> targets = [EnemyTarget, isChosenByAuto ? Threat : null, .. Friends.OfType<BattlePlayer>().Select(static friend => friend.EnemyTarget)];
            return aim with
            {
                FriendTarget = FriendTarget is { } friend && (!isChosenByAuto || Tactics.IsHurt(friend)) ? friend : aim.FriendTarget,
                EnemyTarget = aim.EnemyTarget ?? targets.FirstOrDefault(static target => target is { IsDead: false, IsOnField: true }),
            };
        }
    }

    /// <summary>Replaces the queue. Clients send it again after every change, so it may still name the skill that has begun to wait.</summary>
    public void SetAutoAndQueue(bool isAuto, IEnumerable<int> ids)
    {
        if (isAuto != IsManuallyAuto)
        {
            IsManuallyAuto = isAuto;
            Tally.HasUsedAuto &= isAuto || Simulation.GlobalNow > AutoGraceMilliseconds;
            MarkChanged();
            MarkPanelChanged();
        }

        queue.Clear();
        queue.AddRange(ids.Distinct().Where(id => !IsDead && id != Waiting?.Id && id >= 1 && id <= Mode.Id));
    }

    /// <summary>None removes the target. A taunter can't be given up, and nobody aims at a fallen opponent.</summary>
    public void SetTarget(SkillTargetSideType side, int? id)
    {
        var target = id is { } known ? Simulation.Find(known) : null;
        if (side == SkillTargetSideType.Friends)
        {
            target = FriendTarget = target?.Side == Side ? target : null;
        }
        else
        {
            target = EnemyTarget = Taunter ?? (target is { IsDead: false } && target.Side != Side ? target : null);
        }

        // Only the last of a step is told.
        Report.Targets.RemoveAll(earlier => (earlier.MemberId, earlier.TargetSideType) == (Id, side));
        Report.Targets.Add(new(Id, side, target?.Id));
    }

    /// <summary>One tap on a skill that is stone. None if it isn't.</summary>
    public StoneLockReleaseLevelType? BreakStone(int skillId)
    {
        if (Array.Find(skills, skill => skill.Id == skillId) is not { Stone: { } stone } skill)
        {
            return null;
        }

        var level = ++skill.StoneLevel;
        if (level == StoneLockReleaseLevelType.Release)
        {
            skill.Stone = null;
            MarkPanelChanged();
            if (!Array.Exists(skills, other => other.Stone == stone))
            {
                Effects.Remove(stone);
            }
        }

        return level;
    }

    /// <summary>Starts a recast anew against the player's will, and tells its seconds.</summary>
    public int ResetRecast(Skill skill)
    {
        skill.IsReset = true;
        queue.Remove(skill.Id);
        MarkPanelChanged();
        return skill.Recharge();
    }

    /// <summary>Credits a deed of which the mode tells in its own way.</summary>
    public void Note(GoisuId deed)
    {
        var row = Simulation.Book.Goisu[deed];
        Tally.Goisu.Add(new() { Id = deed, Grade = row.Grade, Point = row.Point, Args = [] });
    }

    public void Earn(GoisuId deed, int executionId)
    {
        var row = Simulation.Book.Goisu[deed];
        Note(deed);
        Report.Feeds.Add((this, new() { GoisuId = deed, GoisuGrade = row.Grade, Point = row.Point, SenderUid = Uid, ExecutionId = executionId, Args = [] }));
    }

    public void MarkPanelChanged() => Report.Panels.Add(this);

    public override void BeginWave()
    {
        base.BeginWave();
        IdleUntil = Simulation.Now + Simulation.Random.Next(LongestOpeningMilliseconds);
    }

    /// <summary>Lets go of the waiting skill, for there is nobody left to use it on.</summary>
    public void CallOff()
    {
        if (Waiting is { } skill)
        {
            var status = skill.ToStatus();
            status.Status = SkillStatus.Cancel;
            Interrupt();
            Announce(status);
        }
    }

    public override void EndWave()
    {
        base.EndWave();
        (EnemyTarget, grown) = (null, null);
        MarkChanged();
    }

    public override void PassTime()
    {
        base.PassTime();
        Mode.PassTime();
        RecoverMp();
        EnemyTarget = EnemyTarget is { IsDead: false, IsOnField: true } ? EnemyTarget : null;
        FriendTarget = FriendTarget is { IsOnField: true } ? FriendTarget : null;
        foreach (var skill in skills)
        {
            if (skill is { IsReset: true, IsCharging: false })
            {
                skill.IsReset = false;
                MarkPanelChanged();
            }
        }
    }

    public override void OnAttached(Effect effect)
    {
        base.OnAttached(effect);
        MarkPanelChanged();
        if (effect.Has(StatusEffectFeatureType.FixTarget))
        {
            EnemyTarget = effect.Executor;
        }

        if (effect.Master.Find(StatusEffectFeatureType.StoneLock) is { } stone)
        {
            var buttons = Array.FindAll(skills, skill => skill != Waiting && skill.Type is CommandSkillType.Normal or CommandSkillType.Job);
            Simulation.Random.Shuffle(buttons);
            foreach (var skill in buttons.Take(stone.Rate1))
            {
                (skill.Stone, skill.StoneLevel) = (effect, StoneLockReleaseLevelType.Initial);
            }
        }

        if (Waiting is { IsLocked: true })
        {
            Interrupt();
        }
    }

    public override void OnRemoved(Effect effect)
    {
        MarkPanelChanged();
        if (effect.Has(StatusEffectFeatureType.FixTarget))
        {
            (isTauntOver, EnemyTarget) = (true, null);
        }

        foreach (var skill in skills.Where(skill => skill.Stone == effect))
        {
            skill.Stone = null;
        }
    }

    public PlayerResponse ToRecord() => new()
    {
        Id = Id,
        Name = Name,
        Position = Position,
        Parameter = ToParameters(),
        Type = BattleMemberType.Player,
        CommandSkills = Array.ConvertAll(skills, static skill => skill.ToRecord()),
        SupportSkills = Supports.ToRecords(),
        ModeSkill = Mode.ToRecord(),
        IsCpuPlayer = Uid == 0,
        Uid = Uid,
        JobId = Loadout.JobId,
        RoleType = Loadout.Role,
        AvatarInfo = Loadout.Avatar,
        AutoSerifTable = Loadout.Lines,
        AutoOperationStrategyType = Strategy,
        IsConnected = IsOperated || IsResident,
        ElementResist = Status.ElementResist,
        StatusEffectResist = Status.StatusEffectResist,
        IsAuto = IsAuto,
        IsFriendMemberResurrect = CanBeRaisedByFriends,
        GoisuP = (int)Tally.Goisu.Sum(static goisu => goisu.Point),
    };

    public PlayerBattleMemberParameterResponse ToParameters()
    {
        var common = ToMemberParameters();
        common.InModeRemainSeconds = Mode.SecondsLeft;
        return new()
        {
            BattleMemberParameterResponse = common,
            GrewSkillInWave = grown?.ToRecord()!,
            FriendTarget = FriendTarget?.Id,
            EnemyTarget = EnemyTarget is { IsDead: false } ? EnemyTarget.Id : null,
            EnemyFixTarget = Taunter?.Id,
            IsConnected = IsOperated || IsResident,
            IsAuto = IsAuto,
            IsFriendMemberResurrect = CanBeRaisedByFriends,
            OperationPlayerUid = OperatorUid,
        };
    }

    /// <summary>The parameters for a frame, with what only one frame may say.</summary>
    public PlayerBattleMemberParameterResponse TakeParameters()
    {
        var parameters = ToParameters();
        parameters.IsDetachEnemyFixTargetInBattleFrame = isTauntOver && Taunter is null;
        isTauntOver = false;
        return parameters;
    }

    /// <summary>What the buttons of the person who steers the figure show.</summary>
    public BattleSelfParameterResponse ToPanel(uint uid) =>
        new() { Uid = uid, MemberId = Id, IsManuallyAuto = IsManuallyAuto, CommandSkills = Array.ConvertAll(skills, static skill => skill.ToParameters()) };

    protected override void Choose()
    {
        if (queue.Count > 0)
        {
            queue.RemoveAll(id => id != Mode.Id && skills[id - 1].IsLocked);
        }

        // A reserved skill that isn't ready holds up those behind it. Auto goes on meanwhile, without spending what that skill lacks.
        if (queue is [var head, ..] && IsUsable(head))
        {
            queue.RemoveAt(0);
            isChosenByAuto = false;
            Begin(head);
        }
        else if (IsAuto && Simulation.Now >= IdleUntil && Tactics.Choose(this, LackingPoints) is { } chosen)
        {
            Tally.HasUsedAuto |= IsManuallyAuto;
            isChosenByAuto = true;
            Begin(chosen);
        }
    }

    protected override void Announce(ExecutableSkillStatusResponse status) => Report.Prepared.Add(status);

    protected override void Execute(Skill skill)
    {
        base.Execute(skill);
        IdleUntil = Simulation.Now + SkillPace.AutoIntervalMilliseconds;
        if (skill.IsInactive)
        {
            MarkPanelChanged();
        }

        Grow(skill);
    }

    protected override void OnFall()
    {
        queue.Clear();
        Mode.End();
    }

    private bool IsUsable(int id) => id == Mode.Id ? Mode.IsUsable : skills[id - 1].IsUsable;

    private void Begin(int id)
    {
        if (id != Mode.Id)
        {
            Prepare(skills[id - 1], skills[id - 1].WaitTime);
            return;
        }

        Mode.Begin();
        Effects.RemoveAll(static effect => effect.Has(StatusEffectFeatureType.NonStun));
        BusyUntil = Simulation.GlobalNow + ModeMilliseconds;
    }

    private void RecoverMp()
    {
        var period = Simulation.Now / SkillPace.MpRecoveryMilliseconds;
        if (period <= mpPeriod || IsDead)
        {
            return;
        }

        var before = (int)Mp;
        mpPeriod = period;
        Mp += Math.Max(0, SkillPace.MpRecovery(Effects.Features, IsInMode));
        if ((int)Mp != before)
        {
            Report.AutoHeals.Add(new() { Id = Id, Mp = (int)Mp });
        }

        if (LackingPoints == CostTypes.Tp)
        {
            Tp += SkillPace.TpGatheredInWait;
            MarkChanged();
        }
    }

    /// <summary>A client shows one grown skill in a wave.</summary>
    private void Grow(Skill skill)
    {
        var rules = Simulation.Book.Rules;
        if (!CanGrow || grown is not null || skill.Slot.CharacterId is not { } character
            || skill.RawLevel >= skill.Slot.MaxRawLevel || !Simulation.Chance(rules.SkillGrowthChance))
        {
            return;
        }

        var growth = Math.Min(rules.SkillGrowth, skill.Slot.MaxRawLevel - skill.RawLevel);
        skill.RawLevel += growth;
        Tally.SkillGrowth[character] = Tally.SkillGrowth.GetValueOrDefault(character) + growth;
        grown = skill;
        MarkPanelChanged();
    }
}
