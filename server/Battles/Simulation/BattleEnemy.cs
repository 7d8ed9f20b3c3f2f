using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Objects;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;

namespace Solvane.Server.Battles;

/// <summary>A monster. The counts of its parts say what it does next.</summary>
internal sealed class BattleEnemy : Member
{
    private const int ChainMilliseconds = 3000;
    private const int DoubleRate = 5000;

    /// <summary>Its skills sit on no button.</summary>
    private const int FirstSkillPosition = 41;

    private readonly List<Skill> skills = [];
    private readonly Queue<Skill> following = [];
    private readonly Dictionary<Member, int> lastHits = [];
    private readonly EnemyPart defaultPart;
    private readonly EnemyPart[] parts;
    private Skill? turningSkill;
    private Skill? lastSkill;

    public BattleEnemy(Simulation simulation, EnemySpawn spawn)
        : base(simulation, simulation.Book.Enemies[spawn.EnemyId].Name, BattleFieldSide.B, spawn.Position, simulation.Book.StatusOf(spawn), [])
    {
        Spawn = spawn;
        Nature = simulation.Book.Natures[spawn.EnemyId];
        var all = simulation.Book.PartsOf(spawn.EnemyId).Select(row => new EnemyPart(row, [.. row.SkillIds.Select(id => Learn(id, row.IsSpecial && IsBoss))])).ToArray();
        defaultPart = all.Single(static part => part.Id == EnemyPartCounts.DefaultPartId);
        parts = [.. all.Where(part => part != defaultPart)];
        if (spawn.CreateType == EnemyCreateType.Normal)
        {
            turningSkill = Nature.TurningSkillId is { } turning ? Learn(turning) : null;
            lastSkill = Nature.LastSkillId is { } last ? Learn(last) : null;
        }
    }

    public EnemySpawn Spawn { get; }

    public EnemyNatureRow Nature { get; }

    public bool IsBoss => Spawn.Type.IsBoss();

    public override IReadOnlyList<Skill> Skills => skills;

    /// <summary>The bits of the parts that count now.</summary>
    public int PartGroup { get; set; } = 1;

    /// <summary>How many players had hit it in the moments before it fell.</summary>
    public int Chain { get; private set; }

    /// <summary>For a double: whom it doubles.</summary>
    private BattleEnemy? Original { get; init; }

    private int? FreePlace => Enumerable.Range(0, Simulation.EnemyPlaces).Cast<int?>().FirstOrDefault(place => Simulation.Enemies.All(enemy => enemy.Position != place));

    public override void Enter()
    {
        base.Enter();
        IdleUntil = Simulation.Now + Simulation.Random.Next(1000, 3500);
    }

    public override void BeginWave()
    {
        base.BeginWave();
        foreach (var effect in Nature.OpeningEffectIds)
        {
            Effects.Attach(effect, this);
        }
    }

    /// <summary>False when the field is full.</summary>
    public bool Summon(int enemyId) => Call(place => new(Simulation, new(enemyId, Spawn.Level, place) { CreateType = EnemyCreateType.Summon }));

    /// <param name="hpRate">The double's share of the original's HP, in basis points.</param>
    public bool Double(int hpRate) => Call(place => new(Simulation, new(Spawn.EnemyId, Spawn.Level, place)
    {
        CreateType = EnemyCreateType.OtherSelf,
        HpRate = RateUtil.Multiplication(Spawn.HpRate, hpRate),
        PowerRate = RateUtil.Multiplication(Spawn.PowerRate, DoubleRate),
    })
    {
        Original = this,
    });

    public override void Interrupt()
    {
        base.Interrupt();
        following.Clear();
    }

    public override void OnAttackedBy(Member attacker) => lastHits[attacker] = Simulation.Now;

    public EnemyResponse ToRecord()
    {
        var master = Simulation.Book.Enemies[Spawn.EnemyId];
        return new()
        {
            Id = Id,
            Name = Name,
            Position = Position,
            Parameter = ToParameters(),
            Type = BattleMemberType.Enemy,
            CommandSkills = [.. skills.Select(static skill => skill.ToRecord())],
            SupportSkills = [],
            EnemyId = Spawn.EnemyId,
            Parts = Array.ConvertAll(parts, static part => part.ToRecord()),
            Element = master.Element,
            EnemyType = Spawn.Type,
            EnemyDestructionType = Spawn.Destruction ?? (IsBoss ? EnemyDestructionType.Boss : EnemyDestructionType.Normal),
            DropItems = Spawn.Drops,
            IsEverOnceDead = IsDown,
            Size = master.Size,
            MessageConditionId = Original is null && Simulation.Book.LinesOf(Spawn.EnemyId).Any(static line => line.HpPercent is not null) ? Spawn.EnemyId : null,
            CreateType = Spawn.CreateType,
            EnemyEntranceType = Spawn.Entrance,
            Grade = IsBoss ? EnemyGrade.Deluxe : EnemyGrade.Regular,
            ElementResist = Status.ElementResist,
            StatusEffectResist = Status.StatusEffectResist,
        };
    }

