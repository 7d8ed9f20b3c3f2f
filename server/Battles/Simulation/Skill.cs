/*
 * Holds one command skill's live state in a battle: its level, its charge clock, its use count and
 * what locks it. The arena picks the base costs and times once; the figures in force are worked
 * out on each read from raw level, role and the owner's condition, so a changed level shows at
 * once. IsUsable gathers the checks, Pay takes the points and counts the use, and Recharge starts
 * the recast as a separate step. Statuses, ToParameters and ToRecord turn the same state into
 * responses.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server.Battles;

/// <summary>A command skill as one member has it.</summary>
internal sealed class Skill
{
    /// <summary>
    /// Basis points for each level above the first: a skill at 2.5 levels gets 1.5 * 300 = 450.
    /// </summary>
    private const int PowerPerLevel = 300;

    private readonly Member owner;
    private readonly RoleType role;
    private readonly (int Cost, int Wait, int Recast, int InitialCharge) terms;
    /// <summary>
    /// A moment on the simulation's clock, in milliseconds. The skill is ready from that very
    /// moment on.
    /// </summary>
    private int chargedAt;
    private int uses;

    public Skill(Member owner, int id, SkillSlot slot, RoleType role = RoleType.None)
    {
        var book = owner.Simulation.Book;
        this.owner = owner;
        this.role = role;
        Id = id;
        Slot = slot;
        RawLevel = slot.RawLevel;
        Master = book.Skills[slot.SkillId];
        Features = book.FeaturesOf(slot.SkillId);
        Duration = book.DurationOf(slot.SkillId);
        // The colosseum and guild battle terms go to players alone. An enemy in those arenas falls
        // through to the general terms.
        terms = owner.Simulation.Arena switch
        {
            Arena.Colosseum when owner is BattlePlayer => (Master.CostColosseum, Master.WaitTimeColosseum, Master.RecastTimeColosseum, Master.InitialChargeTimeColosseum),
            Arena.GuildBattle when owner is BattlePlayer =>
                (Master.CostGuildBattle, Master.WaitTimeGuildBattle, Master.RecastTimeGuildBattle, Master.InitialChargeTimeGuildBattle),
            _ => (Master.CostFrom, Master.WaitTimeFrom, Master.RecastTimeFrom, Master.InitialChargeTimeFrom),
        };
        // The charge time is in seconds and the clock in milliseconds, so 5 becomes 5000. Now
        // reads the owner field, which must therefore be set before this line.
        chargedAt = Now + (terms.InitialCharge * 1000);
    }

    /// <summary>Tells the skill from its owner's others.</summary>
    public int Id { get; }

    public SkillSlot Slot { get; }

    public CommandSkillMasterResponse Master { get; }

    public CommandSkillFeatureMasterResponse[] Features { get; }

    /// <summary>How long it plays, in milliseconds.</summary>
    public int Duration { get; }

    /// <summary>
    /// Counted in raw units, GameTables.RawSkillLevel to a level. Slot keeps the level it began
    /// with, and ToRecord tells the growth as the difference.
    /// </summary>
    public int RawLevel { get; set; }

    /// <summary>A boss's great move.</summary>
    public bool IsSpecial { get; init; }

    public CommandSkillType Type => Master.CommandSkillType;

    /// <summary>Whether it takes the whole screen, and the battle waits.</summary>
    public bool Pauses => IsSpecial || Type is CommandSkillType.Spectacle or CommandSkillType.JobOugi;

    /// <summary>
    /// Both reductions come off whichever pool the skill draws on. The floor keeps a large bonus
    /// from turning the cost into a gain.
    /// </summary>
    public int Cost => Math.Max(0, terms.Cost - Bonus(SkillBonusType.MpCostReduction) - Bonus(SkillBonusType.TpCostReduction));

    /// <summary>
    /// The skill's own reduction is taken off and floored at zero first; SkillPace then applies the
    /// owner's effects and mode to what is left.
    /// </summary>
    public int WaitTime => SkillPace.WaitTime(Math.Max(0, terms.Wait - Bonus(SkillBonusType.WaitTimeReduction)), owner.Effects.Features, owner.IsInMode);

    public int RecastTime => SkillPace.RecastTime(Math.Max(0, terms.Recast - Bonus(SkillBonusType.CtReduction)), owner.IsInMode);

    /// <summary>What level and role add to its damage and healing, in basis points.</summary>
    public int PowerBonus => (int)((long)(RawLevel - GameTables.RawSkillLevel) * PowerPerLevel / GameTables.RawSkillLevel) + Bonus(SkillBonusType.Power);

    /// <summary>
    /// One and the same feature must carry the stun and hit at 10,000 or more. A certain hit beside
    /// a separate stun at 8,000 doesn't count.
    /// </summary>
    public bool IsSureStun => Array.Exists(
        Features, feature => feature is { StatusEffectId: { } id, HitRateFrom: >= 10_000 } && owner.Simulation.Book.StatusEffects[id].Has(StatusEffectFeatureType.Stunned));

    public bool IsCharging => Now < chargedAt;

    /// <summary>An opponent has started its recast anew.</summary>
    public bool IsReset { get; set; }

    /// <summary>The effect that has turned it to stone.</summary>
    public Effect? Stone { get; set; }

    /// <summary>
    /// Statuses reads it only while Stone is set.
    /// </summary>
    public StoneLockReleaseLevelType StoneLevel { get; set; }

    /// <summary>Sealed, or used up.</summary>
    public bool IsInactive => Type switch
    {
        CommandSkillType.Spectacle => owner.Effects.Has(StatusEffectFeatureType.InActiveSpecialSkill),
        CommandSkillType.Limitation => uses >= owner.Simulation.Book.Rules.LimitedSkillUses,
        _ => false,
    };

    public bool IsLocked => IsInactive || Stone is not null;

    /// <summary>
    /// Whatever isn't paid in TP is paid in MP. Pay splits the two in the same way, and the checks
    /// must stay alike.
    /// </summary>
    public bool IsAffordable => (Master.CostTypes == CostTypes.Tp ? owner.Tp : owner.Mp) >= Cost;

    public bool IsUsable => !IsCharging && !IsLocked && IsAffordable;

    private int Now => owner.Simulation.Now;

    private int ChargeLeft => Math.Max(0, chargedAt - Now);

    public bool Has(CommandSkillFeatureType type) => Array.Exists(Features, feature => feature.FeatureType == type);

    /// <summary>Starts the recast and tells its seconds.</summary>
    public int Recharge()
    {
        // Read once, so that the clock and the returned figure agree. A mode that begins or ends
        // later doesn't move a recast already running.
        var seconds = RecastTime;
        chargedAt = Now + (seconds * 1000);
        return seconds;
    }

    /// <summary>
    /// Ends the charge at once. Points spent and uses counted stay as they are.
    /// </summary>
    public void Refund() => chargedAt = Now;

    public void Pay()
    {
        // Counted for every type, though only limited skills are ever used up by it.
        uses++;
        if (Master.CostTypes == CostTypes.Tp)
        {
            owner.Tp -= Cost;
            return;
        }

        owner.Mp -= Cost;
        // Spending MP earns TP. Skills paid in TP have returned above and earn none.
        owner.Tp += SkillPace.TpGain(Cost);
    }

    public ExecutableSkillStatusResponse ToStatus() => new() { BattleMemberId = owner.Id, MemberSkillId = Id, MessageIds = [] };

    public Dictionary<CommandSkillStatusType, CommandSkillStatusResponse> Statuses()
    {
        // States that don't apply stand as null and are dropped below. The three types differ, so
        // the dictionary can't meet a duplicate key, which would throw.
        CommandSkillStatusResponse?[] statuses =
        [
            IsReset ? new() { StatusType = CommandSkillStatusType.CtReset } : null,
            IsInactive ? new() { StatusType = CommandSkillStatusType.InActive, IsInActive = true } : null,
            Stone is null ? null : new()
            {
                StatusType = CommandSkillStatusType.StoneLock,
                Value1 = (int)StoneLevel,
                Value2 = Stone.HistoryId,
                ReleasedCoolTime = TimeSpan.FromSeconds(0.5),
                IsInActive = true,
            },
        ];
        return statuses.OfType<CommandSkillStatusResponse>().ToDictionary(static status => status.StatusType);
    }

    /// <summary>
    /// The charge time is null once the skill is ready, where ToRecord gives 0 seconds instead.
    /// </summary>
    public CommandSkillParameterResponse ToParameters() => new()
    {
        MemberSkillId = Id,
        CommandSkillId = Master.CommandSkillId,
        WaitTime = WaitTime,
        RecastTime = RecastTime,
        Cost = Cost,
        CommandSkillStatusByType = Statuses(),
        ExecuteCount = uses,
        CurrentChargeTime = IsCharging ? TimeSpan.FromMilliseconds(ChargeLeft) : null,
    };

    /// <summary>
    /// Needs at least one feature, since the first is told as the main one. IsSpecial is wider here
    /// than the property: the skill's type can make it true as well.
    /// </summary>
    public CommandSkillResponse ToRecord() => new()
    {
        CommandSkillId = Master.CommandSkillId,
        CommandSkillType = Type,
        CommandSkillCategory = Master.CommandSkillCategory,
        Name = Master.Name,
        NameFormatted = Master.NameFormatted,
        Element = Master.Element,
        Cost = Cost,
        WaitTime = WaitTime,
        RecastTime = RecastTime,
        Duration = Duration,
        MainFeatureType = Features[0].FeatureType,
        IsSpecial = IsSpecial || Type.IsSpecial(),
        Position = Slot.Position,
        InitialChargeTime = terms.InitialCharge,
        IconAssetId = Master.IconAssetId,
        RoleBonuses = [],
        MotionResponse = new() { MotionStateName = owner is BattleEnemy ? Master.EnemyActionState.StateName() : Master.AvatarActionState.StateName() },
        SourceCharacterId = Slot.CharacterId,
        VoiceId = Master.VoiceId,
        MemberSkillId = Id,
        GrewRawLevel = RawLevel - Slot.RawLevel,
        AlwaysHitStunSkill = IsSureStun,
        RawSkillLevel = RawLevel,
        SkillNameDelay = Master.SkillNameDelay,
        IsSpecialEffect = Pauses,
        LimitationType = Type == CommandSkillType.Limitation ? CommandSkillLimitationType.ExecutionCountLimit : CommandSkillLimitationType.None,
        ExecuteCount = uses,
        CurrentChargeTimeSeconds = ChargeLeft / 1000f,
    };

    /// <summary>What the extra of a job's skill adds is in its level already.</summary>
    private int Bonus(SkillBonusType type)
    {
        var sum = 0;
        for (var i = 0; i < Master.LevelBonuses.Count; i++)
        {
            var bonus = Master.LevelBonuses[i];
            // A bonus counts from the moment its level is reached in full: one for level 5 gives
            // nothing at 4.9 levels. Bonuses of lower levels stay in the sum, so they add up
            // rather than replace each other.
            sum += bonus.LevelType == CommandSkillLevelType.Base && bonus.BonusType == type && bonus.Level * GameTables.RawSkillLevel <= RawLevel ? bonus.Value1 : 0;
        }

        for (var i = 0; i < Master.RoleBonuses.Count; i++)
        {
            var bonus = Master.RoleBonuses[i];
            sum += bonus.BonusType == type && bonus.RoleType == role ? bonus.Values[0] : 0;
        }

        return sum;
    }
}
