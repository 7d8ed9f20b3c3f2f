/*
 * Indexes the game's and the battle's tables once and derives from them what a battle needs: a
 * skill's features and duration, an enemy's parts, lines, experience and status, and the combined
 * support skills. Knows checks a loadout first, because later lookups by job or support type throw
 * on an unknown id. Both StatusOf methods meet in one: the one for enemies works out power from
 * level and spawn rates, then lets the other add the support skills. After construction the cache
 * of durations is the one thing that changes.
 */
using System.Collections.Concurrent;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Enemy;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.User;

namespace Solvane.Server.Battles;

/// <summary>The tables as a battle looks them up. Any thread may read it.</summary>
internal sealed class BattleBook(GameTables game, BattleTables tables)
{
    private const int EnemyMp = 100;
    private const int StoneTapMilliseconds = 200;

    /// <summary>The client's shares are in ten-thousandths.</summary>
    private const int PerPercent = 100;

    /// <summary>After the last row of a timeline has begun.</summary>
    private const int AfterglowMilliseconds = 500;

    /// <summary>
    /// A lookup gives an empty sequence for an unknown id, where the dictionaries here throw. Rows
    /// keep their table order within a skill.
    /// </summary>
    private readonly ILookup<int, CommandSkillFeatureMasterResponse> features = tables.SkillFeature.ToLookup(static row => row.CommandSkillId);
    private readonly ILookup<int, EnemyPartRow> parts = tables.EnemyPart.ToLookup(static row => row.EnemyId);
    private readonly ILookup<int, EnemyLineRow> lines = tables.EnemyLine.ToLookup(static row => row.EnemyId);
    /// <summary>
    /// Two rows with the same id would make the constructor throw, as with the other dictionaries
    /// built here.
    /// </summary>
    private readonly Dictionary<int, SupportSkillTypeMasterResponse> supportTypes = game.Master.SupportSkillTypeMasterResponse.ToDictionary(static type => type.SupportSkillTypeId);
    private readonly ILookup<int, SupportSkillFeatureInfo> supportFeatures = game.Master.SupportSkillFeatureMasterReponses
        .ToLookup(static feature => feature.SupportSkillTypeId, static feature => new SupportSkillFeatureInfo(feature.Seq, feature.FeatureType, feature.Parameters));
    /// <summary>
    /// DurationOf fills this on first use, from several threads if need be; two may compute the
    /// same skill at once, but one result is kept. Example: an effect at offset 100 with 2 extra
    /// repeats of 200 and a row starting at 300 ends at 800, plus 500 makes 1300. A skill without
    /// timeline rows takes 500.
    /// </summary>
    private readonly ConcurrentDictionary<int, int> durations = [];

    public BattleRuleRow Rules => tables.BattleRule;

    public IReadOnlyDictionary<int, CommandSkillMasterResponse> Skills => game.Skills;

    public IReadOnlyDictionary<int, StatusEffectMasterParameterResponse> StatusEffects { get; } = tables.StatusEffectParameter.ToDictionary(static row => row.StatusEffectId);

    public IReadOnlyDictionary<int, EnemyMasterResponse> Enemies { get; } = game.Master.EnemyMasterResponses.ToDictionary(static row => row.EnemyId);

    /// <summary>
    /// ExpOf and StatusOf index this directly, so an enemy that appears in battle needs a row.
    /// </summary>
    public IReadOnlyDictionary<int, EnemyNatureRow> Natures { get; } = tables.EnemyNature.ToDictionary(static row => row.EnemyId);

    public IReadOnlyDictionary<GoisuId, GoisuRow> Goisu { get; } = tables.Goisu.ToDictionary(static row => row.Deed);

    /// <summary>For every mode's join record.</summary>
    public static BattleParametersResponse Parameters() =>
        new() { AvailableNumberAssetIds = BattleNumbers.All(), StoneLockTryBreakIntervalMilliSeconds = StoneTapMilliseconds };

    /// <summary>
    /// Skills count as known when they have at least one feature row, and supports when their type
    /// is in the table. Empty arrays pass. A loadout that passes can go to Combine without a
    /// missing type.
    /// </summary>
    public bool Knows(Loadout loadout) =>
        game.Jobs.ContainsKey(loadout.JobId)
        && Array.TrueForAll(loadout.Skills, skill => features.Contains(skill.SkillId))
        && Array.TrueForAll(loadout.Supports, support => supportTypes.ContainsKey(support.SupportSkillTypeId));

    /// <summary>
    /// Makes a new array on each call, empty for a skill without features.
    /// </summary>
    public CommandSkillFeatureMasterResponse[] FeaturesOf(int skillId) => [.. features[skillId]];

    public IEnumerable<EnemyPartRow> PartsOf(int enemyId) => parts[enemyId];

    public IEnumerable<EnemyLineRow> LinesOf(int enemyId) => lines[enemyId];

    /// <summary>What enemies can say, for a join record.</summary>
    public BattleMessageMasterResponse[] Messages() =>
        Array.ConvertAll(tables.EnemyLine, static line => new BattleMessageMasterResponse { MessageId = line.MessageId, Message = line.Message, Order = line.MessageId });

