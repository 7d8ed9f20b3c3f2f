/*
 * Gathers what screens show of a command skill: its table entry, levels, icon, description, cost
 * and times. The constructor for server data runs the table one first and then replaces the cost
 * and times with the server's. These figures are kept without role bonuses, which are added when a
 * caller asks for a role. The description is a reactive property, so a text fetched later reaches
 * whoever already listens.
 */
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Job;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>An active skill as screens show it: at its level, with what it costs and how long it takes.</summary>
public sealed class ViewableCommandSkill : DisposableLogicBase
{
    /// <summary>
    /// When set, cost and times come out the same for every role; GetRoleBonuses and the power sums
    /// pay no heed to it.
    /// </summary>
    private readonly bool ignoreRoleBonus;
    private readonly SkillLevelInfo levels;
    private readonly ReactiveProperty<string> desc;
    /// <summary>
    /// Without server data, the table's To values count only when the raw level equals the highest:
    /// 50000 of 100000 costs CostFrom, 100000 of 100000 CostTo. An unknown level takes CostFrom,
    /// even when the highest is unknown too.
    /// </summary>
    private readonly int cost;
    private readonly int waitTime;
    private readonly int recastTime;

    /// <summary>A skill that the server describes.</summary>
    public ViewableCommandSkill(ViewableCommandSkillResponse response, SkillLevelInfo skillLevelInfo, bool ignoreRoleBonus, bool isSmall = false)
        : this(response.CommandSkillId, response.CommandSkillType, response.SourceCharacterId, skillLevelInfo, response.Desc, ignoreRoleBonus, isSmall)
    {
        (cost, waitTime, recastTime) = (response.Cost, response.WaitTime, response.RecastTime);
        // An unknown level compares as false, so such a skill isn't owned. The table constructor
        // by itself leaves this false, whatever the level.
        IsOwned = skillLevelInfo.RawSkillLevel > 0;
        // An id without an entry gives null, and with it no extra icon and no extra description.
        ExtraSkillMaster = JobCommandSkillNodeDetailMasterCache.ByDetailId.GetValueOrDefault(response.ExtraSkillId);
        ExtraSkillIcon = ExtraSkillMaster is { } extra ? new(() => extra.IconImage.LoadSpriteAsync()) : null;
    }

    /// <summary>A skill that only its table describes. It costs what it does at the first level until it has reached the last.</summary>
    /// <param name="isSmall">Whether the icon is the small one.</param>
    public ViewableCommandSkill(
        int commandSkillId, CommandSkillType type, int? characterId, SkillLevelInfo skillLevelInfo, string desc, bool ignoreRoleBonus, bool isSmall = false)
    {
        Master = CommandSkillMasterCache.ByCommandSkillId[commandSkillId];
        CommandSkillType = type;
        CharacterId = characterId;
        // A skill for which no icon is found still yields a value, a null sprite.
        Icon = new(() => CommandSkillIcons.Find(Master, characterId, isSmall)?.LoadSpriteAsync() ?? Observable.Return<Sprite?>(null));
        levels = skillLevelInfo;
        this.ignoreRoleBonus = ignoreRoleBonus;
        this.desc = new ReactiveProperty<string>(desc).AddTo(LifetimeDisposables);
        (cost, waitTime, recastTime) = levels.RawSkillLevel is { } level && level == levels.MaxRawSkillLevel
            ? (Master.CostTo, Master.WaitTimeTo, Master.RecastTimeTo)
            : (Master.CostFrom, Master.WaitTimeFrom, Master.RecastTimeFrom);
    }

    public CommandSkillMaster Master { get; }

    public CommandSkillType CommandSkillType { get; }

    public int CommandSkillId => Master.CommandSkillId;

    public int? CharacterId { get; }

    public bool IsOwned { get; }

    /// <summary>What a job's board adds to the skill, if anything.</summary>
    public JobCommandSkillNodeDetailMasterResponse? ExtraSkillMaster { get; }

    /// <summary>Loaded when somebody first looks at it, like <see cref="ExtraSkillIcon"/>.</summary>
    public LazyObservable<Sprite?> Icon { get; }

    public LazyObservable<Sprite?>? ExtraSkillIcon { get; }