    public EnemyBattleMemberParameterResponse ToParameters() => new()
    {
        BattleMemberParameterResponse = ToMemberParameters(),
        CurrentSkillCounts = ByPart(static part => part.Count),
        CurrentSkillCategories = ByPart(static part => (int)part.Skill.Master.CommandSkillCategory),
        CurrentCommandSkillIds = ByPart(static part => part.Skill.Master.CommandSkillId),
        CurrentPartGroup = PartGroup,
        DropItems = Spawn.Drops,
        DeadChainCount = Chain,
    };

    protected override void Choose()
    {
        if (Simulation.Now < IdleUntil)
        {
            return;
        }

        if (turningSkill is { } turning && HpRate * 100 <= Nature.TurningHpPercent)
        {
            turningSkill = Prepare(turning, turning.WaitTime) ? null : turning;
            return;
        }

        var counting = Array.FindAll(parts, part => part.IsIn(PartGroup));

        // Of several at a time the great skill is the one that is announced, so that it can be seen coming.
        var due = Array.FindAll(counting, static part => part.CountDown()).Select(static part => part.Skill).Where(CanUse).OrderByDescending(static skill => skill.IsSpecial).ToArray();
        due = due.Length > 0 ? due : [defaultPart.TakeNext()];
        MarkChanged();
        if (Prepare(due[0], due.Max(static skill => skill.WaitTime)))
        {
            Array.ForEach(due[1..], following.Enqueue);
        }
    }

    protected override void Announce(ExecutableSkillStatusResponse status)
    {
        var skillId = skills[status.MemberSkillId - 1].Master.CommandSkillId;
        if (Original is null && !status.Failed)
        {
            status.MessageIds = [.. Simulation.Book.LinesOf(Spawn.EnemyId).Where(line => line.SkillId == skillId).Select(static line => line.MessageId)];
        }

        var parameters = ToParameters();
        Report.EnemyPrepared.Add(new()
        {
            ExecutableSkillStatusResponse = status,
            CurrentSkillCounts = parameters.CurrentSkillCounts,
            CurrentSkillCategories = parameters.CurrentSkillCategories,
        });
    }

    protected override void Execute(Skill skill)
    {
        base.Execute(skill);
        IdleUntil = Simulation.Now + (skill.Pauses ? 0 : skill.Duration) + Simulation.Random.Next(Nature.IdleFrom, Nature.IdleTo);
        if (following.TryDequeue(out var next))
        {
            Wait(next, 0);
        }
    }

    protected override void OnDown()
    {
        Chain = lastHits.Values.Count(at => Simulation.Now - at <= ChainMilliseconds);
        foreach (var copy in Simulation.Enemies.Where(enemy => enemy.Original == this).ToArray())
        {
            Simulation.Later(0, () => Vanish(copy));
        }

        if (lastSkill is not { } skill)
        {
            base.OnDown();
            return;
        }

        (lastSkill, Dead) = (null, DeadType.Dead | DeadType.ReserveDyingAction);
        Simulation.Later(FallMilliseconds, () =>
        {
            if (IsOnField)
            {
                Execute(skill);
                Simulation.Later(skill.Duration, EndLastAct);
            }
        });
    }

    private void EndLastAct()
    {
        Dead = DeadType.Dead;
        MarkChanged();
    }

    private void Vanish(BattleEnemy copy)
    {
        if (copy is { IsOnField: true, IsDead: false })
        {
            Simulation.Remove(copy);
            Report.Left.Add(new() { Id = copy.Id, EnemyLeavePattern = EnemyLeavePattern.Double });
        }
    }

    /// <summary>Only those who began the wave call for help, and only while there is room.</summary>
    private bool CanUse(Skill skill) =>
        !(skill.Has(CommandSkillFeatureType.Summon) || skill.Has(CommandSkillFeatureType.OtherSelf))
        || (Spawn.CreateType == EnemyCreateType.Normal && FreePlace is not null);

    private bool Call(Func<int, BattleEnemy> create)
    {
        if (FreePlace is not { } place)
        {
            return false;
        }

        Report.Summoned.Add(Simulation.Add(create(place)));
        return true;
    }

    private Skill Learn(int skillId, bool isSpecial = false)
    {
        skills.Add(new(this, skills.Count + 1, new(skillId, FirstSkillPosition + skills.Count)) { IsSpecial = isSpecial });
        return skills[^1];
    }

    private Dictionary<int, int> ByPart(Func<EnemyPart, int> value) => parts.ToDictionary(static part => part.Id, value);
}

/// <summary>Which enemy stands where, how strong, and how it comes and goes.</summary>
internal sealed record EnemySpawn(int EnemyId, int Level, int Position)
{
    public EnemyType Type { get; init; } = EnemyType.Normal;

    public EnemyCreateType CreateType { get; init; } = EnemyCreateType.Normal;

    public EnemyEntranceType Entrance { get; init; }

    /// <summary>None is the usual way for its type.</summary>
    public EnemyDestructionType? Destruction { get; init; }

    /// <summary>Multiplies its HP, in basis points.</summary>
    public int HpRate { get; init; } = 10_000;

    /// <summary>Multiplies its attack and recovery, in basis points.</summary>
    public int PowerRate { get; init; } = 10_000;

    public SolvaneObjectSimpleResponse[] Drops { get; init; } = [];
}