    /// <summary>When they say it unasked, for a join record.</summary>
    public EnemyMessageConditionMasterResponse[] MessageConditions() =>
    [
        .. tables.EnemyLine.Where(static line => line.HpPercent is not null).Select(static line => new EnemyMessageConditionMasterResponse
        {
            MessageConditionId = line.EnemyId,
            MessageConditionType = MessageConditionType.HpAtOrBelowPercent,
            MessageConditionValue = line.HpPercent!.Value * PerPercent,
            MessageId = line.MessageId,
        }),
    ];

    /// <summary>
    /// Throws for an unknown job, and also when the job's mode skill has no row.
    /// </summary>
    public ModeSkillMasterResponse ModeOf(int jobId) => game.Master.ModeSkillMasterResponse.First(mode => mode.ModeSkillId == game.Jobs[jobId].ModeSkillId);

    /// <summary>How much stronger than at level 1 somebody is, in basis points.</summary>
    public static int Grown(int perLevel, int level) => 10_000 + (perLevel * (level - 1));

    /// <summary>What all the companions of a deck earn by an enemy.</summary>
    public int ExpOf(int enemyId, int level) => RateUtil.Multiplication(Natures[enemyId].Exp, Grown(Rules.ExpGrowthPerLevel, level));

    /// <summary>The milliseconds that the skill's timelines take on a client.</summary>
    public int DurationOf(int skillId) => durations.GetOrAdd(skillId, id => AfterglowMilliseconds + (
        from feature in features[id]
        from effect in game.Master.CommandSkillfeatureEffectMasterResponse
        where effect.CommandSkillId == id && effect.CommandSkillFeatureSeq == feature.Seq && effect.CommandSkillEffectType == CommandSkillEffectType.Default
        let repeats = effect.ActionCount > 0 ? Math.Max(0, SkillAmounts.ActionCount(feature) - effect.ActionCount) : 0
        from row in game.Master.CommandSkillTimelineMasterResponse
        where row.TimelineId == effect.TimelineId
        select effect.TimelineOffset + (repeats * (effect.AdditionalActionTimelineOffset ?? 0)) + row.StartTime).DefaultIfEmpty().Max());

    /// <summary>One support skill of each type, with the rates added up.</summary>
    public IEnumerable<SupportSkillInfo> Combine(IEnumerable<SupportSkillResponse> supports) =>
        from alike in supports.GroupBy(static support => support.SupportSkillTypeId)
        let type = supportTypes[alike.Key]
        select new SupportSkillInfo
        {
            // Rates of 300 and 500 for the same type become one skill with 800. The sum isn't
            // capped here; RateLimit goes along beside it for whoever applies the skill.
            SupportSkillTypeId = alike.Key,
            FireTiming = type.FireTiming,
            RateType = type.RateType,
            RateLimit = type.RateLimit,
            LimitOverPointRate = type.LimitOverPointRate,
            Rate = alike.Sum(static support => support.Rate),
            Features = [.. supportFeatures[alike.Key]],
        };

    /// <summary>The points and resistances that support skills add to a base, with a power that is complete already.</summary>
    public StatusResponse StatusOf(IStatus start, IPower power, IEnumerable<SupportSkillResponse> supports)
    {
        // Made an array because it is gone through twice below, and the query would otherwise
        // group and build the skills anew each time.
        var skills = Combine(supports).ToArray();
        // Adds up three sources: what each skill gives by its rate, the passive status of all
        // skills together, and the base.
        var sum = skills.Select(static skill => (IStatus)skill.GetResistByRate()).Append(skills.AggregatePassiveStatus()).Append(start).Sum();
        // The power comes from the argument, not from the sum, so whatever power the summed parts
        // hold is dropped.
        return Statuses.ToRecord(Status.Create(power, sum.MaxMp, sum.MaxTp, sum.ElementResist!, sum.StatusEffectResist));
    }

    /// <summary>
    /// Builds an enemy's status from its values at level 1, its level, the rates of its spawn and
    /// the support skills for that level.
    /// </summary>
    public StatusResponse StatusOf(EnemySpawn spawn)
    {
        var nature = Natures[spawn.EnemyId];
        // Growth by level is applied first, then the rate of this spawn. With a growth of 500 per
        // level, level 5 gives 10,000 + 500 × 4 = 12,000, which is 1.2 times the attack at level
        // 1; level 1 gives 10,000 and changes nothing.
        var attack = RateUtil.Multiplication(RateUtil.Multiplication(nature.Attack, Grown(Rules.AttackGrowthPerLevel, spawn.Level)), spawn.PowerRate);
        // HP grow by a rule of their own and have their own spawn rate, so they can be tuned apart
        // from attack.
        var hp = RateUtil.Multiplication(RateUtil.Multiplication(nature.Hp, Grown(Rules.GrowthPerLevel, spawn.Level)), spawn.HpRate);
        // Both ends of a level range count: at level 10, rows for 1 to 10 and for 10 to 20 both
        // apply, and if they are of one type Combine adds their rates.
        var supports =
            from row in game.Master.EnemySupportSkillMasterResponses
            where row.EnemyId == spawn.EnemyId && row.LevelFrom <= spawn.Level && spawn.Level <= row.LevelTo
            select new SupportSkillResponse { SupportSkillTypeId = row.SupportSkillType, Rate = row.Rate };
        // The one attack value also fills the two places after it, dexterity and recovery, because
        // enemies have no separate numbers for them.
        return StatusOf(BattleConstants.EnemyDefault.Add(new EditableStatus { MaxMp = EnemyMp }), Power.Create(attack, attack, attack, hp), supports);
    }
}