    /// <summary>
    /// GetSkillLevelBonusPassivePower compares in this raw unit: a bonus for level 5 counts from
    /// 50000 on, and an unknown level counts as 0.
    /// </summary>
    public int? RawSkillLevel => levels.RawSkillLevel;

    public int? MaxRawSkillLevel => levels.MaxRawSkillLevel;

    public int? RawExtraSkillLevel => levels.RawExtraSkillLevel;

    public int? MaxRawExtraSkillLevel => levels.MaxRawExtraSkillLevel;

    /// <summary>
    /// 55000 becomes 5.5, and an unknown level stays null.
    /// </summary>
    public float? SkillLevel => RawSkillLevel / 10000f;

    public float? MaxSkillLevel => MaxRawSkillLevel / 10000f;

    public float? ExtraSkillLevel => RawExtraSkillLevel / 10000f;

    public float? MaxExtraSkillLevel => MaxRawExtraSkillLevel / 10000f;

    /// <summary>Lets the next look at <see cref="Desc"/> ask the server for it.</summary>
    public bool FetchDescFlag { get; set; }

    public CommandSkillThumbnailSize ThumbnailSize { get; set; }

    public IReadOnlyReactiveProperty<string> Desc
    {
        get
        {
            if (FetchDescFlag)
            {
                // Cleared before the request, so that one setting of the flag sends one request.
                // The caller gets the old text at once and the new one through the property.
                FetchDescFlag = false;
                FetchDesc();
            }

            return desc;
        }
    }

    public string? ExtraDesc => ExtraSkillMaster?.Desc;

    public int GetCostWithRoleBonus(RoleType role) => WithRoleBonus(cost, role, bonus => bonus.RoleBonusCost);

    public int GetWaitTimeWithRoleBonus(RoleType role) => WithRoleBonus(waitTime, role, bonus => bonus.RoleBonusWaitTime);

    public int GetRecastTimeWithRoleBonus(RoleType role) => WithRoleBonus(recastTime, role, bonus => bonus.RoleBonusRecastTime);

    /// <summary>What the skill shows for each role.</summary>
    public Dictionary<RoleType, CommandSkillRoleBonusList> GetRoleBonuses(RoleType currentRoleType) =>
        JobConstants.AllRoleTypes.ToDictionary(role => role, role => new CommandSkillRoleBonusList(Master, role, currentRoleType));

    /// <summary>What the reached levels add to the character's power.</summary>
    public IPower GetSkillLevelBonusPassivePower() => Master.LevelBonuses
        .Where(bonus => bonus.Level * 10000L <= RawSkillLevel.GetValueOrDefault())
        .Select(bonus => (Category: bonus.BonusType.ToPassiveStatusCategory(), bonus.Value1))
        .Where(bonus => bonus.Category != StatusCategory.None)
        .Select(bonus => (IPower)new StableStatus(bonus.Category, bonus.Value1))
        .Sum();

    /// <summary>What a role adds to the character's power.</summary>
    public IPower GetRoleBonusPassivePower(RoleType roleType) => GetRoleBonuses(RoleType.None)[roleType].RoleBonuses
        .Where(bonus => bonus.BonusType.IsPassiveStatusCategory())
        .SelectMany(bonus => bonus.BonusType.ToPassiveStatusCategories().Select((category, i) => (IPower)new StableStatus(category, bonus.Values[i])))
        .Sum();

    /// <summary>
    /// Asks for whole levels: 5.5 is cut to 5, an unknown level becomes 1 and an unknown extra
    /// level 0. A failure puts an error text into the description, so listeners aren't ended by it.
    /// </summary>
    public void FetchDesc() => new SolvaneClient().Character
        .GetSkillDescAsync(CommandSkillId, (int)(SkillLevel ?? 1), (int)(ExtraSkillLevel ?? 0))
        .Subscribe(text => desc.Value = text, _ => desc.Value = "取得詳細錯誤")
        .AddTo(LifetimeDisposables);

    /// <summary>
    /// Adds up the bonuses of all entries for the role: 30 with -2 and -3 gives 25. Role None
    /// returns the bare value without a lookup.
    /// </summary>
    private int WithRoleBonus(int value, RoleType role, Func<CommandSkillRoleBonusMaster, int> bonusOf) =>
        ignoreRoleBonus || role == RoleType.None ? value : value + Master.RoleBonuses[role].Sum(bonusOf);
}
