/*
 * Forwards a command skill's row and works out what its costs and times come to at the highest
 * level. Each To value is its From value less the reductions that Gained sums over the level
 * bonuses, recalculated at every read. These values describe the fully raised skill, not the
 * levels between. Role bonuses stay out of the sums and are offered separately, grouped by role.
 */
using MessagePack;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>An active skill and what it gains up to its highest level. Everybody shares the instance of the master data.</summary>
[MessagePackObject(AllowPrivate = true)]
public sealed partial class CommandSkillMaster(CommandSkillMasterResponse response)
{
    [Key(0)]
    private readonly CommandSkillMasterResponse response = response;

    /// <summary>
    /// Built at the first read of RoleBonuses and kept; a row whose role bonuses are null gives an
    /// empty lookup.
    /// </summary>
    private ILookup<RoleType, CommandSkillRoleBonusMaster>? roleBonuses;

    public int CommandSkillId => response.CommandSkillId;

    public CommandSkillType CommandSkillType => response.CommandSkillType;

    public CommandSkillCategory CommandSkillCategory => response.CommandSkillCategory;

    public string Name => response.Name;

    /// <summary>The name with markup.</summary>
    public string NameFormatted => response.NameFormatted;

    public string Level1Desc => response.Level1Desc;

    public string LevelMaxDesc => response.LevelMaxDesc;

    public Elements Element => response.Element;

    public int CostFrom => response.CostFrom;

    /// <summary>
    /// MP and TP reductions both count, and a type without bonuses takes off 0: a cost of 100 with
    /// MP reductions of 5 and 10 ends at 85.
    /// </summary>
    public int CostTo => CostFrom - Gained(SkillBonusType.MpCostReduction) - Gained(SkillBonusType.TpCostReduction);

    public CostTypes CostTypes => response.CostTypes;

    public int WaitTimeFrom => response.WaitTimeFrom;

    public int WaitTimeTo => WaitTimeFrom - Gained(SkillBonusType.WaitTimeReduction);

    public int RecastTimeFrom => response.RecastTimeFrom;

    public int RecastTimeTo => RecastTimeFrom - Gained(SkillBonusType.CtReduction);

    public int InitialChargeTimeFrom => response.InitialChargeTimeFrom;

    public int InitialChargeTimeTo => InitialChargeTimeFrom - Gained(SkillBonusType.InitialCtReduction);

    public int IconAssetId => response.IconAssetId;

    public int SkillNameDelay => response.SkillNameDelay;

    public AvatarActionState AvatarActionState => response.AvatarActionState;

    public UniqueAvatarActionState UniqueAvatarActionState => response.UniqueAvatarActionState;

    public EnemyActionState EnemyActionState => response.EnemyActionState;

    /// <summary>
    /// Gained adds up Value1 of every bonus of a type, so each one counts as a step of its own, not
    /// as a running total.
    /// </summary>
    public IList<CommandSkillLevelBonusMasterResponse> LevelBonuses => response.LevelBonuses;

    /// <summary>What players of a role get on top.</summary>
    public ILookup<RoleType, CommandSkillRoleBonusMaster> RoleBonuses =>
        roleBonuses ??= (response.RoleBonuses ?? []).ToLookup(bonus => bonus.RoleType, bonus => new CommandSkillRoleBonusMaster(bonus));

    /// <summary>The sum over all levels.</summary>
    private int Gained(SkillBonusType type) => LevelBonuses.Where(bonus => bonus.BonusType == type).Sum(bonus => bonus.Value1);
}
